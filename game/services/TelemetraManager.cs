/// <summary>Brings up analytics and remote settings, once for the whole run.</summary>
public class TelemetraManager : LastingService<TelemetraManager>
{
    public bool showDebug;

    public static bool isReady;
    public static RemoteConfigManager remoteConfig;
    public static AnalyticsManager analytics;

    protected override void Begin()
    {
        // Begin runs at creation, before OnStart needs these. Either stays null when no such
        // component is below, hence the null checks where they are used.
        remoteConfig = GetBelow<RemoteConfigManager>();
        analytics = GetBelow<AnalyticsManager>();
    }

    protected override void OnStart()
    {
        // A later copy that is being removed must not initialise the settings a second time.
        if (!IsTheOne) return;

        isReady = true;
        remoteConfig?.InitializeRemoteConfig();
    }
}
