namespace Qorvel;

/// <summary>Flies where the character looks.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class flySystem : externalControllerBehavior
{
    public bool flyModeEnabled = true;
    public float flyForce;
    public float airFriction = 5;
    public float maxFlyVelocity = 50;
    public float flyHorizontalSpeedMultiplier = 1;
    public float flyVerticalSpeedMultiplier = 2;
    public bool useForceMode = true;
    public ForceMode flyForceMode;
    public bool moveUpAndDownEnabled = true;
    public float flyMoveUpSpeed = 2;
    public float flyMoveDownSpeed = 2;
    public bool setNewDashID;
    public int newDashID;
    public bool turboEnabled = true;
    public float flyTurboSpeed;
    public bool useCustomFlyMovementDirectionLockedCamera;
    public Transform customFlyMovementDirectionLockedCamera;
    public float flyRotationSpeedTowardCameraDirection = 10;
    public float flySpeedOnAimMultiplier = .5f;
    public string shakeCameraStateName = "Use Fly Turbo";
    public int regularAirID = -1;
    public int flyingID = 4;
    public string flyingModeName = "Flying Mode";
    public bool useIKFlying;

    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new();
    public dashSystem mainDashSystem;
    /// <summary>Carries the visible body, which leans.</summary>
    public Transform COM;

    [RunTime] public bool flyModeActive, turboActive, flyForcesPaused;

    public void enableOrDisableFlyingMode(bool state) { }
    public void inputMoveUp(bool state) { }
    public void inputMoveDown(bool state) { }
    public void inputChangeTurboState(bool state) { }
}
