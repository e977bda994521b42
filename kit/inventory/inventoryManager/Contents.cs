namespace Qorvel;

/// <summary>Questions about what is in the slots, always by the exact name. The first slot counts.</summary>
public partial class inventoryManager
{
    public bool existInPlayerInventoryFromName(string objectName) => getPlayerInventoryInfoByName(objectName) is not null;
    public bool inventoryContainsObject(SceneObject objectToCheck) =>
        objectToCheck != null && inventoryList.Exists(slot => slot.amount > 0 && slot.inventoryGameObject == objectToCheck);
    public inventoryInfo getPlayerInventoryInfoByName(string objectName) => inventoryList.Find(slot => slot.Name == objectName);
    public inventoryInfo getInventoryInfoByIndex(int objectIndex) => inventoryList.ElementAtOrDefault(objectIndex);
    public int getInventoryObjectIndexByName(string inventoryObjectName) => inventoryList.FindIndex(slot => slot.Name == inventoryObjectName);
    public int getInventoryObjectIndexByInventoryInfo(inventoryInfo currentObject) => inventoryList.IndexOf(currentObject);

    /// <returns>Of all slots together; -1 when there is none.</returns>
    public int getInventoryObjectAmountByName(string inventoryObjectName)
    {
        int sum = 0;
        foreach (var slot in inventoryList)
            if (slot.Name == inventoryObjectName) sum += slot.amount;
        return sum > 0 ? sum : -1;
    }

    /// <summary>Any slot that holds something; null when none does.</summary>
    public inventoryInfo getRandomInventoryInfo() => Chance.Pick(inventoryList.FindAll(slot => slot.amount > 0));

    /// <returns>"" for what is no piece of armour or clothing.</returns>
    public string getArmorClothPieceCategoryByName(string pieceName) =>
        getInventoryPrefabByName(pieceName)?.GetBelow<armorClothPickup>(inactiveToo: true)?.categoryName ?? "";

    /// <summary>Weapons that fire what lies in the inventory are told how much that is.</summary>
    public void checkIfWeaponUseAmmoFromInventory()
    {
        if (!storePickedWeaponsOnInventory) return;

        foreach (var slot in inventoryList)
            if (slot is { isWeapon: true, isMeleeWeapon: false, mainWeaponObjectInfo: { } weapon } && weapon != null
                && weapon.isWeaponUseRemainAmmoFromInventoryActive())
                weapon.setWeaponRemainAmmoAmount(Math.Max(0, getInventoryObjectAmountByName(weapon.getWeaponAmmoName())));
    }

    void LinkWeapon(inventoryInfo slot) => slot.mainWeaponObjectInfo =
        !slot.isWeapon ? null : slot.isMeleeWeapon ? mainMeleeWeaponsGrabbedManager?.getWeaponGrabbedByName(slot.Name)
            : weaponsManager?.getIKWeaponSystem(slot.Name);
}
