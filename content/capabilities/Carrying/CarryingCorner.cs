/*
 * Builds the place where carrying is tried out. Build readies the sounds and gives each station a
 * site of its own: crates beside a platform, a wall whose slots take painted stones, a machine
 * that hands out balls, and a pyramid of tins. The stations run by themselves afterwards through
 * the parts and events tied here: a stone in its slot lights a lamp, and a button makes the
 * machine spawn a ball. Carryable makes the loose things fit to be taken, with one hand's reach or
 * in both arms.
 */
namespace HollowHunt;

/// <summary>Crates to stack, a wall with slots for painted stones, and tins to throw balls at.</summary>
static class CarryingCorner
{
    static readonly Vector3 crate = new(.52f, .42f, .68f), stone = new(.34f);

    static readonly Material
        plaster = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .42f, .36f), SecondColor = new(.34f, .3f, .27f), Size = 1.5f, Wear = .4f },
        painted = new()
        {
            Surface = SurfaceKind.Metal, Color = new(.16f, .27f, .25f), SecondColor = new(.2f, .13f, .09f), Metal = .2f, Shine = .35f, Wear = .5f
        },
        rubber = new() { Surface = SurfaceKind.Plain, Color = new(.72f, .2f, .1f), Shine = .3f, Wear = .3f };

    /// <summary>Of a ball.</summary>
    const float Radius = .11f;

    static readonly PhysicsMaterial bounces = new() { Bounce = .6f, Friction = .6f };

    /// <summary>
    /// The name is more than a label: slot and stone find each other by it. The width of the wall
    /// and the number of slots follow from the length of this list.
    /// </summary>
    static readonly (string Name, Color Paint)[] stones = [("Sun", new(.85f, .55f, .1f)), ("Sea", new(.12f, .4f, .62f)), ("Blood", new(.62f, .1f, .1f))];

    static readonly Sound heavy = Blows.Soft("stone", 70, .8f), soft = Blows.Soft("ball", 190, .5f);

    public static void Build(Site at)
    {
        at.Prepare(heavy, soft, Crate.Thing.Sounds.Hit, Beans.Thing.Sounds.Hit);
        Crates(at.At(-5.5f, 0, 5));
        Slots(at.At(0, 0, 9));
        Machine(at.At(3.1f, 0, 3.4f));
        Tins(at.At(6, 0, 12));
        Gantry.Put(at.At(-5.8f, 0, 13.4f));
        at.Put(Helpful.Gloves(new(-3, .03f, 3), 30));
    }

    static void Crates(Site at)
    {
        at.Block(Stuffs.Oak, new(0, .05f, 4), new(2.4f, .1f, 1.6f), Ground.Wood);
        (float X, float Y, float Z, float Turn)[] lie = [(-1, 0, 0, 12), (.2f, 0, .3f, -20), (1.4f, 0, -.2f, 74), (-.9f, 1, 0, 20), (-.4f, 0, 1.5f, 5),
            (.9f, 0, 1.6f, 40), (.8f, 1, 1.6f, 30)];
        // Row counts the crates below. The lowest have their middle at .42 * .5 + .01 = .22, those
        // on top at .64, so that they start just touching and the stack doesn't burst apart.
        foreach (var (x, row, z, turn) in lie)
            at.At(x, crate.Y * (row + .5f) + .01f, z).Turned(turn).Put(Crate.Thing.MakeLoose().TakesBothHands(crate, Crate.Thing.Sounds.Hit));
    }

    /// <summary>Each takes the stone that is painted like it; a lamp tells that it is right.</summary>
    static void Slots(Site at)
    {
        const float apart = 1.3f, high = 1.15f, thick = .5f;
        // Half an opening is .17 + .03 = .2, which leaves a stone 3 centimetres on every side.
        // Three stones make the wall 3 * 1.3 + .4 = 4.3 wide.
        float half = stone.X / 2 + .03f, wide = apart * stones.Length + .4f, top = 2.3f;
        // The wall is pieced together around the holes: one block from the floor to .95, one from
        // 1.35 to 2.3, and the band between them is closed by the back and the piers below.
        at.Block(plaster, new(0, (high - half) / 2, thick / 2), new(wide, high - half, thick))
            .Block(plaster, new(0, (high + half + top) / 2, thick / 2), new(wide, top - high - half, thick));
        // The back of the holes, from .42 to .5 deep, so that a stone can't be pushed through.
        at.Block(plaster, new(0, high, thick - .04f), new(wide, half * 2, .08f));
        float edge = -wide / 2;
        // One pier more than there are holes. Edge is where the last hole ended, next where the
        // coming one begins: -2.15 to -1.5, -1.1 to -.2, .2 to 1.1, and at last 1.5 to the end of
        // the wall at 2.15.
        for (int i = 0; i <= stones.Length; i++)
        {
            float next = i == stones.Length ? wide / 2 : (i - (stones.Length - 1) / 2f) * apart - half;
            at.Block(plaster, new((edge + next) / 2, high, thick / 2 - .04f), new(next - edge, half * 2, thick - .08f));
            edge = next + half * 2;
        }

        // Slots stand at x -1.3, 0 and 1.3, by the same formula as the holes above; change both or
        // neither. The stones lie one place on, at .1, 1.2 and -1, so none waits before its own
        // slot.
        for (int i = 0; i < stones.Length; i++)
        {
            var (name, paint) = stones[i];
            var slot = at.At((i - (stones.Length - 1) / 2f) * apart, high, 0);
            Material paintedStone = new() { Surface = SurfaceKind.Concrete, Color = paint, Size = 2, Wear = .3f };
            slot.Box(paintedStone, new(0, half + .05f, -.015f), new(half * 2 + .16f, .06f, .03f))
                .Box(paintedStone, new(0, -half - .05f, -.015f), new(half * 2 + .16f, .06f, .03f));
            foreach (int side in (int[])[-1, 1]) slot.Box(paintedStone, new(side * (half + .05f), 0, -.015f), new(.06f, half * 2 + .04f, .03f));

            var lamp =
                slot.Put(new("Lamp " + name) { Position = new(0, .62f, -.25f), Parts = [new Light { Color = paint * 1.4f, Intensity = 3.5f, Range = 4 }] });
            lamp.Active = false;
            // Where the stone comes to rest: its middle is .19 deep, so it reaches from .02 to .36
            // and sits just behind the face of the wall, clear of the back.
            SceneObject place = new("Place") { Position = new(0, 0, thick / 2 - .06f) };
            // The trigger reaches .65 out in front of the wall, so a stone is noticed while it is
            // still in somebody's arms. The lamp waits for the stone to arrive, as
            // waitToObjectPlacedToCallEvent is set.
            slot.Put(new("Slot " + name)
            {
                Parts =
                [
                    new BoxCollider { IsTrigger = true, Center = new(0, 0, -.2f), Size = new(.5f, .7f, .9f) }, place,
                    new SoundSource { NearDistance = 2, FarDistance = 20 },
                    new putObjectSystem
                    {
                        objectNameToPlace = name, placeToPutObject = place.Transform, placeObjectPositionSpeed = 1.6f, waitToObjectPlacedToCallEvent = true,
                        objectPlacedEvent = { { Light, lamp } }, objectRemovedEvent = { { Darken, lamp } },
                        useSoundEffectOnObjectPlaced = true, soundEffectOnObjectPlaced = heavy,
                    },
                ],
            });
            // the stones lie about in another order
            var loose = at.Loose(paintedStone, new((i + 1) % stones.Length * 1.1f - 1, stone.Y / 2, -2.6f + i * .3f), stone, 16);
            // Has to bear the same name as the slot, or the slot won't know it.
            loose.TakesBothHands(stone, heavy).Add(new objectToPlaceSystem { objectName = name });
        }
    }

    internal static void Light(SceneObject lamp) => lamp.Active = true;
    internal static void Darken(SceneObject lamp) => lamp.Active = false;

    /// <summary>Gives a ball to whoever presses its button, a dozen in all.</summary>
    static void Machine(Site at)
    {
        const float high = .95f;
        at.Block(painted, new(0, high / 2, .2f), new(.9f, high, .6f), Ground.Metal).Block(painted, new(0, 1.35f, .38f), new(.9f, .8f, .24f), Ground.Metal);
        // Rails at the sides and, below, one in front make a tray of the counter, so that a ball
        // stays there until it is taken.
        foreach (int side in (int[])[-1, 1]) at.Block(Stuffs.Steel, new(side * .42f, high + .04f, .06f), new(.06f, .08f, .34f), Ground.Metal);
        at.Block(Stuffs.Steel, new(0, high + .04f, -.08f), new(.9f, .08f, .05f), Ground.Metal);
        // a basket shows what is in it
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 2; i++)
                at.Rod(Stuffs.Steel, new(side * .43f, 1.82f + i * .12f, .28f), new(side * .43f, 1.82f + i * .12f, .48f), .015f)
                    .Rod(Stuffs.Steel, new(-.43f, 1.82f + i * .12f, .38f + side * .1f), new(.43f, 1.82f + i * .12f, .38f + side * .1f), .015f);
        // For show: these four are built into the machine and don't grow fewer as balls are given
        // out. The text below them tells the number.
        for (int i = 0; i < 4; i++) at.Ball(rubber, new((i - 1.5f) * .215f, 1.86f, .38f), new(Radius * 2), 16);
        at.Box(Stuffs.Dark, new(0, 1.45f, .255f), new(.42f, .3f, .02f));
        WorldText left = new() { Text = "", Size = .24f, Color = Look.Ember };
        SceneObject chute = new("Chute") { Position = new(0, 0, -.02f) };
        BoxCollider button = new() { IsTrigger = true, Size = new(1.2f, 1.6f, 1.2f) };
        // Machine and device need each other, so the device is made first and gets its function
        // after the machine exists.
        electronicDevice device = new() { useOnlyForTrigger = true };
        objectDistributorSystem machine = new()
        {
            objectToSpawn = Ball(), positionToSpawn = chute.Transform, useSpawnLimit = true, spawnLimit = 12, useUnitsText = true, unitsText = left,
            mainCollider = button, electronicDeviceManager = device,
        };
        device.functionToUseDevice = new() { machine.spawnObject };
        // Set at 1.15 high, so that a ball leaves the chute a little above the tray and drops into
        // it.
        at.Put(new("Ball machine")
        {
            Position = new(0, high + .2f, .08f), Parts = [new BoxCollider { IsTrigger = true, Size = new(.9f, .5f, .5f) }, machine, chute]
        });
        at.Put(new("Button")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, Usable.High, .1f), Parts = [button, device, Usable.Prompt("Ball", "Take", "Take")]
        });
        at.Put(new("Left") { Position = new(0, 1.45f, .24f), Parts = [left] });
    }

    static SceneObject Ball()
    {
        SceneObject ball = new("Ball")
        {
            Parts = [new Body { Mass = .6f, Smooth = true, AngularDrag = .6f }, new SphereCollider { Radius = Radius, Material = bounces },
                new MeshRenderer { Mesh = new MeshBuilder().Ball(default, new(Radius * 2)).Build("Ball"), Material = rubber }],
        };
        // Needs the Body from above, whose mass sets the speed: .6 kilograms fly at 20 / (1 + .6 *
        // .13), about 18.6 metres a second, when thrown as hard as it gets.
        return ball.CanBeTaken(soft);
    }

    static void Tins(Site at)
    {
        const float high = .9f;
        // Measured from the tin's own shape, so the pyramid still fits if the tin changes.
        Box tin = Beans.Thing.Solid[0];
        at.Block(Stuffs.Oak, new(0, high - .04f, 0), new(2.4f, .08f, .4f), Ground.Wood);
        foreach (int side in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(side * 1.05f, high / 2 - .04f, 0), new(.1f, high - .08f, .34f));
        // Rows of 4, 3, 2 and 1, ten tins in all. Taking half of 3 - row centres each row, so a
        // tin stands over the gap between two. The 6 millimetres added per row keep them from
        // starting inside one another, which would topple the pile at once.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 4 - row; i++)
                at.At((i - (3 - row) / 2f) * (tin.Size.X + .02f), high + tin.Size.Y * (row + .5f) + .006f * (row + 1), 0).Turned(i * 50 + row * 20)
                    .Put(Beans.Thing.MakeLoose().CanBeTaken(Beans.Thing.Sounds.Hit));
    }
}
