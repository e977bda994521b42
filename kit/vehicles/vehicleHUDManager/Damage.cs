namespace Qorvel;

/// <summary>Hits, crashes and the end.</summary>
public partial class vehicleHUDManager
{
    public bool invincible;
    /// <summary>Where enemies aim.</summary>
    public Transform placeToShoot;
    public bool useWeakSpots;
    public advancedSettingsClass advancedSettings = new();

    // what it does to others, and what they do to it, when it runs into them
    public bool damageObjectsOnCollision = true;
    public float damageMultiplierOnCollision = 1, minCollisionVelocityToDamage = 20, minVehicleVelocityToDamage = 20;
    public bool receiveDamageFromCollision;
    public float minVelocityToDamageCollision, defaultDamageCollision, collisionDamageMultiplier;
    public bool useCurrentVelocityAsDamage;
    public bool launchDriverOnCollision;
    public float minCollisionVelocityToLaunch, extraCollisionForce = 1.2f;

    public bool explodeVehicleWhenDestroyedEnabled = true;
    public bool removePiecesWhenDestroyed = true, fadeVehiclePiecesOnDestroyed = true;
    /// <summary>Seconds.</summary>
    public float timeToFadePieces = 3;
    public bool useDestroyedParticles = true;
    public SceneObject destroyedParticles;
    public Sound destroyedSound;
    public SoundSource destroyedSource;
    public float vehicleExplosionForce = 500, vehicleExplosionRadius = 50;
    public ForceMode vehicleExplosionForceMode = ForceMode.Impulse;

    public bool canUseSelfDestruct, ejectPassengerOnSelfDestruct, getOffPassengersOnSelfDestruct;
    /// <summary>Seconds.</summary>
    public float selfDestructDelay;

    public void setDamage(
        float amount, Vector3 fromDirection, Vector3 damagePos, SceneObject bulletOwner, SceneObject projectile, bool damageConstant, bool searchClosestWeakSpot, bool damageCanBeBlocked) { }

    public void damageVehicle(float amount) { }
    public void destroyVehicle() { }
    /// <summary>It is gone, without a wreck.</summary>
    public void destroyVehicleAtOnce() { }
    public void fixDestroyedVehicle() { }
    public void setDamageTargetOverTimeState(
        float damageOverTimeDelay, float damageOverTimeDuration, float damageOverTimeAmount, float damageOverTimeRate, bool damageOverTimeToDeath, int damageTypeID) { }
    public void stopDamageOverTime() { }
    public void activateSelfDestruction() { }
    public void activateSelfDestructionOnVehicleExternally(float newSelfDestructDelayTime) { }
    public void setExplodeVehicleWhenDestroyedEnabledState(bool state) => explodeVehicleWhenDestroyedEnabled = state;
    public void setFadeVehiclePiecesOnDestroyedState(bool state) => fadeVehiclePiecesOnDestroyed = state;
    public Transform getPlaceToShoot() => placeToShoot;

    public class advancedSettingsClass
    {
        public List<damageReceiverInfo> damageReceiverList = [];
    }

    /// <summary>A weak spot.</summary>
    public class damageReceiverInfo
    {
        public string name = "";
        public Transform spotTransform;
        public float damageMultiplier;
        public bool killedWithOneShoot;
        public bool needMinValueToBeKilled;
        public float minValueToBeKilled;
        public bool sendFunctionWhenDamage, sendFunctionWhenDie;
        public EventList damageFunction = new();
        /// <summary>The spot can take only so much of its own.</summary>
        public bool useHealthAmountOnSpot;
        public float healhtAmountOnSpot;
        public bool killCharacterOnEmtpyHealthAmountOnSpot;
        public EventList eventOnEmtpyHealthAmountOnSpot = new();
        public vehicleDamageReceiver vehicleDamageReceiverManager;

        [RunTime] public bool healthAmountOnSpotEmtpy;
    }
}
