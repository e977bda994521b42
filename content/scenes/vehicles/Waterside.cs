/*
 * Builds an outdoor lake scene for trying out boats, a ferry and other vehicles. Scene makes a
 * Site, has Build lay shores, bed, water, island, jetty, buoys, wind and rail on it, adds meadows
 * and hedges round about, and calls Finish when everything has been laid. Build and Moored are
 * told by their caller where the shore is and work in its axes: x along the shore, z out over the
 * water, height 0 at the top of the beach. Anchor does its work later, on the buoys, during
 * physics steps.
 */
namespace HollowHunt;

/// <summary>A lake with a beach, a jetty, an island and a steady wind, for whatever floats. The Test Track lies beside it.</summary>
public static class Waterside
{
    public static readonly SceneRecipe Recipe = new("Waterside", Scene);

    /// <summary>Metres along the shore, and out to the other side.</summary>
    internal const float Wide = 170, Far = 96;

    /// <summary>
    /// Heights count from the top of the beach at 0, so both are negative, and Level has to stay
    /// above Deep. Beach is measured level, not along the slope.
    /// </summary>
    const float Level = -.35f, Deep = -2.9f, Beach = 17;

    /// <summary>Where the jetty ends.</summary>
    const float Jetty = 13;

    /// <summary>
    /// The island's foot reaches about 15 metres from here, so it takes up x -41 to -11 and z 43 to
    /// 73, inside the ring of buoys that Build sets out.
    /// </summary>
    static readonly Vector3 island = new(-26, 0, 58);

