/*
 * Switches a lamp on and off, feeds it from the magazine of its weapon and turns it to where the
 * holder looks. isActivated is the state that counts: Switch changes it and plays the sound, and
 * ShowLight copies it to mainLight. setFlashlightState does both, while turnOn and turnOff stop
 * after Switch. OnFrame works only through a weapon: it turns the lamp, burns rounds, puts the
 * lamp out when Burn fails, and lights it again once Specials.IsReady allows.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A lamp on a weapon, whose magazine is its battery. It shines where its holder aims.</summary>
public class flashlight : Behaviour
{
    public bool flashlightEnabled = true;
    public bool infiniteEnergy;
    /// <summary>Seconds between two times that it takes rounds.</summary>
    public float useEnergyRate;
    public int amountEnergyUsed;
    /// <summary>How fast it turns to where one looks, in shares a second.</summary>
    public float lightRotationSpeed = 10;
    /// <summary>Otherwise it is just a lamp.</summary>
    public bool usedThroughWeaponSystem = true;
    public bool useHighIntentity;
    public float highIntensityAmount;

    public bool useSound;
    public Sound turnOnSound, turnOffSound;
    public AudioElement turnOnAudioElement = new(), turnOffAudioElement = new();
    public SoundSource mainAudioSource;

    /// <summary>What is left in the battery.</summary>
    public bool useFlashlightIndicatorPanel;
    public Slider mainSlider;
    public SceneObject flahslightIndicatorPanel;

    public playerWeaponSystem weaponManager;
    public SceneObject mainLight;
    public Light mainFlashlight;
    public SceneObject flashlightMeshes;

    [RunTime] public bool isActivated, usingFlashlight, flashLightInputPausedState, highIntensityActivated;
    /// <summary>It went out for lack of rounds, and comes back with new ones.</summary>
    [RunTime] public bool reloading;

    float lastTimeUsed, originalIntensity;

    /// <summary>
    /// Null without a weapon or a manager. The "is not" patterns that test it are then true, so a
    /// missing manager holds nothing back.
    /// </summary>
    playerWeaponsManager weaponsManager => weaponManager == null || weaponManager.weaponsManager == null ? null : weaponManager.weaponsManager;

    protected override void OnStart()
    {
        if (mainAudioSource == null) mainAudioSource = Get<SoundSource>();
        (turnOnAudioElement.clip, turnOffAudioElement.clip) = (turnOnSound ?? turnOnAudioElement.clip, turnOffSound ?? turnOffAudioElement.clip);
        turnOnAudioElement.audioSource = turnOffAudioElement.audioSource = mainAudioSource;
        if (weaponManager == null) weaponManager = Get<playerWeaponSystem>();
        if (mainFlashlight == null) mainFlashlight = mainLight?.Get<Light>();
        // Kept before the intensity is raised, because changeLightIntensity(false) goes back to
        // this value.
        if (mainFlashlight != null) originalIntensity = mainFlashlight.Intensity;
        if (!flashlightEnabled) enableOrDisableFlashlightMeshes(false);
        ShowLight();
    }

    protected override void OnFrame()
    {
        if (!usedThroughWeaponSystem || weaponManager == null) return;

        if (isActivated)
        {
            Point();
            if (!infiniteEnergy && !Specials.Burn(weaponManager, ref lastTimeUsed, useEnergyRate, amountEnergyUsed))
            {
                setFlashlightState(false);
                reloading = true;
            }
        }
        else if (reloading && Specials.IsReady(weaponManager))
        {
            reloading = false;
            setFlashlightState(true);
        }
        // Only the value follows each frame; the upper end of the slider is set when the indicator
        // is switched.
        if (usingFlashlight && useFlashlightIndicatorPanel && !infiniteEnergy && mainSlider != null) mainSlider.Value = weaponManager.getWeaponClipSize();
    }

    public void changeFlashLightState()
    {
        // The pause stops only this toggle; setFlashlightState, turnOn and turnOff work
        // regardless.
        if (flashLightInputPausedState) return;

        // whoever switches it off doesn't want it back
        reloading = false;
        setFlashlightState(!isActivated);
    }

    public void setFlashLightInputPausedState(bool state) => flashLightInputPausedState = state;

    public void setFlashlightState(bool state)
    {
        // Lighting needs rounds and flashlightEnabled, but putting out is never refused, so an
        // empty magazine can't keep the lamp on.
        if (state && !(checkIfEnoughBattery() && flashlightEnabled)) return;

        Switch(state);
        ShowLight();
    }

    /// <summary>Leaves the lamp itself to others.</summary>
    public void turnOn()
    {
        if (checkIfEnoughBattery() && flashlightEnabled) Switch(true);
    }

    public void turnOff() => Switch(false);

    /// <summary>
    /// A lamp with infinite energy or without the weapon system has enough in any case. Otherwise a
    /// missing weapon counts as an empty battery.
    /// </summary>
    public bool checkIfEnoughBattery() => infiniteEnergy || !usedThroughWeaponSystem || weaponManager != null && weaponManager.remainAmmoInClip();

    public void changeLightIntensity(bool state)
    {
        if (!useHighIntentity) return;

        highIntensityActivated = state;
        if (mainFlashlight != null) mainFlashlight.Intensity = state ? highIntensityAmount : originalIntensity;
    }

    public void setHighIntensity()
    {
        // With full body awareness on, the light gets stronger only while the aim input is
        // pressed; in all other cases it does so at once.
        if (!usedThroughWeaponSystem || weaponsManager is not { fullBodyAwarenessActive: true, aimModeInputPressed: false }) changeLightIntensity(true);
    }

    public void setOriginalIntensity() => changeLightIntensity(false);

    public void enableOrDisableFlashlightIndicator(bool state)
    {
        usingFlashlight = state;
        if (!useFlashlightIndicatorPanel) return;

        flahslightIndicatorPanel?.Active = state;
        if (mainSlider != null && usedThroughWeaponSystem && weaponManager != null) mainSlider.Most = weaponManager.getMagazineSize();
    }

    public void enableOrDisableFlashlightMeshes(bool state)
    {
        // Hiding works at any time, showing only with flashlightEnabled. OnStart relies on this to
        // hide the meshes of a lamp that is not enabled.
        if (flashlightMeshes != null && (flashlightEnabled || !state)) flashlightMeshes.Active = state;
    }

    void Switch(bool state)
    {
        // Without a change there is no sound, so repeated calls stay silent.
        if (isActivated == state) return;

        isActivated = state;
        if (!useSound) return;

        // The click slows down and speeds up with the time of the game.
        if (mainAudioSource != null) mainAudioSource.Pitch = Time.Scale;
        AudioPlayer.PlayOneShot(state ? turnOnAudioElement : turnOffAudioElement, SceneObject);
    }

    void ShowLight()
    {
        if (mainLight != null && mainLight.Active != isActivated) mainLight.Active = isActivated;
    }

    void Point()
    {
        if (mainLight == null) return;

        // The part of the remaining turn made in this frame: at speed 10 and .02 seconds a frame
        // it is .2, so the lamp turns fast at first and then ever slower.
        float share = Time.FrameTime * lightRotationSpeed;
        // It follows the eyes only when the weapon is aimed in third person or carried in first
        // person, and neither its attachments are being edited nor its IK is moving.
        bool isPointed = weaponManager is { aimingInThirdPerson: true } or { carryingWeaponInFirstPerson: true }
            && weaponsManager is not { editingWeaponAttachments: true } && weaponManager.getIKWeaponSystem() is not { moving: true };
        // Without eyes, or when not pointed, it turns back to no local rotation, in line with its
        // parent.
        if (isPointed && Specials.EyesOf(weaponManager) is { } eyes)
            mainLight.Transform.Rotation = Quaternion.Blend(mainLight.Transform.Rotation, eyes.Rotation, share);
        else mainLight.Transform.LocalRotation = Quaternion.Blend(mainLight.Transform.LocalRotation, Quaternion.Identity, share);
    }
}
