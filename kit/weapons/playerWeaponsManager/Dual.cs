namespace Qorvel;

/// <remarks>A weapon in each hand.</remarks>
public partial class playerWeaponsManager
{
    public bool activateDualWeaponsEnabled = true;
    /// <summary>The key for the left one fires both.</summary>
    public bool shootDualWeaponsWithSingleInputEnabled;
    /// <summary>The key for the right one aims.</summary>
    public bool aimDualWeaponsWithRightShootInputEnabled;
    /// <summary>Which of them stays when the pair is split.</summary>
    public bool setRightWeaponAsCurrentSingleWeapon = true;

    [RunTime] public bool usingDualWeapon, usingDualWeaponsPreviously;
    [RunTime] public bool changingDualWeapon, changingSingleWeapon;
    [RunTime] public IKWeaponSystem currentRightIKWeapon, currentLeftIkWeapon;
    [RunTime] public playerWeaponSystem currentRightWeaponSystem, currentLeftWeaponSystem;
    [RunTime] public string currentRighWeaponName = "", currentLeftWeaponName = "";

    /// <summary>Chosen in the inventory, the pair comes also to who can't move just now.</summary>
    [RunTime] public bool equippingDualWeaponsFromInventoryMenu;
    /// <summary>What was in the other hand when the inventory took one of the pair; "" for nothing.</summary>
    [RunTime] public string weaponNameToEquipAfterRemovingDualWeapon = "";

    public void changeDualWeapons(string rightWeaponName, string leftWeaponName) { }
    /// <summary>Shows the pair among the things at hand.</summary>
    public void updateWeaponSlotInfo() { }
    public void changeSingleWeapon(string singleWeaponName) { }
    public void keepDualWeapons() { }
    public void drawDualWeapons() { }
    public void separateDualWeapons() { }
    public void keepDualWeaponAndDrawSingle(bool drawRightWeaponActive) { }
    public void drawDualWeaponsIfNotCarryingWeapons() { }
    public void inputDrawRightWeapon() { }
    public void inputDrawLeftWeapon() { }
    public void inputKeepDualWeapons() { }
    public void disableCurrentDualWeapon() { }
    public bool dropCurrentDualWeapon(IKWeaponSystem weapon, bool ignoreRagdollCollision, bool checkChangeToNextWeapon) => false;
    public void removeWeaponConfiguredAsDualWeaponState(int numberKey) { }
    public void setUsingDualWeaponsState(bool state) => usingDualWeapon = state;
    public bool isUsingDualWeapons() => usingDualWeapon;
    /// <summary>Takes the other one again, once the inventory has put one of the pair away.</summary>
    public void checkEquipSingleWeaponAfterRemovingDualWeapon()
    {
        string name = weaponNameToEquipAfterRemovingDualWeapon;
        weaponNameToEquipAfterRemovingDualWeapon = "";
        if (name != "") playerInventoryManager?.equipObjectByNameWithoutCheckIfEquipped(name);
    }
}
