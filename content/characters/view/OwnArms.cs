namespace HollowHunt;

/// <summary>
/// Somebody's arms alone, for the view out of his own eyes: they hang from where his shoulders are, and their hands
/// hold on to what they are given.
/// </summary>
/// <example><code>
/// var arms = OwnArms.Make(Survivor.Creature, eye.Transform);
/// (arms.RightHand, arms.LeftHand) = (weapon.Find("Grip"), weapon.Find("Barrel"));
/// </code></example>
public class OwnArms : Behaviour
{
    /// <summary>Where the hands go: Z runs along the fingers, Y up from the back of the hand. A hand without a place moves with the clip.</summary>
    public Transform LeftHand, RightHand;

    Animator animator;

    static readonly Dictionary<(Creature, BodyParts), Mesh[]> meshes = [];

    /// <param name="eyes">What the arms move with.</param>
    /// <param name="shown">Both arms, or one of them.</param>
    /// <param name="hold">How fingers and elbows are held.</param>
    public static OwnArms Make(Creature of, Transform eyes, BodyParts shown = BodyParts.LeftArm | BodyParts.RightArm, Clip hold = null)
    {
        OwnArms arms = new();
        SkinnedMeshRenderer skin = new()
        {
            Meshes = Drawing.Painter == null ? [] : MeshesOf(of, shown), Skeleton = of.Skeleton, Material = Skin.Material, CastsShadows = false
        };
        Animator animator = new() { Skeleton = of.Skeleton, Machine = new() { Layers = [new("Arms") { States = [new("Hold", hold ?? Clips.PistolReady)] }] } };
        eyes.SceneObject.Add(new SceneObject("Own Arms")
        {
            Position = -(of.Skeleton.Position(Bone.LeftEye) + of.Skeleton.Position(Bone.RightEye)) / 2, Layer = eyes.SceneObject.Layer,
            Parts = [animator, arms, skin],
        });
        return arms;
    }

    protected override void OnCreate() => animator = Get<Animator>();

    protected override void OnIkPass(int layer)
    {
        Hold(LimbGoal.LeftHand, LimbHint.LeftElbow, LeftHand, -1);
        Hold(LimbGoal.RightHand, LimbHint.RightElbow, RightHand, 1);
    }

    void Hold(LimbGoal hand, LimbHint elbow, Transform place, int side)
    {
        if (place == null) return;

        // elbows hang, or a sleeve covers the view
        animator.SetIkHintPosition(elbow, Transform.ToWorldPoint(new(side * .5f, .8f, .1f)));
        animator.SetIkHintPositionWeight(elbow, .8f);

        animator.SetIkPosition(hand, place.Position);
        animator.SetIkRotation(hand, place.Rotation);
        animator.SetIkPositionWeight(hand, 1);
        animator.SetIkRotationWeight(hand, 1);
    }

    static Mesh[] MeshesOf(Creature creature, BodyParts shown)
    {
        if (meshes.TryGetValue((creature, shown), out var known)) return known;

        return meshes[(creature, shown)] = Array.ConvertAll(creature.Meshes, mesh => mesh.PartOn(Shows));

        bool Shows(Bone bone) => Skeleton.Hangs(bone, Bone.LeftUpperArm) && shown.HasFlag(BodyParts.LeftArm)
            || Skeleton.Hangs(bone, Bone.RightUpperArm) && shown.HasFlag(BodyParts.RightArm);
    }
}
