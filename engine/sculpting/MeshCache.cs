/*
 * Packs finished meshes with their shapes into one file and loads them back piece by piece. Save
 * writes a head of counts, reach, bounds and shape names, then a block for each mesh, followed by
 * the blocks of its shapes. Load reads the head alone, adds up sizes to learn where each block
 * begins, and hands out functions that read a block on demand. No offsets are stored, so Save,
 * Load, Unpack and the sizes in About must agree on order and size.
 */
using System.Runtime.CompilerServices;
using System.Text;

namespace Engine;

/// <summary>Keeps finished meshes in the user's cache folder: other strokes, another skeleton or another sculptor give other files.</summary>
/// <remarks>A file begins with what is told of each mesh. Its corners follow, and are read by themselves when somebody needs them.</remarks>
static class MeshCache
{
    /// <summary>Bytes at the beginning of each file.</summary>
    const int Head = 8192;

    /// <summary>
    /// Triangles is the length of the index array, three for each triangle.
    /// </summary>
    readonly record struct About(int Corners, int Triangles, bool IsSkinned, int Shapes, Box Bounds)
    {
        public int Bytes => Packing.SizeOf(Corners * (Unsafe.SizeOf<Vector3>() * 2 + Unsafe.SizeOf<Color>() + Unsafe.SizeOf<Vector2>()
            + (IsSkinned ? Unsafe.SizeOf<SkinWeight>() : 0)) + Triangles * sizeof(int));
        public int ShapeBytes => Packing.SizeOf(Corners * Unsafe.SizeOf<Vector3>() * 2);
    }

    static readonly MadeFiles files = new("meshes", Maker.Named("Sculptor"));

    /// <summary>
    /// The settings go first here, unlike in the parameters; both are spans of bytes, so the
    /// compiler can't notice a mix-up.
    /// </summary>
    public static string PathFor(ReadOnlySpan<byte> strokes, ReadOnlySpan<byte> settings) => files.PathFor(settings, strokes);

    /// <summary>Null when they aren't there.</summary>
    /// <param name="again">Makes them once more, if the file should be gone or damaged by the time that they are needed.</param>
    public static Mesh[] Load(string path, Func<Mesh[]> again)
    {
        if (files.Load(path, 0, Head) is not { } head) return null;

        var meshes = new Mesh[head.Take<int>(1)[0]];
        var reach = head.Take<float>(Skeleton.BoneCount);
        long next = Head;
        for (int i = 0; i < meshes.Length; i++)
        {
            // The functions below run later, when the loop's one i has moved on, so each needs its
            // own copy.
            int level = i;
            var about = head.Take<About>(1)[0];
            long at = next;
            var shapes = new MeshShape[about.Shapes];
            next += about.Bytes;
            // With two shapes, the first mesh lies at 8192, its shapes at 8192 + Bytes and one
            // ShapeBytes further, and the next mesh behind both.
            for (int k = 0; k < shapes.Length; k++, next += about.ShapeBytes)
            {
                var (shape, there) = (k, next);
                string name = Encoding.UTF8.GetString(head.Take<byte>(head.Take<int>(1)[0]));
                // If the block can't be read, the whole set is made again and only this shape's
                // change is taken from it.
                shapes[k] = new(name, () => files.Load(path, there, about.ShapeBytes) is { } packed
                    ? new(packed.Take<Vector3>(about.Corners), packed.Take<Vector3>(about.Corners)) : again()[level].Shapes[shape].Change);
            }
            meshes[i] = new(() => files.Load(path, at, about.Bytes) is { } packed ? Unpack(packed, about) : again()[level])
            {
                Shapes = shapes, Bounds = about.Bounds
            };
        }
        meshes[0].Reach = reach;
        return meshes;
    }

    public static void Save(string path, Mesh[] meshes, Skeleton skeleton)
    {
        Packing packing = new();
        packing.Add<int>([meshes.Length]);
        // A thing without bones gets zeros, so that what follows stands at the same place in the
        // head.
        packing.Add<float>(skeleton == null ? new float[Skeleton.BoneCount] : meshes[0].ReachOn(skeleton));
        foreach (var mesh in meshes)
        {
            packing.Add<About>([new(mesh.Positions.Length, mesh.Triangles.Length, mesh.Skin != null, mesh.Shapes.Length, mesh.Bounds)]);
            foreach (var shape in mesh.Shapes)
            {
                byte[] name = Encoding.UTF8.GetBytes(shape.Name);
                packing.Add<int>([name.Length]);
                packing.Add<byte>(name);
            }
        }
        packing.End(Head);
        foreach (var mesh in meshes)
        {
            packing.Add<Vector3>(mesh.Positions);
            packing.Add<Vector3>(mesh.Normals);
            packing.Add<Color>(mesh.Colors);
            packing.Add<Vector2>(mesh.Uvs);
            // When the skin is null, IsSkinned is false: Bytes counts nothing for it and Unpack
            // takes nothing.
            packing.Add<SkinWeight>(mesh.Skin);
            packing.Add<int>(mesh.Triangles);
            packing.End();
            foreach (var shape in mesh.Shapes)
            {
                packing.Add<Vector3>(shape.Moves);
                packing.Add<Vector3>(shape.Turns);
                packing.End();
            }
        }
        files.Save(path, packing);
    }

    static Mesh Unpack(Unpacking packed, About about)
    {
        // Initializers run in the order written, which has to be the order in which Save added the
        // arrays.
        Mesh mesh = new()
        {
            Positions = packed.Take<Vector3>(about.Corners), Normals = packed.Take<Vector3>(about.Corners), Colors = packed.Take<Color>(about.Corners),
            Uvs = packed.Take<Vector2>(about.Corners), Skin = about.IsSkinned ? packed.Take<SkinWeight>(about.Corners) : null,
            Triangles = packed.Take<int>(about.Triangles),
        };
        mesh.Changed();
        return mesh;
    }
}
