/*
 * Carries a saved game across the loading of a scene. getPlayerPrefsInfo writes the save into
 * Preferences and then loads the scene; there StartScene lets PlacePlayer read it back and restore
 * the pose, view, vehicle, shape and carried thing. The keys are deleted right after that, so a
 * hand-over counts for one start. What has to wait runs as a routine that gets its values as
 * arguments, because by then the keys are gone. A key written but missing from handOverKeys would
 * linger into later loads.
 */
namespace Qorvel;

/// <summary>What one scene tells the next through stored preferences: the slot, the place, the view and the vehicle.</summary>
public partial class gameManager
{
    static readonly string[] handOverKeys =
    [
        "loadingGame", "saveNumber", "currentSaveStationId",
        "saveStationPositionX", "saveStationPositionY", "saveStationPositionZ",
        "saveStationRotationX", "saveStationRotationY", "saveStationRotationZ",
        "usePlayerCameraOrientation", "playerCameraRotationX", "playerCameraRotationY", "playerCameraRotationZ", "playerCameraPivotRotationX",
        "useRaycastToPlacePlayer", "savingGameToChangeScene", "levelManagerIDToLoad",
        "looksOutOfHisEyes", "isPlayerDriving", "currentVehicleName", "currentVehicleElementScene", "currentVehicleElementID", "currentPassengerSeat",
        "currentShapeName", "carriedElementID", "Delete Player Prefs Active",
    ];

    /// <summary>Metres: somebody steps down so far, and a vehicle that is higher flies.</summary>
    const float Step = .4f, Low = 5;

    /// <summary>
    /// Applies when savingGameToChangeScene isn't set, and the next switch when it is. The one that
    /// applies, when off, keeps PlacePlayer from posing player and camera, while view, shape and
    /// vehicle are still restored.
    /// </summary>
    public bool loadPlayerPositionEnabled = true;
    public bool loadPlayerPositionOnSceneChangeEnabled = true;
    /// <summary>What the player can be put on.</summary>
    public int layer;
    /// <summary>Also deletes what the game itself remembers: only for trying things out.</summary>
    public bool deleteAllPlayerPrefsOnLoadEnabled;

    public bool useLoadScreen;
    public int loadScreenScene = 1;
    public bool useLastSceneIndexAsLoadScreen = true;
    public string sceneToLoadAsyncPrefsName = "SceneToLoadAsync";
    public bool checkLoadingScreenSceneConfigured = true;
    public string loadingScreenSceneName = "Loading Screen Scene";

    /// <summary>Goes to the scene of a saved game, to go on there.</summary>
    public void getPlayerPrefsInfo(saveGameSystem.saveStationInfo save)
    {
        int scene = save.Scene;
        // Checked before anything is written, so a refused save leaves no half hand-over behind.
        // With 5 scenes in the build list, 0 to 4 pass.
        if (scene < 0 || scene >= Scenes.BuildList.Count)
        {
            Log.Warning($"WARNING: The saved game {save.saveNumber} goes on in scene {save.saveStationScene} {save.saveStationSceneName}, which doesn't exist");
            return;
        }

        Preferences.Set("loadingGame", 1);
        Preferences.Set("saveNumber", save.saveNumber);
        Preferences.Set("currentSaveStationId", save.id);
        SetVector("saveStationPosition", new(save.saveStationPositionX, save.saveStationPositionY, save.saveStationPositionZ));
        SetVector("saveStationRotation", new(save.saveStationRotationX, save.saveStationRotationY, save.saveStationRotationZ));
        Set("usePlayerCameraOrientation", save.usePlayerCameraOrientation);
        SetVector("playerCameraRotation", new(save.playerCameraRotationX, save.playerCameraRotationY, save.playerCameraRotationZ));
        Preferences.Set("playerCameraPivotRotationX", save.playerCameraPivotRotationX);
        if (save.useRaycastToPlacePlayer) Set("useRaycastToPlacePlayer", true);
        Set("savingGameToChangeScene", save.savingGameToChangeScene);
        // Arrival compares this with levelManagerID, but only after a change of scene; otherwise
        // the saved position is used.
        Preferences.Set("levelManagerIDToLoad", save.checkpointID);
        Set("looksOutOfHisEyes", save.looksOutOfHisEyes);
        Set("isPlayerDriving", save.isPlayerDriving);
        if (save.isPlayerDriving)
        {
            Preferences.Set("currentVehicleName", save.currentVehicleName);
            Preferences.Set("currentVehicleElementScene", save.currentVehicleElementScene);
            Preferences.Set("currentVehicleElementID", save.currentVehicleElementID);
            Preferences.Set("currentPassengerSeat", save.currentPassengerSeat);
        }
        if (!string.IsNullOrEmpty(save.currentShapeName)) Preferences.Set("currentShapeName", save.currentShapeName);
        Preferences.Set("carriedElementID", save.carriedElementID);

        Qorvel_Utils.loadScene(scene, useLoadScreen, loadScreenScene, sceneToLoadAsyncPrefsName, useLastSceneIndexAsLoadScreen,
            checkLoadingScreenSceneConfigured, loadingScreenSceneName);
    }

