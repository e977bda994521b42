namespace Qorvel;

/// <summary>Shows on the screen what the log says, the latest first.</summary>
public class consoleLogOnScreenSystem : Behaviour
{
    /// <summary>Characters; a longer text is cut to the second length.</summary>
    public int maxTextLength = 3000, textLenghtToRemoveOnMaxAmount = 2500;
    public Label consoleLogText;

    [RunTime] public string output;

    static readonly Lock writing = new();
    /// <summary>One text for all, and in every scene.</summary>
    static string myLog = "";

    protected override void OnEnable() => Engine.Log.Written += Note;
    protected override void OnDisable() => Engine.Log.Written -= Note;

    protected override void OnFrame()
    {
        if (consoleLogText == null) return;

        lock (writing) consoleLogText.Text = myLog;
    }

    /// <summary>From whichever thread.</summary>
    void Note(LogLevel level, string text)
    {
        lock (writing)
        {
            output = text;
            myLog = $"{text}\n{myLog}";
            if (myLog.Length > maxTextLength) myLog = myLog[..Math.Min(textLenghtToRemoveOnMaxAmount, myLog.Length)];
        }
    }
}
