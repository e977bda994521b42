using System.Text.Json;

namespace Mirthwell;

/// <summary>
/// Settings that can be changed without a new version: the file "remote_settings.json" in the data folder over what is delivered with the game, and that
/// over the defaults in the code.
/// </summary>
public static class RemoteSettings
{
    /// <summary>Nobody who has just come sees an ad that he didn't ask for; later there is one now and then between two hunts.</summary>
    const string Delivered = """
        {
            "min_level_to_show_ads": 3, "ads_interval": 600, "first_time_user_intertistial_interval": 600,
            "show_mrec": false, "show_open_ads": false
        }
        """;

    static Dictionary<string, object> defaults = [];
    static Dictionary<string, JsonElement> fetched = [], active = [];

    public static string File => Path.Combine(UserFolders.Data, "remote_settings.json");

    public static DateTime LastFetchTime { get; private set; }

    public static void SetDefaults(Dictionary<string, object> values) => defaults = values;

    /// <summary>Reads the file anew; false when it is damaged. None at all is fine.</summary>
    public static bool Fetch()
    {
        bool there = System.IO.File.Exists(File);
        var read = there ? Files.Read(File, bytes => JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(bytes)) : [];
        if (read is null) return false;

        fetched = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(Delivered);
        foreach (var (key, value) in read) fetched[key] = value;
        LastFetchTime = DateTime.Now;
        return true;
    }

    public static void Activate() => active = fetched;

    public static bool GetFlag(string key) => Find(key) switch
    {
        { ValueKind: JsonValueKind.True } => true,
        { ValueKind: JsonValueKind.False } => false,
        _ => defaults.GetValueOrDefault(key) is true,
    };

    public static double GetNumber(string key) =>
        Find(key) is { ValueKind: JsonValueKind.Number } value && value.TryGetDouble(out double number) && double.IsFinite(number) ? number
            : Convert.ToDouble(defaults.GetValueOrDefault(key) ?? 0);

    static JsonElement Find(string key) => active.GetValueOrDefault(key);
}
