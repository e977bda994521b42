namespace Qorvel;

/// <summary>Turns a long fall into a free one, in which one can dive.</summary>
public class freeFallCharacterActivator : Behaviour
{
    public bool checkCharacterFallEnabled = true;
    /// <summary>Seconds of falling before it.</summary>
    public float minTimeOnAirToActivateFreeFall = 2;
    // for "Air ID"
    public int regularAirID = -1, freeFallID = 3;
    public bool setNewCameraStateOnFreeFallActive;
    public string newCameraStateOnFreeFall = "";
    /// <summary>He lies flat, and so does what the world feels of him.</summary>
    public Vector3 capsuleColliderCenter = new(0, 1, 0);
    public bool useMinFallSpeedToActivateState;
    public float minFallSpeedToActivateState;
    public bool avoidFallDamageOnFreeFall, avoidFallDamageOnFreeFallOnlyOnTurbo;
    public bool fallTurboEnabled = true;
    /// <summary>How many times his weight pulls him while he dives.</summary>
    public float fallTurboMultiplier = 2;
    public bool useCameraShake;
    public string regularCameraShakeName = "";
    public bool useMaxFallSpeed;
    public float maxFallSpeed;
    public bool useEventOnLandingWithTurbo;
    public EventList eventOnLandingWithTurbo = new();
    public bool useEventsOnFreeFallStateChange;
    public EventList eventOnFreeFallActive = new(), eventOnFreeFallDeactivate = new();

    public playerCamera mainPlayerCamera;
    public playerController mainPlayerController;

    [RunTime] public bool checkingFreeFall, freeFallActive, freeFallPaused, fallTurboActive, resetCheckOnFreeFallActive;
    [RunTime] public float lastTimeFalling;

    /// <summary>Metres a second down at which one lies on something, and seconds before that can be told.</summary>
    const float Rests = 1, Settles = .06f;

    Vector3 lastPlace, fastest;
    float lastTimeJump;
    string previousCameraState = "";

    protected override void OnFrame()
    {
        if (!checkCharacterFallEnabled || freeFallPaused) return;

        var who = mainPlayerController;
        if (!checkingFreeFall)
        {
            if (!JustFalls) return;

            checkingFreeFall = true;
            lastTimeFalling = Time.Now;
        }
        else if (!JustFalls || freeFallActive && (who.isPlayerAiming() || who.lastDoubleJumpTime != lastTimeJump || resetCheckOnFreeFallActive))
            stopFreeFallStateIfActive();
        // whoever was thrown up still rises
        else if (!freeFallActive && Time.Now > lastTimeFalling + minTimeOnAirToActivateFreeFall && who.getVerticalSpeed() < -Rests && checkFallSpeed())
            setFreeFallState(true);
        else if (freeFallActive)
        {
            TellKeys();
            if (who.hurries != fallTurboActive) inputEnableOrDisableFallTurbo(who.hurries);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!freeFallActive) return;

        var who = mainPlayerController;
        var body = who.playerTransform;
        var place = who.playerTransform.Position;
        var up = who.playerTransform.Up;
        // what he is told to fall with isn't what he falls
        var fell = place - lastPlace;
        lastPlace = place;
        if (Time.Now < lastTimeFalling + minTimeOnAirToActivateFreeFall + Settles || who.playerOnGround || -Vector3.Dot(fell, up) > Rests * Time.FrameTime)
        {
            var speed = fell / Time.FrameTime;
            // in the step in which he touches it he is slower already
            if (-Vector3.Dot(speed, up) > -Vector3.Dot(fastest, up) * .9f) fastest = speed;
            return;
        }
        // flat as he lies he has met a post or a branch, which his feet have passed: he comes down on it
        body.Position = place + up * MathF.Max(0, capsuleColliderCenter.Y - who.capsule.Radius);
        var speedBefore = fastest;
        setFreeFallState(false);
        who.StrikeInFall(speedBefore);
    }

    protected override void OnDisable() => stopFreeFallStateIfActive();

    /// <summary>Nothing carries him, and nothing else has to do with his way down.</summary>
    bool JustFalls => mainPlayerController is
    {
        playerOnGround: false, externalControlBehaviorForAirTypeActive: false, driving: false, actionActive: false, gravityPowerActive: false,
        freeFloatingModeOn: false, zeroGravityModeOn: false, gravityForcePaused: false, wallRunningActive: false, swimModeActive: false,
        sphereModeActive: false, slowFallExternallyActive: false, isDead: false, canRagdollMove: true
    } who && who.currentAirID == (freeFallActive ? freeFallID : regularAirID);

