using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// Finds the surface of a field with cells that are small where it bends much and large where it is plain: every cell that the surface
/// crosses gets one corner, every edge that it crosses joins the corners of the cells around it.
/// </summary>
sealed class SurfaceNet
{
    public Vector3[] Corners;
    public int[] Triangles;

    /// <summary>Cells double in size from level to level.</summary>
    const int BlockLevel = 5;

    /// <summary>Every so many blocks are looked at first.</summary>
    const int Sample = 7;

    /// <summary>For each pattern of corners inside: whether one sheet of surface can part them from those outside.</summary>
    static readonly bool[] oneSheet = [.. Enumerable.Range(0, 256).Select(inside => HangTogether(inside) && HangTogether(~inside & 255))];

    readonly Field field;
    readonly Vector3 origin;
    readonly float finest, deviation;
    readonly int coarsest;

    /// <summary>X, Y and Z count finest cells; bit i of Inside is set when corner i of the cell lies inside.</summary>
    record struct Cell(int X, int Y, int Z, int Level, int Inside, Vector3 Corner);

    Cell[] cells;
    /// <summary>The cells' numbers by place and level.</summary>
    Dictionary<long, int> byPlace;

    /// <summary>How many times larger than their bends ask for the cells are.</summary>
    float looseness = 1;

    /// <param name="deviation">How far, in metres, a flat triangle may stay from the round surface.</param>
    /// <param name="plenty">More corners than that are no use, so that where all is fur its cells are larger.</param>
    public SurfaceNet(Field field, float finest, float coarsest, float deviation, int plenty)
    {
        this.field = field;
        this.finest = finest;
        this.deviation = deviation;
        this.coarsest = Math.Clamp((int)MathF.Log2(coarsest / finest * 1.01f), 0, BlockLevel);

        var bounds = field.Bounds().Grown(finest * 2);
        origin = bounds.Min;
        FindCells(bounds, plenty);
        Join();
    }

    void FindCells(Box bounds, int plenty)
    {
        float size = finest * (1 << BlockLevel);
        int width = (int)(bounds.Size.X / size) + 1, height = (int)(bounds.Size.Y / size) + 1, depth = (int)(bounds.Size.Z / size) + 1;
        ushort[] all = [.. Enumerable.Range(0, field.Strokes.Length).Where(i => field.Strokes[i].Deed != Deed.Paint).Select(i => (ushort)i)];
        var found = new Cell[width * height * depth][];

        // A few blocks tell how many corners there will be.
        Parallel.For(0, (found.Length + Sample - 1) / Sample, static () => new List<Cell>(), (i, _, list) => Look(i * Sample, list), static _ => { });
        float corners = (float)Sample * found.Sum(static block => block?.Count(static cell => cell.Inside is not (0 or 255)) ?? 0);
        looseness = MathF.Sqrt(MathF.Max(corners / plenty, 1));
        if (looseness < 1.2f) looseness = 1;
        else Array.Clear(found);
        Parallel.For(0, found.Length, static () => new List<Cell>(), (i, _, list) => found[i] == null ? Look(i, list) : list, static _ => { });

        cells = Joined(found);
        byPlace = new(cells.Length);
        for (int i = 0; i < cells.Length; i++) byPlace[Place(cells[i].X, cells[i].Y, cells[i].Z, cells[i].Level)] = i;

        // each core has a list that grows once, and not one for each block
        List<Cell> Look(int i, List<Cell> list)
        {
            int x = i % width << BlockLevel, y = i / width % height << BlockLevel, z = i / width / height << BlockLevel;
            Span<ushort> around = stackalloc ushort[all.Length];
            around = around[..field.Near(At(x, y, z) + new Vector3(size / 2), size * 2, all, around, orFine: true)];
            list.Clear();
            if (!around.IsEmpty) Divide(x, y, z, BlockLevel - 1, around, around, list);
            found[i] = [.. list];
            return list;
        }
    }

    static T[] Joined<T>(T[][] parts)
    {
        var all = new T[parts.Sum(static part => part.Length)];
        int at = 0;
        foreach (var part in parts)
        {
            part.CopyTo(all, at);
            at += part.Length;
        }
        return all;
    }

