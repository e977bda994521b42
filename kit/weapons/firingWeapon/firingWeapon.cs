namespace Qorvel;

/// <summary>Whatever fires: what all kinds of guns have in common, from the muzzle to the shell.</summary>
/// <remarks>Each kind says who aims it, and when it may fire.</remarks>
public abstract partial class firingWeapon : Behaviour
{
    public weaponInfo weaponSettings = new();
    /// <summary>The character that it belongs to, and its camera.</summary>
    public SceneObject playerControllerGameObject, playerCameraGameObject;
    /// <summary>Shows where a throw would go; found on the weapon, when empty.</summary>
    public launchTrayectory parable;

    protected float lastShoot = float.NegativeInfinity;

    /// <summary>Of its bearer, if that is a character with weapons.</summary>
    protected abstract playerWeaponsManager manager { get; }
    protected virtual playerController shooter => manager?.playerManager;
    protected virtual Camera view => manager?.mainCamera;
    protected abstract Transform eyes { get; }
    protected abstract Collider ownBody { get; }
    /// <summary>What its shots and its bearer's looks can meet.</summary>
    protected virtual int layers => layer;
    protected virtual float fireInterval => weaponSettings.fireRate;

    protected bool firstPerson => manager != null && manager.firstPersonActive;
    protected bool readyToFire => Time.Now > lastShoot + fireInterval;

    /// <summary>Where a shot goes instead of where he looks; null for there.</summary>
    /// <param name="seen">What he looks at.</param>
    protected virtual Vector3? Lead(Transform muzzle, in Hit seen) => null;

    protected virtual SceneObject FindTarget(Transform muzzle, int muzzleIndex)
    {
        if (!weaponSettings.isSeeker) return null;

        return applyDamage.setSeekerProjectileInfo(muzzle.Position, weaponSettings.tagToLocate, false,
            weaponSettings.targetOnScreenForSeeker && view != null, view,
            info.targetToDamageLayer, Transform.Position, true, ownBody, weaponSettings.seekerAngle);
    }

    // where a throw would go is shown as soon as it can be thrown
    protected void ShowArc(bool thirdPerson, bool withinEyes)
    {
        if (parable == null) return;

        bool shown = weaponSettings.launchProjectile &&
            (thirdPerson && weaponSettings.activateLaunchParableThirdPerson || withinEyes && weaponSettings.activateLaunchParableFirstPerson);
        if (shown && weaponSettings.projectilePosition.Count > 0) parable.shootPosition = weaponSettings.projectilePosition[0];
        parable.changeParableState(shown);
    }

    protected static void Call(bool used, EventList events)
    {
        if (used) events.Call();
    }
}
