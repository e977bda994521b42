/*
 * Lets separate inputs ask for particular ways of using the chosen device, and runs the actions
 * that go with the button itself. inputActivateDeviceByName notes the wanted input and goes
 * through the ordinary press; Interacts reads that note and passes the matching names to the
 * target's multipleInteractionSystem. multipleInteractionInfoList ties input names to interaction
 * names, and is searched in both directions.
 */
using Qorvel.Localization;

namespace Qorvel;

/// <summary>Things that can be used in several ways, each with an action of its own, and what else the button does.</summary>
public partial class usingDevicesSystem
{
    public bool useInteractionActions;
    public List<interactionActionInfo> interactionActionInfoList = [];
    public List<multipleInteractionInfo> multipleInteractionInfoList = [];

    [RunTime] public bool checkMultipleInteractionActive;
    [RunTime] public string currentMultipleInteractionName = "";

    internal bool OffersSeveralWays => objectToUse != null && CurrentSettings is { useMultipleInteraction: true };

    public void checkInteractionActions()
    {
        if (!useInteractionActions) return;

        // Without a controller the game counts as running, so no action is held back.
        bool gameRuns = playerControllerManager is not ({ gamePaused: true } or { playerMenuActive: true });
        foreach (var action in interactionActionInfoList)
            if (gameRuns || action.canBeUsedOnGamePaused) action.eventOnInteraction.Call();
    }

    /// <summary>
    /// The name and the flag stand only while inputActivateDevice runs, so a later plain press asks
    /// for no particular way.
    /// </summary>
    public void inputActivateDeviceByName(string interactionName)
    {
        (currentMultipleInteractionName, checkMultipleInteractionActive) = (interactionName, true);
        inputActivateDevice();
        (currentMultipleInteractionName, checkMultipleInteractionActive) = ("", false);
    }

    /// <summary>The interaction that a line of the prompt shows.</summary>
    public void inputActivateDeviceByInteractionNameText(Label interactionNameText)
    {
        if (interactionNameText == null || currentIconButtonInfo is not { useMultipleInteractionInfo: true } layout
            || !layout.actionTextList.Contains(interactionNameText)) return;

        // The label holds translated text, so each name is translated before comparing. If two
        // names read the same, the first entry in the list wins.
        bool IsShown(string name) => interactionObjectsLocalizationManager.Say(name) == interactionNameText.Text;
        if (multipleInteractionInfoList.Find(i => i.multipleInteractionNameList.Exists(IsShown)) is { } info) inputActivateDeviceByName(info.inputName);
    }

    /// <returns>The input action for it.</returns>
    public string getInteractionActionName(string interactionName) =>
        multipleInteractionInfoList.Find(i => i.multipleInteractionNameList.Contains(interactionName))?.inputName ?? "";

    /// <returns>False when a way was asked for and the thing has only one.</returns>
    bool Interacts(SceneObject target)
    {
        if (!checkMultipleInteractionActive) return true;
        if (target.Get<multipleInteractionSystem>() is not { } interactions || CurrentSettings is not { useMultipleInteraction: true } settings) return false;

        // One shared name is enough, but the entry's whole list is passed on, and
        // activateInteraction picks from it by the thing's own order.
        foreach (var info in multipleInteractionInfoList)
            if (info.inputName == currentMultipleInteractionName && info.multipleInteractionNameList.Exists(settings.multipleInteractionNameList.Contains))
                interactions.activateInteraction(info.multipleInteractionNameList, SceneObject);
        // Says that the thing has several ways, not that one was carried out: it is true even if
        // no entry matched.
        return true;
    }

    public class interactionActionInfo
    {
        public string Name;
        public EventList eventOnInteraction = new();
        public bool canBeUsedOnGamePaused;
    }

    /// <summary>The interactions that an input action stands for.</summary>
    public class multipleInteractionInfo
    {
        public string inputName;
        public List<string> multipleInteractionNameList = [];
    }
}
