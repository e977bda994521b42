namespace Qorvel;

/// <summary>A trigger volume that gives those who come into it another way to move, and takes it back when they leave.</summary>
public abstract class WayVolume : Behaviour
{
    /// <summary>Of the characters that it is for; for all when empty.</summary>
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

    /// <summary>In each physics step, for each who is within: for what he can take up again, as a swimmer does who comes back to life in the water.</summary>
    protected virtual void Stay(playerComponentsManager who) { }

    /// <summary>Metres beyond it at which nobody can just be on his way out.</summary>
    const float Far = 1;

    readonly List<Collider> within = [];
    Collider own;

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(other, false);

    protected override void OnTriggerStay(Collider other)
    {
        if (!IsOn) return;

        // it has been switched on around him
        if (!within.Contains(other)) checkTriggerInfo(other, true);
        if (Who(other) is { } who) Stay(who);
    }

    /// <remarks>Neither a zone that is switched off nor somebody who is taken elsewhere in a car hears of it.</remarks>
    protected override void OnPhysicsStep()
    {
        for (int i = within.Count - 1; i >= 0; i--)
            if (!IsOn || within[i] == null || IsElsewhere(within[i])) LetGo(within[i]);
    }

    protected override void OnDisable()
    {
        while (within.Count > 0) LetGo(within[^1]);
    }

    bool IsElsewhere(Collider other) => (own ??= Get<Collider>()) != null && other.Enabled && !own.Bounds.Grown(Far).Touches(other.Bounds);

    playerComponentsManager Who(Collider other) =>
        other is not null && (tagToCheck == "" || other.SceneObject.Tag == tagToCheck) ? other.Get<playerComponentsManager>() : null;

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (!isEnter) LetGo(col);
        else if (IsOn && checkOnTriggerEnter && Who(col) is { } who)
        {
            if (!within.Contains(col)) within.Add(col);
            currentPlayer = col.SceneObject;
            if (Enter(who)) checkRemoteEvents(true, currentPlayer);
        }
    }

    void LetGo(Collider col)
    {
        bool was = within.Remove(col);
        if (col == null || !checkOnTriggerExit || !(was || IsOn) || Who(col) is not { } who) return;

        currentPlayer = col.SceneObject;
        if (Leave(who)) checkRemoteEvents(false, currentPlayer);
    }

    public void checkRemoteEvents(bool state, SceneObject objectToCheck)
    {
        if (!useRemoteEvents || !(state ? useRemoteEventOnStart : useRemoteEventOnEnd)) return;
        if (objectToCheck.Get<remoteEventSystem>() is not { } events) return;

        foreach (string name in state ? remoteEventNameListOnStart : remoteEventNameListOnEnd) events.callRemoteEvent(name);
    }
}
