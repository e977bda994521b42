/*
 * Builds the attack clips: Swing and Shove from Wary, Slash and Pounce from Hunting, Smash from
 * Heavy and Seize from Seizing. Slash and Pounce give most keys a third value, how far the body
 * has been carried by then, which grows to .66 and 2.3. Hips, feet and planted hands in those keys
 * are measured from where the clip began, so they must grow along with it. Swing, Shove and Smash
 * stay in place and return to their first pose. Hunting, Claws and Heavy are fields and must stand
 * above the clips that read them, since initialisers run from top to bottom.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// blows, of people and of monsters; the way that a blow carries the body is part of it
public static partial class Clips
{
    /// <summary>A swing with whatever the right hand holds.</summary>
    public static readonly Clip Swing = new Movement("Swing", .95f)
    {
        Loose = .6f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.24f, Wary with
            {
                Hips = new(.04f, -.09f, -.05f), HipsTurn = new(0, 24, 0), Waist = new(0, 22, 0), Chest = new(0, 18, -4), HeadSteady = .9f,
                RightArm = new() { Out = 74, Forward = -18, Elbow = 86, Twist = -56, Curl = .9f, ShoulderUp = 10 },
                LeftArm = Wary.LeftArm with { Forward = 50, Out = 20 },
            }),
            new(.43f, Wary with
            {
                Hips = new(-.03f, -.15f, .12f), HipsTurn = new(14, -30, 0), Waist = new(16, -22, 0), Chest = new(10, -20, 0), HeadSteady = .9f,
                RightArm = new() { Out = 30, Forward = 74, Elbow = 14, Twist = 20, Curl = .9f, ShoulderForward = 18 },
                LeftArm = Wary.LeftArm with { Forward = -22, Out = 30, Elbow = 80 },
            }),
            new(.58f, Wary with
            {
                Hips = new(-.04f, -.17f, .12f), HipsTurn = new(18, -38, 0), Waist = new(20, -28, 0), Chest = new(10, -24, 0), HeadSteady = .9f,
                RightArm = new() { Out = -14, Forward = 42, Elbow = 24, Twist = 30, Curl = .9f, ShoulderForward = 18 },
                LeftArm = Wary.LeftArm with { Forward = -26, Out = 30, Elbow = 80 },
            }),
            new(.95f, Wary),
        ],
    };

    /// <summary>Both hands, away from me.</summary>
    public static readonly Clip Shove = new Movement("Shove", .8f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.18f, Wary with
            {
                Hips = new(0, -.12f, -.08f), HipsTurn = new(0, -6, 0), Waist = new(-4, 0, 0),
                Arms = new() { Out = 26, Forward = 8, Elbow = 122, Wrist = -40, Curl = .1f, ShoulderForward = -8 }
            }),
            new(.32f, Wary with
            {
                Hips = new(0, -.14f, .16f), HipsTurn = new(22, -4, 0), Waist = new(12, 0, 0), HeadSteady = .9f,
                Arms = new() { Out = 8, Forward = 112, Elbow = 10, Wrist = -62, Palm = 60, Curl = .05f, ShoulderForward = 22 }
            }),
            new(.46f, Wary with
            {
                Hips = new(0, -.14f, .14f), HipsTurn = new(22, -4, 0), Waist = new(12, 0, 0), HeadSteady = .9f,
                Arms = new() { Out = 10, Forward = 108, Elbow = 16, Wrist = -50, Palm = 60, Curl = .05f, ShoulderForward = 18 }
            }),
            new(.8f, Wary),
        ],
    };

    /// <summary>
    /// The stance in which Slash and Pounce begin, with the left foot .16 ahead and the right .16
    /// behind. Both legs are written anew, so nothing of the legs in Stalk's posture is left, and
    /// the head is set back to its default. Slash ends in the same stance, carried by .66: the left
    /// foot at .16 + .66 = .82, the right at -.16 + .66 = .5. Move the feet here and those last
    /// numbers must move too, or the feet jump when the next clip starts from Hunting. Until .97
    /// the left foot of Slash stays at .16 and only its heel rises, from 12-free flat to 46.
    /// </summary>
    static readonly Pose Hunting = Prowls.Stalk.Posture with
    {
        LeftLeg = new() { FootOut = 8, Foot = new(.02f, 0, .16f), Knee = 8 },
        RightLeg = new() { FootOut = 18, Foot = new(.04f, 0, -.16f), Heel = 12, Knee = 8 }, Head = default,
    };

    /// <summary>
    /// What both arms share in Slash; each key then overrides the angles of its moment. The right
    /// arm is raised at .26 with Out 128, strikes through 8 at .47 and ends across the body at -16
    /// by .6. In that same key the left is already up at 122, to come down through 4 at .82 and -18
    /// at .97, so the second blow grows out of the first. The hips turn along, from 26 to -30 and
    /// back to 28. Pounce and Seizing write their arms in full, so a change here doesn't reach
    /// them.
    /// </summary>
    static readonly Arm Claws = new() { Out = 60, Forward = 20, Elbow = 70, Curl = .05f, Claw = .9f, Spread = 14, ShoulderUp = 14 };

    /// <summary>Steps in and tears from above, first one claw, then the other.</summary>
    public static readonly Clip Slash = new Movement("Slash", 1.4f)
    {
        Loose = .8f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Hunting),
            new(.26f, Hunting with
            {
                Hips = new(.03f, -.16f, -.1f), HipsTurn = new(0, 26, 0), Waist = new(-2, 22, -4), Chest = new(2, 22, -4), Jaw = 20,
                RightArm = Claws with { Out = 128, Forward = 4, Elbow = 74, Twist = -40 }, LeftArm = Claws with { Out = 24, Forward = 62, Elbow = 50 },
            }),
            new(.47f, Hunting with
            {
                Hips = new(0, -.24f, .42f), HipsTurn = new(26, -26, 0), Waist = new(24, -18, 0), Chest = new(16, -18, 0), Jaw = 40,
                RightLeg = new() { FootOut = 10, Foot = new(.03f, 0, .5f) }, LeftLeg = Hunting.LeftLeg with { Heel = 30 },
                RightArm = Claws with { Out = 8, Forward = 66, Elbow = 12, Twist = 20, ShoulderForward = 24 },
                LeftArm = Claws with { Out = 84, Forward = -14, Elbow = 84 },
            }, new(new(0, 0, .36f))),
            new(.6f, Hunting with
            {
                Hips = new(0, -.26f, .46f), HipsTurn = new(28, -30, 0), Waist = new(26, -20, 0), Chest = new(16, -20, 0), Jaw = 40,
                RightLeg = new() { FootOut = 10, Foot = new(.03f, 0, .5f) }, LeftLeg = Hunting.LeftLeg with { Heel = 34 },
                RightArm = Claws with { Out = -16, Forward = 20, Elbow = 24, Twist = 30, ShoulderForward = 20 },
                LeftArm = Claws with { Out = 122, Forward = 6, Elbow = 72, Twist = -40 },
            }, new(new(0, 0, .42f))),
            new(.82f, Hunting with
            {
                Hips = new(0, -.26f, .62f), HipsTurn = new(30, 24, 0), Waist = new(26, 18, 0), Chest = new(16, 18, 0), Jaw = 44,
                RightLeg = new() { FootOut = 10, Foot = new(.03f, 0, .5f) }, LeftLeg = Hunting.LeftLeg with { Heel = 46 },
                LeftArm = Claws with { Out = 4, Forward = 60, Elbow = 12, Twist = 20, ShoulderForward = 24 },
                RightArm = Claws with { Out = 40, Forward = -30, Elbow = 70 },
            }, new(new(0, 0, .5f))),
            new(.97f, Hunting with
            {
                Hips = new(0, -.28f, .62f), HipsTurn = new(32, 28, 0), Waist = new(28, 22, 0), Chest = new(16, 20, 0), Jaw = 30,
                RightLeg = new() { FootOut = 10, Foot = new(.03f, 0, .5f) }, LeftLeg = Hunting.LeftLeg with { Heel = 46 },
                LeftArm = Claws with { Out = -18, Forward = 16, Elbow = 26, Twist = 30 }, RightArm = Claws with { Out = 40, Forward = -20, Elbow = 70 },
            }, new(new(0, 0, .54f))),
            new(1.2f, Hunting with
            {
                Hips = new(0, -.2f, .6f), LeftLeg = Hunting.LeftLeg with { Foot = new(.02f, .08f, .44f), Heel = 20 },
                RightLeg = new() { FootOut = 14, Foot = new(.03f, 0, .5f) },
            }, new(new(0, 0, .62f))),
            new(1.4f, Hunting with
            {
                Hips = new(0, -.2f, .61f), LeftLeg = Hunting.LeftLeg with { Foot = new(.02f, 0, .82f) },
                RightLeg = Hunting.RightLeg with { Foot = new(.04f, 0, .5f) },
            }, new(new(0, 0, .66f))),
        ],
    };

    /// <summary>Gathers itself, and is there.</summary>
    public static readonly Clip Pounce = new Movement("Pounce", 1.35f)
    {
        Loose = .7f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Hunting),
            new(.34f, Hunting with
            {
                Hips = new(0, -.46f, -.22f), HipsTurn = new(44, 0, 0), Waist = new(24, 0, 0), Chest = new(10, 0, 0),
                Arms = new() { Out = 36, Forward = -34, Elbow = 40, ShoulderUp = 18, Claw = .8f, Spread = 10 },
            }),
            new(.5f, Hunting with
            {
                Hips = new(0, .02f, .5f), HipsTurn = new(46, 0, 0), Waist = new(0, 0, 0), Chest = new(-6, 0, 0), Jaw = 40,
                LeftLeg = new() { FootOut = 8, Foot = new(.02f, 0, .16f), Heel = 66 },
                RightLeg = new() { FootOut = 8, Foot = new(.04f, .02f, -.1f), Heel = 70 },
                Arms = new() { Out = 28, Forward = 104, Elbow = 34, Wrist = -20, ShoulderUp = 10, ShoulderForward = 20, Claw = .7f, Spread = 16 },
            }, new(new(0, 0, .4f))),
            new(.74f, Hunting with
            {
                Hips = new(0, .24f, 1.55f), HipsTurn = new(54, 0, 0), Waist = new(-4, 0, 0), Chest = new(-8, 0, 0), Jaw = 46,
                LeftLeg = new() { Free = 1, Raise = 20, Bend = 70, Spread = 10, Point = 30, Foot = new(0, .5f, 1.2f) },
                RightLeg = new() { Free = 1, Raise = -6, Bend = 40, Spread = 10, Point = 40, Foot = new(0, .5f, 1.2f) },
                Arms = new() { Out = 26, Forward = 128, Elbow = 22, Wrist = -24, ShoulderUp = 10, ShoulderForward = 24, Claw = .6f, Spread = 18 },
            }, new(new(0, 0, 1.5f))),
            new(.96f, Hunting with
            {
                Hips = new(0, -.44f, 2.2f), HipsTurn = new(58, 0, 0), Waist = new(18, 0, 0), Chest = new(10, 0, 0), Jaw = 34,
                LeftLeg = new() { FootOut = 16, Foot = new(.1f, 0, 2.44f), Knee = 20 },
                RightLeg = new() { FootOut = 20, Foot = new(.12f, 0, 2.08f), Heel = 30, Knee = 24 },
                Arms = new() { Out = 40, Forward = 80, Elbow = 40, Planted = 1, Hand = new(.1f, 0, 2.92f), Claw = .5f, Spread = 16, ShoulderUp = 16 },
            }, new(new(0, 0, 2.3f))),
            new(1.35f, Hunting with
            {
                Hips = new(0, -.2f, 2.25f), LeftLeg = Hunting.LeftLeg with { Foot = new(.04f, 0, 2.44f) },
                RightLeg = Hunting.RightLeg with { Foot = new(.06f, 0, 2.08f) },
            }, new(new(0, 0, 2.3f))),
        ],
    };

    /// <summary>
    /// Smash starts and ends in this posture, and its other keys change it. The fists are raised
    /// slowly, until .55, and the body stretches onto its toes at .66 with the heels at 26. Then
    /// the hips drop from 0 to -.44 within .22, which gives the blow its weight. Setting Legs from
    /// LeftLeg makes both legs alike in the two raised keys; from .88 on each leg has its own
    /// values again. The hands are planted at nearly the same spot at .88 and 1.2, so the fists
    /// rest on the ground before he rises.
    /// </summary>
    static readonly Pose Heavy = Prowls.Trudge.Posture;

    /// <summary>Both fists, from over the head into the ground.</summary>
    public static readonly Clip Smash = new Movement("Smash", 1.7f)
    {
        Loose = .8f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Heavy),
            new(.55f, Heavy with
            {
                Hips = new(0, -.04f, -.12f), HipsTurn = new(-12, 0, 0), Waist = new(-16, 0, 0), Chest = new(-12, 0, 0), Neck = new(20, 0, 0), Jaw = 20,
                Legs = Heavy.LeftLeg with { Heel = 0 }, Arms = new() { Out = 18, Forward = 168, Elbow = 64, Curl = .9f, ShoulderUp = 24 },
            }),
            new(.66f, Heavy with
            {
                Hips = new(0, 0, -.02f), HipsTurn = new(-6, 0, 0), Waist = new(-14, 0, 0), Chest = new(-10, 0, 0), Neck = new(20, 0, 0), Jaw = 40,
                Legs = Heavy.LeftLeg with { Heel = 26 }, Arms = new() { Out = 16, Forward = 160, Elbow = 40, Curl = .95f, ShoulderUp = 24 },
            }),
            new(.88f, Heavy with
            {
                Hips = new(0, -.44f, -.1f), HipsTurn = new(50, 0, 0), Waist = new(34, 0, 0), Chest = new(18, 0, 0), Neck = new(-4, 0, 0), Jaw = 30,
                Arms = new() { Out = 6, Forward = 70, Elbow = 12, Planted = .9f, Hand = new(-.14f, .1f, .62f), Curl = 1, ShoulderForward = 26 },
            }),
            new(1.2f, Heavy with
            {
                Hips = new(0, -.42f, -.1f), HipsTurn = new(48, 0, 0), Waist = new(32, 0, 0), Chest = new(18, 0, 0), Neck = new(-10, 0, 0), Jaw = 10,
                Arms = new() { Out = 6, Forward = 70, Elbow = 12, Planted = .9f, Hand = new(-.14f, .09f, .62f), Curl = 1, ShoulderForward = 26 },
            }),
            new(1.7f, Heavy),
        ],
    };

    /// <summary>Has the prey's head between its hands and screams into its face; then draws it near, and holds it until told otherwise.</summary>
    public static readonly Clip Seize = new Movement("Seize", 3)
    {
        Loose = .5f, Life = new() { Depth = 0, Shiver = 2.4f },
        Keys =
        [
            new(0, Seizing with { Jaw = 20 }),
            new(.1f, Seizing with { Hips = new(0, -.1f, .16f), Head = new(-8, 0, 0), Jaw = 64 }),
            new(.8f, Seizing with { Hips = new(0, -.1f, .17f), Head = new(-8, 0, 7), Jaw = 66 }),
            new(1.2f, Seizing with { Hips = new(0, -.1f, .18f), Head = new(-6, 0, -5), Jaw = 56, Arms = Seizing.LeftArm with { Elbow = 30, Forward = 114 } }),
            new(1.9f, Seizing with { Hips = new(0, -.1f, .2f), Head = new(2, 0, -16), Jaw = 16, Arms = Seizing.LeftArm with { Elbow = 36, Forward = 112 } }),
            new(3, Seizing with { Hips = new(0, -.1f, .22f), Head = new(0, 0, 12), Jaw = 22, Arms = Seizing.LeftArm with { Elbow = 42, Forward = 110 } }),
        ],
    };

    /// <summary>
    /// A property, not a field, because Seize stands above it: a field down here would still be
    /// unset while Seize is being built. Each read makes the pose again from Hunting, which is set
    /// by then, and so the legs are Hunting's. The later keys of Seize take LeftArm from here and
    /// give it to both arms, changing just two angles: the elbow bends from 26 through 30 and 36 to
    /// 42 while Forward sinks from 116 to 110, which draws the prey near. The last key stands at
    /// the full length of 3 and doesn't lead back to the start, so the hold can last.
    /// </summary>
    static Pose Seizing => Hunting with
    {
        Hips = new(0, -.09f, .1f), HipsTurn = new(12, 0, 0), Waist = new(16, 0, 0), Chest = new(14, 0, 0), Neck = new(8, 0, 0), HeadSteady = 1,
        Arms = new()
        {
            Out = 24, Forward = 116, Elbow = 26, Twist = -20, Palm = 20, Wrist = 20, ShoulderForward = 20, ShoulderUp = 8, Claw = .5f, Curl = .12f, Spread = 12
        },
    };
}
