namespace HollowHunt;

/// <summary>A runway beside the Test Track, a hangar, a windsock, something to fire at, and fields that go on all round.</summary>
static class Airstrip
{
    /// <summary>Metres to either side in which nothing stands high.</summary>
    public const float Clear = 17;

    const float Half = 125, Wide = 11;

    static readonly Material
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.34f, .42f, .2f), Wear = .5f },
        asphalt = new() { Surface = SurfaceKind.Concrete, Color = new(.27f, .27f, .28f), Size = .6f, Wear = .5f },
        white = new() { Surface = SurfaceKind.Concrete, Color = new(.8f, .79f, .74f), Wear = .5f },
        red = new() { Surface = SurfaceKind.Cloth, Color = new(.75f, .16f, .06f) },
        tin = new() { Surface = SurfaceKind.Metal, Color = new(.42f, .45f, .46f), Shine = .4f, Wear = .6f },
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .29f, .15f), Size = 1.5f };

    /// <param name="at">The middle of the runway.</param>
    public static void Build(Site at)
    {
        const float up = .012f;
        at.Box(asphalt, new(0, up - .05f, 0), new(Wide, .1f, 2 * Half)).Solid(new(0, up - .25f, 0), new(Wide, .5f, 2 * Half));
        for (float z = -Half + 14; z < Half - 10; z += 12) at.Box(white, new(0, up - .04f, z), new(.35f, .1f, 5));
        foreach (int end in (int[])[-1, 1])
            for (int i = 0; i < 6; i++) at.Box(white, new((i - 2.5f) * 1.5f, up - .04f, end * (Half - 5)), new(.7f, .1f, 7));
        // where planes stand, and the way to the runway
        at.Box(asphalt, new(-14, up - .052f, -50), new(18, .1f, 62)).Solid(new(-14, up - .25f, -50), new(18, .5f, 62));

        Hangar(at.At(-31, 0, -50));
        Windsock(at.At(8.5f, 0, -24));
        Targets(at.At(-20, 0, 22));
        Fields(at);
        // on the way to the runway, beside who taxies there with guns
        Belts.Lie(at.At(-8, 0, -46), "Machine gun", 240);
        Belts.Lie(at.At(-8, 0, -50), "Rockets", 12);
        at.Put(new("Homeward") { new Homeward() });
    }

    /// <summary>In a row, with their noses to the runway; what has to roll stands on it.</summary>
    public static SceneObject Park(SceneObject plane, Vector3 middle, int i)
    {
        if (plane.Get<airCraftController>() is { settings.extraTakeOffForce: 0 })
        {
            plane.Transform.SetLocalPose(middle + new Vector3(0, .1f, -Half + 18), Quaternion.Identity);
            return plane;
        }
        plane.Transform.SetLocalPose(middle + new Vector3(-14, .1f, -78 + i * 12), Quaternion.Euler(0, 90, 0));
        return plane;
    }

    static void Hangar(Site at)
    {
        const float deep = 14, wide = 22, high = 4;
        foreach (int side in (int[])[-1, 1]) at.Block(tin, new(0, high / 2, side * wide / 2), new(deep, high, .2f));
        at.Block(tin, new(-deep / 2, high / 2, 0), new(.2f, high, wide));
        for (int i = 0; i < 5; i++)
            at.Box(tin, new(-deep / 2, high + .3f + i * .6f, 0), new(.2f, .62f, wide * MathF.Sqrt(1 - i * i / 26f)));
        // a roof like half a barrel
        const int pieces = 10;
        for (int i = 0; i < pieces; i++)
        {
            float from = MathF.PI * i / pieces, to = MathF.PI * (i + 1) / pieces;
            Vector3 a = new(0, high + MathF.Sin(from) * 3, MathF.Cos(from) * wide / 2), b = new(0, high + MathF.Sin(to) * 3, MathF.Cos(to) * wide / 2);
            var way = b - a;
            at.At((a + b) / 2).Turned(pitch: -MathF.Atan2(way.Y, way.Z) * Maths.Degrees).Block(tin, default, new(deep, .12f, way.Length() + .05f));
        }
    }

    static void Windsock(Site at)
    {
        at.Tube(white, default, new(0, 5, 0), .06f, .04f).Solid(new(0, 2.5f, 0), new(.14f, 5, .14f));
        for (int i = 0; i < 4; i++) at.Tube(i % 2 == 0 ? red : white, new(0, 4.85f - i * .05f, i * .5f), new(0, 4.8f - i * .05f, i * .5f + .5f),
            .3f - i * .05f, .25f - i * .05f);
    }

    static void Targets(Site at)
    {
        for (int i = 0; i < 6; i++)
        {
            var spot = at.At(-i % 3 * 5, 0, i * 9);
            spot.Block(tin, new(0, 1.2f, 0), new(1.6f, 2.4f, .12f)).Box(red, new(0, 1.4f, -.07f), new(.8f, .8f, .02f)).Box(white, new(0, 1.4f, -.085f),
                new(.3f, .3f, .02f));
        }
        for (int i = 0; i < 3; i++) at.Put(StandIn.Make(i == 1 ? MrLong.Creature : Survivor.Creature, new(6, 0, 10 + i * 12)));
    }

    /// <summary>Meadows as far as one flies, with a tree here and there to see how fast.</summary>
    static void Fields(Site at)
    {
        const float far = 1600;
        // around what the track lies on
        var track = TestTrack.Land;
        var origin = at.At(-at.Origin);
        Field(-far, track.Min.X, -far, far);
        Field(track.Max.X, far, -far, far);
        Field(track.Min.X, track.Max.X, -far, track.Min.Z);
        Field(track.Min.X, track.Max.X, track.Max.Z, far);
        for (int i = 0; i < 150; i++)
        {
            float angle = i * 2.4f, away = 205 + 36 * MathF.Sqrt(i) + origin.Luck(0, 40, i);
            Vector3 place = new(28 + MathF.Sin(angle) * away, 0, 60 + MathF.Cos(angle) * away);
            if (MathF.Abs(place.X - at.Origin.X) > 45) origin.At(place).Fir(needles, origin.Luck(9, 17, i + 500), far: true);
        }

        void Field(float left, float right, float near, float end) =>
            origin.Block(grass, new((left + right) / 2, -1.5f, (near + end) / 2), new(right - left, 3, end - near), Ground.Grass);
    }
}
