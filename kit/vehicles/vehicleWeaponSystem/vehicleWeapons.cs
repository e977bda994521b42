/*
 * Describes one weapon and keeps count of its ammunition. The system's OnStart calls Prepare once
 * for each weapon, which hands the sounds to their audio elements and settles the clip's capacity;
 * only then are the counts ready for use. Refill later moves shots from remainAmmo to clipSize and
 * brings auxRemainAmmo into line. The other fields are settings that the system reads as it aims,
 * marks and fires.
 */
namespace Qorvel;

public partial class vehicleWeaponSystem
{
    /// <summary>One weapon, its ammunition, and what its shots do.</summary>
    public class vehicleWeapons : projectileSettings
    {
        /// <summary>Also what pickups call its ammunition.</summary>
        public string Name = "";
        /// <summary>The key that chooses it.</summary>
        public int numberKey;
        public bool enabled;

        /// <summary>Shots in the clip, shots that fit into it, and shots in reserve.</summary>
        public int clipSize, ammoPerClip, remainAmmo;
        /// <summary>
        /// With infiniteAmmo, Refill fills the clip and leaves the reserve alone.
        /// startWithEmptyClip acts once, in Prepare.
        /// </summary>
        public bool infiniteAmmo, startWithEmptyClip, removePreviousAmmoOnClip;
        public bool autoReloadWhenClipEmpty = true;
        public float reloadTime;
        public bool useAmmoLimit;
        public int ammoLimit;

        /// <summary>
        /// Prepare takes the ClipPlayer from it, and SwitchLaser looks below it for the beam, even
        /// among inactive objects. Without it there is neither, unless weaponAnimation is set by
        /// hand.
        /// </summary>
        public SceneObject weapon;
        /// <summary>
        /// The first one is where marking and the beam take their line of sight from; their number
        /// also limits how many targets can be marked.
        /// </summary>
        public List<Transform> projectilePosition = [];
        public SceneObject projectileToShoot;
        public bool automatic;
        /// <summary>Seconds between two shots.</summary>
        public float fireRate;
        public int projectilesPerShoot;
        public bool useProjectileSpread;
        /// <summary>Degrees.</summary>
        public float spreadAmount;
        /// <summary>Shoots where it points, not where the camera looks.</summary>
        public bool fireWeaponForward;
        public bool useRaycastAllToCheckSurfaceFound = true;
        public float maxDistanceToRaycastAll = 200;
        public bool isLaser;

        /// <summary>Shows the way of what is thrown.</summary>
        public bool activateLaunchParable;
        public bool useParableSpeed;
        public Transform parableTrayectoryPosition, parableDirectionTransform;
        public bool useMaxDistanceWhenNoSurfaceFound;
        public float maxDistanceWhenNoSurfaceFound;
        /// <summary>Hidden while it flies.</summary>
        public SceneObject projectileModel;

        /// <summary>
        /// Used for seeking and for marking. The search beside the middle of the view leaves out
        /// the vehicle's own tag, even if it is listed.
        /// </summary>
        public List<string> tagToLocate = [];
        public string locatedEnemyIconName = "Homing Located Enemy";
        /// <summary>
        /// shootAtLayerToo has no effect in LookForTagged unless autoShootOnTag is set as well.
        /// </summary>
        public bool autoShootOnTag, shootAtLayerToo;
        /// <summary>
        /// Serves twice: it limits what the ray can meet, and with shootAtLayerToo it also decides
        /// whether a found object is fired at.
        /// </summary>
        public int layerToAutoShoot;
        public List<string> autoShootTagList = [];
        public float maxDistanceToRaycast;

        public bool applyForceAtShoot;
        public Vector3 forceDirection;
        public bool useCustomTransformToForceShoot;
        public Transform customTransformToForceShoot;
        public float forceAmount;

        public bool useRemoteEventOnObjectsFound;
        public List<string> remoteEventNameList = [];
        public bool useRemoteEventOnObjectsFoundOnExplosion;
        public string remoteEventNameOnExplosion = "";
        public int impactDecalIndex;

        public bool useCustomReticle, useCustomReticleColor, useCustomReticleSize;
        public Texture customReticle;
        public Color customReticleColor = Color.White;
        public Vector2 customReticleSize = new(60);
        public bool disableWeaponCursorWhileNotShooting;
        public float delayToDisableWeaponCursor;

        public string animation = "";
        public ClipPlayer weaponAnimation;
        public SceneObject muzzleParticles;
        public bool useMuzzleFlash;
        public Light muzzleFlahsLight;
        public float muzzleFlahsDuration;
        public Sound shootSoundEffect, reloadSoundEffect, outOfAmmo;
        /// <summary>
        /// Prepare puts the sounds above into these; where a sound is null, the element keeps the
        /// clip it already has.
        /// </summary>
        public Audio.AudioElement shootAudioElement = new(), reloadAudioElement = new(), outOfAmmoAudioElement = new();
        public vehicleCameraController.shakeSettingsInfo shootShakeInfo = new();

        public bool ejectShellOnShot;
        public SceneObject shell;
        public List<Transform> shellPosition = [];
        public float shellEjectionForce = 200;
        public List<Sound> shellDropSoundList = [];

        /// <summary>
        /// Built anew by Prepare from shellDropSoundList, in the same order, so entries made by
        /// hand are lost.
        /// </summary>
        [RunTime] public List<Audio.AudioElement> shellDropAudioElements = [];
        /// <summary>What all its shots do; filled anew for each.</summary>
        [RunTime] internal projectileInfo newProjectileInfo;

        /// <summary>The reserve, together with what pickups on their way have promised.</summary>
        [RunTime] public int auxRemainAmmo;

        internal void Prepare()
        {
            Give(shootAudioElement, shootSoundEffect);
            Give(reloadAudioElement, reloadSoundEffect);
            Give(impactAudioElement, impactSoundEffect);
            Give(outOfAmmoAudioElement, outOfAmmo);
            shellDropAudioElements = shellDropSoundList.ConvertAll(static sound => new Audio.AudioElement { clip = sound });
            if (weaponAnimation == null) weaponAnimation = weapon?.Get<ClipPlayer>();
            // Must come before the clip is emptied. A clipSize of 30 with no ammoPerClip gives a
            // capacity of 30, and then an empty clip if so wished; the other way round, both would
            // be 0 and Refill could load nothing.
            if (ammoPerClip == 0) ammoPerClip = clipSize;
            if (startWithEmptyClip) clipSize = 0;
            auxRemainAmmo = remainAmmo;

            static void Give(Audio.AudioElement element, Sound sound)
            {
                if (sound != null) element.clip = sound;
            }
        }

        /// <summary>Fills the clip with what there is.</summary>
        internal void Refill()
        {
            if (infiniteAmmo) clipSize = ammoPerClip;
            else
            {
                // Old shots are dropped only if there are new ones to replace them; with an empty
                // reserve they stay.
                if (removePreviousAmmoOnClip && remainAmmo > 0) clipSize = 0;
                // With 5 of 30 in the clip and 20 in reserve, 20 are taken, which leaves 25 and 0.
                // If the old shots were dropped first, it ends with 20 and 0. An overfull clip
                // takes none. remainAmmo must not be negative, as Math.Clamp throws when its upper
                // bound is below the lower.
                int taken = Math.Clamp(ammoPerClip - clipSize, 0, remainAmmo);
                (clipSize, remainAmmo) = (clipSize + taken, remainAmmo - taken);
            }
            auxRemainAmmo = remainAmmo;
        }
    }
}
