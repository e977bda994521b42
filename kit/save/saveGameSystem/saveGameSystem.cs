namespace Qorvel;

/// <summary>Saves and loads a game in numbered slots: each has an entry in the index and a part in the file of every category.</summary>
/// <remarks>Each player carries one, whose categories know what is worth keeping. Save stations and the home menu have their own.</remarks>
public partial class saveGameSystem : Behaviour
{
    /// <summary>Stands in the level and saves whoever uses it; otherwise it belongs to one player.</summary>
    public bool isPhysicalSaveStation = true;
    /// <summary>Where the player goes on; without it, where the player stands.</summary>
    public Transform saveStationPosition;
    /// <summary>The ground that a station sets its place on.</summary>
    public int savePositionLayermask;
    public bool usePlayerCameraOrientation;
    public bool setCustomCurrentSceneIndex;
    public int customCurrentSceneIndex;
    /// <summary>Whose data it keeps when it knows no player.</summary>
    public int defaultPlayerID;

    public gameManager gameManagerComponent;
    public playerComponentsManager mainPlayerComponentsManager;
    public playerController mainPlayerController;
    public playerCamera mainPlayerCameraManager;
    /// <summary>What a station is used through.</summary>
    public electronicDevice electronicDeviceManager;

    public bool useEventIfGameToContinueAvailable;
    public EventList eventfGameToContinueAvailable = new();
    /// <summary>What lasts only for a while ends before.</summary>
    public EventList eventBeforeSaving = new();
    public bool useEventOnSaveGame;
    public EventList<int> eventOnSaveGame = new();
    /// <summary>Something couldn't be written.</summary>
    public EventList eventOnSavingFailed = new();
    public bool useEventOnLoadGame;
    public EventList<int> eventOnLoadGame = new();
    public bool showDebugInfo;

    [RunTime] public bool initialized;
    /// <summary>What a new entry begins with.</summary>
    [RunTime] public saveStationInfo mainSaveStationInfo = new();

    gameManager Game
    {
        get
        {
            if (gameManagerComponent == null) gameManagerComponent = gameManager.Instance ?? Scenes.Find<gameManager>();
            return gameManagerComponent == null ? null : gameManagerComponent;
        }
    }

    /// <summary>Asked for before its first step, too: a scene loads its game while it is created.</summary>
    int PlayerID
    {
        get
        {
            TakePlayer(mainPlayerComponentsManager);
            return mainPlayerController == null ? defaultPlayerID : mainPlayerController.playerID;
        }
    }

    protected override void OnStart() => startGameSystem();

    /// <summary>Makes the slots and finds out where it stands; only the first call counts.</summary>
    public void startGameSystem()
    {
        if (initialized) return;

        initialized = true;
        TakePlayer(mainPlayerComponentsManager);
        MakeSlots();
        if (isPhysicalSaveStation)
        {
            if (stationAnimation == null) stationAnimation = Get<ClipPlayer>();
            if (electronicDeviceManager == null) electronicDeviceManager = Get<electronicDevice>();
            if (saveStationPosition != null && Physics.Ray(saveStationPosition.Position, Vector3.Down, out var ground, 10, savePositionLayermask))
                saveStationPosition.Position = ground.Point + Vector3.Up * .05f;
        }
        setSaveGameTransformInfo(SavePlace, true);
        mainSaveStationInfo.saveStationScene = setCustomCurrentSceneIndex ? customCurrentSceneIndex : Scenes.Current.Index;

        if (useEventIfGameToContinueAvailable && isThereSaveSlotsLoaded()) eventfGameToContinueAvailable.Call();
    }

    public void setStationIde(int idValue) => mainSaveStationInfo.id = idValue;

    /// <summary>Notes where a game that is saved now goes on; nothing without a place.</summary>
    public void setSaveGameTransformInfo(Transform savePosition, bool canUsePlayerCameraOrientation)
    {
        if (savePosition == null) return;

        var place = mainSaveStationInfo;
        var position = savePosition.Position;
        var angles = savePosition.Angles;
        place.saveStationPositionX = position.X;
        place.saveStationPositionY = position.Y;
        place.saveStationPositionZ = position.Z;
        place.saveStationRotationX = angles.X;
        place.saveStationRotationY = angles.Y;
        place.saveStationRotationZ = angles.Z;

        place.usePlayerCameraOrientation = usePlayerCameraOrientation && canUsePlayerCameraOrientation && mainPlayerCameraManager != null;
        if (!place.usePlayerCameraOrientation) return;

        var view = mainPlayerCameraManager.Transform.Angles;
        place.playerCameraRotationX = view.X;
        place.playerCameraRotationY = view.Y;
        place.playerCameraRotationZ = view.Z;
        place.playerCameraPivotRotationX = mainPlayerCameraManager.getPivotCameraTransform()?.LocalAngles.X ?? 0;
    }

    Transform SavePlace => saveStationPosition != null ? saveStationPosition : mainPlayerController != null ? mainPlayerController.Transform : Transform;

    void TakePlayer(playerComponentsManager hub)
    {
        if (hub == null) return;

        mainPlayerComponentsManager = hub;
        if (mainPlayerController == null) mainPlayerController = hub.mainPlayerController;
        if (mainPlayerCameraManager == null) mainPlayerCameraManager = hub.mainPlayerCamera;
    }

    /// <summary>Stations are used by one player after another.</summary>
    void TakePlayerAtStation()
    {
        if (!isPhysicalSaveStation || electronicDeviceManager == null || electronicDeviceManager.currentPlayer == null) return;
        if (electronicDeviceManager.currentPlayer.Get<playerComponentsManager>() is not { } hub || hub == mainPlayerComponentsManager) return;

        (mainPlayerController, mainPlayerCameraManager) = (null, null);
        TakePlayer(hub);
    }
}
