/*
 * Plays short runs of keys, mouse and pad on a player built from chosen capabilities, cuts into
 * drawing, aiming or carrying, and checks what he holds in the end. Begin has to come first, as it
 * finds the weapons and who fields that the tests and the two properties read. Gun and Blade give
 * an empty string when nothing of their kind is in hand, so tests can wait on them and compare
 * them.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever is in a hurry, or needs his hands for something else, still has all his weapons afterwards.</summary>
public class HastyHandsTests : SceneTest
{
    playerWeaponsManager weapons;
    playerComponentsManager who;

    void Begin(params Capability[] abilities)
    {
        foreach (var part in Yard.Build(abilities)) Add(part);
        // Time passes before the search, so the fields are filled from a scene that is already
        // running.
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        who = weapons.Get<playerComponentsManager>();
    }

    /// <summary>
    /// Also empty while a gun is on its way, so waiting for a name here means waiting for the end
    /// of the drawing.
    /// </summary>
    string Gun => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving() && !weapons.weaponsAreMoving() ? weapons.currentWeaponName : "";
    string Blade => who.mainMeleeWeaponsGrabbedManager.characterIsCarryingWeapon() ? who.mainMeleeWeaponsGrabbedManager.getCurrentWeaponName() : "";

    [Fact]
    public void A_gun_that_was_stopped_on_its_way_does_not_keep_the_next_one_away()
    {
        Begin(new FireWeapons());
        Tap(KeyCode.Tab);
        RunUntil(() => Gun == "Pistol", 5);
        Tap(KeyCode.Alpha2);
        Run(.15f);
        // Stops the movement .15 seconds after the change was asked for; the revolver must still
        // come.
        weapons.currentIKWeapon.stopWeaponMovement();
        RunUntil(() => Gun == "Revolver", 8);
    }

    [Theory, InlineData("key Delete"), InlineData("key Delete .8"), InlineData("pad LeftBumper down\npad B .1\npad LeftBumper up")]
    public void Whoever_loses_his_gun_while_he_aims_sees_as_much_as_before(string how)
    {
        Begin(new HollowHunt.Belongings(), new Carrying(), new FireWeapons());
        float usual = Camera.Main.FieldOfView;
        Play("key 1\nwait 2\ndown Mouse1\nwait 1");
        // Makes sure that aiming has narrowed the view, or finding it unchanged at the end would
        // prove nothing.
        Assert.True(Camera.Main.FieldOfView < usual - 5);
        // The mouse button stays down for half a second after the gun is gone, so aiming ends
        // without a weapon to end it.
        Play($"{how}\nwait .5\nup Mouse1\nwait 3");
        Assert.Equal(("", usual), (Gun, Camera.Main.FieldOfView));
    }

    [Fact]
    public void Whoever_drives_off_with_his_axe_raised_stands_at_ease_when_he_gets_out()
    {
        Begin(new HollowHunt.Belongings(), new Carrying(), new Driving(), new FireWeapons(), new MeleeWeapons());
        who.mainInventoryManager.tryToPickUpObjectByName("Fire Axe", 1);
        Run(2);
        // The axe may already have come to hand when it was picked up, so the key is pressed only
        // if it hasn't.
        if (Blade == "") Tap(KeyCode.Alpha2);
        RunUntil(() => Blade == "Fire Axe", 5);
        Run(1);
        var kart = Vehicles.Make("Kart");
        kart.Transform.Position = new(0, .1f, -9);
        Add(kart);
        // The button stays down while he gets in and is released only in the seat, so he has to
        // leave the raised stance without the axe in hand.
        Play("down Mouse1\nwait .6");
        Assert.NotEqual(0, who.mainPlayerController.currentIdleID);

        mainRiderSystem.Of(kart).Get<riderSeats>().setDriverExternally(who.SceneObject);
        RunUntil(() => who.mainPlayerController.driving, 8);
        Play("wait 2\nup Mouse1\nkey E\nwait 5");
        Assert.Equal((false, "Fire Axe", 0), (who.mainPlayerController.driving, Blade, who.mainPlayerController.currentIdleID));
    }

    /// <summary>
    /// Climbing and swimming keep the gun away, while soaring lets it come.
    /// </summary>
    [Theory, InlineData(While.Climbing, ""), InlineData(While.Swimming, ""), InlineData(While.Soaring, "Pistol")]
    public void A_number_draws_a_gun_where_a_hand_is_free_for_it(While where, string drawn)
    {
        Begin(new FireWeapons());
        who.mainPlayerController.Claims.Set(this, where, true);
        Run(.1f);
        Tap(KeyCode.Alpha1);
        Run(2);
        Assert.Equal(drawn, Gun);
    }

    [Fact]
    public void He_keeps_an_empty_gun_and_a_blade_whose_wheel_he_turns_and_has_what_he_asked_for_last()
    {
        Begin(new HollowHunt.Belongings(), new Carrying(), new FireWeapons(), new MeleeWeapons());
        Tap(KeyCode.Alpha1);
        RunUntil(() => Gun == "Pistol", 5);
        (weapons.currentWeaponSystem.weaponSettings.clipSize, weapons.currentWeaponSystem.weaponSettings.remainAmmo) = (0, 0);
        // Clip and reserve are both empty, so this shot can neither fire nor lead to a reload, and
        // the pistol must stay in hand.
        Tap(KeyCode.Mouse0);
        Run(1.5f);
        Assert.Equal("Pistol", Gun);

        who.mainInventoryManager.tryToPickUpObjectByName("Fire Axe", 1);
        Run(2);
        if (Blade == "") Tap(KeyCode.Alpha2);
        RunUntil(() => Blade == "Fire Axe", 5);
        Run(1);
        Play("wheel 1\nwait .2\nwheel -1\nwait .2");
        Assert.Equal("Fire Axe", Blade);

        // The second key comes while the pistol may still be on its way; the later wish has to
        // win.
        Play("key 1\nwait .4\nkey 2\nwait 3");
        Assert.Equal("Fire Axe", Blade);
    }
}
