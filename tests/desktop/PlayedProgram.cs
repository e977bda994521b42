using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>The real program on a virtual screen of its own, played with real keys and a real mouse.</summary>
/// <remarks>It waits for what the program tells to be shown, so a slow machine only makes it slower.</remarks>
sealed class PlayedProgram : IDisposable
{
    /// <summary>Seconds until it is given up: many times what it takes, because a machine may do something else meanwhile.</summary>
    const int Patience = 600;

    readonly Process screen, program;
    readonly ConcurrentQueue<string> log = new();
    readonly string display;
    volatile string shown = "";

    public PlayedProgram(int width, int height, params string[] options)
    {
        screen = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-nolisten", "tcp"])
        {
            RedirectStandardOutput = true, RedirectStandardError = true
        });
        display = ":" + screen.StandardOutput.ReadLine();
        screen.BeginErrorReadLine();
        ProcessStartInfo start = new("dotnet", [Path.Combine(AppContext.BaseDirectory, "HollowHunt.dll"), "--size", $"{width}x{height}", "--tell", .. options])
        {
            RedirectStandardOutput = true, RedirectStandardError = true
        };
        start.Environment["DISPLAY"] = display;
        program = new() { StartInfo = start };
        program.OutputDataReceived += (_, line) => Note(line.Data);
        program.ErrorDataReceived += (_, line) => Note(line.Data);
        program.Start();
        program.BeginOutputReadLine();
        program.BeginErrorReadLine();
    }

    public void Dispose()
    {
        if (!program.HasExited) program.Kill(true);
        screen.Kill();
        program.WaitForExit();
        screen.WaitForExit();
        program.Dispose();
        screen.Dispose();
    }

    /// <summary>The system asks it to end, as for whoever logs out, and his terminal does, too.</summary>
    public void Terminate()
    {
        Run("sh", "-c", $"kill -TERM {program.Id}; kill -HUP {program.Id}");
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(Patience)), "it goes on");
        Assert.Equal(0, program.ExitCode);
    }

    /// <summary>Fails when the program never shows it, and tells what it showed instead.</summary>
    public void WaitFor(string what)
    {
        for (var since = Stopwatch.StartNew(); !shown.Contains(what); Thread.Sleep(50))
            Assert.True(since.Elapsed.TotalSeconds < Patience && !program.HasExited,
                $"no \"{what}\" within {Patience} seconds:\n{string.Join('\n', log.TakeLast(20))}");
    }

    public void WaitUntilGone(string what)
    {
        for (var since = Stopwatch.StartNew(); shown.Contains(what); Thread.Sleep(50))
            Assert.True(since.Elapsed.TotalSeconds < Patience && !program.HasExited, $"\"{what}\" stays");
    }

    /// <summary>Clicks a button by what is written on it, once it can be clicked.</summary>
    public void Click(string button)
    {
        string place = Regex.Escape(button) + @" at (\d+) (\d+)";
        WaitFor(button + " at ");
        // it may still be on its way
        string before = null;
        while (shown is var now && now != before && Regex.IsMatch(now, place))
        {
            before = now;
            Thread.Sleep(300);
        }
        var at = Regex.Match(before, place);
        Do("mousemove", at.Groups[1].Value, at.Groups[2].Value, "sleep", ".2", "mousedown", "1", "sleep", ".2", "mouseup", "1");
    }

    /// <summary>What the player does meanwhile falls into a single frame.</summary>
    public void InOneFrame(params string[] what)
    {
        Run("kill", "-STOP", $"{program.Id}");
        Do(what);
        Run("kill", "-CONT", $"{program.Id}");
    }

    public bool HasSaid(string line) => log.Contains(line);

    public void WaitForLine(string line)
    {
        for (var since = Stopwatch.StartNew(); !HasSaid(line); Thread.Sleep(50))
            Assert.True(since.Elapsed.TotalSeconds < 30, $"no \"{line}\":\n{string.Join('\n', log.TakeLast(20))}");
    }

    /// <summary>Where a button can be clicked that doesn't move.</summary>
    public string[] PlaceOf(string button)
    {
        WaitFor(button + " at ");
        return [.. Regex.Match(shown, Regex.Escape(button) + @" at (\d+) (\d+)").Groups.Values.Skip(1).Select(number => number.Value)];
    }

    public string FirstButton() => Regex.Match(shown, @"([^,:]+) at \d+ \d+").Groups[1].Value.Trim();

    /// <summary>Without a window manager nobody else gives the window the keyboard.</summary>
    public void Focus() => Do("search", "--sync", "--name", "Hollow Hunt", "windowfocus", "--sync");

    public void Press(string key, float seconds = .2f) => Do("keydown", key, "sleep", seconds.ToString(CultureInfo.InvariantCulture), "keyup", key);

    public void MoveMouse(int x, int y) => Do("mousemove_relative", "--", $"{x}", $"{y}");

    /// <summary>What is on the screen now.</summary>
    public Picture Look()
    {
        string file = Path.Combine(UserFolders.Data, "screen.png");
        Run("import", "-window", "root", "-depth", "8", "-define", "png:color-type=6", file);
        return Picture.FromPng(File.ReadAllBytes(file));
    }

    void Do(params string[] what) => Run("xdotool", what);

    void Run(string tool, params string[] what)
    {
        ProcessStartInfo start = new(tool, what);
        start.Environment["DISPLAY"] = display;
        using var process = Process.Start(start);
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, $"{tool} {string.Join(' ', what)} ended with {process.ExitCode}");
    }

    void Note(string line)
    {
        if (line is null) return;

        log.Enqueue(line);
        if (line.IndexOf("Shows ") is var at and >= 0) shown = line[at..];
    }
}
