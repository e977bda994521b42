namespace Qorvel;

/// <summary>Combat by turns, in which the character waits to be told.</summary>
public partial class findObjectivesSystem
{
    public AIBehaviorInfo turnBasedCombatAIBehavior;

    [RunTime] public bool turnBasedCombatActionActive;
    [RunTime] public SceneObject possibleTargetForTurnBasedCombatSystem;

    public bool isTurnBasedCombatActionActive() => turnBasedCombatActionActive;
    public void setTurnBasedCombatActionActiveState(bool state) { }
    public void setIsCurrentCharacterTurn(bool state) { }
    public void setAIOnPlayerTeamState(bool state) { }
    public void setCurrentCharacterTurnTarget(SceneObject newTarget) { }
    public void setPossibleTargetForTurnBasedCombatSystem(SceneObject newTarget) => possibleTargetForTurnBasedCombatSystem = newTarget;
    public void setPossibleTargetForTurnBasedCombatSystemAsCustomTargetToLook() { }
}
