/*
 * Tests AINavMesh, which turns a target into a movement wish. A test adds ground and a walker,
 * gives it a goal or a partner, lets time pass and then reads the wish, the position or both. Some
 * set the walker's speed to 0, so that its place stays fixed and the wish alone shows what it
 * decided. The last tests cover being stuck, paused or dead, and jumping over a gap.
 */
namespace HollowHunt.Tests;

public class LegsTests : SceneTest
{
    static AINavMesh AddWalker(Vector3 position) => Add(Walker.Make(position)).Get<AINavMesh>();

    static Transform AddGoal(Vector3 position) => Add(new("Goal") { Position = position }).Transform;

    /// <summary>
    /// This is the input that the AI asks for, not the speed it reaches, so it can be read even
    /// when the body does not move.
    /// </summary>
    static Vector3 Wish(AINavMesh legs) => legs.AIMoveInput.moveInput;

    [Fact]
    public void Prey_on_the_other_side_of_a_wall_is_near_only_by_the_way_round()
    {
        // Hunter and prey are only .9 apart in a straight line, but there is a wall between them.
        // The wish has to stay near full length, as for a target still far off, until the hunter
        // has come round.
        Add(NineRooms.Build());
        var hunter = AddWalker(new(5.5f, 0, 5));
        hunter.setTarget(AddGoal(new(6.4f, 0, 5)));
        Run(.5f);
        Assert.True(Wish(hunter).Length() > .9f);
        RunUntil(() => hunter.Transform.Position.X > 6.1f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Prey_out_of_reach_is_approached_as_far_as_wished(bool near)
    {
        // The block fills z from 4 to 8 up to y = 2 and the goal is on top of it, so the walker
        // can come close but never arrive.
        Hunter.AddGround(Hunter.Wall(new(0, 1, 6), new(4, 2, 4)));
        var hunter = AddWalker(new(0, 0, -3));
        hunter.getClosestPositionIfTargetCantBeReached = near;
        hunter.setTarget(AddGoal(new(0, 2, 5)));
        Run(6);
        Assert.False(hunter.canReachCurrentTarget);
        Assert.Equal(default, Wish(hunter));
        // With the switch on it stops just before the face of the block at z = 4; without it, it
        // keeps some 2 to 3 away.
        Assert.InRange(hunter.Transform.Position.Z, near ? 3.3f : 1, near ? 3.8f : 2.2f);

        // far above all ground, there is no path at all
        hunter.getCurrentTarget().Position = new(0, 50, -20);
        Run(1);
        // Without any path, only the walker that wants to get near still heads for the goal, which
        // now lies behind it at z = -20. The other has no wish at all.
        Assert.Equal(near, Wish(hunter).Z < -.9f);
        Assert.Equal(near, Wish(hunter) != default);
    }

    [Fact]
    public void Whoever_flees_from_where_he_stands_runs_ahead()
    {
        Hunter.AddGround();
        // Walker and threat are both at the origin, so there is no direction that leads away. It
        // has to take its own forward direction instead of standing still.
        var runner = AddWalker(default);
        runner.setAvoidTargetState(true);
        runner.avoidTarget(AddGoal(default));
        RunFrame();
        RunFrame();
        Assert.True(Wish(runner).Z > .9f);
        Run(1);
        Assert.True(runner.Transform.Position.Z > 2);
    }

    [Fact]
    public void Friends_are_followed_at_ease_and_given_way()
    {
        Hunter.AddGround();
        var friend = AddWalker(default);
        friend.minDistanceToFriend = 2;
        friend.checkToLeaveSpaceToPartner = true;
        (friend.minDistanceWithPartner, friend.maxDistanceToReturnWithPartner) = (1.5f, 6);
        var leader = AddGoal(new(0, 0, 10));
        friend.partnerFound(leader);
        friend.setTargetType(true, false);
        RunFrame();
        RunFrame();
        // A friend further off than its distance of 2 is followed at about half input, compared to
        // one decimal.
        Assert.Equal(.5f, Wish(friend).Length(), 1);
        RunUntil(() => Wish(friend) == default, 12);
        Assert.InRange(Vector3.Distance(friend.Transform.Position, leader.Position), 1.8f, 2.1f);

        // The leader steps up to 1, closer than the 1.5 that the friend leaves to its partner, so
        // the friend has to make room although it had arrived.
        leader.Position = friend.Transform.Position + new Vector3(0, 0, 1);
        RunUntil(() => Vector3.Distance(friend.Transform.Position, leader.Position) > 2.5f);
    }

    [Fact]
    public void A_guide_waits_for_whoever_falls_behind()
    {
        Hunter.AddGround();
        var guide = AddWalker(default);
        // With no speed the guide stays at the origin, so only the guest changes the distance
        // between them.
        guide.Get<Walker>().Speed = 0;
        var guest = AddGoal(new(0, 0, -12));
        guide.setPartnerFoundInfo(guest);
        guide.setTargetType(false, true);
        guide.setTarget(AddGoal(new(0, 0, 20)));
        guide.setGuidingPartnerActiveState(true);
        Run(1);
        Assert.Equal(default, Wish(guide));
        // At 9.5 the guide still waits and at 8 it goes on, so the distance at which it sets off
        // again lies between the two.
        guest.Position = new(0, 0, -9.5f);
        Run(.5f);
        Assert.Equal(default, Wish(guide));
        guest.Position = new(0, 0, -8);
        Run(.1f);
        Assert.True(Wish(guide).Z > .9f);
    }

    /// <summary>
    /// The columns are the direction and distance of a crate, and the turn expected from the
    /// walker, in degrees from its way straight ahead. A crate on one side is passed by turning to
    /// the other: at 60 the answer is -45.
    /// </summary>
    [Theory]
    [InlineData(0, 1.85f, 65)]
    [InlineData(60, 2.85f, -45)]
    [InlineData(-90, 1.15f, 85)]
    public void What_the_ground_does_not_know_is_gone_round(float angle, float distance, float turn)
    {
        Hunter.AddGround();
        var walker = AddWalker(default);
        walker.Get<Walker>().Speed = 0;
        (walker.useDynamicObstacleDetection, walker.dynamicObstacleLayer) = (true, 1 << 5);
        walker.dynamicRaycastDistanceDiagonal = walker.dynamicRaycastDistanceSides = 4;
        walker.setTarget(AddGoal(new(0, 0, 20)));
        // What counts is the gap to the crate's surface: 1.85 - .35 = 1.5, 2.85 - .85 = 2 and 1.15
        // - .35 = .8. The nearest crate calls for the sharpest turn, 85. A changed radius
        // therefore needs a changed distance.
        var place = Quaternion.About(Vector3.Up, angle) * new Vector3(0, 1, distance);
        Add(new("Crate")
        {
            Layer = 5, Position = place, Parts = [new SphereCollider { Radius = .35f + (angle == 60 ? .5f : 0) }, new Body { IsKinematic = true }]
        });
        Run(2);
        Assert.Equal(turn, Vector3.SignedAngle(Vector3.Forward, Wish(walker), Vector3.Up), 0);
    }

    /// <summary>
    /// A monster that creeps at a twentieth of its speed still gets on and must be left alone; only
    /// the one that cannot move at all is pushed.
    /// </summary>
    [Theory, InlineData(.05f, false), InlineData(0, true)]
    public void Only_who_gets_nowhere_is_pushed_free(float speed, bool expected)
    {
        Hunter.AddGround();
        var monster = Add(AiTemplate.Make(Porter.Creature)).GetBelow<AINavMesh>();
        var controller = monster.playerControllerManager;
        (monster.useStuckDetection, controller.moveSpeedMultiplier) = (true, speed);
        monster.setTarget(AddGoal(new(0, 0, 20)));
        bool pushed = false;
        for (int i = 0; i < 180; i++)
        {
            RunFrame();
            // Gathers the flag over 180 frames, about 3 seconds, since a push may show in just a
            // few of them.
            pushed |= controller.lastJumpActivatedExternally;
        }
        Assert.Equal(expected, pushed);
    }

    [Fact]
    public void The_paused_stand_and_only_the_living_go_on_once_they_are_on_the_ground()
    {
        Hunter.AddGround();
        var walker = AddWalker(default);
        walker.setTarget(AddGoal(new(0, 0, 20)));
        Run(.5f);
        walker.pauseAI(true);
        Run(.5f);
        Assert.Equal(default, Wish(walker));
        walker.setAIStateToDead();
        walker.pauseAI(false);
        // Ending the pause has no effect on the dead; the walker has to be set alive first.
        Assert.True(walker.navMeshPaused);

        walker.setAIStateToAlive();
        // Lifts the walker 4 above the ground. When the pause ends it must not wish to move while
        // it falls, and has to go on by itself after landing.
        walker.Transform.Position = new(0, 4, 0);
        Run(.1f);
        walker.pauseAI(false);
        Run(.2f);
        Assert.Equal(default, Wish(walker));
        RunUntil(() => Wish(walker).Z > .9f, 2);
    }

    [Fact]
    public void A_monster_jumps_across_a_gap_that_its_prey_has_left_behind()
    {
        // The roofs end at z = 4 and begin again at z = 6. The link starts and ends .6 inside
        // these edges, and as the goal is on the far roof, it can only be reached by the jump.
        Add(new("Roofs")
        {
            Hunter.Wall(new(0, -.5f, 0), new(8, 1, 8)), Hunter.Wall(new(0, -.5f, 10), new(8, 1, 8)), new SceneObject("Ground") { new NavSurface() }
        });
        Add(new("Gap") { new NavLink { From = new(0, 0, 3.4f), To = new(0, 0, 6.6f) } });
        SceneObject monster = AiTemplate.Make(Bundle.Creature);
        Add(monster);
        var legs = monster.GetBelow<AINavMesh>();
        legs.setTarget(AddGoal(new(0, 0, 11)));
        RunUntil(() => Vector3.Distance(legs.Transform.Position, new(0, 0, 11)) < 1.2f, 8);
    }
}
