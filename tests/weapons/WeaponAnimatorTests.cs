/*
 * Checks which clip a weapon's animator plays for shots, walking and reloading, and how a reload
 * by single rounds moves ammunition into the clip. Make joins a range's weapon, the animator and a
 * clip player, and the tests set states on the animator and read the clips and the ammunition.
 */
namespace HollowHunt.Tests;

public class WeaponAnimatorTests : SceneTest
{
    static (Range, weaponAnimatorSystem, ClipPlayer) Make(int loaded, int besides)
    {
        Range range = new(gun =>
        {
            (gun.ammoPerClip, gun.clipSize) = (6, loaded);
            gun.remainAmmo = besides;
        });
        ClipPlayer clips = new();
        foreach (string name in (string[])["Idle", "Walk", "No Ammo", "Aim In", "Shoot", "Aim Shoot", "Shoot Last Projectile", "Reload With Ammo",
            "Reload Without Ammo", "Reload Close"])
            clips.Clips.Add(new(name, 10));
        weaponAnimatorSystem animator = new() { mainIKWeaponSystem = range.Weapon.IKWeaponManager, weaponAnimator = clips };
        range.Weapon.SceneObject.Add(animator);
        range.Weapon.SceneObject.Add(clips);
        RunFrame();
        return (range, animator, clips);
    }

    /// <summary>
    /// One round loaded and none besides makes the shot the last. Five in reserve are enough for
    /// the ordinary shot and idle.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false, "Shoot Last Projectile", "No Ammo")]
    [InlineData(1, 5, false, "Shoot", "Idle")]
    [InlineData(6, 0, true, "Aim Shoot", "Aim Shoot")]
    public void A_shot_shows_what_is_left_and_ends_as_it_began(int loaded, int besides, bool aimed, string shot, string after)
    {
        var (_, animator, clips) = Make(loaded, besides);
        animator.checkIfNoAmmoRemain = true;
        if (aimed) animator.setAimState(true);
        animator.setShootState(true);
        // Walking is asked for during the shot and must not replace its clip.
        animator.setWalkState(true);
        Assert.True(clips.IsPlaying(shot));
        Run(.12f);
        Assert.True(clips.IsPlaying(after));
    }

    [Fact]
    public void Round_by_round_it_loads_what_there_is_in_silence_and_can_be_broken_off()
    {
        var (range, animator, clips) = Make(2, 3);
        animator.reloadProjectilesOneByOne = animator.pauseRegularReloadSound = true;
        animator.reloadWithAmmoDuration = 1;
        animator.setReloadState(true);
        Assert.Equal((4, true), (range.Settings.reloadTimeFirstPerson, range.Weapon.playSoundPaused));
        Run(2.6f);
        // One round a second: after 2.6 seconds two are in, and 2 + 2 is 4.
        Assert.Equal(4, range.Settings.clipSize);
        // Breaks off the reload, so the third round stays out and the sound is given back.
        animator.setWeaponInFirstPersonStateActiveState(false);
        Run(3);
        Assert.Equal((4, false), (range.Settings.clipSize, range.Weapon.playSoundPaused));

        animator.setReloadState(true);
        // Broken off before any time passes, so no round goes in and walking shows.
        animator.setReloadState(false);
        animator.setWalkState(true);
        Run(2.2f);
        Assert.Equal(4, range.Settings.clipSize);
        Assert.True(clips.IsPlaying("Walk"));

        animator.setReloadState(true);
        Run(2.2f);
        // Only one round was left, so the clip ends at 5 of 6.
        Assert.Equal((5, 0), (range.Settings.clipSize, range.Settings.remainAmmo));
        Assert.True(clips.IsPlaying("Idle"));
    }
}
