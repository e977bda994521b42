namespace Mirthwell;

/// <summary>The full-screen ad between two parts of the game. The action runs when it is closed or can't be shown.</summary>
public class MedialinkInter() : MedialinkFullScreenAds(AdFormat.Interstitial, "interstitial", LOAD_TIME_CAPPING, MAX_LOAD_DELAY)
{
    const float LOAD_TIME_CAPPING = 2, MAX_LOAD_DELAY = 64;

    public string adUnitId = "interstitial_ad_unit";

    protected override string UnitId => adUnitId;
    protected override string LoadFailure => "Failed to load interstitial: ";

    protected override void OnLoaded() => AttributaManager.SendEventIntersApiCalled();
    protected override void OnNotReady() => TakeAction()?.Invoke();

    protected override void OnDisplayFailed(string message)
    {
        Warn("Failed to display interstitial: " + message);
        TakeAction()?.Invoke();
    }

    protected override void OnHidden()
    {
        Say("Interstitial hidden.");
        TakeAction()?.Invoke();
    }
}
