using Engine;

namespace HollowHunt;

/// <summary>What the layers of objects mean. Whatever a map is built of stays on layer 0.</summary>
public static class GameLayers
{
    /// <summary>The hunted, those who hunt them, and what both touch the ground with.</summary>
    public const int Characters = 8, Hunters = 12, Feet = 10;

    /// <summary>What hunters notice the hunted with, and what draws hunters' eyes. They meet nobody else, which keeps a crowd cheap.</summary>
    public static readonly int Senses = Meets(9, Characters), Lures = Meets(11, Hunters);

    /// <summary>What one can stand on and bump into, characters aside.</summary>
    public const int Ground = ~(1 << Characters | 1 << 9 | 1 << Feet | 1 << 11 | 1 << Hunters);

    static int Meets(int layer, int other)
    {
        for (int any = 0; any < 32; any++) Physics.IgnoreLayers(layer, any, any != other);
        return layer;
    }
}
