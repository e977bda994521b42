namespace HollowHunt;

/// <summary>One storey, drawn with letters; north is up.</summary>
/// <remarks>
/// <code>
/// +--+--+--+
/// |a  a |b*|
/// +  +--+dd+
/// |a> a  c |
/// +--+--+--+
/// </code>
/// Between the corners stand a letter for the room and one for a thing in it. A border is a wall (<c>|</c>, <c>--</c>), open (a blank), or a letter for an opening or for something else that stands there.
/// Arrows are stairs, one after the other, that lead up to whatever comes after the last.
/// </remarks>
public sealed class FloorPlan
{
    readonly string[] lines;
    readonly int rows;
    int columns;

    public FloorPlan(string drawing)
    {
        lines = drawing.Split('\n');
        rows = lines.Length / 2;
        columns = lines.Max(l => l.Length) / 3;
    }

    /// <summary>Where storeys lie over each other, those whose right side is empty have to be told how wide they are.</summary>
    public int Columns { init => columns = value; }

    /// <summary>Metres from one border to the next, and how thick walls are.</summary>
    public float Cell { get; init; } = 4;
    public float Wall { get; init; } = .24f;
    /// <summary>How high the next storey lies above this one.</summary>
    public float Storey { get; init; } = 3.6f;

    public Dictionary<char, Room> Rooms { get; init; } = [];
    public Dictionary<char, Opening> Openings { get; init; } = new() { ['d'] = new(1.3f, 0, 2.15f), ['D'] = new(2.6f, 0, 2.6f), ['w'] = new(2, .95f, 2.4f, 3) };
    /// <summary>The wood or metal around openings.</summary>
    public Material Frames { get; init; }
    public Material Steps { get; init; }

    /// <summary>What a letter in a room stands for. It is built in the middle, with its back to the nearest wall.</summary>
    public Dictionary<char, Action<Site>> Things { get; init; } = [];
    /// <summary>What a letter on a border stands for. It is built across it, as wide as a room's part is long.</summary>
    public Dictionary<char, Action<Site>> Borders { get; init; } = [];

