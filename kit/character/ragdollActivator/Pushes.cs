/*
 * Brings a character down and settles what follows while it lies. The pushes store what the fall
 * needs, a direction, a time to get up or the wish for no force, and then call damageToFall or
 * enableOrDisableRagdoll, so the settings have to come first. Impacts of limbs are filtered by
 * speed and time and reach healthManager as damage. Sleep is a routine that falls first and tells
 * healthManager afterwards. LieDownAtStart, the last step of OnStart, can begin with either.
 */
namespace Qorvel;

/// <summary>Pushes that throw a living character down, what a limp body takes when it strikes something, and sleep.</summary>
public partial class ragdollActivator
{
    const float HipsPush = 80, MomentBeforeFall = .3f;

    public bool ragdollCanReceiveDamageOnImpact;
    public float minTimeToReceiveDamageOnImpact;
    public float minVelocityToReceiveDamageOnImpact;
    public float receiveDamageOnImpactMultiplier;
    public float minTimToReceiveImpactDamageAgain;

    /// <summary>The scene begins with the character lying, or asleep.</summary>
    public bool setRagdollStateOnStart;
    public bool pauseGetUpStateOnRagdollOnStart;
    public float ragdollOnStartForce = 10;
    public bool setSleepStateOnStart;
    public bool useDurationForSleepStateOnStart;
    public float durationForSleepStateOnStart;

    [RunTime] public bool sedateActive;

    bool sedateUntilReceiveDamageState;
    float currentSedateDuration, lastTimeSedated, lastTimeDamageOnImpact;
    Routine sedateCoroutine;

    public void pushCharacter(Vector3 direction)
    {
        if (Hips is null) return;

        damageDirection = direction;
        damageToFall();
    }

    public void pushFullCharacter(Vector3 direction)
    {
        pushAllBodyParts = playerState == healthState.alive;
        pushCharacter(direction);
    }

    public void pushFullCharacterXAmountOfTime(float newValue, Vector3 direction)
    {
        GetUpAfter(newValue);
        pushFullCharacter(direction);
    }

    public void pushCharacterOnLastVelocity(float speedMultiplier) => pushFullCharacter((mainRigidbody?.Velocity ?? Vector3.Zero) * speedMultiplier);

    public void pushFullCharacterCheckingIfCharaterBusy()
    {
        if (playerControllerManager is { } controller && (controller.driving || controller.playerIsBusy())) return;

        if (isRagdollActive()) pushHipsRigidobdy(Transform.Up * HipsPush);
        else pushFullCharacter((Transform.Forward + Transform.Up) * .5f);
    }

    public void pushHipsRigidobdy(Vector3 direction)
    {
        // The mass in the impulse cancels out, so direction is the speed that the hips would gain
        // on their own, whatever they weigh.
        if (isRagdollActive()) Hips?.AddForce(direction * Hips.Mass, ForceMode.Impulse);
    }

    public void pushCharacterWithoutForce() => WithoutForce(damageToFall);

    public void pushCharacterWithoutForceXAmountOfTime(float newValue)
    {
        GetUpAfter(newValue);
        pushCharacterWithoutForce();
    }

    /// <summary>Drops a body that died in an animation.</summary>
    public void pushCharacterWithoutForceAfterDeath()
    {
        if (ragdollAdded) WithoutForce(() => enableOrDisableRagdoll(true));
    }

    void WithoutForce(Action fall)
    {
        // The flag has to be down while fall runs, and goes up again at once so that later pushes
        // have force.
        applyForceOnRagdollActive = false;
        fall();
        applyForceOnRagdollActive = true;
    }

    void GetUpAfter(float seconds)
    {
        // Needs the state from before the fall, so callers set the time first; for somebody who is
        // down already it is left as it was.
        if (playerState == healthState.alive) (customGetUpTime, usedCustomGetUpTimeActive) = (seconds, true);
    }

    /// <summary>A limb struck something.</summary>
    public void setImpactReceivedInfo(Vector3 impactVelocity, Collider impactCollider)
    {
        if (!ragdollCanReceiveDamageOnImpact || !isRagdollActive() || Flesh.Contains(impactCollider)) return;

        float speed = impactVelocity.Length();
        // A speed equal to the minimum doesn't hurt yet. With a minimum of 5 and a multiplier of
        // 2, a strike at 5 costs nothing and one at 8 costs 16.
        if (speed <= minVelocityToReceiveDamageOnImpact || Time.Now <= lastTimeRagdolled + minTimeToReceiveDamageOnImpact) return;
        // 0 stands for no impact yet, which needs no gap.
        if (lastTimeDamageOnImpact > 0 && Time.Now <= lastTimeDamageOnImpact + minTimToReceiveImpactDamageAgain) return;

        lastTimeDamageOnImpact = Time.Now;
        healthManager?.takeConstantDamage(speed * receiveDamageOnImpactMultiplier);
    }

    public void sedateCharacter(float sedateDelay, bool sedateUntilReceiveDamage, float sedateDuration) =>
        StartRoutine(ref sedateCoroutine, FallAsleep(sedateDelay, sedateUntilReceiveDamage, sedateDuration));

    IEnumerator<Wait> FallAsleep(float delay, bool untilHurt, float duration)
    {
        // A sleeper gets the new terms at once, without the delay.
        if (!sedateActive) yield return Wait.Seconds(delay);
        // the revived would never wake
        if (playerState == healthState.dead) yield break;

        sedateUntilReceiveDamageState = untilHurt;
        currentSedateDuration = duration;
        lastTimeSedated = Time.Now;
        sedateActive = true;
        damageToFall();
        // damageToFall returns nothing that is read here; a state that is still alive tells that
        // the fall didn't happen.
        if (playerState == healthState.alive)
        {
            // whoever can't fall can't wake up either
            sedateActive = false;
            yield break;
        }
        // The terms go to healthManager before the state is switched on. A sleep that lasts until
        // hurt hands over 0 for its duration.
        if (healthManager == null) yield break;

        (healthManager.sedateUntilReceiveDamageState, healthManager.currentSedateDuration) = (untilHurt, untilHurt ? 0 : duration);
        healthManager.setSedateState(true);
    }

    public void stopSedateStateCoroutine()
    {
        // Comes before the check, so a sleep that still waits for its delay is called off too.
        StopRoutine(ref sedateCoroutine);
        if (!sedateActive) return;

        sedateActive = sedateUntilReceiveDamageState = false;
        healthManager?.setSedateState(false);
    }

    void LieDownAtStart()
    {
        if (setRagdollStateOnStart) StartRoutine(LieDown());
        if (setSleepStateOnStart) sedateCharacter(MomentBeforeFall, !useDurationForSleepStateOnStart, durationForSleepStateOnStart);
    }

    IEnumerator<Wait> LieDown()
    {
        yield return Wait.Seconds(MomentBeforeFall);
        checkGetUpPaused |= pauseGetUpStateOnRagdollOnStart;
        if (ragdollOnStartForce <= 0)
        {
            pushCharacterWithoutForce();
            yield break;
        }
        // Shares of the force, sideways and ahead. With .2 and .4 both are short, so ahead becomes
        // .8, and a force of 10 pushes 2 sideways and 8 ahead.
        float aside = Chance.Range(-1.01f, 1.01f), ahead = Chance.Range(-1.01f, 1.01f);
        // nobody just sinks down
        if (MathF.Abs(aside) < .5f && MathF.Abs(ahead) < .5f) ahead *= 2;
        pushCharacter(ragdollOnStartForce * (aside * Transform.Right + ahead * Transform.Forward));
    }
}
