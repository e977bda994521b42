/*
 * Builds the looping strokes at and below the surface, and the climb out of the water. Stroke
 * turns shares of a cycle into seconds; Breaststroke, Backwards, Sideways and Half supply its keys
 * from a resting pose, so that the same movement serves above and below. Static fields are filled
 * in the order they are written, so a pose kept in a field has to stand above the clips that read
 * it. The climb alone has its own length and doesn't loop through Stroke.
 */
namespace HollowHunt;

// at the surface and below it; the water carries the body, so these stay on their spot. All take as long, so that strokes keep in step
public static partial class Clips
{
    /// <summary>Seconds of a stroke, which pulls most after a third of them.</summary>
    const float Strokes = 1.4f;

    /// <summary>
    /// Shares run from 0 upwards and stay below 1, since the loop closes the cycle: a share of .25
    /// becomes .35 seconds. With one length for all, a change to Strokes stretches every clip made
    /// here alike.
    /// </summary>
    static Clip Stroke(string name, params (float Share, Pose Pose)[] keys) => new Movement(name, Strokes, Loops: true)
    {
        Loose = 1.2f, Life = new() { Depth = 0 }, Keys = [.. keys.Select(key => new Key(key.Share * Strokes, key.Pose))]
    };

    /// <summary>Upright, with water to the neck: the legs stir, the hands lie on the water.</summary>
    static readonly Pose Treading = Pose.Standing with
    {
        HipsTurn = new(10, 4, 2), Waist = new(4, 0, 0), HeadSteady = .6f,
        LeftLeg = new() { Free = 1, Raise = 50, Bend = 72, Spread = 16, Point = 20 },
            RightLeg = new() { Free = 1, Raise = 16, Bend = 46, Spread = 16, Point = 34 },
        LeftArm = new() { Out = 66, Forward = 34, Elbow = 34, Palm = 70, Curl = .12f, Spread = 6 },
        RightArm = new() { Out = 44, Forward = 56, Elbow = 54, Palm = 60, Curl = .12f, Spread = 6 },
    };

    /// <summary>
    /// The second half is the first one mirrored, so the legs change roles without a jump at .5 or
    /// at the loop. At the quarters both arms take the values of the right one and the hips stand
    /// .05 higher than at 0 and .5. Hips is set again after mirroring at .5, because Treading
    /// itself doesn't carry that height.
    /// </summary>
    public static readonly Clip TreadWater = Stroke("Tread Water",
        (0, Treading with { Hips = new(0, -.02f, 0) }), (.25f, Treading with { Hips = new(0, .03f, 0), LeftArm = Treading.RightArm }),
        (.5f, Treading.Mirrored with { Hips = new(0, -.02f, 0) }), (.75f, (Treading with { Hips = new(0, .03f, 0), LeftArm = Treading.RightArm }).Mirrored));

    /// <summary>Flat on the water, as long as he can make himself.</summary>
    static readonly Pose Glides = Stretched with { Hips = new(0, .3f, 0), HipsTurn = new(76, 0, 0), Neck = new(-24, 0, 0), Head = new(-26, 0, 0) };

    /// <summary>Hands apart and back to the chest, which rises; then the legs push, and he glides.</summary>
    static Clip Breaststroke(string name, Pose glides, float rises) => Stroke(name,
        (0, glides),
        (.2f, glides with { Arms = new() { Out = 62, Forward = 128, Elbow = 16, Palm = 80, Curl = .1f }, HipsTurn = glides.HipsTurn - new Vector3(6, 0, 0) }),
        (.4f, glides with
        {
            Hips = glides.Hips - new Vector3(0, rises / 2, 0), HipsTurn = glides.HipsTurn - new Vector3(20 * rises / .1f, 0, 0),
            Arms = new() { Out = 44, Forward = 62, Elbow = 104, Palm = 60, Curl = .15f },
                Legs = new() { Free = 1, Spread = 14, Bend = 62, Raise = 16, Point = 24 },
        }),
        (.58f, glides with
        {
            HipsTurn = glides.HipsTurn - new Vector3(12 * rises / .1f, 0, 0), Arms = new() { Out = 12, Forward = 116, Elbow = 84, Palm = 50, Curl = .1f },
            Legs = new() { Free = 1, Spread = 30, Bend = 112, Raise = 46, Point = -14, Knee = 26 },
        }),
        (.74f, glides with
        {
            Arms = new() { Out = 8, Forward = 158, Elbow = 24, Palm = 70, Curl = .1f },
                Legs = new() { Free = 1, Spread = 36, Bend = 26, Raise = 14, Point = 10 }
        }),
        (.86f, glides));

