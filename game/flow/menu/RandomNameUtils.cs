using System.Text.Json;

namespace Mirthwell;

/// <summary>Names for players who are not there.</summary>
public static class RandomNameUtils
{
    /// <summary>The built-in text "NamesList": a JSON object with the list "names".</summary>
    static NamesList namesList;

    static List<string> Names =>
        (namesList ??= JsonSerializer.Deserialize<NamesList>(BuiltInTexts.Find("NamesList") ?? "{}", new JsonSerializerOptions { IncludeFields = true })).names;

    public static string GetRandomName() => Utils.RandomElement(Names);

    /// <summary>No place of the list is drawn twice.</summary>
    public static List<string> GetRandomNames(int count)
    {
        List<string> left = [.. Names];
        if (count > left.Count) throw new ArgumentException("Asking for more randomPos names than there actually are!");

        List<string> drawn = [];
        for (; count > 0; count--)
        {
            int at = Chance.Range(0, left.Count);
            drawn.Add(left[at]);
            left.RemoveAt(at);
        }
        return drawn;
    }

    public class NamesList
    {
        public List<string> names = [];
    }
}
