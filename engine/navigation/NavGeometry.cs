namespace Engine;

/// <summary>The triangles that a mesh is baked from, and the zones that change the ground within them.</summary>
public class NavGeometry
{
    internal readonly List<Triangle> Triangles = [];
    internal readonly List<Zone> Zones = [];

    /// <summary>Nothing is baked beyond, however far a triangle reaches.</summary>
    public Box Bounds = new(new(-1e4f), new(1e4f));

    /// <summary>The ground inside a zone of this area is cut out.</summary>
    public const int Blocked = -1;

    /// <summary>Adds a surface, clockwise seen from outside; a solid one is closed and has no ground within.</summary>
    public void Add(ReadOnlySpan<Vector3> positions, ReadOnlySpan<int> triangles, in Matrix4x4 pose, int area = 0, bool solid = false)
    {
        bool mirrored = pose.GetDeterminant() < 0;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            var a = Vector3.Transform(positions[triangles[i]], pose);
            var b = Vector3.Transform(positions[triangles[i + 1]], pose);
            var c = Vector3.Transform(positions[triangles[i + 2]], pose);
            Triangles.Add(mirrored ? new(a, c, b, (byte)area, solid) : new(a, b, c, (byte)area, solid));
        }
    }

    public void AddBox(in Matrix4x4 pose, Vector3 size, int area = 0)
    {
        Span<Vector3> corners = stackalloc Vector3[8];
        for (int i = 0; i < 8; i++) corners[i] = size * new Vector3((i & 1) - .5f, (i >> 1 & 1) - .5f, (i >> 2) - .5f);
        Add(corners, BoxTriangles, pose, area, true);
    }

    public void AddBox(Box box, int area = 0) => AddBox(Matrix4x4.CreateTranslation(box.Center), box.Size, area);

    /// <summary>Gives the ground inside a box another area, or cuts it out with <see cref="Blocked"/>.</summary>
    public void AddZone(in Matrix4x4 pose, Vector3 size, int area)
    {
        if (!Matrix4x4.Invert(pose, out var inverse)) return;

        var reach = Vector3.Abs(Vector3.TransformNormal(new(size.X / 2, 0, 0), pose))
            + Vector3.Abs(Vector3.TransformNormal(new(0, size.Y / 2, 0), pose))
            + Vector3.Abs(Vector3.TransformNormal(new(0, 0, size.Z / 2), pose));
        Zones.Add(new(inverse, size / 2, new(pose.Translation - reach, pose.Translation + reach), area));
    }

    static ReadOnlySpan<int> BoxTriangles =>
    [
        0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6,
        0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7,
        0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5,
    ];

    internal readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C, byte Area, bool Solid);

    internal readonly record struct Zone(Matrix4x4 ToLocal, Vector3 HalfSize, Box Bounds, int Area)
    {
        public bool Contains(Vector3 point)
        {
            if (!Bounds.Contains(point)) return false;
            var p = Vector3.Abs(Vector3.Transform(point, ToLocal));
            return p.X <= HalfSize.X && p.Y <= HalfSize.Y && p.Z <= HalfSize.Z;
        }
    }
}
