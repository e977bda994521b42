/*
 * Turns triangles and zones into a NavMap in two stages. Sort hands each tile the things that may
 * affect it, and the parallel Bake loads or bakes the tiles independently. Sew then numbers their
 * pieces for the whole map, after which Match pairs sides along the seams, FindIslands groups
 * joined pieces, and Build drops small groups and writes the linked sides that FindTwins pairs up.
 * The order matters: Build relies on the sorted stitches from Match and on the island numbers. The
 * class holds no state; what lasts between bakes is the caller's dictionary of known tiles.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Makes a map of the ground that a body can walk on: tile by tile on all cores, then sewn together.</summary>
static class NavBake
{
    public static NavMap Bake(NavGeometry geometry, NavSettings settings) => Bake(geometry, settings, [], []);

    /// <param name="known">Tiles by their number along X and Z, baked before; all that are new are added.</param>
    /// <param name="changed">Only tiles near these places are baked; none for all.</param>
    public static NavMap Bake(NavGeometry geometry, NavSettings settings, Dictionary<(int, int), TileBake.Tile> known, List<Box> changed)
    {
        var tiles = Sort(geometry, settings);
        if (changed.Count > 0)
        {
            HashSet<(int, int)> old = [.. changed.SelectMany(box => Touched(box, geometry, settings))];
            tiles.RemoveAll(tile => !old.Contains((tile.X, tile.Z)));
            // A touched tile that has no triangle near it any more is missing from the list and
            // won't be baked again. Its old entry must go here, or vanished ground would stay on
            // the map.
            foreach (var tile in old) known.Remove(tile);
        }

        var baked = Bake(tiles, geometry, settings, isKept: changed.Count == 0);
        // Results stand in the order of the tiles, so the same index gives the key. Keys count in
        // tiles, whereas X and Z of a baked tile count in cells. This fills the caller's
        // dictionary, ready for a later call with changes.
        for (int i = 0; i < baked.Length; i++) known[(tiles[i].X, tiles[i].Z)] = baked[i];
        return Sew(known.Values, settings);
    }

    /// <summary>Whoever bakes the same ground later finds it in the <see cref="TileStore"/>.</summary>
    public static void BakeAhead(NavGeometry geometry, NavSettings settings) => Bake(Sort(geometry, settings), geometry, settings);

    /// <param name="isKept">Ground that changes while somebody plays seldom comes again.</param>
    static TileBake.Tile[] Bake(List<Part> tiles, NavGeometry geometry, NavSettings settings, bool isKept = true)
    {
        var baked = new TileBake.Tile[tiles.Count];
        // Each round writes only its own slot, so no lock is needed. The worker starts as null and
        // is made at the first tile that the store doesn't give; it is then handed from round to
        // round within one task and not shared between tasks.
        Parallel.For(0, tiles.Count, () => (TileBake)null, (i, _, worker) =>
        {
            string path = isKept ? TileStore.PathFor(tiles[i], geometry, settings) : null;
            if (isKept && (baked[i] = TileStore.Load(path)) != null) return worker;

            worker ??= new(settings);
            var (x, z, triangles, zones) = tiles[i];
            baked[i] = worker.Bake(x, z, geometry, triangles, zones);
            if (isKept) TileStore.Save(path, baked[i]);
            return worker;
        }, _ => { });
        return baked;
    }

    static float SizeOfTile(NavSettings settings) => Ground.TileCells * settings.Cell;

    /// <summary>How far from a tile things still matter to it.</summary>
    static float Margin(NavSettings settings) => settings.Radius * 2 + settings.Cell * 8;

    /// <summary>The place in which everything matters to tiles near a change.</summary>
    public static Box Around(Box change, NavSettings settings) => change.Grown(SizeOfTile(settings) + 2 * Margin(settings));

    /// <summary>Lists for each tile what lies in it or near enough to matter.</summary>
    static List<Part> Sort(NavGeometry geometry, NavSettings settings)
    {
        Dictionary<(int, int), int> found = [];
        List<Part> tiles = [];
        var triangles = CollectionsMarshal.AsSpan(geometry.Triangles);
        for (int i = 0; i < triangles.Length; i++)
        {
            ref var t = ref triangles[i];
            // The box around the triangle decides, so a tile may also get a slanting triangle that
            // passes it by.
            foreach (var tile in Touched(new(Vector3.Min(t.A, Vector3.Min(t.B, t.C)), Vector3.Max(t.A, Vector3.Max(t.B, t.C))), geometry, settings))
            {
                if (!found.TryGetValue(tile, out int index))
                {
                    found[tile] = index = tiles.Count;
                    tiles.Add(new(tile.X, tile.Z, [], []));
                }
                tiles[index].Triangles.Add(i);
            }
        }
        // Zones only join tiles that already have triangles; a zone over empty space makes no
        // tile.
        for (int i = 0; i < geometry.Zones.Count; i++)
            foreach (var tile in Touched(geometry.Zones[i].Bounds, geometry, settings))
                if (found.TryGetValue(tile, out int index)) tiles[index].Zones.Add(i);
        return tiles;
    }

    /// <summary>The tiles to which something matters.</summary>
    static IEnumerable<(int X, int Z)> Touched(Box box, NavGeometry geometry, NavSettings settings)
    {
        float size = SizeOfTile(settings), margin = Margin(settings);
        Vector3 min = Vector3.Max(box.Min, geometry.Bounds.Min), max = Vector3.Min(box.Max, geometry.Bounds.Max);
        // With tiles of 10 and a margin of 2, a box from 9 to 11 gives 7 / 10 and 13 / 10, so
        // tiles 0 and 1. Floor is needed below zero, where a plain cast would put -0.3 into tile 0
        // instead of -1.
        int right = (int)MathF.Floor((max.X + margin) / size), top = (int)MathF.Floor((max.Z + margin) / size);
        for (int z = (int)MathF.Floor((min.Z - margin) / size); z <= top; z++)
            for (int x = (int)MathF.Floor((min.X - margin) / size); x <= right; x++) yield return (x, z);
    }

    static NavMap Sew(IEnumerable<TileBake.Tile> tiles, NavSettings settings)
    {
        List<Piece> pieces = [];
        List<Seam> seams = [];
        List<NavPatch> patches = [];
        foreach (var tile in tiles)
        {
            // Within a tile, pieces and patches count from 0, so the totals before it shift them
            // to map numbers. The tile's patches are added only after the loop, to keep
            // patches.Count still until then.
            int firstPiece = pieces.Count;
            for (int i = 0; i < tile.Pieces.Count; i++)
            {
                var (first, patch) = tile.Pieces[i];
                int end = i + 1 < tile.Pieces.Count ? tile.Pieces[i + 1].FirstCorner : tile.Corners.Count;
                pieces.Add(new(tile, first, end - first, patches.Count + patch, firstPiece));
                for (int corner = first; corner < end; corner++)
                    if (tile.Corners[corner].Beyond == ConvexCut.Seam)
                        seams.Add(SeamAt(tile, corner, corner + 1 < end ? corner + 1 : first, pieces.Count - 1, corner - first));
            }
            patches.AddRange(tile.Patches);
        }

        var stitches = Match(seams, pieces, patches);
        var islands = FindIslands(pieces, stitches, settings);
        return Build(pieces, patches, stitches, islands, settings);
    }

    static Seam SeamAt(TileBake.Tile tile, int corner, int next, int piece, int side)
    {
        GridPoint a = tile.Corners[corner].Point, b = tile.Corners[next].Point;
        // Tiles begin at whole cells, so places in the map stay exact integers: X 64 in a tile
        // that begins at cell 100 becomes 100 * 64 + 64 = 6464. Neighbouring tiles thus get equal
        // numbers for a shared line.
        int x = tile.X * Outlines.Units, z = tile.Z * Outlines.Units;
        return a.X == b.X
            ? new(true, a.X + x, Math.Min(a.Z, b.Z) + z, Math.Max(a.Z, b.Z) + z, b.Z > a.Z, piece, side)
            : new(false, a.Z + z, Math.Min(a.X, b.X) + x, Math.Max(a.X, b.X) + x, b.X > a.X, piece, side);
    }

    /// <summary>Finds which pieces meet along the seams, at the same height.</summary>
    static List<Stitch> Match(List<Seam> seams, List<Piece> pieces, List<NavPatch> patches)
    {
        List<Stitch> stitches = [];
        // Sorting brings seams on the same line together by where they begin. The inner loop can
        // then stop at the first one that begins at or after the end of a, and b.Low is where the
        // overlap starts.
        seams.Sort((a, b) => (a.Upright, a.Line, a.Low).CompareTo((b.Upright, b.Line, b.Low)));
        for (int i = 0; i < seams.Count; i++)
        {
            var a = seams[i];
            for (int j = i + 1; j < seams.Count && seams[j].Upright == a.Upright && seams[j].Line == a.Line && seams[j].Low < a.High; j++)
            {
                var b = seams[j];
                int high = Math.Min(a.High, b.High);
                // Ground lies on the left of each side, so pieces that face each other run
                // opposite ways. A mismatch only skips this pair, since another floor may overlap
                // at the right height.
                if (a.Forward == b.Forward || Math.Abs(HeightOf(a, b.Low + high) - HeightOf(b, b.Low + high)) > .02f) continue;
                stitches.Add(new(a.Piece, a.Side, b.Low, high, b.Piece));
                stitches.Add(new(b.Piece, b.Side, b.Low, high, a.Piece));
            }
        }
        stitches.Sort((a, b) => (a.Piece, a.Side, a.Low).CompareTo((b.Piece, b.Side, b.Low)));
        return stitches;

        float HeightOf(in Seam seam, int twice)
        {
            // The sum of both ends is twice the middle, which avoids halving an integer: an
            // overlap from 64 to 128 gives 192, hence 1.5 cells.
            float along = twice / 2f / Outlines.Units, line = (float)seam.Line / Outlines.Units;
            return patches[pieces[seam.Piece].Patch].HeightAt(seam.Upright ? line : along, seam.Upright ? along : line);
        }
    }

    /// <summary>Gives all pieces that are joined the same number, from 0; -1 if together they are too small to matter.</summary>
    static int[] FindIslands(List<Piece> pieces, List<Stitch> stitches, NavSettings settings)
    {
        // Each piece points to another of its group, and a root points to itself; at first every
        // piece is its own root.
        var island = new int[pieces.Count];
        for (int i = 0; i < island.Length; i++) island[i] = i;
        for (int i = 0; i < island.Length; i++)
            for (int side = 0; side < pieces[i].Count; side++)
                if (pieces[i].Beyond(side) >= 0) island[Root(i)] = Root(pieces[i].Beyond(side));
        foreach (var stitch in stitches) island[Root(stitch.Piece)] = Root(stitch.Other);

        var size = new double[pieces.Count];
        for (int i = 0; i < island.Length; i++) size[Root(i)] += pieces[i].Size();
        // Sizes are in square units, so the least area is converted too: with cells of 0.64 a unit
        // is 0.01, and an area of 1 becomes 10000.
        double unit = settings.Cell / Outlines.Units, least = settings.MinArea / (unit * unit);

        // Only roots get a number here, and small groups use none up, so island numbers have no
        // gaps. The other pieces then take the number of their root.
        int count = 0;
        var numbers = new int[pieces.Count];
        for (int i = 0; i < island.Length; i++)
            if (island[i] == i) numbers[i] = size[i] < least ? -1 : count++;
        return [.. island.Select((_, i) => numbers[Root(i)])];

        // Finds the root, then points all that was passed on the way straight at it, which keeps
        // later searches short.
        int Root(int i)
        {
            int root = i;
            while (island[root] != root) root = island[root];
            while (island[i] != root) (island[i], i) = (root, island[i]);
            return root;
        }
    }

    static NavMap Build(List<Piece> pieces, List<NavPatch> patches, List<Stitch> stitches, int[] islands, NavSettings settings)
    {
        var kept = new int[pieces.Count];
        int count = 0;
        for (int i = 0; i < kept.Length; i++) kept[i] = islands[i] < 0 ? -1 : count++;

        float unit = settings.Cell / Outlines.Units;
        const float offset = Ground.Offset * Outlines.Units;
        List<NavMap.Side> sides = [];
        var polygons = new NavMap.Polygon[count];
        // Moves forward only, alongside pieces and sides, which works because the stitches are
        // sorted by piece, side and start. Those of dropped pieces are passed over when the next
        // piece begins.
        int stitch = 0;
        for (int i = 0; i < kept.Length; i++)
        {
            while (stitch < stitches.Count && stitches[stitch].Piece < i) stitch++;
            if (kept[i] < 0) continue;

            var piece = pieces[i];
            int first = sides.Count;
            for (int side = 0; side < piece.Count; side++)
            {
                var (begin, end) = (piece.At(side), piece.At((side + 1) % piece.Count));
                int other = piece.Beyond(side);
                if (other != ConvexCut.Seam)
                {
                    Add(begin, other);
                    continue;
                }

                // Where several pieces meet this side, it is divided between them.
                int firstStitch = stitch;
                while (stitch < stitches.Count && stitches[stitch].Piece == i && stitches[stitch].Side == side) stitch++;
                bool upright = begin.X == end.X, forward = upright ? end.Z > begin.Z : end.X > begin.X;
                // Stitches are sorted upwards, so a side that runs down takes them from the last.
                // For a side from 192 to 0 with stitches 0 to 64 and 64 to 128, this adds wall
                // from 192, then openings from 128 and from 64. Gaps before, between and after
                // stitches become wall.
                var reached = begin;
                for (int s = forward ? firstStitch : stitch - 1; forward ? s < stitch : s >= firstStitch; s += forward ? 1 : -1)
                {
                    GridPoint start = Along(forward ? stitches[s].Low : stitches[s].High);
                    if (start != reached) Add(reached, ConvexCut.Wall);
                    Add(start, stitches[s].Other);
                    reached = Along(forward ? stitches[s].High : stitches[s].Low);
                }
                if (reached != end) Add(reached, ConvexCut.Wall);

                GridPoint Along(int at) => upright ? begin with { Z = at } : begin with { X = at };
            }
            // Taken only after the last Add for this piece, since a growing list moves its
            // storage. Links wrap around, so the sides form a ring; each side ends where its next
            // begins.
            var own = CollectionsMarshal.AsSpan(sides)[first..];
            for (int side = 0; side < own.Length; side++)
                (own[side].Previous, own[side].Next) = (first + (side + own.Length - 1) % own.Length, first + (side + 1) % own.Length);
            polygons[kept[i]] = new()
            {
                First = first, End = sides.Count, Patch = piece.Patch, Area = patches[piece.Patch].Area, Island = islands[i], FirstExit = -1
            };

            void Add(GridPoint point, int other)
            {
                // The height comes from the piece's own patch, so two pieces may differ slightly
                // at a shared point. Joined pieces share an island, so whatever lies beyond a kept
                // piece is kept as well.
                float height = patches[piece.Patch].HeightAt((float)point.X / Outlines.Units, (float)point.Z / Outlines.Units);
                sides.Add(new() { From = new((point.X + offset) * unit, height, (point.Z + offset) * unit), Beyond = other < 0 ? -1 : kept[other], Twin = -1 });
            }
        }
        FindTwins(polygons, CollectionsMarshal.AsSpan(sides));
        return new(settings, polygons, [.. sides], [.. patches]);
    }

    static void FindTwins(NavMap.Polygon[] polygons, Span<NavMap.Side> sides)
    {
        for (int polygon = 0; polygon < polygons.Length; polygon++)
            for (int side = polygons[polygon].First; side < polygons[polygon].End; side++)
            {
                int other = sides[side].Beyond;
                if (other < 0) continue;
                // A twin runs the other way, so it ends where this side starts. That also tells
                // apart several sides shared by the same two polygons.
                for (int twin = polygons[other].First; twin < polygons[other].End; twin++)
                    if (sides[twin].Beyond == polygon && IsSame(sides[sides[twin].Next].From, sides[side].From)) sides[side].Twin = twin;
            }

        // Height is left out because it may differ between patches. X and Z can be compared
        // exactly, as both come from the same integers by the same formula.
        static bool IsSame(Vector3 a, Vector3 b) => a.X == b.X && a.Z == b.Z;
    }

    /// <summary>A convex piece of a tile; what it tells is numbered and placed within the whole map.</summary>
    readonly record struct Piece(TileBake.Tile Tile, int First, int Count, int Patch, int FirstOfTile)
    {
        public GridPoint At(int side)
        {
            var point = Tile.Corners[First + side].Point;
            return new(point.X + Tile.X * Outlines.Units, point.Z + Tile.Z * Outlines.Units);
        }

        public int Beyond(int side)
        {
            // Negative values mark a wall or seam and must not be shifted.
            int piece = Tile.Corners[First + side].Beyond;
            return piece < 0 ? piece : piece + FirstOfTile;
        }

        public double Size()
        {
            // Adds up a fan of triangles from corner 0, each counted twice: a square of 64 gives
            // 4096 + 4096, halved to 4096 square units.
            double twice = 0;
            for (int i = 2; i < Count; i++) twice += GridPoint.Side(At(0), At(i - 1), At(i));
            return twice / 2;
        }
    }

    /// <summary>A side of a piece where another patch or tile may go on; forward if it runs towards greater numbers.</summary>
    readonly record struct Seam(bool Upright, int Line, int Low, int High, bool Forward, int Piece, int Side);

    /// <summary>The part of a piece's side where another piece begins.</summary>
    readonly record struct Stitch(int Piece, int Side, int Low, int High, int Other);

    /// <summary>A tile that isn't baked yet, and what lies in it or near enough to matter.</summary>
    public readonly record struct Part(int X, int Z, List<int> Triangles, List<int> Zones);
}
