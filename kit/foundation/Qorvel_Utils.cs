namespace Qorvel;

/// <summary>What every part of the kit asks for: the main player, the scene's managers, characters, small sums.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>A factor that undoes the time scale.</summary>
    public static float getCurrentDeltaTime() => Time.Scale > 0 ? 1 / Time.Scale : 1;
}
