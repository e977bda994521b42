namespace Engine;

/// <summary>Keeps finished meshes in the user's cache folder: other strokes, another skeleton or another sculptor give other files.</summary>
static class MeshCache
{
    static readonly MadeFiles files = new("meshes", Maker.Named("Sculptor"));

    public static string PathFor(ReadOnlySpan<byte> strokes, ReadOnlySpan<byte> settings) => files.PathFor(settings, strokes);

    /// <summary>Null when they aren't there or the file is damaged.</summary>
    public static Mesh[] Load(string path) => files.Load(path, Unpack);

    public static void Save(string path, Mesh[] meshes) => files.Save(path, Pack(meshes));

    static Packing Pack(Mesh[] meshes)
    {
        Packing packing = new();
        packing.Add<int>([meshes.Length]);
        foreach (var mesh in meshes)
        {
            packing.Add<int>([mesh.Positions.Length, mesh.Triangles.Length, mesh.Skin == null ? 0 : 1, mesh.Shapes.Length]);
            packing.Add<Vector3>(mesh.Positions);
            packing.Add<Vector3>(mesh.Normals);
            packing.Add<Color>(mesh.Colors);
            packing.Add<Vector2>(mesh.Uvs);
            packing.Add<SkinWeight>(mesh.Skin);
            packing.Add<int>(mesh.Triangles);
            foreach (var shape in mesh.Shapes)
            {
                packing.Add<Vector3>(shape.Moves);
                packing.Add<Vector3>(shape.Turns);
            }
        }
        return packing;
    }

    static Mesh[] Unpack(Unpacking packed)
    {
        var meshes = new Mesh[packed.Take<int>(1)[0]];
        for (int i = 0; i < meshes.Length; i++)
        {
            var (corners, triangles, skinned, shapes) = packed.Take<int>(4) switch { var counts => (counts[0], counts[1], counts[2] != 0, counts[3]) };
            Mesh mesh = meshes[i] = new()
            {
                Positions = packed.Take<Vector3>(corners), Normals = packed.Take<Vector3>(corners),
                Colors = packed.Take<Color>(corners), Uvs = packed.Take<Vector2>(corners),
                Skin = skinned ? packed.Take<SkinWeight>(corners) : null, Triangles = packed.Take<int>(triangles), Shapes = new MeshShape[shapes],
            };
            for (int k = 0; k < shapes; k++) mesh.Shapes[k] = new("", packed.Take<Vector3>(corners), packed.Take<Vector3>(corners));
            mesh.Changed();
        }
        return meshes;
    }
}
