namespace HollowHunt;

/// <summary>Whoever drives up to it drives on it, and all round it.</summary>
sealed class SmallPlanet : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Small planet", static () => Yard.Build(new SmallPlanet(), new Driving(), new WallWalking(), new Guide()));

    /// <summary>Metres: nobody touches it from the ground, and whoever jumps below it falls up.</summary>
    const float Radius = 8, Above = 3.5f, Draws = 1.5f;

    /// <summary>Metres from its middle from which on it draws what drives: on the ground that is a few steps ahead of where the kart stands.</summary>
    const float DrawsVehicles = 14;

    static readonly Material
        moss = new() { Surface = SurfaceKind.Grass, Color = new(.46f, .62f, .34f), Wear = .4f },
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.16f, .28f, .16f), Size = 1.5f };

    public override string Name => "Small planet";
    public override string Hint => "Drive up to the planet, and round it";

    public override Corner Corner => new(20, 26, static at =>
    {
        var kart = Salvaged.Lasting(Kart.MakeForPlanets);
        kart.Transform.SetPose(new(0, .1f, 3.2f), Quaternion.Identity);
        at.Put(kart);
        Planet(at.At(0, Above + Radius, 16));
    });

    static void Planet(Site at)
    {
        at.Ball(moss, default, new(Radius * 2), 48);
        at.Put(new("Planet")
        {
            Tag = "sphere", Parts = [new SphereCollider { Radius = Radius }, new footStepSurfaceSystem { surfaceName = nameof(Ground.Grass) }]
        });
        Site On(float ahead, float aside) => at.Turned(0, ahead, aside).At(0, Radius - .03f, 0);
        // a road once round it, between lights
        for (int i = 0; i < 24; i++)
            foreach (int side in (int[])[-1, 1]) On(i * 15, side * 14).Box(Stuffs.Glow(Lamps.Flame * 3), new(0, .04f, 0), new(.12f, .1f, .3f));
        foreach (var (ahead, aside, high) in ((float, float, float)[])[(20, 44, 5.4f), (75, -40, 4.8f), (130, 52, 6), (215, 40, 5.2f), (260, -50, 5.8f),
            (340, -56, 5)]) On(ahead, aside).Fir(needles, high);
        On(0, 27).Turned(-90).Bench(Stuffs.Oak);

        at.Gravity(new SphereCollider { IsTrigger = true, Radius = Radius + Draws }, new()
        {
            changeGravityDirectionActive = true, preservePlayerVelocity = false, useCenterPoint = true, useCenterPointOnCharacters = true,
            useWithAnyRigidbody = true, useCenterPointForRigidbodies = true,
        });
        at.Put(new("Zone for vehicles")
        {
            new SphereCollider { IsTrigger = true, Radius = DrawsVehicles },
            new setGravity { useWithVehicles = true, useCenterPoint = true, dropObjectIfGabbed = false },
            new setGravity { useWithVehicles = true, typeOfTrigger = setGravity.triggerType.exit, setRegularGravity = true, dropObjectIfGabbed = false },
        });
    }
}
