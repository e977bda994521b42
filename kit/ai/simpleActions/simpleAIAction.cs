namespace Qorvel;

/// <summary>One thing that a character does for a while because somebody said so.</summary>
public class simpleAIAction : Behaviour
{
    public bool actionEnabled = true;
    /// <summary>By the player's own character, with his keys and his camera.</summary>
    public bool actionUsedByPlayer;
    public float actionDuration;
    /// <summary>Goes on until it has ended itself, whatever it lasts.</summary>
    public bool useUpdateSystemCoroutine;
    public bool showDebugPrint;

    [RunTime] public bool actionActive;
    [RunTime] public Transform currentTarget;

    public bool useEventOnStartAction;
    public EventList eventOnStartAction = new();
    public bool useEventOnEndAction;
    public EventList eventOnEndAction = new();

    Routine acting;

    public virtual void startAIAction()
    {
        if (!actionEnabled) return;

        actionActive = true;
        activateCoroutine();
        if (useEventOnStartAction) eventOnStartAction.Call();
        Log.If(showDebugPrint, "startAIAction");
    }

    public virtual void endAIAction()
    {
        if (!actionEnabled || !actionActive) return;

        if (useEventOnEndAction) eventOnEndAction.Call();
        actionActive = false;
        stopActionCoroutine();
        resetStatesOnActionEnd();
        Log.If(showDebugPrint, "endAIAction");
    }

    public virtual void stopActionCoroutine() => StopRoutine(ref acting);

    public virtual void activateCoroutine() => StartRoutine(ref acting, useUpdateSystemCoroutine ? Update() : Last());

    /// <summary>Each physics step.</summary>
    public virtual void updateSystem() { }
    public virtual void resetStatesOnActionEnd() { }
    public virtual void setCustomTarget(Transform newTarget) => currentTarget = newTarget;

    IEnumerator<Wait> Update()
    {
        while (true)
        {
            // whoever begins has taken his aim by then
            yield return Wait.PhysicsStep;
            updateSystem();
        }
    }

    IEnumerator<Wait> Last()
    {
        yield return Wait.Seconds(actionDuration);
        endAIAction();
    }
}
