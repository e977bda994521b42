namespace Qorvel;

/// <summary>Turns a gunner on the spot, to where he steers or looks.</summary>
public class turretController : vehicleController
{
    /// <summary>Frames a second for which a turn of so many degrees a frame is meant.</summary>
    const float Frames = 60;

    /// <summary>Shares of the way back to rest in a second.</summary>
    const float RestSpeed = 3;

    public otherVehicleParts vehicleParts = new();
    public vehicleSettings settings = new();

    /// <summary>Degrees from rest, to the left.</summary>
    [RunTime] public float lookAngle;

    Routine resting;

    Transform Chassis => vehicleParts.chassis == null ? null : vehicleParts.chassis.Transform;

    public override void vehicleUpdate()
    {
        checkCameraType();
        if (!driving || !settings.turretCanRotate) return;

        axisValues = getPlayerMovementAxis();
        rawAxisValues = mainInputActionManager?.getPlayerRawMovementAxis() ?? default;
        horizontalAxis = useHorizontalInputLerp || touchPlatform ? axisValues.X : rawAxisValues.X;
        bool byKey = horizontalAxis != 0;
        float before = lookAngle;
        if (!byKey && mainVehicleCameraController is { currentState.useCameraSteer: true } view && Chassis is { } chassis)
        {
            localLook = chassis.ToLocalDirection(view.getLookDirection());
            if (localLook.Z < 0) localLook.X = localLook.X < 0 ? -1 : 1;
            horizontalAxis = steering = Math.Clamp(localLook.X, -1, 1);
        }
        lookAngle -= horizontalAxis * settings.rotationSpeed * Frames * Time.FrameTime;
        if (settings.rotationLimited) lookAngle = Math.Clamp(lookAngle, -settings.clampTiltXTurret.X, settings.clampTiltXTurret.Y);
        // out of his own eyes he turns with the gun
        if (byKey && mainVehicleCameraController is { isFirstPerson: true } eyes) eyes.lookAngle.X += before - lookAngle;
    }

    protected override void OnPhysicsStep()
    {
        if (!driving || !settings.turretCanRotate || Chassis is not { } chassis) return;

        float share = Time.PhysicsStep * settings.smoothRotationSpeed;
        chassis.LocalRotation = Quaternion.Blend(chassis.LocalRotation, Quaternion.Euler(0, -lookAngle, 0), share);
    }

    /// <summary>It has no engine.</summary>
    public override void changeVehicleState()
    {
        driving = !driving;
        if (driving)
        {
            StopRoutine(ref resting);
            return;
        }
        lookAngle = 0;
        if (ActiveAndEnabled) StartRoutine(ref resting, resetTurretRotation());
    }

    public override void disableVehicle() => Enabled = false;
    public override void fixDestroyedVehicle() => Enabled = true;
    public override While DrivenWhile => While.AtControls;
    public override float getCurrentSpeed() => 0;
    public override bool isVehicleOnGround() => true;

    IEnumerator<Wait> resetTurretRotation()
    {
        if (Chassis is not { } chassis) yield break;

        var from = chassis.LocalRotation;
        for (float t = 0; t < 1;)
        {
            t += RestSpeed * Time.FrameTime;
            chassis.LocalRotation = Quaternion.Blend(from, Quaternion.Identity, t);
            yield return Wait.Frame;
        }
    }

    public class otherVehicleParts
    {
        /// <summary>What turns.</summary>
        public SceneObject chassis;
    }

    public class vehicleSettings
    {
        public bool turretCanRotate;
        public bool rotationLimited;
        /// <summary>Degrees, sixty times a second, while he steers all the way.</summary>
        public float rotationSpeed;
        /// <summary>Shares of the way in a second.</summary>
        public float smoothRotationSpeed = 5;
        /// <summary>Degrees to the right and to the left.</summary>
        public Vector2 clampTiltXTurret;
    }
}
