namespace Engine;

/// <summary>Puts meshes together from plain parts, in metres.</summary>
public sealed class MeshBuilder
{
    record struct Point(Vector3 Position, Vector3 Normal, Vector2 Uv, Color Color);

    readonly Blocks<Point> corners = new();
    readonly Blocks<int> triangles = new();
    readonly List<int> parts = [];
    readonly List<Slab> slabs = [];
    readonly List<Piece> pieces = [];
    bool isColored;

    /// <summary>Moves, turns and sizes what is added from now on.</summary>
    public Matrix4x4 At = Matrix4x4.Identity;

    public Color Color = Color.White;

    /// <summary>What follows is part of a wall that stands between these heights: dirt collects there.</summary>
    public (float Foot, float Top)? Stands;

    /// <summary>Boxes that follow are sawn from wood: the grain runs along each, and no two are alike.</summary>
    public bool Timber;

    /// <summary>On a surface without a picture the first of a corner's coordinates tells by its size what they mean.</summary>
    const float Mark = 10;
    Vector2? cut;

    /// <summary>Metres below which one side of a box may be no more than the edge of the others.</summary>
    const float Edge = .12f;

    /// <summary>What follows gets the next material.</summary>
    public MeshBuilder NextPart()
    {
        parts.Add(triangles.Count);
        return this;
    }

    /// <summary>Four corners, clockwise seen from outside, from the lower left one on.</summary>
    /// <param name="lit">The way that it faces for the light, if another.</param>
    public MeshBuilder Quad(Vector3 lowerLeft, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Vector3? lit = null)
    {
        // by its diagonals, since two of its corners may be one
        var normal = lit ?? Vector3.Cross(upperRight - lowerLeft, lowerRight - upperLeft).Normalized;
        int first = corners.Count;
        Corner(lowerLeft, normal, new(0, 0));
        Corner(upperLeft, normal, new(0, 1));
        Corner(upperRight, normal, new(1, 1));
        Corner(lowerRight, normal, new(1, 0));
        triangles.AddAll([first, first + 1, first + 2, first, first + 2, first + 3]);
        return this;
    }

    /// <summary>A sheet that bends smoothly, of so many quads each way; its corners are asked from the lower left one on, seen from outside.</summary>
    public MeshBuilder Sheet(int wide, int tall, Func<int, int, Vector3> at)
    {
        int first = corners.Count;
        for (int k = 0; k <= tall; k++)
            for (int i = 0; i <= wide; i++)
            {
                Vector3 right = at(Math.Min(i + 1, wide), k) - at(Math.Max(i - 1, 0), k), up = at(i, Math.Min(k + 1, tall)) - at(i, Math.Max(k - 1, 0));
                Corner(at(i, k), Vector3.Cross(up, right).Normalized, new((float)i / wide, (float)k / tall));
                if (i == wide || k == tall) continue;

                int here = first + k * (wide + 1) + i, above = here + wide + 1;
                triangles.AddAll([here, above, above + 1, here, above + 1, here + 1]);
            }
        return this;
    }

