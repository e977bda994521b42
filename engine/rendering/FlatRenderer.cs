using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Shows flat shapes that turn to whoever looks, so they are made anew for every picture.</summary>
public abstract class FlatRenderer : Renderer
{
    static readonly Material plain = new(Shader.UnlitTransparent) { Name = "Flat" };

    protected FlatRenderer() => (CastsShadows, Material) = (false, plain);

    internal abstract void Paint(FlatShapes shapes, Vector3 eye);
}

[StructLayout(LayoutKind.Sequential)]
record struct FlatCorner(Vector3 Position, Vector2 Uv, Color32 Color);

/// <summary>Squares and bands, four corners each.</summary>
sealed class FlatShapes
{
    readonly List<FlatCorner> corners = [];

    /// <summary>Where the camera looks.</summary>
    public Vector3 Ahead;

    public ReadOnlySpan<FlatCorner> Corners => CollectionsMarshal.AsSpan(corners);
    public int Count => corners.Count / 4;

    public void Clear() => corners.Clear();

    public void Add(FlatCorner a, FlatCorner b, FlatCorner c, FlatCorner d)
    {
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
        corners.Add(d);
    }

    /// <summary>A band through points whose broad side faces the eye.</summary>
    /// <param name="at">Place, width, colour, and how far along the whole it is, from 0 to 1.</param>
    public void AddBand(int count, bool closed, Vector3 eye, Func<int, (Vector3 Place, float Width, Color Color, float Along)> at)
    {
        if (count < 2) return;

        FlatCorner lastLeft = default, lastRight = default;
        for (int i = 0; i < count + (closed ? 1 : 0); i++)
        {
            var (place, width, color, along) = at(i % count);
            if (i == count) along = 1;
            var before = at(closed ? (i + count - 1) % count : Math.Max(i - 1, 0)).Place;
            var after = at(closed ? (i + 1) % count : Math.Min(i + 1, count - 1)).Place;
            var across = Vector3.Cross(after - before, eye - place).Normalized * (width / 2);
            FlatCorner left = new(place - across, new(along, 0), color), right = new(place + across, new(along, 1), color);
            if (i > 0) Add(lastLeft, lastRight, right, left);
            (lastLeft, lastRight) = (left, right);
        }
    }
}
