/*
 * Checks what the player sees of his weapon: the reticle, the display and the rounds as text and
 * slider. The first test plays in a full yard entered through Enter, while the others use a bare
 * Carrier and set up only the parts of the display they need.
 */
namespace HollowHunt.Tests;

public class WeaponDisplayTests : SceneTest
{
    /// <summary>
    /// Enter or the test itself has to set this before Reticle or DrawAndAim is used.
    /// </summary>
    playerWeaponsManager weapons;

    void Enter()
    {
        foreach (var part in Yard.Build(new FireWeapons())) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
    }

    /// <summary>
    /// Being active is not enough, as a canvas can be faded out. A missing thing counts as unseen.
    /// </summary>
    static bool IsSeen(SceneObject thing) => thing is { ActiveInScene: true } && thing.GetAbove<Canvas>().Opacity > 0;

    /// <summary>
    /// The name of the one visible reticle, or null if there is none. Two at once make
    /// SingleOrDefault throw, which fails the test.
    /// </summary>
    string Reticle =>
        weapons.mainDynamicReticleSystem.dynamicReticleInfoList.SingleOrDefault(reticle => IsSeen(reticle.reticleRectTransform.SceneObject))?.Name;

    void DrawAndAim()
    {
        weapons.inputDrawWeapon();
        RunUntil(() => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 5);
        // The button stays down after this method returns, so the aim lasts until the caller lets
        // go.
        Devices.Press(KeyCode.Mouse1);
        RunUntil(() => weapons.isAimingWeapons() && !weapons.currentWeaponIsMoving(), 2);
        Run(.2f);
    }

    [Theory]
    [InlineData("puts it away"), InlineData("dies"), InlineData("pauses"), InlineData("looks out of his head"), InlineData("falls")]
    public void Who_aims_sees_his_guns_reticle_and_rounds_until_he_does_something_else(string what)
    {
        Enter();
        weapons.changeCurrentWeaponByName("Rifle");
        Assert.False(IsSeen(weapons.weaponsHUD) || Reticle != null);
        DrawAndAim();
        Assert.Equal(("Rifle", true, "Rifle", "30", "90"),
            (Reticle, IsSeen(weapons.weaponsHUD), weapons.currentWeaponNameText.Text, weapons.currentWeaponAmmoText.Text, weapons.remainAmmoWeaponText.Text));
        Assert.False(IsSeen(weapons.weaponCursorRegular) || IsSeen(weapons.weaponCursorUnableToShoot));

        Devices.Press(KeyCode.Mouse0);
        Run(.25f);
        Devices.Release(KeyCode.Mouse0);
        int left = weapons.currentWeaponSystem.getWeaponClipSize();
        // Only the upper bound is checked, since the number of rounds in a quarter second depends
        // on the gun's rate.
        Assert.True(left < 30);
        Assert.Equal((left.ToString(), (float)left), (weapons.currentWeaponAmmoText.Text, weapons.ammoSlider.Value));

        // The aim is let go first and given .3 seconds to sink before the weapon is put away.
        if (what == "puts it away") Devices.Release(KeyCode.Mouse1);
        Run(.3f);
        var menus = weapons.pauseManager;
        if (what == "puts it away") weapons.inputDrawWeapon();
        if (what == "dies") applyDamage.killCharacter(weapons.SceneObject);
        if (what == "pauses") menus.pauseGame();
        if (what == "looks out of his head") weapons.playerCameraManager.inputChangeCameraView();
        if (what == "falls") weapons.ragdollManager.pushCharacter(new(0, 3, -6));
        Run(1.5f);
        // A change of view is the only case that keeps reticle and display.
        bool stays = what == "looks out of his head";
        Assert.Equal((stays ? "Rifle" : null, stays), (Reticle, IsSeen(weapons.weaponsHUD)));
        Assert.False(IsSeen(weapons.weaponCursorRegular) || IsSeen(weapons.weaponCursorUnableToShoot));
        if (what != "pauses") return;

        // The same call toggles, so this one ends the pause and the display has to return.
        menus.pauseGame();
        Run(.3f);
        Assert.True(IsSeen(weapons.weaponsHUD));
    }

    /// <summary>
    /// The reserve follows the slash, or Inf if it never runs out. With showRemainAmmoText off only
    /// the clip's 12 is told.
    /// </summary>
    [Theory]
    [InlineData(false, true, "12/48"), InlineData(true, true, "12/Inf"), InlineData(true, false, "12")]
    public void Rounds_are_told_as_they_are(bool infinite, bool besides, string told)
    {
        Carrier carrier = new(1);
        weapons = carrier.Weapons;
        (weapons.currentWeaponAmmoText, weapons.showRemainAmmoText) = (new(), besides);
        weapons.useQuickDrawWeapon = true;
        var gun = weapons.weaponsList[0].weaponSystemManager.weaponSettings;
        Run(.1f);
        gun.clipSize = 12;
        (gun.remainAmmo, gun.infiniteAmmo) = (48, infinite);
        weapons.updateWeaponHUDInfo();
        Assert.Equal(told, weapons.currentWeaponAmmoText.Text);
    }

    [Fact]
    public void The_display_of_a_gun_goes_by_itself_where_that_is_wished_and_comes_with_the_next_draw()
    {
        Carrier carrier = new(1);
        weapons = carrier.Weapons;
        weapons.weaponsHUD = new("Display") { Active = false };
        weapons.disableWeaponsHUDAfterDelayEnabled = true;
        weapons.delayToDisableWeaponsHUD = .5f;
        Add(weapons.weaponsHUD);
        Run(.1f);
        weapons.inputDrawWeapon();
        Assert.True(weapons.weaponsHUD.Active);
        // Past the delay of .5, so the display is gone although the weapon is still in hand.
        Run(.7f);
        Assert.False(weapons.weaponsHUD.Active);
        // This puts the weapon away, so that the next call is a fresh draw.
        weapons.inputDrawWeapon();
        weapons.setWeaponsHUDEnabledState(false);
        weapons.inputDrawWeapon();
        // With the display switched off, a draw still marks it as active but leaves its object
        // hidden.
        Assert.True(weapons.isWeaponsHUDActive() && !weapons.weaponsHUD.Active);
    }
}
