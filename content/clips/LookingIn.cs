namespace HollowHunt;

// How each looks into a place where somebody may hide. Its eyes are kept before the slits meanwhile, and after two seconds it opens: see LooksInside.
public static partial class Clips
{
    static Clip Look(string name, float loose, Liveliness life, params Key[] keys) => new Movement(name, 2.4f) { Loose = loose, Life = life, Keys = keys };

    /// <summary>Hides his face against the door and counts. Ready or not!</summary>
    public static readonly Clip CountToFour = Look("Count to four", .2f, new() { Depth = 0, Shiver = .8f },
        new(0, Covered), new(.25f, Counting(-9)), new(.5f, Counting(9)), new(.75f, Counting(-9)), new(1, Counting(9)), new(1.12f, Counting(0)),
        new(1.24f, Found), new(2.4f, Found with { Head = new(0, 0, 20) }));

    /// <summary>Where is he? He isn't there any more.</summary>
    public static readonly Clip WhereIsHe = new Movement("Where is he", 2.6f)
    {
        Loose = .2f, Life = new() { Depth = 0, Shiver = .8f },
        Keys =
        [
            new(0, Covered), new(.5f, Counting(-11)), new(1, Counting(11)), new(1.5f, Counting(-11)), new(1.9f, Counting(0)),
            new(2.05f, Found), new(2.6f, Found)
        ]
    };

    static Pose Counting(float roll) => Covered with { Chest = new(4, 0, roll * .5f), Head = new(6, 0, roll) };

    static Pose Found => Over(Prowls.Toddle.Posture, 8, new() { Out = 74, Forward = 66, Elbow = 60, Spread = 22 }) with { Jaw = 44 };

    /// <summary>Lies on its side at first, and runs upright; the jaw goes on sinking.</summary>
    public static readonly Clip RunDown = Look("Run down", .4f, new() { Depth = 0, Shiver = .3f },
        new(0, Melting(62, 8)), new(.4f, Melting(58, 12)), new(1.1f, Melting(0, 40)), new(1.7f, Melting(-6, 62)), new(2.4f, Melting(-8, 66)));

    static Pose Melting(float roll, float jaw) => Over(Hunting, 34, new() { Out = 96, Forward = 70, Elbow = 62, Spread = 18, Claw = .3f }) with
    {
        Neck = default, Head = new(0, 0, roll), Jaw = jaw
    };

    /// <summary>Feels for the slits, and gets down until his load can see for itself. He only lays an ear to the door.</summary>
    public static readonly Clip HandOver = Look("Hand over", .3f, new() { Depth = 0, Shiver = .4f },
        new(0, Laying(0)), new(.5f, Laying(0)), new(.7f, Laying(-7)), new(1.5f, Laying(-8)), new(1.62f, Laying(8)), new(2.4f, Laying(9)));

    static Pose Laying(float lean) => Prowls.Haul.Posture with { Waist = new(2, 0, lean * .5f), Chest = new(2, 0, lean * .5f) };

    /// <summary>They shake their heads, and then all three have seen it. The hands stay folded.</summary>
    public static readonly Clip ThreeLooks = Look("Three looks", .1f, new() { Depth = 0 },
        new(0, Praying(70)), new(.2f, Praying(70)), new(1.15f, Praying(-70)), new(1.27f, Praying(0)), new(2.4f, Praying(0)));

    static Pose Praying(float turn) => Over(Prowls.Vespers.Posture, 14, Prowls.Vespers.Posture.LeftArm) with
    {
        Neck = new(6, turn * .3f, 0), Head = new(0, turn * .7f, 0)
    };

    /// <summary>Two buttons before the slits, and meanwhile his hands look for the handle.</summary>
    public static readonly Clip Ponder = Look("Ponder", 0, new() { Depth = 0 },
        new(0, Prowls.Retreat.Posture), new(.5f, Grasping(216, 10)), new(.9f, Grasping(236, 24)), new(1.3f, Grasping(220, 4)), new(1.7f, Grasping(240, 24)),
        new(2.4f, Grasping(240, 24)));

    /// <summary>She curtsies to a locker too, with little more than her knees, and comes up with her eyes on whoever is in there.</summary>
    public static readonly Clip PayRespects = Look("Pay respects", .3f, new() { Depth = 0 },
        new(0, Courtly), new(.45f, Dipped), new(.7f, Dipped),
        new(1.35f, Risen), new(2.4f, Risen with { Head = new(0, 0, 16), Jaw = 20 }));

    // her hat reaches far
    static Pose Dipped => Risen with { Hips = new(0, -.26f, -.14f), Waist = new(2, 0, 0), Chest = default, Neck = default, Head = new(-16, 0, 0) };

    static Pose Risen => Over(Courtly, 14, Courtly.LeftArm with { Out = 66, Forward = 30 });
}
