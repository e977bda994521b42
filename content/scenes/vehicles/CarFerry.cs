namespace HollowHunt;

/// <summary>Takes cars and people across the water: whoever comes aboard, and whoever calls it from the other shore.</summary>
/// <remarks>A ramp is down only at the shore where it lies. Whoever stays aboard on arrival isn't taken back.</remarks>
public sealed class CarFerry : waypointPlatform
{
    /// <summary>Metres: half the deck, its height above the shore, and how far from the water's edge it lies.</summary>
    const float Half = 5.2f, High = .3f, Ramp = 1.8f, Slip = 5, Lies = Slip + Ramp + Half - .3f;

    const float Fastest = 6, Lane = 2.3f, Side = 3.5f;

    /// <summary>Seconds from when all stand on the deck to when it sets out, and from when the last has left it to when it takes others.</summary>
    const float Patience = 1.6f;

    static readonly Material
        hull = new() { Surface = SurfaceKind.Plates, Color = new(.16f, .27f, .3f), SecondColor = new(.3f, .16f, .09f), Metal = .2f, Wear = .7f },
        deck = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .35f, .27f), Wear = .8f },
        cream = new() { Surface = SurfaceKind.Planks, Color = new(.8f, .74f, .6f), Size = .5f, Wear = .5f },
        ochre = new() { Surface = SurfaceKind.Metal, Color = new(.82f, .52f, .1f), Wear = .6f };

    readonly Transform[] ramps = new Transform[2];
    /// <summary>0 upright, 1 on the shore.</summary>
    readonly float[] lowered = new float[2];
    readonly SoundSource engine = new()
    {
        Sound = Motors.Six, Loop = true, PlayOnStart = true, Volume = 0, NearDistance = 4, FarDistance = 60, Group = SoundGroup.Ambience
    };

    [Kept] bool underWay, hasArrived;
    float waited;
    int? calledTo;
    int from;

    /// <summary>Where it lies, or lay last: 0 is the shore from which it was built.</summary>
    int Shore => movingForward ? 0 : 1;

    /// <summary>The spot is on the shore and looks out over the water, at whose other side the land is as high.</summary>
    internal static void Put(Site shore, float far)
    {
        CarFerry ferry = new() { platformActive = false };
        foreach (var (side, i) in new[] { (shore, 0), (shore.At(0, 0, far).Turned(180), 1) })
        {
            side.Block(Stuffs.Stone, new(0, -.96f, Slip / 2 - .5f), new(Lane * 2 + 1, 2, Slip + 1));
            foreach (int hand in (int[])[-1, 1])
                side.Tube(Stuffs.Bark, new(hand * 3.1f, -2, Slip), new(hand * 3.1f, 1.1f, Slip), .16f, .14f)
                    .Solid(new(hand * 3.1f, 0, Slip), new(.3f, 2.2f, .3f), Ground.Wood);
            side.At(3.2f, 0, .5f).Box(Stuffs.Oak, new(0, .65f, .06f), new(.16f, 1.3f, .08f)).At(0, 1.2f, 0).PushButton("Ferry", "Call",
                new(1.4f, .9f, .3f), new() { objectToCallFunctions = { { ferry.Call, i } } });
            ferry.wayPoints.Add(shore.Put(new("Landing") { Position = new(0, 0, i == 0 ? Lies : far - Lies) }).Transform);
        }
        var whole = shore.Prepare(Motors.Six).At(0, 0, Lies).Moving("Ferry", Hull, ferry, ferry.engine,
            new BoxCollider { IsTrigger = true, Center = new(0, High + 1.3f, 0), Size = new(Lane * 2, 2.6f, Half * 2) });
        for (int i = 0; i < 2; i++)
        {
            Site own = new();
            own.Block(hull, new(0, -.05f, Ramp / 2), new(Lane * 2, .1f, Ramp), Ground.Metal);
            foreach (int hand in (int[])[-1, 1]) own.Box(ochre, new(hand * (Lane - .12f), 0, Ramp / 2), new(.2f, .02f, Ramp));
            SceneObject ramp = new("Ramp") { Position = new(0, High, i == 0 ? -Half : Half) };
            ramp.Add(own.Finish());
            whole.Add(ramp);
            ferry.ramps[i] = ramp.Transform;
            ferry.Turn(i, i == 0 ? 1 : 0);
        }
    }

    static void Hull(Site own)
    {
        own.Block(deck, new(0, High - .1f, 0), new(Lane * 2, .2f, Half * 2), Ground.Wood);
        own.Box(hull, new(0, -.35f, 0), new(Lane * 2, .9f, Half * 2 - .6f));
        foreach (int hand in (int[])[-1, 1])
        {
            float middle = hand * (Lane + Side) / 2;
            own.Block(hull, new(middle, -.1f, 0), new(Side - Lane, 1.4f, Half * 2 - 1), Ground.Metal)
                .Box(ochre, new(hand * (Lane + .06f), .62f, 0), new(.14f, .08f, Half * 2 - 1));
            own.At(hand * (Lane + .1f), .6f, 0).Turned(90).Railing(cream, Half * 2 - 1.2f, .8f);
            foreach (int end in (int[])[-1, 1]) own.Tube(Stuffs.Dark, new(hand * Side, .1f, end * 3), new(hand * (Side + .2f), .1f, end * 3), .4f, sides: 14);
        }
        // where the ferryman would stand
        var cabin = own.At((Lane + Side) / 2 + .1f, .6f, 0);
        cabin.Block(cream, new(0, .55f, 0), new(.9f, 1.1f, 1.8f), Ground.Wood).Box(Stuffs.Mirror, new(0, 1.4f, 0), new(.8f, .6f, 1.7f))
            .Box(ochre, new(0, 1.78f, 0), new(1.15f, .12f, 2.1f)).Tube(Stuffs.Iron, new(0, 1.8f, .6f), new(0, 3, .6f), .09f)
            .Tube(Stuffs.Iron, new(0, 1.8f, -.5f), new(0, 3.3f, -.5f), .03f).Ball(Stuffs.Glow(new(1.5f, .95f, .4f)), new(0, 3.35f, -.5f), new(.2f));
        foreach (int end in (int[])[-1, 1])
            foreach (int side in (int[])[-1, 1]) cabin.Rod(cream, new(side * .42f, 1.1f, end * .87f), new(side * .42f, 1.75f, end * .87f), .07f);
    }

    /// <param name="shore">From which somebody calls; it comes once nobody is aboard.</param>
    public void Call(int shore) => calledTo = shore;

    protected override void OnStart()
    {
        base.OnStart();
        if (underWay) SetOut();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (wayPoints.Count < 2) return;

        float toShore = wayPoints.Min(place => Vector3.Distance(place.Position, Transform.Position));
        movementSpeed = MathF.Min(.3f + toShore * .7f, Fastest);
        engine.Volume = Maths.MoveTowards(engine.Volume, underWay ? .7f : 0, Time.FrameTime * .7f);
        engine.Pitch = .7f + .5f * movementSpeed / Fastest;
        for (int i = 0; i < 2; i++)
            Turn(i, Maths.MoveTowards(lowered[i], !underWay && i == Shore ? 1 : 0, Time.FrameTime / 1.4f));

        if (underWay) Arrive();
        else Wait();
    }

    void Turn(int ramp, float down)
    {
        lowered[ramp] = down;
        ramps[ramp].LocalRotation = Quaternion.Euler(Maths.Lerp(-62, 8, down), ramp == 0 ? 180 : 0, 0);
    }

    void Wait()
    {
        if (calledTo == Shore) calledTo = null;
        bool isTaken = SceneObject.GetBelow<playerController>() != null,
            sails = isTaken ? !hasArrived && Inside.All(StandsOnDeck) : hasArrived || calledTo != null;
        waited = sails ? waited + Time.FrameTime : 0;
        if (waited < Patience) return;

        waited = 0;
        if (!isTaken && hasArrived) hasArrived = false;
        else SetOut();
    }

    void SetOut()
    {
        underWay = platformActive = true;
        from = Shore;
        checkMovementCoroutine(true);
    }

    void Arrive()
    {
        if (Shore == from) return;

        underWay = platformActive = false;
        hasArrived = true;
    }

    bool StandsOnDeck(SceneObject who)
    {
        var vehicle = who.Get<vehicleHUDManager>();
        // at the other end it may lean on the ramp that is up
        float toShore = Transform.ToLocalPoint(who.Transform.Position).Z * (Shore == 0 ? -1 : 1);
        return toShore + (vehicle?.halfSize.Z ?? 0) < Half + .3f
            && (vehicle == null || vehicle.currentVehicleVelocity().Length() < .5f);
    }
}
