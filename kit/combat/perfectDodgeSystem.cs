/*
 * Slows characters for some seconds after a dodge and keeps a flag up for that time. Both ways in
 * lead to checkState, which refuses dodges that come too soon, gathers whom to slow and hands each
 * the state with its duration. It then starts the routine that calls one event before the wait and
 * the other after it. The end of that routine restores no speed, as the duration has gone along
 * with the state.
 */
namespace Qorvel;

/// <summary>Whoever dodges at the last moment has time: all others go on slowly for a while.</summary>
public class perfectDodgeSystem : Behaviour
{
    public bool perfectDogdeEnabled = true;
    /// <summary>The state that slows them.</summary>
    public string characterStateAffectedName = "Character Slow Down Velocity";
    public float slowDownSpeedOnCharacters = .2f, slowDownSpeedDurationOnCharacters = 4;
    public bool activateSlowDownOnMainPlayer;
    public float slowDownSpeedOnPlayer = .8f, slowDownSpeedDurationOnPlayer = 2;
    public bool useCoolDown;
    public float coolDownAmount;
    public bool useEventsOnStateChange;
    public EventList eventOnPerfectDodgeEnabled = new(), eventOnPerfectDodgeDisabled = new();
    public playerController mainPlayerController;
    public bool showDebugPrint;

    [RunTime] public bool perfectDodgeActive;
    [RunTime] public List<playerComponentsManager> AIPlayerControllerList = [];

    /// <summary>Two dodges so close are one.</summary>
    const float Again = .5f;

    /// <summary>
    /// Makes the time since the last dodge infinite at first, so that no cooldown holds the first
    /// one back.
    /// </summary>
    float lastTimePerfectDodgeActive = float.NegativeInfinity;
    bool checkingSingleCharacterActive;
    Routine perfectDodgeCoroutine;

    protected override void OnDisable() => stopActivatePerfectDodgeCoroutine();

    public void activatePerfectDodge()
    {
        Log.If(showDebugPrint, "activating perfect dodge state");
        checkState();
    }

    /// <summary>Slows this one, with those of the last time.</summary>
    public void activatePerfectDodgeToCharacter(SceneObject newCharacter)
    {
        if (newCharacter?.Get<playerComponentsManager>() is not { } character) return;

        if (!AIPlayerControllerList.Contains(character)) AIPlayerControllerList.Add(character);
        checkingSingleCharacterActive = true;
        Log.If(showDebugPrint, "activating perfect dodge state to single character");
        checkState();
    }

    public void checkState()
    {
        float since = Time.Now - lastTimePerfectDodgeActive;
        // With a cooldown of 3 and a dodge at second 10, one at 12 is refused and one at 13 goes
        // through. Without a cooldown, one that comes 0.3 seconds later is refused while the state
        // lasts, and one 0.6 seconds later begins it anew.
        if (!perfectDogdeEnabled || perfectDodgeActive && since < Again || useCoolDown && since < coolDownAmount) return;

        lastTimePerfectDodgeActive = Time.Now;
        if (!checkingSingleCharacterActive) AIPlayerControllerList = [.. Scenes.FindAll<playerComponentsManager>()];
        checkingSingleCharacterActive = false;
        // The list is kept between dodges, and characters in it may be gone by the next one.
        AIPlayerControllerList.RemoveAll(character => character == null);
        for (int i = AIPlayerControllerList.Count - 1; i >= 0; i--)
            AIPlayerControllerList[i].mainCharacterPropertiesSystem?.activateStateAffected(characterStateAffectedName, slowDownSpeedDurationOnCharacters,
                slowDownSpeedOnCharacters);

        if (activateSlowDownOnMainPlayer && mainPlayerController is { } player)
        {
            player.setNewAnimSpeedMultiplierDuringXTime(slowDownSpeedDurationOnPlayer);
            player.setReducedVelocity(slowDownSpeedOnPlayer);
        }
        // Ends a dodge that still runs, so that its closing event comes before the new opening one
        // and the two stay in pairs.
        stopActivatePerfectDodgeCoroutine();
        StartRoutine(ref perfectDodgeCoroutine, Last());
    }

    public void stopActivatePerfectDodgeCoroutine()
    {
        StopRoutine(ref perfectDodgeCoroutine);
        // A stopped routine doesn't reach its last step, so that step is taken here; with no dodge
        // running, no closing event goes out.
        if (perfectDodgeActive) End();
    }

    IEnumerator<Wait> Last()
    {
        perfectDodgeActive = true;
        if (useEventsOnStateChange) eventOnPerfectDodgeEnabled.Call();
        // The state lasts as long as the characters are slowed, not the player: 4 seconds by
        // default, against his 2.
        yield return Wait.Seconds(slowDownSpeedDurationOnCharacters);
        End();
    }

    void End()
    {
        perfectDodgeActive = false;
        if (useEventsOnStateChange) eventOnPerfectDodgeDisabled.Call();
    }
}
