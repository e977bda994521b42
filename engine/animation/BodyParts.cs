/*
 * Names the parts of a body as flags and turns a set of them into an array of ones and zeros, by
 * filling in a pose with them and reading it out as numbers.
 */
namespace Engine;

/// <summary>What of the body a layer moves.</summary>
[Flags]
public enum BodyParts
{
    Hips = 1, Legs = 2, Torso = 4, Head = 8,
    LeftArm = 16, RightArm = 32, LeftFingers = 64, RightFingers = 128,

    Arms = LeftArm | RightArm | LeftFingers | RightFingers,
    /// <summary>
    /// 4 + 8 + 240 = 252, which leaves just the bits of the hips and legs, 1 + 2.
    /// </summary>
    UpperBody = Torso | Head | Arms,
    All = Hips | Legs | UpperBody,
}

static class BodyPartMasks
{
    /// <summary>For each number of a pose, 1 where it belongs to one of the parts, else 0.</summary>
    public static float[] Mask(this BodyParts parts)
    {
        // Asked for single flags here; for a combined one, HasFlag would need all of its bits.
        float On(BodyParts part) => parts.HasFlag(part) ? 1 : 0;
        Vector3 Three(BodyParts part) => new(On(part));
        float legs = On(BodyParts.Legs);
        Leg leg = new()
        {
            Foot = new(legs), Heel = legs, FootOut = legs, Knee = legs, Toes = legs, Free = legs, Spread = legs, Raise = legs, Bend = legs, Point = legs
        };
        // Hand is the place where the arm is planted, so it goes with the arm and not with the
        // fingers.
        Arm Limb(float arm, float fingers) => new()
        {
            Out = arm, Forward = arm, Twist = arm, Elbow = arm, Palm = arm, Wrist = arm, Cock = arm, ShoulderUp = arm, ShoulderForward = arm, Limp = arm,
            Planted = arm, Hand = new(arm), Curl = fingers, Claw = fingers, Spread = fingers,
        };
        // A number of the pose that isn't set here doesn't follow the parts.
        Pose mask = new()
        {
            Hips = Three(BodyParts.Hips), HipsTurn = Three(BodyParts.Hips), Waist = Three(BodyParts.Torso), Chest = Three(BodyParts.Torso),
            Neck = Three(BodyParts.Head), Head = Three(BodyParts.Head), HeadSteady = On(BodyParts.Head), Jaw = On(BodyParts.Head),
            Legs = leg,
            LeftArm = Limb(On(BodyParts.LeftArm), On(BodyParts.LeftFingers)), RightArm = Limb(On(BodyParts.RightArm), On(BodyParts.RightFingers)),
        };
        // Clips read their human poses through the same call, so an index means the same number in
        // both.
        return Pose.ReadNumbers(mask).ToArray();
    }
}
