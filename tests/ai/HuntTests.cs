/*
 * Plays whole hunts in a running scene, with monsters from AiTemplate, and checks that they reach,
 * touch or give up their prey on ground with walls, tables, gaps and low doors. Each test builds
 * the ground first, then a route if one is wanted, then the people and monsters, because the
 * helpers put what they make into the scene at once. After that it sets a target or leaves the
 * monster to its own eyes, and lets time pass with Run, RunUntil or RunFrame. Where no assertion
 * follows, the limit given to RunUntil is the check.
 */
namespace HollowHunt.Tests;

public class HuntTests : SceneTest
{
    /// <summary>
    /// The position goes to the inner character, not to the outer object that enters the scene, and
    /// it is set before Add so that the monster starts in its place. The patrol is assigned only
    /// after Add, so a test that wants a route has to call AddRoute earlier.
    /// </summary>
    static AINavMesh AddMonster(Creature creature, Vector3 position)
    {
        var (monster, who) = AiTemplate.Make(creature);
        who.Transform.Position = position;
        Add(monster);
        monster.Get<addPatrolSystemToAI>().assignAIWaypointPatrol();
        return monster.GetBelow<AINavMesh>();
    }

    /// <summary>
    /// Makes a route of one patrol with a single waypoint, so a monster that has arrived there has
    /// nowhere further to go. Index 0 is right in both places because the route is new and its
    /// lists have just received their first entries.
    /// </summary>
    static AIWayPointPatrol AddRoute(Vector3 point)
    {
        AIWayPointPatrol route = new();
        Add(new("Route") { route });
        route.addNewPatrol();
        route.addNewWayPoint(0);
        route.patrolList[0].wayPoints[0].Position = point;
        return route;
    }

    /// <summary>
    /// Returns the first child of the template, because that is the object which is moved, hunted
    /// and killed; its parent only carries it into the scene. Pass a controller of your own when
    /// the test has to steer the player later.
    /// </summary>
    static Transform AddPlayer(Vector3 position, playerController controller = null)
    {
        var player = PlayerTemplate.Make(controller);
        player.Transform.Children[0].Position = position;
        Add(player);
        Add(new("Players") { new playerCharactersManager() });
        return player.Transform.Children[0];
    }

    static void AddFactions()
    {
        var factions = Factions.Make();
        // Makes the second faction hostile to the first one in its own list, before the factions
        // enter the scene.
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        Add(new("Factions") { factions });
    }

    /// <summary>
    /// Each row names a start room and a far room. The hunter goes to the far room, up to the loft
    /// and back to its start, so each leg begins where the last one ended.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, 2)]
    [InlineData(2, 2, 0, 0)]
    [InlineData(1, 0, 0, 2)]
    public void Prey_is_found_wherever_a_path_leads(int fromX, int fromZ, int toX, int toZ)
    {
        Add(NineRooms.Build());
        AddRoute(NineRooms.Middle(fromX, fromZ));
        var hunter = AddMonster(MrLong.Creature, NineRooms.Middle(fromX, fromZ));
        Run(.5f);
        // A patrol sets targets too, so it is paused before the test sets one by hand.
        hunter.Get<AIPatrolSystem>().pausePatrolStateOnAI();
        foreach (var place in new[] { NineRooms.Middle(toX, toZ), NineRooms.Loft, NineRooms.Middle(fromX, fromZ) })
        {
            hunter.setTarget(Add(new("Prey") { Position = place }).Transform);
            // The distance counts height as well, so standing right below the loft is not enough
            // if it is more than 1.1 up.
            RunUntil(() => Vector3.Distance(hunter.Transform.Position, place) < 1.1f, 25);
            Assert.True(hunter.canReachCurrentTarget);
        }
    }

    /// <summary>
    /// The player stays at the origin, standing or crouching, while two hunters start 8 and about
    /// 8.5 away. The test ends as soon as he is dead, whichever of them touched him.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_stands_still_is_touched(bool crouches)
    {
        AddFactions();
        Hunter.AddGround();
        AddRoute(new(0, 0, -8));
        playerController controller = new();
        var player = AddPlayer(default, controller);
        player.SceneObject.Add(new JumpScare());
        if (crouches) controller.inputCrouch();
        AINavMesh[] hunters = [AddMonster(Porter.Creature, new(0, 0, -8)), AddMonster(Pip.Creature, new(3, 0, -8))];
        foreach (var hunter in hunters) hunter.setTarget(player);
        RunUntil(() => applyDamage.checkIfDead(player.SceneObject), 6);
    }

