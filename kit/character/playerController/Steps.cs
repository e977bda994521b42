/*
 * Turns the movement into named states for the head bob and the footsteps. The public methods and
 * BobInAir choose an enum value; BobAs and StepAs drop it if it is current already or its feature
 * is off, and otherwise remember it and send its name as text. The bob also falls silent while
 * setHeadbodStatesPaused is set, as it is during a run that shakes the camera. RestsLong compares
 * time stamps to choose between the two idle states.
 */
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

    /// <summary>
    /// Indexed by the number of the enum value, so the members have to count up from 0 without
    /// gaps. Run_Crouching is sent as "Run Crouching": renaming a member changes the text.
    /// </summary>
    static readonly string[] stepNames = Names<footStepState>(), bobNames = Names<headbobState>();

    footStepState currentFootStepState;
    /// <summary>The camera shakes instead.</summary>
    bool setHeadbodStatesPaused;

    static string[] Names<T>() where T : struct, Enum => [.. Enum.GetNames<T>().Select(name => name.Replace('_', ' '))];

    public void setCurrentHeadBobState()
    {
        if (!isMoving || obstacleToAvoidMovementFound) BobAs(RestsLong() ? headbobState.Dynamic_Idle : headbobState.Static_Idle);
        else
        {
            BobAs((running, crouching) switch
            {
                (true, true) => headbobState.Run_Crouching,
                (true, false) => headbobState.Running,
                (false, true) => headbobState.Crouching,
                _ => headbobState.Walking,
            });
            // Renewed while moving, so that the wait for the dynamic idle begins at the last
            // movement.
            if (headBobManager is { useDynamicIdle: true }) setLastTimeMoved();
        }
    }

    /// <summary>
    /// None differs from whatever is asked for next, so BobAs sends that even if it was the last
    /// state sent.
    /// </summary>
    public void resetHeadBodState() => currentHeadbobState = headbobState.None;
    public void setHeadBobPausedState(bool state) => headBobPaused = state;

    public void setCurrentFootStepsState()
    {
        // The pattern also fails for null, so this leaves both without a manager and during its
        // delay.
        if (stepManager is not { delayToNewStateActive: false }) return;

        StepAs((running, crouching) switch
        {
            (true, true) => footStepState.Run_Crouching,
            (true, false) => footStepState.Running,
            (false, true) => footStepState.Crouching,
            _ => footStepState.Walking,
        });
    }

    /// <summary>True silences the steps.</summary>
    public void setFootStepManagerState(bool state)
    {
        if (!updateFootStepStateActive || stepManager == null) return;

        if (state) stepManager.enableOrDisableFootStepsComponents(false);
        else stepManager.enableOrDisableFootStepsWithDelay(true, 0);
    }

    public void setLastTimeMoved() => lastTimeMoved = Time.Now;
    public void setLastTimeFiring() => lastTimeFiring = Time.Now;
    public float getLastTimeFiring() => lastTimeFiring;

    /// <summary>Tells the head bob, unless it knows already.</summary>
    void BobAs(headbobState state)
    {
        // A state that is dropped here isn't remembered, so it still counts as new when it is
        // asked for after the pause.
        if (!updateHeadbobState || setHeadbodStatesPaused || state == currentHeadbobState || headBobManager is not { headBobEnabled: true }) return;

        currentHeadbobState = state;
        headBobManager.setState(bobNames[(int)state]);
    }

    /// <summary>Tells the footsteps, unless they know already.</summary>
    void StepAs(footStepState state)
    {
        if (!updateFootStepStateActive || state == currentFootStepState || stepManager == null) return;

        currentFootStepState = state;
        stepManager.setFootStepState(stepNames[(int)state]);
    }

    void BobInAir()
    {
        if (wallRunningActive || externalControlBehaviorForAirTypeActive) return;

        BobAs(headbobState.Air);
        if (headBobManager is { useDynamicIdle: true }) setLastTimeMoved();
    }

    /// <summary>Nothing has moved for so long that the view may sway by itself.</summary>
    bool RestsLong()
    {
        if (headBobManager is not { useDynamicIdle: true, externalShakingActive: false } || headBobPaused || !canMove || usingDevice || !firstPersonActive)
            return false;

        // The latest of three stamps counts. Moved at 10, fired at 12, camera turned at 11 and a
        // wait of 5: the view sways after 17.
        float last = MathF.Max(MathF.Max(lastTimeMoved, lastTimeFiring), playerCameraManager?.getLastTimeMoved() ?? 0);
        return Time.Now > last + headBobManager.timeToActiveDynamicIdle;
    }
}
