namespace HollowHunt;

// how monsters strike while they run: the legs go on by themselves, and each blow lands after a third of a second
public static partial class Clips
{
    const float DrawnBack = .14f, Lands = .37f, Rests = .48f, StrokeEnds = 1;

    static Clip Blow(string name, Pose posture, Pose drawn, Pose landed, float loose = .4f) => new Movement(name, StrokeEnds)
    {
        Loose = loose, Life = new() { Depth = 0 },
        Keys = [new(0, posture), new(DrawnBack, drawn), new(Lands, landed), new(Rests, landed), new(StrokeEnds, posture)],
    };

    /// <summary>An arm like a scythe, from high above.</summary>
    public static readonly Clip Reap = Blow("Reap", Prowls.Frenzy.Posture,
        Prowls.Frenzy.Posture with
        {
            Waist = new(-6, 24, -6), Chest = new(-4, 20, -4), Jaw = 20,
            RightArm = Claws with { Out = 150, Forward = 0, Elbow = 70, Twist = -40 }, LeftArm = Claws with { Out = 30, Forward = 70, Elbow = 40 }
        },
        Prowls.Frenzy.Posture with
        {
            Waist = new(34, -26, 0), Chest = new(18, -18, 0), Jaw = 48,
            RightArm = Claws with { Out = -6, Forward = 62, Elbow = 8, Twist = 20, ShoulderForward = 24 },
            LeftArm = Claws with { Out = 70, Forward = -20, Elbow = 80 }
        });

    /// <summary>Throws himself forward, and what he carries comes over his head.</summary>
    public static readonly Clip Topple = Blow("Topple", Prowls.Haul.Posture,
        Prowls.Haul.Posture with { Waist = new(-12, 0, 0), Chest = new(-6, 0, 0) },
        Prowls.Haul.Posture with { Waist = new(30, 0, 0), Chest = new(16, 0, 0) }, .2f);

    /// <summary>The raised arms fall together like the covers of a book.</summary>
    public static readonly Clip Close = Blow("Close", Prowls.Procession.Posture,
        Prowls.Procession.Posture with
        {
            Chest = new(-12, 0, 0), Head = new(-14, 0, 0), Arms = new() { Out = 118, Forward = -16, Elbow = 8, Curl = .05f, Spread = 12 }
        },
        Prowls.Procession.Posture with
        {
            Waist = new(14, 0, 0), Chest = new(12, 0, 0), Jaw = 30, Arms = new() { Out = 4, Forward = 92, Elbow = 10, Palm = 0, Curl = .05f }
        }, .1f);

    /// <summary>Flings both arms up, and clings.</summary>
    public static readonly Clip Cling = Blow("Cling", Prowls.Tumble.Posture,
        Prowls.Tumble.Posture with
        {
            Waist = new(-18, 0, 0), Chest = new(-10, 0, 0), Head = new(-16, 0, 0), Jaw = 40, Arms = new() { Out = 20, Forward = 170, Elbow = 10, Spread = 18 }
        },
        Prowls.Tumble.Posture with
        {
            Waist = new(20, 0, 0), Jaw = 50, Arms = new() { Out = 10, Forward = 100, Elbow = 56, Curl = .8f, ShoulderForward = 20 }
        }, .5f);

    /// <summary>Only the neck: back, and there.</summary>
    public static readonly Clip Peck = Blow("Peck", Prowls.Crane.Posture,
        Prowls.Crane.Posture with { Waist = new(2, 0, 0), Chest = new(-4, 0, 0), Neck = new(-14, 0, 0), Head = new(12, 0, 16), Jaw = 4 },
        Prowls.Crane.Posture with { Waist = new(12, 0, 0), Chest = new(8, 0, 0), Neck = new(38, 0, 0), Head = new(-14, 0, -8), Jaw = 56 }, 0);

    /// <summary>Both hands come out between his legs, and shut.</summary>
    public static readonly Clip Overreach = Blow("Overreach", Prowls.Flight.Posture, Grasping(190, 40), Grasping(238, 0) with { Jaw = 44 }, .3f);

    /// <summary>Takes a face between two cold hands.</summary>
    public static readonly Clip Caress = Blow("Caress", Prowls.Swoop.Posture,
        Prowls.Swoop.Posture with
        {
            Waist = new(-4, 0, 0), Head = new(0, 0, 28), Arms = new() { Out = 56, Forward = 50, Elbow = 70, Palm = -30, Curl = .1f, Spread = 10 }
        },
        Prowls.Swoop.Posture with
        {
            Waist = new(18, 0, 0), Chest = new(10, 0, 0), Head = new(-6, 0, -20),
            Arms = new() { Out = 12, Forward = 104, Elbow = 14, Palm = 10, Wrist = 10, Curl = .1f, Spread = 12, ShoulderForward = 18 }
        }, .6f);

