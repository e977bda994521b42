/*
 * Places marks, dust and stuck projectiles on what was hit, and gives them a parent that carries
 * them along. setScorch and setScorchFromList both lead to Place, which makes the copy, gives it
 * its parent, corrects its size and records it through MakeRoom before a fade starts. What has no
 * mover of its own goes below the shared object from getDecalParent. The list of marks and that
 * parent are static, while the limit and the fade settings of setScorch come from the manager's
 * Instance.
 */
namespace Qorvel;

/// <remarks>Marks on surfaces, and projectiles that stay there. They move with what was hit.</remarks>
public partial class decalManager
{
    const int PoolSize = 30;
    /// <summary>How far marks and clouds of dust stand off the surface.</summary>
    const float Off = .03f;

    /// <summary>So many marks stay in a scene; then the oldest go.</summary>
    public int maxAmountOfMarks = 200;

    /// <summary>
    /// Oldest first, since new marks are added at the end and MakeRoom takes from the front.
    /// </summary>
    static readonly List<SceneObject> marks = [];
    static Transform parent;

    /// <summary>What holds the marks on everything that stands still.</summary>
    public static Transform getDecalParent()
    {
        // Made on first use, and again once the old one compares as null.
        if (parent != null) return parent;

        SceneObject made = new("Decal Parent");
        Scenes.Current.Add(made);
        return parent = made.Transform;
    }

    public static void setImpactSoundParent(Transform newImpactSound) => newImpactSound?.SetParent(getDecalParent());

    /// <summary>A mark that the projectile itself brings along. Bodies don't show it.</summary>
    public static void setScorch(Quaternion rotation, SceneObject scorch, Hit hit, SceneObject objectToDamage, bool projectilesPoolEnabled)
    {
        if (objectToDamage?.Get<characterDamageReceiver>() is not null) return;

        // Null means no fade; it also results when there is no manager.
        Place(rotation, scorch, hit, objectToDamage, 1, Instance is { fadeDecals: true } ? Instance.fadeSpeed : null, projectilesPoolEnabled);
    }

    public static void setScorchFromList(Quaternion rotation, SceneObject scorch, Hit hit, SceneObject objectToDamage, float scorchScale, bool fadeScorch,
        float timeToFade, bool projectilesPoolEnabled) =>
        Place(rotation, scorch, hit, objectToDamage, scorchScale, fadeScorch ? timeToFade : null, projectilesPoolEnabled);

    public static void setScorchParent(SceneObject objectToDamage, SceneObject newScorch, Vector3 impactPosition) =>
        newScorch.Transform.SetParent(HolderOf(objectToDamage));

    /// <summary>An arrow or a knife stays where it hit.</summary>
    public static bool placeProjectileInSurface(Quaternion rotation, Transform projectile, Hit hit, SceneObject objectToDamage, bool attachToLimbs,
        bool ignoreSetProjectilePositionOnImpact)
    {
        if (!ignoreSetProjectilePositionOnImpact) projectile.SetPose(hit.Point + hit.Normal * Off, Along(rotation.Forward, hit.Normal));

        // Without a body, the first of these that exists becomes the parent: vehicle part,
        // assigned parent, shared holder.
        if (objectToDamage?.Get<Body>() is null) projectile.SetParent(VehiclePart(objectToDamage) ?? Assigned(objectToDamage) ?? getDecalParent());
        else if (attachToLimbs && objectToDamage.Get<ragdollActivator>() is { } limbs)
        {
            // Measured after the projectile was set, so it is the limb nearest to the hit unless
            // placing was skipped. With no limbs, the parent stays as it was.
            var nearest = limbs.getBodyRigidbodyList().MinBy(limb => Vector3.DistanceSquared(limb.Transform.Position, projectile.Position));
            if (nearest is not null) projectile.SetParent(nearest.Transform);
        }
        else projectile.SetParent((objectToDamage.Get<characterDamageReceiver>()?.character ?? objectToDamage).Transform);
        return true;
    }

