/*
 * Opens a scene, brings it into some state, takes the focus away twice and then does what should
 * let the game go on. Time must run at full speed afterwards, whether the game was running,
 * paused, in a menu or lost before.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody looks at another window, twice in a row, and nothing happens to him meanwhile.</summary>
public class AnotherWindowTests : SceneTest
{
    static void Open(string scene)
    {
        Scenes.BuildList.Add(EveryScene.Complete(Array.Find(SceneList.All, one => one.Name == scene)));
        Scenes.Load(scene);
        Run(1);
    }

    static void LookElsewhere()
    {
        // One frame passes before the clock is read, so that the loss of focus has taken effect;
        // the next three seconds must not move it.
        GameLoop.ChangeFocus(false);
        RunFrame();
        float left = Time.Now;
        Run(3);
        Assert.Equal(left, Time.Now);
        GameLoop.ChangeFocus(true);
        Run(.2f);
    }

    [Theory]
    [InlineData("Race", "down W", "key Escape")]
    [InlineData("Arena", "wait .1", "key Escape")]
    [InlineData("Candle Night at dusk", "learn\nkey M\nwait .5", "key Escape")]
    [InlineData("Yard", "key H\nwait .3", "key H")]
    [InlineData("Yard", "hurt 200", "wait .1")]
    [InlineData("Side by side", "wait .1", "key Escape")]
    [InlineData("Side by side", "pad Start", "pad Start")]
    [InlineData("Side by side", "hurt 200", "wait .1")]
    public void The_game_waits_for_him_and_goes_on_when_he_wants(string scene, string before, string goesOn)
    {
        Devices.Connect(1, "Pad");
        Open(scene);
        Play(before);
        LookElsewhere();
        LookElsewhere();
        Play(goesOn);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_scene_that_comes_meanwhile_waits_for_him()
    {
        // The focus goes before the scene is loaded, so the scene itself has to start out waiting.
        GameLoop.ChangeFocus(false);
        Open("Race");
        LookElsewhere();
        Play("key Escape");
        Assert.Equal(1, Time.Scale);
    }
}
