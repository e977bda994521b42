using System.Collections.Concurrent;

namespace Engine;

/// <summary>What a surface looks like. Places need no textures: grain and dirt are made from noise while drawing.</summary>
public enum SurfaceKind
{
    Plain,
    /// <summary>A body: wetness in the mesh's first texture coordinate (less by 1 on cloth, by 2 on wood), glow in the second.</summary>
    Skin,
    Plaster, Concrete, WetConcrete, Tiles, Bricks, Wood, Planks, Metal, Rust, Cloth, Earth, Grass, Hedge, Bark, Snow, Water, Glass,
    /// <summary>Sheets of steel, welded to each other.</summary>
    Plates,
    /// <summary>Wood across its grain.</summary>
    Sawn,
    /// <summary>Fine grains; also what shows close by on plaster, stone and paint.</summary>
    Sand,
    /// <summary>Flowers in a net of leaves, printed or woven in the second colour.</summary>
    Damask,
    /// <summary>Rock and salt as they break, in layers of both colours.</summary>
    Hewn,
    /// <summary>Field stones in mortar.</summary>
    Rubble,
}

/// <summary>A surface's look, with further properties by name.</summary>
public sealed class Material : DataAsset
{
    static readonly ConcurrentDictionary<string, int> ids = new();
    static int lastId;

    readonly List<(int Id, Vector4 Value)> values = [];
    readonly List<(int Id, Texture Value)> textures = [];
    Shader shader = Shader.Lit;
    SurfaceKind surface;
    Color color = Color.White, glow = Color.Black, secondColor = Color.Clear;
    float shine = .25f, metal, size = 1, wear = .5f;
    bool isSparse;
    Vector2 textureScale = Vector2.One, textureOffset;

    static readonly int colorId = PropertyId("_Color"), mainTextureId = PropertyId("_MainTex");

    public Material() { }

    public Material(Shader shader) => this.shader = shader;

    public Material(Material original)
    {
        Name = original.Name;
        shader = original.shader;
        surface = original.surface;
        color = original.color;
        glow = original.glow;
        secondColor = original.secondColor;
        shine = original.shine;
        metal = original.metal;
        size = original.size;
        wear = original.wear;
        isSparse = original.isSparse;
        (textureScale, textureOffset) = (original.textureScale, original.textureOffset);
        values.AddRange(original.values);
        textures.AddRange(original.textures);
    }

    public Shader Shader { get => shader; set => Set(ref shader, value ?? Shader.Lit); }

    public SurfaceKind Surface { get => surface; set => Set(ref surface, value); }

    /// <summary>Tints the whole; its opacity counts where the shader blends. Also the property "_Color".</summary>
    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>What shows beside the colour: joints between tiles, rust under paint, the veins of wood. Clear for the surface's own.</summary>
    public Color SecondColor { get => secondColor; set => Set(ref secondColor, value); }

    /// <summary>Light of its own; above 1 it blooms.</summary>
    public Color Glow { get => glow; set => Set(ref glow, value); }

    /// <summary>0 dull, 1 mirrors lamps sharply.</summary>
    public float Shine { get => shine; set => Set(ref shine, value); }

    public float Metal { get => metal; set => Set(ref metal, value); }

    /// <summary>How large the surface's pattern is; 1 as found in a house.</summary>
    public float Size { get => size; set => Set(ref size, value); }

    /// <summary>0 new, 1 stained and worn.</summary>
    public float Wear { get => wear; set => Set(ref wear, value); }

    /// <summary>Many small things with room between them, as leaves are: they hide little of what stands behind.</summary>
    public bool IsSparse { get => isSparse; set => Set(ref isSparse, value); }

    /// <summary>Also the property "_MainTex".</summary>
    public Texture Texture { get => GetTexture(mainTextureId); set => SetTexture(mainTextureId, value); }

    public Vector2 TextureScale { get => textureScale; set => Set(ref textureScale, value); }
    public Vector2 TextureOffset { get => textureOffset; set => Set(ref textureOffset, value); }

    /// <summary>Counts the changes.</summary>
    public int Version { get; private set; }

    /// <summary>The number by which a property is found faster than by its name.</summary>
    public static int PropertyId(string property) => ids.GetOrAdd(property, static _ => Interlocked.Increment(ref lastId));

    /// <summary>Every material has "_Color"; others only what was set.</summary>
    public bool Has(int id)
    {
        if (id == colorId) return true;

        foreach (var (known, _) in values)
            if (known == id) return true;
        return GetTexture(id) != null;
    }

    public bool Has(string property) => Has(PropertyId(property));

    public Color GetColor(int id)
    {
        var v = GetVector(id);
        return new(v.X, v.Y, v.Z, v.W);
    }

    public void SetColor(int id, Color value) => SetVector(id, new(value.R, value.G, value.B, value.A));

    public float GetFloat(int id) => GetVector(id).X;
    public void SetFloat(int id, float value) => SetVector(id, new(value));

    /// <summary>Zero for what was never set.</summary>
    public Vector4 GetVector(int id)
    {
        if (id == colorId) return new(color.R, color.G, color.B, color.A);

        foreach (var (known, value) in values)
            if (known == id) return value;
        return default;
    }

    public void SetVector(int id, Vector4 value)
    {
        if (id == colorId)
        {
            Color = new(value.X, value.Y, value.Z, value.W);
            return;
        }

        Put(values, id, value);
        Version++;
    }

    public Texture GetTexture(int id)
    {
        foreach (var (known, value) in textures)
            if (known == id) return value;
        return null;
    }

    public void SetTexture(int id, Texture value)
    {
        Put(textures, id, value);
        Version++;
    }

    public Color GetColor(string property) => GetColor(PropertyId(property));
    public void SetColor(string property, Color value) => SetColor(PropertyId(property), value);
    public float GetFloat(string property) => GetFloat(PropertyId(property));
    public void SetFloat(string property, float value) => SetFloat(PropertyId(property), value);
    public Vector4 GetVector(string property) => GetVector(PropertyId(property));
    public void SetVector(string property, Vector4 value) => SetVector(PropertyId(property), value);
    public Texture GetTexture(string property) => GetTexture(PropertyId(property));
    public void SetTexture(string property, Texture value) => SetTexture(PropertyId(property), value);

    static void Put<T>(List<(int Id, T Value)> list, int id, T value)
    {
        for (int i = 0; i < list.Count; i++)
        {
            if (list[i].Id != id) continue;

            list[i] = (id, value);
            return;
        }
        list.Add((id, value));
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        Version++;
    }
}
