namespace Engine;

/// <summary>
/// What a strong light does in the eye's lenses: rays around it, and a row of faint discs across the picture. Whatever
/// stands before the light covers it.
/// </summary>
public sealed class LensFlare : FlatRenderer
{
    /// <summary>Metres before the eye: nearer than anything that could cut it.</summary>
    const float Plane = .85f;
    const int Size = 64;

    /// <summary>Soft light, rays and a disc, side by side.</summary>
    static readonly Texture shapes = new(Draw());
    static readonly Material glass = new(Shader.Glowing) { Name = "Flare", Texture = shapes };

    /// <summary>How far along the way from the light through the middle of the picture, how large, which shape, how strong.</summary>
    static readonly (float Along, float Size, int Shape, Color Color)[] parts =
    [
        (0, .26f, 0, new(1, .95f, .85f, .5f)), (0, .62f, 1, new(1, .97f, .9f, .55f)),
        (.55f, .045f, 2, new(1, .8f, .5f, .16f)), (.8f, .03f, 2, new(.6f, 1, .7f, .14f)), (1.25f, .1f, 2, new(.5f, .7f, 1, .09f)),
        (1.5f, .05f, 2, new(1, .6f, .5f, .12f)), (1.95f, .16f, 2, new(.6f, .6f, 1, .07f)),
    ];

    public Color Color = Color.White;
    /// <summary>1 for a bright lamp at some distance.</summary>
    public float Strength = 1;
    /// <summary>Metres across; the light vanishes gradually behind an edge.</summary>
    public float Width = .2f;
    public int CoveredBy = Layers.Everything;

    public LensFlare() => Material = glass;

    public override Box Bounds => new Box(Transform.Position, Transform.Position).Grown(Width / 2);

    internal override void Paint(FlatShapes to, Vector3 eye)
    {
        var ahead = to.Ahead;
        var way = (Transform.Position - eye).Normalized;
        float facing = Vector3.Dot(way, ahead);
        if (facing < .1f || Strength <= 0) return;

        Vector3 right = Vector3.Cross(MathF.Abs(ahead.Y) > .99f ? Vector3.UnitX : Vector3.UnitY, ahead).Normalized, up = Vector3.Cross(ahead, right);
        float seen = Seen(eye, way, right, up) * Strength;
        if (seen <= 0) return;

        Vector3 middle = eye + ahead * Plane, source = eye + way * (Plane / facing);
        foreach (var (along, size, shape, color) in parts)
        {
            var at = source + (middle - source) * along;
            Vector3 r = right * (size / 2), u = up * (size / 2);
            Color32 tint = color * Color * new Color(1, 1, 1, seen);
            // not up to the edge, where the next shape shows through
            float from = (shape + .02f) / 3, till = (shape + .98f) / 3;
            to.Add(new(at - r - u, new(from, 0), tint), new(at - r + u, new(from, 1), tint), new(at + r + u, new(till, 1), tint),
                new(at + r - u, new(till, 0), tint));
        }
    }

    /// <summary>The share of the light that nothing covers.</summary>
    float Seen(Vector3 eye, Vector3 way, Vector3 right, Vector3 up)
    {
        float seen = 0;
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            // not quite up to the light, which may sit in a lamp
            var point = Transform.Position - way * Width + (right * cos + up * sin) * (Width / 2);
            if (!Physics.Line(eye, point, CoveredBy, triggers: false)) seen += .2f;
        }
        return seen;
    }

    static Picture Draw()
    {
        Picture picture = new(Size * 3, Size);
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                var at = (new Vector2(x + .5f, y + .5f) / Size - new Vector2(.5f)) * 2;
                float far = at.Length(), rest = MathF.Max(1 - far, 0), angle = MathF.Atan2(at.Y, at.X);
                float rays = MathF.Pow(MathF.Abs(MathF.Cos(angle * 3)), 40) + .5f * MathF.Pow(MathF.Abs(MathF.Cos(angle * 4 + 1)), 60);
                float disc = Math.Clamp((1 - far) * 12, 0, 1) * (.5f + .5f * far * far);
                picture[x, y] = Color.White.WithAlpha(rest * rest * rest);
                picture[x + Size, y] = Color.White.WithAlpha(MathF.Min(rays * rest * rest + MathF.Pow(rest, 12), 1));
                picture[x + Size * 2, y] = Color.White.WithAlpha(disc);
            }
        return picture;
    }
}
