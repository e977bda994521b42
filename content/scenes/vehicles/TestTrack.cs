namespace HollowHunt;

/// <summary>A track to get to know vehicles on: a ramp, kerbs, gravel, ice and a hill. The Yard leads here, and a gate leads back.</summary>
public static class TestTrack
{
    public static readonly SceneRecipe Recipe = new(Driving.Track, () => Build());

    /// <summary>Two straights so long, joined by bends round their ends.</summary>
    const float Straight = 120, Bend = 28;
    internal const float Road = 9;

    /// <summary>Between the middles of two vehicles that stand side by side.</summary>
    const float Apart = 3.2f;

    /// <summary>All that the track, its lake and its hedge lie on.</summary>
    internal static readonly Box Land = new(new(-102, 0, -90), new(214, 0, 210));

    static readonly Vector3 lake = new(96, 0, Straight / 2), runway = new(-26, 0, 60);

    static readonly Box Pond = new(new(16, -3, 38), new(40, 0, 74));

    static readonly Material
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.34f, .42f, .2f), Wear = .5f },
        asphalt = new() { Surface = SurfaceKind.Concrete, Color = new(.23f, .23f, .24f), Size = .6f, Wear = .6f },
        white = new() { Surface = SurfaceKind.Concrete, Color = new(.78f, .77f, .72f), Wear = .5f },
        red = new() { Surface = SurfaceKind.Concrete, Color = new(.62f, .13f, .1f), Wear = .4f },
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.7f, .6f, .44f), Size = .5f },
        gravel = new() { Surface = SurfaceKind.Earth, Color = new(.62f, .54f, .42f), Size = .7f },
        ice = new() { Surface = SurfaceKind.Snow, Color = new(.62f, .78f, .88f), Shine = .9f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f) },
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .29f, .15f), Size = 1.5f };

    static readonly PhysicsMaterial slippery = new() { Friction = .08f }, loose = new() { Friction = .32f }, meadow = new() { Friction = .42f };

    /// <param name="race">With others on the track, and everything that can be driven beside it.</param>
    internal static IEnumerable<SceneObject> Build(bool race = false)
    {
        Site site = new(square: 64);
        Ring(site);
        Straights(site);
        Within(site);
        Trees(site);
        Waterside.Build(site.At(lake).Turned(90));
        SceneObject[] cab = race ? [] : [.. Cab.Put(site, new(Bend + 10, 0, Straight / 2), 105, (new(-13, 0, 5), 90), (new(90, 0, Straight / 2 - 8), 180)),
            .. Watchman.Put(new(8, 0, 52), new(9, 0, 84), new(28, 0, 92), new(46, 0, 82), new(46, 0, 44), new(28, 0, 20))];
        Airstrip.Build(site.At(runway));
        Passage.Put(site.At(-12, 0, -14).Turned(-90), "Yard");
        Stop.Put(site.At(-7, 0, -15).Turned(180), "Test Track");
        if (!race)
        {
            site.Put(Map());
            PetrolPump.Put(site.At(9.4f, 0, 8).Turned(-90));
        }
        site.Prepare(Beds.Breeze);

        var player = PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All);
        player.Transform.SetLocalPose(race ? new(-12, 0, -4) : new(-3.3f, 0, -9.1f), Quaternion.Euler(0, 90, 0));
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        SceneObject[] place = [.. site.Finish()];
        foreach (var surface in place.SelectMany(part => part.GetAllBelow<footStepSurfaceSystem>()))
            surface.SceneObject.Add(ImpactSurfaces.Of(surface.surfaceName switch
            {
                nameof(Ground.Wood) => Stuffing.Wood, nameof(Ground.Grass) or nameof(Ground.Gravel) => Stuffing.Earth, _ => Stuffing.Concrete,
            }));
        foreach (var (ground, holds) in new[] { (Ground.Snow, slippery), (Ground.Gravel, loose), (Ground.Grass, meadow) })
            foreach (var collider in place.Where(part => part.Name == $"Ground of {ground}").SelectMany(part => part.GetAllBelow<Collider>()))
                collider.Material = holds;

        return
        [
            .. place, player, .. cab, .. Stage.Day(0), .. race ? [] : Company(),
            // the heaviest stands nearest
            .. Vehicles.On(Berth.Road).OrderByDescending(static made => made.Get<Body>().Mass).Select(Parked),
            .. Vehicles.On(Berth.Airstrip).Select(static (plane, i) => Airstrip.Park(plane, runway, i)),
            .. Waterside.Moored(lake, 90), .. race ? Race.Field() : [],
            .. Enumerable.Range(0, 6).Select(static i => Box(i)),
            .. Enumerable.Range(0, 3).Select(static i => new SceneObject("Place of a can")
            {
                Position = new(6.5f, .02f, 22 + i * 70), Angles = new(0, i * 50, 0), Parts = [new Restocked { template = PetrolCan.Lying(120) }]
            }),
            new("Echo") { new Surroundings { Echo = .04f, Seconds = .5f } },
            new("Factions") { Factions.Make() }, new("Surfaces") { ImpactSurfaces.Manager() }, Controls.Manager(Capability.All),
            GameInSlots.Of(player, "Test Track"),
        ];

        SceneObject Parked(SceneObject vehicle, int i)
        {
            if (race) vehicle.Transform.SetPose(new(-9, .1f, i * 3.4f), Quaternion.Euler(0, 60, 0));
            else vehicle.Transform.Position = new(-1.5f + i * Apart, .1f, -9);
            // only here are there cans
            if (!race && vehicle.Get<vehicleHUDManager>() is { vehicleName: "Estate" } hub) Joined.AddTank(hub, 300);
            return vehicle;
        }

        // something to drive through
        static SceneObject Box(int i)
        {
            var box = Crate.Thing.MakeLoose();
            box.Transform.Position = new(2 * Bend + (i < 3 ? i - 1 : i < 5 ? i - 3.5f : 0) * .75f, .4f + (i < 3 ? 0 : i < 5 ? 1 : 2) * .75f, 100);
            return box;
        }
    }

    /// <summary>To mark on it where somebody should drive.</summary>
    static SceneObject Map()
    {
        Chart chart = new();
        var ground = chart.Floor(chart.Building("Test Track"), "Ground floor", 0);
        chart.Room(ground, "Within the track", Chart.Sage, true, Along(Road / 2));
        chart.Room(ground, "Test Track", Chart.Stone, true, Along(-Road / 2));
        Vector3 shore = new(0, 0, Waterside.Wide / 2), across = new(Waterside.Far, 0, 0);
        chart.Room(ground, "Lake", Chart.Sky, true, Around(lake - shore, lake + shore + across));
        chart.Room(ground, "Meadow", Chart.Sand, true, Around(Land.Min, Land.Max));
        var map = chart.Finish();
        map.Add(new Landmarks());
        return map;

        static IEnumerable<Vector2> Along(float side)
        {
            const int corners = 48;
            for (int i = corners - 1; i >= 0; i--)
            {
                var (place, right) = At(i * Length / corners);
                var edge = place + right * side;
                yield return new(edge.X, edge.Z);
            }
        }

        static Vector2[] Around(Vector3 near, Vector3 far) => [new(near.X, near.Z), new(far.X, near.Z), new(far.X, far.Z), new(near.X, far.Z)];
    }

    /// <summary>Somebody to drive with, out of the way of whatever taxis by.</summary>
    static IEnumerable<SceneObject> Company() =>
    [
        new("Ground") { Position = Land.Center, Parts = [new NavSurface { Walker = new() { Step = .27f }, BakedLayers = GameLayers.Built }] },
        Companion.Make("Milo", Followers.Milo, Axe.Thing.Name, new(-4.4f, 0, -14.4f), 20, "Short Hair", "Full Beard", "Pullover", "Jeans", "Work Boots")
    ];

    /// <summary>Once round, in metres.</summary>
    internal const float Length = 2 * (Straight + MathF.PI * Bend);

    /// <summary>Where the middle of the road is after so many metres, and its right side.</summary>
    public static (Vector3 Place, Vector3 Right) At(float way)
    {
        const float half = Straight + MathF.PI * Bend;
        way = Maths.Repeat(way, 2 * half);
        bool back = way >= half;
        if (back) way -= half;
        float angle = MathF.Max(way - Straight, 0) / Bend;
        Vector3 at = new(Bend - Bend * MathF.Cos(angle), 0, MathF.Min(way, Straight) + Bend * MathF.Sin(angle)),
            right = new(MathF.Cos(angle), 0, -MathF.Sin(angle));
        return back ? (new(2 * Bend - at.X, 0, Straight - at.Z), -right) : (at, right);
    }

    static void Ring(Site site)
    {
        const float step = 6, up = .012f;
        // all round the pond and the lake
        float begins = Land.Min.Z, ends = Land.Max.Z, across = lake.X + Waterside.Far, side1 = lake.Z - Waterside.Wide / 2, side2 = lake.Z + Waterside.Wide / 2;
        foreach (var (left, right, near, far) in ((float, float, float, float)[])[(Land.Min.X, Pond.Min.X, begins, ends), (Pond.Max.X, lake.X, begins, ends),
            (Pond.Min.X, Pond.Max.X, begins, Pond.Min.Z), (Pond.Min.X, Pond.Max.X, Pond.Max.Z, ends),
            (lake.X, across, begins, side1), (lake.X, across, side2, ends), (across, Land.Max.X, begins, ends)])
            site.Block(grass, new((left + right) / 2, -1.5f, (near + far) / 2), new(right - left, 3, far - near), Ground.Grass);
        int pieces = (int)(Length / step);
        for (int i = 0; i < pieces; i++)
        {
            var (from, right) = At(i * Length / pieces);
            var (to, toRight) = At((i + 1) * Length / pieces);
            Strip(asphalt, -Road / 2, Road / 2, up);
            foreach (int side in (int[])[-1, 1])
                Strip(i % 2 == 0 ? white : red, side < 0 ? -Road / 2 - .7f : Road / 2, side < 0 ? -Road / 2 : Road / 2 + .7f, up * 1.5f);
            // what it drives on holds better than the meadow around
            var middle = (from + to) / 2;
            var ahead = to - from;
            var spot = site.At(middle).Turned(MathF.Atan2(ahead.X, ahead.Z) * Maths.Degrees);
            spot.Solid(new(0, up - .25f, 0), new(Road + 1.4f, .5f, ahead.Length() + .8f));

            void Strip(Material material, float left, float far, float height)
            {
                Vector3 lift = new(0, height, 0);
                site.Quad(material, from + right * left + lift, to + toRight * left + lift, to + toRight * far + lift, from + right * far + lift);
            }
        }
        Parking(site);
    }

    /// <summary>Where one gets in, as wide as the row of what stands there.</summary>
    static void Parking(Site site)
    {
        const float from = -10, up = .012f;
        float wide = Apart * Vehicles.All.Count(static vehicle => vehicle.Berth == Berth.Road) - from;
        site.At(from + wide / 2, up, -9).Box(asphalt, new(0, -.05f, 0), new(wide, .1f, 14)).Solid(new(0, -.25f, 0), new(wide, .5f, 14));
    }

    /// <summary>Inside the ring: a pond with a beach, a wall to drive into, and people who get over everything.</summary>
    static void Within(Site site)
    {
        const float deep = 1.7f, beach = 14, level = -.3f;
        var (middle, size) = (Pond.Center, Pond.Size);
        float slope = MathF.Atan2(deep, beach), length = MathF.Sqrt(deep * deep + beach * beach);
        site.At(middle.X, 0, Pond.Min.Z).Turned(0, slope * Maths.Degrees).Block(sand, new(0, -.5f, length / 2), new(size.X, 1, length), Ground.Gravel);
        site.Block(sand, new(middle.X, -deep - .5f, Pond.Min.Z + (beach + size.Z) / 2), new(size.X, 1, size.Z - beach), Ground.Gravel);
        site.Prepare(Beds.Deep).Put(new("Water")
        {
            Position = new(middle.X, level, middle.Z), Layer = GameLayers.Water,
            Parts = [new Water { Size = new(size.X, deep, size.Z), WaveHeight = .04f, SoundWithin = Beds.Deep }, new waterVolume(),
                new BoxCollider { IsTrigger = true, Center = new(0, -deep / 2, 0), Size = new(size.X, deep, size.Z) }],
        });

        site.Block(white, new(14, .7f, 28), new(7, 1.4f, 1)).Box(red, new(14, 1.1f, 27.47f), new(7, .3f, .06f));
        for (int i = 0; i < 3; i++) site.Put(StandIn.Make(i == 1 ? MrLong.Creature : Survivor.Creature, new(-9 - i * .8f, 0, 20 + i * 5)));
    }

    static void Straights(Site site)
    {
        // kerbs, one side at a time and then both; a ramp, beside which one can pass
        for (int i = 0; i < 5; i++) site.Block(white, new(i % 2 * 2.2f - 1.1f, .05f, 22 + i * 4), new(1.6f, .12f, .6f));
        site.At(-1.5f, -.35f, 74).Turned(pitch: -11).Block(planks, new(0, .05f, 0), new(4.2f, .5f, 9), Ground.Wood);

        // a hill across the whole road
        var far = site.At(2 * Bend, 0, 0);
        far.At(0, -.75f, 74).Turned(pitch: 12).Block(asphalt, new(0, 0, 0), new(Road + 2, 5, 26), Ground.Concrete);
        far.Block(asphalt, new(0, 1.018f, 56), new(Road + 2, 6.76f, 11.8f));
        far.At(0, -.75f, 38).Turned(pitch: -12).Block(asphalt, new(0, 0, 0), new(Road + 2, 5, 26), Ground.Concrete);

        // gravel on the outside of the first bend, ice on the second one
        Patch(Straight + 8, Straight + MathF.PI * Bend - 22, gravel, Ground.Gravel, 0, Road / 2 + 5);
        const float half = Straight + MathF.PI * Bend;
        Patch(half + Straight + 18, half + Straight + MathF.PI * Bend - 30, ice, Ground.Snow, -Road / 2, Road / 2 - 2.5f);

        void Patch(float from, float to, Material material, Ground underfoot, float right, float left)
        {
            for (float way = from; way < to; way += 3)
            {
                var (at, side) = At(way);
                var (next, _) = At(way + 3);
                var ahead = next - at;
                site.At((at + next) / 2).Turned(MathF.Atan2(ahead.X, ahead.Z) * Maths.Degrees)
                    .Block(material, new(-(left + right) / 2, -.225f, 0), new(left - right, .5f, 3.6f), underfoot);
            }
        }
    }

    static void Trees(Site site)
    {
        for (int i = 0; i < 90; i++)
        {
            float angle = i * MathF.Tau / 90, x = Bend + MathF.Sin(angle) * site.Luck(62, 84, i),
                z = Straight / 2 + MathF.Cos(angle) * site.Luck(112, 132, i + 200);
            // nobody lands in a wood, and the shore is open
            if (MathF.Abs(x - runway.X) > Airstrip.Clear && (x < lake.X - 14 || MathF.Abs(z - lake.Z) > Waterside.Wide / 2 + 2))
                site.At(x, 0, z).Fir(needles, site.Luck(8, 15, i + 400), far: true);
        }
        foreach (float z in (float[])[90, 104]) site.At(Bend, 0, z).Fir(needles, 9, far: true);

        // a hedge around it all, over which only those get who fly
        foreach (int side in (int[])[-1, 1])
        {
            Hedge(new(side < 0 ? Bend - 100 : Land.Max.X - 10, 0, Straight / 2), new(3, 3, 290));
            // open where planes come in, low and slow
            float z = Straight / 2 + side * 143.5f, left = Bend - 98.5f, right = Land.Max.X - 11.5f,
                from = runway.X - Airstrip.Clear, to = runway.X + Airstrip.Clear;
            Hedge(new((left + from) / 2, 0, z), new(from - left, 3, 3));
            Hedge(new((to + right) / 2, 0, z), new(right - to, 3, 3));
        }

        void Hedge(Vector3 at, Vector3 size) => site.Block(needles, at + new Vector3(0, size.Y / 2, 0), size);
    }
}
