namespace HollowHunt;

public sealed partial class FloorPlan
{
    /// <summary>How thick what is over a room is, and how much what covers that.</summary>
    const float Boards = .2f, Cover = .2f;

    /// <summary>Ceilings that aren't flat, each over all that hangs together.</summary>
    void Roofs(Site site)
    {
        var done = new bool[columns, rows];
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                if (!done[column, row] && At(column, row) is { Over: { } form } room) Roof(site, room, form, Under(form, column, row, done));
    }

    /// <summary>All cells with the same letter, and those with the same roof from which no wall divides them.</summary>
    HashSet<(int X, int Y)> Under(Roofline form, int column, int row, bool[,] done)
    {
        HashSet<(int X, int Y)> cells = [];
        Stack<(int X, int Y)> open = new([(column, row)]);
        while (open.TryPop(out var cell))
        {
            if (!cells.Add(cell)) continue;

            done[cell.X, cell.Y] = true;
            for (int way = 0; way < 4; way++)
            {
                var (x, y) = (cell.X + ways[way].X, cell.Y + ways[way].Y);
                bool isSame = Letter(x, y, 0) == Letter(cell.X, cell.Y, 0);
                if (isSame || !HasWall(cell.X, cell.Y, way) && ReferenceEquals(At(x, y)?.Over, form)) open.Push((x, y));
            }
        }
        return cells;
    }

    bool HasWall(int column, int row, int way) => Border(column, row, way) is var border && (border == '|' || Openings.ContainsKey(border));

    void Roof(Site site, Room room, Roofline form, HashSet<(int X, int Y)> cells)
    {
        int wide = cells.Max(c => c.X) - cells.Min(c => c.X), deep = cells.Max(c => c.Y) - cells.Min(c => c.Y), way = form.Towards ?? (wide < deep ? 1 : 0);
        var at = site.Turned(way * 90).At(0, room.Top, 0);

        // seen that way: how far to the right a cell lies, and how far ahead
        (float X, float Z) Middle((int X, int Y) cell)
        {
            var (x, z) = ((cell.X + .5f - columns / 2f) * Cell, (rows / 2f - cell.Y - .5f) * Cell);
            return way switch { 0 => (x, z), 1 => (-z, x), 2 => (-x, -z), _ => (z, -x) };
        }

        var middles = cells.Select(Middle).ToList();
        float near = middles.Min(m => m.Z) - Cell / 2, length = middles.Max(m => m.Z) + Cell / 2 - near;
        List<Vector2> profile = form.Profile().ConvertAll(point => new Vector2(near + point.X * length, point.Y * form.Rise));
        foreach (var (left, right, from, to) in Pieces(middles))
            for (int i = 1; i < profile.Count; i++)
                if (Cut(profile[i - 1], profile[i], from, to) is var (low, high)) Pane(at, room, form, left, right, low, high);

        foreach (var cell in cells)
            for (int side = 0; side < 4; side++)
            {
                var (x, y) = ways[(way + side) % 4];
                bool isEdge = !cells.Contains((cell.X + x, cell.Y + y));
                if (!isEdge && !HasWall(cell.X, cell.Y, (way + side) % 4)) continue;

                var (right, ahead) = Middle(cell);
                // nothing beyond it: there the wall is thicker
                float outside = !isEdge ? 0 : At(cell.X + x, cell.Y + y) switch { null => Leak, { Ceiling: null } => Wall / 2, _ => 0 };
                Above(at.At(right, 0, ahead).Turned(side * 90).At(0, 0, Cell / 2), room, profile, ahead, side, outside);
            }
    }

    /// <summary>Rectangles that cover all cells, from their left to their right and from near to far.</summary>
    List<(float Left, float Right, float From, float To)> Pieces(List<(float X, float Z)> middles)
    {
        List<(float Left, float Right, float From, float To)> pieces = [];
        foreach (var line in middles.GroupBy(m => m.X).OrderBy(line => line.Key))
        {
            float left = line.Key - Cell / 2;
            var ahead = line.Select(m => m.Z - Cell / 2).Order().ToList();
            for (int first = 0, next; first < ahead.Count; first = next)
            {
                next = first + 1;
                while (next < ahead.Count && ahead[next] < ahead[next - 1] + Cell * 1.5f) next++;
                var (from, to) = (ahead[first], ahead[next - 1] + Cell);
                int beside = pieces.FindIndex(p => MathF.Abs(p.Right - left) < .01f && MathF.Abs(p.From - from) < .01f && MathF.Abs(p.To - to) < .01f);
                if (beside < 0) pieces.Add((left, left + Cell, from, to));
                else pieces[beside] = pieces[beside] with { Right = left + Cell };
            }
        }
        return pieces;
    }

    /// <summary>What of a line lies between two places.</summary>
    static (Vector2 Low, Vector2 High)? Cut(Vector2 a, Vector2 b, float from, float to)
    {
        if (b.X - a.X < .001f) return a.X > from + .001f && a.X < to + .001f ? (a, b) : null;

        float first = MathF.Max(a.X, from), last = MathF.Min(b.X, to);
        return last - first < .001f ? null : (Vector2.Lerp(a, b, (first - a.X) / (b.X - a.X)), Vector2.Lerp(a, b, (last - a.X) / (b.X - a.X)));
    }

