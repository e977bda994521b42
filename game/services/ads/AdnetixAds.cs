/// <summary>One format of the first ad network.</summary>
public abstract class AdnetixAds : Behaviour
{
    public bool showDebug;

    /// <summary>
    /// Formats hand their callers' actions to this runner, so that they run in its frame and not
    /// inside an ad's event.
    /// </summary>
    protected MainThreadScriptRunner mainThread;

    protected override void OnCreate() => mainThread = Get<MainThreadScriptRunner>();

    /// <summary>
    /// These defaults do nothing and report no ad, so a format overrides what it supports.
    /// </summary>
    public virtual void Init() { }
    public virtual void LoadAds() { }
    public virtual bool ShowAds(Action completed) => false;
    public virtual bool IsAdsAvailable() => false;
    public virtual bool IsShowingAds() => false;

    protected void Say(string text)
    {
        if (showDebug) Log.Info(text);
    }

    protected void Complain(string text)
    {
        if (showDebug) Log.Error(text);
    }
}
