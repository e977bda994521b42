/*
 * Lets a player use one thing in one of several ways, each an interactionInfo with events of its
 * own. usingDevicesSystem hands the names it was asked for to activateInteraction, which picks a
 * way and runs Confirm, at once or after a delay. Both interactionEnabled and
 * interactionPauseActive can refuse a request, and enableOrDisableInteraction changes the pause
 * only while interactionEnabled is true. Trigger events keep playerList, which
 * removeDeviceFromPlayerList goes through to take mainInteractionObject off the players' device
 * lists.
 */
namespace Qorvel;

/// <summary>The ways in which a thing can be used, each with a button of its own.</summary>
public class multipleInteractionSystem : Behaviour
{
    public bool interactionEnabled = true;
    public string playerTag = "Player";
    /// <summary>The first that fits counts.</summary>
    public List<interactionInfo> interactionInfoList = [];
    public bool useEventOnTriggerEnter;
    public EventList<SceneObject> eventOnTriggerEnter = new();
    public bool useEventOnTriggerExit;
    public EventList<SceneObject> eventOnTriggerExit = new();
    /// <summary>What players' device finders list, and its trigger.</summary>
    public SceneObject mainInteractionObject;
    public Collider mainCollider;
    public bool showDebugPrint;

    [RunTime] public bool interactionPauseActive;
    [RunTime] public List<SceneObject> playerList = [];

    Routine delayCoroutine;

    protected override void OnTriggerEnter(Collider other) => checkEventOnEnterExit(other, true);
    protected override void OnTriggerExit(Collider other) => checkEventOnEnterExit(other, false);

    /// <summary>
    /// The order of interactionInfoList decides, not that of the names: with Open before Close in
    /// the list, a request for Close and Open takes Open, if it is enabled. If no enabled way fits,
    /// no event is called.
    /// </summary>
    public void activateInteraction(List<string> interactionNameList, SceneObject currentPlayer)
    {
        if (!interactionEnabled || interactionPauseActive || interactionNameList is null || currentPlayer == null) return;

        Log.If(showDebugPrint, $"Sending interaction signal from {currentPlayer.Name}");
        foreach (string name in interactionNameList) Log.If(showDebugPrint, name);
        if (interactionInfoList.Find(info => info.interactionEnabled && interactionNameList.Contains(info.Name)) is not { } chosen) return;

        if (chosen.useDelayOnInteraction) StartRoutine(ref delayCoroutine, Later());
        else Confirm(chosen, currentPlayer);

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(chosen.delayToActivateInteraction);
            // he may have gone meanwhile
            if (currentPlayer != null) Confirm(chosen, currentPlayer);
        }
    }

    /// <summary>
    /// Calls off an interaction that still waits for its delay; without a delay, Confirm has
    /// already run inside activateInteraction.
    /// </summary>
    public void stopActivateInteractionCoroutine() => StopRoutine(ref delayCoroutine);
    /// <summary>
    /// Sets the flag alone, while enableOrDisableInteraction also switches the collider and, when
    /// disabling, takes the thing off the players' lists.
    /// </summary>
    public void setInteractionPauseActiveState(bool state) => interactionPauseActive = state;

    public void enableOrDisableInteraction(bool state)
    {
        if (!interactionEnabled) return;

        interactionPauseActive = !state;
        if (!state) removeDeviceFromPlayerList();
        setMainColliderEnabledState(state);
        Log.If(showDebugPrint, $"enableOrDisableInteraction {state}");
    }

    public void disableInteractionIfActive()
    {
        if (!interactionPauseActive) enableOrDisableInteraction(false);
    }

    public void setMainColliderEnabledState(bool state)
    {
        if (mainCollider != null) mainCollider.Enabled = state;
    }

    public void removeDeviceFromPlayerList()
    {
        // playerList itself stays as it is; only the players' own device lists are asked to drop
        // the thing.
        foreach (var player in playerList) Forget(player);
    }

    public void removeDeviceFromListAndDisableInteraction()
    {
        removeDeviceFromPlayerList();
        // The tag goes from the object that carries this component, whereas Confirm takes it from
        // mainInteractionObject.
        SceneObject.Tag = "Untagged";
    }

    /// <summary>For good.</summary>
    public void disableEntireMultipleInteraction()
    {
        if (!interactionEnabled) return;

        // Has to come before the flag is cleared: enableOrDisableInteraction returns at once when
        // interactionEnabled is false, and the collider would stay on.
        enableOrDisableInteraction(false);
        interactionEnabled = false;
        removeDeviceFromListAndDisableInteraction();
    }

    void Confirm(interactionInfo info, SceneObject player)
    {
        info.eventToSendCharacter.Call(player);
        info.eventOnInteraction.Call();
        Log.If(showDebugPrint, $"Sending interaction signal for {info.Name}");
        if (info.disableDeviceTrigger)
        {
            setMainColliderEnabledState(false);
            if (mainInteractionObject != null) mainInteractionObject.Tag = "Untagged";
        }
        if (info.disableDeviceTrigger || info.removeDeviceFromUsingDeviceSystemOnUse) Forget(player);
        if (info.useRemoteEventsOnCharacter && player.Get<remoteEventSystem>() is { } remote)
            foreach (string name in info.remoteEventNameList) remote.callRemoteEvent(name);
    }

    void Forget(SceneObject player)
    {
        if (mainInteractionObject != null && player != null) player.Get<usingDevicesSystem>()?.removeDeviceFromList(mainInteractionObject);
    }

    void checkEventOnEnterExit(Collider other, bool enters)
    {
        var player = other.SceneObject;
        // Entering when already listed and leaving when not listed are both dropped. A player with
        // two colliders on one object is added by the first that enters and removed by the first
        // that leaves.
        if (player.Tag != playerTag || playerList.Contains(player) == enters) return;

        if (enters) playerList.Add(player);
        else playerList.Remove(player);
        // The switches hold back only the events; the list is kept either way.
        if (enters ? useEventOnTriggerEnter : useEventOnTriggerExit) (enters ? eventOnTriggerEnter : eventOnTriggerExit).Call(player);
    }

    public class interactionInfo
    {
        /// <summary>
        /// Compared exactly, case included, with the names passed to activateInteraction.
        /// </summary>
        public string Name = "";
        public bool interactionEnabled = true;
        public bool removeDeviceFromUsingDeviceSystemOnUse;
        /// <summary>Nobody can use the thing again.</summary>
        public bool disableDeviceTrigger;
        public bool useDelayOnInteraction;
        public float delayToActivateInteraction;
        public EventList eventOnInteraction = new();
        public EventList<SceneObject> eventToSendCharacter = new();
        public bool useRemoteEventsOnCharacter;
        public List<string> remoteEventNameList = [];
    }
}
