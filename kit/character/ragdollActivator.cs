/*
 * Offers the calls by which others make a character fall, push him, sedate him or let him get up.
 * The methods here have empty bodies and change none of the fields, so they can be called in any
 * order without effect.
 */
namespace Qorvel;

/// <summary>Lets a character fall limp, and get up again.</summary>
public class ragdollActivator : Behaviour
{
    public bool activateQuickGetUpInsteadOfRegularGetUp;

    [RunTime] public bool forceQuickGetUpOnCharacter;
    [RunTime] public bool applyForceOnRagdollActive = true;
    [RunTime] public bool forceRegularLayerState;
    [RunTime] public Vector3 damageDirection;
    /// <summary>The hips.</summary>
    [RunTime] public Transform currentRootMotion;

    public void die(Vector3 damagePosition) { }
    public void setcheckToGetUpState() { }
    /// <summary>
    /// False whatever was called before, so setCurrentRagdollInfo changes the body without moving
    /// limbs, and enableOrDisableRagdollTriggerState is held back only when switching on for a dead
    /// character.
    /// </summary>
    public bool isRagdollActive() => false;
    public void setImpactReceivedInfo(Vector3 impactVelocity, Collider impactCollider) { }

    public void pushCharacter(Vector3 direction) { }
    public void pushFullCharacter(Vector3 direction) { }
    public void pushFullCharacterXAmountOfTime(float newValue, Vector3 direction) { }
    public void pushCharacterWithoutForce() { }
    public void pushCharacterWithoutForceXAmountOfTime(float newValue) { }
    public void pushHipsRigidobdy(Vector3 direction) { }

    public void sedateCharacter(float sedateDelay, bool sedateUntilReceiveDamage, float sedateDuration) { }
    public void stopSedateStateCoroutine() { }

    public void setCheckGetUpPausedState(bool state) { }
    public void disabledCheckGetUpPaused() { }
    public void setCharacterBodyParentOut() { }
    public void setModelAndSkeletonParentInsideCharacter() { }
    public void setCharacterBodyActiveState(bool state) { }
    public void checkIfDisableRagdollActivatorComponent() { }
}
