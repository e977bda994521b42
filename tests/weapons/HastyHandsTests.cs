namespace HollowHunt.Tests;

/// <summary>Whoever is in a hurry, or needs his hands for something else, still has all his weapons afterwards.</summary>
public class HastyHandsTests : SceneTest
{
    playerWeaponsManager weapons;
    playerComponentsManager who;

    void Begin(params Capability[] abilities)
    {
        foreach (var part in Yard.Build(abilities)) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        who = weapons.Get<playerComponentsManager>();
    }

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
        weapons.currentIKWeapon.stopWeaponMovement();
        RunUntil(() => Gun == "Revolver", 8);
    }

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

        Play("key 1\nwait .4\nkey 2\nwait 3");
        Assert.Equal("Fire Axe", Blade);
    }
}
