/*
 * Copies the rows of the options menu into records and back, matching them by name.
 * getPersistanceList stores the values of all four controls of a row, while
 * loadInfoOnMainComponent gives back those that the row uses now. After a save or a load a text
 * copy can be written as well, built by Line and formatted by Text. The record classes at the end
 * show their fields to the shared saving code through explicit interface members.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>Keeps what the player has set in the options menu.</summary>
public class savePlayerOptionsInfo : saveCategory<persistancePlayerOptionsListBySaveSlotInfo, persistancePlayerOptionsInfo, persistanceOptionsInfo>
{
    public playerOptionsEditorSystem mainPlayerOptionsEditorSystem;

    protected override CategoryWords Words { get; } = new("Saving player options", "Loading player options", "Number of options: ",
        "Player Options Loaded in Save Number ", "Number of Player Options: ");

    protected override bool CanBeShared => true;
    /// <summary>
    /// The pattern is also false when there is no system, so no separate null check is needed.
    /// </summary>
    protected override bool MaySave => mainPlayerOptionsEditorSystem is { playerOptionsEditorEnabled: true, saveCurrentPlayerOptionsToSaveFile: true };
    protected override bool MayLoad => mainPlayerOptionsEditorSystem is { playerOptionsEditorEnabled: true };

    /// <summary>
    /// Each row becomes a new object, so changes in the menu after this don't reach the record.
    /// Values of unused controls are stored too.
    /// </summary>
    public override persistancePlayerOptionsInfo getPersistanceList(int playerID, bool showDebugInfo) => mainPlayerOptionsEditorSystem is null ? null : new()
    {
        playerID = playerID,
        optionsList = mainPlayerOptionsEditorSystem.optionInfoList.ConvertAll(row => new persistanceOptionsInfo
        {
            optionName = row.Name,
            currentScrollBarValue = row.currentScrollBarValue,
            currentSliderValue = row.currentSliderValue,
            currentToggleValue = row.currentToggleValue,
            currentDropDownValue = row.currentDropDownValue,
        }),
    };

    /// <summary>Players that share a record leave it under its first owner's number.</summary>
    protected override persistancePlayerOptionsInfo Replace(persistancePlayerOptionsInfo older, persistancePlayerOptionsInfo newer)
    {
        // Only the list changes hands. If player 2 saves over a record of player 1, it still has
        // ID 1 but holds the options of player 2.
        older.optionsList = newer.optionsList;
        return older;
    }

    public override void saveGameContent(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo, bool savingGameToChangeScene)
    {
        base.saveGameContent(saveNumber, playerID, currentSaveDataPath, showDebugInfo, savingGameToChangeScene);
        // The text copy follows the real save and is skipped when saving is switched off; false
        // asks for the rows as they are now.
        if (saveInfoOnRegularTxtFile && MaySave) writeDetailedDebugInfo(false);
    }

    public override void loadGameContent(int saveNumberToLoad, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        base.loadGameContent(saveNumberToLoad, playerID, currentSaveDataPath, showDebugInfo);
        // Also leaves when there is no system, which RowOf below could not do without.
        if (!MayLoad) return;

        if (showDebugInfo) showDetailedDebugInfo();
        if (saveInfoOnRegularTxtFile) writeDetailedDebugInfo(true);
    }

    public override void loadInfoOnMainComponent()
    {
        foreach (var saved in persistanceInfoList)
        {
            // A saved option whose row was renamed or removed is passed over. Of two rows with the
            // same name, the first gets the value.
            if (RowOf(saved) is not { } row) continue;

            // The row's present switches decide, not the record: a row that has changed from a
            // toggle to a slider takes the saved slider value and leaves its toggle alone.
            if (row.useScrollBar) row.currentScrollBarValue = saved.currentScrollBarValue;
            if (row.useSlider) row.currentSliderValue = saved.currentSliderValue;
            if (row.useToggle) row.currentToggleValue = saved.currentToggleValue;
            if (row.useDropDown) row.currentDropDownValue = saved.currentDropDownValue;
        }
        // Raised after the rows have their values. With nothing saved the system isn't touched at
        // all, so it may then be missing.
        if (persistanceInfoList.Count > 0) mainPlayerOptionsEditorSystem.isLoadingGame = true;
    }

    public void showDetailedDebugInfo()
    {
        // Prints the row's switch next to the saved value, not next to the row's current one.
        foreach (var saved in persistanceInfoList)
            if (RowOf(saved) is { } row)
                Log.Info(Text($"{row.Name} {row.useScrollBar} {saved.currentScrollBarValue}\n{row.Name} {row.useSlider} {saved.currentSliderValue}\n")
                    + Text($"{row.Name} {row.useToggle} {saved.currentToggleValue}\n{row.Name} {row.useDropDown} {saved.currentDropDownValue}\n\n"));
    }

    /// <summary>A copy that people can read: the rows after a save, saved and current values after a load.</summary>
    public void writeDetailedDebugInfo(bool loadingFile)
    {
        if (mainPlayerOptionsEditorSystem is null) return;

        // Saved options without a row are filtered out first, because Line reads the name and
        // switches from the row.
        string text = loadingFile
            ? string.Concat(persistanceInfoList.Where(saved => RowOf(saved) is not null).Select(saved => Line(RowOf(saved), saved)))
            : string.Concat(mainPlayerOptionsEditorSystem.optionInfoList.Select(row => Line(row, null)));
        Files.WriteText($"{Qorvel_Utils.getMainDataPath()}{(loadingFile ? loadInfoOnRegulaFileName : saveInfoOnRegulaFileName)}.txt", text);
    }

    playerOptionsEditorSystem.optionInfo RowOf(persistanceOptionsInfo saved) =>
        mainPlayerOptionsEditorSystem.optionInfoList.Find(row => row.Name == saved.optionName);

    static string Line(playerOptionsEditorSystem.optionInfo row, persistanceOptionsInfo saved)
    {
        // With a slider saved at 0.5 and now at 0.8, a row named Volume gives "Volume 0.5 0.8"
        // after a load, and "Volume 0.8" after a save, when saved is null.
        string line = row.Name;
        void Add(bool used, object savedValue, object value)
        {
            if (used) line += saved is null ? Text($" {value}") : Text($" {savedValue} {value}");
        }

        // The order of these calls is the order of the values in the text, and unused controls
        // leave no gap.
        Add(row.useScrollBar, saved?.currentScrollBarValue, row.currentScrollBarValue);
        Add(row.useSlider, saved?.currentSliderValue, row.currentSliderValue);
        Add(row.useToggle, saved?.currentToggleValue, row.currentToggleValue);
        Add(row.useDropDown, saved?.currentDropDownValue, row.currentDropDownValue);
        return line + "\n\n";
    }

    /// <summary>
    /// Taking a FormattableString delays the formatting until the culture is chosen here, so 0.5 is
    /// written with a point on a computer that would use a comma.
    /// </summary>
    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}

public class persistancePlayerOptionsListBySaveSlotInfo : ISlotRecord<persistancePlayerOptionsInfo>
{
    public int saveNumber;
    public List<persistancePlayerOptionsInfo> playerOptionsList = [];

    int ISlotRecord<persistancePlayerOptionsInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerOptionsInfo> ISlotRecord<persistancePlayerOptionsInfo>.Players { get => playerOptionsList; set => playerOptionsList = value; }
}

public class persistancePlayerOptionsInfo : IPlayerRecord<persistanceOptionsInfo>
{
    public int playerID;
    public List<persistanceOptionsInfo> optionsList = [];

    int IPlayerRecord<persistanceOptionsInfo>.ID => playerID;
    /// <summary>
    /// Hands out the list itself, so whoever adds or removes entries through the interface changes
    /// this record.
    /// </summary>
    List<persistanceOptionsInfo> IPlayerRecord<persistanceOptionsInfo>.Entries => optionsList;
}

/// <summary>A row of the options menu, with the values of all the controls that it may have.</summary>
public class persistanceOptionsInfo
{
    /// <summary>
    /// The key by which RowOf finds the row again; renaming a row cuts it off from what was saved.
    /// </summary>
    public string optionName;
    public bool currentScrollBarValue;
    public float currentSliderValue;
    public bool currentToggleValue;
    public int currentDropDownValue;
}
