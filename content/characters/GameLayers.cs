using Engine;

namespace HollowHunt;

/// <summary>What the layers of objects mean. Whatever a map is built of stays on layer 0.</summary>
public static class GameLayers
{
    public const int Characters = 8;

    /// <summary>What characters notice others with.</summary>
    public const int Senses = 9;

    /// <summary>What characters touch the ground with.</summary>
    public const int Feet = 10;

    /// <summary>What one can stand on and bump into, other characters aside.</summary>
    public const int Ground = ~(1 << Characters | 1 << Senses | 1 << Feet);
}
