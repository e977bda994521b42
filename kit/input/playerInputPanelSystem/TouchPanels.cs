/*
 * Switches the panels of touch buttons, one name at a time or a whole scheme at once. A scheme
 * sets each listed panel by whether the scheme contains it, and becomes the current one while the
 * last becomes previous. A scheme of the main game is also marked, so that it can be found again
 * after others were shown. Both ways end by resetting the touch buttons.
 */
namespace Qorvel;

/// <summary>The panels of touch buttons, and the schemes that show several together.</summary>
public partial class playerInputPanelSystem
{
    public List<touchPanelsInfo> touchPanelsInfoList = [];
    public List<touchPanelsSchemesInfo> touchPanelsSchemesInfoList = [];

    [RunTime] public touchPanelsSchemesInfo currentTouchPanelsSchemesInfo, previousTouchPanelsSchemesInfo;

    public List<touchPanelsInfo> getTouchPanelsList() => touchPanelsInfoList;

    public void enableOrDisableTouchPanelByName(string panelName, bool state)
    {
        // Goes on after a match, so panels that share a name are switched together.
        foreach (var panel in touchPanelsInfoList)
            if (panel.Name == panelName) panel.touchPanel?.Active = state;
        ReleaseTouchButtons();
    }

    public void enableTouchPanelByName(string panelName) => enableOrDisableTouchPanelByName(panelName, true);
    public void disableTouchPanelByName(string panelName) => enableOrDisableTouchPanelByName(panelName, false);

    /// <summary>Shows exactly the panels of that scheme.</summary>
    public void enableTouchPanelSchemeByName(string panelName)
    {
        foreach (var scheme in touchPanelsSchemesInfoList)
        {
            scheme.currentTouchPanelScheme = scheme.Name == panelName;
            if (!scheme.currentTouchPanelScheme) continue;

            (previousTouchPanelsSchemesInfo, currentTouchPanelsSchemesInfo) = (currentTouchPanelsSchemesInfo, scheme);
            // Panels outside the scheme go off in the same step. With A, B and C listed and a
            // scheme of A and C, B is hidden.
            foreach (var panel in touchPanelsInfoList) panel.touchPanel?.Active = scheme.enabledPanels.Contains(panel.touchPanel);
            if (!scheme.isMainGameTouchPanel) continue;

            // Moves the mark to this scheme and takes it from the other main ones. Schemes of
            // another kind never get here, so the mark outlasts them.
            foreach (var other in touchPanelsSchemesInfoList)
                if (other.isMainGameTouchPanel) other.mainGameTouchPanelActive = other.Name == panelName;
        }
        ReleaseTouchButtons();
    }

    /// <summary>Back to the scheme of the game itself.</summary>
    public void enableCurrentMainTouchPanelScheme()
    {
        if (touchPanelsSchemesInfoList.Find(s => s.isMainGameTouchPanel && s.mainGameTouchPanelActive) is { } scheme) enableTouchPanelSchemeByName(scheme.Name);
    }

    public void enablePreviousTouchPanelScheme()
    {
        // The scheme that is left becomes the previous one, so calling this twice returns to where
        // it began.
        if (previousTouchPanelsSchemesInfo is not null) enableTouchPanelSchemeByName(previousTouchPanelsSchemesInfo.Name);
    }

    // the finger on a button that goes can't let go of it any more
    void ReleaseTouchButtons()
    {
        if (playerInput != null) playerInput.resetButtonStateOnTouchButtonList();
    }

    public class touchPanelsInfo
    {
        public string Name;
        public SceneObject touchPanel;
    }

    /// <summary>Touch panels that are shown together.</summary>
    public class touchPanelsSchemesInfo
    {
        public string Name;
        public bool currentTouchPanelScheme;
        public List<SceneObject> enabledPanels = [];
        public bool isMainGameTouchPanel;
        public bool mainGameTouchPanelActive;
    }
}
