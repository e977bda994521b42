/*
 * Checks what a hound may not do with a man's things, how he takes damage, and that a weapon comes
 * back to the hand. Each test builds its own yard with just the capabilities it needs and drives
 * the player by keys, with RightControl leading into the shape and out of it.
 */
namespace HollowHunt.Tests;

/// <summary>A hound stands before what only hands can do.</summary>
public class PawsTests : SceneTest
{
    [Fact]
    public void He_throws_nothing_hangs_on_no_line_and_sits_at_no_wheel()
    {
        foreach (var part in Yard.Build(new HoundShape(), new Grenades(), new Platforms(), new Driving())) Add(part);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        var uses = who.mainUsingDevicesSystem;
        // Stands 2 metres from where he starts, which is the place the first round puts him back
        // to.
        var car = Add(Vehicles.Make("Cricket"));
        car.Transform.Position = who.Transform.Position + new Vector3(0, .1f, 2);
        var line = Scenes.Find<zipline>().Transform;
        // The places are worked out once, before the first round moves him. At the line he stands
        // .6 metres along its direction and looks back at it.
        foreach (var (place, ahead, thing) in new[]
        {
            (who.Transform.Position, who.Transform.Forward, car), (line.Position + line.Forward * .6f, -line.Forward, line.SceneObject)
        })
        {
            who.Arrive(place, Quaternion.Look(ahead));
            // As a man he has to find the thing first; only then does its absence as a hound prove
            // anything.
            RunUntil(() => uses.objectToUse == thing, 2);
            Tap(KeyCode.RightControl);
            Run(.5f);
            Assert.True(who.mainCustomCharacterControllerManager.customCharacterControllerActive && !uses.hasDeviceToUse());
            // Both keys are tried while he is a hound, and the second that follows gives a wrong
            // answer time to show.
            Tap(KeyCode.E);
            Tap(KeyCode.B);
            Run(1);
            Assert.False(who.mainPlayerController is { driving: true } or { usingDevice: true });
            Assert.Null(Scenes.Find<projectileSystem>());
            Tap(KeyCode.RightControl);
            Run(.5f);
            // He has not been set down anew, so the thing must be found again by the change of
            // shape alone.
            Assert.Equal(thing, uses.objectToUse);
        }
    }

    [Theory, InlineData(5, "Flinch", true), InlineData(40, "Stagger", false)]
    public void He_feels_what_hurts_him_and_only_a_hard_blow_stops_him(float damage, string answer, bool runsOn)
    {
        foreach (var part in Yard.Build(new HoundShape())) Add(part);
        Run(1);
        Tap(KeyCode.RightControl);
        // W is pressed and not released, so he is still running when the blow lands and
        // afterwards.
        Play($"wait 1\ndown W\nwait 1\nhurt {damage}\nwait .1");
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Assert.Equal(answer, who.animator.CurrentState().Name);
        var from = who.Transform.Position;
        Run(.2f);
        // More than .8 metres in .2 seconds is above 4 metres a second: the blow of 5 lets him run
        // on that fast, the one of 40 does not.
        Assert.Equal(runsOn, Vector3.Distance(from, who.Transform.Position) > .8f);
    }

    [Fact]
    public void Whoever_drew_before_he_changed_has_it_in_his_hand_again()
    {
        foreach (var part in Yard.Build(new HoundShape(), new FireWeapons())) Add(part);
        Run(1);
        var guns = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>().mainPlayerWeaponsManager;
        guns.checkWeaponToSelectOnQuickAccessSlots("Pistol", true);
        Run(2);
        Assert.True(guns.isPlayerCarringWeapon());
        Tap(KeyCode.RightControl);
        Run(2);
        // The change has to put the pistol away by itself, and the second press has to draw it
        // again without another request.
        Assert.False(guns.isPlayerCarringWeapon());
        Tap(KeyCode.RightControl);
        Run(3);
        Assert.True(guns.isPlayerCarringWeapon());
    }
}
