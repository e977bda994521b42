/*
 * Checks what happens to a weapon around drawing, holding and putting it away, including
 * hindrances, the weapons mode, friends in the line of fire and the pose in hand. Each test builds
 * a Carrier, sets the options it is about, lets it start with a short Run and then follows the
 * weapon through Carries or the manager's flags.
 */
namespace HollowHunt.Tests;

public class WeaponInHandTests : SceneTest
{
    [Fact]
    public void Whoever_leaves_his_weapon_alone_puts_it_away_after_a_while()
    {
        Carrier carrier = new(1);
        (carrier.Weapons.keepWeaponAfterDelayThirdPerson, carrier.Weapons.keepWeaponDelay) = (true, 1);
        Run(.1f);
        carrier.Weapons.inputDrawWeapon();
        Run(.7f);
        // Using the weapon restarts the wait of 1 second. At the first check it has rested for .7
        // and stays, at the second for 1.2 and is gone.
        carrier.Weapons.setLastTimeUsed();
        Run(.7f);
        Assert.True(carrier.Carries);
        Run(.5f);
        Assert.False(carrier.Carries);
    }

    [Fact]
    public void A_mind_that_wants_its_weapon_gets_it_as_soon_as_it_can()
    {
        Carrier carrier = new(1);
        // The device keeps the draw from happening. The wish has to outlast it and be met once the
        // device is put down.
        carrier.Weapons.usedByAI = carrier.Who.usingDevice = true;
        Run(.1f);
        carrier.Weapons.drawCurrentWeaponWhenItIsReady(true);
        Run(.2f);
        Assert.False(carrier.Carries);
        carrier.Who.usingDevice = false;
        Run(.2f);
        Assert.True(carrier.Carries);

        // somebody else was faster
        carrier.Weapons.drawWhenItIsReady = true;
        Run(.2f);
        Assert.True(carrier.Carries);
        carrier.Weapons.keepCurrentWeaponWhenItIsReady(true);
        Run(.2f);
        Assert.False(carrier.Carries);
    }

    /// <summary>
    /// With a low ceiling he has to stay crouched, and then he must not draw either.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_must_not_crouch_with_a_weapon_gets_up_to_draw_it_where_there_is_room(bool low)
    {
        Carrier carrier = new(1);
        // Leaves out layer 2, which he is put on, so that a search for room above does not find
        // his own body.
        carrier.Who.layer = Layers.Everything & ~(1 << 2);
        carrier.Who.SceneObject.Layer = 2;
        // A slab .2 thick around height 1.4 has its underside at 1.3, too low to stand up.
        if (low) Range.Wall(new(0, 1.4f, 0), new(3, .2f, 3));
        Run(.1f);
        carrier.Who.canCrouchWhenUsingWeaponsOnThirdPerson = false;
        carrier.Who.playerOnGround = carrier.Who.crouching = true;
        carrier.Weapons.drawOrKeepWeapon(true);
        Assert.Equal((low, !low), (carrier.Who.crouching, carrier.Carries));
    }

    [Fact]
    public void Fire_weapons_come_and_go_with_their_mode()
    {
        Carrier carrier = new(1);
        List<bool> told = [];
        var weapons = carrier.Weapons;
        weapons.drawKeepWeaponWhenModeChanged = weapons.useEventsOnStateChange = true;
        weapons.evenOnStateEnabled.AddListener(() => told.Add(true));
        weapons.eventOnStateDisabled.AddListener(() => told.Add(false));
        Run(.1f);
        // The repeated true must change nothing and raise no event.
        foreach (bool state in (bool[])[false, true, true, false])
        {
            weapons.setWeaponsModeActive(state);
            Assert.Equal(state, carrier.Carries);
        }
        // Holds back the draw for one change of mode only. The flag is used up by it and reads
        // false afterwards.
        weapons.drawWeaponsPaused = true;
        weapons.setWeaponsModeActive(true);
        Assert.Equal((false, false), (carrier.Carries, weapons.drawWeaponsPaused));
        // Five calls but four events, because the second true in a row was silent.
        Assert.Equal([false, true, false, true], told);

        weapons.setWeaponsModeActive(false);
        // With the mode off even a direct order to draw is refused.
        weapons.drawOrKeepWeapon(true);
        Assert.False(carrier.Carries);
    }

