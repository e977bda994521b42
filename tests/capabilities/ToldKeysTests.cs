/*
 * Opens the page of keys in several scenes and checks which actions it lists there. `Begin` loads
 * a scene by its name and lets it settle for a second; `IsTold` then reads the page, which it
 * opens and shuts with the same key.
 */
namespace HollowHunt.Tests;

/// <summary>What the page of all keys tells of does something.</summary>
public class ToldKeysTests : SceneTest
{
    static bool IsTold(string action)
    {
        Tap(KeyCode.H);
        Run(.3f);
        // The three spaces before and the break after make it match a whole entry, not part of a
        // longer one.
        bool isTold = Scenes.FindAll<KeyGroup>().Exists(group => group.lines.Contains($"   {action}<br>"));
        Tap(KeyCode.H);
        return isTold;
    }

    static void Begin(string scene)
    {
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(scene);
        Run(1);
    }

    [Theory]
    [InlineData("Test Track", "Open or close the map", true)]
    [InlineData("Waterside", "Open or close the map", false)]
    [InlineData("Waterside", "Fly or land", false)]
    [InlineData("Waterside", "Turn Round", true)]
    [InlineData("From above", "Turn Round", false)]
    [InlineData("From above", "Look Left", false)]
    [InlineData("From above", "Camera Nearer", true)]
    [InlineData("House", "Camera Nearer", false)]
    [InlineData("From the side", "Walk Forward", false)]
    [InlineData("From the side", "Walk Right", true)]
    public void Keys_are_told_only_where_they_do_something(string scene, string action, bool isTold)
    {
        Begin(scene);
        Assert.Equal(isTold, IsTold(action));
    }

    [Fact]
    public void Who_has_been_in_the_ring_and_at_the_jetpack_is_told_of_their_keys()
    {
        Begin("Yard");
        foreach (var (action, from) in ((string, Component)[])[("Fly or land", Scenes.Find<FlightRing>()), ("Jetpack on or off", Scenes.Find<JetpackStand>())])
        {
            // The jetpack's turn comes after the ring has been visited, so the first visit must
            // not bring up both keys.
            Assert.False(IsTold(action));
            var at = from.Transform.Position;
            Play(FormattableString.Invariant($"at {at.X} .1 {at.Z}\nwait .5"));
            Assert.True(IsTold(action));
        }
    }
}
