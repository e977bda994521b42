/*
 * Keyframed clips for things two figures do together, most of them written as two halves whose key
 * times and hand heights answer each other, with a few for one figure alone. A key holds a pose,
 * often two handholds, and how far the figure has gone, all measured from where the clip began.
 * Small key builders such as Both, Stepped, Thrower, Flung and Climbed put these together; some
 * shift pose and hands along with the figure, and Both leaves that to its caller. Whoever retimes
 * or moves a key in one half has to look at the same moment in the other.
 */
using static HollowHunt.Poses;
using static HollowHunt.Stances;

namespace HollowHunt;

// what two do to each other or for each other: each clip is one half
public static partial class Clips
{
    /// <summary>
    /// The right hand at rest beside the thigh. Open supplies the hold, then palm and curl are
    /// replaced so that the palm faces inwards. The place is measured from the clip's start, so a
    /// figure that has moved needs it passed through At with the same distance.
    /// </summary>
    static Handhold besideRight => Open(new(.25f, .84f, .05f), Back + Right * .3f) with { Palm = Left, Curl = .3f };
    /// <summary>
    /// Mirror of besideRight: x changes sign, and Left and Right change places in palm and elbow.
    /// Change the two together, or the arms hang unevenly wherever a clip starts or ends on them.
    /// </summary>
    static Handhold besideLeft => Open(new(-.25f, .84f, .05f), Back + Left * .3f) with { Palm = Right, Curl = .3f };

    /// <summary>
    /// The wrist is given in the space of the whole figure, not of its own side, so a left hand
    /// normally needs a negative x. Crossing over is allowed: TakeDown sends the right hand to x
    /// -.13. Palm and elbow are directions, often sums such as Right + Down.
    /// </summary>
    static Handhold Hand(float x, float y, float z, Vector3 palm, Vector3 elbow, float curl = .4f) => new(new(x, y, z), palm, elbow) { Curl = curl };

    /// <summary>
    /// The distance gone goes into the key only; pose and hands are stored as they come. A caller
    /// whose figure has moved must shift them itself with After and At, or use a pose that already
    /// includes the distance, as kneelsBehind does. Left out, gone is zero and the figure counts as
    /// standing where it began.
    /// </summary>
    static Key Both(float time, Pose pose, Handhold right, Handhold left, Vector3 gone = default) =>
        new(time, pose, new(gone)) { Right = right, Left = left };

    // from behind: an arm round the throat, and down with him

    static Pose closeBehind => Pose.Standing with
    {
        Hips = new(0, -.05f, .08f), HipsTurn = new(6, 0, 0), Waist = new(4, 0, 0), Head = new(4, 16, 6), HeadSteady = .5f,
        LeftLeg = new() { FootOut = 12, Foot = new(.04f, 0, .12f), Knee = 6 }, RightLeg = new() { FootOut = 20, Foot = new(.05f, 0, -.18f), Heel = 12 },
    };

