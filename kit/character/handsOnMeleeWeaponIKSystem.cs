/*
 * Blends the hands of a character onto the grips of its weapon by a weight for each hand that
 * lives on between updates. Once setActiveState has switched it on, updateOnAnimatorIKState
 * decides whether the hands are needed elsewhere, and Hold moves each weight towards 1 or 0 and
 * passes grip and weight to the animator. Some reasons drop the hands at once unless
 * smoothBusyDisableActive is set; others let them fade in either case.
 */
namespace Qorvel;

/// <summary>Holds a character's hands on the grips of its melee weapon, while it is lent to the <see cref="IKSystem"/>.</summary>
public class handsOnMeleeWeaponIKSystem : OnAnimatorIKComponent
{
    /// <summary>
    /// At or below this weight the animator isn't given a goal for the hand.
    /// </summary>
    const float LeastWeight = .001f;

    public bool adjustHandsEnabled = true;
    // shares a second by which hands take hold and let go
    public float weightLerpSpeed = 6, busyBodyPartWeightLerpSpeed = 3;
    /// <summary>Seconds in which the weapon comes to rest in the hand.</summary>
    public float minWaitTimeToActiveHands = .3f;
    public List<handInfo> handInfoList = [];

    public bool useEventsOnActiveStateChange;
    public EventList eventOnActive = new(), eventOnDeactivate = new();

    public Animator animator;
    public IKSystem IKManager;
    public playerController playerControllerManager;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public bool showDebugPrint;

    [RunTime] public bool handsOnMeleeActive;
    [RunTime] public bool adjustHandsPaused;
    /// <summary>Hands let go smoothly when they are needed elsewhere.</summary>
    [RunTime] public bool smoothBusyDisableActive;
    [RunTime] public bool handsCheckPausedWithDelayActive;

    /// <summary>
    /// Null until the speed is first overridden.
    /// </summary>
    float? originalWeightLerpSpeed;
    float lastTimeHandsActive;
    Routine delayToResumeStateCoroutine;

    public class handInfo
    {
        public string Name = "";
        public bool IKBodyPartEnabled = true;
        public bool isRightHand;
        /// <summary>The grip.</summary>
        public Transform targetToFollow;
        public LimbGoal IKGoal;
        public bool useEventOnIKPartEnabledStateChange;
        public EventList eventOnIKPartEnabled = new(), eventOnIKPartDisabled = new();

        /// <summary>Given back to the animation.</summary>
        [RunTime] public bool bodyPartBusy;
        [RunTime] public float currentIKWeight;

        internal void LetGo() => (currentIKWeight, bodyPartBusy) = (0, false);
    }

    protected override void OnDisable() => stopUpdateDelayToResumeStateCoroutine();

    public override void updateOnAnimatorIKState()
    {
        if (!handsOnMeleeActive || playerControllerManager == null || IKManager == null || animator == null) return;

        // Hands that the IKManager uses for a grabbed object don't count as busy here.
        bool usingHands = IKManager.usingHands && !IKManager.objectGrabbed;
        // The time just after activation counts as busy too: switched on at 10 seconds with a wait
        // of .3, the hands stay off the grips until 10.3.
        bool busy = IsBusy(usingHands) || Time.Now < lastTimeHandsActive + minWaitTimeToActiveHands;
        if (busy && !smoothBusyDisableActive)
        {
            // With the weights at 0, the next hold blends in from nothing instead of jumping to
            // the grip.
            handInfoList.ForEach(hand => hand.LetGo());
            return;
        }

        // Added after the immediate release above, so these reasons fade the hands out even
        // without smoothBusyDisableActive.
        busy |= IKManager.IKBodyPaused || playerControllerManager.actionActive
            || mainMeleeWeaponsGrabbedManager is { } weapons && (weapons.isAimingBowActive() || weapons.isCuttingModeActive());
        foreach (var hand in handInfoList)
            if (hand.IKBodyPartEnabled && hand.targetToFollow != null) Hold(hand, busy);
    }

