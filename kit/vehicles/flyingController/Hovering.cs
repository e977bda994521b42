namespace Qorvel;

/// <summary>Floats above the ground, hangs in the air, and stands up again when it lies on its side.</summary>
public partial class flyingController
{
    /// <summary>The measure of <see cref="rollRotationSpeed"/>: so many turns a second.</summary>
    const float Turns = 50;

    /// <summary>Metres of air below the driver that are no height to fly at.</summary>
    public float groundRaycastDistance;
    public Transform groundRaycastPosition;
    /// <summary>Metres a second upwards at the ground, and to and fro in the air.</summary>
    public float hoverForce = 5, hoverFoeceOnAir = 2;
    /// <summary>How often it bobs, in radians a second.</summary>
    public float extraHoverSpeed = 2;

    public bool increaseHeightIfSurfaceBelowFound;
    public float raycastDistanceToCheckSurfaceBelow = 5, minDistanceToIncreaseHeight = 4;
    public Transform surfaceBelowRaycastPosition;

    /// <summary>How strongly it stays upright, and how soon.</summary>
    public float stabilityForce = 2, stabilitySpeed = 2;
    /// <summary>Seconds on its side after which it rights itself.</summary>
    public float timeToFlip = 2;

    [RunTime] public bool groundFound, surfaceDetected, increasingHeightFromSurfaceDetected, rotating;
    [RunTime] public Vector3 appliedHoverForce;
    [RunTime] public float currentHitDistance, resetTimer;

    Routine righting;

    /// <summary>Its own solid parts are no ground.</summary>
    bool Below(Transform from, float length, out Hit ground) =>
        Physics.Ray((from ?? Transform).Position, -Transform.Up, out ground, length, settings.layer, triggers: false);

    void ClimbOverGround()
    {
        if (!increaseHeightIfSurfaceBelowFound) return;

        bool close = Below(surfaceBelowRaycastPosition, raycastDistanceToCheckSurfaceBelow, out var ground) && ground.Distance < minDistanceToIncreaseHeight;
        if (close) inputIncreaseHeightState(true);
        else if (increasingHeightFromSurfaceDetected) inputIncreaseHeightState(false);
        increasingHeightFromSurfaceDetected = close;
    }

    void Hover()
    {
        float bob = .5f * MathF.Cos(Time.Now * extraHoverSpeed);
        groundFound = surfaceDetected = groundRaycastDistance > 0 && Below(groundRaycastPosition, groundRaycastDistance, out var ground)
            && (currentHitDistance = ground.Distance) >= 0;
        mainVehicleGravityControl?.setGravityForcePausedState(!groundFound);
        if (groundFound)
        {
            float near = (groundRaycastDistance - currentHitDistance) / groundRaycastDistance;
            appliedHoverForce = UpOfView * (hoverForce * near) + Transform.Up * bob;
            heightInput = MathF.Max(heightInput, 0);
        }
        else appliedHoverForce = moving ? default : Transform.Up * (hoverFoeceOnAir * bob);
    }

    void Fly()
    {
        newVelocity = (Transform.Forward * (motorInput * forwardSpeed) + Transform.Right * (horizontalAxis * rightSpeed)
            + Transform.Up * (heightInput * upSpeed) + appliedHoverForce) * boostInput;
        mainRigidbody.Velocity = Vector3.Blend(mainRigidbody.Velocity, newVelocity, Time.PhysicsStep * velocityChangeSpeed);
        if (rollDirection != 0 && !rotating)
            mainRigidbody.Rotation = Quaternion.Normalize(
                mainRigidbody.Rotation * Quaternion.About(Vector3.UnitY, -rollDirection * rollRotationSpeed * Turns * Time.PhysicsStep));
    }

    void StayUpright()
    {
        var spin = mainRigidbody.AngularVelocity;
        float turned = spin.Length() * Maths.Degrees * stabilityForce / stabilitySpeed;
        var willBe = turned > 0 ? Quaternion.About(spin.Normalized, turned) * Transform.Up : Transform.Up;
        // as strong on a heavy one
        mainRigidbody.AddTorque(Vector3.Cross(willBe, UpOfView) * (stabilitySpeed * stabilitySpeed), ForceMode.Acceleration);
    }

    void WatchForRoll()
    {
        const float slow = 5, leans = 60;
        if (rotating || currentSpeed >= slow || Vector3.Angle(currentNormal, Transform.Up) <= leans) return;

        resetTimer += Time.FrameTime;
        if (resetTimer <= timeToFlip) return;

        resetTimer = 0;
        StartRoutine(ref righting, rotateVehicle());
    }

    IEnumerator<Wait> rotateVehicle()
    {
        const float speed = 3;
        rotating = true;
        var from = Transform.Rotation;
        var to = Quaternion.Look(Transform.Forward.OnPlane(currentNormal), currentNormal);
        for (float t = 0; t < 1;)
        {
            t += speed * Time.FrameTime;
            Transform.Rotation = Quaternion.Blend(from, to, t);
            if (mainRigidbody != null) mainRigidbody.Velocity = mainRigidbody.AngularVelocity = default;
            yield return Wait.Frame;
        }
        rotating = false;
    }
}
