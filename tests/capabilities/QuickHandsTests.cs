/*
 * Measures how quickly guns are drawn, changed and fired after a key, in simulated time. The
 * constructor builds a yard with fire weapons and finds the manager. SecondsUntil steps the game
 * frame by frame until Has reports that the wanted gun is ready, and the tests compare the seconds
 * with their limits.
 */
namespace HollowHunt.Tests;

public class QuickHandsTests : SceneTest
{
    readonly playerWeaponsManager weapons;

    public QuickHandsTests()
    {
        foreach (var part in Yard.Build(new FireWeapons())) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
    }

    /// <summary>
    /// Stops after 5 seconds, so a condition that never comes true gives about 5 and breaks the
    /// limit of the caller instead of hanging.
    /// </summary>
    static float SecondsUntil(Func<bool> done)
    {
        float from = Time.Now;
        while (!done() && Time.Now < from + 5) GameLoop.Frame(1 / 60f);
        return Time.Now - from;
    }

    /// <summary>
    /// The name alone is not enough: the gun also has to be carried, with the hands in position on
    /// it.
    /// </summary>
    bool Has(Firearm gun) => weapons.isPlayerCarringWeapon() && weapons.currentWeaponName == gun.Thing.Name && weapons.checkPlayerIsNotCarringWeapons()
        && weapons.currentWeaponWithHandsInPosition();

    [Fact]
    public void A_click_with_empty_hands_draws_the_last_gun_and_the_next_one_fires_at_once()
    {
        Tap(KeyCode.Mouse0);
        float draws = SecondsUntil(() => Has(Firearms.Pistol));
        // The first click only draws and must not fire as well.
        Assert.Equal(0, weapons.currentWeaponSystem.lastAmountOfFiredProjectiles);
        Run(.5f);
        Devices.Press(KeyCode.Mouse0);
        float fires = SecondsUntil(() => weapons.currentWeaponSystem.lastAmountOfFiredProjectiles > 0);
        Devices.Release(KeyCode.Mouse0);
        // .085 leaves room for five frames of 1/60, which are .083.
        Assert.True(fires <= .085f && draws <= .6f, $"{fires} {draws}");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Guns_change_in_about_a_second_and_the_last_wish_is_kept(bool fromWithin)
    {
        if (fromWithin) Tap(KeyCode.V);
        Tap(KeyCode.Mouse0);
        RunUntil(() => Has(Firearms.Pistol), 4);
        Run(.3f);
        // Slow changes are gathered and reported together, so one failure names every gun that is
        // late.
        List<string> slow = [];
        foreach (var (key, gun) in new[] { (KeyCode.Alpha4, Firearms.Rifle), (KeyCode.Alpha3, Firearms.Shotgun), (KeyCode.Alpha2, Firearms.Revolver),
            (KeyCode.Alpha6, Firearms.Launcher), (KeyCode.Alpha1, Firearms.Pistol) })
        {
            Tap(key);
            float seconds = SecondsUntil(() => Has(gun));
            if (seconds > 1.05f) slow.Add($"{gun.Thing.Name} {seconds:0.00}");
        }
        Assert.True(slow.Count == 0, string.Join(", ", slow));

        // Three wishes within .3 seconds, each before the last change is done. Only the last may
        // win, and it must still hold a second later.
        Tap(KeyCode.Alpha4);
        Run(.2f);
        Tap(KeyCode.Alpha3);
        Run(.1f);
        Tap(KeyCode.Alpha2);
        RunUntil(() => Has(Firearms.Revolver), 3);
        Run(1);
        Assert.True(Has(Firearms.Revolver));
    }
}
