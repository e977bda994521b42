namespace HollowHunt;

// what monsters do when they have seen somebody from afar; each lasts as long as a roar
public static partial class Clips
{
    /// <summary>Somebody who leaves. Then his knees part, and a hand waves between them.</summary>
    public static readonly Clip Farewell = new Movement("Farewell", 2.2f)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Compassed(.17f)), new(.3f, Compassed(-.06f)), new(.7f, Compassed(-.06f)), new(.85f, Waving(-24)), new(1.1f, Waving(24)),
            new(1.3f, Waving(-24)), new(1.5f, Waving(24)), new(1.7f, Waving(-24)), new(2.2f, Prowls.Retreat.Posture),
        ],
    };

    /// <summary>Bent double, with his feet so far from where they are when he stands.</summary>
    static Pose Compassed(float apart) => Prowls.Retreat.Posture with { Legs = new() { FootOut = 12, Foot = new(apart, 0, 0) } };

    static Pose Grasping(float forward, float elbow) => Compassed(.22f) with
    {
        Arms = new() { Out = 16, Forward = forward, Elbow = elbow, Claw = .5f, Spread = 16, ShoulderUp = 14 }
    };

    static Pose Waving(float aside) => Compassed(.22f) with
    {
        RightArm = new() { Out = -6, Forward = 226, Elbow = 60, Wrist = aside, Curl = .05f, Spread = 14, ShoulderUp = 14 }
    };

    /// <summary>Up! Up!</summary>
    public static readonly Clip PickMeUp = new Movement("Pick me up", 2.2f)
    {
        Loose = .6f, Life = new() { Depth = 0, Shiver = .6f },
        Keys =
        [
            new(0, Prowls.Toddle.Posture), new(.3f, Begging(-.1f, .05f)), new(.5f, Begging(0, .9f)), new(.75f, Begging(-.1f, .05f)), new(.95f, Begging(0, .9f)),
            new(1.2f, Begging(-.1f, .05f)), new(1.4f, Begging(0, .9f)), new(1.7f, Begging(-.06f, .05f)), new(2.2f, Prowls.Toddle.Posture),
        ],
    };

    static Pose Begging(float height, float grip) => Prowls.Toddle.Posture with
    {
        Hips = new(0, height, 0), HipsTurn = new(0, 0, 0), Neck = new(-6, 0, 0), Head = new(-14, 0, 0), HeadSteady = 0, Jaw = 30,
        Arms = new() { Out = 24, Forward = 142, Elbow = 12, Palm = -20, Curl = grip, Spread = 14, ShoulderUp = 18 },
    };

    /// <summary>Bows under the cupboard, so that whoever is in there can see for himself, and shakes it.</summary>
    public static readonly Clip Unload = new Movement("Unload", 2.2f)
    {
        Loose = .5f, Life = new() { Depth = 0, Shiver = .5f },
        Keys =
        [
            new(0, Prowls.Haul.Posture), new(.5f, Laden(0)), new(.62f, Laden(11)), new(.74f, Laden(-11)), new(.86f, Laden(13)), new(.98f, Laden(-13)),
            new(1.1f, Laden(9)), new(1.6f, Laden(0)), new(2.2f, Prowls.Haul.Posture),
        ],
    };

    static Pose Laden(float turn) => Prowls.Haul.Posture with
    {
        Hips = new(0, -.16f, -.1f), Waist = new(5, turn, 0), Chest = new(5, turn * .5f, turn * .4f),
    };

    /// <summary>The hands part, the heads go back: the first note.</summary>
    public static readonly Clip Intone = new Movement("Intone", 2.2f)
    {
        Life = new() { Depth = 0 },
        Keys = [new(0, Prowls.Vespers.Posture), new(.9f, Prowls.Procession.Posture with { Chest = new(-6, 0, 0), Head = new(-16, 0, 0) }),
            new(2.2f, Prowls.Procession.Posture)],
    };
}