    static readonly Material
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.7f, .6f, .44f), Size = .5f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.45f, .36f, .27f), Wear = .7f },
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.34f, .42f, .2f), Wear = .5f },
        red = new() { Color = new(.75f, .1f, .06f), Shine = .5f },
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .29f, .15f), Size = 1.5f };

    static IEnumerable<SceneObject> Scene()
    {
        Site site = new(square: 64);
        Build(site);
        CarFerry.Put(site.At(-50, 0, 0), Far);
        site.Block(grass, new(0, -1.5f, -25), new(Wide, 3, 50), Ground.Grass).Block(grass, new(0, -1.5f, Far + 25), new(Wide, 3, 50), Ground.Grass);
        foreach (int side in (int[])[-1, 1])
        {
            // The side meadows run from z -50 to 146 and so fill the corners which the two above
            // leave open. The hedges stand 2 metres inside the outer edge, at x -133 and 133 and
            // at z -48 and 144, and meet at their ends.
            site.Block(grass, new(side * (Wide / 2 + 25), -1.5f, Far / 2), new(50, 3, Far + 100), Ground.Grass);
            site.Block(needles, new(side * (Wide / 2 + 48), 1.5f, Far / 2), new(3, 3, Far + 96));
            site.Block(needles, new(0, 1.5f, Far / 2 + side * (Far / 2 + 48)), new(Wide + 96, 3, 3));
        }
        site.Prepare(Beds.Breeze);
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All);
        player.Transform.SetLocalPose(new(0, 0, -4), Quaternion.Identity);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        // for the ferry
        var (car, bike) = (Salvaged.Lasting(Estate.Make), Salvaged.Lasting(Motorbike.Make));
        car.Transform.SetLocalPose(new(-43, .1f, -8), Quaternion.Identity);
        bike.Transform.SetLocalPose(new(5, .1f, -6), Quaternion.Euler(0, -90, 0));
        // Finish has to come after the last Block or Put on the site. Moored gets the zero point
        // and no turn, because the shore's axes are the world's here.
        return
        [
            .. site.Finish(), player, car, bike, .. Stage.Day(0), .. Moored(Vector3.Zero, 0),
            new("Factions") { Factions.Make() }, new("Surfaces") { ImpactSurfaces.Manager() }, Controls.Manager(Capability.All),
            GameInSlots.Of(player, "Waterside"),
        ];
    }

    /// <summary>The spot is on the shore, and looks out over the water.</summary>
    internal static void Build(Site shore)
    {
        // The beach drops 2.9 metres over 17, which makes about 9.7 degrees and a slab 17.25
        // metres long. Its top thus starts at height 0 and meets the bed exactly Beach metres out;
        // the water, at -.35, reaches the sand about 2 metres out.
        float slope = MathF.Atan2(-Deep, Beach), length = MathF.Sqrt(Deep * Deep + Beach * Beach);
        // all round, so that whoever swims and whatever floats gets ashore
        foreach (var (side, wide) in new[] { (shore, Wide), (shore.At(0, 0, Far).Turned(180), Wide),
            (shore.At(-Wide / 2, 0, Far / 2).Turned(90), Far), (shore.At(Wide / 2, 0, Far / 2).Turned(-90), Far) })
            side.Turned(pitch: slope * Maths.Degrees).Block(sand, new(0, -.5f, length / 2), new(wide, 1, length), Ground.Gravel);
        // Runs from z 17 to 96, so it goes on beneath the opposite beach, which comes down to the
        // same depth at z 79.
        shore.Block(sand, new(0, Deep - .5f, (Beach + Far) / 2), new(Wide, 1, Far - Beach), Ground.Gravel);
        Lake.Water(shore.At(0, Level, Far / 2 + .5f), new(Wide, Level - Deep, Far - 1), waves: .09f);
        Island(shore.At(island));

        // The deck reaches from z -.6, on land, to 12.4, and its top is at .16, the height at
        // which the lantern is set down. Its half width of 1.1 just clears the posts at 1.12.
        shore.Block(planks, new(0, .1f, Jetty / 2 - .6f), new(2.2f, .12f, Jetty), Ground.Wood);
        for (int i = 0; i < 5; i++)
            foreach (int side in (int[])[-1, 1])
                shore.Tube(Stuffs.Bark, new(side * 1.12f, Deep, i * 3), new(side * 1.12f, i == 4 ? 1 : .5f, i * 3), .1f, .09f, 8);
        shore.At(.7f, .16f, Jetty - 1.2f).Lantern(Lamps.Flame, 6, 10);
        // a course to sail round
        foreach (var (x, z) in ((float, float)[])[(34, 30), (52, 70), (4, 84), (-62, 74), (-60, 30)])
            Buoy(shore.Put(new("Buoy") { Position = new(x, Level, z) }));
        Wind(shore);
        Rail(shore);
    }

    /// <summary>What belongs to the shore, in the water or on the sand.</summary>
    internal static IEnumerable<SceneObject> Moored(Vector3 shore, float turn)
    {
        var way = Quaternion.Euler(0, turn, 0);
        int i = 0;
        foreach (var vehicle in Vehicles.On(Berth.Shore))
        {
            bool floats = vehicle.Get<boatController>() is not null;
            // Only vehicles without a boatController count i up, so the row on land has no gaps: x
            // is -6, then -10.5, then -15. Floating ones go beside the jetty, at z 9.
            Vector3 at = floats ? new(2.5f, Level - .2f, Jetty - 4) : new(-6 - 4.5f * i++, .15f, -1.5f);
            vehicle.Transform.SetPose(shore + way * at, way);
            yield return vehicle;
        }
    }

    /// <summary>A sandbank with a few firs, whose shores are as flat as the beach.</summary>
    static void Island(Site middle)
    {
        const float top = 5, foot = 15, high = .5f;
        // From .5 down to -2.9 over 10 metres gives about 19 degrees and a slab 10.6 metres long,
        // which ends on the lake's bed.
        float slope = MathF.Atan2(high - Deep, foot - top) * Maths.Degrees, length = MathF.Sqrt((high - Deep) * (high - Deep) + (foot - top) * (foot - top));
        // Eight slabs make a ring. At 15 metres out, a side of an octagon is 2 * 15 * tan(22.5°),
        // or 12.4 metres, so a width of 12.6 leaves no gaps; further in they overlap.
        for (int i = 0; i < 8; i++)
            middle.Turned(i * 45).At(0, high, top - .2f).Turned(pitch: slope).Block(sand, new(0, -.5f, length / 2), new(12.6f, 1, length), Ground.Gravel);
        // Two squares, one turned by 45 degrees, cover the top. The second lies 2 millimetres
        // lower, since two faces at the same height would flicker.
        for (int i = 0; i < 2; i++) middle.Turned(i * 45).Block(grass, new(0, high - .48f - i * .002f, 0), new(8.2f, 1, 8.2f), Ground.Grass);
        foreach (var (x, z, tall) in ((float, float, float)[])[(-1.5f, 1, 8), (2, 2, 6.5f), (1, -2.2f, 9)]) middle.At(x, high, z).Fir(needles, tall);
    }

    static void Buoy(SceneObject buoy)
    {
        var mesh = new MeshBuilder().Ball(Vector3.Zero, new(.9f)).Cylinder(Vector3.Zero, new(0, 1.4f, 0), .09f, .05f).Build("Buoy");
        buoy.Add(new MeshRenderer { Mesh = mesh, Material = red });
        buoy.Add(new SphereCollider { Radius = .45f });
        // The centre of mass lies below the middle of the ball, so a tilted buoy rights itself and
        // its staff points up again.
        buoy.Add(new Body { Mass = 60, CenterOfMass = new(0, -.3f, 0), Smooth = true });
        buoy.Add(new FloatingObject { density = .45f, dragInWater = 2, angularDragInWater = 3 });
        buoy.Add(new Anchor());
    }

    /// <summary>Blows along the shore.</summary>
    static void Wind(Site shore)
    {
        addForceToObjectSystem wind = new()
        {
            updateWindDirectionOnUpdate = true, checkPlayerEnabled = false, checkVehiclesEnabled = true, checkWindObjectStateEnabled = true,
            ignoreForcesOnVehicleIfWindActive = true, windForce = 6,
        };
        // The Gatekeeper tells the wind who enters and leaves the box, so the box decides what is
        // blown about. With its middle at 4 and a height of 9, it reaches from -.5, just below the
        // water's surface, to 8.5.
        shore.Put(new("Wind over the lake")
        {
            Position = new(0, 4, Far / 2), Angles = new(0, 60, 0),
            Parts = [wind, new BoxCollider { IsTrigger = true, Size = new(Wide, 9, Wide) },
                new Gatekeeper { eventOnEntered = { wind.addNewObject }, eventOnLeft = { wind.removeObject } }],
        });
    }

    /// <summary>Rises from the sand, leads out over the water and back, and throws off whoever rides it where the beach is wide.</summary>
    static void Rail(Site shore)
    {
        const int count = 46;
        const float gauge = .16f;
        hoverBoardWayPoints rail = new()
        {
            movementSpeed = 11, maxMovementSpeed = 1.7f, minMovementSpeed = .5f, forceAtEnd = 9, allowMovementOnBothDirections = true
        };
        SceneObject whole = new("Rail") { rail };
        Vector3 last = default;
        for (int i = 0; i <= count; i++)
        {
            // The last point, too, needs a next one to look at, so At is asked for one step past
            // the end.
            var (here, next) = (At(i), At(i + 1));
            var turn = Quaternion.Look(next - here);
            // The point itself stays unturned, and its child carries the direction of travel; the
            // rail gets the two as separate transforms.
            SceneObject mark = new("Way") { Angles = turn.Angles }, point = new($"{i + 1:000}") { Position = here, Parts = [mark] };
            whole.Add(point);
            // felt by the rail itself
            CapsuleCollider reach = new() { IsTrigger = true, Center = here + new Vector3(0, .2f, 0), Radius = .55f, Height = 1.3f };
            // Added to the object that holds the rail component, not to the point, so its centre
            // is given in the space of the whole rail.
            whole.Add(reach);
            rail.wayPoints.Add(new() { Name = point.Name, wayPoint = point.Transform, direction = mark.Transform, trigger = reach });
            var side = turn * new Vector3(gauge, 0, 0);
            if (i > 0)
                foreach (int s in (int[])[-1, 1]) shore.Tube(Stuffs.Steel, last + side * s, here + side * s, .035f, sides: 6);
            // Every fourth point, from the first on, gets a post from the depth of the bed to 4
            // centimetres below the line.
            if (i % 4 == 0) shore.Tube(Stuffs.Iron, here with { Y = Deep }, here - new Vector3(0, .04f, 0), .07f, .05f, 7);
            last = here;
        }
        shore.Put(whole);

        static Vector3 At(float i)
        {
            // Share goes from 0 to 1 along the rail. Halfway, at i = 23, the point is about (29,
            // 2.95, 31.5); the ends are near (16, .35, -2.5) and (60, .35, -2.5), both on land.
            // Share is held at 1 for the height alone, so that the extra step past the end does
            // not dip.
            float share = i / count, round = share * MathF.PI * 1.15f;
            return new(16 + 44 * share + 9 * MathF.Sin(share * MathF.Tau * 1.5f), .35f + 2.6f * MathF.Sin(MathF.Min(share, 1) * MathF.PI),
                34 * MathF.Sin(round * .87f) - 2.5f);
        }
    }

    /// <summary>Holds it where it was laid.</summary>
    sealed class Anchor : Behaviour
    {
        Vector3 lies;

        protected override void OnStart() => lies = Transform.Position;

        protected override void OnPhysicsStep()
        {
            // Pulls harder the further it has drifted: 2 metres off gives 6 m/s². Height is left
            // out, so floating and waves alone decide it. A sleeping body is left alone.
            if (Get<Body>() is { IsSleeping: false } body) body.AddForce((lies - Transform.Position).WithY(0) * 3, ForceMode.Acceleration);
        }
    }
}
