/*
 * Plays one round of fetch through the player's own keys: waits until the ball lies beyond the
 * wall, turns the player into the hound, picks the ball up in its mouth and drops it at the dish,
 * after which it has to fly off once more.
 */
namespace HollowHunt.Tests;

public class BroughtBackTests : SceneTest
{
    [Fact]
    public void A_hound_brings_the_ball_back_in_its_mouth_and_it_is_thrown_again()
    {
        foreach (var part in Yard.Build(new HoundShape(), new Carrying(), new CloseCombat())) Add(part);
        Run(1);
        var thrower = Scenes.Find<BallThrower>();
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        // Read anew by IsBeyond, so one condition serves both throws.
        Transform ball = thrower.ball.Transform;
        // the wall is two metres behind the dish
        bool IsBeyond() => thrower.Transform.ToLocalPoint(ball.Position).Z > 2.2f && ball.Position.Y < .3f;
        RunUntil(IsBeyond, 6);
        Run(2);

        Tap(KeyCode.RightControl);
        Run(1);
        Assert.True(who.usingGenericModelActive);
        var place = ball.Position - thrower.Transform.Rotation * new Vector3(0, 0, .9f);
        // Invariant, because a culture with decimal commas would write numbers the script does not
        // expect.
        Play(FormattableString.Invariant($"at {place.X} 0 {place.Z} -90\nlook {ball.Position.X} .1 {ball.Position.Z}\nwait .4\nkey Mouse1\nwait .6"));
        Assert.InRange(Vector3.Distance(who.Transform.ToLocalPoint(ball.Position), Lurcher.Mouth), 0, .35f);

        var dish = thrower.Transform.Position - thrower.Transform.Rotation * new Vector3(0, 0, 1.1f);
        Play(FormattableString.Invariant($"at {dish.X} 0 {dish.Z} -90\nwait .3\nkey Mouse1\nwait .5"));
        Assert.False(thrower.ball.Get<grabPhysicalObjectSystem>().objectGrabed);
        RunUntil(IsBeyond, 6);
    }
}
