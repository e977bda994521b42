namespace Qorvel;

/// <summary>Marks what a player may take control of.</summary>
public class objectToOverrideSystem : Behaviour
{
    public bool canBeOverriden = true;
    /// <summary>What is really controlled; by default this object.</summary>
    public SceneObject objectToOverride;

    public bool useRemoteEventsOnObjectOnStart, useRemoteEventsOnObjectOnEnd, useRemoteEventsOnPlayerOnStart, useRemoteEventsOnPlayerOnEnd;
    public List<string> remoteEventNameListOnObjectOnStart = [], remoteEventNameListOnObjectOnEnd = [];
    public List<string> remoteEventNameListOnPlayerOnStart = [], remoteEventNameListOnPlayerOnEnd = [];

    /// <summary>Whom <see cref="setOverrideControlExternally"/> is about.</summary>
    [RunTime] public SceneObject currentPlayer;

    public bool canBeOverridenActive() => canBeOverriden;
    public SceneObject getObjectToOverride() => objectToOverride != null ? objectToOverride : objectToOverride = SceneObject;
    public void setCurrentPlayer(SceneObject newPlayer) => currentPlayer = newPlayer;

    /// <summary>The thing itself begins or ends its control; meanwhile the player's own button can't end it.</summary>
    public void setOverrideControlExternally(bool state)
    {
        if (currentPlayer?.Get<playerComponentsManager>()?.mainOverrideElementControlSystem is not { } player) return;

        if (state && !player.usingOverride)
        {
            bool getsOn = player.checkForExternalObjectsToDriveOrRideEnabled;
            player.checkForExternalObjectsToDriveOrRideEnabled = false;
            player.overrideElementControl(getObjectToOverride());
            player.checkForExternalObjectsToDriveOrRideEnabled = getsOn;
        }
        else if (!state && player.usingOverride) player.stopCurrentOverrideControl();
        // the camera may still be on its way
        else if (!state) player.stopOverride();
        player.inputStopOverrideControlPaused = state && player.playerComponentsPaused;
    }
}
