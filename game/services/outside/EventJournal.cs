using System.Globalization;
using System.Text.Json;

namespace Mirthwell;

/// <summary>Where analytics and attribution events go: a file in the player's own data folder, and nowhere else, once the player has agreed.</summary>
public static class EventJournal
{
    const long MostBytes = 1 << 20;

    static readonly Lock gate = new();

    public static string File => Path.Combine(UserFolders.Data, "events.log");

    /// <summary>Nothing is kept before consent was given.</summary>
    public static void Write(string service, string name, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (ConsentDesk.Answer != ConsentAnswer.Given) return;

        Dictionary<string, object> line = new()
        {
            ["time"] = DateTime.UtcNow.ToString("O", CultureInfo.InvariantCulture), ["service"] = service, ["event"] = name
        };
        foreach (var (key, value) in values) line[key] = value;
        try
        {
            lock (gate)
            {
                Directory.CreateDirectory(UserFolders.Data);
                // the older half is worth least
                if (System.IO.File.Exists(File) && new FileInfo(File).Length > MostBytes) System.IO.File.Move(File, File + ".old", overwrite: true);
                System.IO.File.AppendAllText(File, JsonSerializer.Serialize(line) + "\n");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"An event was not written down: {error.Message}");
        }
    }
}
