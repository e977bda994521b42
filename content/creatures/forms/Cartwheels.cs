namespace HollowHunt;

/// <summary>Legs all round a hub, on which it rolls: each stands where it is set down until the next one does.</summary>
/// <param name="Low">Metres from the ground to the middle while it rolls, from there to a hip, from a hip to a knee and on to an ankle, and to the
/// sole.</param>
public sealed record Cartwheels(int Legs, float Low, float Hip, float Half, float Sole) : Form
{
    /// <summary>Degrees from one leg to the next.</summary>
    public float Apart => 360f / Legs;

    /// <summary>Metres for each of its legs.</summary>
    public float Step => (Low - Sole) * 1.04f * MathF.Tau / Legs;

    /// <summary>Degrees by which thigh, shin and foot of a leg are turned that points so many degrees ahead of straight down.</summary>
    /// <param name="way">The one to which its knee bends, 1 or -1.</param>
    (float Thigh, float Shin, float Foot) Bend(float ahead, int way)
    {
        ahead = Maths.Repeat(ahead + 180, 360) - 180;
        float stands = Apart / 2, away = MathF.Abs(ahead) - stands, freed = Maths.SmoothStep(away / 25);
        // drawn up behind, and then it reaches for the ground again
        float standing = (Low - Sole) / MathF.Cos(MathF.Min(MathF.Abs(ahead), stands) * Maths.Radians);
        float free = (Hip + Half * 1.98f) * (1 - .26f * MathF.Exp(-MathF.Pow((ahead + 76) / 34, 2)));
        float knee = way * MathF.Acos(Math.Clamp((float.Lerp(standing, free, freed) - Hip) / (2 * Half), 0, 1)) / Maths.Radians;
        return (knee, -2 * knee, knee - float.Lerp(ahead, 26 * way, freed));
    }

    public string[] Bones => ["Hub", .. Enumerable.Range(0, Legs).SelectMany(static i => (string[])[$"Thigh {i}", $"Shin {i}", $"Foot {i}"])];

    /// <param name="rolled">By how many legs.</param>
    /// <param name="degrees">For each of its bones.</param>
    public void Lie(float rolled, Span<float> degrees)
    {
        degrees[0] = -rolled * Apart;
        for (int i = 0; i < Legs; i++)
            // no two neighbours want to go the same way
            (degrees[i * 3 + 1], degrees[i * 3 + 2], degrees[i * 3 + 3]) = Bend((i - rolled) * Apart, i % 2 > 0 ? -1 : 1);
    }

    /// <summary>For clips: how it has rolled by the second, and by how much its legs close over whatever is before it, from 0 to 1.</summary>
    public IEnumerable<ObjectTrack> Tracks(float seconds, Func<float, float> rolled, Func<float, float> closes = null)
    {
        const int keys = 30;
        Dictionary<string, (float, Vector3)[]> angles = [];
        var bones = Bones;
        var degrees = new float[bones.Length];
        for (int key = 0; key <= keys; key++)
        {
            float time = seconds * key / keys, shut = closes?.Invoke(time) ?? 0;
            Lie(rolled(time), degrees);
            foreach (var (i, bone) in bones.Index())
            {
                var turn = Quaternion.Euler(0, 0, degrees[i]);
                if (closes != null && bone != "Hub")
                {
                    // over the edge of the hub, and the knees stay straight for that
                    float at = int.Parse(bone.Split(' ')[1]) * Apart * Maths.Radians;
                    Vector3 along = new(MathF.Cos(at), MathF.Sin(at), 0);
                    turn = Quaternion.About(along, bone[0] switch { 'T' => -72, 'S' => -26, _ => 40 } * shut);
                }
                if (!angles.TryGetValue(bone, out var all)) angles[bone] = all = new (float, Vector3)[keys + 1];
                all[key] = (time, turn.Angles);
            }
        }
        return angles.Select(static bone => new ObjectTrack(bone.Key) { Angles = bone.Value });
    }
}
