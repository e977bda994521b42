/*
 * Checks how guards choose, skip, leave and resume the points of a patrol route, and how a grid of
 * points is generated. AddRoute builds a route from groups of points, AddGuard sets a walker on
 * it, and Visits runs the scene and writes down the targets in turn. The route must be filled
 * before the guard is added, as the guard looks for its first point from there.
 */
namespace HollowHunt.Tests;

public class PatrolTests : SceneTest
{
    /// <summary>
    /// Points go to the newest group, so the order of the arguments becomes the order of the
    /// patrol. An empty array leaves a group without points.
    /// </summary>
    static AIWayPointPatrol AddRoute(params Vector3[][] groups)
    {
        AIWayPointPatrol route = new();
        Add(new("Route") { route });
        foreach (var points in groups)
        {
            route.addNewPatrol();
            foreach (var point in points)
            {
                route.addNewWayPoint(route.patrolList.Count - 1);
                route.patrolList[^1].wayPoints[^1].Position = point;
            }
        }
        return route;
    }

    /// <summary>
    /// Without a patrol of its own the guard gets one with random choice switched off, so that its
    /// order can be foretold. Route and speed are set on a patrol passed in as well.
    /// </summary>
    static AIPatrolSystem AddGuard(Vector3 position, AIWayPointPatrol route, AIPatrolSystem patrol = null)
    {
        patrol ??= new() { changeBetweenPointRandomly = false };
        (patrol.patrolPath, patrol.patrolSpeed) = (route, 1);
        Add(Walker.Make(position, patrol));
        return patrol;
    }

    /// <summary>
    /// An entry is the group's index from 0 followed by the point's name, which counts from 1: "12"
    /// is the second point of the second group. A target that stays the same adds nothing. After
    /// 3600 frames the list comes back as it is, so a guard that is stuck shows up as a short list.
    /// </summary>
    static List<string> Visits(AIPatrolSystem patrol, int count)
    {
        List<string> visits = [];
        for (int frames = 0; visits.Count < count && frames < 60 * 60; frames++)
        {
            RunFrame();
            string at = $"{patrol.currentPatrolIndex}{patrol.currentWayPoint?.Name}";
            if (visits.Count == 0 || visits[^1] != at) visits.Add(at);
        }
        return visits;
    }

    /// <summary>
    /// From (15, 15) the nearest point is (15, 9), the second of group 1, hence "12" first.
    /// Forwards through all groups, the next is "01"; within one group it is "11" again.
    /// </summary>
    [Theory]
    [InlineData(false, true, "12 01 02 11 12 01")]
    [InlineData(false, false, "12 11 12 11 12 11")]
    [InlineData(true, true, "12 11 02 01 12 11")]
    public void A_patrol_begins_at_the_nearest_point_and_goes_round(bool backwards, bool allGroups, string expected)
    {
        Add(NineRooms.Build());
        var route = AddRoute([NineRooms.Middle(0, 0), NineRooms.Middle(1, 0)], [NineRooms.Middle(2, 0), NineRooms.Middle(2, 1)]);
        var patrol = AddGuard(NineRooms.Middle(2, 2), route,
            new() { changeBetweenPointRandomly = false, moveOnReversePatrolDirectionEnabled = backwards, moveBetweenPatrolsInOrder = allGroups });
        Assert.Equal(expected.Split(' '), Visits(patrol, 6));
    }

    [Fact]
    public void Points_that_nobody_can_reach_and_groups_without_any_hold_no_patrol_up()
    {
        Add(NineRooms.Build());
        // One point is inside the wall between the first two rooms, beside its door, and the other
        // hangs 2.4 m above the guard's starting place.
        Vector3 inWall = new(6, 0, 3), high = NineRooms.Middle(0, 0).WithY(2.4f);
        var patrol = AddGuard(NineRooms.Middle(0, 0), AddRoute([], [high, inWall, NineRooms.Middle(1, 0)], []));
        Assert.Equal(["12", "13", "11", "12"], Visits(patrol, 4));

        // With nothing but empty groups, asking for a next point or group must neither throw nor
        // leave a target behind.
        var idle = AddGuard(NineRooms.Middle(2, 0), AddRoute([], []));
        idle.setNextWaypoint();
        idle.setNextRandomWaypoint();
        idle.setNextPatrolList();
        Run(.5f);
        Assert.False(idle.patrolAssigned || idle.mainAINavmesh.anyTargetToReach());
    }

    [Fact]
    public void A_hunt_calls_a_monster_away_from_its_patrol_and_its_end_brings_it_back()
    {
        Add(NineRooms.Build());
        AddRoute([NineRooms.Middle(0, 0)], [NineRooms.Middle(0, 1)]);
        SceneObject monster = AiTemplate.Make(Porter.Creature);
        monster.Transform.Position = NineRooms.Middle(0, 0);
        Add(monster);
        monster.Get<addPatrolSystemToAI>().assignAIWaypointPatrol();
        var patrol = monster.GetBelow<playerComponentsManager>().mainAIPatrolSystem;
        var legs = monster.GetBelow<AINavMesh>();
        patrol.generalWaitTimeBetweenPoints = 1;
        // The hunt starts while the monster waits at a point, so the pause between two points is
        // interrupted too.
        RunUntil(() => patrol.settingNextPoint);

        var prey = Add(new("Prey") { Position = NineRooms.Middle(2, 0) }).Transform;
        // it had been looking after a noise
        legs.setPatrolPauseState(true);
        patrol.pausePatrolStateOnAI();
        legs.setTarget(prey);
        RunUntil(() => Vector3.Distance(legs.Transform.Position, prey.Position) < 1.2f, 12);

        patrol.resumePatrolStateOnAI();
        Assert.Same(patrol.patrolPath.patrolList[0].wayPoints[0], legs.getCurrentTarget());
        Run(1);
        // About half of full input means that it walks again: the pause set on the legs earlier no
        // longer holds it, and it does not run as in a hunt.
        Assert.InRange(legs.AIMoveInput.moveInput.Length(), .4f, .6f);
    }

    [Fact]
    public void A_grid_of_points_runs_to_and_fro_across_a_place()
    {
        GeneratePatrolGrid grid = new();
        AIWayPointPatrol route = new();
        Add(new("Route") { grid, route });
        grid.GenerateGrid();
        var points = Assert.Single(route.patrolList).wayPoints;
        // From -125 to 125 in steps of 10 there are 26 points, and 26 rows of them make 676. The
        // second row starts at x = 125, where the first one ended.
        Assert.Equal(676, points.Count);
        Assert.Equal((new(-125, -1.281992f, -125), new(125, -1.281992f, -125), new(125, -1.281992f, -115)),
            (points[0].Position, points[25].Position, points[26].Position));
        Assert.Equal("676", points[^1].Name);
        AssertLogged("Generated 676 waypoints in a 250x250 grid at offset (0, 0)");
    }
}
