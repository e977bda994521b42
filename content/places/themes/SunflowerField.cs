namespace HollowHunt;

/// <summary>One square of a field: nobody sees through it, and everybody can run through it, until it is cut.</summary>
public sealed class Crop : Behaviour
{
    public SceneObject[] tufts;
    public int[] kinds;
    /// <summary>What it hides, the shadow that it throws, and what is left of it.</summary>
    public SceneObject cover, shade, stubble;
    /// <summary>Tells whoever draws that nothing behind it is seen.</summary>
    public MeshRenderer hides;

    [RunTime] public int Way = -1;

    public bool IsCut => !cover.Active;

    public void Cut()
    {
        foreach (var part in (SceneObject[])[.. tufts, cover, shade]) part.Active = false;
        hides.Enabled = false;
        stubble.Active = true;
    }

    /// <summary>All its heads look that way, in eighths of a turn.</summary>
    public void Look(int way)
    {
        if (way == Way) return;

        Way = way;
        for (int i = 0; i < tufts.Length; i++) tufts[i].Get<MeshRenderer>().Meshes = Sunflower.Of(kinds[i], way);
    }
}

/// <summary>All sunflowers of a place. Their heads turn to the player while he looks elsewhere, and their tops shake wherever anybody goes.</summary>
public sealed class SunflowerField : Behaviour
{
    public const float Side = 4;

    /// <summary>Metres that a body reaches, degrees by which it pushes for each metre a second, the most, how soon they swing back, and come to rest.</summary>
    const float Reach = 1.25f, Gives = 5, Most = 9, Returns = 55, Rests = 3.2f;

    /// <summary>Metres a second of somebody whom one hears in there.</summary>
    const float Rustles = 1;

    /// <summary>The cosine of how far from the middle of the picture one still sees them turn.</summary>
    const float Seen = .45f;

    /// <summary>Metres within which they hide nothing from whoever draws: one looks in between them.</summary>
    const float Near = 5.5f;

    /// <summary>Metres within which whoever hunts sees somebody among them.</summary>
    const float Found = 3.4f;

    const float High = 2.25f, Shades = 1.7f;

    static readonly Camera nobody = new();
    static readonly Mesh shade = new MeshBuilder().Box(new(0, Shades / 2, 0), new(Side, Shades, Side)).Build("Shade"), wall = Wall();
    static readonly Sound rustle = new("sunflowers", 6, i => Wave.Noise(.5f, i + 3).Band(t => 2600 + 300 * i + 900 * MathF.Sin(t * 19 + i), .9f)
        .Shape(t => MathF.Sin(MathF.Min(t / .5f, 1) * MathF.PI) * (.4f + .6f * MathF.Abs(MathF.Sin(t * (31 + 5 * i))))).Normalized(1)
        .With(Treads.Creak(.3f, 90 + 12 * i, 1700, i + 2), .16f, .08f).Loud(-25).Samples);

    sealed class Swing
    {
        public Vector2 Leans, Speed;
    }

    readonly Dictionary<(int X, int Z), Crop> crops = [];
    readonly Dictionary<Transform, Swing> swings = [];
    readonly Dictionary<playerController, float> heardAt = [];
    readonly List<Transform> still = [];
    Crop[] all;
    readonly List<Crop> open = [];
    int turn;

    /// <summary>How many squares stand, and how many have been cut.</summary>
    public int Standing => all.Count(static crop => !crop.IsCut);
    public int Cut => all.Length - Standing;

    /// <summary>Fills a cell of a plan.</summary>
    /// <param name="isFar">Behind a fence: there is nobody to hide.</param>
    public static void Plant(Site at, bool isFar = false)
    {
        at = at.North();
        Crop crop = new() { tufts = new SceneObject[4], kinds = new int[4] };
        for (int i = 0; i < 4; i++)
        {
            crop.kinds[i] = (int)(at.Luck(i) * Sunflower.Kinds);
            crop.tufts[i] = new("Tuft")
            {
                Position = new(i % 2 * Sunflower.Tuft - 1, 0, i / 2 * Sunflower.Tuft - 1), Parts =
                    [new MeshRenderer { Meshes = Sunflower.Of(crop.kinds[i], 0), Material = Sunflower.Stuff, CastsShadows = false }]
            };
        }
        crop.cover = new("Cover") { Layer = GameLayers.Leaves, Parts = isFar ? [] : [new BoxCollider { Center = new(0, 1.05f, 0),
            Size = new(3.3f, 2.1f, 3.3f) }] };
        crop.shade = new("Shade") { new MeshRenderer { Mesh = shade, Material = Sunflower.Stuff, ShownTo = nobody } };
        crop.stubble = new("Stubble") { new MeshRenderer { Mesh = Sunflower.Stubble, Material = Sunflower.Stuff, CastsShadows = false } };
        crop.stubble.Active = false;
        crop.hides = new() { Mesh = wall, Material = Sunflower.Stuff, CastsShadows = false };
        at.Prepare(rustle).Put(new("Sunflowers") { Parts = [crop, crop.hides, .. crop.tufts, crop.cover, crop.shade, crop.stubble] });
    }

