/// <summary>The short notice before a full-screen ad.</summary>
public class AdBreak : LastingService<AdBreak>
{
    public Transform body;
    /// <summary>What it says; nothing when no ad will come.</summary>
    public SceneObject words;
    public float duration = .5f;

    /// <summary>Goes on even while the game is paused.</summary>
    public void Show(Action completed)
    {
        body.SceneObject.Active = true;
        if (words != null) words.Active = AdManagerMedialink.Instance is { IsInterstitialDue: true };
        Tween.After(this, duration, () => completed?.Invoke(), realTime: true);
    }

    public void Hide() => body.SceneObject.Active = false;
}
