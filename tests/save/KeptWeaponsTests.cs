/*
 * Checks that the weapons of a player without an inventory survive saving and loading in the state
 * they were in: worn down, partly emptied, switched off, drawn, put away or paired. Each test
 * brings Guns and Blades into such a state, waits with Settle until changes have ended and then
 * calls FindsAllAgain, or SaveIn and Load where a slot matters. Everything puts the state into one
 * text, so a difference in it shows as a different string.
 */
namespace HollowHunt.Tests;

/// <summary>A player without a bag: his weapons only hang on him.</summary>
public class KeptWeaponsTests : KeptGame
{
    protected override Capability[] Abilities => [new Carrying(), new FireWeapons(), new MeleeWeapons(), new SavedGames()];
    /// <summary>
    /// Blades that aren't carried are filtered out, so a lost blade and one that was gained by
    /// loading both change the text.
    /// </summary>
    protected override string Everything =>
        $"{Loaded}\nBlades: {string.Join(", ", Blades.meleeWeaponGrabbedInfoList.Where(b => b.carryingWeapon).Select(b => b.Name))}";

    [Fact]
    public void Weapons_without_a_bag_are_kept_as_well()
    {
        foreach (string name in (string[])["Cleaver", "Fire Axe"]) Assert.True(Blades.equipMeleeWeapon(name, false));
        WearDown("Fire Axe", 40);
        Guns.getIKWeaponSystem("Revolver").setWeaponEnabledState(false);
        Guns.getWeaponSystemByName("Pistol").useAmmo(11);
        Guns.getWeaponSystemByName("Pistol").mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-30, false);
        Guns.selectWeaponByName("Rifle", drawSelectedWeapon: true);
        Settle();
        Assert.Contains("In his hands: Rifle", Everything);
        FindsAllAgain();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_blade_that_was_fought_with_is_drawn_again(bool isPutAway)
    {
        foreach (string name in (string[])["Cleaver", "Fire Axe"]) Assert.True(Blades.equipMeleeWeapon(name, false));
        Player.mainPlayerStatesManager.setPlayerModeByName("Melee Weapons");
        Blades.checkMeleeWeaponToUse("Fire Axe", true);
        Settle();
        if (isPutAway) DrawOrPutAway();
        Assert.Equal(isPutAway ? "nothing" : "Fire Axe", InHands);
        FindsAllAgain();

        if (isPutAway) DrawOrPutAway();
        Assert.Equal("Fire Axe", InHands);
    }

    [Fact]
    public void The_dead_go_on_from_where_they_last_lived()
    {
        SaveIn(1);
        // The distance of 3 moved after the first save is far above the tolerance of .1, so a game
        // that kept the place of death would fail here.
        var alive = Player.Transform.Position;
        Player.Transform.Position += new Vector3(3, 0, 0);
        applyDamage.killCharacter(Player.SceneObject);
        Settle();
        SaveIn(1);
        Load(1);
        Assert.True(Vector3.Distance(alive, Player.Transform.Position) < .1f, $"{Player.Transform.Position}");
    }

    [Fact]
    public void Who_was_just_changing_his_gun_has_the_new_one()
    {
        Guns.selectWeaponByName("Rifle", drawSelectedWeapon: true);
        Settle();
        Tap(KeyCode.Alpha1);
        Run(.2f);
        // Proves that the save falls into the middle of the change; had it ended within .2
        // seconds, the test would pass without showing anything.
        Assert.True(Guns.changingWeapon);
        SaveIn(1);
        Load(1);
        Assert.Equal("Pistol", InHands);
    }

    [Fact]
    public void A_pair_without_a_bag_comes_back_into_both_hands()
    {
        Guns.selectWeaponByName("Pistol", drawSelectedWeapon: true);
        Settle();
        Guns.changeDualWeapons("Revolver", "Pistol");
        Settle();
        Assert.Contains("In his hands: Revolver and Pistol", Everything);
        FindsAllAgain();
    }
}
