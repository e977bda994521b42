/*
 * Stands between a character's keys and the thing he examines. The thing registers itself through
 * setcurrentExanimeObject and then reports start and end through setExaminingObjectState, which
 * also claims or frees the playerController and calls the events. The input methods reach the
 * thing through Examined, so they do nothing while nothing is examined.
 */
namespace Qorvel;

/// <summary>Knows the thing that a character examines, and passes his keys on to it.</summary>
public class examineObjectSystemPlayerManagement : Behaviour
{
    /// <summary>Seconds in which the press that took it up doesn't put it back.</summary>
    const float Settles = .4f;

    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();
    public bool showDebugPrint;

    [RunTime] public bool examiningObject;
    [RunTime] public examineObjectSystem currentExanimeObject;
    /// <summary>0 while nothing is examined.</summary>
    [RunTime] public float lastTimeExaminingObject;

    /// <summary>
    /// The last thing stays in currentExanimeObject after it is put back, so the flag has to be
    /// asked as well.
    /// </summary>
    examineObjectSystem Examined => examiningObject && currentExanimeObject != null ? currentExanimeObject : null;

    public void setcurrentExanimeObject(examineObjectSystem newExamineObject) => currentExanimeObject = newExamineObject;

    public void setExaminingObjectState(bool state)
    {
        examiningObject = state;
        Get<playerController>()?.Claims.Set(this, While.Puzzle, state);
        Log.If(showDebugPrint, $"Setting examine object state {state}");
        lastTimeExaminingObject = state ? Time.Now : 0;
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
    }

    public void examineObjectInputSetZoomValue(bool value) => Examined?.inputSetZoomValue(value);
    public void examineObjectInputResetRotation() => Examined?.inputResetRotation();
    public void examineObjectInputResetRotationAndPosition() => Examined?.inputResetRotationAndPosition();
    public void examineObjectInputCheckIfMessage() => Examined?.inputCheckIfMessage();

    public void examineObjectInputCancelExamine()
    {
        // Taken up at 10 s, the thing can be cancelled from 10.4 s on.
        if (Time.Now >= lastTimeExaminingObject + Settles) Examined?.inputCancelExamine();
    }
}
