/*
 * Checks the navigation map by itself, without a scene. Each test collects boxes and zones in a
 * NavGeometry, bakes them into a NavMap and asks it for paths, samples, rays or edges. Many of the
 * expected numbers follow from a body radius of .4 m, by which the ground ends short of walls and
 * drops. The last tests use generated towns to check general rules: paths stay on the ground and
 * off the walls, take no detours and allocate nothing.
 */
namespace HollowHunt.Tests;

public class NavMapTests
{
    /// <summary>
    /// The number of an area. In the masks it stands for the bit 1 &lt;&lt; Mud, so ~(1 &lt;&lt;
    /// Mud) allows everything else.
    /// </summary>
    const int Mud = 3;

    /// <summary>
    /// Used again for every search. Each FindPath overwrites it, so its contents have to be checked
    /// before the next call.
    /// </summary>
    readonly NavPath path = new();

    /// <summary>
    /// Turns first and moves afterwards, so a box turns about its own centre and not about the
    /// origin.
    /// </summary>
    static Matrix4x4 At(float x, float y, float z, float turn = 0) => Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(x, y, z);

    /// <summary>
    /// A square with one corner at the origin and its surface at y = 0.
    /// </summary>
    static NavGeometry Floor(float size)
    {
        NavGeometry geometry = new();
        geometry.AddBox(At(size / 2, -.5f, size / 2), new(size, 1, size));
        return geometry;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(.03f, 0)]
    [InlineData(.05f, .4f)]
    [InlineData(.07f, .785f)]
    [InlineData(.09f, 1.1f)]
    public void A_body_80_cm_wide_goes_through_a_door_of_one_metre_but_not_of_70_cm(float moved, float turn)
    {
        foreach (float door in new[] { 1, .7f })
        {
            var geometry = Floor(20);
            var middle = At(10 + moved, 0, 10 + moved, turn);
            // Each wall is 20 m long and its centre is 10 m beyond the door's edge. For a door of
            // 1 m the centres are at -10.5 and 10.5, and the inner ends at -.5 and .5.
            foreach (int side in new[] { -1, 1 }) geometry.AddBox(Matrix4x4.CreateTranslation(side * (door / 2 + 10), 1.5f, 0) * middle, new(20, 3, .2f));
            var map = NavMap.Bake(geometry);

            Vector3 from = Vector3.Transform(new(-3, 0, -3), middle), to = Vector3.Transform(new(-3, 0, 3), middle);
            Assert.True(map.FindPath(from, to, NavMap.AllAreas, path));
            Assert.Equal(door == 1 ? NavStatus.Complete : NavStatus.Partial, path.Status);
            // Start and goal lie 3 m to the same side of the door, so a proper path has to bend in
            // it.
            if (door == 1) Assert.Contains(path.Corners.ToArray(), corner => Vector3.Distance(corner, middle.Translation) < .4f);
        }
    }

    [Fact]
    public void Stairs_lead_to_the_floor_above_and_the_ground_below_stays_free()
    {
        var geometry = Floor(20);
        // The upper floor begins at x = 8 and its surface is at y = 3.
        geometry.AddBox(At(14, 2.9f, 10), new(12, .2f, 20));
        // Step i is i * .2 high and stands on the ground. The first begins at x = 3.5 with a
        // height of .2, and the last ends at x = 8 with a height of 3, level with the upper floor.
        for (int i = 1; i <= 15; i++) geometry.AddBox(At(3.35f + i * .3f, i * .1f, 4), new(.3f, i * .2f, 1.2f));
        var map = NavMap.Bake(geometry);

        Vector3 below = new(15, 0, 15), above = new(15, 3, 15);
        Assert.True(map.Sample(above + new Vector3(0, .5f, 0), 1, NavMap.AllAreas, out var hit));
        Assert.Equal(3, hit.Position.Y, 2);
        // also for who jumps so high that the ceiling is nearer
        Assert.True(map.Sample(below + new Vector3(0, 1.6f, 0), 2, NavMap.AllAreas, out hit));
        Assert.Equal(0, hit.Position.Y, 2);

        Assert.True(map.FindPath(below, above, NavMap.AllAreas, path));
        Assert.Equal(NavStatus.Complete, path.Status);
        Assert.Equal(3, path[^1].Y, 2);
        // The stairs begin at x = 3.5, so only a path that goes round to their foot has a corner
        // there.
        Assert.Contains(path.Corners.ToArray(), corner => corner.X < 4);
    }

    [Fact]
    public void A_spiral_stair_is_climbed_round_and_round()
    {
        var geometry = Floor(10);
        // Every step is .1 m higher and .3 radians further round. About 21 steps make a turn,
        // which puts the next winding some 2.1 m above.
        for (int i = 0; i < 60; i++)
            geometry.AddBox(Matrix4x4.CreateTranslation(2.2f, i * .1f + .05f, 0) * At(5, 0, 5, i * .3f), new(1.6f, .1f, 1.1f));
        var map = NavMap.Bake(geometry);

        Assert.True(map.Sample(new(7, 4.2f, 5), 2, NavMap.AllAreas, out var high));
        Assert.True(map.FindPath(new(1, 0, 1), high.Position, NavMap.AllAreas, path));
        Assert.Equal(NavStatus.Complete, path.Status);
        // The sampled height is about two turns up. Near the inner side that is some 11 m a turn,
        // while a path that cut through the windings would be much shorter.
        Assert.InRange(path.Length, 18, 35);
    }

