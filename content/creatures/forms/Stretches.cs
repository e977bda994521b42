namespace HollowHunt;

/// <summary>A neck of crossed laths: the more they stand up, the higher it is, and the thinner.</summary>
/// <param name="Joints">From the lowest upwards; each carries four laths, called "Lath 1.1" and so on, that cross in its middle.</param>
/// <param name="Lath">Metres from one end of a lath to the other.</param>
/// <param name="Root">Where the lowest lies on the bone that carries it.</param>
/// <param name="Top">The bone that lies on it, and stays level.</param>
public sealed record Stretches(int Joints, float Lath, Vector3 Root, string Top) : Form
{
    /// <summary>Degrees by which laths lean at the most and at the least.</summary>
    const float Shut = 80, Open = 20;

    /// <summary>Metres from its root to its top.</summary>
    public float Highest => Joints * Lath * MathF.Cos(Open * Maths.Radians);
    public float Lowest => Joints * Lath * MathF.Cos(Shut * Maths.Radians);

    /// <summary>All that it moves.</summary>
    public string[] Bones => field ??=
    [
        .. from joint in Enumerable.Range(1, Joints)
           from part in Enumerable.Range(0, 5)
           select part == 0 ? $"Neck {joint}" : $"Lath {joint}.{part}",
        Top,
    ];

    /// <summary>Where each of them lies on the one that carries it, at so many metres.</summary>
    /// <param name="bows">Degrees by which each joint does.</param>
    public void Lie(float high, float bows, Span<(Vector3 Place, Vector3 Angles)> bones)
    {
        float each = Math.Clamp(high, Lowest, Highest) / Joints, leans = MathF.Acos(each / Lath) / Maths.Radians;
        for (int joint = 0; joint < Joints; joint++)
        {
            var lies = bones[(joint * 5)..];
            lies[0] = (joint == 0 ? Root : new(0, each, 0), new(bows, 0, 0));
            for (int lath = 1; lath <= 4; lath++)
            {
                float turned = lath % 2 == 0 ? -leans : leans;
                lies[lath] = (new(0, each / 2, 0), lath > 2 ? new(turned, 0, 0) : new(0, 0, turned));
            }
        }
        bones[^1] = (new(0, each, 0), new(-bows * Joints, 0, 0));
    }

    /// <summary>For clips: how high it is by the second.</summary>
    public IEnumerable<ObjectTrack> Tracks((float Time, float High)[] keys)
    {
        var all = Array.ConvertAll(keys, key =>
        {
            var bones = new (Vector3 Place, Vector3 Angles)[Bones.Length];
            Lie(key.High, 0, bones);
            return (key.Time, Bones: bones);
        });
        return Bones.Select((name, i) => new ObjectTrack(name)
        {
            Position = Array.ConvertAll(all, key => (key.Time, key.Bones[i].Place)), Angles = Array.ConvertAll(all, key => (key.Time, key.Bones[i].Angles))
        });
    }
}
