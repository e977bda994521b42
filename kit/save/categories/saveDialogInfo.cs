/*
 * Saves the index that each conversation has reached and sets it again on load. For a save,
 * getPersistanceList copies the contents known to the dialogManager into a player's record; for a
 * load, the entries in persistanceInfoList are looked up there again by number and scene.
 * getMainManager has to run first, as saveCategory does before it asks MaySave or MayLoad. Besides
 * entries numbered like the current scene, IsHere accepts those whose scene number any of the
 * manager's contents bears.
 */
namespace Qorvel;

/// <summary>Keeps how far conversations have come, scene by scene.</summary>
public class saveDialogInfo : saveSceneCategory<persistanceDialogContentListBySaveSlotInfo, persistancePlayerDialogContentInfo, persistanceDialogContentInfo>
{
    public dialogManager mainDialogManager;

    protected override CategoryWords Words { get; } = new("Saving dialog", "Loading dialog", "Number of elements on scene: ",
        "Dialogs Loaded in Save Number ", "Number of dialog: ");
    /// <summary>
    /// A missing manager fails the pattern, so nothing is saved without one. Loading doesn't ask
    /// for saveCurrentDialogContentToSaveFile: with saving switched off, an older record still
    /// takes effect.
    /// </summary>
    protected override bool MaySave => mainDialogManager is { dialogSystemEnabled: true, saveCurrentDialogContentToSaveFile: true };
    protected override bool MayLoad => mainDialogManager is { dialogSystemEnabled: true };

    // a manager belongs to its scene
    public override void getMainManager()
    {
        if (mainDialogManager == null) mainDialogManager = Qorvel_Utils.Manager<dialogManager>();
    }

    public override persistancePlayerDialogContentInfo getPersistanceList(int playerID, bool showDebugInfo) => mainDialogManager is null ? null : new()
    {
        playerID = playerID,
        dialogContentList = mainDialogManager.All.ConvertAll(content => new persistanceDialogContentInfo
        {
            dialogContentID = content.dialogContentID, dialogContentScene = content.dialogContentScene, currentDialogIndex = content.currentDialogIndex
        }),
    };

    /// <summary>A designer may have numbered the scene as he liked.</summary>
    protected override bool IsHere(persistanceDialogContentInfo entry) =>
        entry.dialogContentScene == CurrentScene || mainDialogManager.All.Exists(content => content.dialogContentScene == entry.dialogContentScene);

    /// <summary>
    /// An entry whose conversation the manager can't find is passed over. The manager itself isn't
    /// checked here, because MayLoad has already refused a load without one.
    /// </summary>
    public override void loadInfoOnMainComponent()
    {
        foreach (var saved in persistanceInfoList)
            mainDialogManager.getDialogContentSystem(saved.dialogContentID, saved.dialogContentScene)?.setCompleteDialogIndex(saved.currentDialogIndex);
    }
}

public class persistanceDialogContentListBySaveSlotInfo : ISlotRecord<persistancePlayerDialogContentInfo>
{
    public int saveNumber;
    public List<persistancePlayerDialogContentInfo> playerDialogContentList = [];

    int ISlotRecord<persistancePlayerDialogContentInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerDialogContentInfo> ISlotRecord<persistancePlayerDialogContentInfo>.Players
    {
        get => playerDialogContentList;
        set => playerDialogContentList = value;
    }
}

public class persistancePlayerDialogContentInfo : IPlayerRecord<persistanceDialogContentInfo>
{
    public int playerID;
    public List<persistanceDialogContentInfo> dialogContentList = [];

    int IPlayerRecord<persistanceDialogContentInfo>.ID => playerID;
    /// <summary>
    /// Puts an empty list into the record when the file had none, so callers never get null.
    /// </summary>
    List<persistanceDialogContentInfo> IPlayerRecord<persistanceDialogContentInfo>.Entries => dialogContentList ??= [];
}

/// <summary>
/// The first two numbers together find the conversation; the third is what is given back to it.
/// </summary>
public class persistanceDialogContentInfo
{
    public int dialogContentID, dialogContentScene, currentDialogIndex;
}
