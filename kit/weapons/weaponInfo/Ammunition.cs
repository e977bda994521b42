using Qorvel.Audio;

namespace Qorvel;

/// <remarks>Its rounds, magazines and shells. Times in seconds.</remarks>
public partial class weaponInfo
{
    public bool weaponUsesAmmo = true;
    /// <summary>Rounds that are in the magazine.</summary>
    public int clipSize;
    /// <summary>Rounds that fit into the magazine; 0 for as many as are in it.</summary>
    public int ammoPerClip;
    public bool startWithEmptyClip;
    /// <summary>Rounds besides.</summary>
    public int remainAmmo;
    public bool infiniteAmmo;
    public bool useRemainAmmoFromInventory;
    /// <summary>What its rounds are called in an inventory.</summary>
    public string ammoName = "";
    public bool useAmmoLimit;
    public int ammoLimit;
    /// <summary>The rounds besides, together with all that pickups on their way have promised.</summary>
    [RunTime] public int auxRemainAmmo;

    public bool autoReloadWhenClipEmpty = true;
    /// <summary>What is left in the magazine is lost.</summary>
    public bool removePreviousAmmoOnClip;
    public bool ignoreAnyWaitTimeOnReload;
    public float reloadTimeThirdPerson = 1, reloadTimeFirstPerson = 1;
    /// <summary>Before the hands begin.</summary>
    public bool useReloadDelayThirdPerson, useReloadDelayFirstPerson;
    public float reloadDelayThirdPerson, reloadDelayFirstPerson;
    /// <summary>Before anything begins.</summary>
    public bool usePreReloadDelayThirdPerson, usePreReloadDelayFirstPerson;
    public float preReloadDelayThirdPerson, preReloadDelayFirstPerson;

    public bool dropClipWhenReload;
    public bool dropClipWhenReloadThirdPerson = true, dropClipWhenReloadFirstPerson = true;
    public float delayDropClipWhenReloadThirdPerson, delayDropClipWhenReloadFirstPerson;
    public Transform positionToDropClip;
    public SceneObject clipModel;
    public Transform magazineInHandTransform;
    public SceneObject magazineInHandGameObject;

    public bool useShellOnWeaponShootEnabled = true;
    public SceneObject shell;
    /// <summary>Each shot throws one out of each of them, to its right.</summary>
    public List<Transform> shellPosition = [];
    public float shellEjectionForce = 100;
    public List<Sound> shellDropSoundList = [];
    [RunTime] public List<AudioElement> shellDropAudioElements = [];
    public bool useShellDelay;
    public float shellDelayThirdPerson, shellDelayFirsPerson;
    public bool createShellsOnReload;
    public float createShellsOnReloadDelayThirdPerson, createShellsOnReloadDelayFirstPerson;
    public bool checkToCreateShellsIfNoRemainAmmo;
    public bool removeDroppedShellsAfterTime = true;
    public int maxAmountOfShellsBeforeRemoveThem = 15;
}
