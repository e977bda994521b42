namespace HollowHunt;

/// <summary>Goes to where it has heard something, and stands there for a moment.</summary>
public sealed class Listens : MindState
{
    /// <summary>How it goes there.</summary>
    const float Curious = .6f;

    /// <summary>Seconds for which it stands there in a hunt; then it goes through the rooms around.</summary>
    const float Stands = 1.6f;

    public override bool IsDue => senses.checkingNoiseActive;
    public override float Pace => MathF.Min(mind.FastestPace, Curious);

    public override void Notice()
    {
        // nothing leads it astray any more
        if (mind.IsInEarnest && IsDue) senses.resetCheckingNoiseState();
    }

    public override void GoOn()
    {
        if (mind.IsSentOut && senses.currentTimeCheckingNoise > Stands) mind.State<Searches>().Around(Here);
    }
}
