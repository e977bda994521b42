namespace Mirthwell;

/// <summary>One format of the mediation network.</summary>
public abstract class MedialinkAds : Behaviour
{
    public bool showDebug;

    public virtual void Init() { }
    public virtual void LoadAds() { }
    public virtual bool ShowAds(Action completed) => false;
    public virtual bool IsAdsAvailable() => false;
    public virtual bool IsShowingAds() => false;

    /// <summary>Ads are loaded at all only when the remote switch and the designer's allow it.</summary>
    protected static bool ShouldShowAds() => TelemetraManager.remoteConfig is not { _hien_qc: false } && MedialinkManager.Instance is { showAds: true };

    protected void Say(string text)
    {
        if (showDebug) Log.Info($"[{GetType().Name}] {text}");
    }

    protected void Warn(string text)
    {
        if (showDebug) Log.Warning($"[{GetType().Name}] {text}");
    }
}
