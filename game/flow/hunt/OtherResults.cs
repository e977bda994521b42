using System.Globalization;

/// <summary>A score with stars.</summary>
public class PopupScoreResult : Popup
{
    const int StarsWon = 3;

    public Label txtScore;
    public Transform[] stars = [];

    public void Show(int score)
    {
        txtScore.Text = "0";
        Tween.Run(this, 0, score, 2.5f, value => txtScore.Text = value.ToString("0", CultureInfo.InvariantCulture)).Then(() => StartRoutine(ShowStars()));
    }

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
