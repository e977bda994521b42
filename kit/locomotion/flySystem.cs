namespace Qorvel;

/// <summary>Flies where the character looks.</summary>
public class flySystem : externalControllerBehavior
{
    public bool flyModeEnabled = true;
    /// <summary>Newtons for a full push of the stick.</summary>
    public float flyForce;
    /// <summary>The share of his speed that the air takes in a second; more while he brakes.</summary>
    public float airFriction = 5;
    /// <summary>Of his own strength, in newtons.</summary>
    public float maxFlyVelocity = 50;
    public float flyHorizontalSpeedMultiplier = 1, flyVerticalSpeedMultiplier = 2;
    public bool moveUpAndDownEnabled = true;
    // newtons
    public float flyMoveUpSpeed = 2, flyMoveDownSpeed = 2;
    public bool turboEnabled = true;
    public float flyTurboSpeed;
    public bool useCustomFlyMovementDirectionLockedCamera;
    public Transform customFlyMovementDirectionLockedCamera;
    /// <summary>The share of the way to where the camera looks by which his body turns in a second.</summary>
    public float flyRotationSpeedTowardCameraDirection = 10;
    public float flySpeedOnAimMultiplier = .5f;
    public string shakeCameraStateName = "Use Fly Turbo";
    /// <summary>In flight he has another way to dash.</summary>
    public bool setNewDashID;
    public int newDashID;
    public dashSystem mainDashSystem;
    /// <summary>His limbs drift meanwhile, as this state of the <see cref="IKSystem"/> has it.</summary>
    public bool useIKFlying;
    public string flyingModeName = "Flying Mode";
    // for "Air ID"
    public int regularAirID = -1, flyingID = 4;
    /// <summary>For "Action ID".</summary>
    public int movementID;

    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool flyModeActive, turboActive, flyForcesPaused, movingUp, movingDown;
    [RunTime] public Vector3 totalForce;

    bool brakes, lands, originalFlyModeEnabled;
    int dashOnGround;

    protected override void OnStart() => originalFlyModeEnabled = flyModeEnabled;

    public override void updateControllerBehavior()
    {
        if (!flyModeActive) return;
        // who flies onto the ground stands on it
        if (!movingUp && mainPlayerController.getVerticalSpeed() < -.2f && HasLanded())
        {
            enableOrDisableFlyingMode(false);
            return;
        }
        if (flyForcesPaused) return;

        var who = mainPlayerController;
        var up = playerTransform.Up;
        float seconds = Time.FrameTime;
        var steered = Steering();
        totalForce = steered * (flyForce * (who.isPlayerAiming() && !who.firstPersonActive ? flySpeedOnAimMultiplier : 1));
        lands &= !movingUp;
        if (who.isPlayerMovingOn3dWorld() || lands) totalForce += up * (movingUp ? flyMoveUpSpeed : movingDown || lands ? -flyMoveDownSpeed : 0);
        if (turboActive) totalForce *= flyTurboSpeed;
        totalForce = totalForce.ClampLength(maxFlyVelocity);

        var speed = who.currentVelocity + totalForce * (seconds / mainRigidbody.Mass);
        who.currentVelocity = speed / (1 + airFriction * (brakes ? 4 : 1) * seconds);
        Face(steered != default, seconds);
        // thrown by a burst he lies in it as if he flew so fast by himself
        Vector3 pushes = totalForce / MathF.Max(1, flyForce), goes = speed * (airFriction * mainRigidbody.Mass / MathF.Max(1, flyForce));
        Lean(goes.Length() > pushes.Length() ? goes : pushes, seconds * (goes.Length() > 1.1f ? 3 : 1));
        // where he looks he goes head first, up as well as down
        who.currentIdleID = steered == default ? 0 : Vector3.Dot(steered.Normalized, up);
    }

    public override bool isBehaviorActive() => flyModeActive;

    public override void disableExternalControllerState()
    {
        bool was = flyModeActive;
        flyModeActive = movingUp = movingDown = brakes = lands = false;
        base.disableExternalControllerState();
        if (!was) return;

        mainPlayerController.enableOrDisableFlyingMode(false);
        mainPlayerController.currentIdleID = 0;
        mainPlayerController.setLastTimeFalling();
        enableOrDisableTurbo(false);
        ChangeDash(false);
        if (useIKFlying) mainPlayerController.IKSystemManager?.setIKBodyState(false, flyingModeName);
        eventOnStateDisabled.Call();
    }

