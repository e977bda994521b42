/*
 * Load fixes a shot to its barrel and puts it in the loaded list, and Throw lets go of all that
 * wait there. If the weapon has a firing clip, Launch calls Throw when the clip has played out,
 * runs it backwards and then ends the launch; without one, Load throws at once and Throw ends it.
 * launcher remembers the weapon through all this, whatever is in hand. While launchingProjectile
 * is set, that weapon can't fire again.
 */
namespace Qorvel;

/// <summary>What is thrown as a body: it waits in the barrel until the weapon has moved.</summary>
public partial class vehicleWeaponSystem
{
    /// <summary>Metres a second of what is thrown at nothing.</summary>
    const float Blind = 100;

    readonly List<(projectileSystem Shot, Vector3? Target, Vector3 Way)> loaded = [];
    vehicleWeapons launcher;
    bool runsBack;

    [RunTime] public bool launchingProjectile;

    void Load(vehicleWeapons weapon, projectileSystem shot, Transform barrel, Vector3? target, Vector3 way)
    {
        // With a distance of 30 and nothing hit, the target is the point 30 metres ahead of the
        // barrel.
        if (target is null && weapon.useMaxDistanceWhenNoSurfaceFound) target = barrel.Position + way * weapon.maxDistanceWhenNoSurfaceFound;
        if (shot.getProjectileRigibody() is { } body)
        {
            // A kinematic body isn't moved by gravity or collisions, so it follows the barrel
            // until Throw frees it.
            body.IsKinematic = true;
            if (shot.Get<Collider>() is { } solid) hudManager?.ignoreCollisionWithSolidVehicleColliderList(solid, true);
        }
        shot.Transform.SetParent(barrel);
        Weigh(shot.SceneObject);
        if (shot.Get<explosiveBarrel>() is { } barrelBomb)
        {
            barrelBomb.canExplodeState(true);
            barrelBomb.setExplosiveBarrelOwner(vehicle);
            (barrelBomb.explosionForceToBarrelPieces, barrelBomb.explosionRadiusToBarrelPieces) = (weapon.explosionForce, weapon.explosionRadius);
        }
        weapon.projectileModel?.Active = false;
        loaded.Add((shot, target, way));
        launcher = weapon;
        launchingProjectile = true;
        runsBack = false;
        // Fire has already started the clip, so where there is one the throw is left to Launch.
        if (FireClip(weapon) == null) Throw();
    }

    /// <summary>It falls as the vehicle does.</summary>
    void Weigh(SceneObject shot)
    {
        var up = gravityControlManager == null ? Vector3.Up : gravityControlManager.getCurrentNormal();
        var own = shot.Get<artificialObjectGravity>();
        // Ordinary gravity will do when up is the world's up, but a shot that already has the
        // component is set again, since it may hold another direction.
        if (own is null && up.Same(Vector3.Up)) return;

        (own ?? shot.Add<artificialObjectGravity>()).setCurrentGravity(-up);
    }

    void Launch()
    {
        if (!launchingProjectile || FireClip(launcher) is not { } run || launcher.weaponAnimation.IsPlaying(launcher.animation)) return;

        if (!runsBack)
        {
            Throw();
            run.Speed = -1;
            // Played backwards, the clip has to start at its end; from the beginning it would be
            // over at once.
            run.Time = run.Length;
            runsBack = true;
            launcher.weaponAnimation.Play(launcher.animation);
            return;
        }
        launchingProjectile = false;
        launcher.projectileModel?.Active = true;
    }

    void Throw()
    {
        foreach (var (shot, target, way) in loaded)
        {
            // The shot may have been destroyed while it waited.
            if (shot == null) continue;

            shot.Transform.SetParent(null);
            shot.initializeProjectile();
            if (shot.getProjectileRigibody() is not { } body) continue;

            body.IsKinematic = false;
            // Old motion is cleared, because the speed given below is added to what the body has.
            body.Velocity = body.AngularVelocity = default;
            // An impulse is divided by the mass, so a projectileSpeed of 40 gives a body of mass 2
            // a speed of 20. The arc in the other branch needs an exact speed, so that one ignores
            // the mass.
            if (!launcher.useParableSpeed)
                body.AddForce((launcher.parableDirectionTransform?.Forward ?? way) * launcher.projectileSpeed, ForceMode.Impulse);
            else body.AddForce(target is { } place ? Arc.VelocityTo(shot.Transform.Position, place, UpOfView) : way * Blind, ForceMode.VelocityChange);
        }
        loaded.Clear();
        // The clip has still to run back, and Launch ends the launch after that.
        if (FireClip(launcher) is not null) return;

        launchingProjectile = false;
        launcher.projectileModel?.Active = true;
    }

    Vector3 UpOfView => vehicleCameraManager == null ? Vector3.Up : vehicleCameraManager.Transform.Up;

    /// <summary>
    /// Null means that the weapon has no firing clip, and callers use it to choose between waiting
    /// and throwing at once.
    /// </summary>
    static ClipRun FireClip(vehicleWeapons weapon) =>
        weapon.weapon == null || weapon.weaponAnimation == null || weapon.animation == "" ? null : weapon.weaponAnimation[weapon.animation];

    void PlayFireClip(vehicleWeapons weapon)
    {
        if (FireClip(weapon) is not { } run) return;

        (run.Speed, run.Time) = (1, 0);
        weapon.weaponAnimation.Play(weapon.animation);
    }
}
