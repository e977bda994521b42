namespace Qorvel;

/// <summary>What is left of something that broke: it lies for a while, fades, and is gone.</summary>
sealed class Pieces : Behaviour
{
    readonly List<Material> materials = [];
    SceneObject whole;
    float goesAt, fadeTime;

    /// <summary>Makes every part of a broken copy a body of its own.</summary>
    /// <param name="push">Told of each.</param>
    public static List<Body> Loosen(SceneObject broken, Action<Body> push)
    {
        List<Body> bodies = [];
        foreach (var part in broken.GetAllBelow<MeshRenderer>())
        {
            if (part.Get<Collider>() is null) part.SceneObject.Add(new MeshCollider { Mesh = part.Mesh, Convex = true });
            var body = part.Get<Body>();
            if (body == null) part.SceneObject.Add(body = new Body());
            bodies.Add(body);
            push(body);
        }
        return bodies;
    }

    /// <param name="fadeTime">Seconds; 0 for all at once.</param>
    /// <param name="whole">What goes with them.</param>
    public static Pieces GoAfter(SceneObject broken, float seconds, float fadeTime, Shader seeThrough, SceneObject whole)
    {
        Pieces pieces = new() { goesAt = Time.Now + seconds, fadeTime = fadeTime, whole = whole };
        if (fadeTime > 0)
            foreach (var part in broken.GetAllBelow<Renderer>())
            {
                part.Materials = [.. part.Materials.Select(material => new Material(material) { Shader = seeThrough ?? Shader.LitTransparent })];
                pieces.materials.AddRange(part.Materials);
            }
        broken.Add(pieces);
        return pieces;
    }

    /// <summary>It was mended.</summary>
    public void Spare() => whole = null;

    protected override void OnFrame()
    {
        if (Time.Now < goesAt) return;

        float left = fadeTime > 0 ? 1 - (Time.Now - goesAt) / fadeTime : 0;
        foreach (var material in materials) material.Color = material.Color.WithAlpha(MathF.Max(0, left));
        if (left > 0) return;

        SceneObject.Destroy();
        whole?.Destroy();
        Enabled = false;
    }
}
