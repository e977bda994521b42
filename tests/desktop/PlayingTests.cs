/*
 * Plays the program through PlayedProgram, which sends real input and follows what the program
 * says it shows. The tests wait for a text before they act on it, so they don't depend on the
 * speed of the machine. One goes through a whole hunt, one squeezes input into single frames, and
 * one runs two programs at once. The helpers at the end reduce screenshots to one number, to tell
 * a picture from a blank and one view from another.
 */
namespace HollowHunt.Tests;

/// <summary>Plays the real program in a real window, from the title into the second draw.</summary>
public class PlayingTests : SceneTest
{
    [Fact]
    public void A_run_can_be_played_with_keyboard_and_mouse()
    {
        // Written before the program starts, so that it is there from the beginning.
        Files.WriteText(RemoteSettings.File, """{ "hien_qc": false }""");
        using PlayedProgram game = new(640, 360, "--quality", "Plain", "--wander", "3");
        game.WaitFor("No diary at");
        game.Focus();
        game.Click("No diary");
        // The space is meant for what follows the title, so the title has to be gone first.
        game.WaitUntilGone("No diary at");
        game.Press("space");
        game.WaitFor("PopupFindRoom");

        game.WaitFor("PopupRandomMonster");
        game.Click("Continue");
        game.WaitFor("PopupRandomMap");
        game.WaitFor("Continue at");
        // The draw differs from run to run, so the map is read off the first button. Buttons carry
        // titles but scenes are told by name, and Single fails unless exactly one map has the
        // title.
        string title = game.FirstButton(), map = Gazetteer.Maps.Single(map => map.Title == title).Name;
        game.Click(title);
        game.Click("Continue");

        game.WaitFor($"Shows {map} hunt through the eyes of Player");
        game.Click("Begin");
        game.WaitFor("Shows " + map);
        var before = game.Look();
        // some places are very dark
        Assert.InRange(Brightness(before), .004f, .9f);
        game.MoveMouse(150, 0);
        game.Press("w", 1);
        Assert.True(Difference(before, game.Look()) > .01f, "the player looks around and walks");

        game.WaitFor("'s parts: "); // those of the killer
        var face = game.Look();
        Assert.InRange(Brightness(face), .02f, .9f);
        // Nothing is pressed from the killer's face until the win: the hunt has to get there by
        // itself.
        game.WaitFor("PopupCountDownRevive");
        game.WaitFor("PopupWin");
        game.Click("Next");
        game.WaitFor("Shows MainMenu");
        game.WaitFor("PopupRandomMonster");
        // Read at the very end, so an error at any point of the run counts.
        Assert.DoesNotContain(Files.ReadText(Path.Combine(UserFolders.Data, "log.txt")).Split('\n'), line => line.Contains(" Error "));
    }

    [Fact]
    public void What_is_over_before_the_next_frame_counts_once_and_where_it_was_done()
    {
        using PlayedProgram game = new(640, 360, "--quality", "Plain", "--scene", "Samples");
        // The pointer ends far from the button, so a click taken at its last position would miss.
        string[] there = game.PlaceOf("Continue"), away = ["mousemove", "630", "350"];
        game.Focus();
        game.InOneFrame(["mousemove", .. there, "click", "1", .. away]);
        game.WaitForLine("Press 1");
        game.InOneFrame(["mousemove", .. there, "mousedown", "1"]);
        // The release completes the second press and the click makes the third, both before the
        // pointer leaves.
        game.InOneFrame(["mouseup", "1", "click", "1", .. away]);
        game.WaitForLine("Press 3");

        // confirms what was clicked last
        game.InOneFrame("keydown", "Return");
        game.WaitForLine("Press 4");
        // The key was still down from the step before. It is let go, tapped for the fifth press
        // and put down again for the sixth.
        game.InOneFrame("keyup", "Return", "key", "Return", "keydown", "Return");
        game.WaitForLine("Press 6");
        // Tab presses nothing, but gives a surplus seventh press time to be told.
        game.Press("Tab");
        Assert.False(game.HasSaid("Press 7"));
    }

    [Fact]
    public void Whoever_started_the_game_twice_and_logs_the_first_one_out_goes_on_with_his_life_in_the_second()
    {
        using PlayedProgram first = new(640, 360, "--quality", "Plain", "--scene", VillageByDay.Name);
        // The first has to be up before the second starts, or the second would not find the game
        // open already.
        first.WaitFor("Shows " + VillageByDay.Name);
        using PlayedProgram second = new(640, 360, "--quality", "Plain");
        second.WaitFor("Shows " + OpenAlready.Recipe.Name);
        // Returns only once the first has ended with code 0, so whatever it saves on its way out
        // is there before the second goes on.
        first.Terminate();
        second.Click("No diary");
        second.Click("F5");
        second.WaitFor("Shows " + VillageByDay.Name);
    }

    static float Brightness(Picture picture) => Average(picture, (x, y) => Light(picture, x, y));
    static float Difference(Picture a, Picture b) => Average(a, (x, y) => MathF.Abs(Light(a, x, y) - Light(b, x, y)));
    static float Light(Picture picture, int x, int y) => picture[x, y] is var color ? (color.R + color.G + color.B) / 3 : 0;

    /// <summary>
    /// Takes every fourth pixel of every fourth row: 14,400 samples of a picture of 640 by 360.
    /// Difference reads both pictures at the same points, so the second must be at least as large
    /// as the first.
    /// </summary>
    static float Average(Picture picture, Func<int, int, float> of)
    {
        float sum = 0;
        int count = 0;
        for (int y = 0; y < picture.Height; y += 4)
            for (int x = 0; x < picture.Width; x += 4, count++) sum += of(x, y);
        return sum / count;
    }
}
