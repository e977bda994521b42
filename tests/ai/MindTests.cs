/*
 * Tests what the mind of Hunter.Add notices and how it gets back to its patrol: sight, walls, lost
 * players and noises. The tests place people and noises at measured distances from a hunter and
 * ask it whether it has spotted somebody or is checking a noise. AddPatrollingHunter gives it a
 * route, so that a hunter which has lost its prey shows this by walking again. Route is also used
 * by the tests for the monsters of the game.
 */
namespace HollowHunt.Tests;

public class MindTests : SceneTest
{
    /// <summary>
    /// The point at this distance from the origin, turned about the vertical axis; 0 degrees is
    /// straight ahead of a hunter placed with Hunter.Add.
    /// </summary>
    static Vector3 Ahead(float degrees, float distance) => Quaternion.About(Vector3.Up, degrees) * new Vector3(0, 0, distance);

    /// <summary>
    /// The rows enclose the limits. To the side, the view ends between 43 and 47 degrees; a player
    /// behind is noticed at 1.8 but not at 8; and 14 is beyond the trigger, which has a radius of
    /// 10.
    /// </summary>
    [Theory]
    [InlineData(0, 8, true)]
    [InlineData(43, 8, true)]
    [InlineData(-47, 8, false)]
    [InlineData(180, 8, false)]
    [InlineData(180, 1.8f, true)]
    [InlineData(0, 14, false)]
    public void A_hunter_sees_what_is_before_its_eyes_or_close_behind_it(float degrees, float distance, bool seen)
    {
        Hunter.AddFactions();
        Hunter.AddGround();
        var hunter = Hunter.Add(default);
        var player = Hunter.AddPerson(Ahead(degrees, distance));
        Run(.2f);
        Assert.Equal(seen, hunter.isOnSpotted());
        if (seen) Assert.Equal(player.Transform, hunter.AINavMeshManager.getCurrentTarget());
    }

    [Fact]
    public void A_wall_hides_a_player_until_he_steps_out()
    {
        Hunter.AddFactions();
        // The wall reaches to x = 1.5 on each side. The line of sight to (4, 0, 6) passes it at
        // about x = 2, so after the step nothing is in the way.
        Hunter.AddGround(Hunter.Wall(new(0, 2, 3), new(3, 4, .3f)));
        var hunter = Hunter.Add(default);
        var player = Hunter.AddPerson(new(0, 0, 6));
        Run(1);
        Assert.False(hunter.isOnSpotted());
        player.Transform.Position = new(4, 0, 6);
        Run(.2f);
        Assert.True(hunter.isOnSpotted());
    }

    /// <summary>
    /// Builds the waypoints as objects of their own under the route and adds it to the scene when
    /// it is complete. Without points the patrol exists but is empty, which suits a monster that
    /// stands guard.
    /// </summary>
    internal static AIWayPointPatrol Route(params Vector3[] points)
    {
        SceneObject route = new("Route");
        AIWayPointPatrol.patrolElementInfo patrol = new();
        foreach (var point in points)
        {
            SceneObject place = new("Point") { Position = point };
            route.Add(place);
            patrol.wayPoints.Add(place.Transform);
        }
        AIWayPointPatrol path = new() { patrolList = [patrol] };
        route.Add(path);
        Add(route);
        return path;
    }

    static findObjectivesSystem AddPatrollingHunter(Vector3 at, Action<findObjectivesSystem> change = null, params Vector3[] points)
    {
        // The same patrol system is given to the mind as its manager and put on the body with
        // others. Both are needed, and both happen before the hunter enters the scene.
        AIPatrolSystem patrol = new() { patrolPath = Route(points), changeBetweenPointRandomly = false, patrolSpeed = .4f };
        return Hunter.Add(at, change: mind =>
        {
            mind.AIPatrolManager = patrol;
            change?.Invoke(mind);
        }, others: patrol);
    }

    /// <summary>
    /// Lets the given time pass, so it is not a mere question. It compares only the start and the
    /// end, with a threshold of .2 for each second.
    /// </summary>
    static bool Moves(findObjectivesSystem hunter, float seconds = 1)
    {
        var before = hunter.AITransform.Position;
        Run(seconds);
        return Vector3.Distance(before, hunter.AITransform.Position) > .2f * seconds;
    }

