namespace Engine;

/// <summary>Stores lists and plain classes with public fields in the binary record format MS-NRBF.</summary>
/// <remarks>A type's name in the file is its own without the namespace, so renaming a stored class or field loses what players have stored.</remarks>
public static class Records
{
    /// <summary>Null when there is no such file or it holds something else.</summary>
    public static T Load<T>(string path) where T : class => Files.Read(path, bytes => Read<T>(new MemoryStream(bytes)));

    public static bool Save(string path, object root)
    {
        using MemoryStream content = new();
        Write(content, root);
        return Files.Write(path, content.GetBuffer().AsMemory(0, (int)content.Length));
    }

    /// <summary>A file may hold several roots, one after the other.</summary>
    public static T Read<T>(Stream stream) where T : class => new RecordReader().Read<T>(stream);

    public static void Write(Stream stream, object root) => new RecordWriter(stream).Write(root);
}
