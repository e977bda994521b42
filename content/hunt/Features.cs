namespace HollowHunt;

/// <summary>By which spots of a face one tells whether it is seen whole: the foremost ones, each seen from the joint of its bone.</summary>
static class Features
{
    /// <summary>Spots from one side of a face to the other.</summary>
    const int Across = 8;

    /// <summary>The level of detail on which a face is still whole.</summary>
    const int Level = 3;

    /// <summary>The least that a spot looks ahead, as a cosine.</summary>
    const float Ahead = .4f;

    static readonly Dictionary<(Creature, Face), (Bone Bone, Vector3 Place)[]> known = [];

    /// <summary>Where they are now.</summary>
    public static Vector3[] Of(Creature creature, Face face, Animator body)
    {
        if (!known.TryGetValue((creature, face), out var spots)) spots = known[(creature, face)] = Find(creature, face);
        return Array.ConvertAll(spots, spot => body.Bones[(int)spot.Bone].ToWorldPoint(spot.Place));
    }

    static (Bone, Vector3)[] Find(Creature creature, Face face)
    {
        var skeleton = creature.Beast?.Skeleton ?? creature.Skeleton;
        Bone bone = skeleton.Find(face.Bone).Value, jaw = skeleton.Find(Bone.Jaw) is { } below && skeleton.ParentOf(below) == bone ? below : bone;
        var turned = Quaternion.Euler(face.Turn);
        // of bodies that nobody ever sees
        if (Drawing.Painter == null)
            return [.. Enumerable.Range(0, 8).Select(i => (bone, face.Middle + turned * Quaternion.Euler(0, 0, i * 45) * new Vector3(0, face.Height / 2, 0)))];

        var mesh = creature.Meshes[Math.Min(Level, creature.Meshes.Length - 1)];
        Vector3 middle = skeleton.Position(bone) + face.Middle, ahead = turned * Vector3.UnitZ;
        Dictionary<(float, float), (Bone Bone, Vector3 Place, float Far)> foremost = [];
        var carried = Carried(creature, bone);
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var on = (Bone)mesh.Skin[i].Bone0;
            if (on != bone && on != jaw && !carried.Contains(on) || Vector3.Dot(mesh.Normals[i], ahead) < Ahead) continue;

            var at = Vector3.Transform(mesh.Positions[i] - middle, Quaternion.Conjugate(turned)) / face.Height;
            if (MathF.Abs(at.X) > .5f || MathF.Abs(at.Y) > .55f || at.Z > .5f) continue;

            var cell = (MathF.Round(at.X * Across), MathF.Round(at.Y * Across));
            if (!foremost.TryGetValue(cell, out var before) || at.Z > before.Far) foremost[cell] = (on, mesh.Positions[i] - skeleton.Position(on), at.Z);
        }
        return [.. foremost.Values.Select(static spot => (spot.Bone, spot.Place))];
    }

    /// <summary>Two of three heads on one neck hang there in place of eyes; what swings open before a face shows nothing of it.</summary>
    static Bone[] Carried(Creature creature, Bone bone)
    {
        if (creature.Beast != null || creature.Proportions.EyesOn != bone) return [];

        var opens = creature.Stirs?.Invoke().Where(static part => part.Show(0) != null).Select(static part => part.Bone) ?? [];
        return [.. ((Bone[])[Bone.LeftEye, Bone.RightEye]).Except(opens)];
    }
}
