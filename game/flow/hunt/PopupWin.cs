/// <summary>How long it lasted, and who ended it.</summary>
public class PopupWin : Popup
{
    public SurvivalObjective survivalObjective;
    /// <summary>The parts of the result, in the order in which they appear.</summary>
    public List<AppearEffect> appearEffects = [];
    public AppearEffect buttonContinue;
    public RunTextEffect runTextEffect;
    public Label textMonsterKill;

    public override void Open()
    {
        base.Open();
        StartRoutine(ShowResult());
        MedialinkManager.banner?.ShowAds(null);
        AttributaManager.SendEventCompleteLevel();
        TelemetraManager.analytics?.LogLevelPassed();
        survivalObjective?.EndObjective();
    }

    public void OnNextButtonClick()
    {
        GameScenes.Load(GameScenes.Menu);
        Close();
    }

    /// <summary>Takes its parts in the order in which they stand in it; the button comes after them.</summary>
    public void GetEffects() =>
        appearEffects = [.. Transform.Children.SelectMany(part => part.SceneObject.GetAllBelow<AppearEffect>()).Where(effect => effect != buttonContinue)];

    IEnumerator<Wait> ShowResult()
    {
        textMonsterKill.Text = SpawnManager.Instance?.monsterKilledPlayer is { } killer ? $"KILLED BY <br><color=#E18853>{killer.monsterName}"
            : "KILLED BY ???";
        runTextEffect.Prepare();
        foreach (var effect in appearEffects) effect.Prepare();
        buttonContinue.Prepare();
        foreach (var wait in Unhurried(.1f)) yield return wait;

        foreach (var effect in appearEffects)
        {
            effect.DoEffect();
            foreach (var wait in Unhurried(.25f)) yield return wait;
        }
        int lasted = (int)(survivalObjective?.survivalTime ?? 0);
        if (!isHurried) runTextEffect.RunText(lasted, 2);
        foreach (var wait in Unhurried(3)) yield return wait;
        if (isHurried)
        {
            runTextEffect.Prepare();
            runTextEffect.RunText(lasted, 0);
        }
        buttonContinue.DoEffect();
        // nobody has a hand on the mouse after a hunt by keys
        if (buttonContinue.Get<Button>() is { } next) Interface.Select(next.SceneObject, forKeys: true);
    }
}
