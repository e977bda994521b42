/*
 * Leans the chassis model with the car's spin, keeps the car level in the air and has it turned
 * upright when it lies over. LeanChassis, KeepDirectionInAir and Jump run in the physics step,
 * WatchForRoll in vehicleUpdate, and Bounce as a routine over several frames. KeepDirectionInAir
 * locks the physical rotation and turns the body itself; SetFree undoes the lock and restarts both
 * clocks. While bouncingVehicle is set, Bounce turns the model and LeanChassis leaves it alone.
 */
namespace Qorvel;

/// <summary>A body that leans in bends and bounces, in the air, and upside down.</summary>
public partial class carController
{
    /// <summary>Seconds on its side or roof after which it turns upright.</summary>
    const float Patience = 1.5f;

    public bool rotateVehicleUpward = true;
    /// <summary>Degrees.</summary>
    public float minInclinationToRotateVehicle = 60;
    public float rotateVehicleUpwardSpeed = 3;
    public bool bounceVehicleOnPassengerGettingOnOff;

    [RunTime] public bool colliding, bouncingVehicle, pauseAutoRotationActiveState;

    float timeToStabilize, currentTimeStabilizing;
    Routine bounceCoroutine;

    public void rotateVehicle()
    {
        timeToStabilize = currentTimeStabilizing = 0;
        TurnUpward(rotateVehicleUpwardSpeed);
    }

    public void vehicleBounceMovement(float horizontalLeanAmount, float verticalLeanAmount)
    {
        if (bounceVehicleOnPassengerGettingOnOff && otherCarParts.chassis != null)
            StartRoutine(ref bounceCoroutine, Bounce(horizontalLeanAmount, verticalLeanAmount));
    }

    public override void passengerGettingOnOff() => vehicleBounceMovement(settings.horizontalLeanPassengerAmount, settings.verticalLeanPassengerAmount);

    protected override void OnContactEnter(Contact contact) => Touch();
    protected override void OnContactStay(Contact contact) => Touch();
    protected override void OnContactExit(Contact contact) => colliding = false;

    /// <summary>
    /// Contacts and setCollisionDetected both end here: a hit must be able to spin the car, so the
    /// lock goes at once, and colliding keeps KeepDirectionInAir from setting it again.
    /// </summary>
    void Touch()
    {
        SetFree();
        colliding = true;
    }

    void SetFree()
    {
        if (mainRigidbody != null) mainRigidbody.Locks &= ~Locks.Rotation;
        timeToStabilize = currentTimeStabilizing = 0;
    }

    void LeanChassis()
    {
        var spin = mainRigidbody.AngularVelocity;
        float limit = settings.chassisLeanLimit;
        verticalLean = Math.Clamp(float.Lerp(verticalLean, spin.X * settings.chassisLean.Y, Share(3)), -limit, limit);
        // Bounce has set horizontalLean and turns the model for now; going on would overwrite
        // both.
        if (bouncingVehicle) return;

        float slip = wheelsList.FindLast(static wheel => wheel is { powered: true, rightSide: true })?.wheelCollider.Ground.SlipSideways ?? 0;
        float turning = MathF.Abs(Transform.ToLocalDirection(spin).Y);
        // Slip gives the side and turning the amount: with a slip of .2, a turning of .5 and
        // chassisLean.X at 10, the goal is -5.
        horizontalLean = Math.Clamp(float.Lerp(horizontalLean, (slip > 0 ? -1 : 1) * turning * settings.chassisLean.X, Share(3)), -limit, limit);
        if (otherCarParts.chassis?.Transform is { } chassis)
            chassis.LocalRotation = Quaternion.Euler(verticalLean, chassis.LocalRotation.Y + spin.Z, horizontalLean);
        PlaceMass();
    }

    void KeepDirectionInAir()
    {
        if (anyOnGround)
        {
            SetFree();
            return;
        }
        if (!settings.preserveDirectionWhileInAir || colliding || rotating || currentSpeed <= 5 || pauseAutoRotationActiveState) return;
        if (timeToStabilize < settings.minTimeToPreserveDirectionWhileInAir)
        {
            timeToStabilize += Time.FrameTime;
            return;
        }
        // This clock runs only with the limit switched on. Once it is up the levelling stops, but
        // a lock already set stays until SetFree.
        if (settings.useMaxTimeToPreserveDirectionWhileOnAir && (currentTimeStabilizing += Time.FrameTime) >= settings.maxTimeToPreserveDirectionWhileOnAir)
            return;

        mainRigidbody.Locks |= Locks.Rotation;
        Vector3 off = Transform.ToLocalDirection(Vector3.Cross(currentNormal.Normalized, Transform.Up)),
            away = Transform.ToLocalDirection(Vector3.Cross(mainRigidbody.Velocity.Normalized, Transform.Forward));
        // Each sine becomes an angle, of which a share is taken back: 30 degrees off about X is a
        // sine of .5, and .02 seconds turn it back by .6 degrees.
        var turn = new Vector3(Degrees(off.X), Degrees(away.Y), Degrees(off.Z)) * -Time.FrameTime;
        Transform.Rotation = Quaternion.Normalize(Transform.Rotation * Quaternion.Euler(turn));

        static float Degrees(float sine) => MathF.Asin(Math.Clamp(sine, -1, 1)) * Maths.Degrees;
    }

    void Jump()
    {
        if (jumpInputPressed && wheelsList.Exists(static wheel => (wheel.steerable || wheel.powered) && wheel.wheelCollider.IsGrounded)) JumpFromGround();
    }

    void WatchForRoll()
    {
        if (!isUseOfGravityActive() || currentSpeed >= 5) return;

        if (LiesTooLong(minInclinationToRotateVehicle, Patience) && rotateVehicleUpward && !pauseAutoRotationActiveState) rotateVehicle();
        if (currentGear > 0 && !changingGear) changeGear(0);
    }

    IEnumerator<Wait> Bounce(float horizontal, float vertical)
    {
        bouncingVehicle = true;
        float limit = settings.chassisLeanLimit;
        (horizontalLean, verticalLean) = (Math.Clamp(horizontal, -limit, limit), Math.Clamp(vertical, -limit, limit));
        var chassis = otherCarParts.chassis.Transform;
        var now = chassis.LocalRotation;
        var to = Quaternion.Euler(now.X + verticalLean, now.Y, now.Z + horizontalLean);
        // As t grows, each frame covers a larger share of what is left: steps of .1 leave .9, then
        // .72, then .504 of the way. It ends once t reaches 1 or the angle is within .01 degrees.
        for (float t = 0; t < 1 && Quaternion.Angle(chassis.LocalRotation, to) > .01f;)
        {
            t += Time.FrameTime * settings.leanPassengerSpeed;
            chassis.LocalRotation = Quaternion.Blend(chassis.LocalRotation, to, t);
            yield return Wait.Frame;
        }
        bouncingVehicle = false;
    }
}
