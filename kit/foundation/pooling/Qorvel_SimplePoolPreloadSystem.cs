namespace Qorvel;

/// <summary>Fills pools when the scene starts, so that nothing is made in the middle of a fight.</summary>
public class Qorvel_SimplePoolPreloadSystem : Behaviour
{
    public bool preloadObjectsEnabled = true;
    public List<poolObjectPreloadInfo> poolObjectPreloadInfoList = [];

    protected override void OnStart()
    {
        if (preloadObjectsEnabled) preloadObjects();
    }

    public void preloadObjects()
    {
        foreach (var wanted in poolObjectPreloadInfoList) Qorvel_PoolingSystem.Preload(wanted.prefabObject, wanted.objectAmount);
    }

    public class poolObjectPreloadInfo
    {
        public SceneObject prefabObject;
        public int objectAmount;
    }
}
