using System.Globalization;

/// <summary>Holds the monsters until the player is ready, then counts how long the player lasts.</summary>
public class SurvivalObjective : Behaviour
{
    /// <summary>Others who pause the AI with a higher priority keep it paused.</summary>
    const int PausePriority = 1;

    public string objectiveName = "Survive as long as you can";
    public playerController playerController;
    public Label timerText, finalScoreText;
    public SceneObject objectivePanel, diedPanel;

    [RunTime] public bool objectiveActive;
    [RunTime] public float survivalTime;

    protected override void OnStart() => StartRoutine(WaitForPlayer());

    protected override void OnFrame()
    {
        if (!objectiveActive || playerController is not { canMoveAI: true } || playerController.isPlayerDead()) return;

        survivalTime += Time.FrameTime;
        if (timerText is not null) timerText.Text = Text(survivalTime);
    }

    public void StartObjective()
    {
        survivalTime = 0;
        objectiveActive = true;
        Qorvel_Utils.pauseOrResumeAIOnScene(false, PausePriority);
        Scenes.Find<factionSystemCustom>()?.StartGame();
        Log.Info("Survival objective started!");
    }

    public void EndObjective()
    {
        if (!objectiveActive) return;

        objectiveActive = false;
        if (finalScoreText is not null) finalScoreText.Text = "You survived for: " + Text(survivalTime);
    }

    public void RestartObjective()
    {
        ShowPanels();
        StartObjective();
    }

    IEnumerator<Wait> WaitForPlayer()
    {
        yield return Wait.EndOfFrame;
        ShowPanels();
        HoldMonsters();
    }

    /// <summary>Until the player presses start.</summary>
    public void HoldMonsters()
    {
        if (!objectiveActive) Qorvel_Utils.pauseOrResumeAIOnScene(true, PausePriority);
    }

    void ShowPanels()
    {
        if (objectivePanel is not null) objectivePanel.Active = true;
        if (diedPanel is not null) diedPanel.Active = false;
    }

    static string Text(float seconds) => seconds.ToString("N0", CultureInfo.InvariantCulture) + "s";
}
