/*
 * Switches turn-based combat on and off for the character's behaviours, and passes orders about
 * the turn to turnBasedCombatAIBehavior while that combat is active.
 */
namespace Qorvel;

/// <summary>Combat by turns, in which the character waits to be told.</summary>
public partial class findObjectivesSystem
{
    public AIBehaviorInfo turnBasedCombatAIBehavior;

    [RunTime] public bool turnBasedCombatActionActive;
    [RunTime] public SceneObject possibleTargetForTurnBasedCombatSystem;

    public bool isTurnBasedCombatActionActive() => turnBasedCombatActionActive;
    /// <summary>
    /// Besides opening the way for orders, the flag makes checkSuspect turn newcomers away while it
    /// is set.
    /// </summary>
    public void setTurnBasedCombatActionActiveState(bool state)
    {
        turnBasedCombatActionActive = state;
        turnBasedCombatAIBehavior?.setSystemActiveState(state);
        currentAIBehavior?.setTurnBasedCombatActionActiveState(state);
        if (useAbilitiesBehavior) abilitiesAIBehavior?.setTurnBasedCombatActionActiveState(state);
    }

    public void setIsCurrentCharacterTurn(bool state) => TurnBehavior?.setIsCurrentCharacterTurn(state);
    public void setAIOnPlayerTeamState(bool state) => TurnBehavior?.setAIOnPlayerTeamState(state);
    public void setCurrentCharacterTurnTarget(SceneObject newTarget) => TurnBehavior?.setCurrentCharacterTurnTarget(newTarget);
    public void setPossibleTargetForTurnBasedCombatSystem(SceneObject newTarget) => possibleTargetForTurnBasedCombatSystem = newTarget;
    /// <summary>
    /// Uses whatever setPossibleTargetForTurnBasedCombatSystem stored last, so that one has to be
    /// called first.
    /// </summary>
    public void setPossibleTargetForTurnBasedCombatSystemAsCustomTargetToLook() => setCustomTargetToLook(possibleTargetForTurnBasedCombatSystem);

    /// <summary>
    /// Null outside turn-based combat or when no behaviour is assigned; the callers' null checks
    /// then drop the order silently.
    /// </summary>
    AIBehaviorInfo TurnBehavior => turnBasedCombatActionActive ? turnBasedCombatAIBehavior : null;
}
