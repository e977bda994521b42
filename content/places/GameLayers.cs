namespace HollowHunt;

/// <summary>What the layers of objects mean, and which of them meet. Whatever a map is built of stays on layer 0; 26 and 27 are free.</summary>
public static class GameLayers
{
    /// <summary>The hunted, those who hunt them, and what both touch the ground with.</summary>
    public const int Characters = 8, Hunters = 12, Feet = 10;

    /// <summary>The room that fighters keep from each other.</summary>
    public static readonly int Elbows = Meets(22, 22);

    /// <summary>What is only seen, each by a camera of its own: by the scanner, in the player's own hands, while it is examined, on the map.</summary>
    public static readonly int Scanned = Meets(2), InHands = Meets(7), Examined = Meets(17), OnMap = Meets(18);

    /// <summary>What hunters notice the hunted with, and what draws hunters' eyes. They meet nobody else, which keeps a crowd cheap.</summary>
    public static readonly int Senses = Meets(9, Characters), Lures = Meets(11, Hunters);

    /// <summary>What notices those who hunt.</summary>
    public static readonly int Lookout = Meets(23, Hunters);

    /// <summary>What notices everybody: the eyes of guns that guard a place.</summary>
    public static readonly int Guard = Meets(28, Characters, Hunters);

    /// <summary>Around things that can be used, and around those who use them.</summary>
    public static readonly int Usable = Meets(14, Characters, Hunters), Reach = Meets(13, Usable);

    /// <summary>Nothing is seen there, and no pointer ends at it.</summary>
    public static readonly int OnlyFelt = 1 << Senses | 1 << Lures | 1 << Lookout | 1 << Guard | 1 << Reach;

    /// <summary>What opens is no part of the ground to walk on; and nobody in a hurry is caught by an open door.</summary>
    public static readonly int Doors = 15, OpenDoors = PassedBy(16, Characters, Hunters);

    /// <summary>A leaf that is on its way stops nothing and hides nothing.</summary>
    public static readonly int SwingingDoors = Meets(5);

    /// <summary>Rubble and triggers, which no look and no shot should end at.</summary>
    public const int Unseen = 1;

    public const int Vehicles = 3;

    /// <summary>The space that water fills.</summary>
    public const int Water = 30;

    /// <summary>What flies, and what stops it before it reaches the one behind.</summary>
    public static readonly int Projectiles = PassedBy(19, 19, Feet), Armor = Meets(4, Projectiles);

    /// <summary>A thing in somebody's hands pushes nobody away.</summary>
    public static readonly int Carried = PassedBy(6, Characters, Hunters, Feet);

    /// <summary>Leaves and boughs: they hide faces, and stop nobody.</summary>
    public static readonly int Leaves = Meets(20);

    /// <summary>What only a pointer touches.</summary>
    public static readonly int Knobs = Meets(21);

    /// <summary>Where a place ends for bodies, though not for eyes.</summary>
    public static readonly int Edge = Meets(29, Characters, Hunters, Feet, Vehicles);

    /// <summary>Walls that become see-through for whoever is behind them, in place of pushing his camera; see <see cref="Site.Fading"/>.</summary>
    public const int Fading = 24;

    /// <summary>Floors of bars: they bear everybody, and hide nobody.</summary>
    public const int Gratings = 25;

    /// <summary>What one can stand on and bump into, characters aside.</summary>
    public const int Ground = Opaque | 1 << Gratings;

    /// <summary>What of that one can't look through.</summary>
    public const int Opaque = 1 << 0 | 1 << Vehicles | 1 << 15 | 1 << 16 | 1 << Fading;

    /// <summary>What nobody sees through.</summary>
    public static readonly int Hides = Opaque | 1 << Leaves;

    /// <summary>What the way for hunters is made from.</summary>
    public const int Built = 1 << 0 | 1 << Fading | 1 << Gratings;

    static GameLayers()
    {
        // the names that components ask for
        Layers.Name(0, "Default");
        Layers.Name(Unseen, "Ignore Raycast");
        Layers.Name(Scanned, "Scanner");
        Layers.Name(Vehicles, "vehicle");
        Layers.Name(Armor, "Armor Surface");
        Layers.Name(Projectiles, "Projectiles");
        Layers.Name(Carried, "Carried");
        Layers.Name(InHands, "In Hands");
        Layers.Name(Examined, "Examined");
        Layers.Name(OnMap, "Map");
        Layers.Name(Characters, "Player");
        Layers.Name(Hunters, "enemy");
    }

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
