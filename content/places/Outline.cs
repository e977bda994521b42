namespace HollowHunt;

/// <summary>The ground that a place covers with all its storeys.</summary>
sealed class Outline
{
    /// <summary>Metres: every border of every plan lies on such a step.</summary>
    const float Step = .5f;
    const float Lowest = -30, Highest = 60, Thick = 1;

    readonly HashSet<(int X, int Z)> covered = [];

    public void Add(Vector3 middle, float width, float length)
    {
        int left = (int)MathF.Round((middle.X - width / 2) / Step), right = (int)MathF.Round((middle.X + width / 2) / Step);
        int near = (int)MathF.Round((middle.Z - length / 2) / Step), far = (int)MathF.Round((middle.Z + length / 2) / Step);
        for (int x = left; x < right; x++)
            for (int z = near; z < far; z++) covered.Add((x, z));
    }

    /// <summary>Stands all around and is felt only by those who would leave: no look, no shot and no light ends at it.</summary>
    public SceneObject Wall()
    {
        SceneObject wall = new("Edge") { Layer = GameLayers.Edge };
        foreach (var (x, z) in covered)
            foreach (var (outX, outZ) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
            {
                // one piece for each straight part, begun where the part begins
                var (alongX, alongZ) = (Math.Abs(outZ), Math.Abs(outX));
                if (!IsBorder(x, z) || IsBorder(x - alongX, z - alongZ)) continue;

                int length = 1;
                while (IsBorder(x + alongX * length, z + alongZ * length)) length++;
                float reach = length * Step / 2;
                Vector3 middle = new((x + .5f) * Step + alongX * (reach - Step / 2) + outX * (Step + Thick) / 2, (Lowest + Highest) / 2, (z + .5f) * Step + alongZ * (reach - Step / 2) + outZ * (Step + Thick) / 2);
                wall.Add(new BoxCollider { Center = middle, Size = new(alongX * reach * 2 + alongZ * Thick, Highest - Lowest, alongZ * reach * 2 + alongX * Thick) });

                bool IsBorder(int atX, int atZ) => covered.Contains((atX, atZ)) && !covered.Contains((atX + outX, atZ + outZ));
            }
        return wall;
    }
}
