using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>Dresses an animated body in its creature's skin. A game without a window leaves it bare, which saves the sculpting.</summary>
public class Skin : Behaviour
{
    public Creature Creature;

    public static readonly Material Material = new() { Surface = SurfaceKind.Skin };

    protected override void OnCreate()
    {
        if (Drawing.Painter == null) return;

        SceneObject skin = new("Skin") { Layer = SceneObject.Layer, Parts = [new SkinnedMeshRenderer { Meshes = Creature.Meshes, Skeleton = Creature.Skeleton, Material = Material }] };
        SceneObject.Add(skin);
        if (Get<playerController>() is { } controller) controller.characterMeshGameObject = skin;
    }
}
