namespace Engine;

/// <summary>A surface of triangles, clockwise seen from outside; arrays that are null are absent.</summary>
public class Mesh : DataAsset
{
    public Vector3[] Positions = [];
    public Vector3[] Normals;
    /// <summary>Colour in RGB; A is the light that reaches the corner past the mesh itself (1 open, 0 hidden).</summary>
    public Color[] Colors;
    public Vector2[] Uvs;
    /// <summary>The bones that move each corner, as indices into the skeleton of the renderer that shows the mesh.</summary>
    public SkinWeight[] Skin;
    public int[] Triangles = [];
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

    public Box Bounds { get; private set; }

    /// <summary>To be called after the arrays were written.</summary>
    public void Changed()
    {
        Version++;
        Bounds = Box.Around(Positions);
    }

    /// <summary>Only what of a body moves with some of its bones.</summary>
    public Mesh PartOn(Predicate<Bone> bones) => PartOf(corner =>
    {
        var skin = Skin[corner];
        return (bones((Bone)skin.Bone0) ? skin.Share0 : 0) + (bones((Bone)skin.Bone1) ? skin.Share1 : 0) +
            (bones((Bone)skin.Bone2) ? skin.Share2 : 0) + (bones((Bone)skin.Bone3) ? skin.Share3 : 0) > .5f;
    });

    /// <summary>Only what lies between some of the corners.</summary>
    public Mesh PartOf(Predicate<int> corners)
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
        part.Shapes = Array.ConvertAll(Shapes, shape => new MeshShape(shape.Name, Those(shape.Moves), Those(shape.Turns), Those(shape.Colors)));
        part.Changed();
        return part;
    }
}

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
public sealed record MeshShape(string Name, Vector3[] Moves, Vector3[] Turns, Color[] Colors = null)
{
    /// <summary>Turns one colour into another, with all its lighter and darker tones, and leaves the shape as it is.</summary>
    public static MeshShape Dye(string name, Mesh mesh, Color from, Color to)
    {
        Vector3 hue = Hue(from, out float light);
        return new(name, [], [], Array.ConvertAll(mesh.Colors, color =>
        {
            float share = Math.Clamp(1.8f - Vector3.Distance(Hue(color, out float own), hue) * 16, 0, 1);
            return Color.Lerp(color, (to * (own / light)).WithAlpha(color.A), share);
        }));
    }

    static Vector3 Hue(Color color, out float light)
    {
        Vector3 all = new(color.R, color.G, color.B);
        light = MathF.Max(all.Length(), .001f);
        return all / light;
    }
}

/// <summary>Up to four bones with shares that add up to 1.</summary>
public record struct SkinWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, float Share0, float Share1, float Share2, float Share3);
