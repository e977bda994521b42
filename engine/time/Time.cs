namespace Engine;

/// <summary>The game's clocks, in seconds.</summary>
public static class Time
{
    static float scale = 1;

    /// <summary>Game time: stands still at scale 0. Above 0 from the first frame on, because 0 means "never".</summary>
    public static float Now => (float)Clock;

    /// <summary>Length of this frame in game time; inside a physics step, the length of that step.</summary>
    public static float FrameTime { get; internal set; }

    /// <summary>Time that goes on while the game stands still.</summary>
    public static float RealNow => (float)RealClock;
    public static float RealFrameTime { get; internal set; }

    public static float Scale
    {
        get => scale;
        set => scale = Math.Clamp(value, 0, 100);
    }

    /// <summary>Game time between two physics steps.</summary>
    public static float PhysicsStep { get; set; } = UsualStep;
    internal const float UsualStep = .02f;

    public static bool InPhysicsStep { get; internal set; }

    public static int FrameCount { get; internal set; }

    /// <summary>Real time since the scene came.</summary>
    public static float SinceSceneLoaded => (float)(RealClock - SceneLoadedAt);

    internal static double Clock, RealClock, SceneLoadedAt;
}
