namespace HollowHunt;

/// <summary>Goes to where it has heard something, and stands there for a moment.</summary>
public sealed class Listens : MindState
{
    /// <summary>How it goes there.</summary>
    const float Curious = .6f;

    /// <summary>Seconds for which it stands there in a hunt; then it goes through the rooms around.</summary>
    const float Stands = 1.6f;

    /// <summary>Seconds after which it isn't worth the way any more: what was overhead may be round three corners.</summary>
    const float GivesUp = 7;

    float since;

    public override bool IsDue => senses.checkingNoiseActive;
    public override float Pace => MathF.Min(mind.FastestPace, Curious);

    public override void Notice()
    {
        // nothing leads it astray any more
        if (mind.IsInEarnest && IsDue) senses.resetCheckingNoiseState();
    }

    public override void Begin() => since = Time.Now;

    public override void GoOn()
    {
        if (mind.IsSentOut && (senses.currentTimeCheckingNoise > Stands || Time.Now > since + GivesUp)) mind.State<Searches>().Around(Here);
    }
}
