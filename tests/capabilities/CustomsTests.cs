/*
 * Plays the "Customs" corner: weapons behind bars, the scanner with its suitcases, and the till.
 * The constructor loads the scene before each test, and Stand places the player by coordinates of
 * the corner, so the tests hold wherever the corner lies in the world.
 */
namespace HollowHunt.Tests;

public class CustomsTests : SceneTest
{
    static Transform Corner => Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit.Name == "Customs").Transform;
    static playerController Who => Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();

    public CustomsTests()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load("Customs");
        Run(1);
    }

    /// <summary>Stands there, and looks at something.</summary>
    static void Stand(Vector3 at, Vector3 looks)
    {
        // Written with the invariant culture because the script expects a point in its numbers; a
        // comma, as in "1,9", would break it.
        var (place, seen) = (Corner.ToWorldPoint(at), Corner.ToWorldPoint(looks));
        Play(FormattableString.Invariant($"at {place.X} {place.Y} {place.Z} 0\nlook {seen.X} {seen.Y} {seen.Z}\nwait .4"));
    }

    [Fact]
    public void Behind_the_bars_weapons_stay_away_until_one_is_out_again()
    {
        bool IsArmed() => Who.isPlayerUsingWeapons();
        Tap(KeyCode.Tab);
        Run(1.2f);
        Stand(new(0, 0, 7.5f), new(0, 1, 9));
        Run(1);
        Assert.True(IsArmed());
        // Whoever comes in armed stays armed until he puts the weapon away himself. From then on
        // none of the keys below may bring one out.
        Tap(KeyCode.Tab);
        Run(2.5f);
        Assert.False(IsArmed());
        foreach (var key in (KeyCode[])[KeyCode.Tab, KeyCode.Alpha1, KeyCode.Mouse0, KeyCode.RightBracket])
        {
            Tap(key);
            Run(1);
            Assert.False(IsArmed(), $"{key}");
        }
        Stand(new(0, 0, -2), new(0, 1, 5));
        Tap(KeyCode.Tab);
        Run(1);
        Assert.True(IsArmed());
    }

    [Fact]
    public void Rays_show_what_a_case_holds_and_whoever_opens_the_wrong_one_has_two_seconds_to_run()
    {
        var cases = Scenes.FindAll<Suitcase>();
        var screen = Scenes.Find<simpleScannerSystem>();
        Stand(new(1.9f, 0, 2.4f), new(1.9f, 1.1f, 3.6f));
        Tap(KeyCode.E);
        // A shift of 1 leaves a single bit, so the screen shows that one layer and nothing else.
        Assert.Equal((true, 1 << GameLayers.Examined), (screen.cameraActive, screen.mainCamera.LayerMask));

        var opened = cases[0];
        // Fills the case again until it holds a grenade, at most 40 times.
        for (int i = 0; i < 40 && opened.Holds != Grenade.Thing; i++) opened.Fill();
        var before = Corner.ToLocalPoint(opened.Transform.Position);
        Stand(before with { Y = 0, Z = before.Z - .9f }, before);
        Tap(KeyCode.E);
        Run(1.5f);
        // After 1.5 seconds he is unhurt; after 3, still standing there, he has lost at least 30.
        Assert.Equal(100, Who.Get<health>().healthAmount);
        Run(1.5f);
        Assert.InRange(Who.Get<health>().healthAmount, 0, 70);
    }

    [Fact]
    public void Whoever_presses_twice_at_the_till_pays_once()
    {
        var purse = Who.Get<playerComponentsManager>().mainCurrencySystem;
        purse.increaseTotalMoneyAmount(12);
        Stand(new(.2f, 0, 8.7f), new(1.45f, 1.25f, 8.4f));
        Tap(KeyCode.E);
        Run(.3f);
        Tap(KeyCode.E);
        Run(1);
        // From 12, one payment of 5 leaves 7; a second would leave 2.
        Assert.Equal(7, purse.getCurrentMoneyAmount());
    }
}
