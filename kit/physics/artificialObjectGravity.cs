namespace Qorvel;

/// <summary>A gravity of its own for a thing: in one direction, towards a point or away from it, or none.</summary>
/// <remarks>Nothing happens before somebody has set it. Until a direction is set from outside, the thing falls towards whatever it touched last.</remarks>
public class artificialObjectGravity : Behaviour
{
    /// <summary>The tag of what stands up on the surface that it lands on, and sticks there.</summary>
    const string TagOfStickingThings = "turret";

    const float FarthestSurface = 3, ShareOfTurnInSecond = 3;

    /// <summary>Metres a second below which a thing that lies somewhere comes to rest, and above which it would bounce off.</summary>
    const float Still = .05f, Bouncing = .5f;

    /// <summary>What it can lie on; it slides and bounces like anything else on all the rest.</summary>
    public int layer;
    /// <summary>From its surface to the ground.</summary>
    public float rayDistance;
    public PhysicsMaterial highFrictionMaterial;
    /// <summary>Metres a second squared.</summary>
    public float gravityForce = 9.8f;
    /// <summary>Metres a second by which a thing that bounces off the ground is drawn back.</summary>
    public float groundAdherence = 10;
    public Body mainRigidbody;
    public Collider mainCollider;
    /// <summary>Whoever holds the thing switches this off.</summary>
    public bool active = true;

    /// <summary>Where it falls.</summary>
    [RunTime] public Vector3 normal;
    [RunTime] public bool onGround, normalAssigned, zeroGravityActive;
    [RunTime] public bool useCenterPointActive, useInverseDirectionToCenterPoint, useCenterPointListForRigidbodies;
    [RunTime] public Transform currentCenterPoint;
    [RunTime] public List<Transform> centerPointList = [];

    bool isSet, holdsOn;
    PhysicsMaterial ownMaterial;
    float originalGravityForce;
    Vector3 landedAt;

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody == null)
        {
            removeGravityComponent();
            return;
        }
        if (!active || mainRigidbody.IsKinematic) return;

        if (zeroGravityActive) LeaveGround();
        else Fall(Direction());
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (!active || normalAssigned || mainRigidbody is not { IsKinematic: false } || contact.SceneObject is not { } other
            || other.Layer == Layers.Find("Ignore Raycast")) return;
        if (!Physics.Ray(mainRigidbody.Position, -contact.Normal, out var surface, FarthestSurface, layer, triggers: false) || surface.Body != null) return;

        (normal, landedAt) = (-surface.Normal, surface.Point);
        if (SceneObject.Tag != TagOfStickingThings) return;

        if (normal.Same(Vector3.Down)) removeGravity();
        else
        {
            normalAssigned = true;
            StartRoutine(StandUp());
        }
    }

    /// <summary>Falls this way until it touches something.</summary>
    public void enableGravity(int newLayer, PhysicsMaterial frictionMaterial, Vector3 normalDirection)
    {
        TakeOver();
        layer = newLayer;
        highFrictionMaterial = frictionMaterial;
        (normal, normalAssigned) = (normalDirection, false);
    }

    /// <summary>Falls in this direction instead of down.</summary>
    public void setCurrentGravity(Vector3 normalDirection)
    {
        TakeOver();
        (normal, normalAssigned) = (normalDirection, true);
    }

    public void setZeroGravityActiveState(bool state)
    {
        FindBody();
        zeroGravityActive = state;
        if (state) TakeOver();
    }

    /// <summary>Falls towards a point instead of down.</summary>
    public void setUseCenterPointActiveState(bool state, Transform newCenterPoint) => (useCenterPointActive, currentCenterPoint) = (state, newCenterPoint);
    public void setUseInverseDirectionToCenterPointState(bool state) => useInverseDirectionToCenterPoint = state;
    /// <summary>Falls towards the nearest of these.</summary>
    public void setUseCenterPointListForRigidbodiesState(bool state, List<Transform> newCenterPointList) =>
        (useCenterPointListForRigidbodies, centerPointList) = (state, newCenterPointList);
    public void setGravityForceValue(bool setRegularGravity, float newGravityForce) =>
        gravityForce = setRegularGravity ? originalGravityForce : newGravityForce;
    public void setActiveState(bool state) => active = state;

    /// <summary>Gives the thing back to the gravity that all others have.</summary>
    public void removeGravity()
    {
        mainRigidbody?.UseGravity = true;
        removeGravityComponent();
    }

    public void removeGravityComponent()
    {
        SceneObject.Layer = Math.Max(0, Layers.Find("Default"));
        removeJustGravityComponent();
    }

    public void removeJustGravityComponent()
    {
        LeaveGround();
        // whoever sets another gravity in this frame must not find this one any more
        this.DestroyNow();
    }

    void TakeOver()
    {
        FindBody();
        mainRigidbody?.UseGravity = false;
    }

    void FindBody()
    {
        if (isSet) return;

        isSet = true;
        mainRigidbody ??= Get<Body>();
        mainCollider ??= Get<Collider>();
        originalGravityForce = gravityForce;
    }

    Vector3 Direction()
    {
        if (!useCenterPointActive) return normal;

        var place = mainRigidbody.Position;
        if (useCenterPointListForRigidbodies) currentCenterPoint = setGravity.Nearest(centerPointList, place);
        if (currentCenterPoint == null) return normal;

        var way = (currentCenterPoint.Position - place).Normalized;
        return useInverseDirectionToCenterPoint ? -way : way;
    }

    void Fall(Vector3 direction)
    {
        mainRigidbody.UseGravity = false;
        mainRigidbody.AddForce(direction * gravityForce, ForceMode.Acceleration);
        if (direction == Vector3.Zero
            || !Physics.Ray(mainRigidbody.Position, direction, out var ground, rayDistance + Transform.Scale.X / 2, layer, triggers: false))
        {
            LeaveGround();
            return;
        }
        if (ground.Body != null) return;

        onGround = true;
        HoldOn(true);

        var velocity = mainRigidbody.Velocity;
        float away = -Vector3.Dot(velocity, direction);
        if (away > Bouncing) mainRigidbody.Velocity = velocity + direction * (away + MathF.Min(away, groundAdherence));
        else if (velocity.Length() < Still) mainRigidbody.Velocity = Vector3.Zero;
    }

    void LeaveGround()
    {
        onGround = false;
        HoldOn(false);
    }

    void HoldOn(bool state)
    {
        if (holdsOn == state || mainCollider == null) return;

        holdsOn = state;
        if (state) ownMaterial = mainCollider.Material;
        mainCollider.Material = state ? highFrictionMaterial : ownMaterial;
    }

    IEnumerator<Wait> StandUp()
    {
        mainRigidbody.UseGravity = mainRigidbody.IsKinematic = true;
        var from = Transform.Rotation;
        var to = gravitySystem.Standing(Transform, -normal);
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * ShareOfTurnInSecond;
            Transform.SetPose(Vector3.MoveTowards(Transform.Position, landedAt + Transform.Up * .5f, share), Quaternion.Blend(from, to, share));
            yield return Wait.Frame;
        }
        SceneObject.Layer = Math.Max(0, Layers.Find("Default"));
        if (!normal.Same(Vector3.Down)) yield break;

        SceneObject.Send("enabledKinematic", false);
        removeGravity();
    }
}
