/*
 * Keeps track of who is near a device and who uses it, and turns approach, use and departure into
 * events. Trigger callbacks pass through checkTriggerInfo to Enter and Leave; setCurrentUser names
 * the user for a following activateDevice, which checks whether the use may begin or end and then
 * switches it in setDeviceState. Two settings make three kinds of device: useOnlyForTrigger merely
 * notes who comes, useMoveCameraToDevice hands the user to the movers, and with neither the
 * approach itself starts the use. OnFrame also drops characters who died, became inactive or drove
 * off.
 */
namespace Qorvel;

/// <summary>Makes any object a thing that characters can use; what it does then is bound to its events.</summary>
public class electronicDevice : Behaviour
{
    /// <summary>Whoever comes near is only noted: using it takes the button.</summary>
    public bool useOnlyForTrigger;
    /// <summary>Called by name with whoever comes near.</summary>
    public string functionToSetPlayer;
    public bool activateDeviceOnTriggerEnter;
    /// <summary>Once in use, the button does something else than end it.</summary>
    public bool useFreeInteraction, useFreeInteractionEvent;
    public EventList freeInteractionEvent = new();
    public bool useMoveCameraToDevice, disableDeviceWhenStopUsing, stopUsingDeviceWhenUnlock, disableAndRemoveDeviceWhenUnlock;
    /// <summary>Whenever a use begins or ends.</summary>
    public EventList functionToUseDevice = new();
    public EventList unlockFunctionCall = new(), lockFunctionCall = new();

    public bool activateEventOnTriggerStay, activateEventOnTriggerEnter, activateEventOnTriggerExit;
    public EventList triggerStayEvent = new(), triggerEnterEvent = new(), triggerExitEvent = new();
    /// <summary>Seconds.</summary>
    public float eventOnTriggerStayRate;
    public bool sendPlayerOnTriggerEnter, sendPlayerOnTriggerExit, sendCurrentPlayerOnEvent;
    public EventList<SceneObject> eventToSendPlayerOnTriggerEnter = new(), eventToSendPlayerOnTriggerExit = new(), setCurrentPlayerEvent = new();
    public bool activateEventIfUnableToUseDevice;
    public EventList unableToUseDeviceEvent = new();
    public bool useEventOnStartUsingDevice, useEventOnStopUsingDevice;
    public EventList eventOnStartUsingDevice = new(), eventOnStopUsingDevice = new();

    public bool deviceCanBeUsed = true;
    public bool disableDeviceInteractionAfterUsingOnce;
    public moveCameraToDevice cameraMovementManager;
    public moveDeviceToCamera deviceMovementManager;
    public bool useConditionSystemToStartDevice, useConditionSystemToStopDevice;
    public QorvelConditionInfo mainQorvelConditionInfoToStartDevice, mainQorvelConditionInfoToStopDevice;
    public bool showDebugPrint;

    [RunTime] public bool usingDevice, playerInside;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public List<SceneObject> playerFoundList = [];

    float lastTimeEventOnTriggerStay;
    /// <summary>Somebody else wants to use what has a user already.</summary>
    bool isOccupied;
    /// <summary>Died within the trigger, and come anew once they are back on their feet.</summary>
    readonly List<SceneObject> fallen = [];

    protected override void OnStart()
    {
        // One assigned by hand is kept; only an empty field is filled from this object.
        if (cameraMovementManager == null) cameraMovementManager = Get<moveCameraToDevice>();
        if (deviceMovementManager == null) deviceMovementManager = Get<moveDeviceToCamera>();
    }

    protected override void OnFrame()
    {
        // Goes first because it may clear playerInside, and then no stay event is due in this
        // frame.
        ForgetWhoIsGone();
        if (!playerInside || !activateEventOnTriggerStay || Time.Now <= lastTimeEventOnTriggerStay + eventOnTriggerStayRate) return;

        triggerStayEvent.Call();
        lastTimeEventOnTriggerStay = Time.Now;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Enter is about to note him, so OnTriggerStay must not do it a second time.
        fallen.Remove(other.SceneObject);
        checkTriggerInfo(other, true);
    }

