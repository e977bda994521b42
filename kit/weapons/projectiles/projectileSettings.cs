/*
 * Holds the values that describe a shot, with their defaults, and copies them from one holder to
 * another. projectileInfo adds who shot and whom it may hit, and builds the damage of a hit from
 * fields kept here. Its own TakeOver calls the one here first; its TakeSettings calls it too, and
 * then clears options whose main switch is off. The copy names each field, so a new one has to be
 * added there as well, or projectiles would not get what the designer set.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>What a shot does, as those set it who design a weapon, a power or a vehicle's gun.</summary>
/// <remarks>Times in seconds, distances in metres.</remarks>
public abstract class projectileSettings
{
    /// <summary>
    /// Blow hands this on as the amount of an ordinary hit, with the shield, block and reaction
    /// values below. A deadly one is built without them.
    /// </summary>
    public float projectileDamage;
    public float projectileSpeed;
    public bool killInOneShot;
    /// <summary>
    /// Goes with the blow and with the lasting damage after it, so both are of the same type.
    /// </summary>
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    /// <summary>The next two count only together with it.</summary>
    public bool ignoreShield;
    /// <summary>
    /// TakeSettings turns this off and sets the reaction below to -1 when ignoreShield is off,
    /// whatever the designer chose.
    /// </summary>
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1;
    public bool allowDamageForProjectileOwner;
    /// <summary>Its own ability says what a hit does, not the damage.</summary>
    public bool projectileWithAbility;

    /// <summary>The shot hits at once whatever is in line.</summary>
    public bool useRayCastShoot;
    public bool useRaycastShootDelay;
    public float raycastShootDelay;
    /// <summary>The delay is what the way takes at the speed below, but no longer than the limit, if there is one.</summary>
    public bool getDelayWithDistance;
    /// <summary>
    /// For 100 metres at a speed of 50 the delay is 2 seconds; a limit of 1.5 cuts it to 1.5.
    /// </summary>
    public float delayWithDistanceSpeed, maxDelayWithDistance;
    public bool useFakeProjectileTrails;

    /// <summary>Looks along each step for what a fast body has skipped.</summary>
    public bool useRaycastCheckingOnRigidbody;
    public float customRaycastCheckingRate;
    public float customRaycastCheckingDistance = 0.1f;

    /// <summary>Thrown as a body, instead of flying by itself.</summary>
    public bool launchProjectile;
    public bool useGravityOnLaunch, useGraivtyOnImpact;
    public bool setProjectileMeshRotationToFireRotation;

    /// <summary>Steers towards each target that was marked.</summary>
    public bool isHommingProjectile;
    /// <summary>Steers towards the nearest target.</summary>
    public bool isSeeker;
    public bool targetOnScreenForSeeker = true;
    public float waitTimeToSearchTarget;

    public float impactForceApplied;
    public ForceMode forceMode;
    /// <summary>0 for a push that is the same for light and heavy bodies.</summary>
    public float forceMassMultiplier = 1;
    public bool applyImpactForceToVehicles;
    public float impactForceToVehiclesMultiplier = 1;

    public bool isExplosive;
    /// <summary>Pulls towards its centre.</summary>
    public bool isImplosive;
    public float explosionForce, explosionRadius, explosionDamage;
    public bool useExplosionDelay;
    public float explosionDelay;
    public bool pushCharacters;
    public bool canDamageProjectileOwner = true;
    public bool applyExplosionForceToVehicles = true;
    public float explosionForceToVehiclesMultiplier = 0.2f;
    public bool searchClosestWeakSpot;

    /// <summary>
    /// laserMine turns this on in its projectile's own info when its end is set, so a mine goes
    /// even if the designer left it off.
    /// </summary>
    public bool useDisableTimer;
    public float noImpactDisableTimer, impactDisableTimer;

    /// <summary>
    /// laserMine asks for adhereToSurface before it attaches itself to what it hit; without it the
    /// mine still stops there, but isn't attached.
    /// </summary>
    public bool adhereToSurface, adhereToLimbs;
    public bool ignoreSetProjectilePositionOnImpact;
    public bool projectileCanBeDeflected = true;

    /// <summary>Goes on through what it hits; what follows counts only together with it.</summary>
    public bool breakThroughObjects;
    public bool infiniteNumberOfImpacts;
    public int numberOfImpacts;
    /// <summary>
    /// Together with breakThroughObjects it makes the blow a constant one; alone it changes nothing
    /// in Blow.
    /// </summary>
    public bool canDamageSameObjectMultipleTimes;
    public bool stopBreakThroughObjectsOnLayer;
    public int layerToStopBreahtThroughObjects;
    /// <summary>
    /// TakeSettings turns this and the armour switch off, and sets the priority to -1, when
    /// breakThroughObjects is off.
    /// </summary>
    public bool ignoreNewRotationOnProjectileImpact;
    public bool canBreakThroughArmorSurface;
    public int breakThroughArmorSurfacePriorityValue = -1;

    /// <summary>
    /// When this is off, Afterwards gives null and reads none of the values below; when it is on,
    /// they go together into one LastingDamage.
    /// </summary>
    public bool damageTargetOverTime;
    public float damageOverTimeDelay, damageOverTimeDuration;
    /// <summary>Of each time, and the seconds between two.</summary>
    public float damageOverTimeAmount, damageOverTimeRate;
    public bool damageOverTimeToDeath;
    public bool removeDamageOverTimeState;

    public bool sedateCharacters;
    public float sedateDelay;
    public bool useWeakSpotToReduceDelay;
    public bool sedateUntilReceiveDamage;
    public float sedateDuration;

    public bool pushCharacter;
    public float pushCharacterForce, pushCharacterRagdollForce;

    public bool sliceObjectsDetected;
    public int layerToSlice;
    public bool useBodyPartsSliceList;
    /// <summary>
    /// TakeOver hands on the list itself and not a copy of its entries, so what is added to it
    /// later also reaches those that took it over before.
    /// </summary>
    public List<string> bodyPartsSliceList = [];
    public float maxDistanceToBodyPart;
    public bool randomSliceDirection;
    public bool activateRigidbodiesOnNewObjects = true;
    /// <summary>Of 100 hits.</summary>
    public bool useGeneralProbabilitySliceObjects;
    /// <summary>
    /// 25 stands for 25 of 100 hits.
    /// </summary>
    public float generalProbabilitySliceObjects;

    public Sound impactSoundEffect;
    /// <summary>
    /// Each holder begins with one of its own, but after TakeOver it shares that of the other.
    /// </summary>
    public AudioElement impactAudioElement = new();
    public SceneObject projectileParticles, impactParticles;
    public SceneObject scorch;
    public float scorchRayCastDistance;

    /// <summary>
    /// Overwrites all that is declared here and leaves alone what projectileInfo adds. TakeSettings
    /// has its argument typed as projectileSettings, so it gets this overload even when the object
    /// is a projectileInfo, and owner, layers and tags stay as they were. The source must not be
    /// null.
    /// </summary>
    internal void TakeOver(projectileSettings from)
    {
        projectileDamage = from.projectileDamage;
        projectileSpeed = from.projectileSpeed;
        killInOneShot = from.killInOneShot;
        damageTypeID = from.damageTypeID;
        damageCanBeBlocked = from.damageCanBeBlocked;
        // Copied as they stand, even a reaction without ignoreShield. TakeSettings clears such
        // leftovers after this call; done before it, the clearing would be overwritten.
        ignoreShield = from.ignoreShield;
        canActivateReactionSystemTemporally = from.canActivateReactionSystemTemporally;
        damageReactionID = from.damageReactionID;
        allowDamageForProjectileOwner = from.allowDamageForProjectileOwner;
        projectileWithAbility = from.projectileWithAbility;

        useRayCastShoot = from.useRayCastShoot;
        useRaycastShootDelay = from.useRaycastShootDelay;
        raycastShootDelay = from.raycastShootDelay;
        getDelayWithDistance = from.getDelayWithDistance;
        delayWithDistanceSpeed = from.delayWithDistanceSpeed;
        maxDelayWithDistance = from.maxDelayWithDistance;
        useFakeProjectileTrails = from.useFakeProjectileTrails;

        useRaycastCheckingOnRigidbody = from.useRaycastCheckingOnRigidbody;
        customRaycastCheckingRate = from.customRaycastCheckingRate;
        customRaycastCheckingDistance = from.customRaycastCheckingDistance;

        launchProjectile = from.launchProjectile;
        useGravityOnLaunch = from.useGravityOnLaunch;
        useGraivtyOnImpact = from.useGraivtyOnImpact;
        setProjectileMeshRotationToFireRotation = from.setProjectileMeshRotationToFireRotation;

        // arrowProjectile gives up its own pull and turning when either of these two is set, and
        // clears both once it has hit. As plain values they are cleared only in the projectile's
        // info, so the shooter's stay set for the next shot.
        isHommingProjectile = from.isHommingProjectile;
        isSeeker = from.isSeeker;
        targetOnScreenForSeeker = from.targetOnScreenForSeeker;
        waitTimeToSearchTarget = from.waitTimeToSearchTarget;

        impactForceApplied = from.impactForceApplied;
        forceMode = from.forceMode;
        forceMassMultiplier = from.forceMassMultiplier;
        applyImpactForceToVehicles = from.applyImpactForceToVehicles;
        impactForceToVehiclesMultiplier = from.impactForceToVehiclesMultiplier;

        isExplosive = from.isExplosive;
        isImplosive = from.isImplosive;
        explosionForce = from.explosionForce;
        explosionRadius = from.explosionRadius;
        explosionDamage = from.explosionDamage;
        useExplosionDelay = from.useExplosionDelay;
        explosionDelay = from.explosionDelay;
        pushCharacters = from.pushCharacters;
        canDamageProjectileOwner = from.canDamageProjectileOwner;
        applyExplosionForceToVehicles = from.applyExplosionForceToVehicles;
        explosionForceToVehiclesMultiplier = from.explosionForceToVehiclesMultiplier;
        searchClosestWeakSpot = from.searchClosestWeakSpot;

        useDisableTimer = from.useDisableTimer;
        noImpactDisableTimer = from.noImpactDisableTimer;
        impactDisableTimer = from.impactDisableTimer;

        adhereToSurface = from.adhereToSurface;
        adhereToLimbs = from.adhereToLimbs;
        ignoreSetProjectilePositionOnImpact = from.ignoreSetProjectilePositionOnImpact;
        projectileCanBeDeflected = from.projectileCanBeDeflected;

        breakThroughObjects = from.breakThroughObjects;
        infiniteNumberOfImpacts = from.infiniteNumberOfImpacts;
        numberOfImpacts = from.numberOfImpacts;
        canDamageSameObjectMultipleTimes = from.canDamageSameObjectMultipleTimes;
        stopBreakThroughObjectsOnLayer = from.stopBreakThroughObjectsOnLayer;
        layerToStopBreahtThroughObjects = from.layerToStopBreahtThroughObjects;
        ignoreNewRotationOnProjectileImpact = from.ignoreNewRotationOnProjectileImpact;
        canBreakThroughArmorSurface = from.canBreakThroughArmorSurface;
        breakThroughArmorSurfacePriorityValue = from.breakThroughArmorSurfacePriorityValue;

        // Copied even when the switch is off. Afterwards looks at the switch each time it is read,
        // so the values can be kept without having an effect there.
        damageTargetOverTime = from.damageTargetOverTime;
        damageOverTimeDelay = from.damageOverTimeDelay;
        damageOverTimeDuration = from.damageOverTimeDuration;
        damageOverTimeAmount = from.damageOverTimeAmount;
        damageOverTimeRate = from.damageOverTimeRate;
        damageOverTimeToDeath = from.damageOverTimeToDeath;
        removeDamageOverTimeState = from.removeDamageOverTimeState;

        sedateCharacters = from.sedateCharacters;
        sedateDelay = from.sedateDelay;
        useWeakSpotToReduceDelay = from.useWeakSpotToReduceDelay;
        sedateUntilReceiveDamage = from.sedateUntilReceiveDamage;
        sedateDuration = from.sedateDuration;

        pushCharacter = from.pushCharacter;
        pushCharacterForce = from.pushCharacterForce;
        pushCharacterRagdollForce = from.pushCharacterRagdollForce;

        sliceObjectsDetected = from.sliceObjectsDetected;
        layerToSlice = from.layerToSlice;
        useBodyPartsSliceList = from.useBodyPartsSliceList;
        bodyPartsSliceList = from.bodyPartsSliceList;
        maxDistanceToBodyPart = from.maxDistanceToBodyPart;
        randomSliceDirection = from.randomSliceDirection;
        activateRigidbodiesOnNewObjects = from.activateRigidbodiesOnNewObjects;
        useGeneralProbabilitySliceObjects = from.useGeneralProbabilitySliceObjects;
        generalProbabilitySliceObjects = from.generalProbabilitySliceObjects;

        // But for the distance, these are references: sounds, particles and scorch are shared by
        // all that took them over. Putting another object in the field changes one holder, while a
        // change inside the object is seen by the shooter and its other projectiles too.
        impactSoundEffect = from.impactSoundEffect;
        impactAudioElement = from.impactAudioElement;
        projectileParticles = from.projectileParticles;
        impactParticles = from.impactParticles;
        scorch = from.scorch;
        scorchRayCastDistance = from.scorchRayCastDistance;
    }
}
