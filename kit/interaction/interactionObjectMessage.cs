namespace Qorvel;

/// <summary>Something to read: whoever uses it sees a text, and may have to stand still for it.</summary>
public class interactionObjectMessage : Behaviour
{
    public string message = "";
    /// <summary>Of those who can read it.</summary>
    public List<string> tagToDetect = [];
    public bool pausePlayerWhileReading, pressSecondTimeToStopReading;
    /// <summary>Seconds; 0 for as long as nobody ends it.</summary>
    public float showMessageTime;
    public bool moveCameraToPosition;
    public moveCameraToDevice cameraMovementManager;

    /// <summary>At the first reading, or at each.</summary>
    public bool callEventOnInteraction, callEventOnEveryInteraction;
    public EventList eventOnInteraction = new(), eventOnEndInteraction = new();
    public Collider mainCollider;

    [RunTime] public bool usingDevice, messageRemoved, interactionUsed, cameraMovementLocated;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public float lastTimeUsed;

    playerController controller;
    usingDevicesSystem finder;
    /// <summary>Who has pressed the button last.</summary>
    SceneObject asking;
    Tether tether;

    protected override void OnFrame()
    {
        if (!usingDevice) return;

        if (pausePlayerWhileReading && controller is { } reader && (reader == null || reader.isPlayerDead() || tether.Breaks(Transform, reader.Transform)))
        {
            SetReading(false);
        }
        else if (showMessageTime > 0 && Time.Now > lastTimeUsed + showMessageTime && !(pausePlayerWhileReading && pressSecondTimeToStopReading))
            SetReading(false);
        // he uses something else, and would have to press twice when he comes back
        else if (!pausePlayerWhileReading && finder?.StillShows(message) == false) SetReading(false);
    }

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(other, false);

    protected override void OnDisable()
    {
        if (usingDevice) SetReading(false);
    }

    /// <summary>Of several who stand before it, the one who uses it reads.</summary>
    public void setCurrentUser(SceneObject user)
    {
        asking = user;
        if (!usingDevice) Register(user);
    }

    public void activateDevice()
    {
        if (messageRemoved) return;
        if (usingDevice && asking != null && asking != currentPlayer)
        {
            if (currentPlayer != null) return;

            // who read it before has left
            SetReading(false);
            Register(asking);
        }

        // whoever is held by it can always leave
        if (!usingDevice || pressSecondTimeToStopReading || showMessageTime != 0 || pausePlayerWhileReading || moveCameraToPosition) SetReading(!usingDevice);
    }

    public void setDeviceState(bool state)
    {
        controller?.setUsingDeviceState(state, this);
        controller?.changeScriptState(!state, this);
    }

    public void checkCameraMovementLocated()
    {
        if (cameraMovementLocated) return;

        if (cameraMovementManager == null) cameraMovementManager = Get<moveCameraToDevice>();
        cameraMovementLocated = cameraMovementManager != null;
    }

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (col == null || !tagToDetect.Contains(col.Tag)) return;

        if (!isEnter)
        {
            if (col.SceneObject == currentPlayer) currentPlayer = null;
        }
        else if (!usingDevice) Register(col.SceneObject);
    }

    /// <summary>Nobody can read it any more.</summary>
    public void removeMessage()
    {
        if (usingDevice) SetReading(false);
        messageRemoved = true;
        finder?.removeDeviceFromListExternalCall(SceneObject);
        if (mainCollider != null) mainCollider.Enabled = false;
    }

    void Register(SceneObject reader)
    {
        if (reader?.Get<playerComponentsManager>() is not { } hub) return;

        currentPlayer = reader;
        (controller, finder) = (hub.mainPlayerController, hub.mainUsingDevicesSystem);
        checkCameraMovementLocated();
        cameraMovementManager?.setCurrentPlayer(reader);
    }

    void SetReading(bool state)
    {
        (usingDevice, tether) = (state, default);
        if (pausePlayerWhileReading) setDeviceState(state);
        checkCameraMovementLocated();
        if (moveCameraToPosition) cameraMovementManager?.moveCamera(state);

        if (state)
        {
            finder?.checkShowObjectMessage(message, showMessageTime);
            lastTimeUsed = Time.Now;
        }
        else if (showMessageTime == 0 && finder?.StillShows(message) == true) finder.stopShowObjectMessage();

        if (callEventOnInteraction && (callEventOnEveryInteraction || !interactionUsed)) (state ? eventOnInteraction : eventOnEndInteraction).Call();
        if (!state) interactionUsed = true;
    }
}
