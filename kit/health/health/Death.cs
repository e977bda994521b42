/*
 * Takes a character through death and back. Die sets the state first, then calls the events, hands
 * the body to the ragdoll and leaves a mark on the ground. The way back has two steps:
 * ResurrectWhenDue and resurrectFromExternalCall only raise eventToResurrectAfterDelay, and
 * whatever is bound to it has to call resurrect, which restores health, shield and bars. Both
 * directions stamp lastTimeDead, from which the delay is counted.
 */
namespace Qorvel;

/// <summary>Death, and the way back from it.</summary>
public partial class health
{
    /// <summary>
    /// How far down the ground is looked for, and how far the mark is lifted off it so that the two
    /// surfaces don't coincide.
    /// </summary>
    const float MarkReach = 200, MarkHeight = .03f;

    public EventList deadFuncionCall = new();
    public bool useEventWithAttackerOnDeath;
    public EventList<SceneObject> eventWithAttackerOnDeath = new();
    /// <summary>Happens so many seconds after death.</summary>
    public EventList extraDeadFunctionCall = new();
    public bool useExtraDeadFunctions;
    public float delayInExtraDeadFunctions;
    /// <summary>Lies on the ground where it died.</summary>
    public SceneObject scorchMarkPrefab;

    public EventList resurrectFunctionCall = new();
    public bool resurrectAfterDelayEnabled;
    public float resurrectDelay;
    /// <summary>Has the character come back to life.</summary>
    public EventList eventToResurrectAfterDelay = new();
    public bool pauseResurrectAfterDelay;

    [RunTime] public bool dead;
    /// <summary>Of death or of the last return from it.</summary>
    [RunTime] public float lastTimeDead;

    void Die(in Damage blow)
    {
        // whoever heard of the hit may have killed it already
        if (dead) return;

        // Raised before any event, so a listener that deals another deadly blow ends at the check
        // above.
        dead = true;
        healthAmount = 0;
        lastTimeDead = Time.Now;
        if (HasShield) mainShieldSystem.dead = true;
        if (useEventWithAttackerOnDeath) eventWithAttackerOnDeath.Call(blow.Attacker);
        removeHealthSlider();
        deadFuncionCall.Call();

        if (HasRagdoll)
        {
            ragdollManager.damageDirection = -blow.Direction;
            ragdollManager.die(blow.Position);
        }
        // The player stays on the map when dead.
        if (SceneObject.Tag != "Player") Get<mapObjectInformation>()?.removeMapObject();
        if (useExtraDeadFunctions) StartRoutine(CallExtraDeadFunction());
        LeaveMark();

        if (invincible)
        {
            // Resurrect does not touch invincibility, so it is ended here, unless the override
            // holds it.
            if (!overrideInvincibleStateActive) invincible = false;
            temporalInvincibilityActive = checkEventsOnTemporalInvincibilityActive = false;
            stopDamageOverTime();
        }
        applyDamage.checkIfPlayerIsLookingAtDeadTarget(Transform, placeToShoot);
    }

    IEnumerator<Wait> CallExtraDeadFunction()
    {
        yield return Wait.Seconds(delayInExtraDeadFunctions);
        extraDeadFunctionCall.Call();
    }

    void LeaveMark()
    {
        if (scorchMarkPrefab == null) return;

        scorchMarkPrefab.Active = true;
        // The object itself is used, not a clone. Cut loose from the character, it stays put when
        // the body moves or is removed.
        scorchMarkPrefab.Transform.SetParent(null);
        // If no ground lies within reach, the mark stays where it hung on the character.
        if (Physics.Ray(Transform.Position, -Transform.Up, out var hit, MarkReach, settings.layer))
            scorchMarkPrefab.Transform.Position = hit.Point + hit.Normal * MarkHeight;
    }

    /// <summary>Alive again with full health, where it stands or lies.</summary>
    public void resurrect()
    {
        dead = false;
        healthAmount = auxHealthAmount = maxHealthAmount;
        lastTimeDead = Time.Now;
        updateSlider(healthAmount);
        resurrectFunctionCall.Call();
        checkEventOnHealthValueList(receivingDamage: false);
        // The new bar starts at maxHealthAmount, which is what health was just set to, so it needs
        // no further update.
        initializeHealthBar();
        if (mainShieldSystem != null) mainShieldSystem.dead = false;
        restoreOriginalWeakSpotHealthAmountValues();
        resetEventOnHealthValueList();
    }

    public void resurrectFromExternalCall()
    {
        if (dead) eventToResurrectAfterDelay.Call();
    }

    void ResurrectWhenDue()
    {
        // Died at 10 with a delay of 5: the event is raised on calls after 15, and again on each
        // later one until lastTimeDead moves or a pause begins.
        if (resurrectAfterDelayEnabled && !pauseResurrectAfterDelay && Time.Now > lastTimeDead + resurrectDelay) eventToResurrectAfterDelay.Call();
    }

    public void setResurrectAfterDelayEnabledState(bool state) => resurrectAfterDelayEnabled = state;
    /// <summary>
    /// Pausing and resuming both restart the wait: with a delay of 5, resuming at 30 makes the
    /// return due after 35, however long ago death was.
    /// </summary>
    public void setPauseResurrectCheckState(bool state) => (pauseResurrectAfterDelay, lastTimeDead) = (state, Time.Now);
}
