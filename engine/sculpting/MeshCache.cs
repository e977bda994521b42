using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Keeps finished meshes in the user's cache folder under a name that tells what they were made from.</summary>
static class MeshCache
{
    static bool isTidy;

    /// <summary>A hash of the files that decide how bodies turn out.</summary>
    static readonly string sculptor = typeof(MeshCache).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(about => about.Key == "Sculptor").Value;

    static string Folder => Path.Combine(UserFolders.Cache, "meshes");

    /// <summary>Other strokes, another skeleton or another sculptor give another name.</summary>
    public static string PathFor(ReadOnlySpan<byte> strokes, ReadOnlySpan<byte> settings)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(sculptor));
        hash.AppendData(settings);
        hash.AppendData(strokes);
        return Path.Combine(Folder, Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 12)) + ".mesh");
    }

    /// <summary>Null when they aren't there or the file is damaged.</summary>
    public static Mesh[] Load(string path)
    {
        var meshes = Files.Read(path, Unpack);
        if (meshes != null) Renew(path);
        return meshes;
    }

    static void Renew(string path)
    {
        try
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // it belongs to another user, who looks after it
        }
    }

    public static void Save(string path, Mesh[] meshes)
    {
        Files.Write(path, Pack(meshes));
        // thousands of files lie there, and hundreds may be added at once
        if (!Interlocked.Exchange(ref isTidy, true)) DropOld();
    }

    /// <summary>What nobody has asked for in two months was made by an older game.</summary>
    static void DropOld()
    {
        try
        {
            foreach (var file in new DirectoryInfo(Folder).GetFiles())
                if (file.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-60)) file.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not tidy {Folder}: {e.Message}");
        }
    }

    static byte[] Pack(Mesh[] meshes)
    {
        using MemoryStream stream = new();
        Write<int>([meshes.Length]);
        foreach (var mesh in meshes)
        {
            Write<int>([mesh.Positions.Length, mesh.Triangles.Length, mesh.Skin == null ? 0 : 1, mesh.Shapes.Length]);
            Write<Vector3>(mesh.Positions);
            Write<Vector3>(mesh.Normals);
            Write<Color>(mesh.Colors);
            Write<Vector2>(mesh.Uvs);
            Write<SkinWeight>(mesh.Skin);
            Write<int>(mesh.Triangles);
            foreach (var shape in mesh.Shapes)
            {
                Write<Vector3>(shape.Moves);
                Write<Vector3>(shape.Turns);
            }
        }
        Write<uint>([Checksum(stream.GetBuffer().AsSpan(0, (int)stream.Length))]);
        return stream.ToArray();

        void Write<T>(ReadOnlySpan<T> values) where T : unmanaged => stream.Write(MemoryMarshal.AsBytes(values));
    }

    static Mesh[] Unpack(byte[] bytes)
    {
        int at = 0, end = bytes.Length - sizeof(uint);
        if (end < 0 || Checksum(bytes.AsSpan(0, end)) != BitConverter.ToUInt32(bytes, end)) throw new InvalidDataException("it is not whole");

        var meshes = new Mesh[Read<int>(1)[0]];
        for (int i = 0; i < meshes.Length; i++)
        {
            var (corners, triangles, skinned, shapes) = Read<int>(4) switch { var counts => (counts[0], counts[1], counts[2] != 0, counts[3]) };
            Mesh mesh = meshes[i] = new()
            {
                Positions = Read<Vector3>(corners), Normals = Read<Vector3>(corners), Colors = Read<Color>(corners), Uvs = Read<Vector2>(corners),
                Skin = skinned ? Read<SkinWeight>(corners) : null, Triangles = Read<int>(triangles), Shapes = new MeshShape[shapes],
            };
            for (int k = 0; k < shapes; k++) mesh.Shapes[k] = new("", Read<Vector3>(corners), Read<Vector3>(corners));
            mesh.Changed();
        }
        return meshes;

        T[] Read<T>(int count) where T : unmanaged
        {
            var values = MemoryMarshal.Cast<byte, T>(bytes.AsSpan(at, count * Marshal.SizeOf<T>())).ToArray();
            at += count * Marshal.SizeOf<T>();
            return values;
        }
    }

    static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        uint sum = ~0u;
        foreach (ulong word in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = BitOperations.Crc32C(sum, word);
        foreach (byte rest in bytes[(bytes.Length & ~7)..]) sum = BitOperations.Crc32C(sum, rest);
        return ~sum;
    }
}
