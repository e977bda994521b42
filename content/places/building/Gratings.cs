namespace HollowHunt;

/// <summary>Floors of bars that lie flat, on others across them. From afar a sheet with holes stands for all that, which costs a fraction.</summary>
public static class Gratings
{
    /// <summary>Metres from one bar to the next, how wide each is and how thick; and how long the largest piece is.</summary>
    const float Apart = 1 / 3f, Wide = .15f, Thick = .035f, Piece = 8;

    const float Top = .125f;

    /// <summary>Sees what only throws shadows.</summary>
    static readonly Camera nobody = new();

    static readonly Dictionary<(float, float), Mesh[]> made = [];
    static readonly Dictionary<Material, Material> pierced = [];

    /// <summary>As thick as other floors, with its middle at the spot.</summary>
    public static void Grating(this Site at, Material metal, float width, float length, Ground underfoot)
    {
        at.Solid(default, new(width, Top * 2, length), underfoot, GameLayers.Gratings);
        for (float x = 0; x < width; x += Piece)
            for (float z = 0; z < length; z += Piece)
            {
                float wide = MathF.Min(Piece, width - x), deep = MathF.Min(Piece, length - z);
                var (meshes, sheet) = Made(metal, wide, deep);
                at.At(x + (wide - width) / 2, 0, z + (deep - length) / 2).Put(new("Grating")
                {
                    new MeshRenderer { Meshes = meshes, Materials = [metal, sheet], CastsShadows = false },
                    new MeshRenderer { Mesh = meshes[0], Material = metal, ShownTo = nobody }
                });
            }
    }

    static (Mesh[], Material) Made(Material metal, float width, float length)
    {
        lock (made)
        {
            if (!made.TryGetValue((width, length), out var meshes))
            {
                var bars = Bars(width, length);
                made[(width, length)] = meshes = [bars, bars, Sheet(width, length)];
            }
            if (!pierced.TryGetValue(metal, out var sheet))
                pierced[metal] = sheet = new(metal) { Shader = Shader.LitCutout, Texture = new(Holes()) { Smooth = false, Repeats = true } };
            return (meshes, sheet);
        }
    }

    static Mesh Bars(float width, float length)
    {
        MeshBuilder mesh = new();
        for (float left = Apart / 4 - width / 2; left < width / 2; left += Apart) Sides(mesh, left, left + Wide, length);
        for (float z = 1 - length / 2; z < length / 2; z++) mesh.Box(new(0, Top - .04f, z), new(width, .05f, .05f));
        return mesh.Build("Grating");
    }

    static Mesh Sheet(float width, float length)
    {
        MeshBuilder mesh = new();
        Sides(mesh.NextPart(), -width / 2, width / 2, length);
        var sheet = mesh.Build("Grating");
        for (int i = 0; i < sheet.Uvs.Length; i++) sheet.Uvs[i] = new((sheet.Positions[i].X + width / 2) / Apart, sheet.Positions[i].Z + length / 2);
        return sheet;
    }

    /// <summary>From above and from below.</summary>
    static void Sides(MeshBuilder mesh, float left, float right, float length)
    {
        float half = length / 2, low = Top - Thick;
        mesh.Quad(new(left, Top, -half), new(left, Top, half), new(right, Top, half), new(right, Top, -half))
            .Quad(new(right, low, -half), new(right, low, half), new(left, low, half), new(left, low, -half));
    }

    /// <summary>One bar and a metre. Whoever stands far away sees those across from their dark side, which is as if they were wider.</summary>
    static Picture Holes()
    {
        const int size = 64;
        const float across = .14f;
        Picture picture = new(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                float beside = (x + .5f) / size - .25f, along = (y + .5f) / size;
                picture[x, y] = MathF.Min(along, 1 - along) < across / 2 ? new(.4f, .4f, .4f) : beside is >= 0 and < Wide / Apart ? Color.White : Color.Clear;
            }
        return picture;
    }
}
