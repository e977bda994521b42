namespace HollowHunt;

/// <summary>Runs to the corner behind which somebody has disappeared: nobody knows more of him than that.</summary>
public sealed class GoesAfterHim : RunningAside
{
    /// <summary>Seconds out of sight after which he only knows where he saw him last.</summary>
    const float Knows = .8f;

    /// <summary>Metres within which he hears him breathe.</summary>
    const float Near = 2.5f;

    bool SeesHim => Time.Now < Foe.SeenAt + Knows;

    public override void Notice()
    {
        if (Hands.IsFromAfar || mind.Now is not Strikes || mind.Acts || Brain.walkActive || SeesHim || Foe.Metres < Near) return;
        if (mind.State<LooksForHim>().Seen is { } place) GoTo(place);
    }

    public override void GoOn()
    {
        if (SeesHim) Return();
    }
}
