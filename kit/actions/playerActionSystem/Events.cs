/*
 * Runs the timed side of an action: it calls the record's events as their delays run out, makes
 * the character fall or die, and rests groups of keys until the end. The events and the fall each
 * run as a routine whose handle is kept in a field, so that a matching stop method can end it
 * early. When an action is cut short, checkIfEventOnStopAction makes the calls that must still
 * happen, using the list that CallEvents left in eventsInUse. PauseNamedInputs notes which groups
 * were on, and ResumeNamedInputs goes by those notes.
 */
namespace Qorvel;

/// <summary>What happens at its time while an action plays, and the keys that rest meanwhile.</summary>
public partial class playerActionSystem
{
    /// <summary>Named states, which records switch on and off.</summary>
    public List<actionStateInfo> actionStateInfoList = [];
    /// <summary>The groups of keys below rest during every action, not only where a record asks for it.</summary>
    public bool pauseInputListDuringActionActiveAlways = true;
    public List<inputToPauseOnActionIfo> inputToPauseOnActionIfoList = [];

    [RunTime] public bool ignoreInputChangeActive;

    /// <summary>
    /// The list whose groups are switched off now, or null. It is kept because the record that ends
    /// an action may name another list than the one that paused them.
    /// </summary>
    List<inputToPauseOnActionIfo> pausedInputs;
    /// <summary>Those of the record that plays, or played last.</summary>
    List<actionSystem.eventInfo> eventsInUse;
    Routine eventInfoListCoroutine, killOrEnterOnRagdollStateCoroutine, disableHasExitTimeCoroutine;

    public void checkActionEventInfoList()
    {
        // Cleared first, so that checkIfEventOnStopAction can't pick up the list of an earlier
        // record when this one has useEventInfoList off.
        eventsInUse = null;
        if (currentActionInfo is { useEventInfoList: true } info) StartRoutine(ref eventInfoListCoroutine, CallEvents(info));
    }

    public void stopCheckActionEventInfoList() => StopRoutine(ref eventInfoListCoroutine);

    /// <summary>
    /// With useAccumulativeDelay a delay counts from the call before it, else from the start. At
    /// speed 1, delays of 1 and .5 give calls at 1 and 1.5 seconds in the first case; in the second
    /// the later entry comes first, at .5, and the other at 1.
    /// </summary>
    IEnumerator<Wait> CallEvents(actionSystem.actionInfo info)
    {
        var events = eventsInUse = actionActivatedOnFirstPerson ? info.firstPersonEventInfoList : info.eventInfoList;
        // The marks live in the record and outlast this routine; left set, they would make the
        // frame loop below skip the events when the record plays again.
        foreach (var happening in events) happening.eventTriggered = false;
        // Delays are divided by this. An animationSpeed of 2 with an OwnSpeed of 1.5 gives 2, so a
        // delay of 1 takes half a second; an OwnSpeed of .5 gives 1, and the same delay takes a
        // full second.
        float speed = info.useAnimationSpeedOnDelay ? info.animationSpeed * MathF.Min(OwnSpeed, 1) : 1, start = Time.Now;
        if (info.useAccumulativeDelay)
        {
            foreach (var happening in events)
            {
                if (happening.delayToActivate > 0) yield return Wait.Seconds(happening.delayToActivate / speed);
                // The action may have ended during the wait or through the call before. Only null
                // is tested: when another action takes over, TakeUp stops this routine itself.
                if (currentActionInfo is null) yield break;

                Call(happening);
            }
            yield break;
        }

        while (currentActionInfo is not null)
        {
            bool waits = false;
            foreach (var happening in events)
            {
                if (happening.eventTriggered) continue;

                if (Time.Now >= start + happening.delayToActivate / speed) Call(happening);
                else waits = true;
            }
            if (!waits) yield break;

            yield return Wait.Frame;
        }
    }

    void Call(actionSystem.eventInfo happening)
    {
        happening.eventTriggered = true;
        happening.eventToUse.Call();
        if (happening.useRemoteEvent && mainRemoteEventSystem is { } remote)
        {
            if (!happening.useRemoteEventNameList) remote.callRemoteEvent(happening.remoteEventName);
            else foreach (string name in happening.remoteEventNameList) remote.callRemoteEvent(name);
        }
        if (happening.sendCurrentPlayerOnEvent) happening.eventToSendCurrentPlayer.Call(SceneObject);
    }

    /// <summary>What has to happen though the action ended early, in first person or not.</summary>
    public void checkIfEventOnStopAction()
    {
        if (currentActionInfo is not { } info) return;

        if (info.useEventIfActionStopped) info.eventIfActionStopped.Call();
        // Once CallEvents has run, this is the list it chose, perhaps the first person one;
        // otherwise the record's regular list serves.
        foreach (var happening in eventsInUse ?? info.eventInfoList)
            if (happening.callThisEventIfActionStopped) Call(happening);
    }

