using Engine;

namespace HollowHunt;

/// <summary>What the layers of objects mean. Whatever a map is built of stays on layer 0.</summary>
public static class GameLayers
{
    /// <summary>The hunted, those who hunt them, and what both touch the ground with.</summary>
    public const int Characters = 8, Hunters = 12, Feet = 10;

    /// <summary>What hunters notice the hunted with, and what draws hunters' eyes. They meet nobody else, which keeps a crowd cheap.</summary>
    public static readonly int Senses = Meets(9, Characters), Lures = Meets(11, Hunters);

    /// <summary>Around things that can be used, and around those who use them.</summary>
    public static readonly int Usable = Meets(14, Characters, Hunters), Reach = Meets(13, Usable);

    /// <summary>What opens is no part of the ground to walk on; and nobody in a hurry is caught by an open door.</summary>
    public static readonly int Doors = 15, OpenDoors = PassedBy(16, Characters, Hunters);

    /// <summary>What one can stand on and bump into, characters aside.</summary>
    public const int Ground = ~(1 << Characters | 1 << 9 | 1 << Feet | 1 << 11 | 1 << Hunters | 1 << 13 | 1 << 14);

    /// <summary>What the way for hunters is made from.</summary>
    public const int Built = Ground & ~(1 << 15 | 1 << 16);

    static int Meets(int layer, params int[] others)
    {
        for (int any = 0; any < 32; any++) Physics.IgnoreLayers(layer, any, !others.Contains(any));
        return layer;
    }

    static int PassedBy(int layer, params int[] others)
    {
        foreach (int other in others) Physics.IgnoreLayers(layer, other);
        return layer;
    }
}
