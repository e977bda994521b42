namespace Qorvel;

/// <summary>Something that was shot and flies.</summary>
public partial class projectileSystem : Behaviour
{
    /// <summary>What it does is set here, and not by who fires it.</summary>
    public bool useCustomValues;
    public projectileInfo currentProjectileInfo = new();

    /// <summary>With an ability, the names of what it calls on itself: as it is fired, and with everything that it hits.</summary>
    public string abilityFunctionNameAtStart = "", abilityFunctionName = "";

    /// <summary>It hits nothing any more.</summary>
    [RunTime] public bool projectileUsed;
    /// <summary>Held in its place for now.</summary>
    [RunTime] public bool projectilePaused;

    /// <summary>Begins anew, if it comes back from where it rested.</summary>
    public void checkToResetProjectile() { }
    public virtual void resetProjectile() { }

    public void setProjectileInfo(projectileInfo info)
    {
        if (!useCustomValues) currentProjectileInfo.TakeOver(info);
    }

    /// <summary>Lets it fly.</summary>
    public virtual void initializeProjectile() { }
    /// <summary>It has hit already, wherever it is.</summary>
    public virtual void rayCastShoot(Collider surface, Vector3 position, Vector3 forwardDirection) { }
    public virtual void checkSurface(Collider surface) { }
    public virtual void destroyProjectile() { }

    /// <summary>Steers towards it.</summary>
    public void setEnemy(SceneObject enemy) { }
    public void setProjectileOnwer(SceneObject newOwner) => currentProjectileInfo.owner = newOwner;
    public void setTargetToDamageLayer(int newLayer) => currentProjectileInfo.targetToDamageLayer = newLayer;
    public void setUseCustomIgnoreTags(bool state, List<string> tagsToIgnore) =>
        (currentProjectileInfo.useCustomIgnoreTags, currentProjectileInfo.customTagsToIgnoreList) = (state, tagsToIgnore);
    public void setNewProjectileDamage(float newValue) => currentProjectileInfo.projectileDamage = newValue;
    public void setProjectileDamageMultiplier(float multiplier) => currentProjectileInfo.projectileDamage *= multiplier;
    public void setProjectileLocalRotation(Vector3 newRotation) { }
    public virtual void setProjectileSpecialActionActiveState(bool state) { }

    public void setProjectileUsedState(bool state) => projectileUsed = state;
    public bool isProjectileUsed() => projectileUsed;
    public void setIgnoreProjectileWithAbilityState(bool state) { }
    public void setIgnoreParentDestroyedState(bool state) { }
    public void setProjectileParent(Transform newParent) => Transform.SetParent(newParent);
    public void enableOrDisableProjectileCollider(bool state) { }
    public void enableOrDisableSecondaryMeshCollider(bool state) { }
    public void enableOrDisableMainTrailRenderer(bool state) { }
    public void setKinematicState(bool state) { }
    public Body getProjectileRigibody() => SceneObject.Get<Body>();

    public void creatFakeProjectileTrail(Vector3 position) { }
    public void setFakeProjectileTrailSpeedMultiplier(float newValue) { }
    public void setDestroyTrailAfterTimeState(bool state) { }
}
