namespace Qorvel;

/// <summary>The input of a thing that a character drives: its own actions and axes, read from its driver.</summary>
public class inputActionManager : ActionCaller
{
    public bool manualControlActive;
    public float manualHorizontalInput, manualVerticalInput, manualMouseHorizontalInput, manualMouseVerticalInput;
    public bool setAutomaticValuesOnHorizontalInput = true, setAutomaticValuesOnVerticalInput = true;
    public bool setAutomaticValuesOnMouseHorizontalInput = true, setAutomaticValuesOnVerticalVerticalInput = true;

    public bool usingTouchMovementJoystick = true;
    public bool enableTouchJoysticks = true;
    public bool useExternalVehicleTouchControlsEnabled;
    public bool disableTouchJoysticksOnExternalVehicleEnabled;
    public EventList eventToActivateTouchControlsOnExternalVehicle = new();
    public EventList eventToDeactivateTouchControlsOnExternalVehicle = new();

    /// <summary>Else actions set where the axis goes, and it goes there gradually.</summary>
    public bool useAxisAsHorizontalMovementInput = true, useAxisAsVerticalMovementInput = true;
    /// <summary>In a second.</summary>
    public float horizontalMovementInputLerpSpeed = 10, verticalMovementInputLerpSpeed = 5;

    [RunTime] public bool inputActivated, inputPaused, inputCurrentlyActive = true;
    [RunTime] public bool overrideInputValuesActive;
    [RunTime] public Vector2 overrideInputAxisValue;
    [RunTime] public float footBrake, handBrake;
    [RunTime] public SceneObject currentDriver;
    [RunTime] public playerInputManager playerInput;
    [RunTime] public Vector2 movementAxis, mouseAxis, rawMovementAxis;

    HeldWay horizontal, vertical;

    protected override void OnFrame()
    {
        if (!inputActivated || playerInput == null) return;

        inputPaused = playerInput.isInputPausedForExternalComponents();
        if (inputPaused) return;

        inputCurrentlyActive = !playerInput.isUsingPlayerMenu();
        CallActions(onlyThoseForPauses: !inputCurrentlyActive);
        // an action may have put the driver out
        if (inputActivated) ReadAxes();
    }

    /// <summary>Starts or stops listening to a driver.</summary>
    public void enableOrDisableInput(bool state, SceneObject driver)
    {
        setInputManager();
        (inputActivated, currentDriver) = (state, driver);
        // what the last driver was busy with is no business of the next one
        (inputPaused, inputCurrentlyActive) = (false, true);
        playerInput = driver == null ? null : driver.Get<playerInputManager>();
        if (playerInput != null && playerInput.isUsingTouchControls()) SwitchTouchControls(state);
        if (state)
        {
            // the player may have chosen others since
            NoteKeys();
            return;
        }

        resetMovementValues();
        if (playerInput != null) playerInput.ReleaseTouchMovementButtons();
    }

    public Vector2 getPlayerMovementAxis() =>
        IsSilent ? default
        : manualControlActive ? new(setAutomaticValuesOnHorizontalInput ? manualHorizontalInput : movementAxis.X,
            setAutomaticValuesOnVerticalInput ? manualVerticalInput : movementAxis.Y)
        : overrideInputValuesActive ? overrideInputAxisValue
        : movementAxis;

    public Vector2 getPlayerRawMovementAxis() =>
        IsSilent ? default
        : manualControlActive ? new(
            setAutomaticValuesOnHorizontalInput ? Math.Sign(manualHorizontalInput) : rawMovementAxis.X,
            setAutomaticValuesOnVerticalInput ? Math.Sign(manualVerticalInput) : rawMovementAxis.Y)
        : overrideInputValuesActive ? overrideInputAxisValue
        : rawMovementAxis;

    public Vector2 getPlayerMouseAxis() =>
        IsSilent ? default
        : manualControlActive ? new(
            setAutomaticValuesOnMouseHorizontalInput ? manualMouseHorizontalInput : mouseAxis.X,
            setAutomaticValuesOnVerticalVerticalInput ? manualMouseVerticalInput : mouseAxis.Y)
        : mouseAxis;

