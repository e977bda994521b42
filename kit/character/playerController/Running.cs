namespace Qorvel;

/// <summary>Running, with what it changes about jumps, air control and the camera.</summary>
public partial class playerController
{
    public bool sprintEnabled = true;
    public bool changeCameraFovOnSprint = true;
    public bool shakeCameraOnSprintThirdPerson = true;
    public string sprintThirdPersonCameraShakeName = "Sprint Shake";
    public bool canRunThirdPersonActive = true;
    public bool useSecondarySprintValues = true;
    public float sprintVelocity = 1;
    public float sprintJumpPower = 15;
    public float sprintAirSpeed = 20;
    public float sprintAirControl = 4;
    public bool runOnCrouchEnabled = true;
    public bool useEventOnSprint;
    public EventList eventOnStartSprint = new();
    public EventList eventOnStopSprint = new();

    [RunTime] public bool running;
    [RunTime] public bool runInputPaused;
    [RunTime] public bool sprintCanBeUsed = true;
    [RunTime] public float runButtonPressedTimer;

    /// <summary>Called in every frame while the button is held.</summary>
    public void inputStartToRun() { }
    public void inputStopToRun() { }
    public void checkIfCanRun() { }
    public void checkIfStopRun() { }
    public void activateRun() { }
    public void stopRun() { }
    public void stopSprint() => stopRun();
    public void forceStopRun() { }
    public void setRunnningState(bool state) { }
    public bool playerCanRunNow() => false;
    public bool isPlayerRunning() => running;
    public float getRunButtonPressedTimer() => runButtonPressedTimer;

    public bool isSprintEnabled() => sprintEnabled && sprintCanBeUsed;
    public void setSprintEnabledState(bool state) => sprintEnabled = state;
    public void setSprintCanBeUsedState(bool state) => sprintCanBeUsed = state;
    public void setRunInputPausedState(bool state) => runInputPaused = state;
    public void setOriginalSprintEnabledValue() { }
    public void setAnimatorCanRunState(bool state, bool setOriginalValue) => canRunThirdPersonActive = state || setOriginalValue;
    public void changeSprintFovThirdPerson(bool state) => playerCameraManager.changeCameraFov(state);

    void EndRunWithoutInput() { }
}