    public void deletePlayerPrefsOnLoad()
    {
        if (deleteAllPlayerPrefsOnLoadEnabled) Preferences.DeleteAll();
        else
            foreach (string key in handOverKeys) Preferences.Delete(key);
    }

    public void deletePlayerPrefs()
    {
        Preferences.DeleteAll();
        Log.Info("Player Prefs Deleted");
    }

    void StartScene()
    {
        // A scene that doesn't load or has no player still drops the keys; otherwise a later scene
        // would act on an old hand-over.
        if (!loadEnabled || mainPlayerGameObject == null)
        {
            deletePlayerPrefsOnLoad();
            return;
        }

        // Read before any deletion, because DeleteAll would take it too; the scene's own text
        // stays when none is stored.
        chapterInfo = Preferences.GetText("chapterInfo", chapterInfo);
        if (IsSet("loadingGame"))
        {
            PlacePlayer();
            deletePlayerPrefsOnLoad();
        }
        StartRoutine(DeleteLater());
    }

    // the save system may store a slot during the first frames
    IEnumerator<Wait> DeleteLater()
    {
        yield return Wait.Seconds(.3f);
        // After a load the flag has been deleted with the other keys, so it counts only if it was
        // set during the wait.
        if (IsSet("Delete Player Prefs Active")) deletePlayerPrefsOnLoad();
    }

    void PlacePlayer()
    {
        bool changedScene = IsSet("savingGameToChangeScene");
        bool mayPlace = changedScene ? loadPlayerPositionOnSceneChangeEnabled : loadPlayerPositionEnabled;
        var arrival = changedScene ? Arrival() : null;

        // where nobody says where, the player stays where the scene has it
        var position = mainPlayerGameObject.Transform.Position;
        var rotation = mainPlayerGameObject.Transform.Rotation;
        if (arrival != null) (position, rotation) = (arrival.Position, arrival.Rotation);
        else if (!changedScene)
        {
            // nobody has wings or a rope when the game begins, nor is another way down than for everybody
            var saved = GetVector("saveStationPosition");
            (position, rotation) = (StandsOn(saved) ? saved : GroundBelow(saved, from: 1, orElse: saved), Upright(GetVector("saveStationRotation")));
        }

        if (IsSet("useRaycastToPlacePlayer")) position = GroundBelow(position, from: 1, orElse: position);
        if (mayPlace) mainPlayerGameObject.Transform.SetPose(position, rotation);

        var cameraRotation = rotation;
        // At an arrival point the camera faces as the point does, and the saved camera angles go
        // unused.
        if (arrival == null && IsSet("usePlayerCameraOrientation"))
        {
            cameraRotation = Upright(GetVector("playerCameraRotation"));
            TurnCameraPivot(Preferences.GetFloat("playerCameraPivotRotationX"));
        }
        if (mayPlace && mainPlayerCameraGameObject != null) mainPlayerCameraGameObject.Transform.SetPose(position, cameraRotation);

        if (IsSet("looksOutOfHisEyes")) StartRoutine(LookOut());
        if (IsSet("isPlayerDriving")) RestoreVehicle(position, rotation);
        else if (Preferences.GetText("currentShapeName") is { Length: > 0 } shape) StartRoutine(TurnInto(shape));
        // Only without a change of scene, because TakeUp looks for the element under the index of
        // the current scene.
        if (!changedScene && Preferences.GetInt("carriedElementID") is not 0 and var carried) StartRoutine(TakeUp(carried));
    }

    /// <summary>As a flat picture.</summary>
    const string Flat = "Paper";

    /// <summary>Seconds from when he stands there until he can do something.</summary>
    const float GetsReady = .2f;

    /// <summary>The name of the ball, the beast or whatever else he is; nothing for himself.</summary>
    internal static string ShapeOf(playerController who) =>
        who?.Get<playerSphereModeSystem>() is { usingSphereMode: true } ball ? ball.currentVehicleInfo?.Name
        : who?.Get<spriteAnimatorSystem>() is { spriteAnimatorActive: true } ? Flat
        : who?.Get<customCharacterControllerManager>() is { customCharacterControllerActive: true } bodies ? bodies.currentCharacterControllerName : "";

