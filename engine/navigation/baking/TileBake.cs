namespace Engine;

/// <summary>Bakes one tile after the other; every worker has its own.</summary>
sealed class TileBake
{
    /// <summary>How far a simplified wall may stray, in cells: 2.4 cm for a body 0.8 m wide.</summary>
    const float Tolerance = .3f;

    readonly Ground ground;
    readonly Outlines outlines;
    readonly ConvexCut cut = new();

    public TileBake(NavSettings settings)
    {
        ground = new(settings);
        outlines = new(ground);
    }

    public Tile Bake(int x, int z, NavGeometry geometry, List<int> triangles, List<int> zones)
    {
        Tile tile = new(x * Ground.TileCells, z * Ground.TileCells);
        ground.Sample(x, z, geometry, triangles, zones);
        outlines.Begin();
        while (outlines.NextPatch())
        {
            // Between walls that stand very close, straightened lines may cross: then keep nearer to the truth.
            for (float tolerance = Tolerance * Outlines.Units; ; tolerance = tolerance > 4 ? tolerance / 2 : 0)
            {
                outlines.Draw(tolerance);
                if (cut.Cut(outlines.Lines, Ground.TileCells * Outlines.Units) || tolerance == 0) break;
            }
            if (cut.Pieces.Count == 0) continue;

            int firstPiece = tile.Pieces.Count, firstCorner = tile.Corners.Count;
            foreach (int start in cut.Pieces) tile.Pieces.Add(new(firstCorner + start, tile.Patches.Count));
            foreach (var corner in cut.Corners) tile.Corners.Add(corner.Beyond < 0 ? corner : corner with { Beyond = corner.Beyond + firstPiece });
            tile.Patches.Add(PatchOfOutline(tile));
        }
        return tile;
    }

    NavPatch PatchOfOutline(Tile tile)
    {
        const int side = Ground.TileCells + 1;
        int left = side, right = 0, low = side, high = 0;
        for (int i = 0; i < outlines.SpotAt.Length; i++)
        {
            if (outlines.SpotAt[i] < 0) continue;
            (left, right) = (Math.Min(left, i % side), Math.Max(right, i % side));
            (low, high) = (Math.Min(low, i / side), Math.Max(high, i / side));
        }

        int width = right - left + 1;
        var heights = new float[width * (high - low + 1)];
        for (int i = 0; i < heights.Length; i++)
        {
            int spot = outlines.SpotAt[(low + i / width) * side + left + i % width];
            heights[i] = spot < 0 ? float.NaN : ground.Spots[spot].Y;
        }
        return new(tile.X + left, tile.Z + low, width, heights, (byte)outlines.Area);
    }

    /// <summary>The convex pieces of a tile; X and Z are where it begins, in cells.</summary>
    public sealed record Tile(int X, int Z)
    {
        public readonly List<(int FirstCorner, int Patch)> Pieces = [];
        public readonly List<ConvexCut.Corner> Corners = [];
        public readonly List<NavPatch> Patches = [];
    }
}
