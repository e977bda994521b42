namespace Qorvel;

/// <summary>Drives a ball, which rolls to where its driver pushes it, as he sees it: over stairs, through water, and up walls.</summary>
/// <remarks>It climbs while he wants to hold on. Its body doesn't turn. What is seen of the ball does, as one that rolls there would.</remarks>
public partial class sphereController : vehicleController
{
    /// <summary>Metres a second.</summary>
    public float maxSpeed = 10, maxClimbSpeed = 4, maxBoostClimbSpeed = 4, maxSwimSpeed = 5;
    /// <summary>Metres a second squared.</summary>
    public float maxAcceleration = 10, maxAirAcceleration = 1, maxClimbAcceleration = 40, maxSwimAcceleration = 5;
    public ballSettings settings = new();
    public otherVehicleParts vehicleParts = new();

    /// <summary>While it is put together for the next step.</summary>
    [RunTime] public Vector3 velocity;
    /// <summary>To the right and ahead.</summary>
    [RunTime] public Vector3 moveInput;
    [RunTime] public Vector3 upAxis = Vector3.UnitY, rightAxis, forwardAxis;
    [RunTime] public bool anyOnGround;
    [RunTime] public Transform vehicleCameraTransform;

    /// <summary>The vehicle stands on the ground, and its ball has its middle where its mass is.</summary>
    Vector3 Middle => mainRigidbody.WorldCenterOfMass;
    Vector3 Gravity => mainVehicleGravityControl is { } own ? upAxis * -own.getGravityForce() : Physics.Gravity;
    bool IsSteered => CanDrive && isTurnedOn;

    /// <summary>It falls by itself, and rests on slopes.</summary>
    public override bool CarriesOwnWeight => ActiveAndEnabled && !usingHoverBoardWaypoint && !usingGravityControl;

    protected override void OnCreate()
    {
        base.OnCreate();
        minGroundDotProduct = Cosine(maxGroundAngle);
        minStairsDotProduct = Cosine(maxStairsAngle);
        minClimbDotProduct = Cosine(maxClimbAngle);

        static float Cosine(float angle) => MathF.Cos(angle * Maths.Radians);
    }

    protected override void OnStart()
    {
        originalJumpPower = vehicleControllerSettings.jumpPower;
        vehicleCameraTransform = settings.vehicleCamera?.Transform;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        setDesiresClimbingState(false);
        mainRigidbody?.UseGravity = true;
    }

    public override void vehicleUpdate()
    {
        base.vehicleUpdate();
        moveInput = (playerMovingOn3dWorld ? new Vector3(horizontalAxis, 0, verticalAxis)
            : desiresClimbing ? new(0, 0, verticalAxis) : new Vector3(verticalAxis, 0, 0)).ClampLength(1);
        var view = cameraTypeFree ? vehicleCameraTransform : mainVehicleCameraController?.getLockedCameraTransform();
        (rightAxis, forwardAxis) = view == null ? default
            : (projectDirectionOnPlane(view.Right, upAxis), projectDirectionOnPlane(view.Forward, upAxis));
        if (desiresClimbing && isSwimmingActive()) setDesiresClimbingState(false);
        if (mainRigidbody != null) Roll();
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody is not { IsKinematic: false } body || !CarriesOwnWeight) return;
        // nobody wakes it
        if (!driving && body.IsSleeping) return;

        body.UseGravity = false;
        anyOnGround = isOnGround();
        upAxis = getCurrentNormal();
        currentSpeed = body.Velocity.Length();
        FindSupport();
        velocity *= 1 - submergence * waterDrag * Time.PhysicsStep;
        Push();
        if (desiredJump) Jump();
        desiredJump = false;
        Fall();
        body.Velocity = isOnGround() && isBrakeActive() ? Braked() : velocity;
        ForgetContacts();
    }

    public override While DrivenWhile => While.Rolling;
    public override float getCurrentSpeed() => currentSpeed;
    public override bool isVehicleOnGround() => anyOnGround;
    public override void updateMovingState() => moving = verticalAxis != 0 || horizontalAxis != 0;

    /// <returns>Zero for a direction that stands upright on the plane.</returns>
    public Vector3 projectDirectionOnPlane(Vector3 direction, Vector3 normal)
    {
        direction = direction.OnPlane(normal);
        return direction.Length() < 1e-5f ? default : direction.Normalized;
    }

    /// <summary>Changes the speed towards the one that is wanted, along whatever it rolls on.</summary>
    void Push()
    {
        bool climbs = isClimbingActive(), swims = isSwimmingActive();
        float speed = maxSpeed * boostInput, most = isOnGround() ? maxAcceleration : maxAirAcceleration;
        float climbSpeed = usingBoost ? maxBoostClimbSpeed : maxClimbSpeed;
        var (right, ahead) = (rightAxis, forwardAxis);
        if (climbs)
        {
            speed = climbSpeed;
            most = maxClimbAcceleration;
            right = Vector3.Cross(contactNormal, upAxis);
            ahead = upAxis;
        }
        else if (submergence > 0)
        {
            float wet = MathF.Min(1, submergence / swimThreshold);
            (speed, most) = (float.Lerp(speed, maxSwimSpeed, wet), float.Lerp(most, maxSwimAcceleration, wet));
        }
        else if (isOnGround() && desiresClimbing) speed = climbSpeed;

        (right, ahead) = (projectDirectionOnPlane(right, contactNormal), projectDirectionOnPlane(ahead, contactNormal));
        var now = velocity - connectionVelocity;
        var change = new Vector3(moveInput.X * speed - Vector3.Dot(now, right), swims ? -Vector3.Dot(now, upAxis) : 0,
            moveInput.Z * speed - Vector3.Dot(now, ahead)).ClampLength(most * Time.PhysicsStep);
        velocity += (right * change.X + ahead * change.Z) * boostInput + upAxis * change.Y;
    }

    void Fall()
    {
        // the share of its strength with which it presses itself onto what it climbs
        const float Presses = .9f;

        var press = contactNormal * (Presses * maxClimbAcceleration);
        velocity += Time.PhysicsStep * (isClimbingActive() ? -press
            : submergence > 0 ? Gravity * (1 - buoyancy * submergence)
            : !isOnGround() ? Gravity
            // it rests on slopes
            : velocity.LengthSquared() < .01f ? contactNormal * Vector3.Dot(Gravity, contactNormal)
            : desiresClimbing ? Gravity - press : Gravity);
    }

    Vector3 Braked()
    {
        var up = vehicleCameraTransform?.Up ?? upAxis;
        return Vector3.Blend(velocity, up * Vector3.Dot(velocity, up), Time.PhysicsStep * settings.brakeForce);
    }

    public class ballSettings
    {
        public int layer;
        /// <summary>Ahead is where it looks.</summary>
        public SceneObject vehicleCamera;
        /// <summary>The share of its speed that the brake takes in a second.</summary>
        public float brakeForce = 5;
    }

    public class otherVehicleParts
    {
        /// <summary>Marks where the mass lies.</summary>
        public Transform COM;
        public SceneObject chassis;
    }
}
