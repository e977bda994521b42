/*
 * Poses the body for climbing on rock, for hanging from an edge, and for the ways between these
 * and standing. The poses are written with the right hand highest or for going right, and Mirrored
 * supplies the other side. Clinging makes clips of them, Leaning pairs the two sides, and OverRock
 * and FromAnEdge choose among the results by direction. The single movements begin or end in
 * OnRock, HangingFromRock or a variation of Pose.Standing, so they join on to those. Fields here
 * read one another while they are initialised, so their order matters.
 */
namespace HollowHunt;

// on rock hands and feet are placed by where there is hold, so these are about the body between them
public static partial class Clips
{
    /// <summary>
    /// The base of nearly everything on the wall. The right arm reaches up, Forward 150 with the
    /// elbow almost straight, while the left is at 108 and bent; the left leg is the one drawn up,
    /// so the body hangs across between opposite hand and foot. Poses made from it keep whatever
    /// they don't name, so a change here goes through to them. It has to stay above them, as they
    /// copy it during initialisation.
    /// </summary>
    static readonly Pose OnRock = Pose.Standing with
    {
        Hips = new(.03f, -.13f, -.03f), HipsTurn = new(4, 7, 6), Waist = new(0, -5, -4), Chest = new(-3, -4, -4), Head = new(-12, 4, 0), HeadSteady = .4f,
        LeftLeg = new() { Free = 1, Raise = 64, Bend = 88, Spread = 26, Knee = 30 },
        RightLeg = new() { Free = 1, Raise = 24, Bend = 38, Spread = 16, Knee = 20 },
        LeftArm = new() { Out = 20, Forward = 108, Elbow = 64, Curl = .6f },
        RightArm = new() { Out = 16, Forward = 150, Elbow = 24, Curl = .6f, ShoulderUp = 16 },
    };

    /// <summary>Pulls with the lower hand, and looks for what comes next.</summary>
    static readonly Pose UpRock = OnRock with { Hips = new(.05f, -.07f, -.04f), HipsTurn = new(6, 11, 8), Waist = new(-2, -7, -6), Head = new(-30, 6, 0) };

    /// <summary>Hangs in his arms, and looks for a foothold past his hip.</summary>
    static readonly Pose DownRock = OnRock with
    {
        Hips = new(-.03f, -.2f, -.1f), HipsTurn = new(12, 8, -4), Waist = new(2, 8, 2), Chest = new(4, 10, 2), Neck = new(10, 10, 0), Head = new(26, 16, 0),
        HeadSteady = 0
    };

    /// <summary>
    /// Going right: the hips are shifted by .07 and the head is turned 34 to that side. The right
    /// hand stays highest, as in OnRock, and the mirrored pose for going left has the left one
    /// highest, so it is the hand on the side where he is going. That is why OverRock needs no pair
    /// through Leaning for these two.
    /// </summary>
    static readonly Pose AlongRock = OnRock with
    {
        Hips = new(.07f, -.12f, -.05f), HipsTurn = new(4, 16, -7), Waist = new(0, 4, 5), Chest = new(0, 5, 4), Head = new(-6, 34, 0), HeadSteady = .2f
    };

    /// <summary>With the right hand highest.</summary>
    static readonly Clip
        rests = Clinging("Rests On Rock", OnRock), restsLeft = Clinging("Rests On Rock Left", OnRock.Mirrored),
        up = Clinging("Up Rock", UpRock), upLeft = Clinging("Up Rock Left", UpRock.Mirrored),
        down = Clinging("Down Rock", DownRock), downLeft = Clinging("Down Rock Left", DownRock.Mirrored),
        hangs = Clinging("Hangs From Rock", HangingFromRock), hangsLeft = Clinging("Hangs From Rock Left", HangingFromRock.Mirrored);

    /// <summary>
    /// A property, because the clips above already read it while they are initialised; a field in
    /// this place would still be empty then. It does need OnRock to be set by that time. Arms puts
    /// both hands at the same height, but hips and legs still differ from side to side, so the
    /// mirrored clip isn't the same one twice. Chest and HeadSteady come from OnRock.
    /// </summary>
    static Pose HangingFromRock => OnRock with
    {
        Hips = new(.02f, -.05f, -.06f), HipsTurn = new(-2, 3, 4), Waist = new(4, -2, -2), Head = new(-20, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 20, Bend = 34, Spread = 6, Point = 38 },
        RightLeg = new() { Free = 1, Raise = 6, Bend = 16, Spread = 4, Point = 44 },
        Arms = new() { Out = 8, Forward = 168, Elbow = 12, Curl = .7f, ShoulderUp = 24 },
    };

