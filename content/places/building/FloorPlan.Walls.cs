namespace HollowHunt;

public sealed partial class FloorPlan
{
    /// <summary>A cell beside a border, what lies beyond it, and the border's letter.</summary>
    readonly record struct Side(Room Room, Room Beyond, char Border, int Column, int Row)
    {
        public bool IsWall => Room is not null && Border == '|';
    }

    /// <summary>Each room has its own half of every wall, with its own face. These are all halves that one sees when looking this way.</summary>
    void Walls(Site site, int way)
    {
        bool alongX = way % 2 == 0;
        int length = alongX ? columns : rows, lines = alongX ? rows : columns;
        var sides = new Side[length];
        for (int line = 0; line < lines; line++)
        {
            // from left to right, as seen from within the rooms
            for (int i = 0; i < length; i++)
            {
                int along = way < 2 ? i : length - 1 - i;
                sides[i] = Look(alongX ? along : line, alongX ? line : along, way);
            }

            // at the left end of the border, with +X to the right and +Z out of the rooms
            float far = way is 0 or 3 ? lines / 2f - line : line + 1 - lines / 2f;
            var at = site.Turned(way * 90).At(-length * Cell / 2, 0, far * Cell);
            for (int i = 0, next; i < length; i = next)
            {
                next = i + 1;
                if (sides[i].Room is null) continue;
                if (!sides[i].IsWall)
                {
                    Gap(at, sides[i], i * Cell, way);
                    continue;
                }

                while (next < length && sides[next].IsWall && sides[next].Room == sides[i].Room
                    && sides[next].Beyond is null == sides[i].Beyond is null) next++;
                float left = i * Cell, right = next * Cell;
                if (sides[i].Beyond is null) Skin(at, sides[i].Room, left - Reach(sides[i], way, 3), right + Reach(sides[next - 1], way, 1));
                bool endsLeft = Bends(sides[i], way, 3), endsRight = Bends(sides[next - 1], way, 1);
                (left, right) = (left - (endsLeft ? Wall / 2 : 0), right + (endsRight ? Wall / 2 : 0));
                Face(at, sides[i].Room, left, right, sides[i].Room.Level, sides[i].Room.Top);
                if (endsLeft) End(at, sides[i].Room, left, -1);
                if (endsRight) End(at, sides[i].Room, right, 1);
            }
        }
    }

    Side Look(int column, int row, int way)
    {
        Room room = At(column, row), beyond = At(column + ways[way].X, row + ways[way].Y);
        if (room is { Ceiling: null, Outside: null } && beyond is { Outside: { } facade })
            room = room with { Walls = facade, Wainscot = null, Rough = 0, Height = beyond.Top - room.Level + (beyond.Over is null ? .3f : .1f) };
        return new(room, beyond, room is null ? ' ' : Border(column, row, way), column, row);
    }

    /// <summary>A border without a whole wall: an opening, something else that stands there, or nothing but a step up or down.</summary>
    void Gap(Site at, Side side, float left, int way)
    {
        var (room, beyond) = (side.Room, side.Beyond);
        if (Openings.TryGetValue(side.Border, out var hole))
        {
            Hole(at, room, beyond, hole, left);
            if (beyond is not null) return;

            float beside = (Cell - hole.Width) / 2;
            Skin(at, room, left - Reach(side, way, 3), left + beside);
            Skin(at, room, left + Cell - beside, left + Cell + Reach(side, way, 1));
            Skin(at, room with { Level = room.Level + hole.To, Height = room.Height - hole.To }, left + beside, left + Cell - beside);
            if (hole.From > 0) Skin(at, room with { Height = hole.From - .2f }, left + beside, left + Cell - beside);
            return;
        }

        float right = left + Cell;
        if (beyond is not null && beyond.Level > room.Level)
        {
            Face(at, room, left - (Ends(side, way, 3) ? Wall / 2 : 0), right + (Ends(side, way, 1) ? Wall / 2 : 0), room.Level, beyond.Level);
            if (!IsStair(side.Column, side.Row)) room.Ledge?.Invoke(at.At(left + Cell / 2, room.Level, -Wall / 2 - room.Rough / 2).Turned(180));
        }
        // what differs by a rounding error only would flicker
        if (beyond is { Ceiling: not null } && beyond.Top < room.Top - .001f) Face(at, room, left, right, beyond.Top, room.Top);
        // what stands there belongs to both sides
        if (side.Border == ' ' || way > 1 && beyond is not null) return;
        if (!Borders.TryGetValue(side.Border, out var build)) throw new InvalidOperationException($"Nobody knows what '{side.Border}' stands for");

        build(at.At(left + Cell / 2, MathF.Max(room.Level, beyond?.Level ?? room.Level), 0));
    }

