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

    /// <summary>Counts the changes, so that whoever keeps a copy elsewhere knows when to make it anew.</summary>
    public int Version { get; private set; }

    public Box Bounds { get; private set; }

    /// <summary>To be called after the arrays were written.</summary>
    public void Changed()
    {
        Version++;
        Bounds = Box.Around(Positions);
    }
}

/// <summary>Up to four bones with shares that add up to 1.</summary>
public record struct SkinWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, float Share0, float Share1, float Share2, float Share3);
