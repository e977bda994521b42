using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything that can be seen now, for whoever draws it.</summary>
public static class Drawing
{
    static readonly List<Renderer> renderers = [];
    internal static readonly List<Light> LightList = [];
    internal static readonly List<Camera> CameraList = [];
    internal static readonly List<Atmosphere> Atmospheres = [];

    /// <summary>Null in a game without a window.</summary>
    public static IPainter Painter { get; set; }

    public static ReadOnlySpan<Renderer> Renderers => CollectionsMarshal.AsSpan(renderers);
    public static ReadOnlySpan<Light> Lights => CollectionsMarshal.AsSpan(LightList);
    /// <summary>In the order in which they are drawn.</summary>
    public static ReadOnlySpan<Camera> Cameras => CollectionsMarshal.AsSpan(CameraList);

    /// <summary>What a wall or a floor is made of at a place on it; null where there is nothing as large as that.</summary>
    public static Material MaterialAt(Vector3 place)
    {
        foreach (var renderer in Renderers)
        {
            if (renderer is not MeshRenderer { Mesh: { Slabs.Length: > 0, Parts.Length: 0 } mesh }
                || !renderer.Bounds.Grown(Slab.Slack).Contains(place)) continue;

            var here = renderer.Transform.ToLocalPoint(place);
            foreach (ref readonly var slab in mesh.Slabs.AsSpan())
                if (slab.Contains(here)) return renderer.Material;
        }
        return null;
    }

    internal static void Add(Renderer renderer)
    {
        renderer.Place = renderers.Count;
        renderers.Add(renderer);
    }

    internal static void Remove(Renderer renderer)
    {
        if (renderer.Place < 0) return;

        var last = renderers[^1];
        renderers[last.Place = renderer.Place] = last;
        renderers.RemoveAt(renderers.Count - 1);
        renderer.Place = -1;
    }
}

/// <summary>Whoever can draw: the window.</summary>
public interface IPainter
{
    /// <summary>Draws what a camera sees into its target, at once.</summary>
    void Draw(Camera camera);

    Picture Read(RenderTexture texture);
    Picture ReadScreen();
}