    /// <summary>Looks for the surface in eight cells of a level that are one of the next.</summary>
    /// <param name="strokes">Those that matter in any of them.</param>
    /// <param name="around">Those that matter in the whole block.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Divide(int x, int y, int z, int level, ReadOnlySpan<ushort> strokes, ReadOnlySpan<ushort> around, List<Cell> cells)
    {
        int width = 1 << level;
        float size = finest * width, reach = size * .8661f;
        var middles = Points(x, y, z, width).Shifted(new Vector3(size / 2));
        Span<byte> close = stackalloc byte[strokes.Length];
        field.Near(middles, reach, strokes, close, out var bends);
        Span<ushort> near = stackalloc ushort[strokes.Length];
        var own = Those(strokes, close, 255, near);
        if (own.IsEmpty) return;

        // Their 27 corners tell where the surface runs; away from it, the middles tell that nothing is here.
        Span<float> grid = stackalloc float[32];
        for (int i = 0; i < 32; i += 8)
        {
            Points8 some = new(Place(origin.X, x, steps[i / 8].X), Place(origin.Y, y, steps[i / 8].Y), Place(origin.Z, z, steps[i / 8].Z));
            field.Distance(some, own).CopyTo(grid[i..]);
        }
        var depths = field.Distance(middles, own);
        // No place in a cell is farther than this from a corner, nor from the middle.
        var clear = Vector256.Create(field.Steepness * reach);
        uint far = Vector256.GreaterThan(Vector256.Abs(depths), clear).ExtractMostSignificantBits();

        for (int i = 0; i < 8; i++)
        {
            var distances = Corners(grid[((i & 1) + (i >> 1 & 1) * 3 + (i >> 2) * 9)..]);
            int inside = Inside(distances);
            bool isCrossed = inside is not (0 or 255), isClose = Vector256.LessThanAny(Vector256.Abs(distances), Vector256.Create(field.Negligible));
            // One of the finest is only needed if a neighbour, which looks at other strokes, may find the surface on its side.
            var least = level == 0 ? Vector256.Create(size * .3f) : clear;
            bool isFar = !isCrossed && ((far >> i & 1) != 0 || Vector256.GreaterThanAll(Vector256.Abs(distances), least));
            if (isFar && (level == 0 || level > coarsest || looseness == 1 || MathF.Abs(depths[i]) > clear[i] * 2)) continue;

            int ownX = x + (i & 1) * width, ownY = y + (i >> 1 & 1) * width, ownZ = z + (i >> 2) * width;
            float bend = bends[i] * looseness;
            bool isPlain = size * size < 8 * bend * deviation * looseness && size < .7f * bend && oneSheet[inside]
                // Where shapes meet there are bends that none of them has: there the middle differs from what the corners say.
                && (!isCrossed || MathF.Abs(Vector256.Sum(distances) / 8 - depths[i]) < 2.5f * deviation * looseness);
            if (level > 0 && !isFar && (level > coarsest || !isPlain))
            {
                Divide(ownX, ownY, ownZ, level - 1, Those(strokes, close, 1 << i, near), around, cells);
                continue;
            }
            // Cells that share a corner must agree on its side, although each looks at the strokes near itself alone: close calls go to all around.
            var corners = Points(ownX, ownY, ownZ, width);
            if (isClose)
            {
                distances = field.Distance(corners, around);
                inside = Inside(distances);
            }
            cells.Add(new(ownX, ownY, ownZ, level, inside, Crossing(corners, distances, inside, middles[i])));
        }

        Vector256<float> Place(float origin, int first, Vector256<float> step) =>
            Vector256.Create(origin) + (Vector256.Create((float)first) + step * width) * finest;

        static Vector256<float> Corners(ReadOnlySpan<float> grid) =>
            Vector256.Create(grid[0], grid[1], grid[3], grid[4], grid[9], grid[10], grid[12], grid[13]);

        static int Inside(Vector256<float> distances) =>
            (int)Vector256.ExtractMostSignificantBits(Vector256.LessThan(distances, Vector256<float>.Zero));

        static ReadOnlySpan<ushort> Those(ReadOnlySpan<ushort> strokes, ReadOnlySpan<byte> marks, int wanted, Span<ushort> into)
        {
            int count = 0;
            for (int k = 0; k < strokes.Length; k++)
            {
                into[count] = strokes[k];
                count += (marks[k] & wanted) != 0 ? 1 : 0;
            }
            return into[..count];
        }
    }

    /// <summary>How many cells the 27 corners of eight cells lie from the first, eight at a time.</summary>
    static readonly Points8[] steps = [.. Enumerable.Range(0, 4).Select(part => new Points8(Enumerable.Range(part * 8, 8)
        .Select(i => new Vector3(i % 3, i / 3 % 3, i / 9 % 3)).ToArray()))];

    /// <summary>Whether these corners of a cell are joined by its edges.</summary>
    static bool HangTogether(int corners)
    {
        int reached = corners & -corners;
        for (int turn = 0; turn < 8; turn++)
            reached |= ((reached & 0x55) << 1 | (reached & 0xAA) >> 1 | (reached & 0x33) << 2 | (reached & 0xCC) >> 2 | (reached & 0x0F) << 4
                | (reached & 0xF0) >> 4) & corners;
        return reached == corners;
    }

