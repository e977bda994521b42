/*
 * Plays scripts of steps in two ways. Some tests run them inside the test process, through the
 * inherited Play or through Hands itself, one frame at a time. Others call Start, which writes the
 * script to a file and launches the real program on a virtual screen, and then End, which reads
 * what it told, waits for it and checks its exit code. Each Start needs its End, because that is
 * where the process is disposed.
 */
using System.Diagnostics;

namespace HollowHunt.Tests;

/// <summary>Steps in a file play the game, with a window and without.</summary>
public class HandsTests : SceneTest
{
    /// <summary>
    /// The lines "# look" do nothing as they stand, but a test replaces them with steps that take
    /// pictures. They must stay exactly as written, or both runs would be the same and the
    /// comparison would prove nothing.
    /// </summary>
    const string IntoHunt = """
        wait 3
        key Space        # ends the trailer
        wait 8
        click "No diary"
        wait 1
        key Space
        wait 12
        click "Continue"
        wait 8
        tell
        click 283 352
        click "Continue"
        click "Begin"
        # look
        key W 3
        mouse 400 0
        down LeftShift
        key W 20
        # look
        wait 30
        tell
        """;

    [Fact]
    public void A_hunt_goes_the_same_way_from_the_title_on_whether_somebody_looks_or_not()
    {
        string folder = Path.Combine(UserFolders.Data, "hands");
        Directory.CreateDirectory(folder);
        // Both programs run at once in one folder, so their scripts need different names.
        var unseen = Start(folder, "unseen.txt", IntoHunt);
        var seen = Start(folder, "seen.txt", IntoHunt.Replace("# look", "view own\npicture own\nview side 3\nrow beside 2 0"));

        // The second program goes on meanwhile, and what it tells waits in its pipe until its own
        // End reads it.
        string told = End(unseen, 0);
        Assert.Contains("place ", told);
        Assert.Equal(told, End(seen, 0));
        var beside = Picture.FromPng(File.ReadAllBytes(Path.Combine(folder, "beside.png")));
        Assert.Equal((964, 360), (beside.Width, beside.Height));
        Assert.True(File.Exists(Path.Combine(folder, "own.png")));
    }

    [Fact]
    public void Steps_play_a_scene_without_a_window()
    {
        // Load goes by name, so the recipe is listed first, and a frame runs before the steps are
        // played.
        Scenes.BuildList.Add(TestTrack.Recipe);
        Scenes.Load("Test Track");
        RunFrame();
        var told = Play("""
            at 0 0 20 0      # on the straight
            wait .5
            key W 2
            tell
            wait 1
            row steps 3 .1   # nobody takes pictures here, but time passes
            at 3.5 0 -9 0
            wait .5
            tell
            """);
        // Field 0 is the word "place", so field 3 is its third number. The step "at" set that to
        // 20, and two seconds of W have to bring it on by 4 to 12.
        var walked = told[0].Split(' ');
        Assert.InRange(float.Parse(walked[3]), 24, 32);
        Assert.InRange(float.Parse(walked[5]), 2, 5);
        Assert.Contains("health 100 state \"Walk\"", told[0]);
        Assert.StartsWith("place 3.50 ", told[1]);

        // somebody has moved the keys
        Scenes.Find<inputManager>().multiAxesList[0].axes.Find(action => action.Name == KeyNames.Forward).key = Controls.FreeKeys().First();
        // Nothing is asserted here: it is enough that Play comes back without throwing, though
        // Forward has been given another key.
        Play("walk 3.5 -4");
    }

    [Fact]
    public void A_recording_goes_on_while_further_steps_are_typed()
    {
        // The name goes without its ending, which the recording adds. It stands in quotes in the
        // script, so a space in the path does no harm.
        string name = Path.Combine(UserFolders.Data, "heard");
        Hands hands = new($"hear \"{name}\"\nwait 1");
        // The first round plays the second given to the constructor, the next two play what was
        // read after it. The last Read is never played, so three seconds are heard.
        for (int i = 0; i < 3; i++)
        {
            while (hands.GoOn()) RunFrame();
            hands.Read("wait 1");
        }
        // two channels of 16 bits
        Assert.InRange(new FileInfo(name + ".wav").Length / (Sound.Rate * 4f), 2.9f, 3.1f);
    }

    [Theory]
    [InlineData("jump", "Line 2, jump: there is no such step")]
    [InlineData("key Windows", "Line 2, key Windows: there is no \"Windows\"")]
    [InlineData("key 300", "there is no \"300\"")]
    [InlineData("pad Z", "there is no \"Z\", only A, B, X")]
    [InlineData("wait soon", "soon is no number")]
    [InlineData("wait -1", "backwards")]
    [InlineData("at 3 0", "a number is missing")]
    [InlineData("wheel 1 2", "more than this step understands")]
    public void A_step_that_nobody_understands_is_named_before_anything_begins(string step, string complaint)
    {
        // The first line is a good one, so the complaint has to count to 2. The constructor alone
        // throws, before any frame has run.
        var error = Assert.Throws<HandsException>(() => new Hands($"wait 1\n{step}\n"));
        Assert.Contains(complaint, error.Message);
    }

    [Fact]
    public void A_button_that_never_shows_ends_the_program_with_an_error()
    {
        Add(new SceneObject("Board")
        {
            new Canvas(),
            new SceneObject("Leave")
            {
                Pane.At(Align.Center, 200, 60), new Image(), new Button(), new SceneObject("Text") { Pane.Fill(), new Label { Text = "Leave" } }
            }
        });
        // Of the three steps only "tell" adds a line. With no player there, it lists the button
        // and the point where it can be clicked.
        Assert.Equal(["nobody to play in \"\" click \"Leave\" 640 359"], Play("wait .1\ntell\nclick \"Leave\""));
        Assert.Contains("Line 1, click \"Stay\": there is no \"Stay\", only \"Leave\"", Assert.Throws<HandsException>(() => Play("click \"Stay\"")).Message);

        string folder = UserFolders.Data;
        // The complaint goes to the error stream and nothing to the output, although the first
        // line could have been played.
        Assert.Equal("", End(Start(folder, "wrong.txt", "key W\ncrawl 3"), 1, "Line 2, crawl 3"));
    }

    /// <summary>
    /// The script is passed by its bare name, so the working directory has to be the folder it was
    /// written to. The option -a looks for a free display number, which lets two programs run side
    /// by side.
    /// </summary>
    static Process Start(string folder, string name, string steps)
    {
        File.WriteAllText(Path.Combine(folder, name), steps);
        ProcessStartInfo start = new("xvfb-run", ["-a", "dotnet", Path.Combine(AppContext.BaseDirectory, "HollowHunt.dll"), "--hands", name])
        {
            WorkingDirectory = folder, RedirectStandardOutput = true, RedirectStandardError = true,
        };
        // each begins as a new player
        start.Environment.Remove("HOLLOW_HUNT_DATA");
        return Process.Start(start);
    }

    /// <summary>
    /// Gives back all that the program wrote to its output. When the exit code or the complaint is
    /// wrong, the failure shows both streams.
    /// </summary>
    static string End(Process program, int code, string complaint = "")
    {
        using (program)
        {
            // The error stream is read in the background while the output is read to its end. One
            // after the other, a full pipe could stop the program and leave both sides waiting.
            var complained = program.StandardError.ReadToEndAsync();
            string told = program.StandardOutput.ReadToEnd();
            program.WaitForExit();
            Assert.True(program.ExitCode == code && complained.Result.Contains(complaint), $"it ended with {program.ExitCode}:\n{told}\n{complained.Result}");
            return told;
        }
    }
}
