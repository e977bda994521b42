namespace HollowHunt;

/// <summary>A long soft body that lies on the way it came, in waves, and rears.</summary>
/// <param name="Spine">Its bones from the front to the back; each lies behind its joint.</param>
/// <param name="Wide">Metres.</param>
public sealed record Ripples(string[] Spine, float Wide) : Lengthy(Spine)
{
    /// <summary>Metres that rise from the ground at the most, how high its waves are, from one to the next, and how far each gets while it goes one.</summary>
    public const float Rises = 2.1f, High = .25f, Wave = 2.3f, Runs = 2.2f;

    /// <summary>Where its joints are, from the front to the end of the last bone.</summary>
    /// <param name="ground">The place so many metres behind its front.</param>
    public void Lie(float[] lengths, float rears, float moved, Span<Vector3> places, Func<float, Vector3> ground)
    {
        float all = lengths.Sum(), up = Rises * rears, behind = all;
        var ahead = (ground(0) - ground(.3f)).WithY(0).Normalized;
        for (int i = lengths.Length; i >= 0; i--)
        {
            if (behind >= up)
            {
                float far = behind - up, wave = .5f + .5f * MathF.Sin((behind + moved * Runs) / Wave * MathF.Tau);
                places[i] = ground(far) + new Vector3(0, .02f + High * wave * wave * MathF.Min(1, far / .4f + .2f), 0);
            }
            else
            {
                // from where the one before it ends: first up, then over
                float from = 1 - behind / up, length = MathF.Min(lengths[i], up - behind);
                float degrees = 104 * Maths.SmoothStep(from / .6f) * MathF.Min(1, rears * 1.5f) - 30 * Maths.SmoothStep((from - .5f) / .5f);
                var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
                var last = length < lengths[i] ? ground(0) + new Vector3(0, .02f, 0) : places[i + 1];
                places[i] = last + (ahead * cos + Vector3.UnitY * sin) * length;
            }
            if (i > 0) behind -= lengths[i - 1];
        }
    }

    /// <summary>For clips, told by the second: how far it rears, and how far its waves have gone.</summary>
    public ObjectTrack[] Tracks(Skeleton skeleton, float seconds, Func<float, (float Rears, float Moved)> how)
    {
        var lengths = Lengths(skeleton);
        return Tracks(seconds, (time, places) =>
        {
            var (rears, moved) = how(time);
            Lie(lengths, rears, moved, places, static far => new(0, 0, -far));
        });
    }
}