    /// <summary>The mean of the places where the surface cuts the cell's edges.</summary>
    static Vector3 Crossing(in Points8 corners, Vector256<float> distances, int inside, Vector3 middle)
    {
        var sum = Vector3.Zero;
        int count = 0;
        for (int corner = 0; corner < 8; corner++)
            for (int axis = 1; axis < 8; axis <<= 1)
            {
                int other = corner | axis;
                if (other == corner || (inside >> corner & 1) == (inside >> other & 1)) continue;

                float a = distances[corner], b = distances[other];
                sum += Vector3.Lerp(corners[corner], corners[other], a / (a - b));
                count++;
            }
        return count > 0 ? sum / count : middle;
    }

    void Join()
    {
        const int share = 2048;
        var parts = new int[(cells.Length + share - 1) / share][];
        Parallel.For(0, parts.Length, static () => new List<int>(), (part, _, list) =>
        {
            list.Clear();
            for (int i = part * share; i < Math.Min(cells.Length, (part + 1) * share); i++) JoinAround(i, list);
            parts[part] = [.. list];
            return list;
        }, static _ => { });

        Triangles = Joined(parts);
        // two thirds of the cells only lie beside the surface, and they take as much memory as all that follows
        Corners = Mending.DropUnused(Array.ConvertAll(cells, static cell => cell.Corner), Triangles);
        (cells, byPlace) = (null, null);
    }

    /// <summary>Makes the faces across those edges of a cell that no smaller cell and no earlier one looks after.</summary>
    void JoinAround(int number, List<int> triangles)
    {
        var cell = cells[number];
        if (cell.Inside is 0 or 255) return;

        int size = 1 << cell.Level;
        Span<int> around = stackalloc int[4];
        for (int axis = 0; axis < 3; axis++)
        {
            int along = 1 << axis, side = 1 << (axis + 1) % 3, up = 1 << (axis + 2) % 3;
            for (int edge = 0; edge < 4; edge++)
            {
                int from = (edge & 1) * side + (edge >> 1) * up;
                bool startsInside = (cell.Inside >> from & 1) != 0;
                if (startsInside == ((cell.Inside >> (from | along) & 1) != 0)) continue;

                bool ours = true;
                for (int i = 0; i < 4 && ours; i++)
                {
                    // Going round the edge; the cell itself is the one opposite to its own edge.
                    int right = i is 1 or 2 ? 1 : 0, top = i >> 1;
                    int stepSide = right - (1 - (edge & 1)), stepUp = top - (1 - (edge >> 1));
                    if (stepSide == 0 && stepUp == 0)
                    {
                        around[i] = number;
                        continue;
                    }
                    int x = cell.X + size * (stepSide * (side & 1) + stepUp * (up & 1));
                    int y = cell.Y + size * (stepSide * (side >> 1 & 1) + stepUp * (up >> 1 & 1));
                    int z = cell.Z + size * (stepSide * (side >> 2) + stepUp * (up >> 2));
                    around[i] = Find(x, y, z, cell.Level);
                    ours = around[i] >= 0 && (cells[around[i]].Level > cell.Level || around[i] > number);
                }
                if (ours) Face(around, startsInside, triangles);
            }
        }
    }

    void Face(ReadOnlySpan<int> around, bool outwards, List<int> triangles)
    {
        int a = around[0], b = around[outwards ? 1 : 3], c = around[2], d = around[outwards ? 3 : 1];
        bool shortCut = Vector3.DistanceSquared(cells[a].Corner, cells[c].Corner) <= Vector3.DistanceSquared(cells[b].Corner, cells[d].Corner);
        if (shortCut)
        {
            Triangle(a, b, c);
            Triangle(a, c, d);
        }
        else
        {
            Triangle(a, b, d);
            Triangle(b, c, d);
        }

        void Triangle(int p, int q, int r)
        {
            // A large cell beside small ones can stand on two sides of the edge.
            if (p == q || q == r || r == p) return;
            triangles.Add(p);
            triangles.Add(q);
            triangles.Add(r);
        }
    }

    /// <summary>The cell that fills this place, which may be larger; -1 when smaller ones do or nothing is there.</summary>
    int Find(int x, int y, int z, int level)
    {
        for (; level <= coarsest; level++)
        {
            int mask = -1 << level;
            if (byPlace.TryGetValue(Place(x & mask, y & mask, z & mask, level), out int number)) return number;
        }
        return -1;
    }

    static long Place(int x, int y, int z, int level) => (long)level << 60 | (long)(x & 0xFFFFF) << 40 | (long)(y & 0xFFFFF) << 20 | (long)(z & 0xFFFFF);

    Vector3 At(int x, int y, int z) => origin + new Vector3(x, y, z) * finest;

    Points8 Points(int x, int y, int z, int size)
    {
        Vector3 a = At(x, y, z), b = At(x + size, y + size, z + size);
        return new(Vector256.Create(a.X, b.X, a.X, b.X, a.X, b.X, a.X, b.X), Vector256.Create(a.Y, a.Y, b.Y, b.Y, a.Y, a.Y, b.Y, b.Y),
            Vector256.Create(a.Z, a.Z, a.Z, a.Z, b.Z, b.Z, b.Z, b.Z));
    }
}
