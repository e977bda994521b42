/*
 * Turns keys and axes into the values the vehicle is driven by. ReadInput fetches the axes,
 * settles steering first, then drive, then boost, and reports the speed to the hub. The input
 * methods answer single keys, and several only set a flag that later readings or steps act on:
 * usingBoost, for one, makes ReadInput call Boost until StopBoost clears it. Steering is read even
 * with the engine off, but drive only with it on.
 */
namespace Qorvel;

/// <summary>What the driver, or whoever drives in his place, asks for.</summary>
public partial class vehicleController
{
    /// <summary>Seconds after a jump in which holding its key doesn't lift yet.</summary>
    const float DelayOfImpulse = .2f;

    /// <summary>Steering grows smoothly; otherwise it is all or nothing.</summary>
    public bool useHorizontalInputLerp = true;

    [RunTime] public Vector2 axisValues, rawAxisValues;
    [RunTime] public float horizontalAxis, verticalAxis;
    /// <summary>Below 0 in reverse.</summary>
    [RunTime] public float motorInput;
    [RunTime] public float steering;
    /// <summary>Where the camera looks, in the vehicle's own axes.</summary>
    [RunTime] public Vector3 localLook;
    [RunTime] public bool braking, moving, movingBackwards, changingGear;
    [RunTime] public bool usingBoost, usingImpulse;
    /// <summary>1 without boost.</summary>
    [RunTime] public float boostInput = 1;
    /// <summary>Wanted at the next physics step.</summary>
    [RunTime] public bool jumpInputPressed;
    [RunTime] public float lastTimeJump;

    float lastTimeImpulseUsed;

    /// <summary>Which meaning its driver's keys have.</summary>
    public virtual While DrivenWhile => While.InVehicle;

    /// <summary>
    /// Whether the last reading had push, so that StartByThrottle gets isNew as true once for each
    /// push and not in every reading while it is held.
    /// </summary>
    bool wasPushed;

    /// <summary>
    /// In this mode the sideways axis drives, and the keys don't steer.
    /// </summary>
    bool SteersBySide => !playerMovingOn3dWorld && update2_5dInputEnabled;
    /// <summary>
    /// While gravity control is in use, the keys that ask for this do nothing, though the driver is
    /// still aboard.
    /// </summary>
    protected bool CanDrive => driving && !usingGravityControl;

    public virtual float getMotorInput() => motorInput;
    public float getHorizontalAxis() => horizontalAxis;
    public float getVerticalAxis() => verticalAxis;
    public bool isPlayerUsingInput() => rawAxisValues != default;
    public Vector2 getPlayerMovementAxis() => mainInputActionManager?.getPlayerMovementAxis() ?? default;
    public Vector2 getPlayerMouseAxis() => mainInputActionManager?.getPlayerMouseAxis() ?? default;
    /// <summary>
    /// Without an input manager the comparison with null is false, and only braking counts.
    /// </summary>
    public virtual bool isBrakeActive() => braking || mainInputActionManager?.getHandBrakeValue() > 0;

    public virtual void inputJump()
    {
        if (CanDrive && isTurnedOn && vehicleControllerSettings.canJump) jumpInputPressed = true;
    }

    public virtual void inputHoldOrReleaseJump(bool holdingButton)
    {
        // Letting go is accepted whatever the state. After a jump at 10 seconds, holding lifts
        // only when asked for later than 10.2, so the press that jumped doesn't lift at once.
        if (!holdingButton) usingImpulse = false;
        else if (CanDrive && isTurnedOn && vehicleControllerSettings.canImpulseHoldingJump && Time.Now > lastTimeJump + DelayOfImpulse) usingImpulse = true;
    }

    public virtual void inputHoldOrReleaseTurbo(bool holdingButton)
    {
        if (!holdingButton)
        {
            // Under gravity control the boost ends here, but the camera isn't told to drop its
            // boost effect.
            if (driving && isTurnedOn) StopBoost(!usingGravityControl);
            return;
        }
        // on a rail one can only let go
        if (!CanDrive || !isTurnedOn || usingHoverBoardWaypoint || !vehicleControllerSettings.canUseBoost) return;

        usingBoost = true;
        ShowBoost(true);
    }

    public virtual void inputSetTurnOnState()
    {
        if (CanDrive && !ignoreToTurnOnOrOffInputActive && mainVehicleHUDManager is { canSetTurnOnState: true }) setEngineOnOrOffState();
    }

    public virtual void inputHorn()
    {
        if (CanDrive) pressHorn();
    }

    public virtual void inputHoldOrReleaseBrake(bool holdingButton)
    {
        // Letting go needs only a driver, so a brake pressed before gravity control took over can
        // still be released.
        if (holdingButton ? CanDrive : driving) braking = holdingButton;
    }

    public virtual void pressHorn() => mainVehicleHUDManager?.activateHorn();

    /// <summary>Boosting begins, goes on or ends.</summary>
    public virtual void usingBoosting() { }

    public virtual void updateMovingState() => moving = verticalAxis != 0;

