/*
 * Puts the player and up to two computer-led characters far outside a scene and checks that they
 * are back on its ground after a while, for three scenes by name.
 */
namespace HollowHunt.Tests;

/// <summary>Nobody falls out of a place without an edge for ever.</summary>
public class SafetyNetTests : SceneTest
{
    [Theory, InlineData("Crowd"), InlineData("Loads"), InlineData("Yard")]
    public void Whoever_steps_over_the_brink_stands_on_the_ground_again(string place)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(place);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        List<playerController> fallen = [who, .. Scenes.FindAll<playerController>().Where(other => other.usedByAI && !other.isDead).Take(2)];
        // one of them limp
        for (int i = 0; i < fallen.Count; i++) fallen[i].Transform.Position = new(400 + 3 * i, 0, 0);
        // A scene without such characters still tests the player alone.
        if (fallen.Count > 1) fallen[1].Get<ragdollActivator>().damageToFall();
        Run(9);
        foreach (var one in fallen)
        {
            // They were set down at X 400 and beyond, so X below 390 means brought back, not
            // merely caught where they fell.
            Assert.True(one.Transform.Position is { Y: > -5 and < 20, X: < 390 }, $"{one.Name} is at {one.Transform.Position}");
            if (one == who) Assert.True(one.playerOnGround && !one.isDead);
        }
    }
}
