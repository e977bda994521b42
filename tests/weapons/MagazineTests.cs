/*
 * Checks how rounds move between the magazine (clipSize) and the reserve (remainAmmo). The tests
 * make a Range, set up its gun through the callback or afterwards, do something with the weapon
 * and compare what is left. Where a test sets neither count, the expected results rest on 10
 * loaded and 50 in reserve at the start.
 */
namespace HollowHunt.Tests;

public class MagazineTests : SceneTest
{
    static (int, int) Rounds(Range range) => (range.Settings.clipSize, range.Settings.remainAmmo);

    /// <summary>
    /// There is room for 30 plus the extra. From 12 and 100 a reload takes 18 and leaves 82; if the
    /// rest is thrown away it takes 30 and leaves 70; with 5 extra it takes 23 and leaves 77.
    /// </summary>
    [Theory]
    // in the magazine and besides; extra room; what a reload leaves
    [InlineData(12, 100, 0, false, false, 30, 82)]
    [InlineData(12, 100, 0, true, false, 30, 70)]
    [InlineData(0, 10, 0, false, false, 10, 0)]
    [InlineData(12, 0, 0, false, false, 12, 0)]
    [InlineData(12, 100, 5, false, false, 35, 77)]
    [InlineData(12, 100, 0, false, true, 30, 100)]
    public void A_reload_moves_rounds_and_makes_none(int loaded, int besides, int extra, bool losesRest, bool infinite, int loadedThen, int besidesThen)
    {
        Range range = new(gun =>
        {
            (gun.ammoPerClip, gun.removePreviousAmmoOnClip) = (30, losesRest);
            gun.infiniteAmmo = infinite;
        });
        range.Manager.magazineExtraSizeStat = extra;
        (range.Settings.clipSize, range.Settings.remainAmmo) = (loaded, besides);
        range.Weapon.manualReload();
        Run(.5f);
        // Nothing may be booked yet at .5 s, but the whole reload must be over by 1.2 s.
        Assert.Equal((loaded, besides), Rounds(range));
        Run(.7f);
        Assert.Equal((loadedThen, besidesThen), Rounds(range));
        Assert.False(range.Weapon.reloading);
    }

    [Fact]
    public void An_empty_weapon_reloads_as_soon_as_it_is_aimed_and_not_while_it_is_carried()
    {
        Range range = new(gun => gun.ammoPerClip = 10);
        // Lowered before it is emptied, since an aimed weapon with no rounds begins to reload by
        // itself.
        range.Weapon.setWeaponAimState(false, false);
        range.Settings.clipSize = 0;
        Run(2);
        Assert.Equal(0, range.Settings.clipSize);
        range.Weapon.setWeaponAimState(true, false);
        Run(1.5f);
        Assert.Equal((10, 40), Rounds(range));
    }

    [Fact]
    public void A_shotgun_is_loaded_shell_by_shell_until_none_is_left()
    {
        Range range = new(gun =>
        {
            (gun.ammoPerClip, gun.clipSize) = (5, 0);
            gun.remainAmmo = 3;
        });
        for (int i = 0; i < 8; i++) range.Weapon.reloadSingleProjectile();
        Assert.Equal((3, 0), Rounds(range));
        range.Weapon.getAmmo(20);
        for (int i = 0; i < 8; i++) range.Weapon.reloadSingleProjectile();
        // Two of these eight calls find room, 5 - 3, so 18 of the 20 new shells stay in reserve.
        Assert.Equal((5, 18), Rounds(range));
    }

    [Fact]
    public void Whoever_hides_a_weapon_amid_its_reload_can_still_fire_it_later()
    {
        Range range = new(gun => gun.ammoPerClip = 20);
        range.Weapon.manualReload();
        Run(.2f);
        range.Weapon.SceneObject.Active = false;
        Run(.1f);
        range.Weapon.SceneObject.Active = true;
        range.Press();
        // The hidden reload has neither filled the magazine nor blocked the trigger: 10 less this
        // one shot.
        Assert.Equal(9, range.Settings.clipSize);
        range.Weapon.manualReload();
        // Cutting a reload short completes it at once: 20 - 9 = 11 rounds come out of the 50,
        // though no time has passed.
        range.Weapon.cancelReloadIfActive();
        Assert.Equal((20, 39), Rounds(range));
    }

    [Fact]
    public void A_larger_magazine_gives_back_what_no_longer_fits()
    {
        Range range = new(gun => gun.ammoPerClip = 30);
        range.Weapon.setMagazineSize(45);
        range.Settings.clipSize = 40;
        range.Weapon.setOriginalMagazineSize();
        // Of the 40 loaded 30 fit, so 10 go back to the 50.
        Assert.Equal((30, 60, 30), (range.Settings.clipSize, range.Settings.remainAmmo, range.Settings.ammoPerClip));
    }

    [Fact]
    public void Who_has_no_other_magazine_keeps_the_one_that_is_in()
    {
        Range range = new(gun =>
        {
            gun.ammoPerClip = 20;
            gun.remainAmmo = 0;
            gun.removePreviousAmmoOnClip = true;
        });
        range.Weapon.setIgnoreReloadAnimationAndDelayActiveState(true);
        range.Weapon.manualReload();
        // removePreviousAmmoOnClip would cost him the 10 he has, so with no reserve the reload
        // must leave them in.
        Assert.Equal((10, 0), Rounds(range));
    }

    [Fact]
    public void A_weapon_out_of_an_inventory_has_the_rounds_that_were_left_in_it()
    {
        Range range = new(gun => (gun.ammoPerClip, gun.startWithEmptyClip) = (10, true));
        range.Manager.magazineExtraSizeStat = 5;
        range.Weapon.setInitialProjectilesInMagazine(7);
        // The second call must set the same count again, giving neither 14 nor 7 plus the extra 5.
        range.Weapon.setInitialProjectilesInMagazine(7);
        Assert.Equal(7, range.Settings.clipSize);
    }

    [Fact]
    public void Who_fires_dry_hears_a_click_and_no_shot()
    {
        Range range = new(gun => (gun.clipSize, gun.remainAmmo) = (0, 0));
        range.Weapon.outOfAmmoAudioElement.clip = new("click", new float[480]);
        int before = Mixer.VoiceCount;
        range.Press();
        range.Press();
        // Two presses without letting go add one voice, and no projectile leaves.
        Assert.Equal((1, 0), (Mixer.VoiceCount - before, range.Weapon.lastAmountOfFiredProjectiles));
    }
}
