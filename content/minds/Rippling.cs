namespace HollowHunt;

/// <summary>Lies on the way that it came, and rears before whoever is near.</summary>
public sealed class Rippling : Bearing
{
    public Ripples form;

    /// <summary>Metres from one mark on its way to the next.</summary>
    const float Mark = .1f;

    /// <summary>Shares by which it rears while it goes, where it stands, and before somebody, from so many metres on; and in a second.</summary>
    const float Lifts = .46f, Looks = .8f, Rears = 1, Near = 5.5f, Quick = 1.2f;

    /// <summary>Metres a second below which it stands.</summary>
    const float Stands = .3f;

    /// <summary>Metres above it at which feet still touch it.</summary>
    const float Tread = .16f;

    readonly List<Vector3> way = [];
    float[] lengths;
    Vector3[] joints;
    float gone, reared;
    int beats;

    protected override bool IsSolid => false;

    protected override void Begin()
    {
        lengths = form.Lengths(Animator.Skeleton);
        joints = new Vector3[form.Spine.Length + 1];
    }

    protected override void Take()
    {
        var here = Walker.Position;
        if (way.Count == 0 || Vector3.Distance(way[0], here) > 3) way.Clear();
        for (int i = way.Count; i < lengths.Sum() / Mark + 4; i++) way.Add(here - Walker.Forward * (i * Mark));
        float step = Vector3.Distance(way[0], here);
        if (step > Mark)
        {
            way.Insert(0, here);
            way.RemoveAt(way.Count - 1);
            gone += step;
        }
        bool threatens = Mind.Distance < Near && Mind.IsHunting;
        float wants = threatens ? Rears : Mind.Get<Body>().Velocity.WithY(0).Length() < Stands ? Looks : Lifts;
        reared = Maths.MoveTowards(reared, wants, Time.FrameTime * Quick);

        Transform.SetPose(here, Quaternion.Identity);
        form.Lie(lengths, reared, gone, joints, At);
        for (int i = 0; i < form.Spine.Length; i++)
        {
            var along = joints[i] - joints[i + 1];
            var ahead = (At(Behind(i)) - At(Behind(i) + .3f)).WithY(0);
            var side = Vector3.Cross(Vector3.UnitY, ahead.LengthSquared() > .0001f ? ahead.Normalized : Walker.Forward);
            Animator.GetBone(form.Spine[i]).SetPose(joints[i], Quaternion.Look(along.Normalized, Vector3.Cross(along, side).Normalized));
        }
        Beat();
    }

    /// <summary>Each wave that gets to the front strikes the ground.</summary>
    void Beat()
    {
        int now = (int)(gone * Ripples.Runs / Ripples.Wave);
        if (now != beats && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);
        beats = now;
    }

    float Behind(int bone) => MathF.Max(lengths.Take(bone).Sum() - Ripples.Rises * reared, 0);

    Vector3 At(float far)
    {
        float at = far / Mark;
        int i = Math.Min((int)at, way.Count - 2);
        return Vector3.Lerp(way[i], way[i + 1], at - i);
    }

    protected override bool Touches(playerController somebody)
    {
        var feet = somebody.Transform.Position;
        for (int i = 0; i < form.Spine.Length; i++)
        {
            Vector3 from = joints[i + 1], along = joints[i] - from;
            var nearest = from + along * Math.Clamp(Vector3.Dot(feet - from, along) / along.LengthSquared(), 0, 1);
            // what has reared stands before him
            if ((feet - nearest).WithY(0).Length() < form.Wide / 2 && feet.Y - nearest.Y < Tread) return true;
        }
        return false;
    }
}