    /// <summary>
    /// Vertical Action says which hand is highest, -1 for the left and 1 for the right, and not
    /// whether he climbs up or down: that is Raw Vertical Action in OverRock. The left clip is the
    /// first argument. Both clips should show the same thing on opposite sides, as upLeft and up
    /// do, or a change of hands would also change what the body does.
    /// </summary>
    static Blend Leaning(Clip left, Clip right) => new("Vertical Action") { { -1, left }, { 1, right } };

    /// <summary>For each direction, and for whoever hangs by his hands alone.</summary>
    public static readonly Motion OverRock = new Blend("Raw Horizontal Action")
    {
        {
            0, new Blend("Horizontal Action", "Raw Vertical Action")
            {
                { 0, 0, Leaning(restsLeft, rests) }, { 0, 1, Leaning(upLeft, up) }, { 0, -1, Leaning(downLeft, down) },
                { 1, 0, Clinging("Right On Rock", AlongRock) }, { -1, 0, Clinging("Left On Rock", AlongRock.Mirrored) },
            }
        },
        { 1, Leaning(hangsLeft, hangs) },
    };

    /// <summary>Off his feet and onto the wall.</summary>
    public static readonly Clip OntoRock = new Movement("Onto Rock", .34f)
    {
        Loose = .2f,
        Keys =
        [
            new(0, Pose.Standing with { Hips = new(0, -.16f, 0), HipsTurn = new(16, 0, 0), Arms = new() { Out = 14, Forward = 60, Elbow = 60, Curl = .2f } }),
            new(.14f, Pose.Standing with
            {
                HipsTurn = new(2, 0, 0), Head = new(-20, 0, 0), Arms = new() { Out = 14, Forward = 150, Elbow = 20, Curl = .1f },
                LeftLeg = new() { Free = 1, Raise = 70, Bend = 90, Spread = 14 }, RightLeg = new() { Free = 1, Raise = -6, Bend = 12, Point = 40 },
            }),
            new(.34f, OnRock),
        ],
    };

    /// <summary>Out of the air: his arms are pulled long and his legs swing on, until both give in.</summary>
    public static readonly Clip CatchesRock = new Movement("Catches Rock", .46f)
    {
        Loose = .2f,
        Keys =
        [
            new(0, HangingFromRock with { HipsTurn = new(14, 0, 0), Legs = new() { Free = 1, Raise = 10, Bend = 30, Spread = 8, Point = 20 } }),
            new(.16f, HangingFromRock with
            {
                Hips = new(0, -.14f, -.08f), HipsTurn = new(-16, 0, 0), Waist = new(10, 0, 0), Head = new(-6, 0, 0),
                Legs = new() { Free = 1, Raise = 62, Bend = 58, Spread = 18, Knee = 16 }
            }),
            new(.46f, OnRock),
        ],
    };

    /// <summary>From hold to hold with nothing in between.</summary>
    public static readonly Clip LeapsOnRock = new Movement("Leaps On Rock", .5f)
    {
        Loose = .2f,
        Keys =
        [
            new(0, OnRock),
            new(.1f, OnRock with { Hips = new(0, -.28f, -.1f), Legs = new() { Free = 1, Raise = 78, Bend = 112, Spread = 26, Knee = 26 } }),
            new(.27f, HangingFromRock with
            {
                Hips = new(0, .02f, -.04f), HipsTurn = new(-4, 0, 0), Arms = new() { Out = 14, Forward = 164, Elbow = 10, Curl = .1f, ShoulderUp = 26 },
                LeftLeg = new() { Free = 1, Raise = -8, Bend = 14, Spread = 8, Point = 46 },
                RightLeg = new() { Free = 1, Raise = 8, Bend = 44, Spread = 8, Point = 40 },
            }),
            new(.5f, OnRock with { Hips = new(0, -.2f, -.08f) }),
        ],
    };