    /// <param name="shows">Says of the way that a side faces whether anybody can ever see it; without it all are.</param>
    public MeshBuilder Box(Vector3 center, Vector3 size, Predicate<Vector3> shows = null)
    {
        var half = size / 2;
        float middling = MathF.Max(MathF.Min(size.X, size.Y), MathF.Min(MathF.Max(size.X, size.Y), size.Z));
        ReadOnlySpan<Vector3> sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];
        foreach (var side in sides)
        {
            if (shows?.Invoke(side) == false) continue;

            cut = Timber ? Cut(center, size, side) : null;
            var up = side.Y == 0 ? Vector3.UnitY : Vector3.UnitZ;
            var right = Vector3.Cross(side, up);
            // seen from afar, a board's edge is a row of specks long before the board is one
            float narrow = MathF.Min(MathF.Abs(Vector3.Dot(size, up)), MathF.Abs(Vector3.Dot(size, right)));
            Begin(narrow < Edge && narrow < middling / 2 ? new(narrow, narrow, 0) : size);
            Vector3 middle = center + side * half, u = up * half, r = right * half;
            Quad(middle - r - u, middle - r + u, middle + r + u, middle + r - u);
        }
        cut = null;
        Begin();
        AddSlab(center, half);
        return this;
    }

    /// <summary>Whether a side of a piece of wood shows its grain upright (1), lying (2) or from its end (3), and which piece it is.</summary>
    Vector2 Cut(Vector3 center, Vector3 size, Vector3 side)
    {
        int Axis(Vector3 way)
        {
            var turned = Vector3.Abs(Vector3.TransformNormal(way, At));
            return turned.Y >= MathF.Max(turned.X, turned.Z) ? 1 : turned.X > turned.Z ? 0 : 2;
        }

        float most = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        int grain = Axis(size.X == most ? Vector3.UnitX : size.Y == most ? Vector3.UnitY : Vector3.UnitZ), faces = Axis(side);
        bool isLong = most > 1.2f * (size.X + size.Y + size.Z - most - MathF.Min(size.X, MathF.Min(size.Y, size.Z)));
        var at = Vector3.Transform(center, At);
        float which = MathF.Abs(at.X * 3.17f + at.Y * 5.71f + at.Z * 7.93f) % 1;
        bool isUpright = grain == (faces == 1 ? 2 : 1);
        return new(-Mark - which, grain == faces ? isLong ? -3 : faces == 1 ? -1 : -2 : isUpright ? -1 : -2);
    }

    /// <summary>Around an axis; with another radius at its end a cone.</summary>
    public MeshBuilder Cylinder(Vector3 from, Vector3 to, float radius, float endRadius = -1, int sides = 16, bool closed = true)
    {
        if (endRadius < 0) endRadius = radius;
        var turn = Quaternion.Look(to - from, MathF.Abs((to - from).Normalized.Y) > .9f ? Vector3.UnitZ : Vector3.UnitY);
        Vector3 right = turn.Right, up = turn.Up, along = turn.Forward;
        float slope = (radius - endRadius) / MathF.Max((to - from).Length(), 1e-5f);
        int first = corners.Count;
        float wide = MathF.Max(radius, endRadius) * 2;
        Begin(new(wide, wide, (to - from).Length()));
        for (int i = 0; i <= sides; i++)
        {
            float share = (float)i / sides;
            var (sin, cos) = MathF.SinCos(share * MathF.Tau);
            var outwards = right * cos + up * sin;
            var normal = (outwards + along * slope).Normalized;
            Corner(from + outwards * radius, normal, new(share, 0));
            Corner(to + outwards * endRadius, normal, new(share, 1));
            if (i < sides) triangles.AddAll([first + i * 2, first + i * 2 + 2, first + i * 2 + 1, first + i * 2 + 1, first + i * 2 + 2, first + i * 2 + 3]);
        }
        if (closed) Lid(from, -along, right, up, radius, sides, true);
        if (closed) Lid(to, along, right, up, endRadius, sides, false);
        Begin();
        return this;
    }

    /// <param name="lowest">Nobody sees what lies below this height.</param>
    public MeshBuilder Ball(Vector3 center, Vector3 size, int sides = 24, float lowest = float.NegativeInfinity)
    {
        int rings = sides / 2, lowestRing = 0, first = corners.Count;
        while (center.Y - MathF.Cos((lowestRing + 1f) / rings * MathF.PI) * size.Y / 2 < lowest) lowestRing++;
        Begin(size);
        for (int ring = lowestRing; ring <= rings; ring++)
            for (int i = 0; i <= sides; i++)
            {
                var (y, r) = MathF.SinCos((float)ring / rings * MathF.PI - MathF.PI / 2);
                var (sin, cos) = MathF.SinCos((float)i / sides * MathF.Tau);
                Vector3 outwards = new(cos * r, y, sin * r);
                Corner(center + outwards * size / 2, (outwards / size).Normalized, new((float)i / sides, (float)ring / rings));
                if (ring == rings || i == sides) continue;

                int at = first + (ring - lowestRing) * (sides + 1) + i, above = at + sides + 1;
                // at either end a ring is a single point
                if (ring < rings - 1) triangles.AddAll([at, above, above + 1]);
                if (ring > 0) triangles.AddAll([at, above + 1, at + 1]);
            }
        Begin();
        return this;
    }

    /// <summary>A piece begins that nobody misses from afar, or what must stay.</summary>
    /// <param name="size">Measured before it is moved and sized.</param>
    public MeshBuilder Begin(Vector3? size = null)
    {
        float covers = float.PositiveInfinity;
        if (size is { } box)
            covers = MathF.Sqrt(MathF.Max(box.X * box.Y, MathF.Max(box.Y * box.Z, box.Z * box.X))) * MathF.Cbrt(MathF.Abs(At.GetDeterminant()));
        // what came before the first piece stays too
        if (pieces.Count == 0 && triangles.Count > 0) pieces.Add(new(0, float.PositiveInfinity));
        if (pieces.Count > 0 && pieces[^1].First == triangles.Count) pieces.RemoveAt(pieces.Count - 1);
        if (pieces.Count == 0 || pieces[^1].Size != covers) pieces.Add(new(triangles.Count, covers));
        return this;
    }

    public int TriangleCount => triangles.Count / 3;

    /// <summary>Takes over all that another one has made, which has no parts.</summary>
    public void Add(MeshBuilder other)
    {
        if (other.triangles.Count == 0) return;

        int corner = corners.Count, first = triangles.Count;
        Begin();
        corners.AddAll(other.corners.Each(static one => one));
        triangles.AddAll(other.triangles.Each(one => one + corner));
        slabs.AddRange(other.slabs);
        foreach (var piece in other.pieces)
        {
            if (piece.First == 0) pieces.RemoveAt(pieces.Count - 1);
            pieces.Add(piece with { First = first + piece.First });
        }
        Begin();
        isColored |= other.isColored;
    }

    public Mesh Build(string name = "")
    {
        Mesh mesh = new()
        {
            Name = name, Positions = corners.Each(static corner => corner.Position), Normals = corners.Each(static corner => corner.Normal),
            Uvs = corners.Each(static corner => corner.Uv), Triangles = triangles.Each(static corner => corner), Parts = [.. parts], Slabs = [.. slabs],
            Pieces = pieces.Exists(static p => float.IsFinite(p.Size)) ? [.. pieces] : [],
            Colors = isColored ? corners.Each(static corner => corner.Color) : null,
        };
        mesh.Changed();
        return mesh;
    }

    /// <summary>Whatever is smaller hides too little to be worth a look.</summary>
    void AddSlab(Vector3 center, Vector3 half)
    {
        const float least = .5f;
        Span<Vector3> sides = [new(half.X, 0, 0), new(0, half.Y, 0), new(0, 0, half.Z)];
        foreach (ref var side in sides) side = Vector3.TransformNormal(side, At);
        sides.Sort(static (a, b) => b.LengthSquared().CompareTo(a.LengthSquared()));
        if (sides[1].Length() > least) slabs.Add(new(Vector3.Transform(center, At), sides[0], sides[1], sides[2]));
    }

    void Lid(Vector3 center, Vector3 normal, Vector3 right, Vector3 up, float radius, int sides, bool turned)
    {
        if (radius <= 0) return;

        int first = corners.Count;
        Corner(center, normal, new(.5f, .5f));
        for (int i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos((float)i / sides * MathF.Tau);
            Corner(center + (right * cos + up * sin) * radius, normal, new(.5f + cos / 2, .5f + sin / 2));
            if (i < sides) triangles.AddAll(turned ? [first, first + i + 2, first + i + 1] : [first, first + i + 1, first + i + 2]);
        }
    }

    void Corner(Vector3 position, Vector3 normal, Vector2 uv)
    {
        corners.Add(new(Vector3.Transform(position, At), Vector3.TransformNormal(normal, At).Normalized,
            cut ?? (Stands is { } wall ? new(Mark + position.Y - wall.Foot, Mark + wall.Top - position.Y) : uv), Color));
        isColored |= Color != Color.White;
    }
}