    /// <summary>
    /// The last argument scales how far the body rears up during the pull. At .1 the hips sink by
    /// .05 and turn back by 20 degrees, from 76 to 56, then by 12, to 64, before they lie flat
    /// again. The 6 degrees of the second key don't depend on it.
    /// </summary>
    public static readonly Clip Swim = Breaststroke("Swim", Glides, .1f);

    /// <summary>
    /// Waist and chest twist by one and a half times the argument, and neck and head turn back by
    /// 1.2 times, so the face stays nearly still while the shoulders roll: at 18 that is 27 against
    /// 21.6. The height of the hips comes from Glides, but their turn is set to 80 here.
    /// </summary>
    static Pose Rolled(float twist) => Glides with
    {
        HipsTurn = new(80, 0, 0), Waist = new(-5, twist * .5f, 0), Chest = new(-4, twist, 0), Neck = new(-20, -twist * .6f, 0),
            Head = new(-24, -twist * .6f, 0)
    };

    /// <summary>
    /// A leg below the line of the body bends more: -10 gives a bend of 18, while 10, and 0 too,
    /// gives 5. The sign therefore shapes the kick as well as placing it.
    /// </summary>
    static Leg Flutter(float up) => new() { Free = 1, Spread = 4, Raise = up, Bend = up < 0 ? 18 : 5, Point = 56 };

    /// <summary>One arm after the other over the water, with all his strength.</summary>
    public static readonly Clip FrontCrawl = Stroke("Front Crawl", [.. Half(false), .. Half(true)]);

    /// <summary>
    /// Gives three keys at 0, .17 and .34, or the same three mirrored at .5, .67 and .84. Front
    /// Crawl joins the plain half and then the mirrored one, which keeps the shares rising.
    /// </summary>
    static IEnumerable<(float, Pose)> Half(bool mirrored)
    {
        // Each arm passes through all of these in a full cycle. The right one goes behind, over
        // and reaches in the first half, then, by mirroring, ahead, ahead a little lower and
        // caught in the second, from where the loop pulls it behind again. The left one does the
        // same half a cycle later.
        Arm ahead = new() { Out = 6, Forward = 172, Elbow = 4, Palm = 70, Curl = .1f },
            caught = new() { Out = 16, Forward = 104, Elbow = 46, Palm = 80, Curl = .1f },
            behind = new() { Out = 12, Forward = -14, Elbow = 14, Palm = 80, Curl = .1f },
                over = new() { Out = 96, Forward = -22, Elbow = 96, Palm = 30, Curl = .2f },
            reaches = new() { Out = 60, Forward = 150, Elbow = 40, Palm = 60, Curl = .1f };
        (float, Pose)[] half =
        [
            (0, Rolled(18) with { LeftArm = ahead, RightArm = behind, LeftLeg = Flutter(10), RightLeg = Flutter(-10) }),
            (.17f, Rolled(26) with { LeftArm = ahead with { Forward = 158 }, RightArm = over, LeftLeg = Flutter(-10), RightLeg = Flutter(10) }),
            (.34f, Rolled(2) with { LeftArm = caught, RightArm = reaches, LeftLeg = Flutter(10), RightLeg = Flutter(-10) }),
        ];
        // Mirroring swaps the legs too, and because a half has three keys, an odd number, the kick
        // goes on alternating over the seam: the left leg is up at .34, down at .5 and up at .67.
        // With an even number of keys that alternate, the legs would stand still from one half to
        // the next.
        return half.Select(key => (key.Item1 + (mirrored ? .5f : 0), mirrored ? key.Item2.Mirrored : key.Item2));
    }

    /// <summary>
    /// Waist, chest, neck and head bend forward by 44 degrees together against the 42 that the hips
    /// lie back, so the head stays about upright. The limbs of Treading don't matter here, as
    /// Backwards sets both arms and both legs in all its keys.
    /// </summary>
    static readonly Pose LiesBack = Treading with
    {
        Hips = new(0, .1f, .1f), HipsTurn = new(-42, 0, 0), Waist = new(10, 0, 0), Chest = new(8, 0, 0), Neck = new(12, 0, 0), Head = new(14, 0, 0)
    };

