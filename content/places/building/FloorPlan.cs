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
/// Between the corners stand a letter for the room and one for a thing in it. A border is a wall (<c>|</c>, <c>--</c>),
/// open (a blank), or a letter for an opening or for something else that stands there. Arrows are stairs, one after the
/// other, that lead up to whatever comes after the last.
/// </remarks>
public sealed partial class FloorPlan
{
    readonly string[] lines;
    readonly int rows;
    int columns;

    public FloorPlan(string drawing)
    {
        lines = drawing.ReplaceLineEndings("\n").Split('\n');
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
    /// <summary>Under the stairs, if it is of something else.</summary>
    public Material Soffits { get; init; }
    /// <summary>Stairs of stone down to the ground; a single flight is no longer than it has to be, so that one gets past its foot.</summary>
    public bool Masonry { get; init; }

    /// <summary>What a letter in a room stands for. It is built in the middle, with its back to the nearest wall.</summary>
    public Dictionary<char, Action<Site>> Things { get; init; } = [];
    /// <summary>Letters of things that stand away from walls, or hang over one's head.</summary>
    public string Amid { get; init; } = "@1234";
    /// <summary>Letters in rooms that stand for a hole in the floor.</summary>
    public Dictionary<char, Hatch> Hatches { get; init; } = [];
    /// <summary>What a letter on a border stands for. It is built across it, as wide as a room's part is long.</summary>
    public Dictionary<char, Action<Site>> Borders { get; init; } = [];

    /// <summary>Builds the storey with its middle at the spot.</summary>
    public void Build(Site site)
    {
        Levels(site, room => room.Floor, room => room.Level - .125f, true);
        Levels(site, room => room.Over is null ? room.Ceiling : null, room => room.Top + .125f, false);
        Roofs(site);
        for (int side = 0; side < 4; side++) Walls(site, side);
        foreach (bool alongX in (bool[])[true, false]) Beams(site, alongX);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                if (At(column, row) is not { } room) continue;

                Middle(site, column, row, room.Level).Covers(Cell, Cell);
                char thing = Letter(column, row, 1);
                var middle = Middle(site, column, row, room.Level);
                if ("^>v<".IndexOf(thing) is >= 0 and var way)
                {
                    Stairs(site, column, row, way);
                    continue;
                }

                if (Hatches.TryGetValue(thing, out var hatch))
                {
                    // to both sides of it there is room to stand
                    foreach (int side in (int[])[-1, 1]) middle.Drop(new(side * (hatch.Width / 2 + .45f), 0, 0), new(0, -hatch.Falls, 0));
                    if (Things.TryGetValue(thing, out var rim)) rim(middle);
                    continue;
                }

                if (room.Floor is not null)
                {
                    middle.Way();
                    Dress(middle, room, column, row, thing == ' ' ? room.Left is not null : !Amid.Contains(thing));
                }
                if (Things.TryGetValue(thing, out var build)) build(middle.Turned(90 * BackOf(column, row)));
                else if (thing != ' ') throw new InvalidOperationException($"Nobody knows what '{thing}' stands for");
                else if (room.Floor is null) continue;
                else if (Enumerable.Range(0, 4).Any(way => Border(column, row, way) == '|'))
                    room.Left?.Invoke(middle.Turned(90 * BackOf(column, row)).At(0, 0, (Wall - Cell) / 2));
                else room.Amid?.Invoke(middle);
            }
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

    /// <summary>Each as long as the room. Over stairs there are none.</summary>
    void Beams(Site site, bool alongX)
    {
        int length = alongX ? columns : rows, lines = alongX ? rows : columns;
        for (int line = 1; line < lines; line++)
            for (int i = 0, next; i < length; i = next)
            {
                next = i + 1;
                if (Carried(i) is not { } room) continue;

                while (next < length && Carried(next) == room) next++;
                // the main ones hang a little lower
                float low = alongX ? .11f : .08f, middle = (i + next) / 2f;
                var at = alongX ? site.At((middle - columns / 2f) * Cell, room.Top - low, (rows / 2f - line) * Cell)
                    : site.At((line - columns / 2f) * Cell, room.Top - low, (rows / 2f - middle) * Cell);
                float wide = Wall - .04f, far = (next - i) * Cell;
                at.Box(room.Beams, default, alongX ? new(far, low * 2, wide) : new(wide - .06f, low * 2, far));

                Room Carried(int along)
                {
                    var (column, row) = alongX ? (along, line) : (line, along);
                    var (before, beyond) = (At(alongX ? column : column - 1, alongX ? row - 1 : row), At(column, row));
                    bool isOpen = beyond is { Beams: not null, Over: null } && ReferenceEquals(before, beyond) && !HasWall(column, row, alongX ? 0 : 3)
                        && !IsStair(column, row) && !IsStair(alongX ? column : column - 1, alongX ? row - 1 : row);
                    return isOpen ? beyond : null;
                }
            }
    }

    bool IsStair(int column, int row) => Letter(column, row, 1) is '^' or 'v' or '<' or '>';

    /// <summary>What hangs at walls where nothing stands, and what leans where two of them meet.</summary>
    void Dress(Site middle, Room room, int column, int row, bool isBackTaken)
    {
        const float apart = .05f;
        for (int way = 0; way < 4; way++)
        {
            if (Border(column, row, way) != '|') continue;

            bool isBack = (BackOf(column, row) - way) % 4 == 2;
            var wall = middle.Turned(90 * (way + 2)).At(0, 0, (Wall - Cell) / 2 + room.Rough / 2);
            bool isFacade = room.Ceiling is null && At(column + ways[way].X, row + ways[way].Y) is { Outside: not null };
            if (!isBack || !isBackTaken) (isFacade && room.Facade is { } outdoors ? outdoors : room.Bare)?.Invoke(wall);
            if (Border(column, row, (way + 1) % 4) == '|') room.Nook?.Invoke(wall.At((Wall - Cell) / 2 + room.Rough / 2 + apart, 0, apart));
        }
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

                if (isFloor && Hatches.TryGetValue(Letter(column, row, 1), out var hole))
                {
                    Rim(Middle(site, column, row, height(room)), hole, made, room.Underfoot);
                    continue;
                }

                int wide = 1, deep = 1;
                while (wide < 6 && Free(column + wide, row)) wide++;
                while (deep < 6 && Enumerable.Range(column, wide).All(x => Free(x, row + deep))) deep++;
                for (int y = 0; y < deep; y++)
                    for (int x = 0; x < wide; x++) done[column + x, row + y] = true;

                Vector3 center = new((column + wide / 2f - columns / 2f) * Cell, height(room), (rows / 2f - row - deep / 2f) * Cell);
                if (isFloor && room.IsGrating) site.At(center).Grating(made, wide * Cell, deep * Cell, room.Underfoot);
                else site.Block(made, center, new(wide * Cell, .25f, deep * Cell), isFloor ? room.Underfoot : Ground.Concrete);

                bool Free(int x, int y) => At(x, y) == room && !done[x, y] && !(isFloor && Hatches.ContainsKey(Letter(x, y, 1)));
            }
    }

