namespace HollowHunt;

/// <summary>What guns hang in and on while nobody holds them: a holster at the hip, a sling over the shoulder.</summary>
static class Leather
{
    static readonly Material brown = new() { Surface = SurfaceKind.Cloth, Color = new(.2f, .115f, .06f), Shine = .3f, Size = .4f };

    /// <summary>Belongs to the bone that wears the gun.</summary>
    public static SceneObject Holster(Thing gun, Vector3 place, Quaternion turn)
    {
        const float thick = .006f;
        var barrel = gun.Solid[0];
        float open = MathF.Max(barrel.Min.Z, -.012f), end = barrel.Max.Z + .012f;
        Vector3 low = new(barrel.Min.X - thick, barrel.Min.Y - thick, open), high = new(barrel.Max.X + thick, barrel.Max.Y + thick, end);
        MeshBuilder shape = new();
        shape.Box((low + high) / 2, high - low);
        // up to the belt, on the side of the body
        shape.Box(new(0, (low.Y + high.Y) / 2, open - .035f), new(.006f, .03f, .08f));
        return new("Holster") { Position = place, Angles = turn.Angles, Parts = [new MeshRenderer { Mesh = shape.Build("Holster"), Material = brown }] };
    }

    /// <summary>From the right shoulder over the breast to the left hip and back; belongs to the upper chest.</summary>
    public static SceneObject Sling(Vector3 chest)
    {
        const int parts = 40;
        const float half = .016f;
        MeshBuilder shape = new();
        for (int i = 0; i < parts; i++)
        {
            var (a, b) = (At(i), At(i + 1));
            var along = (b - a).Normalized;
            // it lies flat on the body
            Vector3 OutOf(Vector3 at) => new Vector3(at.X, 0, at.Z).Normalized;
            Vector3 acrossA = Vector3.Cross(along, OutOf(a)).Normalized * half, acrossB = Vector3.Cross(along, OutOf(b)).Normalized * half;
            shape.Quad(a - acrossA, b - acrossB, b + acrossB, a + acrossA);
            shape.Quad(a + acrossA, b + acrossB, b - acrossB, a - acrossA);
        }
        return new("Sling") { new MeshRenderer { Mesh = shape.Build("Sling"), Material = brown } };

        // an ellipse around the trunk, higher on the right side
        Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            float high = .5f + .5f * cos;
            float deep = sin * (sin > 0 ? .122f : .152f);
            return new Vector3(float.Lerp(-.185f, .11f, high), float.Lerp(1.13f, 1.475f, MathF.Pow(high, .8f)), deep) - chest;
        }
    }
}
