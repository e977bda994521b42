namespace Qorvel;

/// <summary>Arrows and knives that stick in a character's body: after a while they go, one by one, the last one first.</summary>
public class projectilesOnCharacterBodyManager : Behaviour
{
    public bool removeProjectilesEnabled = true;
    /// <summary>Seconds after the last hit, and between two that go.</summary>
    public float timeToRemoveProjectiles = 5, waitTimeBetweenProjectileRemoving = 2;

    [RunTime] public List<SceneObject> projectilesGameObjectList = [];
    Routine removing;

    // whoever was out of sight keeps none for ever
    protected override void OnEnable()
    {
        if (projectilesGameObjectList.Count > 0) activateProjectileRemove();
    }

    public void addProjectileToCharacterBody(SceneObject newProjectile)
    {
        if (!removeProjectilesEnabled || newProjectile == null) return;

        if (!projectilesGameObjectList.Contains(newProjectile)) projectilesGameObjectList.Add(newProjectile);
        activateProjectileRemove();
    }

    public void activateProjectileRemove() => StartRoutine(ref removing, Steps());
    public void stopRemoveProjectilesCoroutine() => StopRoutine(ref removing);

    IEnumerator<Wait> Steps()
    {
        yield return Wait.Seconds(timeToRemoveProjectiles);
        while (projectilesGameObjectList.Count > 0)
        {
            var last = projectilesGameObjectList[^1];
            projectilesGameObjectList.RemoveAt(projectilesGameObjectList.Count - 1);
            // a projectile has to know that it can fly again
            if (last != null && last.Get<projectileSystem>() is { } projectile) projectile.destroyProjectile();
            else Qorvel_PoolingSystem.Despawn(last);
            if (projectilesGameObjectList.Count > 0) yield return Wait.Seconds(waitTimeBetweenProjectileRemoving);
        }
    }
}
