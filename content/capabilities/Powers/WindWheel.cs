namespace HollowHunt;

/// <summary>Eight sails on a shaft, and a cage that hangs from it: it goes up for whoever has the wind on his side.</summary>
public class WindWheel : Behaviour
{
    /// <summary>What a gust calls on everything that it meets.</summary>
    public const string Blown = "Blown at";

    /// <summary>Turns a second that each sail gets out of a gust, the most there are, and what is lost in a second.</summary>
    const float EachSail = .28f, Fastest = 1.6f, Slows = .3f;

    /// <summary>Metres that a turn winds up, how far the cage goes, and how fast it sinks once the wheel rests.</summary>
    const float Winds = .5f, Highest = 1.9f, Sinks = .22f;

    const float High = 2.9f, Beam = 4.3f, Radius = 1.15f, Hangs = 1.9f, Tall = 1.5f, Wide = 1.5f;

    static readonly Material
        canvas = new() { Surface = SurfaceKind.Cloth, Color = new(.72f, .63f, .47f), Wear = .4f },
        timber = new() { Surface = SurfaceKind.Planks, Color = new(.34f, .24f, .15f), Wear = .6f };

    static readonly Sound creak = new("wind wheel", () => Wave.Tone(1.2f, t => 90 + 14 * MathF.Sin(t * 11), Wave.Saw).Low(700)
        .With(Wave.Noise(1.2f, 61).Band(420, 2), .5f).Shape(t => .4f + .6f * Cords.Hump(t, 0, 1.2f)).Loud(-24).Samples);

    public Transform cage, rope, wheel;
    public SoundSource heard;

    float speed, wound;

    /// <summary>Looks to where the wind comes from; its cage hangs to the right.</summary>
    internal static void Put(Site at)
    {
        at.Block(timber, new(0, High / 2, .25f), new(.22f, High, .22f), Ground.Wood)
            .Block(timber, new(Hangs * 2, Beam / 2, .25f), new(.2f, Beam, .2f), Ground.Wood)
            .Rod(timber, new(0, High, .25f), new(0, Beam, .25f), .16f).Rod(timber, new(-.4f, Beam, .25f), new(Hangs * 2 + .3f, Beam, .25f), .18f)
            .Tube(Stuffs.Iron, new(0, High, -.12f), new(0, High, .5f), .05f, sides: 8);
        WindWheel own = new() { heard = new() { Sound = creak, Loop = true, Volume = 0, PlayOnStart = true, NearDistance = 3, FarDistance = 30 } };
        remoteEventSystem hears = new() { eventInfoList = [new() { Name = Blown, eventToActive = { own.Catch } }] };
        var wheel = at.Prepare(creak).At(0, High, -.08f).Moving("Wind wheel", Sails, own, hears, own.heard);
        for (int i = 0; i < 8; i++)
        {
            var way = Quaternion.Euler(0, 0, i * 45);
            // whatever meets a sail moves the whole wheel
            wheel.Add(new SceneObject("Sail")
            {
                Position = way * new Vector3(0, Radius * .62f, 0), Angles = new(0, 0, i * 45),
                Parts = [new BoxCollider { Size = new(.34f, Radius * .7f, .05f) }, new remoteEventSocket { mainRemoteEventSystem = hears },
                    ImpactSurfaces.Of(Stuffing.Wood)],
            });
        }
        var cage = at.At(Hangs, 0, .25f).Moving("Cage", Bars, new Body { IsKinematic = true, Smooth = true },
            new BoxCollider { Center = new(0, Tall / 2, 0), Size = new(Wide, Tall, Wide) }, ImpactSurfaces.Of(Stuffing.Metal));
        // a metre of it, which is drawn out
        var rope = at.At(Hangs, Beam, .25f).Moving("Rope", static own => own.Rod(Stuffs.Paper, default, new(0, -1, 0), .055f));
        (own.wheel, own.cage) = (wheel.Transform, cage.Transform);
        own.rope = rope.Transform;
        at.Box(timber, new(Hangs, .03f, .25f), new(1.3f, .06f, 1.3f)).Block(Stuffs.Stone, new(Hangs, .35f, .25f), new(.4f, .6f, .4f));
        at.At(Hangs, .75f, .25f).Put(new("Gleam") { Position = new(0, .3f, 0), Parts = [new Light { Color = new(.4f, .6f, 1), Intensity = 3, Range = 2.2f }] });
        at.At(Hangs, .65f, .25f).Put(new("Under the cage") { new Restocked { template = Tonics() } });
    }

    /// <summary>More than the gusts have cost.</summary>
    static SceneObject Tonics() => Helpful.Touched(Tonic.Thing, new energyPickup(), 100, "Your fingertips hum.", default);

    static void Sails(Site own)
    {
        own.Tube(timber, new(0, 0, -.1f), new(0, 0, .1f), .16f, sides: 12);
        for (int i = 0; i < 8; i++)
        {
            var arm = own.Turned(roll: i * 45);
            arm.Rod(timber, default, new(0, Radius, 0), .05f);
            arm.At(.11f, Radius * .62f, 0).Turned(yaw: 24).Box(canvas, default, new(.34f, Radius * .66f, .015f));
        }
    }

    static void Bars(Site own)
    {
        const float half = Wide / 2 - .03f, high = Tall;
        foreach (float y in (float[])[.04f, high])
            for (int side = 0; side < 4; side++) own.Turned(side * 90).Rod(Stuffs.Iron, new(-half, y, half), new(half, y, half), .06f);
        for (int side = 0; side < 4; side++)
            for (int i = -3; i < 3; i++) own.Turned(side * 90).Rod(Stuffs.Iron, new(i * half / 3, 0, half), new(i * half / 3, high, half), .035f);
        own.Rod(Stuffs.Iron, new(-half, high, -half), new(half, high, half), .05f).Rod(Stuffs.Iron, new(half, high, -half), new(-half, high, half), .05f);
    }

    bool IsSomebodyBelow => Physics.TouchesBox(cage.Position - new Vector3(0, wound / 2, 0), new(Wide / 2, wound / 2, Wide / 2), cage.Rotation,
        1 << GameLayers.Characters | 1 << GameLayers.Hunters, triggers: false);

    protected override void OnStart() => Hang();

    void Hang() => rope.LocalScale = new(1, Beam - Tall - wound, 1);

    /// <summary>Once for each sail that the gust has met.</summary>
    public void Catch() => speed = MathF.Min(speed + EachSail, Fastest);

    protected override void OnFrame()
    {
        speed = Maths.MoveTowards(speed, 0, Slows * Time.FrameTime);
        heard.Volume = Maths.MoveTowards(heard.Volume, speed / Fastest, Time.FrameTime * 2);
        heard.Pitch = .7f + speed * .4f;
        if (speed > 0) wheel.LocalRotation *= Quaternion.Euler(0, 0, -speed * 360 * Time.FrameTime);
        float now = speed > 0 ? MathF.Min(wound + speed * Winds * Time.FrameTime, Highest) : Maths.MoveTowards(wound, 0, Sinks * Time.FrameTime);
        if (now == wound || now < wound && IsSomebodyBelow) return;

        cage.Position += new Vector3(0, now - wound, 0);
        wound = now;
        Hang();
    }
}
