/*
 * Checks the built maps without any hunter in them: what can be reached, where the hunters begin,
 * where one can hide and whether doors are free. Open builds the map into the scene and must come
 * first, because the other helpers ask the navigation mesh and the physics of what stands there.
 * Walk measures ways, with infinity for none, and the tests compare its result with limits. For
 * loops, Spots spreads points over the ground and LargestRing finds the biggest part that no
 * single spot can cut in two.
 */
namespace HollowHunt.Tests;

/// <summary>Every place that can be drawn is one in which a hunt can be lost and won fairly.</summary>
public class GazetteerTests : SceneTest
{
    const float Eyes = 1.65f;

    /// <summary>
    /// Walk overwrites it with each search, so a length has to be read before the next one.
    /// </summary>
    readonly NavPath path = new();

    /// <summary>Those that can be drawn, and the one that the page about new places has built.</summary>
    internal static readonly Map[] Maps = [.. Gazetteer.Maps.Append(Cloakroom.Map).DistinctBy(map => map.Name)];

    public static TheoryData<string> Names => [.. Maps.Select(m => m.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Everything_can_be_reached_most_of_it_on_two_ways_and_nobody_leaves(string name)
    {
        Open(name);
        var start = Start();
        var ways = Route().patrolList[0].wayPoints.ConvertAll(p => p.Position);
        Assert.True(ways.Count >= 20, $"only {ways.Count} points to patrol");
        Assert.All(ways, way => Assert.True(Walk(start, way) < 400, $"{way} can't be reached"));

        // a part of the place is a dead end if one spot can be closed that cuts it off
        var spots = Spots().FindAll(spot => Walk(start, spot) < 400);
        var ring = LargestRing(spots);
        // A fifth of the spots may lie in dead ends; the message names up to sixty of them.
        Assert.True(ring.Count > spots.Count * .8f,
            $"only {ring.Count} of {spots.Count} spots lie on a loop, and not {string.Join(", ", spots.Except(ring).Take(60))}");

        // Eight directions, 45 degrees apart; the .1 turns them by about six degrees, so none runs
        // along an axis.
        foreach (var spot in spots)
            for (int i = 0; i < 8; i++) Assert.False(IsOpen(spot, i * MathF.Tau / 8 + .1f), $"from {spot} one falls out of the world");
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Four_hunters_begin_far_from_the_player_and_out_of_sight(string name)
    {
        Open(name);
        var start = Start();
        var lairs = Route().patrolList[1].wayPoints.ConvertAll(p => p.Position);
        Assert.Equal(4, lairs.Count);
        foreach (var lair in lairs)
        {
            float far = Walk(start, lair);
            Assert.InRange(far, 30, 400);
            Vector3 eyes = start + new Vector3(0, Eyes, 0), to = lair + new Vector3(0, 1.5f, 0) - eyes;
            // Something has to stand between the eyes and the hunter's chest. The ray ends .3 m
            // early, so what is right at the lair is no cover.
            Assert.True(Physics.Ray(eyes, to, to.Length() - .3f), $"the hunter at {lair} is seen from the start");
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_place_to_hide_is_entered_from_the_floor_and_one_can_be_seen_from_the_start(string name)
    {
        const float far = 16;
        Open(name);
        var eyes = Start() + new Vector3(0, Eyes, 0);
        // The order by distance serves the message below, which names the nearest five.
        var places = Scenes.FindAll<Hidden>().Select(place => place.Before).OrderBy(place => Vector3.Distance(place, eyes)).ToList();
        Assert.DoesNotContain(places, static place => !NavMesh.Sample(place, .5f, NavMesh.AllAreas, out _));
        Assert.True(places.Exists(place => Vector3.Distance(place, eyes) < far && !Physics.Line(eyes, place + new Vector3(0, 1, 0), GameLayers.Ground)),
            $"from {eyes:0} the nearest are {string.Join(", ", places.Take(5).Select(p => $"{p:0}"))}");
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_stands_in_a_door(string name)
    {
        Open(name);
        var blocked = Scenes.FindAll<doorSystem>().Select(door => door.Transform).Where(door =>
        {
            var here = door.Position - new Vector3(0, Usable.High, 0);
            // The two points are 2 m apart. More than 4 m means a detour, and a blocked door
            // without one gives infinity, which is caught as well.
            return Walk(here - door.Forward, here + door.Forward) > 4;
        });
        Assert.Empty(blocked.Select(door => door.Position));
    }

    static void Open(string name)
    {
        foreach (var root in Maps.First(m => m.Name == name).Build()) Add(root);
    }

    static Vector3 Start() => Scenes.FindObject("PlayerStart").Transform.Position;
    static AIWayPointPatrol Route() => Scenes.Find<AIWayPointPatrol>();

    /// <summary>Whether who runs that way, and jumps, comes to where there is no ground.</summary>
    static bool IsOpen(Vector3 from, float turn)
    {
        // Knees is the height at which a wall stops him, jump the metres he can fly without
        // landing, and near how far the run is followed.
        const float knees = .6f, jump = 5, near = 10;
        Vector3 way = new(MathF.Sin(turn), 0, MathF.Cos(turn)), at = from + new Vector3(0, knees, 0);
        float free = Physics.Ray(at, way, out var wall, near) ? wall.Distance : near;
        for (float far = 0, flown = 0; far < free && flown < jump; far += 1)
        {
            if (!Physics.Ray(at + way * far, -Vector3.UnitY, out var ground, 40)) return true;

            // The ray begins at knee height, so more than 1.6 m down is ground over a metre below
            // the start. Beside a drop of 3 m it measures 3.6, and each such metre counts as
            // flown; five in a row end the run, higher ground sets it back to zero.
            flown = ground.Distance > knees + 1 ? flown + 1 : 0;
        }
        return false;
    }

    /// <summary>Ground all over the place, two and a half metres from one to the next.</summary>
    static List<Vector3> Spots()
    {
        List<Vector3> spots = [];
        // Heights are .6 m apart and the search reaches .7 m, so no floor slips between two of
        // them. Hits nearer than 1.5 m to an earlier spot are dropped, since one floor is found
        // from several heights.
        for (float x = -70; x < 70; x += 2.5f)
            for (float z = -70; z < 70; z += 2.5f)
                for (float y = -6; y < 12; y += .6f)
                    if (NavMesh.Sample(new(x, y, z), .7f, NavMesh.AllAreas, out var hit) && !spots.Exists(s => Vector3.Distance(s, hit.Position) < 1.5f))
                        spots.Add(hit.Position);
        return spots;
    }

    /// <summary>The length of the way; endless without one.</summary>
    float Walk(Vector3 from, Vector3 to)
    {
        if (!NavMesh.Sample(to, .6f, NavMesh.AllAreas, out var hit)) return float.PositiveInfinity;

        // A path that ends short of the goal counts as none.
        return NavMesh.FindPath(from, hit.Position, NavMesh.AllAreas, path) && path.Status == NavStatus.Complete ? path.Length : float.PositiveInfinity;
    }

    /// <summary>The largest part in which any two spots have two ways between them that share nothing.</summary>
    List<Vector3> LargestRing(List<Vector3> spots)
    {
        int count = spots.Count, time = 0;
        List<Vector3> largest = [];
        var near = new List<int>[count];
        // Two spots are neighbours if they are close and the walk is short as well; a wall between
        // them makes the walk too long.
        for (int i = 0; i < count; i++)
            near[i] = [.. Enumerable.Range(0, count).Where(j => j != i && Vector3.Distance(spots[i], spots[j]) < 4.6f && Walk(spots[i], spots[j]) < 6)];
        // The order in which spots are found, from 1; zero means not yet visited.
        var found = new int[count];
        // The earliest spot that can be reached from here or from what was found after it, without
        // going back the way one came.
        var lowest = new int[count];
        Stack<int> open = [];
        // Needs at least one spot, and sees just what hangs together with the first.
        Visit(0, -1);
        return largest;

        void Visit(int at, int from)
        {
            found[at] = lowest[at] = ++time;
            open.Push(at);
            foreach (int next in near[at])
            {
                if (next == from) continue;
                if (found[next] > 0)
                {
                    lowest[at] = Math.Min(lowest[at], found[next]);
                    continue;
                }

                Visit(next, at);
                lowest[at] = Math.Min(lowest[at], lowest[next]);
                // If the branch gets back to something earlier than this spot, there is a way
                // round it and the part isn't complete yet.
                if (lowest[next] < found[at]) continue;

                // Otherwise this spot cuts the branch off. It goes into the part but stays on the
                // stack, as it may belong to others too. In a ring A-B-C with D hanging on C, C
                // closes the part C-D, and later A closes A-B-C, which is larger.
                List<Vector3> part = [spots[at]];
                int last;
                do part.Add(spots[last = open.Pop()]);
                while (last != next);
                if (part.Count > largest.Count) largest = part;
            }
        }
    }
}