    /// <summary>As soon as his camera has begun.</summary>
    IEnumerator<Wait> LookOut()
    {
        yield return Wait.Frame;
        if (currentPlayerCamera is { firstPersonActive: false, fullBodyAwarenessActive: false } view) view.changeCameraView();
    }

    /// <summary>He is that again as soon as he stands there.</summary>
    IEnumerator<Wait> TurnInto(string shape)
    {
        yield return Wait.Seconds(GetsReady);
        // The name decides who takes it, in the same order as in ShapeOf: a ball that the sphere
        // system lists, then Paper, then anything else as a custom character controller.
        if (mainPlayerGameObject.Get<playerSphereModeSystem>() is { } ball && ball.vehicleInfoList.Exists(info => info.Name == shape))
        {
            ball.setCurrentVehicleInfo(shape);
            ball.setSphereModeActiveState(true);
        }
        else if (shape == Flat) mainPlayerGameObject.Get<spriteAnimatorSystem>()?.setSpriteAnimatorActiveState(true);
        else mainPlayerGameObject.Get<customCharacterControllerManager>()?.toggleCustomCharacterController(shape);
    }

    /// <summary>It lies where his hands were.</summary>
    IEnumerator<Wait> TakeUp(int element)
    {
        yield return Wait.Seconds(GetsReady);
        if (elementOnSceneManager.Instance?.getElementOnSceneInfo(element, Scenes.Current.Index) is { } thing)
            mainPlayerGameObject.Get<grabObjects>()?.grabPhysicalObjectExternally(thing.SceneObject);
    }

    static Transform Arrival()
    {
        int id = Preferences.GetInt("levelManagerIDToLoad");
        // The first point with the ID counts; if it has no transform, it is treated like a missing
        // one.
        var point = Scenes.FindAll<levelManagerIngame>().Find(p => p.levelManagerID == id);
        if (point != null && point.spawPlayerPositionTransform != null) return point.spawPlayerPositionTransform;

        Log.Warning($"WARNING: No place to arrive at has the ID {id}, the player stays where the scene has it");
        return null;
    }

    void TurnCameraPivot(float pitch)
    {
        if (currentPlayerCamera == null) return;

        // lookAngle gets a signed pitch: 350 becomes -10, while 20 and 180 stay. The pivot can
        // take the raw value, since 350 and -10 are the same turn.
        currentPlayerCamera.lookAngle = new(0, pitch > 180 ? pitch - 360 : pitch);
        if (currentPlayerCamera.getPivotCameraTransform() is { } pivot) pivot.LocalAngles = new(pitch, 0, 0);
    }

    /// <summary>
    /// The ray starts above the position, so that ground slightly higher than it is found too: with
    /// from at 1 and a position at height 2, it starts at 3 and hits a floor at 2.5. Only what is
    /// on the configured layer counts.
    /// </summary>
    Vector3 GroundBelow(Vector3 position, float from, Vector3 orElse) =>
        Physics.Ray(position + Vector3.UnitY * from, -Vector3.UnitY, out var ground, layers: layer) ? ground.Point : orElse;

    /// <summary>On whatever bears him, or over it by no more than a step down.</summary>
    bool StandsOn(Vector3 place)
    {
        List<Hit> below = [];
        // Runs from 1 above the place to .4 below it: for a place at height 10 that is from 11 to
        // 9.6, so a floor at 9.7 bears him and one at 9.5 doesn't.
        Physics.RayAll(place + Vector3.UnitY, -Vector3.UnitY, below, 1 + Step, triggers: false);
        // His own colliders are no floor. Water counts as bearing him, so a swimmer isn't put on
        // the bottom.
        return below.Exists(hit => !hit.SceneObject.Transform.IsBelow(mainPlayerGameObject.Transform)) || IsInWater(place);
    }

    static bool IsInWater(Vector3 place) => Scenes.FindAll<waterVolume>().Exists(water => water.Get<Collider>() is { } volume && volume.Bounds.Contains(place));

    /// <summary>
    /// Keeps the heading and drops pitch and roll. A pitch of 30 leaves a flat length of about .87,
    /// enough for a direction; a pitch of 90 leaves practically none, so Identity is returned
    /// instead of a turn towards nothing.
    /// </summary>
    static Quaternion Upright(Vector3 angles)
    {
        var ahead = Quaternion.Euler(angles) * Vector3.UnitZ;
        return ahead.WithY(0).LengthSquared() < .0001f ? Quaternion.Identity : Quaternion.Look(ahead.WithY(0), Vector3.UnitY);
    }

