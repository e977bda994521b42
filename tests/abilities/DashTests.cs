/*
 * Checks the dash at two levels. The first test calls dashSystem directly on a bare character and
 * listens for the event of the expected side; the others press keys in a built Yard and measure
 * how far, how fast and at what cost the player moves. Running on between steps matters, because a
 * dash lasts for a time and stamina or flight must settle before the next key.
 */
using static Qorvel.dashSystem;

namespace HollowHunt.Tests;

public class DashTests : SceneTest
{
    /// <summary>
    /// The angles sit close to the borders between sides: 79 is still forwardRight and 80.01
    /// already right, while 125.01 is backwardRight. The first case has length 0, and a dash
    /// without direction must count as forward.
    /// </summary>
    [Theory]
    [InlineData(0, 0, thirdPersonStrafeDashDirection.forward)]
    [InlineData(30, 1, thirdPersonStrafeDashDirection.forward)]
    [InlineData(79, 1, thirdPersonStrafeDashDirection.forwardRight)]
    [InlineData(80.01f, 1, thirdPersonStrafeDashDirection.right)]
    [InlineData(-90, 1, thirdPersonStrafeDashDirection.left)]
    [InlineData(125.01f, 1, thirdPersonStrafeDashDirection.backwardRight)]
    [InlineData(-150, 1, thirdPersonStrafeDashDirection.backwardLeft)]
    [InlineData(180, 1, thirdPersonStrafeDashDirection.backward)]
    public void Each_side_has_its_own(float degrees, float length, thirdPersonStrafeDashDirection side)
    {
        dashSystem dash = new() { useDashOnThirdPerson = true, dashInfoList = [new() { dashDurationOnThirdPerson = .2f }] };
        int heard = 0;
        dash.dashInfoList[0].EventTo(side).AddListener(() => heard++);
        Add(KitCharacter.Make("Somebody", true, [dash]));
        RunFrame();
        // Nothing to stand on is added to this scene, so the check for ground is paused before the
        // dash is asked for.
        dash.checkGroundPaused = true;
        // Sine comes first and is the sideways part, so 0 degrees is straight ahead and 90 is
        // right: 30 degrees gives about (.5, .87), and -90 gives (-1, 0).
        var (aside, ahead) = MathF.SinCos(degrees * Maths.Radians);
        dash.activateDashStateWithCustomDirection(new Vector3(aside, ahead, 0) * length);
        Assert.Equal((1, true), (heard, dash.dashActive));
        Run(.3f);
        Assert.False(dash.dashActive);
    }

    [Theory, InlineData(false, "wait .05"), InlineData(true, "wait .05"), InlineData(false, ""), InlineData(true, "")]
    public void He_is_some_metres_to_the_side_at_once_and_can_do_it_as_long_as_he_has_strength(bool fromWithin, string between)
    {
        foreach (var thing in Yard.Build(new Stamina())) Add(thing);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        if (fromWithin) Tap(KeyCode.V);
        // With nothing between them the direction and the dash key go down together, which has to
        // work as well as a dash .05 later.
        Play($"at 0 0 0 0\n wait .5\n down D\n {between}\n key LeftControl .05\n wait .35\n up D\n wait .3");
        Assert.InRange(who.Transform.Position.X, 1.8f, 4.5f);
        // Seen from within he keeps looking ahead; seen from behind he turns to the side he dashes
        // to. Either may be off by 25 degrees.
        Assert.Equal(fromWithin ? 0 : 90, Vector3.Angle(who.Transform.Forward, Vector3.Forward), 25f);
        var strength = who.Get<staminaSystem>();
        Assert.InRange(strength.staminaAmount, 80, 90);
        strength.useAllRemainStamina();
        Play("at 0 0 0 0\n wait .5\n key LeftControl .05\n wait .6");
        Assert.InRange(who.Transform.Position.Length(), 0, .3f);
    }

    [Fact]
    public void In_flight_it_is_a_burst_and_afterwards_a_step_again()
    {
        Flying way = new();
        foreach (var thing in Yard.Build(new Playground([way]), way)) Add(thing);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        who.Get<flySystem>().setFlyModeEnabledState(true);
        Play("at 0 0 0 0\n key F3 .1\n wait .5");
        Assert.True(who.flyModeActive);
        Play("key LeftAlt .1\n wait .1");
        Assert.InRange(who.mainRigidbody.Velocity.Length(), 8, 20);
        Play("key F3 .1\n wait 1.5");
        // Leaving flight has to bring back the dash for the ground, or the next one would still be
        // the burst.
        Assert.Equal((false, Dashing.OnGround), (who.flyModeActive, who.Get<dashSystem>().currentDashID));
    }
}
