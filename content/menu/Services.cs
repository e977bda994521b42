namespace HollowHunt;

/// <summary>What is started with the program and stays until it ends.</summary>
static class Services
{
    public static IEnumerable<SceneObject> All()
    {
        yield return new("Telemetra")
        {
            new TelemetraManager(), new SceneObject("Remote settings") { new RemoteConfigManager() }, new SceneObject("Analytics") { new AnalyticsManager() }
        };
        yield return new("Attributa") { new AttributaManager() };
        yield return new("Consent") { new ConsentManager() };
        yield return new("Question") { new ConsentQuestion() };
        if (Drawing.Painter != null) yield return new("Ads") { new AdBoard() };
        yield return new("Ad policy") { new AdManagerMedialink { showDebug = false } };
        yield return new("Mediation")
        {
            new MedialinkManager(), new MedialinkBanner(), new MedialinkInter(), new MedialinkReward(), new MedialinkMREC(), new MainThreadScriptRunner(),
        };
        yield return new("First network") { new AdnetixManager(), new AdnetixAppOpen(), new AppOpenFlowWhenChangeState(), new MainThreadScriptRunner() };
        yield return new("Connection") { new CheckNoInternet() };
        yield return new("Spawner") { new SpawnManager() };
        yield return new("Audio") { new AudioSystem() };
        yield return AdBreakNotice();
        yield return Overlay();
    }

    static SceneObject AdBreakNotice()
    {
        SceneObject words = new("Text") { Pane.At(Align.Center, 900, 60), Pieces.Words("A short break", 44, Look.Titles, Look.Bone) };
        SceneObject body = new("Body") { Pane.Fill(), new SceneObject("Veil") { Pane.Fill(), new Image { Color = Look.Veil } }, words };
        body.Active = false;
        return new("Ad break") { new Canvas { Order = 80 }, new AdBreak { body = body.Transform, words = words }, body };
    }

    static SceneObject Overlay()
    {
        CanvasGroup group = new() { Opacity = 0 };
        return new("Overlay")
        {
            new Canvas { Order = 90 }, group, new UIManager { canvasGroup = group }, new SceneObject("Black") { Pane.Fill(), new Image { Color = Color.Black } }
        };
    }
}
