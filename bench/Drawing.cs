using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace HollowHunt.Bench;

/// <summary>The real program under a virtual screen, where the processor draws.</summary>
sealed class Drawing : Room
{
    public override void Measure()
    {
        using var program = Process.Start(new ProcessStartInfo("xvfb-run",
            ["-a", "-s", "-screen 0 1280x720x24", "dotnet", Path.Combine(AppContext.BaseDirectory, "HollowHunt.dll"), "--scene", "Showroom", "--measure", "--after", "3"]) { RedirectStandardOutput = true });
        string said = program.StandardOutput.ReadToEnd();
        program.WaitForExit();

        // what was not said took for ever
        double Told(string pattern) => Regex.Match(said, pattern) is { Success: true } match ? double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture) : double.PositiveInfinity;
        double first = Told(@"after ([\d.]+) s"), frame = Told(@"takes ([\d.]+) ms"), bytes = Told(@"and (\d+) bytes");
        Measure("from start to the first picture", 2, "s", () => first);
        Measure("a corridor with three monsters at 1280 x 720, drawn by the processor", 33, "ms", () => frame);
        Measure("the same, allocated in a frame", 0, "bytes", () => bytes);
    }
}
