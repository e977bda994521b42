namespace Engine;

public sealed partial class Animator
{
    readonly Transform[] bones = new Transform[Skeleton.BoneCount];

    /// <summary>All bones by their numbers in the skeleton; null where this body has none.</summary>
    public ReadOnlySpan<Transform> Bones => bones;

    /// <summary>Null when this body lacks the bone.</summary>
    public Transform GetBone(Bone bone)
    {
        if (figure == null) FindBones();
        return Skeleton.Find(bone) is { } own ? bones[(int)own] : null;
    }

    public Transform GetBone(int bone) => GetBone((Bone)bone);

    public Transform GetBone(string name)
    {
        if (figure == null) FindBones();
        return Skeleton.Find(name) is { } own ? bones[(int)own] : null;
    }

    /// <summary>Bones go by their names; a body without any gets them all.</summary>
    void FindBones()
    {
        boundTo = Trunk;
        // a flat picture has states as well, and no parts
        if (Skeleton.Count == 0) return;

        if (boundTo.FindBelow(Skeleton.BoneName(Skeleton.Order[0])) is null) boundTo.SceneObject.Add(Skeleton.CreateBones());
        Array.Clear(bones);
        foreach (var bone in Skeleton.Order)
        {
            var above = Skeleton.ParentOf(bone) is { } parent ? bones[(int)parent] : boundTo;
            bones[(int)bone] = above?.FindBelow(Skeleton.BoneName(bone));
        }
    }

    void WriteBones()
    {
        foreach (var bone in Skeleton.Order) WriteBone(bone);
    }

    void WriteBone(Bone bone)
    {
        var transform = bones[(int)bone];
        if (transform is null || transform.IsDestroyed) return;

        transform.SetLocalPose(figure.LocalPlace(bone), figure.LocalTurn(bone));
    }
}
