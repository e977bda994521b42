namespace Engine;

/// <summary>A component that can be seen.</summary>
public abstract class Renderer : Behaviour
{
    static readonly Material standard = new() { Name = "Standard", Color = new(.6f, .6f, .6f) };

    [Setting] Material[] materials = [];
    bool own, unseen;

    /// <summary>One for each part of the mesh, shared with all that use them. A change of one shows on all.</summary>
    public Material[] Materials
    {
        get => materials;
        set
        {
            materials = value ?? [];
            own = false;
        }
    }

    /// <summary>The first one; see <see cref="Materials"/>.</summary>
    public Material Material
    {
        get => materials.Length > 0 && materials[0] is { } first ? first : standard;
        set => Materials = [value, .. materials.AsSpan(Math.Min(1, materials.Length))];
    }

    /// <summary>Copies that this renderer shares with nobody, made when first asked for.</summary>
    public Material[] OwnMaterials
    {
        get
        {
            if (own) return materials;

            materials = materials.Length == 0 ? [new(standard)] : Array.ConvertAll(materials, static m => m is null ? null : new Material(m));
            own = true;
            return materials;
        }
    }

    public Material OwnMaterial => OwnMaterials[0];

    public bool CastsShadows = true;
    /// <summary>Sees nothing of it but its shadow, because it stands within.</summary>
    public Camera HiddenFrom;
    /// <summary>Sees it alone; null for all.</summary>
    public Camera ShownTo;

    /// <summary>Neither it nor its shadow is drawn, whoever switches it on or off meanwhile.</summary>
    [RunTime]
    public bool Unseen
    {
        get => unseen;
        set
        {
            if (unseen == value) return;

            unseen = value;
            if (value) Drawing.Remove(this);
            else if (ActiveAndEnabled) Drawing.Add(this);
        }
    }

    /// <summary>
    /// How the surface's pattern is turned on a thing that carries its own along. Without it the pattern goes through
    /// from one thing to the next.
    /// </summary>
    public Quaternion? Grain;

    /// <summary>The place that it takes in the world.</summary>
    public abstract Box Bounds { get; }

    internal bool IsShownTo(Camera camera) => (HiddenFrom is null || HiddenFrom != camera) && (ShownTo is null || ShownTo == camera);

    internal int Place = -1;

    /// <summary>
    /// Where it stood when it was first drawn. The grain of a surface goes through from one wall to the next there, and
    /// moves along afterwards.
    /// </summary>
    internal (Vector3 Position, Quaternion Rotation)? FirstPose;

    protected override void OnEnable()
    {
        if (!unseen) Drawing.Add(this);
    }

    protected override void OnDisable() => Drawing.Remove(this);
}
