namespace Qorvel;

/// <summary>What holds the ball: ground, walls, water, and what moves below it. Each step begins with what the one before has touched.</summary>
public partial class sphereController
{
    /// <summary>Steps after a jump in which nothing holds it.</summary>
    const int Free = 2;

    /// <summary>Degrees: the steepest ground, the steepest stairs, and how far from up what it can climb leans.</summary>
    public float maxGroundAngle = 25, maxStairsAngle = 50, maxClimbAngle = 140;
    /// <summary>Metres a second above which it flies off a crest, and metres from its middle in which it finds the ground again otherwise.</summary>
    public float maxSnapSpeed = 100, probeDistance = 1;
    public int probeMask = Layers.Everything, stairsMask = Layers.Everything, climbMask = Layers.Everything;

    /// <summary>Metres from above its middle down, in which it is under water more and more.</summary>
    public float submergenceOffset = .5f, submergenceRange = 1;
    /// <summary>How much of its weight the water carries, and how much of its speed it takes in a second.</summary>
    public float buoyancy = 1, waterDrag = 1;
    /// <summary>From here on it swims.</summary>
    public float swimThreshold = .5f;
    public int waterMask = Layers.Nothing;

    // sums of what is touched, and their directions once they count
    [RunTime] public Vector3 contactNormal, steepNormal, climbNormal;
    [RunTime] public Vector3 lastContactNormal = Vector3.UnitY, lastSteepNormal, lastClimbNormal;
    [RunTime] public int groundContactCount, steepContactCount, climbContactCount;
    [RunTime] public int stepsSinceLastGrounded, stepsSinceLastJump;
    /// <summary>From 0 to 1.</summary>
    [RunTime] public float submergence;
    /// <summary>What it rolls on, if that can move.</summary>
    [RunTime] public Body connectedBody, previousConnectedBody;
    [RunTime] public Vector3 connectionVelocity, lastConnectionVelocity, connectionWorldPosition, connectionLocalPosition;
    [RunTime] public float minGroundDotProduct, minStairsDotProduct, minClimbDotProduct;

    public bool isOnGround() => groundContactCount > 0;
    public bool isOnSteep() => steepContactCount > 0;
    public bool isClimbingActive() => climbContactCount > 0 && stepsSinceLastJump > Free;
    public bool insideWater() => submergence > 0;
    public bool isSwimmingActive() => submergence >= swimThreshold;
    public float getMinDot(int layer) => Layers.Has(stairsMask, layer) ? minStairsDotProduct : minGroundDotProduct;
    public void preventSnapToGround() => stepsSinceLastJump = -1;

    protected override void OnContactEnter(Contact contact) => Touch(contact);
    protected override void OnContactStay(Contact contact) => Touch(contact);
    protected override void OnTriggerEnter(Collider other) => Dive(other);
    protected override void OnTriggerStay(Collider other) => Dive(other);

    void Touch(Contact contact)
    {
        if (isSwimmingActive() || contact.Other is not { } other) return;

        int layer = other.SceneObject.Layer;
        float least = getMinDot(layer);
        foreach (var point in contact.Points)
        {
            float up = Vector3.Dot(upAxis, point.Normal);
            if (up >= least)
            {
                groundContactCount++;
                contactNormal += point.Normal;
                connectedBody = contact.Body;
                continue;
            }
            if (up > -.01f)
            {
                steepContactCount++;
                steepNormal += point.Normal;
                if (!isOnGround()) connectedBody = contact.Body;
            }
            if (!desiresClimbing || up < minClimbDotProduct || !Layers.Has(climbMask, layer)) continue;

            climbContactCount++;
            climbNormal += point.Normal;
            lastClimbNormal = point.Normal;
            connectedBody = contact.Body;
        }
    }

    void Dive(Collider water)
    {
        if (mainRigidbody == null || !Layers.Has(waterMask, water.SceneObject.Layer)) return;

        // from within the water the ray meets nothing
        submergence = Physics.Ray(Middle + upAxis * submergenceOffset, -upAxis, out var surface, submergenceRange + 1, waterMask)
            ? Math.Clamp(1 - surface.Distance / submergenceRange, 0, 1) : 1;
        if (isSwimmingActive()) connectedBody = water.Body;
    }

    void FindSupport()
    {
        stepsSinceLastGrounded++;
        stepsSinceLastJump++;
        velocity = mainRigidbody.Velocity;
        if (Climbs() || Swims() || isOnGround() || FindsGroundAgain() || SitsInCrevice())
        {
            stepsSinceLastGrounded = 0;
            if (stepsSinceLastJump > 1) jumpPhase = 0;
            if (groundContactCount > 1) contactNormal = contactNormal.Normalized;
        }
        else contactNormal = upAxis;
        if (connectedBody is { } carrier && carrier != null && (carrier.IsKinematic || carrier.Mass >= mainRigidbody.Mass)) GoAlong(carrier);
    }

    bool Climbs()
    {
        if (!isClimbingActive()) return false;

        if (climbContactCount > 1)
        {
            climbNormal = climbNormal.Normalized;
            // between two walls it holds on to the last one
            if (Vector3.Dot(upAxis, climbNormal) >= minGroundDotProduct) climbNormal = lastClimbNormal;
        }
        (groundContactCount, contactNormal) = (1, climbNormal);
        return true;
    }

    bool Swims()
    {
        if (!isSwimmingActive()) return false;

        (groundContactCount, contactNormal) = (0, upAxis);
        return true;
    }

    /// <summary>It stays on the ground over a bump or the edge of a step.</summary>
    bool FindsGroundAgain()
    {
        float speed = velocity.Length();
        if (stepsSinceLastGrounded > 1 || stepsSinceLastJump <= Free || submergence > 0 || speed > maxSnapSpeed
            || !Physics.Ray(Middle, -upAxis, out var ground, probeDistance, probeMask, triggers: false)
            || Vector3.Dot(upAxis, ground.Normal) < getMinDot(ground.SceneObject.Layer)) return false;

        (groundContactCount, contactNormal) = (1, ground.Normal);
        connectedBody = ground.Body;
        if (Vector3.Dot(velocity, ground.Normal) > 0) velocity = projectDirectionOnPlane(velocity, ground.Normal) * speed;
        return true;
    }

    /// <summary>Several steep sides hold it like ground.</summary>
    bool SitsInCrevice()
    {
        if (steepContactCount < 2) return false;

        steepNormal = steepNormal.Normalized;
        if (Vector3.Dot(upAxis, steepNormal) < minGroundDotProduct) return false;

        (groundContactCount, steepContactCount) = (1, 0);
        contactNormal = steepNormal;
        return true;
    }

    void GoAlong(Body carrier)
    {
        if (carrier == previousConnectedBody)
            connectionVelocity = (carrier.Position + carrier.Rotation * connectionLocalPosition - connectionWorldPosition) / Time.PhysicsStep;
        connectionWorldPosition = mainRigidbody.Position;
        connectionLocalPosition = carrier.Rotation.Inverted * (connectionWorldPosition - carrier.Position);
    }

    void ForgetContacts()
    {
        (lastContactNormal, lastSteepNormal) = (contactNormal, steepNormal);
        lastConnectionVelocity = connectionVelocity;
        previousConnectedBody = connectedBody;
        groundContactCount = steepContactCount = climbContactCount = 0;
        submergence = 0;
        contactNormal = steepNormal = climbNormal = connectionVelocity = default;
        connectedBody = null;
    }
}
