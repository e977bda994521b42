/*
 * Runs LogFile on a real folder while the console is replaced, since logged lines go to both. Each
 * test keeps Console.Out and Console.Error, sets its own writers before it creates the LogFile,
 * and puts the old ones back after disposing it. The cases are a log that outgrows its limit, a
 * console that throws and a disk that is full.
 */
namespace HollowHunt.Tests;

public class LogFileTests
{
    [Fact]
    public void A_log_that_never_ends_stays_small_and_keeps_what_was_said_last()
    {
        string At(string name) => Path.Combine(UserFolders.Data, name);
        var console = (Console.Out, Console.Error);
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        using (new LogFile())
        {
            // About 6 million bytes, while the two files together may hold some 4.4 million, so
            // the oldest lines have to go.
            for (int i = 0; i < 6000; i++) Log.Info($"{i} {new string('x', 1000)}");
            for (int i = 0; i < 100; i++) Log.Error("lamp: the same fault");
            Log.Warning("the end");
        }
        Console.SetOut(console.Out);
        Console.SetError(console.Error);

        Assert.Equal(["log.old.txt", "log.txt"], Directory.GetFiles(UserFolders.Data).Select(Path.GetFileName).Order());
        Assert.All(["log.old.txt", "log.txt"], name => Assert.InRange(new FileInfo(At(name)).Length, 1, 2.1 * (1 << 20)));
        string[] lines = File.ReadAllLines(At("log.txt"));
        // The first of the 100 equal errors is written at once; the other 99 become a single line,
        // which comes before the next different message.
        Assert.EndsWith("Error   lamp: the same fault", lines[^3]);
        Assert.Contains("99 times more", lines[^2]);
        Assert.EndsWith("Warning the end", lines[^1]);
    }

    [Fact]
    public void A_terminal_that_was_closed_keeps_nothing_from_the_log()
    {
        var console = (Console.Out, Console.Error);
        Console.SetOut(new ClosedTerminal());
        Console.SetError(Console.Out);
        using (new LogFile())
        {
            Log.Info("saved");
            Log.Error("a fault");
        }
        Console.SetOut(console.Out);
        Console.SetError(console.Error);
        // The first 28 characters of a line stand before the message and are cut off for the
        // comparison.
        Assert.Equal(["saved", "a fault"], File.ReadLines(Path.Combine(UserFolders.Data, "log.txt")).Select(line => line[28..]));
    }

    [Fact]
    public void A_full_disk_neither_ends_the_program_nor_is_told_as_its_crash()
    {
        if (!File.Exists("/dev/full")) return;

        // Writes to /dev/full fail for lack of space. Where that device doesn't exist, the test
        // ends early.
        File.CreateSymbolicLink(Path.Combine(UserFolders.Data, "log.txt"), "/dev/full");
        StringWriter shown = new();
        var console = (Console.Out, Console.Error);
        Console.SetOut(shown);
        Console.SetError(shown);
        using (new LogFile())
        {
            Log.Info("saved");
            Log.Info("gone home");
        }
        Console.SetOut(console.Out);
        Console.SetError(console.Error);
        // Each message must be shown exactly once, and only lines that begin with "Could not
        // write" may come on top.
        Assert.Equal(["saved", "gone home"], shown.ToString().Split('\n').Where(line => line.Length > 0 && !line.StartsWith("Could not write")));
    }

    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string text) => throw new IOException("Input/output error");
    }
}
