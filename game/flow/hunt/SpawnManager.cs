/// <summary>Puts the drawn monsters into every map that opens, and shows each scene its ads.</summary>
public class SpawnManager : LastingService<SpawnManager>
{
    /// <summary>Of the route's patrols, the one whose points the monsters start from.</summary>
    const int SpawnPatrol = 1;

    /// <summary>A map is being played.</summary>
    public static bool isGameplayActive;

    [RunTime] public List<MonsterData> monsters = [];
    [RunTime] public List<playerController> monstersSpawned = [];
    [RunTime] public AIWayPointPatrol patrol;
    [RunTime] public MonsterData monsterKilledPlayer;

    protected override void OnEnable() => Scenes.Loaded += OnSceneLoaded;
    protected override void OnDisable() => Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene)
    {
        if (!IsTheOne) return;

        patrol = Scenes.Find<AIWayPointPatrol>();
        isGameplayActive = patrol is not null;
        if (isGameplayActive)
        {
            SpawnMonster();
            SetupPlayerManager();
        }

        if (scene.Name == GameScenes.LoadingScreen)
        {
            MedialinkManager.banner?.SetBannerVisible(false);
            AdManagerMedialink.Instance?.ShowMrec(null, "default");
        }
        else MedialinkManager.mrec?.SetBannerVisible(false);
        if (scene.Name == GameScenes.MainMenu) MedialinkManager.banner?.ShowAds(null);
    }

    public void SpawnMonster()
    {
        monstersSpawned.Clear();
        monsterKilledPlayer = null;
        // a map with too few points starts several from the same one
        var points = patrol.patrolList.ElementAtOrDefault(SpawnPatrol)?.wayPoints ?? patrol.patrolList.FirstOrDefault()?.wayPoints;
        if (points is not { Count: > 0 })
        {
            Log.Error("The patrol route has no points to start monsters from");
            return;
        }

        for (int i = 0; i < monsters.Count; i++)
        {
            Vector3 aside = Vector3.Right * (i / points.Count);
            var monster = monsters[i].prefab.Clone(points[i % points.Count].Position + aside, Quaternion.Identity);
            if (monster.Get<MonsterInfo>() is { } info) info.data = monsters[i];
            monster.Get<addPatrolSystemToAI>()?.assignAIWaypointPatrol();
            if (monster.GetBelow<playerController>() is { } controller) monstersSpawned.Add(controller);
        }
    }

    public void SetupPlayerManager()
    {
        if (Qorvel_Utils.findMainPlayerOnScene()?.Get<playerComponentsManager>()?.getPauseManager() is { } pause)
        {
            pause.eventOnPauseGame.AddListener(() => MedialinkManager.banner?.ShowAds(null));
            pause.eventOnResumeGame.AddListener(() => MedialinkManager.banner?.SetBannerVisible(false));
            pause.eventOnReturnToHome.AddListener(GiveUp);
        }
        CountLevel(1);
        TelemetraManager.analytics?.LogLevelStart();
    }

    /// <summary>A map that is given up doesn't count.</summary>
    public static void GiveUp() => CountLevel(-1);

    static void CountLevel(int by)
    {
        if (GameSystem.userdata is null) return;

        GameSystem.userdata.level += by;
        GameSystem.SaveUserDataToLocal();
    }
}
