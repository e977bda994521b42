namespace Engine;

/// <summary>The game's clocks, in seconds.</summary>
public static class Time
{
    static readonly Holdings<(float Pace, bool KeepsStep)> paces = new();

    /// <summary>Game time: stands still at scale 0. Above 0 from the first frame on, because 0 means "never".</summary>
    public static float Now => (float)Clock;

    /// <summary>Length of this frame in game time; inside a physics step, the length of that step.</summary>
    public static float FrameTime { get; internal set; }

    /// <summary>Time that goes on while the game stands still.</summary>
    public static float RealNow => (float)RealClock;
    public static float RealFrameTime { get; internal set; }

    /// <summary>How fast the game goes: at the slowest pace that anybody wants, and at 1 without anybody.</summary>
    public static float Scale => Slowest(ofSteps: false);

    /// <summary>Has the game go at this pace, at 0 not at all, until he wants 1 or isn't there any more.</summary>
    /// <param name="keepsStep">For fewer physics steps in a real second, and not for shorter ones.</param>
    public static void SetPace(object by, float pace, bool keepsStep = false)
    {
        if (pace == 1) paces.GiveBack(by);
        else paces.Take(by, (Math.Clamp(pace, 0, 100), keepsStep));
    }

    /// <summary>Game time between two physics steps: as many in a real second as ever, however slowly the game goes.</summary>
    public static float PhysicsStep => UsualStep * Slowest(ofSteps: true);
    public const float UsualStep = .02f;

    public static bool InPhysicsStep { get; internal set; }

    public static int FrameCount { get; internal set; }

    /// <summary>Real time since the scene came.</summary>
    public static float SinceSceneLoaded => (float)(RealClock - SceneLoadedAt);

    internal static double Clock, RealClock, SceneLoadedAt;

    static float Slowest(bool ofSteps)
    {
        float? slowest = null;
        foreach (var (_, wish) in paces.Now)
            // a game that stands still makes none anyway
            if (!ofSteps || wish is { Pace: > 0, KeepsStep: false }) slowest = MathF.Min(slowest ?? wish.Pace, wish.Pace);
        return slowest ?? 1;
    }
}
