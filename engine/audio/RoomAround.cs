namespace Engine;

/// <summary>How large the room is in which somebody listens, and how much of it is open. Looks one way in each frame.</summary>
sealed class RoomAround
{
    /// <summary>Metres to the walls of a hall, and those after which it is open air.</summary>
    const float Hall = 7, Farthest = 40;

    static readonly Vector3[] ways = [Vector3.UnitY, .. Enumerable.Range(0, 12).Select(i => Quaternion.Euler(i % 3 * -22, i * 150, 0) * Vector3.UnitZ)];

    readonly float[] metres = new float[ways.Length];
    int looked;

    /// <summary>Against a hall, and the share of all ways that end at a wall.</summary>
    public float Size { get; private set; } = 1;
    public float Closed { get; private set; } = 1;

    public void Look(Vector3 from, int walls)
    {
        // the first time all around
        do
        {
            int way = looked++ % ways.Length;
            metres[way] = Physics.Ray(from, ways[way], out var wall, Farthest, walls, triggers: false) ? wall.Distance : Farthest;
        }
        while (looked < ways.Length);

        float sum = 0, closed = 0;
        foreach (float far in metres)
        {
            if (far >= Farthest) continue;
            sum += far;
            closed++;
        }
        Size = closed == 0 ? 1 : sum / closed / Hall;
        Closed = closed / ways.Length;
    }
}
