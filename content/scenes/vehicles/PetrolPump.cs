namespace HollowHunt;

/// <summary>Fills the tank of whatever stands before it, for as long as it stands.</summary>
sealed class PetrolPump : Behaviour
{
    /// <summary>Seconds of driving that it gives in one, seconds in which its arm comes down, and metres a second at which a car stands.</summary>
    const float Gives = 24, Swings = .8f, Stands = .4f;

    const float High = 2.5f, Arm = 2.1f;

    static readonly Material
        red = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .09f, .06f), Shine = .5f, Wear = .4f },
        cream = new() { Surface = SurfaceKind.Metal, Color = new(.8f, .74f, .6f), Shine = .4f, Wear = .4f },
        apron = new() { Surface = SurfaceKind.Concrete, Color = new(.46f, .45f, .42f), Size = 1.2f, Wear = .7f },
        rubber = new() { Surface = SurfaceKind.Plain, Color = new(.05f, .05f, .05f), Shine = .3f };

    static readonly Sound
        flows = new("petrol flows", () => Wave.Noise(1, 83).Band(t => 620 + 60 * MathF.Sin(t * 25.1f), 1.4f).With(Wave.Tone(1, 94, Wave.Saw).Low(420), .6f)
            .Loud(-22).Samples),
        full = new("tank is full", () => Wave.Tone(.9f, 1180).Struck(.5f).With(Wave.Tone(.9f, 2360).Struck(.2f), .4f).Loud(-18).Samples);

    public QorvelVehicleConditionSystem stands;
    public Transform arm, hose;
    public WorldText gauge;
    public SoundSource heard;

    vehicleHUDManager taker;
    Quaternion ahead;
    float lowered, given;
    bool isStill;

    /// <summary>Ahead of it is the place for a car.</summary>
    public static void Put(Site at)
    {
        at.Box(apron, new(0, -.01f, 1.6f), new(9, .06f, 4.4f)).Block(apron, new(0, .08f, -.2f), new(2.4f, .2f, .9f));
        at.Block(red, new(0, .95f, -.2f), new(.8f, 1.6f, .5f), Ground.Metal).Box(cream, new(0, 1.45f, .06f), new(.62f, .4f, .03f))
            .Box(cream, new(0, 1.8f, -.2f), new(.9f, .12f, .6f)).Tube(Stuffs.Iron, new(0, 1.8f, -.2f), new(0, High, -.2f), .06f, sides: 10)
            .Ball(Stuffs.Glow(new Color(1.5f, 1.2f, .7f)), new(0, High + .3f, -.2f), new(.46f), 18)
            .Rod(cream, new(0, High, -.2f), new(0, High + .12f, -.2f), .2f);
        PetrolPump own = new()
        {
            gauge = new() { Text = "0", Size = .26f, Color = Look.Soot },
            heard = new() { Sound = flows, Loop = true, Volume = 0, PlayOnStart = true, NearDistance = 3, FarDistance = 25 },
        };
        own.stands = new()
        {
            conditionCheckEnabled = true, checkMaxSpeedToGetOn = true, maxSpeedToGetOn = Stands,
            eventOnConditionComplete = { { own.Serve, true } }, eventOnConditionNotComplete = { { own.Serve, false } },
        };
        own.arm = at.At(0, High - .1f, -.2f).Moving("Arm", static boom => boom.Rod(red, default, new(0, 0, Arm), .07f)).Transform;
        Site hangs = new();
        hangs.Rod(rubber, default, new(0, -1.15f, 0), .05f).Rod(Stuffs.Steel, new(0, -1.15f, 0), new(0, -1.4f, 0), .035f);
        SceneObject hose = new("Hose") { Position = new(0, 0, Arm), Parts = [.. hangs.Finish()] };
        own.arm.SceneObject.Add(hose);
        own.hose = hose.Transform;
        at.At(0, 1.45f, .09f).Put(new("Gauge") { Angles = new(0, 180, 0), Parts = [own.gauge] });
        at.Prepare(flows, full).Put(new("Petrol pump")
        {
            Position = new(0, 1, 1.8f), Parts = [new BoxCollider { IsTrigger = true, Size = new(6, 2, 3.4f) }, own, own.stands, own.heard]
        });
        own.ahead = own.arm.LocalRotation;
        own.Turn(0);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Body?.SceneObject.Get<vehicleHUDManager>() is not { vehicleUseFuel: true } car || car == taker) return;

        (taker, given) = (car, 0);
        stands.mainVehicleRigidbody = car.mainRigidbody;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (taker != null && other.Body == taker.mainRigidbody) taker = null;
    }

    void Serve(bool state) => isStill = state;

    protected override void OnFrame()
    {
        if (taker != null) stands.checkIfConditionComplete();
        bool wants = taker is { destroyed: false } && isStill && !taker.checkIfMaxFuel();
        Turn(Maths.MoveTowards(lowered, wants ? 1 : 0, Time.FrameTime / Swings));
        bool pours = wants && lowered >= 1;
        heard.Volume = Maths.MoveTowards(heard.Volume, pours ? 1 : 0, Time.FrameTime * 6);
        if (!pours) return;

        float amount = Gives * Time.FrameTime;
        taker.getFuel(amount);
        given += amount;
        gauge.Text = $"{given:0}";
        if (taker.checkIfMaxFuel()) Sounds.PlayAt(full, Transform.Position, nearDistance: 4, farDistance: 40);
    }

    void Turn(float down)
    {
        lowered = down;
        float up = Maths.Lerp(68, 0, Maths.SmoothStep(down));
        (arm.LocalRotation, hose.LocalRotation) = (ahead * Quaternion.Euler(-up, 0, 0), Quaternion.Euler(up, 0, 0));
    }
}
