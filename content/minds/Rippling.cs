namespace HollowHunt;

/// <summary>Lies on the way that it came, and rears before whoever is near.</summary>
public sealed class Rippling : Trailing
{
    public Ripples form;

    /// <summary>Shares by which it rears while it goes, where it stands, and before somebody, from so many metres on; and in a second.</summary>
    const float Lifts = .46f, Looks = .8f, Rears = 1, Near = 5.5f, Quick = 1.2f;

    /// <summary>Metres a second below which it stands.</summary>
    const float Stands = .3f;

    /// <summary>Metres above it at which feet still touch it.</summary>
    const float Tread = .16f;

    float reared;
    int beats;

    protected override Lengthy Body => form;

    protected override bool IsSolid => false;

    protected override void Take()
    {
        Follow();
        bool threatens = Mind.Distance < Near && Mind.IsHunting;
        float wants = threatens ? Rears : Mind.Get<Body>().Velocity.WithY(0).Length() < Stands ? Looks : Lifts;
        reared = Maths.MoveTowards(reared, wants, Time.FrameTime * Quick);

        form.Lie(Lengths, reared, Gone, Joints, At);
        Lay(Behind);
        Beat();
    }

    /// <summary>Each wave that gets to the front strikes the ground.</summary>
    void Beat()
    {
        int now = (int)(Gone * Ripples.Runs / Ripples.Wave);
        if (now != beats && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);
        beats = now;
    }

    float Behind(int bone) => MathF.Max(Lengths.Take(bone).Sum() - Ripples.Rises * reared, 0);

    protected override bool Touches(playerController somebody)
    {
        var feet = somebody.Transform.Position;
        for (int i = 0; i < form.Spine.Length; i++)
        {
            Vector3 from = Joints[i + 1], along = Joints[i] - from;
            var nearest = from + along * Math.Clamp(Vector3.Dot(feet - from, along) / along.LengthSquared(), 0, 1);
            // what has reared stands before him
            if ((feet - nearest).WithY(0).Length() < form.Wide / 2 && feet.Y - nearest.Y < Tread) return true;
        }
        return false;
    }
}
