namespace Qorvel;

/// <summary>Hovers on two engines, and goes where it is steered, also to the side and straight up.</summary>
public partial class flyingController : vehicleController
{
    /// <summary>Metres a second of full speed ahead, to the side, and up.</summary>
    public float forwardSpeed = 15, rightSpeed = 15, upSpeed = 15;
    /// <summary>How fast it takes on the speed that is wanted.</summary>
    public float velocityChangeSpeed = 10;
    /// <summary>Degrees that it turns in a fiftieth of a second.</summary>
    public float rollRotationSpeed = 5;
    /// <summary>At which the driver's display is full.</summary>
    public float maxSpeed = 30;
    public vehicletSettings settings = new();
    public otherVehicleParts otherCarParts = new();

    /// <summary>1 to climb, -1 to go down.</summary>
    [RunTime] public float heightInput;
    /// <summary>1 to turn left, -1 to the right.</summary>
    [RunTime] public float rollDirection;
    [RunTime] public bool usingRollInput;
    /// <summary>What it takes on.</summary>
    [RunTime] public Vector3 newVelocity;
    /// <summary>Turns about its up alone.</summary>
    [RunTime] public Transform vehicleCameraTransform;

    bool comesDown;

    Vector3 UpOfView => vehicleCameraTransform == null ? currentNormal : vehicleCameraTransform.Up;

    protected override void OnStart()
    {
        foreach (var particles in otherCarParts.boostingParticles) particles.SceneObject.Active = false;
        if (!isTurnedOn) Silence();
        vehicleCameraTransform = mainVehicleCameraController == null ? null : mainVehicleCameraController.Transform;
    }

    public override void vehicleUpdate()
    {
        checkCameraType();
        if (CanDrive) ReadDriver();
        else
        {
            horizontalAxis = verticalAxis = 0;
            rawAxisValues = default;
        }

        if (comesDown)
        {
            horizontalAxis = verticalAxis = 0;
            heightInput = -1;
        }
        updateMovingState();
        motorInput = verticalAxis;
        if (!playerMovingOn3dWorld && motorInput < -.01f) motorInput = -motorInput;
        if (moving && mainVehicleHUDManager is { } hub && !hub.useFuel())
        {
            motorInput = 0;
            if (isTurnedOn) turnOnOrOff(false, true);
        }
        checkAutoBrakeOnGetOffState();
        if (!playerMovingOn3dWorld) StayInSideView();
        Hum();
        levers.Follow(
            horizontalAxis, motorInput, otherCarParts.leftHandLebar?.Transform, otherCarParts.rightHandLebar?.Transform, settings.steerAngleLimit);
        WatchForRoll();
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody == null) return;

