namespace Qorvel;

/// <summary>What the driver, or whoever drives in his place, asks for.</summary>
public partial class vehicleController
{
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

    public virtual float getMotorInput() => motorInput;
    public float getHorizontalAxis() => horizontalAxis;
    public float getVerticalAxis() => verticalAxis;
    public bool isPlayerUsingInput() => rawAxisValues != default;
    public virtual bool isBrakeActive() => braking;

    public virtual void inputJump() { }
    public virtual void inputHoldOrReleaseJump(bool holdingButton) { }
    public virtual void inputHoldOrReleaseTurbo(bool holdingButton) { }
    public virtual void inputSetTurnOnState() { }
    public virtual void inputHorn() { }
    public virtual void inputHoldOrReleaseBrake(bool holdingButton) { }
    public virtual void pressHorn() => mainVehicleHUDManager?.activateHorn();
    public virtual void usingBoosting() { }
}
