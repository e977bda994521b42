using System.Globalization;

namespace HollowHunt.Desktop;

/// <summary>What can be asked for on the command line; for pictures, tests and figures.</summary>
/// <remarks>
/// --scene NAME begins there; --size 1280x720 opens the window in that size; --quality Finest draws as finely;
/// --card draws as for a graphics card, also where there is none, which then takes far longer;
/// --picture FILE saves what it shows and ends the program;
/// --from "x y z yaw pitch, ..." takes it from there, and from several places into as many numbered files; "-" leaves the eyes where the scene has them;
/// --every SECONDS takes them so far apart, however long drawing takes: to see how something moves.
/// --measure tells how long frames take and ends it. Both come --after so many SECONDS of the scene.
/// --moves lets the eyes turn and walk to and fro meanwhile, the same way in each run.
/// --tell writes to the log what is shown and where its buttons are; --wander SECONDS is how long hunters wander before they hunt.
/// --hunters "Porter, Pip" sends these into the hunt that --scene names; without it nobody comes there.
/// --shortcuts gives the keys back that only builders need: S shakes a trailer's camera.
/// --keys lists those that are free for a new ability, and opens nothing.
/// --sculpt SECONDS puts bodies and things into the cache folder for so long, and opens nothing.
/// --rehearse SECONDS has a hidden window show the first pictures of scenes for so long, and puts what they take into the cache folder.
/// --hands FILE plays the steps in it (see <see cref="HollowHunt.Hands"/>) as fast as the machine can, in a game that
/// nobody has played before; with --live in real time, to be watched and heard.
/// </remarks>
sealed record Options(
    string Scene, int Width, int Height, bool IsSizeGiven, PictureQuality Quality, string Picture, bool Measures, float After, float[][] From, float Every,
    bool Tells, float? Wander, string[] Hunters, string Hands, bool Live, bool HasShortcuts, bool Moves, float Rehearses, bool HasCard)
{
    /// <summary>Whoever asks for a size, a scene or a picture wants a window.</summary>
    public bool StaysWindow => IsSizeGiven || Scene != null || Picture != null;

    public static Options Of(string[] arguments)
    {
        string Value(string name) => Array.IndexOf(arguments, name) is var at and >= 0 && at + 1 < arguments.Length ? arguments[at + 1] : null;

        string[] size = Value("--size")?.Split('x') ?? [];
        int width = 0, height = 0;
        bool isSize = size.Length == 2 && int.TryParse(size[0], out width) && int.TryParse(size[1], out height) && width > 0 && height > 0;
        Enum.TryParse(Value("--quality"), true, out PictureQuality quality);
        float after = float.TryParse(Value("--after"), CultureInfo.InvariantCulture, out float seconds) ? seconds : 1;
        float every = float.TryParse(Value("--every"), CultureInfo.InvariantCulture, out seconds) ? seconds : 0;
        float? wander = float.TryParse(Value("--wander"), CultureInfo.InvariantCulture, out seconds) ? seconds : null;
        return new(
            Value("--scene"), isSize ? width : Screen.StandardWidth, isSize ? height : Screen.StandardHeight, isSize, quality,
            Value("--picture"), arguments.Contains("--measure"), after, Places(Value("--from")), every, arguments.Contains("--tell"), wander,
            (Value("--hunters") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries), Value("--hands"),
            arguments.Contains("--live"), arguments.Contains("--shortcuts"), arguments.Contains("--moves"),
            float.TryParse(Value("--rehearse"), CultureInfo.InvariantCulture, out seconds) ? seconds : 0, arguments.Contains("--card"));
    }

    static float[][] Places(string given) => [.. (given ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(place => place.Trim() == "-" ? null :
        (float[])[.. place.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(n => float.TryParse(n, CultureInfo.InvariantCulture, out float number) ? number : 0), 0, 0, 0, 0, 0])];
}
