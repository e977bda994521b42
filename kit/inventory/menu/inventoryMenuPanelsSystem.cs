/*
 * Switches the inventory's menu between named arrangements. setInventoryPanelByName first takes
 * back what the other arrangements may have changed, namely their extra elements and the scale of
 * their panels, and then has each panel of the chosen one set itself up through Arrange.
 * currentState holds the name in force, so asking for it again does nothing.
 */
namespace Qorvel;

/// <summary>Arrangements of the inventory's menu, by name: the whole of it, or a strip beside the game.</summary>
public class inventoryMenuPanelsSystem : Behaviour
{
    public List<inventoryPanelsInfo> inventoryPanelsInfoList = [];
    public bool setStateOnStart;
    public string stateOnStart = "";

    [RunTime] public string currentState = "";

    protected override void OnStart()
    {
        if (setStateOnStart) setInventoryPanelByName(stateOnStart);
    }

    public void setInventoryPanelByName(string panelName)
    {
        if (panelName == currentState) return;

        foreach (var other in inventoryPanelsInfoList)
        {
            if (other.Name == panelName) continue;

            other.extraElementList.ForEach(element => element.Active = false);
            // Arrange sets a scale only where setNewScale is on, so a panel that another
            // arrangement had shrunk would stay small without this reset.
            other.inventoryPanelInfoList.ForEach(panel => panel.inventoryPanel.Transform.LocalScale = Vector3.One);
        }
        if (inventoryPanelsInfoList.Find(panels => panels.Name == panelName) is not { } chosen) return;

        // Set before the event, so that a listener which asks for the same name again returns at
        // once.
        currentState = panelName;
        if (chosen.useEventOnPanel) chosen.eventOnPanel.Call();
        chosen.inventoryPanelInfoList.ForEach(panel => panel.Arrange());
        // Follows the hiding above, so that an element listed by both the old and the new
        // arrangement ends up shown.
        chosen.extraElementList.ForEach(element => element.Active = true);
    }

    /// <summary>An arrangement.</summary>
    public class inventoryPanelsInfo
    {
        public string Name = "";
        public List<inventoryPanelInfo> inventoryPanelInfoList = [];
        /// <summary>Shown only here.</summary>
        public List<SceneObject> extraElementList = [];
        public bool useEventOnPanel;
        public EventList eventOnPanel = new();
    }

    /// <summary>What becomes of a panel.</summary>
    public class inventoryPanelInfo
    {
        public string Name = "";
        public Pane inventoryPanel;
        public bool isActive;
        /// <summary>It lies where this one does.</summary>
        public bool adjustPanelToRectTransform;
        public Pane rectTransformToAdjust;
        public bool setPanelParent;
        public Transform panelParent;
        /// <summary>Measured there, before it goes to its own parent.</summary>
        public bool setParentOnOtherPanelBeforeAdjust;
        public Transform otherPanelBeforeAdjust;
        public bool setNewScale;
        public Vector2 newScale;

        internal void Arrange()
        {
            inventoryPanel.SceneObject.Active = isActive;
            // Precedes the copying, so that anchors, size and position are assigned while the
            // panel hangs under this parent.
            if (setParentOnOtherPanelBeforeAdjust) inventoryPanel.Transform.SetParent(otherPanelBeforeAdjust);
            if (adjustPanelToRectTransform && rectTransformToAdjust is { } place)
            {
                (inventoryPanel.AnchorMin, inventoryPanel.AnchorMax) = (place.AnchorMin, place.AnchorMax);
                inventoryPanel.Size = place.Size;
                inventoryPanel.AnchoredPosition = place.AnchoredPosition;
            }
            if (setPanelParent) inventoryPanel.Transform.SetParent(panelParent);
            // Depth stays 1: a newScale of (0.5, 0.5) becomes (0.5, 0.5, 1).
            if (setNewScale) inventoryPanel.Transform.LocalScale = new(newScale, 1);
        }
    }
}
