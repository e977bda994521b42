/*
 * Plays the mill by day and checks how the hoist treats whoever is under it, where its fuse may
 * lie and what a saved game keeps of both. Enter loads the scene, and SwitchOn then clears the
 * yard, fetches the fuse and starts the hoist, so a test that rides calls them in this order. A
 * reload makes the objects of the scene anew, and transforms have to be looked up again after it.
 */
namespace HollowHunt.Tests;

public class HoistTests : SceneTest
{
    /// <summary>He has heard of Milo while he stood on it already.</summary>
    [Fact]
    public void It_waits_above_the_player_and_strikes_down_whoever_else_is_in_its_way()
    {
        Enter();
        SwitchOn();
        Play("""
            at -34 .2 1.2 0
            wait 6
            at -29.8 0 1.5 90
            wait 1
            look -28.5 1.3 1.4
            key E
            wait .3
            at -34 0 1.2 0
            wait 6
            """);
        var platform = Scenes.Find<Hoist>().platform.Transform;
        float Floor() => platform.Position.Y;
        // He stands on the ground where the platform comes down, and it has to stop at about the
        // height of his head.
        Assert.InRange(Floor(), 1.7f, 2.4f);

        var milo = Scenes.Find<Hoist>().milo;
        Play("walk -34 -1.5");
        // Milo takes the very place that the player has just left, so only who stands there is
        // different.
        milo.Transform.Position = new(-34.4f, 0, 1.4f);
        // The pattern is also false when there is no controller, so a missing one can't pass for
        // somebody struck down.
        RunUntil(() => milo.Get<playerController>() is { IsOnHisFeet: false }, 2);
        RunUntil(() => Floor() < .1f, 3);
    }

    [Fact]
    public void Whoever_learns_to_read_a_map_on_it_reads_there_what_he_has_to_do()
    {
        Enter();
        Play("""
            at -34 .2 1.2 0
            wait 1
            learn
            wait 4
            click "Go on"
            wait .5
            click "All right"
            wait 1
            key M
            wait 1
            """);
        // Opacity has to be exactly 1: a panel that is still fading in doesn't pass.
        Assert.Equal(1, Scenes.Find<NextThing>().panel.GetAbove<Canvas>().Opacity);
    }

    [Fact]
    public void Whoever_loses_the_fuse_where_nobody_gets_to_finds_it_where_it_was()
    {
        Enter();
        var fuse = Scenes.FindObject(MillByDay.Fuse).Transform;
        var first = fuse.Position;
        // beside Milo, where only the hoist leads; on a roof, over the wall, on bales; and out of the world, as a game may have been saved in a fall
        foreach (var place in (Vector3[])[new(-34.5f, 5.6f, 4.8f), new(8, 12, -14), new(-47, 2, -8), new(-41.3f, 3.4f, -3), new(0, -30, 60)])
        {
            fuse.Position = place;
            // Waiting inside the loop makes the fuse come home from each place before it is put in
            // the next.
            RunUntil(() => Vector3.Distance(fuse.Position, first) < .3f, 10);
        }
        // in the yard, in the dye works and up on the gallery anybody can fetch it
        foreach (var place in (Vector3[])[new(-38, 1, -20), new(30, 0, 20), new(-20, 5.5f, 8)])
        {
            fuse.Position = place;
            Run(7);
            // Height is left out, because the fuse may drop from where it is put. Sideways it may
            // roll by 1 at most.
            Assert.InRange((fuse.Position - place).WithY(0).Length(), 0, 1);
        }

        // he left at once
        fuse.Position = new(-34.5f, 5.6f, 4.8f);
        Assert.True(KeptLife.Now.Keep());
        Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>().mainSaveGameSystem.reloadLastCheckpoint();
        // The scene keeps its name through the reload, so only the end of the old fuse shows that
        // the new scene is there.
        RunUntil(() => fuse.SceneObject.IsDestroyed && Scenes.Current.Name == MillByDay.Name, 300);
        fuse = Scenes.FindObject(MillByDay.Fuse).Transform;
        // It first has to be up where it was saved. Otherwise a scene that simply starts with the
        // fuse in its first place would pass.
        RunUntil(() => fuse.Position.Y > 5, 1);
        RunUntil(() => Vector3.Distance(fuse.Position, first) < .3f, 10);
    }

    [Fact]
    public void Whoever_leaves_the_game_on_its_way_up_goes_on_there()
    {
        Enter();
        SwitchOn();
        Play("at -34 .2 1.2 0");
        var platform = Scenes.Find<Hoist>().platform.Transform;
        RunUntil(() => platform.Position.Y > 2, 8);
        Assert.True(KeptLife.Now.Keep());
        Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>().mainSaveGameSystem.reloadLastCheckpoint();
        RunUntil(() => platform.SceneObject.IsDestroyed && Scenes.Current.Name == MillByDay.Name, 300);
        platform = Scenes.Find<Hoist>().platform.Transform;
        // Saved just above 2, the platform has to be there again right after the load, neither at
        // the bottom nor at the top.
        Assert.InRange(platform.Position.Y, 1.9f, 2.6f);
        var player = Qorvel_Utils.findMainPlayerOnScene().Transform;
        // He has to arrive above the platform, which shows that it carries him and that he hasn't
        // fallen through.
        RunUntil(() => player.Position.Y > 4.4f && player.Position.Y > platform.Position.Y, 8);
    }

    static void Enter()
    {
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(MillByDay.Name);
        Run(1);
    }

    /// <summary>With the fuse from the camp.</summary>
    static void SwitchOn()
    {
        // With the squatters dead, no fight can disturb the timed script.
        foreach (var squatter in Scenes.FindAll<RingFighter>()) squatter.Get<health>().killCharacter();
        Play("""
            at -34 .2 1.2 0
            wait 4
            click "Go on"
            wait .5
            click "All right"
            wait .5
            at -18 0 -2.2 45
            look -17.2 .8 -1.1
            key Quote
            wait .5
            key Mouse1
            wait 1.3
            key Mouse1
            wait 1.5
            at -29.8 0 1.5 90
            wait 2.5
            look -28.5 1.3 1.4
            key E
            wait 1
            """);
    }
}
