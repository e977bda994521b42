/*
 * Builds the clips for feet that stop, turn, jump, leap, slide, dash and land. Most of them start
 * from Standing or Running and change single parts by "with"; TurnBack, Rises, RunsOn, Step and
 * Held make whole clips out of a name and a few numbers or poses. One side is written out, and
 * Mirrored gives the other, except in Step, which is told both legs. Legs written out here have
 * either a Foot, which is a place, or Free = 1 with angles, for the air. Poses that several keys
 * share are properties, made anew at each reading, so they may stand below the clips that use
 * them; fields such as Brakes may not.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// weight on two feet: stopping, turning back, jumping and landing
public static partial class Clips
{
    /// <summary>
    /// The arms and the upright back of someone who brakes. Stop and both turns read it while the
    /// static fields are being set, so it has to stay above them. Each key made from it gives its
    /// own hips and legs, so a change here shows in the arms above all.
    /// </summary>
    static readonly Pose Brakes = Running with
    {
        HipsTurn = new(-10, 0, 0), Waist = new(4, 0, 0), Chest = new(2, 0, 0), Head = new(6, 0, 0),
        LeftArm = new() { Out = 30, Forward = 26, Elbow = 52, Curl = .3f, Spread = 6 },
        RightArm = new() { Out = 34, Forward = -18, Elbow = 46, Curl = .3f, Spread = 6 },
    };

    /// <summary>Out of a sprint in two steps, with the weight behind the feet. Begins a little late, at full speed.</summary>
    public static readonly Clip Stop = new Movement("Stop", .6f)
    {
        Loose = .6f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Running),
            new(.06f, Brakes with
            {
                Hips = new(0, -.08f, .38f), HipsTurn = new(2, 0, 0),
                LeftLeg = new() { FootOut = 8, Foot = new(.02f, .06f, .8f), Heel = -16 },
                RightLeg = new() { FootOut = 8, Foot = new(.01f, .04f, .04f), Heel = 50 },
            }, new(new(0, 0, .38f))),
            new(.16f, Brakes with
            {
                Hips = new(0, -.17f, .84f), HipsTurn = new(-12, 0, 0),
                LeftLeg = new() { FootOut = 12, Foot = new(.03f, 0, 1.24f), Heel = -14 },
                RightLeg = new() { FootOut = 10, Foot = new(.03f, .12f, .5f), Heel = 58 },
            }, new(new(0, 0, .92f))),
            new(.29f, Brakes with
            {
                Hips = new(0, -.2f, 1.24f), HipsTurn = new(-13, 0, 0),
                LeftLeg = new() { FootOut = 12, Foot = new(.03f, 0, 1.24f) }, RightLeg = new() { FootOut = 12, Foot = new(.04f, .1f, 1.5f), Heel = -10 },
            }, new(new(0, 0, 1.36f))),
            new(.41f, (Brakes with { Hips = new(0, -.15f, 1.5f), HipsTurn = new(-7, 0, 0) }).Mirrored with
            {
                LeftLeg = new() { FootOut = 10, Foot = new(.03f, 0, 1.24f), Heel = 30 }, RightLeg = new() { FootOut = 14, Foot = new(.05f, 0, 1.72f) },
            }, new(new(0, 0, 1.57f))),
            new(.6f, (Pose.Standing with { Hips = new(0, -.03f, 0), Waist = new(2, 0, 0) }).After(new(new(0, 0, 1.66f))), new(new(0, 0, 1.66f))),
        ],
    };

    /// <summary>
    /// The side is 1 or -1 because it does two things: its sign chooses the mirrored pose, and it
    /// is multiplied into the degrees of the turn. Any other size would turn him by more or less
    /// than half a circle.
    /// </summary>
    public static readonly Clip TurnBackRight = TurnBack("Turn Back Right", 1), TurnBackLeft = TurnBack("Turn Back Left", -1);

    /// <summary>Right about out of a run: plants a foot far ahead, leans back over it, and pushes off the other way.</summary>
    static Clip TurnBack(string name, int side)
    {
        // Mirrors the pose only. The turn that a key carries beside its pose isn't touched by it,
        // which is why each of those is multiplied by side as well; leave one out, and the left
        // turn would go round the wrong way for that key.
        Pose Side(Pose pose) => side > 0 ? pose : pose.Mirrored;

        // Places and angles are all measured from where the clip begins. The left foot is planted
        // about 1.04 to 1.08 ahead and stays there, while the hips go out to .74 and come back to
        // .52. The way travelled runs .56, .78, .52 and -.06, so he ends just behind his start,
        // facing about. The last pose is a plain run, so After has to carry it to that same end;
        // it comes after Side, because 180 * side already has its sign and mirroring would turn it
        // over again.
        return new Movement(name, .6f)
        {
            Loose = .5f, Life = new() { Depth = 0 },
            Keys =
            [
                new(0, Side(Brakes with
                {
                    Hips = new(0, -.08f, 0), HipsTurn = new(4, 0, 0),
                    LeftLeg = new() { FootOut = 8, Foot = new(.02f, .05f, .4f), Heel = -14 },
                    RightLeg = new() { FootOut = 8, Foot = new(.01f, .04f, -.34f), Heel = 50 },
                })),
                new(.14f, Side(Brakes with
                {
                    Hips = new(0, -.24f, .5f), HipsTurn = new(-16, 24, 0), Head = new(6, 24, 0),
                    LeftLeg = new() { FootOut = -20, Foot = new(.04f, 0, 1.04f) }, RightLeg = new() { FootOut = 30, Foot = new(.06f, .1f, .3f), Heel = 46 },
                }), new(new(0, 0, .56f), 12 * side)),
                new(.3f, Side(Brakes with
                {
                    Hips = new(.02f, -.34f, .74f), HipsTurn = new(6, 96, -18), Waist = new(12, 16, 0), Head = new(0, 30, 0),
                    LeftLeg = new() { FootOut = -84, Foot = new(.05f, 0, 1.08f) }, RightLeg = new() { FootOut = 110, Foot = new(.12f, 0, .36f) },
                }), new(new(0, 0, .78f), 92 * side)),
                new(.44f, Side(Running with
                {
                    Hips = new(0, -.26f, .52f), HipsTurn = new(26, 168, 0), Waist = new(10, 4, 0),
                    LeftLeg = new() { FootOut = -168, Foot = new(.04f, 0, 1.06f), Heel = 40 },
                    RightLeg = new() { FootOut = 172, Foot = new(.12f, .08f, .1f), Heel = 10 },
                }), new(new(0, 0, .52f), 166 * side)),
                new(.6f, Side(Running with { HipsTurn = new(16, 0, 0) }).After(new(new(0, 0, -.06f), 180 * side)), new(new(0, 0, -.06f), 180 * side)),
            ],
        };
    }

    /// <summary>Down for a jump from a standstill.</summary>
    public static readonly Clip Gather = new Movement("Gather", .16f)
    {
        Loose = .2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Pose.Standing with { Hips = new(0, -.08f, -.02f), Waist = new(8, 0, 0) }),
            new(.08f, Gathered), new(.16f, Gathered with { Hips = new(0, -.3f, -.07f) }),
        ],
    };

    /// <summary>
    /// The deepest point before a jump, with the arms 42 behind the body. Gather sinks a little
    /// further from here, to -.3, and SpringUp goes through it again at .08, so a change shows in
    /// both.
    /// </summary>
    static Pose Gathered => Pose.Standing with
    {
        Hips = new(0, -.28f, -.09f), HipsTurn = new(26, 0, 0), Waist = new(16, 0, 0), Chest = new(6, 0, 0), HeadSteady = .7f, Head = new(-4, 0, 0),
        Arms = new() { Out = 16, Forward = -42, Elbow = 18, Curl = .3f },
    };

    /// <summary>Out of the knees, with the arms ahead of the body, and down again with the feet first.</summary>
    public static readonly Clip SpringUp = new Movement("Spring Up", .84f)
    {
        Loose = .15f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Pose.Standing with { Hips = new(0, -.12f, -.03f), HipsTurn = new(10, 0, 0), Waist = new(8, 0, 0) }),
            new(.08f, Gathered),
            new(.15f, Pushed with { Arms = new() { Out = 18, Forward = 8, Elbow = 50, Curl = .3f } }), new(.22f, Pushed),
            new(.31f, Pushed with { HipsTurn = new(0, 0, 0), LeftLeg = Trails(14, 26), RightLeg = Trails(2, 32), Waist = new(0, 0, 0) }),
            new(.48f, Pose.Standing with
            {
                HipsTurn = new(12, 0, 0), Waist = new(10, 0, 0), HeadSteady = .5f, LeftLeg = Trails(46, 76), RightLeg = Trails(34, 70),
                LeftArm = new() { Out = 40, Forward = 26, Elbow = 66, Curl = .2f }, RightArm = new() { Out = 36, Forward = 32, Elbow = 62, Curl = .2f },
            }),
            new(.74f, Seeks), new(.84f, Seeks),
        ],
    };

    /// <summary>
    /// The legs are all but straight, and the arms are thrown up from the -42 of Gathered to 64 and
    /// 70. That is a long way, so SpringUp has a key at .15 with this pose but the arms at 8, on
    /// their way past the hips.
    /// </summary>
    static Pose Pushed => Pose.Standing with
    {
        HipsTurn = new(-4, 0, 0), Waist = new(-6, 0, 0), Chest = new(-5, 0, 0), Head = new(-14, 0, 0), LeftLeg = Trails(2, 4), RightLeg = Trails(-4, 6),
        LeftArm = new() { Out = 22, Forward = 64, Elbow = 86, Curl = .3f, ShoulderUp = 12 },
        RightArm = new() { Out = 20, Forward = 70, Elbow = 82, Curl = .3f, ShoulderUp = 12 },
    };

    /// <summary>
    /// The end of SpringUp, set at .74 and .84 alike so that he is at rest in it when the clip runs
    /// out. The legs are within two degrees of GoesDown in raise and bend, so going over from one
    /// to the other hardly moves them.
    /// </summary>
    static Pose Seeks => Pose.Standing with
    {
        HipsTurn = new(8, 0, 0), Waist = new(8, 0, 0), HeadSteady = .3f, Head = new(14, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 20, Bend = 22, Spread = 6, Point = -2 },
        RightLeg = new() { Free = 1, Raise = 12, Bend = 24, Spread = 7, Point = 4 },
        LeftArm = new() { Out = 54, Forward = -6, Elbow = 44, Curl = .15f, Spread = 6 },
        RightArm = new() { Out = 48, Forward = 4, Elbow = 46, Curl = .15f, Spread = 6 },
    };

    /// <summary>
    /// A leg that hangs in the air. The foot is stretched more the further the leg is behind:
    /// raised by 46 it points 27, at -26 it points 63. Legs that look for the ground need a flat
    /// foot, so they are written out instead, with a Point near 0.
    /// </summary>
    static Leg Trails(float raise, float bend) => new() { Free = 1, Raise = raise, Bend = bend, Spread = 4, Point = 50 - raise * .5f };

    /// <summary>Off one leg, over the other knee, and on to the leg that comes first.</summary>
    public static readonly Clip LeapOn = leap, LeapOnRight = leap with
    {
        Name = "Leap On Right", Keys = [.. leap.Keys.Select(key => key with { Pose = key.Pose.Mirrored })]
    };

    /// <summary>
    /// A property and not a field, because LeapOn and LeapOnRight above read it while the static
    /// fields are being set, when a field down here would still be empty. The right-hand copy
    /// mirrors just the Pose of each key; that is enough as long as the keys have no hands and no
    /// way travelled of their own.
    /// </summary>
    static Movement leap => new("Leap On", .8f)
    {
        Loose = .15f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, PushedOff with { LeftLeg = Trails(44, 86), RightLeg = Trails(-26, 4) }),
            new(.12f, PushedOff),
            new(.34f, PushedOff with
            {
                HipsTurn = new(10, 0, 0), LeftLeg = Trails(64, 50), RightLeg = Trails(-20, 64),
                LeftArm = new() { Out = 40, Forward = -12, Elbow = 60, Curl = .3f }, RightArm = new() { Out = 34, Forward = 48, Elbow = 70, Curl = .3f },
            }),
            new(.62f, Reaches), new(.8f, Reaches),
        ],
    };

    /// <summary>
    /// The left knee is up at 72 and the right leg behind at -32, with the arms the other way
    /// about: right ahead at 74, left back at -46. Hips and waist turn by -8 and 8, so the chest
    /// doesn't follow the hips. Rises builds on this too and takes over its head and, at the push,
    /// its arms.
    /// </summary>
    static Pose PushedOff => Pose.Standing with
    {
        HipsTurn = new(6, -8, 0), Waist = new(2, 8, 0), Chest = new(0, 6, 0), HeadSteady = .7f, Head = new(-4, 0, 0),
        LeftLeg = Trails(72, 88), RightLeg = Trails(-32, 16),
        LeftArm = new() { Out = 18, Forward = -46, Elbow = 70, Curl = .4f },
        RightArm = new() { Out = 16, Forward = 74, Elbow = 84, Curl = .4f, ShoulderUp = 8 },
    };

    /// <summary>
    /// The left leg comes first, nearly straight and with the toes drawn up, and the right one is
    /// still bent behind. It stands at .62 and at .8, so the leg is out in good time and waits for
    /// the ground.
    /// </summary>
    static Pose Reaches => Pose.Standing with
    {
        HipsTurn = new(4, 0, 0), Waist = new(6, 0, 0), HeadSteady = .6f, Head = new(8, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 36, Bend = 18, Spread = 3, Point = -8 }, RightLeg = Trails(-14, 52),
        LeftArm = new() { Out = 40, Forward = -20, Elbow = 54, Curl = .3f }, RightArm = new() { Out = 32, Forward = 34, Elbow = 62, Curl = .3f },
    };

    /// <summary>The whole body behind the push.</summary>
    public static readonly Clip JumpUp = Held("Jump Up", Pose.Standing with
    {
        Hips = new(0, -.01f, 0), HipsTurn = new(-3, 0, 0), Waist = new(-5, 0, 0), Chest = new(-4, 0, 0), Head = new(-14, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 4, Bend = 8, Spread = 3, Point = 56 }, RightLeg = new() { Free = 1, Raise = -4, Bend = 10, Spread = 3, Point = 58 },
        LeftArm = new() { Out = 20, Forward = 62, Elbow = 56, Curl = .2f, ShoulderUp = 12 },
        RightArm = new() { Out = 16, Forward = 70, Elbow = 52, Curl = .2f, ShoulderUp = 12 },
    });

    /// <summary>
    /// One knee is higher than the other, 44 against 30, and so are the arms, so that he doesn't
    /// hang there like a doll. There is a single pose, because Held needs no more.
    /// </summary>
    public static readonly Clip JumpTop = Held("Jump Top", Pose.Standing with
    {
        Hips = new(0, .02f, 0), HipsTurn = new(8, 0, 0), Waist = new(8, 0, 0), HeadSteady = .5f,
        LeftLeg = new() { Free = 1, Raise = 44, Bend = 62, Spread = 5, Point = 28 },
        RightLeg = new() { Free = 1, Raise = 30, Bend = 54, Spread = 6, Point = 32 },
        LeftArm = new() { Out = 44, Forward = 48, Elbow = 46, Curl = .2f }, RightArm = new() { Out = 38, Forward = 58, Elbow = 42, Curl = .2f },
    });

    /// <summary>The feet look for the ground, and the arms for balance.</summary>
    public static readonly Clip JumpDown = new Movement("Jump Down", 1.1f, Loops: true)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, GoesDown),
            new(.36f, GoesDown with
            {
                HipsTurn = new(4, 0, 3), Waist = new(4, 0, -3), LeftLeg = GoesDown.LeftLeg with { Raise = 8, Bend = 34 },
                RightLeg = GoesDown.RightLeg with { Raise = 30, Bend = 30 }, LeftArm = GoesDown.LeftArm with { Out = 98, Forward = 44 },
                RightArm = GoesDown.RightArm with { Out = 74, Forward = -30, Elbow = 46 },
            }),
            new(.74f, GoesDown with
            {
                HipsTurn = new(12, 0, -3), Waist = new(10, 0, 3), LeftLeg = GoesDown.LeftLeg with { Raise = 34, Bend = 32 },
                RightLeg = GoesDown.RightLeg with { Raise = 2, Bend = 34 }, LeftArm = GoesDown.LeftArm with { Out = 70, Forward = -34, Elbow = 46 },
                RightArm = GoesDown.RightArm with { Out = 102, Forward = 40 },
            }),
        ],
    };

    /// <summary>
    /// JumpDown changes parts of this at .36 and .74. The left leg goes 22, 8, 34 and the right one
    /// 14, 30, 2, always against each other, and the arms go round in the same way. Hips and waist
    /// tilt by 3 and -3, then by -3 and 3, so the chest stays upright while he looks for his
    /// balance.
    /// </summary>
    static Pose GoesDown => Pose.Standing with
    {
        HipsTurn = new(10, 0, 0), Waist = new(8, 0, 0), HeadSteady = .3f, Head = new(14, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 22, Bend = 20, Spread = 6, Point = -4 },
        RightLeg = new() { Free = 1, Raise = 14, Bend = 22, Spread = 7, Point = 4 },
        LeftArm = new() { Out = 62, Forward = 14, Elbow = 30, Curl = .1f, Spread = 8 },
        RightArm = new() { Out = 56, Forward = 22, Elbow = 32, Curl = .1f, Spread = 8 },
    };

    /// <summary>Out of a run the front leg reaches for the ground; where there is none yet, he runs on in the air.</summary>
    public static readonly Clip LeapDown = RunsOn("Leap Down", static pose => pose), LeapDownRight = RunsOn("Leap Down Right", static pose => pose.Mirrored);

    /// <summary>Up out of a run: one knee goes ahead, the other leg is left behind, and the arms swing against them.</summary>
    public static readonly Clip HopUp = Rises("Hop Up", 60, -14, static pose => pose),
        HopUpRight = Rises("Hop Up Right", 60, -14, static pose => pose.Mirrored);

    /// <summary>Out of a sprint, as far as it goes.</summary>
    public static readonly Clip BoundUp = Rises("Bound Up", 84, -42, static pose => pose),
        BoundUpRight = Rises("Bound Up Right", 84, -42, static pose => pose.Mirrored);

    /// <param name="front">Degrees by which that leg is raised at most, and the other one.</param>
    static Clip Rises(string name, float front, float back, Func<Pose, Pose> side)
    {
        // The angle between the legs, on which the lean, the twist and the swing of the arms
        // depend. A hop has 60 and -14, which makes 74; a bound has 84 and -42, which makes 126.
        // Back has to be negative for a leg that is left behind.
        float wide = front - back;
        // The push itself: the knee is at four fifths of its height and the other leg six degrees
        // further back than later on. In a hop that is 48 and -20, in a bound 67.2 and -48.
        Pose off = PushedOff with { LeftLeg = Trails(front * .8f, 92), RightLeg = Trails(back - 6, 6) };
        // The widest moment. A hop leans by about 6 and swings the arms to -33 and 52; a bound
        // leans by 10 and swings them to -57 and 88. Waist and hips twist by the same amount
        // against each other. The front knee bends less the wider the leap is: 66 in a hop, 46 in
        // a bound.
        Pose flies = PushedOff with
        {
            HipsTurn = new(wide * .08f, -wide * .09f, 0), Waist = new(4, wide * .09f, 0), LeftLeg = Trails(front, 96 - wide * .4f),
            RightLeg = Trails(back, 30), LeftArm = new() { Out = 26, Forward = -wide * .45f, Elbow = 48, Curl = .3f },
            RightArm = new() { Out = 20, Forward = wide * .7f, Elbow = 64, Curl = .3f, ShoulderUp = 8 },
        };
        // The front leg comes down to four fifths again and stretches, and the arms open for
        // balance. Lean and twist stay as they are in flies, since only arms and legs are
        // replaced.
        Pose opens = flies with
        {
            LeftLeg = Trails(front * .8f, 34), RightLeg = Trails(back, 58), LeftArm = new() { Out = 54, Forward = -30, Elbow = 50, Curl = .25f },
            RightArm = new() { Out = 44, Forward = 34, Elbow = 66, Curl = .25f },
        };
        // All poses above are for the left leg ahead, and side turns them at the very end. The
        // last one stands at .42 and .85, so a long flight finds him at rest in it; only past .85
        // would the loop lead back to the push.
        return new Movement(name, 1, Loops: true)
        {
            Loose = .2f, Life = new() { Depth = 0 },
            Keys = [new(0, side(off)), new(.14f, side(flies)), new(.42f, side(opens)), new(.85f, side(opens))],
        };
    }

    /// <summary>
    /// Two strides in the air: left leg ahead at 0, past each other at .38, right leg ahead at .54,
    /// past again at .85, and round to the start at 1. Each reach has two keys, so that a leg stays
    /// out for a moment before it swings back. With side mirroring, the same strides begin with the
    /// right leg.
    /// </summary>
    static Clip RunsOn(string name, Func<Pose, Pose> side) => new Movement(name, 1, Loops: true)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, side(ReachesOut)), new(.2f, side(ReachesOut with { LeftLeg = ReachesOut.LeftLeg with { Raise = 26, Bend = 14 } })),
            new(.38f, side(Passes)), new(.54f, side(ReachesOut.Mirrored)), new(.68f, side(ReachesOut.Mirrored)), new(.85f, side(Passes.Mirrored)),
        ],
    };

    /// <summary>
    /// The left leg is ahead, with the left arm behind it at -38 and the right arm ahead. Passes
    /// takes its waist and head from here, and RunsOn mirrors both for the second stride, so a
    /// change shows four times in the loop and more.
    /// </summary>
    static Pose ReachesOut => Pose.Standing with
    {
        HipsTurn = new(4, 0, 0), Waist = new(6, 0, 0), HeadSteady = .6f, Head = new(8, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 36, Bend = 20, Spread = 3, Point = -8 },
        RightLeg = new() { Free = 1, Raise = -12, Bend = 46, Spread = 3, Point = 34 },
        LeftArm = new() { Out = 50, Forward = -38, Elbow = 58, Curl = .3f, Spread = 6 },
        RightArm = new() { Out = 40, Forward = 24, Elbow = 78, Curl = .3f, Spread = 6 },
    };

    /// <summary>One leg goes past the other, and the arms go round.</summary>
    static Pose Passes => ReachesOut with
    {
        HipsTurn = new(8, 0, 0), LeftLeg = new() { Free = 1, Raise = 4, Bend = 26, Spread = 4, Point = 14 },
        RightLeg = new() { Free = 1, Raise = 30, Bend = 84, Spread = 4, Point = 24 },
        LeftArm = new() { Out = 112, Forward = 10, Elbow = 40, Curl = .2f, Spread = 8 },
        RightArm = new() { Out = 62, Forward = -24, Elbow = 34, Curl = .2f, Spread = 8 },
    };

    /// <summary>On one's heels, leaning back on a hand.</summary>
    public static readonly Clip Slide = Held("Slide", Pose.Standing with
    {
        Hips = new(0, -.66f, -.16f), HipsTurn = new(-38, 14, 0), Waist = new(14, 0, 0), Chest = new(8, 0, 0), Neck = new(12, 0, 0), Head = new(10, -8, 0),
        LeftLeg = new() { FootOut = 6, Foot = new(.03f, 0, .62f), Heel = -24 }, RightLeg = new() { FootOut = 30, Foot = new(.1f, 0, .16f), Knee = 30 },
        LeftArm = new() { Out = 46, Forward = 40, Elbow = 36, Curl = .2f }, RightArm = new() { Out = 26, Forward = -58, Elbow = 16, Curl = .1f, Spread = 10 },
    });

    /// <summary>Head first through the air, for a moment.</summary>
    public static readonly Clip Dash = new Movement("Dash", .34f)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Dashes), new(.34f, Dashes with { HipsTurn = new(34, 0, 0) })
        ]
    };

    /// <summary>
    /// Waist, neck and head bend back by 38 in all against the 46 of the hips, so he looks where he
    /// flies and not at the ground. Dash lets the hips come up to 34 by its end; whoever changes
    /// that angle should look at the neck too.
    /// </summary>
    static Pose Dashes => Pose.Standing with
    {
        HipsTurn = new(46, 0, 0), Waist = new(-4, 0, 0), Neck = new(-16, 0, 0), Head = new(-18, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 8, Bend = 34, Spread = 4, Point = 50 },
        RightLeg = new() { Free = 1, Raise = -12, Bend = 14, Spread = 4, Point = 56 },
        Arms = new() { Out = 22, Forward = -42, Elbow = 18, Palm = 40, Curl = .3f },
    };

    /// <summary>Low and flat over the ground: he gathers, pushes off with one leg, and catches himself with the other.</summary>
    static Clip Step(string name, float ahead, float aside, Leg left, Leg right)
    {
        // Low is how far the hips sink, and share how much of the full lean is there. With ahead 1
        // and share 1 he leans 34 forward with the arms 34 back; with ahead -.7 it is 23.8 the
        // other way. To the side the hips tilt by 24 and the waist takes back 10. A share below 0
        // leans against the way he goes.
        Pose Leans(float low, float share) => Pose.Standing with
        {
            Hips = new(aside * .06f * share, -low, ahead * .06f * share), HipsTurn = new(ahead * 34 * share, 0, -aside * 24 * share), HeadSteady = .7f,
            Waist = new(8, 0, aside * 10 * share), Arms = new() { Out = 30 + 18 * share, Forward = -34 * ahead * share, Elbow = 46, Curl = .4f },
        };
        // The two legs are given only at .15 and .27: before that he stands and gathers, and by
        // .36 he is on both feet again. There the share is -.25, which makes a lean of 34 into one
        // of -8.5, as he catches himself. No key says how far he travels, so the clip alone leaves
        // him on the spot.
        return new Movement(name, .46f)
        {
            Loose = .4f, Life = new() { Depth = 0 },
            Keys =
            [
                new(0, Leans(.08f, .2f)), new(.06f, Leans(.2f, .6f)), new(.15f, Leans(.14f, 1) with { LeftLeg = left, RightLeg = right }),
                new(.27f, Leans(.16f, .7f) with { LeftLeg = left, RightLeg = right }), new(.36f, Leans(.22f, -.25f)), new(.46f, Leans(.04f, 0)),
            ]
        };
    }

    /// <summary>
    /// One leg ahead and one behind, for the dashes along the way he faces. They stand above those
    /// clips because Step gets them while the static fields are being set.
    /// </summary>
    static readonly Leg reaches = new() { Free = 1, Raise = 46, Bend = 44, Spread = 4, Point = 6 },
        pushed = new() { Free = 1, Raise = -34, Bend = 20, Spread = 4, Point = 48 };

    /// <summary>
    /// The first leg given is the left one. To the right, the left leg pushes with the foot
    /// stretched and the right one spreads by 34; to the left, the same two are given the other way
    /// round, so change them in pairs. DashBack keeps the legs of DashAhead and only leans back, by
    /// seven tenths.
    /// </summary>
    public static readonly Clip DashAhead = Step("Dash Ahead", 1, 0, reaches, pushed), DashBack = Step("Dash Back", -.7f, 0, reaches, pushed),
        DashRight = Step("Dash Right", 0, 1, new() { Free = 1, Spread = 12, Bend = 10, Point = 40 }, new() { Free = 1, Spread = 34, Raise = 10, Bend = 30 }),
        DashLeft = Step("Dash Left", 0, -1, new() { Free = 1, Spread = 34, Raise = 10, Bend = 30 }, new() { Free = 1, Spread = 12, Bend = 10, Point = 40 });

    /// <summary>
    /// One pose for as long as it is wanted. With a single key every moment looks the same, so the
    /// length of 1 is of no account, and the loop has no seam.
    /// </summary>
    static Clip Held(string name, Pose pose) => new Movement(name, 1, Loops: true) { Life = new() { Depth = 0 }, Keys = [new(0, pose)] };

    /// <summary>What a landing adds to whatever the legs do: they give way, and push the body up again.</summary>
    public static readonly Clip GiveWay = new Movement("Give Way", .46f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Pose.Standing),
            new(.09f, Pose.Standing with
            {
                Hips = new(0, -.4f, -.06f), HipsTurn = new(20, 0, 0), Waist = new(16, 0, 0), Chest = new(6, 0, 0), Head = new(-12, 0, 0),
                Arms = Pose.Standing.LeftArm with { Out = 34, Forward = 14, Elbow = 34 },
            }),
            new(.2f, Pose.Standing with { Hips = new(0, -.28f, -.05f), HipsTurn = new(16, 0, 0), Waist = new(12, 0, 0), Head = new(-8, 0, 0) }),
            new(.46f, Pose.Standing),
        ],
    };
}
