namespace HollowHunt;

/// <summary>Flies round the nearest lamp for a while, as long as he isn't brighter.</summary>
public sealed class Dotes : MindState
{
    /// <summary>Metres to a lamp that draws it.</summary>
    const float Draws = 18;

    /// <summary>Metres from a lamp at which it flies round it.</summary>
    const float Round = 1.4f;

    /// <summary>How bright a lamp has to be to draw it.</summary>
    const float Bright = .8f;

    /// <summary>Seconds from one thought to the next.</summary>
    const float Thinks = .5f;

    /// <summary>Seconds until the same lamp draws it again.</summary>
    const float Again = 45;

    /// <summary>Minutes of a hunt after which it wants only him.</summary>
    const float Weaned = 2.6f;

    readonly Dictionary<Light, float> loved = [];
    Light lamp;
    float next, until, around;
    Vector3 below;

    public override bool IsDue => lamp != null && Time.Now < until && mind.IsSentOut;
    public override float Pace => MathF.Min(mind.FastestPace, Temper.Prowl);

    public override void Notice()
    {
        if (Temper.Dotes == 0 || !mind.IsSentOut || mind.Minutes > Weaned || Time.Now < next) return;

        next = Time.Now + Thinks;
        // nothing is as bright as what he holds in his hand
        if (mind.Prey is { } prey && mind.IsLit(prey.SceneObject)) Forget();
        else if (!IsDue && !senses.isOnSpotted()) Choose();
    }

    void Choose()
    {
        lamp = null;
        float best = 0;
        foreach (var light in Drawing.Lights)
        {
            if (light.Kind == LightKind.Directional || light.Holder != null || light.Intensity < Bright || light.Transform.IsBelow(mind.Transform.Parent)
                || loved.TryGetValue(light, out float since) && Time.Now < since + Again) continue;

            float far = Vector3.Distance(light.Transform.Position, Here), good = light.Intensity / (1 + far);
            if (far > Draws || good < best || !NavMesh.Sample(light.Transform.Position.WithY(Here.Y), 2, NavMesh.AllAreas, out var ground)) continue;

            (lamp, best) = (light, good);
            below = ground.Position;
        }
        if (lamp == null) return;

        loved[lamp] = Time.Now;
        // it has to get there first
        until = Time.Now + Temper.Dotes + Vector3.Distance(below, Here) / 3;
    }

    public override void Forget() => until = 0;

    public override void Begin()
    {
        mind.PlayOn();
        errand.GoTo(below);
    }

    public override void GoOn()
    {
        if (errand.IsOnItsWay && !errand.HasArrived) return;

        around += 70;
        errand.GoTo(below + Quaternion.About(Vector3.UnitY, around) * new Vector3(0, 0, Round));
    }
}
