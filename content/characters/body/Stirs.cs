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
        for (int i = 0; i < parts.Length; i++)
        {
            // nothing may come before its face while that is being shown
            if (body.IsKinematic && parts[i].Aside == null) continue;

            var (shift, turn) = body.IsKinematic ? (default, parts[i].Aside.Value) : parts[i].Move(carrier, Time.FrameTime);
            bones[i].SetLocalPose(parts[i].Joint + shift + Vector3.Transform(creature.Skeleton.Offset(parts[i].Bone) - parts[i].Joint, turn), turn);
        }
    }
}
