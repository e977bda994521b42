namespace Engine;

enum ShapeKind { Limb, Block, Cone, Ring }

/// <summary>A solid that clay takes on, given by the distance to its surface; metres, seen from the place that it is added to.</summary>
public readonly record struct Shape
{
    internal ShapeKind Kind { get; init; }

    /// <summary>Where the shape's own coordinates begin, and the directions of its own X, Y and Z.</summary>
    internal Vector3 Origin { get; init; }
    internal Vector3 Right { get; init; }
    internal Vector3 Up { get; init; }
    internal Vector3 Forward { get; init; }

    /// <summary>Along each of its own axes, how much wider the shape is than its radii say.</summary>
    internal Vector3 Stretch { get; init; }
    internal float Length { get; init; }
    internal float Radius0 { get; init; }
    internal float Radius1 { get; init; }
    internal float Rounding { get; init; }
    /// <summary>Above 0, the shape is an open tube with a wall this thick.</summary>
    internal float Wall { get; init; }
    /// <summary>Which part of a longer shape this piece is, from 0 to 1.</summary>
    internal float PieceFrom { get; init; }
    internal float PieceTo { get; init; }

    public static Shape Ball(Vector3 center, float radius) => Ball(center, new Vector3(radius));

    /// <summary>An egg with a radius along each axis.</summary>
    public static Shape Ball(Vector3 center, Vector3 radii) => Upright(ShapeKind.Limb, center) with { Stretch = radii, Radius0 = 1, Radius1 = 1 };

    /// <summary>Round at both ends, with a radius at each.</summary>
    public static Shape Limb(Vector3 from, Vector3 to, float fromRadius, float toRadius) =>
        Between(ShapeKind.Limb, from, to) with { Radius0 = fromRadius, Radius1 = toRadius };

    /// <summary>Flat at both ends, with a radius at each.</summary>
    public static Shape Cone(Vector3 from, Vector3 to, float fromRadius, float toRadius, float rounding = .005f) =>
        Between(ShapeKind.Cone, from, to) with { Radius0 = fromRadius, Radius1 = toRadius, Rounding = rounding };

    /// <summary>A sleeve, a skirt, a pipe: a cone that is open at both ends. Keep the wall thicker than the finest cell.</summary>
    public static Shape Tube(Vector3 from, Vector3 to, float fromRadius, float toRadius, float wall) =>
        Cone(from, to, fromRadius, toRadius, wall * .3f) with { Wall = wall };

    public static Shape Block(Vector3 center, Vector3 size, float rounding = .005f) =>
        Upright(ShapeKind.Block, center) with { Stretch = size / 2, Rounding = rounding };

    /// <summary>Lies flat, like a plate.</summary>
    public static Shape Ring(Vector3 center, float radius, float thickness) =>
        Upright(ShapeKind.Ring, center) with { Radius0 = radius, Radius1 = thickness };

    /// <summary>A bent limb: from one end towards a point between and on to the other end.</summary>
    public static Shape[] Bow(Vector3 from, Vector3 towards, Vector3 to, float fromRadius, float toRadius, int pieces = 5)
    {
        Span<Vector3> points = stackalloc Vector3[pieces + 1];
        for (int i = 0; i <= pieces; i++)
        {
            float t = (float)i / pieces;
            points[i] = Vector3.Lerp(Vector3.Lerp(from, towards, t), Vector3.Lerp(towards, to, t), t);
        }
        return Strand(points, fromRadius, toRadius);
    }

    /// <summary>A limb through many points.</summary>
    public static Shape[] Strand(ReadOnlySpan<Vector3> points, float fromRadius, float toRadius)
    {
        var pieces = new Shape[points.Length - 1];
        for (int i = 0; i < pieces.Length; i++)
        {
            float from = (float)i / pieces.Length, to = (i + 1f) / pieces.Length;
            pieces[i] = Limb(points[i], points[i + 1], float.Lerp(fromRadius, toRadius, from), float.Lerp(fromRadius, toRadius, to)) with
            {
                PieceFrom = from, PieceTo = to
            };
        }
        return pieces;
    }

    /// <summary>Makes the shape wider across, and deeper from front to back, without changing its length.</summary>
    public Shape Wide(float across, float deep = 1) => this with { Stretch = Stretch * new Vector3(across, 1, deep) };

    /// <summary>Turned about its own origin, in degrees: by roll about its Z first, then by pitch about its X, then by yaw about its Y.</summary>
    public Shape Turned(float pitch = 0, float yaw = 0, float roll = 0)
    {
        var turn = Quaternion.Euler(pitch, yaw, roll);
        Vector3 right = Right, up = Up, forward = Forward;
        Vector3 Turn(Vector3 axis)
        {
            var t = Vector3.Transform(axis, turn);
            return right * t.X + up * t.Y + forward * t.Z;
        }
        return this with { Right = Turn(Vector3.UnitX), Up = Turn(Vector3.UnitY), Forward = Turn(Vector3.UnitZ) };
    }

    public Shape Moved(Vector3 by) => this with { Origin = Origin + by };

    /// <summary>Larger by so much, its place too.</summary>
    public Shape Scaled(float by) => this with
    {
        Origin = Origin * by, Length = Length * by, Rounding = Rounding * by, Wall = Wall * by,
        Radius0 = Radius0 * by, Radius1 = Radius1 * by, Stretch = Kind == ShapeKind.Block ? Stretch * by : Stretch,
    };

    /// <summary>This shape seen from outside a place with this origin and these axes.</summary>
    internal Shape In(Vector3 origin, Vector3 right, Vector3 up, Vector3 forward)
    {
        Vector3 Out(Vector3 way) => right * way.X + up * way.Y + forward * way.Z;
        return this with { Origin = origin + Out(Origin), Right = Out(Right), Up = Out(Up), Forward = Out(Forward) };
    }

    /// <summary>The middle and the half size of the box, along its own axes, that holds the shape.</summary>
    internal (Vector3 Center, Vector3 Half) Frame()
    {
        float radius = MathF.Max(Radius0, Radius1);
        return Kind switch
        {
            ShapeKind.Block => (default, Stretch),
            ShapeKind.Ring => (default, new Vector3(Radius0 + Radius1, Radius1, Radius0 + Radius1) * Stretch),
            ShapeKind.Cone => (new(0, Length / 2, 0), new Vector3(radius, Length / 2, radius) * Stretch + new Vector3(Wall)),
            _ => (new(0, (Length + Radius1 - Radius0) / 2 * Stretch.Y, 0),
                new Vector3(radius, MathF.Max(Length + Radius0 + Radius1, 2 * radius) / 2, radius) * Stretch),
        };
    }

    /// <summary>About the smallest bend of the surface, which tells how fine its cells must be.</summary>
    internal float Fineness() => Kind switch
    {
        ShapeKind.Block => Rounding,
        ShapeKind.Ring => Radius1 * MathF.Min(Stretch.X, MathF.Min(Stretch.Y, Stretch.Z)),
        _ when Wall > 0 => Wall * .6f,
        _ => MathF.Max(Radius0, Radius1) * MathF.Min(Stretch.X, Stretch.Z),
    };

    static Shape Upright(ShapeKind kind, Vector3 origin) =>
        new() { Kind = kind, Origin = origin, Right = Vector3.UnitX, Up = Vector3.UnitY, Forward = Vector3.UnitZ, Stretch = Vector3.One, PieceTo = 1 };

    static Shape Between(ShapeKind kind, Vector3 from, Vector3 to)
    {
        var along = to - from;
        float length = along.Length();
        var up = length > 1e-6f ? along / length : Vector3.UnitY;
        // Its Z stays as close to the front as it can, so that wide and deep mean the same on every limb.
        var forward = Vector3.UnitZ - up * up.Z;
        if (forward.LengthSquared() < .02f) forward = (up.Z > 0 ? -Vector3.UnitY : Vector3.UnitY) - up * (up.Z > 0 ? -up.Y : up.Y);
        forward = Vector3.Normalize(forward);
        return Upright(kind, from) with { Up = up, Forward = forward, Right = Vector3.Cross(up, forward), Length = length };
    }
}
