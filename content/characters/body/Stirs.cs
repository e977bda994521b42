namespace HollowHunt;

/// <summary>Moves the parts of a body that have a life of their own.</summary>
public class Stirs : Behaviour
{
    public Creature creature;

    Stirring[] parts;
    Transform[] bones;
    Transform carrier;
    Body body;

    protected override void OnStart()
    {
        var animator = Get<Animator>();
        body = Get<Body>();
        parts = creature.Stirs();
        bones = [.. parts.Select(part => animator.GetBone(part.Bone))];
        carrier = animator.GetBone(creature.Proportions.EyesOn);
    }

    protected override void OnAfterFrame()
    {
        if (body.IsKinematic) return;

        for (int i = 0; i < parts.Length; i++) Put(i, parts[i].Move(carrier, Time.FrameTime));
    }

    /// <summary>So many seconds after it has caught somebody, and over what its clip has just done.</summary>
    public void Show(float passed)
    {
        for (int i = 0; i < parts.Length; i++)
            if (parts[i].Show(passed) is { } shown) Put(i, shown);
    }

    void Put(int part, (Vector3 Shift, Quaternion Turn) to)
    {
        var (joint, bone) = (parts[part].Joint, creature.Skeleton.Offset(parts[part].Bone));
        bones[part].SetLocalPose(joint + to.Shift + Vector3.Transform(bone - joint, to.Turn), to.Turn);
    }
}
