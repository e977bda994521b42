/*
 * Copies a player's stats into records and back, keeping what is his own apart from what was lent
 * to him. getPersistanceList lets Own take the lent part off each value, and
 * loadInfoOnMainComponent finds each stat by place and name before it starts the system. If a load
 * has done that, initializeValues doesn't start it again.
 */
namespace Qorvel;

/// <summary>Keeps what a player's stats are.</summary>
public class saveStatsInfo : saveCategory<persistancePlayerStatsListBySaveSlotInfo, persistancePlayerStatInfo, persistanceStatInfo>
{
    public playerStatsSystem mainPlayerStatsSystem;

    [RunTime] public bool valuesInitializedOnLoad;

    protected override CategoryWords Words { get; } = new("Saving stats", "Loading stats", "Number of stats: ", "Stats Loaded in Save Number ");
    protected override bool MaySave => mainPlayerStatsSystem is { playerStatsActive: true, saveCurrentPlayerStatsToSaveFile: true };
    protected override bool MayLoad => mainPlayerStatsSystem is { playerStatsActive: true };
    protected override bool TakesSaved => mainPlayerStatsSystem.saveCurrentPlayerStatsToSaveFile;

    /// <summary>
    /// The lent part is stored as well, but loading gives back just currentValue and
    /// currentBoolState.
    /// </summary>
    public override persistancePlayerStatInfo getPersistanceList(int playerID, bool showDebugInfo) => mainPlayerStatsSystem is null ? null : new()
    {
        playerID = playerID,
        statsList = mainPlayerStatsSystem.statInfoList.ConvertAll(stat => new persistanceStatInfo
        {
            Name = stat.Name, currentValue = Own(stat),
            extraCurrentValue = stat.extraCurrentValue, currentBoolState = stat.currentBoolState
        }),
    };

    // what was lent is lent again by whoever lent it, though some of it may be used up
    static float Own(playerStatsSystem.statInfo stat)
    {
        // A value of 120 with 20 lent gives 100. If it has dropped to 15, the result is 0 and not
        // -5, as part of the loan is used up.
        float own = stat.currentValue - stat.extraCurrentValue;
        // Without a positive loan there is no lower limit, so a stat that is really at -5 is saved
        // as -5.
        return stat.extraCurrentValue > 0 ? MathF.Max(0, own) : own;
    }

    public override void loadInfoOnMainComponent()
    {
        var stats = mainPlayerStatsSystem;
        if (stats is null) return;

        for (int i = 0; i < persistanceInfoList.Count; i++)
        {
            var saved = persistanceInfoList[i];
            // A stat without a saved partner keeps the value that the scene gave it.
            if (Recalled.Find(stats.statInfoList, i, saved.Name, stat => stat.Name) is { } stat)
                (stat.currentValue, stat.currentBoolState) = (saved.currentValue, saved.currentBoolState);
        }
        valuesInitializedOnLoad = true;
        // The system is told whether values were loaded before it initializes, and the values are
        // already in place by then.
        stats.setIsLoadingGameState(persistanceInfoList.Count > 0);
        stats.initializeStatsValues();
    }

    public override void initializeValuesOnComponent() => initializeValues();

    public void initializeValues()
    {
        if (mainPlayerStatsSystem is not { } stats) return;

        stats.setIsLoadingGameState(false);
        // Skipped after a load, so the loaded stats aren't initialized a second time.
        if (!valuesInitializedOnLoad) stats.initializeStatsValues();
    }
}

public class persistancePlayerStatsListBySaveSlotInfo : ISlotRecord<persistancePlayerStatInfo>
{
    public int saveNumber;
    public List<persistancePlayerStatInfo> playerStatsList = [];

    int ISlotRecord<persistancePlayerStatInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerStatInfo> ISlotRecord<persistancePlayerStatInfo>.Players { get => playerStatsList; set => playerStatsList = value; }
}

public class persistancePlayerStatInfo : IPlayerRecord<persistanceStatInfo>
{
    public int playerID;
    public List<persistanceStatInfo> statsList = [];

    int IPlayerRecord<persistanceStatInfo>.ID => playerID;
    /// <summary>
    /// The same list as statsList, not a copy, so changes through the interface reach the record.
    /// </summary>
    List<persistanceStatInfo> IPlayerRecord<persistanceStatInfo>.Entries => statsList;
}

public class persistanceStatInfo
{
    public float currentValue, extraCurrentValue;
    public bool currentBoolState;
    /// <summary>Missing in older files, which know a stat by its place.</summary>
    public string Name;
}
