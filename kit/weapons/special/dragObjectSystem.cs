namespace Qorvel;

/// <summary>A heavy thing that somebody takes hold of, and drags or pushes about.</summary>
public class dragObjectSystem : Behaviour
{
    /// <summary>Metres by which it may stand beside its place before somebody.</summary>
    const float Beside = .1f;
    const float There = .01f;
    /// <summary>Seconds after which it is in place in any case.</summary>
    const float Patience = 1;

    /// <summary>Metres before whoever drags it.</summary>
    public float distanceToPlayer;
    /// <summary>So far ahead, on its way, obstacles are looked for.</summary>
    public float checkObstacleRaycastDistance;
    /// <summary>How fast it follows, in shares a second.</summary>
    public float dragObjectSpeed = 36;
    /// <summary>Metres to where its holder should be, from which on he has left it.</summary>
    public float minDistanceToDropObject = 1;
    public float adjustObjectPositionSpeed = 5;
    public EventList eventOnFarFromObject = new();

    public Body mainRigidbody;
    /// <summary>Where its holder stands; moves along with it.</summary>
    public Transform playerDragPosition;
    /// <summary>Where hands go.</summary>
    public Transform rightIKHandPosition, leftIKHandPosition;
    public Transform mainTransform;
    public Collider obstacleTrigger;

    [RunTime] public bool objectGrabbed, obstacleFound, adjustingObjectPosition;
    [RunTime] public Transform currentPlayerTransform;
    [RunTime] public playerInputManager playerInput;
    [RunTime] public float playerDistance;

    playerController who;
    /// <summary>Degrees from where its holder looks to its own front.</summary>
    float extraAngle;
    Vector3 triggersPlace;
    Routine objectMovement;

    protected override void OnStart()
    {
        if (mainTransform == null) mainTransform = Transform;
        if (mainRigidbody == null) mainRigidbody = mainTransform.Get<Body>();
        if (obstacleTrigger != null) triggersPlace = obstacleTrigger.Transform.LocalPosition;
    }

    protected override void OnPhysicsStep()
    {
        if (!objectGrabbed) return;
        if (currentPlayerTransform == null || who is { isDead: true }) Leave();
        else if (!adjustingObjectPosition) Drag();
    }

    protected override void OnDisable() => dropObject();

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        currentPlayerTransform = newPlayer?.Transform;
        who = newPlayer?.Get<playerController>();
        playerInput = newPlayer?.Get<playerInputManager>();
    }

    public void grabObject()
    {
        if (currentPlayerTransform == null) return;

        objectGrabbed = true;
        translateObjectToGrabPosition();
    }

    public void dropObject()
    {
        // what is heavy stands as soon as nobody pulls it
        if (objectGrabbed && mainRigidbody is { IsKinematic: false })
            (mainRigidbody.Velocity, mainRigidbody.AngularVelocity) = (new(0, mainRigidbody.Velocity.Y, 0), Vector3.Zero);
        objectGrabbed = adjustingObjectPosition = false;
        stopTranslateObjectToGrabPosition();
        setObstacleFoundState(false);
        if (obstacleTrigger != null) obstacleTrigger.Transform.LocalPosition = triggersPlace;
    }

    public void translateObjectToGrabPosition()
    {
        if (currentPlayerTransform is not null && mainTransform is not null) StartRoutine(ref objectMovement, ComeBefore());
    }

    public void stopTranslateObjectToGrabPosition() => StopRoutine(ref objectMovement);

    /// <summary>Meanwhile it stands as fast as a wall.</summary>
    public void setObstacleFoundState(bool state)
    {
        if (obstacleFound == state) return;

        obstacleFound = state;
        if (mainRigidbody != null) mainRigidbody.IsKinematic = state;
    }

    /// <summary>Whoever has it is too far away, or dead, or gone.</summary>
    void Leave()
    {
        eventOnFarFromObject.Call();
        if (currentPlayerTransform == null || who is { isDead: true }) dropObject();
    }

    /// <summary>Before its holder, at its own height, leaning to where it is.</summary>
    Vector3 Goal()
    {
        var now = mainTransform.Position;
        if (currentPlayerTransform is null) return now;

        var place = (currentPlayerTransform.Position + currentPlayerTransform.Forward * distanceToPlayer).WithY(now.Y);
        return place + Vector3.Clamp(now - place, new(-Beside, 0, -Beside), new(Beside, 0, Beside));
    }

    void Drag()
    {
        playerDistance = playerDragPosition == null ? Vector3.Distance(Goal(), mainTransform.Position)
            : Vector3.Distance(playerDragPosition.Position, currentPlayerTransform.Position);
        if (playerDistance >= minDistanceToDropObject)
        {
            Leave();
            if (!objectGrabbed) return;
        }

        var axes = playerInput?.getPlayerMovementAxis() ?? default;
        if (obstacleTrigger != null)
        {
            if (axes == default) obstacleTrigger.Transform.LocalPosition = triggersPlace;
            else
                obstacleTrigger.Transform.Position =
                    mainTransform.Position + currentPlayerTransform.ToWorldDirection(new Vector3(axes.X, 0, axes.Y)).Normalized * checkObstacleRaycastDistance;
        }
        if (!obstacleFound && mainRigidbody != null)
        {
            // with a speed, so that whatever is in the way stops it
            var way = (Goal() - mainTransform.Position) * (Math.Clamp(dragObjectSpeed * Time.PhysicsStep, 0, 1) / Time.PhysicsStep);
            mainRigidbody.Velocity = way.WithY(mainRigidbody.Velocity.Y);
            float turn = Maths.AngleBetween(mainTransform.Angles.Y, currentPlayerTransform.Angles.Y + extraAngle);
            mainRigidbody.AngularVelocity = new(0, turn * Maths.Radians / Time.PhysicsStep, 0);
        }
    }

    /// <summary>Slides before its holder, and turns so that one of its sides faces him.</summary>
    IEnumerator<Wait> ComeBefore()
    {
        const float quarter = 90;
        adjustingObjectPosition = true;
        var goal = Goal();
        float seconds = Vector3.Distance(mainTransform.Position, currentPlayerTransform.Position) / adjustObjectPositionSpeed;
        var towards = (mainTransform.Position - currentPlayerTransform.Position).WithY(0);
        extraAngle = MathF.Round(Maths.AngleBetween(Quaternion.Look(towards).Angles.Y, mainTransform.Angles.Y) / quarter) * quarter;
        var facing = Quaternion.Euler(currentPlayerTransform.Angles + mainTransform.Up * extraAngle);

        float share = 0;
        for (float gone = 0; gone <= seconds + Patience && Vector3.Distance(mainTransform.Position, goal) >= There; gone += Time.FrameTime)
        {
            share += Time.FrameTime * seconds;
            mainTransform.SetPose(Vector3.Blend(mainTransform.Position, goal, share), Quaternion.Blend(mainTransform.Rotation, facing, share));
            yield return Wait.Frame;
        }
        adjustingObjectPosition = false;
        if (playerDragPosition != null && currentPlayerTransform != null) playerDragPosition.Position = currentPlayerTransform.Position;
    }
}
