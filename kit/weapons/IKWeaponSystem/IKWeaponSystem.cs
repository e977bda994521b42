namespace Qorvel;

/// <summary>Where one fire weapon sits, in every view and movement, and where the hands lie on it.</summary>
/// <remarks>Its firing component lies on an object below it.</remarks>
public partial class IKWeaponSystem : weaponObjectInfo
{
    public IKWeaponInfo thirdPersonWeaponInfo = new();
    public IKWeaponInfo firstPersonWeaponInfo = new();

    public SceneObject weaponGameObject;
    public playerWeaponSystem weaponSystemManager;
    public playerWeaponsManager weaponsManager;
    /// <summary>The character that carries it.</summary>
    public SceneObject player;

    /// <summary>What is left in the hands of whoever finds it.</summary>
    public SceneObject weaponPrefabModel, inventoryWeaponPrefabObject;
    public bool canBeDropped = true;
    public bool hideWeaponIfKeptInThirdPerson;
    public bool canUnlockCursor, canUnlockCursorOnThirdPerson, disableHUDWhenCursorUnlocked;

    /// <summary>The character has it and may use it.</summary>
    public bool weaponEnabled;
    /// <summary>It is the one that the character has chosen.</summary>
    public bool currentWeapon;

    /// <summary>Of the object that is moved about.</summary>
    [RunTime] public Transform weaponTransform;
    /// <summary>In the hands, or on its way there.</summary>
    [RunTime] public bool carrying;
    /// <summary>In the hands, and not on its way any more.</summary>
    [RunTime] public bool carryingWeapon;
    /// <summary>On its way between holster, hands and aim.</summary>
    [RunTime] public bool moving;
    /// <summary>When it was last moved, looked about with or carried along.</summary>
    [RunTime] public float lastTimeMoved;

    protected override void OnStart()
    {
        initializeComponents();
        activateWeaponUpdate();
    }

    protected override void OnFrame()
    {
        if (weaponOnRecoil && !shootAnimatorActive) MoveByRecoil();
    }

    bool brokenOff;

    protected override void OnDisable()
    {
        // its routines end with it
        brokenOff = weaponMovement is { IsRunning: true };
        stopEditAttachment();
    }

    /// <summary>Goes on where it was hidden on its way.</summary>
    protected override void OnEnable()
    {
        if (!brokenOff) return;

        brokenOff = false;
        if (drawingWeaponInProcess || holsteringWeaponInProcess)
        {
            if (inFirstPerson) drawOrKeepWeaponFirstPerson(carrying);
            else drawOrKeepWeaponThirdPerson(carrying);
            return;
        }
        stopWeaponMovement();
        resetOtherWeaponsStates();
        if (!carrying) return;

        if (inFirstPerson) aimOrDrawWeaponFirstPerson(aiming);
        else aimOrDrawWeaponThirdPerson(aiming);
    }

    /// <summary>Prepares it once; a weapon that is given out while the game runs asks for it.</summary>
    public void initializeComponents()
    {
        if (weaponTransform != null || weaponGameObject == null) return;

        weaponTransform = weaponGameObject.Transform;
        thirdPersonWeaponInfo.weapon = firstPersonWeaponInfo.weapon = weaponGameObject;
        if (weaponSystemManager != null) weaponSystemManager.initializeComponents();
        PutPosesOnPivot();
        currentHeadLookTarget = thirdPersonWeaponInfo.useWeaponRotationPoint ? thirdPersonWeaponInfo.weaponRotationPointHeadLookTarget : headLookTarget;
        setCurrentSwayInfo(true);
        thirdPersonWeaponInfo.InitializeAudioElements();
        firstPersonWeaponInfo.InitializeAudioElements();
    }

    // some ask for it before its first frame
    bool IsReady()
    {
        initializeComponents();
        return weaponTransform != null;
    }

    /// <summary>The poses between which the aim leads turn with the pivot, and keep their numbers.</summary>
    void PutPosesOnPivot()
    {
        var info = thirdPersonWeaponInfo;
        if (!info.useWeaponRotationPoint || info.weaponRotationPointHolder is not { } holder) return;

        foreach (var side in (dualWeaponInfo[])[info.rightHandDualWeaopnInfo, info.leftHandDualWeaponInfo])
            if (side is { useDualRotationPoint: true, weaponRotationPointHolder: { } ofSide }) ofSide.SetPose(Transform.Position, Transform.Rotation);
        holder.SetPose(Transform.Position, Transform.Rotation);
        foreach (var pose in (Transform[])[info.aimPosition, info.walkPosition, info.aimRecoilPosition]) pose?.SetParent(holder, keepWorldPose: false);
    }

    public void setCurrentWeaponState(bool state)
    {
        currentWeapon = state;
        if (weaponSystemManager != null) weaponSystemManager.setCurrentWeaponState(state);
        if (state && mainWeaponAttachmentSystem != null) mainWeaponAttachmentSystem.checkIfAttachmentSystemInitialized();
        if (state) return;

        IKPausedOnHandsActive = false;
        lastTimeWeaponActive = Time.Now;
    }

    public void setWeaponEnabledState(bool state)
    {
        weaponEnabled = state;
        if (weaponSystemManager != null) weaponSystemManager.checkEventsOnWeaponActivatedOrDeactivated(state);
    }

    public void setLastTimeMoved() => lastTimeMoved = Time.Now;

    public override bool isFireWeapon() => true;
    public override string getWeaponName() => getWeaponSystemName();
    public override string getAmmoText() => weaponSystemManager == null ? "" : weaponSystemManager.getCurrentAmmoText();
    public override int getProjectilesInWeaponMagazine() => getProjectilesInMagazine();
    public override string getWeaponAmmoName() => getWeaponSystemAmmoName();
    public override void setWeaponRemainAmmoAmount(int newRemainAmmoAmount) => setRemainAmmoAmount(newRemainAmmoAmount);
    public override bool isWeaponUseRemainAmmoFromInventoryActive() => isUseRemainAmmoFromInventoryActive();

    public string getWeaponSystemName() => weaponSystemManager == null ? "" : weaponSystemManager.getWeaponSystemName();
    public string getWeaponSystemAmmoName() => weaponSystemManager == null ? "" : weaponSystemManager.getWeaponSystemAmmoName();
    public int getWeaponSystemKeyNumber() => weaponSystemManager == null ? -1 : weaponSystemManager.getWeaponNumberKey();
    public int getProjectilesInMagazine() => weaponSystemManager == null ? -1 : weaponSystemManager.getProjectilesInMagazine();
    public bool isCurrentMagazineEmpty() => weaponSystemManager != null && weaponSystemManager.isCurrentMagazineEmpty();
    public bool isRemainAmmoEmpty() => weaponSystemManager != null && weaponSystemManager.isRemainAmmoEmpty();
    public bool isUseRemainAmmoFromInventoryActive() => weaponSystemManager != null && weaponSystemManager.isUseRemainAmmoFromInventoryActive();

    public void setRemainAmmoAmount(int newRemainAmmoAmount)
    {
        if (weaponSystemManager != null) weaponSystemManager.setRemainAmmoAmount(newRemainAmmoAmount);
    }

    public void setInitialProjectilesInMagazine(int newProjectilesInMagazine)
    {
        if (weaponSystemManager != null) weaponSystemManager.setInitialProjectilesInMagazine(newProjectilesInMagazine);
    }

    public void enableOrDisableWeaponMesh(bool state)
    {
        if (weaponSystemManager != null) weaponSystemManager.enableOrDisableWeaponMesh(state);
    }
}
