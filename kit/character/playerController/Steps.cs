namespace Qorvel;

/// <summary>The sound of steps and the bob of the camera, as the movement asks for them.</summary>
public partial class playerController
{
    public enum footStepState { None, Air_Landing, Running, Run_Crouching, Crouching, Walking, Jumping }

    public enum headbobState { None, Jump_Start, Jump_End, Air, Run_Crouching, Running, Crouching, Walking, Dynamic_Idle, Static_Idle }

    public bool updateHeadbobState;
    public bool updateFootStepStateActive = true;

    [RunTime] public headbobState currentHeadbobState;
    [RunTime] public bool headBobPaused;
    [RunTime] public float lastTimeMoved, lastTimeFiring;

    public void setCurrentHeadBobState() { }
    public void resetHeadBodState() => currentHeadbobState = headbobState.None;
    public void setHeadBobPausedState(bool state) => headBobPaused = state;
    public void setCurrentFootStepsState() { }
    /// <summary>True silences the steps.</summary>
    public void setFootStepManagerState(bool state) { }

    public void setLastTimeMoved() => lastTimeMoved = Time.Now;
    public void setLastTimeFiring() => lastTimeFiring = Time.Now;
    public float getLastTimeFiring() => lastTimeFiring;

    void BobInAir() { }
}
