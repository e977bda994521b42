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
    public Mesh PartOn(Predicate<Bone> bones)
    {
        var kept = Array.ConvertAll(Skin, skin =>
            (bones((Bone)skin.Bone0) ? skin.Share0 : 0) + (bones((Bone)skin.Bone1) ? skin.Share1 : 0) +
            (bones((Bone)skin.Bone2) ? skin.Share2 : 0) + (bones((Bone)skin.Bone3) ? skin.Share3 : 0) > .5f);
        var numbers = new int[Positions.Length];
        List<int> corners = [], triangles = [];
        for (int i = 0; i < Triangles.Length; i += 3)
        {
            if (!kept[Triangles[i]] || !kept[Triangles[i + 1]] || !kept[Triangles[i + 2]]) continue;

            foreach (int corner in Triangles.AsSpan(i, 3))
            {
                if (numbers[corner] == 0)
                {
                    corners.Add(corner);
                    numbers[corner] = corners.Count;
                }
                triangles.Add(numbers[corner] - 1);
            }
        }

        T[] Those<T>(T[] all) => all == null ? null : [.. corners.Select(i => all[i])];
        Mesh part = new() { Name = Name, Positions = Those(Positions), Normals = Those(Normals), Colors = Those(Colors), Uvs = Those(Uvs), Skin = Those(Skin), Triangles = [.. triangles] };
        part.Shapes = Array.ConvertAll(Shapes, shape => new MeshShape(shape.Name, Those(shape.Moves), Those(shape.Turns)));
        part.Changed();
        return part;
    }
}

/// <summary>How far each corner moves, and how its normal changes, when a mesh takes on another shape.</summary>
public sealed record MeshShape(string Name, Vector3[] Moves, Vector3[] Turns);

/// <summary>Up to four bones with shares that add up to 1.</summary>
public record struct SkinWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, float Share0, float Share1, float Share2, float Share3);
