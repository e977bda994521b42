namespace Engine;

/// <summary>The air and the sky of a scene, and the light that comes from everywhere. The last one enabled holds.</summary>
public sealed class Atmosphere : Behaviour
{
    static readonly Atmosphere standard = new();

    public Color SkyTop = new(.02f, .03f, .06f), SkyHorizon = new(.06f, .07f, .1f);
    /// <summary>From 0 to 1; a moon stands where the first directional light comes from.</summary>
    public float Stars, Clouds;

    /// <summary>The light that comes from above, from the sides and from below.</summary>
    public Color AmbientAbove = new(.2f, .23f, .28f), AmbientAround = new(.17f, .19f, .22f), AmbientBelow = new(.13f, .13f, .14f);

    public Color FogColor = new(.04f, .05f, .07f);
    /// <summary>The share of light that a metre of air swallows.</summary>
    public float FogDensity = .02f;
    /// <summary>Fog that lies on the ground: thick up to this height, thinning above it over so many metres.</summary>
    public float GroundFogDensity, GroundFogHeight, GroundFogFade = 1;

    /// <summary>How bright the picture is made before the eye adapts, and how far the eye may adapt up and down.</summary>
    public float Exposure = 1, EyeRange = 2;

    public static Atmosphere Current => Drawing.Atmospheres.Count > 0 ? Drawing.Atmospheres[^1] : standard;

    protected override void OnEnable() => Drawing.Atmospheres.Add(this);
    protected override void OnDisable() => Drawing.Atmospheres.Remove(this);
}
