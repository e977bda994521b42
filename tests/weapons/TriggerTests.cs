/*
 * Drives a weapons manager through its input methods, its state flags and what stands before the
 * gun, and counts the rounds that leave the clip. Armed sets up a holder in third person, aiming
 * or not, and Fired tells how many rounds are gone. The tests then press or change something, let
 * time pass with Run, and compare the count with the manager's aiming and shooting state.
 */
namespace HollowHunt.Tests;

/// <summary>From the keys of a player to the shots that they mean.</summary>
public class TriggerTests : SceneTest
{
    /// <summary>Somebody who holds a weapon in third person.</summary>
    static Range Armed(Action<weaponInfo> set = null, bool aims = true)
    {
        Range range = new(gun =>
        {
            (gun.clipSize, gun.ammoPerClip) = (30, 30);
            // Runs after the defaults, so a test can override them. Fired relies on a clip that
            // starts at 30.
            set?.Invoke(gun);
        });
        var (manager, weapon) = (range.Manager, range.Weapon.IKWeaponManager);
        weapon.thirdPersonWeaponInfo.handsInfo = [new() { handInPositionToAim = true }, new() { handInPositionToAim = true }];
        // The weapon is put in hand by setting the state directly, without a draw.
        weapon.thirdPersonWeaponInfo.handsInPosition = weapon.carrying = weapon.carryingWeapon = true;
        manager.weaponsList = [weapon];
        (manager.currentIKWeapon, manager.currentWeaponSystem) = (weapon, range.Weapon);
        manager.anyWeaponAvailable = manager.carryingWeaponInThirdPerson = true;
        // Starts from a lowered weapon because inputAimWeapon toggles: called on a raised one it
        // would lower it.
        range.Weapon.setWeaponAimState(false, false);
        Run(.1f);
        if (aims) manager.inputAimWeapon();
        Run(.5f);
        // Stops a test here if the setup has not reached the wanted state, before its own checks
        // could mislead.
        Assert.Equal(aims, manager.isAimingWeapons());
        return range;
    }

    /// <summary>
    /// Counts down from the 30 that Armed loads, so it is only right while nothing refills the
    /// clip.
    /// </summary>
    static int Fired(Range range) => 30 - range.Settings.clipSize;

    /// <summary>
    /// Without automatic a press gives one shot however long it lasts. An automatic gun held for a
    /// second gives about ten, and even a press of a thousandth of a second gives one. With a burst
    /// of 3, holding the key adds nothing after the third.
    /// </summary>
    [Theory]
    [InlineData(false, false, .02f, 1, 1)]
    [InlineData(false, false, 1, 1, 1)]
    [InlineData(true, false, .001f, 1, 1)]
    [InlineData(true, false, 1, 9, 11)]
    [InlineData(true, true, 1, 3, 3)]
    public void A_key_fires_once_or_as_long_as_it_is_held(bool automatic, bool burst, float held, int least, int most)
    {
        // The same counts have to come out whether the weapon was already raised or is raised only
        // by firing.
        foreach (bool aims in (bool[])[true, false])
        {
            var range = Armed(gun =>
            {
                gun.automatic = automatic;
                (gun.useBurst, gun.burstAmount) = (burst, 3);
            }, aims);
            // Without this the second round, which starts unaimed, would fire nothing.
            range.Manager.canFireWeaponsWithoutAiming = true;
            range.Manager.inputHoldOrReleaseShootWeapon(true);
            Run(held);
            range.Manager.inputHoldOrReleaseShootWeapon(false);
            // Long enough for shots that go on after the release to show in the count.
            Run(.7f);
            Assert.InRange(Fired(range), least, most);
            Assert.False(range.Manager.isCharacterShooting());
            // who aims only to fire lowers the weapon again
            Run(1);
            Assert.Equal(aims, range.Manager.aimingInThirdPerson);
            Assert.False(range.Manager.isUsingFreeFireMode());
        }
    }

