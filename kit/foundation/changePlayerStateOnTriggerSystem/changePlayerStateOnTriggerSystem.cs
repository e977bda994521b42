/*
 * Applies a designer's set of changes to one character when changePlayerState is called. It
 * settles who the character is, gets the hub with its systems, and runs the steps of the other
 * parts in a fixed order, with the events last. currentPlayer is shared by the steps and stays set
 * between calls. It comes from OnStart, setCurrentPlayer or a search for the main player. Whoever
 * wants a particular character must set it before the call.
 */
namespace Qorvel;

/// <summary>Changes whatever a designer has chosen about a character: how it fights, moves, looks, falls, and what its keys do.</summary>
public partial class changePlayerStateOnTriggerSystem : Behaviour
{
    public bool changePlayerStatesEnabled = true;
    public bool disableTriggerAfterEnter;
    public bool showDebugPrint;

    // whom it changes
    public bool setPlayerManually;
    /// <summary>
    /// Copied once, when the object starts, so a later change here has no effect. Use
    /// setCurrentPlayer instead.
    /// </summary>
    public SceneObject playerToConfigure;
    public SceneObject currentPlayer;
    public bool searchPlayerOnSceneIfNotAssigned = true;

    public bool changePlayerMode;
    public string playerModeName = "";

    // whom it tells
    public bool useRemoteEventOnObjectsFound;
    public List<string> removeEventNameList = [];
    public bool useEventOnTrigger;
    public EventList eventOnTrigger = new();
    public bool sendPlayerOnEvent;
    public EventList<SceneObject> playerSendEvent = new();

    protected override void OnStart()
    {
        if (setPlayerManually) currentPlayer = playerToConfigure;
    }

    public void setCurrentPlayer(SceneObject player) => currentPlayer = player;

    /// <summary>
    /// Replaces the current player, even with null if the scene has none. changePlayerState calls
    /// it only when no player is set.
    /// </summary>
    public void findPlayerOnScene()
    {
        if (searchPlayerOnSceneIfNotAssigned) currentPlayer = Qorvel_Utils.findMainPlayerOnScene();
    }

    public void changePlayerState()
    {
        if (currentPlayer == null) findPlayerOnScene();
        // Tested again because the search may be switched off or find nobody.
        if (currentPlayer == null)
        {
            Log.Warning("WARNING: no player controller has been assigned to the change player state on trigger. Make sure to use a trigger to activate the "
                + "element or assign the player manually");
            return;
        }
        // Comes after the search, so even a disabled object looks for its player and can log the
        // warning.
        if (!changePlayerStatesEnabled) return;
        Log.If(showDebugPrint, $"current character detected {currentPlayer.Name}");
        // Without hub or controller nothing is changed, no event is sent, and the object stays
        // active for another try.
        if (currentPlayer.Get<playerComponentsManager>() is not { } hub || hub.mainPlayerController == null) return;

        // The mode goes first, so the single settings below are applied on top of whatever it
        // changes.
        if (changePlayerMode) hub.mainPlayerStatesManager?.setPlayerModeByName(playerModeName);
        ChangeJumps(hub.mainPlayerController);
        if (hub.mainPlayerCamera is { } camera && camera != null) ChangeView(camera);
        ChangeWeapons(hub);
        ChangeGravity(hub);
        if (hub.mainPlayerInputManager is { } input && input != null) ChangeInput(input);
        // The camera is used a second time here, once the view, weapons, gravity and input have
        // been settled.
        if (hub.mainPlayerCamera is { } eyes && eyes != null) ChangeLook(eyes);
        if (setTransparentSurfaceDetectionState) hub.mainSetTransparentSurfaces?.setCheckSurfaceActiveState(transparentSurfaceDetectionState);
        ChangeMovement(hub.mainPlayerController);
        if (activateRagdollState)
            hub.mainRagdollActivator?.pushCharacter((ragdollPushDirection != null ? ragdollPushDirection : Transform).Forward * ragdollPushForceAmount);
        ChangePowers(hub);
        if (setCompassEnableValue) hub.mainMapSystem?.setCompassEnabledStateAndUpdateState(compassEnabledValue);
        // Listeners are told after the changes, so they find the character in its new state.
        Tell(hub);
        // Reached only after a complete run, so an early return doesn't use up a trigger meant to
        // work once.
        if (disableTriggerAfterEnter) SceneObject.Active = false;
    }

    /// <summary>
    /// Goes from the character outwards: its own remote events first, then the event that carries
    /// the player, then the plain one.
    /// </summary>
    void Tell(playerComponentsManager hub)
    {
        if (useRemoteEventOnObjectsFound && hub.mainRemoteEventSystem is { } remote && remote != null)
            foreach (string name in removeEventNameList) remote.callRemoteEvent(name);
        if (sendPlayerOnEvent) playerSendEvent.Call(currentPlayer);
        if (useEventOnTrigger) eventOnTrigger.Call();
    }
}