    /// <summary>Drives instead of a driver.</summary>
    public void overrideInputValues(Vector2 newInputValues, float newFootBrakeValue, float newHandBrakeValue, bool overrideState)
    {
        overrideInputAxisValue = newInputValues;
        (footBrake, handBrake) = (newFootBrakeValue, newHandBrakeValue);
        overrideInputValuesActive = overrideState;
    }

    public float getFootBrakeValue() => footBrake;
    public float getHandBrakeValue() => handBrake;

    // bound to the press of actions with 1 or -1, and to their release with 0
    public void setPositiveVerticalMovementAxisValue(int newValue) => vertical.HoldMore(newValue);
    public void setNegativeVerticalMovementAxisValue(int newValue) => vertical.HoldLess(newValue);
    public void setPositiveHorizontalMovementAxisValue(int newValue) => horizontal.HoldMore(newValue);
    public void setNegativeHorizontalMovementAxisValue(int newValue) => horizontal.HoldLess(newValue);

    public void pauseOrResumeInput(bool state) => inputPaused = state;
    public void setInputCurrentlyActiveState(bool state) => inputCurrentlyActive = state;
    public bool isGameManagerPaused() => input != null && input.isGameManagerPaused();
    public void setInputManager() => LocateInput();
    public void resetMovementValues() => movementAxis = rawMovementAxis = mouseAxis = default;

    private protected override bool IsUsed(multiAxes group, Axes action) =>
        playerInput.checkPlayerInputButtonFromMultiAxesList(group.multiAxesStringIndex, action.axesStringIndex, action.buttonPressType,
            action.canBeUsedOnPausedGame);

    bool IsSilent => inputPaused || !inputCurrentlyActive || !inputActivated && !manualControlActive && !overrideInputValuesActive;

    void ReadAxes()
    {
        var (driver, touch) = (playerInput.getPlayerMovementAxis(), playerInput.isUsingTouchControls());
        rawMovementAxis = playerInput.getPlayerRawMovementAxis();
        mouseAxis = playerInput.getPlayerMouseAxis();
        if (useAxisAsHorizontalMovementInput || touch) (movementAxis.X, horizontal.Goal) = (driver.X, 0);
        else Follow(ref movementAxis.X, ref rawMovementAxis.X, horizontal.Goal, horizontalMovementInputLerpSpeed);
        if (useAxisAsVerticalMovementInput || touch) (movementAxis.Y, vertical.Goal) = (driver.Y, 0);
        else Follow(ref movementAxis.Y, ref rawMovementAxis.Y, vertical.Goal, verticalMovementInputLerpSpeed);
    }

    static void Follow(ref float axis, ref float raw, float goal, float speed)
    {
        axis = Maths.MoveTowards(axis, goal, Time.FrameTime * speed);
        raw = MathF.Abs(axis) > .01f ? Math.Sign(axis) : 0;
    }

    void SwitchTouchControls(bool state)
    {
        if (state)
        {
            if (enableTouchJoysticks) playerInput.setUsingTouchMovementJoystickState(usingTouchMovementJoystick);
            playerInput.enableOrDisableTouchMovementJoystickForButtons(enableTouchJoysticks);
        }
        else playerInput.setOriginalTouchMovementInputState();
        if (!useExternalVehicleTouchControlsEnabled) return;

        (state ? eventToActivateTouchControlsOnExternalVehicle : eventToDeactivateTouchControlsOnExternalVehicle).Call();
        if (!disableTouchJoysticksOnExternalVehicleEnabled) return;

        playerInput.enableOrDisableTouchMovementControl(!state);
        playerInput.enableOrDisableTouchCameraControl(!state);
    }

    /// <summary>Two held directions: the later one counts, and after its release the other one again.</summary>
    struct HeldWay
    {
        public float Goal;
        bool more, less;

        public void HoldMore(int value)
        {
            more = value != 0;
            if (more) Goal = value;
            else if (Goal != -1) Goal = less ? -1 : 0;
        }

        public void HoldLess(int value)
        {
            less = value != 0;
            if (less) Goal = value;
            else if (Goal != 1) Goal = more ? 1 : 0;
        }
    }
}
