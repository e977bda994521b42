using System.Globalization;

namespace HollowHunt.Desktop;

/// <summary>What can be asked for on the command line: --scene NAME --size 1280x720 --picture FILE --after SECONDS</summary>
sealed record Options(string Scene, int Width, int Height, string Picture, float After)
{
    public static Options From(string[] arguments)
    {
        string Value(string name) => Array.IndexOf(arguments, name) is var at and >= 0 && at + 1 < arguments.Length ? arguments[at + 1] : null;

        string[] size = Value("--size")?.Split('x') ?? [];
        int width = Screen.StandardWidth, height = Screen.StandardHeight;
        if (size.Length != 2 || !int.TryParse(size[0], out width) || !int.TryParse(size[1], out height)) (width, height) = (Screen.StandardWidth, Screen.StandardHeight);
        float after = float.TryParse(Value("--after"), CultureInfo.InvariantCulture, out float seconds) ? seconds : 1;
        return new(Value("--scene"), width, height, Value("--picture"), after);
    }
}