    /// <summary>Builds the storey with its middle at the spot.</summary>
    public void Build(Site site)
    {
        Levels(site, room => room.Floor, room => room.Level - .125f, true);
        Levels(site, room => room.Ceiling, room => room.Top + .125f, false);
        for (int side = 0; side < 4; side++) Walls(site, side);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                if (At(column, row) is not { } room) continue;

                char thing = Letter(column, row, 1);
                var middle = Middle(site, column, row, room.Level);
                if ("^>v<".IndexOf(thing) is >= 0 and var way)
                {
                    Stairs(site, column, row, way);
                    continue;
                }

                if (room.Floor is not null) middle.Way();
                if (Things.TryGetValue(thing, out var build)) build(middle.Turned(90 * BackOf(column, row)));
                else if (thing != ' ') throw new InvalidOperationException($"Nobody knows what '{thing}' stands for");
            }
    }

    /// <summary>Every spot with this letter in it.</summary>
    public IEnumerable<Site> Find(Site site, char thing)
    {
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                if (At(column, row) is { } room && Letter(column, row, 1) == thing) yield return Middle(site, column, row, room.Level);
    }

    // the four ways north, east, south and west; rows are counted from the north
    static readonly (int X, int Y)[] ways = [(0, -1), (1, 0), (0, 1), (-1, 0)];

    char Letter(int column, int row, int at) => row < 0 || row >= rows || column < 0 || column >= columns ? ' ' : Sign(row * 2 + 1, column * 3 + 1 + at);

    char Sign(int line, int at) => at < lines[line].Length ? lines[line][at] : ' ';

    Room At(int column, int row) => Letter(column, row, 0) is not ' ' and var letter
        ? Rooms.TryGetValue(letter, out var room) ? room : throw new InvalidOperationException($"There is no room '{letter}'") : null;

    /// <summary>The letter on the border that one meets when leaving a cell that way.</summary>
    char Border(int column, int row, int way)
    {
        char sign = way switch
        {
            0 => Sign(row * 2, column * 3 + 1),
            1 => Sign(row * 2 + 1, column * 3 + 3),
            2 => Sign(row * 2 + 2, column * 3 + 1),
            _ => Sign(row * 2 + 1, column * 3),
        };
        return sign == '-' ? '|' : sign;
    }

    Site Middle(Site site, int column, int row, float level) => site.At((column + .5f - columns / 2f) * Cell, level, (rows / 2f - row - .5f) * Cell);

    /// <summary>The way to look with the back to a wall.</summary>
    int BackOf(int column, int row)
    {
        for (int way = 0; way < 4; way++)
            if (Border(column, row, way) == '|') return way + 2;
        return 0;
    }

    /// <summary>Floors or ceilings, in pieces as large as can be.</summary>
    void Levels(Site site, Func<Room, Material> material, Func<Room, float> height, bool isFloor)
    {
        var done = new bool[columns, rows];
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                var room = At(column, row);
                if (room is null || done[column, row] || material(room) is not { } made) continue;

                int wide = 1, deep = 1;
                while (wide < 6 && Free(column + wide, row)) wide++;
                while (deep < 6 && Enumerable.Range(column, wide).All(x => Free(x, row + deep))) deep++;
                for (int y = 0; y < deep; y++)
                    for (int x = 0; x < wide; x++) done[column + x, row + y] = true;

                Vector3 center = new((column + wide / 2f - columns / 2f) * Cell, height(room), (rows / 2f - row - deep / 2f) * Cell);
                site.Block(made, center, new(wide * Cell, .25f, deep * Cell), isFloor ? room.Underfoot : Ground.Concrete);

                bool Free(int x, int y) => At(x, y) == room && !done[x, y];
            }
    }

    /// <summary>Each room has its own half of every wall, with its own face. These are all halves that one sees when looking this way.</summary>
    void Walls(Site site, int way)
    {
        var (x, y) = ways[way];
        var (rightX, rightY) = ways[(way + 1) % 4];
        int along = x == 0 ? columns : rows, across = x == 0 ? rows : columns;
        for (int line = 0; line < across; line++)
        {
            Room built = null;
            float from = 0;
            bool startsOpen = false, isOuter = false;
            for (int i = 0; i <= along; i++)
            {
                // from left to right, as seen from within the room
                int step = rightX + rightY > 0 ? i : along - 1 - i, column = x == 0 ? step : line, row = x == 0 ? line : step;
                var beyond = At(column + x, row + y);
                var room = i < along ? At(column, row) : null;
                if (room is { Ceiling: null, Outside: null } && beyond is { Outside: { } facade }) room = room with { Walls = facade, Wainscot = null, Height = beyond.Top - room.Level + .3f };
                char border = room is null ? ' ' : Border(column, row, way);
                bool isWall = room is not null && border == '|';
                if (built is not null && (!isWall || room != built || isOuter != beyond is null))
                {
                    int last = x == 0 ? column - rightX : column, lastRow = x == 0 ? row : row - rightY;
                    if (isOuter) Skin(Site(), built, from - .3f, i * Cell + .3f);
                    Face(Site(), built, from - (startsOpen ? Wall / 2 : 0), i * Cell + (Bends(last, lastRow, way, 1) ? Wall / 2 : 0), built.Level, built.Top);
                    built = null;
                }
                if (isWall && built is null) (built, from, startsOpen, isOuter) = (room, i * Cell, Bends(column, row, way, 3), beyond is null);
                if (room is null || isWall) continue;

                var at = Site();
                float left = i * Cell, right = left + Cell;
                if (Openings.TryGetValue(border, out var hole)) Hole(at, room, beyond, hole, left);
                else if (beyond is not null)
                {
                    if (beyond.Level > room.Level) Face(at, room, left - (Ends(column, row, way, 3) ? Wall / 2 : 0), right + (Ends(column, row, way, 1) ? Wall / 2 : 0), room.Level, beyond.Level);
                    if (beyond.Top < room.Top && beyond.Ceiling is not null) Face(at, room, left, right, beyond.Top, room.Top);
                }
                if (border != ' ' && hole is null && (way < 2 || beyond is null))
                {
                    if (!Borders.TryGetValue(border, out var build)) throw new InvalidOperationException($"Nobody knows what '{border}' stands for");
                    build(at.At(left + Cell / 2, MathF.Max(room.Level, beyond?.Level ?? room.Level), 0));
                }
            }

            // on the border, with +X to the right and +Z out of the room
            Site Site()
            {
                float half = (x == 0 ? columns : rows) * Cell / 2, far = ((x == 0 ? rows : columns) / 2f - line) * Cell;
                if (way is 1 or 2) far = x == 0 ? (line + 1 - rows / 2f) * Cell : (line + 1 - columns / 2f) * Cell;
                return site.Turned(way * 90).At(-half, 0, far);
            }
        }
    }

    /// <summary>Whether the wall ends here in an edge that sticks out, so that it has to reach round it.</summary>
    bool Bends(int column, int row, int way, int side)
    {
        int aside = (way + side) % 4;
        var (x, y) = ways[aside];
        return Border(column, row, aside) == ' ' && At(column + x, row + y) is not null && Border(column + x, row + y, way) == ' ';
    }

    /// <summary>Whether what rises behind the border ends here, so that its edge has to be closed.</summary>
    bool Ends(int column, int row, int way, int side)
    {
        var (x, y) = ways[way];
        var (aside, rowAside) = ways[(way + side) % 4];
        return At(column + aside, row + rowAside) is { } next && (At(column + aside + x, row + rowAside + y)?.Level ?? next.Level) <= next.Level;
    }

    void Face(Site site, Room room, float left, float right, float low, float high)
    {
        float split = room.Wainscot is null ? low : Math.Clamp(room.Level + room.WainscotHeight, low, high), middle = (left + right) / 2, depth = Wall / 2;
        if (split > low) site.Box(room.Wainscot, new(middle, (low + split) / 2, -depth / 2 - .01f), new(right - left, split - low, depth + .02f));
        if (high > split) site.Box(room.Walls, new(middle, (split + high) / 2, -depth / 2), new(right - left, high - split, depth));
        site.Solid(new(middle, (low + high) / 2, -depth / 2), new(right - left, high - low, depth));
    }

    /// <summary>Nobody sees walls from beyond the plan, but moonlight would leak through thin ones.</summary>
    static void Skin(Site site, Room room, float left, float right)
    {
        const float thick = .3f;
        site.Box(room.Outside ?? room.Walls, new((left + right) / 2, room.Level + room.Height / 2, thick / 2), new(right - left, room.Height + .2f, thick));
    }

    void Hole(Site site, Room room, Room beyond, Opening hole, float left)
    {
        float floor = MathF.Max(room.Level, beyond?.Level ?? room.Level), top = room.Top;
        if (hole.Below && room.Level == floor) return;
        if (hole.Below) (floor, top) = (room.Level, floor);

        float low = floor + hole.From, high = floor + hole.To, middle = left + Cell / 2, half = hole.Width / 2;
        Face(site, room, left, middle - half, room.Level, top);
        Face(site, room, middle + half, left + Cell, room.Level, top);
        if (top > high) Face(site, room, middle - half, middle + half, high, top);
        if (low > room.Level) Face(site, room, middle - half, middle + half, room.Level, low);
        if (beyond is null) Skin(site, room, left - .3f, middle - half);
        if (beyond is null) Skin(site, room, middle + half, left + Cell + .3f);
        if (beyond is { Windows: { } light } && hole.Panes > 0 && room.Outside is null) site.Quad(light, new(middle - half, low, .03f), new(middle - half, high, .03f), new(middle + half, high, .03f), new(middle + half, low, .03f));
        if (Frames is null) return;

        // each room has its own half of the frame too
        const float thick = .09f;
        float deep = Wall / 2 + .03f, tall = high - low;
        foreach (int side in (int[])[-1, 1]) site.Box(Frames, new(middle + side * (half - thick / 2 + .02f), (low + high) / 2, -deep / 2), new(thick, tall, deep));
        site.Box(Frames, new(middle, high - thick / 2 + .02f, -deep / 2), new(hole.Width, thick, deep));
        if (hole.From == 0 || beyond is not null && site.Ahead.X + site.Ahead.Z < 0) return;

        site.Box(Frames, new(middle, low + .02f, 0), new(hole.Width + .1f, .05f, deep * 2 + .08f)).Solid(new(middle, (low + high) / 2, 0), new(hole.Width, tall, .06f));
        for (int i = 1; i < hole.Panes; i++) site.Box(Frames, new(middle - half + hole.Width * i / hole.Panes, (low + high) / 2, 0), new(.05f, tall, .05f));
        if (hole.Panes > 1) site.Box(Frames, new(middle, low + tall * .62f, 0), new(hole.Width, .05f, .05f));
    }

    /// <summary>A flight begins at its first arrow and reaches the level of what lies beyond the last.</summary>
    void Stairs(Site site, int column, int row, int way)
    {
        var (x, y) = ways[way];
        if (Letter(column - x, row - y, 1) == "^>v<"[way]) return;

        int length = 1;
        while (Letter(column + x * length, row + y * length, 1) == "^>v<"[way]) length++;
        var room = At(column, row);
        var beyond = Border(column + x * (length - 1), row + y * (length - 1), way) == '|' ? null : At(column + x * length, row + y * length);
        float rise = beyond is not null && beyond.Level != room.Level ? beyond.Level - room.Level : Storey - room.Level;
        var foot = Middle(site, column, row, room.Level).Turned(way * 90).At(0, 0, -Cell / 2);
        for (int i = 0; i < length; i++) foot.At(0, rise * (i + .5f) / length, (i + .5f) * Cell).Way();
        foot.Flight(Steps ?? room.Floor, Cell - .1f, rise, length * Cell, room.Underfoot);
    }
}
