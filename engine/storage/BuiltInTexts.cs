using System.Collections.Concurrent;

namespace Engine;

/// <summary>Texts that are part of the program: files that a project embeds under a name of their own.</summary>
public static class BuiltInTexts
{
    static readonly ConcurrentDictionary<string, string> known = [];

    /// <summary>With all that continues it: "texts" goes on with "texts/climbing". Null for an unknown name.</summary>
    public static string Find(string name)
    {
        if (known.TryGetValue(name, out string whole)) return whole;

        foreach (var part in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (part.IsDynamic || part.GetManifestResourceStream(name) is not { } first) continue;

            var more = part.GetManifestResourceNames().Where(n => n.StartsWith(name + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);
            return known[name] = string.Join('\n', more.Select(part.GetManifestResourceStream).Prepend(first).Select(Read));
        }
        return null;
    }

    static string Read(Stream stream)
    {
        using StreamReader reader = new(stream);
        return reader.ReadToEnd().TrimEnd();
    }
}
