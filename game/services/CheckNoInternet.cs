/// <summary>Holds the hunt while the outside world can't be reached.</summary>
public class CheckNoInternet : LastingService<CheckNoInternet>
{
    public float checkInterval = 5;
    public EventList onNoInternetDetected = new(), onInternetRestored = new();

    public static bool allCharactersPausedState;

    /// <summary>The map whose characters were paused; the next one has others.</summary>
    Scene held;

    protected override void OnStart() => StartRoutine(Watch());

    public void CheckInternetConnection()
    {
        bool isLost = !Reachability.IsReachable;
        if (SpawnManager.isGameplayActive)
        {
            // again and again: somebody may have let them loose meanwhile
            if (isLost || allCharactersPausedState && held == Scenes.Current) Hold(isLost);
            allCharactersPausedState = isLost;
        }
        (isLost ? onNoInternetDetected : onInternetRestored).Call();
    }

    void Hold(bool state)
    {
        held = Scenes.Current;
        Qorvel_Utils.pauseOrResumeAllCharactersScene(state);
        // monsters that the player has not let loose yet stay where they are
        if (!state) Scenes.Find<SurvivalObjective>()?.HoldMonsters();
    }

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            CheckInternetConnection();
            yield return Wait.RealSeconds(checkInterval);
        }
    }
}
