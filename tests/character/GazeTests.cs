namespace HollowHunt.Tests;

public class GazeTests : SceneTest
{
    [Theory, InlineData(false), InlineData(true)]
    public void A_hunter_turns_its_head_to_a_player_whom_no_wall_hides(bool hidden)
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        if (hidden) Add(new("Wall") { Position = new(2, 2, 2), Angles = new(0, 45, 0), Parts = [new BoxCollider { Size = new(6, 4, .2f) }] });
        var player = PlayerTemplate.Make();
        player.Transform.Position = new(4, 0, 4);
        Add(player);
        playerController hunter = new() { usedByAI = true };
        var body = CharacterTemplate.Make("Hunter", Bestiary.Monsters[0], hunter);
        body.Tag = "enemy";
        Add(body);
        Run(2);

        float aside = Vector3.SignedAngle(hunter.Transform.Forward, hunter.head.Forward.WithY(0), Vector3.Up);
        // left to itself it looks about a little
        if (hidden) Assert.InRange(aside, -30, 25);
        else Assert.InRange(aside, 38, 50);
    }
}
