namespace HollowHunt;

/// <summary>How somebody is caught; several can be true at once.</summary>
[Flags]
public enum Catch
{
    Anywhere = 0,
    /// <summary>In what he was hidden in a moment ago.</summary>
    Hidden = 1,
    OnStairs = 2,
    /// <summary>He saw nobody come.</summary>
    FromBehind = 4,
    /// <summary>There was no way back.</summary>
    AtWall = 8,
}

/// <summary>One way to end somebody: what the killer does, and how its victim gets to see its face.</summary>
public sealed record Kill(Catch Where, Ending Clip)
{
    /// <summary>Of the character's state machine.</summary>
    public string State => Where == Catch.Anywhere ? "Kill" : $"Kill {Where}";

    /// <summary>Degrees (up and down, sideways, over) by which he still looks elsewhere before the scream turns him to the face.</summary>
    public Vector3 Looks { get; init; }
    /// <summary>Degrees by which he sees it turned over from the first.</summary>
    public float Over { get; init; }
    /// <summary>Degrees by which the view turns over after the scream.</summary>
    public float Turns { get; init; }
    /// <summary>How near it is at the end, measured by how near it was at the scream; the whole face stays in the picture.</summary>
    public float Ends { get; init; } = .8f;
    /// <summary>One that goes on legs of its own has them do what its clip says: it may lift them off the ground.</summary>
    public bool Rears { get; init; }
    /// <summary>Another face than the one by which it is known.</summary>
    public Face? Shows { get; init; }
    /// <summary>Another colour of the last light than belongs to where it happens, and another place for it, seen from his eyes.</summary>
    public Color? Light { get; init; }
    public Vector3? LitFrom { get; init; }
    /// <summary>Where that light goes when it has been seen for a while, so that all its shadows turn over.</summary>
    public Vector3? LitTo { get; init; }
    /// <summary>That light comes with the scream.</summary>
    public bool Flares { get; init; }
    /// <summary>What closes in around both: its colour, and the share of light that a metre of it swallows.</summary>
    public (Color Color, float Dense) Air { get; init; }
    /// <summary>How many times as far away it stays as it would fill the picture from, so that what is around it is seen as well.</summary>
    public float Away { get; init; } = 1;
    /// <summary>How many times as far away it is until the scream, where there is room for that.</summary>
    public float Begins { get; init; } = 1.7f;
    /// <summary>Degrees from the lower to the upper edge: the more, the closer the face is, and the larger what it holds out.</summary>
    public float View { get; init; } = 60;
    /// <summary>The share of all other light that is left.</summary>
    public float Dark { get; init; } = 1;
    /// <summary>Degrees (up and down, sideways) by which he never gets it into the middle of his view.</summary>
    public Vector3 Aside { get; init; }
    /// <summary>Metres at which several stand around him; 0 while they look on from beside the one that shows its face.</summary>
    public float Ring { get; init; }

    public Jolt Jolt { get => field ?? Jolt.Of(Where); init; }
    /// <summary>What is kept back until he knows its face.</summary>
    public LastLook? Then { get; init; }
}

/// <summary>Takes the view on from a killer's face, a moment before nobody looks any more.</summary>
/// <param name="At">Seconds after the scream; after 1.5 the picture goes out.</param>
/// <param name="Face">What comes before his eyes: a part of that face, another one, or a hand.</param>
public readonly record struct LastLook(float At, Face Face)
{
    /// <summary>Seconds that it takes.</summary>
    public float Takes { get; init; } = .11f;
    /// <summary>The light goes for that moment, and nobody sees it come.</summary>
    public bool Unseen { get; init; }
    /// <summary>Degrees by which the view is turned over then.</summary>
    public float Over { get; init; }
    /// <summary>The last light from then on, and where it comes from, seen from his eyes.</summary>
    public Color? Light { get; init; }
    public Vector3? LitFrom { get; init; }
}
