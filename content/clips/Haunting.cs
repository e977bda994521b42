/*
 * Holds what monsters do on the spot: peering, kneeling, squatting, looming, sniffing, bowing,
 * feeding and roaring. A Movement is a list of keys, each a time in seconds and a whole Pose. Keys
 * are written as a base pose with changes, so what a key leaves out comes from the base and not
 * from the key before it. Movements that don't loop have a key at their full length; looping ones
 * stop earlier, which leaves time to return to the first. Bases that are fields must stand above
 * the clips that read them, while those that are properties or methods may stand below.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// what monsters do when they don't go anywhere
public static partial class Clips
{
    /// <summary>Bows to the slits of a locker, the hands on its door, tries one eye, then the other, and draws itself up: it knows.</summary>
    public static readonly Clip Peer = new Movement("Peer", 2.4f)
    {
        Loose = .3f, Life = new() { Depth = 0, Shiver = .4f },
        Keys = [new(0, Peering(6)), new(.35f, Peering(32)), new(.95f, Peering(36)), new(1.15f, Peering(-30)), new(1.8f, Peering(-36)),
            new(2, Peering(0) with { Waist = new(-4, 0, 0), Jaw = 36 }), new(2.4f, Peering(0) with { Jaw = 40 })],
    };

    /// <summary>Folds its legs under itself to be as low as others are.</summary>
    public static readonly Clip Kneel = new Movement("Kneel", 4, Loops: true)
    {
        Life = new() { Breaths = 10, Depth = 2 },
        Keys = [new(0, Kneeling), new(2, Kneeling with { Hips = Kneeling.Hips + new Vector3(.02f, .01f, 0) })],
    };

    /// <summary>With a light in each hand.</summary>
    public static readonly Clip KneelLit = new Movement("Kneel Lit", 4, Loops: true)
    {
        Life = new() { Breaths = 10, Depth = 2 }, Keys = [new(0, Kneeling with { Arms = Prowls.Lit }), new(2, Kneeling with
        {
            Hips = Kneeling.Hips + new Vector3(.02f, .01f, 0), Arms = Prowls.Lit
        })],
    };

    /// <summary>
    /// A property, so Kneel and KneelLit can read it although it stands below them; as a field down
    /// here it would still be unset when they are built. Their second key adds to these Hips and so
    /// follows any change: -.44 becomes -.43 in height, with .02 to the side. The legs are set one
    /// by one because the feet lie apart along z, .2 against -.46.
    /// </summary>
    static Pose Kneeling => Pose.Standing with
    {
        Hips = new(0, -.44f, -.08f), HipsTurn = new(8, 0, 0), Waist = new(10, 0, 0), Chest = new(8, 0, 0), HeadSteady = .9f,
        LeftLeg = new() { Foot = new(.02f, 0, .2f), Knee = 6 }, RightLeg = new() { Foot = new(.03f, 0, -.46f), Heel = 62, Knee = 10 },
    };

    /// <summary>As one gets down with a door in his arms: wide, and slowly.</summary>
    public static readonly Clip Squat = new Movement("Squat", 4, Loops: true)
    {
        Life = new() { Breaths = 14, Depth = 2 }, Keys = [new(0, Squatting), new(2, Squatting with { Hips = Squatting.Hips + new Vector3(-.02f, -.015f, 0) })],
    };

    /// <summary>
    /// Upper body and arms stay those of Prowls.Haul.Posture, so the load is held as in hauling;
    /// only hips and legs change. Legs gives both sides the same stance. Squat's second key sinks
    /// the hips a little more, from -.4 to -.415.
    /// </summary>
    static Pose Squatting => Prowls.Haul.Posture with
    {
        Hips = new(0, -.4f, -.1f), HipsTurn = new(8, 0, 0), Legs = new() { FootOut = 34, Foot = new(.18f, 0, .02f), Heel = 10, Knee = 26 },
    };

    /// <summary>
    /// Spreads the tilt over the spine, most of it in the head. The shares add up to 1.4, so lean
    /// is not the whole angle: 32 gives 6.4 in the waist, 6.4 in the chest, 9.6 in the neck and
    /// 22.4 in the head, 44.8 together. A negative lean tilts to the other side, and 0 leaves the
    /// head level for the end of Peer.
    /// </summary>
    static Pose Peering(float lean) => Pose.Standing with
    {
        Waist = new(16, 0, lean * .2f), Chest = new(10, 0, lean * .2f), Neck = new(12, 0, lean * .3f), Head = new(-4, 0, lean * .7f),
        HeadSteady = .95f, Jaw = 14,
        Arms = new() { Out = 40, Forward = 74, Elbow = 44, ShoulderUp = 14, Spread = 12 },
    };

    /// <summary>
    /// Base of Loom and Roaring, and the first and last key of Roar, so a change here shows in all
    /// of them. In Loom the head creeps by 3 degrees in 2.3 seconds, then flicks from 27 to -26
    /// within .1; the closeness of such key pairs makes the jerk, so move both times together.
    /// </summary>
    static readonly Pose Looming = Prowls.Stalk.Posture with
    {
        Hips = new(0, -.12f, -.02f), HipsTurn = new(12, 0, 0), Waist = new(18, 0, 0), Chest = new(24, 0, 0), Neck = new(14, 0, 0), Head = new(2, 0, 0),
        LeftLeg = new() { FootOut = 10, Foot = new(.03f, 0, .06f), Knee = 6 }, RightLeg = new() { FootOut = 18, Foot = new(.04f, 0, -.08f), Knee = 6 },
        Arms = new()
        {
            Out = 14, Forward = 14, Elbow = 32, Palm = 50, Wrist = 26, ShoulderUp = 10, ShoulderForward = 12, Limp = .7f, Curl = .1f, Claw = .5f, Spread = 6
        },
    };

    /// <summary>
    /// Made from the left arm but used for either, as Looming gives both the same values. Loom
    /// clenches the right hand at 2.3, the left at 4.6 and both at 6.9; the key after each leaves
    /// the arm out, so the hand opens again as fast as the head turns.
    /// </summary>
    static readonly Arm Clenched = Looming.LeftArm with { Curl = .35f, Claw = .8f, Wrist = 40 };

    /// <summary>Stands and looks. Only the head moves, and too fast.</summary>
    public static readonly Clip Loom = new Movement("Loom", 8, Loops: true)
    {
        Loose = .5f, Life = new() { Breaths = 9, Depth = 2.4f, Twitch = 6, Twitches = 3 },
        Keys =
        [
            new(0, Looming with { Head = new(4, 0, 24), Neck = new(14, 0, 10) }),
            new(2.3f, Looming with { Head = new(4, 0, 27), Neck = new(14, 0, 11), Hips = new(.02f, -.13f, -.02f), RightArm = Clenched }),
            new(2.4f, Looming with { Head = new(2, -6, -26), Neck = new(14, -4, -10), Hips = new(.02f, -.13f, -.02f) }),
            new(4.6f, Looming with { Head = new(2, -6, -29), Neck = new(14, -4, -10), Hips = new(-.02f, -.12f, -.02f), LeftArm = Clenched }),
            new(4.72f, Looming with { Head = new(-8, 0, 0), Neck = new(2, 0, 0), Hips = new(-.01f, -.11f, .01f) }),
            new(6.9f, Looming with { Head = new(-9, 0, 2), Neck = new(0, 0, 0), Hips = new(0, -.11f, .03f), Arms = Clenched }),
            new(7, Looming with { Head = new(4, 0, 22), Neck = new(14, 0, 9) }),
        ],
    };

    /// <summary>
    /// Moves only the left foot of the crawl; the inner copy keeps the other values of that leg. In
    /// Sniff, keys without Hips or HeadSteady fall back to those of the crawl. The head comes up
    /// between 2.4 and 2.52, from 30 to -6 degrees.
    /// </summary>
    static readonly Pose Low = Prowls.Crawl.Posture with { LeftLeg = Prowls.Crawl.Posture.LeftLeg with { Foot = new(.16f, 0, -.12f) } };

    /// <summary>On all fours, the nose near the ground; then it has you.</summary>
    public static readonly Clip Sniff = new Movement("Sniff", 6, Loops: true)
    {
        Loose = .6f, Life = new() { Breaths = 80, Depth = 1.6f, Twitch = 5, Twitches = 4 },
        Keys =
        [
            new(0, Low with { Neck = new(26, -18, 0), Head = new(26, -14, 0), HeadSteady = .4f, Chest = new(16, -6, 0) }),
            new(.9f, Low with { Neck = new(28, -6, 0), Head = new(30, -4, 8), HeadSteady = .4f, Chest = new(18, 0, 0) }),
            new(1.1f, Low with { Neck = new(24, 12, 0), Head = new(24, 10, 0), HeadSteady = .4f, Chest = new(16, 6, 0), Hips = new(.02f, -.53f, -.3f) }),
            new(2.4f, Low with { Neck = new(28, 20, 0), Head = new(30, 18, -8), HeadSteady = .4f, Chest = new(18, 10, 0), Hips = new(.03f, -.54f, -.3f) }),
            new(2.52f, Low with { Head = new(-6, 0, 0), Neck = new(-10, 0, 0) }),
            new(4.4f, Low with { Head = new(-6, 0, 18), Neck = new(-10, 0, 8), Hips = new(0, -.5f, -.3f) }),
        ],
    };

    /// <summary>
    /// Start and end of Bow and the base of Sunken, so the bow returns to exactly the stance it
    /// began with.
    /// </summary>
    static readonly Pose Courtly =
        Pose.Standing with { Neck = new(-2, 0, 0), Arms = new() { Out = 26, Forward = 8, Elbow = 34, Palm = 40, Wrist = -14, Curl = .14f } };

    /// <summary>A deep bow with spread arms, made from the waist because of the gown; the head comes up first.</summary>
    public static readonly Clip Bow = new Movement("Bow", 3.2f)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Courtly),
            new(1.1f, Sunken),
            new(1.7f, Sunken),
            new(1.84f, Sunken with { Neck = new(-26, 0, 0), Head = new(-34, 0, 16) }),
            new(2.4f, Sunken with { Neck = new(-26, 0, 0), Head = new(-36, 0, 22) }),
            new(3.2f, Courtly),
        ],
    };

    /// <summary>
    /// The forward turns add up to 119 degrees, of which the hips give just 3 and the waist 52. Bow
    /// holds this from 1.1 to 1.7, then replaces neck and head alone, 20 to -26 and 20 to -34 in
    /// .14 seconds, while the back stays down until the way to the last key.
    /// </summary>
    static Pose Sunken => Courtly with
    {
        Hips = new(0, -.03f, -.05f), HipsTurn = new(3, 0, 0), Waist = new(52, 0, 0), Chest = new(24, 0, 0), Neck = new(20, 0, 0), Head = new(20, 0, 0),
        Arms = new() { Out = 66, Forward = -14, Elbow = 20, Palm = 40, Wrist = -30, Curl = .1f, Limp = .5f },
    };

    /// <summary>
    /// Both arms have a Hand position besides their angles. Feed lifts one hand at a time by
    /// copying that arm with another Hand, which keeps Planted and the claws: the right goes from
    /// .1 to .3 in height at .35, the left to .34 at 1.4, with waist and head turning the opposite
    /// way each time. The equal keys at 3.02 and 4.1 are the pause; without the second, the face
    /// would begin to rise at once.
    /// </summary>
    static readonly Pose Feeding = Pose.Standing with
    {
        Hips = new(0, -.56f, -.18f), HipsTurn = new(34, 0, 0), Waist = new(40, 0, 0), Chest = new(28, 0, 0), Neck = new(20, 0, 0),
        Head = new(22, 0, 0), Jaw = 16,
        LeftLeg = new() { FootOut = 24, Foot = new(.14f, 0, .02f), Heel = 34, Knee = 34 },
        RightLeg = new() { FootOut = 28, Foot = new(.15f, 0, -.08f), Heel = 40, Knee = 36 },
        Arms = new()
        {
            Out = 40, Forward = 66, Elbow = 70, Planted = .9f, Hand = new(-.07f, .1f, .42f), Curl = .4f, Claw = .6f, ShoulderUp = 14, ShoulderForward = 16
        },
    };

    /// <summary>Tears at something on the ground, stops, and turns its face up.</summary>
    public static readonly Clip Feed = new Movement("Feed", 7, Loops: true)
    {
        Loose = .7f, Life = new() { Breaths = 40, Depth = 1.5f, Shiver = .5f },
        Keys =
        [
            new(0, Feeding),
            new(.35f, Feeding with
            {
                Waist = new(34, 6, 5), Chest = new(20, 8, 0), Head = new(14, 10, 18), Jaw = 30, RightArm = Feeding.RightArm with { Hand = new(0, .3f, .3f) }
            }),
            new(.6f, Feeding with { Waist = new(42, -4, 0), Jaw = 6 }),
            new(1.1f, Feeding with { Head = new(26, -6, -6), Jaw = 22 }),
            new(1.4f, Feeding with
            {
                Waist = new(32, -8, -6), Chest = new(18, -10, 0), Head = new(10, -12, -20), Jaw = 32,
                LeftArm = Feeding.LeftArm with { Hand = new(.02f, .34f, .28f) }
            }),
            new(1.7f, Feeding with { Jaw = 8 }),
            new(2.9f, Feeding with { Head = new(28, 4, 6), Jaw = 20 }),
            new(3.02f, Feeding with { Jaw = 4, Neck = new(16, 0, 0), Head = new(18, 0, 0) }),
            new(4.1f, Feeding with { Jaw = 4, Neck = new(16, 0, 0), Head = new(18, 0, 0) }),
            new(4.24f, Feeding with { Waist = new(26, 0, 0), Chest = new(8, 0, 0), Neck = new(-24, 0, 0), Head = new(-36, 0, 14), Jaw = 10 }),
            new(6.2f, Feeding with { Waist = new(24, 0, 0), Chest = new(6, 0, 0), Neck = new(-24, 0, 0), Head = new(-38, 0, 20), Jaw = 14 }),
        ],
    };

    /// <summary>It has seen you.</summary>
    public static readonly Clip Roar = new Movement("Roar", 2.2f)
    {
        Loose = 1.2f, Life = new() { Depth = 0, Shiver = .4f },
        Keys =
        [
            new(0, Looming),
            new(.45f, Looming with
            {
                Hips = new(0, -.06f, -.1f), HipsTurn = new(-8, 0, 0), Waist = new(-10, 0, 0), Chest = new(-12, 0, 0), Neck = new(18, 0, 0),
                Head = new(22, 0, 0), HeadSteady = 0, Jaw = 4,
                Arms = new() { Out = 46, Forward = -26, Elbow = 62, ShoulderUp = 20, ShoulderForward = -14, Curl = .2f, Claw = 1, Spread = 12 },
            }),
            new(.62f, Roaring), new(.82f, Roaring with { Head = new(-14, 10, 8), Waist = new(20, 4, 0) }),
            new(1, Roaring with { Head = new(-16, -11, -8), Waist = new(21, -4, 0) }),
            new(1.18f, Roaring with { Head = new(-14, 9, 7), Waist = new(20, 4, 0) }), new(1.4f, Roaring with { Head = new(-14, -5, -4) }),
            new(2.2f, Looming),
        ],
    };

    /// <summary>
    /// Keeps the legs of Looming, so the feet stay where they are while the body lunges. Roar first
    /// winds up the other way, hips at -8 and jaw at 4, and reaches this pose .17 seconds later
    /// with 22 and 46. The keys that follow change mainly the head's turn, 10, -11, 9 and -5, a
    /// shake that dies down before the .8 seconds back to Looming.
    /// </summary>
    static Pose Roaring => Looming with
    {
        Hips = new(0, -.2f, .08f), HipsTurn = new(22, 0, 0), Waist = new(20, 0, 0), Chest = new(10, 0, 0), Neck = new(-6, 0, 0), Head = new(-14, 0, 0),
        HeadSteady = .5f, Jaw = 46,
        Arms = new() { Out = 62, Forward = 14, Elbow = 48, Twist = -30, Palm = -10, Wrist = -16, ShoulderUp = 10, Curl = .05f, Claw = 1, Spread = 16 },
    };
}
