/*
 * Passes sleep and pushes on to the ragdoll manager and remembers how the sleep was asked for.
 * sedateCharacter starts it, setSedateState records that it began or ended, and WakeFromSedation,
 * which Receive calls after a hit, stops it if damage is meant to wake. Where the ragdoll is
 * missing, the calls do nothing or return false or null.
 */
namespace Qorvel;

/// <summary>The limp body: sleep, and pushes that throw the character down.</summary>
public partial class health
{
    const float HipsPush = 80;

    public ragdollActivator ragdollManager;
    public bool canBeSedated = true;
    public bool awakeOnDamageIfSedated;
    public bool useEventOnSedate;
    public EventList sedateStartEvent = new();
    public EventList sedateEndEvent = new();

    [RunTime] public bool sedateActive, sedateUntilReceiveDamageState;
    [RunTime] public float currentSedateDuration;
    [RunTime] public bool originalActivateRagdollOnDamageReceivedState;

    /// <summary>
    /// The setting and the manager are both needed: a manager alone doesn't count while haveRagdoll
    /// is off.
    /// </summary>
    bool HasRagdoll => advancedSettings.haveRagdoll && ragdollManager != null;

    public ragdollActivator getMainRagdollActivator() => ragdollManager;
    public bool characterIsOnRagdollState() => HasRagdoll && ragdollManager.isRagdollActive();
    public override bool isCharacterInRagdollState() => characterIsOnRagdollState();
    /// <summary>
    /// Null without a ragdoll, so callers must check.
    /// </summary>
    public override Transform getCharacterRootMotionTransform() => HasRagdoll ? ragdollManager.currentRootMotion : null;
    public bool canRagdollReceiveDamageOnImpact() => advancedSettings.ragdollCanReceiveDamageOnImpact;
    public void setActivateRagdollOnDamageReceivedState(bool state) => advancedSettings.activateRagdollOnDamageReceived = state;
    /// <summary>
    /// Undoes setActivateRagdollOnDamageReceivedState by going back to the kept value.
    /// </summary>
    public void setOriginalActivateRagdollOnDamageReceivedState() => setActivateRagdollOnDamageReceivedState(originalActivateRagdollOnDamageReceivedState);

    /// <param name="useWeakSpotToReduceDelay">The nearest weak spot makes it fall asleep so many seconds sooner as it multiplies damage.</param>
    public void sedateCharacter(Vector3 position, float sedateDelay, bool useWeakSpotToReduceDelay, bool sedateUntilReceiveDamage, float sedateDuration)
    {
        if (!HasRagdoll || !canBeSedated) return;

        // A negative index means that no spot was found, and the delay stays. With a delay of 3, a
        // spot that multiplies by 2 leaves 1 second, and one that multiplies by 5 leaves 0, as the
        // delay can't go below that.
        if (useWeakSpotToReduceDelay && advancedSettings.useWeakSpots && getClosesWeakSpotIndex(position) is var index and >= 0)
            sedateDelay = MathF.Max(sedateDelay - advancedSettings.weakSpots[index].damageMultiplier, 0);
        sedateUntilReceiveDamageState = sedateUntilReceiveDamage;
        // Sleep that lasts until damage has no set length, so 0 is kept for those who ask, though
        // the manager still gets the duration it was called with.
        currentSedateDuration = sedateUntilReceiveDamage ? 0 : sedateDuration;
        ragdollManager.sedateCharacter(sedateDelay, sedateUntilReceiveDamage, sedateDuration);
    }

    public override void sedateCharacterithHealthManagement(Vector3 position, float sedateDelay, bool useWeakSpotToReduceDelay, bool sedateUntilReceiveDamage,
        float sedateDuration) =>
        sedateCharacter(position, sedateDelay, useWeakSpotToReduceDelay, sedateUntilReceiveDamage, sedateDuration);

    /// <summary>
    /// The position doesn't matter in these two, because the weak spots aren't asked.
    /// </summary>
    public void sedateCharacter(float sedateDuration) => sedateCharacter(Transform.Position, 0, false, false, sedateDuration);
    public void sedateCharacterUntilReceiveDamage(float sedateDuration) => sedateCharacter(Transform.Position, 0, false, true, sedateDuration);
    public float getCurrentSedateDuration() => currentSedateDuration;

    /// <summary>The ragdoll fell asleep, or woke.</summary>
    public void setSedateState(bool state)
    {
        sedateActive = state;
        // The flag changes for the dead too, but they call no event.
        if (!dead && useEventOnSedate) (state ? sedateStartEvent : sedateEndEvent).Call();
    }

    void WakeFromSedation()
    {
        // Either the character's own setting or the way this sleep was asked for is enough to wake
        // it. The flag isn't lowered here; that is left to setSedateState.
        if (sedateActive && (awakeOnDamageIfSedated || sedateUntilReceiveDamageState)) ragdollManager?.stopSedateStateCoroutine();
    }

    public void pushFullCharacter()
    {
        if (ragdollManager == null) return;

        // A body already limp is pushed straight up at the hips. One still standing is thrown
        // down, forwards and up in equal parts: half the sum of two unit vectors at right angles,
        // about .71 long.
        if (ragdollManager.isRagdollActive()) ragdollManager.pushHipsRigidobdy(Transform.Up * HipsPush);
        else ragdollManager.pushFullCharacter((Transform.Forward + Transform.Up) * .5f);
    }

    public void pushCharacterWithoutForce() => ragdollManager?.pushCharacterWithoutForce();
    public void pushCharacterWithoutForceXAmountOfTime(float newValue) => ragdollManager?.pushCharacterWithoutForceXAmountOfTime(newValue);
    public void pushFullCharacterXAmountOfTime(float newValue, Vector3 direction) => ragdollManager?.pushFullCharacterXAmountOfTime(newValue, direction);
}
