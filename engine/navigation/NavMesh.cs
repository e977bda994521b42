namespace Engine;

/// <summary>The ground of the current scene that characters can walk on.</summary>
public static class NavMesh
{
    static readonly List<NavLink> links = [];
    static readonly List<NavSurface> surfaces = [];

    /// <summary>Metres from the middle of a person to where he needs room.</summary>
    const float Person = .4f;

    public const int AllAreas = NavMap.AllAreas;

    /// <summary>That of people. Baked the first time that anybody asks; empty in a scene without a surface.</summary>
    public static NavMap Map => MapFor(Person);

    /// <summary>The ground for bodies of this size, or for the next larger ones; where none are so large, for the largest.</summary>
    public static NavMap MapFor(float radius)
    {
        NavSurface best = null;
        foreach (var surface in surfaces)
            if (best is null || (best.Walker.Radius < radius - 1e-3f ? surface.Walker.Radius >= best.Walker.Radius
                : surface.Walker.Radius >= radius - 1e-3f && surface.Walker.Radius <= best.Walker.Radius))
                best = surface;
        return best?.Map ?? NavMap.Empty;
    }

    /// <summary>To be told when something solid has come, gone or moved: the ground around it is looked at anew.</summary>
    public static void Changed(Box where)
    {
        foreach (var surface in surfaces) surface.Change(where);
    }

    /// <summary>Finds the shortest way; true unless the path is invalid. Give the same path again for a goal that moves.</summary>
    public static bool FindPath(Vector3 from, Vector3 to, int areaMask, NavPath path) => Map.FindPath(from, to, areaMask, path);

    /// <summary>Finds the point of the ground that is nearest to a point.</summary>
    public static bool Sample(Vector3 point, float maxDistance, int areaMask, out NavHit hit) => Map.Sample(point, maxDistance, areaMask, out hit);

    /// <summary>Looks along the ground: true if a wall, a ledge or a closed area stands in the straight way.</summary>
    public static bool Raycast(Vector3 from, Vector3 to, int areaMask, out NavHit hit) => Map.Raycast(from, to, areaMask, out hit);

    /// <summary>Finds the nearest wall or ledge.</summary>
    public static bool NearestEdge(Vector3 point, int areaMask, out NavHit hit) => Map.NearestEdge(point, areaMask, out hit);

    internal static IReadOnlyList<NavLink> Links => links;

    internal static void Use(NavSurface used) => surfaces.Add(used);
    internal static void Leave(NavSurface left) => surfaces.Remove(left);

    internal static void Open(NavLink link)
    {
        links.Add(link);
        foreach (var surface in surfaces)
            if (surface.IsBaked) surface.Map.Add(link.Crossing);
    }

    internal static void Close(NavLink link)
    {
        links.Remove(link);
        foreach (var surface in surfaces)
            if (surface.IsBaked) surface.Map.Remove(link.Crossing);
    }
}
