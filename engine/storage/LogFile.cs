namespace Engine;

/// <summary>Prints the log and keeps it in the user's folder: what was said last, and never more than two files of 2 MB.</summary>
public sealed class LogFile : IDisposable
{
    const long MostBytes = 2 << 20;

    /// <summary>Leaves the standard output to somebody else.</summary>
    public bool OnlyAsErrors { get; init; }

    public static string Place => Path.Combine(UserFolders.Data, "log.txt");

    readonly Lock writing = new();
    readonly string path = Place;
    StreamWriter file;
    string last;
    int repeated;

    public LogFile()
    {
        Log.Written += Keep;
        AppDomain.CurrentDomain.UnhandledException += KeepCrash;
    }

    public void Dispose()
    {
        Log.Written -= Keep;
        AppDomain.CurrentDomain.UnhandledException -= KeepCrash;
        lock (writing) Close();
    }

    void KeepCrash(object sender, UnhandledExceptionEventArgs crash) => Keep(LogLevel.Error, $"The program broke off: {crash.ExceptionObject}");

    void Keep(LogLevel level, string text)
    {
        lock (writing)
        {
            // a fault in a frame comes back sixty times a second
            if (text == last)
            {
                repeated++;
                return;
            }
            if (repeated > 0) Write(level, $"(the last line {repeated} times more)");
            (last, repeated) = (text, 0);
            Write(level, text);
        }
    }

    void Write(LogLevel level, string text)
    {
        Print(level, text);
        try
        {
            if (file?.BaseStream.Position > MostBytes)
            {
                Close();
                File.Move(path, Path.ChangeExtension(path, "old.txt"), overwrite: true);
            }
            file ??= Open();
            file.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {level,-7} {text}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Print(LogLevel.Error, $"Could not write {path}: {e.Message}");
        }
    }

    void Print(LogLevel level, string text)
    {
        try
        {
            (OnlyAsErrors || level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(text);
        }
        catch (IOException)
        {
            // the game outlives the terminal that it was started in, at least until it has saved
        }
    }

    void Close()
    {
        var written = file;
        file = null;
        try
        {
            written?.Dispose();
        }
        catch (IOException)
        {
            // it tries once more what a full disk didn't take
        }
    }

    StreamWriter Open()
    {
        Directory.CreateDirectory(UserFolders.Data);
        return new(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
    }
}
