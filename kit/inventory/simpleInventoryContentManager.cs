namespace Qorvel;

/// <summary>Tells in a short list what a character has, and gives him one to begin with.</summary>
public class simpleInventoryContentManager : Behaviour
{
    public bool setInitialInventoryListEnabled;
    public List<simpleInventoryInfo> simpleInventoryInfoList = [];
    public inventoryManager mainInventoryManager;
    public playerWeaponsManager mainPlayerWeaponsManager;

    /// <summary>The fire weapon in hand.</summary>
    [RunTime] public simpleInventoryInfo currentWeaponInfo;
    /// <summary>What the character has, as an inventory would begin with it.</summary>
    [RunTime] public List<inventoryListElement> inventoryListManagerList = [];

    public bool currentWeaponInfoAssigned => currentWeaponInfo is not null;

    protected override void OnCreate()
    {
        if (!setInitialInventoryListEnabled || mainInventoryManager == null) return;

        foreach (var entry in simpleInventoryInfoList)
            if (entry.addInventoryObject && mainInventoryManager.getInventoryInfoByName(entry.Name) is { } record)
                inventoryListManagerList.Add(Describe(record, entry.amount, entry.isEquipped, entry.projectilesInMagazine));
        if (inventoryListManagerList.Count > 0) mainInventoryManager.setNewInventoryListManagerList([.. inventoryListManagerList]);
    }

    /// <summary>Writes <see cref="inventoryListManagerList"/> anew.</summary>
    public void getCurrentInventoryList() => inventoryListManagerList = Held.ConvertAll(slot => Describe(slot, slot.amount, slot.isEquipped, Rounds(slot)));

    /// <summary>Writes <see cref="simpleInventoryInfoList"/> anew.</summary>
    public void updateCurrentSimpleInventoryList() =>
        setCurrentWeaponObject(mainPlayerWeaponsManager == null ? "" : mainPlayerWeaponsManager.currentWeaponName);

    public void setCurrentWeaponObject(string weaponName)
    {
        simpleInventoryInfoList = Held.ConvertAll(slot => new simpleInventoryInfo
        {
            Name = slot.Name, amount = slot.amount, isEquipped = slot.isEquipped, projectilesInMagazine = Rounds(slot),
            isCurrentWeapon = slot.Name == weaponName,
        });
        currentWeaponInfo = simpleInventoryInfoList.FindLast(entry => entry.isCurrentWeapon);
    }

    public void updateCurrentWeaponRemainMagazine(int newAmount)
    {
        if (currentWeaponInfo is not null) currentWeaponInfo.projectilesInMagazine = newAmount;
    }

    public void updateSimpleInventoryObjectInfo(string objectName, int newAmount)
    {
        if (simpleInventoryInfoList.Find(entry => entry.Name == objectName) is { } known) known.amount = newAmount;
    }

    /// <param name="ammoList">For each entry of the short list, as far as it goes.</param>
    public void setCurrentAmmoValues(List<int> ammoList)
    {
        for (int i = 0; i < simpleInventoryInfoList.Count && i < ammoList.Count; i++) SetAmmo(i, ammoList[i], adds: false);
        updateCurrentSimpleInventoryList();
    }

    public void setCurrentAmmoValuesOnWeapon(int weaponIndex, int newAmount)
    {
        if (SetAmmo(weaponIndex, newAmount, adds: false)) updateCurrentSimpleInventoryList();
    }

    public void addAmmoToWeapon(int weaponIndex, int newAmount)
    {
        if (SetAmmo(weaponIndex, newAmount, adds: true)) updateCurrentSimpleInventoryList();
    }

    List<inventoryInfo> Held => mainInventoryManager == null ? [] : mainInventoryManager.getInventoryList().FindAll(slot => slot.amount > 0);

    /// <summary>Changes what the character has for a weapon, if he has any.</summary>
    bool SetAmmo(int index, int amount, bool adds)
    {
        if (mainInventoryManager == null || mainPlayerWeaponsManager == null || simpleInventoryInfoList.ElementAtOrDefault(index) is not { } entry)
            return false;
        if (mainPlayerWeaponsManager.getWeaponSystemByName(entry.Name) is not { } weapon || weapon == null) return false;

        string ammo = weapon.getWeaponSystemAmmoName();
        int held = mainInventoryManager.getInventoryObjectAmountByName(ammo), more = adds ? amount : Math.Max(0, amount) - held;
        if (held < 1) return true;

        // only the difference moves, so nothing is lost when the bag takes no more
        if (more > 0) mainInventoryManager.addObjectAmountToInventoryByName(ammo, more);
        else if (more < 0) mainInventoryManager.removeObjectAmountFromInventoryByName(ammo, Math.Min(held, -more));
        mainPlayerWeaponsManager.setWeaponRemainAmmoFromInventory(weapon);
        mainPlayerWeaponsManager.checkToUpdateInventoryWeaponAmmoTextByWeaponNumberKey(weapon.getWeaponNumberKey());
        return true;
    }

    static int Rounds(inventoryInfo slot) =>
        slot is { isWeapon: true, isMeleeWeapon: false, mainWeaponObjectInfo: { } weapon } && weapon != null ? weapon.getProjectilesInWeaponMagazine() : -1;

    static inventoryListElement Describe(inventoryInfo record, int amount, bool isEquipped, int rounds) => new()
    {
        Name = record.Name, inventoryObjectName = record.Name, infiniteAmount = record.infiniteAmount, categoryIndex = record.categoryIndex,
        elementIndex = record.elementIndex, useDurability = record.useDurability, quickAccessSlotIndex = record.quickAccessSlotIndex,
        objectIsBroken = record.objectIsBroken, durabilityAmount = record.durabilityAmount, maxDurabilityAmount = record.maxDurabilityAmount,
        isWeapon = record.isWeapon, isMeleeWeapon = record.isMeleeWeapon,
        amount = amount, isEquipped = isEquipped, projectilesInMagazine = record is { isWeapon: true, isMeleeWeapon: false } ? rounds : -1,
    };

    public class simpleInventoryInfo
    {
        public string Name = "";
        public int amount;
        public bool isEquipped;
        /// <summary>The character has it; else it is only a note.</summary>
        public bool addInventoryObject = true;
        /// <summary>-1 for none.</summary>
        public int projectilesInMagazine = -1;
        public bool isCurrentWeapon;
    }
}
