namespace Qorvel;

/// <summary>What floats before the eyes, and what is held but stays where it belongs: things on rails, gears and doors.</summary>
public partial class grabObjects
{
    /// <summary>Seconds until the hold is firm, and until what can't come is let go.</summary>
    const float Firm = .5f, CantCome = 3;
    /// <summary>Seconds behind a wall after which it slips out of the hold.</summary>
    const float Hidden = .8f;
    const float GearSpeed = 150, RailSlack = 5, RailRest = 10;

    /// <summary>Metres between the eyes and what is held, and how far it may lag before it is lost.</summary>
    public float holdDistance = 3, maxDistanceHeld = 4;
    /// <summary>Its speed for each metre that it is away from where it shall be.</summary>
    public float holdSpeed = 10;
    public bool useGrabbedObjectOffsetThirdPerson;
    public Vector3 grabbedObjectOffsetThirdPerson;
    /// <summary>One can look through it.</summary>
    public bool enableTransparency = true;
    public float alphaTransparency = .5f;
    public Shader pickableShader;
    public string defaultShaderName = "Transparent";
    /// <summary>It stays where it was taken, as seen from the eyes.</summary>
    public bool grabInFixedPosition;
    public bool rotateToCameraInFixedPosition, rotateToCameraInFreePosition;
    /// <summary>Of that turn, in shares a second.</summary>
    public float rotationSpeed;

    /// <summary>The hold is firm: it can be thrown, and it can be lost.</summary>
    [RunTime] public bool grabbed;
    [RunTime] public bool usingDoor, currentObjectUsingTransparency;
    [RunTime] public Transform fixedGrabedTransform;
    [RunTime] public float currentMaxDistanceHeld;
    [RunTime] public ConfigurableJoint currentConfigurableJoint;
    [RunTime] public movableDoor currentMovableDoor;
    [RunTime] public railMechanism currentRailMechanism;

    float orignalHoldDistance, currentGrabExtraDistance, timer, hiddenFor, railAngle;

    void StartPull()
    {
        currentMaxDistanceHeld = maxDistanceHeld;
        if (!grabInFixedPosition) return;

        if (fixedGrabedTransform == null) fixedGrabedTransform = new SceneObject("Fixed Grabbed Transform").Transform;
        fixedGrabedTransform.SetParent(mainCameraTransform);
        fixedGrabedTransform.SetPose(objectHeld.Transform.Position, mainCameraTransform.Rotation);
        currentMaxDistanceHeld = Vector3.Distance(objectHeld.Transform.Position, mainCameraTransform.Position) + holdDistance;
        holdDistance = 0;
    }

    void StartRail()
    {
        railAngle = AngleToLook();
        currentRailMechanism.setUsingRailState(true);
        foreach (var (part, before) in layersBefore)
            if (part == objectHeld) part.Layer = before;
    }

    void StartDoor()
    {
        // a step farther away it slips out of his hand
        const float step = 1.2f;
        currentMovableDoor = objectHeld.Get<movableDoor>();
        currentMaxDistanceHeld = Vector3.Distance(objectHeld.Transform.Position, HoldFrom().Position) + step;
        playerCameraManager?.Claims.Take(this, Claim.Turning);
    }

    void Hold()
    {
        var from = HoldFrom();
        float distance = Vector3.Distance(objectHeld.Transform.Position, from.Position);
        if (!grabbed)
        {
            timer += Time.FrameTime;
            bool isThere = distance <= currentMaxDistanceHeld || !regularObject || grabInFixedPosition;
            if (timer > Firm && isThere) (timer, grabbed) = (0, true);
        }
        if (regularObject && !grabbed && timer > CantCome || grabbed && (regularObject || usingDoor) && distance > currentMaxDistanceHeld
            || SlipsAway(from.Position))
        {
            dropObject();
            return;
        }

        if (regularObject)
        {
            Pull(from);
            IKManager?.HoldFromAfar(objectHeld.Transform.Position);
        }
        else if (rail) PushAlongRail(from);
        else if (gear) objectHeld.Transform.Turn(new Vector3(0, 0, GearSpeed * Time.FrameTime));
        else if (usingDoor) SwingDoor();
        PointSmoke();
    }

    Transform HoldFrom()
    {
        if (playerCameraManager is not { using2_5ViewActive: true } and not { useTopDownView: true } || playerCameraManager.lookCameraDirection == null)
            return mainCameraTransform;

        holdDistance = 0;
        return playerCameraManager.lookCameraDirection;
    }

    /// <summary>It is stuck behind a wall, or its holder stands on it or on what it carries.</summary>
    bool SlipsAway(Vector3 eyes)
    {
        if (!regularObject) return false;

        var place = objectHeldRigidbody.WorldCenterOfMass;
        return IsBehindWall(eyes, place) || Afloat.CarriesItsHolder(playerControllerManager, place);
    }

    void Pull(Transform from)
    {
        bool inSideView = playerCameraManager is { using2_5ViewActive: true };
        var (frame, goal) = grabInFixedPosition
            ? (fixedGrabedTransform, fixedGrabedTransform.Position + fixedGrabedTransform.Forward * holdDistance)
            : (from, from.Position + mainCameraTransform.Forward * (holdDistance + (inSideView ? 0 : objectHeld.Transform.LocalScale.X)));
        if (useGrabbedObjectOffsetThirdPerson && !isFirstPersonActive()) goal += frame.ToWorldDirection(grabbedObjectOffsetThirdPerson);
        objectHeldRigidbody.Velocity = (goal - objectHeld.Transform.Position) * holdSpeed;

        if (!rotatingObject && (grabInFixedPosition ? rotateToCameraInFixedPosition : rotateToCameraInFreePosition))
            objectHeld.Transform.Rotation = Quaternion.Blend(objectHeld.Transform.Rotation, mainCameraTransform.Rotation, Time.FrameTime * rotationSpeed);
    }

    float AngleToLook() => Vector3.Angle(objectHeld.Transform.Forward, mainCameraTransform.Forward);

    void PushAlongRail(Transform from)
    {
        float angle = AngleToLook();
        int way = angle <= railAngle - RailSlack ? 1 : angle >= railAngle + RailSlack ? -1 : 0;
        if (Physics.Ray(from.Position, mainCameraTransform.Forward, out var hit, maxDistanceGrab, layer, triggers: false) && hit.SceneObject == objectHeld)
            (railAngle, way) = (angle, 0);
        if (MathF.Abs(angle - railAngle) >= RailRest)
            objectHeld.Transform.Position += objectHeld.Transform.Forward * (way * Time.FrameTime * currentRailMechanism.displaceRailSpeed);
    }

    void SwingDoor()
    {
        if (currentMovableDoor == null || playerInput == null) return;

        var leaf = objectHeld.Transform;
        float by = currentConfigurableJoint.Axis.Y * playerInput.getPlayerMouseAxis().Y;
        var angles = leaf.LocalAngles + leaf.Up * by;
        if (angles.Y > 180) angles.Y = MathF.Max(angles.Y, currentMovableDoor.limitXAxis.Y);
        else if (angles.Y > 0) angles.Y = MathF.Min(angles.Y, currentMovableDoor.limitXAxis.X);
        leaf.LocalRotation = Quaternion.Blend(leaf.LocalRotation, Quaternion.Euler(angles), Time.FrameTime * currentMovableDoor.rotationSpeed);
    }
}
