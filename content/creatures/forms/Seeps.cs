namespace HollowHunt;

/// <summary>Lies on the nearest wall and reaches out of it; where there is none it is a puddle.</summary>
/// <param name="Reach">Metres out of the wall.</param>
/// <param name="Farthest">Metres to a wall on which it can be.</param>
public sealed record Seeps(float Reach, float Farthest) : Form;
