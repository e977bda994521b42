/*
 * Steers a player character that serves as the creature's body. Each physics step makes a move
 * direction from the axes and two camera transforms, splits it into forward and turn amounts in
 * the creature's own axes, and hands them to mainCustomCharacterControllerBase, which then updates
 * its animator and state. Jumping, running and ground contact go through mainPlayerController. The
 * setters for the camera directions choose the two transforms, and until both are there the
 * physics step does nothing. Lean comes last and adjusts the model's pivot to the ground.
 */
namespace Qorvel;

/// <summary>Lets a rider steer a creature whose body is a character with another shape.</summary>
public class wolfCharacterController : vehicleController
{
    /// <summary>Less than that is no way ahead.</summary>
    const float Least = .0001f;

    /// <summary>Degrees and metres from which a model isn't upright or in its place.</summary>
    const float Aside = .02f;

    public customCharacterControllerBase mainCustomCharacterControllerBase;
    public playerController mainPlayerController;
    public Transform vehicleTransform, vehicleCameraTransform;

    // the model leans with the ground
    public bool rotateCharacterModelToSurfaceEnabled;
    /// <summary>Degrees to which it leans, and below which it doesn't.</summary>
    public float maxCharacterRotationToSurface = 40, minSurfaceRotation = 5;
    public float characterRotationToSurfaceSpeed = 10, characterPositionAdjustmentToSurfaceSpeed = 10;
    public float characterRotationToSurfaceRaycastDistance = 2.5f;
    public Transform characterPivotTransform;
    public int surfaceRotationLayermask;

    [RunTime] public float turnAmount, forwardAmount;
    // these give the rider's directions: ahead, and to the right
    [RunTime] public Transform currentCameraPivotTransform, currentMainCameraTranform;
    [RunTime] public bool useForwardDirectionForCameraDirection, useRightDirectionForCameraDirection;
    /// <summary>
    /// While set, pulling back gives a turnAmount of 0 in place of the half turn that straight back
    /// would mean.
    /// </summary>
    [RunTime] public bool addExtraRotationPaused;
    [RunTime] public bool playerUsingInput;
    [RunTime] public Vector3 currentMoveInput, currentForwardDirection, currentRightDirection;

    protected override void OnStart()
    {
        if (this.Lacks(mainPlayerController)) return;

        mainPlayerController.setCustomCharacterControllerActiveState(true, mainCustomCharacterControllerBase);
        // its driver may have chosen his view before
        setUseForwardDirectionForCameraDirectionState(useForwardDirectionForCameraDirection);
        // The flag is passed to its own setter for the sake of the transform this chooses, without
        // which OnPhysicsStep returns at once.
        setUseRightDirectionForCameraDirectionState(useRightDirectionForCameraDirection);
    }

    protected override void OnFrame()
    {
        currentSpeed = getCurrentSpeed();
        vehicleUpdate();
        // out of breath, or without a rider
        if (!usingBoost && mainPlayerController is { running: true }) mainPlayerController.forceStopRun();
    }

    protected override void OnPhysicsStep()
    {
        if (mainPlayerController is null || currentCameraPivotTransform is null || currentMainCameraTranform is null) return;

        mainPlayerController.setCustomAxisValues(new(horizontalAxis, verticalAxis));
        (currentForwardDirection, currentRightDirection) = (currentCameraPivotTransform.Forward, currentMainCameraTranform.Right);
        // Both axes at full make a length of 1.41 when the two directions are square to each
        // other; cut to 1, going slantwise is no faster than going ahead.
        currentMoveInput = (currentForwardDirection * verticalAxis + currentRightDirection * horizontalAxis).ClampLength(1);

        var local = vehicleTransform.ToLocalDirection(currentMoveInput);
        // Radians from straight ahead: a local direction of (1, 0, 0) gives about 1.57, a quarter
        // turn to the right, and straight back about 3.14.
        turnAmount = currentMoveInput == default ? 0 : MathF.Atan2(local.X, local.Z);
        // With a boostInput of 2, a local.Z of .5 gives 1, within -2 to 2. boostInput must not be
        // negative, or Math.Clamp throws.
        forwardAmount = Math.Clamp(local.Z * boostInput, -boostInput, boostInput);
        // it backs up without turning round
        if (addExtraRotationPaused && forwardAmount < Least && verticalAxis < 0) turnAmount = 0;
        playerUsingInput = isPlayerUsingInput();

        var body = mainCustomCharacterControllerBase;
        // This step's values go in before the animator and the state are updated; the other way
        // round, both would run on those of the step before.
        body.updateForwardAmountInputValue(forwardAmount);
        body.updateTurnAmountInputValue(turnAmount);
        body.updatePlayerUsingInputValue(playerUsingInput);
        body.updateCharacterControllerAnimator();
        body.updateCharacterControllerState();
        if (rotateCharacterModelToSurfaceEnabled) Lean();
    }

