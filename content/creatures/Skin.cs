namespace HollowHunt;

/// <summary>Dresses an animated body in its creature's skin. A game without a window leaves it bare, which saves the sculpting.</summary>
public class Skin : Behaviour
{
    public Creature Creature;
    /// <summary>A body of several parts, seen in place of the creature's own.</summary>
    public SceneObject Model;

    public static readonly Material Material = new() { Surface = SurfaceKind.Skin };

    protected override void OnCreate()
    {
        if (Model != null && Get<playerController>() is { } owner) owner.characterMeshGameObject = Model;
        if (Drawing.Painter == null || Model != null) return;

        SkinnedMeshRenderer renderer = new() { Meshes = Creature.Meshes, Skeleton = Creature.Skeleton, Material = Material };
        SceneObject skin = new("Skin") { Layer = SceneObject.Layer, Parts = [renderer] };
        SceneObject.Add(skin);
        // has it find its bones now: somebody who has never been seen may fall, and then they lie beside the body
        renderer.GetBone(Bone.Hips);
        if (Get<playerController>() is { } controller) controller.characterMeshGameObject = skin;
    }
}
