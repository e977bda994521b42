namespace HollowHunt.Tests;

/// <summary>A test that plays in a scene of its own, without a window, sixty frames a second.</summary>
/// <remarks>An error in the log fails it, unless the test says by <see cref="AssertLogged"/> that it belongs there.</remarks>
public abstract class SceneTest : IDisposable
{
    /// <summary>Seconds; a slower machine has longer ones.</summary>
    protected static float FrameTime;

    readonly List<(LogLevel Level, string Text)> log = [];

    protected SceneTest()
    {
        FrameTime = 1 / 60f;
        Log.Written += Note;
    }

    public virtual void Dispose() => Assert.DoesNotContain(log, line => line.Level == LogLevel.Error);

    /// <summary>As if the program had been killed and started again: only its files are left.</summary>
    protected void StartAgain()
    {
        ProgramStart.Restore();
        Log.Written += Note;
    }

    /// <summary>Brings a tree to life at the top of the scene.</summary>
    protected static SceneObject Add(SceneObject root)
    {
        Scenes.Current.Add(root);
        return root;
    }

    protected static void Run(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / FrameTime); frames > 0; frames--) GameLoop.Frame(FrameTime);
    }

    protected static void RunFrame() => GameLoop.Frame(FrameTime);

    /// <summary>Presses a key that long, and goes on for a tenth of a second.</summary>
    protected static void Tap(KeyCode key, float seconds = .1f)
    {
        Devices.Press(key);
        Run(seconds);
        Devices.Release(key);
        Run(.1f);
    }

    /// <summary>Plays steps as hands do, and returns what they tell.</summary>
    protected static List<string> Play(string steps)
    {
        List<string> told = [];
        Hands hands = new(steps) { Says = told.Add };
        while (hands.GoOn()) GameLoop.Frame(FrameTime);
        return told;
    }

    /// <summary>Fails when it hasn't come true after so many seconds.</summary>
    protected static void RunUntil(Func<bool> condition, float atMost = 10)
    {
        for (float passed = 0; !condition(); passed += FrameTime)
        {
            Assert.True(passed < atMost, $"not within {atMost} seconds");
            GameLoop.Frame(FrameTime);
        }
    }

    /// <summary>Some line of the log holds this text; each answers once.</summary>
    protected void AssertLogged(string part)
    {
        lock (log)
        {
            int at = log.FindIndex(line => line.Text.Contains(part));
            Assert.True(at >= 0, $"\"{part}\" is not in the log:\n{string.Join('\n', log)}");
            log.RemoveAt(at);
        }
    }

    /// <summary>Lines of the log hold this text, however many.</summary>
    protected void AssertLoggedOften(string part)
    {
        AssertLogged(part);
        lock (log) log.RemoveAll(line => line.Text.Contains(part));
    }

    protected void AssertNotLogged(string part)
    {
        lock (log) Assert.DoesNotContain(log, line => line.Text.Contains(part));
    }

    void Note(LogLevel level, string text)
    {
        lock (log) log.Add((level, text));
    }
}
