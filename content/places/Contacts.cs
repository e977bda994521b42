namespace HollowHunt;

/// <summary>Finds the sides of boxes that lie against others or within them, where nobody ever sees them.</summary>
/// <remarks>All of them stand square to the world.</remarks>
sealed class Contacts
{
    /// <summary>Metres that two boxes may be apart and still touch.</summary>
    const float Slack = .002f;

    /// <summary>Each cube of so many metres knows the boxes that reach into it.</summary>
    const float Cube = 4;

    readonly Dictionary<(int X, int Y, int Z), List<Box>> cubes = [];

    public void Add(in Box box)
    {
        var (first, last) = Cubes(box);
        for (int x = first.X; x <= last.X; x++)
            for (int y = first.Y; y <= last.Y; y++)
                for (int z = first.Z; z <= last.Z; z++)
                {
                    if (!cubes.TryGetValue((x, y, z), out var boxes)) cubes[(x, y, z)] = boxes = [];
                    boxes.Add(box);
                }
    }

    /// <summary>Whether others cover all of a box's side that faces along an axis (0 to 2) or against it.</summary>
    public bool Hide(in Box box, int axis, bool isBeyond)
    {
        // a sheet right before the side
        var (min, max) = box;
        float place = isBeyond ? max[axis] + Slack : min[axis] - Slack;
        min[axis] = max[axis] = place;
        Box whole = new(min, max);
        List<Box> left = [whole], rest = [];
        var (first, last) = Cubes(whole);
        for (int x = first.X; x <= last.X; x++)
            for (int y = first.Y; y <= last.Y; y++)
                for (int z = first.Z; z <= last.Z; z++)
                {
                    if (!cubes.TryGetValue((x, y, z), out var boxes)) continue;

                    foreach (ref readonly var other in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(boxes))
                    {
                        if (!other.Touches(whole)) continue;

                        var cover = other.Grown(Slack / 2);
                        foreach (var sheet in left) Cut(sheet, cover, axis, rest);
                        (left, rest) = (rest, left);
                        rest.Clear();
                        if (left.Count == 0) return true;
                    }
                }
        return false;
    }

    /// <summary>Adds what a box leaves uncovered of a sheet.</summary>
    static void Cut(in Box sheet, in Box by, int axis, List<Box> rest)
    {
        if (!by.Touches(sheet))
        {
            rest.Add(sheet);
            return;
        }

        var (min, max) = sheet;
        for (int i = 0; i < 3; i++)
        {
            if (i == axis) continue;

            if (min[i] < by.Min[i])
            {
                var end = max;
                end[i] = by.Min[i];
                rest.Add(new(min, end));
                min[i] = by.Min[i];
            }
            if (max[i] > by.Max[i])
            {
                var begin = min;
                begin[i] = by.Max[i];
                rest.Add(new(begin, max));
                max[i] = by.Max[i];
            }
        }
    }

    static ((int X, int Y, int Z) First, (int X, int Y, int Z) Last) Cubes(in Box box)
    {
        return (Of(box.Min), Of(box.Max));

        static (int, int, int) Of(Vector3 at) => ((int)MathF.Floor(at.X / Cube), (int)MathF.Floor(at.Y / Cube), (int)MathF.Floor(at.Z / Cube));
    }
}
