namespace HollowHunt;

/// <summary>What water lets one hear: it laps where it is nearest, and splashes when something falls in. Stands beside a box of <see cref="Water"/>.</summary>
public sealed class Shore : Behaviour
{
    /// <summary>Metres a second at which something falls in unheard, and as loudly as it can.</summary>
    const float Slow = 1, Fast = 9;

    const float Again = .3f;

    readonly SoundSource laps = new()
    {
        Sound = Corners.Lapping, Loop = true, PlayOnStart = true, NearDistance = 3, FarDistance = 30, Group = SoundGroup.Ambience
    };
    Water water;
    Transform nearest;
    float next;

    protected override void OnCreate()
    {
        water = Get<Water>();
        SceneObject edge = new("Edge") { laps };
        SceneObject.Add(edge);
        nearest = edge.Transform;
        if (Drawing.Painter != null) Background.Prepare(Corners.Splash.Prepare);
    }

    protected override void OnFrame()
    {
        if (SoundListener.Current is not { } ears) return;

        var half = water.Size / 2;
        var local = Transform.ToLocalPoint(ears.Transform.Position);
        nearest.LocalPosition = new(Math.Clamp(local.X, -half.X, half.X), 0, Math.Clamp(local.Z, -half.Z, half.Z));
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.IsTrigger || other.Body is not { IsKinematic: false } body || Time.Now < next) return;

        float loud = Maths.Share(Slow, Fast, body.Velocity.Length());
        if (loud <= 0) return;

        next = Time.Now + Again;
        Sounds.PlayAt(Corners.Splash, body.Transform.Position.WithY(Transform.Position.Y), .2f + .8f * loud,
            1.25f - .25f * MathF.Min(1, body.Mass / 60), 4, 60);
    }
}
