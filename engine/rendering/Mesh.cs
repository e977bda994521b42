namespace Engine;

/// <summary>A surface of triangles, clockwise seen from outside; arrays that are null are absent.</summary>
public class Mesh : DataAsset
{
    /// <summary>What takes the most memory.</summary>
    sealed class Content
    {
        public Vector3[] Positions = [], Normals;
        public Color[] Colors;
        public Vector2[] Uvs;
        public SkinWeight[] Skin;
        public int[] Triangles = [];
    }

    readonly Lazy<Mesh> later;
    Content content;
    Box? bounds;

    public Mesh() => content = new();

    /// <summary>Made or read when somebody first needs its corners, on any thread: most levels of detail are never seen.</summary>
    /// <param name="shapes">The names of its <see cref="Shapes"/>, which are known before.</param>
    public Mesh(Func<Mesh> make, params IEnumerable<string> shapes)
    {
        later = new(make);
        Shapes = [.. shapes.Select((name, i) => new MeshShape(name, () => later.Value.Shapes[i].Change))];
        Version = 1;
    }

    Content Held => content ??= later.Value.Held;

    /// <summary>For one that is made while the game runs.</summary>
    internal Coming Coming { get; init; }
    internal bool IsComing => content is null && Coming is { } coming && !coming.IsThere();
    /// <summary>A coarser one is shown in its place.</summary>
    internal bool IsLate => IsComing && Coming.MayBeLate;

    public Vector3[] Positions { get => Held.Positions; set => Held.Positions = value; }
    public Vector3[] Normals { get => Held.Normals; set => Held.Normals = value; }
    /// <summary>Colour in RGB; A is the light that reaches the corner past the mesh itself (1 open, 0 hidden).</summary>
    public Color[] Colors { get => Held.Colors; set => Held.Colors = value; }
    public Vector2[] Uvs { get => Held.Uvs; set => Held.Uvs = value; }
    /// <summary>The bones that move each corner, as indices into the skeleton of the renderer that shows the mesh.</summary>
    public SkinWeight[] Skin { get => Held.Skin; set => Held.Skin = value; }
    public int[] Triangles { get => Held.Triangles; set => Held.Triangles = value; }
    /// <summary>Where in <see cref="Triangles"/> the second part begins, the third and so on; each part has a material of its own.</summary>
    public int[] Parts = [];

    /// <summary>Large boxes in it: what lies behind one isn't seen, unless the material lets light through.</summary>
    public Slab[] Slabs = [];

    /// <summary>Where in <see cref="Triangles"/> each piece begins that can be left out when it is too far away to be noticed.</summary>
    public Piece[] Pieces = [];

    /// <summary>Other shapes that a body can be blended towards; see <see cref="SkinnedMeshRenderer.SetShape"/>.</summary>
    public MeshShape[] Shapes = [];

    /// <summary>Counts the changes, so that whoever keeps a copy elsewhere knows when to make it anew.</summary>
    public int Version { get; private set; }

    public Box Bounds
    {
        get => bounds ??= later?.Value.Bounds ?? default;
        internal init => bounds = value;
    }

    /// <summary>Its bounds, if they are known before it is made.</summary>
    internal Box? Expected { init => bounds = value; }

    /// <summary>To be called after the arrays were written.</summary>
    public void Changed()
    {
        Version++;
        bounds = Box.Around(Positions);
        Reach = null;
    }

    /// <summary>What <see cref="ReachOn"/> found when the mesh was made, if somebody has kept it.</summary>
    internal float[] Reach;

    /// <summary>Metres from each joint to the farthest corner that its bone moves.</summary>
    internal float[] ReachOn(Skeleton skeleton)
    {
        var far = new float[Skeleton.BoneCount];
        var (places, skin) = (Positions, Skin ?? []);
        for (int i = 0; i < skin.Length; i++)
        {
            int bone = skin[i].Bone0;
            far[bone] = MathF.Max(far[bone], Vector3.Distance(places[i], skeleton.Position((Bone)bone)));
        }
        return far;
    }

    /// <summary>Only what of a body moves with some of its bones; cut when somebody needs it.</summary>
    public Mesh PartOn(Predicate<Bone> bones) => PartOf(corner =>
    {
        var skin = Skin[corner];
        return (bones((Bone)skin.Bone0) ? skin.Share0 : 0) + (bones((Bone)skin.Bone1) ? skin.Share1 : 0) +
            (bones((Bone)skin.Bone2) ? skin.Share2 : 0) + (bones((Bone)skin.Bone3) ? skin.Share3 : 0) > .5f;
    });

