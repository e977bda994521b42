namespace HollowHunt;

/// <summary>How one goes that is looked at where no corner hides it: a moment later there is nothing of it left.</summary>
/// <param name="Seconds">That it takes; it begins slowly.</param>
/// <param name="Up">Metres by which it has gone up in the end.</param>
/// <param name="Left">The share of its width, its height and its depth that is left by then.</param>
public sealed record Exit(float Seconds, float Up, Vector3 Left)
{
    /// <summary>Gets narrow, as a door does that shuts, from wherever one sees it, and has no other side.</summary>
    public static readonly Exit Shuts = new(.55f, 0, new(.01f, 1, .01f));

    /// <summary>Goes down through the floor as it stands.</summary>
    public static readonly Exit Sinks = new(1.1f, -2.4f, Vector3.One);

    /// <summary>Is drawn up into the dark.</summary>
    public static readonly Exit Rises = new(1, 4.5f, new(.9f, 1.1f, .9f));

    /// <summary>Falls in, and lies on the floor until that has taken it in.</summary>
    public static readonly Exit Collapses = new(.9f, -.05f, new(1.2f, .01f, 1.2f));
}
