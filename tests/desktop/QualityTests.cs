/*
 * Simulates a graphics card instead of drawing. Watch works out how long a frame would take at the
 * present quality and sharpness, passes that time to GameLoop.Frame and lets Quality adapt, which
 * in turn changes the time of the next frame. Open loads a scene with or without something to
 * draw. The display rate and the frame limit are static, so they are set before a test plays.
 */
using HollowHunt.Desktop;

namespace HollowHunt.Tests;

/// <summary>Plays minutes on graphics cards of all kinds, and looks at how finely they are asked to draw.</summary>
public class QualityTests : SceneTest
{
    readonly Quality quality = new();

    public QualityTests() => GameLoop.FrameRateLimit = 60;

    /// <summary>
    /// Joining pictures is asked first, because it ranks above smooth edges whether or not those
    /// are on as well.
    /// </summary>
    PictureQuality Drawn => quality.JoinsPictures ? PictureQuality.Finest : quality.SmoothsEdges ? PictureQuality.Fine : PictureQuality.Plain;

    /// <summary>
    /// Each call adds to the build list, so the tests give every scene a name of its own.
    /// </summary>
    static void Open(string name, bool hasWorld = true)
    {
        Scenes.BuildList.Add(new(name, () => hasWorld ? [new(name) { new MeshRenderer() }] : []));
        Scenes.Load(name);
        RunFrame();
    }

    /// <param name="milliseconds">What the finest picture takes the card with all its pixels.</param>
    /// <param name="most">So many a second are all that something else lets through.</param>
    /// <returns>Every quality that was drawn, in turn.</returns>
    List<PictureQuality> Watch(float seconds, float milliseconds, float most = 1000)
    {
        // Begins with the quality found at the start, so a watch without any change returns one
        // entry.
        List<PictureQuality> seen = [Drawn];
        for (float passed = 0, took; passed < seconds; passed += took)
        {
            // The work grows with the number of pixels, the square of the sharpness: 40 ms at .7
            // become 19.6 ms.
            float work = milliseconds / 1000 * quality.Sharpness * quality.Sharpness * (Drawn switch
            {
                PictureQuality.Finest => 1,
                PictureQuality.Fine => .9f,
                _ => .5f,
            });
            int each = FramePace.Each(GameLoop.FrameRateLimit, Screen.DisplayRate);
            // A picture stands for whole pictures of the display. At 75 a second, 15 ms make 1.125
            // and cost two, but at sharpness .9 they make .91 and cost one. The .01 keeps a
            // rounding error from costing another.
            took = MathF.Max(MathF.Ceiling(work * Screen.DisplayRate - .01f), each) / Screen.DisplayRate;
            // With most at 30 no frame takes less than 33.3 ms, however little the card has to do.
            took = MathF.Max(took, 1 / most);
            // The frame comes first, so that Adapt already knows how long it took.
            GameLoop.Frame(took);
            quality.Adapt();
            if (Drawn != seen[^1]) seen.Add(Drawn);
        }
        return seen;
    }

    [Theory]
    [InlineData(8, 60, 60, PictureQuality.Finest, 1)]
    [InlineData(8, 144, 60, PictureQuality.Finest, 1)]
    [InlineData(8, 50, 60, PictureQuality.Finest, 1)]
    [InlineData(15, 75, 60, PictureQuality.Finest, .9f)]
    [InlineData(40, 100, 60, PictureQuality.Finest, .7f)]
    [InlineData(8, 30, 60, PictureQuality.Finest, 1)]
    [InlineData(30, 60, 30, PictureQuality.Finest, 1)]
    [InlineData(40, 144, 60, PictureQuality.Finest, .7f)]
    [InlineData(54, 500, 60, PictureQuality.Fine, .7f)]
    [InlineData(90, 60, 60, PictureQuality.Plain, .62f)]
    [InlineData(90, 60, 30, PictureQuality.Finest, .7f)]
    [InlineData(400, 60, 60, PictureQuality.Plain, .5f)]
    public void A_card_draws_as_finely_as_it_can_in_time(float milliseconds, int display, int limit, PictureQuality expected, float sharpness)
    {
        (Screen.DisplayRate, GameLoop.FrameRateLimit) = (display, limit);
        Open("Hunt");
        // others of the machine were busy when it began
        GameLoop.Frame(1.2f);
        quality.Adapt();
        // A slow first second, which must not decide the quality for good.
        Watch(1, 150);
        Watch(30, milliseconds);
        Assert.Equal(expected, Drawn);
        // Checked again after two and a half more minutes, to see that the quality has settled and
        // doesn't swing.
        Watch(150, milliseconds);
        Assert.Equal(expected, Drawn);
        Assert.Equal(sharpness, quality.Sharpness, .081f);
    }