    protected override void OnTriggerStay(Collider other)
    {
        // He stays in the list until IsHere accepts him, then Remove takes him out, so he enters
        // just once after getting up.
        if (fallen.Count > 0 && IsHere(other.SceneObject) && fallen.Remove(other.SceneObject)) checkTriggerInfo(other, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        fallen.Remove(other.SceneObject);
        checkTriggerInfo(other, false);
    }

    public SceneObject getCurrentPlayer() => currentPlayer;
    public void setUsingDeviceState(bool state) => usingDevice = state;
    public void setDeviceCanBeUsedState(bool state) => deviceCanBeUsed = state;

    public void setCurrentUser(SceneObject newPlayer)
    {
        // Only a device that moves the camera can be occupied. If A is at it and B is passed here,
        // the flag makes the next Activate do nothing, so B's press doesn't end A's use.
        isOccupied = usingDevice && useMoveCameraToDevice && currentPlayer != null && newPlayer != currentPlayer;
        // an arm reaches it from beside its trigger, too
        if (sendCurrentPlayerOnEvent && !isOccupied) setCurrentPlayerEvent.Call(newPlayer);
        // During a use currentPlayer and the movers keep the user they have, as he is the one to
        // be given everything back.
        if (usingDevice) return;

        currentPlayer = newPlayer;
        TellMovers(newPlayer);
    }

    public void activateDevice()
    {
        Log.If(showDebugPrint, "checking to activateDevice");
        bool done = Activate();
        if (showDebugPrint) Log.Info(done ? $"calling to activate device state {usingDevice}" : "cancel");
    }

    public void setDeviceState(bool state)
    {
        // Set before anything is called, because moveCamera reads this field and not its argument,
        // and bound events can read it as well.
        usingDevice = state;
        Log.If(showDebugPrint, $"setDeviceState {state}");
        if (!useOnlyForTrigger && useMoveCameraToDevice) moveCamera(state);
        functionToUseDevice.Call();
        if (state && useEventOnStartUsingDevice) eventOnStartUsingDevice.Call();
        if (!state && useEventOnStopUsingDevice) eventOnStopUsingDevice.Call();
        // Comes last, after the events for the end of the use have been called.
        if (!state && disableDeviceInteractionAfterUsingOnce) removeDeviceFromList();
    }

    /// <summary>To where the use is now, whatever is passed.</summary>
    public void moveCamera(bool state)
    {
        cameraMovementManager?.moveCamera(usingDevice);
        deviceMovementManager?.moveCamera(usingDevice);
    }

    /// <summary>Notes who comes near and who leaves.</summary>
    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        // Colliders without this tag are neither noted nor missed.
        if (col == null || col.Tag != "Player") return;

        if (isEnter) Enter(col.SceneObject);
        else Leave(col.SceneObject);
    }

    public void setPlayerManually(SceneObject newPlayer)
    {
        // Does the same as walking into the trigger, but needs a collider on the very object
        // passed; without one nothing happens.
        if (newPlayer?.Get<Collider>() is { } body) checkTriggerInfo(body, true);
    }

    public void unlockObject()
    {
        if (unlockFunctionCall.HasBoundCalls) unlockFunctionCall.Call();
        if (disableAndRemoveDeviceWhenUnlock) removeDeviceFromList();
    }

    public void lockObject()
    {
        if (lockFunctionCall.HasBoundCalls) lockFunctionCall.Call();
    }

    /// <summary>Nobody can use it any more.</summary>
    public void removeDeviceFromList()
    {
        removeDeviceFromListWithoutDisablingDevice();
        if (playerFoundList.Count > 0) SceneObject.Tag = "Untagged";
    }

    public void removeDeviceFromListWithoutDisablingDevice() => TellFinders(finder => finder.removeDeviceFromList(SceneObject));
    public void removeDeviceFromListExternalCall()
    {
        TellFinders(finder => finder.removeDeviceFromListExternalCall(SceneObject));
        if (playerFoundList.Count > 0) SceneObject.Tag = "Untagged";
    }

