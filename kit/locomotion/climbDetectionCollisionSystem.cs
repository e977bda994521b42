/*
 * Moves a physics ball over walls and ground so that a climber can follow it. Contact callbacks
 * add up normals and counts between steps. OnPhysicsStep then settles on one contactNormal, steers
 * along its plane, presses the ball to the surface, reports through Feel and clears the sums for
 * the next contacts. Nothing of this runs until enableOrDisableClimbDetection has switched it on,
 * which also works out the cosines by which contacts are judged. A moving carrier is followed by
 * comparing its place in one step with that in the next.
 */
namespace Qorvel;

/// <summary>Feels its way over a surface as a ball of its own, for a climber who follows it.</summary>
/// <remarks>What leads him pushes it. It clings to what it touches, and goes along with what moves. Metres a second, and degrees.</remarks>
public class climbDetectionCollisionSystem : Behaviour
{
    /// <summary>In the air; on a surface; and there in a hurry.</summary>
    public float maxSpeed = 10, maxClimbSpeed = 4, maxBoostClimbSpeed = 4;
    public float maxAcceleration = 10, maxAirAcceleration = 1, maxClimbAcceleration = 40;
    /// <summary>Flatter is ground, and steeper up to the last one is climbed.</summary>
    public float maxGroundAngle = 25, maxStairsAngle = 50, maxClimbAngle = 140;
    /// <summary>Faster it leaves the ground at an edge.</summary>
    public float maxSnapSpeed = 100;
    public float probeDistance = 1;
    public int probeMask = Layers.Everything, stairsMask = Layers.Everything, climbMask = Layers.Everything;

    public freeClimbSystem mainFreeClimbSystem;
    public Body mainRigidbody;
    public Collider mainCollider, mainPlayerCollider;
    public Transform mainCameraTransform;

    /// <summary>
    /// The second is taken before the checks of a step set groundContactCount to 1 for walls and
    /// crevices too, and it outlasts the clearing of the counts.
    /// </summary>
    [RunTime] public bool climbDetectionActive, anyOnGround;
    /// <summary>Since the last step.</summary>
    [RunTime] public int climbContactCount, groundContactCount, steepContactCount;
    /// <summary>
    /// Goes up before the checks of a step and back to 0 when one succeeds, so 1 means that the
    /// step before still had hold.
    /// </summary>
    [RunTime] public int stepsSinceLastGrounded;
    [RunTime] public Vector3 velocity, contactNormal, climbNormal, steepNormal, upAxis;
    /// <summary>Of the last thing that it clung to, also after it has lost it.</summary>
    [RunTime] public Vector3 lastClimbNormal;
    /// <summary>X to the climber's right, Z up.</summary>
    [RunTime] public Vector3 moveInput;
    /// <summary>What it touched in the last step, for whoever wants to go along.</summary>
    [RunTime] public Transform touched;

    /// <summary>The share of its strength with which it presses itself to what it climbs.</summary>
    const float Clings = .9f;

    /// <summary>Where he is led, and how much that leads him to what he has touched.</summary>
    Vector3 way;
    float ledTo;
    Body connectedBody, previousConnectedBody;
    /// <summary>
    /// The ball's place in the last step, in the world and as seen from the carrier; together they
    /// tell how far the carrier has moved it since.
    /// </summary>
    Vector3 connectionVelocity, connectionWorldPosition, connectionLocalPosition;
    float minGroundDotProduct, minStairsDotProduct, minClimbDotProduct;

    /// <param name="place">Where it begins.</param>
    public void enableOrDisableClimbDetection(bool state, Vector3 place = default)
    {
        if (mainCollider is null || mainRigidbody is null) return;

        climbDetectionActive = mainCollider.Enabled = state;
        mainRigidbody.IsKinematic = !state;
        // Lets the first step count as grounded before anything is touched, which sets
        // stepsSinceLastGrounded to 0 and so allows the next step to snap.
        groundContactCount = 1;
        if (!state) return;

        static float Cosine(float degrees) => MathF.Cos(degrees / Maths.Degrees);
        // Worked out only here, so angles changed while it is active count from the next switching
        // on. Steeper means smaller: 25 degrees give .91, 50 give .64 and 140 give -.77.
        minGroundDotProduct = Cosine(maxGroundAngle);
        minStairsDotProduct = Cosine(maxStairsAngle);
        minClimbDotProduct = Cosine(maxClimbAngle);
        // The ball moves where the climber is, and his own collider would otherwise be felt as a
        // surface.
        Physics.Ignore(mainCollider, mainPlayerCollider);
        mainFreeClimbSystem.mainPlayerController.setIgnoreCollisionOnExternalColliderOnlyWithExtraColliderList(mainCollider, true);
        velocity = lastClimbNormal = default;
        touched = null;
        updateObjectPosition(place);
        mainRigidbody.Velocity = default;
    }

