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
    [RunTime] public bool currentMeleeWeaponAtDistance;

    public bool currentAIBehaviorAssigned => currentAIBehavior != null;

    public void setWeaponsAttackMode() { }
    public void setPowersAttackMode() { }
    public void setCloseCombatAttackMode() { }
    public void setMeleeAttackMode() { }
    public void setMeleeAttackModeAtDistanceState(bool state) { }
    public void disableAttackMode() { }
    public void stopAnDisableAttackMode() { }

    public void setNewMinDistanceToCloseCombat(float newValue) { }
    public void setNewMinDistanceToMelee(float newValue) { }
    public void setNewMinDistanceToEnemyUsingCloseCombat(float newValue) => minDistanceToEnemyUsingCloseCombat = newValue;
    /// <summary>Adds a target's own size to the reach of all attacks, or takes it off again.</summary>
    public void setExtraMinDistanceState(bool state, float extraDistance) { }
}
