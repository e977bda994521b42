/*
 * Plays the current record. activateAnimation starts the routine Play, which turns and places the
 * character, waits out any hold, delay and animator transition, and then calls Begin. Begin fires
 * events, starts the record's clock and sets the animator going. From then on GoOn, which is to be
 * called step by step, leads the body and asks IsOver whether the time is up. GoToNext then
 * repeats the record, takes the next one, waits or calls End, which gives the character back and
 * settles what becomes of the action.
 */
namespace Qorvel;

/// <summary>A record from its first step to what follows it.</summary>
public partial class playerActionSystem
{
    const float Fade = .1f, LongestTransition = 5;

    /// <summary>The animator's layer whose states and transitions count.</summary>
    public int actionsLayerIndex;
    /// <summary>Tells the animator's state of each record that begins.</summary>
    public bool showDebugPrintCustomActionActivated;

    /// <summary>The record's animation has begun.</summary>
    [RunTime] public bool playingAnimation;
    [RunTime] public float currentActionDuration;
    /// <summary>Holds the character on the spot until somebody else is ready.</summary>
    [RunTime] public bool waitToPlayAnimationAfterAdjustPositionActive;

    /// <summary>The record's time runs.</summary>
    bool startAction;
    float lastTimeAnimationPlayed;
    Routine animationCoroutine;

    /// <summary>
    /// Without an animator the speed counts as 1, so durations still work.
    /// </summary>
    float OwnSpeed => mainAnimator?.Speed ?? 1;

    public void activateAnimation()
    {
        if (currentActionInfo is not { } info) return;

        // Both flags stay false until Begin, so GoOn neither leads the body nor ends the record
        // while he is still being placed. Clearing waitingForNextPlayerInput uses up the request
        // that led here.
        playingAnimation = startAction = waitingForNextPlayerInput = false;
        currentActionDuration = 0;
        if (!pausePlayerActivated) ChooseView(currentActionSystem);
        StartRoutine(ref animationCoroutine, Play(info));
        // the first event may have ended it already
        if (currentActionInfo != info) return;

        pausePlayer();
        if (info.useMovingPlayerToPositionTarget) movePlayerToPositionTarget(info.matchTargetTransform);
    }

    public void stopPlayAnimationCoroutine() => StopRoutine(ref animationCoroutine);
    public void setWaitToPlayAnimationAfterAdjustPositionActiveState(bool state) => waitToPlayAnimationAfterAdjustPositionActive = state;

    /// <summary>
    /// At half speed a record of 2 seconds counts as 4, but at double speed it still counts as 2,
    /// since the divisor is capped at 1.
    /// </summary>
    public float getCurrentActionDuration() =>
        actionActive && currentActionInfo is { } info ? TimeOf(info) / MathF.Min(OwnSpeed, 1) + info.delayToPlayAnimation : 0;

    /// <summary>Seconds at the animator's usual speed.</summary>
    float TimeOf(actionSystem.actionInfo info) =>
        (actionActivatedOnFirstPerson ? info.actionDurationOnFirstPerson : info.animationDuration) / info.animationSpeed;

    IEnumerator<Wait> Play(actionSystem.actionInfo info)
    {
        // Runs the steps within this routine, so each must be finished before the next starts, and
        // stopping animationCoroutine ends whichever is running.
        foreach (var wait in TurnToFacing(info)) yield return wait;
        foreach (var wait in StepOntoSpot(info)) yield return wait;
        while (waitToPlayAnimationAfterAdjustPositionActive) yield return Wait.Frame;

        // The slide is started but not waited for, so it goes on during the delay and into the
        // animation.
        if (info.movePlayerOnDirection) StartRoutine(ref movePlayerCoroutine, Slide(info));
        if (info.delayToPlayAnimation > 0) yield return Wait.Seconds(info.delayToPlayAnimation);
        if (!info.ignoreAnimationTransitionCheck)
        {
            // Waits at least one frame before asking, and gives up after LongestTransition, so an
            // animator stuck between states can't block the record.
            float latest = Time.Now + LongestTransition;
            do yield return Wait.Frame;
            while (mainAnimator is { } animator && animator.IsInTransition(actionsLayerIndex) && Time.Now < latest);
        }
        Begin(info);
    }

