/*
 * Checks a person who has become a flat picture: which side he shows, how he moves, dies, leaps
 * and turns back. The constructor lets him settle on a floor and turns him to paper, so every test
 * starts in that shape. The tests then read the sprite's object and state next to the animator of
 * the real body, since just one of the two may be at work while he is alive.
 */
namespace HollowHunt.Tests;

public class PaperTests : SceneTest
{
    readonly playerController who;
    readonly spriteAnimatorSystem sprite;

    public PaperTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] });
        var player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: [new PaperPeople()]));
        who = player.GetBelow<playerController>();
        Run(.3f);
        who.Get<Papery>().Turn();
        sprite = who.Get<spriteAnimatorSystem>();
        Run(.3f);
    }

    /// <summary>
    /// Finds the state by trying each name; First throws if the sprite is in none of the five.
    /// </summary>
    string State => new[] { "Idle", "Walk", "Run", "Jump", "Fall" }.First(name => sprite.mainSpriteAnimator.CurrentState(0).Is(name));

    /// <summary>
    /// Each row holds the stick, the expected side and the sign of the sprite's width. Pushed left,
    /// (-1, 0), he shows side 2 with a negative scale, so the picture is mirrored.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 1)]
    [InlineData(1, 1, 1, 1)]
    [InlineData(-1, 0, 2, -1)]
    [InlineData(0, -1, 3, 1)]
    public void Paper_shows_the_side_that_the_camera_would_see(float aside, float ahead, int side, int facing)
    {
        var from = who.Transform.Position;
        who.playerInput.overrideInputValues(aside, ahead, true);
        Run(.5f);
        Assert.Equal((side, facing), ((int)sprite.currentCameraAngleValue, MathF.Sign(sprite.playerSpriteGameObject.Transform.LocalScale.X)));
        Assert.Equal("Walk", State);
        Assert.InRange(Vector3.Distance(from, who.Transform.Position), .4f, 1.5f);

        who.playerInput.overrideInputValues(0, 0, true);
        Run(.3f);
        // The walk outlasts the stick: it still shows .3 seconds after he is let go and has ended
        // by .5.
        Assert.Equal("Walk", State);
        Run(.2f);
        Assert.Equal("Idle", State);
    }

    [Fact]
    public void Whoever_dies_as_paper_lies_there_as_flesh_and_gets_up_as_paper()
    {
        Yard.Revive(who.SceneObject);
        who.Get<health>().killCharacter();
        Run(1);
        // Dead, he is neither picture nor animated body: the sprite is hidden and the animator
        // stays off while he lies limp.
        Assert.True(who.isDead && !sprite.playerSpriteGameObject.Active && !who.animator.Enabled);
        RunUntil(() => !who.isDead, 12);
        Run(.1f);
        Assert.True(sprite.playerSpriteGameObject.Active && !who.animator.Enabled && !who.useRootMotionActive);

        // Into the first person view and out again; neither change may wake the animator of the
        // hidden body.
        who.Get<playerComponentsManager>().mainPlayerCamera.changeCameraToThirdOrFirstView();
        who.Get<playerComponentsManager>().mainPlayerCamera.changeCameraToThirdOrFirstView();
        Run(.1f);
        Assert.False(who.animator.Enabled);
    }

    [Fact]
    public void Paper_leaps_and_becomes_flesh_again()
    {
        who.inputJump();
        Run(.1f);
        Assert.Equal("Jump", State);
        RunUntil(() => State == "Idle", 3);

        who.Get<Papery>().Turn();
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1);
        Assert.False(sprite.playerSpriteGameObject.Active);
        // Root motion moves him only with a running animator, so the way he went shows that both
        // are back.
        Assert.True(who.animator.Enabled && who.useRootMotionActive && who.Transform.Position.Z > .5f);
    }
}
