namespace Qorvel;

/// <remarks>Armour can catch it and send it back.</remarks>
public partial class projectileSystem
{
    /// <summary>Somebody has held it, or still does.</summary>
    bool projectileCaptured;

    void BeCaught(armorSurfaceSystem armor)
    {
        enableOrDisableMainTrailRenderer(false);
        Transform.SetParent(armor.Transform.Parent);
        setKinematicState(true);
        projectilePaused = projectileCaptured = true;
        armor.addProjectile(this);
    }

    /// <summary>Flies back, and belongs to somebody else from now on.</summary>
    /// <param name="ignoreProjectileOwner">To the point, even if it could fly to who fired it.</param>
    public void returnBullet(Vector3 direction, SceneObject newOwner, bool ignoreProjectileOwner)
    {
        const float speed = 15;
        var info = currentProjectileInfo;
        Transform.SetParent(null);
        if (!ignoreProjectileOwner && info.owner != null && applyDamage.getPlaceToShoot(info.owner) is { } back)
        {
            (enemy, aim) = (info.owner, back);
            direction = back.Position;
        }
        if (direction != Transform.Position) Transform.Rotation = Quaternion.Look(direction - Transform.Position);

        info.owner = newOwner;
        info.projectileSpeed = speed;
        info.useRayCastShoot = false;
        projectilePaused = false;
        if (mainCollider != null) mainCollider.Enabled = true;
        enableOrDisableMainTrailRenderer(true);
        setKinematicState(false);
        FlyAhead();
    }
}
