/*
 * Makes the gestures that go with speech, each played once from ease to ease. The clips are lists
 * of keys whose poses come from small helpers, and these all change AtEase, so whatever a helper
 * leaves out stays relaxed. Gesture wraps the keys into a movement, and Talking gathers the
 * finished clips.
 */
namespace HollowHunt;

// what hands and heads say beside the words; each begins and ends at ease
public static partial class Clips
{
    /// <summary>
    /// The time of each last key equals the length given before it, so change the two together.
    /// Where a gesture repeats, its swings are uneven or fade, as in Deny: -22, 22, -16, 8.
    /// </summary>
    public static readonly Clip
        Welcome = Gesture("Welcome", 2.2f, new(0, AtEase), new(.35f, Greeting(96)), new(.6f, Greeting(122)), new(.85f, Greeting(92)), new(1.1f, Greeting(120)),
            new(1.4f, Greeting(98)), new(2.2f, AtEase)),
        Explain = Gesture("Explain", 2.8f, new(0, AtEase), new(.4f, Offering(72, -64) with { Head = new(-4, 0, 3) }),
            new(.85f, Offering(54, -40) with { Head = new(6, 3, 0) }),
            new(1.3f, Offering(80, -70) with { Head = new(-2, -5, -3) }), new(1.85f, Offering(62, -50) with { Head = new(5, 0, 0) }), new(2.8f, AtEase)),
        Shrug = Gesture("Shrug", 1.9f, new(0, AtEase), new(.35f, Shrugging), new(.95f, Shrugging with { Head = new(-4, 0, 12) }), new(1.9f, AtEase)),
        Nod = Gesture("Nod", 1.5f, new(0, AtEase), new(.22f, AtEase with { Head = new(16, 0, 0), Neck = new(6, 0, 0) }),
            new(.45f, AtEase with { Head = new(-5, 0, 0) }), new(.7f, AtEase with { Head = new(13, 0, 0), Neck = new(4, 0, 0) }), new(1.5f, AtEase)),
        Deny = Gesture("Deny", 1.8f, new(0, AtEase), new(.3f, Refusing(-22)), new(.6f, Refusing(22)), new(.9f, Refusing(-16)), new(1.2f, Refusing(8)),
            new(1.8f, AtEase)),
        /// <summary>Down the road.</summary>
        Point = Gesture("Point", 2.4f, new(0, AtEase), new(.45f, Pointing), new(1.5f, Pointing with { Head = new(0, 4, 0), Neck = default }),
            new(2.4f, AtEase)),
        Think = Gesture("Think", 2.8f, new(0, AtEase), new(.55f, Thinking), new(1.5f, Thinking with { Head = new(2, -14, 8) }), new(2, Thinking),
            new(2.8f, AtEase));

    /// <summary>
    /// Has to stay below the clips: static fields are filled in written order, and further up it
    /// would gather nulls.
    /// </summary>
    public static readonly Clip[] Talking = [Welcome, Explain, Shrug, Nod, Deny, Point, Think];

    static Clip Gesture(string name, float length, params Key[] keys) => new Movement(name, length) { Loose = 1.4f, Keys = keys };

    static Pose AtEase => Pose.Standing with { Arms = new() { Out = 9, Forward = 8, Elbow = 30, Palm = 20, Curl = .35f } };

    /// <summary>
    /// Only the elbow differs between calls, so going from 96 to 122 and back to 92 is the whole
    /// wave.
    /// </summary>
    static Pose Greeting(float elbow) => AtEase with
    {
        Head = new(-4, 0, 5), Waist = new(-2, 0, 0),
        RightArm = new() { Out = 44, Forward = 16, Elbow = elbow, Twist = -64, Palm = -20, Curl = .06f, Spread = 10, ShoulderUp = 5 }
    };

    /// <summary>
    /// The left arm follows at 80% of the right: an elbow of 72 and a palm of -64 become 57.6 and
    /// -51.2, which keeps the hands from moving as twins.
    /// </summary>
    static Pose Offering(float elbow, float palm) => AtEase with
    {
        Waist = new(3, 0, 0), RightArm = new() { Out = 20, Forward = 24, Elbow = elbow, Palm = palm, Curl = .12f, Spread = 6 },
        LeftArm = new() { Out = 16, Forward = 18, Elbow = elbow * .8f, Palm = palm * .8f, Curl = .15f, Spread = 5 }
    };

    static Pose Shrugging => AtEase with
    {
        Head = new(-2, 0, 8), Arms = new() { Out = 22, Forward = 12, Elbow = 78, Palm = -80, Curl = .05f, Spread = 8, ShoulderUp = 20 }
    };

    /// <summary>
    /// The arm is the same for any turn, so the hand holds still while the head shakes.
    /// </summary>
    static Pose Refusing(float turn) => AtEase with
    {
        Head = new(4, turn, 0), RightArm = new() { Out = 18, Forward = 34, Elbow = 84, Palm = 50, Wrist = -34, Curl = .05f, Spread = 8 }
    };

    /// <summary>
    /// Trunk, neck and head turn by 56 degrees in all. Point later cuts that to 22 by resetting
    /// neck and head, so he looks back while the arm still points.
    /// </summary>
    static Pose Pointing => AtEase with
    {
        Waist = new(0, 10, 0), Chest = new(0, 8, 0), Neck = new(0, 14, 0), Head = new(0, 24, 0),
        RightArm = new() { Out = 78, Forward = 12, Elbow = 10, Palm = 60, Curl = .1f, ShoulderUp = 6 }
    };

    /// <summary>
    /// Think moves only the head from here, further aside and up, and then returns to this pose
    /// before it ends.
    /// </summary>
    static Pose Thinking => AtEase with
    {
        Neck = new(6, 0, 0), Head = new(10, -6, 4),
        RightArm = new() { Out = 8, Forward = 36, Twist = 26, Elbow = 136, Palm = 30, Curl = .55f },
        LeftArm = new() { Out = 8, Forward = 16, Twist = 62, Elbow = 88, Palm = 10, Curl = .4f }
    };
}
