namespace Engine;

/// <summary>Texts that are part of the program: files that a project embeds under a name of their own.</summary>
public static class BuiltInTexts
{
    /// <summary>Null for an unknown name.</summary>
    public static string Find(string name)
    {
        foreach (var part in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (part.IsDynamic || part.GetManifestResourceStream(name) is not { } stream) continue;

            using StreamReader reader = new(stream);
            return reader.ReadToEnd();
        }
        return null;
    }
}
