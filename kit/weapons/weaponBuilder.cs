/*
 * Turns the weapon it sits on into a new one by exchanging parts and arms, handing over settings,
 * and registering the result under its new name. The fields are the order form: the setters fill
 * them, and buildWeapon then works through them in fixed steps, from the visible model to the name
 * and the inventory. Templates are used up by a build, and currentWeaponMesh and currentArmsModel
 * then hold what was put in, so a later build starts from there. Removing the parts that an AI
 * doesn't need is a separate call.
 */
namespace Qorvel;

/// <summary>Makes a new weapon of one that exists: with other parts, other arms, other settings and a name of its own.</summary>
public class weaponBuilder : Behaviour
{
    public string weaponName = "";
    public playerWeaponsManager mainPlayerWeaponsManager;
    public IKWeaponSystem mainIKWeaponSystem;
    public playerWeaponSystem mainPlayerWeaponSystem;
    /// <summary>What is seen of the weapon hangs from it.</summary>
    public SceneObject weaponMeshParent;

    public List<partInfo> weaponPartInfoList = [];
    public List<settingsInfo> weaponSettingsInfoList = [];
    public List<Transform> weaponPartsToMoveToNewParentList = [];
    public Transform newWeaponMeshParent;
    /// <summary>No AI needs them.</summary>
    public List<SceneObject> weaponPartsNotUsedOnAIList = [];

    public bool replaceArmsModel;
    public SceneObject currentArmsModel, newArmsModel;

    public bool createWeaponInventoryActive;
    public bool useDurability;
    public float durabilityAmount, maxDurabilityAmount, durabilityUsedOnAttack;

    public bool createWeaponAmmoInventoryActive;
    public int weaponAmmoAmountValue = 10;
    public SceneObject customAmmoMesh;
    public Texture customAmmoIcon;
    public string customAmmoDescription = "";

    /// <summary>The new weapon shares the place of this one on the body.</summary>
    [RunTime] public string previousWeaponName = "";

    /// <summary>
    /// The name and the inventory data have to be set before this, because the last steps pass them
    /// on as they are.
    /// </summary>
    public void buildWeapon()
    {
        // Done before the exchange, so that a listed piece hanging from an old part has already
        // left it.
        moveWeaponPartsToMoveToNewParent();
        adjustWeaponParts();
        checkArmsToReplace();
        adjustWeaponSettings();
        completeWeaponBuild();
        checkIfCreateInventoryWeapon();
        checkIfCreateInventoryWeaponAmmo();
        checkRemoteRegularWeaponPickupPrefab();
    }

    public void moveWeaponPartsToMoveToNewParent() => Hang(weaponPartsToMoveToNewParentList, newWeaponMeshParent);

    /// <summary>
    /// Without a parent everything stays where it is, and null entries are passed over, so callers
    /// can hand in optional fields unchecked.
    /// </summary>
    static void Hang(List<Transform> things, Transform parent)
    {
        if (parent == null) return;

        foreach (var thing in things)
            if (thing != null) thing.SetParent(parent);
    }

    public void adjustWeaponParts()
    {
        foreach (var part in weaponPartInfoList)
        {
            // the marks of the hands outlive the part that they lie on
            if (part.containsIKTransform && (part.removeWeaponPartIfNoNewMesh || part.newWeaponMesh != null))
                Hang(part.IKPositionsListOnMesh, weaponMeshParent?.Transform);
            // Removal goes before replacement: a part marked for removal gets no new mesh even if
            // one is set, and that template is dropped below.
            if (part.removeWeaponPartIfNoNewMesh) part.currentWeaponMesh = Refit.Exchange(part.currentWeaponMesh, part.extraWeaponPartMeshesList, null, null);
            else if (part.newWeaponMesh != null)
            {
                part.currentWeaponMesh = Refit.Exchange(part.currentWeaponMesh, part.extraWeaponPartMeshesList, part.newWeaponMesh, part.weaponMeshParent);
                // The marks were parked under the weapon's mesh parent before the exchange; now
                // that the new mesh exists they move on to it.
                if (part.containsIKTransform) Hang(part.IKPositionsListOnMesh, part.currentWeaponMesh.Transform);
            }
            // Clearing the template keeps a second build from exchanging the same part again.
            part.newWeaponMesh = null;

            if (part.removeWeaponPartIfNoNewMesh)
            {
                if (part.useEventOnUseWeaponPartDisabled) part.eventOnUseWeaponPartDisabled.Call();
            }
            else if (part.useEventOnUseWeaponPartEnabled) part.eventOnUseWeaponPartEnabled.Call();
        }
    }

    public void checkArmsToReplace()
    {
        if (!replaceArmsModel) return;
        if (newArmsModel == null)
        {
            // replaceArmsModel stays set here, so the exchange takes place at the next call once
            // new arms are assigned.
            Log.Warning("WARNING: no new arms were found, please, drop an arms model into the new arms field to assign it");
            return;
        }
        // The new arms are kept in a local because the IK system and the manager below both need
        // the result of the exchange, not the template.
        var arms = Refit.Exchange(currentArmsModel, [], newArmsModel, weaponMeshParent?.Transform);
        currentArmsModel = arms;
        newArmsModel = null;
        replaceArmsModel = false;
        if (mainIKWeaponSystem != null) mainIKWeaponSystem.setNewFirstPersonArms(arms);
        if (mainPlayerWeaponsManager != null) mainPlayerWeaponsManager.setWeaponPartLayerFromCameraView(arms, true);
    }

    public void adjustWeaponSettings()
    {
        // The settings are applied in list order, so if two of them touch the same value the later
        // one decides.
        foreach (var setting in weaponSettingsInfoList) setting.HandOver();
    }