    public void checkSetActionState()
    {
        if (currentActionInfo is not { setActionState: true } info) return;

        // The loop doesn't end at the first match, so states that share the name are all called,
        // and an unknown name calls nothing.
        foreach (var state in actionStateInfoList)
            if (state.Name == info.actionStateName) (info.actionStateToConfigure ? state.eventToActivateState : state.eventToDeactivateState).Call();
    }

    public void checkKillOrEnterOnRagdollState()
    {
        if (mainHealth != null && currentActionInfo is { } info && (info.killCharacter || info.activateCharacterRagdoll))
            StartRoutine(ref killOrEnterOnRagdollStateCoroutine, FallOrDie(info));
    }

    public void stopCheckKillOrEnterOnRagdollState() => StopRoutine(ref killOrEnterOnRagdollStateCoroutine);

    /// <summary>
    /// The record is an argument, so both stages keep to it even if currentActionInfo changes
    /// during the waits.
    /// </summary>
    IEnumerator<Wait> FallOrDie(actionSystem.actionInfo info)
    {
        float start = Time.Now;
        if (info.activateCharacterRagdoll)
        {
            if (info.delatyToActivateCharacterRagdoll > 0) yield return Wait.Seconds(info.delatyToActivateCharacterRagdoll);

            HaveDone();
            if (info.addForceToRagdoll) mainHealth.pushFullCharacterXAmountOfTime(MathF.Max(info.ragdollStateDuration, 0), Push(info));
            else if (info.ragdollStateDuration > 0) mainHealth.pushCharacterWithoutForceXAmountOfTime(info.ragdollStateDuration);
            else mainHealth.pushCharacterWithoutForce();
            yield return Wait.Frame;
        }
        if (!info.killCharacter) yield break;

        // The delay to the death counts from the start, not from the fall. With a fall after 1
        // second and a death after 3, about 2 seconds are left here; with a death after .5 the
        // value is negative and there is no further wait.
        float left = start + info.delayToKillCharacter - Time.Now;
        if (left > 0) yield return Wait.Seconds(left);

        HaveDone();
        mainHealth.killByButtonWithoutRagdollForce();
    }

    Vector3 Push(actionSystem.actionInfo info)
    {
        // A given transform comes first, then the local direction turned into the world's, then
        // straight ahead. If the transform is asked for but null, the choice moves on to the next.
        var direction = info.useDirectionForRagdoll && info.directionForRagdollTransform is { } given ? given.Forward
            : info.useLocalCharacterRagdollForceDirection ? playerTransform.ToWorldDirection(info.localCharacterRagdollForceDirection)
            : playerTransform.Forward;
        return direction * info.ragdollForce;
    }

    public void checkDisableHasExitTimeAnimator() => StartRoutine(ref disableHasExitTimeCoroutine, SkipExitTimes());

    IEnumerator<Wait> SkipExitTimes()
    {
        mainAnimator?.SetBool(disableHasExitTimeAnimatorID, true);
        yield return Wait.Seconds(.1f);
        mainAnimator?.SetBool(disableHasExitTimeAnimatorID, false);
    }

    /// <summary>
    /// The finished action is passed in because currentActionSystem may be another one, or null, by
    /// the time the wait is over.
    /// </summary>
    static IEnumerator<Wait> CallAfterResume(actionSystem finished)
    {
        yield return Wait.Seconds(.1f);
        if (finished != null) finished.checkEventAfterResumePlayer();
    }

    public void setIgnoreInputChangeActiveState(bool state) => ignoreInputChangeActive = state;

    void PauseNamedInputs(actionSystem.actionInfo info)
    {
        if (mainPlayerInputManager is not { } input || ignoreInputChangeActive || info.ignorePauseInputListDuringAction
            || !pauseInputListDuringActionActiveAlways && !info.pauseInputListDuringActionActive) return;

        // Groups that still rest must be switched on before they are paused again, else their
        // previous state would be read as off and they would stay off after the action.
        ResumeNamedInputs();
        pausedInputs = info.pauseCustomInputListDuringActionActive ? info.customInputToPauseOnActionInfoList : inputToPauseOnActionIfoList;
        foreach (var group in pausedInputs) group.previousActiveState = input.setPlayerInputMultiAxesStateAndGetPreviousState(false, group.inputName);
    }

    void ResumeNamedInputs()
    {
        // While ignoreInputChangeActive is set, pausedInputs is kept, so a later call can still
        // give the groups back.
        if (pausedInputs is null || ignoreInputChangeActive) return;

        // Groups that were off before the action stay off.
        foreach (var group in pausedInputs)
            if (group.previousActiveState) mainPlayerInputManager.setPlayerInputMultiAxesState(true, group.inputName);
        pausedInputs = null;
    }

    /// <summary>Something that a character can be in, and that records switch.</summary>
    public class actionStateInfo
    {
        public string Name;
        public EventList eventToActivateState = new(), eventToDeactivateState = new();
    }

    /// <summary>A group of keys of the character's input.</summary>
    public class inputToPauseOnActionIfo
    {
        public string inputName;

        [RunTime] public bool previousActiveState;
    }
}