    void RestoreVehicle(Vector3 position, Quaternion rotation)
    {
        var (scene, number) = (Preferences.GetInt("currentVehicleElementScene"), Preferences.GetInt("currentVehicleElementID"));
        // Scene and number together identify the vehicle. If it is found, it is used where it
        // stands; if not, a clone of its prefab is made, and when that fails too the player stays
        // without one.
        var parked = elementOnSceneManager.Instance?.getElementOnSceneInfo(number, scene);
        if ((parked != null ? Parked(parked.SceneObject) : Delivered(position, rotation)) is not { } vehicle) return;

        // The stored seat is one higher than the index passed on: 1 becomes 0, and 0 becomes -1.
        if (mainRiderSystem.Of(vehicle) is riderSeats seats)
            seats.setPlayerToStartGameOnThisVehicle(mainPlayerGameObject, Preferences.GetInt("currentPassengerSeat") - 1);
        if (parked != null) return;

        var link = vehicle.GetBelow<elementOnSceneHelper>() ?? mainRiderSystem.Of(vehicle)?.GetBelow<elementOnSceneHelper>();
        link?.setNewInstantiatedElementOnSceneManagerIngameWithInfo();
        link?.setStatsSearchingByInfo(scene, number);
    }

    /// <summary>It stands where he left it; an aeroplane, which needs speed, on the ground or the water below.</summary>
    SceneObject Parked(SceneObject vehicle)
    {
        var place = vehicle.Transform;
        // Lowers only what is more than 5 above the ground and doesn't stay in the air: at height
        // 30 over ground at 10 it goes to 10.4 and is set level; at height 14 it keeps its pose.
        if (vehicle.Get<vehicleController>() is not { StaysInTheAir: true } && Below(vehicle) is { } ground && place.Position.Y > ground.Y + Low)
            place.SetPose(ground + Vector3.UnitY * Step, Upright(place.Angles));
        mainPlayerGameObject.Transform.Position = place.Position;
        return vehicle;
    }

    static Vector3? Below(SceneObject vehicle)
    {
        List<Hit> found = [];
        Physics.RayAll(vehicle.Transform.Position, -Vector3.UnitY, found);
        // Drops the vehicle's own colliders and all triggers but water, whose surface counts as
        // ground.
        found.RemoveAll(hit => hit.SceneObject.Transform.IsBelow(vehicle.Transform) || hit.Collider.IsTrigger && hit.SceneObject.Get<waterVolume>() == null);
        // The highest hit is the nearest one below, whatever order the list is in.
        return found.Count == 0 ? null : found.MaxBy(hit => hit.Point.Y).Point;
    }

    /// <summary>He came with it from another scene.</summary>
    SceneObject Delivered(Vector3 position, Quaternion rotation)
    {
        if (Scenes.Find<prefabsManager>() is not { } prefabs) return null;

        string name = Preferences.GetText("currentVehicleName");
        if (prefabs.getPrefabGameObject(name) is not { } template)
        {
            Log.Warning($"WARNING: No prefab of the vehicle called {name} was found. Make sure a prefab with that name is configured in the prefabs manager");
            return null;
        }

        // Moves him 4 aside along X, so that the clone doesn't appear right where he stands.
        mainPlayerGameObject.Transform.Position = position + Vector3.UnitX * 4;
        // Looks for ground from 3 above the position; ground at 1.5 and a spawn offset of .5 put
        // the vehicle at 2.
        var place = GroundBelow(position, from: 3, orElse: position) + Vector3.UnitY * prefabs.getPrefabSpawnOffset(name);
        return template.Clone(place, Quaternion.Euler(0, rotation.Angles.Y, 0));
    }

    static bool IsSet(string key) => Preferences.GetInt(key) == 1;
    static void Set(string key, bool state) => Preferences.Set(key, state ? 1 : 0);
    static Vector3 GetVector(string key) => new(Preferences.GetFloat(key + "X"), Preferences.GetFloat(key + "Y"), Preferences.GetFloat(key + "Z"));

    /// <summary>
    /// The parts lie under the key plus X, Y and Z: saveStationPosition becomes
    /// saveStationPositionX and so on, which is how handOverKeys has to spell them.
    /// </summary>
    static void SetVector(string key, Vector3 value)
    {
        Preferences.Set(key + "X", value.X);
        Preferences.Set(key + "Y", value.Y);
        Preferences.Set(key + "Z", value.Z);
    }
}
