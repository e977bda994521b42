/*
 * Carries one attack of a combo through: Play starts its animation, BeginBlow arms it and calls
 * its events, and EndBlow goes on to the next attack or ends the combat. setAttackStartState and
 * setAttackEndState lead to the last two by attack name, and a name other than the current
 * attack's is ignored. TakeControl holds back movement, gravity, head and camera as the attack
 * wishes, and disableCombat returns them through GiveBackControl. Flags remember what the
 * character was told, so that only changes are passed on.
 */
namespace Qorvel;

/// <summary>One attack from its first movement to its last, and what the character can't do meanwhile.</summary>
public partial class closeCombatSystem
{
    /// <summary>Seconds from one movement to the next; so long the old clip may still tell something.</summary>
    const float Fade = .1f;

    public string attackIDAnimatorName = "Attack ID";

    /// <summary>Steps up to the target at the beginning of each attack.</summary>
    public bool useMatchTargetSystemOnAttack;
    /// <summary>Also for attacks that don't ask for it.</summary>
    public bool ignoreAttackSettingToMatchTarget;
    /// <summary>
    /// When set, mainMatchPositionOffset takes the place of the offset that each attack brings
    /// along.
    /// </summary>
    public bool useMainMatchPositionOffset;
    public float mainMatchPositionOffset;

    public bool useStaminaOnAttackEnabled;
    public string attackStaminaStateName = "Close Combat";
    public float generalStaminaUseMultiplier = 1;

    /// <summary>The character is out of breath.</summary>
    [RunTime] public bool attackInputPausedForStamina;

    bool originalUseMatchTargetSystemOnAttack;
    // the animation state of the attack, once it is seen
    string shownState;
    Routine resetAttackIDCoroutine, eventInfoListCoroutine;
    // what the character was told and has to be told back
    bool movementPaused, rootMotionUsed, rootMotionForced, headTrackPaused, lookingBackPaused, cameraOnHead, gravityPaused;

    /// <summary>The one that plays; null between attacks.</summary>
    public combatAttackInfo currentAttack => combatPlaying ? currentCombo?.Current : null;

    /// <summary>
    /// Also runs straight from one attack into the next, without disableCombat between, so what
    /// belongs to the attack before is cleared here first.
    /// </summary>
    void Play(combatAttackInfo attack)
    {
        Log.If(showDebugPrint, $"attack {attack.Name}");
        Disarm();
        if (attack.useDamageTriggerActiveInfo) LowerBlockForAttack();
        shownState = null;
        // Both the least time to the next attack and the Fade in setAttackEndState are measured
        // from this moment.
        lastTimeComboAttack = Time.Now;
        StopRoutine(ref resetAttackIDCoroutine);
        // The routine just stopped may have left its ID standing; without the zero the animator
        // could still be led into the old attack.
        animator?.SetInteger(attackIDAnimatorName, 0);
        if (attack.ignoreAttackAnimationAndDamageTrigger) StartRoutine(ref resetAttackIDCoroutine, BeginWithoutAnimation(attack));
        else if (attack.useAttackID) StartRoutine(ref resetAttackIDCoroutine, LeadToState(attack.attackID));
        else animator?.CrossFade(attack.Name, Fade);
        TakeControl(attack);
    }

    /// <summary>
    /// Play starts no clip for such an attack, so nothing would report its beginning; the blow is
    /// begun from here instead. It shares its routine with LeadToState, so a new attack or the end
    /// of combat cancels it.
    /// </summary>
    IEnumerator<Wait> BeginWithoutAnimation(combatAttackInfo attack)
    {
        yield return Wait.Seconds(.03f);
        BeginBlow(attack);
    }

    /// <summary>
    /// The ID stands for .1 seconds so that the animator can take it up, then goes back to 0 so
    /// that it can't lead into the same attack again.
    /// </summary>
    IEnumerator<Wait> LeadToState(int id)
    {
        animator?.SetInteger(attackIDAnimatorName, id);
        yield return Wait.Seconds(.1f);
        animator?.SetInteger(attackIDAnimatorName, 0);
    }

    /// <summary>The attack's clip has begun.</summary>
    public void setAttackStartState(string attackName)
    {
        if (Playing(attackName) is not { } attack) return;

        // If no layer shows a state of this name, shownState stays null and HasLostAttack can't
        // take the attack for lost.
        if (Shows(attackName)) shownState = attackName;
        BeginBlow(attack);
    }

    /// <summary>The attack's clip is over, or as good as.</summary>
    public void setAttackEndState(string attackName)
    {
        // An end that comes within Fade of the start is dropped as the old clip's: for an attack
        // begun at 10, one at 10.05 doesn't count. The name alone can't tell them apart when two
        // attacks in a row share it.
        if (Time.Now > lastTimeComboAttack + Fade && Playing(attackName) is { } attack) EndBlow(attack);
    }

    combatAttackInfo Playing(string attackName) => currentCombo?.Current is { } attack && attack.Name == attackName ? attack : null;

