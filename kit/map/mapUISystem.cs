namespace Qorvel;

/// <summary>What a player sees of his map: the window, the page around it, and the compass.</summary>
public class mapUISystem : ingameMenuPanel
{
    /// <summary>All of it, the page, and the rectangle that the window takes there.</summary>
    public SceneObject mapContent, mapMenu;
    public Pane mapWindowTargetPosition;
    /// <summary>The window, and in it the picture of the map's camera.</summary>
    public Pane mapWindow, mapRender;
    public Pane playerMapIcon;
    /// <summary>What lies over the picture: no name is written below it.</summary>
    public List<Pane> overPicture = [];
    /// <summary>Dark while there is nothing for them to do.</summary>
    public Image removeMarkButtonImage, quickTravelButtonImage;
    public Label mapObjectNameField, mapObjectInfoField, currentFloorNumberText, currentMapZoneText;
    /// <summary>The legend; the first thing in its content is copied for each kind of icon.</summary>
    public SceneObject mapIndexWindow, mapIndexWindowContent;
    public SceneObject mapCursor;
    /// <summary>Drawn on what is chosen.</summary>
    public SceneObject currenMapIconPressed;
    public ScrollBar zoomScrollbar;

    public Pane compassWindow, compassElementsParent;
    public Pane north, south, east, west, northEast, southWest, southEast, northWest;

    public mapSystem mainMapSystem;

    public override void initializeMenuPanel() => checkMenuComponents();

    public void checkMenuComponents()
    {
        if (mainMapSystem == null) mainMapSystem = pauseManager?.getPlayerControllerGameObject()?.Get<playerComponentsManager>()?.mainMapSystem;
    }

    /// <summary>Without a map, or while its player is busy, there is no page either.</summary>
    public override void openOrCloseMenuPanel(bool state)
    {
        checkMenuComponents();
        if (state && (pauseManager?.MakeWayFor(menuPanelName) == false || mainMapSystem?.getCanOpenOrCloseMenuResult() != true)) return;

        base.openOrCloseMenuPanel(state);
        setMapMenuActiveState(state);
        mainMapSystem?.openOrCloseMap(state);
    }

    internal void Begin()
    {
        setMapContentActiveState(true);
        removeMapObjectInfo();
        checkCurrentIconPressed(false, null);
        setMapCursorActiveState(false);
    }

    public void setMapContentActiveState(bool state) => mapContent?.Active = state;
    public void setMapMenuActiveState(bool state) => mapMenu?.Active = state;
    public void setMapIndexWindowActiveState(bool state) => mapIndexWindow?.Active = state;
    public void setMapCursorActiveState(bool state) => mapCursor?.Active = state;
    public void enableOrDisableCompass(bool state) => compassWindow?.SceneObject.Active = state;

    public void removeMapObjectInfo() => setMapObjectInfoText("", "");

    public void setMapObjectInfoText(string newInfo, string newName)
    {
        mapObjectInfoField?.Text = newInfo;
        mapObjectNameField?.Text = newName;
    }

    public void setCurrentFloorNumberText(string newText) => currentFloorNumberText?.Text = newText;
    public void setCurrentMapZoneText(string newText) => currentMapZoneText?.Text = newText;

    public void setZoomScrollbarValue(float newValue)
    {
        if (zoomScrollbar != null && MathF.Abs(zoomScrollbar.Value - newValue) > .002f) zoomScrollbar.Value = newValue;
    }

    /// <remarks>It never hangs on an icon that may vanish.</remarks>
    public void checkCurrentIconPressed(bool state, Transform icon)
    {
        if (currenMapIconPressed is not { IsDestroyed: false } ring) return;

        ring.Transform.SetParent(state ? icon : mapWindow?.Transform, keepWorldPose: false);
        ring.Get<Pane>()?.AnchoredPosition = default;
        ring.Active = state;
    }

    // the page's buttons
    public void changeMapIndexWindowState() => mainMapSystem?.changeMapIndexWindowState();
    public void enableOrDisableAllMapIconType(Slider slider) => mainMapSystem?.enableOrDisableAllMapIconType(slider);
    public void enableOrDisableMapIconType(Slider slider) => mainMapSystem?.enableOrDisableMapIconType(slider);
    public void zoomInEnabled() => mainMapSystem?.zoomInEnabled();
    public void zoomInDisabled() => mainMapSystem?.zoomInDisabled();
    public void zoomOutEnabled() => mainMapSystem?.zoomOutEnabled();
    public void zoomOutDisabled() => mainMapSystem?.zoomOutDisabled();
    public void checkNextFloor() => mainMapSystem?.checkNextFloor();
    public void checkPrevoiusFloor() => mainMapSystem?.checkPrevoiusFloor();
    public void checkNextBuilding() => mainMapSystem?.checkNextBuilding();
    public void checkPrevoiusBuilding() => mainMapSystem?.checkPrevoiusBuilding();
    public void placeMark() => mainMapSystem?.placeMark();
    public void removeMark() => mainMapSystem?.removeMark();
    public void activateQuickTravel() => mainMapSystem?.activateQuickTravel();
    public void set2dOr3ddMapView(bool state) => mainMapSystem?.set2dOr3ddMapView(state);
    public void recenterCameraPosition() => mainMapSystem?.recenterCameraPosition();
    public void setZoomByScrollBar(ScrollBar scrollbar) => mainMapSystem?.setZoomByScrollBar(scrollbar);
    public void setUsingScrollbarZoomState(bool state) => mainMapSystem?.setUsingScrollbarZoomState(state);
}
