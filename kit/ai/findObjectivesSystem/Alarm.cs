/*
 * Makes an AI character aware of targets it hasn't spotted itself. An attacker comes in through
 * checkShootOrigin and a faction's alert through enemyAlert; both are ignored once onSpotted is
 * set. characterFactionManager sends the faction's messages here by method name, while the last
 * methods go the other way, through factionManager to the members.
 */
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

    /// <summary>Knows of its target without having seen it.</summary>
    [RunTime] public bool hasBeenAttacked, enemyAlertActive;

    /// <summary>Bound to the damage event that passes the attacker.</summary>
    public void checkShootOrigin(SceneObject attacker)
    {
        if (attacker == null || onSpotted || !Enabled || turnBasedCombatActionActive) return;

        // An attacker at exactly the maximum distance is still noticed.
        if (useMaxDistanceRangeToDetectTargets && Vector3.Distance(attacker.Transform.Position, AITransform.Position) > maxDistanceRangeToDetectTargets)
        {
            Log.If(showDebugPrint, "attacker too far to be detected");
            return;
        }
        if (!checkCharacterFaction(attacker, true)) return;

        addEnemy(attacker);
        // Makes the attacker count in isCharacterDetectedAsEnemyByOtherFaction, which searches
        // these lists.
        factionManager?.addDetectedEnemyFromFaction(attacker);
        hasBeenAttacked = true;
    }

    // messages from the faction

    public void checkCharactersAroundAI()
    {
        // whoever is an enemy now leaves the list
        for (int i = notEnemies.Count - 1; i >= 0; i--)
            if (i < notEnemies.Count) enemyDetected(notEnemies[i]);
    }

    public void sendSignalToRemoveCharacterAsTarget(SceneObject character)
    {
        removeEnemy(character);
        fullEnemyList.Remove(character);
        // A check on somebody else goes on undisturbed.
        if (possibleThreatDetected && posibleThreat == character) resetCheckThreatValues();
    }

    public void enemyAlert(SceneObject target)
    {
        if (onSpotted) return;

        enemyDetected(target);
        // Read after enemyDetected, so a target that didn't get into an empty list raises no
        // alert.
        enemyAlertActive = enemies.Count > 0;
    }

    public void removeCharacterAsTargetOnSameFaction() => factionManager?.removeCharacterAsTargetOnSameFaction(AIGameObject);

    /// <summary>
    /// The radius is measured from this character's own place, not from the target's.
    /// </summary>
    public void alertAIFactionFromTargetToAttack(SceneObject newTarget) =>
        factionManager?.alertFactionOnSpotted(alertFactionRadius, newTarget, AITransform.Position);
    public void alertAIFactionToSearchAndAttackPlayer() => alertAIFactionFromTargetToAttack(Qorvel_Utils.findMainPlayerOnScene());

    public void alertAIFactionToSearchAndAttackPlayerOnDeath()
    {
        if (alertFactionFromPlayerOnDeath) alertAIFactionToSearchAndAttackPlayer();
    }
}
