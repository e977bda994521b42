namespace HollowHunt;

/// <summary>Sees nothing but the pictures that it takes: whose face is in one, it knows for a while.</summary>
/// <param name="Lamp">The bone on which it flashes.</param>
/// <param name="Every">Seconds from one picture to the next.</param>
/// <param name="Knows">Seconds for which it sees whoever was in one.</param>
public sealed record Exposures(string Lamp, float Every, float Knows) : Form;
