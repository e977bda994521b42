namespace HollowHunt;

/// <summary>What a killer does last, in the rhythm of its own.</summary>
public delegate Clip Ending(Rhythm rhythm);

/// <summary>What a killer's last seconds are like: all times are seconds after its scream, and after 1.5 nobody looks any more.</summary>
public sealed record Rhythm
{
    /// <summary>Seconds from the touch to the scream, in which nothing is heard; its movement goes on for only so many of them.</summary>
    public const float Silence = .78f, Hush = .3f;
    /// <summary>The silence for whoever has it before his eyes.</summary>
    public const float Gasp = .24f;
    /// <summary>Seconds after the scream for which anybody looks.</summary>
    public const float Seen = 1.5f;
    /// <summary>Seconds that its movement lasts.</summary>
    public const float Length = 3;

    /// <summary>When it has screamed enough and cocks its head.</summary>
    public float Cocks { get; init; } = .2f;
    /// <summary>When it comes nearer, each time by as much, and how long that takes.</summary>
    public float[] Comes { get; init; } = [.55f];
    public float Takes { get; init; } = .13f;

    /// <summary>How much of its way to the victim it has come, from 0 to 1.</summary>
    public float Near(float passed)
    {
        float near = 0;
        foreach (float moment in Comes) near += Maths.SmoothStep((passed - moment) / Takes);
        return near / Comes.Length;
    }
}
