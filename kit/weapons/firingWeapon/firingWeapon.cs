namespace Qorvel;

/// <summary>Whatever fires: what all kinds of guns have in common, from the muzzle to the shell.</summary>
/// <remarks>Each kind says who aims it, and when it may fire.</remarks>
public abstract partial class firingWeapon : Behaviour
{
    public weaponInfo weaponSettings = new();
    /// <summary>The character that it belongs to, and its camera.</summary>
    public SceneObject playerControllerGameObject, playerCameraGameObject;

    protected float lastShoot = float.NegativeInfinity;

    /// <summary>Of its bearer, if that is a character with weapons.</summary>
    protected abstract playerWeaponsManager manager { get; }
    protected abstract Transform eyes { get; }
    protected abstract Collider ownBody { get; }
    /// <summary>What its shots and its bearer's looks can meet.</summary>
    protected virtual int layers => layer;
    protected virtual float fireInterval => weaponSettings.fireRate;

    protected bool firstPerson => manager != null && manager.firstPersonActive;
    protected bool readyToFire => Time.Now > lastShoot + fireInterval;

    protected virtual SceneObject FindTarget(Transform muzzle, int muzzleIndex)
    {
        if (!weaponSettings.isSeeker) return null;

        var camera = manager == null ? null : manager.mainCamera;
        return applyDamage.setSeekerProjectileInfo(muzzle.Position, weaponSettings.tagToLocate, false, weaponSettings.targetOnScreenForSeeker && camera != null, camera,
            info.targetToDamageLayer, Transform.Position, true, ownBody);
    }
}
