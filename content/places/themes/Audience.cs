namespace HollowHunt;

/// <summary>Everybody sits under a sheet with a mask before it, and watches the stage. Whoever runs is watched instead, and hunters see where they all
/// look.</summary>
public sealed class Audience : Behaviour
{
    /// <summary>Metres a second of whom they look at, degrees by which heads turn at most and in a second, and how many of such poses there are.</summary>
    const float Runs = 3.2f, Most = 105, Turns = 130;
    const int Poses = 15;

    /// <summary>Metres around him in which they notice, seconds until they betray him again, and metres from which a hunter sees it.</summary>
    const float Notices = 32, Again = 5, Seen = 40;

    /// <summary>Metres that they rise by for somebody's death, and seconds for which one has to have been followed to be clapped for.</summary>
    const float Rises = .45f, Followed = 4;

    const float Thinks = .1f;

    static readonly Lazy<Mesh[]>[] poses = [.. Enumerable.Range(0, 2 * Poses)
        .Select(i => new Lazy<Mesh[]>(() => Spectators.Posed(i / Poses, i % Poses * 2 * Most / (Poses - 1) - Most)))];

    List<Spectators> rows;
    float next, tellsAgain, followed, risen;
    bool watches;

    protected override void OnStart() => rows = Scenes.FindAll<Spectators>();

    protected override void OnFrame()
    {
        if (Time.Now < next) return;

        next = Time.Now + Thinks;
        var player = playerController.Played;
        if (player == null) return;

        bool isDead = player.isPlayerDead();
        var here = player.Transform.Position;
        bool runs = !isDead && player.Get<Body>() is { } body && body.Velocity.WithY(0).Length() > Runs;
        bool any = false;
        for (int i = 0; i < rows.Count; i++) any |= Look(i, here, runs || isDead);
        if (any && !watches) Sounds.PlayAt(Hall.Rustle, here + new Vector3(0, 1, 0), .8f, nearDistance: 8, farDistance: 40);
        watches = any;
        if (any && runs && Time.Now > tellsAgain) Tell(here);
        Rise(isDead);
        Clap(isDead, here);
    }

    /// <summary>Whether this row has somebody to look at.</summary>
    bool Look(int i, Vector3 here, bool isWorthIt)
    {
        var row = rows[i];
        var way = here - row.Transform.Position;
        isWorthIt &= way.Length() < Notices && MathF.Abs(way.Y) < 7;
        float wanted = isWorthIt ? Math.Clamp(MathF.IEEERemainder(MathF.Atan2(way.X, way.Z) * Maths.Degrees - row.Transform.Angles.Y, 360), -Most, Most) : 0;
        // some are slower than their neighbours
        float most = Turns * Thinks * (.5f + i * 7 % 10 * .1f);
        int before = Pose(row.Looks);
        row.Looks += Math.Clamp(wanted - row.Looks, -most, most);
        if (Pose(row.Looks) is var now && now != before) row.Get<MeshRenderer>().Meshes = Posed(row.missing, now);
        return isWorthIt;
    }

    internal static Mesh[] Posed(int missing, int pose = Poses / 2) => poses[missing * Poses + pose].Value;

    static int Pose(float turned) => (int)MathF.Round((turned + Most) / (2 * Most) * (Poses - 1));

    void Tell(Vector3 here)
    {
        tellsAgain = Time.Now + Again;
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && hunter.Get<findObjectivesSystem>() is { } mind && !mind.isOnSpotted()
                && rows.Exists(row => row.Transform.Position + new Vector3(0, 1.2f, 0) is var head && Vector3.Distance(head,
                    mind.rayCastPosition.Position) < Seen / 3
                    && !Physics.Line(mind.rayCastPosition.Position, head, GameLayers.Ground, triggers: false))) mind.Call(here + Vector3.UnitY);
    }

    void Rise(bool isDead)
    {
        float before = risen;
        risen = Math.Clamp(risen + (isDead ? Thinks : -Thinks), 0, 1.4f);
        if (risen == before) return;

        for (int i = 0; i < rows.Count; i++)
        {
            var place = rows[i].Transform;
            float Height(float time) => Rises * Math.Clamp(time * 1.6f - i * 7 % 10 * .1f, 0, 1);
            place.LocalPosition += new Vector3(0, Height(risen) - Height(before), 0);
        }
    }

    /// <summary>They like it when somebody gets away.</summary>
    void Clap(bool isDead, Vector3 here)
    {
        bool isFollowed = (SpawnManager.Instance?.monstersSpawned ?? [])
            .Exists(static hunter => hunter != null && hunter.Get<findObjectivesSystem>()?.isOnSpotted() == true);
        if (isFollowed || isDead)
        {
            followed = isDead ? 0 : followed + Thinks;
            return;
        }

        if (followed > Followed && rows.Exists(row => Vector3.Distance(row.Transform.Position, here) < Notices))
            Sounds.PlayAt(Hall.Applause, rows[rows.Count / 2].Transform.Position + Vector3.UnitY, 1, nearDistance: 12, farDistance: 70);
        followed = 0;
    }
}

/// <summary>Two rows of them, one behind the other. Each has few corners, since there are hundreds.</summary>
public sealed class Spectators : Behaviour
{
    /// <summary>In a row, and the metres from one to the next, and to the row behind.</summary>
    public const int InRow = 6;
    public const float Apart = .64f, Behind = 2;

