namespace Qorvel;

/// <summary>Flies a plane: by thrust, lift and drag, or straight along its nose.</summary>
/// <remarks>Its engines run only in flight, from a take-off until it has landed.</remarks>
public partial class airCraftController : vehicleController
{
    /// <summary>Thrust, lift and drag; otherwise it flies along its nose.</summary>
    public bool realisticMovements;
    public airCraftSettings settings = new();
    public otherVehicleParts vehicleParts = new();
    public shipInterfaceInfo interfaceInfo;

    /// <summary>1 nose down, 1 to the right, and 1 with the left wing down.</summary>
    [RunTime] public float pitchInput, yawInput, rollInput;
    /// <summary>Rolls wanted by key: 1 to the left, -1 to the right.</summary>
    [RunTime] public float rollDirection;
    /// <summary>Radians; above 0 with the nose down and with the right wing down.</summary>
    [RunTime] public float PitchAngle, RollAngle;
    [RunTime] public float originalDrag, originalAngularDrag;

    /// <summary>How far it is pushed ahead.</summary>
    float stick;

    bool Brakes => braking || isBrakeActive();

    protected override void OnStart()
    {
        PrepareLooks();
        if (mainRigidbody == null) return;

        (originalDrag, originalAngularDrag) = realisticMovements ? (realisticSettings.initialDrag, realisticSettings.initialAngularDrag)
            : (nonRealisticSettings.initialDrag, nonRealisticSettings.initialAngularDrag);
        (mainRigidbody.Drag, mainRigidbody.AngularDrag) = (originalDrag, originalAngularDrag);
    }

    public override void vehicleUpdate()
    {
        checkCameraType();
        if (driving) ReadDriver();
        else
        {
            horizontalAxis = verticalAxis = 0;
            rawAxisValues = default;
        }

        checkAutoBrakeOnGetOffState();
        if (!playerMovingOn3dWorld) StayInSideView();
        if (!driving) return;

        MoveSticks();
        Hum();
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody == null || usingHoverBoardWaypoint) return;

