namespace Mirthwell;

/// <summary>How long a format waits after failed loads: 2 seconds, then twice as long each time, up to a limit.</summary>
static class AdRetry
{
    public static void After(EngineObject owner, ref int failures, Action load, float longest = 64)
    {
        failures++;
        Tween.After(owner, Seconds(failures, longest), load);
    }

    public static float Seconds(int failures, float longest = 64) => MathF.Min(MathF.Pow(2, failures), longest);
}