    [Fact]
    public void Nobody_fires_from_the_hip_who_has_to_aim()
    {
        var range = Armed(aims: false);
        range.Manager.inputHoldOrReleaseShootWeapon(true);
        Run(.5f);
        // The key must not raise the weapon either, as canFireWeaponsWithoutAiming is left alone
        // here.
        Assert.Equal((0, false), (Fired(range), range.Manager.isAimingWeapons()));
    }

    [Fact]
    public void Aiming_takes_over_from_who_aimed_only_to_fire()
    {
        var range = Armed(aims: false);
        range.Manager.canFireWeaponsWithoutAiming = true;
        range.Manager.inputHoldOrReleaseShootWeapon(true);
        Run(.3f);
        range.Manager.inputHoldOrReleaseShootWeapon(false);
        // Comes after the fire key is released but before the weapon sinks again, so a raise meant
        // only for firing has to turn into a lasting one.
        range.Manager.inputAimWeapon();
        // Outlasts the 1.7 seconds after which the key test above finds a weapon lowered that was
        // raised only to fire.
        Run(2);
        Assert.True(range.Manager.aimingInThirdPerson);
        range.Manager.inputAimWeapon();
        Assert.False(range.Manager.aimingInThirdPerson);
    }

    [Fact]
    public void Whoever_lets_go_of_the_aim_while_he_reloads_lowers_the_weapon_afterwards()
    {
        var range = Armed(aims: false);
        range.Manager.inputStartOrStopAimWeapon(true);
        range.Weapon.reloadingWithAnimationActive = true;
        // The wish to lower arrives during the reload. It has to be kept, not dropped: the weapon
        // stays up until the reload ends and then sinks without another key.
        range.Manager.inputStartOrStopAimWeapon(false);
        Run(.5f);
        Assert.True(range.Manager.aimingInThirdPerson);
        range.Weapon.reloadingWithAnimationActive = false;
        Run(.1f);
        Assert.False(range.Manager.aimingInThirdPerson);
    }

    [Theory]
    [InlineData("death")]
    [InlineData("weapons put out of use")]
    [InlineData("keys that rest")]
    [InlineData("a friend ahead")]
    [InlineData("a reload")]
    [InlineData("somebody who stops it")]
    public void After_an_interruption_nothing_fires_until_the_key_is_pressed_anew(string what)
    {
        var range = Armed(gun => gun.automatic = true, aims: false);
        range.Manager.canFireWeaponsWithoutAiming = true;
        range.Manager.inputHoldOrReleaseShootWeapon(true);
        Run(.5f);
        int fired = Fired(range);
        // Makes sure the gun was firing at all, as the later comparison would otherwise hold for a
        // gun that never fired.
        Assert.NotEqual(0, fired);
        switch (what)
        {
            case "death": range.Manager.setDeadState(true); break;
            case "weapons put out of use": range.Manager.weaponsModeActive = false; break;
            case "keys that rest": range.Manager.generalWeaponsInputActive = false; break;
            case "a friend ahead": range.Manager.shootWeaponEnabled = false; break;
            case "a reload": range.Weapon.reloadingWithAnimationActive = true; break;
            default: range.Manager.stopShootingFireWeaponIfActive(); break;
        }
        Run(.3f);
        // Every hindrance is lifted, whichever case set it, while the key is still down. A manager
        // that merely paused would now go on firing.
        range.Manager.setDeadState(false);
        range.Manager.weaponsModeActive = range.Manager.shootWeaponEnabled = range.Manager.generalWeaponsInputActive = true;
        range.Weapon.reloadingWithAnimationActive = false;
        Run(.3f);
        // The count was taken before the interruption, so a shot during it would fail here too.
        Assert.Equal(fired, Fired(range));

        range.Manager.inputHoldOrReleaseShootWeapon(false);
        // Letting go must also end what the press began: the shooting, the free fire and the
        // raised weapon.
        Run(1.5f);
        Assert.False(range.Manager.isCharacterShooting() || range.Manager.isUsingFreeFireMode() || range.Manager.aimingInThirdPerson);
    }