    /// <summary>Whether the wall ends here in an edge that sticks out, so that it has to reach round it.</summary>
    bool Bends(Side side, int way, int turn)
    {
        int aside = (way + turn) % 4;
        int column = side.Column + ways[aside].X, row = side.Row + ways[aside].Y;
        return Border(side.Column, side.Row, aside) == ' ' && At(column, row) is not null && Border(column, row, way) == ' ';
    }

    /// <summary>Whether what rises behind the border ends here, so that its edge has to be closed.</summary>
    bool Ends(Side side, int way, int turn)
    {
        var (x, y) = ways[(way + turn) % 4];
        var next = Look(side.Column + x, side.Row + y, way);
        return next.Room is not null && (next.Beyond?.Level ?? next.Room.Level) <= next.Room.Level;
    }

    /// <summary>The room's own half of a wall, from one height to another.</summary>
    void Face(Site site, Room room, float left, float right, float low, float high)
    {
        float split = room.Wainscot is null ? low : Math.Clamp(room.Level + room.WainscotHeight, low, high), middle = (left + right) / 2, depth = Wall / 2;
        if (split > low)
            site.Wall(room.Wainscot, new(middle, (low + split) / 2, -depth / 2 - .01f), new(right - left, split - low, depth + .02f), room.Level, room.Top);
        if (room.Walls.Shader == Shader.LitCutout) site.At(left, 0, -depth).Thicket(room.Walls, right - left, split, high);
        else if (high > split) site.Wall(room.Walls, new(middle, (split + high) / 2, -depth / 2), new(right - left, high - split, depth), room.Level, room.Top);
        float stands = depth + room.Rough / 2;
        site.Solid(new(middle, (low + high) / 2, -stands / 2), new(right - left, high - low, stands));
        if (room.Rough > 0) Hew(site, room, left, right, low, high);
        if (room.Sprigs is { } sprigs) site.At(left, 0, -depth).Sprigs(sprigs, right - left, split, high);
        Join(site, room, left, right, low, high);
        if (room.Skirting is null || low > room.Level || high < room.Level + room.SkirtingHeight) return;

        // as far out as it is thick, so that it meets the next one around a corner
        const float thick = .016f;
        float front = -depth - (split > low ? .02f : 0);
        site.Box(room.Skirting, new(middle, room.Level + room.SkirtingHeight / 2, front - thick / 2),
            new(right - left + thick * 2, room.SkirtingHeight, thick));
    }

    /// <summary>
    /// Lumps before a wall, the larger the flatter they are. They end where it does, so that openings keep their edges, and leave what hangs there free.
    /// </summary>
    void Hew(Site site, Room room, float left, float right, float low, float high)
    {
        float lump = room.Rough < .1f ? 2 : .8f;
        int wide = (int)MathF.Max(1, (right - left) / lump), tall = (int)MathF.Max(1, (high - low) / lump / .75f);
        site.Sheet(room.Walls, wide, tall, (i, k) =>
        {
            Vector3 at = new(float.Lerp(left, right, i / (float)wide), float.Lerp(low, high, k / (float)tall), -Wall / 2 - .005f);
            float stands = site.At(at).Luck(), up = at.Y - room.Level;
            return i == 0 || i == wide ? at : at - new Vector3(0, 0, room.Rough * (up is > .6f and < 2.5f ? stands * .5f : stands));
        });
    }

