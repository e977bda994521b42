namespace Qorvel;

/// <summary>Its character changes places with whom or what he looks at.</summary>
public class changeObjectsPositionPower : Behaviour
{
    public bool powerEnabled = true;
    /// <summary>What he can look at, and what they stand on.</summary>
    public int layer, groundLayer;

    public otherPowers powersManager;
    public Transform mainCameraTransform, playerTransform, playerCameraTransform;
    public gravitySystem gravityManager;

    static readonly List<Hit> below = [];

    public void activatePower()
    {
        if (!powerEnabled || Target() is not { } target) return;

        powersManager?.createShootParticles();
        var up = gravityManager?.getCurrentNormal() ?? Vector3.Up;
        var (mine, theirs) = (playerTransform.Position, target.Position);
        // what has its middle inside is set down on the ground, and not into it
        var lift = applyDamage.isCharacter(target.SceneObject) ? Vector3.Zero : up;
        var (here, there) = (Ground(theirs, -up, target) ?? theirs, Ground(mine + up, -up, target) is { } ground ? ground + lift : mine);
        target.Position = there;
        playerTransform.Position = here;
        if (playerCameraTransform != null) playerCameraTransform.Position += here - mine;
    }

    /// <summary>With whom or what he would change places now; null for nobody.</summary>
    public Transform Target()
    {
        if (playerTransform is null || mainCameraTransform is null) return null;

        var (from, way) = (Specials.LookFrom(playerTransform.SceneObject, mainCameraTransform), mainCameraTransform.Forward);
        if (!Physics.Ray(from, way, out var hit, layers: layer, triggers: false)) return null;

        var whole = applyDamage.getCharacterOrVehicle(hit.SceneObject) ?? (applyDamage.canApplyForce(hit.SceneObject) ? hit.SceneObject : null);
        return whole == null || whole == playerTransform.SceneObject ? null : whole.Transform;
    }

    /// <summary>Neither of the two stands on the other.</summary>
    Vector3? Ground(Vector3 from, Vector3 down, Transform target)
    {
        Physics.RayAll(from, down, below, layers: groundLayer, triggers: false);
        foreach (var hit in below)
            if (!IsPartOf(hit.Transform, target) && !IsPartOf(hit.Transform, playerTransform)) return hit.Point;
        return null;
    }

    static bool IsPartOf(Transform part, Transform whole) => part == whole || part.IsBelow(whole);
}