    /// <summary>One even part of it. The places are metres ahead and metres up.</summary>
    void Pane(Site at, Room room, Roofline form, float left, float right, Vector2 from, Vector2 to)
    {
        float width = right - left, length = Vector2.Distance(from, to), pitch = MathF.Atan2(to.Y - from.Y, to.X - from.X) * Maths.Degrees;
        // at a ridge both sides go on until they meet above it, and no light falls in between
        float steep = form.Form == RoofForm.Gable ? MathF.Abs(to.Y - from.Y) / MathF.Max(to.X - from.X, .001f) : 0, ridge = form.Rise - .001f,
            before = from.Y > ridge ? steep : 0, beyond = to.Y > ridge ? steep : 0;
        bool isUpright = to.X - from.X < .001f;
        var pane = at.At((left + right) / 2, from.Y, from.X).Turned(pitch: -pitch);
        if (isUpright && form.Panes is { } glass)
        {
            pane.Box(glass, new(0, .05f, length / 2), new(width, .04f, length));
            int bars = (int)(width / 1.3f);
            for (int i = 0; i <= bars; i++) pane.Box(Frames ?? room.Ceiling, new((i - bars / 2f) * width / bars, .05f, length / 2), new(.07f, .14f, length));
            foreach (float across in (float[])[.1f, .5f, .94f]) pane.Box(Frames ?? room.Ceiling, new(0, .05f, length * across), new(width, .12f, .07f));
        }
        else pane.Box(room.Ceiling, new(0, Boards / 2, (length + (beyond - before) * Boards) / 2), new(width, Boards, length + (beyond + before) * Boards));
        pane.Solid(new(0, Boards / 2, length / 2), new(width, Boards, length));
        if (form.Rafters is { } wood && !isUpright)
        {
            int rafters = (int)MathF.Max(1, MathF.Round(width / 1.35f));
            for (int i = 0; i <= rafters; i++) pane.Box(wood, new((i / (float)rafters - .5f) * (width - .1f), -.07f, length / 2), new(.1f, .15f, length));
            foreach (float across in (float[])[.33f, .67f]) pane.Box(wood, new(0, -.17f, length * across), new(width, .11f, .12f));
        }
        if (form.Cover is null || isUpright) return;

        // over the edge below, and as far as the other side above
        float low = from.Y < .01f && from.Y < to.Y ? form.Eaves : MathF.Max(.1f, before * (Boards + Cover)),
            high = to.Y < .01f && to.Y < from.Y ? form.Eaves : MathF.Max(.1f, beyond * (Boards + Cover));
        Slate(pane, form.Cover, width / 2 + form.Eaves, -low, length + high, form.Eaves);
    }

    /// <summary>A box that lies on boards: of its lower side only the rim is there, which sticks out.</summary>
    static void Slate(Site at, Material material, float right, float near, float far, float rim)
    {
        const float low = Boards, top = Boards + Cover;
        at.Quad(material, new(-right, top, near), new(-right, top, far), new(right, top, far), new(right, top, near))
            .Quad(material, new(-right, low, near), new(-right, top, near), new(right, top, near), new(right, low, near))
            .Quad(material, new(right, low, far), new(right, top, far), new(-right, top, far), new(-right, low, far))
            .Quad(material, new(-right, low, far), new(-right, top, far), new(-right, top, near), new(-right, low, near))
            .Quad(material, new(right, low, near), new(right, top, near), new(right, top, far), new(right, low, far));
        if (rim == 0) return;

        foreach (var (left, end, from, to) in ((float, float, float, float)[])[(-right, right, near, near + rim), (-right, right, far - rim, far),
            (-right, rim - right, near, far), (right - rim, right, near, far)])
            at.Quad(material, new(end, low, from), new(end, low, to), new(left, low, to), new(left, low, from));
    }

    /// <summary>What stands on a wall up to the ceiling: the end of a gable, the high side of a slope.</summary>
    void Above(Site at, Room room, List<Vector2> profile, float ahead, int side, float outside)
    {
        float half = Cell / 2;
        if (side % 2 == 0)
        {
            float place = side == 0 ? ahead + half : ahead - half;
            // a saw has two heights there
            float height = profile.Where(p => MathF.Abs(p.X - place) < .001f).Select(p => p.Y).DefaultIfEmpty(Height(profile, place)).Max();
            Piece(-half, height, half, height);
            return;
        }

        // along the wall to the right one goes back on the right side, and ahead on the left
        for (int i = 1; i < profile.Count; i++)
        {
            if (Cut(profile[i - 1], profile[i], ahead - half, ahead + half) is not var (from, to) || to.X - from.X < .001f) continue;

            if (side == 1) Piece(ahead - to.X, to.Y, ahead - from.X, from.Y);
            else Piece(from.X - ahead, from.Y, to.X - ahead, to.Y);
        }

        void Piece(float left, float leftHeight, float right, float rightHeight)
        {
            if (leftHeight + rightHeight < .01f) return;

            Vector3 inwards = new(0, 0, -Wall / 2), outwards = new(0, 0, outside), low = new(left, 0, 0), end = new(right, 0, 0),
                top = new(left, leftHeight, 0), endTop = new(right, rightHeight, 0);
            // its first side must have a length, or it faces nowhere
            if (leftHeight > .01f) at.Quad(room.Walls, low + inwards, top + inwards, endTop + inwards, end + inwards);
            else at.Quad(room.Walls, end + inwards, low + inwards, top + inwards, endTop + inwards);
            if (outside == 0) return;

            // up to what covers the roof, so that no light falls in below that
            var up = outwards + new Vector3(0, Boards, 0);
            at.Quad(room.Outside ?? room.Walls, end + outwards, endTop + up, top + up, low + outwards);
        }
    }

    static float Height(List<Vector2> profile, float place)
    {
        for (int i = 1; i < profile.Count; i++)
            if (profile[i].X > profile[i - 1].X && place <= profile[i].X)
                return float.Lerp(profile[i - 1].Y, profile[i].Y, (place - profile[i - 1].X) / (profile[i].X - profile[i - 1].X));
        return profile[^1].Y;
    }
}
