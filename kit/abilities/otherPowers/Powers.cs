using Qorvel.Audio;

namespace Qorvel;

public partial class otherPowers
{
    /// <summary>One power, and what its projectiles do.</summary>
    public class Powers : projectileSettings
    {
        public string Name = "";
        public SceneObject projectile;
        public Texture texture;
        /// <summary>The key that chooses it, counted from 1; -1 for none.</summary>
        public int numberKey;
        public bool powerEnabled = true;
        /// <summary>The wheel shows it.</summary>
        public bool powerAssigned = true;
        /// <summary>Energy for each shot.</summary>
        public float amountPowerNeeded;

        public bool useCustomReticle;
        public Texture customReticle;

        public bool automatic;
        public bool useBurst;
        public int burstAmount;
        public bool useFireRate;
        public float fireRate;
        /// <summary>Degrees to each side.</summary>
        public bool useProjectileSpread;
        public float spreadAmount;

        /// <summary>Calls events for the key.</summary>
        public bool powerWithAbility;
        public bool useDownButton;
        public EventList downButtonAction = new();
        public bool useUpButton;
        public EventList upButtonAction = new();
        public bool useSecondaryAction;
        public EventList secondaryAction = new();
        /// <summary>Fires nothing.</summary>
        public bool useEventToCall;
        public EventList eventToCall = new();

        public int homingProjectilesMaxAmount;
        public List<string> tagToLocate = [];
        public string locatedEnemyIconName = "Homing Located Enemy";
        /// <summary>Degrees from where one looks within which it seeks; 0 for the nearest of all.</summary>
        public float seekerAngle;
        public bool autoShootOnTag;
        public int layerToAutoShoot;
        public List<string> autoShootTagList = [];
        public float maxDistanceToRaycast;
        public bool shootAtLayerToo;

        /// <summary>Each shot pushes the character, to the right, up and ahead of the camera.</summary>
        public bool applyForceAtShoot;
        public Vector3 forceDirection;
        public float forceAmount;

        public bool activateLaunchParableThirdPerson, activateLaunchParableFirstPerson;
        public bool useParableSpeed;
        public Transform parableDirectionTransform;
        public bool useMaxDistanceWhenNoSurfaceFound;
        public float maxDistanceWhenNoSurfaceFound;

        public bool useRecoil = true;
        public float recoilSpeed = 10, recoilAmount = 0.1f;
        public bool useShake, useShakeInFirstPerson, useShakeInThirdPerson;
        /// <summary>The third person's.</summary>
        public bool sameValueBothViews;
        public IKWeaponSystem.weaponShotShakeInfo thirdPersonShakeInfo = new(), firstPersonShakeInfo = new();
        public bool useMuzzleFlash;
        public Light muzzleFlahsLight;
        public float muzzleFlahsDuration;
        public SceneObject shootParticles;
        public Sound shootSoundEffect;
        public AudioElement shootAudioElement = new();
        public int impactDecalIndex;

        public bool useRemoteEventOnObjectsFound;
        public List<string> remoteEventNameList = [];
        public bool useRemoteEventOnObjectsFoundOnExplosion;
        public string remoteEventNameOnExplosion = "";
    }
}
