namespace Engine;

/// <summary>Texts that are part of the program: files that a project embeds under a name of their own.</summary>
public static class BuiltInTexts
{
    /// <summary>With all that continues it: "texts" goes on with "texts/climbing". Null for an unknown name.</summary>
    public static string Find(string name)
    {
        string whole = null;
        foreach (var part in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (part.IsDynamic || part.GetManifestResourceStream(name) is not { } first) continue;

            whole = Read(first);
            foreach (string more in part.GetManifestResourceNames().Where(n => n.StartsWith(name + "/", StringComparison.Ordinal))
                .Order(StringComparer.Ordinal))
                whole = whole.TrimEnd() + "\n" + Read(part.GetManifestResourceStream(more));
            break;
        }
        return whole;
    }

    static string Read(Stream stream)
    {
        using StreamReader reader = new(stream);
        return reader.ReadToEnd();
    }
}
