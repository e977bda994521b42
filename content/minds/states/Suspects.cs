namespace HollowHunt;

/// <summary>Has noticed somebody from afar, and makes sure.</summary>
public sealed class Suspects : MindState
{
    public override bool IsDue => senses.possibleThreatDetected;
    public override float Pace => MathF.Min(mind.FastestPace, Temper.Prowl);
}
