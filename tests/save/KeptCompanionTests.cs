/*
 * Wins over the companions in a yard, leaves one waiting, hurts and disarms them, and checks that
 * this holds after a load and after a journey to another scene and back. Everything describes them
 * in a text, and IsAsBefore compares it once the companions have had two seconds to arrive.
 * Himself is looked up at each use, because a load or a change of scene may replace the player.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever was won over stays so, in a saved game and in the next scene.</summary>
public class KeptCompanionTests : KeptGame
{
    protected override Capability[] Abilities => [new Followers(), new SavedGames()];
    protected override SceneObject[] Place() => [.. Yard.Build(Abilities)];

    static SceneObject Himself => Qorvel_Utils.findMainPlayerOnScene();

    /// <summary>
    /// Sorted by name, as the order in which they are found may differ after a load. Places are
    /// given for those who wait and rounded to whole metres, so a small shift doesn't count.
    /// </summary>
    protected override string Everything => string.Join(", ", Scenes.FindAll<Companion>().OrderBy(one => one.Name).Select(one =>
        $"{one.Name}: {(one.Leader == null ? "free" : one.State)}{(one.Waits ? $" at {one.Transform.Position.X:0}, {one.Transform.Position.Z:0}" : "")}"
        + $" {one.Get<health>().healthAmount:0} [{string.Join(' ', one.Weapons)}]"));

    [Fact]
    public void They_follow_or_wait_where_they_were_left_as_well_and_as_armed_as_they_were()
    {
        foreach (var one in Scenes.FindAll<Companion>())
        {
            // Stands two metres before each one in turn, so that he is near when they join.
            Himself.Transform.Position = one.Transform.Position + one.Transform.Forward * 2;
            Run(.5f);
            one.Join(Himself);
        }
        Scenes.FindAll<Companion>().Find(one => one.Name == "Milo").Wait();
        Play("at 0 0 -4 0");
        Run(5);
        foreach (var one in Scenes.FindAll<Companion>()) one.Get<health>().takeHealth(30);
        Himself.Get<friendListManager>().setGeneralOrderByName("Lend weapon");
        // Lending takes time, so this waits for the last of them to be unarmed, at most 12
        // seconds.
        RunUntil(() => Scenes.FindAll<Companion>().TrueForAll(one => one.Weapons.Count == 0), 12);
        string before = Everything;
        // Checks the starting state itself, or else a yard where nobody joined would pass as
        // unchanged.
        Assert.Matches(@"^Milo: Waiting at .* 85 \[\], Vera: Following 85 \[\], Wren: Following 85 \[\]$", before);

        var saves = Himself.Get<playerComponentsManager>().mainSaveGameSystem;
        saves.startGameSystem();
        (saves.currentButtonIndex, saves.canSave) = (1, true);
        saves.saveGame();
        saves.loadGameBySlotIndex(1);
        IsAsBefore(before);

        Travel(1);
        // Milo waits in the yard and doesn't come along; on the way back he has to be found in the
        // same spot.
        IsAsBefore("Vera: Following 85 [], Wren: Following 85 []");
        Travel(0);
        IsAsBefore(before);
        AssertLoggedOften("No place to arrive at");
    }

    static void Travel(int place)
    {
        // The way out is put on the player himself, so the journey doesn't depend on a door in the
        // scene.
        levelManagerIngame way = new() { sceneNumberToLoad = place };
        Himself.Add(way);
        way.setCurrentPlayerAndActivateChangeOfLevel(Himself);
    }

    void IsAsBefore(string before)
    {
        Run(2);
        Assert.Equal(before, Everything);
        var vera = Scenes.FindAll<Companion>().Find(one => one.Name == "Vera");
        // Near enough to have followed and not standing inside him. The text above doesn't show
        // where followers are.
        Assert.InRange(Vector3.Distance(vera.Transform.Position, Himself.Transform.Position), .8f, 4);
        Assert.True(Himself.Get<friendListManager>().checkIfContains(vera.Transform));
    }
}
