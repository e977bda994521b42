namespace Engine;

public enum LightKind
{
    /// <summary>Shines from a point to all sides.</summary>
    Point,
    /// <summary>Shines ahead in a cone.</summary>
    Spot,
    /// <summary>Shines ahead everywhere, as sun and moon do.</summary>
    Directional,
}

/// <summary>Lights what is near it.</summary>
public sealed class Light : Behaviour
{
    public LightKind Kind;
    public Color Color = Color.White;
    /// <summary>1 lights a white wall fully at one metre.</summary>
    public float Intensity = 1;
    /// <summary>Metres after which nothing is left of it.</summary>
    public float Range = 10;
    /// <summary>Metres: what is nearer than this gets hardly any brighter, and what is far away loses less.</summary>
    public float Size = 1;
    /// <summary>The whole angle of a spot's cone, and of its bright middle.</summary>
    public float Angle = 50, InnerAngle = 25;
    /// <summary>0 for a spot that fades evenly from its middle to its edge, up to 1 for a hot middle with a faint spill around it.</summary>
    public float Focus;
    /// <summary>The renderer keeps to the lamps that matter most to the picture.</summary>
    public bool CastsShadows;
    /// <summary>Whoever holds it throws no shadow by it, nor does anything on him: hands and hair right before a lamp would be scraps on each wall.</summary>
    public Transform Holder;

    /// <summary>How far its beam shows in dusty air; 0 for not at all.</summary>
    public float Haze;

    protected override void OnEnable() => Drawing.LightList.Add(this);
    protected override void OnDisable() => Drawing.LightList.Remove(this);
}
