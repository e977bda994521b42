namespace Engine;

/// <summary>The body that a mesh is baked for, in metres and degrees.</summary>
public class NavSettings
{
    /// <summary>Kept free between a path and every wall or ledge.</summary>
    public float Radius = .4f;
    public float Height = 1.8f;
    /// <summary>The highest edge that is climbed without a jump.</summary>
    public float Step = .4f;
    public float Slope = 45;
    /// <summary>Separate patches of ground smaller than this, in square metres, are left out.</summary>
    public float MinArea = .5f;

    /// <summary>The distance between two samples of the ground; four to the radius keep a door of 1 m open for a body 0.8 m wide.</summary>
    internal float Cell => Math.Clamp(Radius / 5, .05f, .25f);
}
