namespace HollowHunt;

/// <summary>The pieces of the playground, in the order in which one comes to them.</summary>
public enum Stretch { Wall, Ledges, Ladder, Rope, Beam, Rail, Slide, Chimney, WallRun, Pool, Flight, Jetpack, Glider, Drop, Dive, Pipe }

/// <summary>
/// The plan of the playground: terraces at fixed heights, and the spot where each piece begins, so that every way to get about
/// can build its own without knowing the others. All is measured from the middle of the corner's edge at the avenue.
/// </summary>
public static class Trail
{
    public const float Width = 36, Depth = 60;

    /// <summary>Heights of the terraces: on the wall, on the ledges, on the ladder, after the rail, on the chimney, on the tower.</summary>
    public const float OnWall = 3.6f, OnLedges = 6, High = 9.6f, AfterRail = 4.5f, OnChimney = 5, OnTower = 16;

    /// <summary>Metres from a spot to the edge, the face or the gap with which its piece begins.</summary>
    public const float ToEdge = 2;

    /// <summary>The pit of the pool, as far as it is dug, and how deep.</summary>
    public const float PoolLeft = -7, PoolRight = 7, PoolNear = 43, PoolFar = 55, PoolDeep = 3.6f;

    static readonly Material
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.52f, .36f, .27f), SecondColor = new(.4f, .28f, .22f), Size = .9f, Wear = .4f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.55f, .42f, .28f), Wear = .4f },
        paint = new() { Surface = SurfaceKind.Plain, Color = new(.93f, .88f, .76f), Wear = .6f },
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.7f, .6f, .44f), Size = .6f };

    /// <summary>Where somebody stands who is about to begin a piece, looking to where it leads.</summary>
    public static (Vector3 Place, float Yaw) Spot(Stretch one) => one switch
    {
        // a face as high as the next terrace, ToEdge ahead; it stands 1 m before the terrace, so that there is room for its relief
        Stretch.Wall => (new(-13, 0, 2), 0),
        // the next terrace, ToEdge ahead and 2.4 m higher
        Stretch.Ledges => (new(-13, OnWall, 8), 0),
        // 3.6 m higher
        Stretch.Ladder => (new(-13, OnLedges, 12), 0),
        // a gap of 7.5 m to a terrace of the same height
        Stretch.Rope => (new(-12, High, 16), 90),
        // a gap of 8 m
        Stretch.Beam => (new(0, High, 16), 90),
        // down to a terrace 18 m ahead
        Stretch.Rail => (new(12, High, 16), 0),
        // down to the ground, over 11 m
        Stretch.Slide => (new(12, AfterRail, 36), -90),
        // up to a terrace, whose face is ToEdge + 2 ahead
        Stretch.Chimney => (new(-4, 0, 36), -90),
        // a gap of 9 m to a terrace of the same height; the wall is on the left
        Stretch.WallRun => (new(-10, OnChimney, 36), 0),
        // the pit lies below; the far side is level with the ground
        Stretch.Pool => (new(-9, OnChimney, 49), 90),
        // between the pool and the terrace after the rail; the sky is free
        Stretch.Flight => (new(2, 0, 39.5f), 90),
        // beside the tower, up to its top
        Stretch.Jetpack => (new(12, 0, 47), 0),
        // from the tower back to the avenue, over all of it
        Stretch.Glider => (new(12, OnTower, 53), 180),
        // from the same terrace as the beam, down to the ground
        Stretch.Drop => (new(-.25f, High, 16), 0),
        // on the ground, between the slide and the rail
        Stretch.Dive => (new(6, 0, 20), 0),
        // on the ground, between the terrace with the ropes and the chimney; 12 m are free ahead
        Stretch.Pipe => (new(-4, 0, 26), -90),
        _ => default,
    };

    public static Site At(Site corner, Stretch one)
    {
        var (place, yaw) = Spot(one);
        return corner.At(place).Turned(yaw);
    }

    /// <summary>Ground and terraces, with nothing that leads from one to the other.</summary>
    public static void Build(Site corner, bool isDug)
    {
        const float half = Width / 2;
        if (!isDug) Ground(-half, half, 0, Depth);
        else
        {
            Ground(-half, half, 0, PoolNear);
            Ground(-half, half, PoolFar, Depth);
            Ground(-half, PoolLeft, PoolNear, PoolFar);
            Ground(PoolRight, half, PoolNear, PoolFar);
        }

        Massive(-13, 7.5f, 6, 5, OnWall);
        Massive(-13, 12, 6, 4, OnLedges);
        Massive(-13, 16, 6, 4, High);
        OnPosts(-.25f, 16, 4.5f, 4, High);
        OnPosts(12, 16, 4, 4, High);
        OnPosts(12, 36, 4, 4, AfterRail);
        Massive(-10, 36, 4, 4, OnChimney);
        Massive(-10, 49, 4, 4, OnChimney);
        OnPosts(12, 53, 4, 4, OnTower);

        foreach (var one in Enum.GetValues<Stretch>()) Arrow(At(corner, one).At(0, 0, .7f));
        // out of the pool, and round it
        Arrow(corner.At(8.6f, 0, 47).Turned(180));
        Arrow(corner.At(8.2f, 0, 41).Turned(-100));

        void Ground(float left, float right, float near, float far)
        {
            if (right > left && far > near)
                corner.Block(sand, new((left + right) / 2, -.5f, (near + far) / 2), new(right - left, 1, far - near), HollowHunt.Ground.Gravel);
        }

        // painted on the ground
        void Arrow(Site at)
        {
            const float high = .012f, half = .34f, wide = .13f, apart = .3f;
            for (int i = 0; i < 2; i++)
                foreach (int side in (int[])[-1, 1])
                {
                    Vector3 tip = new(0, high, i * apart), end = new(side * half, high, i * apart - half), back = new(0, 0, -wide * 1.4f);
                    at.Quad(paint, side > 0 ? tip : end, side > 0 ? end : tip, (side > 0 ? end : tip) + back, (side > 0 ? tip : end) + back);
                }
        }

        void Massive(float x, float z, float width, float depth, float high) =>
            corner.Block(brick, new(x, high / 2 - .06f, z), new(width, high - .12f, depth))
                .Block(planks, new(x, high - .06f, z), new(width, .12f, depth), HollowHunt.Ground.Wood);

        void OnPosts(float x, float z, float width, float depth, float high)
        {
            corner.Block(planks, new(x, high - .1f, z), new(width, .2f, depth), HollowHunt.Ground.Wood);
            foreach (int side in (int[])[-1, 1])
                foreach (int end in (int[])[-1, 1])
                {
                    Vector3 foot = new(x + side * (width / 2 - .15f), 0, z + end * (depth / 2 - .15f));
                    corner.Rod(Stuffs.Iron, foot, foot with { Y = high - .2f }, .16f)
                        .Solid(foot with { Y = high / 2 }, new(.2f, high, .2f), HollowHunt.Ground.Metal);
                }
        }
    }
}
