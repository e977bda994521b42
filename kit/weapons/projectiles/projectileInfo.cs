namespace Qorvel;

/// <summary>What a shooter tells its projectiles: what they do, whose they are and whom they may hit.</summary>
/// <remarks>A shooter has one for all its shots. Each projectile takes it over as it is fired, so what changes later doesn't reach those that fly.</remarks>
public class projectileInfo : projectileSettings
{
    public SceneObject owner;
    /// <summary>Where the shooter aimed.</summary>
    public Vector3 forwardDirection;

    public int targetToDamageLayer;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];
    /// <summary>Where a hit leaves marks.</summary>
    public int targetForScorchLayer;
    public int impactDecalIndex;

    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];
    public bool useRemoteEventOnObjectsFoundOnExplosion;
    public string remoteEventNameOnExplosion = "";

    public bool projectilesPoolEnabled;
    public int maxAmountOfPoolElementsOnWeapon;

    /// <summary>What it does to whatever it meets.</summary>
    internal Damage Blow(Vector3 direction, Vector3 place, SceneObject projectile, bool kills) =>
        kills ? Damage.Deadly(direction, place, owner, projectile) : new(projectileDamage, direction, place, owner, projectile)
        {
            IsConstant = breakThroughObjects && canDamageSameObjectMultipleTimes, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked,
            ReactsTemporally = canActivateReactionSystemTemporally, Reaction = damageReactionID, Type = damageTypeID,
        };

    /// <summary>What goes on hurting afterwards, if anything does.</summary>
    internal LastingDamage? Afterwards => !damageTargetOverTime ? null
        : new(damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate, damageOverTimeToDeath, damageTypeID);

    /// <summary>Sets what the shooter's designer set.</summary>
    public void TakeSettings(projectileSettings settings)
    {
        TakeOver(settings);

        if (!breakThroughObjects)
        {
            ignoreNewRotationOnProjectileImpact = canBreakThroughArmorSurface = false;
            breakThroughArmorSurfacePriorityValue = -1;
        }
        if (!ignoreShield)
        {
            canActivateReactionSystemTemporally = false;
            damageReactionID = -1;
        }
    }

    /// <summary>Becomes equal to the other one. Lists and sounds are shared.</summary>
    public void TakeOver(projectileInfo from)
    {
        base.TakeOver(from);

        owner = from.owner;
        forwardDirection = from.forwardDirection;
        targetToDamageLayer = from.targetToDamageLayer;
        useCustomIgnoreTags = from.useCustomIgnoreTags;
        customTagsToIgnoreList = from.customTagsToIgnoreList;
        targetForScorchLayer = from.targetForScorchLayer;
        impactDecalIndex = from.impactDecalIndex;
        useRemoteEventOnObjectsFound = from.useRemoteEventOnObjectsFound;
        remoteEventNameList = from.remoteEventNameList;
        useRemoteEventOnObjectsFoundOnExplosion = from.useRemoteEventOnObjectsFoundOnExplosion;
        remoteEventNameOnExplosion = from.remoteEventNameOnExplosion;
        projectilesPoolEnabled = from.projectilesPoolEnabled;
        maxAmountOfPoolElementsOnWeapon = from.maxAmountOfPoolElementsOnWeapon;
    }
}
