namespace HollowHunt;

/// <summary>A machine with nobody at its wheel, which cuts a field row by row. For whoever stands in its light it stops, and calls the others.</summary>
public sealed class Harvester : Behaviour
{
    /// <summary>Metres a second, degrees a second in which it turns, and metres to each side that it cuts.</summary>
    const float Speed = 2.7f, Turns = 75, Wide = 2.1f;

    /// <summary>Metres from its middle to its reel, and seconds from one call to the next.</summary>
    const float Reel = 3.3f, Again = 12;

    static readonly Material
        paint = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .1f, .06f), SecondColor = new(.25f, .12f, .08f), Shine = .5f, Wear = .7f },
        cream = new() { Surface = SurfaceKind.Metal, Color = new(.72f, .6f, .42f), Shine = .4f, Wear = .7f },
        tyre = new() { Color = new(.07f, .06f, .055f), Shine = .2f }, pane = Stuffs.Glow(new(.16f, .075f, .03f)), lit = Stuffs.Glow(new(6, 4.4f, 2.6f));

    static readonly Sound works = new("harvester", () => Motors.Firing(5, _ => 21, 120, .07f, .3f)
        .With(Wave.Noise(5, 9).Band(1300, .8f).Shape(t => .55f + .45f * MathF.Sin(t * 13.8f)), .45f)
        .With(Treads.Creak(4.6f, 13, 900, 5), .35f).Seamless(.4f).Loud(-18).Samples);

    /// <summary>Where it turns, in the order in which it gets there.</summary>
    public Vector3[] way;
    public Transform reel;

    Light[] lamps;
    SunflowerField field;
    playerController player;
    int next;
    float callsAgain;

    public bool Waits { get; private set; }
    public bool IsDone => next >= way.Length;

    /// <param name="way">Measured from the middle of the place.</param>
    public static void On(Site site, params Vector3[] way)
    {
        Harvester all = new() { way = way };
        var body = site.At(way[0]).Moving("Harvester", Build, all, new Body { IsKinematic = true },
            new BoxCollider { Center = new(0, 1.5f, -.3f), Size = new(2.6f, 2.8f, 5) }, new BoxCollider { Center = new(0, .7f, 3), Size = new(4, 1.2f, 1) });
        body.Layer = GameLayers.Vehicles;
        body.Transform.LocalRotation = Quaternion.Look(way[1] - way[0]);
        SceneObject turning = new("Reel") { Position = new(0, .95f, Reel), Parts = [new Turning { Speed = new(110, 0, 0) }] };
        Site own = new();
        Blades(own);
        turning.Add(own.Finish());
        body.Add(turning);
        foreach (int side in (int[])[-1, 1])
            body.Add(new SceneObject("Lamp")
            {
                Position = new(side * .95f, 2.45f, 1.95f), Angles = new(11, side * 5, 0), Parts =
                [
                    new Light { Kind = LightKind.Spot, Color = new(1, .8f, .5f), Intensity = 46, Range = 26, Angle = 52, InnerAngle = 20, Haze = .0016f,
                        CastsShadows = side > 0 }
                ]
            });
        body.Add(new SceneObject("Chaff")
        {
            Position = new(0, 2.7f, -2.7f), Angles = new(-30, 180, 0), Parts =
            [
                new Particles
                {
                    Material = new(Shader.LitTransparent), Area = new(.7f, .2f, .2f), Rate = 95, Most = 360, Life = 3, Speed = 3.4f, Angle = 26, Size = .05f,
                        EndSize = .04f,
                    Gravity = .16f, Drag = 1.1f, Whirl = .9f, Color = new(1, .72f, .34f, .9f), EndColor = new(1, .66f, .3f, 0)
                }
            ]
        });
        body.Add(new SoundSource { Sound = works, Volume = 1, NearDistance = 6, FarDistance = 70, Loop = true, PlayOnStart = true,
            Group = SoundGroup.Ambience });
        site.Prepare(works, Motors.Horn);
    }

    static void Build(Site at)
    {
        at.Box(paint, new(0, 1.75f, -.9f), new(2.3f, 1.5f, 3.4f)).Box(cream, new(0, 2.6f, -1.3f), new(2.1f, .3f, 2.4f))
            .Box(paint, new(0, 1.05f, .9f), new(1.7f, .7f, 1.4f))
            .Box(cream, new(0, 1.75f, -.9f), new(2.34f, .14f, 3.42f));
        // a cab, and a seat that nobody has got up from
        at.Box(pane, new(0, 2.75f, 1.15f), new(1.42f, 1.2f, 1.3f)).Box(paint, new(0, 3.42f, 1.15f), new(1.7f, .14f, 1.65f));
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Rod(paint, new(x * .72f, 2.1f, 1.15f + z * .66f), new(x * .72f, 3.4f, 1.15f + z * .66f), .08f);
        at.Box(Stuffs.Dark, new(0, 2.5f, 1.84f), new(.5f, .7f, .03f)).Ball(Stuffs.Dark, new(0, 2.98f, 1.83f), new(.3f, .1f, .04f), 8);
        at.Tube(Stuffs.Iron, new(.8f, 2.5f, -.2f), new(.8f, 3.9f, -.2f), .08f, sides: 8).Tube(paint, new(-.9f, 2.6f, -1.2f), new(-2.5f, 3.7f, -1.6f), .17f,
            sides: 9);
        foreach (int side in (int[])[-1, 1])
        {
            at.Tube(tyre, new(side * 1.15f, .85f, .75f), new(side * 1.65f, .85f, .75f), .85f, sides: 20).Tube(cream, new(side * 1.6f, .85f, .75f),
                new(side * 1.67f, .85f, .75f), .42f, sides: 14);
            at.Tube(tyre, new(side * .9f, .5f, -2.2f), new(side * 1.25f, .5f, -2.2f), .5f, sides: 16);
            at.Tube(Stuffs.Iron, new(side * .95f, 2.45f, 1.7f), new(side * .95f, 2.45f, 1.9f), .17f, sides: 12)
                .Tube(lit, new(side * .95f, 2.45f, 1.9f), new(side * .95f, 2.45f, 1.915f), .145f, sides: 12);
        }
        // the mouth
        at.Box(paint, new(0, .62f, 2.45f), new(4.1f, .9f, .14f)).Box(Stuffs.Iron, new(0, .16f, 3), new(4.1f, .08f, 1.1f));
        at.Tube(Stuffs.Steel, new(-1.95f, .45f, 2.75f), new(1.95f, .45f, 2.75f), .2f, sides: 10);
        foreach (int side in (int[])[-1, 1]) at.Box(paint, new(side * 2.05f, .6f, 3.05f), new(.09f, .95f, 1.5f));
        for (int i = 0; i < 17; i++) at.Tube(Stuffs.Steel, new(i * .25f - 2, .17f, 3.5f), new(i * .25f - 2, .15f, 3.95f), .045f, .008f, 5);
        at.Rod(paint, new(-.7f, 1.1f, 1.2f), new(-.7f, .7f, 2.5f), .3f).Rod(paint, new(.7f, 1.1f, 1.2f), new(.7f, .7f, 2.5f), .3f);
    }

    static void Blades(Site at)
    {
        const float radius = .62f;
        at.Tube(Stuffs.Iron, new(-1.95f, 0, 0), new(1.95f, 0, 0), .06f, sides: 7);
        for (int i = 0; i < 6; i++)
        {
            var bar = at.Turned(pitch: i * 60);
            bar.Box(cream, new(0, radius, 0), new(3.9f, .11f, .035f));
            for (int tooth = 0; tooth < 14; tooth++) bar.Rod(Stuffs.Steel, new(tooth * .29f - 1.9f, radius, 0), new(tooth * .29f - 1.9f, radius + .2f, .05f),
                .02f);
            foreach (float x in (float[])[-1.9f, 0, 1.9f]) bar.Rod(Stuffs.Iron, new(x, 0, 0), new(x, radius, 0), .04f);
        }
    }

    protected override void OnStart()
    {
        field = Scenes.Find<SunflowerField>();
        lamps = [.. SceneObject.GetAllBelow<Light>()];
        next = 1;
    }

    protected override void OnPhysicsStep()
    {
        if (IsDone) return;

        Waits = Sees();
        if (Waits)
        {
            Call();
            return;
        }

        var here = Transform.Position;
        var to = (way[next] - here).WithY(0);
        if (to.Length() < .3f)
        {
            if (++next >= way.Length) End();
            return;
        }

        var ahead = Transform.Forward;
        float off = Vector3.Angle(ahead, to), step = Time.PhysicsStep;
        Transform.Rotation = Quaternion.RotateTowards(Transform.Rotation, Quaternion.Look(to), Turns * step);
        here += to.Normalized * (MathF.Min(to.Length(), Speed * step * (off > 20 ? .35f : 1)));
        // it rolls over what the ground does
        float ground = Physics.Ray(here.WithY(8), Vector3.Down, out var hit, 20, 1, triggers: false) ? hit.Point.Y : here.Y;
        Transform.Position = here.WithY(here.Y + (ground - here.Y) * MathF.Min(1, step * 3));
        Mow();
    }

    void Call()
    {
        if (Time.Now < callsAgain) return;

        callsAgain = Time.Now + Again;
        Sounds.PlayAt(Motors.Horn, Transform.Position + Vector3.UnitY * 2, 1, .55f, 8, 80);
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && hunter.Get<findObjectivesSystem>() is { } mind && !mind.isOnSpotted()) mind.Call(player.Transform.Position);
    }

    void Mow()
    {
        if (field == null) return;

        for (float x = -Wide; x <= Wide; x += Wide)
            if (field.At(Transform.ToWorldPoint(new(x * .6f, 0, Reel - .6f))) is { IsCut: false } crop) crop.Cut();
    }

    /// <summary>Somebody stands close before its mouth.</summary>
    bool Sees()
    {
        player = playerController.Played;
        return player != null && Transform.ToLocalPoint(player.Transform.Position) is { Z: > 2 and < 9, X: > -2.6f and < 2.6f, Y: < 2 and > -2 };
    }

    void End()
    {
        foreach (var lamp in lamps) lamp.Enabled = false;
        Get<SoundSource>().Stop();
        foreach (var chaff in SceneObject.GetAllBelow<Particles>()) chaff.Enabled = false;
        foreach (var part in SceneObject.GetAllBelow<Turning>()) part.Enabled = false;
        Sounds.PlayAt(Motors.Dies, Transform.Position, 1, .6f, 6, 60);
    }
}