    static void Place(Quaternion rotation, SceneObject template, Hit hit, SceneObject surface, float size, float? fading, bool pooled)
    {
        if (template == null) return;

        var at = hit.Point + hit.Normal * Off;
        var turn = Along(rotation.Right, hit.Normal);
        var mark = pooled ? Qorvel_PoolingSystem.Spawn(template, at, turn, PoolSize) : template.Clone(at, turn);
        // Has to come before Size, which reads the mark's parent to undo its stretch.
        setScorchParent(surface, mark, hit.Point);
        Size(mark.Transform, template.Transform.LocalScale * size);
        MakeRoom(mark);
        if (fading is { } speed) mark.Get<fadeObject>()?.activeVanish(speed);
    }

    static void PlaceParticles(SceneObject template, Hit hit, Vector3 way, SceneObject surface, bool pooled)
    {
        var at = hit.Point + hit.Normal * Off;
        var turn = Quaternion.Look(hit.Normal, Vector3.Cross(way, hit.Normal));
        var particles = pooled ? Qorvel_PoolingSystem.Spawn(template, at, turn, PoolSize) : template.Clone(at, turn);
        particles.Transform.SetParent(applyDamage.getPlaceToShoot(surface)
            ?? (surface?.Get<Body>() is not null ? surface.Transform : VehiclePart(surface) ?? getDecalParent()));
    }

    /// <summary>Forgets marks that have gone, and sends the oldest away when there are too many.</summary>
    static void MakeRoom(SceneObject newMark)
    {
        // A pooled copy may still be listed from its last use. Taking it out and adding it again
        // makes it the youngest and keeps it from being listed twice.
        for (int i = marks.Count - 1; i >= 0; i--)
            if (marks[i] == null || !marks[i].Active || marks[i] == newMark) marks.RemoveAt(i);
        marks.Add(newMark);
        // Without a manager there is no limit.
        int most = Instance?.maxAmountOfMarks ?? marks.Count;
        // At least one stays, so the mark just added isn't sent away even with a maximum of 0.
        // With 200, the 201st sends off the first.
        while (marks.Count > Math.Max(most, 1))
        {
            var oldest = marks[0];
            marks.RemoveAt(0);
            Qorvel_PoolingSystem.Despawn(oldest);
        }
    }

    /// <summary>What moves the mark along.</summary>
    static Transform HolderOf(SceneObject surface) =>
        applyDamage.getPlaceToShoot(surface) ?? (surface?.Get<Body>() is not null || surface?.Get<decalTypeInformation>() is { parentScorchOnThisObject: true }
            ? surface.Transform : Assigned(surface) ?? getDecalParent());

    static Transform VehiclePart(SceneObject surface) => surface?.Get<vehicleDamageReceiver>()?.getPlaceToShootWithHealthManagement();
    static Transform Assigned(SceneObject surface) => surface?.Get<parentAssignedSystem>()?.getAssignedParentTransform();

    /// <summary>Lies on a surface, turned as something came that had this side.</summary>
    static Quaternion Along(Vector3 side, Vector3 normal)
    {
        var ahead = Vector3.Cross(side, normal);
        // When side and normal are parallel, their product has no direction, so an axis that isn't
        // along the normal steps in: a floor with normal (0, 1, 0) takes X and gives (0, 0, 1), an
        // upright wall takes Y.
        if (ahead.LengthSquared() < 1e-6f) ahead = Vector3.Cross(MathF.Abs(normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX, normal);
        return Quaternion.Look(ahead, normal);
    }

    /// <summary>As large in the world as given, however its parent is stretched.</summary>
    static void Size(Transform mark, Vector3 size)
    {
        if (mark.Parent is { } holder)
        {
            var (turn, stretch) = (mark.LocalRotation, holder.ToWorld);
            // Length in the world of one unit along the mark's own axis, so its local rotation
            // must be set already. Below a parent stretched to 2 along that axis, a size of 1
            // becomes 0.5 and shows as 1. The lower bound prevents a division by zero below a flat
            // parent.
            float Stretch(Vector3 axis) => MathF.Max(Vector3.TransformNormal(turn * axis, stretch).Length(), 1e-4f);
            size /= new Vector3(Stretch(Vector3.UnitX), Stretch(Vector3.UnitY), Stretch(Vector3.UnitZ));
        }
        mark.LocalScale = size;
    }
}