    [Fact]
    public void A_hunter_chases_whom_it_sees_and_goes_back_to_its_patrol_when_the_player_is_far()
    {
        Hunter.AddFactions();
        Hunter.AddGround();
        var hunter = AddPatrollingHunter(default, null, new(0, 0, 5), new(0, 0, -5));
        Assert.True(Moves(hunter));

        var player = Hunter.AddPerson(new(0, 0, 9));
        RunUntil(() => hunter.isOnSpotted(), 1);
        RunUntil(() => Vector3.Distance(hunter.AITransform.Position, player.Transform.Position) < 2, 5);
        Run(1);
        Assert.True(hunter.isOnSpotted());

        // From here the player is far outside the trigger of 10, so he is lost by distance,
        // without any wall.
        player.Transform.Position = new(25, 0, 25);
        RunUntil(() => !hunter.isOnSpotted(), 1);
        // Both points have to be reached: the first alone could be chance, the second shows that
        // the patrol runs on.
        RunUntil(() => Vector3.Distance(hunter.AITransform.Position, new(0, 0, 5)) < 1, 10);
        RunUntil(() => Vector3.Distance(hunter.AITransform.Position, new(0, 0, -5)) < 1, 20);
    }

    /// <summary>
    /// Each row ends the sighting in another way: the player is dead but present, gone, inactive,
    /// or present and hidden. None of these may leave him in the list of enemies.
    /// </summary>
    [Theory]
    [InlineData("dies")]
    [InlineData("is destroyed")]
    [InlineData("vanishes")]
    [InlineData("goes into stealth")]
    public void A_hunter_lets_go_of_a_player_who(string ends)
    {
        Hunter.AddFactions();
        Hunter.AddGround();
        var hunter = AddPatrollingHunter(default, null, new(0, 0, 5), new(0, 0, -5));
        var player = Hunter.AddPerson(new(0, 0, 6));
        RunUntil(() => hunter.isOnSpotted(), 1);
        Run(.2f);
        if (ends == "dies") player.Get<health>().killCharacterWithHealthManagement();
        else if (ends == "is destroyed") player.Destroy();
        else if (ends == "vanishes") player.Active = false;
        else player.Get<playerController>().stealthModeActive = true;

        RunUntil(() => !hunter.isOnSpotted(), .5f);
        Assert.Empty(hunter.enemies);
        // Waits until the time for a suspicion is over, 1 second here, and one more, so that the
        // hunter is free to walk again.
        Run(hunter.timeToCheckSuspect + 1);
        Assert.True(Moves(hunter));
        Assert.False(hunter.isOnSpotted());
    }

    [Fact]
    public void A_noise_draws_a_hunter_which_looks_around_there_and_goes_on()
    {
        Hunter.AddFactions();
        Hunter.AddGround();
        var hunter = AddPatrollingHunter(default, null, new(0, 0, 5), new(0, 0, -5));
        Run(.5f);
        // The patrol runs along x = 0, so a noise at x = 8 takes the hunter clearly off it, and a
        // small X at the end means it is back.
        Vector3 noise = new(8, 0, 0);
        hunter.checkNoisePosition(noise, 1, false, -1);
        RunUntil(() => Vector3.Distance(hunter.AITransform.Position, noise) < 1, 6);

        Run(.5f);
        float left = 0, right = 0;
        // The condition also keeps count: each time it is asked, it widens the range of angles
        // between body and eyes. It ends with the check of the noise, and only then is the range
        // judged.
        RunUntil(() =>
        {
            float side = Vector3.SignedAngle(hunter.AITransform.Forward, hunter.rayCastPosition.Forward, Vector3.Up);
            (left, right) = (MathF.Min(left, side), MathF.Max(right, side));
            return !hunter.checkingNoiseActive;
        }, hunter.timeToCheckNoise + 1);
        Assert.True(left < -40 && right > 40, $"{left} {right}");
        RunUntil(() => MathF.Abs(hunter.AITransform.Position.X) < 1, 15);
    }

    [Fact]
    public void Noises_are_ignored_by_the_deaf_when_quiet_and_right_after_a_hunt()
    {
        Hunter.AddFactions();
        Hunter.AddGround();
        var hunter = Hunter.Add(default);
        Run(.1f);
        bool Hears(float decibels, bool forced = false)
        {
            // Forgets the noise before, so that each answer is about the present one alone.
            hunter.resetCheckingNoiseState();
            hunter.checkNoisePosition(new(5, 0, 0), decibels, forced, -1);
            return hunter.checkingNoiseActive;
        }

        Assert.True(Hears(.05f));
        hunter.checkNoiseDecibels = true;
        // The limit for loudness lies between .05 and .2 and counts only with the switch on. A
        // forced noise passes it, and passes deafness too.
        Assert.Equal((false, true, true), (Hears(.05f), Hears(.05f, forced: true), Hears(.2f)));
        hunter.canHearNoises = false;
        Assert.Equal((false, true), (Hears(1), Hears(1, forced: true)));
        hunter.removeTargetInfo();
        Run(1.5f);
        // After a lost target even a forced noise is ignored for a while. It is over between 1.5
        // and 2.1 seconds.
        Assert.False(Hears(1, forced: true));
        Run(.6f);
        Assert.True(Hears(1, forced: true));
    }
}
