namespace Engine;

/// <summary>Shows a mesh that doesn't bend.</summary>
public sealed class MeshRenderer : Renderer
{
    Box bounds;
    int transformVersion = -1, meshVersion;
    [Setting] Mesh mesh;

    public Mesh Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            transformVersion = -1;
        }
    }

    public override Box Bounds
    {
        get
        {
            if (mesh == null) return new(Transform.Position, Transform.Position);
            if (transformVersion == Transform.Version && meshVersion == mesh.Version) return bounds;

            (transformVersion, meshVersion) = (Transform.Version, mesh.Version);
            return bounds = mesh.Bounds.Moved(Transform.ToWorld);
        }
    }
}