    [Fact]
    public void A_goal_that_cannot_be_reached_is_approached_and_one_far_from_all_ground_has_no_path()
    {
        var geometry = Floor(20);
        // This floor begins at x = 25, so a gap of 5 m separates it from the first.
        geometry.AddBox(At(30, -.5f, 10), new(10, 1, 10));
        var map = NavMap.Bake(geometry);

        Assert.True(map.FindPath(new(2, 0, 2), new(30, 0, 12), NavMap.AllAreas, path));
        Assert.Equal(NavStatus.Partial, path.Status);
        // The nearest point to the goal is at the edge, x = 20, less the body's .4.
        AssertAt(new(19.6f, 0, 12), path[^1]);

        // beside the ground by less than a body's width, and by more
        Assert.True(map.FindPath(new(2, 0, 2), new(10, 0, 20), NavMap.AllAreas, path));
        // Walkable ground ends at z = 19.6. A goal at 20 is .4 m off and counts as reached; one at
        // 22 is 2.4 m off and does not.
        Assert.Equal(NavStatus.Complete, path.Status);
        Assert.True(map.FindPath(new(2, 0, 2), new(10, 0, 22), NavMap.AllAreas, path));
        Assert.Equal(NavStatus.Partial, path.Status);

        Assert.False(map.FindPath(new(2, 0, 2), new(10, 8, 10), NavMap.AllAreas, path));
        // A failed search must also clear the path, which still held corners from the search
        // before.
        Assert.Equal((NavStatus.Invalid, 0), (path.Status, path.Count));
        Assert.False(map.FindPath(new(float.NaN), new(10, 0, 10), NavMap.AllAreas, path));
        Assert.False(NavMap.Empty.FindPath(default, default, NavMap.AllAreas, path));
    }

    [Fact]
    public void Crossings_join_what_nobody_can_walk_between()
    {
        var geometry = Floor(20);
        // The second floor begins at x = 22. The gap of 2 m can be passed only by the crossing
        // added below.
        geometry.AddBox(At(30, -.5f, 10), new(16, 1, 20));
        var map = NavMap.Bake(geometry);
        NavCrossing jump = new(new(19.5f, 0, 15), new(22.5f, 0, 15), BothWays: false, Area: 2);
        Assert.True(map.Add(jump));

        Vector3 here = new(5, 0, 5), there = new(30, 0, 5);
        Assert.True(map.FindPath(here, there, NavMap.AllAreas, path));
        Assert.Equal(NavStatus.Complete, path.Status);
        // Single also proves that the path uses the crossing just once. Its two ends must be
        // neighbouring corners.
        int start = Enumerable.Range(0, path.Count).Single(i => path.CrossingFrom(i) is not null);
        AssertAt(jump.From, path[start]);
        AssertAt(jump.To, path[start + 1]);

        // The way back fails because the crossing leads one way, and the next search fails because
        // its mask leaves out the crossing's area 2.
        AssertPartial(there, here, NavMap.AllAreas);
        AssertPartial(here, there, ~(1 << 2));
        map.Remove(jump);
        AssertPartial(here, there, NavMap.AllAreas);

        void AssertPartial(Vector3 from, Vector3 to, int areas)
        {
            Assert.True(map.FindPath(from, to, areas, path));
            Assert.Equal(NavStatus.Partial, path.Status);
        }
    }

    [Fact]
    public void Zones_close_ground_or_make_it_costly()
    {
        var geometry = Floor(30);
        geometry.AddZone(At(15, 0, 15, .5f), new(6, 2, 6), Mud);
        geometry.AddZone(At(5, 0, 25), new(4, 2, 4), NavGeometry.Blocked);
        var map = NavMap.Bake(geometry);

        Assert.False(map.Sample(new(5, 0, 25), 1, NavMap.AllAreas, out _));
        Assert.True(map.Sample(new(15, 0, 15), 1, NavMap.AllAreas, out var hit));
        Assert.Equal(Mud, hit.Area);

        Vector3 from = new(5, 0, 15), to = new(25, 0, 15);
        Assert.True(map.FindPath(from, to, NavMap.AllAreas, path));
        // Just start and end: mud costs nothing extra yet, so the path goes straight through.
        Assert.Equal(2, path.Count);
        Assert.False(map.Raycast(from, to, NavMap.AllAreas, out _));
        Assert.True(map.Raycast(from, to, ~(1 << Mud), out hit));
        // The zone is turned by .5, so its edge on this line is 3 / cos(.5), about 3.4 m, before
        // the centre: x is about 11.6.
        Assert.InRange(hit.Position.X, 10, 13);

        Assert.True(map.FindPath(from, to, ~(1 << Mud), path));
        Assert.InRange(path.Length, 20.5f, 23);
        AssertAvoidsMud();
        // Some 6.8 m of the straight way are mud. At a cost of 5 they outweigh a detour of less
        // than 2 m, so the path goes round although mud is allowed.
        map.SetCost(Mud, 5);
        Assert.True(map.FindPath(from, to, NavMap.AllAreas, path));
        AssertAvoidsMud();

        void AssertAvoidsMud()
        {
            Assert.Equal(NavStatus.Complete, path.Status);
            // A ray that may not enter mud must get through along every leg, which covers the
            // stretches between corners too.
            for (int i = 1; i < path.Count; i++) Assert.False(map.Raycast(path[i - 1], path[i], ~(1 << Mud), out _));
        }
    }

