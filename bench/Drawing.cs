using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace HollowHunt.Bench;

/// <summary>The real program under a virtual screen, where the processor draws.</summary>
sealed partial class Drawing : Room
{
    public override void Measure()
    {
        double milliseconds = double.PositiveInfinity, bytes = double.PositiveInfinity;
        using var program = Process.Start(new ProcessStartInfo("xvfb-run",
            ["-a", "-s", "-screen 0 1280x720x24", "dotnet", Path.Combine(AppContext.BaseDirectory, "HollowHunt.dll"), "--scene", "Showroom", "--measure", "--after", "3"]) { RedirectStandardOutput = true });
        if (Said().Match(program.StandardOutput.ReadToEnd()) is { Success: true } said)
            (milliseconds, bytes) = (double.Parse(said.Groups[1].Value, CultureInfo.InvariantCulture), double.Parse(said.Groups[2].Value));
        program.WaitForExit();

        Measure("a corridor with three monsters at 1280 x 720, drawn by the processor", 33, "ms", () => milliseconds);
        Measure("the same, allocated in a frame", 0, "bytes", () => bytes);
    }

    [GeneratedRegex(@"takes ([\d.]+) ms and (\d+) bytes")]
    private static partial Regex Said();
}
