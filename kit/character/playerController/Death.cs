/*
 * Keeps the state of a body that is dead or limp, and ends what can't go on in it: running,
 * sliding, crouching and momentum. isDead and canRagdollMove are separate, and the fall checks and
 * the hold on a carried character read them to know when to stop.
 */
namespace Qorvel;

/// <summary>Death, and the time in which limp limbs own the body.</summary>
public partial class playerController
{
    [RunTime] public bool isDead;
    [RunTime] public float lastTimeResurrect;
    /// <summary>False while limp limbs own the body.</summary>
    [RunTime] public bool canRagdollMove = true;
    [RunTime] public bool ragdollCurrentlyActive;

    public void setPlayerDeadState(bool state)
    {
        isDead = state;
        // Zero while he is dead, so the time only means something after a return to life.
        lastTimeResurrect = state ? 0 : Time.Now;
        if (!state)
        {
            // from here on a platform notices him itself
            if (movingOnPlatformActive) LeaveRide(currentTemporalPlayerParent);
            return;
        }

        stopRun();
        // ends the slide
        if (slidindOnThirdPersonActive) crouch();
        setCrouchState(false);
    }

    public bool isPlayerDead() => isDead;
    public float getLastTimeResurrect() => lastTimeResurrect;
    /// <summary>
    /// Asks the health component itself, not isDead; without one the answer is false.
    /// </summary>
    public bool checkIfPlayerDeadFromHealthComponent() => healthManager != null && healthManager.isDead();
    public void setDamageReactionPausedState(bool state) => healthManager?.setDamageReactionPausedState(state);

    public void setCanRagdollMoveState(bool state)
    {
        canRagdollMove = state;
        // Both ways: old momentum goes neither into the limp state nor out of it.
        ForgetMomentum();
    }

    public bool canPlayerRagdollMove() => canRagdollMove;

    public void setRagdollCurrentlyActiveState(bool state)
    {
        ragdollCurrentlyActive = state;
        if (customCharacterControllerActive) currentCustomCharacterControllerBase.setRagdollCurrentlyActiveState(state);
        playerCameraManager?.setHeadColliderStateOnFBA(!state);
    }

    public bool isRagdollCurrentlyActive() => ragdollCurrentlyActive;
}
