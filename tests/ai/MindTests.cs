namespace HollowHunt.Tests;

public class MindTests : SceneTest
{
    static Vector3 Ahead(float degrees, float distance) => Quaternion.About(Vector3.Up, degrees) * new Vector3(0, 0, distance);

    [Theory]
    [InlineData(0, 8, true)]
    [InlineData(43, 8, true)]
    [InlineData(-47, 8, false)]
    [InlineData(180, 8, false)]
    [InlineData(180, 1.8f, true)]
    [InlineData(0, 14, false)]
    public void A_hunter_sees_what_is_before_its_eyes_or_close_behind_it(float degrees, float distance, bool seen)
    {
        Hunter.AddFactions();
        Hunter.AddGround();
        var hunter = Hunter.Add(default);
        var player = Hunter.AddPerson(Ahead(degrees, distance));
        Run(.2f);
        Assert.Equal(seen, hunter.isOnSpotted());
        if (seen) Assert.Equal(player.Transform, hunter.AINavMeshManager.getCurrentTarget());
    }

    [Fact]
    public void A_wall_hides_a_player_until_he_steps_out()
    {
        Hunter.AddFactions();
        Hunter.AddGround(Hunter.Wall(new(0, 2, 3), new(3, 4, .3f)));
        var hunter = Hunter.Add(default);
        var player = Hunter.AddPerson(new(0, 0, 6));
        Run(1);
        Assert.False(hunter.isOnSpotted());
        player.Transform.Position = new(4, 0, 6);
        Run(.2f);
        Assert.True(hunter.isOnSpotted());
    }
}