    /// <summary>
    /// Fits BeTakenDown: the arm is round at .34 and the other one first reacts at .36. The hands
    /// then sink with the head they hold, from about 1.4 to .82 and .2. From the key at 2 on he
    /// backs away, ending .42 behind his start, so the last key shifts pose, both hands and the
    /// distance by the same -.42. This half runs .6 seconds longer than the other, for letting go
    /// and standing up.
    /// </summary>
    public static readonly Clip TakeDown = new Movement("Take Down", 3.3f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            Both(0, Pose.Standing, besideRight, besideLeft),
            Both(.18f, closeBehind, Hand(.27f, 1.46f, .4f, Left, Right + Down), Hand(-.22f, 1.42f, .34f, Right, Left + Down)),
            Both(.34f, closeBehind with { Hips = new(0, -.05f, .12f) }, Hand(-.13f, 1.47f, .6f, Back, Forward + Right + Down * .6f, .8f),
                Hand(-.06f, 1.62f, .34f, Forward, Left + Down * .4f)),
            // bends him back over his hip
            Both(.62f, closeBehind with { Hips = new(0, -.1f, .06f), HipsTurn = new(-4, 0, 0), Waist = new(-6, 0, -4), Head = new(8, 14, -12) },
                Hand(-.13f, 1.4f, .42f, Back, Forward + Right + Down * .6f, .9f), Hand(-.06f, 1.56f, .2f, Forward, Left + Down * .4f)),
            Both(1.3f, closeBehind with { Hips = new(.03f, -.14f, .05f), HipsTurn = new(-6, 4, 0), Waist = new(-7, 0, -4), Head = new(8, 14, -12) },
                Hand(-.12f, 1.36f, .38f, Back, Forward + Right + Down * .6f, .9f), Hand(-.05f, 1.52f, .16f, Forward, Left + Down * .4f)),
            // onto a knee, with his head in the arms
            Both(2, kneelsBehind, Hand(-.08f, .82f, .26f, Up + Back, Right + Down, .6f), Hand(-.12f, .84f, .12f, Up, Left + Down), new(0, 0, -.3f)),
            Both(2.45f, kneelsBehind with { HipsTurn = new(28, 0, 0), Waist = new(32, 0, 0), Chest = new(12, 0, 0) },
                Hand(.08f, .2f, .2f, Up, Right + Up * .3f), Hand(-.12f, .2f, .16f, Up, Left + Up * .3f), new(0, 0, -.36f)),
            Both(2.7f, kneelsBehind with { HipsTurn = new(18, 0, 0), Waist = new(20, 0, 0) },
                Hand(.16f, .5f, .1f, Left, Right), Hand(-.2f, .5f, .08f, Right, Left), new(0, 0, -.38f)),
            Both(3.3f, Pose.Standing.After(new(new(0, 0, -.42f))), At(besideRight, new(0, 0, -.42f)), At(besideLeft, new(0, 0, -.42f)), new(0, 0, -.42f)),
        ],
    };

    /// <summary>
    /// Its hips are already .32 behind the start, close to the -.3 to -.38 its keys give as
    /// distance gone, so it is used without After; adding that would move him twice. The left foot
    /// stays near the start and the right one reaches .78 back on its toes. Being a property, it is
    /// worked out when read, so TakeDown above can use it; a static field here would still be empty
    /// at that point.
    /// </summary>
    static Pose kneelsBehind => Pose.Standing with
    {
        Hips = new(0, -.46f, -.32f), HipsTurn = new(8, 0, 0), Waist = new(10, 0, 0), Head = new(12, 0, 0),
        LeftLeg = new() { FootOut = 14, Foot = new(.07f, 0, -.02f), Knee = 10 },
        RightLeg = new() { FootOut = 14, Foot = new(.05f, .06f, -.78f), Heel = 70, Knee = 8, Toes = 50 },
    };

    /// <summary>
    /// The bend backwards is spread over hips, waist, chest, neck and head, all with negative x.
    /// Keys change it piece by piece: the one at .36 clears hips and waist, so that the neck gives
    /// way before the body follows. A leg or arm written in a with replaces that whole limb, not
    /// just the values named.
    /// </summary>
    static Pose bentBack => Pose.Standing with
    {
        Hips = new(0, -.06f, .02f), HipsTurn = new(-6, 0, 0), Waist = new(-8, 0, 0), Chest = new(-5, 0, 0), Neck = new(-10, 0, 0), Head = new(-8, 0, 0),
            Jaw = 14,
        LeftLeg = new() { FootOut = 14, Foot = new(.06f, 0, .06f), Heel = 14 }, RightLeg = new() { FootOut = 10, Foot = new(.04f, 0, .16f) },
    };

    /// <summary>
    /// The first two keys are the same, which holds him still for .24 seconds while the other
    /// closes in. The struggle swings from side to side: at .85 the hips go to x -.04 and turn -12
    /// with the left leg kicking, at 1.15 to .04 and 12 with the right. In the fall the hips drop
    /// from -.26 to -.87, and he ends .36 ahead. The last two keys are equal, so he lies still for
    /// the final quarter second.
    /// </summary>
    public static readonly Clip BeTakenDown = new Movement("Be Taken Down", 2.7f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            Both(0, Pose.Standing, besideRight, besideLeft),
            Both(.24f, Pose.Standing, besideRight, besideLeft),
            Both(.36f, bentBack with { Hips = default, Waist = default, Neck = new(-8, 0, 0) },
                Hand(.2f, 1.1f, .2f, Left, Right + Down), Hand(-.2f, 1.1f, .2f, Right, Left + Down)),
            // both hands tear at it
            Both(.58f, bentBack, Hand(.12f, 1.4f, .12f, Back, Right + Down, .7f), Hand(-.02f, 1.4f, .14f, Back, Left + Down, .7f)),
            Both(.85f, bentBack with { Hips = new(-.04f, -.1f, .05f), HipsTurn = new(-7, -12, 4), LeftLeg = kicking },
                Hand(.12f, 1.38f, .1f, Back, Right + Down, .8f),
                Hand(-.02f, 1.38f, .12f, Back, Left + Down, .8f)),
            Both(1.15f, bentBack with { Hips = new(.04f, -.12f, .06f), HipsTurn = new(-7, 12, -4), RightLeg = kicking with { Raise = 40, Bend = 50 } },
                Hand(.12f, 1.36f, .08f, Back, Right + Down, .8f), Hand(-.02f, 1.36f, .1f, Back, Left + Down, .8f)),
            // and fall
            Both(1.5f, bentBack with { Hips = new(0, -.26f, .12f), HipsTurn = new(-16, 0, 0), Neck = new(-6, 10, 0), Head = new(16, 20, 14), Jaw = 8 },
                Hand(.3f, .95f, .22f, Left, Right + Down, .3f), Hand(-.28f, .98f, .2f, Right, Left + Down, .3f)),
            Both(2, OnBack with
            {
                Hips = new(0, -.8f, .3f), HipsTurn = new(-42, 0, 0), Neck = new(4, 6, 0), Head = new(8, 18, 10),
                LeftLeg = new() { Free = 1, Raise = 42, Bend = 16, Spread = 10 }, RightLeg = new() { Free = 1, Raise = 58, Bend = 52, Spread = 12 },
            }, Hand(.36f, .3f, .1f, Down, Right + Up * .5f, .3f), Hand(-.34f, .34f, .08f, Down, Left + Up * .5f, .3f), new(0, 0, .2f)),
            Both(2.45f, OnBack with { Hips = new(0, -.87f, .36f) }, Hand(.42f, .06f, .1f, Down, Right + Up * .4f, .3f),
                Hand(-.44f, .06f, .02f, Down, Left + Up * .4f, .3f),
                new(0, 0, .36f)),
            Both(2.7f, OnBack with { Hips = new(0, -.87f, .36f) }, Hand(.42f, .06f, .1f, Down, Right + Up * .4f, .3f),
                Hand(-.44f, .06f, .02f, Down, Left + Up * .4f, .3f),
                new(0, 0, .36f)),
        ],
    };

    /// <summary>
    /// Free = 1 goes with a leg given by its angles, where a planted leg is given by the place of
    /// its foot. The second kick takes this leg with Raise 40 and Bend 50 and keeps the spread and
    /// the point, so the two kicks differ in height only.
    /// </summary>
    static Leg kicking => new() { Free = 1, Raise = 52, Bend = 40, Spread = 8, Point = 10 };

    // over the shoulder: he turns in under the other's arm, and bows

    static Way turnedIn => new(new(0, 0, .36f), -180);

    /// <summary>
    /// One Way both shifts the pose and is stored in the key, so the two can't disagree. Poses
    /// passed in are therefore written as if he still stood at the start, facing ahead; turnedIn
    /// then puts them .36 forward and half round. No handholds are set, so the hands go where the
    /// arm angles take them.
    /// </summary>
    static Key Thrower(float time, Pose pose, Way way) => new(time, pose.After(way), way);

    /// <summary>
    /// He gets below the other's weight with hips .28 down and knees bent. The next key raises the
    /// hips to -.1 while the back bows further, so the lift comes out of the legs. The arms are
    /// folded close here, with elbows at 108 and 78; later keys replace both arms and open them to
    /// 16 as the other is drawn over.
    /// </summary>
    static Pose underHim => Pose.Standing with
    {
        Hips = new(0, -.28f, -.02f), HipsTurn = new(20, 0, 0), Waist = new(14, 0, 0), Chest = new(6, 0, 0), Neck = new(6, 0, 0), Head = new(-6, 0, 0),
        Legs = new() { FootOut = 14, Foot = new(.06f, 0, .02f), Knee = 8 },
        RightArm = new() { Out = 16, Forward = 118, Elbow = 108, Curl = .9f, ShoulderUp = 12 },
        LeftArm = new() { Out = 10, Forward = 108, Elbow = 78, Curl = .9f, Twist = 30 },
    };

    /// <summary>
    /// He turns in over three keys: 0, then -70 at .14 ahead, then -180 at .36 ahead. The key at
    /// .26 writes its Way twice, once for the pose and once for the key, and both have to be
    /// changed together. The clip ends with him still turned round and .36 from his start, so what
    /// follows has to take over from there. His deepest bow, at .6 and .78, falls while the other
    /// passes over him in BeThrownOver.
    /// </summary>
    public static readonly Clip ThrowOver = new Movement("Throw Over", 1.9f)
    {
        Loose = .25f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Guarded with { Arms = new() { Out = 14, Forward = 44, Elbow = 96, Curl = .4f } }),
            // a sleeve and a collar
            new(.14f, Guarded with
            {
                Hips = new(0, -.1f, .08f), HipsTurn = new(8, 10, 0), RightArm = new() { Out = 10, Forward = 78, Elbow = 34, Curl = .8f, ShoulderForward = 16 },
                LeftArm = new() { Out = 14, Forward = 64, Elbow = 30, Curl = .8f, ShoulderForward = 16 },
            }),
            new(.26f, (Guarded with
            {
                Hips = new(0, -.16f, .02f), HipsTurn = new(10, -20, 0), RightArm = new() { Out = 14, Forward = 80, Elbow = 80, Curl = .9f },
                LeftArm = new() { Out = 24, Forward = 70, Elbow = 70, Curl = .9f }, RightLeg = new() { FootOut = -30, Foot = new(-.12f, 0, .3f), Heel = 10 },
                LeftLeg = new() { FootOut = 10, Foot = new(.02f, 0, .05f), Heel = 20 },
            }).After(new(new(0, 0, .14f), -70)), new(new(0, 0, .14f), -70)),
            Thrower(.42f, underHim, turnedIn),
            Thrower(.6f, underHim with { Hips = new(0, -.1f, -.12f), HipsTurn = new(48, 0, 0), Waist = new(30, 0, 0), Chest = new(12, -6, 0) }, turnedIn),
            Thrower(.78f, underHim with
            {
                Hips = new(0, -.1f, -.16f), HipsTurn = new(54, -10, 0), Waist = new(38, -14, 0), Chest = new(16, -10, 0),
                RightArm = new() { Out = 14, Forward = 86, Elbow = 30, Curl = .9f }, LeftArm = new() { Out = 14, Forward = 74, Elbow = 26, Curl = .9f },
            }, turnedIn),
            Thrower(1, underHim with
            {
                Hips = new(0, -.2f, -.16f), HipsTurn = new(48, -6, 0), Waist = new(34, -10, 0), Chest = new(14, -6, 0),
                RightArm = new() { Out = 14, Forward = 62, Elbow = 16, Curl = .8f }, LeftArm = new() { Out = 14, Forward = 58, Elbow = 16, Curl = .8f },
            }, turnedIn),
            Thrower(1.35f, Wary with { HipsTurn = new(12, 0, 0), Waist = new(14, 0, 0) }, turnedIn),
            Thrower(1.9f, Wary, turnedIn),
        ],
    };

    /// <summary>Rolls over somebody's back: so far round, so high above where hips are, and so far ahead.</summary>
    static Key Flung(float time, float over, float height, float ahead, float legs, float bend = 24) => new(time, OnBack with
    {
        Hips = new(0, height, ahead), HipsTurn = new(over, 0, 0), Waist = new(14, 0, 0), Chest = new(6, 0, 0), Neck = new(14, 0, 0), Head = new(10, 0, 0),
            Jaw = 16,
        LeftLeg = new() { Free = 1, Raise = legs, Bend = bend, Spread = 10, Point = 20 },
        RightLeg = new() { Free = 1, Raise = legs - 12, Bend = bend + 16, Spread = 12, Point = 20 },
        RightArm = new() { Out = 12, Forward = 150, Elbow = 24, Curl = .3f }, LeftArm = new() { Out = 60, Forward = 60, Elbow = 40, Curl = .1f, Spread = 10 },
    }, new(new(0, 0, ahead)));

    /// <summary>
    /// Opens on the same pose as ThrowOver. The roll counts on through 30, 84, 146, 214 and 262 to
    /// 270: lying on the back could also be written -90, but rising numbers keep it going one way.
    /// The hips are highest at .7, with .3, and reach the ground at -.87 on second 1; -.84 and then
    /// -.87 again make a small bounce. Flung uses its distance ahead for both hips and key, so he
    /// lands 1.46 from where he stood.
    /// </summary>
    public static readonly Clip BeThrownOver = new Movement("Be Thrown Over", 1.25f)
    {
        Loose = .2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Guarded with { Arms = new() { Out = 14, Forward = 44, Elbow = 96, Curl = .4f } }),
            new(.14f, Wary),
            new(.28f, Pose.Standing with
            {
                Hips = new(0, -.03f, .12f), HipsTurn = new(14, 0, 0), Waist = new(12, 0, 0), Head = new(-6, 0, 0), Jaw = 10,
                Legs = new() { FootOut = 6, Foot = new(.03f, 0, .02f), Heel = 30 },
                RightArm = new() { Out = 14, Forward = 92, Elbow = 16, Curl = .3f }, LeftArm = new() { Out = 40, Forward = 50, Elbow = 40, Spread = 10 },
            }),
            Flung(.42f, 30, .0f, .1f, -10),
            Flung(.58f, 84, .24f, .24f, 2),
            Flung(.7f, 146, .3f, .62f, 18),
            Flung(.82f, 214, -.14f, 1.06f, 40),
            Flung(.93f, 262, -.78f, 1.4f, 50, 40),
            Flung(1, 270, -.87f, 1.44f, 40, 50),
            Flung(1.1f, 270, -.84f, 1.46f, 26, 46),
            Flung(1.25f, 270, -.87f, 1.46f, 12, 30),
        ],
    };

    // a knee for whoever is bent already

    static Pose overHim => Guarded with { Hips = new(0, -.1f, .02f), HipsTurn = new(8, 12, 0) };

    /// <summary>
    /// Two hands on either side of one point, .09 to the left and right of the middle, with palms
    /// turned to each other and back. The caller gives only height and distance, which is where the
    /// held head should be, so both hands stay level whatever the pose does.
    /// </summary>
    static Key Holding(float time, Pose pose, float y, float z, Vector3 gone = default) =>
        Both(time, pose, Hand(.09f, y, z, Left + Back, Right + Down * .7f, .6f), Hand(-.09f, y, z, Right + Back, Left + Down * .7f, .6f), gone);

    /// <summary>
    /// The hands draw the head down from 1.46 to 1.14 by .36, just when TakeKnee is fully bent. The
    /// knee is up at .5 and the hands rise to 1.3 at .6, as the other head flies back. Meanwhile
    /// the left foot stays planted at .14 and only its heel lifts, because that leg bears him. He
    /// ends .1 ahead, and two equal Guard keys let him settle there.
    /// </summary>
    public static readonly Clip KneeToHead = new Movement("Knee To Head", 1.5f)
    {
        Loose = .25f, Life = new() { Depth = 0 },
        Keys =
        [
            Guard(0),
            Holding(.17f, overHim with { Hips = new(0, -.1f, .14f) }, 1.46f, .7f),
            Holding(.36f, overHim with { Hips = new(0, -.16f, .04f), HipsTurn = new(14, 24, 0), RightLeg = Guarded.RightLeg with { Heel = 34 } }, 1.14f, .58f),
            Holding(.5f, Guarded with
            {
                Hips = new(-.06f, -.02f, .16f), HipsTurn = new(-6, -6, 0), Waist = new(14, 0, 0), Chest = new(10, 0, 0),
                LeftLeg = Guarded.LeftLeg with { Foot = new(.02f, 0, .14f), Heel = 16, FootOut = 14 },
                RightLeg = new() { Free = 1, Raise = 104, Bend = 122, Point = 30, Foot = new(.04f, .4f, .3f) },
            }, 1.2f, .5f),
            Holding(.6f, Guarded with
            {
                Hips = new(-.06f, -.02f, .18f), HipsTurn = new(-8, -8, 0), Waist = new(12, 0, 0), Chest = new(8, 0, 0),
                LeftLeg = Guarded.LeftLeg with { Foot = new(.02f, 0, .14f), Heel = 18, FootOut = 14 },
                RightLeg = new() { Free = 1, Raise = 108, Bend = 116, Point = 30, Foot = new(.04f, .4f, .3f) },
            }, 1.3f, .56f),
            Both(.8f, Guarded with { Hips = new(-.02f, -.12f, .12f), RightLeg = new() { FootOut = 10, Foot = new(.05f, 0, .28f), Heel = 6 } },
                Hand(.24f, 1.3f, .5f, Left, Right + Down), Hand(-.24f, 1.28f, .5f, Right, Left + Down), new(0, 0, .06f)),
            Guard(1.2f, new(0, 0, .1f)), Guard(1.5f, new(0, 0, .1f)),
        ],
    };

    /// <summary>
    /// Hips, waist, chest and neck bend by 34, 30, 12 and 8, so 84 in all, and the hips go .28 back
    /// to balance it. HeadSteady is 0, which fits a head that is pulled along with the spine.
    /// TakeKnee's early keys use smaller bends and lead into this one.
    /// </summary>
    static Pose bentDown => Pose.Standing with
    {
        Hips = new(0, -.1f, -.28f), HipsTurn = new(34, 0, 0), Waist = new(30, 0, 0), Chest = new(12, 0, 0), Neck = new(8, 0, 0), HeadSteady = 0,
        LeftLeg = new() { FootOut = 10, Foot = new(.05f, 0, -.1f), Knee = 6 }, RightLeg = new() { FootOut = 16, Foot = new(.05f, 0, -.24f), Heel = 12,
            Knee = 6 },
        Arms = new() { Out = 26, Forward = 66, Elbow = 40, Limp = .4f, Curl = .3f },
    };

    /// <summary>
    /// The first key borrows the legs of Wary, so the clip can follow on from that stance. Between
    /// .36 and .5 only the head changes, since he is being held. At .6 the neck goes from 8 to -34
    /// and the chest from 12 to -8 while the hips stay .28 back; the body follows at .8 and lies
    /// .86 behind the start at 1. The last two keys are equal and keep him down.
    /// </summary>
    public static readonly Clip TakeKnee = new Movement("Take Knee", 1.2f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, bentDown with { Hips = new(0, -.06f, -.08f), HipsTurn = new(16, 0, 0), Waist = new(16, 0, 0), LeftLeg = Wary.LeftLeg,
                RightLeg = Wary.RightLeg }),
            new(.17f, bentDown with { Hips = new(0, -.06f, -.1f), HipsTurn = new(16, 0, 0), Waist = new(14, 0, 0), Head = new(-6, 0, 0) }),
            new(.36f, bentDown), new(.5f, bentDown with { Head = new(6, 0, 0) }),
            // the head goes first, and takes the rest along
            new(.6f, bentDown with
            {
                Hips = new(0, -.08f, -.28f), HipsTurn = new(6, 0, 0), Waist = new(6, 0, 4), Chest = new(-8, 0, 0), Neck = new(-34, 0, 0),
                    Head = new(-26, 10, 0), Jaw = 16,
                Arms = new() { Out = 50, Forward = 60, Elbow = 30, Spread = 12 },
            }),
            new(.8f, OnBack with
            {
                Hips = new(0, -.4f, -.62f), HipsTurn = new(-44, 0, 0), Waist = new(10, 0, 4), Neck = new(-10, 0, 0),
                LeftLeg = new() { Free = 1, Raise = 48, Bend = 24, Spread = 10 }, RightLeg = new() { Free = 1, Raise = 36, Bend = 44, Spread = 12 },
                Arms = new() { Out = 76, Forward = 40, Elbow = 26, Spread = 12 },
            }, new(new(0, 0, -.4f))),
            new(1, OnBack with { Hips = new(0, -.87f, -.9f) }, new(new(0, 0, -.86f))),
                new(1.2f, OnBack with { Hips = new(0, -.87f, -.9f) }, new(new(0, 0, -.86f))),
        ],
    };

    // friends

    static Key Shaking(float time, float y, float lean = 0) => Both(time, Resting with
    {
        Hips = new(.01f, -.012f, .02f), HipsTurn = new(3, -8, 0), Waist = new(4 + lean, -5, 0), Chest = new(3, -4, 0), Head = new(2, 12, 0),
    }, Hand(.035f, y, .34f, Left, Right * .5f + Down, .45f), besideLeft);

    /// <summary>
    /// There is one clip for both, so they have to start it together: the hands are then at the
    /// same height at the same moment. The height goes 1.08, 1.02, 1.11, 1.03, 1.1, 1.06, and each
    /// low stroke carries a lean of 2 or 3 at the waist. The left hand stays beside the thigh
    /// throughout.
    /// </summary>
    public static readonly Clip ShakeHands = new Movement("Shake Hands", 2.1f)
    {
        Loose = .5f,
        Keys = [Both(0, Resting, besideRight, besideLeft), Shaking(.4f, 1.08f), Shaking(.62f, 1.02f, 2), Shaking(.8f, 1.11f), Shaking(.98f, 1.03f, 2),
            Shaking(1.14f, 1.1f),
            Shaking(1.4f, 1.06f, 3), Both(1.9f, Resting, besideRight, besideLeft), Both(2.1f, Resting, besideRight, besideLeft)],
    };

    /// <summary>Both take a step, and their heads have to pass each other.</summary>
    const float EachSteps = .3f;

    /// <summary>
    /// Takes pose and hands as if he had not moved, and carries them along, which Both does not do.
    /// The distance far is counted from the start of the clip and not from the key before: Embrace
    /// goes .06, .3, .2, .04, which is forward and back again.
    /// </summary>
    static Key Stepped(float time, float far, Pose pose, Handhold right, Handhold left)
    {
        // The step goes straight ahead only; sideways sway belongs in the pose's hips.
        Vector3 gone = new(0, 0, far);
        // The same vector goes to the body, each hand and the key. Leave one out and the parts
        // drift apart: a wrist written .38 ahead belongs at .68 after a step of .3, and unshifted
        // it would be only .08 in front of him.
        return Both(time, pose.After(new(gone)), At(right, gone), At(left, gone), gone);
    }

    /// <summary>
    /// Pat is added to the height of the right hand alone, so .04 lifts it from 1.42 to 1.46, while
    /// the left keeps its place at 1.16. Lean tips the hips sideways. One arm goes high and the
    /// other low, so two figures in the same clip can fold into each other. At .3 each they stand
    /// .6 closer than before.
    /// </summary>
    static Key Embracing(float time, float pat = 0, float lean = 0) => Stepped(time, EachSteps, Resting with
    {
        Hips = new(-.06f, -.02f, .03f), HipsTurn = new(2, 0, lean), Waist = new(5, 0, 4), Chest = new(3, 0, 3), Neck = new(4, 0, 8), Head = new(6, -16, 8),
    }, Hand(.1f, 1.42f + pat, .38f, Back, Right + Up * .1f, .15f), Hand(-.1f, 1.16f, .38f, Back, Left + Down * .6f, .15f));

    /// <summary>Before the chests meet and until they part: nobody knocks his forehead against the other's.</summary>
    static Pose headAside => Resting with
    {
        Hips = new(-.05f, -.01f, 0), HipsTurn = new(3, 0, 2), Waist = new(0, 0, 7), Chest = new(0, 0, 6), Neck = new(0, 0, 12), Head = new(2, -12, 12),
    };

    /// <summary>
    /// One clip for both, like ShakeHands. The arms open to .42 on either side before he has gone
    /// far, and headAside comes before and after the embrace, with more sideways tilt than
    /// Embracing has, so that the heads are out of the way as they pass. The hand pats at 1.2 and
    /// 1.52 and drops back in between. The distance returns to 0, so he ends where he began.
    /// </summary>
    public static readonly Clip Embrace = new Movement("Embrace", 3.4f)
    {
        Loose = .6f,
        Keys = [Both(0, Resting, besideRight, besideLeft),
            Stepped(.4f, .06f, headAside, Hand(.42f, 1.36f, .36f, Left, Right + Down), Hand(-.42f, 1.12f, .36f, Right, Left + Down)),
            Embracing(.9f), Embracing(1.2f, .04f), Embracing(1.34f, -.01f), Embracing(1.52f, .05f, 1), Embracing(1.66f, -.01f, 1), Embracing(2.1f, 0, 2),
            Stepped(2.5f, .2f, headAside, Hand(.36f, 1.2f, .36f, Left, Right + Down), Hand(-.36f, 1.06f, .34f, Right, Left + Down)),
            Stepped(2.85f, .04f, headAside, besideRight, besideLeft), Both(3.4f, Resting, besideRight, besideLeft)],
    };

    /// <summary>On the ground, leaning on one hand: can't get up alone.</summary>
    static Pose sitsHurt => OnBack with
    {
        Hips = new(0, -.85f, 0), HipsTurn = new(-24, 0, 4), Waist = new(18, 0, 4), Chest = new(10, 0, 0), Neck = new(4, 0, 0), Head = new(2, 0, 0),
            HeadSteady = .3f,
        LeftLeg = new() { Free = .1f, Foot = new(.05f, 0, .52f), FootOut = 14, Knee = 10 },
            RightLeg = new() { Free = .1f, Foot = new(.06f, 0, .42f), FootOut = 8, Knee = 4 },
    };
    /// <summary>
    /// The wrist is .07 above the ground, .3 behind and .3 to the left, with the palm down.
    /// SitHurt, SitAtEase and the first three keys of BeHelpedUp share it, so the supporting hand
    /// doesn't slide within these clips or from one to another.
    /// </summary>
    static Handhold proppedLeft => Hand(-.3f, .07f, -.3f, Down, Back + Left, .1f);
    /// <summary>
    /// This place is fixed from the ground and not tied to the chest: .34 high fits hips that sit
    /// .85 down. If sitsHurt is raised or moved, the hand has to be moved with it.
    /// </summary>
    static Handhold onRibs => Hand(.02f, .34f, .2f, Left + Back, Right + Down, .2f);

    /// <summary>
    /// Only the head and the waist change, from 18 to 22, while hips and hands rest. The second key
    /// stands at 2 of 4 seconds, which leaves the other half of the loop for the way back to the
    /// first. BeHelpedUp starts on that first key.
    /// </summary>
    public static readonly Clip SitHurt = new Movement("Sit Hurt", 4, Loops: true)
    {
        Life = new() { Breaths = 30, Depth = 2.2f },
        Keys = [Both(0, sitsHurt, onRibs, proppedLeft), Both(2, sitsHurt with { Head = new(10, 8, 0), Waist = new(22, 0, 4) }, onRibs, proppedLeft)],
    };

    /// <summary>
    /// The reach comes from bending hips, waist and chest, while the hips go .12 back to keep him
    /// over his feet. The left foot stands ahead and the right behind on a raised heel, so that he
    /// can lean away later without stepping.
    /// </summary>
    static Pose reachesDown => Pose.Standing with
    {
        Hips = new(0, -.16f, -.12f), HipsTurn = new(26, 0, 0), Waist = new(20, 4, 0), Chest = new(8, 6, 0), HeadSteady = .5f, Head = new(10, 0, 0),
        LeftLeg = new() { FootOut = 12, Foot = new(.05f, 0, .12f), Knee = 8 }, RightLeg = new() { FootOut = 18, Foot = new(.05f, 0, -.2f), Heel = 10,
            Knee = 4 },
    };

    /// <summary>On the ground, with an arm round the knees.</summary>
    public static readonly Clip SitAtEase = new Movement("Sit At Ease", 7, Loops: true)
    {
        Loose = .6f,
        Keys =
        [
            Both(0, sitsAtEase, onShin, proppedLeft), Both(2.6f, sitsAtEase with { Head = new(4, -20, 0), Neck = new(2, -12, 0) }, onShin, proppedLeft),
            Both(4.6f, sitsAtEase with { Head = new(0, 22, 0), Neck = new(0, 12, 0), Waist = new(15, 3, 1) }, onShin, proppedLeft),
        ],
    };

    /// <summary>
    /// Built on sitsHurt, so the place of the hips and both legs come from there, and a change to
    /// them shows here too. It sits more upright, with the hips leaning back 16 instead of 24, and
    /// drops the sideways tilt. It may stand below SitAtEase because it is a property and not a
    /// field.
    /// </summary>
    static Pose sitsAtEase => sitsHurt with { HipsTurn = new(-16, 0, 0), Waist = new(14, 0, 0), Chest = new(8, 0, 0), HeadSteady = .6f };
    /// <summary>
    /// The height of .47 and the .34 ahead go with the bent legs of sitsHurt, whose feet are .52
    /// and .42 ahead. SitAtEase keeps the hand here while only head, neck and waist move; move the
    /// feet and this hold must follow.
    /// </summary>
    static Handhold onShin => Hand(.06f, .47f, .34f, Down + Back, Right + Down, .35f);

    /// <summary>
    /// Shares its key times with BeHelpedUp, and the right hands have to meet. Their heights agree
    /// within .02, and their distances ahead add up to about 1: .52 and .46 at .45, .34 and .66 at
    /// 1.1. Move one hand and the other must give way by as much. For the pull the hips go back to
    /// -.26 and the trunk comes up from 26 to 2, while the left leg keeps its place and tips onto
    /// the heel. He himself never leaves his start.
    /// </summary>
    public static readonly Clip HelpUp = new Movement("Help Up", 2.6f)
    {
        Loose = .4f,
        Keys =
        [
            Both(0, Pose.Standing, besideRight, besideLeft), Both(.45f, reachesDown, Hand(.05f, .72f, .52f, Left + Up * .3f, Right + Down, .5f),
                Hand(-.2f, .8f, .16f, Down, Left + Back)),
            Both(.65f, reachesDown with { Hips = new(0, -.2f, -.16f) }, Hand(.05f, .7f, .5f, Left + Up * .3f, Right + Down, .8f),
                Hand(-.2f, .78f, .14f, Down, Left + Back)),
            // with his weight, not with his arm
            Both(1.1f, reachesDown with { Hips = new(0, -.14f, -.26f), HipsTurn = new(2, 0, 0), Waist = new(-2, 0, 0),
                LeftLeg = reachesDown.LeftLeg with { Heel = -8 } },
                Hand(.08f, .92f, .34f, Left, Right + Down + Back, .8f), Hand(-.3f, .98f, .12f, Right, Left + Back)),
            Both(1.5f, Pose.Standing with { Hips = new(0, -.03f, -.06f), Waist = new(2, 0, 0) }, Hand(.1f, 1.04f, .32f, Left, Right + Down, .7f),
                Hand(-.2f, 1.3f, .4f, Right, Left + Down, .2f)),
            Both(1.95f, Pose.Standing with { Waist = new(3, 0, 0) }, Hand(.12f, 1.02f, .32f, Left, Right + Down, .5f),
                Hand(-.2f, 1.42f, .46f, Right + Down, Left + Down, .2f)),
            Both(2.6f, Pose.Standing, besideRight, besideLeft),
        ],
    };

    /// <summary>
    /// The right hand answers HelpUp key by key, and the left stays propped until after .65. At 1.1
    /// both legs keep the feet of sitsHurt, .52 and .42 ahead, with Free set to 0 so that they are
    /// planted. He is raised towards his feet rather than his feet brought under him, which is why
    /// he ends .42 ahead. From 1.5 on, body, hands and key carry that same distance.
    /// </summary>
    public static readonly Clip BeHelpedUp = new Movement("Be Helped Up", 2.6f)
    {
        Loose = .4f, Life = new() { Breaths = 30, Depth = 1.6f },
        Keys =
        [
            Both(0, sitsHurt, onRibs, proppedLeft), Both(.45f, sitsHurt with { HipsTurn = new(-14, 0, 2), Head = new(-14, 0, 0) },
                Hand(.05f, .72f, .46f, Left, Right + Down, .5f), proppedLeft),
            Both(.65f, sitsHurt with { HipsTurn = new(-8, 0, 0), Head = new(-12, 0, 0) }, Hand(.05f, .72f, .48f, Left, Right + Down, .8f), proppedLeft),
            Both(1.1f, Pose.Standing with
            {
                Hips = new(0, -.5f, .24f), HipsTurn = new(22, 0, 0), Waist = new(22, 0, 0), Chest = new(8, 0, 0), HeadSteady = .4f,
                LeftLeg = sitsHurt.LeftLeg with { Free = 0 }, RightLeg = sitsHurt.RightLeg with { Free = 0 },
            }, Hand(.06f, .92f, .66f, Left, Right + Down, .8f), Hand(-.3f, .5f, .3f, Down, Left + Back, .2f), new(0, 0, .22f)),
            Both(1.5f, Pose.Standing.After(new(new(0, 0, .42f))) with { Waist = new(10, 0, 0), Head = new(6, 0, 0) },
                Hand(.1f, 1.04f, .68f, Left, Right + Down, .7f),
                Hand(-.26f, .86f, .5f, Right, Left + Back), new(0, 0, .42f)),
            Both(1.95f, Pose.Standing.After(new(new(0, 0, .42f))) with { Waist = new(6, 0, 0) }, Hand(.12f, 1.02f, .68f, Left, Right + Down, .5f),
                At(besideLeft, new(0, 0, .42f)),
                new(0, 0, .42f)),
            Both(2.6f, Pose.Standing.After(new(new(0, 0, .42f))), At(besideRight, new(0, 0, .42f)), At(besideLeft, new(0, 0, .42f)), new(0, 0, .42f)),
        ],
    };

    // alone: who would seize somebody, and what becomes of it when nobody is there

    public static readonly Clip Grasp = new Movement("Grasp", .8f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary), new(.3f, Wary with
            {
                Hips = new(0, -.14f, -.05f), HipsTurn = new(10, 0, 0), Waist = new(10, 0, 0), Head = new(-8, 0, 0),
                Arms = new() { Out = 58, Forward = 44, Elbow = 46, Curl = .05f, Spread = 12, ShoulderUp = 10 },
            }),
            new(.48f, Wary with
            {
                Hips = new(0, -.1f, .12f), HipsTurn = new(14, 0, 0), Waist = new(12, 0, 0),
                Arms = new() { Out = 10, Forward = 82, Elbow = 20, Curl = .9f, ShoulderForward = 18 },
            }), new(.8f, Wary),
        ],
    };

    // what takes two: a weight that one can't lift, and a wall that one can't reach the edge of

    static Pose Lifting(float sunk, float bow) => Pose.Standing with
    {
        Hips = new(0, -sunk, -.1f - sunk * .35f), HipsTurn = new(bow, 0, 0), Waist = new(bow * .5f, 0, 0), Chest = new(bow * .2f, 0, 0), HeadSteady = .5f,
        Legs = new() { FootOut = 18, Foot = new(.1f, 0, .02f), Knee = 16 },
    };

    /// <summary>
    /// Both hands hold one bar at the same height, .4 ahead. Above 1.2 the grip turns over: palms
    /// go forward and up, and the elbows come beneath the bar; exactly 1.2 still counts as low. In
    /// Heave that change falls between the keys with .94 and 1.32. Lifting sets the body: sunk .42
    /// and bow 26 put the hips .42 down and .247 back, with waist 13 and chest 5.2. The sign of
    /// shakes flips from key to key, which makes the head tremble.
    /// </summary>
    static Key Heaving(float time, float bar, float sunk, float bow, float shakes = 0) => Both(time, Lifting(sunk, bow) with { Head = new(-6, shakes, shakes) },
        Hand(.2f, bar, .4f, bar > 1.2f ? Forward + Up : Up, bar > 1.2f ? Right * .4f + Down : Right + Back * .4f, .8f),
        Hand(-.2f, bar, .4f, bar > 1.2f ? Forward + Up : Up, bar > 1.2f ? Left * .4f + Down : Left + Back * .4f, .8f));

    /// <summary>A bar from the knees to over the head.</summary>
    public static readonly Clip Heave = new Movement("Heave", 4.4f)
    {
        Loose = .2f, Life = new() { Breaths = 40, Depth = 2, Shiver = .5f },
        Keys =
        [
            Both(0, Pose.Standing, besideRight, besideLeft), Heaving(.55f, .42f, .42f, 26), Heaving(1.1f, .44f, .4f, 22, 3), Heaving(1.5f, .52f, .34f, 20, -3),
            Heaving(2.1f, .92f, .06f, 8), Heaving(2.35f, .94f, .16f, 4), Heaving(2.7f, 1.32f, .1f, 0), Heaving(3.3f, 1.96f, .01f, -3, 2),
                Heaving(3.8f, 1.98f, .01f, -3, -2),
            Both(4.4f, Pose.Standing, besideRight, besideLeft),
        ],
    };

    /// <summary>
    /// Lifting would push the hips back as he sinks, to -.219 at .34, but there is a wall behind
    /// him, so they are held at -.04. The left hand lies .02 below the right. Their height has to
    /// follow the foot in GetLegUp, which stays .04 above it: .66 over .62 at .95, 1.2 over 1.16 at
    /// 1.45, and 1.34 over 1.3 at 1.8.
    /// </summary>
    static Key Stirrup(float time, float high, float sunk, float bow) => Both(time, Lifting(sunk, bow) with { Hips = new(0, -sunk, -.04f) },
        Hand(.05f, high, .36f, Up, Right + Back * .4f, .5f), Hand(-.05f, high - .02f, .36f, Up, Left + Back * .4f, .5f));

    /// <summary>His back to the wall, and his hands for a step.</summary>
    public static readonly Clip GiveLegUp = new Movement("Give Leg Up", 3.4f)
    {
        Loose = .3f,
        Keys =
        [
            Both(0, Pose.Standing, besideRight, besideLeft), Stirrup(.35f, .6f, .3f, 16), Stirrup(.7f, .56f, .34f, 18), Stirrup(.95f, .62f, .3f, 12),
                Stirrup(1.45f, 1.16f, .03f, 2),
            Stirrup(1.8f, 1.3f, 0, -3), Both(2.2f, Pose.Standing with { Neck = new(-14, 0, 0), Head = new(-24, 0, 0) },
                Hand(.2f, 1.5f, .34f, Up + Forward, Right + Down, .1f),
                Hand(-.2f, 1.5f, .34f, Up + Forward, Left + Down, .1f)),
            Both(2.9f, Pose.Standing with { Neck = new(-10, 0, 0), Head = new(-20, 0, 0) }, besideRight, besideLeft),
                Both(3.4f, Pose.Standing, besideRight, besideLeft),
        ],
    };

    /// <summary>Where his feet are, how his legs hang, and where his hands are above that.</summary>
    static Key Climbed(float time, Vector3 gone, Pose pose, float hands, float ahead, float apart = .2f) => Both(time, pose.After(new(gone)),
        At(Hand(apart, hands, ahead, Forward + Down, Right * .6f + Down, .5f), gone),
            At(Hand(-apart, hands, ahead, Forward + Down, Left * .6f + Down, .5f), gone), gone);

    /// <summary>
    /// Both legs hang by their angles, and unevenly, so that they don't look like a pair. The head
    /// looks up to the edge. While a foot still stands in the other's hands, GetLegUp replaces the
    /// whole right leg with one that has a place for the foot.
    /// </summary>
    static Pose Dangling => Pose.Standing with
    {
        HipsTurn = new(4, 0, 0), Neck = new(-8, 0, 0), Head = new(-14, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 12, Bend = 30, Spread = 4, Point = 30 },
            RightLeg = new() { Free = 1, Raise = 4, Bend = 12, Spread = 4, Point = 30 },
    };

    /// <summary>Metres from where he begins onto the top of the wall.</summary>
    public const float WallHigh = 3.1f, WallAhead = 1.5f;

    /// <summary>
    /// Climbed counts hand heights from the climbing body, so they have to shrink as he rises if
    /// the hands are to stay on the edge: 1.3 + 1.84 at 1.8 and 1.84 + 1.3 at 2.2 both make 3.14,
    /// just above WallHigh. Only the last two keys read WallHigh and WallAhead; the earlier ones
    /// are plain numbers, so a different wall means setting those anew. He ends on top, displaced
    /// by both constants, and whatever comes next starts from there.
    /// </summary>
    public static readonly Clip GetLegUp = new Movement("Get Leg Up", 3.5f)
    {
        Loose = .2f, Life = new() { Depth = 0 },
        Keys =
        [
            Both(0, Pose.Standing, besideRight, besideLeft),
            // a hand on each shoulder, a foot in his hands
            Climbed(.6f, new(0, 0, .06f), Pose.Standing with { Hips = new(-.05f, -.02f, .04f), HipsTurn = new(10, 0, 0),
                RightLeg = new() { Foot = new(-.06f, .62f, .22f), Knee = 10 }, LeftLeg = new() { FootOut = 8, Foot = new(.02f, 0, -.06f), Heel = 8 } },
                    1.44f, .42f),
            Climbed(.95f, new(0, .12f, .12f), Pose.Standing with { Hips = new(0, .06f, .06f), HipsTurn = new(14, 0, 0),
                RightLeg = new() { Foot = new(-.06f, .54f, .16f), Knee = 8 }, LeftLeg = new() { Free = 1, Raise = -6, Bend = 20, Point = 40 } }, 1.4f, .38f),
            Climbed(1.45f, new(0, 1.14f, .2f), Dangling with { RightLeg = new() { Foot = new(-.06f, .06f, .08f) } }, 1.86f, .42f),
            Climbed(1.8f, new(0, 1.3f, .24f), Dangling with { RightLeg = new() { Foot = new(-.06f, .04f, .08f) } }, 1.84f, .6f),
            // elbows over the edge, then the chest
            Climbed(2.2f, new(0, 1.84f, .34f), Dangling with { HipsTurn = new(10, 0, 0), Waist = new(8, 0, 0) }, 1.3f, .5f),
            Climbed(2.55f, new(0, 2.34f, .46f), Dangling with { HipsTurn = new(34, 0, 0), Waist = new(16, 0, 0),
                LeftLeg = new() { Free = 1, Raise = 40, Bend = 60 } }, .82f, .44f, .26f),
            Climbed(2.9f, new(0, 2.96f, .94f), Pose.Standing with { Hips = new(0, -.4f, 0), HipsTurn = new(40, 0, 0), Waist = new(22, 0, 0),
                Head = new(-20, 0, 0),
                LeftLeg = new() { Foot = new(.04f, .14f, .24f), Knee = 12 }, RightLeg = new() { Free = 1, Raise = 30, Bend = 84, Point = 30 } }, .2f, .46f,
                    .24f),
            Both(3.25f, (Pose.Standing with { Hips = new(0, -.12f, 0), HipsTurn = new(14, 0, 0),
                Waist = new(8, 0, 0) }).After(new(new(0, WallHigh, WallAhead - .08f))),
                At(besideRight, new(0, WallHigh, WallAhead)), At(besideLeft, new(0, WallHigh, WallAhead)), new(0, WallHigh, WallAhead - .08f)),
            Both(3.5f, Pose.Standing.After(new(new(0, WallHigh, WallAhead))), At(besideRight, new(0, WallHigh, WallAhead)),
                At(besideLeft, new(0, WallHigh, WallAhead)),
                new(0, WallHigh, WallAhead)),
        ],
    };
}