    /// <summary>
    /// The columns are the height, length and width of a box, and how far behind it the player
    /// stands. With 0 he stands on top of it instead.
    /// </summary>
    [Theory, InlineData(.75f, 1.6f, .9f, 0), InlineData(1, 3, 2, 0), InlineData(.5f, 1, 1, 0), InlineData(1, 60, .1f, 1.2f)]
    public void No_table_or_fence_gives_shelter(float height, float length, float width, float behind)
    {
        AddFactions();
        Hunter.AddGround(Hunter.Wall(new(0, height / 2, 0), new(length, height, width)));
        AddRoute(new(0, 0, -8));
        // In the first row this gives (0, .75, 0), on the table. In the last it gives (0, 0, 1.2),
        // behind a fence 60 long; the ground is 60 wide too, so the hunter coming from z = -8 has
        // to get over it.
        var player = AddPlayer(new(0, behind > 0 ? 0 : height, behind));
        player.SceneObject.Add(new JumpScare());
        var hunter = AddMonster(Porter.Creature, new(0, 0, -8));
        Run(.1f);
        hunter.Get<AIPatrolSystem>().pausePatrolStateOnAI();
        hunter.setTarget(player);
        RunUntil(() => applyDamage.checkIfDead(player.SceneObject), 10);
    }

    [Fact]
    public void A_monster_on_a_table_comes_down_to_walk_its_patrol()
    {
        // The box reaches from y = 0 to y = 1, so the monster placed at y = 1 stands on top, and
        // its waypoint lies 6 beyond the table's edge at z = -2.
        Hunter.AddGround(Hunter.Wall(new(0, .5f, 0), new(4, 1, 4)));
        AddRoute(new(0, 0, -8));
        var monster = AddMonster(Porter.Creature, new(0, 1, 0));
        RunUntil(() => Vector3.Distance(monster.Transform.Position, new(0, 0, -8)) < 1, 15);
    }

    [Fact]
    public void A_monster_taller_than_a_door_bows_to_get_through()
    {
        // The lintel is centred at 3.1 and 2 high, so its underside is at 2.1. It is as wide as
        // the floor, 4, which leaves no way round it.
        Add(new("Room")
        {
            Hunter.Wall(new(0, -.5f, 6), new(4, 1, 16)), Hunter.Wall(new(0, 3.1f, 6), new(4, 2, .24f)), new SceneObject("Ground") { new NavSurface() }
        });
        var hunter = AddMonster(MrLong.Creature, default);
        hunter.setTarget(Add(new("Prey") { Position = new(0, 0, 12) }).Transform);
        var (animator, skeleton) = (hunter.Get<Animator>(), MrLong.Creature.Skeleton);
        // The offset from the head bone to the top of the skull is taken from the skeleton at
        // rest. Top then carries it along with the animated bone, so it gives the present height
        // of the skull, however the monster bends.
        var skull = skeleton.Tip(Bone.Head) - skeleton.Position(Bone.Head);
        float Top() => animator.GetBone(Bone.Head).ToWorldPoint(skull).Y;
        // Guards the premise: a creature lower than this could pass the door upright and the test
        // would prove nothing.
        Assert.True(skeleton.Tip(Bone.Head).Y > 2.3f);

        RunUntil(() => animator.GetBone(Bone.Head).Position.Z > 5.8f);
        // Here the head is just before the lintel, which begins at z = 5.88. The skull has to be
        // below 2.1 to fit, but above 1.8, so that a bow does not become a crawl.
        Assert.InRange(Top(), 1.8f, 2.1f);
        RunUntil(() => hunter.Transform.Position.Z > 9);
        RunUntil(() => Top() > 2.13f, 1);
    }

