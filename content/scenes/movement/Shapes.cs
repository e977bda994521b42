/*
 * Builds a daylight scene with four wary idlers in a row, each with one shape set on its own
 * renderer, and a runner who crosses behind them from x -7 to 7. Root motion carries the runner,
 * while Trail, a behaviour on the same body, takes him back to the start and leaves stippled still
 * copies on his way. Trail reads the pose from the runner's own renderer.
 */
namespace HollowHunt;

/// <summary>One body in several shapes, and the still copies that somebody leaves behind who moves.</summary>
public static class Shapes
{
    public static readonly SceneRecipe Recipe = new("Shapes", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        (string Shape, float Weight)[] all = [("Belly", 0), ("Belly", 100), ("Jaw", 100), ("Nose", 100)];
        for (int i = 0; i < all.Length; i++)
        {
            SkinnedMeshRenderer skin = new() { Meshes = Survivor.Creature.Meshes, Skeleton = Survivor.Creature.Skeleton, Material = Skin.Material };
            // Weights belong to the renderer, so each body needs one of its own. Belly at 0 is the
            // plain body, to compare with Belly at 100.
            skin.SetShape(skin.FindShape(all[i].Shape), all[i].Weight);
            yield return new(all[i].Shape)
            {
                Position = new(-1.35f + i * .9f, 0, 2.9f), Angles = new(0, 205, 0), Parts = [Moves(Clips.IdleWary), new SceneObject("Skin") { skin }]
            };
        }

        SkinnedMeshRenderer runner = new() { Meshes = Survivor.Creature.Meshes, Skeleton = Survivor.Creature.Skeleton, Material = Skin.Material };
        SceneObject body = new("Runner") { Position = new(-7, 0, 7), Angles = new(0, 90, 0), Parts = [Moves(Gaits.Run), new SceneObject("Skin") { runner }] };
        // The run has to move the body itself, or Trail would stack its copies on one spot.
        body.Get<Animator>().ApplyRootMotion = true;
        body.Add(new Trail { Of = runner });
        yield return body;
        yield return Stage.Eyes(new(0, 1.5f, 0), new(7, 0, 0), 52);
    }

    static Animator Moves(Clip clip) =>
        new() { Skeleton = Survivor.Creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", clip)] }] } };

    /// <summary>Leaves a copy behind three times a second, and takes the oldest for the next.</summary>
    sealed class Trail : Behaviour
    {
        const int Most = 6;
        static readonly Material ghost = new(Shader.Stippled) { Color = new(.4f, .75f, 1, .45f), Glow = new(.06f, .14f, .22f) };

        public SkinnedMeshRenderer Of;
        readonly List<MeshRenderer> copies = [];
        float due;

        protected override void OnAfterFrame()
        {
            if (Transform.Position.X > 7) Transform.Position = new(-7, 0, 7);
            if ((due -= Time.FrameTime) > 0) return;

            due = .33f;
            MeshRenderer copy;
            // Up to six copies get objects of their own. After that copies[0], the oldest, is
            // read, removed and added again at the end, so the trail spans about 6 * .33, or 2
            // seconds.
            if (copies.Count < Most) Scenes.Current.Add(new SceneObject("Copy") { (copy = new() { Material = ghost, CastsShadows = false }) });
            else (copy, _) = (copies[0], copies.Remove(copies[0]));
            copies.Add(copy);
            copy.Mesh = Of.StillCopy(1, copy.Mesh);
            // The copy is no child of the runner: it takes his pose once and stays there.
            copy.Transform.SetPose(Of.Transform.Position, Of.Transform.Rotation);
        }
    }
}
