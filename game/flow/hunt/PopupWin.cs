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
        yield return Wait.Seconds(.1f);

        foreach (var effect in appearEffects)
        {
            effect.DoEffect();
            yield return Wait.Seconds(.25f);
        }
        runTextEffect.RunText((int)(survivalObjective?.survivalTime ?? 0), 2);
        yield return Wait.Seconds(3);
        buttonContinue.DoEffect();
        // nobody has a hand on the mouse after a hunt by keys
        if (buttonContinue.Get<Button>() is { } next) Interface.Select(next.SceneObject, forKeys: true);
    }
}
