namespace Engine;

/// <summary>Ground of one area that nowhere lies above itself: its height at every cell, NaN where there is none.</summary>
sealed class NavPatch(int x, int z, int width, int depth, byte area)
{
    public readonly int Width = width;
    public readonly byte Area = area;
    public readonly float[] Heights = new float[width * depth];

    /// <summary>The height at a place given in cells, NaN beyond the ground.</summary>
    public float HeightAt(float cellX, float cellZ)
    {
        float u = Math.Clamp(cellX - x, 0, Width - 1), v = Math.Clamp(cellZ - z, 0, depth - 1);
        int left = Math.Min((int)u, Width - 2), low = Math.Min((int)v, depth - 2);
        u -= left;
        v -= low;

        float height = 0, weight = 0;
        Count(0, (1 - u) * (1 - v));
        Count(1, u * (1 - v));
        Count(Width, (1 - u) * v);
        Count(Width + 1, u * v);
        return height / weight;

        void Count(int corner, float share)
        {
            float here = Heights[low * Width + left + corner];
            if (float.IsNaN(here)) return;
            share += 1e-6f;
            height += here * share;
            weight += share;
        }
    }
}
