using System.Globalization;

namespace Qorvel;

/// <summary>Rises with a jetpack, as long as it has fuel. Whoever has it on his back holds the jump key in the air.</summary>
/// <remarks>It is his current way only while it burns: on his feet he can do with it whatever he can do without.</remarks>
public class jetpackSystem : externalControllerBehavior
{
    public bool jetpackEnabled;
    /// <summary>Times his own weight, beyond carrying it.</summary>
    public float jetpackForce;
    /// <summary>Metres a second to the sides, and upwards at most.</summary>
    public float jetpackAirSpeed, fastestRise = 9;
    /// <summary>The share of the way to another speed, for each second.</summary>
    public float jetpackAirControl;
    public bool turboEnabled = true;
    public float jetpackTurboHorizontalSpeed = 5, jetpackTurboVerticalSpeed = 5;
    public bool disableJetpackMeshWhenNotEquipped = true;
    public float jetpackHorizontalSpeedOnAimMultiplier = .5f, jetpackVerticalSpeedOnAimMultiplier = .5f;
    public string shakeCameraStateName = "Use Jetpack Turbo";
    public bool usedByAI;
    /// <summary>A full tank, at the beginning; 0 for one that never runs dry.</summary>
    public float jetpackFuelAmount;
    // in a second
    public float jetpackFuelRate, regenerativeSpeed;
    /// <summary>Seconds after which the tank fills again.</summary>
    public float timeToRegenerate;
    /// <summary>A clip of the pack itself runs forward when it begins to burn, and back when it ends.</summary>
    public bool useJetpackAnimation = true;
    public string animationName = "";
    public ClipPlayer jetPackAnimation;
    /// <summary>His limbs drift meanwhile, as this state of the <see cref="IKSystem"/> has it.</summary>
    public bool useIKJetpack;
    public string jetpackModeName = "Jetpack Mode";
    public int regularAirID = -1, jetpackID = 2;
    /// <summary>For "Action ID".</summary>
    public int movementID;
    public List<Particles> thrustsParticles = [];

    public EventList eventOnStartUsingJetpack = new(), eventOnStopUsingJetpack = new(), eventOnStateEnabled = new(), eventOnStateDisabled = new();
    public SceneObject jetpack, jetpackHUDInfo;
    public Slider jetpackSlider;
    public Label fuelAmountText;

    [RunTime] public bool jetPackEquiped, usingJetpack, turboActive, jetpackModePaused;

    /// <summary>Seconds of holding the key after a jump until it burns, so that a jump is a jump.</summary>
    const float Waits = .22f;

    float capacity, lastTimeUsed;
    bool burnsFuel, wantsTurbo, originalJetpackEnabled;
    externalControllerBehavior previousExternalControllerBehavior;

    protected override void OnStart()
    {
        originalJetpackEnabled = jetpackEnabled;
        if (usedByAI) return;
        if (jetpack == null)
        {
            jetpackEnabled = false;
            return;
        }

        changeThrustsParticlesState(false);
        // one that begins with an empty tank takes as much as its bar shows, and burns it
        (capacity, burnsFuel) = (jetpackFuelAmount > 0 ? jetpackFuelAmount : jetpackSlider?.Most ?? 0, jetpackFuelRate > 0);
        if (jetpackSlider != null) jetpackSlider.Most = MathF.Max(capacity, .01f);
        ShowFuel();
        if (!jetpackEnabled || disableJetpackMeshWhenNotEquipped) jetpack.Active = false;
        jetpackHUDInfo?.Active = false;
    }

    protected override void OnPhysicsStep()
    {
        if (!jetPackEquiped || usingJetpack) return;

        var who = mainPlayerController;
        if (who.isPlayerOnFFOrZeroGravityModeOn())
        {
            enableOrDisableJetpack(false);
            return;
        }
        // in the air the key is for the jets, or each press of it would be another jump
        who.jumpsAmount = who.maxNumberJumpsInAir;
        bool hasJumped = who.holdsJump && !who.playerOnGround && Time.Now > MathF.Max(who.lastJumpTime, who.lastDoubleJumpTime) + Waits;
        if (hasJumped && !who.flyModeActive) inputStartOrStopJetpack(true);
        if (usingJetpack || regenerativeSpeed <= 0 || jetpackFuelAmount >= capacity || Time.Now < lastTimeUsed + timeToRegenerate) return;

        jetpackFuelAmount = MathF.Min(capacity, jetpackFuelAmount + regenerativeSpeed * Time.FrameTime);
        ShowFuel();
    }

    public override void updateControllerBehavior()
    {
        if (!usingJetpack) return;

        var who = mainPlayerController;
        if (!who.holdsJump)
        {
            startOrStopJetpack(false);
            return;
        }
        bool aims = who.isPlayerAiming() && !who.firstPersonActive;
        if (aims == turboActive && wantsTurbo) enableOrDisableTurbo(!aims);
        float seconds = Time.FrameTime, across = aims ? jetpackHorizontalSpeedOnAimMultiplier : 1, along = aims ? jetpackVerticalSpeedOnAimMultiplier : 1;
        if (turboActive) (across, along) = (across * jetpackTurboHorizontalSpeed, along * jetpackTurboVerticalSpeed);

        var up = playerTransform.Up;
        var speed = who.currentVelocity;
        float rising = Vector3.Dot(speed, up);
        var goal = who.currentMoveInput * (jetpackAirSpeed * across);
        speed = Vector3.Blend(speed, goal.OnPlane(up) + up * rising, seconds * jetpackAirControl);
        // what falls is caught at once
        float push = -who.gravityForce * jetpackForce * along * (rising < 0 ? 2.2f : 1);
        who.currentVelocity = speed + up * (Math.Min(rising + push * seconds, MathF.Max(rising, fastestRise * along)) - rising);
        Lean(who.currentMoveInput, seconds);

        if (who.isPlayerOnFFOrZeroGravityModeOn()) enableOrDisableJetpack(false);
        if (!burnsFuel) return;

        jetpackFuelAmount = MathF.Max(0, jetpackFuelAmount - seconds * jetpackFuelRate);
        ShowFuel();
        if (jetpackFuelAmount <= 0) startOrStopJetpack(false);
    }

