/*
 * Shows one panel at a time and poses the camera for it. When the menu opens, HoldCamera remembers
 * the camera's parent before OpenFirstPanel goes through openPanelInfo, which closes all panels,
 * shows the wanted one and may move the camera with LookAt. When the menu closes, HoldCamera puts
 * the camera back.
 */
namespace Qorvel;

/// <summary>Each panel of the menu is about a part of the character, and may have the camera look at it.</summary>
public partial class characterAspectCustomizationUISystem
{
    public List<panelCategoryInfo> panelCategoryInfoList = [];

    IEnumerable<panelInfo> Panels => panelCategoryInfoList.SelectMany(category => category.panelInfoList);

    /// <summary>Opens the panel that this button is for.</summary>
    public void openPanelInfo(SceneObject buttonObject)
    {
        // Does nothing for a button without a panel or one whose panel is already open. If panels
        // share a button, the last one counts.
        if (Panels.LastOrDefault(p => p.panelButton == buttonObject) is not { isCurrentPanel: false } panel) return;

        closeAllPanelInfo();
        Show(panel, true);
        if (panel.useEventsOnSelectPanel) panel.eventOnSelectPanel.Call();
        if (panel.setCameraPositionOnPanel) LookAt(panel);
        // Comes after the panel's events, so that a shape they change shows on the sliders too.
        ShowWeights();
    }

    public void closeAllPanelInfo()
    {
        foreach (var panel in Panels) Show(panel, false);
    }

    static void Show(panelInfo panel, bool state)
    {
        panel.isCurrentPanel = state;
        panel.panelObject?.Active = state;
    }

    void OpenFirstPanel()
    {
        foreach (var panel in Panels)
        {
            // A mark left standing would make openPanelInfo take the panel for open and not show
            // it.
            panel.isCurrentPanel = false;
            panel.panelButton?.Active = panel.panelButtonEnabled;
            Log.If(showDebugPrint, $"{panel.panelButtonEnabled}  {panel.Name}");
        }
        if (Panels.FirstOrDefault(panel => panel.panelButtonEnabled) is { } first) openPanelInfo(first.panelButton);
    }

    /// <summary>While the menu is open the camera hangs on nothing that moves, so that it doesn't turn with whom it looks at.</summary>
    void HoldCamera(bool state)
    {
        if (mainCameraTransform == null) return;

        // Keeps the first parent when the menu is opened twice: by then LookAt may have detached
        // the camera, and its parent would be null.
        if (state) originalCameraParent ??= mainCameraTransform.Parent;
        else if (originalCameraParent is not null)
        {
            mainCameraTransform.SetParent(originalCameraParent);
            // The camera returns to the exact place and rotation of its parent; the pose it had
            // before isn't remembered.
            mainCameraTransform.SetLocalPose(default, Quaternion.Identity);
            originalCameraParent = null;
        }
    }

    void LookAt(panelInfo panel)
    {
        if (mainCameraTransform == null || mainCharacterTransform == null) return;

        Log.If(showDebugPrint, $"{panel.cameraPositionOffset} {panel.cameraEulerOffset}");
        mainCameraTransform.SetParent(null);
        // Worked out once from where the character stands now, with the offsets in his own axes.
        // He can then be turned while the camera stays still.
        mainCameraTransform.SetPose(mainCharacterTransform.ToWorldPoint(panel.cameraPositionOffset),
            mainCharacterTransform.Rotation * Quaternion.Euler(panel.cameraEulerOffset));
    }

    public class panelCategoryInfo
    {
        public string Name = "";
        public List<panelInfo> panelInfoList = [];
    }

    public class panelInfo
    {
        public string Name = "";
        public bool panelButtonEnabled = true;
        public SceneObject panelButton, panelObject;
        /// <summary>As the character sees it.</summary>
        public bool setCameraPositionOnPanel;
        public Vector3 cameraPositionOffset, cameraEulerOffset;
        [RunTime] public bool isCurrentPanel;
        public bool useEventsOnSelectPanel;
        public EventList eventOnSelectPanel = new();
    }
}
