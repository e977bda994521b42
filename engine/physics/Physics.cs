namespace Engine;

/// <summary>Bodies, contacts and casts of the current scene.</summary>
public static class Physics
{
    internal static void Step(float seconds) { }
}