    static readonly Material linen = new() { Surface = SurfaceKind.Cloth, Size = 4, Shine = .3f };
    static readonly Color ivory = new(.86f, .8f, .66f), sheet = new(.5f, .42f, .36f), hole = new(.03f, .02f, .02f);

    public int missing;

    /// <summary>Degrees from straight ahead.</summary>
    [RunTime] public float Looks;

    /// <summary>On the seats around the spot, looking ahead.</summary>
    /// <param name="missing">How many of the first row, from their right, haven't come.</param>
    public static void At(Site at, int missing) => at.Put(new("Spectators")
    {
        new MeshRenderer { Meshes = Audience.Posed(missing), Material = linen, CastsShadows = false }, new Spectators { missing = missing }
    });

    /// <summary>Close by, across the hall, and from its other end.</summary>
    internal static Mesh[] Posed(int missing, float turned)
    {
        Mesh near = All(8);
        return [near, near, All(4), All(3)];

        Mesh All(int sides)
        {
            MeshBuilder all = new();
            for (int i = missing; i < InRow * 2; i++)
            {
                Vector3 seat = new((i % InRow - (InRow - 1) / 2f) * Apart, i * 5 % 7 * .018f, (i < InRow ? .5f : -.5f) * Behind + i * 3 % 4 * .02f);
                all.At = Matrix4x4.CreateTranslation(seat);
                all.Color = sheet * (.85f + i * 7 % 5 * .07f);
                Body(all, sides);
                all.At = Matrix4x4.CreateRotationX(i * 4 % 5 * .04f) * Matrix4x4.CreateRotationY(turned / Maths.Degrees)
                    * Matrix4x4.CreateTranslation(seat + new Vector3(0, 1.24f, -.02f));
                if (sides == 3) Wedge(all, .1f, (-.12f, .1f, 0), (.13f, .095f, 0));
                else if (sides < 8) Wedge(all, .1f, (-.12f, .09f, 0), (.06f, .115f, 0), (.14f, .07f, -.01f));
                else all.Ball(default, new(.21f, .29f, .23f), 10);
                Mask(all, sides);
            }
            var made = all.Build("Spectators");
            // drawn beforehand as a whole, since they hide all the seats behind them
            made.Pieces = [];
            return made;
        }
    }

    static void Body(MeshBuilder all, int sides)
    {
        if (sides < 8)
        {
            // round shoulders from afar as well
            Wedge(all, .15f, (.5f, .33f, 0), (.96f, .3f, -.03f), (1.13f, .1f, -.05f));
            return;
        }

        // shoulders, a lap, and the sheet that falls from the knees
        all.Cylinder(new(0, .42f, 0), new(0, .88f, -.03f), .28f, .25f, sides, false).Ball(new(0, .9f, -.03f), new(.53f, .42f, .36f), 8)
            .Cylinder(new(0, .44f, .05f), new(0, .44f, .46f), .21f, .19f, 7)
            .Cylinder(new(0, 0, .44f), new(0, .5f, .38f), .25f, .17f, 7, false);
    }

    /// <summary>Upright and lit as if it were round, but with a single side towards the stage: many narrow ones beside each other are dear.</summary>
    /// <param name="rings">From its foot up, how high each lies, half its width, and how far behind the others.</param>
    static void Wedge(MeshBuilder all, float front, params (float Up, float Half, float Back)[] rings) => all.Sheet(3, rings.Length - 1, (i, k) =>
    {
        var (up, half, back) = rings[k];
        return i % 3 == 0 ? new(0, up, back - half) : new(i == 1 ? half : -half, up, back + front * half / rings[0].Half);
    });

    static void Mask(MeshBuilder all, int sides)
    {
        const float back = .095f, front = .14f;
        all.Color = ivory;
        if (sides < 8)
        {
            all.Quad(new(.05f, -.13f, front), new(.085f, .11f, front), new(-.085f, .11f, front), new(-.05f, -.13f, front));
            if (sides == 3) return;
        }

        // half of it each: narrow at the chin and round above
        Vector3 chin = new(0, -.14f, front), brow = new(0, .12f, front - .01f);
        foreach (int side in sides < 8 ? [] : (int[])[-1, 1])
        {
            Vector3 jaw = new(side * .06f, -.09f, back + .015f), cheek = new(side * .092f, .03f, back), temple = new(side * .06f, .11f, back);
            if (side > 0) all.Quad(jaw, cheek, brow, chin).Quad(cheek, temple, brow, brow);
            else all.Quad(chin, brow, cheek, jaw).Quad(cheek, brow, temple, temple);
        }
        all.Color = hole;
        foreach (int side in (int[])[-1, 1])
        {
            const float eye = .142f;
            float near = side * .02f, far = side * .062f, left = MathF.Max(near, far), right = MathF.Min(near, far);
            all.Quad(new(left, .005f, eye), new(left, .035f, eye), new(right, .035f, eye), new(right, .005f, eye));
            // the corners of the mouth hang
            if (sides == 8) all.Quad(new(left, -.08f - (side > 0 ? .02f : 0), eye + .008f), new(left, -.06f - (side > 0 ? .02f : 0), eye + .008f),
                new(right, -.06f - (side > 0 ? 0 : .02f), eye + .008f), new(right, -.08f - (side > 0 ? 0 : .02f), eye + .008f));
        }
    }
}
