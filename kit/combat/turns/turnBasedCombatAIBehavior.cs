namespace Qorvel;

/// <summary>Fighting in turns.</summary>
public class turnBasedCombatAIBehavior : AIBehaviorInfo
{
    public AITurnBasedCombatSystemBrain mainAITurnBasedCombatSystemBrain;
}