    /// <summary>From stretched arms over an edge: pull, push, a foot, and up.</summary>
    static readonly (float Time, Pose Pose)[] overTheEdge =
    [
        (0, HangingFromRock),
        (UpperEdge.ToChest, OnRock with
        {
            Hips = new(0, -.06f, -.04f), HipsTurn = new(6, 0, 0), Waist = new(2, 0, 0), Chest = default, Head = new(-16, 0, 0),
            LeftLeg = new() { Free = 1, Raise = 56, Bend = 86, Spread = 12 }, RightLeg = new() { Free = 1, Raise = 10, Bend = 30, Spread = 8, Point = 20 },
            Arms = new() { Out = 24, Forward = 96, Elbow = 118, Curl = .6f, ShoulderUp = 10 },
        }),
        (.65f, Pose.Standing with
        {
            Hips = new(0, -.02f, -.04f), HipsTurn = new(26, 0, 3), Waist = new(12, 0, 0), Chest = new(6, 0, 0), Head = new(-30, 0, 0),
            RightLeg = new() { Free = 1, Raise = 52, Bend = 84, Spread = 20, Knee = 20 },
            LeftLeg = new() { Free = 1, Raise = 30, Bend = 26, Spread = 6, Point = 26 },
            Arms = new() { Out = 34, Forward = -4, Elbow = 84, Palm = 60, Curl = .3f, ShoulderUp = 14 },
        }),
        (.95f, Pose.Standing with
        {
            Hips = new(.05f, .02f, .04f), HipsTurn = new(54, 0, 6), Waist = new(10, 0, 0), Chest = new(4, 0, 0), Neck = new(-14, 0, 0), Head = new(-30,
                0, 0),
            RightLeg = new() { Foot = new(.05f, .5f, .34f), FootOut = 14, Knee = 18 },
            LeftLeg = new() { Free = 1, Raise = 48, Bend = 34, Spread = 6, Point = 30 },
            Arms = new() { Out = 16, Forward = 44, Elbow = 12, Palm = 60, Curl = .2f },
        }),
        (1.18f, Pose.Standing with
        {
            Hips = new(.05f, -.24f, .06f), HipsTurn = new(38, 4, 3), Waist = new(10, 0, 0), Head = new(-26, 0, 0),
            RightLeg = new() { Foot = new(.03f, .1f, .22f), FootOut = 10, Knee = 8 },
            LeftLeg = new() { Free = 1, Raise = 62, Bend = 96, Spread = 6, Point = 24 },
            Arms = new() { Out = 22, Forward = 20, Elbow = 40, Palm = 40, Curl = .3f },
        }),
        (UpperEdge.Seconds, Pose.Standing with { Hips = new(0, -.04f, 0), HipsTurn = new(8, 0, 0) }),
    ];

    /// <summary>
    /// The list of poses serves both ways over the edge, so a change to one of them shows in
    /// climbing up and in letting himself down. Going down reverses it, drops the standing pose in
    /// favour of its own, and squeezes the times: 1.18 becomes 1.48 - .93 = .55, .95 becomes about
    /// .73, and 0 becomes 1.48, the very end. The times have to rise in the list for both clips to
    /// have their keys in order, so UpperEdge.ToChest must lie between 0 and .65, and
    /// UpperEdge.Seconds beyond 1.18.
    /// </summary>
    public static readonly Clip OverTheEdge =
        new Movement("Over The Edge", UpperEdge.Seconds) { Loose = .25f, Keys = [.. overTheEdge.Select(key => new Key(key.Time, key.Pose))] };

    /// <summary>Turns his back to the depth, and lets himself down.</summary>
    public static readonly Clip DownOverTheEdge = new Movement("Down Over The Edge", 1.48f)
    {
        Loose = .25f,
        Keys = [new(0, Pose.Standing with { Hips = new(0, -.08f, 0), HipsTurn = new(12, 0, 0) }),
            .. overTheEdge.Reverse().Skip(1).Select(key => new Key(1.48f - key.Time * (.93f / 1.18f), key.Pose))],
    };

    /// <summary>His weight pulls his arms long, and his legs swing on to the wall.</summary>
    public static readonly Clip CatchesEdge = new Movement("Catches Edge", .46f)
    {
        Loose = .2f,
        Keys =
        [
            new(0, HangingFromRock with { HipsTurn = new(12, 0, 0), Legs = new() { Free = 1, Raise = 8, Bend = 34, Spread = 8, Point = 20 } }),
            new(.17f, HangingFromRock with
            {
                HipsTurn = new(-14, 0, 0), Waist = new(10, 0, 0), Head = new(-8, 0, 0), Legs = new() { Free = 1, Raise = 52, Bend = 50, Spread = 12, Knee = 12 }
            }),
            new(.46f, HangingFromRock),
        ],
    };

    /// <summary>
    /// The counterpart of AlongRock for hanging: the head is turned by the same 34, but arms and
    /// legs are those of HangingFromRock, with both hands level and the feet free. Written for
    /// going right, and mirrored for left.
    /// </summary>
    static readonly Pose AlongEdge = HangingFromRock with { Hips = new(.05f, -.05f, -.07f), HipsTurn = new(0, 12, -9), Waist = new(2, 2, 5), Head = new(-8,
        34, 0) };

    /// <summary>
    /// Horizontal Action is 0 for hanging still, 1 for right and -1 for left. Hanging still uses
    /// the same two clips as the hanging part of OverRock, so changing them changes both motions.
    /// There is no up or down in this blend; OverTheEdge and DownOverTheEdge are clips of their
    /// own. It stands last because it reads hangs, hangsLeft and AlongEdge while it is initialised.
    /// </summary>
    public static readonly Motion FromAnEdge = new Blend("Horizontal Action")
    {
        { 0, Leaning(hangsLeft, hangs) }, { 1, Clinging("Right Along Edge", AlongEdge) }, { -1, Clinging("Left Along Edge", AlongEdge.Mirrored) }
    };
}
