namespace Qorvel;

/// <summary>Keeps how a player looks: his shape, and what he wears besides clothes.</summary>
public class savePlayerBlendshapesInfo
    : saveCategory<persistanceBlendshapesListBySaveSlotInfo, persistancePlayerBlendshapesInfo, persistanceBlendshapesInfo>
{
    public characterCustomizationBlendshapesHelper mainCharacterCustomizationBlendshapesHelper;

    List<string> accessories = [];

    protected override CategoryWords Words { get; } = new("Saving player blendshapes", "Loading player blendshapes", "Number of blendshpaes: ",
        "Blendshapes Loaded in Save Number ", "Number of objects: ", "PLAYER BLENDSHAPES");
    protected override bool CanBeShared => true;
    protected override bool MaySave => mainCharacterCustomizationBlendshapesHelper != null;
    protected override bool MayLoad => MaySave;

    bool TakesFirst(int saveNumber) => saveNumber >= 0 && saveNumber == saveNumberToIgnoreSaveLoadInfo;

    protected override persistanceBlendshapesListBySaveSlotInfo FindSlot(List<persistanceBlendshapesListBySaveSlotInfo> slots, int saveNumber, bool loading) =>
        loading && TakesFirst(saveNumber) ? slots.FirstOrDefault() : base.FindSlot(slots, saveNumber, loading);

    public override persistancePlayerBlendshapesInfo getPersistanceList(int playerID, bool showDebugInfo)
    {
        var looks = mainCharacterCustomizationBlendshapesHelper;
        if (looks is null) return null;

        looks.storeBlendshapesCustomization();
        return new()
        {
            playerID = playerID, accessoriesList = [.. looks.temporalCurrentAccessoriesList],
            blendshapesList = looks.temporalBlendshapeInfoList.ConvertAll(shape => new persistanceBlendshapesInfo
            {
                Name = shape.Name, blendShapeValue = shape.blendShapeValue
            }),
        };
    }

    public override void loadGameContent(int saveNumberToLoad, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        accessories = [];
        base.loadGameContent(saveNumberToLoad, playerID, currentSaveDataPath, showDebugInfo);
    }

    protected override void Take(persistancePlayerBlendshapesInfo found)
    {
        base.Take(found);
        accessories = found.accessoriesList ?? [];
    }

    public override void loadInfoOnMainComponent()
    {
        initializeValues();
        if (!isSaved) return;

        var looks = mainCharacterCustomizationBlendshapesHelper;
        looks.temporalBlendshapeInfoList = persistanceInfoList.ConvertAll(shape => new characterCustomizationManager.temporalBlendshapeInfo
        {
            Name = shape.Name, blendShapeValue = shape.blendShapeValue
        });
        looks.temporalCurrentAccessoriesList = accessories;
        looks.setBlendshapeList();
    }

    public override void initializeValuesOnComponent() => initializeValues();
    public void initializeValues() => mainCharacterCustomizationBlendshapesHelper?.checkMainCHaracterCustomizatationManager();
}

public class persistanceBlendshapesListBySaveSlotInfo : ISlotRecord<persistancePlayerBlendshapesInfo>
{
    public int saveNumber;
    public List<persistancePlayerBlendshapesInfo> playerBlendshapesList = [];

    int ISlotRecord<persistancePlayerBlendshapesInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerBlendshapesInfo> ISlotRecord<persistancePlayerBlendshapesInfo>.Players
    {
        get => playerBlendshapesList;
        set => playerBlendshapesList = value;
    }
}

public class persistancePlayerBlendshapesInfo : IPlayerRecord<persistanceBlendshapesInfo>
{
    public int playerID;
    public List<string> accessoriesList = [];
    public List<persistanceBlendshapesInfo> blendshapesList = [];

    int IPlayerRecord<persistanceBlendshapesInfo>.ID => playerID;
    List<persistanceBlendshapesInfo> IPlayerRecord<persistanceBlendshapesInfo>.Entries => blendshapesList;
}

public class persistanceBlendshapesInfo
{
    public string Name;
    public float blendShapeValue;
}