    public void enableOrDisableFlyingMode(bool state)
    {
        if (state == flyModeActive) return;
        if (!state)
        {
            disableExternalControllerState();
            return;
        }
        bool stood = mainPlayerController is { playerOnGround: true };
        if (!flyModeEnabled || !Begin(new()
        {
            KeepsSpeed = true, Faces = false, Air = flyingID, Movement = movementID, Meanwhile = While.Soaring,
            Rise = inputMoveUp, Sink = inputMoveDown, Hurry = inputChangeTurboState, Brake = pressed => brakes = pressed
        })) return;

        (flyModeActive, flyForcesPaused) = (true, false);
        mainPlayerController.enableOrDisableFlyingMode(true);
        ChangeDash(true);
        if (useIKFlying) mainPlayerController.IKSystemManager?.setIKBodyState(true, flyingModeName);
        // off his feet
        if (stood) mainPlayerController.externalForce(playerTransform.Up * 4);
        eventOnStateEnabled.Call();
    }

    /// <summary>Flies up, or comes down to the ground; another press or the way up ends that.</summary>
    public void inputToggleFlyingMode()
    {
        if (!flyModeActive) enableOrDisableFlyingMode(true);
        else lands = !lands;
    }

    public void inputMoveUp(bool state)
    {
        if (flyModeActive && moveUpAndDownEnabled) enableOrDisableVerticalMovementUp(state);
    }

    public void inputMoveDown(bool state)
    {
        if (flyModeActive && moveUpAndDownEnabled) enableOrDisableVerticalMovementDown(state);
    }

    public void enableOrDisableVerticalMovementUp(bool state) => (movingUp, movingDown) = (state, movingDown && !state);
    public void enableOrDisableVerticalMovementDown(bool state) => (movingDown, movingUp) = (state, movingUp && !state);

    public void inputChangeTurboState(bool state)
    {
        if (flyModeActive && turboEnabled) enableOrDisableTurbo(state);
    }

    public void enableOrDisableTurbo(bool state)
    {
        if (state == turboActive) return;

        turboActive = state;
        mainPlayerController?.currentAirSpeed = state ? 2 : 1;
        if (mainPlayerCamera == null) return;

        mainPlayerCamera.changeCameraFov(state);
        mainPlayerCamera.setShakeCameraState(state, state ? shakeCameraStateName : "");
        if (!state) mainPlayerCamera.stopShakeCamera();
    }

    public void setFlyModeEnabledState(bool state)
    {
        enableOrDisableFlyingMode(false);
        flyModeEnabled = state;
    }

    public void setOriginalFlyModeEnabledState() => setFlyModeEnabledState(originalFlyModeEnabled);

    void ChangeDash(bool state)
    {
        if (!setNewDashID || (mainDashSystem ??= Get<dashSystem>()) == null) return;

        if (state) dashOnGround = mainDashSystem.currentDashID;
        mainDashSystem.checkGroundPaused = mainDashSystem.overrideStrafeModeActiveState = state;
        mainDashSystem.setCurrentDashID(state ? newDashID : dashOnGround);
    }

    public override void checkPauseStateDuringExternalForceOrBehavior() => flyForcesPaused = true;

    public override void checkResumeStateAfterExternalForceOrBehavior()
    {
        flyForcesPaused = false;
        if (flyModeActive) setCurrentPlayerActionSystemCustomActionCategoryID();
    }

    /// <summary>Ahead is where he looks, up and down as well; under a camera that stands still it is as that one sees it.</summary>
    Vector3 Steering()
    {
        var who = mainPlayerController;
        if (!who.isPlayerMoving(.1f)) return default;

        float across = who.horizontalInput * flyHorizontalSpeedMultiplier, along = who.verticalInput * flyVerticalSpeedMultiplier;
        var view = View;
        return (who.isPlayerMovingOn3dWorld() ? view.Forward : view.Up) * along + view.Right * across;
    }

    /// <summary>By which he is steered.</summary>
    Transform View
    {
        get
        {
            bool onLine = !mainPlayerController.isPlayerMovingOn3dWorld();
            return (HasFreeView && !onLine ? mainPlayerController.mainCameraTransform
                : useCustomFlyMovementDirectionLockedCamera && !onLine ? customFlyMovementDirectionLockedCamera
                : mainPlayerCamera?.getLockedCameraTransform()) ?? playerTransform;
        }
    }

    bool HasFreeView => mainPlayerCamera == null || mainPlayerCamera.isCameraTypeFree();

    /// <summary>His body turns to where he is seen to look. Who hovers may look all round himself.</summary>
    void Face(bool isSteered, float seconds)
    {
        var who = mainPlayerController;
        // out of his own eyes, and on a line, the controller does so
        if (who.firstPersonActive || who.fullBodyAwarenessActive || !who.isPlayerMovingOn3dWorld() || who.characterRotatingToSurface) return;
        if (!isSteered && HasFreeView) return;

        var up = playerTransform.Up;
        if (View.Forward.OnPlane(up) is var ahead && ahead.Length() > .05f)
            playerTransform.Rotation = Quaternion.Blend(playerTransform.Rotation, Quaternion.Look(ahead, up),
                MathF.Min(1, flyRotationSpeedTowardCameraDirection * seconds));
    }
}
