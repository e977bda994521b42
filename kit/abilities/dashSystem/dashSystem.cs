namespace Qorvel;

/// <summary>Sudden steps of a few metres to any side.</summary>
/// <remarks>
/// What they look like, and how far they carry, is up to whoever binds the events of a <see cref="dashInfo"/>: on his feet and in flight a
/// character has another one. Without a body to be seen he runs at once, as fast as he can.
/// </remarks>
public partial class dashSystem : Behaviour
{
    public bool dashEnabled = true;
    /// <summary>Seconds within which a direction is pressed again to dash there.</summary>
    public float maxTimeBetweenInputPress;
    public bool useDashCoolDown;
    /// <summary>Seconds from the beginning of one to that of the next.</summary>
    public float dashCoolDownTime;
    /// <summary>Actions of these categories don't keep him from it.</summary>
    public bool canUseDashWhileActionActive;
    public List<string> actionCategoryToUseDash = [];
    public bool useDashOnThirdPerson;

    public playerController mainPlayerController;
    public playerInputManager playerInput;
    public playerCamera mainPlayerCamera;
    public staminaSystem mainStaminaSystem;

    [RunTime] public bool dashActive, dashOnThirdPersonPaused;
    /// <summary>He needs no ground for it.</summary>
    [RunTime] public bool checkGroundPaused;
    /// <summary>To the side and ahead, as a player steers.</summary>
    [RunTime] public Vector2 dashMovementDirection;

    /// <summary>Of the stick to the right, to the left, ahead and back: whether it is there, and when it came back; 0 for long ago.</summary>
    readonly (bool Is, float Ended)[] taps = new (bool, float)[4];
    float lastTimeDashActive = float.NegativeInfinity;
    bool runs;

    protected override void OnStart() => setCurrentDashID(currentDashID);

    protected override void OnFrame()
    {
        if (!dashEnabled) return;
        if (dashActive)
        {
            if (runs) Run();
            if (Time.Now > lastTimeDashActive + (runs ? dashDuration : currentDashInfo?.dashDurationOnThirdPerson ?? 0)) disableDashState();
        }
        else if (maxTimeBetweenInputPress > 0) NoticeTaps();
    }

    protected override void OnDisable() => disableDashState();

    public void inputActivateDashState()
    {
        if (MayDash) enableDashState();
    }

    public void activateDashStateWithoutGroundCheck()
    {
        bool before = checkGroundPaused;
        checkGroundPaused = true;
        inputActivateDashState();
        checkGroundPaused = before;
    }

    /// <summary>To the side and ahead, as a player would steer.</summary>
    public void activateDashStateWithCustomDirection(Vector3 dashDirection)
    {
        if (MayDash) Begin(new(dashDirection.X, dashDirection.Y), toSide: true);
    }

    bool MayDash => ActiveAndEnabled && dashEnabled && canUseDash();

    public bool canUseDash()
    {
        var who = mainPlayerController;
        if (dashActive || who is null) return false;
        if (!who.canMove && !(canUseDashWhileActionActive && who.actionActive && checkIfActionToUseOnDashIsOnCategoryList())) return false;
        if (useDashCoolDown && Time.Now <= lastTimeDashActive + dashCoolDownTime) return false;
        if (who.firstPersonActive) return useDashOnFirstPerson && (who.playerOnGround || !onlyDashOnGround || checkGroundPaused);

        return useDashOnThirdPerson && !dashOnThirdPersonPaused && currentDashInfo is { dashOnThirdPersonPaused: false }
            && (who.playerOnGround || checkGroundPaused);
    }

    public bool checkIfActionToUseOnDashIsOnCategoryList() => actionCategoryToUseDash.Contains(mainPlayerController?.getCurrentActionCategoryActive());

    public void enableDashState() => Begin(Steered, toSide: false);

    public void disableDashState()
    {
        dashActive = false;
        if (runs) StopRunning();
    }

    void Begin(Vector2 steered, bool toSide)
    {
        if (dashActive || mainPlayerController is null) return;

        (dashActive, lastTimeDashActive) = (true, Time.Now);
        dashMovementDirection = steered == default ? new(0, 1) : steered;
        if (mainPlayerController.firstPersonActive) BeginRunning();
        else Go(toSide);
    }

    /// <summary>The character itself learns a step later of a key that is pressed together with this one.</summary>
    Vector2 Steered => mainPlayerController is null ? default : mainPlayerController.rawAxisValues is var steered && steered == default && playerInput != null
        && (mainPlayerController.canMove || canUseDashWhileActionActive) ? playerInput.getPlayerRawMovementAxis() : steered;

    void NoticeTaps()
    {
        var steered = Steered;
        ReadOnlySpan<float> ways = [steered.X, -steered.X, steered.Y, -steered.Y];
        for (int i = 0; i < taps.Length; i++)
        {
            ref var tap = ref taps[i];
            if (ways[i] > 0)
            {
                bool again = tap.Ended > 0 && Time.Now < tap.Ended + maxTimeBetweenInputPress;
                tap = (true, 0);
                if (again) checkDoubleTapDash();
            }
            else if (ways[i] == 0 && tap.Is) tap = (false, Time.Now);
        }
    }

    public void checkDoubleTapDash()
    {
        bool counts = mainPlayerController is { firstPersonActive: true } ? useDoubleTapToDashOnFirstPersonEnabled
            : currentDashInfo is { useDoubleTapToDashOnThirdPersonEnabled: true };
        if (counts) inputActivateDashState();
    }

    /// <summary>Its movement has come to an end.</summary>
    public void setDashOnThirdPersonInTransitionState(bool state)
    {
        if (!state) disableDashState();
    }

    public void setDashEnabledState(bool state) => dashEnabled = state;
    public void setCheckGroundPausedState(bool state) => checkGroundPaused = state;
    public void setUseDashOnFirstPersonState(bool state) => useDashOnFirstPerson = state;
    public void setUseDashOnThirdPersonState(bool state) => useDashOnThirdPerson = state;
    public void setDashOnThirdPersonPausedState(bool state) => dashOnThirdPersonPaused = state;
}
