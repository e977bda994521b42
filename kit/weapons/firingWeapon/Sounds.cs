/*
 * Plays the sounds of shots, empty clicks and handling, and tells others of the noise. PlayShot
 * picks a source and a sound, and FreeSource keeps a growing list of sources so that shots can
 * overlap. MakeNoise is separate from what is played: it signals listeners and draws a noise mesh,
 * and a silencer stops it altogether. InitializeSounds prepares the audio elements and has to run
 * before they are played.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <remarks>What is heard of it, by players and by those who hunt.</remarks>
public abstract partial class firingWeapon
{
    public Sound outOfAmmo;
    public AudioElement outOfAmmoAudioElement = new();

    /// <summary>
    /// Silences only playSound; shots and clicks are still heard.
    /// </summary>
    [RunTime] public bool playSoundPaused;
    /// <summary>Of its shots; slower than time, they sound deeper.</summary>
    public float weaponSpeed = 1;

    protected abstract SoundSource effectsSource { get; }
    protected virtual bool isSilenced => false;

    readonly List<SoundSource> shotSources = [];
    /// <summary>
    /// The custom shot sound gives way to a silencer and to the random list. The custom impact
    /// sound is put into info as a shot is fired, so it counts from the next shot on.
    /// </summary>
    Sound customShotSound, customImpactSound;

    protected virtual void InitializeSounds()
    {
        weaponSettings.InitializeAudioElements();
        // A plain clip, if given, replaces the one in the audio element.
        if (outOfAmmo != null) outOfAmmoAudioElement.clip = outOfAmmo;
        if (weaponSettings is { useNoise: true, useNoiseMesh: true }) Qorvel_Utils.Manager<noiseMeshSystem>();
    }

    protected void PlayShot()
    {
        var source = weaponSettings.useSoundsPool ? FreeSource() : effectsSource;
        // The silencer goes first, then the random list if it has entries, then the custom sound,
        // and last the sound from the settings.
        if (isSilenced) Sound(weaponSettings.silencerShootAudioElement, weaponSettings.silencerShootEffect);
        else if (weaponSettings.useRandomShootSound && weaponSettings.randomShootSoundList.Length > 0)
            Sound(weaponSettings.shootAudioElement, Chance.Pick(weaponSettings.randomShootSoundList));
        else Sound(weaponSettings.shootAudioElement, customShotSound != null ? customShotSound : weaponSettings.shootSoundEffect);

        void Sound(AudioElement element, Sound sound)
        {
            // Without a sound the element keeps the clip it already has.
            if (sound != null) element.clip = sound;
            if (source != null)
            {
                (element.audioSource, element.audioSourceAssigned) = (source, true);
                source.Pitch = weaponSpeed;
            }
            AudioPlayer.Play(element, SceneObject);
        }
    }

    /// <summary>A source that is silent, so that each shot is heard to its end.</summary>
    SoundSource FreeSource()
    {
        // Below the limit a new source is made, even if an older one is silent. At the limit the
        // first silent one is used again. If all of them play, the limit grows by one: with 3
        // playing out of 3, it becomes 4 and a fourth is made.
        if (shotSources.Count >= weaponSettings.maxSoundsPoolAmount)
        {
            foreach (var used in shotSources)
                if (used != null && !used.IsPlaying) return used;
            weaponSettings.maxSoundsPoolAmount++;
        }
        // Without a prefab shots share the effects source, and the list gets nothing new.
        if (weaponSettings.weaponEffectSourcePrefab == null) return effectsSource;

        var made = weaponSettings.weaponEffectSourcePrefab.Clone(Transform.Position, Transform.Rotation);
        made.Transform.SetParent(weaponSettings.weaponEffectSourceParent == null ? Transform : weaponSettings.weaponEffectSourceParent);
        made.Active = true;
        var source = made.Get<SoundSource>();
        shotSources.Add(source);
        return source;
    }

    /// <returns>False if it has clicked, or fired, a moment ago.</returns>
    protected bool Click()
    {
        if (!readyToFire) return false;

        if (effectsSource != null) effectsSource.Pitch = weaponSpeed;
        AudioPlayer.PlayOneShot(outOfAmmoAudioElement, SceneObject);
        // Counts as a shot for the timing, so holding the trigger clicks no faster than the weapon
        // fires.
        lastShoot = Time.Now;
        return true;
    }

    protected void MakeNoise()
    {
        if (isSilenced || !weaponSettings.useNoise) return;

        // Noise comes from the bearer, or from the weapon itself if it has none.
        var place = (playerControllerGameObject == null ? SceneObject : playerControllerGameObject).Transform.Position;
        if (weaponSettings.useNoiseDetection)
            applyDamage.sendNoiseSignal(weaponSettings.noiseRadius, place, weaponSettings.noiseDetectionLayer, weaponSettings.noiseDecibels,
                weaponSettings.forceNoiseDetection, weaponSettings.noiseID);
        // Independent of the detection above: either can be used without the other. The mesh is
        // placed one unit higher than the noise.
        if (weaponSettings.useNoiseMesh)
            noiseMeshSystem.Instance?.addNoiseMesh(weaponSettings.noiseRadius, place + Vector3.Up, weaponSettings.noiseExpandSpeed);
    }

    public void playSound(AudioElement element)
    {
        if (!playSoundPaused) AudioPlayer.PlayOneShot(element, SceneObject);
    }

    public void pauseOrResumePlaySoundOnWeapon(bool state) => playSoundPaused = state;

    /// <summary>
    /// Overwrites the settings, unlike the custom sounds below, which leave them as they are and
    /// can be taken back.
    /// </summary>
    public void setWeaponShootSoundEffect(Sound newSound) => weaponSettings.shootSoundEffect = newSound;
    public void setWeaponImpactSoundEffect(Sound newSound) => weaponSettings.impactSoundEffect = newSound;
    /// <summary>Sounds where a shot hits, until it is called with nothing.</summary>
    public void setCustomWeaponImpactSoundEffect(Sound newSound) => customImpactSound = newSound;
    /// <summary>Sounds where a shot is fired, until it is called with nothing.</summary>
    public void setCustomImpactSoundEffect(Sound newSound) => customShotSound = newSound;
}
