namespace Engine;

/// <summary>A hand that goes through the air from hold to hold, and the arm that follows it.</summary>
sealed class GuidedHand
{
    readonly Curve[] curves;
    readonly Figure body = new(Skeleton.Human);
    Arm last;
    bool begun;

    public GuidedHand((float Time, Handhold Hold)[] holds)
    {
        Curve Through(Func<Handhold, float> value) => new([.. holds.Select(h => (h.Time, value(h.Hold)))]);
        curves =
        [
            Through(h => h.Wrist.X), Through(h => h.Wrist.Y), Through(h => h.Wrist.Z), Through(h => h.Elbow.Normalized.X), Through(h => h.Elbow.Normalized.Y),
            Through(h => h.Elbow.Normalized.Z),
            Through(h => Facing(h).X), Through(h => Facing(h).Y), Through(h => Facing(h).Z), Through(h => h.Curl), Through(h => h.Bent), Through(h => h.Edge.X),
            Through(h => h.Edge.Y), Through(h => h.Edge.Z),
        ];
        held = holds[0].Hold.Shaft != default;
    }

    readonly bool held;

    static Vector3 Facing(Handhold hold) => (hold.Shaft != default ? hold.Shaft : hold.Palm).Normalized;

    /// <summary>The arm at a moment, on a body that stands so. Moments are asked for in their order.</summary>
    public Arm At(float time, in Pose pose, int side)
    {
        Vector3 Three(int first) => new(curves[first].At(time), curves[first + 1].At(time), curves[first + 2].At(time));
        var facing = Three(6);
        Handhold hold = new(Three(0), held ? default : facing, Three(3))
        {
            Shaft = held ? facing : default, Edge = Three(11), Curl = curves[9].At(time), Bent = curves[10].At(time)
        };

        var (shoulder, upper) = side > 0 ? (Bone.RightShoulder, Bone.RightUpperArm) : (Bone.LeftShoulder, Bone.LeftUpperArm);
        var given = side > 0 ? pose.RightArm : pose.LeftArm;
        body.Take(pose);
        var arm = hold.Arm(side, body.Positions[(int)upper], body.Turns[(int)shoulder]) with
        {
            ShoulderUp = given.ShoulderUp, ShoulderForward = given.ShoulderForward
        };
        // no turn jumps by a whole round, or the arm would spin between two frames
        arm.Forward = Near(arm.Forward, begun ? last.Forward : 60);
        arm.Twist = Near(arm.Twist, begun ? last.Twist : 0);
        arm.Palm = Near(arm.Palm, begun ? last.Palm : 0);
        (last, begun) = (arm, true);
        return arm;
    }

    static float Near(float degrees, float to) => degrees - 360 * MathF.Round((degrees - to) / 360);
}
