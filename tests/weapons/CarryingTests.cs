/*
 * Checks what happens around a shot: the events of drawing and aiming, wear, and the noise that
 * hunters hear. Each test sets up a fresh Range, changes the weapon or its manager, acts and then
 * reads counters or states. The order of the steps matters, as listeners and wear must be in place
 * before the action they are to catch.
 */
namespace HollowHunt.Tests;

public class CarryingTests : SceneTest
{
    [Theory]
    // what the views call, and what a weapon that leaves third person for the head calls
    [InlineData(false, false, "3+ aim3+ aim3- 3-")]
    [InlineData(true, false, "1+ aim1+ aim1- 1-")]
    [InlineData(false, true, "1+ aim1+ aim1- 1-")]
    public void Drawing_and_aiming_call_the_events_of_their_view(bool firstPerson, bool fullBodyAwareness, string expected)
    {
        List<string> told = [];
        Range range = new();
        // Lowered and put away before any listener is attached, so that the list starts empty and
        // the draw below starts from a weapon that is not out.
        range.Weapon.setWeaponAimState(false, false);
        range.Weapon.setWeaponCarryState(false, false);
        range.Manager.firstPersonActive = firstPerson;
        range.Weapon.setFullBodyAwarenessActiveState(fullBodyAwareness);
        var gun = range.Settings;
        gun.useStartDrawActionThirdPerson = gun.useStopDrawActionThirdPerson = gun.useStartDrawActionFirstPerson = gun.useStopDrawActionFirstPerson = true;
        gun.useStartAimActionThirdPerson = gun.useStopAimActionThirdPerson = gun.useStartAimActionFirstPerson = gun.useStopAimActionFirstPerson = true;
        foreach (var (events, name) in ((EventList, string)[])[
            (gun.startDrawActionThirdPerson, "3+"), (gun.stopDrawActionThirdPerson, "3-"), (gun.startDrawActionFirstPerson, "1+"),
            (gun.stopDrawActionFirstPerson, "1-"),
            (gun.startAimActionThirdPerson, "aim3+"), (gun.stopAimActionThirdPerson, "aim3-"), (gun.startAimActionFirstPerson, "aim1+"),
            (gun.stopAimActionFirstPerson, "aim1-")])
            events.AddListener(() => told.Add(name));

        // The first argument stands for third person, the second for first person. The row with
        // full body awareness draws with (true, false) and still expects the events of first
        // person.
        range.Weapon.setWeaponCarryState(!firstPerson, firstPerson);
        range.Weapon.setWeaponAimState(!firstPerson, firstPerson);
        range.Weapon.setWeaponAimState(false, false);
        range.Weapon.setWeaponCarryState(false, false);
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void A_worn_weapon_breaks_with_its_last_shot()
    {
        Range range = new();
        int broken = 0;
        // The event is the one named for melee weapons, yet a firearm raises it here. Each shot
        // costs one point: 2 becomes 1 without an event, then 0 with exactly one.
        range.Weapon.useObjectDurability = range.Manager.checkDurabilityOnObjectEnabled = range.Manager.useEventOnDurabilityEmptyOnMeleeWeapon = true;
        range.Manager.eventOnDurabilityEmptyOnMeleeWeapon.AddListener(() => broken++);
        range.Weapon.SceneObject.Add(range.Weapon.mainDurabilityInfo = new() { durabilityAmount = 2, maxDurabilityAmount = 2 });
        range.Press();
        Assert.Equal((1, 0), (range.Weapon.getDurabilityAmount(), broken));
        Run(.2f);
        range.Press();
        Assert.Equal((0, 1), (range.Weapon.getDurabilityAmount(), broken));
    }

    [Fact]
    public void Only_loud_shots_are_heard_by_those_who_hunt()
    {
        Add(new("Factions") { Factions.Make() });
        Hunter.AddGround();
        var (monster, who) = AiTemplate.Make(Porter.Creature);
        // The monster stands 7 from the origin, well inside the noise radius of 20, and looks
        // along Z, away from it.
        var body = who.Transform;
        (body.Position, body.Rotation) = (new(0, 0, 7), Quaternion.Identity);
        Add(monster);
        Range range = new(gun =>
        {
            gun.useNoise = true;
            gun.noiseRadius = 20;
            (gun.useNoiseDetection, gun.noiseDetectionLayer) = (true, Layers.Everything);
            gun.noiseDecibels = 100;
        });
        // Aimed at the sky, so that a bullet cannot reach the monster and only the noise can rouse
        // it.
        range.Camera.Transform.Rotation = Quaternion.Look(Vector3.Up);
        // The silenced shot has to come first, since a search begun by the loud one could still be
        // going on when none is expected.
        range.Weapon.setSilencerState(true);
        range.Press();
        Run(.3f);
        Assert.False(body.SceneObject.Get<findObjectivesSystem>().checkingNoiseActive);
        range.Weapon.setSilencerState(false);
        range.Press();
        Run(.3f);
        Assert.True(body.SceneObject.Get<findObjectivesSystem>().checkingNoiseActive);
    }
}