    [Fact]
    public void Who_is_too_slow_in_hunts_gets_the_finest_picture_back_once_and_waits_for_nothing_in_them()
    {
        List<PictureQuality>[] hunts = new List<PictureQuality>[4];
        for (int i = 0; i < hunts.Length; i++)
        {
            // A minute and a half of light work, in which a better quality can come back before
            // the next hunt.
            Open($"Title {i}");
            Watch(90, 8);
            // Slow frames in a scene without a world, which must not use up what the title has
            // given back.
            Open($"Loading {i}", hasWorld: false);
            Watch(10, 200);
            Open($"Hunt {i}");
            // Watched for only a moment, to note the shadows and mirrors the hunt begins with.
            // They have to stay the same until it ends, even while the quality falls.
            hunts[i] = Watch(.1f, 90);
            var built = (quality.ShadowSize, quality.FloorsMirror);
            // The first entry repeats the last quality already in the list, so it is left out.
            hunts[i].AddRange(Watch(15, 90)[1..]);
            // already better, while one plays
            Assert.Equal(PictureQuality.Plain, Drawn);
            hunts[i].AddRange(Watch(180, 90)[1..]);
            Assert.Equal(built, (quality.ShadowSize, quality.FloorsMirror));
        }
        // The first two hunts begin at the finest and fall. The other two begin plain and stay so,
        // which shows that the finest is given back only once.
        PictureQuality[] falls = [PictureQuality.Finest, PictureQuality.Fine, PictureQuality.Plain], stays = [PictureQuality.Plain];
        Assert.Equal<PictureQuality[]>([falls, falls, stays, stays], hunts.Select(hunt => hunt.ToArray()));
        Assert.Equal((512, false), (quality.ShadowSize, quality.FloorsMirror));
    }

    [Fact]
    public void A_laptop_that_saves_power_draws_as_finely_as_one_that_is_plugged_in()
    {
        Open("Hunt");
        for (int i = 0; i < 2; i++)
        {
            Watch(20, 8, most: 30);
            Assert.Equal((PictureQuality.Finest, 1), (Drawn, quality.Sharpness));
            // One entry means no change in five minutes, though each frame takes twice as long as
            // a display of 60 would need.
            Assert.Single(Watch(300, 8, most: 30));
            Assert.Single(Watch(60, 8));
        }
        // here it is the card
        Watch(30, 90, most: 30);
        Assert.Equal(PictureQuality.Plain, Drawn);
    }

    [Fact]
    public void More_pixels_are_tried_ever_less_often_where_they_were_too_many_in_some_views()
    {
        Open("Village");
        int tries = 0;
        // An hour in pieces of ten seconds: twenty seconds of lighter views, then twenty of
        // heavier ones, ninety times over.
        for (int i = 0; i < 360; i++)
        {
            float before = quality.Sharpness;
            Watch(10, i % 4 < 2 ? 12 : 20);
            if (quality.Sharpness > before) tries++;
        }
        // Far fewer rises than the ninety turns to lighter views, but more than one, so trying
        // never stops after the first failure.
        Assert.InRange(tries, 2, 12);
    }

    [Fact]
    public void Nothing_gets_plainer_behind_another_window()
    {
        Open("Hunt");
        GameLoop.ChangeFocus(false);
        // Half a second for each frame would lower the quality at once if the window had the
        // focus.
        Watch(60, 500);
        GameLoop.ChangeFocus(true);
        Assert.Equal((PictureQuality.Finest, 1), (Drawn, quality.Sharpness));
    }
}