        currentSpeed = mainRigidbody.Velocity.Length();
        if (isTurnedOn && !usingGravityControl)
        {
            if (usingHoverBoardWaypoint) return;

            ClimbOverGround();
            Hover();
            Fly();
            StayUpright();
            TiltEngines();
        }
        Smoke();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopRoutine(ref righting);
        rotating = false;
    }

    public override void updateMovingState() => moving = verticalAxis != 0 || horizontalAxis != 0 || heightInput != 0 || rollDirection != 0;
    public override While DrivenWhile => While.AtControls;
    public override float getCurrentSpeed() => currentSpeed;
    public override bool isVehicleOnGround() => groundFound;

    public override void changeVehicleState()
    {
        base.changeVehicleState();
        if (!driving)
        {
            heightInput = rollDirection = 0;
            usingRollInput = false;
        }
        mainVehicleGravityControl?.setGravityForcePausedState(false);
    }

    public override void turnOnOrOff(bool state, bool previouslyTurnedOn)
    {
        // its last driver still sits in it
        if (!state && !MayBeLeft && comesDown) return;

        base.turnOnOrOff(state, previouslyTurnedOn);
        // whoever flies down isn't falling
        mainVehicleGravityControl?.setCheckDownSpeedActiveState(!isTurnedOn);
    }

    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        if (previouslyTurnedOn) SoundStop();
        levers.steerInput = 0;
        mainVehicleGravityControl?.setGravityForcePausedState(false);
    }

    public override void disableVehicle()
    {
        base.disableVehicle();
        Silence();
        stopVehicleParticles();
    }

    // up and down, and about its own axis

    public void inputIncreaseHeightState(bool state)
    {
        if (!CanDrive || !isTurnedOn) return;

        if (usingHoverBoardWaypoint && state) JumpOffRail();
        else heightInput = state ? 1 : 0;
    }

    public void inputDecreaseHeightState(bool state)
    {
        if (CanDrive && isTurnedOn) heightInput = state ? -1 : 0;
    }

    public void inputSetRotateToLeftState(bool state) => Turn(state, 1);
    public void inputSetRotateToRightState(bool state) => Turn(state, -1);

    /// <summary>Goes down to the ground by itself, with whoever wants out.</summary>
    public override void startBrakeVehicleToStopCompletely() => comesDown = true;

    public override void endBrakeVehicleToStopCompletely()
    {
        (comesDown, heightInput) = (false, 0);
        if (!driving && isTurnedOn) turnOnOrOff(false, true);
    }

    public override bool StaysInTheAir => true;
    public override bool MayBeLeft => groundFound || !isTurnedOn;

    public override void inputHoldOrReleaseTurbo(bool holdingButton)
    {
        if (!usingHoverBoardWaypoint || !holdingButton) base.inputHoldOrReleaseTurbo(holdingButton);
    }

    public override void inputSetTurnOnState()
    {
        if (CanDrive && mainVehicleHUDManager is { canSetTurnOnState: true }) setEngineOnOrOffState();
    }

    void Turn(bool state, float way)
    {
        if (!driving || !isTurnedOn) return;

        usingRollInput = state && playerMovingOn3dWorld;
        rollDirection = usingRollInput ? way : 0;
    }

    void ReadDriver()
    {
        var drive = vehicleControllerSettings;
        axisValues = getPlayerMovementAxis();
        rawAxisValues = mainInputActionManager?.getPlayerRawMovementAxis() ?? default;
        if (drive.canUseBoostWithoutVerticalInput && usingBoost)
        {
            axisValues.Y = rawAxisValues.Y = 1;
            if (!playerMovingOn3dWorld) rawAxisValues.X = 1;
        }
        horizontalAxis = !playerMovingOn3dWorld ? 0 : useHorizontalInputLerp || touchPlatform ? axisValues.X : rawAxisValues.X;
        if (mainVehicleHUDManager is { usedByAI: true }) (rollDirection, horizontalAxis) = (-horizontalAxis, 0);
        else if (!usingRollInput) rollDirection = TurnTowardsLook();

        verticalAxis = !isTurnedOn ? 0 : playerMovingOn3dWorld ? axisValues.Y : axisValues.X;
        if (usingBoost) Boost();
        mainVehicleHUDManager?.getSpeed(currentSpeed, maxSpeed);
        mainIKDrivingSystem?.setNewAngularDirection(new(horizontalAxis, rollDirection, verticalAxis + heightInput));
    }

    float TurnTowardsLook()
    {
        if (mainVehicleCameraController is not { currentState.useCameraSteer: true } view) return 0;

        localLook = Transform.ToLocalDirection(view.getLookDirection());
        if (localLook.Z < 0) localLook.X = localLook.X < 0 ? -1 : 1;
        steering = -Math.Clamp(localLook.X, -1, 1);
        return MathF.Abs(steering) < .005f ? 0 : steering;
    }

    public class vehicletSettings
    {
        /// <summary>What it hovers above.</summary>
        public int layer;
        /// <summary>Degrees that its levers move.</summary>
        public float steerAngleLimit;
    }
}
