/*
 * Decides in OnCreate whether this copy is the main player, by counting those that came before it.
 * The main player's copy then hands its camera and objects to the game manager and has its map
 * checked in TakeScene, while BecomeAvatar switches input, camera, listener and HUD off. OnStart
 * places either kind at the spawn pose and lets only the main player set up the input manager.
 * With checkPlayerPrefabSpawnOnStartEnabled off, neither step does anything.
 */
namespace Qorvel;

/// <summary>On a player's template: the first copy in a scene is the player, and every other one an avatar without input, eyes, ears, HUD and map.</summary>
public class Qorvel_PlayerPrefabSpawner : Behaviour
{
    public bool checkPlayerPrefabSpawnOnStartEnabled;
    public Vector3 spawnPosition;
    /// <summary>Degrees.</summary>
    public Vector3 spawnRotation;
    public bool useEventsOnPlayerSpawn;
    public EventList eventOnMainPlayer = new(), eventOnPawnCharacter = new();

    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public saveGameSystem mainSaveGameSystem;
    public menuPause pauseManager;
    public mapSystem mainMapSystem;
    public playerInputManager mainPlayerInputManager;

    // found in the scene when unset
    public playerCharactersManager mainPlayerCharactersManager;
    public inputManager mainInputManager;
    public gameManager mainGameManager;

    [RunTime] public bool isMainPlayer;

    /// <summary>
    /// Set only after the count in OnCreate, so that a copy doesn't count itself.
    /// </summary>
    bool isDecided;

    protected override void OnCreate()
    {
        if (!checkPlayerPrefabSpawnOnStartEnabled) return;

        mainPlayerCharactersManager = Find(mainPlayerCharactersManager);
        mainInputManager = Find(mainInputManager);
        mainGameManager = Find(mainGameManager);

        // who was made a moment ago isn't listed yet
        int others = Math.Max(mainPlayerCharactersManager?.getPlayerListCount() ?? 0, Scenes.FindAll<Qorvel_PlayerPrefabSpawner>().Count(one => one.isDecided));
        (isMainPlayer, isDecided) = (others == 0, true);
        mainPlayerController.setPlayerIsNonLocalAvatarState(!isMainPlayer);
        // The listed players and the decided copies may be the same ones, so the larger count is
        // taken, not the sum: 1 listed and 2 decided give 2 others and the ID 3.
        mainPlayerController.setPlayerNonLocalAvatarID(others + 1);
        mainPlayerInputManager.setPlayerIsNonLocalAvatarState(!isMainPlayer);
        mainPlayerInputManager.setPlayerNonLocalAvatarID(others + 1);
        if (isMainPlayer) TakeScene();
        else BecomeAvatar();
        mainSaveGameSystem?.checkComponentsToInitialize();
        Log.Info("initializing awake");
        if (useEventsOnPlayerSpawn) (isMainPlayer ? eventOnMainPlayer : eventOnPawnCharacter).Call();
    }

    protected override void OnStart()
    {
        if (!checkPlayerPrefabSpawnOnStartEnabled) return;

        Log.Info("initializing start");
        mainPlayerController.setNewPlayerCharacterPositionAndRotation(spawnPosition, spawnRotation);
        if (!isMainPlayer || mainInputManager == null) return;

        mainInputManager.setMainPlayerInfo(mainPlayerInputManager, pauseManager);
        mainInputManager.getTouchButtonList();
        mainInputManager.checkInputManagerElementsOnStart();
    }

    /// <summary>
    /// Has to be called before OnStart, which reads the position once.
    /// </summary>
    public void setPositionToSpawn(Vector3 newPosition) => spawnPosition = newPosition;
    public void setRotationToSpawn(Vector3 newRotation) => spawnRotation = newRotation;
    /// <summary>
    /// Changes the flag alone: what OnCreate has set up stays as it is, though OnStart still goes
    /// by the new value if it runs later.
    /// </summary>
    public void setIsMainPlayerState(bool state) => isMainPlayer = state;

    void TakeScene()
    {
        if (mainGameManager != null)
        {
            mainGameManager.setMainCamera(mainPlayerCamera.getMainCamera());
            mainGameManager.setMainPlayerGameObject(mainPlayerController.SceneObject);
            mainGameManager.setMainPlayerCameraGameObject(mainPlayerCamera.SceneObject);
            mainGameManager.setCurrentPlayerCamera(mainPlayerCamera);
        }
        mainMapSystem?.checkMapSystemAddedOnMapCreator();
        mainMapSystem?.checkElementsOnAwake();
    }

    /// <summary>
    /// Expects mainPlayerInputManager and mainPlayerCamera to be set; the map and the pause menu
    /// may be missing.
    /// </summary>
    void BecomeAvatar()
    {
        if (mainMapSystem != null) mainMapSystem.mapEnabled = false;
        mainPlayerInputManager.setPlayerInputEnabledState(false);
        mainPlayerInputManager.setScreenActionPanelsEnabledState(false);
        mainPlayerCamera.enableOrDisableMainCamera(false);
        mainPlayerCamera.enableOrDisableCameraAudioListener(false);
        if (pauseManager == null) return;

        pauseManager.setIgnoreCreateIngameMenuPanelState(true);
        Log.Info("ignore menue panel create");
        pauseManager.enableOrDisablePlayerHUD(false);
        pauseManager.enableOrDisableDynamicElementsOnScreen(false);
    }

    static T Find<T>(T known) where T : basicSingleManager<T>
    {
        // A reference that is already set wins, then Instance, and only then is the scene
        // searched. Null comes back if that finds nothing either, so callers have to check.
        if (known != null) return known;
        if (basicSingleManager<T>.Instance is { } instance) return instance;

        var found = Scenes.Find<T>();
        found?.getComponentInstanceOnApplicationPlaying();
        return found;
    }
}