    public bool checkFallSpeed() =>
        !useMinFallSpeedToActivateState || MathF.Abs(mainPlayerController.getVerticalSpeed()) > minFallSpeedToActivateState;

    public void setFreeFallState(bool state)
    {
        if (!state) checkingFreeFall = false;
        if (state == freeFallActive || mainPlayerController is null) return;

        var who = mainPlayerController;
        freeFallActive = state;
        TellKeys();
        (lastPlace, fastest) = (who.playerTransform.Position, who.mainRigidbody.Velocity);
        if (state)
        {
            who.currentAirID = freeFallID;
            who.setPlayerCapsuleColliderDirection(2);
            who.capsule.Center = capsuleColliderCenter;
            lastTimeJump = who.lastDoubleJumpTime;
        }
        else
        {
            if (fallTurboActive && useEventOnLandingWithTurbo && who.playerOnGround) eventOnLandingWithTurbo.Call();
            setTurboState(false);
            resetRegularPlayerValues();
            resetCheckOnFreeFallActive = false;
        }
        if (avoidFallDamageOnFreeFall && !avoidFallDamageOnFreeFallOnlyOnTurbo) who.fallDamageCheckOnHealthPaused = state;
        ChangeView(state);
        if (useEventsOnFreeFallStateChange) (state ? eventOnFreeFallActive : eventOnFreeFallDeactivate).Call();
    }

    /// <summary>Who has a gun in his hands aims it.</summary>
    void TellKeys() =>
        mainPlayerController.Claims.Set(this, While.Soaring, freeFallActive && mainPlayerController.weaponsManager is not { IsArmed: true });

    /// <summary>Stands him up again, whoever has taken over by now: a glider as well as the ground.</summary>
    public void resetRegularPlayerValues()
    {
        var who = mainPlayerController;
        if (who is null) return;

        if (who.currentAirID == freeFallID) who.currentAirID = regularAirID;
        who.setPlayerCapsuleColliderDirection(1);
        who.setOriginalPlayerColliderCapsuleScale();
    }

    public void stopFreeFallStateIfActive() => setFreeFallState(false);
    public void disableFreeFallActiveState() => setFreeFallState(false);
    public void setResetCheckOnFreeFallActiveState(bool state) => resetCheckOnFreeFallActive = state;

    public void setFreeFallPausedState(bool state)
    {
        if (!state) stopFreeFallStateIfActive();
        freeFallPaused = state;
    }

    public void inputEnableOrDisableFallTurbo(bool state)
    {
        if (fallTurboEnabled && freeFallActive) setTurboState(state);
    }

    /// <summary>Head first, and faster.</summary>
    public void setTurboState(bool state)
    {
        if (state == fallTurboActive || mainPlayerController is null) return;

        var who = mainPlayerController;
        fallTurboActive = state;
        who.currentAirSpeed = state ? 2 : 1;
        if (state) who.gravityMultiplier = fallTurboMultiplier;
        else who.setGravityMultiplierValue(true, 0);
        if (useCameraShake && mainPlayerCamera != null)
        {
            mainPlayerCamera.setShakeCameraState(state, state ? regularCameraShakeName : "");
            if (!state) mainPlayerCamera.stopShakeCamera();
        }
        if (avoidFallDamageOnFreeFall && avoidFallDamageOnFreeFallOnlyOnTurbo) who.fallDamageCheckOnHealthPaused = state;
        if (useMaxFallSpeed) (who.useMaxFallSpeedExternallyActive, who.customMaxFallSpeedExternally) = (state, state ? maxFallSpeed : 0);
    }

    void ChangeView(bool state)
    {
        if (!setNewCameraStateOnFreeFallActive || mainPlayerCamera == null) return;

        if (state) previousCameraState = mainPlayerCamera.currentStateName;
        string wanted = state ? newCameraStateOnFreeFall : previousCameraState;
        if (wanted != "") mainPlayerCamera.setCameraStateOnlyOnThirdPerson(wanted);
        if (!state) previousCameraState = "";
    }
}
