namespace HollowHunt;

/// <summary>Room to use powers in: targets and loose things, a gorge with beams over it, and behind it a rock to walk up.</summary>
static class TestingGround
{
    public const float Width = 30, Depth = 52;

    /// <summary>Where the gorge begins and ends, and how deep it is.</summary>
    public const float Near = 20, Far = 31, Deep = 6;

    /// <summary>Metres over the ground at which the beams hang.</summary>
    public const float Beams = 9;

    const float Half = Width / 2, Ramp = 2.6f;

    static readonly Material
        earth = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .42f, .32f), Size = .7f, Wear = .4f },
        rock = new() { Surface = SurfaceKind.Concrete, Color = new(.4f, .38f, .36f), Size = 2.5f, Wear = .9f },
        slate = new() { Surface = SurfaceKind.Bricks, Color = new(.33f, .35f, .4f), SecondColor = new(.24f, .25f, .3f), Size = 1.4f, Wear = .6f };

    public static void Build(Site at)
    {
        Gorge(at);
        Range(at);
        Things(at);
        Rock(at.At(5.5f, 0, 41));
        at.Put(Boots.Lying(new(5.5f, .02f, 33.5f)));
        RunUp.Zone(at.At(5.5f, 0, 41), new(7, 8, 8));
        foreach (float x in (float[])[-4, 4]) Hooking.Point(at.At(x, Beams - .35f, Near + 2.5f));
        BeyondTheGorge(at);
        WindWheel.Put(at.At(-3.4f, 0, 7));
        Trials.Build(at);
    }

    static void Gorge(Site at)
    {
        at.Block(earth, new(0, -Deep / 2 - .5f, Near / 2), new(Width, Deep + 1, Near), Ground.Gravel)
            .Block(earth, new(0, -Deep / 2 - .5f, (Far + Depth) / 2), new(Width, Deep + 1, Depth - Far), Ground.Gravel)
            .Block(rock, new(0, -Deep - .5f, (Near + Far) / 2), new(Width, 1, Far - Near));
        foreach (int side in (int[])[-1, 1])
            at.Block(rock, new(side * (Half - .4f), -Deep / 2 - .5f, (Near + Far) / 2), new(.8f, Deep + 1, Far - Near));

        // whoever falls in walks out along the near side
        float length = Width - 2, slope = MathF.Atan2(Deep, length) * Maths.Degrees;
        at.At(0, -Deep / 2, Near + Ramp / 2).Turned(roll: slope).Block(rock, new(0, -.5f, 0), new(MathF.Sqrt(length * length + Deep * Deep), 1, Ramp));

        // gates to swing from
        foreach (float z in (float[])[Near + 2.5f, Far - 2.5f])
        {
            at.Rod(Stuffs.Iron, new(-9, Beams, z), new(9, Beams, z), .3f).Solid(new(0, Beams, z), new(18, .3f, .3f), Ground.Metal);
            foreach (int side in (int[])[-1, 1])
                at.Rod(Stuffs.Iron, new(side * 9, -Deep, z), new(side * 9, Beams, z), .34f)
                    .Solid(new(side * 9, (Beams - Deep) / 2, z), new(.34f, Beams + Deep, .34f), Ground.Metal);
        }
    }

    static void Range(Site at)
    {
        for (int i = 0; i < 4; i++) ShootingRange.Target(at.At(-12 + i * 1.9f, 0, 8 + i * 2.6f));
        foreach (var one in (SceneObject[])[StandIn.Make(Survivor.Creature, new(-2, 0, 12)), StandIn.Make(Pip.Creature, new(3.5f, 0, 10)),
            StandIn.Make(MrLong.Creature, new(1.5f, 0, 15), new(-2, 0, 0), new(2, 0, 0))])
        {
            Siphon.Fill(one.Get<playerComponentsManager>(), 40);
            Cuttable.Give(one);
            at.Put(one);
        }

        // whoever steps into the circle has an opponent
        const float right = 12.6f, near = 3.4f, far = 17.5f;
        at.Turned(180).Put(Adept.Make(Survivor.Creature, new(-right, 0, -far), new(0, 0, far - near)));
        at.Tube(Stuffs.Glow(new Color(.35f, .6f, 1) * 1.4f), new(right, .004f, near), new(right, .012f, near), 1.8f, sides: 40)
            .Tube(earth, new(right, .006f, near), new(right, .016f, near), 1.7f, sides: 40);
    }

    static void Things(Site at)
    {
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 4 - row; i++)
                at.Loose(Stuffs.Crate, new(7 + i * .62f + row * .31f, .3f + row * .6f, 13), new(.6f), 8);
        for (int i = 0; i < 5; i++) at.Loose(Stuffs.Stone, new(5.5f + i * 1.1f, .2f, 8.5f + i % 2 * .8f), new(.4f, .4f, .5f), 30);
        at.Loose(Stuffs.Rust, new(9.6f, .7f, 17.4f), new(1.6f, 1.4f, 1.6f), 220);
        for (int i = 0; i < 3; i++) at.Put(Helpful.Touched(Tonic.Thing, new energyPickup(), 40, "Your fingertips hum.", new(-9 + i * 2, .08f, 16)));
    }

    /// <summary>Smooth at its foot and at its head, so that boots that hold on to walls lead all the way over it.</summary>
    static void Rock(Site at)
    {
        const float wide = 7, high = 8, deep = 8, bend = 2;
        at.Block(slate, new(0, high / 2 - bend / 2, 0), new(wide, high - bend, deep))
            .Block(slate, new(0, high - bend / 2, 0), new(wide, bend, deep - bend * 2));
        const int parts = 8;
        for (int i = 0; i < parts; i++)
            foreach (int side in (int[])[-1, 1])
            {
                float angle = (i + .5f) * 90 / parts;
                var (sin, cos) = MathF.SinCos(angle / Maths.Degrees);
                const float step = bend * MathF.PI / 2 / parts * 1.06f;
                // over its edges, and up from the ground
                at.At(0, high - bend + sin * bend, side * (deep / 2 - bend + cos * bend)).Turned(pitch: side * (90 - angle))
                    .Block(slate, new(0, -.2f, 0), new(wide, .4f, step));
                at.At(0, bend - cos * bend, side * (deep / 2 + bend - sin * bend)).Turned(pitch: side * angle)
                    .Block(slate, new(0, -.2f, 0), new(wide, .4f, step));
            }
    }

    static void BeyondTheGorge(Site at)
    {
        // ledges to pull oneself up to, each behind the one before
        for (int i = 0; i < 3; i++)
        {
            float high = 3 + i * 3;
            at.Block(rock, new(-10, high / 2, 37 + i * 4.5f), new(6, high, 4.5f));
        }
        ShootingRange.Target(at.At(-10, 9, 46));

        // a roof to stand on from below
        const float roof = 5;
        at.Block(slate, new(-3.7f, roof + .2f, 42), new(5, .4f, 8));
        foreach (float x in (float[])[-6, -1.4f])
            foreach (float z in (float[])[38.2f, 45.8f])
                at.Rod(Stuffs.Iron, new(x, 0, z), new(x, roof, z), .2f).Solid(new(x, roof / 2, z), new(.2f, roof, .2f), Ground.Metal);
    }
}
