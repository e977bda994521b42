/*
 * Starts the game as a separate process for each scene, under a virtual X screen, and holds the
 * figures it prints against limits. Run does one such start, waits until the program has ended and
 * picks five numbers out of its output with patterns. Measure calls it for the showroom, the main
 * menu, the Yard, the villages, the close fight and each map in the gazetteer. The functions given
 * to the reporting Measure only hand back numbers already read, so reporting starts nothing anew.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace HollowHunt.Bench;

/// <summary>The real program under a virtual screen, where the processor draws.</summary>
sealed class Drawing : Room
{
    /// <summary>A picture that is drawn beside the others and never changes: see Costs.</summary>
    const string Unit = "fixed pictures";
    /// <summary>
    /// Counted in fixed pictures and not in milliseconds, so one limit serves the Yard, the
    /// villages and each map.
    /// </summary>
    const double DearestPlace = 12;

    /// <summary>The dearest to draw.</summary>
    static readonly string[] four = ["--hunters", "Gaggle, Mrs Watt, Bundle, Choir"];

    /// <summary>Where people live by day, from where most of it is seen.</summary>
    static readonly (string Scene, string From)[] villages = [(VillageByDay.Name, "0.5 1.6 -23 -6 -4"), (MillByDay.Name, "-34 1.7 -23 0 0")];

    public override void Measure()
    {
        var (_, frame, bytes, _, _) = Run("Showroom");
        double first = Run(GameScenes.MainMenu).First;
        Measure("from start to the first picture", 2, "s", () => first);
        var (yard, inYard, _, costs, megabytes) = Run(Yard.Recipe.Name, "--quality", "Plain");
        Measure("the same in the Yard", 3, "s", () => yard);
        Measure("the Yard, drawn by the processor", 33, "ms", () => inYard);
        Measure("the same, however fast the machine is", DearestPlace, Unit, () => costs);
        Measure("memory of the Yard", 1200, "MB", () => megabytes);
        Measure("a corridor with three monsters at 1280 x 720, drawn by the processor", 33, "ms", () => frame);
        Measure("the same, allocated in a frame", 0, "bytes", () => bytes);

        foreach (var (village, from) in villages)
        {
            var (_, wide, _, dear, _) = Run(village, "--from", from, "--quality", "Plain");
            Measure($"{village}, with people in it", 33, "ms", () => wide);
            Measure("the same, however fast the machine is", DearestPlace, Unit, () => dear);
        }

        var (_, alone, _, without, _) = Run(CloseBy.Recipe.Name, "--quality", "Plain");
        var (_, hunted, _, with, _) = Run(CloseBy.Recipe.Name, ["--quality", "Plain", .. four]);
        // Both runs share scene and quality and differ only in the hunters, so the difference is
        // their share: 20 ms alone and 23 ms hunted gives 3.
        Measure("what four hunters close by add", 4, "ms", () => hunted - alone);
        Measure("the same, however fast the machine is", 2.5, Unit, () => with - without);
        double hunt = Run(Library.Map.Name, ["--quality", "Plain", .. four]).Megabytes;
        Measure("memory of a hunt", 700, "MB", () => hunt);

        foreach (var map in Gazetteer.Maps)
        {
            // the menu looks at a place from where most of it can be seen
            var (from, to) = map.Backdrop;
            var turn = Quaternion.Look(to - from).Angles;
            // Position first, then turn.Y before turn.X, the same five numbers as in villages. The
            // invariant culture keeps a decimal point where the system's language would write a
            // comma.
            string place = string.Create(CultureInfo.InvariantCulture, $"{from.X} {from.Y} {from.Z} {turn.Y} {turn.X}");
            var (_, wide, _, dear, _) = Run(map.Name, "--from", place, "--quality", "Plain");
            Measure($"{map.Name} from where most of it is seen", 33, "ms", () => wide);
            Measure("the same, however fast the machine is", DearestPlace, Unit, () => dear);
        }
    }

    /// <summary>
    /// The variable "game" names another build's folder to measure; without it the HollowHunt.dll
    /// beside this program is run.
    /// </summary>
    static readonly string folder = Environment.GetEnvironmentVariable("game") ?? AppContext.BaseDirectory;

    static (double First, double Frame, double Bytes, double Costs, double Megabytes) Run(string scene, params string[] more)
    {
        // The arguments go as a list, so names with spaces or commas stay whole without quoting.
        // With -a, xvfb-run looks for a free display number itself.
        using var program = Process.Start(new ProcessStartInfo("xvfb-run",
            ["-a", "-s", "-screen 0 1280x720x24", "dotnet", Path.Combine(folder, "HollowHunt.dll"), "--scene", scene, "--measure",
                // until then some of the program is still being compiled
                "--after", "8", .. more]) { RedirectStandardOutput = true });
        // Read to the end before waiting: a child whose output pipe is full would block, and both
        // would wait for ever.
        string said = program.StandardOutput.ReadToEnd();
        program.WaitForExit();

        // what was not said took for ever
        double Told(string pattern) =>
            Regex.Match(said, pattern) is { Success: true } match ? double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture) : double.PositiveInfinity;
        // Two patterns begin with "takes" and only the unit parts them: "takes 21.5 ms" fills
        // Frame, "takes 640 MB" fills Megabytes.
        return (Told(@"after ([\d.]+) s"), Told(@"takes ([\d.]+) ms"), Told(@"and (\d+) bytes"), Told(@"costs ([\d.]+) fixed"), Told(@"takes (\d+) MB"));
    }
}
