/*
 * Turns the speed and the length of a fall into damage, events and limp limbs. CheckLongFall acts
 * while he is still in the air, HurtByFall at the impact, and StrikeInFall leads to the latter
 * when something other than ground stops him. They measure time from lastTimeFalling, so whatever
 * resets that also shortens the fall that counts.
 */
namespace Qorvel;

/// <summary>What a long fall does: damage, and limbs out of control.</summary>
public partial class playerController
{
    public bool fallDamageEnabled;
    /// <summary>
    /// Seconds; a shorter fall does no damage, however hard the impact.
    /// </summary>
    public float maxTimeInAirBeforeGettingDamage = 4;
    /// <summary>
    /// Damage for each metre a second of impact and each second of falling.
    /// </summary>
    public float fallingDamageMultiplier = .2f;
    public float minPlayerVelocityToApplyDamageThirdPerson = 15;
    public float minPlayerVelocityToApplyDamageFirstPerson = 10;
    public bool ignoreShieldOnFallDamage;
    public int damageTypeIDOnFallDamage = -1;
    public bool applyFallDamageEnabled = true;
    public bool callEventOnFallDamage;
    public float minTimeOnAirToUseEvent;
    public bool callEventOnlyIfPlayerAlive;
    public EventList eventOnFallDamage = new();
    public bool activateRagdollOnFallState;
    public float minWaitTimeToActivateRagdollOnFall;
    public float minSpeedToActivateRagdollOnFall;
    public float pushRagdollMultiplierOnFall;
    public EventList<Vector3> eventToActivateRagdollOnFall = new();

    [RunTime] public bool fallDamageCheckOnHealthPaused, checkFallStatePaused;
    public bool fallDamageCheckPaused => !Claims.IsFree(Claim.HardLanding);

    public void setFallDamageCheckPausedState(bool state) => Claims.Set(Claims.Anybody, Claim.HardLanding, state);
    public void setFallDamageCheckOnHealthPausedState(bool state) => fallDamageCheckOnHealthPaused = state;
    public void setCheckFallStatePausedState(bool state) => checkFallStatePaused = state;

    /// <summary>In the last step in the air; the ground has stopped the body by the time that it counts as landed.</summary>
    Vector3 lastAirVelocity;
    /// <summary>Metres a second down, at the last landing.</summary>
    [RunTime] public float landingSpeed;

    /// <summary>Nothing holds or carries him, so that the ground may hurt him.</summary>
    internal bool IsFalling => !playerOnGround && !driving && canRagdollMove && !gravityPowerActive && !gravityForcePaused && !pauseAllPlayerDownForces
        && !checkFallStatePaused && !fallDamageCheckPaused;

    /// <summary>Something that isn't ground has stopped his fall.</summary>
    public void StrikeInFall(Vector3 speed)
    {
        lastAirVelocity = speed;
        HurtByFall();
        // Only now, since HurtByFall still needs the time at which this fall began.
        setLastTimeFalling();
    }

    void HurtByFall()
    {
        if (mainRigidbody is null) return;

        // The faster of the two counts: if the ground has already braked the body from 20 to 1,
        // the 20 from the air is used.
        var impact = lastAirVelocity.LengthSquared() > mainRigidbody.Velocity.LengthSquared() ? lastAirVelocity : mainRigidbody.Velocity;
        // Cleared before the checks below, so that an impact they turn away isn't counted at a
        // later one.
        lastAirVelocity = Vector3.Zero;
        // a run or a dash is no fall
        impact = impact.Along(playerTransformUp);
        if (!fallDamageEnabled || isDead || !canRagdollMove || gravityPowerActive || fallDamageCheckPaused || checkFallStatePaused) return;
        // Only the part along the body's up axis is left here, so running at 12 into a landing at
        // 6 stays below both default limits.
        if (impact.Length() <= (firstPersonActive ? minPlayerVelocityToApplyDamageFirstPerson : minPlayerVelocityToApplyDamageThirdPerson)) return;

        float fell = Time.Now - lastTimeFalling;
        // At the default multiplier, 40 metres a second after 5 seconds give .2 * 40 * 5 = 40
        // damage. The direction points against the impact.
        if (applyFallDamageEnabled && !fallDamageCheckOnHealthPaused && fell > maxTimeInAirBeforeGettingDamage)
            TakeFallDamage(fallingDamageMultiplier * impact.Length() * fell, -impact.Normalized);
        // Comes after the damage, so isDead may have just changed, and callEventOnlyIfPlayerAlive
        // leaves out a deadly fall. It has its own minimum time and doesn't depend on damage being
        // applied.
        if (callEventOnFallDamage && (!isDead || !callEventOnlyIfPlayerAlive) && fell > minTimeOnAirToUseEvent) eventOnFallDamage.Call();
    }

    void TakeFallDamage(float damage, Vector3 direction)
    {
        if (healthManager == null) return;

        float most = healthManager.getCurrentHealthAmount();
        if (healthManager.isUseShieldActive() && !ignoreShieldOnFallDamage) most += healthManager.getCurrentShieldAmount();
        // No more than he has left: of 150 damage, 60 health and 40 shield let 100 through, or 60
        // if the shield is ignored.
        damage = MathF.Min(damage, most);
        if (damage <= 0) return;

        healthManager.Receive(new(damage, direction, playerTransform.Position + playerTransform.Up, SceneObject, SceneObject)
        {
            SearchesWeakSpot = false, IgnoresShield = ignoreShieldOnFallDamage, CanBeBlocked = false, Reaction = -2, Type = damageTypeIDOnFallDamage,
        });
    }

    /// <summary>Lets the limbs go in a long fall.</summary>
    void CheckLongFall()
    {
        if (!activateRagdollOnFallState || isDead || !canRagdollMove || checkFallStatePaused) return;
        // Downward speed is negative, and MathF.Abs lets the setting have either sign: 20 and -20
        // both ask for more than 20 down. Nothing here remembers the call, so the event repeats
        // until one of the conditions fails.
        if (getVerticalSpeed() < -MathF.Abs(minSpeedToActivateRagdollOnFall) && Time.Now > lastTimeFalling + minWaitTimeToActivateRagdollOnFall)
            eventToActivateRagdollOnFall.Call(mainRigidbody.Velocity * pushRagdollMultiplierOnFall);
    }
}
