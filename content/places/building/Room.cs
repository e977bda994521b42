namespace HollowHunt;

/// <summary>How rooms of one kind are built. Without a floor it is a shaft, without a ceiling it lies in the open.</summary>
public sealed record Room
{
    public Material Floor { get; init; }
    public Material Walls { get; init; }
    public Material Ceiling { get; init; }
    public Ground Underfoot { get; init; }

    /// <summary>Its floor is made of bars, and one sees through.</summary>
    public bool IsGrating { get; init; }

    /// <summary>How high the floor lies over the storey's own level, and the ceiling over the floor.</summary>
    public float Level { get; init; }
    public float Height { get; init; } = 3;

    /// <summary>What its ceiling does above its walls, if it isn't flat.</summary>
    public Roofline Over { get; init; }

    /// <summary>Carries what is over it: a beam wherever two cells meet.</summary>
    public Material Beams { get; init; }

    /// <summary>Metres by which its walls stand out, as if they had been hewn.</summary>
    public float Rough { get; init; }

    /// <summary>The lower part of the walls, if it is of something else.</summary>
    public Material Wainscot { get; init; }
    public float WainscotHeight { get; init; } = 1.2f;

    /// <summary>What runs along the foot of its walls: a board, tiles, an angle iron; and how high.</summary>
    public Material Skirting { get; init; }
    public float SkirtingHeight { get; init; } = .11f;

    public Joinery Joinery { get; init; }

    /// <summary>Sprigs that grow out of its walls and over their top.</summary>
    public Material Sprigs { get; init; }

    /// <summary>What its walls show to rooms in the open, up to its own ceiling.</summary>
    public Material Outside { get; init; }

    /// <summary>What its windows show to the open, if there is light behind them.</summary>
    public Material Windows { get; init; }

    /// <summary>Built along its walls where the plan puts nothing; the wall is right behind the spot.</summary>
    public Action<Site> Left { get; init; }

    /// <summary>Built at its other walls, which the plan leaves bare: flat enough to run past. The wall is right behind the spot.</summary>
    public Action<Site> Bare { get; init; }

    /// <summary>Built at the walls that houses show to it, if it lies in the open and they get something else.</summary>
    public Action<Site> Facade { get; init; }

    /// <summary>Built wherever the ground beside it lies higher, which is right behind the spot.</summary>
    public Action<Site> Ledge { get; init; }

    /// <summary>Built where two of its walls meet, no wider than half a metre. They are right behind the spot and to its left, where X is 0.</summary>
    public Action<Site> Nook { get; init; }

    /// <summary>Built where the plan puts nothing and no wall is near; it has to leave the ground free.</summary>
    public Action<Site> Amid { get; init; }

    internal float Top => Level + Height;
}

/// <summary>A hole in a wall, measured from the floor; with panes it is a window, and bodies don't fit through.</summary>
/// <param name="Below">Leads into what lies under the higher of two floors.</param>
public sealed record Opening(float Width, float From, float To, int Panes = 0, bool Below = false)
{
    /// <summary>What its door is made of, if it has one.</summary>
    public Material Leaf { get; init; }

    /// <summary>Metres by which its corners are round, as where a ship's walls are cut; a door has a sill then, and a wheel.</summary>
    public float Round { get; init; }

    /// <summary>Built around it where a house shows it to the open, looking out, with the foot of the wall at the spot: a step, shutters.</summary>
    public Action<Site, Room> Outside { get; init; }
}

/// <summary>A hole in the middle of a cell's floor, through which one falls so many metres. The storey below has no ceiling there.</summary>
public sealed record Hatch(float Width, float Length, float Falls);
