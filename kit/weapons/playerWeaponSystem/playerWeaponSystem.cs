namespace Qorvel;

/// <summary>Fires one weapon that a character carries, and knows its rounds.</summary>
/// <remarks>It reads no keys: its character's <see cref="playerWeaponsManager"/> tells it what to do, and the
/// <see cref="IKWeaponSystem"/> above it where it is.</remarks>
public partial class playerWeaponSystem : firingWeapon
{
    // found on the weapon, where they are empty
    public IKWeaponSystem IKWeaponManager;
    public playerWeaponsManager weaponsManager;
    public SoundSource weaponEffectsSource;

    /// <summary>Hangs from this bone of whoever gets it, and not from what he has for all weapons.</summary>
    public bool useHumanBodyBonesEnum;
    public Bone weaponParentBone;

    /// <summary>It is the one that its character has chosen.</summary>
    [RunTime] public bool currentWeapon;
    [RunTime] public bool fullBodyAwarenessActive;
    /// <summary>What it hung from at first.</summary>
    [RunTime] public Transform originalParent;

    weaponInfo configured;
    float lastTimeWeaponActive;

    protected override playerWeaponsManager manager => weaponsManager == null ? null : weaponsManager;
    protected override Transform eyes => manager?.mainCameraTransform;
    protected override Collider ownBody => manager?.mainCollider;
    protected override SoundSource effectsSource => weaponEffectsSource;
    protected override int layers => manager is { useCustomLayerToCheck: true } ? manager.customLayerToCheck : layer;
    playerController character => manager?.playerManager;
    /// <summary>The camera looks from where the eyes are.</summary>
    bool seenFromWithin => firstPerson || fullBodyAwarenessActive;

    protected override void OnStart() => initializeComponents();

    /// <summary>Prepares it once; whoever needs it before its first frame may ask for it.</summary>
    public void initializeComponents()
    {
        if (configured is not null) return;

        getWeaponComponents();
        InitializeSounds();
        setAmmoValues();
        KeepOriginals();
        HangOnBody();
        enableHUD(false);
    }

    /// <summary>Finds what belongs to it, for a weapon that is given to a character.</summary>
    public void getWeaponComponents()
    {
        if (IKWeaponManager == null) IKWeaponManager = SceneObject.GetAbove<IKWeaponSystem>();
        // it may have changed hands
        if (IKWeaponManager != null && IKWeaponManager.weaponsManager != null) weaponsManager = IKWeaponManager.weaponsManager;
        if (character != null) playerControllerGameObject = character.SceneObject;
        if (weaponEffectsSource == null) weaponEffectsSource = SceneObject.Get<SoundSource>();
        if (weaponAnimation == null) weaponAnimation = SceneObject.GetBelow<ClipPlayer>(inactiveToo: true);
        if (parable == null) parable = SceneObject.GetBelow<launchTrayectory>(inactiveToo: true);
    }

    // where it is put away is measured from the part of the body that it hangs from
    void HangOnBody()
    {
        originalParent = Transform.Parent;
        if (weaponSettings.weaponParent == null) return;

        if (!firstPerson) Transform.SetParent(weaponSettings.weaponParent);
        if (IKWeaponManager == null) return;

        SceneObject holder = new(weaponSettings.Name + " Keep Positions Parent");
        weaponSettings.weaponParent.SceneObject.Add(holder);
        var poses = IKWeaponManager.thirdPersonWeaponInfo;
        foreach (var keepPosition in (Transform[])[poses.keepPosition, poses.rightHandDualWeaopnInfo.keepPosition, poses.leftHandDualWeaponInfo.keepPosition])
            if (keepPosition != null) keepPosition.SetParent(holder.Transform, keepWorldPose: false);
    }

    protected override void OnFrame() => DarkenMuzzle();

    /// <summary>What goes on after each physics step while it is in use.</summary>
    void updateWeaponState()
    {
        CheckShells();
        if (aimingInThirdPerson || carryingWeaponInFirstPerson)
        {
            if (!reloading) CheckClip();
            MarkTargets();
            GoOnWithBurst();
        }
        else
        {
            // it doesn't go on by itself once it is raised again
            shootingBurst = false;
            ForgetTargets();
        }
        RemoveOldShells();
    }

    protected override void OnDisable()
    {
        // its routines end with it, and nothing may be left half done
        reloading = shootingBurst = false;
        ForgetTargets();
        placeMagazineInPlayerHand(false);
        DarkenMuzzle(atOnce: true);
    }

    public void setCharacter(SceneObject newCharacter, SceneObject newCharacterCamera) =>
        (playerControllerGameObject, playerCameraGameObject) = (newCharacter, newCharacterCamera);

    public void setWeaponParent(Transform newParent, Animator characterAnimator) =>
        weaponSettings.weaponParent = useHumanBodyBonesEnum && characterAnimator != null ? characterAnimator.GetBone(weaponParentBone) : newParent;

    public int getWeaponNumberKey() => weaponSettings.numberKey;
    public int getOriginalWeaponNumberKey() => original.numberKey;
    public void setNumberKey(int newNumberKey) => weaponSettings.numberKey = newNumberKey;
    public playerWeaponsManager getPlayerWeaponsManger() => weaponsManager;
    public IKWeaponSystem getIKWeaponSystem() => IKWeaponManager;

    public void setWeaponSystemName(string newName) => weaponSettings.Name = newName;
    public Texture getWeaponIcon() => weaponSettings.weaponIcon;
    public Texture getWeaponInventorySlotIcon() => weaponSettings.weaponInventorySlotIcon;

    public void setWeaponInventorySlotIcon(Texture newIcon)
    {
        if (newIcon != null) weaponSettings.weaponInventorySlotIcon = newIcon;
    }

    public void enableOrDisableWeaponMesh(bool state)
    {
        weaponSettings.weaponMesh?.Active = state;
    }

    public void resetWeaponMeshTransform()
    {
        if (weaponSettings.weaponMesh != null) weaponSettings.weaponMesh.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }
}