    public void completeWeaponBuild()
    {
        // The weapon gets its name before the manager renews its list and looks for a pocket,
        // since the pocket is asked for by that name.
        if (mainPlayerWeaponSystem != null) mainPlayerWeaponSystem.setWeaponSystemName(weaponName);
        SceneObject.Name = weaponName;
        if (mainPlayerWeaponsManager is { } manager && manager != null)
        {
            manager.setWeaponList();
            // previousWeaponName comes from setNewWeaponName; if that was not called, it is still
            // empty unless set directly.
            manager.addWeaponToSamePocket(weaponName, previousWeaponName);
            manager.setWeaponPartLayer(weaponMeshParent);
        }
        Log.Info($"New Weapon Built: {weaponName}");
    }

    public void checkIfCreateInventoryWeapon()
    {
        // Needs both the switch and an IK weapon system; without either the build goes on and no
        // item is made.
        if (!createWeaponInventoryActive || mainIKWeaponSystem == null) return;

        Log.Info("Create inventory weapon");
        mainIKWeaponSystem.createInventoryWeaponExternally(weaponName, useDurability, durabilityAmount, maxDurabilityAmount, durabilityUsedOnAttack);
    }

    public void checkIfCreateInventoryWeaponAmmo()
    {
        // The ammunition is named after the weapon: "Rifle" gives "Rifle Ammo".
        if (createWeaponAmmoInventoryActive && mainIKWeaponSystem != null)
            mainIKWeaponSystem.createInventoryWeaponAmmoExternally($"{weaponName} Ammo", weaponAmmoAmountValue, customAmmoMesh, customAmmoIcon,
                customAmmoDescription);
    }

    public void checkRemoteRegularWeaponPickupPrefab()
    {
        // No switch governs this step: a build with an IK weapon system asks it to remove the
        // regular pickup even when no inventory item was made.
        if (mainIKWeaponSystem != null) mainIKWeaponSystem.removeWeaponRegularPickup();
    }

    public void checkWeaponsPartsToRemoveOnAI()
    {
        foreach (var part in weaponPartsNotUsedOnAIList) part.DestroyNow();
        // Emptying the list keeps a second call from destroying the same objects again.
        weaponPartsNotUsedOnAIList.Clear();
    }

    public void checkWeaponBuilder(playerWeaponsManager newManager) => mainPlayerWeaponsManager = newManager;
    /// <summary>
    /// The right side is read before anything is assigned, so the old name survives: "Rifle"
    /// renamed to "Rifle B" leaves "Rifle" as the previous one. A second call before the build
    /// would make "Rifle B" the previous name, and the pocket would be sought by that.
    /// </summary>
    public void setNewWeaponName(string newName) => (previousWeaponName, weaponName) = (weaponName, newName);
    /// <summary>What its slots show; without a picture they keep the one of the weapon that it was made of.</summary>
    public void setWeaponInventorySlotIconInEditor(Texture newIcon) => mainPlayerWeaponSystem?.setWeaponInventorySlotIcon(newIcon);
    public void setCreateWeaponInventoryActiveState(bool state) => createWeaponInventoryActive = state;
    public void setCreateWeaponAmmoInventoryActiveState(bool state) => createWeaponAmmoInventoryActive = state;
    /// <summary>
    /// The cast cuts off the fraction, so 12.9 becomes 12.
    /// </summary>
    public void setWeaponAmmoAmountValue(float newValue) => weaponAmmoAmountValue = (int)newValue;

    /// <summary>
    /// All three values are replaced together, so a null or empty argument wipes what was set
    /// before.
    /// </summary>
    public void setCustomAmmoMeshInfo(SceneObject newMesh, Texture newIcon, string newDescription)
    {
        customAmmoMesh = newMesh;
        customAmmoIcon = newIcon;
        customAmmoDescription = newDescription;
    }

    public void setWeaponDurabilityInfo(bool newUseDurability, float newAmount, float newMaxAmount, float newUsedOnAttack)
    {
        useDurability = newUseDurability;
        (durabilityAmount, maxDurabilityAmount) = (newAmount, newMaxAmount);
        durabilityUsedOnAttack = newUsedOnAttack;
    }

    public class partInfo
    {
        public string Name = "";
        /// <summary>The new weapon hasn't got this part.</summary>
        public bool removeWeaponPartIfNoNewMesh;
        /// <summary>
        /// The parent for this part's new mesh, not to be confused with the builder's field of the
        /// same name, where the marks of the hands wait.
        /// </summary>
        public Transform weaponMeshParent;
        public SceneObject currentWeaponMesh;
        /// <summary>A template; none keeps the part as it is.</summary>
        public SceneObject newWeaponMesh;
        public List<SceneObject> extraWeaponPartMeshesList = [];
        /// <summary>Hands lie on this part.</summary>
        public bool containsIKTransform;
        /// <summary>
        /// Moved only if containsIKTransform is set.
        /// </summary>
        public List<Transform> IKPositionsListOnMesh = [];
        /// <summary>
        /// At most one of the two events runs for a part in a build, depending on
        /// removeWeaponPartIfNoNewMesh.
        /// </summary>
        public bool useEventOnUseWeaponPartEnabled, useEventOnUseWeaponPartDisabled;
        public EventList eventOnUseWeaponPartEnabled = new(), eventOnUseWeaponPartDisabled = new();
    }

    /// <summary>
    /// Adds nothing of its own; HandOver, which adjustWeaponSettings calls, comes from
    /// Refit.Setting.
    /// </summary>
    public class settingsInfo : Refit.Setting;
}
