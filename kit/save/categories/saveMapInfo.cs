namespace Qorvel;

/// <summary>Keeps what a player has found and marked on the maps, scene by scene.</summary>
public class saveMapInfo : saveSceneCategory<persistanceMapListBySaveSlotInfo, persistancePlayerMapInfo, persistanceMapInfo>
{
    public mapSystem mainMapSystem;

    protected override CategoryWords Words { get; } =
        new("Saving map", "Loading map", "Number of rooms and marks: ", "Map Loaded in Save Number ");
    protected override bool MaySave => MayLoad;
    protected override bool MayLoad => mainMapSystem != null;

    public override persistancePlayerMapInfo getPersistanceList(int playerID, bool showDebugInfo) =>
        mainMapSystem is null ? null : new() { playerID = playerID, mapList = mainMapSystem.Known };

    protected override bool IsHere(persistanceMapInfo entry) => entry.scene == CurrentScene;

    public override void loadInfoOnMainComponent() => mainMapSystem?.Recall([.. persistanceInfoList]);
}

public class persistanceMapListBySaveSlotInfo : ISlotRecord<persistancePlayerMapInfo>
{
    public int saveNumber;
    public List<persistancePlayerMapInfo> playerMapList = [];

    int ISlotRecord<persistancePlayerMapInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerMapInfo> ISlotRecord<persistancePlayerMapInfo>.Players { get => playerMapList; set => playerMapList = value; }
}

public class persistancePlayerMapInfo : IPlayerRecord<persistanceMapInfo>
{
    public int playerID;
    public List<persistanceMapInfo> mapList = [];

    int IPlayerRecord<persistanceMapInfo>.ID => playerID;
    List<persistanceMapInfo> IPlayerRecord<persistanceMapInfo>.Entries => mapList ??= [];
}

/// <summary>A room that was found, or a mark and where it stands.</summary>
public class persistanceMapInfo
{
    public int scene, building, floor;
    public bool isRoom;
    public int room;
    public float x, y, z;
}
