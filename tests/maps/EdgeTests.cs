/*
 * Drives the player with real key presses in each map and asserts that he neither falls below the
 * place nor dies. First he jumps outwards over the rim in twelve directions, then he wanders with
 * random keys from random patrol points. Hold sets the keys for walking, Go turns the camera and
 * has the space bar to itself, and AssertIn judges after each stretch. A separate test lets him
 * fall out on purpose and follows his death and revival.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody who tries all that the keys allow to get out of a place.</summary>
public class EdgeTests : SceneTest
{
    /// <summary>For a long search, set it to a few thousand and change the seed.</summary>
    const float Wandering = 30;

    /// <summary>
    /// The fixed seed makes a failure repeatable, and since xUnit makes a new instance for each
    /// case, every map begins with the same numbers.
    /// </summary>
    readonly Random chance = new(1);

    public static TheoryData<string> Names => [.. Gazetteer.Maps.Select(m => m.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Nobody_gets_awayhowever_high_he_climbs_and_however_wildly_he_moves(string name)
    {
        Scenes.BuildList.Add(EveryScene.Complete(OnFoot.In(Gazetteer.Maps.First(m => m.Name == name))));
        Scenes.Load(0);
        RunFrame();
        RunFrame();
        var player = Scenes.Find<playerController>();
        var ways = Scenes.Find<AIWayPointPatrol>().patrolList[0].wayPoints.ConvertAll(p => p.Position);

        // over every side, from the highest that stands there
        for (float yaw = 0; yaw < 360; yaw += 30)
        {
            var away = Quaternion.Euler(0, yaw, 0).Forward;
            float far = 90;
            Vector3 top;
            // Comes inwards from 89 m, a metre at a time, until there is ground below; so far ends
            // at the rim.
            while (!StandsAt(away * --far, out top)) { }
            // Two metres further in leaves him a run-up; where there is no ground, he starts on
            // the rim itself.
            if (!StandsAt(away * (far - 2), out var start)) start = top;
            player.Transform.Position = start;
            Hold(KeyCode.W, KeyCode.LeftShift);
            for (int jump = 0; jump < 4; jump++) Go(player, yaw, true, .7f);
            AssertIn(player, start);
        }

        // Each entry is drawn with a chance of one in three, so repeating a key makes it likelier:
        // W is held in 19 of 27 draws, left shift in 5 of 9.
        KeyCode[] some = [KeyCode.W, KeyCode.W, KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D, KeyCode.C, KeyCode.Q, KeyCode.R,
            KeyCode.LeftShift, KeyCode.LeftShift];
        var from = ways[0];
        for (float time = 0, yaw = 0; time < Wandering; time += .5f)
        {
            // Half seconds are exact in a float, so the remainder is truly zero at 0 and 15 s, and
            // he begins anew there.
            if (time % 15 == 0) player.Transform.Position = from = ways[chance.Next(ways.Count)];
            if (chance.Next(3) == 0) yaw = chance.Next(360);
            Hold([.. some.Where(_ => chance.Next(3) == 0)]);
            Go(player, yaw, chance.Next(2) == 0, .5f);
            AssertIn(player, from);
        }
    }

    [Fact]
    public void Whoever_falls_out_all_the_same_is_dead_and_comes_back_where_he_began()
    {
        HuntOnMapsTests.Enter("Dead Freight");
        Scenes.Find<StartOfHunt>().Begin();
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        player.Transform.Position = new(0, 9, 60);
        RunUntil(() => player.isPlayerDead(), 5);
        RunUntil(() => Scenes.Find<PopupCountDownRevive>() != null, 3);
        Scenes.Find<Revival>().GiveAnotherChance();
        RunUntil(() => !player.isPlayerDead(), 60);
        // Three more seconds show that he doesn't die again as soon as he is back.
        Run(3);
        Assert.False(player.isPlayerDead());
        Assert.InRange(Vector3.Distance(player.Transform.Position, Scenes.FindObject("PlayerStart").Transform.Position), 0, 1);
    }

    static bool StandsAt(Vector3 place, out Vector3 top)
    {
        // The ray goes from 50 m up to 40 m below zero and meets the topmost ground, a roof before
        // the floor under it. The point means something only if the answer is true.
        bool stands = Physics.Ray(place with { Y = 50 }, -Vector3.UnitY, out var ground, 90, GameLayers.Ground);
        top = ground.Point;
        return stands;
    }

    static void AssertIn(playerController player, Vector3 start)
    {
        var at = player.Transform.Position;
        Assert.True(at.Y > -8 && player.Get<health>() is { dead: false }, $"out at {at}, begun at {start}");
    }

    static void Go(playerController player, float yaw, bool jumps, float seconds)
    {
        var eyes = player.Get<playerComponentsManager>().mainPlayerCamera;
        if (jumps) Devices.Press(KeyCode.Space);
        for (; seconds > 0; seconds -= 1 / 60f)
        {
            // Gives the camera the difference that is still missing, the short way round: from 10
            // to 350 degrees is 340, which becomes -20. Doing it each frame keeps the course while
            // he moves.
            eyes.setLookAngleValue(new(MathF.IEEERemainder(yaw - eyes.playerCameraTransform.Angles.Y, 360), 0));
            RunFrame();
        }
        // Letting go at the end makes the next call a new press and so a new jump.
        if (jumps) Devices.Release(KeyCode.Space);
    }

    static void Hold(params KeyCode[] keys)
    {
        foreach (var key in (ReadOnlySpan<KeyCode>)[KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D, KeyCode.C, KeyCode.Q, KeyCode.R, KeyCode.LeftShift])
        {
            // Keys that are already as wanted are left alone, so one that stays held isn't pressed
            // a second time. The space bar isn't in this list and is left to Go.
            if (Input.IsHeld(key) == keys.Contains(key)) continue;

            if (keys.Contains(key)) Devices.Press(key);
            else Devices.Release(key);
        }
    }
}