    [Fact]
    public void Rays_and_edges_tell_how_far_the_wall_is()
    {
        var geometry = Floor(20);
        geometry.AddBox(At(10, 1.5f, 10), new(20, 3, .02f));
        var map = NavMap.Bake(geometry);

        Assert.True(map.Raycast(new(5, 0, 5), new(8, 0, 15), NavMap.AllAreas, out var hit));
        // The wall is .02 thick, so its near face is at 9.99, and the body stops .4 before it at
        // 9.59. The normal points back towards where the ray came from.
        Assert.Equal(9.59f, hit.Position.Z, 1);
        Assert.Equal(-1, hit.Normal.Z, 1);
        Assert.Equal(Vector3.Distance(new(5, 0, 5), hit.Position), hit.Distance, 1);
        Assert.False(map.Raycast(new(5, 0, 5), new(8, 0, 9), NavMap.AllAreas, out hit));
        // When nothing is in the way, the hit holds the end of the ray.
        AssertAt(new(8, 0, 9), hit.Position);

        Assert.True(map.NearestEdge(new(8, 0, 8.5f), NavMap.AllAreas, out hit));
        AssertAt(new(8, 0, 9.59f), hit.Position);
        Assert.Equal(-1, hit.Normal.Z, 1);
    }

    [Fact]
    public void Paths_through_any_town_keep_off_the_walls_and_make_no_detours()
    {
        const float size = 30, radius = .4f;
        for (int seed = 0; seed < 4; seed++)
        {
            var (geometry, walls) = NavTown.Build(size, seed);
            var map = NavMap.Bake(geometry);
            Random random = new(seed);
            Vector3 first = Somewhere(), second = Somewhere();
            // Each round compares the direct way with the one by a middle point. The direct one
            // may be longer only by 5 % and a centimetre; anything more means that the search
            // missed a shorter way. Rounds with an unreachable leg, marked by -1, are skipped.
            for (int i = 0; i < 40; i++)
            {
                Vector3 third = Somewhere();
                float whole = Length(first, third), parts = Length(first, second) + Length(second, third);
                if (whole >= 0 && parts >= 0) Assert.True(whole <= parts * 1.05f + .01f, $"{first} to {third} takes {whole} m, by {second} {parts} m");
                (first, second) = (second, third);
            }

            Vector3 Somewhere()
            {
                // Moves a random point to the nearest ground within 5 m, so that searches do not
                // start inside a wall.
                Assert.True(map.Sample(new(random.NextSingle() * size, 0, random.NextSingle() * size), 5, NavMap.AllAreas, out var hit));
                return hit.Position;
            }

            // Returns the length of the path, or -1 if the goal cannot be reached. On the way it
            // tests a point every .1 m, on partial paths as well: each must lie on the ground and
            // at least .34 m from every wall, which is the radius less a tolerance of .06.
            float Length(Vector3 from, Vector3 to)
            {
                Assert.True(map.FindPath(from, to, NavMap.AllAreas, path));
                for (int corner = 1; corner < path.Count; corner++)
                {
                    Vector3 a = path[corner - 1], way = path[corner] - a;
                    for (float at = 0; at < way.Length(); at += .1f)
                    {
                        var point = a + way.Normalized * at;
                        if (!map.Sample(point, .02f, NavMap.AllAreas, out _)) Assert.Fail($"{point} is off the ground");
                        foreach (var wall in walls)
                            if (wall.DistanceTo(point) < radius - .06f) Assert.Fail($"{point} is {wall.DistanceTo(point)} m from a wall");
                    }
                }
                return path.Status == NavStatus.Complete ? path.Length : -1;
            }
        }
    }

    [Fact]
    public void Following_a_moving_goal_allocates_nothing()
    {
        var map = NavMap.Bake(NavTown.Build(30, 1).Geometry);
        // A first round outside the measurement, so that what is set up once, such as compiled
        // code, is not counted.
        Chase();
        // the runtime may compile something anew in one of the rounds, and takes memory for that
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Chase();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));

        void Chase()
        {
            // Moves the goal along one side in steps of .2 m, about 130 searches into the same
            // path object.
            for (float goal = 2; goal < 28; goal += .2f) map.FindPath(new(2, 0, 2), new(28, 0, goal), NavMap.AllAreas, path);
        }
    }

    static void AssertAt(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < .1f, $"{actual} instead of {expected}");
}
