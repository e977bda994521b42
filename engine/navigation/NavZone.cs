namespace Engine;

/// <summary>Gives the ground within a box an area of its own, or closes it to all.</summary>
public sealed class NavZone : Behaviour
{
    public Vector3 Center, Size = Vector3.One;

    /// <summary>From 0 to 31, or <see cref="NavGeometry.Blocked"/>.</summary>
    public int Area = NavGeometry.Blocked;
}
