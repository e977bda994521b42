namespace Qorvel;

/// <summary>Where what is thrown flies.</summary>
static class Throws
{
    /// <summary>From its place to the first thing ahead that is neither the thrower nor what he throws.</summary>
    public static Vector3 Direction(Transform eyes, Vector3 from, Vector3 place, int layers, Func<SceneObject, bool> isOwn)
    {
        var ahead = eyes.Forward;
        for (int looks = 0; looks < 2; looks++)
        {
            if (!Physics.Ray(from, ahead, out var hit, layers: layers, triggers: false)) return ahead;
            if (!isOwn(hit.SceneObject)) return (hit.Point - place).Normalized;

            from = hit.Point;
        }
        return ahead;
    }

    /// <summary>The whole of a limp body flies by this.</summary>
    public static SceneObject RootOf(SceneObject limb)
    {
        HashSet<SceneObject> seen = [];
        while (seen.Add(limb) && limb?.Get<CharacterJoint>()?.ConnectedBody is { } next) limb = next.SceneObject;
        return limb;
    }

    /// <summary>Has a thing fall another way from now on.</summary>
    /// <param name="layer">That it takes on; empty to keep its own.</param>
    public static void LetFall(SceneObject thing, Vector3 way, string layer, int grounds, PhysicsMaterial friction)
    {
        if (Layers.Find(layer) is >= 0 and var fallsFreely) thing.Layer = fallsFreely;
        (thing.Get<artificialObjectGravity>() ?? thing.Add<artificialObjectGravity>()).enableGravity(grounds, friction, way);
    }
}
