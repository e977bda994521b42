namespace Engine;

/// <summary>Shows a mesh that doesn't bend.</summary>
public sealed class MeshRenderer : Renderer
{
    Box bounds;
    int transformVersion = -1, meshVersion;
    [Setting] Mesh[] meshes = [];

    /// <summary>From the finest to the coarsest; the smaller the thing looks, the coarser.</summary>
    public Mesh[] Meshes
    {
        get => meshes;
        set
        {
            meshes = value ?? [];
            transformVersion = -1;
        }
    }

    public Mesh Mesh
    {
        get => meshes.Length > 0 ? meshes[0] : null;
        set => Meshes = value == null ? [] : [value];
    }

    public override Box Bounds
    {
        get
        {
            // asked for every thing in every frame
            if (meshes.Length > 0 && meshes[0] is { } first && meshVersion == first.Version && transformVersion == Transform.Version) return bounds;

            var mesh = Mesh;
            if (mesh == null) return new(Transform.Position, Transform.Position);

            (transformVersion, meshVersion) = (Transform.Version, mesh.Version);
            return bounds = mesh.Bounds.Moved(Transform.ToWorld);
        }
    }
}
