namespace HollowHunt;

/// <summary>Burns while somebody moves near it.</summary>
public sealed class ReadingLamp : Behaviour
{
    /// <summary>Metres along X within which it notices whoever is anywhere to the north of it; 0 for one that only notices who is near.</summary>
    public float bay;
    public SceneObject shine;
    public float burnsUntil;

    public void Set(bool burns)
    {
        if (shine.Active == burns) return;

        shine.Active = burns;
        Sounds.PlayAt(burns ? Paperwork.On : Paperwork.Off, Transform.Position, .7f, nearDistance: 1.5f, farDistance: 17);
    }
}

/// <summary>All lamps of a house in which only those have light who move.</summary>
/// <remarks>Whoever stands still is left in the dark, and so is what stands beside him.</remarks>
public sealed class ReadingLamps : Behaviour
{
    /// <summary>Metres from a lamp within which it notices, and up from the feet; metres a second that it notices; seconds that it burns on.</summary>
    const float Near = 3.3f, Above = 2.5f, Moves = .45f, Burns = 1.7f;

    const float LooksAgain = .12f;

    readonly Dictionary<playerController, Vector3> were = [];
    List<ReadingLamp> lamps;
    float looksAt;

    public int Burning => lamps?.Count(static lamp => lamp.shine.Active) ?? 0;

    /// <summary>A shade of green glass on an arm of brass, over the spot.</summary>
    public static Site Lamp(Site at, float bay = 0)
    {
        // there are hundreds
        at.Rod(Stacks.Brass, default, new(0, .1f, .16f), .02f).Tube(Stacks.Shade, new(0, .02f, .2f), new(0, .13f, .2f), .16f, .07f, 10, false)
            .Tube(Stacks.Brass, new(0, .13f, .2f), new(0, .155f, .2f), .055f, 0, 6, false);
        Site lit = new();
        lit.Tube(Stacks.Lit, new(0, .015f, .2f), new(0, .135f, .2f), .168f, .078f, 10, false)
            .Tube(Stacks.Bulb, new(0, .03f, .2f), new(0, .032f, .2f), .14f, sides: 9);
        SceneObject shine = new("Shine") { Parts = [.. lit.Finish()] };
        shine.Add(new SceneObject("Light")
        {
            Position = new(0, -.02f, .25f), Parts = [new Light { Color = new(.95f, .93f, .55f), Intensity = 6, Range = 7 }]
        });
        shine.Active = false;
        at.Put(new("Reading lamp") { Parts = [new ReadingLamp { bay = bay, shine = shine }, shine] });
        return at.Prepare(Paperwork.On, Paperwork.Off);
    }

    protected override void OnFrame()
    {
        if (Time.Now < looksAt) return;

        looksAt = Time.Now + LooksAgain;
        lamps ??= Scenes.FindAll<ReadingLamp>();
        foreach (var one in playerController.All)
        {
            if (!one.SceneObject.ActiveInScene) continue;

            var here = one.Transform.Position;
            bool moved = were.TryGetValue(one, out var was) && Vector3.Distance(here, was) > Moves * LooksAgain;
            were[one] = here;
            if (!moved) continue;

            foreach (var lamp in lamps)
                if (Notices(lamp, lamp.Transform.Position - here)) lamp.burnsUntil = Time.Now + Burns;
        }
        foreach (var lamp in lamps) lamp.Set(Time.Now < lamp.burnsUntil);
    }

    static bool Notices(ReadingLamp lamp, Vector3 way) =>
        way.Y is > 0 and < Above && (lamp.bay > 0 ? MathF.Abs(way.X) < lamp.bay && way.Z < .5f : way.WithY(0).Length() < Near);
}

/// <summary>Somebody still minds when one runs on the iron.</summary>
public sealed class Hushes : Behaviour
{
    /// <summary>Metres a second that are too loud, seconds of it until he is told, and seconds until he is told again.</summary>
    const float Loud = 4.5f, Patience = 3.5f, Again = 24;

    playerController player;
    Vector3 was;
    float ran, rests = 12;

    protected override void OnFrame()
    {
        player ??= playerController.Played;
        if (player == null || Time.FrameTime <= 0) return;

        var here = player.Transform.Position;
        float speed = (here - was).WithY(0).Length() / Time.FrameTime;
        was = here;
        rests -= Time.FrameTime;
        ran = speed > Loud && here.Y > 1 ? ran + Time.FrameTime : 0;
        if (ran < Patience || rests > 0) return;

        (ran, rests) = (0, Again);
        // close behind him, where nobody is
        Sounds.PlayAt(Paperwork.Hush, here + Vector3.UnitY * 1.7f - player.Transform.Forward * 1.2f, 1, nearDistance: 2, farDistance: 20);
    }
}
