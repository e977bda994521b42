/*
 * Fades walls out and in, and switches their colliders only when a fade is complete.
 * changeStructureState turns the direction round and gives the renderers transparent materials,
 * then OnFrame moves the opacity until it reaches its end. The boxes of the removed colliders are
 * remembered, so that closing can wait until no character stands in them.
 */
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
    readonly List<Box> gaps = [];
    readonly List<Collider> within = [];
    bool there = true;
    float left = 1;

    [Kept] bool IsOpen
    {
        get => !there;
        set
        {
            // True when the wanted state is already there, since IsOpen is the opposite of there.
            if (value != there) return;

            changeStructureState();
            // Puts the opacity at its end, so the next frame completes the change without a
            // visible fade.
            left = there ? 1 : 0;
        }
    }

    public void changeStructureState()
    {
        (activate, there) = (true, !there);
        // Materials are still held after opening or in the middle of a fade. They are transparent
        // already, and the fade goes on from the present opacity.
        if (materials.Count > 0) return;

        foreach (var thing in objectsToFade)
            foreach (var renderer in thing.GetAllBelow<MeshRenderer>())
                materials.Add(renderer.Material = new(renderer.Material) { Shader = transparent });
    }

    protected override void OnFrame()
    {
        if (!activate) return;

        // Clamping gives exactly 0 or 1 at the ends, which the comparison below relies on.
        left = Math.Clamp(left + Fades * Time.FrameTime * (there ? 1 : -1), 0, 1);
        foreach (var material in materials) material.Color = material.Color.WithAlpha(left);
        // nobody is walled in
        if (left != (there ? 1 : 0) || there && gaps.Exists(HasSomebody)) return;

        activate = false;
        gaps.Clear();
        foreach (var thing in objectsToFade)
            foreach (var wall in thing.GetAllBelow<Collider>())
            {
                if (!there) gaps.Add(wall.Bounds);
                wall.Enabled = there;
            }
        if (!there) return;

        foreach (var material in materials) material.Shader = normalShader;
        materials.Clear();
    }

    bool HasSomebody(Box gap)
    {
        within.Clear();
        Physics.OverlapBox(gap.Center, gap.Size / 2, Quaternion.Identity, within, triggers: false);
        return within.Exists(body => applyDamage.isCharacter(body.SceneObject));
    }
}
