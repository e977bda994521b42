/*
 * Switches the character between weapons, powers, close combat and melee, and keeps the distances
 * that belong to each. A switch goes through SetAttackMode, which resets the behaviours, stores
 * the type, tells the navigation how near to come and picks the matching behaviour. The reaches
 * exist twice: the public fields are the ones in force, and the original ones are the base to
 * which a target's size is added. RememberRanges fills that base, so it has to run before
 * setExtraMinDistanceState is first used.
 */
namespace Qorvel;

/// <summary>The ways to fight, with the range and the behaviour of each.</summary>
public partial class findObjectivesSystem
{
    public enum AIAttackType { none, weapons, closeCombat, powers, melee }

    public AIAttackType attackType;

    // metres: first how far each attack reaches, then how near the character comes
    public float minDistanceToDraw;
    public float minDistanceToAim;
    public float minDistanceToShoot;
    public float minDistanceToEnemyUsingWeapons = 2;
    public AIBehaviorInfo mainWeaponAIBehavior;

    public float minDistanceToAimPower = 5;
    public float minDistanceToShootPower = 4;
    public float minDistanceToEnemyUsingPowers = 2;
    public AIBehaviorInfo mainPowerAIBehavior;

    public float minDistanceToCloseCombat = 1.5f;
    public float minDistanceToEnemyUsingCloseCombat = 1;
    public AIBehaviorInfo mainCloseCombatAIBehavior;

    public float minDistanceToMelee = 1.5f;
    public float minDistanceToEnemyUsingMelee = 1.5f;
    /// <summary>With a melee weapon that is thrown or shoots.</summary>
    public float minDistanceToMeleeAtDistance = 4.1f;
    public float minDistanceToEnemyUsingMeleeAtDistance = 4;
    public AIBehaviorInfo mainMeleAIBehavior;

    [RunTime] public AIBehaviorInfo currentAIBehavior;
    /// <summary>
    /// In melee mode this also makes Shoots true, so the character may strike from where it stands
    /// instead of walking up.
    /// </summary>
    [RunTime] public bool currentMeleeWeaponAtDistance;

    public bool currentAIBehaviorAssigned => currentAIBehavior != null;

    /// <summary>
    /// Reaches without any target's size. They start at 0 until RememberRanges or one of the
    /// setters below writes them.
    /// </summary>
    float originalMinDistanceToDraw, originalMinDistanceToAim, originalMinDistanceToShoot, originalMinDistanceToAimPower, originalMinDistanceToShootPower;
    float originalMinDistanceToCloseCombat, originalMinDistanceToMelee;

    public void setWeaponsAttackMode() => SetAttackMode(AIAttackType.weapons, minDistanceToEnemyUsingWeapons);
    public void setPowersAttackMode() => SetAttackMode(AIAttackType.powers, minDistanceToEnemyUsingPowers);
    public void setCloseCombatAttackMode() => SetAttackMode(AIAttackType.closeCombat, minDistanceToEnemyUsingCloseCombat);
    public void setMeleeAttackMode() => SetAttackMode(AIAttackType.melee, minDistanceToEnemyUsingMelee);

    public void setMeleeAttackModeAtDistanceState(bool state)
    {
        // The flag comes first because MeleeReach reads it. Reach and standing distance change
        // together: with the defaults, 4.1 and 4 at a distance, 1.5 and 1.5 otherwise. With only
        // one of them changed, the character could stop outside its own reach.
        currentMeleeWeaponAtDistance = state;
        AINavMeshManager?.setDistanceToEnemy(state ? minDistanceToEnemyUsingMeleeAtDistance : minDistanceToEnemyUsingMelee);
        minDistanceToMelee = MeleeReach;
    }

    /// <summary>
    /// With the type none, setAttackMode returns at once and gives no more leave to strike.
    /// currentAIBehavior keeps its value, so UpdateBehaviors goes on updating it.
    /// </summary>
    public void disableAttackMode()
    {
        resetAttackState();
        attackType = AIAttackType.none;
    }

