/// <summary>Brings up analytics and remote settings, once for the whole run.</summary>
public class TelemetraManager : Behaviour
{
    public bool showDebug;

    public static TelemetraManager Instance;
    public static bool isReady;
    public static RemoteConfigManager remoteConfig;
    public static AnalyticsManager analytics;

    protected override void OnCreate()
    {
        if (Instance != null)
        {
            SceneObject.Destroy();
            return;
        }

        Instance = this;
        Scenes.Keep(SceneObject);
        remoteConfig = GetBelow<RemoteConfigManager>();
        analytics = GetBelow<AnalyticsManager>();
    }

    protected override void OnStart()
    {
        if (Instance != this) return;

        isReady = true;
        remoteConfig?.InitializeRemoteConfig();
    }
}
