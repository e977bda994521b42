namespace Qorvel;

/// <summary>Something that was shot: it flies, hits and is gone.</summary>
/// <remarks>Whoever fires it takes it out of the pool, calls <see cref="checkToResetProjectile"/> and <see cref="setProjectileInfo"/>,
/// and then lets it fly (<see cref="initializeProjectile"/>) or says what it has hit already (<see cref="rayCastShoot"/>).</remarks>
public partial class projectileSystem : Behaviour
{
    /// <summary>What it does is set here, and not by who fires it.</summary>
    public bool useCustomValues;
    public projectileInfo currentProjectileInfo = new();

    /// <summary>With an ability, the names of what it calls on itself: as it is fired, and with everything that it meets.</summary>
    public string abilityFunctionNameAtStart = "", abilityFunctionName = "";

    // found on it, where they are empty; the meshes are its first two children
    public Body mainRigidbody;
    public Collider mainCollider;
    public SceneObject bulletMesh;
    /// <summary>Stays behind, to be picked up or to roll about.</summary>
    public SceneObject secondaryBulletMesh;
    public TrailRenderer mainTrailRenderer;
    public fakeProjectileTrailSystem fakeProjectileTrail;
    public projectileImpactSystem mainProjectileImpactSystem;
    /// <summary>Ticks while its fuse burns.</summary>
    public audioClipBip audioClipBipManager;
    public mapObjectInformation mainMapObjectInformation;

    /// <summary>It hits nothing any more.</summary>
    [RunTime] public bool projectileUsed;
    /// <summary>Held in its place for now.</summary>
    [RunTime] public bool projectilePaused;

    MeshCollider secondaryBulletMeshCollider;
    bool flies, wasUsed;
    float secondsLeft, firedAt;

    protected override void OnCreate()
    {
        if (mainRigidbody == null) mainRigidbody = SceneObject.Get<Body>();
        if (mainCollider == null) mainCollider = SceneObject.Get<Collider>();
        if (mainTrailRenderer == null) mainTrailRenderer = SceneObject.GetBelow<TrailRenderer>(inactiveToo: true);
        if (fakeProjectileTrail == null) fakeProjectileTrail = SceneObject.GetBelow<fakeProjectileTrailSystem>(inactiveToo: true);
        if (mainProjectileImpactSystem == null) mainProjectileImpactSystem = SceneObject.GetBelow<projectileImpactSystem>(inactiveToo: true);
        if (audioClipBipManager == null) audioClipBipManager = SceneObject.GetBelow<audioClipBip>(inactiveToo: true);
        if (mainMapObjectInformation == null) mainMapObjectInformation = SceneObject.Get<mapObjectInformation>();
        if (bulletMesh == null && Transform.ChildCount > 0) bulletMesh = Transform.Children[0].SceneObject;
        if (secondaryBulletMesh == null && Transform.ChildCount > 1) secondaryBulletMesh = Transform.Children[1].SceneObject;
        if (secondaryBulletMesh != null) secondaryBulletMeshCollider = secondaryBulletMesh.GetBelow<MeshCollider>(inactiveToo: true);
    }

    protected override void OnFrame()
    {
        if (!flies) return;

        CheckLaterHit();
        CheckFuse();
        CountDown();
        if (!flies) return;

        Steer();
        FlyByItself();
        CheckHost();
    }

    protected override void OnPhysicsStep()
    {
        if (flies && !projectileUsed && !projectilePaused) LookAlongStep();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // what looks where it goes finds the limbs in there by itself
        if (currentProjectileInfo.useRaycastCheckingOnRigidbody && ragdollActivator.IsRoomAroundLimbs(other)) return;
        if (flies && !hitsLater) checkSurface(other);
    }

    protected override void OnDisable()
    {
        // it went away with what it stuck to, while its fuse was burning
        if (flies && explodesLater) destroyProjectile();
    }

    /// <summary>Begins anew, if it comes back from where it rested.</summary>
    public void checkToResetProjectile()
    {
        if (wasUsed)
        {
            resetProjectile();
            mainMapObjectInformation?.createMapIconInfo();
        }
        projectileCaptured = wasUsed = false;
    }

    public void setProjectileInfo(projectileInfo info)
    {
        if (useCustomValues) return;

        currentProjectileInfo.TakeOver(info);
        secondsLeft = info.noImpactDisableTimer;
        firedAt = Time.Now;
    }

    /// <summary>Ends it, wherever it is.</summary>
    public virtual void destroyProjectile()
    {
        flies = false;
        wasUsed = true;
        mainMapObjectInformation?.removeMapObject();
        if (!currentProjectileInfo.projectilesPoolEnabled)
        {
            SceneObject.Destroy();
            return;
        }
        // what it sticks in may not take it along
        Transform.SetParent(null);
        Qorvel_PoolingSystem.Despawn(SceneObject);
    }

    public virtual void resetProjectile()
    {
        Transform.SetParent(null);
        bulletMesh?.Active = true;
        secondaryBulletMesh?.Active = false;
        if (mainRigidbody != null)
        {
            mainRigidbody.IsKinematic = false;
            mainRigidbody.Velocity = mainRigidbody.AngularVelocity = Vector3.Zero;
        }
        mainTrailRenderer?.Clear();

        flies = projectileUsed = projectilePaused = false;
        ResetFlight();
        ResetHits();
        ResetImpacts();
    }

    void CountDown()
    {
        if (!currentProjectileInfo.useDisableTimer || projectilePaused || secondsLeft <= 0) return;

        secondsLeft -= Time.FrameTime;
        if (secondsLeft > 0) return;

        if (!projectileUsed && explodes)
        {
            projectileUsed = true;
            checkExplodeProjectile();
        }
        else destroyProjectile();
    }

    public void setProjectileOnwer(SceneObject newOwner) => currentProjectileInfo.owner = newOwner;
    public void setTargetToDamageLayer(int newLayer) => currentProjectileInfo.targetToDamageLayer = newLayer;
    public void setUseCustomIgnoreTags(bool state, List<string> tagsToIgnore) =>
        (currentProjectileInfo.useCustomIgnoreTags, currentProjectileInfo.customTagsToIgnoreList) = (state, tagsToIgnore);
    public void setNewProjectileDamage(float newValue) => currentProjectileInfo.projectileDamage = newValue;
    public void setProjectileDamageMultiplier(float multiplier) => currentProjectileInfo.projectileDamage *= multiplier;
    public virtual void setProjectileSpecialActionActiveState(bool state) { }
    public void setProjectileUsedState(bool state) => projectileUsed = state;
    public bool isProjectileUsed() => projectileUsed;
    public Body getProjectileRigibody() => mainRigidbody;
    public void setProjectileParent(Transform newParent) => Transform.SetParent(newParent);
}