    void Hold(handInfo hand, bool busy)
    {
        hand.bodyPartBusy = busy;
        // The weight moves in even steps: at the default speeds and 50 frames a second, it gains
        // .12 a frame and loses .06, so taking hold needs about a sixth of a second and letting go
        // a third. A change of mind halfway goes on from the weight reached.
        hand.currentIKWeight = Maths.MoveTowards(hand.currentIKWeight, busy ? 0 : 1, Time.FrameTime * (busy ? busyBodyPartWeightLerpSpeed : weightLerpSpeed));
        if (hand.currentIKWeight <= LeastWeight) return;

        // also on its way back: the weapon doesn't stay where it was
        animator.SetIkPlace(hand.IKGoal, hand.targetToFollow);
        animator.SetIkPositionWeight(hand.IKGoal, hand.currentIKWeight);
        animator.SetIkRotationWeight(hand.IKGoal, hand.currentIKWeight);
    }

    bool IsBusy(bool usingHands)
    {
        var who = playerControllerManager;
        return usingHands || adjustHandsPaused || mainMeleeWeaponsGrabbedManager is { } weapons && weapons.isCurrentWeaponThrown() || who.firstPersonActive
            || who.isPlayerOnFFOrZeroGravityModeOn() || who.usingCloseCombatActive || who.isDead
            || who.usingJetpack || who.flyModeActive || who.swimModeActive;
    }

    public override void setActiveState(bool state)
    {
        // A repeated state calls no events and doesn't restart the wait. While adjustHandsEnabled
        // is false, requests to switch off are ignored as well.
        if (!adjustHandsEnabled || state == handsOnMeleeActive) return;

        handsOnMeleeActive = state;
        if (state) lastTimeHandsActive = Time.Now;
        else handInfoList.ForEach(hand => hand.LetGo());
        if (useEventsOnActiveStateChange) (state ? eventOnActive : eventOnDeactivate).Call();
    }

    public override void enableOrDisableRightOrLeftHand(bool state, bool isRightHand, bool setStateOnBothHands)
    {
        Log.If(showDebugPrint, $"{state} {isRightHand} {setStateOnBothHands}");
        foreach (var hand in handInfoList)
        {
            // With state true and one side named, the other hand is switched off: true, true,
            // false leaves just the right hand enabled. With state false, both go off whichever
            // side is named.
            hand.IKBodyPartEnabled = state && (setStateOnBothHands || hand.isRightHand == isRightHand);
            if (!hand.IKBodyPartEnabled) hand.LetGo();
            // Called for each hand that wants events, also when its state is the same as before.
            if (hand.useEventOnIKPartEnabledStateChange) (hand.IKBodyPartEnabled ? hand.eventOnIKPartEnabled : hand.eventOnIKPartDisabled).Call();
            Log.If(showDebugPrint, $"{hand.Name} {hand.IKBodyPartEnabled} {hand.bodyPartBusy}");
        }
    }

    /// <summary>Somebody else places the limbs by now.</summary>
    public void disableStateIfNotCurrentlyActiveOnIKSystem()
    {
        // A missing IKManager also ends the hold.
        if (IKManager == null || IKManager.temporalOnAnimatorIKComponent != this) setActiveState(false);
    }

    public void setAdjustHandsEnabledState(bool state)
    {
        // Has to come before the flag is cleared, since setActiveState does nothing once it is
        // false.
        if (!state) setActiveState(false);
        adjustHandsEnabled = state;
    }

    public void setAdjustHandsPausedState(bool state) => adjustHandsPaused = state;
    public void setSmoothBusyDisableActiveState(bool state) => smoothBusyDisableActive = state;

    public void setWeightLerpSpeedValue(float newValue)
    {
        // Saves the speed on the first call alone: after 6 is changed to 3 and then to 1, the
        // original is still 6.
        originalWeightLerpSpeed ??= weightLerpSpeed;
        weightLerpSpeed = newValue;
    }

    public void setOriginalWeightLerpSpeed() => weightLerpSpeed = originalWeightLerpSpeed ?? weightLerpSpeed;

    /// <summary>Keeps the hands off everything for so many seconds.</summary>
    public void enableHandsCheckPausedWithDelayActive(float duration)
    {
        StartRoutine(ref delayToResumeStateCoroutine, Pause());

        IEnumerator<Wait> Pause()
        {
            handsCheckPausedWithDelayActive = true;
            yield return Wait.Seconds(duration);
            handsCheckPausedWithDelayActive = false;
        }
    }

    public void stopUpdateDelayToResumeStateCoroutine()
    {
        StopRoutine(ref delayToResumeStateCoroutine);
        // A stopped routine doesn't reach its last line, so the flag is cleared here.
        handsCheckPausedWithDelayActive = false;
    }
}