    public void updateObjectPosition(Vector3 newPosition) => Transform.Position = newPosition;
    public void setNewParent(Transform newParent) => Transform.SetParent(newParent);
    public Vector3 getMainRigidbodyPosition() => mainRigidbody?.Position ?? Transform.Position;
    public Vector3 getMainRigidbodyVelocity() => mainRigidbody?.Velocity ?? default;
    public Vector3 getLastClimbNormal() => lastClimbNormal;
    public Vector3 getContactNormal() => contactNormal;
    /// <summary>
    /// Also true on a wall once checkClimbing has run, and false from the end of a step until new
    /// contacts come in.
    /// </summary>
    public bool isOnGround() => groundContactCount > 0;
    public bool isOnSteep() => steepContactCount > 0;
    public bool climbSurfaceDetected() => climbContactCount > 0;
    public Vector3 projectDirectionOnPlane(Vector3 direction, Vector3 normal) => direction.OnPlane(normal).Normalized;
    public float getMinDot(int layer) => Layers.Has(stairsMask, layer) ? minStairsDotProduct : minGroundDotProduct;

    protected override void OnPhysicsStep()
    {
        if (!climbDetectionActive) return;

        float seconds = Time.FrameTime;
        upAxis = mainFreeClimbSystem.getCurrentNormal();
        anyOnGround = isOnGround();
        bool climbs = climbSurfaceDetected();
        stepsSinceLastGrounded++;
        velocity = mainRigidbody.Velocity;
        // The order matters: a wall wins over ground, the ray is cast only when nothing fit has
        // been touched, and a crevice is the last resort. The first success leaves contactNormal
        // set.
        if (checkClimbing() || isOnGround() || snapToGround() || checkSteepContacts())
        {
            stepsSinceLastGrounded = 0;
            // Several contacts have been summed, while a single one has unit length already.
            if (groundContactCount > 1) contactNormal = contactNormal.Normalized;
        }
        else contactNormal = upAxis;
        // Something lighter that isn't kinematic is left out, as the ball can push it and would
        // then run after its own push.
        if (connectedBody is { } carrier && (carrier.IsKinematic || carrier.Mass >= mainRigidbody.Mass)) updateConnectionState(carrier, seconds);

        Steer(climbs, seconds);
        // On a wall it is pressed inwards, by .72 m/s in a step of .02 s with the default 40.
        // Slower than .1 m/s on the ground, it gets only the part of the downward pull that goes
        // into the slope, so that it doesn't creep downhill. Moving on the ground it gets the pull
        // and the pressing, and in the air the pull alone.
        velocity += climbs ? contactNormal * (-maxClimbAcceleration * Clings * seconds)
            : isOnGround() && velocity.LengthSquared() < .01f ? contactNormal * (Vector3.Dot(-upAxis, contactNormal) * seconds)
            : isOnGround() ? (-upAxis - contactNormal * (maxClimbAcceleration * Clings)) * seconds
            : -upAxis * seconds;
        mainRigidbody.Velocity = velocity;
        // Has to come before the clearing below, or the climber would be told of no contacts at
        // all.
        mainFreeClimbSystem.Feel(climbContactCount, contactNormal, lastClimbNormal);

        climbContactCount = groundContactCount = steepContactCount = 0;
        contactNormal = climbNormal = steepNormal = connectionVelocity = default;
        (previousConnectedBody, connectedBody) = (connectedBody, null);
    }

    protected override void OnContactEnter(Contact contact) => EvaluateCollision(contact);
    protected override void OnContactStay(Contact contact) => EvaluateCollision(contact);

    void Steer(bool climbs, float seconds)
    {
        // Climbing is asked first, because checkClimbing has made isOnGround true as well and a
        // wall would get the ground's acceleration.
        float most = mainFreeClimbSystem.turboActive ? maxBoostClimbSpeed : maxClimbSpeed, speed = climbs || isOnGround() ? most : maxSpeed,
            acceleration = climbs ? maxClimbAcceleration : isOnGround() ? maxAcceleration : maxAirAcceleration;
        // On a wall, right and up come from the wall itself; elsewhere they come from the camera,
        // laid flat. Both are then tilted into the surface.
        var x = projectDirectionOnPlane(climbs ? Vector3.Cross(contactNormal, upAxis) : mainCameraTransform.Right.OnPlane(upAxis), contactNormal);
        var z = projectDirectionOnPlane(climbs ? upAxis : mainCameraTransform.Forward.OnPlane(upAxis), contactNormal);
        way = (x * moveInput.X + z * moveInput.Z).Normalized;
        // Speed is measured against the carrier, so whoever gives no input on a moving thing is
        // brought to its speed and not to a halt.
        var own = velocity - connectionVelocity;
        // Both axes share one limit: 40 m/s² in .02 s allow .8 m/s, so a climb from rest to 4 m/s
        // takes five steps.
        var change = new Vector2(moveInput.X * speed - Vector3.Dot(own, x), moveInput.Z * speed - Vector3.Dot(own, z)).ClampLength(acceleration * seconds);
        velocity += x * change.X + z * change.Y;
    }

