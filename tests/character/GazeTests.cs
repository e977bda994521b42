/*
 * Measures where a character's hips and head go: the hips by IKFootSystem on uneven ground, the
 * head by the target of headTrack or by the angle between the body's forward and its own. Each
 * test builds its own floor and characters, lets them settle for a moment and then measures. Tags
 * are set before a character enters the scene, and angles are taken with the height removed, so
 * that a nod does not count.
 */
namespace HollowHunt.Tests;

public class GazeTests : SceneTest
{
    [Fact]
    public void The_hips_come_down_to_a_lower_foot_and_no_farther_while_nobody_looks()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        // Top at .12 and edge at x = 0, so that at x = .02 one foot stands on the ledge and the
        // other .12 m lower; the hips have to come down by about that much.
        Add(new("Ledge") { Position = new(5, .06f, 0), Parts = [new BoxCollider { Size = new(10, .12f, 10) }] });
        playerController who = new() { usedByAI = true };
        var body = Add(CharacterTemplate.Make("Somebody", Bestiary.Monsters[0], who));
        body.Transform.Position = new(.02f, .13f, 0);
        Run(1.5f);
        var feet = body.Get<IKFootSystem>();
        Assert.InRange(feet.currentHipsOffset, .05f, .2f);

        float height = feet.hips.Position.Y;
        (who.animator.Seen, who.animator.WhenUnseen) = (false, AnimatorCulling.Bones);
        // Unseen, the bones may no longer be posed anew, and lowering them again on top of the
        // last result would sink the hips frame by frame.
        Run(1);
        Assert.Equal(height, feet.hips.Position.Y, .05f);
    }

    [Fact]
    public void The_head_leaves_what_is_put_away_for_what_is_there()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        playerController who = new() { usedByAI = true };
        var body = CharacterTemplate.Make("Looker", Bestiary.Monsters[0], who);
        body.Tag = "enemy";
        Add(body);
        // Both are within their triggers' 5 m, at 1.4 and 2.8 m on the level; the nearer wins.
        headTrackTarget near = Lure(new(1, 1.6f, 1)), far = Lure(new(-2, 1.6f, 2));
        Run(.5f);
        Assert.Equal(near, body.Get<headTrack>().currentLookTarget);
        near.SceneObject.Active = false;
        Run(.1f);
        Assert.Equal(far, body.Get<headTrack>().currentLookTarget);

        headTrackTarget Lure(Vector3 at)
        {
            headTrackTarget lure = new() { tagsToLocate = ["enemy"] };
            Add(new("Lure") { Position = at, Layer = GameLayers.Lures, Parts = [new SphereCollider { IsTrigger = true, Radius = 5 }, lure] });
            return lure;
        }
    }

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

        // The player stands at (4, 4), thus 45 degrees to the right, and the wall is set halfway
        // across that line.
        float aside = Vector3.SignedAngle(hunter.Transform.Forward, hunter.head.Forward.WithY(0), Vector3.Up);
        // left to itself it looks about a little
        if (hidden) Assert.InRange(aside, -30, 25);
        else Assert.InRange(aside, 38, 50);
    }

    [Fact]
    public void Who_runs_from_what_he_sees_looks_over_his_shoulder_and_ahead_again_when_he_stands()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] });
        var player = Add(PlayerTemplate.Make(fromBehind: true));
        Add(Controls.Manager());
        Run(.5f);
        var who = player.GetBelow<playerController>();
        float Aside() => MathF.Abs(Vector3.SignedAngle(who.Transform.Forward, who.head.Forward.WithY(0), Vector3.Up));

        Devices.Press(KeyCode.S);
        Run(2);
        Assert.InRange(Vector3.Dot(who.Transform.Forward, who.playerCameraGameObject.Transform.Forward), -1, -.9f);
        // Either shoulder will do, hence the absolute angle.
        Assert.InRange(Aside(), 55, 110);
        Devices.Release(KeyCode.S);
        Run(1.5f);
        Assert.InRange(Aside(), 0, 15);
    }
}
