namespace Engine;

/// <summary>What lies around each corner of a closed mesh.</summary>
sealed class Neighbours
{
    readonly int[] starts, places, corners;

    /// <summary>The corners that share an edge with this one.</summary>
    public ReadOnlySpan<int> this[int corner] => corners.AsSpan(starts[corner], starts[corner + 1] - starts[corner]);

    /// <summary>Where in the list of triangles the corner stands.</summary>
    public ReadOnlySpan<int> Places(int corner) => places.AsSpan(starts[corner], starts[corner + 1] - starts[corner]);

    public Neighbours(int count, int[] triangles)
    {
        starts = new int[count + 2];
        places = new int[triangles.Length];
        corners = new int[triangles.Length];
        Find(triangles);
    }

    /// <summary>Looks at other triangles, which may be fewer.</summary>
    public void Find(ReadOnlySpan<int> triangles)
    {
        // each count stands two further on, and each beginning one, until all are filled
        Array.Clear(starts);
        foreach (int corner in triangles) starts[corner + 2]++;
        for (int i = 2; i < starts.Length; i++) starts[i] += starts[i - 1];
        for (int i = 0; i < triangles.Length; i++)
        {
            int place = starts[triangles[i] + 1]++;
            places[place] = i;
            // On a closed surface every neighbour comes next in exactly one triangle.
            corners[place] = triangles[Next(i)];
        }
    }

    /// <summary>The place of the triangle's next corner.</summary>
    public static int Next(int place) => place % 3 == 2 ? place - 2 : place + 1;

    public static int Last(int place) => place % 3 == 0 ? place + 2 : place - 1;
}
