namespace HollowHunt;

/// <summary>The way of somebody who was only just put there: he has come over some floor, and not through a wall.</summary>
public static class CameFrom
{
    /// <summary>Degrees by which it is sought farther to either side, and the most; metres to which a stair rises or falls from one mark to the next.</summary>
    const int Aside = 20, Most = 160;
    const float Rises = .3f;

    /// <summary>So many marks from where he stands, so many metres apart: straight from behind him, if there is room, and else round a corner.</summary>
    public static IEnumerable<Vector3> Behind(Transform who, int marks, float apart)
    {
        Vector3 mark = who.Position, back = -who.Forward;
        float room = 0;
        for (int i = 0; i < marks; i++, mark += back * apart, room -= apart)
        {
            if (room < apart) (back, room) = Free(mark, back, (marks - i) * apart);
            if (NavMesh.Sample(mark, Rises, NavMesh.AllAreas, out var ground)) mark.Y = ground.Position.Y;
            yield return mark;
        }
    }

    /// <summary>On as before, if there is room for so many metres; else to where there is most of it.</summary>
    static (Vector3 Way, float Room) Free(Vector3 from, Vector3 ahead, float metres)
    {
        var (best, most) = (ahead, 0f);
        for (int aside = 0; aside <= Most; aside += Aside)
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                var way = Quaternion.About(Vector3.UnitY, side * aside) * ahead;
                if (!NavMesh.Raycast(from, from + way * metres, NavMesh.AllAreas, out var edge)) return (way, metres);
                if (edge.Distance > most) (best, most) = (way, edge.Distance);
            }
        return (best, most);
    }
}
