namespace Qorvel;

/// <summary>Walls that fade away to open a path, and come back at the next use.</summary>
public class openStructure : Behaviour
{
    /// <summary>Shares of the wall a second.</summary>
    const float Fades = .5f;

    public List<SceneObject> objectsToFade = [];
    public Shader transparent = Shader.LitTransparent, normalShader = Shader.Lit;

    [RunTime] public bool activate;

    readonly List<Material> materials = [];
    bool there = true;
    float left = 1;

    public void changeStructureState()
    {
        (activate, there) = (true, !there);
        if (materials.Count > 0) return;

        foreach (var thing in objectsToFade)
            foreach (var renderer in thing.GetAllBelow<MeshRenderer>())
                materials.Add(renderer.Material = new(renderer.Material) { Shader = transparent });
    }

    protected override void OnFrame()
    {
        if (!activate) return;

        left = Math.Clamp(left + Fades * Time.FrameTime * (there ? 1 : -1), 0, 1);
        foreach (var material in materials) material.Color = material.Color.WithAlpha(left);
        if (left != (there ? 1 : 0)) return;

        activate = false;
        foreach (var thing in objectsToFade)
            foreach (var wall in thing.GetAllBelow<Collider>()) wall.Enabled = there;
        if (!there) return;

        foreach (var material in materials) material.Shader = normalShader;
        materials.Clear();
    }
}