    bool Shows(string state)
    {
        // The next state counts as well, so a clip that is still fading in is seen. Without an
        // animator the comparison with null is false and the answer is no.
        for (int layer = 0; layer < animator?.LayerCount; layer++)
            if (animator.CurrentState(layer).Is(state) || animator.NextState(layer).Is(state)) return true;
        return false;
    }

    /// <summary>The body does something else by now: it staggers, or was thrown down.</summary>
    bool HasLostAttack => shownState != null && !Shows(shownState);

    void BeginBlow(combatAttackInfo attack)
    {
        Log.If(showDebugPrint, $"starting {attack.Name}");
        Happen(attack, attack.useEventOnAttackStart, attack.eventOnAttackStart, attack.useDelayOnEventOnAttackStart ? attack.delayOnEventOnAttackStart : 0);
        Arm(attack);
        if (attack.useEventInfoList) StartRoutine(ref eventInfoListCoroutine, CallEvents(attack));

        // useMatchTargetSystemOnAttack is needed in any case, and so is the ground;
        // ignoreAttackSettingToMatchTarget overrides only the attack's own setting.
        if (useMatchTargetSystemOnAttack && !usingAttacksOnAir && (attack.useMatchPositionSystem || ignoreAttackSettingToMatchTarget))
            mainMatchPlayerToTargetSystem?.activateMatchPosition(useMainMatchPositionOffset ? mainMatchPositionOffset : attack.matchPositionOffset);
        // The cost is scaled: a multiplier of .5 and an attack that uses 20 take 10.
        if (useStaminaOnAttackEnabled && attack.useStaminaOnAttack)
            mainStaminaSystem?.activeStaminaStateWithCustomAmount(attackStaminaStateName, generalStaminaUseMultiplier * attack.staminaUsedOnAttack,
                attack.customRefillStaminaDelayAfterUse);
    }

    void EndBlow(combatAttackInfo attack)
    {
        Log.If(showDebugPrint, $"end {attack.Name}");
        Happen(attack, attack.useEventOnAttackEnd, attack.eventOnAttackEnd, attack.useDelayOnEventOnAttackEnd ? attack.delayOnEventOnAttackEnd : 0);
        // an event may have ended everything
        if (currentCombo is not { } combo) return;

        // RefuseEarly sets this after a press at the wrong time; it is looked at first, so attacks
        // already promised are dropped too.
        if (combo.resetingCombo)
        {
            Log.If(showDebugPrint, "reset combo");
            disableCombat();
        }
        else if (combo.comboCounter < combo.currentAttackIndex - 1)
        {
            // currentAttackIndex counts the attacks asked for, comboCounter points to the one that
            // plays. With two asked for and the first playing, 0 < 2 - 1 holds and the second
            // follows; with one, 0 < 0 fails and the combo is over.
            combo.comboCounter++;
            Play(combo.Current);
        }
        else
        {
            Log.If(showDebugPrint, "combo is over");
            RunOut();
        }
    }

