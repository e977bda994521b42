/*
 * Times the baking of a walkable map and the search for paths on it, in a town of boxes that Town
 * lays out. The full bake leaves its map for the path searches, while baking again after a change
 * works on a separate set of tiles, filled once beforehand without being timed.
 */
namespace HollowHunt.Bench;

class Navigation : Room
{
    public override void Measure()
    {
        var geometry = Town(100);
        NavMap map = null;
        Measure("bake 100 x 100 m with 400 rooms and an upper floor", 1000, "ms", () => Milliseconds(() => map = NavMap.Bake(geometry)));

        Dictionary<(int, int), TileBake.Tile> tiles = [];
        NavBake.Bake(geometry, new(), tiles, []);
        Box crate = new(new(20, 0, 20), new(21, 1, 21));
        Measure("the same after something was put down", 60, "ms", () => Milliseconds(() => NavBake.Bake(geometry, new(), tiles, [crate])));

        Vector3 from = new(2.5f, 0, 2.5f), to = new(97.5f, 0, 97.5f);
        Measure("a new path from one corner of it to the other", 1, "ms", () => Milliseconds(() => map.FindPath(from, to, NavMap.AllAreas, new())));

        NavPath path = new();
        float step = 0;
        void Plan()
        {
            step += .1f;
            // Start and goal shift along z by up to 1 m and 4 m: at step 2.3 they are at 2.8 and
            // 95.2. The path object is used again in each run, unlike above.
            map.FindPath(from + new Vector3(0, 0, step % 1), to - new Vector3(0, 0, step % 4), NavMap.AllAreas, path);
        }
        Measure("the same path again for a goal that moves", .2, "ms", () => Milliseconds(Plan));
        Measure("what that allocates", 0, "bytes", () => Bytes(Plan));
    }

    /// <summary>Rooms of 5 x 5 m, each with a door to the right and one ahead, and stairs to a floor above a part of them.</summary>
    static NavGeometry Town(float size)
    {
        NavGeometry geometry = new();
        Random random = new(1);
        geometry.AddBox(new Box(new(0, -1, 0), new(size, 0, size)));
        geometry.AddBox(new Box(new(50, 3, 50), new(size, 3.2f, size)));
        // Sixteen steps, .3 m deep and .2 m high. The last one ends at x = 50.1 and y = 3.2, level
        // with the upper floor and just over its edge.
        for (int i = 1; i <= 16; i++) geometry.AddBox(new Box(new(45 + i * .3f, 0, 52), new(45.3f + i * .3f, i * .2f, 53.5f)));

        for (float line = 0; line <= size; line += 5)
            for (float start = 0; start < size; start += 5)
            {
                if (line is > 0 and < 100 && start == 50 && line is 45 or 50) continue; // room for the stairs
                // Outer walls take the full 5 m, which leaves the second piece empty. Inside, a
                // door at 2 leaves walls from 0 to 2 and from 3 to 5.
                float door = line == 0 || line == size ? 5 : .5f + random.NextSingle() * 3;
                AddWall(line, start, start + door);
                AddWall(line, start + door + 1, start + 5);
            }
        return geometry;

        void AddWall(float line, float from, float to)
        {
            if (to <= from) return;
            geometry.AddBox(new Box(new(from, 0, line - .1f), new(to, 3, line + .1f)));
            // The same wall mirrored, with x and z swapped, so one pass lays the walls in both
            // directions.
            geometry.AddBox(new Box(new(line - .1f, 0, from), new(line + .1f, 3, to)));
        }
    }
}
