using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Small values that outlive the program, by name.</summary>
/// <remarks>
/// Every change is a line at the end of the file, in the system's hands when the call returns: a killed program loses nothing.
/// The next start, or a thousand changes, write the file anew with what still holds.
/// </remarks>
public static class Preferences
{
    const string Deleted = "deleted";

    static readonly Lock changing = new();
    static Dictionary<string, object> values;
    static int lines;
    /// <summary>Something couldn't be written; the next change tries all of it again.</summary>
    static bool isBehind;

    static string FilePath => Path.Combine(UserFolders.Data, "preferences");

    public static int GetInt(string name, int otherwise = 0) => Get(name, otherwise);
    public static float GetFloat(string name, float otherwise = 0) => Get(name, otherwise);
    public static string GetText(string name, string otherwise = "") => Get(name, otherwise);

    public static void Set(string name, int value) => Change(name, value);
    public static void Set(string name, float value) => Change(name, value);
    public static void Set(string name, string value) => Change(name, value ?? "");

    public static bool Has(string name)
    {
        lock (changing) return Values.ContainsKey(name);
    }

    public static void Delete(string name) => Change(name, null);

    public static void DeleteAll()
    {
        lock (changing)
        {
            Values.Clear();
            Save();
        }
    }

    /// <summary>Another program has changed the file: it is read anew.</summary>
    internal static void Forget()
    {
        lock (changing)
        {
            (values, lines) = (null, 0);
            isBehind = false;
        }
    }

    /// <summary>Also outlives a power cut from here on.</summary>
    public static void Save()
    {
        lock (changing)
        {
            isBehind = !Files.WriteText(FilePath, string.Concat(Values.Select(v => Line(v.Key, v.Value))));
            lines = values.Count;
        }
    }

    static Dictionary<string, object> Values => values ?? Load();

    static T Get<T>(string name, T otherwise)
    {
        lock (changing) return Values.GetValueOrDefault(name) is T value ? value : otherwise;
    }

    static void Change(string name, object value)
    {
        lock (changing)
        {
            if (Equals(Values.GetValueOrDefault(name), value))
            {
                // chosen again, because it hasn't been kept
                if (isBehind) Save();
                return;
            }

            if (value is null) values.Remove(name);
            else values[name] = value;
            isBehind |= !Files.Append(FilePath, Line(name, value));
            if (isBehind || ++lines > values.Count + 1000) Save();
        }
    }

    static Dictionary<string, object> Load()
    {
        values = [];
        int damaged = 0;
        // damaged bytes become signs that no whole line has
        foreach (string line in (Files.Read(FilePath, Encoding.UTF8.GetString) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            lines++;
            if (!Apply(line)) damaged++;
        }
        if (damaged > 0) Files.CopyAside(FilePath, $"{damaged} of {lines} lines are damaged, the others hold");
        if (lines > values.Count) Save();
        return values;
    }

    static bool Apply(string line)
    {
        if (!Ascii.IsValid(line) || line.Split('\t') is not [var kind, var name, var text, "."]) return false;

        object value = kind switch
        {
            "int" when int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) => number,
            "float" when float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) => number,
            "text" => Uri.UnescapeDataString(text),
            _ => null,
        };
        if (value is not null) values[Uri.UnescapeDataString(name)] = value;
        else if (kind == Deleted) values.Remove(Uri.UnescapeDataString(name));
        else return false;
        return true;
    }

    /// <summary>Begins by ending the line before, which may be cut off; the point shows that the line itself is whole.</summary>
    static string Line(string name, object value)
    {
        var (kind, text) = value switch
        {
            int number => ("int", number.ToString(CultureInfo.InvariantCulture)),
            float number => ("float", number.ToString("R", CultureInfo.InvariantCulture)),
            string words => ("text", Uri.EscapeDataString(words)),
            _ => (Deleted, ""),
        };
        return $"\n{kind}\t{Uri.EscapeDataString(name)}\t{text}\t.";
    }
}
