namespace HollowHunt;

/// <summary>What is drawn between somebody's eyes and what he is to see: pipes, frames and shades stop nobody, and hide a face all the same.</summary>
static class InBetween
{
    /// <summary>How many looks are cut off by still things that a camera shows; nothing that belongs to whom it shows counts.</summary>
    /// <param name="enough">No more have to be counted.</param>
    /// <param name="things">All that cut off any are added to it; then every look is counted.</param>
    public static int Count(Camera eye, Transform shown, ReadOnlySpan<(Vector3 From, Vector3 To)> looks, int enough = 1, List<Renderer> things = null)
    {
        Box around = new(looks[0].From, looks[0].From);
        foreach (var (from, to) in looks) around = around.With(from).With(to);
        Span<bool> cut = stackalloc bool[looks.Length];
        int count = 0;
        foreach (var renderer in Drawing.Renderers)
        {
            if (renderer is not MeshRenderer { Mesh: { } mesh, HiddenFrom: null, ShownTo: null } thing || !Layers.Has(eye.LayerMask, thing.SceneObject.Layer)
                || !around.Touches(thing.Bounds) || thing.Material.Shader.Blending > Blending.Cutout || thing.Transform.IsBelow(shown)
                || !Cuts(thing.Transform, mesh, looks, cut)) continue;

            things?.Add(thing);
            count = cut.Count(true);
            if (things == null && count >= enough) break;
        }
        return count;
    }

    static bool Cuts(Transform thing, Mesh mesh, ReadOnlySpan<(Vector3 From, Vector3 To)> looks, Span<bool> cut)
    {
        Span<(Vector3 From, Vector3 To)> here = stackalloc (Vector3, Vector3)[looks.Length];
        var first = thing.ToLocalPoint(looks[0].From);
        Box around = new(first, first);
        for (int i = 0; i < here.Length; i++)
        {
            here[i] = (thing.ToLocalPoint(looks[i].From), thing.ToLocalPoint(looks[i].To));
            around = around.With(here[i].From).With(here[i].To);
        }
        bool any = false;
        var (corners, triangles) = (mesh.Positions, mesh.Triangles);
        for (int i = 0; i + 2 < triangles.Length; i += 3)
        {
            Vector3 a = corners[triangles[i]], b = corners[triangles[i + 1]], c = corners[triangles[i + 2]];
            if (!around.Touches(new(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c))))) continue;

            for (int look = 0; look < here.Length; look++)
                if (Scenery.Crosses(here[look].From, here[look].To, a, b, c)) any = cut[look] = true;
        }
        return any;
    }
}