    [Theory, InlineData("he walks away"), InlineData("a friend stands before him"), InlineData("the weapon is lowered"), InlineData("weapons put out of use"),
        InlineData("death"), InlineData("a device")]
    public void A_gun_may_fire_by_itself_at_whoever_is_meant_as_long_as_nothing_speaks_against_it(string what)
    {
        var range = Armed(gun =>
        {
            gun.autoShootOnTag = gun.avoidShootAtTag = true;
            // A mask with only layer 5 in it, the layer of both targets below. The friend to be
            // spared is on layer 6.
            gun.layerToAutoShoot = 1 << 5;
            gun.maxDistanceToRaycast = 20;
            gun.autoShootTagList = ["enemy"];
            gun.layertToAvoidShoot = 1 << 6;
            gun.avoidShootMaxDistanceToRaycast = 20;
            gun.avoidShootTagList = ["friend"];
        });
        var manager = range.Manager;
        manager.getCurrentWeaponRotation(manager.currentIKWeapon);
        // One stands in the line of fire at x 0, the other 3 units beside it. They share a layer,
        // so only the tag can decide.
        var (met, meant) = (Range.Target(new(0, 1.6f, 6)).SceneObject, Range.Target(new(3, 1.6f, 6)).SceneObject);
        met.Layer = 5;
        met.Tag = "passer-by";
        meant.Layer = 5;
        meant.Tag = "enemy";
        Run(.5f);
        Assert.Equal(0, Fired(range));

        (met.Transform.Position, meant.Transform.Position) = (meant.Transform.Position, met.Transform.Position);
        Run(.5f);
        // About ten rounds a second for half a second, with no key pressed.
        Assert.InRange(Fired(range), 4, 6);
        Assert.True(manager.isCharacterShooting());

        SceneObject friend = null;
        switch (what)
        {
            case "he walks away": meant.Transform.Position = new(9, 1.6f, 6); break;
            case "a friend stands before him":
                // At z 4 the friend is between the gun and the enemy at 6, who is still in line
                // behind him.
                friend = Range.Target(new(0, 1.6f, 4)).SceneObject;
                (friend.Layer, friend.Tag) = (6, "friend");
                break;
            case "the weapon is lowered": manager.aimCurrentWeapon(false); break;
            case "weapons put out of use": manager.weaponsModeActive = false; break;
            case "death": manager.setDeadState(true); break;
            default: manager.playerManager.usingDevice = true; break;
        }
        // Gives the gun a moment to notice before counting. Were it to go on, the next half second
        // would add about five rounds.
        Run(.05f);
        int fired = Fired(range);
        Run(.5f);
        Assert.Equal((fired, false), (Fired(range), manager.isCharacterShooting()));

        // Undoes all the cases at once and raises the weapon, after which the gun has to start
        // again by itself.
        meant.Transform.Position = new(0, 1.6f, 6);
        if (friend != null) friend.Active = false;
        manager.playerManager.usingDevice = false;
        manager.weaponsModeActive = true;
        manager.setDeadState(false);
        manager.aimCurrentWeapon(true);
        Run(.5f);
        Assert.True(Fired(range) > fired);
    }

    [Fact]
    public void An_AI_may_act_a_while_after_a_reload()
    {
        var range = Armed();
        Assert.True(range.Manager.reloadingActionNotActive());
        // Reporting the end of a reload starts a wait that still holds after half a second and is
        // over after a full one.
        range.Manager.setReloadingWithAnimationActiveState(false);
        Run(.5f);
        Assert.False(range.Manager.reloadingActionNotActive());
        Run(.5f);
        Assert.True(range.Manager.reloadingActionNotActive());
        // The time goes back to 0 once the wait is over.
        Assert.Equal(0, range.Manager.lastTimeReload);
    }

    [Fact]
    public void Shots_in_a_turn_cost_nothing_and_rounds_count_again_afterwards()
    {
        var range = Armed();
        range.Manager.setTurnBasedCombatActionActiveState(true);
        range.Manager.shootWeapon(true);
        Assert.Equal(0, Fired(range));
        range.Manager.setTurnBasedCombatActionActiveState(false);
        Run(.3f);
        range.Manager.shootWeapon(true);
        // One round is missing after two shots, and infiniteAmmo must not be left on by the turn.
        Assert.Equal((1, false), (Fired(range), range.Settings.infiniteAmmo));
    }
}
