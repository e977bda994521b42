namespace Qorvel;

/// <remarks>The shields that the character has. Its attack component puts them on the arm and on the back.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    public List<shieldPrefabInfo> shieldPrefabInfoList = [];
    public List<shieldGrabbedInfo> shieldGrabbedInfoList = [];

    [RunTime] public shieldGrabbedInfo currentShieldGrabbedInfo;

    /// <summary>Makes a shield the current one.</summary>
    /// <param name="state">Whether it is put on.</param>
    public bool setShieldActiveState(bool state, string shieldName)
    {
        var kind = shieldPrefabInfoList.Find(shield => shield.Name == shieldName);
        var shield = KnownShield(shieldName);
        if (shield is null && (kind is null || (shield = MakeShield(kind)) is null)) return false;

        foreach (var other in shieldGrabbedInfoList)
            if (other != shield && other.isCurrentShield)
            {
                TellOfShield(other, false);
                other.isCurrentShield = false;
                other.shieldStored?.Active = false;
            }
        currentShieldGrabbedInfo = shield;
        if (!shield.isCurrentShield) TellOfShield(shield, state);
        shield.isCurrentShield = shield.carryingShield = true;
        shield.shieldStored?.Active = state;

        if (Attacks is not { } attacks) return true;

        attacks.setShieldInfo(shield.Name, shield.shieldStored, kind?.shieldHandMountPointTransformReference, kind?.shieldBackMountPointTransformReference,
            shield.shieldCarriedOnRightArm, state);
        attacks.setShieldActiveState(state);
        if (state && shield.mainMeleeShieldObjectSystem is { } own)
            attacks.setShieldProtectionValues(own.blockDamageProtectionAmount, own.reducedBlockDamageProtectionAmount, own.useMaxBlockRangeAngle,
                own.maxBlockRangeAngle);
        return true;
    }

    public bool equipShield(string shieldName) => setShieldActiveState(true, shieldName);

    public bool unequipeShield(string shieldName)
    {
        if (!setShieldActiveState(false, shieldName)) return false;

        var shield = KnownShield(shieldName);
        shield.shieldStored?.Active = false;
        shield.isCurrentShield = shield.carryingShield = false;
        if (Made(getEmptyWeaponToUseOnlyShield()) is not { } grip) return true;

        // without the shield there is nothing left to hold
        LetGo(grip.weaponStored);
        grip.weaponStored.Active = grip.isCurrentWeapon = grip.carryingWeapon = false;
        return true;
    }

    public void toggleDrawOrSheatheShield(string shieldName)
    {
        bool isInUse = KnownShield(shieldName) is { isCurrentShield: true } && Attacks is { shieldActive: true };
        if (!isInUse) currentMeleeWeaponSheathedOrCarried = false;
        drawOrSheatheShield(!isInUse, shieldName);
    }

    public void drawOrSheatheShield(bool state, string shieldName)
    {
        setShieldActiveState(true, shieldName);
        if (Attacks is not { } attacks) return;

        attacks.drawOrSheatheShield(state);
        if (!state) attacks.setShieldActiveFieldValueDirectly(false);
        else if (attacks is { carryingShield: true, shieldActive: false }) attacks.setShieldParentState(false);
    }

    /// <summary>Whoever has no shield puts on the one that he has just picked up.</summary>
    public void checkEquipShieldIfNotCarryingPreviously()
    {
        if (Attacks is not { carryingShield: false } attacks || mainInventoryManager == null
            || !meleeWeaponsGrabbedManagerActive && !attacks.shieldCanBeUsedWithoutMeleeWeapon) return;

        string picked = mainInventoryManager.getLastInventoryObjectPickedName();
        if (shieldPrefabInfoList.Find(shield => shield.Name == picked) is { equipShieldWhenPickedIfNotShieldEquippedPrevioulsy: true })
            mainInventoryManager.equipObjectByName(picked);
    }

    public string getCurrentShieldName() => shieldGrabbedInfoList.Find(shield => shield.isCurrentShield)?.Name ?? "";

    public bool checkIfHideShieldMeshWhenNotUsedByName(string shieldName) =>
        KnownShield(shieldName) is { carryingShield: true } shield && shield.shieldStored != null
            && checkIfHideWeaponMeshWhenNotUsed(shield.hideWeaponMeshWhenNotUsed);

    public void enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBody(bool state) => ShowShields(state, ignoresHiding: true);
    public void enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) => ShowShields(state, ignoresHiding: false);

    /// <returns>Whether the blow broke it.</returns>
    public bool checkDurabilityOnBlockWithShield(float extraMultiplier) =>
        currentShieldGrabbedInfo?.mainMeleeShieldObjectSystem?.checkDurabilityOnBlockWithShield(extraMultiplier) ?? false;
    public void initializeDurabilityValueOnShield(float newAmount, string shieldName, int currentObjectIndex) =>
        WearingShield(shieldName)?.initializeDurabilityValue(newAmount, currentObjectIndex);
    public void setInventoryObjectIndexOnShield(string shieldName, int currentObjectIndex) =>
        WearingShield(shieldName)?.setInventoryObjectIndex(currentObjectIndex);
    public void repairObjectShieldFully(string shieldName) => WearingShield(shieldName)?.repairObjectFully();
    /// <returns>-1 for a shield that isn't carried.</returns>
    public float getDurabilityAmountStateOnObjectShieldByName(string shieldName) => WearingShield(shieldName)?.getDurabilityAmount() ?? -1;

    public void breakFullDurabilityOnCurrentShield()
    {
        if (characterIsCarryingWeapon() && currentShieldGrabbedInfo is { } shield) WearingShield(shield.Name)?.breakFullDurabilityOnCurrentWeapon();
    }

    public void addNewMeleeShieldPrefab(SceneObject shieldObject, string shieldName)
    {
        if (shieldObject == null) return;

        if (shieldPrefabInfoList.Find(shield => shield.Name == shieldName) is { } known)
        {
            if (known.shieldPrefab == null) known.shieldPrefab = shieldObject;
            return;
        }

        var first = shieldPrefabInfoList.ElementAtOrDefault(0);
        shieldPrefabInfoList.Add(new()
        {
            Name = shieldName, shieldPrefab = shieldObject, shieldPrefabIndex = shieldPrefabInfoList.Count,
            shieldHandMountPointTransformReference = first?.shieldHandMountPointTransformReference,
            shieldBackMountPointTransformReference = first?.shieldBackMountPointTransformReference,
        });
    }

    public void removeMeleeShieldPrefab(string shieldName)
    {
        if (shieldPrefabInfoList.Find(shield => shield.Name == shieldName) is not { } kind) return;

        shieldPrefabInfoList.Remove(kind);
        for (int i = 0; i < shieldPrefabInfoList.Count; i++) shieldPrefabInfoList[i].shieldPrefabIndex = i;
    }

    public bool checkIfMeleeShieldExists(string shieldName) => shieldPrefabInfoList.Exists(shield => shield.Name == shieldName);

    shieldGrabbedInfo KnownShield(string shieldName) => shieldGrabbedInfoList.Find(shield => shield.Name == shieldName);

    meleeShieldObjectSystem WearingShield(string shieldName) => Attacks is { checkDurabilityOnBlockEnabled: true }
        ? shieldGrabbedInfoList.Find(shield => shield.Name == shieldName && shield.shieldStored != null)?.mainMeleeShieldObjectSystem : null;

    shieldGrabbedInfo MakeShield(shieldPrefabInfo kind)
    {
        if (kind.shieldPrefab == null) return null;

        var made = kind.shieldPrefab.Clone(outOfSight, Quaternion.Identity);
        var own = Part<meleeShieldObjectSystem>(made);
        own?.setCurrentCharacter(playerGameObject);
        shieldGrabbedInfo shield = new()
        {
            Name = kind.Name, shieldInstantiated = true, shieldStored = made, shieldPrefabIndex = kind.shieldPrefabIndex,
            mainMeleeShieldObjectSystem = own, mainMeleeShieldObjectSystemLocated = own != null,
            shieldCarriedOnRightArm = own is { shieldCarriedOnRightArm: true },
            hideWeaponMeshWhenNotUsed = own != null && checkIfHideWeaponMeshWhenNotUsed(own.hideWeaponMeshWhenNotUsed),
            equipShieldWhenPickedIfNotShieldEquippedPrevioulsy = kind.equipShieldWhenPickedIfNotShieldEquippedPrevioulsy,
        };
        shieldGrabbedInfoList.Add(shield);
        return shield;
    }

    /// <summary>On the body is only the current one; the others are in the bag.</summary>
    void ShowShields(bool state, bool ignoresHiding)
    {
        Log.If(showDebugPrint, state.ToString());
        foreach (var shield in shieldGrabbedInfoList)
            if (!state) shield.shieldStored?.Active = false;
            else if (shield is { isCurrentShield: true, carryingShield: true })
                shield.shieldStored?.Active = ignoresHiding || !checkIfHideWeaponMeshWhenNotUsed(shield.hideWeaponMeshWhenNotUsed);
    }

    static void TellOfShield(shieldGrabbedInfo shield, bool isEquipped)
    {
        if (shield.useEventsOnEquipShieldChangeState) (isEquipped ? shield.eventOnEquipShield : shield.eventOnUnequippShield).Call();
    }

    /// <summary>A shield that can be carried.</summary>
    public class shieldPrefabInfo
    {
        public string Name = "";
        public SceneObject shieldPrefab;
        /// <summary>How it sits on the arm and on the back.</summary>
        public Transform shieldHandMountPointTransformReference, shieldBackMountPointTransformReference;
        public int shieldPrefabIndex;
        public bool equipShieldWhenPickedIfNotShieldEquippedPrevioulsy;
    }

    /// <summary>A shield that is carried.</summary>
    public class shieldGrabbedInfo
    {
        public string Name = "";
        public bool shieldInstantiated;
        public SceneObject shieldStored;
        public bool isCurrentShield;
        public bool carryingShield;
        public int shieldPrefabIndex;
        public bool hideWeaponMeshWhenNotUsed;
        public bool shieldCarriedOnRightArm;
        public meleeShieldObjectSystem mainMeleeShieldObjectSystem;
        public bool mainMeleeShieldObjectSystemLocated;
        public bool equipShieldWhenPickedIfNotShieldEquippedPrevioulsy;
        public bool useEventsOnEquipShieldChangeState;
        public EventList eventOnEquipShield = new(), eventOnUnequippShield = new();
    }
}
