namespace HollowHunt.Tests;

public class PlatformCourseTests : SceneTest
{
    [Fact]
    public void All_ways_lead_up_to_the_terrace_and_the_gate_leads_back()
    {
        foreach (var thing in Yard.Build(new Platforms())) Add(thing);
        Run(.5f);
        var player = Qorvel_Utils.findMainPlayerOnScene().Transform;
        var (lower, upper) = (Scenes.FindAll<teleportationPlatform>().MinBy(g => g.Transform.Position.Y).Transform.Position, Scenes.FindAll<teleportationPlatform>().MaxBy(g => g.Transform.Position.Y).Transform.Position);

        player.Position = Scenes.Find<waypointPlatform>().Transform.Position + new Vector3(0, .2f, 0);
        RunUntil(() => player.Position.Y > upper.Y - .3f, 6);
        RunUntil(() => Scenes.Find<waypointPlatform>().currentPlatformIndex == 0, 6);

        player.Position = Scenes.Find<jumpPlatform>().Transform.Position + new Vector3(0, .4f, 0);
        Run(2.5f);
        Assert.Equal(upper.Y, player.Position.Y, .1f);

        player.Position = upper;
        Run(.3f);
        Assert.True(Vector3.Distance(lower, player.Position) < .5f);

        player.Position = Scenes.Find<fallingPlatform>().Transform.Position + new Vector3(0, .12f, 0);
        RunUntil(() => Scenes.Find<fallingPlatform>().platformFallen, 2);
    }
}
