/// <summary>Asks how the player likes the game.</summary>
public class PopupRating : Popup
{
    const string RatedKey = "rated";

    /// <summary>Not needed where the buttons call the answers themselves.</summary>
    public Button yesButton, noButton;

    protected override void OnStart()
    {
        yesButton?.Clicked.AddListener(OnYesClicked);
        noButton?.Clicked.AddListener(OnNoClicked);
    }

    public void OnYesClicked()
    {
        // The popup closes afterwards whether or not the review went through.
        ShowInAppReview();
        Close();
    }

    public void OnNoClicked() => Close();

    /// <summary>
    /// Requesting comes before launching, and an error in either ends the method with a warning.
    /// The "rated" key is therefore written only when both report NoError; after a failure it stays
    /// as it was.
    /// </summary>
    public void ShowInAppReview()
    {
        if (ReviewDesk.RequestFlow != ReviewErrorCode.NoError)
        {
            Log.Warning("Review flow request failed: " + ReviewDesk.RequestFlow);
            return;
        }
        if (ReviewDesk.LaunchFlow != ReviewErrorCode.NoError)
        {
            Log.Warning("Launch review flow failed: " + ReviewDesk.LaunchFlow);
            return;
        }
        Log.Info("In-App Review completed.");
        Preferences.Set(RatedKey, 1);
    }
}
