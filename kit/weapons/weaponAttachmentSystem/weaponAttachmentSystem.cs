using Qorvel.Audio;

namespace Qorvel;

/// <summary>The attachments of one weapon, and where on it they go.</summary>
/// <remarks>What they do to the weapon is bound to their events, mostly the modifiers of <see cref="playerWeaponsManager"/>.</remarks>
public partial class weaponAttachmentSystem : Behaviour
{
    public List<attachmentPlace> attachmentInfoList = [];

    public playerWeaponsManager weaponsManager;
    public playerWeaponSystem weaponSystem;
    public IKWeaponSystem IKWeaponManager;

    public SoundSource mainAudioSource;
    public Sound removeAttachmentSound;
    public AudioElement removeAttachmentAudioElement = new();

    /// <summary>Some place of it is taken.</summary>
    [RunTime] public bool attachmentsActiveInWeapon;
    [RunTime] public bool attachmentInitialized;
    [RunTime] public float lastTimeInitializationCalled;

    bool isCarried => weaponSystem != null && weaponSystem.carryingWeapon();

    protected override void OnStart()
    {
        if (mainAudioSource == null) mainAudioSource = SceneObject.Get<SoundSource>();
        Prepare(removeAttachmentAudioElement, removeAttachmentSound);
        Prepare(startEditWeaponAudioElement, startEditWeaponSound);
        Prepare(stopEditWeaponAudioElement, stopEditWeaponSound);
        foreach (var place in attachmentInfoList)
            foreach (var one in place.attachmentPlaceInfoList) Prepare(one.selectAttachmentAudioElement, one.selectAttachmentSound);
        StartRoutine(SetUp());
    }

    // whoever edits would be left without his hands and his eyes
    protected override void OnDisable()
    {
        if (movingCamera) PutCameraBack();
        cancelWeaponAttachmentEditor();
    }

    protected override void OnDestroy() => RemoveMenu();

    void Prepare(AudioElement element, Sound sound)
    {
        if (mainAudioSource != null) (element.audioSource, element.audioSourceAssigned) = (mainAudioSource, true);
        if (sound != null) element.clip = sound;
    }

    IEnumerator<Wait> SetUp()
    {
        // a saved game tells first which there are
        const float untilLoaded = .4f;
        lastTimeInitializationCalled = Time.Now;
        yield return Wait.RealSeconds(untilLoaded);

        setAttachmentInitialState();
    }

    /// <summary>For a weapon that comes into use before it was set up.</summary>
    public void checkIfAttachmentSystemInitialized()
    {
        const float late = 1;
        if (Time.Now > lastTimeInitializationCalled + late) setAttachmentInitialState();
    }

    /// <summary>Fits what it begins with, once.</summary>
    void setAttachmentInitialState()
    {
        if (attachmentInitialized) return;

        attachmentInitialized = true;
        foreach (var place in attachmentInfoList)
        {
            bool isTaken = false;
            place.attachmentPlaceEnabled &= place.attachmentPlaceInfoList.Exists(static one => one.attachmentEnabled);
            foreach (var one in place.attachmentPlaceInfoList)
            {
                one.attachmentEnabled &= place.attachmentPlaceEnabled;
                one.attachmentActive &= one.attachmentEnabled && !isTaken;
                isTaken |= one.attachmentActive;
                if (one.attachmentEnabled && (!one.attachmentActive || one.onlyEnabledWhileCarrying && !isCarried)) TakeOff(one);
            }
        }
        // what is taken off gives the weapon back as it was, so that comes first
        foreach (var place in attachmentInfoList)
        {
            foreach (var one in place.attachmentPlaceInfoList)
                if (one.attachmentActive) PutOn(one);
            Show(place);
        }
        checkAttachmentsHUD();
    }

    public void assignWeaponToAttachment(IKWeaponSystem newWeapon)
    {
        IKWeaponManager = newWeapon;
        if (newWeapon == null)
        {
            Log.Warning(
                $"WARNING: there is no player weapon system component configured in the component IK Weapon System of the weapon called :{SceneObject?.Name}");
            return;
        }
        // each character has it on his own screen
        if (weaponsManager != newWeapon.weaponsManager) RemoveMenu();
        (weaponsManager, weaponSystem) = (newWeapon.weaponsManager, newWeapon.weaponSystemManager);
        assignWeaponAttachmentUI();
    }

    public void removeWeaponFromAttachment() => (weaponSystem, IKWeaponManager) = (null, null);

    void playSound(AudioElement element)
    {
        Qorvel_Utils.checkAudioSourcePitch(mainAudioSource);
        AudioPlayer.PlayOneShot(element, SceneObject);
    }
}
