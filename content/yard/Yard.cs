namespace HollowHunt;

/// <summary>An open place by a lake where everything that characters can do is tried out: an avenue with a corner for each exhibit.</summary>
public static class Yard
{
    public static readonly SceneRecipe Recipe = new("Yard", () => Build());

    const float HalfAvenue = Corner.HalfAvenue;

    /// <summary>Metres from the middle of the square by the lake to its edges, and from the middle of the avenue to the end of the woods.</summary>
    internal const float Square = 11, Woods = 62;

    /// <summary>Between two corners, and how far the land goes to all sides of what is used.</summary>
    const float Between = 3, Around = 70;

    static readonly Material
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.34f, .42f, .2f), Wear = .5f },
        gravel = new() { Surface = SurfaceKind.Earth, Color = new(.62f, .54f, .42f), Size = .7f },
        paving = new() { Surface = SurfaceKind.Bricks, Color = new(.6f, .55f, .48f), SecondColor = new(.4f, .38f, .33f), Size = 1.5f, Wear = .5f },
        board = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .27f, .16f) },
        hills = new() { Surface = SurfaceKind.Hedge, Color = new(.24f, .31f, .2f), Size = 9 },
        haze = new() { Color = new(.3f, .36f, .42f), Shine = .3f },
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .29f, .15f), Size = 1.5f };

    /// <summary>With everybody and everything, or with a few exhibits alone.</summary>
    public static IEnumerable<SceneObject> Build(params Exhibit[] exhibits) => Build(Survivor.Creature, exhibits);

    /// <summary>For whoever has come to play the first of them, and stands before it.</summary>
    public static IEnumerable<SceneObject> Game(params Exhibit[] exhibits)
    {
        SceneObject[] all = [.. Build(exhibits)];
        var corner = all.SelectMany(static part => part.GetAllBelow<CornerMark>()).First(mark => mark.exhibit == exhibits[0]).Transform;
        Array.Find(all, static part => part.Name == "Player").Transform.SetLocalPose(corner.ToWorldPoint(CornerMark.Arrival), corner.Rotation);
        return all;
    }

    /// <summary>For somebody else to play in.</summary>
    public static IEnumerable<SceneObject> Build(Creature who, params Exhibit[] exhibits)
    {
        if (exhibits.Length == 0) exhibits = Exhibit.All;
        int corners = exhibits.Count(static one => one.Corner is not null);
        Capability[] capabilities = [.. Capability.With(exhibits.OfType<Capability>()).Select(one => one.Among(corners))];

        // he takes as long as a quarter of the place
        var arriving = Background.Run(() => PlayerTemplate.Make(who, fromBehind: true, capabilities: capabilities));
        Site site = new(square: 64);
        List<Box> taken = [];
        float end = Corners(site, exhibits, taken);
        Meadow(site, end, taken);
        SquareByTheLake(site);
        Lake.Build(site.At(0, 0, -Square), Around);
        Beyond(site, end);

        site.Prepare(Beds.Night);

        var player = arriving.GetAwaiter().GetResult();
        player.Transform.SetLocalPose(new(0, 0, -6), Quaternion.Identity);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        var factions = Factions.Make();
        SceneObject[] place = [.. site.Finish()];
        // whatever has a sound underfoot is hit as what it sounds like
        foreach (var surface in place.SelectMany(part => part.GetAllBelow<footStepSurfaceSystem>()))
            surface.SceneObject.Add(ImpactSurfaces.Of(surface.surfaceName switch
            {
                nameof(Ground.Wood) => Stuffing.Wood, nameof(Ground.Metal) => Stuffing.Metal, nameof(Ground.Grass) or nameof(Ground.Gravel) => Stuffing.Earth,
                _ => Stuffing.Concrete,
            }));
        return
        [
            .. place, player, .. Resting(place),
            new("Air")
            {
                new Atmosphere
                {
                    SkyTop = new(.2f, .33f, .52f), SkyHorizon = new(.86f, .62f, .42f), Clouds = .45f, FogColor = new(.66f, .56f, .47f), FogDensity = .0035f,
                    AmbientAbove = new(.36f, .42f, .52f), AmbientAround = new(.36f, .34f, .34f), AmbientBelow = new(.2f, .18f, .15f),
                },
            },
            new("Sun")
            {
                Angles = new(24, -52, 0),
                Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .78f, .52f), Intensity = 1.5f, CastsShadows = true }]
            },
            new("Sounds")
            {
                new SoundSource { Sound = Beds.Night, Loop = true, PlayOnStart = true, Spatial = 0, Group = SoundGroup.Ambience },
                new Surroundings { Echo = .04f, Seconds = .5f }
            },
            new("Ground")
            {
                Position = new(0, 0, end / 2),
                Parts = [new NavSurface { Walker = new() { Step = .27f }, BakedLayers = GameLayers.Built, Range = MathF.Max(end / 2, Woods) + Square }]
            },
            new("Factions") { factions }, new("Surfaces") { ImpactSurfaces.Manager() }, Controls.Manager(capabilities),
            GameInSlots.Of(player, "Yard"),
        ];
    }

    /// <summary>Whoever is far from the player rests, unless there is a mark on him that leads there.</summary>
    static IEnumerable<SceneObject> Resting(SceneObject[] place) =>
    [
        new("Rest") { new enableOrDisableObjectsOnDistanceSystem { maxDistanceObjectEnabledOnScreen = 70, maxDistanceObjectEnableOutOfScreen = 30 } },
        .. place.SelectMany(part => part.GetAllBelow<playerController>())
            .Where(body => body.GetBelow<mapObjectInformation>() == null).Select(body => new SceneObject("Rest of " + body.Name)
        {
            new enableOrDisableObjectOnDistanceManager { mainTransform = body.Transform }
        })
    ];

    /// <summary>Nobody stays dead in the Yard.</summary>
    public static void Revive(SceneObject character)
    {
        var life = character.Get<health>();
        (life.resurrectAfterDelayEnabled, life.resurrectDelay) = (true, 3.5f);
        life.eventToResurrectAfterDelay = new() { character.Get<ragdollActivator>().setcheckToGetUpState };
    }

    /// <summary>Whoever defeats somebody here has learnt something by it.</summary>
    public static void Reward(SceneObject character)
    {
        objectExperienceSystem reward = new() { experienceAmount = 5 };
        character.Add(reward);
        var life = character.Get<health>();
        life.useEventWithAttackerOnDeath = true;
        life.eventWithAttackerOnDeath.Add(reward.sendExperienceToAttacker);
    }

    /// <summary>Sets the corners along both sides of the avenue, each time where it is shorter. Answers how long it is.</summary>
    static float Corners(Site site, Exhibit[] exhibits, List<Box> taken)
    {
        float[] ends = [Between, Between];
        Dictionary<string, Site> spots = [];
        foreach (var exhibit in exhibits)
        {
            if (exhibit.Corner is not { } corner) continue;

            int side = ends[0] <= ends[1] ? 0 : 1;
            var spot = site.At(side == 0 ? -HalfAvenue : HalfAvenue, 0, ends[side] + corner.Width / 2).Turned(side == 0 ? -90 : 90);
            ends[side] += corner.Width + Between;

            float half = corner.Width / 2;
            Lay(spot, half, half + Between, 0, Around);
            Lay(spot, -half, half, corner.Depth, MathF.Max(Around, corner.Depth));
            if (!corner.HasOwnGround) spot.Block(gravel, new(0, -.5f, corner.Depth / 2), new(corner.Width, 1, corner.Depth), Ground.Grass);
            Sign(spot.At(half * (side == 0 ? -1 : 1), 0, .4f), exhibit.Name);
            spot.Put(new(exhibit.Name) { new CornerMark { exhibit = exhibit, corner = corner } });
            taken.Add(Box.Around([spot.ToWorld(new(-half - 4, -1, 0)), spot.ToWorld(new(half + 4, 1, corner.Depth + 4))]));
            corner.Build(spot);
            spots[exhibit.Name] = spot;
        }
        float end = MathF.Max(ends[0], ends[1]);
        for (int side = 0; side < 2; side++)
            Lay(site.At(side == 0 ? -HalfAvenue : HalfAvenue, 0, ends[side]).Turned(side == 0 ? -90 : 90), 0, end - ends[side] + Around, 0, Around);
        foreach (var exhibit in exhibits) exhibit.BuildElsewhere(site, end, spots);
        return end;
    }

    /// <summary>Grass, so far to the north and so far from the avenue.</summary>
    static void Lay(Site spot, float from, float to, float near, float far)
    {
        if (far <= near || to <= from) return;

        // north is to the left of a spot on the right side
        bool isRight = spot.Ahead.X > 0;
        float middle = (from + to) / 2 * (isRight ? -1 : 1);
        spot.Block(grass, new(middle, -.5f, (near + far) / 2), new(to - from, 1, far - near), Ground.Grass);
    }

    /// <summary>Can be read from both ends of the avenue.</summary>
    static void Sign(Site at, string name)
    {
        at.Tube(Stuffs.Oak, default, new(0, 2.9f, 0), .07f, .06f, 8).Solid(new(0, 1.4f, 0), new(.14f, 2.8f, .14f), Ground.Wood);
        // in other languages some are longer, and written smaller
        float width = MathF.Max(1.6f, name.Length * .15f + .3f);
        at.Box(board, new(0, 2.5f, -width / 2 - .1f), new(.06f, .46f, width)).Box(Stuffs.Iron, new(0, 2.78f, -width / 2), new(.03f, .03f, width + .1f));
        foreach (int side in (int[])[-1, 1])
            at.Put(new("Name")
            {
                Position = new(side * .036f, 2.5f, -width / 2 - .1f), Angles = new(0, -90 * side, 0),
                Parts = [new WorldText { Text = name, Size = .3f, Widest = width - .16f, Color = new(.97f, .9f, .75f) }]
            });
    }

    static void Meadow(Site site, float end, List<Box> taken)
    {
        const float verge = .3f, aside = Around + HalfAvenue - Square;
        foreach (int side in (int[])[-1, 1])
        {
            site.Block(grass, new(side * (Square + aside / 2), -.5f, (Between - Square) / 2), new(aside, 1, Between + Square), Ground.Grass);
            site.Block(grass, new(side * (HalfAvenue - verge / 2), -.5f, (end + Between) / 2), new(verge, 1, end - Between), Ground.Grass);
        }
        site.Block(grass, new(0, -.5f, end + Around / 2), new(HalfAvenue * 2, 1, Around), Ground.Grass);
        site.Block(gravel, new(0, -.5f, (end + Between) / 2), new((HalfAvenue - verge) * 2, 1, end - Between), Ground.Grass);
        // they glow, but the sun is still up
        for (float z = 6; z < end; z += 18)
            foreach (int side in (int[])[-1, 1]) site.At(side * (HalfAvenue - .4f), 0, z + (side > 0 ? 9 : 0)).Lantern(Lamps.Flame, strength: 0);

        // a wood all round, but for what is used
        int trees = (int)((end + 60) * .65f);
        for (int i = 0; i < trees; i++) Tree((i % 2 * 2 - 1) * site.Luck(34, Woods, i), (end + 60) * i / trees - 6);
        for (int i = 0; i < 24; i++) Tree((i - 11.5f) * 5, end + site.Luck(14, 34, i + 400));

        void Tree(float x, float z)
        {
            var spot = site.At(x, 0, z);
            if (!taken.Exists(box => box.Contains(spot.Origin))) spot.Fir(needles, spot.Luck(8, 15), far: true);
        }
    }

    /// <summary>For whoever flies: land, water and hills in the haze, where nobody gets to on foot.</summary>
    static void Beyond(Site site, float end)
    {
        const float far = 330, low = -1.02f;
        float aside = HalfAvenue + Around + far / 2, south = -Square - Around, north = end + Around;
        foreach (int side in (int[])[-1, 1]) site.Block(grass, new(side * aside, low, (north + south) / 2), new(far, 2, north - south), Ground.Grass);
        site.Block(grass, new(0, low, north + far / 2), new(2 * (aside + far / 2), 2, far), Ground.Grass);
        site.Box(haze, new(0, Lake.Level - 1, south - far / 2), new(2 * (aside + far / 2), 2, far));
        for (int i = 0; i < 26; i++)
        {
            // from shore to shore, with the highest to the north
            float along = i / 25f, turned = (along - .5f) * MathF.PI * 1.1f, high = site.Luck(14, 30, i + 700) + 16 * MathF.Sin(along * MathF.PI);
            Vector3 way = new(MathF.Sin(turned), 0, MathF.Cos(turned));
            site.Hill(hills, new Vector3(0, -high * .8f, end / 2) + way * new Vector3(HalfAvenue + Around + 125, 0, end / 2 + Around + 110),
                new(site.Luck(150, 210, i + 740), 3.2f * high, site.Luck(110, 150, i + 780)), 20, Lake.Level);
        }
    }

    static void SquareByTheLake(Site site)
    {
        site.Block(paving, new(0, -.5f, (Between - Square) / 2), new(Square * 2, 1, Between + Square), Ground.Grass);
        site.At(-7.5f, 0, -4).Turned(90).Bench(Stuffs.Oak);
        site.At(7.5f, 0, -4).Turned(-90).Bench(Stuffs.Oak);
        foreach (int side in (int[])[-1, 1]) site.At(side * 9, 0, 0).Urn().At(0, 0, -9).Urn();
    }
}
