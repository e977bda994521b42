/*
 * Copies the travel stations that a travelStationUISystem lists as found into plain records, and
 * puts them back on load. getPersistanceList reads the list out, while loadInfoOnMainComponent
 * resets the system and refills its list from persistanceInfoList. The records nest: a slot holds
 * players, a player holds stations, and a station is two numbers. Slot and player records show
 * their fields through ISlotRecord and IPlayerRecord, so the fields can keep their own names.
 */
namespace Qorvel;

/// <summary>Keeps which travel stations the player has found.</summary>
public class saveTravelStationInfo : saveCategory<persistanceTravelStationListBySaveSlotInfo, persistancePlayerTravelStationInfo, persistanceTravelStationInfo>
{
    public travelStationUISystem mainTravelStationUISystem;

    protected override CategoryWords Words { get; } = new("Saving travel stations", "Loading travel stations", "Number of travel station: ",
        "Travel Stations Loaded in Save Number ");

    /// <summary>
    /// MayLoad has to come first: it is false when the system is missing, and TakesSaved reads the
    /// system without a null test.
    /// </summary>
    protected override bool MaySave => MayLoad && TakesSaved;
    protected override bool MayLoad => mainTravelStationUISystem is { travelStationUIActive: true };
    protected override bool TakesSaved => mainTravelStationUISystem.saveCurrentTravelStationToSaveFile;

    /// <summary>
    /// Without a system the result is null. A player who has found nothing gets a record with an
    /// empty list instead.
    /// </summary>
    public override persistancePlayerTravelStationInfo getPersistanceList(int playerID, bool showDebugInfo) => mainTravelStationUISystem is null ? null : new()
    {
        playerID = playerID,
        travelStationList = mainTravelStationUISystem.foundTravelStationInfoList.ConvertAll(
            s => new persistanceTravelStationInfo { sceneNumberToLoad = s.sceneNumberToLoad, levelManagerIDToLoad = s.levelManagerIDToLoad }),
    };

    public override void loadInfoOnMainComponent()
    {
        if (mainTravelStationUISystem is null) return;

        // The reset has to come before AddRange, which only appends; run afterwards, it would act
        // on the stations just restored.
        initializeValues();
        mainTravelStationUISystem.foundTravelStationInfoList.AddRange(persistanceInfoList.ConvertAll(
            s => new travelStationUISystem.foundTravelStationInfo { sceneNumberToLoad = s.sceneNumberToLoad, levelManagerIDToLoad = s.levelManagerIDToLoad }));
    }

    public override void initializeValuesOnComponent() => initializeValues();
    public void initializeValues() => mainTravelStationUISystem?.initializeTravelStationValues();
}

public class persistanceTravelStationListBySaveSlotInfo : ISlotRecord<persistancePlayerTravelStationInfo>
{
    public int saveNumber;
    public List<persistancePlayerTravelStationInfo> playerTravelStationList = [];

    int ISlotRecord<persistancePlayerTravelStationInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerTravelStationInfo> ISlotRecord<persistancePlayerTravelStationInfo>.Players
    {
        get => playerTravelStationList;
        set => playerTravelStationList = value;
    }
}

public class persistancePlayerTravelStationInfo : IPlayerRecord<persistanceTravelStationInfo>
{
    public int playerID;
    public List<persistanceTravelStationInfo> travelStationList = [];

    int IPlayerRecord<persistanceTravelStationInfo>.ID => playerID;
    List<persistanceTravelStationInfo> IPlayerRecord<persistanceTravelStationInfo>.Entries => travelStationList;
}

public class persistanceTravelStationInfo
{
    public int sceneNumberToLoad;
    public int levelManagerIDToLoad;
}
