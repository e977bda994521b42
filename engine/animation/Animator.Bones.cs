namespace Engine;

public sealed partial class Animator
{
    readonly Transform[] bones = new Transform[Skeleton.BoneCount];

    /// <summary>All bones by their numbers; null where this body has none.</summary>
    public ReadOnlySpan<Transform> Bones => bones;

    /// <summary>Null when this body lacks the bone.</summary>
    public Transform GetBone(Bone bone)
    {
        if (figure == null) FindBones();
        return (uint)bone < Skeleton.BoneCount ? bones[(int)bone] : null;
    }

    public Transform GetBone(int bone) => GetBone((Bone)bone);

    /// <summary>Bones go by their names; a body without any gets them all.</summary>
    void FindBones()
    {
        if (Transform.FindBelow(Skeleton.NameOf(Bone.Hips)) is null) SceneObject.Add(Skeleton.CreateBones());
        foreach (var bone in Skeleton.ParentsFirst)
        {
            var above = Skeleton.Parent(bone) is { } parent ? bones[(int)parent] : Transform;
            bones[(int)bone] = above?.FindBelow(Skeleton.NameOf(bone));
        }
    }

    void WriteBones()
    {
        foreach (var bone in Skeleton.ParentsFirst) WriteBone(bone);
    }

    void WriteBone(Bone bone)
    {
        var transform = bones[(int)bone];
        if (transform is null || transform.IsDestroyed) return;

        transform.SetLocalPose(bone == Bone.Hips ? figure.Positions[0] : Skeleton.Offset(bone), figure.LocalTurn(bone));
    }
}
