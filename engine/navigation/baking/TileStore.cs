using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps baked tiles in the user's cache folder, so that the same ground is baked once, whoever stands on it and in whichever scene.</summary>
static class TileStore
{
    static readonly MadeFiles files = new("ground", Maker.Named("Surveyor"));

    /// <summary>Named after whatever lies in it and the walker's measures.</summary>
    public static string PathFor(in NavBake.Part tile, NavGeometry geometry, NavSettings settings)
    {
        const int floats = 10;
        int size = tile.Triangles.Count * floats;
        float[] content = ArrayPool<float>.Shared.Rent(size);
        for (int i = 0; i < tile.Triangles.Count; i++)
        {
            ref var t = ref CollectionsMarshal.AsSpan(geometry.Triangles)[tile.Triangles[i]];
            var at = content.AsSpan(i * floats);
            t.A.CopyTo(at);
            t.B.CopyTo(at[3..]);
            t.C.CopyTo(at[6..]);
            at[9] = t.Solid ? t.Area : -1 - t.Area;
        }

        List<float> around = [tile.X, tile.Z, settings.Radius, settings.Height, settings.Step, settings.Slope];
        foreach (int i in tile.Zones)
        {
            var zone = geometry.Zones[i];
            for (int row = 0; row < 4; row++)
                for (int column = 0; column < 4; column++) around.Add(zone.ToLocal[row, column]);
            around.AddRange([zone.HalfSize.X, zone.HalfSize.Y, zone.HalfSize.Z, zone.Area]);
        }
        string path = files.PathFor(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(around)), MemoryMarshal.AsBytes(content.AsSpan(0, size)));
        ArrayPool<float>.Shared.Return(content);
        return path;
    }

    /// <summary>Null when nobody has baked it.</summary>
    public static TileBake.Tile Load(string path) => files.Load(path, Unpack);

    public static void Save(string path, TileBake.Tile tile)
    {
        Packing packing = new();
        packing.Add<int>([tile.X, tile.Z, tile.Pieces.Count, tile.Corners.Count, tile.Patches.Count]);
        packing.Add<(int, int)>(CollectionsMarshal.AsSpan(tile.Pieces));
        packing.Add<ConvexCut.Corner>(CollectionsMarshal.AsSpan(tile.Corners));
        foreach (var patch in tile.Patches) patch.Pack(packing);
        files.Save(path, packing);
    }

    static TileBake.Tile Unpack(Unpacking packed)
    {
        int[] head = packed.Take<int>(5);
        TileBake.Tile tile = new(head[0], head[1]);
        tile.Pieces.AddRange(packed.Take<(int, int)>(head[2]));
        tile.Corners.AddRange(packed.Take<ConvexCut.Corner>(head[3]));
        for (int i = 0; i < head[4]; i++) tile.Patches.Add(new(packed));
        return tile;
    }
}
