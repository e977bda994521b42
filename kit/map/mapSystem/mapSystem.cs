/*
 * Sets up the map once and then drives it after each frame. OnStart looks for the page, then goes
 * on to initializeMapElements or Disable; a level without buildings, or a map without camera or
 * page, ends in Disable as well. From then on OnAfterFrame works in a fixed order: floor and part,
 * window, centre and size, camera, picture, icons. Each step reads what an earlier one left in
 * shared fields such as center and pictureSize, so they can't change places freely.
 */
namespace Qorvel;

/// <summary>A player's map: a small window while he walks, and a whole page when he opens it.</summary>
/// <remarks>A camera of its own looks down on the level's map, and icons lie over its picture.</remarks>
public partial class mapSystem : Behaviour
{
    public bool mapEnabled;
    public bool openMenuEnabled = true;
    /// <summary>Its page among his menus.</summary>
    public string ingameMenuName = "Map System";
    public bool showWarningMessages;
    public bool useEventIfMapDisabled, useEventIfMapEnabled;
    public EventList eventIfMapDisabled = new(), eventIfMapEnabled = new();

    /// <summary>Whom it follows; its own character when empty.</summary>
    public SceneObject player;
    public playerInputManager playerInput;
    public menuPause pauseManager;
    public playerController playerControllerManager;
    /// <summary>Learns on which floor he is.</summary>
    public mapObjectInformation playerMapObjectInformation;
    /// <summary>His page of that name when empty.</summary>
    public mapUISystem mainMapUISystem;

    [RunTime] public mapCreator mapCreatorManager;
    [RunTime] public bool mapOpened, mapInitialized;
    /// <summary>The level has no map.</summary>
    [RunTime] public bool mapNotConfiguredProperlyResult;

    public bool mainMapUISystemAssigned => mainMapUISystem != null;

    Transform Player => (player ?? SceneObject).Transform;

    protected override void OnStart()
    {
        checkElementsOnAwake();
        if (mapEnabled) initializeMapElements();
        else Disable();
        updateCompassCurrentEnabledState();
    }

    protected override void OnDestroy()
    {
        foreach (var icon in mapObjects) Forget(icon);
    }

    protected override void OnAfterFrame()
    {
        ForgetWhatIsGone();
        // Comes before the check below, so the compass also works in a level that has no map.
        if (compassEnabled && !mapOpened) checkUpdateCompass();
        if (!mapEnabled || !mapInitialized) return;

        FollowFloor();
        FollowPart();
        // Has to precede FollowPlayer: a new picture size rescales currentOrthographicSize and
        // sets sizeGoal, towards which Ease moves in the same frame.
        PlaceWindow();
        if (mapOpened) Browse();
        else FollowPlayer();
        // Comes before the return, so the page gets its memory even where no small window is shown
        // during the game.
        MakeRoom();
        if (!mapOpened && !miniMapWindowEnabledInGame) return;

        PoseCamera();
        DrawPicture();
        PlaceIcons();
    }

    /// <summary>Finds its page, or has it made.</summary>
    public void checkElementsOnAwake()
    {
        // A page assigned beforehand is kept. If none turns up here either, initializeMapElements
        // will disable the map.
        if (!mainMapUISystemAssigned && pauseManager != null)
        {
            pauseManager.checkcreateIngameMenuPanel(ingameMenuName);
            mainMapUISystem = pauseManager.getIngameMenuPanelByName(ingameMenuName)?.Get<mapUISystem>();
        }
        if (!mainMapUISystemAssigned) return;

        mainMapUISystem.mainMapSystem = this;
        if (pauseManager != null) Qorvel_Utils.updateCanvasValuesByPlayer(null, pauseManager.SceneObject, mainMapUISystem.SceneObject);
    }

    public void checkMapSystemAddedOnMapCreator()
    {
        mapCreatorManager ??= Qorvel_Utils.Manager<mapCreator>();
        mapCreatorManager?.addNewPlayer(this, Player.SceneObject, false);
    }

    public void initializeMapElements()
    {
        if (mapInitialized) return;

        mapCreatorManager ??= Qorvel_Utils.Manager<mapCreator>();
        if (mapCreatorManager is not { buildingList.Count: > 0 } || mainMapCamera == null || !mainMapUISystemAssigned)
        {
            if (showWarningMessages) Log.Warning("WARNING: Map Creator hasn't been found, The map manager is disabled, along with the map window.");
            // Final for setMapEnabledStateAndUpdateState, which returns at once from now on.
            mapNotConfiguredProperlyResult = true;
            Disable();
            return;
        }
        mapInitialized = true;
        if (useEventIfMapEnabled) eventIfMapEnabled.Call();
        mainMapUISystem.Begin();
        (center, currentOrthographicSize) = (Player.Position, zoomWhenClose);
        // pictureSize is still zero here, so FitPicture takes over the size set above without
        // scaling it.
        BeginWindow();
        BeginLegend();
        GoToFirstFloor();
        checkMapSystemAddedOnMapCreator();
        Recall();
    }

    public void setMapEnabledStateAndUpdateState(bool state)
    {
        if (mapNotConfiguredProperlyResult) return;

        mapEnabled = state;
        // Does nothing if it has run before. If it fails, Disable has already set mapEnabled back
        // to false and hidden the content, and the next line leaves.
        if (state) initializeMapElements();
        if (!mapInitialized) return;

        mainMapUISystem.setMapContentActiveState(mapEnabled);
        ShowWindow();
    }

    void Disable()
    {
        mapEnabled = false;
        mainMapUISystem?.setMapContentActiveState(false);
        if (useEventIfMapDisabled) eventIfMapDisabled.Call();
    }
}