    /// <summary>Only what lies between some of the corners; cut when somebody needs it.</summary>
    public Mesh PartOf(Predicate<int> corners) => new(() => Cut(corners), Shapes.Select(static shape => shape.Name)) { Name = Name, Coming = Coming };

    Mesh Cut(Predicate<int> corners)
    {
        bool[] kept = [.. Enumerable.Range(0, Positions.Length).Select(i => corners(i))];
        var numbers = new int[Positions.Length];
        List<int> used = [], triangles = [];
        for (int i = 0; i < Triangles.Length; i += 3)
        {
            // the rest is left to what lies beside it, so that parts meet without a gap
            if ((kept[Triangles[i]] ? 1 : 0) + (kept[Triangles[i + 1]] ? 1 : 0) + (kept[Triangles[i + 2]] ? 1 : 0) < 2) continue;

            foreach (int corner in Triangles.AsSpan(i, 3))
            {
                if (numbers[corner] == 0)
                {
                    used.Add(corner);
                    numbers[corner] = used.Count;
                }
                triangles.Add(numbers[corner] - 1);
            }
        }

        T[] Those<T>(T[] all) => all is null or [] ? all : [.. used.Select(i => all[i])];
        Mesh part = new()
        {
            Name = Name, Positions = Those(Positions), Normals = Those(Normals), Colors = Those(Colors), Uvs = Those(Uvs), Skin = Those(Skin),
            Triangles = [.. triangles]
        };
        part.Shapes = Array.ConvertAll(Shapes, shape => new MeshShape(shape.Name, () => new(Those(shape.Moves), Those(shape.Turns), Those(shape.Colors))));
        part.Changed();
        return part;
    }
}

/// <param name="Around">It won't be any larger.</param>
/// <param name="MayBeLate">Until it is there a coarser one is shown in its place; otherwise whoever sees it waits for it.</param>
sealed record Coming(Func<bool> IsThere, Box Around, bool MayBeLate);

/// <param name="Size">Metres: the side of a square that covers as much. What can't be left out has no end to it.</param>
public readonly record struct Piece(int First, float Size);

/// <summary>A box, told by its middle and by half of its sides, the shortest last.</summary>
public readonly record struct Slab(Vector3 Middle, Vector3 Across, Vector3 Up, Vector3 Deep)
{
    /// <summary>Metres around it that count as its own: between the two halves of a wall one is within both.</summary>
    public const float Slack = .01f;

    public bool Contains(Vector3 place)
    {
        var to = place - Middle;
        return Reaches(Deep, to) && Reaches(Across, to) && Reaches(Up, to);

        static bool Reaches(Vector3 side, Vector3 to) => side.Length() is var half && MathF.Abs(Vector3.Dot(side, to)) <= half * (half + Slack);
    }
}

/// <summary>
/// How far each corner moves, and how its normal changes, when a mesh takes on another shape; and which colour it gets,
/// if that changes as well.
/// </summary>
public sealed class MeshShape(string name, Func<MeshChange> make)
{
    readonly Lazy<MeshChange> change = new(make);

    public MeshShape(string name, Vector3[] moves, Vector3[] turns) : this(name, () => new(moves, turns)) { }

    public string Name => name;
    public Vector3[] Moves => Change.Moves;
    public Vector3[] Turns => Change.Turns;
    public Color[] Colors => Change.Colors;
    internal MeshChange Change => change.Value;

    /// <summary>Turns one colour into another, with all its lighter and darker tones, and leaves the shape as it is.</summary>
    public static MeshShape Dye(string name, Mesh mesh, Color from, Color to) => new(name, () =>
    {
        Vector3 hue = Hue(from, out float light);
        return new([], [], Array.ConvertAll(mesh.Colors, color =>
        {
            float share = Math.Clamp(1.8f - Vector3.Distance(Hue(color, out float own), hue) * 16, 0, 1);
            return Color.Lerp(color, (to * (own / light)).WithAlpha(color.A), share);
        }));
    });

    static Vector3 Hue(Color color, out float light)
    {
        Vector3 all = new(color.R, color.G, color.B);
        light = MathF.Max(all.Length(), .001f);
        return all / light;
    }
}

/// <summary>What a shape does to each corner; made or read when a body first takes it on.</summary>
public sealed record MeshChange(Vector3[] Moves, Vector3[] Turns, Color[] Colors = null);

/// <summary>Up to four bones with shares that add up to 1.</summary>
public record struct SkinWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, float Share0, float Share1, float Share2, float Share3);
