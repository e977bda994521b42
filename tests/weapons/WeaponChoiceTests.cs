/*
 * Checks how the current weapon is chosen: by number key, next and previous, name, inventory slot
 * or a wipe over a touch panel. Each test gives a Carrier some numbered weapons, lets it start
 * with a short Run, and reads back Current for the chosen weapon and Carries for whether it is in
 * hand. Choosing and drawing are separate steps while no weapon is in hand.
 */
namespace HollowHunt.Tests;

public class WeaponChoiceTests : SceneTest
{
    [Fact]
    public void A_key_chooses_a_weapon_and_the_same_key_draws_it()
    {
        Carrier carrier = new(2, 1, 3);
        Run(.1f);
        // The weapons were given as 2, 1, 3, yet the first choice is key 1, so the order of giving
        // does not decide.
        Assert.Equal(("1", false), (carrier.Current, carrier.Carries));

        carrier.Press(3);
        Assert.Equal(("3", false), (carrier.Current, carrier.Carries));
        carrier.Press(3);
        Assert.True(carrier.Carries && carrier.Who.isPlayerUsingWeapons());
        // A further press of the same key must not put the weapon away again.
        carrier.Press(3);
        Assert.Equal(("3", true), (carrier.Current, carrier.Carries));

        // With a weapon in hand another key changes and draws in one go.
        carrier.Press(2);
        Assert.Equal(("2", true), (carrier.Current, carrier.Carries));
        // Single also fails if the former weapon kept its currentWeapon mark.
        Assert.Equal("2", Assert.Single(carrier.Weapons.weaponsList, weapon => weapon.currentWeapon).getWeaponSystemName());

        carrier.Weapons.inputDrawWeapon();
        Assert.Equal(("2", false, false), (carrier.Current, carrier.Carries, carrier.Who.isPlayerUsingWeapons()));
    }

    /// <summary>
    /// The keys are 1, 3 and 4. Next from 4 wraps round to 1, previous from 1 to 4, and previous
    /// from 3 skips the empty 2.
    /// </summary>
    [Theory]
    [InlineData(4, true, 1), InlineData(1, false, 4), InlineData(3, false, 1), InlineData(1, true, 3)]
    public void Next_and_previous_go_round_over_keys_without_weapons(int from, bool next, int expected)
    {
        Carrier carrier = new(1, 3, 4);
        Run(.1f);
        carrier.Weapons.setWeaponByName(from.ToString());
        carrier.Weapons.inputNextOrPreviousWeaponByButton(next);
        Assert.Equal(expected.ToString(), carrier.Current);
    }

    [Fact]
    public void Of_two_weapons_on_one_key_the_next_is_the_later_one_and_the_previous_the_earlier()
    {
        Carrier carrier = new(1);
        carrier.Give("2a", 2);
        carrier.Give("2b", 2);
        Run(.1f);
        // Both steps start from weapon 1. Forward reaches 2b, the later of the pair, and backward
        // wraps round to 2a.
        carrier.Weapons.setNextOrPreviousWeapon(true);
        Assert.Equal("2b", carrier.Current);
        carrier.Weapons.setWeaponByName("1");
        carrier.Weapons.setNextOrPreviousWeapon(false);
        Assert.Equal("2a", carrier.Current);
    }

    [Fact]
    public void Who_has_nothing_else_keeps_what_he_has()
    {
        Carrier carrier = new(1, 2);
        carrier.Weapons.weaponsList[1].weaponEnabled = false;
        Run(.1f);
        carrier.Weapons.setNextOrPreviousWeapon(true);
        carrier.Press(2);
        carrier.Weapons.setWeaponByName("nothing");
        // Even with its key moved to 99, the search for a next weapon has to end and leave the
        // only usable one current.
        carrier.Weapons.weaponsList[0].weaponSystemManager.setNumberKey(99);
        carrier.Weapons.chooseNextWeapon(false, false);
        Assert.True(carrier.Current == "1" && carrier.Weapons.currentIKWeapon.currentWeapon);
    }

    /// <summary>
    /// Each state has to block the number key and the next button alike.
    /// </summary>
    [Theory]
    [InlineData("reload"), InlineData("just reloaded"), InlineData("device"), InlineData("change"), InlineData("moving"), InlineData("mode")]
    public void Nothing_is_chosen_in_the_middle_of_something_else(string what)
    {
        Carrier carrier = new(1, 2);
        Run(.1f);
        var weapons = carrier.Weapons;
        if (what == "reload") weapons.reloadingWithAnimationActive = true;
        if (what == "just reloaded") weapons.setReloadingWithAnimationActiveState(false);
        if (what == "device") carrier.Who.usingDevice = true;
        if (what == "change") weapons.keepingWeapon = true;
        if (what == "moving") weapons.currentIKWeapon.moving = true;
        if (what == "mode") weapons.setWeaponsModeActive(false);
        Run(.3f);
        carrier.Press(2);
        weapons.inputNextOrPreviousWeaponByButton(true);
        Assert.Equal("1", carrier.Current);

        // Only this hindrance passes by itself: it still holds .3 seconds after the reload and is
        // gone after .6.
        if (what != "just reloaded") return;

        Run(.3f);
        carrier.Press(2);
        Assert.Equal("2", carrier.Current);
    }

    [Fact]
    public void A_slot_of_the_inventory_can_draw_at_once()
    {
        Carrier carrier = new(1, 2);
        Run(.1f);
        // The second argument asks for the draw as well, so no second key is needed.
        Assert.True(carrier.Weapons.checkWeaponToSelectOnQuickAccessSlots("2", true));
        Run(.1f);
        Assert.Equal(("2", true), (carrier.Current, carrier.Carries));
    }

    /// <summary>
    /// From weapon 2, a wipe to the left gives the next and one to the right the previous. A way of
    /// 80 is below the least distance of 100, and off the panel no wipe counts.
    /// </summary>
    [Theory]
    [InlineData(true, -200, "3"), InlineData(true, 200, "1"), InlineData(true, 80, "2"), InlineData(false, -200, "2")]
    public void A_finger_that_wipes_over_the_panel_changes_the_weapon(bool onPanel, float way, string expected)
    {
        Carrier carrier = new(1, 2, 3);
        Add(new("Keys") { new inputManager { useTouchControls = true } });
        carrier.Weapons.minSwipeDist = 100;
        Run(.1f);
        carrier.Weapons.setWeaponByName("2");
        carrier.Weapons.drawOrKeepWeapon(true);
        Devices.PointAt(new(500, 300));
        Devices.Press(KeyCode.Mouse0);
        // The panel reports the finger after it is down, and the wipe is judged from there to the
        // release.
        carrier.Weapons.setTouchingMenuPanelState(onPanel);
        Run(.1f);
        Devices.PointAt(new(500 + way, 300));
        Run(.1f);
        Devices.Release(KeyCode.Mouse0);
        Run(.1f);
        Assert.Equal((expected, true), (carrier.Current, carrier.Carries));
    }
}
