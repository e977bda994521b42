namespace Qorvel;

/// <summary>Keeps what is in each chest, furnace or shop that shares its things with no other.</summary>
/// <remarks>One is known by its name and by where it stood when its scene began, so others may come and go beside it.</remarks>
public class saveChestsInfo : saveSceneCategory<persistanceChestListBySaveSlotInfo, persistancePlayerChestListInfo, persistanceChestInfo>
{
    /// <summary>Metres that one may have been moved in a newer version of the scene.</summary>
    const float Near = 1;

    List<(inventoryBankSystem Chest, Vector3 Place, Assortment First)> chests;

    protected override CategoryWords Words { get; } = new("Saving chests", "Loading chests", "Number of chests: ", "Chests Loaded in Save Number ");
    protected override bool MaySave => true;
    protected override bool MayLoad => true;

    protected override bool IsHere(persistanceChestInfo entry) => entry.chestScene == CurrentScene;

    /// <summary>As the scene begins, before any of them moves.</summary>
    public override void getMainManager() => chests ??=
        Qorvel_Utils.FindObjectsOfTypeAll<inventoryBankSystem>().FindAll(chest => chest.useInventoryFromThisBank)
            .ConvertAll(c => (c, c.Transform.Position, new Assortment(c.inventoryListManagerList)));

    public override void initializeValuesOnComponent() => getMainManager();

    public override persistancePlayerChestListInfo getPersistanceList(int playerID, bool showDebugInfo) => new()
    {
        playerID = playerID,
        chestList = chests.ConvertAll(known => new persistanceChestInfo
        {
            chestScene = CurrentScene, Name = known.Chest.Name, positionX = known.Place.X, positionY = known.Place.Y, positionZ = known.Place.Z,
            hasToldThatItIsEmpty = known.Chest.eventOnInventoryEmptyActivated, inventoryObjectList = known.Chest.Contents(), beganWithList = known.First.Names,
        }),
    };

    protected override persistancePlayerChestListInfo FindPlayer(persistanceChestListBySaveSlotInfo slot, int playerID, bool loading) =>
        slot.playerChestList.FirstOrDefault();

    public override void loadInfoOnMainComponent()
    {
        var saved = persistanceInfoList.FindAll(IsHere);
        foreach (var (chest, place, first) in chests)
        {
            float Away(persistanceChestInfo one) => Vector3.Distance(place, new(one.positionX, one.positionY, one.positionZ));

            if (saved.FindAll(one => one.Name == chest.Name && Away(one) < Near).MinBy(Away) is not { } same) continue;

            saved.Remove(same);
            chest.eventOnInventoryEmptyActivated = same.hasToldThatItIsEmpty;
            chest.inventoryListManagerList = [.. (same.inventoryObjectList ?? []).Where(thing => thing is not null).Select(thing => thing.ToElement()),
                .. first.Since(same.beganWithList)];
        }
    }
}

public class persistanceChestListBySaveSlotInfo : ISlotRecord<persistancePlayerChestListInfo>
{
    public int saveNumber;
    public List<persistancePlayerChestListInfo> playerChestList = [];

    int ISlotRecord<persistancePlayerChestListInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerChestListInfo> ISlotRecord<persistancePlayerChestListInfo>.Players { get => playerChestList; set => playerChestList = value; }
}

/// <summary>The chests of all players.</summary>
public class persistancePlayerChestListInfo : IPlayerRecord<persistanceChestInfo>
{
    public int playerID;
    public List<persistanceChestInfo> chestList = [];

    int IPlayerRecord<persistanceChestInfo>.ID => playerID;
    List<persistanceChestInfo> IPlayerRecord<persistanceChestInfo>.Entries => chestList ??= [];
}

public class persistanceChestInfo
{
    public int chestScene;
    public string Name;
    public float positionX, positionY, positionZ;
    public bool hasToldThatItIsEmpty;
    public List<persistanceInventoryObjectInfo> inventoryObjectList = [];
    /// <summary>What was in it in the beginning, in the version of the game that saved.</summary>
    public List<string> beganWithList;
}
