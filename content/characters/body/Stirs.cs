namespace HollowHunt;

/// <summary>Moves the parts of a body that have a life of their own.</summary>
public class Stirs : Behaviour
{
    public Creature creature;

    Stirring[] parts;
    Transform[] bones;
    Transform carrier;
    Body body;
    /// <summary>Seconds for which it has had somebody.</summary>
    float caught;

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
        caught = body.IsKinematic ? caught + Time.FrameTime : 0;
        for (int i = 0; i < parts.Length; i++)
            if ((body.IsKinematic ? parts[i].Show(caught) : parts[i].Move(carrier, Time.FrameTime)) is var (shift, turn))
                bones[i].SetLocalPose(parts[i].Joint + shift + Vector3.Transform(creature.Skeleton.Offset(parts[i].Bone) - parts[i].Joint, turn), turn);
    }
}
