namespace Qorvel;

/// <summary>A character's named stats: amounts and flags that everybody reads and writes by name.</summary>
/// <remarks>A stat means nothing here. Whoever it belongs to (health, money, strength) keeps a value of its own and hears of every change.</remarks>
public partial class playerStatsSystem : Behaviour
{
    /// <summary>Otherwise nothing changes; questions are still answered.</summary>
    public bool playerStatsActive = true;
    public bool initializeStatsValuesAtStartActive = true;
    public bool initializeStatsOnlyWhenLoadingGame;
    public bool saveCurrentPlayerStatsToSaveFile;
    public List<statInfo> statInfoList = [];
    /// <summary>A new game begins with the template's values.</summary>
    public bool initializeValuesWhenNotLoadingFromTemplate;
    public statsSettingsTemplate mainStatsSettingsTemplate;
    /// <summary>Nobody loads a game into it, so it begins by itself.</summary>
    public bool useByAI;

    [RunTime] public bool isLoadingGame;

    protected override void OnCreate()
    {
        if (useByAI) initializeStatsValues();
    }

    /// <summary>Tells everybody to whom a stat belongs what it is at the beginning.</summary>
    public void initializeStatsValues()
    {
        if (!playerStatsActive || !initializeStatsValuesAtStartActive) return;

        bool fromTemplate = initializeValuesWhenNotLoadingFromTemplate && !isLoadingGame;
        if (fromTemplate) loadSettingsFromTemplate();
        if (!fromTemplate && initializeStatsOnlyWhenLoadingGame && !isLoadingGame) return;

        foreach (var stat in statInfoList) stat.Begin();
    }

    public void loadSettingsFromTemplate()
    {
        if (mainStatsSettingsTemplate == null) return;

        foreach (var stat in statInfoList)
        {
            if (mainStatsSettingsTemplate.statTemplateInfoList.Find(row => row.Name == stat.Name) is not { } values) continue;

            stat.currentValue = values.currentValue;
            stat.currentBoolState = values.currentBoolState;
        }
    }

    public void setPlayerStatsActiveState(bool state) => playerStatsActive = state;
    public void setIsLoadingGameState(bool state) => isLoadingGame = state;
    public bool isLoadingGameState() => isLoadingGame;

    /// <summary>What a template says of one stat.</summary>
    public class statTemplateInfo
    {
        public string Name = "";
        public float currentValue;
        public bool currentBoolState;
    }
}
