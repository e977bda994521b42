namespace HollowHunt;

/// <summary>Lets parts of a body come late: a gown trails and swings on, a heavy head lolls.</summary>
public class Hangs : Behaviour
{
    /// <summary>Metres in a frame that nobody goes, and seconds that a long frame counts.</summary>
    const float Leap = 1.5f, Longest = 1 / 30f;

    struct Weight
    {
        public Transform Bone;
        /// <summary>From the joint, while the body is at rest.</summary>
        public Vector3 Way;
        public Vector3 Place, Speed, Rest;
    }

    public Creature creature;

    /// <summary>It holds itself, and nothing swings on: for whoever has to bring a head to its place.</summary>
    [RunTime] public bool IsHeld;

    Weight[] weights;
    Body body;

    protected override void OnStart()
    {
        var (animator, bones) = (Get<Animator>(), creature.Skeleton);
        weights = [.. creature.Hangs.Select(part => new Weight { Bone = animator.GetBone(part.Bone), Way = bones.Tip(part.Bone) - bones.Position(part.Bone) })];
        body = Get<Body>();
    }

    protected override void OnAfterFrame()
    {
        if (!Transform.IsSeenClosely()) return;

        float time = MathF.Min(Time.FrameTime, Longest);
        for (int i = 0; i < weights.Length && time > 0; i++) Swing(ref weights[i], creature.Hangs[i], time);
    }

    void Swing(ref Weight weight, in Hanging part, float time)
    {
        // cloth hangs straight down, however the legs in it bend
        var turn = part.Air > 0 ? Transform.Rotation : weight.Bone.Rotation;
        Vector3 joint = weight.Bone.Position, way = Vector3.Transform(weight.Way, turn), rest = joint + way;
        // its face is being shown, or it has been put elsewhere
        if (body.IsKinematic || Vector3.DistanceSquared(rest, weight.Rest) > Leap * Leap)
        {
            weight.Place = rest;
            weight.Speed = default;
            weight.Rest = rest;
            if (part.Air > 0) weight.Bone.Rotation = turn;
            return;
        }

        float spring = MathF.Tau / part.Swings;
        var carried = (rest - weight.Rest) / time * (1 - part.Air);
        weight.Speed += ((rest - weight.Place) * (spring * spring) - (weight.Speed - carried) * (2 * (IsHeld ? 1 : part.Fades) * spring)) * time;
        weight.Place += weight.Speed * time;
        weight.Rest = rest;
        weight.Bone.Rotation = Quaternion.RotateTowards(Quaternion.Identity, Quaternion.Between(way, weight.Place - joint), part.Most) * turn;
    }
}
