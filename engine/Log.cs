namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>What the running game tells its makers: the program prints and keeps it, tests read it.</summary>
public static class Log
{
    /// <summary>Called with every line, on whichever thread wrote it.</summary>
    public static event Action<LogLevel, string> Written;

    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text);

    public static void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);

    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    /// <summary>A fault in a component's own code: the game goes on without that step.</summary>
    public static void Exception(Exception error, EngineObject at = null) =>
        Error($"{(at is null ? "" : at + ": ")}{error.GetType().Name}: {error.Message}\n{error.StackTrace}");
}
