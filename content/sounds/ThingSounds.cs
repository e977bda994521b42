namespace HollowHunt;

/// <summary>What a thing lets one hear; null for silence.</summary>
public sealed record ThingSounds
{
    /// <summary>The shot, the swing, the opening.</summary>
    public Sound Use { get; init; }
    /// <summary>The shot through a silencer, and the click when nothing is left.</summary>
    public Sound Silenced { get; init; }
    public Sound Empty { get; init; }
    /// <summary>It is loaded from empty.</summary>
    public Sound Reload { get; init; }
    /// <summary>It is loaded while rounds are left in it: one is missing, two, and so on; the last stands for all that are more.</summary>
    public Sound[] Adding { get; init; } = [];
    /// <summary>And while it is empty, if so few are left for it.</summary>
    public Sound[] Filling { get; init; } = [];
    public Sound Cock { get; init; }
    public Sound Draw { get; init; }
    public Sound Keep { get; init; }
    /// <summary>It hits something, or the ground.</summary>
    public Sound Hit { get; init; }

    /// <summary>Makes them beside the game, so that the first shot doesn't halt it.</summary>
    public void Prepare()
    {
        if (Drawing.Painter == null) return;

        Background.Prepare(() => Array.ForEach([Use, Silenced, Empty, Reload, .. Adding, .. Filling, Cock, Draw, Keep, Hit], static sound => sound?.Prepare()));
    }
}
