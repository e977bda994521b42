/*
 * Key poses for being moved by something other than the feet: loops for climbing, hanging,
 * falling, hovering, flying, sitting and riding a board, and two rolls that run once. A clip takes
 * a base pose and alters copies of it by "with", so the base itself stays as it was. The loops
 * carry no travel in their keys, while Roll and RollOffFall pass a growing forward offset, up to
 * 2.1 and 2.8. Static fields are set in the order they are written, so OnLadder and Hanging must
 * stand above their clips; the other base poses are properties, built at each read, and may stand
 * below.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// other ways than on foot: whoever carries the body moves it, so these stay on their spot
public static partial class Clips
{
    /// <summary>
    /// The high limbs lie crosswise: left leg at 66 with right arm at 142, right leg at 24 with
    /// left arm at 96. Climb mirrors this at .55, half its length, so the left arm goes from 96
    /// through 112, with the hand opened to Curl .3, up to 142. The key at .83 is the one at .28
    /// mirrored, half a loop later.
    /// </summary>
    static readonly Pose OnLadder = Pose.Standing with
    {
        Hips = new(0, -.12f, -.16f), HipsTurn = new(6, 0, 0), Waist = new(2, 0, 0), Head = new(-14, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 66, Bend = 82, Spread = 8, Point = -6, Knee = 10 },
        RightLeg = new() { Free = 1, Raise = 24, Bend = 32, Spread = 8, Point = -4, Knee = 8 },
        LeftArm = new() { Out = 10, Forward = 96, Elbow = 62, Curl = .9f },
        RightArm = new() { Out = 10, Forward = 142, Elbow = 28, Curl = .9f, ShoulderUp = 12 },
    };

    /// <summary>A ladder or a rope; backward it goes down.</summary>
    public static readonly Clip Climb = new Movement("Climb", 1.1f, Loops: true)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, OnLadder),
            new(.28f, OnLadder with
            {
                Hips = new(.02f, -.06f, -.17f), HipsTurn = new(6, 5, 4), LeftArm = OnLadder.LeftArm with { Forward = 112, Elbow = 78, Curl = .3f }
            }),
            new(.55f, OnLadder.Mirrored),
            new(.83f, (OnLadder with
            {
                Hips = new(.02f, -.06f, -.17f), HipsTurn = new(6, 5, 4), LeftArm = OnLadder.LeftArm with { Forward = 112, Elbow = 78, Curl = .3f }
            }).Mirrored),
        ],
    };

    /// <summary>
    /// Hang sways the hips from 3 to -3 and sets the waist against them, -2 to 2, so the trunk
    /// bends instead of swinging like a board. The legs differ on purpose, and the second key lifts
    /// just the left one, from 10 to 18.
    /// </summary>
    static readonly Pose Hanging = Pose.Standing with
    {
        HipsTurn = new(4, 0, 0), Head = new(-16, 0, 0), Arms = new() { Out = 8, Forward = 172, Elbow = 8, Curl = .8f, ShoulderUp = 26 },
        LeftLeg = new() { Free = 1, Raise = 10, Bend = 24, Spread = 4, Point = 40 },
        RightLeg = new() { Free = 1, Raise = 2, Bend = 12, Spread = 4, Point = 44 },
    };

    /// <summary>By the hands, from an edge or a glider.</summary>
    public static readonly Clip Hang = new Movement("Hang", 2.6f, Loops: true)
    {
        Loose = 2,
        Keys = [new(0, Hanging with { HipsTurn = new(4, 0, 3), Waist = new(0, 0, -2) }),
            new(1.3f, Hanging with { HipsTurn = new(8, 0, -3), Waist = new(0, 0, 2), LeftLeg = Hanging.LeftLeg with { Raise = 18, Bend = 34 } })],
    };

    /// <summary>
    /// Flies takes the trunk and legs from here but puts its own HipsTurn, Neck, Head and Arms over
    /// them. A change to those four here doesn't reach the flying clips.
    /// </summary>
    static Pose Stretched => Pose.Standing with
    {
        Hips = new(0, .12f, 0), HipsTurn = new(74, 0, 0), Waist = new(-6, 0, 0), Chest = new(-4, 0, 0), Neck = new(-26, 0, 0), Head = new(-24, 0, 0),
        Legs = new() { Free = 1, Spread = 5, Bend = 6, Point = 56 }, Arms = new() { Out = 8, Forward = 170, Elbow = 6, Palm = 70, Curl = .1f },
    };

    /// <summary>From high up, with nothing to do about it.</summary>
    public static readonly Clip FreeFall = new Movement("Free Fall", 1, Loops: true)
    {
        Life = new() { Depth = 0, Shiver = 2 },
        Keys = [new(0, Spread), new(.5f, Spread with { HipsTurn = new(80, 0, -5), Waist = new(-14, 0, 4), Arms = Spread.LeftArm with { Out = 100 } })],
    };

    /// <summary>
    /// FreeFall reads LeftArm back from this and assigns it to Arms, which works because Arms here
    /// gives both sides the same values. If the two arms are ever set apart, that key would copy
    /// the left one onto the right.
    /// </summary>
    static Pose Spread => Pose.Standing with
    {
        Hips = new(0, .1f, 0), HipsTurn = new(78, 0, 4), Waist = new(-16, 0, 0), Chest = new(-10, 0, 0), Neck = new(-20, 0, 0), Head = new(-18, 0, 0),
        Legs = new() { Free = 1, Spread = 24, Bend = 46, Raise = -6, Point = 30 },
        Arms = new() { Out = 92, Forward = -10, Elbow = 50, Twist = -60, Curl = .1f, Spread = 10 },
    };

    /// <summary>
    /// The second key swaps the legs, so the left goes from Raise 18 to -4 while the right does the
    /// reverse, and the way back to the start completes the kick at 2.4. The hips rise by .03 as
    /// the arms spread from 26 to 34.
    /// </summary>
    public static readonly Clip Hover = new Movement("Hover", 2.4f, Loops: true)
    {
        Loose = 2,
        Keys = [new(0, Hovering),
            new(1.2f,
                Hovering with { Hips = new(0, .03f, 0), Arms = Hovering.LeftArm with { Out = 34 }, LeftLeg = Hovering.RightLeg, RightLeg = Hovering.LeftLeg })],
    };

    /// <summary>
    /// The two legs must stay different: Hover gets its kick by exchanging them, and with equal
    /// legs they would hang still.
    /// </summary>
    static Pose Hovering => Pose.Standing with
    {
        HipsTurn = new(4, 0, 0), LeftLeg = new() { Free = 1, Raise = 18, Bend = 30, Spread = 5, Point = 44 },
        RightLeg = new() { Free = 1, Raise = -4, Bend = 14, Spread = 5, Point = 48 },
        Arms = new() { Out = 26, Forward = -4, Elbow = 22, Palm = 50, Curl = .2f },
    };

    /// <summary>
    /// The number is the forward pitch of the hips: 12 is almost upright, 74 almost flat, and 140
    /// is 50 past level, with the head down.
    /// </summary>
    public static readonly Clip Fly = Flies("Fly", 74), FlyUp = Flies("Fly Up", 12), FlyDown = Flies("Fly Down", 140);

    /// <summary>
    /// The neck bends back most near level flight and less towards upright or upside down, which is
    /// why the lean is folded at 90 by the 180 - leans. For 74 the fraction is 1 and the neck -26;
    /// for 12 it is .16 and about -7.6; for 140 it is 40 / 74, so about -15.9. A lean between 74
    /// and 106 would give a fraction above 1.
    /// </summary>
    static Clip Flies(string name, float leans)
    {
        // the eyes go ahead
        float neck = Maths.Lerp(-4, -26, MathF.Min(leans, 180 - leans) / 74);
        // Neck and Head each get the full value, so level flight bends them back by 26 twice.
        var pose = Stretched with { HipsTurn = new(leans, 0, 0), Neck = new(neck, 0, 0), Head = new(neck, 0, 0) };
        // Both keys replace the arms, laying them back along the body. The second eases the pitch
        // by 3 and rolls by 3, so Fly sways between 74 and 71, while neck and head keep the value
        // worked out for the full lean.
        return new Movement(name, 2, Loops: true)
        {
            Keys = [new(0, pose with { Arms = new() { Out = 14, Forward = -14, Elbow = 8, Palm = 40, Curl = .3f } }),
                new(1, pose with { HipsTurn = new(leans - 3, 0, 3), Arms = new() { Out = 20, Forward = -10, Elbow = 12, Palm = 40, Curl = .3f } })],
        };
    }

    /// <summary>
    /// Just head and waist differ between the keys, so hips and feet keep their place on the seat
    /// through the whole loop.
    /// </summary>
    public static readonly Clip Sit = new Movement("Sit", 5, Loops: true)
    {
        Keys = [new(0, Seated), new(2.4f, Seated with { Head = new(2, -14, 0), Waist = new(4, -2, 0) })],
    };

    /// <summary>
    /// The legs are set by where the feet stand, .38 ahead, and not by Free with Raise and Bend as
    /// in the hanging and flying poses. Lowering the hips further therefore has to be matched with
    /// the foot distance.
    /// </summary>
    static Pose Seated => Pose.Standing with
    {
        Hips = new(0, -.42f, -.1f), HipsTurn = new(-8, 0, 0), Waist = new(6, 0, 0), Legs = new() { Foot = new(.03f, 0, .38f), FootOut = 6, Knee = 4 },
        Arms = new() { Out = 12, Forward = 42, Elbow = 50, Palm = 40, Curl = .5f },
    };

    /// <summary>Sideways to where he goes, which lies to his left, with soft knees and his arms spread.</summary>
    public static readonly Clip OnABoard = new Movement("On A Board", 3.6f, Loops: true)
    {
        Loose = 1.6f,
        Keys =
        [
            new(0, Surfing),
            new(1.2f, Surfing with { Hips = new(.012f, -.2f, .01f), Waist = new(13, -15, 2), LeftArm = Surfing.LeftArm with { Out = 66 } }),
            new(2.5f, Surfing with { Hips = new(-.01f, -.17f, 0), Waist = new(11, -19, -2), RightArm = Surfing.RightArm with { Out = 44 } }),
        ],
    };

    /// <summary>
    /// The look to the left is shared out over the spine: -6, -17, -14, -16 and -22 come to -75.
    /// OnABoard varies the waist between -15 and -19, so the sum moves between -73 and -77.
    /// Changing one joint shifts where the head ends up facing.
    /// </summary>
    static Pose Surfing => Pose.Standing with
    {
        Hips = new(0, -.185f, 0), HipsTurn = new(6, -6, 0), Waist = new(12, -17, 0), Chest = new(3, -14, 0), Neck = new(-4, -16, 0), Head = new(-6, -22, 0),
        Legs = new() { Foot = new(.2f, 0, 0), FootOut = 14, Knee = 6 }, Arms = new() { Out = 54, Forward = 12, Elbow = 28, Palm = 50, Curl = .25f, Spread = 3 },
    };

    /// <summary>Head first, over the right shoulder, and up.</summary>
    public static readonly Clip Roll = new Movement("Roll", .95f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Running),
            new(.2f, Balled with
            {
                Hips = new(0, -.5f, .3f), HipsTurn = new(70, 0, 0), Arms = new() { Out = 20, Forward = 84, Elbow = 40, Planted = .8f, Hand = new(0, 0, .86f) }
            }, new(new(0, 0, .4f))),
            new(.42f, Balled with { Hips = new(0, -.52f, 1.02f), HipsTurn = new(190, 0, 0) }, new(new(0, 0, 1))),
            new(.64f, Balled with { Hips = new(0, -.66f, 1.5f), HipsTurn = new(318, 0, 0) }, new(new(0, 0, 1.6f))),
            new(.95f, (Pose.Standing with { Hips = new(0, -.1f, 0), HipsTurn = new(370, 0, 0), Waist = new(10, 0, 0) }).After(new(new(0, 0, 2.1f))),
                new(new(0, 0, 2.1f))),
        ],
    };

    /// <summary>Out of a fall: the legs give way to the shoulder, and he comes up running.</summary>
    public static readonly Clip RollOffFall = new Movement("Roll Off Fall", 1.02f)
    {
        Loose = .2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Caught with { Hips = new(0, -.06f, 0), HipsTurn = new(14, 0, 0), Arms = new() { Out = 34, Forward = 70, Elbow = 30, Spread = 8 } }),
            new(.1f, Caught with
            {
                Hips = new(0, -.44f, .14f), HipsTurn = new(48, 8, 8), Waist = new(34, 0, 0), Head = new(26, 0, -10),
                Arms = new() { Out = 18, Forward = 84, Elbow = 30, Planted = .7f, Hand = new(0, .02f, .62f) }
            }, new(new(0, 0, .16f))),
            new(.26f, Balled with
            {
                Hips = new(-.04f, -.54f, .62f), HipsTurn = new(112, 14, 16),
                Arms = new() { Out = 20, Forward = 84, Elbow = 50, Planted = .3f, Hand = new(0, 0, .9f) }
            }, new(new(0, 0, .7f))),
            new(.44f, Balled with { Hips = new(-.03f, -.7f, 1.2f), HipsTurn = new(202, 10, 10) }, new(new(0, 0, 1.25f))),
            new(.62f, Balled with { Hips = new(0, -.79f, 1.72f), HipsTurn = new(306, 0, 0) }, new(new(0, 0, 1.8f))),
            new(.8f, (Crouched with
            {
                Hips = new(0, -.42f, .02f), HipsTurn = new(388, 0, 0), LeftLeg = new() { FootOut = 8, Foot = new(.04f, 0, .24f) },
                RightLeg = new() { Free = 1, Raise = 34, Bend = 104, Spread = 8 }
            }).After(new(new(0, 0, 2.3f))), new(new(0, 0, 2.3f))),
            new(1.02f, (Running with { HipsTurn = new(368, 0, 0) }).After(new(new(0, 0, 2.8f))), new(new(0, 0, 2.8f))),
        ],
    };

    /// <summary>
    /// Both rolls add their own Hips and HipsTurn to this ball. The pitch runs on past a full turn,
    /// in Roll 70, 190, 318 and then 370, which is upright plus 10; writing 10 there would make the
    /// numbers fall back from 318. Where a key gives new Arms, they replace these whole, so the
    /// Curl of .6 isn't carried over.
    /// </summary>
    static Pose Balled => Pose.Standing with
    {
        Waist = new(56, 0, 0), Chest = new(30, 0, 0), Neck = new(34, 0, 0), Head = new(30, 0, 0),
        Legs = new() { Free = 1, Raise = 112, Bend = 118, Spread = 6, Foot = new(0, 0, 1.2f) }, Arms = new() { Out = 14, Forward = 78, Elbow = 92, Curl = .6f },
    };
}
