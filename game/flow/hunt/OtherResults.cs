using System.Globalization;

/// <summary>A score with stars.</summary>
public class PopupScoreResult : Popup
{
    const int StarsWon = 3;

    public Label txtScore;
    public Transform[] stars = [];

    Routine appearing;

    public void Show(int score)
    {
        Tween.StopAll(this);
        StopRoutine(ref appearing);
        txtScore.Text = "0";
        Tween.Run(this, 2.5f, share => txtScore.Text = ((double)score * share).ToString("0", CultureInfo.InvariantCulture))
            .Then(() => StartRoutine(ref appearing, ShowStars()));
    }

    public void Test() => Show(9999);

    IEnumerator<Wait> ShowStars()
    {
        foreach (var star in stars) star.SceneObject.Active = false;
        for (int i = 0; i < stars.Length; i++)
        {
            if (i < StarsWon)
            {
                stars[i].SceneObject.Active = true;
                stars[i].LocalScale = Vector3.Zero;
                stars[i].ScaleTo(Vector3.One, .5f).WithEase(Ease.OutBack);
            }
            yield return Wait.Seconds(.2f);
        }
    }
}

/// <summary>Over: the scene begins anew.</summary>
public class PopupGameOver : Popup
{
    public override void Close()
    {
        base.Close();
        Mirthwell.Utils.ReloadScene();
    }
}

/// <summary>Praise, then the result.</summary>
public class PopupCongratulations : Popup
{
    protected override void OnEnable()
    {
        base.OnEnable();
        Tween.After(this, 3, () =>
        {
            PopupManager.Instance.ShowPopup<PopupWin>();
            Close();
        }, realTime: true);
    }
}
