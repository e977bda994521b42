namespace Engine;

/// <summary>The geometry of a limb of two bones.</summary>
static class Limb
{
    /// <summary>
    /// Bends a limb so that it ends at the target, or as near as it reaches; the middle joint lies toward <paramref name="bend"/>,
    /// a direction from the line between both ends.
    /// </summary>
    /// <param name="floor">The height that the middle joint keeps above, swinging outwards round the line between both ends.</param>
    /// <returns>The middle joint; <paramref name="target"/> becomes the end that was reached.</returns>
    public static Vector3 Reach(Vector3 root, float upper, float lower, ref Vector3 target, ref Vector3 bend, float floor = float.MinValue,
        Vector3 outwards = default)
    {
        var line = target - root;
        float distance = line.Length();
        line = distance > 1e-5f ? line / distance : -Vector3.UnitY;

        // A fully stretched joint has no bend left to turn by, and snaps when it bends again.
        float reached = Math.Clamp(distance, MathF.Abs(upper - lower) + .01f * upper, (upper + lower) * .9995f);
        target = root + line * reached;

        bend -= line * Vector3.Dot(bend, line);
        float length = bend.Length();
        bend = length > 1e-5f ? bend / length : AnyAcross(line);

        float along = (upper * upper - lower * lower + reached * reached) / (2 * reached);
        var middle = root + line * along;
        float across = MathF.Sqrt(MathF.Max(upper * upper - along * along, 0));
        if (middle.Y + bend.Y * across < floor) bend = Raised(bend, line, outwards, (floor - middle.Y) / across);
        return middle + bend * across;
    }

    /// <summary>The direction across the line that rises so much on the outer side, or the one that rises most.</summary>
    static Vector3 Raised(Vector3 bend, Vector3 line, Vector3 outwards, float rise)
    {
        var up = Vector3.UnitY - line * line.Y;
        float steep = up.Length();
        if (steep < 1e-3f) return bend;

        up /= steep;
        var level = Vector3.Cross(line, up);
        float share = Math.Clamp(rise / steep, -1, 1);
        return up * share + level * MathF.Sqrt(1 - share * share) * (Vector3.Dot(outwards, level) < 0 ? -1 : 1);
    }

    /// <summary>The rotation that brings one pair of directions onto another; the first of each pair is met exactly.</summary>
    public static Quaternion Turn(Vector3 fromAlong, Vector3 fromSide, Vector3 toAlong, Vector3 toSide) =>
        Quaternion.Look(toAlong, toSide) * Quaternion.Look(fromAlong, fromSide).Inverted;

    static Vector3 AnyAcross(Vector3 direction) =>
        Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Y) < .9f ? Vector3.UnitY : Vector3.UnitZ));
}
