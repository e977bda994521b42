/*
 * Opens and closes the panels from which the player picks commands. A button leads to
 * openPanelInfo, which makes its panel current and either shows a confirmation panel first or goes
 * straight to confirmCurrentCategoryCommnand, which shows the panel and calls its event.
 * PreparePanels has to run before, because panels that don't choose a side return to the position
 * it remembers. closeAllPanelInfo also ends the choice of a target, while CloseMenus itself only
 * hides things.
 */
namespace Qorvel;

/// <summary>The panels in which commands lie, each opened by a button.</summary>
public partial class turnBasedCombatUISystem
{
    public List<panelCategoryInfo> panelCategoryInfoList = [];
    /// <summary>Where there is less than so much room to the right of the fighter, panels open to his left.</summary>
    public float horizontalLimitOnRightScreenCategoryPanel = 400, horizontalLimitOnRightScreenConfirmationPanel = 400;

    [RunTime] public panelInfo currentPanelInfo;

    IEnumerable<panelInfo> AllPanels => panelCategoryInfoList.SelectMany(static category => category.panelInfoList);

    public void openPanelInfo(SceneObject buttonObject)
    {
        if (buttonObject == null || IsBusyWithCommand) return;

        // Comes before the button is looked up, so even a button that belongs to no enabled
        // category cancels the command under way.
        cancelCurrentCommand();
        closeAllCommandConfirmationPanels();
        var panel = panelCategoryInfoList.Where(static category => category.panelCategoryEnabled).SelectMany(static category => category.panelInfoList)
            .LastOrDefault(info => info.panelButton == buttonObject);
        if (panel == null) return;

        closeAllPanelInfo();
        // Must be set before the branch below, as confirmCurrentCategoryCommnand works on
        // currentPanelInfo and returns at once without it.
        currentPanelInfo = panel;
        if (panel.showConfirmationPanel && panel.confirmationPanel != null)
        {
            panel.confirmationPanel.Active = true;
            PlaceBeside(panel.confirmationPanel, panel.checkRightOrLeftSideForConfirmationPanel, horizontalLimitOnRightScreenCategoryPanel,
                panel.rightSideConfirmationPanel, panel.leftSideConfirmationPanel, panel.originalCofirmationPanelPosition);
        }
        else confirmCurrentCategoryCommnand();
        // Set after closeAllPanelInfo, which clears the mark on all panels.
        panel.isCurrentPanel = true;
    }

    public void confirmCurrentCategoryCommnand()
    {
        if (currentPanelInfo is not { } panel) return;

        cancelCurrentCategoryCommnand();
        if (panel.panelObject != null)
        {
            panel.panelObject.Active = true;
            PlaceBeside(panel.panelObject, panel.checkRightOrLeftSideForPanel, horizontalLimitOnRightScreenCategoryPanel,
                panel.rightSidePanelObject, panel.leftSidePanelObject, panel.originalPanelPosition);
        }
        if (panel.useEventsOnSelectPanel) panel.eventOnSelectPanel.Call();
    }

    /// <summary>
    /// The panel stays in currentPanelInfo, so it can still be confirmed afterwards.
    /// </summary>
    public void cancelCurrentCategoryCommnand() => currentPanelInfo?.confirmationPanel?.Active = false;

    public void closeAllPanelInfo()
    {
        isChosen = false;
        StopAwaitingTarget();
        CloseMenus();
    }

    void CloseMenus()
    {
        foreach (var panel in AllPanels)
        {
            panel.panelObject?.Active = false;
            panel.isCurrentPanel = false;
            panel.confirmationPanel?.Active = false;
        }
        setConfirmUseInventoryItemPanelActiveState(false);
    }

    /// <summary>When the fight begins: which buttons are there, and where each panel is at home.</summary>
    void PreparePanels()
    {
        foreach (var panel in AllPanels)
        {
            panel.panelButton?.Active = panel.panelButtonEnabled;
            panel.isCurrentPanel = false;
            panel.confirmationPanel?.Active = false;
            RememberHome(panel.confirmationPanel, ref panel.originalCofirmationPanelPosition);
            RememberHome(panel.panelObject, ref panel.originalPanelPosition);
        }
        closeAllCommandConfirmationPanels();
    }

    /// <summary>
    /// Zero means not yet remembered. Later fights keep the first value, since PlaceBeside may have
    /// moved the panel meanwhile and its present place would no longer be its home.
    /// </summary>
    static void RememberHome(SceneObject panel, ref Vector3 home)
    {
        if (panel != null && home == Vector3.Zero) home = panel.Transform.LocalPosition;
    }

    /// <summary>On that side of the acting fighter where there is room, or where it is at home.</summary>
    void PlaceBeside(SceneObject panel, bool choosesSide, float room, Transform right, Transform left, Vector3 home)
    {
        // Home is a local position, while the side markers give a world position. With no marker
        // on the chosen side the panel stays where it is.
        if (!choosesSide) panel.Transform.LocalPosition = home;
        else if ((RoomToTheRightOf(panel) >= room ? right : left) is { } side) panel.Transform.Position = side.Position;
    }

    /// <summary>In the units of the panel's canvas, whatever size the window has.</summary>
    float RoomToTheRightOf(SceneObject panel)
    {
        // Without a fighter, a camera or a canvas the room counts as endless, so the right side is
        // chosen.
        if (currentCharacterInfo == null || mainCamera == null || panel.GetAbove<Canvas>() is not { } canvas) return float.PositiveInfinity;

        // With the fighter at viewport X 0.75 on a canvas 1600 wide, (1 - 0.75) * 1600 leaves 400,
        // which just meets a limit of 400 and chooses the right; at 0.8 only 320 are left and the
        // panel goes left.
        float room = (1 - mainCamera.WorldToViewport(currentCharacterInfo.mainTransform.Position).X) * canvas.Size.X;
        Log.If(showDebugPrint, $"currentHorizontalPosition {canvas.Size.X} {canvas.Size.X - room}");
        return room;
    }

    public class panelCategoryInfo
    {
        public string Name = "";
        public bool panelCategoryEnabled = true;
        public List<panelInfo> panelInfoList = [];
    }

    public class panelInfo
    {
        public string Name = "";
        public bool panelButtonEnabled = true;
        public bool showConfirmationPanel;
        public SceneObject confirmationPanel, panelButton, panelObject;
        public bool checkRightOrLeftSideForPanel;
        public Transform rightSidePanelObject, leftSidePanelObject;
        public bool checkRightOrLeftSideForConfirmationPanel;
        public Transform rightSideConfirmationPanel, leftSideConfirmationPanel;
        /// <summary>
        /// The event is called on confirming even when panelObject is missing.
        /// </summary>
        public bool useEventsOnSelectPanel;
        public EventList eventOnSelectPanel = new();

        [RunTime] public Vector3 originalPanelPosition, originalCofirmationPanelPosition;
        [RunTime] public bool isCurrentPanel;
    }
}