    /// <summary>Nothing to see, but what hides: two walls that cross, thin enough that no eye is ever within.</summary>
    static Mesh Wall()
    {
        Vector3 corner = new(Side / 2, High, Side / 2), middle = new(0, High / 2, 0), up = new(0, High / 2, 0);
        Mesh mesh = new()
        {
            Name = "Wall", Positions = [corner.WithY(0) * -1, corner, corner], Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY], Triangles = [0, 1, 2],
            Slabs = [new(middle, new(Side / 2, 0, 0), up, new(0, 0, .01f)), new(middle, new(0, 0, Side / 2), up, new(.01f, 0, 0))]
        };
        mesh.Changed();
        return mesh;
    }

    (int X, int Z) Square(Vector3 place)
    {
        var way = (place - all[0].Transform.Position) / Side;
        return ((int)MathF.Round(way.X), (int)MathF.Round(way.Z));
    }

    public Crop At(Vector3 place) => crops.GetValueOrDefault(Square(place));

    protected override void OnStart()
    {
        all = [.. Scenes.FindAll<Crop>()];
        foreach (var crop in all)
        {
            crops[Square(crop.Transform.Position)] = crop;
            if (Scenes.FindObject("PlayerStart") is { } start) crop.Look(Towards(crop, start.Transform.Position));
        }
    }

    static int Towards(Crop crop, Vector3 place)
    {
        var way = place - crop.Transform.Position;
        return ((int)MathF.Round(MathF.Atan2(way.X, way.Z) / MathF.Tau * Sunflower.Ways) + Sunflower.Ways) % Sunflower.Ways;
    }

    protected override void OnFrame()
    {
        foreach (var one in playerController.All)
        {
            if (!one.SceneObject.ActiveInScene) continue;

            if (one.IsPlayed) Open(one);
            if (one.Get<Body>() is { } body) Push(one, body.Velocity.WithY(0));
        }
        Settle();
        if (Camera.Main is not { } camera) return;

        var eyes = camera.Transform;
        foreach (var crop in all)
            if (!crop.IsCut) crop.hides.Enabled = Vector3.DistanceSquared(crop.Transform.Position.WithY(eyes.Position.Y), eyes.Position) > Near * Near;
        // a few in each frame
        for (int i = 0; i < all.Length / 20; i++)
        {
            var crop = all[turn = (turn + 1) % all.Length];
            if (!crop.IsCut && Vector3.Dot((crop.Transform.Position - eyes.Position).Normalized, eyes.Forward) < Seen)
                crop.Look(Towards(crop, eyes.Position));
        }
    }

    /// <summary>From so near leaves hide nobody, and nothing stands between him and whoever has him.</summary>
    void Open(playerController player)
    {
        foreach (var crop in open) crop.cover.Get<BoxCollider>().Enabled = true;
        open.Clear();
        var here = player.Transform.Position;
        if (player.isPlayerDead() && At(here) is { IsCut: false } last) last.Cut();
        if (!playerController.All.Any(one => one != player && one.SceneObject.ActiveInScene && Vector3.Distance(one.Transform.Position, here) < Found)) return;

        for (int x = -1; x <= 1; x++)
            for (int z = -1; z <= 1; z++)
                if (At(here + new Vector3(x, 0, z) * Found) is { IsCut: false } crop && crop.cover.Get<BoxCollider>() is { } cover && !open.Contains(crop))
                {
                    cover.Enabled = false;
                    open.Add(crop);
                }
    }

    void Push(playerController one, Vector3 speed)
    {
        var here = one.Transform.Position;
        if (speed.Length() < .3f) return;

        bool isAmong = false;
        for (int x = -1; x <= 1; x++)
            for (int z = -1; z <= 1; z++)
            {
                if (At(here + new Vector3(x, 0, z) * Reach) is not { IsCut: false } crop) continue;

                foreach (var tuft in crop.tufts)
                {
                    if ((tuft.Transform.Position - here).WithY(0).Length() > Reach) continue;

                    isAmong = true;
                    if (!swings.TryGetValue(tuft.Transform, out var swing)) swings[tuft.Transform] = swing = new();
                    swing.Speed += new Vector2(speed.Z, -speed.X) * (Gives * 6 * Time.FrameTime);
                }
            }
        if (!isAmong || speed.Length() < Rustles || Time.Now < heardAt.GetValueOrDefault(one)) return;

        heardAt[one] = Time.Now + 1.1f / speed.Length() + .12f;
        Sounds.PlayAt(rustle, here + Vector3.UnitY, MathF.Min(1, .25f + speed.Length() * .13f), nearDistance: 2, farDistance: 28);
    }

    void Settle()
    {
        still.Clear();
        foreach (var (tuft, swing) in swings)
        {
            swing.Speed -= (swing.Leans * Returns + swing.Speed * Rests) * Time.FrameTime;
            swing.Leans += swing.Speed * Time.FrameTime;
            if (swing.Leans.Length() > Most) swing.Leans *= Most / swing.Leans.Length();
            if (swing.Leans.Length() < .05f && swing.Speed.Length() < .2f) still.Add(tuft);
            tuft.LocalRotation = Quaternion.Euler(swing.Leans.X, 0, swing.Leans.Y);
        }
        foreach (var tuft in still) swings.Remove(tuft);
    }
}
