/*
 * Saves abilities and powers as one flat list of places, told apart by isPower, and lays them out
 * again on load. getPersistanceList writes an entry for each ability and power, and
 * loadInfoOnMainComponent looks them up by name through Find. An ability's place is the index of
 * its quick slot, whereas a power's place is its numberKey. Both directions work on the live lists
 * behind Abilities and Powers.
 */
namespace Qorvel;

/// <summary>Keeps how a player has arranged his wheels of abilities and powers, and which abilities are at hand.</summary>
public class saveWheelsInfo : saveCategory<persistanceWheelsListBySaveSlotInfo, persistanceWheelsInfo, persistanceWheelPlaceInfo>
{
    public playerAbilitiesUISystem mainPlayerAbilitiesUISystem;
    public powersListManager mainPowersListManager;

    protected override CategoryWords Words { get; } = new("Saving wheels", "Loading wheels", "Number of places: ", "Wheels Loaded in Save Number ");
    protected override bool MaySave => MayLoad;
    /// <summary>
    /// Abilities reads through the first manager and Powers through the second, neither with a null
    /// test, so both must be there.
    /// </summary>
    protected override bool MayLoad => mainPlayerAbilitiesUISystem != null && mainPowersListManager != null;

    List<abilityInfo> Abilities => mainPlayerAbilitiesUISystem.mainPlayerAbilitiesSystem.abilityInfoList;
    List<otherPowers.Powers> Powers => mainPowersListManager.powersManager.shootsettings.powersList;

    public override persistanceWheelsInfo getPersistanceList(int playerID, bool showDebugInfo) => !MayLoad ? null : new()
    {
        playerID = playerID,
        placeList =
        [
            .. Abilities.Select(ability => new persistanceWheelPlaceInfo
            {
                Name = ability.Name, isOnWheel = ability.abilityCanBeShownOnWheelSelection,
                place = mainPlayerAbilitiesUISystem.getDpadIconInfoListIndexByAbilityName(ability.Name),
            }),
            .. Powers.Select(power => new persistanceWheelPlaceInfo
            {
                Name = power.Name, isPower = true, isOnWheel = power.powerAssigned, place = power.numberKey,
            }),
        ],
    };

    public override void loadInfoOnMainComponent()
    {
        // With nothing saved, the present arrangement stays; going on would give each power the
        // number 0 and leave each quick slot empty.
        if (!isSaved) return;

        // An ability that the save doesn't know keeps its present setting.
        foreach (var ability in Abilities)
            if (Find(ability.Name, isPower: false) is { } saved) ability.abilityCanBeShownOnWheelSelection = saved.isOnWheel;
        var atHand = mainPlayerAbilitiesUISystem.dpadIconInfoList;
        for (int i = 0; i < atHand.Count; i++)
        {
            // Turns the saved places round, from ability to slot into slot to ability. If the
            // third ability was saved with place 0, slot 0 gets index 2. A place of -1 matches no
            // slot, as i starts at 0, and if two abilities share a place the earlier one wins.
            int index = Abilities.FindIndex(ability => Find(ability.Name, isPower: false) is { } saved && saved.place == i);
            // beyond the last one there is nothing
            (atHand[i].setInitialAbilityIndex, atHand[i].initialAbilityIndex) = (true, index < 0 ? Abilities.Count : index);
        }

        // what has come since takes what is free
        foreach (var power in Powers) power.numberKey = Find(power.Name, isPower: true) is { } saved ? saved.isOnWheel ? saved.place : -1 : 0;
        mainPowersListManager.keepsPlaces = true;
    }

    /// <summary>
    /// Null means that the save has no such entry. For a power that gives number 0, while one saved
    /// off the wheel gets -1 and one saved on it with place 3 gets 3.
    /// </summary>
    persistanceWheelPlaceInfo Find(string name, bool isPower) => persistanceInfoList.Find(saved => saved.isPower == isPower && saved.Name == name);
}

public class persistanceWheelsListBySaveSlotInfo : ISlotRecord<persistanceWheelsInfo>
{
    public int saveNumber;
    public List<persistanceWheelsInfo> playerWheelsList = [];

    int ISlotRecord<persistanceWheelsInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistanceWheelsInfo> ISlotRecord<persistanceWheelsInfo>.Players { get => playerWheelsList; set => playerWheelsList = value; }
}

public class persistanceWheelsInfo : IPlayerRecord<persistanceWheelPlaceInfo>
{
    public int playerID;
    public List<persistanceWheelPlaceInfo> placeList = [];

    int IPlayerRecord<persistanceWheelPlaceInfo>.ID => playerID;
    List<persistanceWheelPlaceInfo> IPlayerRecord<persistanceWheelPlaceInfo>.Entries => placeList;
}

/// <summary>Where an ability or a power is.</summary>
public class persistanceWheelPlaceInfo
{
    public string Name;
    public bool isPower, isOnWheel;
    /// <summary>A power's number on the wheel, or the quick slot that an ability lies in; -1 for none.</summary>
    public int place;
}
