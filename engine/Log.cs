using System.Runtime.CompilerServices;

namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>What the running game tells its makers: the program prints and keeps it, tests read it.</summary>
public static class Log
{
    /// <summary>Called with every line, on whichever thread wrote it.</summary>
    public static event Action<LogLevel, string> Written;

    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text);

    /// <summary>What only somebody who looks for a fault wants to read. An interpolated text isn't put together for nobody.</summary>
    public static void If(bool wanted, [InterpolatedStringHandlerArgument(nameof(wanted))] ref WantedText text)
    {
        if (wanted) Info(text.Take());
    }

    public static void If(bool wanted, string text)
    {
        if (wanted) Info(text);
    }

    public static void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);

    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    /// <summary>A fault in a component's own code: the game goes on without that step.</summary>
    public static void Exception(Exception error, EngineObject at = null) =>
        Error($"{(at is null ? "" : at + ": ")}{error.GetType().Name}: {error.Message}\n{error.StackTrace}");

    [InterpolatedStringHandler]
    public ref struct WantedText
    {
        DefaultInterpolatedStringHandler text;

        public WantedText(int literalLength, int formattedCount, bool wanted, out bool goesOn)
        {
            goesOn = wanted;
            if (wanted) text = new(literalLength, formattedCount);
        }

        public void AppendLiteral(string part) => text.AppendLiteral(part);
        public void AppendFormatted<T>(T value, string format = null) => text.AppendFormatted(value, format);

        internal string Take() => text.ToStringAndClear();
    }
}
