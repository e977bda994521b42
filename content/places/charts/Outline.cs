namespace HollowHunt;

/// <summary>The ground that a place covers with all its storeys.</summary>
sealed class Outline
{
    /// <summary>Metres: every border of every plan lies on such a step.</summary>
    const float Step = .5f;
    const float Lowest = -30, Highest = 60;
    /// <summary>Steps. Who is squeezed into something thin comes out on the other side.</summary>
    const int Thick = 8;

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
        var around = Around();
        foreach (var (x, z) in around.Order().ToArray())
        {
            if (!around.Contains((x, z))) continue;

            // blocks as large as can be
            int wide = 1, deep = 1;
            while (around.Contains((x, z + deep))) deep++;
            while (Enumerable.Range(z, deep).All(row => around.Contains((x + wide, row)))) wide++;
            for (int i = 0; i < wide; i++)
                for (int k = 0; k < deep; k++) around.Remove((x + i, z + k));
            wall.Add(new BoxCollider
            {
                Center = new((x + wide / 2f) * Step, (Lowest + Highest) / 2, (z + deep / 2f) * Step), Size = new(wide * Step, Highest - Lowest, deep * Step),
            });
        }
        return wall;
    }

    /// <summary>What is near the place and no part of it.</summary>
    HashSet<(int X, int Z)> Around()
    {
        HashSet<(int, int)> around = [];
        foreach (var (x, z) in covered)
        {
            if (covered.Contains((x + 1, z)) && covered.Contains((x - 1, z)) && covered.Contains((x, z + 1)) && covered.Contains((x, z - 1))) continue;

            for (int i = -Thick; i <= Thick; i++)
                for (int k = -Thick; k <= Thick; k++)
                    if (!covered.Contains((x + i, z + k))) around.Add((x + i, z + k));
        }
        return around;
    }
}
