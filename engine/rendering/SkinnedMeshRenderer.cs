namespace Engine;

/// <summary>Shows a body whose skin follows its bones.</summary>
public sealed partial class SkinnedMeshRenderer : Renderer
{
    const int BoneCount = Skeleton.BoneCount;

    /// <summary>From the finest to the coarsest; the smaller the body looks, the coarser.</summary>
    public Mesh[] Meshes = [];

    /// <summary>How the bones stood when the skin was made.</summary>
    public Skeleton Skeleton = Skeleton.Human;

    /// <summary>What the bones hang on; without it, the nearest animator above, else the object itself.</summary>
    public Transform Root;

    /// <summary>For whoever looks out of this body: what is above the shoulders shrinks into the collar.</summary>
    public bool Headless;

    readonly Transform[] bones = new Transform[BoneCount];
    readonly Vector4[] rows = new Vector4[FirstWound + MostWounds * 2];
    readonly float[] reach = new float[BoneCount];
    Animator animator;
    int posedInFrame = -1;
    bool isStill;
    Mesh measured;
    Box bounds;

    public Mesh Mesh
    {
        get => Meshes.Length > 0 ? Meshes[0] : null;
        set => Meshes = [value];
    }

    /// <summary>Null when this body lacks the bone.</summary>
    public Transform GetBone(Bone bone)
    {
        if (bones[0] == null) FindBones();
        return Skeleton.Find(bone) is { } own ? bones[(int)own] : null;
    }

    public override Box Bounds
    {
        get
        {
            Pose();
            return bounds;
        }
    }

    /// <summary>For each bone, three rows of the matrix that takes a corner from where it was made to where it is now; then its wounds.</summary>
    internal ReadOnlySpan<Vector4> Rows
    {
        get
        {
            Pose();
            return rows;
        }
    }

    /// <summary>Told by the painter, in each frame: bones that neither show nor throw a shadow can rest.</summary>
    internal bool IsSeen
    {
        set
        {
            if (animator is not null) animator.Seen = value;
        }
    }

    /// <summary>A copy that stays as this body stands now.</summary>
    public SceneObject Still(Material material)
    {
        Pose();
        SkinnedMeshRenderer still = new()
        {
            Meshes = Meshes, Skeleton = Skeleton, Material = material, CastsShadows = false, isStill = true, measured = measured, bounds = bounds,
        };
        rows.CopyTo(still.rows, 0);
        return new($"{Name} as it stood") { still };
    }

    void Pose()
    {
        if (isStill) return;
        if (posedInFrame == Time.FrameCount && measured == Mesh) return;

        posedInFrame = Time.FrameCount;
        if (bones[0] == null) FindBones();
        if (measured != Mesh) Measure();

        bool any = false;
        for (int i = 0; i < Skeleton.Count; i++)
        {
            var bone = bones[i];
            if (bone == null) continue;

            var place = Headless && (Bone)i is Bone.Head or Bone.Jaw or Bone.LeftEye or Bone.RightEye ? Shrunk : bone.ToWorld;
            place.Translation = Vector3.Transform(-Skeleton.Position((Bone)i), place);
            rows[i * 3] = new(place.M11, place.M21, place.M31, place.M41);
            rows[i * 3 + 1] = new(place.M12, place.M22, place.M32, place.M42);
            rows[i * 3 + 2] = new(place.M13, place.M23, place.M33, place.M43);
            if (reach[i] <= 0) continue;

            Box around = new Box(new(-reach[i]), new(reach[i])).Moved(bone.ToWorld);
            bounds = any ? bounds.With(around) : around;
            any = true;
        }
        if (!any) bounds = new(Transform.Position, Transform.Position);
    }

    /// <summary>As good as nothing, though not so small that surfaces would lose their directions.</summary>
    Matrix4x4 Shrunk => Matrix4x4.CreateScale(.001f) * bones[(int)Bone.Neck].ToWorld;

    void FindBones()
    {
        animator = GetAbove<Animator>();
        var root = Root != null ? Root : animator?.Transform ?? Transform;
        foreach (var bone in Skeleton.Order)
        {
            var above = Skeleton.ParentOf(bone) is { } parent && bones[(int)parent] != null ? bones[(int)parent] : root;
            var found = above.FindBelow(Skeleton.BoneName(bone));
            // a body without a finger moves it with the hand
            bones[(int)bone] = found != null ? found : above;
        }
    }

    /// <summary>How far from each joint the skin goes that it moves.</summary>
    void Measure()
    {
        measured = Mesh;
        Array.Clear(reach);
        if (measured == null) return;

        if (Meshes[^1] is { IsComing: true, Coming.Around: var around })
        {
            // nobody waits for one that may be out of sight
            reach[(int)Skeleton.Order[0]] = Vector3.Max(Vector3.Abs(around.Min), Vector3.Abs(around.Max)).Length();
            measured = null;
            return;
        }

        // the fewest corners tell nearly as well, also what a shape adds, and all others may still be on the disk
        var far = Shaped(Meshes[^1]).ReachOn(Skeleton);
        for (int i = 0; i < BoneCount; i++) reach[i] = MathF.Max(far[i], measured.Reach?[i] ?? 0);
    }
}
