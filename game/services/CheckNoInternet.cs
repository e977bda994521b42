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
        if (SpawnManager.isGameplayActive && (isLost != allCharactersPausedState || isLost && held != Scenes.Current))
        {
            held = Scenes.Current;
            Qorvel_Utils.pauseOrResumeAllCharactersScene(isLost);
            allCharactersPausedState = isLost;
            // monsters that the player has not let loose yet stay where they are
            if (!isLost) Scenes.Find<SurvivalObjective>()?.HoldMonsters();
        }
        (isLost ? onNoInternetDetected : onInternetRestored).Call();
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
