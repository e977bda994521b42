/*
 * Checks what the player finds when the light goes out and comes back during a hunt. The first
 * test plays a map with one dice after another and has WatchOne describe each blackout, until two
 * descriptions differ. The other two place hunters by hand, to look at touching one that stands
 * there and at a body that has to follow a sudden change of place. Darkness is read from the
 * exposure of the current Atmosphere or from Blackout.IsOn.
 */
namespace HollowHunt.Tests;

public class BlackoutTests : HuntToTheEnd
{
    [Theory, InlineData("After the Bell"), InlineData("Dead Freight")]
    public void The_light_goes_and_somebody_stands_there_each_time_in_another_way_and_then_he_has_gone(string map)
    {
        HashSet<string> ways = [];
        // Twelve games at most, and no more than it takes to see two different ways. A game in
        // which WatchOne can't judge gives null and is passed over.
        for (int dice = 1; dice < 13 && ways.Count < 2; dice++)
        {
            // some have found him before
            if (WatchOne(Begin(Gazetteer.Maps.First(m => m.Name == map), dice)) is not { } way) continue;

            // At least one time the light must have shown somebody; a way that consists of
            // "nobody" alone fails.
            Assert.Matches("near|far|behind", way);
            ways.Add(way);
        }
        Assert.True(ways.Count > 1, string.Join("; ", ways));
    }

    [Fact]
    public void Whoever_runs_into_the_one_that_stands_there_is_not_caught_by_it()
    {
        var player = Begin(School.Map, 1, "Bundle");
        var (blackout, hunter) = (Scenes.Find<Blackout>(), SpawnManager.Instance.monstersSpawned[0].Get<AINavMesh>());
        // it isn't to come by itself
        Scenes.Find<Prompter>().Enabled = false;
        var (here, ahead) = (player.Transform.Position, player.playerCameraTransform.Forward.WithY(0).Normalized);
        var farthest = SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(room => Vector3.Distance(room.Position, here)).Position;
        // Waits up to 120 seconds for the dark. The hunter is put back every half second, so he
        // can't reach the player on foot before that.
        for (int i = 0; i < 240 && !blackout.IsOn; i++)
        {
            hunter.placeAIOnNewPosition(farthest);
            Run(.5f);
        }
        // now it is dark, and until it is again nobody is put anywhere else
        Run(.6f);
        hunter.placeAIOnNewPosition(here + ahead * 1.5f);
        Devices.Press(KeyCode.W);
        Run(1);
        Assert.True(blackout.IsOn);
        Assert.False(player.isPlayerDead());
    }

    [Fact]
    public void Whoever_has_come_nearer_in_the_dark_is_all_there_when_the_light_is_back()
    {
        var player = Begin(School.Map, 1, "Downbeat", "Damp", "Wash Day");
        var (here, ahead) = (player.Transform.Position, player.playerCameraTransform.Forward.WithY(0).Normalized);
        foreach (var hunter in SpawnManager.Instance.monstersSpawned)
        {
            var (legs, face) = (hunter.Get<AINavMesh>(), hunter.Get<Mind>().creature.Face);
            // From 9 m to 4.5 m in one step, as happens in the dark. A tenth of a second later the
            // face must be where the hunter stands; heights are left out, since a face may be far
            // above the feet.
            legs.placeAIOnNewPosition(here + ahead * 9);
            Run(1);
            legs.placeAIOnNewPosition(here + ahead * 4.5f);
            Run(.1f);
            float away = Vector3.Distance(Guise.FaceOf(hunter.SceneObject, face).WithY(0), hunter.Transform.Position.WithY(0));
            Assert.True(away < 2, $"{hunter.Get<Mind>().creature.Name} is {away} m away from where it stands");
        }
    }

    /// <returns>What he finds after each time that it has been dark.</returns>
    static string WatchOne(playerController player)
    {
        var (eyes, air) = (player.Get<usingDevicesSystem>().mainCamera, Atmosphere.Current);
        // The exposure before anything happens is the measure for both: below a twentieth of it is
        // dark, exactly this value is light again.
        float full = air.Exposure;
        Run(Wandering);
        List<string> found = [];
        Mind nearest = null, stands = null, stood = null;
        RunUntil(() => air.Exposure < full * .05f || player.isPlayerDead(), 120);
        if (player.isPlayerDead()) return null;

        // Each round waits for the light, notes what is there and watches for 4 seconds. If it
        // gets darker in that time there is another round, otherwise the blackout is over and the
        // last entry tells what remained.
        do
        {
            RunUntil(() => air.Exposure == full, 1.5f);
            // Find sets nearest as well. After the last round stood is the one that stared at him
            // the time before, which tells him from another who has come near meanwhile.
            found.Add(Find());
            (stood, stands) = (stands, Prompter.Hunters.Where(static hunter => hunter.Now is Stares).MinBy(static hunter => hunter.Distance));
            for (int i = 0; i < 4 * 60 && air.Exposure == full; i++)
            {
                GameLoop.Frame(1 / 60f);
                if (!player.isPlayerDead()) continue;

                // somebody else may come for him as soon as it is over
                Assert.False(Scenes.Find<Blackout>().IsOn);
                return null;
            }
        }
        while (air.Exposure < full);
        Assert.False(player.isPlayerDead());
        // by now others have come on foot
        if (found[^1] is "near" or "behind" && nearest != stood) return null;
        // and whoever comes for him has better things to do
        if (found.TrueForAll(static one => one == "nobody") && SpawnManager.Instance.monstersSpawned.Exists(static hunter => hunter.Get<Mind>().Now is Comes))
            return null;

        // In the end he must be far off or out of sight, as in "near, nobody".
        Assert.DoesNotMatch("near|behind", found[^1]);
        return string.Join(", ", found);

        string Find()
        {
            var there = nearest = SpawnManager.Instance.monstersSpawned.ConvertAll(hunter => hunter.Get<Mind>()).MinBy(mind => mind.Distance);
            // Out of view at 4 m is "behind", but at 10 m it is "nobody". In view, 5 m is "near"
            // and 12 m is "far"; beyond 18 m nobody counts.
            return there.Distance > 18 ? "nobody" : !Prompter.Shows(eyes, there.Transform.Position) ? there.Distance < 5 ? "behind" : "nobody"
                : there.Distance < 6 ? "near" : "far";
        }
    }
}