    public override bool isBehaviorActive() => usingJetpack;

    public override void disableExternalControllerState()
    {
        bool was = usingJetpack;
        usingJetpack = false;
        base.disableExternalControllerState();
        if (!was) return;

        var who = mainPlayerController;
        who.setUsingJetpackState(false);
        who.setLastTimeFalling();
        lastTimeUsed = Time.Now;
        // it burns again when he presses the key again
        who.holdsJump = wantsTurbo = false;
        if (turboActive) enableOrDisableTurbo(false);
        ShowBurning(false);
        eventOnStopUsingJetpack.Call();
    }

    /// <summary>Puts it on, or takes it off.</summary>
    public void enableOrDisableJetpack(bool state)
    {
        if (state == jetPackEquiped || state && (!jetpackEnabled || jetpackModePaused)) return;

        if (!state) startOrStopJetpack(false);
        jetPackEquiped = state;
        mainPlayerController.equipJetpack(false);
        if (disableJetpackMeshWhenNotEquipped) jetpack?.Active = state;
        jetpackHUDInfo?.Active = state && burnsFuel;
        (state ? eventOnStateEnabled : eventOnStateDisabled).Call();
    }

    public void startOrStopJetpack(bool state)
    {
        if (state == usingJetpack) return;
        if (!state)
        {
            disableExternalControllerState();
            // what looked for a hold before looks on
            previousExternalControllerBehavior?.checkIfResumeExternalControllerState();
            return;
        }
        previousExternalControllerBehavior = mainPlayerController?.currentExternalControllerBehavior;
        if (!Begin(new()
        {
            KeepsSpeed = true, Faces = false, Air = jetpackID, Movement = movementID, Meanwhile = While.Soaring,
            Hurry = inputChangeTurboState, Sink = pressed =>
            {
                if (pressed) startOrStopJetpack(false);
            },
        })) return;

        usingJetpack = true;
        mainPlayerController.setUsingJetpackState(true);
        ShowBurning(true);
        eventOnStartUsingJetpack.Call();
    }

    public void inputStartOrStopJetpack(bool state)
    {
        mainPlayerController?.holdsJump = state;
        if (jetPackEquiped && (!state || canUseJetpack())) startOrStopJetpack(state);
    }

    public void inputChangeTurboState(bool state)
    {
        if (!usingJetpack || !turboEnabled) return;

        wantsTurbo = state;
        if (!state || !mainPlayerController.isPlayerAiming()) enableOrDisableTurbo(state);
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

    public void inputPutOnOrOff() => enableOrDisableJetpack(!jetPackEquiped);

    public bool canUseJetpack() => !jetpackModePaused && (!burnsFuel || jetpackFuelAmount > 0);

    /// <returns>What is missing to a full tank.</returns>
    public float getJetpackFuelAmountToPick() => capacity - jetpackFuelAmount;

    public void getJetpackFuel(float amount)
    {
        jetpackFuelAmount = MathF.Min(capacity, jetpackFuelAmount + amount);
        ShowFuel();
    }

    public void setJetpackEnabledState(bool state)
    {
        enableOrDisableJetpack(false);
        jetpackEnabled = state;
    }

    public void setOriginalJetpackEnabledState() => setJetpackEnabledState(originalJetpackEnabled);

    public void enableOrDisableJetPackMesh(bool state)
    {
        if (jetpack != null && (jetpackEnabled || !state)) jetpack.Active = state && (jetPackEquiped || !disableJetpackMeshWhenNotEquipped);
    }

    public void removeJetpackMesh()
    {
        jetpack?.Destroy();
        jetpack = null;
    }

    public void setJetpackModePausedState(bool state)
    {
        if (state) startOrStopJetpack(false);
        jetpackModePaused = state;
    }

    void ShowBurning(bool state)
    {
        changeThrustsParticlesState(state);
        if (useIKJetpack) mainPlayerController.IKSystemManager?.setIKBodyState(state, jetpackModeName);
        if (!useJetpackAnimation || jetPackAnimation?[animationName] is not { } clip) return;

        // from where it is, if it is still on its way
        if (!jetPackAnimation.IsPlaying(animationName)) clip.Time = state ? 0 : clip.Length;
        clip.Speed = state ? 1 : -1;
        jetPackAnimation.Play(animationName);
    }

    void changeThrustsParticlesState(bool state)
    {
        foreach (var thrust in thrustsParticles)
        {
            if (state == thrust.IsPlaying) continue;

            if (state) thrust.Play();
            else thrust.Stop();
        }
    }

    void ShowFuel()
    {
        jetpackSlider?.SetQuietly(jetpackFuelAmount);
        fuelAmountText?.Text = MathF.Round(jetpackFuelAmount, MidpointRounding.AwayFromZero).ToString(CultureInfo.InvariantCulture);
    }
}
