/*
 * Switches one character between hidden and visible, each successful call of
 * enableOrDisableHideState turning the state round. Going in takes the player from the electronic
 * device, and the stored character, controller and rig then serve until the way out. Meanwhile
 * OnFrame lets the player look out, and OnPhysicsStep can use the device on the player's behalf
 * when an enemy detects them. checkIfDetected belongs to the time before hiding and bars the
 * device while the character is seen.
 */
namespace Qorvel;

/// <summary>A place in which one character at a time can hide from the AI and look out: a locker, a wardrobe, the space below a bed.</summary>
public partial class hideCharacterFixedPlaceSystem : Behaviour
{
    /// <summary>Throws out whoever is detected; otherwise nobody can touch the one inside.</summary>
    public bool checkIfDetectedWhileHidden;
    /// <summary>Seconds until the events.</summary>
    public float hideEventDelay, visibleEventDelay;
    public EventList hidenEvent = new(), visbleEvent = new();
    public bool useCharacterStateIcon = true;
    public string visibleCharacterStateName = "Visible", notVisibleCharacterStateName = "Not Visible";
    /// <summary>Shows the keys that work in here.</summary>
    public bool activateActionScreen = true;
    public string actionScreenName = "Use Hide System";
    public bool useMessageWhenUnableToHide;
    public string unableToHideMessage = "";
    public float showMessageTime;
    public moveCameraToDevice moveCameraManager;
    public electronicDevice electronicDeviceManager;

    [RunTime] public bool hidingCharacter;
    /// <summary>Whoever wants to hide is seen doing it.</summary>
    [RunTime] public bool characterIsDetected;
    [RunTime] public SceneObject currentPlayer;

    playerComponentsManager character;
    playerController controller;
    playerCamera rig;
    /// <summary>
    /// Settled at each change of state, so a camera type that changes while somebody hides counts
    /// from the next change.
    /// </summary>
    bool currentPlayerCameraIsFree;
    Routine eventCoroutine;

    protected override void OnStart()
    {
        moveCameraManager ??= Get<moveCameraToDevice>();
        electronicDeviceManager ??= Get<electronicDevice>();
        StartView();
    }

    protected override void OnPhysicsStep()
    {
        // This acts on the hiding place because enableOrDisableHideState has left it as the one
        // device in the player's list.
        if (hidingCharacter && checkIfDetectedWhileHidden && IsDetected()) character.mainUsingDevicesSystem?.inputActivateDevice();
    }

    protected override void OnFrame()
    {
        if (hidingCharacter && currentPlayerCameraIsFree && !IsCameraMoving && Time.Scale > 0) LookOut();
    }

    public void enableOrDisableHideState()
    {
        // This doesn't keep anybody in: checkIfDetected, which sets the flag, returns at once
        // while somebody hides, so it stays false as it was on entry.
        if (characterIsDetected) return;

        if (!hidingCharacter)
        {
            setCurrentPlayer(electronicDeviceManager?.currentPlayer);
            // Nothing has been switched yet, so without a usable player the place stays free.
            if (character == null) return;
        }
        hidingCharacter = !hidingCharacter;
        currentPlayerCameraIsFree = rig != null && rig.isCameraTypeFree();
        if (currentPlayerCameraIsFree && !hidingCharacter) rig.setOriginalCameraFov();
        if (currentPlayerCameraIsFree && hidingCharacter && setHiddenFov) rig.setMainCameraFov(hiddenFov, zoomSpeed);

        controller.setVisibleToAIState(!hidingCharacter);
        if (hidingCharacter)
        {
            character.mainPlayerStatesManager?.checkPlayerStates();
            // the button gets out again, whatever else is near
            character.mainUsingDevicesSystem?.clearDeviceListButOne(SceneObject);
        }
        // checkIfDetectedWhileHidden must not change while somebody hides, or a collider switched
        // off on entry would not be switched on again here.
        if (!checkIfDetectedWhileHidden) controller.setMainColliderState(!hidingCharacter);
        if (useCharacterStateIcon) controller.setCharacterStateIcon(hidingCharacter ? notVisibleCharacterStateName : visibleCharacterStateName);
        // The state goes along as an argument, so the event called after the delay belongs to this
        // change even if hidingCharacter has changed since.
        StartRoutine(ref eventCoroutine, Tell(hidingCharacter));
        ResetView();
        character.mainHideCharacterFixedPlaceSystemPlayerManagement?.setPlayerHidingState(hidingCharacter);
        if (activateActionScreen) character.mainPlayerInputManager?.enableOrDisableActionScreen(actionScreenName, hidingCharacter);
    }

    /// <summary>Lets nobody in while one of the enemies looks.</summary>
    public void checkIfDetected()
    {
        if (hidingCharacter) return;

        // Falls back on the last known player when the device has none at present.
        setCurrentPlayer(electronicDeviceManager?.currentPlayer ?? currentPlayer);
        if (character == null) return;

        characterIsDetected = IsDetected();
        electronicDeviceManager?.setDeviceCanBeUsedState(!characterIsDetected);
    }

    public void showUnableToHideMessage()
    {
        if (useMessageWhenUnableToHide) character?.mainUsingDevicesSystem?.checkShowObjectMessage(unableToHideMessage, showMessageTime);
    }

    public void setCurrentPlayer(SceneObject player)
    {
        currentPlayer = player;
        character = player?.Get<playerComponentsManager>();
        // Callers test character to learn whether this worked; controller and rig keep their
        // former values on this return.
        if (character == null) return;

        (controller, rig) = (character.mainPlayerController, character.mainPlayerCamera);
        currentFovValue = rig?.getMainCameraCurrentFov() ?? 0;
        // checkIfDetected makes the place known in this way before anybody hides. The player's
        // component passes no keys on until setPlayerHidingState has been called with true.
        character.mainHideCharacterFixedPlaceSystemPlayerManagement?.setCurrentFixedHideSystem(this);
    }

    bool IsCameraMoving => moveCameraManager is { } mover && mover.isCameraMoving();

    /// <summary>
    /// Without a faction manager the character counts as not detected.
    /// </summary>
    bool IsDetected() => character.mainCharacterFactionManager is { } sides && sides.isCharacterDetectedAsEnemyByOtherFaction(currentPlayer);

    IEnumerator<Wait> Tell(bool hidden)
    {
        yield return Wait.Seconds(hidden ? hideEventDelay : visibleEventDelay);
        var told = hidden ? hidenEvent : visbleEvent;
        if (told.HasBoundCalls) told.Call();
    }
}
