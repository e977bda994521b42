/*
 * Holds the state of an examination and hands its changes to the character who examines.
 * examineDevice flips the state and setExamineDeviceState sets it; on the way in both call
 * FindUser, which looks up the player and caches his helpers, and both end in TellUser, which
 * passes usingDevice on. While the thing is in use and may be turned, OnFrame turns it by the
 * player's input. Until FindUser has succeeded once, hints and messages have nobody to reach,
 * because they run through the fields that it fills.
 */
namespace Qorvel;

/// <summary>A thing that one can turn before one's eyes, read, and press in some places.</summary>
public partial class examineObjectSystem : Behaviour
{
    /// <summary>The hints about its keys.</summary>
    public bool activateActionScreen = true;
    public string actionScreenName = "Examine Object";
    /// <summary>Shown and hidden by a key.</summary>
    public bool useExamineMessage;
    public string examineMessage = "";
    /// <summary>What the key for stepping back does.</summary>
    public bool useSecundaryCancelExamineFunction;
    public EventList secundaryCancelExamineFunction = new();

    public moveDeviceToCamera moveDeviceToCameraManager;
    public electronicDevice electronicDeviceManager;
    public Collider mainCollider;
    public SoundSource mainAudioSource;
    public bool showDebugPrint;

    [RunTime] public bool usingDevice;
    [RunTime] public SceneObject currentPlayer;

    playerInputManager playerInput;
    usingDevicesSystem finder;
    examineObjectSystemPlayerManagement user;
    bool showingMessage;

    protected override void OnStart()
    {
        objectTransform ??= Transform;
        if (moveDeviceToCameraManager == null) moveDeviceToCameraManager = Get<moveDeviceToCamera>();
        if (electronicDeviceManager == null) electronicDeviceManager = Get<electronicDevice>();
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (mainAudioSource == null) mainAudioSource = Get<SoundSource>();
        foreach (var place in examinePlaceList)
        {
            // A place without a clip of its own keeps what its audio element already has, and so
            // does the source if the thing has none.
            if (place.soundOnPress != null) place.soundOnPressAudioElement.clip = place.soundOnPress;
            if (mainAudioSource != null) place.soundOnPressAudioElement.audioSource = mainAudioSource;
        }
    }

    protected override void OnFrame()
    {
        if (usingDevice && CanBeTurned) TurnByFingers();
    }

    public void examineDevice()
    {
        // This flips and doesn't set, so the caller has to call it once on taking the thing up and
        // once on putting it back.
        usingDevice = !usingDevice;
        Log.If(showDebugPrint, $"examineDevice {usingDevice}");
        if (usingDevice)
        {
            FindUser();
            // This has to follow FindUser, which sets deviceCamera.
            if (objectUsesCanvas && mainCanvas != null) mainCanvas.Camera = deviceCamera;
        }
        else showExamineMessage(false);

        if (activateActionScreen) playerInput?.enableOrDisableActionScreen(actionScreenName, usingDevice);
        TellUser();
    }

    /// <summary>For what decides by itself when it is examined.</summary>
    public void setExamineDeviceState(bool state)
    {
        // Unlike examineDevice it can be repeated with the same value, and it leaves the key
        // hints, the canvas camera and the message alone.
        usingDevice = state;
        Log.If(showDebugPrint, $"setExamineDeviceState {state}");
        if (state) FindUser();
        TellUser();
    }

    public void inputCancelExamine()
    {
        if (usingDevice && useSecundaryCancelExamineFunction) cancelExamine();
    }

    public void cancelExamine()
    {
        // This runs the bound calls and nothing else; usingDevice changes only if one of them
        // changes it.
        if (secundaryCancelExamineFunction.HasBoundCalls) secundaryCancelExamineFunction.Call();
    }

    public void inputCheckIfMessage()
    {
        if (usingDevice && useExamineMessage) showExamineMessage(!showingMessage);
    }

    public void showExamineMessage(bool state)
    {
        bool wasShown = showingMessage;
        showingMessage = state;
        FindUser();
        // Hiding reaches the finder only if this thing had put up its message, so ending an
        // examination doesn't take away a text from elsewhere.
        if (state) finder?.checkShowObjectMessage(examineMessage, 0);
        else if (wasShown) finder?.stopShowObjectMessage();
    }

    public void stopExamineDevice() => finder?.useDevice();

    /// <summary>Nobody can take it up again.</summary>
    public void disableAndRemoveExamineDevice()
    {
        if (finder == null) return;

        StayAway();
        finder.removeDeviceFromListExternalCall(SceneObject);
    }

    public void pauseOrResumePlayerInteractionButton(bool state) => finder?.setUseDeviceButtonEnabledState(!state, this);

    void StayAway()
    {
        // Putting the thing back would switch its trigger on again; this flag makes
        // setColliderListState leave it off.
        moveDeviceToCameraManager?.setIgnoreDeviceTriggerEnabledState(true);
        if (mainCollider != null) mainCollider.Enabled = false;
    }

    void FindUser()
    {
        // If no player is found, the fields keep the last user, so that ending an examination can
        // still reach him.
        if (electronicDeviceManager?.getCurrentPlayer() is not { } player || player.Get<playerComponentsManager>() is not { } hub) return;

        currentPlayer = player;
        finder = hub.mainUsingDevicesSystem;
        playerInput = hub.mainPlayerInputManager;
        user = hub.mainExamineObjectSystemPlayerManagement;
        deviceCamera = finder?.getExaminateDevicesCamera();
        user?.setcurrentExanimeObject(this);
    }

    void TellUser()
    {
        user?.setExaminingObjectState(usingDevice);
        if (usingDevice) return;

        // Neither a finger still held nor a pause may carry over into the next examination.
        touching = rotationPaused = false;
        pauseOrResumePlayerInteractionButton(false);
    }
}