    /// <summary>Half on his back: the hands push away what lies before him.</summary>
    public static readonly Clip SwimBack = Backwards("Swim Back", LiesBack);

    /// <summary>
    /// The legs swap at .36 and again at .68, so the last key has the legs of the first: over the
    /// loop only the arms move, returning to the chest for the next push. From the given pose come
    /// just the trunk, the head and the place of the hips.
    /// </summary>
    static Clip Backwards(string name, Pose lies) => Stroke(name,
        (0, lies with { Arms = new() { Out = 30, Forward = 40, Elbow = 96, Palm = -40, Curl = .1f }, LeftLeg = Flutter(34), RightLeg = Flutter(8) }),
        (.36f, lies with { Arms = new() { Out = 40, Forward = 78, Elbow = 14, Palm = -60, Curl = .05f, Spread = 6 }, LeftLeg = Flutter(8),
            RightLeg = Flutter(34) }),
        (.68f, lies with { Arms = new() { Out = 66, Forward = 40, Elbow = 44, Palm = 10, Curl = .1f }, LeftLeg = Flutter(34), RightLeg = Flutter(8) }));

    /// <summary>
    /// The keys are written for the right. A side above 0 takes them as they are, and any other
    /// value, 0 included, mirrors the whole pose, together with whatever is uneven in the resting
    /// one.
    /// </summary>
    static Clip Sideways(string name, Pose rests, int side)
    {
        // The lean is added to the turn of the resting pose, so Treading goes from 2 to -24, while
        // waist and chest are replaced and take back 14 of the 26 degrees. Both keys set all
        // limbs, so those of the resting pose are lost.
        var leans = rests with { HipsTurn = rests.HipsTurn + new Vector3(0, 0, -26), Waist = new(4, 0, 8), Chest = new(0, 0, 6) };
        (float, Pose)[] right =
        [
            (0, leans with
            {
                RightArm = new() { Out = 112, Forward = 20, Elbow = 12, Palm = 70, Curl = .1f },
                    LeftArm = new() { Out = 20, Forward = 60, Elbow = 90, Palm = 40, Curl = .1f },
                Legs = new() { Free = 1, Spread = 6, Raise = 20, Bend = 40, Point = 30 },
            }),
            (.4f, leans with
            {
                RightArm = new() { Out = 24, Forward = 40, Elbow = 70, Palm = 70, Curl = .1f },
                    LeftArm = new() { Out = 70, Forward = 20, Elbow = 10, Palm = 40, Curl = .1f },
                LeftLeg = new() { Free = 1, Spread = 34, Raise = 10, Bend = 12, Point = 40 },
                    RightLeg = new() { Free = 1, Spread = 4, Raise = 30, Bend = 60, Point = 20 },
            }),
        ];
        // Mirroring comes last, after the lean and the limbs are in place; mirroring only the
        // resting pose would leave him swimming to the right.
        return Stroke(name, [.. right.Select(key => (key.Item1, side > 0 ? key.Item2 : key.Item2.Mirrored))]);
    }

    public static readonly Clip SwimRight = Sideways("Swim Right", Treading, 1), SwimLeft = Sideways("Swim Left", Treading, -1);

    /// <summary>Below the surface nothing has weight: he leans forward, and hands and feet keep him where he is.</summary>
    static readonly Pose Hangs = Treading with
    {
        HipsTurn = new(30, 0, 0), Waist = new(-6, 0, 0), Neck = new(-10, 0, 0),
        Legs = new() { Free = 1, Raise = 14, Bend = 46, Spread = 8, Point = 40 }, Arms = new() { Out = 52, Forward = 40, Elbow = 30, Palm = 60, Curl = .12f },
    };

    /// <summary>
    /// Flatter and lower than Glides, and with the head bent back by 38 degrees instead of 50, so
    /// he looks further down.
    /// </summary>
    static readonly Pose Below = Stretched with { Hips = new(0, .1f, 0), HipsTurn = new(82, 0, 0), Neck = new(-16, 0, 0), Head = new(-22, 0, 0) };

