namespace Qorvel;

/// <summary>Everybody else stands still, or only a player's enemies.</summary>
public class slowDownAllAIOnSceneSystem : Behaviour
{
    public bool slowDownEnabled = true;
    public bool slowDownOnlyEnemies;
    public string playerFactionName = "Player";
    /// <summary>Whoever stands still for something more important isn't let go by this.</summary>
    public int pauseCharacterPriority = 1;
    public EventList eventOnStart = new(), eventOnEnd = new();

    [RunTime] public bool slowDownActive;

    // nobody stands still for ever
    protected override void OnDisable() => Set(false);

    public void setSlowDownState(bool state)
    {
        if (slowDownEnabled) Set(state);
    }

    public void toggleSlowDownState() => setSlowDownState(!slowDownActive);

    void Set(bool state)
    {
        if (state == slowDownActive) return;

        slowDownActive = state;
        (state ? eventOnStart : eventOnEnd).Call();
        if (slowDownOnlyEnemies) Qorvel_Utils.pauseOrResumeEnemyAIOnScene(state, playerFactionName, pauseCharacterPriority);
        else Qorvel_Utils.pauseOrResumeAIOnScene(state, pauseCharacterPriority);
    }
}
