namespace Qorvel;

/// <summary>
/// Lets a projectile fly and stick like an arrow. It stands beside it, and hears of hits from
/// <see cref="projectileSystem.objectDetectedOnImpactEvent"/>.
/// </summary>
public class arrowProjectile : Behaviour
{
    /// <summary>Turns towards where it flies.</summary>
    public bool rotateArrowWithGravity = true;
    public float gravityForceRotationSpeed = 5;
    /// <summary>Holds its head so much lower.</summary>
    public float extraRotationAmount;

    /// <summary>Without it, a force of its own pulls it down.</summary>
    public bool useGravityOnArrow = true;
    public float gravityForceDownAmount = 5;

    public string movingObjectsTag = "moving";
    /// <summary>How far ahead of it a body is looked for, to stick in; and how far and in how many seconds it slides on.</summary>
    public float attachProjectileToSurfaceOffset = .5f, offsetOnCharacterBodyParent = .15f, adjustToSurfaceSpeed = 4;

    public bool useEventOnArrowImpact;
    public EventList eventOnArrowImpact = new();
    /// <summary>To be bound to what leaves something to pick up.</summary>
    public EventList eventToDropArrowPickupOnBounce = new();

    // its own, when empty
    public projectileSystem mainProjectileSystem;
    public Body mainRigidbody;
    public spawnObject mainSpawnObject;

    /// <summary>What happens on which surface, as the bow has it.</summary>
    [RunTime] public List<bowSystem.arrowSurfaceTypeInfo> arrowSurfaceTypeInfoList = [];
    [RunTime] public bool checkSurfaceTypeDetected;
    [RunTime] public float currentArrowDownForce = 1;

    bool applyArrowForces = true;
    projectilesOnCharacterBodyManager bearer;
    Routine sliding;

    protected override void OnCreate()
    {
        if (mainProjectileSystem == null) mainProjectileSystem = SceneObject.Get<projectileSystem>();
        if (mainRigidbody == null) mainRigidbody = SceneObject.Get<Body>();
    }

    // who was out of sight comes back with the arrows that stick in him
    protected override void OnEnable()
    {
        if (Transform.Parent == null) resetProjectile();
    }

    protected override void OnPhysicsStep()
    {
        if (mainProjectileSystem is null || mainRigidbody is null) return;

        // an arrow stays to be seen
        mainProjectileSystem.disableProjectileMeshOnImpact = false;
        if (!applyArrowForces || mainProjectileSystem.isProjectileUsed() || mainRigidbody.IsKinematic) return;

        var info = mainProjectileSystem.currentProjectileInfo;
        if (info.isSeeker || info.isHommingProjectile)
        {
            applyArrowForces = false;
            return;
        }
        if (!useGravityOnArrow && gravityForceDownAmount > 0)
            mainRigidbody.AddForce(new Vector3(0, -currentArrowDownForce * gravityForceDownAmount * mainRigidbody.Mass, 0));

        var way = mainRigidbody.Velocity - Vector3.UnitY * extraRotationAmount;
        if (rotateArrowWithGravity && gravityForceRotationSpeed > 0 && way.LengthSquared() > 1e-4f)
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Quaternion.Look(way),
                Math.Clamp(Time.FrameTime * gravityForceRotationSpeed * currentArrowDownForce, 0, 1));
    }

    public void checkObjectDetected(SceneObject met)
    {
        if (met == null || mainProjectileSystem is null) return;

        mainProjectileSystem.setProjectileUsedState(true);
        mainProjectileSystem.projectilePaused = true;
        mainProjectileSystem.enableOrDisableMainTrailRenderer(false);
        // held fast, it pushes nobody
        mainProjectileSystem.enableOrDisableProjectileCollider(false);

        bool isTarget = applyDamage.getHealthManagement(met) is not null, sticks = false;
        if (isTarget)
        {
            var point = attachProjectileToSurfaceOffset > 0 ? Transform.Position + Transform.Forward * attachProjectileToSurfaceOffset : Vector3.Zero;
            sticks = applyDamage.attachObjectToSurfaceFound(met.Transform, Transform, Transform.Position, checkRagdoll: true, point);
        }
        if (!sticks && !(isTarget && applyDamage.checkIfDead(met)) && (met.Tag == movingObjectsTag || met.Get<Body>() is not null))
            applyDamage.checkParentToAssign(Transform, met.Transform);

        mainProjectileSystem.setIgnoreParentDestroyedState(true);
        mainProjectileSystem.checkProjectilesParent();
        if (useEventOnArrowImpact) eventOnArrowImpact.Call();
        if (checkSurfaceTypeDetected && met.Get<meleeAttackSurfaceInfo>() is { } surface) CheckBounce(surface.surfaceName);

        bearer = applyDamage.getCharacter(met)?.Get<playerComponentsManager>()?.getProjectilesOnCharacterBodyManager()
            ?? met.Get<projectilesOnCharacterBodyManager>();
        bearer?.addProjectileToCharacterBody(SceneObject);
        if (sticks) StartRoutine(ref sliding, SlideIn());
        mainProjectileSystem.currentProjectileInfo.isHommingProjectile = mainProjectileSystem.currentProjectileInfo.isSeeker = false;
    }

    void CheckBounce(string surface)
    {
        const float spin = 10, roll = 5;
        if (arrowSurfaceTypeInfoList.Find(kind => kind.Name == surface) is not { isObstacle: true, arrowBounceOnSurface: true } hard) return;

        if (!hard.dropArrowPickupOnBounce)
        {
            Transform.SetParent(null);
            mainProjectileSystem.enableOrDisableProjectileCollider(true);
            return;
        }

        SceneObject.Active = false;
        eventToDropArrowPickupOnBounce.Call();
        if (!hard.addExtraForceOnBounce || mainSpawnObject?.getLastObjectSpawned()?.Get<Body>() is not { } left) return;

        int side = Chance.Range(0, 2) * 2 - 1;
        left.AddForce(-left.Transform.Forward * hard.extraForceOnBounce, ForceMode.Impulse);
        left.AddTorque((Transform.Right * spin - Transform.Up * roll) * side, ForceMode.Impulse);
    }

    /// <summary>Goes on into the body, slower and slower.</summary>
    IEnumerator<Wait> SlideIn()
    {
        const float near = .01f, longest = 3;
        var inside = Transform.Position + Transform.Forward * offsetOnCharacterBodyParent;
        var target = Transform.Parent?.ToLocalPoint(inside) ?? inside;
        float share = 0;
        for (float passed = 0; passed < longest && Vector3.Distance(Transform.LocalPosition, target) > near; passed += Time.FrameTime)
        {
            share += Time.FrameTime / adjustToSurfaceSpeed;
            Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, target, Math.Clamp(share, 0, 1));
            yield return Wait.Frame;
        }
    }

    public void resetProjectile()
    {
        stopAdjustArrowToSurfaceDetectedCoroutine();
        Transform.SetParent(null);
        // it may have burst in somebody, and is shot again
        bearer?.projectilesGameObjectList.Remove(SceneObject);
        bearer = null;
        (applyArrowForces, currentArrowDownForce) = (true, 1);
    }

    public void setArrowSurfaceTypeInfoList(List<bowSystem.arrowSurfaceTypeInfo> newList) =>
        (arrowSurfaceTypeInfoList, checkSurfaceTypeDetected) = (newList, true);
    public void disableCheckSurfaceTypeDetected() => checkSurfaceTypeDetected = false;
    public void setNewArrowDownForce(float newValue) => currentArrowDownForce = newValue;
    public void stopAdjustArrowToSurfaceDetectedCoroutine() => StopRoutine(ref sliding);
}