    /// <summary>The floor around a hole.</summary>
    void Rim(Site at, Hatch hole, Material material, Ground underfoot)
    {
        float beside = (Cell - hole.Width) / 2, before = (Cell - hole.Length) / 2;
        foreach (int side in (int[])[-1, 1])
            at.Block(material, new(side * (hole.Width + beside) / 2, 0, 0), new(beside, .25f, Cell), underfoot)
                .Block(material, new(0, 0, side * (hole.Length + before) / 2), new(hole.Width, .25f, before), underfoot);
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
        const float slope = .7f;
        float run = Masonry && length == 1 ? MathF.Min(Cell, rise / slope) : length * Cell;
        foot = foot.At(0, 0, length * Cell - run);
        for (int i = 0; i < length; i++) foot.At(0, rise * (i + .5f) / length, (i + .5f) * run / length).Way();
        foot.Flight(Steps ?? room.Floor, Cell - .1f, rise, run, room.Underfoot, Soffits);
        if (!Masonry) return;

        const int blocks = 6;
        for (int i = 1; i < blocks; i++)
            foot.Box(Steps ?? room.Floor, new(0, rise * i / blocks / 2 - .05f, run * (i + .5f) / blocks), new(Cell - .14f, rise * i / blocks, run / blocks));
    }
}
