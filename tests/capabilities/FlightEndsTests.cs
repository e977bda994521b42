/*
 * Starts a flight with N over the test track and ends it with B, then checks that the player
 * stands upright on the ground, with and without walking by clicks.
 */
namespace HollowHunt.Tests;

public class FlightEndsTests : SceneTest
{
    /// <summary>Nothing but sky lies ahead of him, and no surface would ever end it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_flies_off_comes_down_again_when_he_likes_and_by_clicks_as_well(bool clicks)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(TestTrack.Recipe.Name);
        Run(.6f);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var gravity = who.Get<gravitySystem>();
        if (clicks) Tap(KeyCode.F2);
        Tap(KeyCode.N);
        Run(.5f);
        Assert.True(gravity.powerActivated);
        if (clicks)
        {
            // A second F2, in mid-flight, has to switch the walking by clicks off again.
            Tap(KeyCode.F2);
            Assert.False(who.Get<playerNavMeshSystem>().isPlayerNavMeshEnabled());
        }
        Tap(KeyCode.B);
        Run(3);
        // An upward share above .99 allows a lean of about 8 degrees.
        Assert.True(!gravity.powerActivated && who.playerOnGround && who.Transform.Up.Y > .99f);
    }
}