    /// <summary>Steers to where the camera looks.</summary>
    public virtual void updateCameraSteerState()
    {
        // Behind the vehicle X shrinks again towards 0, which would hardly steer just where the
        // turn is greatest. So (0.1, 0, -0.99) steers fully, as 1, and straight behind counts as
        // right.
        if (localLook.Z < 0) localLook.X = localLook.X < 0 ? -1 : 1;
        // Turned round in reverse: an X of 0.3 steers 0.3 forwards and -0.3 while axisValues.Y is
        // below 0.
        steering = Math.Clamp(localLook.X, -1, 1) * (axisValues.Y < 0 ? -1 : 1);
        horizontalAxis = steering;
    }

    void ReadInput()
    {
        var settings = vehicleControllerSettings;
        bool drivesByBoost = settings.canUseBoostWithoutVerticalInput && usingBoost;
        axisValues = mainInputActionManager?.getPlayerMovementAxis() ?? default;
        rawAxisValues = mainInputActionManager?.getPlayerRawMovementAxis() ?? default;
        if (drivesByBoost)
        {
            // A boost that may drive by itself counts as full throttle, even if the driver gives
            // none or pulls back.
            axisValues.Y = rawAxisValues.Y = 1;
            if (SteersBySide) rawAxisValues.X = 1;
        }
        horizontalAxis = SteersBySide ? 0 : useHorizontalInputLerp || touchPlatform ? axisValues.X : rawAxisValues.X;
        // The camera steers only when the axis above is exactly 0, so any steering by key wins. It
        // has to follow the reading of the axes, as updateCameraSteerState looks at axisValues.Y.
        if (horizontalAxis == 0 && mainVehicleCameraController is { currentState.useCameraSteer: true } camera)
        {
            localLook = Transform.ToLocalDirection(camera.getLookDirection());
            updateCameraSteerState();
        }
        // With the engine off verticalAxis isn't read anew and stays at the 0 that setTurnOffState
        // gave it.
        if (isTurnedOn) ReadDrive();
        else if (driving && rawAxisValues.Y != 0) StartByThrottle(!wasPushed);
        // Noted only after StartByThrottle has been given the former value.
        wasPushed = rawAxisValues.Y != 0;
        // Follows ReadDrive, because Boost tells the hub whether the vehicle moves, and that comes
        // from verticalAxis.
        if (usingBoost) Boost();
        mainVehicleHUDManager?.getSpeed(currentSpeed, settings.maxForwardSpeed);
        if (updatePassengersAngularDirection) mainIKDrivingSystem?.setNewAngularDirection(new(horizontalAxis, 0, verticalAxis));
    }

    /// <summary>An engine that has gone off under its driver.</summary>
    /// <param name="isNew">He has just begun to push.</param>
    protected virtual void StartByThrottle(bool isNew) { }

    void ReadDrive()
    {
        verticalAxis = SteersBySide ? axisValues.X : axisValues.Y;
        // The axes are cleared along with verticalAxis, so ReadInput notes no push for this
        // reading either.
        if (!playerMovingOn3dWorld && ignoreVerticalInputOn2_5d) verticalAxis = axisValues.Y = rawAxisValues.Y = 0;
        if (!usingImpulse || !vehicleControllerSettings.canImpulseHoldingJump) return;

        // Energy goes in portions, not by frame: an amount of 2 at a rate of 0.5 costs about 4 a
        // second. The lift below doesn't wait for this timer.
        if (vehicleControllerSettings.impulseUseEnergy && Time.Now > lastTimeImpulseUsed + vehicleControllerSettings.impulseUseEnergyRate)
        {
            mainVehicleHUDManager?.removeEnergy(vehicleControllerSettings.impulseUseEnergyAmount);
            lastTimeImpulseUsed = Time.Now;
        }
        // as high in few frames as in many
        mainRigidbody?.AddForce(Transform.Up * (mainRigidbody.Mass * vehicleControllerSettings.impulseForce * Time.FrameTime), ForceMode.Impulse);
    }

    protected void Boost()
    {
        updateMovingState();
        // The hub is asked in each reading while the boost lasts. If it refuses, or there is no
        // hub, the boost ends at once.
        if (mainVehicleHUDManager?.useBoost(moving) ?? false)
        {
            boostInput = vehicleControllerSettings.maxBoostMultiplier;
            usingBoosting();
        }
        else StopBoost(!(mainVehicleGravityControl?.isGravityPowerActive() ?? false));
    }

    protected void StopBoost(bool camera)
    {
        // Cleared before usingBoosting is called, so that a kind of vehicle can tell the end of a
        // boost from its course.
        usingBoost = false;
        if (camera) ShowBoost(false);
        usingBoosting();
        boostInput = 1;
    }

    protected void ShowBoost(bool state) => mainVehicleCameraController?.usingBoost(
        state, vehicleControllerSettings.boostCameraShakeStateName, vehicleControllerSettings.useBoostCameraShake,
        vehicleControllerSettings.moveCameraAwayOnBoost);
}
