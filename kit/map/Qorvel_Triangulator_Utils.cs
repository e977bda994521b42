/*
 * Turns an outline into index triples by cutting off one convex corner after another until two
 * points are left. Triangulate brings the indices into counterclockwise order by the sign of Area,
 * then lets Snip judge each corner in turn.
 */
namespace Qorvel;

/// <summary>Cuts a flat outline into triangles, ear by ear.</summary>
public class Qorvel_Triangulator_Utils(List<Vector2> points)
{
    readonly List<Vector2> m_points = [.. points];

    /// <returns>Three corners for each triangle; as far as it came for an outline that crosses itself.</returns>
    public int[] Triangulate()
    {
        List<int> triangles = [], left = [.. Enumerable.Range(0, m_points.Count)];
        if (left.Count < 3) return [];
        if (Area() < 0) left.Reverse();

        int at = left.Count - 1;
        // Two rounds without a cut end the loop, so it can't hang when no ear is found; each cut
        // renews the count.
        for (int tries = 2 * left.Count; left.Count > 2 && tries > 0; tries--)
        {
            int u = at % left.Count, v = (u + 1) % left.Count, w = (v + 1) % left.Count;
            at = v;
            if (!Snip(u, v, w, left)) continue;

            triangles.AddRange([left[u], left[v], left[w]]);
            left.RemoveAt(v);
            tries = 2 * left.Count + 1;
        }
        // Turns each triple clockwise: a counterclockwise unit square is cut into 3,0,1 and 1,2,3
        // and comes out as 3,2,1 and 1,0,3.
        triangles.Reverse();
        return [.. triangles];
    }

    /// <returns>Below 0 for an outline that runs clockwise.</returns>
    public float Area()
    {
        float sum = 0;
        for (int q = 0, p = m_points.Count - 1; q < m_points.Count; p = q++) sum += Cross(m_points[p], m_points[q]);
        return sum / 2;
    }

    bool Snip(int u, int v, int w, List<int> left)
    {
        Vector2 a = m_points[left[u]], b = m_points[left[v]], c = m_points[left[w]];
        // Twice the triangle's area, so hollow and straight corners are refused.
        if (Cross(b - a, c - a) < 1e-9f) return false;

        for (int p = 0; p < left.Count; p++)
            if (p != u && p != v && p != w && InsideTriangle(a, b, c, m_points[left[p]])) return false;
        return true;
    }

    /// <summary>
    /// Points on an edge or a corner count as inside, and so prevent the cut.
    /// </summary>
    static bool InsideTriangle(Vector2 a, Vector2 b, Vector2 c, Vector2 p) =>
        Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0;

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
