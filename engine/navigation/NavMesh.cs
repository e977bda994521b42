namespace Engine;

/// <summary>The ground of the current scene that characters can walk on.</summary>
public static class NavMesh
{
    static readonly List<NavLink> links = [];
    static NavSurface surface;

    public const int AllAreas = NavMap.AllAreas;

    /// <summary>Baked the first time that anybody asks; empty in a scene without a surface.</summary>
    public static NavMap Map => surface?.Map ?? NavMap.Empty;

    /// <summary>Finds the shortest way; true unless the path is invalid. Give the same path again for a goal that moves.</summary>
    public static bool FindPath(Vector3 from, Vector3 to, int areaMask, NavPath path) => Map.FindPath(from, to, areaMask, path);

    /// <summary>Finds the point of the ground that is nearest to a point.</summary>
    public static bool Sample(Vector3 point, float maxDistance, int areaMask, out NavHit hit) => Map.Sample(point, maxDistance, areaMask, out hit);

    /// <summary>Looks along the ground: true if a wall, a ledge or a closed area stands in the straight way.</summary>
    public static bool Raycast(Vector3 from, Vector3 to, int areaMask, out NavHit hit) => Map.Raycast(from, to, areaMask, out hit);

    /// <summary>Finds the nearest wall or ledge.</summary>
    public static bool NearestEdge(Vector3 point, int areaMask, out NavHit hit) => Map.NearestEdge(point, areaMask, out hit);

    internal static IReadOnlyList<NavLink> Links => links;

    internal static void Use(NavSurface used) => surface = used;

    internal static void Leave(NavSurface left)
    {
        if (ReferenceEquals(surface, left)) surface = null;
    }

    internal static void Open(NavLink link)
    {
        links.Add(link);
        if (surface is { IsBaked: true }) Map.Add(link.Crossing);
    }

    internal static void Close(NavLink link)
    {
        links.Remove(link);
        if (surface is { IsBaked: true }) Map.Remove(link.Crossing);
    }
}