    void Begin(actionSystem.actionInfo info)
    {
        // Events come first because they can end or replace the record; the check after them keeps
        // the rest from being done for a record that is no longer current.
        checkActionEventInfoList();
        if (currentActionInfo != info) return;

        checkSetObjectParent();
        checkKillOrEnterOnRagdollState();
        // IsOver counts from here, so turning, stepping and waiting before this don't use up the
        // record's time.
        lastTimeAnimationPlayed = Time.Now;
        currentActionDuration = TimeOf(info) / MathF.Min(OwnSpeed, 1) + info.delayToPlayAnimation;
        startAction = playingAnimation = true;
        checkSetActionState();
        // The match target is set on the ground before startAction lets GoOn lead the body towards
        // it in a later step.
        if (info.useRaycastToAdjustMatchTransform) PutOnGround(info.matchTargetTransform, info, .05f);
        actionMovementInputActive |= info.useMovementInput;
        Animate(info);
    }

    void Animate(actionSystem.actionInfo info)
    {
        if (mainAnimator is not { } animator) return;

        if (info.disableAnyStateConfiguredWithExitTime) checkDisableHasExitTimeAnimator();
        // A record without an ID writes 0, so that the ID of an earlier one doesn't linger.
        animator.SetInteger(actionIDAnimatorID, info.useActionID ? info.actionID : 0);
        if (!currentActionSystem.animationUsedOnUpperBody) animator.SetBool(actionActiveAnimatorID, true);
        else
        {
            animator.SetBool(actionActiveUpperBodyAnimatorID, true);
            if (currentActionSystem.disableRegularActionActiveState) animator.SetBool(actionActiveAnimatorID, false);
        }
        if (!info.useActionName) return;

        if (info.useCrossFadeAnimation) animator.CrossFade(info.actionName, Fade);
        else animator.Play(info.actionName);
        if (showDebugPrintCustomActionActivated) Log.Info(info.actionName);
    }

    /// <summary>One step of what plays: it leads the body, and looks whether the record's time is over.</summary>
    void GoOn()
    {
        if (currentActionInfo is not { } info) return;

        // Takes the ID back once the animator is in the record's state, or .1 seconds after the
        // start if the record wants that, so the same ID doesn't go on asking for the state.
        if (info.useActionID && mainAnimator is { } animator
            && (info.removeActionIDValueImmediately && Time.Now > lastTimeAnimationPlayed + .1f
                || animator.CurrentState(actionsLayerIndex).Id == Animator.Hash(info.actionName)))
            animator.SetInteger(actionIDAnimatorID, 0);

        if (info.actionUsesMovement)
        {
            // A record that uses movement leaves the position to the controller and at most turns
            // the body here.
            if (info.adjustRotationDuringMovement) TurnTowards(info.playerTargetTransform, info.matchPlayerRotationSpeed);
        }
        else if (playingAnimation && !movingPlayerToPositionTargetActive) LeadBody(info);

        if (startAction && IsOver(info)) GoToNext(info);
    }

    void LeadBody(actionSystem.actionInfo info)
    {
        if (mainAnimator is not { } animator) return;

        if (info.adjustPlayerPositionRotationDuring)
        {
            if (info.matchTargetTransform is { } goal)
                matchTarget(info.mainAvatarTarget, goal.Position, goal.Rotation, info.matchTargetPositionWeightMask, info.matchTargetRotationWeightMask,
                    info.matchStartValue, info.matchEndValue);
            // without it the body turns as the animation does, which the controller sees to
            if (info.matchPlayerRotation && info.matchTargetRotationWeightMask == 0) TurnTowards(info.playerTargetTransform, info.matchPlayerRotationSpeed);
        }
        // whoever may move goes by the controller alone
        if (actionActivatedOnFirstPerson || (taken & Taken.Movement) == 0) return;

        // The controller has just made speed of the same way, and it must not be gone twice.
        if (mainRigidbody is { } body && (mainPlayerController.playerOnGround || !info.actionCanHappenOnAir)) body.Velocity -= animator.Velocity;
        playerTransform.Position = animator.RootPosition;
    }

