namespace HollowHunt;

/// <summary>The light of a tower, which comes round and round. Whoever stands in it is seen by everybody who hunts; behind a rock he isn't.</summary>
public sealed class LongBeam : Behaviour
{
    /// <summary>Seconds for a turn, and for which it stays dark once it was stopped.</summary>
    const float Round = 12, Dark = 20;

    /// <summary>Degrees across, and by which it looks down.</summary>
    const float Wide = 36, Down = 38;

    /// <summary>Seconds in its light until one is noticed, and until that is told again.</summary>
    const float Noticed = .35f, Again = 5;

    public static readonly Sound Runs = new("clockwork stops", () => Treads.Creak(1.6f, 30, 900, 3).With(Knocks.Steel.Struck(2200, 4, .6f), .8f, 1.5f)
        .Loud(-18).Samples);

    readonly Light lamp = new()
    {
        Kind = LightKind.Spot, Color = new(1, .84f, .58f), Intensity = 560, Size = 3, Range = 80, Angle = Wide, InnerAngle = Wide * .7f, CastsShadows = true,
        Haze = .00022f
    };

    Transform player, beam;
    float stoppedAt = float.NegativeInfinity, turn, seen, tellsAgain;

    public bool IsDark => Time.Now < stoppedAt + Dark;

    protected override void OnCreate()
    {
        SceneObject holder = new("Beam") { Position = new(0, 0, 2.9f), Angles = new(Down, 0, 0), Parts = [lamp] };
        SceneObject.Add(holder);
        beam = holder.Transform;
    }

    /// <summary>It goes out, and everybody comes to see why.</summary>
    public void Stop()
    {
        if (IsDark)
        {
            // nothing left to stop
            Sounds.PlayAt(Runs, Transform.Position - new Vector3(0, 16, 0), .25f, 1.7f, 2, 8);
            return;
        }

        stoppedAt = Time.Now;
        Sounds.PlayAt(Runs, Transform.Position - new Vector3(0, 6, 0), 1, nearDistance: 6, farDistance: 60);
        Tell(Transform.Position.WithY(9.5f));
    }

    protected override void OnFrame()
    {
        lamp.Enabled = !IsDark;
        if (IsDark) return;

        turn += Time.FrameTime * 360 / Round;
        Transform.LocalRotation = Quaternion.Euler(0, turn, 0);
        player ??= playerController.Played?.Transform;
        if (player == null) return;

        seen = IsLit(player.Position + new Vector3(0, 1.2f, 0)) ? seen + Time.FrameTime : 0;
        if (seen < Noticed || Time.Now < tellsAgain) return;

        tellsAgain = Time.Now + Again;
        Tell(player.Position);
    }

    public bool IsLit(Vector3 place)
    {
        var way = place - beam.Position;
        return !IsDark && Vector3.Dot(way.Normalized, beam.Forward) > MathF.Cos(Wide / 2 * Maths.Radians)
            && !Physics.Line(beam.Position, place, GameLayers.Ground, triggers: false);
    }

    static void Tell(Vector3 place)
    {
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && hunter.Get<findObjectivesSystem>() is { } mind && !mind.isOnSpotted()) mind.Call(place);
    }
}
