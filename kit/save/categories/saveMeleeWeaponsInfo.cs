namespace Qorvel;

/// <summary>Keeps which melee weapons a player carries. Those that lie in his bag are kept with it.</summary>
public class saveMeleeWeaponsInfo : saveCategory<persistanceMeleeWeaponListBySaveSlotInfo, persistanceMeleeWeaponInfo, persistanceMeleeInfo>
{
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;

    protected override CategoryWords Words { get; } = new("Saving melee weapons", "Loading melee weapons", "Number of Melee Weapons: ",
        "Melee Weapons Loaded in Save Number ");

    protected override bool MaySave => MayLoad && mainMeleeWeaponsGrabbedManager.saveCurrentMeleeWeaponListToSaveFile;
    protected override bool MayLoad => mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerEnabled: true, storePickedWeaponsOnInventory: false };

    public override persistanceMeleeWeaponInfo getPersistanceList(int playerID, bool showDebugInfo)
    {
        var carries = mainMeleeWeaponsGrabbedManager;
        if (carries is null) return null;

        return new()
        {
            playerID = playerID,
            meleeList = carries.meleeWeaponGrabbedInfoList.FindAll(weapon => weapon.carryingWeapon).ConvertAll(weapon => new persistanceMeleeInfo
            {
                Name = weapon.Name, weaponActiveIndex = weapon.weaponPrefabIndex,
                isCurrentWeapon = weapon == carries.meleeWeaponGrabbedInfoList.ElementAtOrDefault(carries.currentWeaponIndex),
                isInHands = weapon.isCurrentWeapon, durabilityAmount = carries.getDurabilityAmountStateOnObjectByName(weapon.Name),
            }),
        };
    }

    /// <summary>They are made as the character begins.</summary>
    public override void loadInfoOnMainComponent()
    {
        var carries = mainMeleeWeaponsGrabbedManager;
        if (carries is null) return;

        carries.isLoadingGame = isSaved;
        if (!isSaved) return;

        carries.meleeWeaponGrabbedInfoList.Clear();
        foreach (var saved in persistanceInfoList)
        {
            if (Recalled.Find(carries.meleeWeaponPrefabInfoList, saved.weaponActiveIndex, saved.Name, kind => kind.Name) is not { } kind) continue;

            if (saved.isCurrentWeapon) (carries.currentWeaponIndex, carries.drawsAsSaved) = (carries.meleeWeaponGrabbedInfoList.Count, saved.isInHands);
            carries.meleeWeaponGrabbedInfoList.Add(
                new() { Name = kind.Name, weaponPrefabIndex = kind.weaponPrefabIndex, savedDurability = saved.durabilityAmount });
        }
    }
}

public class persistanceMeleeWeaponListBySaveSlotInfo : ISlotRecord<persistanceMeleeWeaponInfo>
{
    public int saveNumber;
    public List<persistanceMeleeWeaponInfo> meleeWeaponList = [];

    int ISlotRecord<persistanceMeleeWeaponInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistanceMeleeWeaponInfo> ISlotRecord<persistanceMeleeWeaponInfo>.Players { get => meleeWeaponList; set => meleeWeaponList = value; }
}

public class persistanceMeleeWeaponInfo : IPlayerRecord<persistanceMeleeInfo>
{
    public int playerID;
    public List<persistanceMeleeInfo> meleeList = [];

    int IPlayerRecord<persistanceMeleeInfo>.ID => playerID;
    List<persistanceMeleeInfo> IPlayerRecord<persistanceMeleeInfo>.Entries => meleeList;
}

public class persistanceMeleeInfo
{
    /// <summary>Its place among all that can be carried.</summary>
    public int weaponActiveIndex;
    public bool isCurrentWeapon;
    public string Name;
    public bool isInHands;
    /// <summary>-1 for one that doesn't wear.</summary>
    public float durabilityAmount = -1;
}
