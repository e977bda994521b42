namespace Engine;

/// <summary>A way between two points that nobody can simply walk, such as a jump, a drop or a ladder.</summary>
public sealed record NavCrossing(Vector3 From, Vector3 To, bool BothWays = true, int Area = 0);
