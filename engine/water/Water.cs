namespace Engine;

/// <summary>
/// A body of water below its object's place, which lies in the middle of the still surface. Whoever looks from within
/// sees and hears the world through it.
/// </summary>
public sealed class Water : Behaviour
{
    /// <summary>The surface has a corner for each of so many metres, and never more than so many along a side.</summary>
    const float Cell = .5f;
    const int MostCells = 96;

    static readonly int waveHeight = Material.PropertyId("_WaveHeight"), waveLength = Material.PropertyId("_WaveLength");
    static readonly List<Water> all = [];

    /// <summary>Wide, deep and long, in metres.</summary>
    public Vector3 Size = new(20, 4, 20);
    /// <summary>From trough to crest, and from crest to crest.</summary>
    public float WaveHeight = .12f, WaveLength = 5;
    public Color Color = new(.1f, .22f, .21f);
    /// <summary>After so many metres little is seen.</summary>
    public float Clearness = 5;
    /// <summary>Where it flows to, in metres a second.</summary>
    public Vector3 Current;
    /// <summary>In times that of fresh water.</summary>
    public float Density = 1;
    /// <summary>Null for the world's.</summary>
    public Vector3? Gravity;
    /// <summary>Goes on while somebody listens from within.</summary>
    public Sound SoundWithin;

    SceneObject surface, within;
    SoundListener ears;

    /// <summary>The water that holds a point; null for none.</summary>
    public static Water At(Vector3 point)
    {
        foreach (var water in all)
            if (water.Holds(point)) return water;
        return null;
    }

    /// <summary>The height of the surface above or below a point, whether there is water or not.</summary>
    public float LevelAt(Vector3 point) => Transform.Position.Y + Waves.At(new(point.X, point.Z), Now, WaveHeight, WaveLength, out _);

    public Vector3 NormalAt(Vector3 point)
    {
        Waves.At(new(point.X, point.Z), Now, WaveHeight, WaveLength, out var slope);
        return new Vector3(-slope.X, 1, -slope.Y).Normalized;
    }

    public bool Holds(Vector3 point)
    {
        var local = Transform.Rotation.Inverted * (point - Transform.Position);
        return MathF.Abs(local.X) < Size.X / 2 && MathF.Abs(local.Z) < Size.Z / 2 && local.Y > -Size.Y && point.Y < LevelAt(point);
    }

    // as the shaders count it
    static float Now => Time.Now % 10000;

    protected override void OnEnable()
    {
        all.Add(this);
        // a copy of a living water has brought its own
        surface = Transform.Find("Surface")?.SceneObject ?? MakeSurface();
        surface.Active = true;
    }

    protected override void OnDisable()
    {
        all.Remove(this);
        Show(false);
        if (surface != null) surface.Active = false;
    }

    protected override void OnAfterFrame() => Show(Camera.Main is { } eye && Holds(eye.Transform.Position));

    /// <summary>Shows the world as somebody sees it who looks from there, until the frame is over.</summary>
    public static void LookFrom(Vector3 eye)
    {
        foreach (var water in all) water.Show(water.Holds(eye));
    }

    SceneObject MakeSurface()
    {
        Material material = new(Shader.LitTransparent)
        {
            Surface = SurfaceKind.Water, Color = Color with { A = 1 - MathF.Exp(-3 / MathF.Max(Clearness, .01f)) }
        };
        material.SetFloat(waveHeight, WaveHeight);
        material.SetFloat(waveLength, WaveLength);
        SceneObject made = new("Surface") { new MeshRenderer { Mesh = Sheet(), Material = material, CastsShadows = false } };
        SceneObject.Add(made);
        return made;
    }

    /// <summary>Flat; the shaders bend it. It has two sides, one for those within.</summary>
    Mesh Sheet()
    {
        int columns = Math.Clamp((int)(Size.X / Cell), 1, MostCells), rows = Math.Clamp((int)(Size.Z / Cell), 1, MostCells), side = (columns + 1) * (rows + 1);
        Mesh sheet = new() { Name = "Water", Positions = new Vector3[side * 2], Normals = new Vector3[side * 2], Triangles = new int[columns * rows * 12] };
        for (int i = 0; i < side; i++)
        {
            sheet.Positions[i] = sheet.Positions[side + i] = new((i % (columns + 1) / (float)columns - .5f) * Size.X, 0,
                (i / (columns + 1) / (float)rows - .5f) * Size.Z);
            (sheet.Normals[i], sheet.Normals[side + i]) = (Vector3.UnitY, -Vector3.UnitY);
        }
        for (int i = 0; i < columns * rows; i++)
        {
            int a = i / columns * (columns + 1) + i % columns, b = a + columns + 1;
            ((ReadOnlySpan<int>)[a, b, b + 1, a, b + 1, a + 1, side + a, side + b + 1, side + b, side + a, side + a + 1, side + b + 1])
                .CopyTo(sheet.Triangles.AsSpan(i * 12));
        }
        sheet.Changed();
        return sheet;
    }

    void Show(bool isWithin)
    {
        if (isWithin == within is { Active: true }) return;

        if (isWithin) DipIn();
        else within.Active = false;
        if (ears != null) ears.Dullness = 0;
        ears = isWithin ? SoundListener.Current : null;
        if (ears != null) ears.Dullness = .85f;
    }

    /// <summary>What light comes down takes the water's colour and doesn't get far.</summary>
    void DipIn()
    {
        var air = Atmosphere.Current;
        if (within == null)
        {
            within = Transform.Find("Within")?.SceneObject ?? new("Within")
            {
                Active = false,
                Parts =
                [
                    new Atmosphere(),
                    new SoundSource { Sound = SoundWithin, Spatial = 0, Loop = true, PlayOnStart = SoundWithin is not null, Group = SoundGroup.Ambience }
                ],
            };
            if (within.Transform.Parent is null) SceneObject.Add(within);
        }
        var veil = Color.Lerp(Tinted(air.AmbientAbove), Color * air.AmbientAbove * 2, .6f) * .75f;
        var below = within.Get<Atmosphere>();
        (below.FogColor, below.FogDensity) = (veil, 1.4f / MathF.Max(Clearness, .01f));
        below.SkyTop = below.SkyHorizon = veil;
        below.AmbientAbove = Tinted(air.AmbientAbove);
        below.AmbientAround = Tinted(air.AmbientAround);
        below.AmbientBelow = Tinted(air.AmbientBelow) * .6f;
        // it stays dim: the eye doesn't get used to it
        (below.Exposure, below.EyeRange) = (air.Exposure, MathF.Min(air.EyeRange, 1.6f));
        within.Active = true;
    }

    Color Tinted(Color light)
    {
        float most = MathF.Max(Color.R, MathF.Max(Color.G, Color.B));
        return new(light.R * (.4f + .6f * Color.R / most), light.G * (.4f + .6f * Color.G / most), light.B * (.4f + .6f * Color.B / most));
    }
}
