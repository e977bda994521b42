namespace Qorvel;

/// <remarks>What the character gets and gives away.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Weapons are things of the inventory, and only those can be used that it has put on.</summary>
    public bool storePickedWeaponsOnInventory;
    public bool notActivateWeaponsAtStart;
    public bool canStoreAnyNumberSameWeapon = true;
    public bool setWeaponWhenPicked;
    public bool drawWeaponWhenPicked, drawPickedWeaponOnlyItNotPreviousWeaponEquipped;
    public bool changeToNextWeaponWhenEquipped, changeToNextWeaponWhenUnequipped;
    /// <summary>Carries things in the hands besides an aimed weapon.</summary>
    public bool canGrabObjectsCarryingWeapons;

    /// <summary>Weapons are made only when they are needed, from these templates.</summary>
    public bool useUsableWeaponPrefabInfoList;
    public List<usableWeaponPrefabInfo> usableWeaponPrefabInfoList = [];

    public bool weaponsCanBeStolenFromCharacter = true;
    public bool useEventOnWeaponStolen;
    public EventList eventOnWeaponStolen = new();

    // what a weapon that comes later is hung on
    public Transform rightHandTransform, leftHandTransform;
    public Transform rightHandMountPoint, leftHandMountPoint;
    public Transform temporalParentForWeapons;

    [RunTime] public bool equippingPickedWeaponActive;

    /// <summary>Makes it from its template, unless the character has it.</summary>
    public void instantiateWeaponInRunTime(string weaponName) { }
    public void addWeaponToListInRunTime(SceneObject weaponObject, bool showDebugInfo, bool addingOnRunTime, bool weaponEnabledState) { }
    public bool checkIfWeaponCanBePicked(string weaponName) => false;
    /// <returns>False if there is no room for it, or no such weapon.</returns>
    public bool pickWeapon(string weaponName) => false;
    public void enableWeaponByName(string weaponName) { }
    public IKWeaponSystem equipWeapon(string weaponName, bool initializingInventory, bool equippingDualWeapon, string rightWeaponName, string leftWeaponName) => null;
    public void unequipWeapon(string weaponName, bool unequippingDualWeapon, bool equipSingleWeaponDirectlyIfUsed) { }
    public void setEquippingPickedWeaponActiveState(bool state) => equippingPickedWeaponActive = state;

    public bool canWeaponsBeStolenFromCharacter() => weaponsCanBeStolenFromCharacter;
    public void setCanWeaponsBeStolenFromCharacter(bool state) => weaponsCanBeStolenFromCharacter = state;
    public void setCanGrabObjectsCarryingWeaponsState(bool state) => canGrabObjectsCarryingWeapons = state;
    public void setOriginalCanGrabObjectsCarryingWeaponsState() { }

    public void checkEventOnWeaponStolen()
    {
        if (useEventOnWeaponStolen) eventOnWeaponStolen.Call();
    }

    public class usableWeaponPrefabInfo
    {
        public string Name = "";
        public SceneObject usableWeaponPrefab;
    }
}