    public void clearDeviceList() => TellFinders(finder => finder.clearDeviceList());
    public void addDeviceToList() => TellFinders(finder => finder.addDeviceToList(SceneObject));
    public void reloadDeviceStringActionOnPlayer() => TellFinders(finder => finder.reloadDeviceStringActionOnPlayer(SceneObject));

    public void stopUsindDevice()
    {
        // Ends the use directly, without the checks that activateDevice makes. It also calls the
        // events if no use was going on.
        if (stopUsingDeviceWhenUnlock) setDeviceState(false);
    }

    public void stopUseDeviceToPlayer() => Finder(currentPlayer)?.useDevice();

    public void cancelUseElectronicDevice()
    {
        // Goes through all checks of Activate, so the use may still be on afterwards; callers that
        // must end it have to look.
        if (usingDevice) activateDevice();
    }

    public void useDeviceObjectExternally(SceneObject currentPlayer) => Qorvel_Utils.useDeviceObjectExternally(currentPlayer, SceneObject);
    public void useDeviceObjectExternallyForCharacterInside()
    {
        if (currentPlayer != null) useDeviceObjectExternally(currentPlayer);
    }

    bool Activate()
    {
        // The assignment yields false, so one expression clears the flag and refuses this press.
        // Only one press is swallowed for each time it was set.
        if (isOccupied) return isOccupied = false;

        // Holds for ending a use as well as for beginning one.
        if (!deviceCanBeUsed)
        {
            if (activateEventIfUnableToUseDevice && unableToUseDeviceEvent.HasBoundCalls) unableToUseDeviceEvent.Call();
            return false;
        }

        // Beginning and ending have separate conditions; usingDevice picks the one for the step
        // that would come next.
        var (asks, condition) = usingDevice ? (useConditionSystemToStopDevice, mainQorvelConditionInfoToStopDevice)
            : (useConditionSystemToStartDevice, mainQorvelConditionInfoToStartDevice);
        if (asks && condition != null && !condition.checkIfConditionCompleteAndReturnResult()) return false;
        // A use that began by approach alone isn't ended by the button.
        if (usingDevice && !useOnlyForTrigger && !useMoveCameraToDevice && !useFreeInteraction) return false;

        // Switches the state except during a use with free interaction. There the press only calls
        // the event, if that is wanted, and still counts as done.
        if (!usingDevice || !useFreeInteraction) setDeviceState(!usingDevice);
        else if (useFreeInteractionEvent) freeInteractionEvent.Call();
        return true;
    }

    void Enter(SceneObject character)
    {
        // Whoever comes during a use is not noted, and currentPlayer stays the one who uses it.
        if (usingDevice) return;

        // Entering again while still noted neither lists him twice nor uses the device again at
        // the end of this method.
        bool isNew = !playerFoundList.Contains(character);
        if (isNew) playerFoundList.Add(character);
        currentPlayer = character;
        // Devices that move the camera are left out here; their movers learn of the user in
        // setCurrentUser.
        if (useOnlyForTrigger || !useMoveCameraToDevice) TellMovers(character);
        if (useOnlyForTrigger)
        {
            if (!string.IsNullOrEmpty(functionToSetPlayer)) SceneObject.Send(functionToSetPlayer, character);
        }
        else if (!useMoveCameraToDevice) setDeviceState(true);

        if (sendCurrentPlayerOnEvent) setCurrentPlayerEvent.Call(character);
        if (activateEventOnTriggerEnter) triggerEnterEvent.Call();
        if (sendPlayerOnTriggerEnter) eventToSendPlayerOnTriggerEnter.Call(character);
        playerInside = true;
        if (activateDeviceOnTriggerEnter && isNew) Finder(character)?.useCurrentDevice(SceneObject);
    }

