namespace HollowHunt;

/// <summary>Eyes that are there before the head: on whoever is hunted, or now here, now there.</summary>
public class RovingEyes : Behaviour
{
    /// <summary>Degrees to the side and up that they turn at most, and in a second.</summary>
    const float Aside = 24, Up = 13, Quick = 420;

    /// <summary>Seconds for which they rest on something.</summary>
    static readonly Vector2 rests = new(.35f, 1.7f);

    public Creature creature;

    /// <summary>A hunt must go the same way whether somebody sees them or not.</summary>
    readonly Random lots = new(7);
    readonly Transform[] eyes = new Transform[2];
    readonly Vector3[] joints = new Vector3[2], balls = new Vector3[2];
    findObjectivesSystem mind;
    Transform head;
    float pitch, yaw, nextLook;
    Vector2 wanders;

    protected override void OnStart()
    {
        // without a window nobody sees them
        if (Drawing.Painter == null || creature.FindEyes() is not { } middles)
        {
            Enabled = false;
            return;
        }

        var animator = Get<Animator>();
        (mind, head) = (Get<findObjectivesSystem>(), animator.GetBone(Bone.Head));
        for (int i = 0; i < 2; i++)
        {
            var bone = Bone.LeftEye + i;
            (eyes[i], joints[i]) = (animator.GetBone(bone), creature.Skeleton.Offset(bone));
            balls[i] = middles[i] - creature.Skeleton.Position(bone);
        }
    }

    protected override void OnAfterFrame()
    {
        var (up, aside) = Wanted();
        pitch = Maths.MoveTowards(pitch, up, Quick * Time.FrameTime);
        yaw = Maths.MoveTowards(yaw, aside, Quick * Time.FrameTime);
        var turn = Quaternion.Euler(pitch, yaw, 0);
        // round the middle of the ball, which lies somewhat beside the joint
        for (int i = 0; i < 2; i++) eyes[i].SetLocalPose(joints[i] + balls[i] - Vector3.Transform(balls[i], turn), turn);
    }

    (float Up, float Aside) Wanted()
    {
        if (mind.isOnSpotted() && Camera.Main is { } prey)
        {
            var way = head.ToLocalPoint(prey.Transform.Position) - (joints[0] with { X = 0 });
            if (way.Z > 0)
                return (Math.Clamp(MathF.Atan2(-way.Y, way.Z) / Maths.Radians, -Up, Up), Math.Clamp(MathF.Atan2(way.X, way.Z) / Maths.Radians, -Aside, Aside));
        }
        if (Time.Now > nextLook)
        {
            nextLook = Time.Now + float.Lerp(rests.X, rests.Y, lots.NextSingle());
            wanders = new(Up * (lots.NextSingle() - .5f), Aside * (lots.NextSingle() * 2 - 1));
        }
        return (wanders.X, wanders.Y);
    }
}
