namespace Engine;

/// <summary>A point of the walkable ground that a question led to.</summary>
/// <param name="Distance">From the point that was asked about, or along the ray.</param>
/// <param name="Normal">Away from the edge that was met; zero where there was none.</param>
public readonly record struct NavHit(Vector3 Position, float Distance, Vector3 Normal, int Area);