    [Fact]
    public void A_weapon_that_spares_friends_fires_again_when_they_are_gone_or_it_is_lowered()
    {
        Carrier carrier = new(1);
        var (weapons, gun) = (carrier.Weapons, carrier.Weapons.weaponsList[0].weaponSystemManager.weaponSettings);
        gun.avoidShootAtTag = true;
        gun.layertToAvoidShoot = Layers.Everything;
        gun.avoidShootMaxDistanceToRaycast = 20;
        gun.useLowerPositionOnAvoidShoot = true;
        gun.avoidShootTagList = ["friend"];
        var friend = Range.Target(new(0, 1.6f, 6)).SceneObject;
        friend.Tag = "friend";
        // At the friend's height and 5 units before him, well within the distance of 20.
        SceneObject eyes = new("Eyes") { Position = new(0, 1.6f, 1) };
        Add(eyes);
        weapons.mainCameraTransform = eyes.Transform;
        Run(.1f);
        weapons.drawOrKeepWeapon(true);
        // Sparing friends applies only while aiming, so the state is set directly.
        weapons.aimingInThirdPerson = true;

        // The two flags have to be opposites: either the weapon may fire, or it is held low.
        void Expect(bool fires)
        {
            Run(.1f);
            Assert.Equal((fires, !fires), (weapons.shootWeaponEnabled, weapons.carryWeaponInLowerPositionActive));
        }
        Expect(fires: false);
        friend.Transform.Position = new(5, 1.6f, 6);
        Expect(fires: true);
        friend.Transform.Position = new(0, 1.6f, 6);
        Expect(fires: false);
        // The friend still stands in line, so only the lowered weapon can lift the ban here.
        weapons.aimingInThirdPerson = false;
        Expect(fires: true);
    }

    [Fact]
    public void A_box_keeps_the_weapon_out_of_walls_only_in_the_view_that_needs_it()
    {
        Carrier carrier = new(1);
        var weapons = carrier.Weapons;
        // Starts inactive, so the first check shows that drawing alone does not switch the box on.
        SceneObject holder = new("Box") { Active = false };
        holder.Add(weapons.extraColliderOnFireWeaponOnFBA = new());
        (weapons.extraColliderOnFireWeaponOnFBATransform, weapons.useExtraColliderOnFireWeaponOnFBA) = (holder.Transform, true);
        weapons.weaponsList[0].extraColliderScaleOnFireWeaponOnFBA = new(.1f, .1f, .5f);
        Add(holder);
        Run(.1f);
        weapons.drawOrKeepWeapon(true);
        // Goes back to false at the end to show that the box is also switched off again.
        foreach (bool fromWithin in (bool[])[false, true, false])
        {
            weapons.setFullBodyAwarenessActiveState(fromWithin, false, carrier.Who.mainCameraTransform);
            Run(.1f);
            Assert.Equal(fromWithin, holder.Active);
        }
    }

    [Fact]
    public void A_weapon_that_is_held_across_lies_straight_again_after_a_quick_change()
    {
        Carrier carrier = new(1, 2);
        var rifle = carrier.Weapons.weaponsList[0];
        // Gives the rifle a turn of its own while aimed, which the change of weapon has to undo.
        rifle.extraRotation = 50;
        foreach (var weapon in carrier.Weapons.weaponsList)
            weapon.thirdPersonWeaponInfo.handsInfo = [new() { handInPositionToAim = true }, new() { handInPositionToAim = true }];
        Run(.1f);
        carrier.Weapons.drawOrKeepWeapon(true);
        Run(.1f);
        carrier.Weapons.aimCurrentWeapon(true);
        Run(1.5f);
        // Proves that the rifle was turned, without which the last check would mean nothing.
        Assert.NotEqual(Quaternion.Identity, rifle.Transform.LocalRotation);

        // Changes in the middle of aiming, with no lowering first. The rifle is no longer current
        // from here on, yet its rotation must still return to zero.
        carrier.Press(2);
        carrier.Weapons.aimCurrentWeapon(true);
        Run(1.5f);
        Assert.True(carrier.Current == "2" && carrier.Weapons.aimingInThirdPerson);
        Assert.Equal(Quaternion.Identity, rifle.Transform.LocalRotation);
    }
}
