namespace Qorvel;

/// <summary>A trigger volume that gives those who come into it another way to move, and takes it back when they leave.</summary>
public abstract class WayVolume : Behaviour
{
    /// <summary>Of the characters that it is for.</summary>
    public string tagToCheck = "Player";
    public bool checkOnTriggerEnter = true, checkOnTriggerExit = true;
    public bool useRemoteEvents, useRemoteEventOnStart, useRemoteEventOnEnd;
    public List<string> remoteEventNameListOnStart = [], remoteEventNameListOnEnd = [];

    /// <summary>The last one who came or went.</summary>
    [RunTime] public SceneObject currentPlayer;

    /// <summary>Each volume has a switch of its own name.</summary>
    protected virtual bool IsOn => true;

    /// <returns>False for whoever can't move in that way at all.</returns>
    protected virtual bool Enter(playerComponentsManager who) => true;
    /// <inheritdoc cref="Enter"/>
    protected virtual bool Leave(playerComponentsManager who) => true;

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(other, false);

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (!IsOn || !(isEnter ? checkOnTriggerEnter : checkOnTriggerExit) || col.SceneObject.Tag != tagToCheck) return;
        if (col.Get<playerComponentsManager>() is not { } who) return;

        currentPlayer = col.SceneObject;
        if (isEnter ? Enter(who) : Leave(who)) checkRemoteEvents(isEnter, currentPlayer);
    }

    public void checkRemoteEvents(bool state, SceneObject objectToCheck)
    {
        if (!useRemoteEvents || !(state ? useRemoteEventOnStart : useRemoteEventOnEnd)) return;
        if (objectToCheck.Get<remoteEventSystem>() is not { } events) return;

        foreach (string name in state ? remoteEventNameListOnStart : remoteEventNameListOnEnd) events.callRemoteEvent(name);
    }
}
