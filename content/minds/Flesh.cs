namespace HollowHunt;

/// <summary>What is on one bone of a body, for whoever may get into it: spots all over its skin.</summary>
public sealed class Flesh(Transform bone, Vector3[] spots)
{
    /// <summary>Metres from one spot to the next, on a level of detail on which nothing large is missing.</summary>
    const float Grain = .1f;
    const int Level = 3;

    static readonly Dictionary<Creature, (Bone Bone, Vector3[] Spots)[]> known = [];

    readonly float reach = spots.Max(static spot => spot.Length());

    public static IEnumerable<Flesh> Of(Creature creature, Animator body)
    {
        // bodies that nobody ever sees have no skin
        if (!known.TryGetValue(creature, out var parts))
            parts = known[creature] = [.. Drawing.Painter != null ? Skin(body.Skeleton, creature.Meshes[Math.Min(Level, creature.Meshes.Length - 1)])
                : body.Skeleton.Order.ToArray().Select(bone => (bone, Around(body.Skeleton, bone, creature.Thick)))];
        return [.. parts.Select(part => new Flesh(body.GetBone(body.Skeleton.BoneName(part.Bone)), part.Spots))];
    }

    /// <summary>The spot nearest to somebody's eyes, if it is within so many metres.</summary>
    public Vector3? NearestTo(Vector3 eyes, float within)
    {
        if (Vector3.Distance(eyes, bone.Position) > reach + within) return null;

        var here = bone.ToLocalPoint(eyes);
        var (nearest, least) = (-1, within * within);
        for (int i = 0; i < spots.Length; i++)
            if (Vector3.DistanceSquared(spots[i], here) is var far && far < least) (nearest, least) = (i, far);
        return nearest < 0 ? null : bone.ToWorldPoint(spots[nearest]);
    }

    static IEnumerable<(Bone, Vector3[])> Skin(Skeleton skeleton, Mesh mesh) =>
        Enumerable.Range(0, mesh.Positions.Length).GroupBy(i => (Bone)mesh.Skin[i].Bone0)
            .Select(part => (part.Key, part.Select(i => mesh.Positions[i] - skeleton.Position(part.Key)).DistinctBy(static spot =>
                (MathF.Round(spot.X / Grain), MathF.Round(spot.Y / Grain), MathF.Round(spot.Z / Grain))).ToArray()));

    static Vector3[] Around(Skeleton skeleton, Bone bone, float thick)
    {
        var along = skeleton.Tip(bone) - skeleton.Position(bone);
        int steps = (int)(along.Length() / Grain) + 1;
        return [.. Enumerable.Range(0, (steps + 1) * 4).Select(i =>
            along * (i / 4) / steps + Quaternion.About(Vector3.UnitY, i * 90) * new Vector3(0, 0, thick))];
    }
}
