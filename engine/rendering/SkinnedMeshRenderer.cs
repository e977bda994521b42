namespace Engine;

/// <summary>Shows a body whose skin follows its bones.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    /// <summary>From the finest to the coarsest; the farther the camera, the coarser.</summary>
    public Mesh[] Meshes = [];

    /// <summary>How the bones stood when the skin was made.</summary>
    public Skeleton Skeleton;

    [RunTime] public Transform[] Bones;

    /// <summary>The bones' names are searched below this; without it, below the nearest animator above.</summary>
    public Transform Root;

    public Mesh Mesh
    {
        get => Meshes.Length > 0 ? Meshes[0] : null;
        set => Meshes = [value];
    }

    public override Box Bounds => default;
}