    void EvaluateCollision(Contact contact)
    {
        if (!climbDetectionActive) return;

        int layer = contact.Other.SceneObject.Layer;
        foreach (var point in contact.Points)
        {
            float upwards = Vector3.Dot(upAxis, point.Normal);
            // An upright wall gives 0, level ground 1 and a ceiling -1. Layers in stairsMask count
            // as ground up to the stairs angle, others only up to the ground angle.
            if (upwards >= getMinDot(layer))
            {
                groundContactCount++;
                contactNormal += point.Normal;
                connectedBody = contact.Body;
                continue;
            }
            // The small margin keeps upright walls in, even if their normal points down by a hair.
            // Such a wall may count as steep and as climbable.
            if (upwards > -.01f)
            {
                steepContactCount++;
                steepNormal += point.Normal;
                // Ground that has been touched already stays the carrier, unless a climbable point
                // below takes its place.
                if (groundContactCount == 0) connectedBody = contact.Body;
            }
            if (upwards < minClimbDotProduct || !Layers.Has(climbMask, layer)) continue;

            climbContactCount++;
            // of a corner's sides he takes the one to which he is led, or both would press him into it
            float leads = -Vector3.Dot(point.Normal, way);
            // Below .85, which is about 32 degrees apart, two normals belong to different sides.
            // Flatter bends are added up, so that the ball rounds them smoothly.
            bool isCorner = climbContactCount > 1 && Vector3.Dot(point.Normal, climbNormal.Normalized) < .85f;
            if (climbContactCount == 1 || isCorner && leads > ledTo) (climbNormal, ledTo) = (point.Normal, leads);
            else if (!isCorner) climbNormal += point.Normal;
            lastClimbNormal = point.Normal;
            (connectedBody, touched) = (contact.Body, contact.Other.Transform);
        }
    }

    bool checkClimbing()
    {
        if (!climbSurfaceDetected()) return false;

        climbNormal = climbNormal.Normalized;
        // a crevice whose sides together are like a floor
        if (Vector3.Dot(upAxis, climbNormal) >= minGroundDotProduct) climbNormal = lastClimbNormal;
        (groundContactCount, contactNormal) = (1, climbNormal);
        return true;
    }

    bool snapToGround()
    {
        float speed = velocity.Length();
        // Only the first step without hold may snap, so a ball that has really left the ground
        // isn't pulled back.
        if (stepsSinceLastGrounded > 1 || speed > maxSnapSpeed) return false;
        if (!Physics.Ray(mainRigidbody.Position, -upAxis, out var ground, probeDistance, probeMask, triggers: false)) return false;
        if (Vector3.Dot(upAxis, ground.Normal) < getMinDot(ground.SceneObject.Layer)) return false;

        (groundContactCount, contactNormal) = (1, ground.Normal);
        connectedBody = ground.Body;
        // Speed that would lift it off is turned along the ground without getting less; speed
        // towards the ground is left as it is.
        if (Vector3.Dot(velocity, ground.Normal) > 0) velocity = velocity.OnPlane(ground.Normal).Normalized * speed;
        return true;
    }

    bool checkSteepContacts()
    {
        // One steep side can't carry it, but two that lean against each other can: with normals 45
        // degrees to either side of up, the sum points straight up and passes as ground.
        if (steepContactCount < 2) return false;

        steepNormal = steepNormal.Normalized;
        if (Vector3.Dot(upAxis, steepNormal) < minGroundDotProduct) return false;

        (groundContactCount, contactNormal) = (1, steepNormal);
        return true;
    }

    void updateConnectionState(Body carrier, float seconds)
    {
        // On a new carrier the stored place belongs to another body, so the first step gives no
        // speed. After that, .1 m in .02 s makes 5 m/s.
        if (carrier == previousConnectedBody && seconds > 0)
            connectionVelocity = (carrier.Transform.ToWorldPoint(connectionLocalPosition) - connectionWorldPosition) / seconds;
        connectionWorldPosition = mainRigidbody.Position;
        connectionLocalPosition = carrier.Transform.ToLocalPoint(connectionWorldPosition);
    }
}