    /// <summary>The shoulder against a shut door, twice: see <see cref="Pushed"/>.</summary>
    public static readonly Clip Ram = new Movement("Ram", .92f)
    {
        Loose = .2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Braced(-.04f, 4)), new(.2f, Braced(-.26f, -8)), new(.33f, Braced(.12f, 22)), new(.38f, Braced(.08f, 16)),
            new(.6f, Braced(-.28f, -10)), new(.73f, Braced(.16f, 26)), new(.92f, Braced(.1f, 18)),
        ],
    };

    static Pose Braced(float ahead, float lean) => Pose.Standing with
    {
        Hips = new(0, -.13f, ahead), HipsTurn = new(lean, 48, 0), Waist = new(lean * .5f, 14, 0), Chest = new(lean * .4f, 12, 0), Neck = new(6, 0, 0),
        Head = new(6, 0, 10), HeadSteady = .8f, Jaw = 18,
        LeftLeg = new() { Foot = new(-.04f, 0, .16f), FootOut = -10, Knee = 8 }, RightLeg = new() { Foot = new(.06f, 0, -.34f), FootOut = 44, Heel = 16 },
        LeftArm = new() { Out = 14, Forward = 34, Elbow = 112, Curl = .7f, ShoulderUp = 18, ShoulderForward = 16 },
        RightArm = new() { Out = 30, Forward = -14, Elbow = 70, Curl = .5f, Claw = .4f },
    };

    // and those who have a way of their own with a door

    static Clip Twice(string name, float loose, Pose drawn, Pose lands) => new Movement(name, .92f)
    {
        Loose = loose, Life = new() { Depth = 0 },
        Keys = [new(0, drawn), new(.2f, drawn), new(.33f, lands), new(.38f, lands), new(.6f, drawn), new(.73f, lands), new(.92f, lands)],
    };

    /// <summary>One foot before the other, and the whole body behind it.</summary>
    static Pose Heaved(Pose posture, float down, float ahead, float lean, float apart = .03f) => posture with
    {
        Hips = new(0, down, ahead), HipsTurn = new(lean * .5f, 0, 0), Waist = new(lean, 0, 0),
        LeftLeg = new() { Foot = new(apart, 0, .11f), FootOut = 8, Knee = apart * 120 },
        RightLeg = new() { Foot = new(apart, 0, -.26f), FootOut = 24, Heel = 12 },
    };

    /// <summary>He turns aside, and the corner of the cupboard does it.</summary>
    public static readonly Clip Batter = Twice("Batter", .2f, Knocking(-.34f, -12), Knocking(-.14f, 6));

    static Pose Knocking(float ahead, float lean) => Bearing(-.1f, lean, 0) with { Hips = new(0, -.1f, ahead) };

    /// <summary>Both forearms from high above, like the wings of a gate.</summary>
    public static readonly Clip Pound = Twice("Pound", .3f, Hammering(-.22f, -14, 168, 60), Hammering(-.04f, 12, 92, 96));

    static Pose Hammering(float ahead, float lean, float raised, float elbow) => Heaved(Upright, -.1f, ahead, lean) with
    {
        Chest = new(lean * .6f, 0, 0), Neck = new(10, 0, 0), Jaw = 34,
        Arms = new() { Out = 10, Forward = raised, Elbow = elbow, Palm = -20, Curl = .7f, ShoulderUp = 14 },
    };

    /// <summary>Nobody touches the door. They sing, and it gives way.</summary>
    public static readonly Clip Chant = Twice("Chant", .1f, Waiting(0) with { Chest = new(8, 0, 0), Head = new(16, 0, 0) },
        Prowls.Procession.Posture with { HipsTurn = default, Chest = new(-8, 0, 0), Head = new(-18, 0, 0), Jaw = 30 });

    /// <summary>Head first: it is the heaviest of him.</summary>
    public static readonly Clip Butt = Twice("Butt", .4f, Charging(-.24f, -16, -20), Charging(.02f, 20, 24));

    static Pose Charging(float ahead, float lean, float nod) => Heaved(Prowls.Toddle.Posture, -.06f, ahead, lean) with
    {
        Neck = new(nod * .5f, 0, 0), Head = new(nod, 0, 0), HeadSteady = 0,
        Arms = new() { Out = 34, Forward = -40, Elbow = 14, Spread = 14 },
    };

    /// <summary>He sits down on it.</summary>
    public static readonly Clip BackInto = Twice("Back into", .2f, Compassed(.17f) with { Hips = new(0, -.1f, -.34f) },
        Compassed(.17f) with { Hips = new(0, -.06f, -.06f), HipsTurn = new(-30, 0, 0) });

    /// <summary>She bows to doors, too, and they give way.</summary>
    public static readonly Clip Insist = Twice("Insist", .4f, Courtly with { Hips = new(0, 0, -.16f), Chest = new(-12, 0, 0), Head = new(-10, 0, 0) },
        Sunken with { Hips = new(0, -.03f, -.1f), Waist = new(24, 0, 0), Chest = new(12, 0, 0), Neck = new(10, 0, 0), Head = new(14, 0, 0) });
}
