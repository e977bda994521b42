using System.Text;

namespace Engine;

/// <summary>
/// Reads and writes whole files so that nothing is lost: a new file takes the old one's place only when it is complete,
/// and one that can't be read is set aside under another name. What goes wrong is logged, never thrown.
/// </summary>
public static partial class Files
{
    const int MaxBytes = 64 << 20;

    static readonly Lock writing = new();

    /// <summary>False when the file couldn't be written; the old one is then still there.</summary>
    public static bool Write(string path, ReadOnlyMemory<byte> content)
    {
        if (!StaysInFolder(path)) return false;
        if (!Gathers(path))
        {
            FinishBeside(path);
            return Put(path, content);
        }
        gathered[Path.GetFileName(path)] = content.ToArray();
        return true;
    }

    static bool Put(string path, ReadOnlyMemory<byte> content) => Try(path, () =>
    {
        string unfinished = $"{path}.{Environment.ProcessId}.new"; // the game may run twice
        try
        {
            using (var file = File.Create(unfinished))
            {
                file.Write(content.Span);
                file.Flush(flushToDisk: true);
            }
            File.Move(unfinished, path, overwrite: true);
        }
        finally
        {
            File.Delete(unfinished);
        }
    });

    public static bool WriteText(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Adds to the end of a file, quickly: a program that is killed has written it, a power cut may undo it.</summary>
    public static bool Append(string path, string text) => Try(path, () =>
    {
        using var file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.Read, bufferSize: 0);
        file.Write(Encoding.UTF8.GetBytes(text));
    });

    /// <summary>Nothing happens when there is no such file.</summary>
    public static bool Delete(string path) => File.Exists(path) && Try(path, () => File.Delete(path));

    /// <summary>What <paramref name="parse"/> makes of the file, or the type's default when there is none or it is damaged.</summary>
    public static T Read<T>(string path, Func<byte[], T> parse)
    {
        if (!StaysInFolder(path)) return default;
        if (Gathers(path) && gathered.TryGetValue(Path.GetFileName(path), out byte[] content)) return parse(content);

        FinishBeside(path);
        return Load(path, parse);
    }

    static T Load<T>(string path, Func<byte[], T> parse)
    {
        if (!File.Exists(path)) return default;
        try
        {
            long size = new FileInfo(path).Length;
            if (size > MaxBytes) throw new InvalidDataException($"{size} bytes are more than any file of the game has");
            return parse(File.ReadAllBytes(path));
        }
        catch (Exception e)
        {
            SetAside(path, e.Message);
            return default;
        }
    }

    /// <summary>Null when there is no such file or it isn't text.</summary>
    public static string ReadText(string path) => Read(path, bytes =>
        new UTF8Encoding(false, throwOnInvalidBytes: true).GetString(bytes.AsSpan(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? 3 : 0)));

    /// <summary>Gives a damaged file another name, so that the next one written can't take its place.</summary>
    public static void SetAside(string path, string reason)
    {
        int n = 1;
        while (File.Exists($"{path}.damaged{n}")) n++;
        try
        {
            File.Move(path, $"{path}.damaged{n}");
            Log.Error($"Could not read {path}, now kept as {Path.GetFileName(path)}.damaged{n}: {reason}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not read {path}: {reason}");
        }
    }

    static bool Try(string path, Action write)
    {
        if (!StaysInFolder(path)) return false;
        try
        {
            lock (writing)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path)));
                write();
            }
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not write {path}: {e.Message}");
            return false;
        }
    }

    /// <summary>Names inside a path may come from a file or a player, and none may lead out of its folder.</summary>
    static bool StaysInFolder(string path)
    {
        if (!path.Split('/', '\\').Contains("..")) return true;
        Log.Error($"Refused a path that leads out of its folder: {path}");
        return false;
    }
}
