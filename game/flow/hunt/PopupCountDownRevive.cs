/// <summary>A last chance, as long as the ring burns.</summary>
public class PopupCountDownRevive : Popup
{
    const int From = 5;

    public Label txtCountDown;
    public Button btnWatchAds;
    public Image imgRing;
    /// <summary>Gives the chance once an ad was watched; without it the button only closes the countdown.</summary>
    public JumpScare jumpScare;

    Tween ring;
    Routine countDown;

    protected override void OnStart()
    {
        btnWatchAds.Clicked.AddListener(OnWatchAds);
        jumpScare?.onCameraReset.AddListener(Close);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        StartRoutine(ref countDown, CountDown());
        MedialinkManager.banner?.ShowAds(null);
    }

    /// <summary>The countdown stands still during the ad and goes on if it was not watched to its end.</summary>
    public void OnWatchAds()
    {
        if (jumpScare is null) Close();
        else if (!IsClosing) jumpScare.ResetCamera();
    }

    /// <summary>Nobody has to wait for the result.</summary>
    public void End()
    {
        if (IsClosing) return;

        Close();
        PopupManager.Instance.ShowPopup<PopupWin>();
    }

    public override void Close()
    {
        StopRoutine(ref countDown);
        ring?.Stop();
        base.Close();
    }

    IEnumerator<Wait> CountDown()
    {
        ring = Tween.Run(this, 1, 0, From + 1, left => imgRing.FillAmount = left).WithEase(Ease.Linear);
        for (int count = From; count >= 0; count--)
        {
            txtCountDown.Text = count.ToString();
            EasyEffect.Appear(txtCountDown.SceneObject, 1, 1, .1f, 1.2f);
            yield return Wait.Seconds(1);
        }
        End();
    }
}