    /// <summary>Where a hedge ends it is ragged too.</summary>
    void End(Site site, Room room, float at, int side)
    {
        if (room.Sprigs is { } sprigs) site.At(at, 0, -Wall / 2).SprigsAtEnd(sprigs, side, Wall / 2, room.Level, room.Top);
    }

    /// <summary>How much thicker walls are towards the outside. Nobody sees them from there, but moonlight would leak through thin ones.</summary>
    const float Leak = .3f;

    /// <summary>At the corners of the plan such walls have to meet.</summary>
    float Reach(Side side, int way, int turn)
    {
        var (x, y) = ways[(way + turn) % 4];
        return At(side.Column + x + ways[way].X, side.Row + y + ways[way].Y) is null ? Leak : 0;
    }

    static void Skin(Site site, Room room, float left, float right)
    {
        site.Box(room.Outside ?? room.Walls, new((left + right) / 2, room.Level + room.Height / 2, Leak / 2), new(right - left, room.Height + .2f, Leak));
    }

    void Hole(Site site, Room room, Room beyond, Opening hole, float left)
    {
        float floor = MathF.Max(room.Level, beyond?.Level ?? room.Level), top = room.Top;
        if (hole.Below && room.Level == floor) return;
        if (hole.Below) (floor, top) = (room.Level, floor);

        float low = floor + hole.From, high = floor + hole.To, middle = left + Cell / 2, half = hole.Width / 2;
        Face(site, room, left, middle - half, room.Level, top);
        Face(site, room, middle + half, left + Cell, room.Level, top);
        End(site, room, middle - half, 1);
        End(site, room, middle + half, -1);
        if (top > high) Face(site, room, middle - half, middle + half, high, top);
        if (low > room.Level) Face(site, room, middle - half, middle + half, room.Level, low);
        if (beyond is { Windows: { } light } && hole.Panes > 0 && room.Outside is null)
            site.Quad(light, new(middle - half, low, .03f), new(middle - half, high, .03f), new(middle + half, high, .03f), new(middle + half, low, .03f));
        if (hole.Outside is not null && room.Ceiling is null && beyond is { Outside: not null })
            hole.Outside(site.At(middle, floor, -Wall / 2).Turned(180), beyond);
        if (hole.Leaf is not null && beyond is not null && site.Ahead.X + site.Ahead.Z > 0) site.At(middle, floor, 0).Door(hole.Leaf, hole);
        if (hole.Round > 0) site.At(middle, low, 0).Rounded(room.Walls, Frames, hole, Wall / 2);
        if (Frames is null || hole.Round > 0) return;

        // each room has its own half of the frame too
        const float thick = .09f;
        float deep = Wall / 2 + .03f, tall = high - low;
        foreach (int side in (int[])[-1, 1])
            site.Box(Frames, new(middle + side * (half - thick / 2 + .02f), (low + high) / 2, -deep / 2), new(thick, tall, deep));
        site.Box(Frames, new(middle, high - thick / 2 + .02f, -deep / 2), new(hole.Width, thick, deep));
        if (hole.From == 0 || beyond is not null && site.Ahead.X + site.Ahead.Z < 0) return;

        site.Box(Frames, new(middle, low + .02f, 0), new(hole.Width + .1f, .05f, deep * 2 + .08f))
            .Solid(new(middle, (low + high) / 2, 0), new(hole.Width, tall, .06f));
        for (int i = 1; i < hole.Panes; i++)
            site.Rod(Frames, new(middle - half + hole.Width * i / hole.Panes, low, 0), new(middle - half + hole.Width * i / hole.Panes, high, 0), .05f);
        if (hole.Panes > 1) site.Rod(Frames, new(middle - half, low + tall * .62f, 0), new(middle + half, low + tall * .62f, 0), .05f);
    }
}
