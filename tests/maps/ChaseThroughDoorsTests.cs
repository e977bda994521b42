/*
 * Plays a chase in which the player is moved away whenever a hunter comes close, while the doors
 * are shut again and again. For each hunter it keeps the place and time of its last real progress,
 * and it fails once one has stayed there too long without a reason to wait.
 */
namespace HollowHunt.Tests;

/// <summary>Four real hunters after somebody who shuts every door behind himself, and who is elsewhere whenever they come near.</summary>
public class ChaseThroughDoorsTests : SceneTest
{
    const float Seconds = 90, Longest = 12, Near = 3.5f, Step = .2f;

    [Theory, InlineData("After the Bell"), InlineData("Low Water"), InlineData("Dead Freight")]
    public void No_hunter_gets_stuck_at_doors_that_are_shut_before_it(string name)
    {
        var hunters = HuntOnMapsTests.Enter(name);
        var player = Qorvel_Utils.findMainPlayerOnScene();
        var rooms = SpawnManager.Instance.patrol.patrolList[0].wayPoints;
        var doors = Scenes.FindAll<doorSystem>();
        Assert.True(doors.Count > 5, $"only {doors.Count} doors");
        player.Get<JumpScare>().Enabled = false;
        Scenes.Find<StartOfHunt>().Begin();

        // The place is an anchor and not the last position: slow steps add up until the hunter is
        // more than 1 m away from it, whereas trembling on the spot doesn't count as progress.
        var since = hunters.ConvertAll(h => (h.Transform.Position, Time.Now));
        int next = 0;
        for (int step = 0; step < Seconds / Step; step++)
        {
            Run(Step);
            Assert.False(player.Get<playerController>().isPlayerDead(), "the chase ended early");
            // Twenty steps of .2 s, so the doors are shut every four seconds.
            if (step % 20 == 0) doors.ForEach(d => d.closeDoorsIfOpened());
            // He goes to the points that lie over 15 m from all hunters, one after another by the
            // running number, and to the first point of the route if there is none.
            if (hunters.Exists(h => Vector3.Distance(h.Transform.Position, player.Transform.Position) < Near))
                player.Transform.Position = rooms.FindAll(room => hunters.TrueForAll(h => Vector3.Distance(h.Transform.Position, room.Position) > 15))
                    is { Count: > 0 } free ? free[next++ % free.Count].Position : rooms[0].Position;

            for (int i = 0; i < hunters.Count; i++)
            {
                var at = hunters[i].Transform.Position;
                // one that has left him waits where nobody sees it, and one comes no nearer while he watches it
                bool waits = hunters[i].Get<Mind>() is { Now: Misses { Pace: <= Pursuit.OnTheSpot } } or { creature.Name: "Hindsight", IsSeen: true };
                // Waiting sets the clock back too, so a hunter has the full 12 s again once it has
                // to move.
                if (waits || Vector3.Distance(at, since[i].Position) > 1) since[i] = (at, Time.Now);
                else Assert.True(Time.Now - since[i].Now < Longest,
                    $"{hunters[i].Name} has been standing at {at} since {since[i].Now:0} s, and {hunters[i].Get<Mind>().Now}");
            }
        }
    }
}
