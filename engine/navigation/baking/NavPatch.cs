namespace Engine;

/// <summary>Ground of one area that nowhere lies above itself.</summary>
sealed class NavPatch
{
    public readonly byte Area;

    readonly int x, z, width, depth;
    /// <summary>One for each cell, NaN where there is no ground; null where all are the same.</summary>
    readonly float[] heights;
    readonly float level;

    /// <param name="x">Where the heights begin, in cells.</param>
    public NavPatch(int x, int z, int width, float[] heights, byte area)
    {
        this.x = x;
        this.z = z;
        this.width = width;
        depth = heights.Length / width;
        Area = area;
        level = heights.First(height => !float.IsNaN(height));
        foreach (float height in heights)
            if (MathF.Abs(height - level) > 1e-3f) this.heights = heights;
    }

    public NavPatch(Unpacking packed)
    {
        int[] head = packed.Take<int>(6);
        x = head[0];
        z = head[1];
        width = head[2];
        depth = head[3];
        Area = (byte)head[4];
        level = packed.Take<float>(1)[0];
        if (head[5] > 0) heights = packed.Take<float>(head[5]);
    }

    public void Pack(Packing packing)
    {
        packing.Add<int>([x, z, width, depth, Area, heights?.Length ?? 0]);
        packing.Add<float>([level]);
        packing.Add<float>(heights);
    }

    /// <summary>The height at a place given in cells; NaN far from the ground.</summary>
    public float HeightAt(float cellX, float cellZ)
    {
        if (heights is null) return level;

        float u = Math.Clamp(cellX - x, 0, width - 1), v = Math.Clamp(cellZ - z, 0, depth - 1);
        int left = Math.Min((int)u, width - 2), low = Math.Min((int)v, depth - 2);
        u -= left;
        v -= low;

        float height = 0, weight = 0;
        Count(0, (1 - u) * (1 - v));
        Count(1, u * (1 - v));
        Count(width, (1 - u) * v);
        Count(width + 1, u * v);
        return height / weight;

        void Count(int corner, float share)
        {
            float here = heights[low * width + left + corner];
            if (float.IsNaN(here)) return;

            // what lies at the edge of the ground still counts a little
            share += 1e-6f;
            height += here * share;
            weight += share;
        }
    }
}
