namespace HollowHunt;

/// <summary>Goes as a looper does: its end comes up to its front, and then its front reaches ahead. It measures whomever it sees, and remembers.</summary>
/// <param name="Pins">One for each time that it has measured him.</param>
/// <param name="Arms">Those in front, and the two ends of the tape round its neck.</param>
public sealed record Loops(string[] Spine, string[] Pins, string[] Arms, string[] Tape) : Lengthy(Spine)
{
    /// <summary>Metres from the ground to the middle of either end.</summary>
    public const float High = .3f;

    /// <summary>Metres from its spine to the foot of a pin that stands up, and degrees by which one lies in the cloth until then.</summary>
    public const float Out = .05f, Lies = 90;

    /// <summary>Degrees by which it stands upright, and the shares of its length at which it begins to, does, still does, and looks ahead again.</summary>
    const float Upright = 87, Begins = .05f, Stands = .27f, Bows = .68f, Looks = .93f;

    /// <summary>How steeply it bends aside at the most: whoever looks at it from ahead sees an arch, too.</summary>
    const float Aside = .62f;

    /// <summary>Where its joints are, from the front to the end of the last bone.</summary>
    /// <param name="near">How many metres of its way its front is behind it.</param>
    /// <param name="chord">Metres from one end to the other, while it doesn't rear.</param>
    /// <param name="lifts">Metres by which its front and its end are off the ground.</param>
    /// <param name="behind">How many metres of its way lie before each joint.</param>
    /// <param name="ground">The place so many metres behind it.</param>
    public void Lie(float[] lengths, float near, float chord, float rears, Vector2 lifts, Span<Vector3> places, Span<float> behind, Func<float, Vector3> ground)
    {
        float all = lengths.Sum(), gone = 0, lacks = 1 - chord / all;
        // an elastic strip whose ends lie flat: its steepest angle, by how much shorter it gets
        float steep = 2 * MathF.Sqrt(lacks + lacks * lacks / 4 + lacks * lacks * lacks / 10);
        float bends = Aside * float.Lerp(MathF.Min(steep, 1), 1, rears);
        places[lengths.Length] = default;
        for (int i = lengths.Length - 1; i >= 0; i--)
        {
            float at = (gone + lengths[i] / 2) / all;
            float up = Upright * Maths.Radians * (Maths.SmoothStep((at - Begins) / (Stands - Begins)) - Maths.SmoothStep((at - Bows) / (Looks - Bows)));
            var (sin, cos) = MathF.SinCos(float.Lerp(steep * MathF.Sin(at * MathF.Tau), up, rears));
            places[i] = places[i + 1] + new Vector3(bends * MathF.Sin(at * MathF.Tau), sin, cos).Normalized * lengths[i];
            gone += lengths[i];
        }
        float reaches = places[0].Z, goes = float.Lerp(chord, reaches, rears);
        for (int i = 0; i < places.Length; i++)
        {
            float share = places[i].Z / reaches;
            behind[i] = near + goes * (1 - share);
            var under = ground(behind[i]);
            var ahead = (under - ground(behind[i] + .3f)).WithY(0).Normalized;
            places[i] = under + Vector3.Cross(Vector3.UnitY, ahead) * places[i].X
                + new Vector3(0, High + places[i].Y + float.Lerp(lifts.Y, lifts.X, share) * (1 - rears), 0);
        }
    }

    /// <summary>For clips, told by the second: how far it rears.</summary>
    public ObjectTrack[] Tracks(Skeleton skeleton, float seconds, Func<float, float> rears)
    {
        var lengths = Lengths(skeleton);
        var behind = new float[lengths.Length + 1];
        return Tracks(seconds, (time, places) => Lie(lengths, 0, lengths.Sum() * .8f, rears(time), default, places, behind, static far => new(0, 0, -far)));
    }
}