    /// <summary>
    /// Arms can be built from the left arm alone because Hangs gives both the same values. The two
    /// breaststrokes pass .02 where Swim passes .1, so the body rears up by 4 degrees instead of
    /// 20: there is no surface to rise above. Swim Down is that same stroke with the hips turned to
    /// 158, well past lying flat, and Back Below lies back by 20 rather than 42.
    /// </summary>
    public static readonly Clip FloatBelow = Stroke("Float Below",
            (0, Hangs with { LeftLeg = Hangs.LeftLeg with { Raise = 30 } }),
            (.5f, Hangs with
            {
                Hips = new(0, .04f, 0), Arms = Hangs.LeftArm with { Out = 66, Forward = 26, Palm = 84 },
                    RightLeg = Hangs.RightLeg with { Raise = 32, Bend = 60 }
            })),
        SwimBelow = Breaststroke("Swim Below", Below, .02f), BackBelow = Backwards("Back Below", LiesBack with { HipsTurn = new(-20, 0, 0) }),
        RightBelow = Sideways("Right Below", Hangs, 1), LeftBelow = Sideways("Left Below", Hangs, -1),
        SwimDown = Breaststroke("Swim Down", Below with { HipsTurn = new(158, 0, 0), Hips = new(0, .05f, 0), Neck = new(-10, 0, 0), Head = new(-10, 0, 0) },
            .02f);

    /// <summary>
    /// The legs are uneven on purpose of the kick: Swim Up swaps them in its second and fourth
    /// keys, and with four keys they also alternate across the loop. Neck and head bend back by 34
    /// degrees, towards where he goes.
    /// </summary>
    static readonly Pose Ascends = Pose.Standing with
    {
        HipsTurn = new(4, 0, 0), Neck = new(-14, 0, 0), Head = new(-20, 0, 0), Arms = new() { Out = 14, Forward = 166, Elbow = 12, Palm = 70, Curl = .1f },
        LeftLeg = Flutter(16), RightLeg = Flutter(-14)
    };

    /// <summary>Hands first, then one long pull down to the hips.</summary>
    public static readonly Clip SwimUp = Stroke("Swim Up",
        (0, Ascends), (.2f, Ascends with { LeftLeg = Ascends.RightLeg, RightLeg = Ascends.LeftLeg,
            Arms = new() { Out = 100, Forward = 30, Elbow = 14, Palm = 80, Curl = .1f } }),
        (.45f, Ascends with { Arms = new() { Out = 14, Forward = 4, Elbow = 12, Palm = 80, Curl = .1f } }),
        (.72f, Ascends with
        {
            LeftLeg = Ascends.RightLeg, RightLeg = Ascends.LeftLeg, Arms = new() { Out = 10, Forward = 74, Elbow = 110, Palm = 40, Curl = .1f }
        }));

    /// <summary>Hands on the edge, up on straight arms, one knee, and he stands.</summary>
    public static readonly Clip OutOfWater = new Movement("Out Of Water", 1.1f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Treading with { Arms = new() { Out = 20, Forward = 120, Elbow = 40, Palm = 80, Curl = .1f } }),
            new(.25f, Pose.Standing with
            {
                HipsTurn = new(14, 0, 0), Waist = new(8, 0, 0), Head = new(-10, 0, 0),
                    Arms = new() { Out = 30, Forward = 70, Elbow = 100, Palm = 80, Curl = .1f, ShoulderUp = 18 },
                Legs = new() { Free = 1, Raise = -4, Bend = 20, Spread = 6, Point = 40 },
            }),
            new(.55f, Pose.Standing with
            {
                HipsTurn = new(34, 0, 0), Waist = new(14, 0, 0), Head = new(-24, 0, 0),
                    Arms = new() { Out = 18, Forward = 22, Elbow = 12, Palm = 80, Curl = .1f, ShoulderUp = 8 },
                LeftLeg = new() { Free = 1, Raise = 96, Bend = 116, Spread = 14, Point = 10 },
                    RightLeg = new() { Free = 1, Raise = 4, Bend = 24, Spread = 4, Point = 40 },
            }),
            new(.84f, Pose.Standing with
            {
                Hips = new(0, -.3f, .02f), HipsTurn = new(34, 0, 0), Waist = new(16, 0, 0), Head = new(-20, 0, 0),
                    Arms = new() { Out = 16, Forward = 30, Elbow = 30, Curl = .3f },
                LeftLeg = new() { Foot = new(.02f, 0, .14f), FootOut = 10 }, RightLeg = new() { Foot = new(.02f, 0, -.22f), Heel = 40, FootOut = 8 },
            }),
            new(1.1f, Pose.Standing with { Hips = new(0, -.03f, 0), HipsTurn = new(6, 0, 0) }),
        ],
    };
}