        currentSpeed = mainRigidbody.Velocity.Length();
        if (driving)
        {
            LookForGround();
            interfaceInfo?.shipCanLand(canLand);
            interfaceInfo?.shipEnginesState(enginesOn);
            if (enginesOn && !usingGravityControl)
            {
                // a key that is only tapped hardly moves it
                stick = settings.stickSpeed > 0 ? Maths.MoveTowards(stick, verticalAxis, settings.stickSpeed * Time.PhysicsStep) : verticalAxis;
                FeelAngles();
                (pitchInput, yawInput) = (OffGround(stick), horizontalAxis);
                if (realisticMovements) FlyByLift();
                else FlyByNose();
            }
        }
        // nobody brakes any more
        else if (realisticMovements) (mainRigidbody.Drag, mainRigidbody.AngularDrag) = (originalDrag, originalAngularDrag);
        if (!enginesOn) TopplesOver();
        if (currentSpeed > 0) Blow();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopRoutine(ref placing);
        StopRoutine(ref stopping);
    }

    public override While DrivenWhile => While.AtControls;
    public override float getCurrentSpeed() => currentSpeed;
    public override float getMaxForwardSpeed() => vehicleControllerSettings.maxForwardSpeed;
    public override bool isVehicleOnGround() => mainVehicleGravityControl is { OnGround: true };
    public override void updateMovingState() => moving = enginesOn && currentSpeed > 0;

    public override void changeVehicleState()
    {
        base.changeVehicleState();
        interfaceInfo?.enableOrDisableInterface(driving);
    }

    /// <summary>It only listens: its engines start as it takes off.</summary>
    public override void turnOnOrOff(bool state, bool previouslyTurnedOn)
    {
        isTurnedOn = state;
        if (state) return;

        setTurnOffState(previouslyTurnedOn);
        takeOff = false;
    }

    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        if (Works)
        {
            if (previouslyTurnedOn) SoundStop();
            // it comes down on its wheels
            Fold(false);
        }
        resetInputValues();
        StopRoutine(ref placing);
        // whatever has paused its weight, it falls
        mainVehicleGravityControl?.pauseDownForce(false);
        if (enginesOn) StopEngines();
        enableOrDisableTrailsState(false);
    }

    public override void disableVehicle()
    {
        base.disableVehicle();
        Silence();
        interfaceInfo?.enableOrDisableInterface(false);
        landMark(false);
    }

    public override void inputSetTurnOnState()
    {
        if (CanDrive && mainVehicleHUDManager is { canSetTurnOnState: true }) setEngineOnOrOffState();
    }

    public override void inputHoldOrReleaseBrake(bool holdingButton)
    {
        // what is let go ends in any case
        if (driving && (isTurnedOn || !holdingButton)) braking = holdingButton;
    }

    // who wants out on the ground has to stand first
    public override void startBrakeVehicleToStopCompletely() => braking = true;
    public override void endBrakeVehicleToStopCompletely() => braking = false;

    public void inputSetRotateToLeftState(bool state) => Roll(state, 1);
    public void inputSetRotateToRightState(bool state) => Roll(state, -1);

    void Roll(bool state, float way)
    {
        if (!driving || !isTurnedOn) return;
        // the other key is still held
        if (!state && rollDirection == -way) return;

        rollDirection = state && playerMovingOn3dWorld ? way : 0;
    }

    void resetInputValues()
    {
        rollInput = pitchInput = yawInput = rollDirection = currentVelocity = 0;
        airCraftVelocity = default;
        stick = 0;
    }

    void ReadDriver()
    {
        if (isTurnedOn)
        {
            axisValues = getPlayerMovementAxis();
            rawAxisValues = mainInputActionManager?.getPlayerRawMovementAxis() ?? default;
            (horizontalAxis, verticalAxis) = playerMovingOn3dWorld ? (axisValues.X, axisValues.Y) : (0, -axisValues.Y);
        }
        updateMovingState();
        if (playerMovingOn3dWorld && horizontalAxis == 0 && verticalAxis == 0 && mainVehicleCameraController is { currentState.useCameraSteer: true } view)
            SteerByView(view);
        if (usingBoost) Boost();
        mainVehicleHUDManager?.getSpeed(currentSpeed, vehicleControllerSettings.maxForwardSpeed);
        if (updatePassengersAngularDirection) mainIKDrivingSystem?.setNewAngularDirection(new(horizontalAxis, 0, verticalAxis));
        if (moving && mainVehicleHUDManager is { } hub && !hub.useFuel() && isTurnedOn) turnOnOrOff(false, true);
    }

    void SteerByView(vehicleCameraController view)
    {
        localLook = Transform.ToLocalDirection(view.getLookDirection());
        horizontalAxis = Towards(localLook.X, localLook.Z);
        if (view.currentState.pivotTransform is not { } pivot) return;

        var look = (settings.vehicleCamera == null ? Transform : settings.vehicleCamera.Transform).ToLocalDirection(pivot.Forward);
        verticalAxis = steering = -Towards(look.Y, look.Z);

        static float Towards(float aside, float ahead) => ahead < 0 ? aside < 0 ? -1 : 1 : Math.Clamp(aside, -1, 1);
    }

    public class airCraftSettings
    {
        /// <summary>What it lands on, and how many metres above that it can.</summary>
        public int layer;
        public float distanceToLand;
        public bool useLandMark, rotateToSurfaceInLand;
        /// <summary>Metres a second with which it jumps off the ground, and seconds until its engines push; without a jump it rolls.</summary>
        public float extraTakeOffForce = 10, waitTimeToTakeOff = 2;

        public SceneObject vehicleCamera;
        public bool canRoll;
        /// <summary>Degrees to which it leans by itself while it is steered to a side; 0 if it doesn't.</summary>
        public float steeringBankAngle;

        /// <summary>How many times a second the stick could be pushed all the way ahead; 0 for at once.</summary>
        public float stickSpeed;

        public bool useAnimations = true;
        public string wingsAnimation = "", landingGearAnimation = "";
        /// <summary>Degrees that the sticks in its cockpit move, and how soon.</summary>
        public Vector2 joystickClamps = new(30);
        public float joysticksSensitivity = 5;
        public float trailsTime = 5;
    }
}
