namespace Engine;

/// <summary>Makes a closed net one clean skin: no crumbs, no hidden hollows, no two sheets that share a corner.</summary>
static class Mending
{
    /// <summary>Drops separate pieces that hold less than this many cubic metres; sealed hollows hold less than none.</summary>
    public static int[] DropCrumbs(Vector3[] corners, int[] triangles, float least)
    {
        var root = new int[corners.Length];
        for (int i = 0; i < root.Length; i++) root[i] = i;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            Tie(triangles[i], triangles[i + 1]);
            Tie(triangles[i], triangles[i + 2]);
        }

        var volumes = new Dictionary<int, float>();
        for (int i = 0; i < triangles.Length; i += 3)
        {
            int piece = Root(triangles[i]);
            // Measured from one of the piece's own corners, so that small pieces far from the origin stay exact.
            var from = corners[piece];
            float volume = Vector3.Dot(corners[triangles[i]] - from, Vector3.Cross(corners[triangles[i + 1]] - from, corners[triangles[i + 2]] - from)) / 6;
            volumes[piece] = volumes.GetValueOrDefault(piece) + volume;
        }
        if (volumes.Values.All(volume => volume >= least)) return triangles;

        List<int> kept = [];
        for (int i = 0; i < triangles.Length; i += 3)
            if (volumes[Root(triangles[i])] >= least) kept.AddRange(triangles.AsSpan(i, 3));
        return [.. kept];

        void Tie(int a, int b) => root[Root(a)] = Root(b);

        int Root(int i)
        {
            while (root[i] != i) i = root[i] = root[root[i]];
            return i;
        }
    }

    /// <summary>Drops the corners that no triangle uses.</summary>
    public static T[] DropUnused<T>(T[] corners, int[] triangles)
    {
        var numbers = new int[corners.Length];
        foreach (int corner in triangles) numbers[corner] = 1;
        List<T> used = new(corners.Length);
        for (int i = 0; i < numbers.Length; i++)
        {
            if (numbers[i] == 0) continue;
            numbers[i] = used.Count;
            used.Add(corners[i]);
        }
        for (int i = 0; i < triangles.Length; i++) triangles[i] = numbers[triangles[i]];
        return [.. used];
    }

    /// <summary>Around each corner of a closed surface, every neighbour comes next as often as it comes last.</summary>
    public static bool IsClosed(int corners, int[] triangles)
    {
        var sums = new long[corners];
        for (int i = 0; i < triangles.Length; i++) sums[triangles[i]] += triangles[Neighbours.Next(i)] - triangles[Neighbours.Last(i)];
        return !sums.AsSpan().ContainsAnyExcept(0);
    }

    /// <summary>Where the sheets of two surfaces meet in one corner, gives each its own.</summary>
    public static Vector3[] SplitPinches(Vector3[] corners, int[] triangles)
    {
        Neighbours neighbours = new(corners.Length, triangles);
        List<Vector3> all = new(corners.Length + 64);
        all.AddRange(corners);
        List<(int Place, int Corner)> moved = [];
        for (int corner = 0; corner < corners.Length; corner++)
        {
            // The triangles around a sound corner form one ring. What is left after walking it belongs to another sheet.
            var places = neighbours.Places(corner);
            if (places.Length == 0 || RingLength(places) == places.Length) continue;

            List<int> left = [.. places];
            for (int own = corner; left.Count > 0; own = all.Count, all.Add(corners[corner]))
            {
                int place = left[^1];
                do
                {
                    left.Remove(place);
                    if (own != corner) moved.Add((place, own));
                    place = Across(place, left);
                }
                while (place >= 0);
            }
            all.RemoveAt(all.Count - 1);
        }
        foreach (var (place, corner) in moved) triangles[place] = corner;
        return all.Count > corners.Length ? [.. all] : corners;

        int RingLength(ReadOnlySpan<int> places)
        {
            int place = places[0], length = 0;
            do
            {
                int beside = triangles[Neighbours.Last(place)], next = -1;
                foreach (int other in places)
                {
                    if (triangles[Neighbours.Next(other)] != beside) continue;
                    if (next >= 0) return 0;
                    next = other;
                }
                place = next;
                length++;
            }
            while (place >= 0 && place != places[0] && length <= places.Length);
            return length;
        }

        // Of several triangles beyond an edge, the one that closes the same solid: the first met when turning through its inside.
        int Across(int place, List<int> left)
        {
            int beside = triangles[Neighbours.Last(place)], best = -1;
            float least = float.MaxValue;
            Vector3 at = corners[triangles[place]], edge = Vector3.Normalize(corners[beside] - at);
            var here = corners[triangles[Neighbours.Next(place)]] - at;
            here = Vector3.Normalize(here - edge * Vector3.Dot(here, edge));
            var inwards = Vector3.Cross(edge, here);
            foreach (int other in left)
            {
                if (triangles[Neighbours.Next(other)] != beside) continue;
                var there = corners[triangles[Neighbours.Last(other)]] - at;
                float angle = MathF.Atan2(Vector3.Dot(there, inwards), Vector3.Dot(there, here));
                if (angle <= 0) angle += MathF.Tau;
                if (angle < least) (least, best) = (angle, other);
            }
            return best;
        }
    }
}
