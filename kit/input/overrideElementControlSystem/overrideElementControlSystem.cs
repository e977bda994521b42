namespace Qorvel;

/// <summary>Lets a player leave his own body alone and control another character, a vehicle or a thing.</summary>
/// <remarks>
/// First his own parts rest, then the camera travels, and only when it has arrived the other one obeys. On the way back it is the
/// other way round. Whatever ends it, death, the end of the thing or of the scene, everybody gets back what he had.
/// </remarks>
public partial class overrideElementControlSystem : Behaviour
{
    // found through the character's hub when unset
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    public menuPause pauseManager;
    public usingDevicesSystem devicesManager;
    public headBob headBoManager;
    public playerStatesManager statesManager;
    public mapSystem mapSystemManager;
    public remoteEventSystem mainRemoteEventSystem;
    public playerWeaponsManager weaponsManager;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public footStepManager stepManager;
    public playerAbilitiesSystem mainPlayerAbilitiesSystem;
    public inputManager input;
    public Transform playerCameraTransform, mainPlayerTransform;

    public bool hidePlayerWhileControlling;
    /// <summary>In the end the player stands where the thing is; hidden, he goes with it all the time.</summary>
    public bool reapearCloseToControllerObject;
    public bool disableMapOnOverride;
    public string stopOverrideTouchButtonName = "Activate Devices";

    public bool startControllingCharacter;
    public SceneObject characterToControlAtStart;

    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();
    public bool showDebugPrint;

    [RunTime] public bool usingOverride, launchingCamera, controllingVehicle;
    [RunTime] public bool playerComponentsPaused;
    [RunTime] public bool inputStopOverrideControlPaused;
    /// <summary>Made by others for a control, who ask later whether they still count.</summary>
    [RunTime] public List<SceneObject> temporalObjectList = [];

    /// <summary>What is controlled; of a plain thing what carries it.</summary>
    [RunTime] public SceneObject currentCharacter;
    [RunTime] public overrideInputManager currentOverrideInputManager;
    [RunTime] public overrideCameraController currentOverrideCameraController;
    [RunTime] public vehicleHUDManager currentVehicleHUDManager;
    [RunTime] public objectToOverrideSystem currentObjectToOverrideSystem;

    bool startFunctionCalled, drives;

    protected override void OnStart()
    {
        var hub = Get<playerComponentsManager>();
        playerControllerManager ??= hub?.mainPlayerController;
        playerCameraManager ??= hub?.mainPlayerCamera;
        pauseManager ??= hub?.mainPauseManager;
        devicesManager ??= hub?.mainUsingDevicesSystem;
        headBoManager ??= hub?.mainHeadBob;
        statesManager ??= hub?.mainPlayerStatesManager;
        mapSystemManager ??= hub?.mainMapSystem;
        mainRemoteEventSystem ??= hub?.mainRemoteEventSystem;
        weaponsManager ??= hub?.mainPlayerWeaponsManager;
        mainMeleeWeaponsGrabbedManager ??= hub?.mainMeleeWeaponsGrabbedManager;
        stepManager ??= hub?.mainFootStepManager;
        mainPlayerAbilitiesSystem ??= hub?.mainPlayerAbilitiesSystem;
        playerCameraTransform ??= playerCameraManager?.playerCameraTransform;
        mainPlayerTransform ??= playerControllerManager?.playerTransform;
    }

    protected override void OnFrame()
    {
        if (!startFunctionCalled)
        {
            if (startControllingCharacter && characterToControlAtStart != null) overrideElementControl(characterToControlAtStart);
            startFunctionCalled = true;
        }
        if (!playerComponentsPaused) return;

        if (playerControllerManager.isDead) EndAtOnce();
        else if (IsOver) End();
        else if (!controllingVehicle && followingTargetPosition) FollowTarget();
    }

    /// <remarks>The camera must not stay out there alone.</remarks>
    protected override void OnDisable()
    {
        if (playerComponentsPaused) EndAtOnce();
    }

    protected override void OnDestroy() => DestroyBall();

    /// <summary>What is controlled is gone, dead or destroyed.</summary>
    bool IsOver =>
        controllingVehicle ? currentVehicleHUDManager == null || currentVehicleHUDManager.destroyed || HasGotOff
        : currentCharacter is not { ActiveInScene: true } || isDefaultController && controllerMesh is not { ActiveInScene: true }
            || applyDamage.checkIfDead(controllerMesh ?? currentCharacter);

    /// <summary>He can also leave a vehicle as everybody does.</summary>
    bool HasGotOff
    {
        get
        {
            drives |= playerControllerManager.driving;
            return drives && !playerControllerManager.driving;
        }
    }

    public void addNewTemporalObject(SceneObject newObject)
    {
        if (!checkIfTemporalObjectOnList(newObject)) temporalObjectList.Add(newObject);
    }

    public void removeNewTemporalObject(SceneObject newObject) => temporalObjectList.Remove(newObject);
    public bool checkIfTemporalObjectOnList(SceneObject newObject) => temporalObjectList.Contains(newObject);
    public void setInputStopOverrideControlPausedState(bool state) => inputStopOverrideControlPaused = state;

    void checkEventsOnStateChange(bool state)
    {
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
    }

    void checkRemoteEventsOnStateChange(bool state)
    {
        if (currentObjectToOverrideSystem is not { } marker) return;

        var (onObject, onPlayer) = state
            ? (marker.useRemoteEventsOnObjectOnStart ? marker.remoteEventNameListOnObjectOnStart : [],
                marker.useRemoteEventsOnPlayerOnStart ? marker.remoteEventNameListOnPlayerOnStart : [])
            : (marker.useRemoteEventsOnObjectOnEnd ? marker.remoteEventNameListOnObjectOnEnd : [],
                marker.useRemoteEventsOnPlayerOnEnd ? marker.remoteEventNameListOnPlayerOnEnd : []);
        CallAll(marker.getObjectToOverride()?.Get<remoteEventSystem>(), onObject);
        CallAll(mainRemoteEventSystem, onPlayer);
    }

    static void CallAll(remoteEventSystem events, List<string> names)
    {
        if (events == null) return;

        foreach (string name in names) events.callRemoteEvent(name);
    }

    void enableOrDisableStopOverridButton(bool state)
    {
        if (pauseManager is not { useTouchControls: true }) return;

        input ??= inputManager.Instance ?? Scenes.Find<inputManager>();
        if (state) input?.enableTouchButtonByName(stopOverrideTouchButtonName);
        else input?.disableTouchButtonByName(stopOverrideTouchButtonName);
    }
}