    public void stopAnDisableAttackMode()
    {
        currentAIBehavior?.stopAttackState();
        disableAttackMode();
    }

    /// <summary>
    /// Writes the base as well, or the next setExtraMinDistanceState would bring back the former
    /// reach.
    /// </summary>
    public void setNewMinDistanceToCloseCombat(float newValue) => minDistanceToCloseCombat = originalMinDistanceToCloseCombat = newValue;
    /// <summary>For another weapon, which reaches farther or not as far.</summary>
    public void SetRangesOfWeapons(float draw, float aim, float shoot)
    {
        minDistanceToDraw = draw;
        minDistanceToAim = aim;
        minDistanceToShoot = shoot;
        originalMinDistanceToDraw = draw;
        originalMinDistanceToAim = aim;
        originalMinDistanceToShoot = shoot;
    }

    public void setNewMinDistanceToMelee(float newValue) => minDistanceToMelee = originalMinDistanceToMelee = newValue;
    public void setNewMinDistanceToEnemyUsingCloseCombat(float newValue) => minDistanceToEnemyUsingCloseCombat = newValue;

    /// <summary>Adds a target's own size to the reach of all attacks, or takes it off again.</summary>
    public void setExtraMinDistanceState(bool state, float extraDistance)
    {
        // Each sum starts from the remembered base, so repeated calls don't pile up. With a base
        // of 5 for aiming a power, an extra of 1 gives 6, a following extra of 2 gives 7, and
        // false gives 5 again.
        float extra = state ? extraDistance : 0;
        minDistanceToDraw = originalMinDistanceToDraw + extra;
        minDistanceToAim = originalMinDistanceToAim + extra;
        minDistanceToShoot = originalMinDistanceToShoot + extra;
        minDistanceToAimPower = originalMinDistanceToAimPower + extra;
        minDistanceToShootPower = originalMinDistanceToShootPower + extra;
        minDistanceToCloseCombat = originalMinDistanceToCloseCombat + extra;
        minDistanceToMelee = MeleeReach + extra;
    }

    /// <summary>
    /// The reach at a distance needs no remembered copy, because the extra size is written to
    /// minDistanceToMelee and leaves minDistanceToMeleeAtDistance untouched.
    /// </summary>
    float MeleeReach => currentMeleeWeaponAtDistance ? minDistanceToMeleeAtDistance : originalMinDistanceToMelee;

    /// <summary>
    /// Must not run while an extra size is applied, or that size would become part of the base for
    /// good.
    /// </summary>
    void RememberRanges()
    {
        originalMinDistanceToDraw = minDistanceToDraw;
        originalMinDistanceToAim = minDistanceToAim;
        originalMinDistanceToShoot = minDistanceToShoot;
        (originalMinDistanceToAimPower, originalMinDistanceToShootPower) = (minDistanceToAimPower, minDistanceToShootPower);
        (originalMinDistanceToCloseCombat, originalMinDistanceToMelee) = (minDistanceToCloseCombat, minDistanceToMelee);
    }

    void SetAttackMode(AIAttackType type, float distanceToEnemy)
    {
        // Resets all four behaviours before the switch, so that both the one being left and the
        // one being taken up start afresh.
        resetAttackState();
        attackType = type;
        AINavMeshManager?.setDistanceToEnemy(distanceToEnemy);
        currentAIBehavior = BehaviorOf(type);
    }

    /// <summary>
    /// Null for none, and also for a mode whose behaviour isn't assigned; callers have to allow for
    /// both. setAttackMode asks here by type rather than reading currentAIBehavior.
    /// </summary>
    AIBehaviorInfo BehaviorOf(AIAttackType type) => type switch
    {
        AIAttackType.weapons => mainWeaponAIBehavior,
        AIAttackType.powers => mainPowerAIBehavior,
        AIAttackType.closeCombat => mainCloseCombatAIBehavior,
        AIAttackType.melee => mainMeleAIBehavior,
        _ => null,
    };
}