    void Happen(combatAttackInfo attack, bool used, EventList happening, float delay)
    {
        if (!used) return;

        // Without a delay the event runs inside the caller's own step, so whatever it ends is
        // ended when this returns; EndBlow looks at currentCombo again for that reason.
        if (delay > 0) StartRoutine(ref attack.delayCoroutine, Later());
        else happening.Call();

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(delay);
            happening.Call();
        }
    }

    /// <summary>
    /// Calls each event of the list once, when its delay has passed. Delays of .2, .3 and .1
    /// seconds count from the start of the blow, or, with useAccumulativeDelay, from one event to
    /// the next: then they come due at .2, .5 and .6.
    /// </summary>
    IEnumerator<Wait> CallEvents(combatAttackInfo attack)
    {
        float begun = Time.Now, passed = 0;
        // The marks live in the attack itself and are still set from its last use; left so, no
        // event would be called again.
        foreach (var happening in attack.eventInfoList) happening.eventTriggered = false;
        while (attack.eventInfoList.Exists(happening => !happening.eventTriggered))
        {
            yield return Wait.Frame;
            foreach (var happening in attack.eventInfoList)
            {
                if (happening.eventTriggered) continue;
                if (Time.Now <= begun + passed + happening.delayToActivate)
                {
                    // In a chain the later events count from this one, so none of them can be due
                    // yet.
                    if (attack.useAccumulativeDelay) break;
                    continue;
                }

                if (attack.useAccumulativeDelay) passed += happening.delayToActivate;
                happening.eventTriggered = true;
                happening.eventToUse.Call();
                if (happening.sendCurrentPlayerOnEvent) happening.eventToSendCurrentPlayer.Call(SceneObject);
            }
        }
    }

    /// <summary>Ends the attack that plays, and all that were promised.</summary>
    public void stopAllAttacks()
    {
        // With no attack playing nothing is touched, so a combo that RunOut has kept can still be
        // gone on with.
        if (combatPlaying) disableCombat();
    }

    public void disableCurrentAttackInProcess() => stopAllAttacks();

    /// <summary>
    /// The one way out of a fight. keepsCombos leaves the combos at the attack they have reached,
    /// for RunOut; otherwise they begin anew.
    /// </summary>
    void disableCombat(bool keepsCombos = false)
    {
        if (!keepsCombos) resetAttacksIndex();
        timerCombat = currentWaitTimeToNextAttack = lastTimeCheckResetAttackIndex = 0;
        combatPlaying = false;
        currentCombo = null;
        shownState = null;
        lastTimeClombatPlaying = Time.Now;
        Disarm();
        StopRoutine(ref resetAttackIDCoroutine);
        animator?.SetInteger(attackIDAnimatorName, 0);

        blockActivePreviously = false;
        GiveBackControl();
        playerControllerManager?.setCloseCombatAttackInProcessState(false);
        EndTemporaryCombat();
        if (!currentPlayerMode) enableOrDisableCloseCombatTriggers(false);
    }

    /// <summary>
    /// Sets each hold to this attack's wish, on or off. If the attack before paused gravity and
    /// this one doesn't, gravity comes back here, without GiveBackControl.
    /// </summary>
    void TakeControl(combatAttackInfo attack)
    {
        PauseMovement(!attack.canMoveWhileAttackActive);
        UseRootMotion(attack.useRootMotionOnAttack, attack.forceUseRootMotionActive);
        PauseHeadTrack(attack.pauseHeadTrackOnAttack, attack.pauseHeadTrackLookInOppositeDirection);
        KeepCameraOnHead(attack.keepCameraRotationToHeadOnFullBodyAwareness && fullBodyAwarenessActive);
        PauseGravity(attack.disableGravityOnAttacks);
    }

    /// <summary>
    /// Releases only what was taken: after an attack that left gravity alone, gravityPaused is
    /// false and the character hears nothing of it.
    /// </summary>
    void GiveBackControl()
    {
        PauseMovement(false);
        UseRootMotion(false, false);
        PauseHeadTrack(false, false);
        KeepCameraOnHead(false);
        PauseGravity(false);
    }

    /// <summary>Notes what the character is told; what it knows already isn't repeated, since others tell it things as well.</summary>
    static bool IsNew(ref bool told, bool state)
    {
        if (told == state) return false;

        told = state;
        return true;
    }

    void PauseMovement(bool state)
    {
        if (!IsNew(ref movementPaused, state) || playerControllerManager is not { } who) return;

        who.Claims.Set(this, Claim.Steering, state);
        if (state) who.resetPlayerControllerInput();
    }

    void UseRootMotion(bool state, bool byForce)
    {
        if (playerControllerManager is not { } who) return;

        if (IsNew(ref rootMotionForced, byForce)) who.setForceUseRootMotionActiveState(byForce);
        // an action that has cut in has its own wishes, and clears them itself
        if (IsNew(ref rootMotionUsed, state) && (state || !who.actionActive)) who.applyRootMotionAlwaysActive = who.actionActiveWithMovement = state;
    }

    void PauseHeadTrack(bool state, bool lookingBack)
    {
        // A character that is a ragdoll when the attack ends doesn't get its head track back from
        // here.
        if (IsNew(ref headTrackPaused, state) && playerControllerManager is { } who) who.setHeadTrackCanBeUsedState(!state && !who.ragdollCurrentlyActive);
        if (!IsNew(ref lookingBackPaused, lookingBack) || mainHeadTrack is not { } gaze) return;

        if (lookingBack) gaze.setLookInOppositeDirectionOutOfRangeValue(false);
        else gaze.setOriginalLookInOppositeDirectionOutOfRangeValue();
    }

    void KeepCameraOnHead(bool state)
    {
        if (!IsNew(ref cameraOnHead, state) || playerControllerManager?.playerCameraManager is not { } view) return;

        if (state) view.setPivotCameraTransformParentCurrentTransformToFollow();
        else
        {
            // The parent comes first, because the local rotation reset after it is relative to
            // that parent.
            view.setPivotCameraTransformOriginalParent();
            view.resetPivotCameraTransformLocalRotation();
        }
    }

    void PauseGravity(bool state)
    {
        if (!IsNew(ref gravityPaused, state) || playerControllerManager is not { } who) return;

        who.Claims.Set(this, Claim.Falling | Claim.Footing, state);
        if (state) who.setPlayerVelocityToZero();
        else who.setLastTimeFalling();
    }

    public void setUseMatchTargetSystemOnAttackState(bool state) => useMatchTargetSystemOnAttack = state;
    public void setOriginalUseMatchTargetSystemOnAttackState() => useMatchTargetSystemOnAttack = originalUseMatchTargetSystemOnAttack;
    /// <summary>
    /// At 0 each attack costs 0, and inputAttack lets attacks through even while
    /// attackInputPausedForStamina is set.
    /// </summary>
    public void setGeneralStaminaUseMultiplierValue(float newValue) => generalStaminaUseMultiplier = newValue;
    public void setAttackInputPausedForStaminaState(bool state) => attackInputPausedForStamina = state;
}
