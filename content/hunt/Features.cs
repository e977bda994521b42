namespace HollowHunt;

/// <summary>By which spots of a face one tells whether it is seen whole: the foremost ones, seen from the joint of its bone.</summary>
static class Features
{
    /// <summary>So many from one side to the other, on a level of detail that still has a whole face.</summary>
    const int Across = 5, Level = 3;

    /// <summary>The least that a spot looks ahead, as a cosine.</summary>
    const float Ahead = .4f;

    static readonly Dictionary<(Creature, Face), Vector3[]> known = [];

    public static Vector3[] Of(Creature creature, Face face) =>
        known.TryGetValue((creature, face), out var found) ? found : known[(creature, face)] = Drawing.Painter == null ? Edges(face) : Find(creature, face);

    /// <summary>For bodies that nobody ever sees.</summary>
    static Vector3[] Edges(Face face) =>
        [.. Enumerable.Range(0, 8).Select(i => face.Middle + Quaternion.Euler(face.Turn + new Vector3(0, 0, i * 45)) * new Vector3(0, face.Height * .45f, 0))];

    static Vector3[] Find(Creature creature, Face face)
    {
        var skeleton = creature.Beast?.Skeleton ?? creature.Skeleton;
        var mesh = creature.Meshes[Math.Min(Level, creature.Meshes.Length - 1)];
        var (bone, turned) = (skeleton.Find(face.Bone).Value, Quaternion.Euler(face.Turn));
        Vector3 joint = skeleton.Position(bone), middle = joint + face.Middle, ahead = turned * Vector3.UnitZ;
        Dictionary<(float, float), (Vector3 Place, float Far)> foremost = [];
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            if ((Bone)mesh.Skin[i].Bone0 != bone || Vector3.Dot(mesh.Normals[i], ahead) < Ahead) continue;

            var at = Vector3.Transform(mesh.Positions[i] - middle, Quaternion.Conjugate(turned)) / face.Height;
            if (MathF.Abs(at.X) > .5f || MathF.Abs(at.Y) > .55f || at.Z > .5f) continue;

            var cell = (MathF.Round(at.X * Across), MathF.Round(at.Y * Across));
            if (!foremost.TryGetValue(cell, out var before) || at.Z > before.Far) foremost[cell] = (mesh.Positions[i] - joint, at.Z);
        }
        return foremost.Count == 0 ? Edges(face) : [.. foremost.Values.Select(static spot => spot.Place)];
    }
}
