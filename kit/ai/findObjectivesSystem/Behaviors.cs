/*
 * Hands requests from the rest of the character to the behaviour of the present attack mode, which
 * SetAttackMode puts in currentAIBehavior. While none is assigned, such requests do nothing and
 * questions are answered with false. Resets go to the behaviours of all four modes instead.
 * Abilities and turn-based combat run beside the present mode, and UpdateBehaviors drives them
 * without the checks of range, sight and angle that the present mode has to pass.
 */
namespace Qorvel;

/// <summary>What is passed on to the behaviours that do the fighting.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Beside the present way to fight.</summary>
    public bool useAbilitiesBehavior;
    public AIBehaviorInfo abilitiesAIBehavior;
    public bool changeAttackModeBasedOnDistanceToTarget;
    public changeAIAttackModeByDistance mainDhangeAIAttackModeByDistance;
    /// <summary>Doesn't wait for its turn among other attackers.</summary>
    public bool ignoreWaitToAttackWithOtherAIAroundEnabled;

    [RunTime] public bool behaviorStatesPaused;

    public void setDrawOrHolsterWeaponState(bool state) => currentAIBehavior?.setDrawOrHolsterWeaponState(state);
    public void updateWeaponsAvailableValue() => currentAIBehavior?.updateWeaponsAvailableState();
    public bool isAIBehaviorAttackInProcess() => currentAIBehavior?.isAIBehaviorAttackInProcess() ?? false;
    public void stopCurrentAttackInProcess() => currentAIBehavior?.stopCurrentAttackInProcess();
    public void changeCurrentAttackMode(string newModeName) => currentAIBehavior?.changeCurrentAttackMode(newModeName);
    public void setUseRandomWalkEnabledState(bool state) => currentAIBehavior?.setUseRandomWalkEnabledState(state);
    public void setOriginalUseRandomWalkEnabledState() => currentAIBehavior?.setOriginalUseRandomWalkEnabledState();
    public bool isIgnoreWaitToAttackWithOtherAIAroundEnabled() => ignoreWaitToAttackWithOtherAIAroundEnabled;

    public void dropWeapon()
    {
        // Three conditions must hold: the character isn't paused, a behaviour is assigned, and
        // that behaviour reports a weapon in hand.
        if (!AIPaused && currentAIBehavior is { } behavior && behavior.carryingWeapon()) behavior.dropWeapon();
    }

    public void checkNoWeaponsAvailableState()
    {
        if (!AIPaused) currentAIBehavior?.checkNoWeaponsAvailableState();
    }

    public void setBehaviorStatesPausedState(bool state)
    {
        // Kept even when no behaviour is there to be told.
        behaviorStatesPaused = state;
        currentAIBehavior?.setBehaviorStatesPausedState(state);
    }

    public void setWaitToActivateAttackActiveState(bool state)
    {
        // Without a present behaviour the abilities aren't told either, even if they are in use.
        if (!currentAIBehaviorAssigned) return;

        currentAIBehavior.setWaitToActivateAttackActiveState(state);
        if (useAbilitiesBehavior) abilitiesAIBehavior?.setWaitToActivateAttackActiveState(state);
    }

    public void setUseAbilitiesBehaviorState(bool state)
    {
        // Passed on for both states, since the abilities have to hear that they are switched off,
        // too.
        useAbilitiesBehavior = state;
        abilitiesAIBehavior?.setSystemActiveState(state);
    }

    public void resetAttackState()
    {
        // Covers more than the present mode because SetAttackMode calls this before it replaces
        // currentAIBehavior.
        mainWeaponAIBehavior?.resetAttackState();
        mainPowerAIBehavior?.resetAttackState();
        mainCloseCombatAIBehavior?.resetAttackState();
        mainMeleAIBehavior?.resetAttackState();
    }

    /// <summary>
    /// Fight calls this when the path to the target has grown to minDistanceToLookAtTarget or more
    /// while the character still counted as inside its attack distance. It clears that flag right
    /// after, so the reset isn't repeated each frame.
    /// </summary>
    public void resetBehaviorStates()
    {
        mainWeaponAIBehavior?.resetBehaviorStates();
        mainPowerAIBehavior?.resetBehaviorStates();
        mainCloseCombatAIBehavior?.resetBehaviorStates();
        mainMeleAIBehavior?.resetBehaviorStates();
    }

    /// <summary>When the character comes out of its pool.</summary>
    public void checkAIBehaviorStateOnCharacterSpawn()
    {
        currentAIBehavior?.checkAIBehaviorStateOnCharacterSpawn();
        if (useAbilitiesBehavior) abilitiesAIBehavior?.checkAIBehaviorStateOnCharacterSpawn();
    }

    void UpdateBehaviors()
    {
        // Only the general update happens here. Leave to strike reaches this behaviour from
        // setAttackMode, once distance, angle and sight have been checked.
        currentAIBehavior?.updateAI();
        if (useAbilitiesBehavior) UpdateBeside(abilitiesAIBehavior);
        if (turnBasedCombatActionActive) UpdateBeside(turnBasedCombatAIBehavior);
    }

    static void UpdateBeside(AIBehaviorInfo behavior)
    {
        if (behavior == null) return;

        behavior.updateAI();
        behavior.updateAIBehaviorState();
        // Leave to strike is given on each update, so whatever limits the use of these behaviours
        // has to lie within them.
        behavior.updateAIAttackState(true);
    }
}
