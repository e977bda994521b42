/*
 * Keeps a list of the speakers in the level and finds one by its two numbers. The list fills
 * itself when it is read through All and found empty.
 */
namespace Qorvel;

/// <summary>Knows everybody who has something to say.</summary>
public class dialogManager : basicSingleManager<dialogManager>, INamedManager
{
    public bool dialogSystemEnabled = true;
    public bool saveCurrentDialogContentToSaveFile = true;
    /// <summary>The scene's number, for those that it numbers.</summary>
    public int dialogScene;
    public List<dialogContentSystem> dialogContentSystemList = [];

    public static string getMainManagerName() => "Dialog Manager";

    /// <summary>
    /// Both numbers must match, as the same ID may occur in another scene; null if nobody has them.
    /// </summary>
    public dialogContentSystem getDialogContentSystem(int dialogContentID, int dialogContentScene) => All.Find(
        content => content.dialogContentID == dialogContentID && content.dialogContentScene == dialogContentScene);

    internal List<dialogContentSystem> All
    {
        get
        {
            // Destroyed speakers go first, so that a list of nothing else counts as empty and is
            // filled again.
            dialogContentSystemList.RemoveAll(content => content == null);
            if (dialogContentSystemList.Count == 0) getAllDialogContentSystemOnLevel();
            return dialogContentSystemList;
        }
    }

    /// <summary>Also those who rest, since nobody is near them.</summary>
    public void getAllDialogContentSystemOnLevel() => dialogContentSystemList = Scenes.FindAll<dialogContentSystem>(inactiveToo: true);

    public void getAllDialogContentOnLevelAndAssignInfo()
    {
        getAllDialogContentSystemOnLevel();
        // The ID is the place in the list, so the third found gets 2. Numbering again after
        // speakers were added or removed can give them other IDs than a saved game holds.
        for (int i = 0; i < dialogContentSystemList.Count; i++)
            (dialogContentSystemList[i].dialogContentID, dialogContentSystemList[i].dialogContentScene) = (i, dialogScene);
    }

    public void clearDialogContentList() => dialogContentSystemList.Clear();
}
