namespace HollowHunt;

public sealed partial class FloorPlan
{
    /// <summary>The rooms with a floor, and their outlines against the clock, in metres from the middle of the plan: for its map.</summary>
    public IEnumerable<(char Room, List<Vector2> Outline)> Outlines()
    {
        var done = new bool[columns, rows];
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                if (!done[column, row] && At(column, row) is { Floor: not null })
                    yield return (Letter(column, row, 0), Trace(Fill(column, row, done)));
    }

    /// <summary>All cells with the same letter that hang together.</summary>
    HashSet<(int X, int Y)> Fill(int column, int row, bool[,] done)
    {
        HashSet<(int X, int Y)> cells = [];
        Stack<(int X, int Y)> open = new([(column, row)]);
        char letter = Letter(column, row, 0);
        while (open.TryPop(out var cell))
        {
            if (Letter(cell.X, cell.Y, 0) != letter || !cells.Add(cell)) continue;

            done[cell.X, cell.Y] = true;
            foreach (var (x, y) in ways) open.Push((cell.X + x, cell.Y + y));
        }
        return cells;
    }

    /// <summary>Goes once around the outside of some cells.</summary>
    List<Vector2> Trace(HashSet<(int X, int Y)> cells)
    {
        // corners are counted from the upper left; with the cells to the left one goes against the clock
        Dictionary<(int X, int Y), (int X, int Y)> next = [];
        foreach (var (x, y) in cells)
        {
            if (!cells.Contains((x, y - 1))) next[(x + 1, y)] = (x, y);
            if (!cells.Contains((x - 1, y))) next[(x, y)] = (x, y + 1);
            if (!cells.Contains((x, y + 1))) next[(x, y + 1)] = (x + 1, y + 1);
            if (!cells.Contains((x + 1, y))) next[(x + 1, y + 1)] = (x + 1, y);
        }
        List<Vector2> outline = [];
        var first = next.Keys.Min();
        (int X, int Y) before = default;
        for (var at = first; next.Remove(at, out var to); (before, at) = (at, to))
        {
            bool bends = outline.Count == 0 || (at.X - before.X, at.Y - before.Y) is var way && way != (to.X - at.X, to.Y - at.Y);
            if (bends) outline.Add(new((at.X - columns / 2f) * Cell, (rows / 2f - at.Y) * Cell));
        }
        return outline;
    }
}
