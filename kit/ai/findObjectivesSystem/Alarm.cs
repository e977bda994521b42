namespace Qorvel;

/// <summary>What the character learns from its faction, and from being hurt.</summary>
public partial class findObjectivesSystem
{
    public bool alertFactionOnSpotted;
    public float alertFactionRadius = 10;
    public bool alertFactionFromPlayerOnDeath;
    /// <summary>Attackers farther than this remain unknown.</summary>
    public bool useMaxDistanceRangeToDetectTargets;
    public float maxDistanceRangeToDetectTargets;

    [RunTime] public bool hasBeenAttacked, enemyAlertActive;

    /// <summary>Bound to the damage event that passes the attacker.</summary>
    public void checkShootOrigin(SceneObject attacker) { }

    // messages from the faction
    public void checkCharactersAroundAI() { }
    public void sendSignalToRemoveCharacterAsTarget(SceneObject character) { }
    public void enemyAlert(SceneObject target) { }

    public void removeCharacterAsTargetOnSameFaction() => factionManager?.removeCharacterAsTargetOnSameFaction(AIGameObject);
    public void alertAIFactionFromTargetToAttack(SceneObject newTarget) { }
    public void alertAIFactionToSearchAndAttackPlayer() { }
    public void alertAIFactionToSearchAndAttackPlayerOnDeath() { }
}
