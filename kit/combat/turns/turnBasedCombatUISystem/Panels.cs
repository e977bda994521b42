namespace Qorvel;

/// <summary>The panels in which commands lie, each opened by a button.</summary>
public partial class turnBasedCombatUISystem
{
    public List<panelCategoryInfo> panelCategoryInfoList = [];
    /// <summary>Pixels to the right of the fighter below which a panel opens to his left.</summary>
    public float horizontalLimitOnRightScreenCategoryPanel = 400, horizontalLimitOnRightScreenConfirmationPanel = 400;

    [RunTime] public panelInfo currentPanelInfo;

    public void openPanelInfo(SceneObject buttonObject) { }
    public void confirmCurrentCategoryCommnand() { }
    public void cancelCurrentCategoryCommnand() { }
    public void closeAllPanelInfo() { }
    /// <summary>When the fight begins: which buttons are there, and where each panel is at home.</summary>
    void PreparePanels() { }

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
        public bool useEventsOnSelectPanel;
        public EventList eventOnSelectPanel = new();

        [RunTime] public Vector3 originalPanelPosition, originalCofirmationPanelPosition;
        [RunTime] public bool isCurrentPanel;
    }
}
