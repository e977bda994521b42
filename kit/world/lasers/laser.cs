namespace Qorvel;

/// <summary>A beam that pulses and flows. Its kinds say where it goes.</summary>
public class laser : Behaviour
{
    public bool animateLaserEnabled = true;
    public float scrollSpeed = 0.09f, pulseSpeed = 0.28f;
    public float maxWidth = 0.1f;
    /// <summary>A share of the most.</summary>
    public float minWidth = 0.2f;
    /// <summary>Its own, when empty.</summary>
    public LineRenderer lRenderer;
    /// <summary>Whose material flows.</summary>
    public Renderer mainRenderer;

    /// <summary>Metres that the beam is long now; its kind sets it.</summary>
    [RunTime] public float laserDistance;

    // no two beams look quite alike
    readonly float flow = Chance.Range(0.05f, 0.15f), thinnest = Chance.Range(0.1f, 1f);

    protected override void OnCreate()
    {
        if (lRenderer == null) lRenderer = SceneObject.Get<LineRenderer>();
        if (mainRenderer == null) mainRenderer = SceneObject.Get<Renderer>();
        minWidth = minWidth * 0.8f + thinnest * 0.2f;
    }

    /// <summary>Every kind calls it as the last thing in its frame.</summary>
    protected void animateLaser()
    {
        if (!animateLaserEnabled) return;

        if (lRenderer != null) lRenderer.StartWidth = lRenderer.EndWidth = maxWidth * MathF.Max(minWidth, Maths.PingPong(Time.Now * pulseSpeed, 1));
        if (mainRenderer == null || mainRenderer.Material is not { } material) return;

        material.TextureOffset += new Vector2(Time.FrameTime * flow * scrollSpeed, 0);
        material.TextureScale = material.TextureScale with { X = laserDistance * 0.1f };
    }

    /// <summary>What a receiver compares.</summary>
    public Color BeamColor
    {
        get => mainRenderer?.Material?.Color ?? Color.White;
        set
        {
            // beams of other colours share the material
            if (mainRenderer?.Material is { } material && material.Color != value)
                mainRenderer.Material = new(material) { Color = value, Glow = material.Glow };
        }
    }

    public virtual void disableLaser()
    {
        Enabled = false;
        if (lRenderer != null) lRenderer.Enabled = false;
    }
}
