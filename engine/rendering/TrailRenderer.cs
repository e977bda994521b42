namespace Engine;

/// <summary>A band behind whatever moves, that fades after some seconds.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>Seconds that a part of the trail stays.</summary>
    public float Time = 1;
    public float StartWidth = .1f, EndWidth;
    public Color StartColor = Color.White, EndColor = Color.White.WithAlpha(0);
    /// <summary>The trail grows only after so many metres.</summary>
    public float LeastStep = .05f;
    /// <summary>Whether movement still adds to it.</summary>
    public bool Emitting = true;

    public override Box Bounds => default;

    public void Clear() { }
}
