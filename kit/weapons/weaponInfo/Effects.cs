/*
 * Holds the settings for how the weapon looks, moves and sounds, and turns its sounds into audio
 * elements. Most of it is plain data; InitializeAudioElements is the one step, and it copies each
 * chosen Sound into the clip of the AudioElement paired with it. A Sound that is changed
 * afterwards doesn't reach its element until the method runs again. Copy shares the elements and
 * lists between both settings, so filling them through one shows in the other.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <remarks>What is seen and heard of it.</remarks>
public partial class weaponInfo
{
    public SceneObject weaponMesh;
    /// <summary>What it hangs from in third person.</summary>
    public Transform weaponParent;

    /// <summary>Clips of the weapon itself, by name.</summary>
    public bool useFireAnimation = true;
    public string animation = "";
    public float animationSpeed = 1;
    public bool playAnimationBackward = true;
    public bool useReloadAnimation;
    public bool useReloadOnThirdPerson = true, useReloadOnFirstPerson = true;
    public string reloadAnimationName = "";
    public float reloadAnimationSpeed;

    public bool shakeUpperBodyWhileShooting;
    public float shakeAmount, shakeSpeed;
    public bool shakeUpperBodyShootingDualWeapons;
    public float dualWeaponShakeAmount, dualWeaponShakeSpeed;

    public bool useMuzzleFlash;
    public Light muzzleFlahsLight;
    public float muzzleFlahsDuration;
    public SceneObject shootParticles;
    /// <summary>In first person the camera for weapons sees them.</summary>
    public bool setShootParticlesLayerOnFirstPerson;

    public Sound shootSoundEffect;
    /// <summary>
    /// Has to exist before InitializeAudioElements runs, which writes into this element and doesn't
    /// make one.
    /// </summary>
    public AudioElement shootAudioElement = new();
    public bool useRandomShootSound;
    public Sound[] randomShootSoundList = [];
    public Sound silencerShootEffect;
    public AudioElement silencerShootAudioElement = new();
    public Sound cockSound;
    public AudioElement cockSoundAudioElement = new();
    public Sound reloadSoundEffect;
    public AudioElement reloadAudioElement = new();
    public bool useSoundOnDrawKeepWeapon;
    public Sound drawWeaponSound, keepWeaponSound;
    public AudioElement drawWeaponAudioElement = new(), keepWeaponAudioElement = new();

    /// <summary>Each shot sounds to its end, on one of this many sources.</summary>
    public bool useSoundsPool;
    public int maxSoundsPoolAmount;
    public SceneObject weaponEffectSourcePrefab;
    public Transform weaponEffectSourceParent;

    public bool useNoise;
    public float noiseRadius, noiseExpandSpeed;
    public bool useNoiseDetection;
    public int noiseDetectionLayer;
    public float noiseDecibels = 1;
    public bool forceNoiseDetection;
    public int noiseID = -1;
    public bool useNoiseMesh = true;

    /// <summary>
    /// Takes the shell sounds from the ammunition settings too. The entries of randomShootSoundList
    /// get no element here.
    /// </summary>
    public void InitializeAudioElements()
    {
        Give(drawWeaponSound, drawWeaponAudioElement);
        Give(keepWeaponSound, keepWeaponAudioElement);
        Give(reloadSoundEffect, reloadAudioElement);
        Give(cockSound, cockSoundAudioElement);
        Give(shootSoundEffect, shootAudioElement);
        Give(impactSoundEffect, impactAudioElement);
        Give(silencerShootEffect, silencerShootAudioElement);
        // Adds without clearing: three sounds give three elements, and a second call would make
        // them six. A null sound still gets an element, which keeps the indexes of both lists
        // alike if this one began empty.
        foreach (var sound in shellDropSoundList) shellDropAudioElements.Add(new() { clip = sound });

        static void Give(Sound sound, AudioElement element)
        {
            // Without a sound the element keeps the clip that it has.
            if (sound != null) element.clip = sound;
        }
    }
}
