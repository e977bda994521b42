/*
 * Burns rounds and repeats a sound while a flame is on. enableWeapon and disableWeapon go through
 * setWeaponState, which switches particles, sound and events once for each change. With
 * configuredOnWeapon and a weapon, OnPhysicsStep puts the flame out when the weapon leaves the
 * hand, and takes rounds through Specials.Burn. When Burn fails, reloading blocks the flame until
 * Specials.IsReady answers true; after that it has to be enabled anew.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A flame that goes on as long as there are rounds in the magazine.</summary>
public class flamethrowerWeapon : Behaviour
{
    /// <summary>Seconds between two times that it takes rounds.</summary>
    public float useEnergyRate;
    public int amountEnergyUsed;
    public Sound soundEffect;
    public AudioElement soundEffectAudioElement = new();
    public SoundSource mainAudioSource;
    public float playSoundRate, minDelayToPlaySound;
    public bool useEventsOnWeaponStateChange;
    public EventList eventOnWeaponEnabled = new(), eventOnWeaponDisabled = new();
    /// <summary>It burns the rounds of a weapon; otherwise it never ends.</summary>
    public bool configuredOnWeapon = true;
    public playerWeaponSystem weaponManager;
    public Particles mainParticleSystem;

    [RunTime] public bool weaponEnabled;
    /// <summary>It went out for lack of rounds, and waits for new ones.</summary>
    [RunTime] public bool reloading;

    float lastTimeUsed, lastTimeSoundPlayed, lastTimeEnabled;
    bool hasSounded;

    protected override void OnStart()
    {
        if (soundEffect != null) soundEffectAudioElement.clip = soundEffect;
        if (mainAudioSource != null) soundEffectAudioElement.audioSource = mainAudioSource;
        if (!weaponEnabled) mainParticleSystem?.Stop();
    }

    protected override void OnPhysicsStep()
    {
        if (configuredOnWeapon && weaponManager != null)
        {
            if (reloading) reloading = !Specials.IsReady(weaponManager);
            if (weaponEnabled && !Specials.IsInHand(weaponManager)) disableWeapon();
            if (weaponEnabled && !Specials.Burn(weaponManager, ref lastTimeUsed, useEnergyRate, amountEnergyUsed))
            {
                disableWeapon();
                reloading = true;
            }
        }
        // The first sound waits minDelayToPlaySound after lighting, later ones playSoundRate after
        // the one before. With .2 and .5, lit at 10, it sounds on the first step after 10.2, then
        // on the first one more than .5 later.
        if (!weaponEnabled || hasSounded && Time.Now <= lastTimeSoundPlayed + playSoundRate || !hasSounded && Time.Now <= lastTimeEnabled + minDelayToPlaySound)
            return;

        (lastTimeSoundPlayed, hasSounded) = (Time.Now, true);
        AudioPlayer.PlayOneShot(soundEffectAudioElement, SceneObject);
    }

    protected override void OnDisable() => disableWeapon();

    public void enableWeapon() => setWeaponState(true);
    public void disableWeapon() => setWeaponState(false);

    public void setWeaponState(bool state)
    {
        // While reloading, a request to light becomes one to put out; putting out passes in any
        // case.
        state &= !reloading;
        // Calling this again with the same state neither restarts the delay of the sound nor
        // repeats the events.
        if (weaponEnabled == state) return;

        weaponEnabled = state;
        hasSounded = false;
        lastTimeEnabled = Time.Now;
        if (state)
        {
            if (Get<setObjectParentSystem>() is { parentTransform: null } hung) hung.setParentTransform(Specials.BearerOf(weaponManager)?.Transform.Parent);
            mainParticleSystem?.Play();
        }
        else
        {
            mainParticleSystem?.Stop();
            AudioPlayer.Stop(soundEffectAudioElement, SceneObject);
        }
        if (useEventsOnWeaponStateChange) (state ? eventOnWeaponEnabled : eventOnWeaponDisabled).Call();
    }
}
