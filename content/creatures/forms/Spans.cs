namespace HollowHunt;

/// <summary>Reaches from wall to wall on two posts that step in turn, and takes whoever stands up in its way.</summary>
/// <param name="Hung">The bones on its line, from its left to its right.</param>
/// <param name="Wide">Metres at the most, and those that its line is high.</param>
public sealed record Spans(string[] Hung, float Wide, float High) : Form;
