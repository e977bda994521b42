/// <summary>Plays the shots that greet a player after the program has started.</summary>
public class MonsterTrailerManager : Behaviour
{
    public const float TIME_BETWEEN_SHOW = 1.5f;
    const float RunTime = 3;

    public List<MonsterTrailerMoveCamera> moves = [];
    public MonsterTrailerRunToCamera run;

    /// <summary>Asked before the first shot, which waits for what it shows.</summary>
    public Func<bool> isReady;

    public static MonsterTrailerManager Instance;

    [RunTime] public Action onTrailerComplete;

    Routine trailer;

    protected override void OnCreate() => Instance = this;

    public void ShowTrailer(Action completed)
    {
        onTrailerComplete = completed;
        StartRoutine(ref trailer, Play());
    }

    public void HideAll()
    {
        ShowMove(-1);
        run.Hide();
    }

    IEnumerator<Wait> Play()
    {
        run.Hide();
        while (isReady is not null && !isReady()) yield return Wait.Frame;

        ShowMove(0);
        yield return Wait.Seconds(TIME_BETWEEN_SHOW);
        ShowMove(1);
        yield return Wait.Seconds(TIME_BETWEEN_SHOW);
        ShowMove(-1);
        run.Show();
        yield return Wait.Seconds(RunTime);
        onTrailerComplete?.Invoke();
    }

    void ShowMove(int index)
    {
        for (int i = 0; i < moves.Count; i++)
            if (i == index) moves[i].Show();
            else moves[i].Hide();
    }
}
