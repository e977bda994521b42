/*
 * Builds a level for navigation tests from a size and a seed, and the same pair gives the same
 * level again. Walls and crates go through Add, which puts one box both into the geometry and into
 * the list of walls, so that distances can be checked against plain boxes. The ground is only in
 * the geometry.
 */
namespace HollowHunt.Tests;

/// <summary>Rooms of 5 x 5 m with a door of 1 m in most walls, and crates that stand about.</summary>
static class NavTown
{
    const float Room = 5, Door = 1, Thickness = .2f;

    public static (NavGeometry Geometry, List<Wall> Walls) Build(float size, int seed)
    {
        NavGeometry geometry = new();
        List<Wall> walls = [];
        Random random = new(seed);
        geometry.AddBox(Matrix4x4.CreateTranslation(size / 2, -.5f, size / 2), new(size, 1, size));
        for (float line = 0; line <= size; line += Room)
            for (float start = 0; start < size; start += Room)
                foreach (bool turned in new[] { false, true })
                {
                    float door = line == 0 || line == size || random.Next(8) == 0 ? Room : .6f + random.NextSingle() * (Room - Door - 1.2f);
                    AddWall(line, start, start + door, turned);
                    AddWall(line, start + door + Door, start + Room, turned);
                }
        for (int i = 0; i < size * size / 150; i++)
            Add(new(random.NextSingle() * size, .5f, random.NextSingle() * size), random.NextSingle() * 3,
                new(.3f + random.NextSingle(), 1, .3f + random.NextSingle()));
        return (geometry, walls);

        void AddWall(float line, float from, float to, bool turned)
        {
            if (to <= from) return;
            float middle = (from + to) / 2;
            Add(turned ? new(line, 1.5f, middle) : new(middle, 1.5f, line), 0, turned ? new(Thickness, 3, to - from) : new(to - from, 3, Thickness));
        }

        void Add(Vector3 center, float turn, Vector3 size)
        {
            // Turned first and moved second, or the box would swing about the origin.
            var pose = Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(center);
            geometry.AddBox(pose, size);
            Matrix4x4.Invert(pose, out var toLocal);
            walls.Add(new(toLocal, size / 2));
        }
    }

    public readonly record struct Wall(Matrix4x4 ToLocal, Vector3 HalfSize)
    {
        /// <summary>Along the level.</summary>
        public float DistanceTo(Vector3 point)
        {
            // Inside the box the differences are negative and become 0, so a point in a wall has
            // the distance 0.
            var beyond = Vector3.Max(Vector3.Abs(Vector3.Transform(point, ToLocal)) - HalfSize, default);
            return new Vector2(beyond.X, beyond.Z).Length();
        }
    }
}