    void TurnTowards(Transform goal, float speed)
    {
        if (goal != null) Face(Quaternion.Blend(playerTransform.Rotation, goal.Rotation, speed * Time.FrameTime));
    }

    public void matchTarget(BodyPoint target, Vector3 matchPosition, Quaternion matchRotation, Vector3 positionWeight, float rotationWeight,
        float normalisedStartTime, float normalisedEndTime)
    {
        // Called again on each step of LeadBody, so a match already running must not be started
        // anew, and a state still blending has no time to go by.
        if (mainAnimator is null || mainAnimator.IsMatchingTarget || mainAnimator.IsInTransition(actionsLayerIndex)) return;

        // The state's time counts loops as well: 2.3 becomes .3, and with an end of .5 the match
        // may still start, while 2.7 is too late.
        if (Maths.Repeat(mainAnimator.CurrentState(actionsLayerIndex).Time, 1) <= normalisedEndTime)
            mainAnimator.MatchTarget(matchPosition, matchRotation, target, positionWeight, rotationWeight, normalisedStartTime, normalisedEndTime);
    }

    bool IsOver(actionSystem.actionInfo info)
    {
        float speed = OwnSpeed;
        // a body that stands still has all the time in the world
        if (speed <= 0) lastTimeAnimationPlayed += Time.FrameTime;
        return speed > 0 && Time.Now > lastTimeAnimationPlayed + TimeOf(info) / MathF.Min(speed, 1) + info.delayToPlayAnimation;
    }

    void GoToNext(actionSystem.actionInfo info)
    {
        // Cleared before anything else, so GoOn doesn't end the same record again while it waits
        // or stays in its state.
        startAction = false;
        // With three records, index 2 becomes 3 and RecordAt gives null, which leads to End below.
        // Without the increase, next is the same record and it plays again. The cases below are
        // tried in order, so resuming the player wins over a next record.
        var next = info.increaseActionIndexAfterComplete ? RecordAt(++currentActionInfoIndex) : info;
        if (info.resumePlayerAfterAction)
        {
            if (info.usePlayerWalkTarget && info.useWalkAtTheEndOfAction) setPlayerWalkState(true);
            else End();
        }
        else if (info.waitForNextPlayerInteractionButtonPress) waitingForNextPlayerInput = true;
        else if (info.stayInState) { }
        // there is nothing after the last one
        else if (next is null) End();
        else
        {
            TakeRecord(next);
            playAnimation();
        }
    }

    /// <summary>Gives the character back, and turns to what comes next.</summary>
    void End(bool stopped = false)
    {
        // Kept because resumePlayer may start another action and change both fields; the
        // comparison after it relies on these copies.
        var (action, info) = (currentActionSystem, currentActionInfo);
        if (!stopped) done = action;
        resumePlayer();
        if (IsBusy || info != currentActionInfo)
        {
            // another one has begun already
            if (info.removeActionOnEnd) action?.removePlayerFromList(SceneObject);
            // Settles just the old action: the character's current fields now belong to the new
            // one and must not be forgotten.
            if (info.destroyActionOnEnd && action != null) action.destroyAction();
        }
        // it was destroyed while it played
        else if (action == null) ForgetAction();
        else
        {
            if (stopped) checkIfEventOnStopAction();
            checkDestroyAction();
            // This can start a follow-up action, which is why the next condition looks again at
            // actionActive and the record.
            checkRemoveAction();
            // still there: it can be played again
            if (info.resetActionIndexAfterComplete && !stopped && !actionActive && currentActionInfo == info) BeginAnew(action);
        }
        if (!actionActive) TakeWaitingAction();
    }

    void BeginAnew(actionSystem action)
    {
        // The character and the action each keep an index, and both go back to the start before
        // the record is read.
        currentActionInfoIndex = 0;
        action.resetCurrentActionInfoIndex();
        TakeRecord(action.getCurrentactionInfo());
    }
}
