namespace HollowHunt;

/// <summary>Two who go by turns, with a rope between them.</summary>
/// <param name="Pieces">The bones of the rope; each reaches ahead from its joint.</param>
/// <param name="Length">Metres of rope.</param>
/// <param name="Lids">By how much their lids come before their eyes.</param>
/// <param name="Hands">Where each of them holds it, seen from her feet.</param>
public sealed record Tied(string[] Pieces, float Length, Vector3[] Hands, Vector3[] Lids) : Form
{
    /// <summary>In how many rings it lies on the ground, and the share of what is too long that is in them.</summary>
    const float Rings = 2, Lies = .74f;

    /// <summary>Seen from where both ends are, as it hangs down or drags over the ground.</summary>
    public void Hang(Vector3 from, Vector3 to, float ground, Span<Vector3> joints)
    {
        float far = Vector3.Distance(from, to), slack = MathF.Sqrt(MathF.Max(0, Length * Length - far * far)), sags = .42f * slack;
        var along = (to - from).WithY(0).Normalized * (MathF.Max(0, Length - far) * Lies / (Rings * MathF.Tau));
        var aside = Vector3.Cross(Vector3.UnitY, along);
        for (int i = 0; i < joints.Length; i++)
        {
            float share = i / (joints.Length - 1f);
            var at = Vector3.Lerp(from, to, share);
            float hangs = at.Y - sags * 4 * share * (1 - share), lies = Math.Clamp(ground + .03f - hangs, 0, 1);
            var (sin, cos) = MathF.SinCos(share * Rings * MathF.Tau);
            // each ring on the one before
            joints[i] = at.WithY(MathF.Max(ground + .03f, hangs)) + (along * sin + aside * (1 - cos) + new Vector3(0, .03f * share, 0)) * lies;
        }
    }

    /// <summary>For clips: her sister's place by the second, and a rope that follows both or goes its own way.</summary>
    public IEnumerable<ObjectTrack> Tracks(Skeleton skeleton, float seconds, Func<float, Vector3> yon, Func<float, float, Vector3?> rope = null)
    {
        const int keys = 10;
        var root = skeleton.Position(default);
        var joints = new Vector3[Pieces.Length + 1];
        var (places, angles) = (new (float, Vector3)[Pieces.Length, keys + 1], new (float, Vector3)[Pieces.Length, keys + 1]);
        for (int key = 0; key <= keys; key++)
        {
            float time = seconds * key / keys;
            Hang(Hands[0], yon(time) + Hands[1], 0, joints);
            for (int i = 0; i < joints.Length; i++) joints[i] = rope?.Invoke(time, i / (joints.Length - 1f)) ?? joints[i];
            for (int i = 0; i < Pieces.Length; i++)
            {
                var way = joints[i + 1] - joints[i];
                places[i, key] = (time, joints[i] - root);
                angles[i, key] = (time, new(-MathF.Atan2(way.Y, way.WithY(0).Length()) / Maths.Radians, MathF.Atan2(way.X, way.Z) / Maths.Radians, 0));
            }
        }
        for (int i = 0; i < Pieces.Length; i++)
        {
            int piece = i;
            yield return new(Pieces[i])
            {
                Position = [.. Enumerable.Range(0, keys + 1).Select(key => places[piece, key])],
                Angles = [.. Enumerable.Range(0, keys + 1).Select(key => angles[piece, key])]
            };
        }
        yield return new("Yon") { Position = [.. Enumerable.Range(0, keys + 1).Select(key => (seconds * key / keys, yon(seconds * key / keys) - root))] };
    }
}
