/*
 * Throws an armed character through the air in slow time and checks his aim, his landing and how
 * the dive ends. Begin builds the yard, fills who and dive, and draws a gun with Tab, so the tests
 * start with it in his hands. J starts the dive in the direction of the key held down. Time.Scale
 * is shared by the whole scene, so several tests also check that it is back at 1.
 */
namespace HollowHunt.Tests;

/// <summary>Throwing oneself through the air, firing, while time is slow.</summary>
public class DivingTests : SceneTest
{
    playerController who;
    bulletTimeFiringSystem dive;

    void Begin(bool fromWithin = false)
    {
        foreach (var thing in Yard.Build(new Diving(), new FireWeapons())) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        dive = who.Get<bulletTimeFiringSystem>();
        if (fromWithin) Tap(KeyCode.V);
        Tap(KeyCode.Tab);
        // Leaves time for drawing the gun; a dive begun sooner would test something else.
        Run(1.6f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void He_flies_where_he_is_led_and_fires_where_he_looks_until_he_stands_again(bool fromWithin)
    {
        Begin(fromWithin);
        var from = who.Transform.Position;
        // D stays down after this script, so he is led sideways while he looks ahead, and aim and
        // flight differ.
        Play("down D\n wait .3\n key J .05\n wait .4");
        Assert.True(dive.movementActive && Time.Scale < .5f);
        var gun = who.Get<playerWeaponsManager>().currentIKWeapon.weaponTransform;
        Assert.InRange(Vector3.Angle(gun.Forward, who.mainCameraTransform.Forward), 0, 15);

        // A smaller number in the magazine after the trigger is what proves a shot.
        int before = who.Get<playerWeaponsManager>().currentWeaponSystem.getProjectilesInMagazine();
        Tap(KeyCode.Mouse0, .3f);
        Assert.True(who.Get<playerWeaponsManager>().currentWeaponSystem.getProjectilesInMagazine() < before, "doesn't fire");
        Devices.Release(KeyCode.D);
        RunUntil(() => !dive.movementActive, 6);
        Run(.5f);
        Assert.True(who.Transform.Position.X - from.X > 3, $"got from {from} to {who.Transform.Position}");
        Assert.True(who.playerOnGround && who.canMove && Time.Scale == 1 && !who.IsHeld);
    }

    [Fact]
    public void A_second_press_ends_it_and_a_pause_in_the_middle_costs_him_no_time()
    {
        Begin();
        Play("down W\n wait .3\n key J .05\n wait .2");
        Play("key J .05\n wait .1");
        Assert.False(dive.movementActive);
        Assert.Equal(1, Time.Scale);

        // 4 s in the menu would outlast the dive if its clock ran on. That he is still flying and
        // hasn't begun to get up shows that it stood still.
        Play("wait 1\n key J .05\n wait .2\n key Escape\n wait 4\n key Escape\n wait .3\n up W");
        Assert.True(dive.movementActive && !dive.activateGetUp);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_draws_as_he_throws_himself_or_gets_up_has_the_gun_in_both_hands(bool before)
    {
        Begin();
        // Either he starts drawing .2 s before the dive, or he draws in flight and the dive is
        // ended in the middle of it. Both may cut the drawing short.
        Play(before ? "key Alpha2\n wait .2\n key J .05" : "key J .05");
        var guns = who.Get<playerWeaponsManager>();
        RunUntil(() => dive.movementActive, 2);
        if (!before)
        {
            Tap(KeyCode.Alpha5);
            RunUntil(() => guns.currentIKWeapon.drawingWeaponInProcess, 4);
            Run(.1f);
            dive.disableMovement();
        }
        RunUntil(() => !dive.movementActive, 6);
        Run(2);
        Assert.True(guns.currentWeaponWithHandsInPosition());
        // A weight of 1 means that the hand is fully drawn to the gun; less would leave it hanging
        // between two poses.
        Assert.All(guns.currentIKWeapon.thirdPersonWeaponInfo.handsInfo, hand => Assert.Equal(1, hand.HandIKWeight));
    }

    [Fact]
    public void Who_throws_himself_into_the_water_swims()
    {
        // The playground is needed for its pool, so this test does without Begin and finds the
        // spot itself.
        foreach (var thing in Yard.Build(new Playground([new Swimming(), new Diving()]), new Swimming(), new Diving(), new FireWeapons())) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        var (spot, yaw) = Trail.Spot(Stretch.Pool);
        var at = corner.ToWorldPoint(spot);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n key Tab\n wait 1.6"));
        Play("down W\n wait .3\n key J .05\n up W\n wait 3.5");
        // The water ends the dive instead of the ground, so slow time has to be lifted here too.
        Assert.True(who.swimModeActive && Time.Scale == 1);
        Assert.Equal(100, who.Get<health>().healthAmount);
    }
}
