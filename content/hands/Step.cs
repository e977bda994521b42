using System.Globalization;
using System.Text.RegularExpressions;

namespace HollowHunt;

/// <summary>One line of what hands do: the word that says what, and those that say how. What stands in quotes is one word.</summary>
sealed partial class Step(string text, int line)
{
    static readonly Dictionary<string, KeyCode> usualNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Enter"] = KeyCode.Return, ["Esc"] = KeyCode.Escape, ["Shift"] = KeyCode.LeftShift, ["Ctrl"] = KeyCode.LeftControl, ["Alt"] = KeyCode.LeftAlt,
        ["Up"] = KeyCode.UpArrow, ["Down"] = KeyCode.DownArrow, ["Left"] = KeyCode.LeftArrow, ["Right"] = KeyCode.RightArrow,
    };

    readonly string[] words = [.. Word().Matches(text).Select(found => found.Value).TakeWhile(word => word[0] != '#')];
    int next = 1;

    public bool IsEmpty => words.Length == 0;
    public string What => words[0];
    public bool HasMore => next < words.Length;

    public float Number(float? otherwise = null)
    {
        if (!HasMore && otherwise is { } usual) return usual;

        string word = Take("a number");
        return float.TryParse(word, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) ? number : throw Wrong($"{word} is no number");
    }

    /// <summary>Seconds, which can't be negative.</summary>
    public float Time(float? otherwise = null) => Number(otherwise) is var seconds and >= 0 ? seconds : throw Wrong("time doesn't run backwards");

    /// <summary>Its number, if that comes next; else the first one.</summary>
    public int Gamepad() => HasMore && words[next] is [>= '1' and <= '8'] ? (int)Number() : 1;

    public string Text(string what) => Take(what).Trim('"');

    public KeyCode Key()
    {
        string word = Text("a key");
        if (word is [>= '0' and <= '9']) return KeyCode.Alpha0 + (word[0] - '0');
        return usualNames.TryGetValue(word, out var key) ? key : Named<KeyCode>(word);
    }

    public T Named<T>() where T : struct, Enum => Named<T>(Text("a name"));

    /// <summary>A place in pixels from the upper left, or what is written on a control.</summary>
    public Spot Spot() => HasMore && words[next][0] == '"' ? new(default, Text("a text")) : new(new(Number(), Number()), null);

    /// <summary>Takes that word, if it comes next.</summary>
    public bool Says(string word)
    {
        bool says = HasMore && words[next] == word;
        if (says) next++;
        return says;
    }

    public HandsException Wrong(string why) => new($"Line {line}, {text.Trim()}: {why}");

    T Named<T>(string word) where T : struct, Enum =>
        !int.TryParse(word, out _) && Enum.TryParse(word, ignoreCase: true, out T found) && !found.Equals(default(T)) | typeof(T) != typeof(KeyCode) ? found
            : throw Wrong($"there is no \"{word}\", only {string.Join(", ", Enum.GetNames<T>().Where(name => name != nameof(KeyCode.None)))}");

    string Take(string what) => HasMore ? words[next++] : throw Wrong($"{what} is missing");

    [GeneratedRegex("\"[^\"]*\"|#.*|\\S+")]
    private static partial Regex Word();
}

readonly record struct Spot(Vector2 Place, string Text);

/// <summary>Hands were told something that can't be done; the message names the line.</summary>
public sealed class HandsException(string message) : Exception(message);