    void Leave(SceneObject character)
    {
        // With free interaction the exit of currentPlayer counts even during a use, and nobody
        // else's does. Without it an exit counts only while the device is not in use.
        if (useFreeInteraction ? character == currentPlayer : !usingDevice) Unregister(character);
    }

    void Unregister(SceneObject character)
    {
        playerFoundList.Remove(character);
        // As long as others are near, the device keeps its state and calls no exit events.
        if (playerFoundList.Count > 0) return;

        // Cleared before the events, so whatever they call finds no current player; the one who
        // left is passed along separately.
        currentPlayer = null;
        // Switched off silently here, whereas the other branch goes through setDeviceState and
        // calls its events.
        if (useOnlyForTrigger) usingDevice = false;
        else if (!useMoveCameraToDevice || disableDeviceWhenStopUsing) setDeviceState(false);
        if (activateEventOnTriggerExit) triggerExitEvent.Call();
        if (sendPlayerOnTriggerExit) eventToSendPlayerOnTriggerExit.Call(character);
        (playerInside, lastTimeEventOnTriggerStay) = (false, 0);
    }

    /// <summary>Triggers aren't told when somebody dies in them, drives away or is taken away.</summary>
    void ForgetWhoIsGone()
    {
        // these let go of him first
        if (cameraMovementManager is { deviceEnabled: true } || deviceMovementManager is { deviceEnabled: true }) return;

        // Runs backwards because Forget removes entries. Events called on the way may remove more,
        // hence the second look at the count.
        for (int i = playerFoundList.Count - 1; i >= 0; i--)
            if (i < playerFoundList.Count && !IsHere(playerFoundList[i])) Forget(playerFoundList[i]);
        // He may use the device without being in the list. The pattern tests the reference itself,
        // so an object that merely compares equal to null is let go of too.
        if (currentPlayer is not null && !IsHere(currentPlayer)) Forget(currentPlayer);
    }

    void Forget(SceneObject character)
    {
        fallen.RemoveAll(static known => known == null);
        // Remembered so that OnTriggerStay can let him enter again without his leaving the trigger
        // first.
        if (character != null) fallen.Add(character);

        // what works by the button alone, like a lamp, stays as he left it
        bool staysOn = usingDevice && useOnlyForTrigger;
        if (usingDevice && !useOnlyForTrigger && ReferenceEquals(character, currentPlayer))
        {
            // Otherwise Unregister calls setDeviceState(false) once the last one goes, and doing
            // it here as well would call the events twice.
            if (useMoveCameraToDevice && !disableDeviceWhenStopUsing) setDeviceState(false);
            usingDevice = false;
        }
        Unregister(character);
        if (staysOn) usingDevice = true;
        // Still him only if others remain, since Unregister clears the field with the last one.
        // With A and B noted and B current, B's death makes A current.
        if (ReferenceEquals(character, currentPlayer)) currentPlayer = playerFoundList.LastOrDefault();
    }

    bool IsHere(SceneObject character)
    {
        if (character == null || !character.ActiveInScene) return false;
        // Something without a playerController counts as here while active. A driver counts as
        // gone, except during a use, which may be the driving itself.
        return character.Get<playerController>() is not { } who || !who.isDead && (usingDevice || !who.driving);
    }

    void TellMovers(SceneObject character)
    {
        cameraMovementManager?.setCurrentPlayer(character);
        deviceMovementManager?.setCurrentPlayer(character);
    }

    /// <summary>
    /// Works on a copy, since a finder's answer may change playerFoundList. Distinct keeps a user
    /// who is also in the list from being told twice, and a null currentPlayer has no finder and is
    /// skipped.
    /// </summary>
    void TellFinders(Action<usingDevicesSystem> what)
    {
        // its user may have reached it from outside
        foreach (var character in playerFoundList.Append(currentPlayer).Distinct().ToArray())
            if (Finder(character) is { } finder) what(finder);
    }

    static usingDevicesSystem Finder(SceneObject character) => character?.Get<playerComponentsManager>()?.getUsingDevicesSystem();
}