    public override void updateMovingState() => moving = verticalAxis != 0 || horizontalAxis != 0;

    public override void checkVehicleStateOnPassengerGettingOnOrOff(bool state)
    {
        // Getting off lifts the pause only once the seats are empty, so one of several riders can
        // leave without changing how the creature steers for the rest.
        if (state && moveInXAxisOn2_5d) setAddExtraRotationPausedState(true);
        else if (!state && mainIKDrivingSystem is { } seats && seats.isVehicleEmpty()) setAddExtraRotationPausedState(false);
    }

    public override void inputJump()
    {
        if (CanDrive && isTurnedOn && vehicleControllerSettings.canJump && mainPlayerController.isPlayerOnGround()) mainPlayerController.inputJump();
    }

    /// <summary>Called in every frame while the key is held.</summary>
    public override void inputHoldOrReleaseTurbo(bool holdingButton)
    {
        if (!CanDrive || !isTurnedOn) return;

        if (!holdingButton)
        {
            if (usingBoost) ShowBoost(false);
            StopBoost(false);
            mainPlayerController.inputStopToRun();
            return;
        }
        if (!vehicleControllerSettings.canUseBoost) return;

        // The old flag is read before it is set, so holding the key shows the boost only at its
        // start, while inputStartToRun is repeated with each call.
        if (!usingBoost) ShowBoost(true);
        usingBoost = true;
        mainPlayerController.inputStartToRun();
    }

    /// <summary>
    /// The empty body keeps the brake key from doing anything to this creature.
    /// </summary>
    public override void inputHoldOrReleaseBrake(bool holdingButton) { }

    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        // the next step may never come
        mainPlayerController?.setCustomAxisValues(default);
    }

    public override void setNewMainCameraTransform(Transform newTransform)
    {
        mainPlayerController?.setNewMainCameraTransform(newTransform);
        currentMainCameraTranform = newTransform;
    }

    public override void setNewPlayerCameraTransform(Transform newTransform)
    {
        mainPlayerController?.setNewPlayerCameraTransform(newTransform);
        currentCameraPivotTransform = newTransform;
    }

    // its body has to go where these say
    public override void setUseForwardDirectionForCameraDirectionState(bool state)
    {
        useForwardDirectionForCameraDirection = state;
        // With state set, ahead is the creature's own forward axis, otherwise that of its camera.
        // Going through the setter gives the player the same transform, so both work from one
        // direction.
        setNewPlayerCameraTransform(state ? vehicleTransform : vehicleCameraTransform);
    }

    public override void setUseRightDirectionForCameraDirectionState(bool state)
    {
        useRightDirectionForCameraDirection = state;
        setNewMainCameraTransform(state ? vehicleTransform : vehicleCameraTransform);
    }

    public override void setAddExtraRotationPausedState(bool state)
    {
        mainPlayerController?.setAddExtraRotationPausedState(state);
        addExtraRotationPaused = state;
    }

    public override While DrivenWhile => While.OnBack;
    /// <summary>
    /// Without a player the comparison is false, so it counts as in the air.
    /// </summary>
    public override bool isVehicleOnGround() => mainPlayerController?.isPlayerOnGround() == true;
    public override float getCurrentSpeed() => mainRigidbody == null ? 0 : mainRigidbody.Velocity.Length();

    void Lean()
    {
        // in a leap it leaves the ground behind
        var ground = !isVehicleOnGround() ? default : GroundSlope.Under(
            vehicleTransform, characterRotationToSurfaceRaycastDistance, surfaceRotationLayermask, maxCharacterRotationToSurface, minSurfaceRotation);
        var model = characterPivotTransform;
        ground.Lean(model, characterRotationToSurfaceSpeed);
        // On the ground, with no slope found and the model no more than Aside off in X, it stays
        // put. Otherwise it goes a share of the way in each step: at .02 seconds and a speed of
        // 10, a fifth. The clamp keeps a high speed from carrying it past its place.
        if (ground.Found || !isVehicleOnGround() || MathF.Abs(model.LocalPosition.X) > Aside)
            model.LocalPosition = Vector3.Lerp(model.LocalPosition, new(0, -ground.Below, 0),
                Math.Clamp(Time.PhysicsStep * characterPositionAdjustmentToSurfaceSpeed, 0, 1));
    }
}
