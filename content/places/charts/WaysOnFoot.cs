namespace HollowHunt;

/// <summary>What the map of the ground tells apart, so that nobody is led to where he can't go on.</summary>
public static class WaysOnFoot
{
    /// <summary>Up and down a ladder.</summary>
    public const int Ladder = 5;

    /// <summary>For whoever only walks.</summary>
    public const int Walked = NavMesh.AllAreas & ~(1 << Ladder);
}