    [Fact]
    public void Whom_no_path_leads_to_is_given_up_once_he_is_out_of_sight()
    {
        AddFactions();
        // The two banks cover z from -6 to 6 and from 10 to 22. The gap of 4 between them has no
        // link, so the hunter sees the player at z = 12 but can only walk to the edge.
        Add(new("Banks")
        {
            Hunter.Wall(new(0, -.5f, 0), new(12, 1, 12)), Hunter.Wall(new(0, -.5f, 16), new(12, 1, 12)), new SceneObject("Ground") { new NavSurface() }
        });
        AddRoute(new(0, 0, -4));
        var hunter = AddMonster(Porter.Creature, new(0, 0, -2));
        hunter.Transform.Rotation = Quaternion.Identity;
        var player = AddPlayer(new(0, 0, 12));
        RunUntil(() => hunter.Transform.Position.Z > 5, 15);
        Run(2);
        Assert.False(hunter.canReachCurrentTarget);
        Assert.True(hunter.onGround);

        player.Position = new(4, 0, 21);
        // The wall is as wide as the bank, so from the other side it hides the player wherever he
        // stands behind it.
        Add(Hunter.Wall(new(0, 2, 14), new(12, 4, .2f)));
        RunUntil(() => Vector3.Distance(hunter.Transform.Position, new(0, 0, -4)) < 1, 40);
        Run(1);
        // The route has one point, so a patrolling monster that has come back stands still there.
        Assert.True(hunter.patrolling && hunter.AIMoveInput.moveInput == default);
    }

    [Fact]
    public void Four_hunters_are_never_in_each_others_way_for_long()
    {
        AddFactions();
        Add(NineRooms.Build());
        AddRoute(NineRooms.Middle(0, 0));
        playerController controller = new();
        var player = AddPlayer(NineRooms.Middle(2, 2), controller);
        // Places the hunters in two rooms: 0 and 2 in the first, 1 and 3 in the second. The later
        // one of each pair stands 1 further along X, so that no two start inside each other.
        AINavMesh[] hunters = [.. new[] { Porter.Creature, MrLong.Creature, Curtsey.Creature, Pip.Creature }.Select((c, i) => AddMonster(c,
            NineRooms.Middle(i % 2, 0) + new Vector3(i / 2, 0, 0)))];
        Run(.1f);
        foreach (var hunter in hunters)
        {
            hunter.Get<AIPatrolSystem>().pausePatrolStateOnAI();
            hunter.setTarget(player);
        }

        // For each hunter, the last place where it was seen to get on and the time of that. Both
        // are renewed together, further down.
        var (lastPlaces, since) = (new Vector3[4], new float[4]);
        NavPath way = new();
        var goal = player.Position;
        // At 60 frames a second this is one minute, with a new goal for the player every 4
        // seconds, 15 in all.
        for (int frame = 0; frame < 60 * 60; frame++)
        {
            if (frame % 240 == 0) goal = NineRooms.Middle(Chance.Range(0, 3), Chance.Range(0, 3));
            NavMesh.FindPath(player.Position, goal, NavMesh.AllAreas, way);
            // Steers towards the next corner of the path. A corner closer than .3 is skipped for
            // the one after it, or the player would hover there; with less than .5 of the way left
            // he stands still.
            var ahead = way.Length < .5f ? default
                : (way[Vector3.Distance(way[1], player.Position) < .3f && way.Count > 2 ? 2 : 1] - player.Position).WithY(0).Normalized;
            // The input has to be set before RunFrame, so that this very frame moves by it.
            controller.playerInput.overrideInputValues(ahead.X, ahead.Z, true);
            RunFrame();
            for (int i = 0; i < 4; i++)
            {
                var place = hunters[i].Transform.Position;
                Assert.True(NavMesh.Sample(place, .6f, NavMesh.AllAreas, out _), $"{place} is off the ground");
                // A hunter counts as getting on when it has moved more than .3 since its last
                // noted place, or is within 2 of the player, where it may well stand. Otherwise
                // the noted time grows old, and after 2 seconds the next assertion fails.
                if (Vector3.Distance(place, lastPlaces[i]) > .3f || Vector3.Distance(place, player.Position) < 2) (lastPlaces[i], since[i]) = (place, Time.Now);
                Assert.True(Time.Now < since[i] + 2, $"{hunters[i].Name} is stuck at {place}");
            }
        }
    }
}
