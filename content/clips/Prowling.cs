namespace HollowHunt;

/// <summary>How monsters come. A creature may change a gait to its own: <c>Prowls.Lurch with { Lame = .4f }</c>.</summary>
public static partial class Prowls
{
    /// <summary>The walk of one who looks for somebody: in the same posture, but it gets on.</summary>
    /// <param name="pace">Where it lies between the walk (.5) and the chase (1); it is as fast there as a mixture of both.</param>
    public static Gait Searching(Gait walk, Gait chase, float pace)
    {
        float share = (pace - .5f) * 2, way = float.Lerp(walk.Speed * walk.Cycle, chase.Speed * chase.Cycle, share);
        float speed = way / float.Lerp(walk.Cycle, chase.Cycle, share);
        return walk with
        {
            Name = walk.Name + " On", Speed = speed, Cycle = walk.Floating > 0 ? walk.Cycle : .4f + .8f / speed, Ground = MathF.Min(walk.Ground, .56f),
            PushOff = walk.PushOff + 10, Halting = walk.Halting * .3f, Bounce = walk.Bounce * .8f, Sway = walk.Sway * .7f,
        };
    }

    /// <summary>Sets foot before foot without a sound, stops, and never takes the eyes off its prey.</summary>
    public static readonly Gait Stalk = new("Stalk")
    {
        Speed = .8f, Cycle = 1.7f, Ground = .66f, Lift = .16f, HeelStrike = -16, PushOff = 30, Halting = .75f,
        Bounce = .03f, Sway = .055f, HipSwing = 13, HipDrop = 7, ChestSwing = 14, Nod = 3, ArmSwing = 14, ElbowSwing = 12,
        Life = new() { Depth = 0, Twitch = 5, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.2f, -.05f), HipsTurn = new(20, 0, 0), Waist = new(24, 0, 0), Chest = new(22, 0, 0), Neck = new(12, 0, 0),
            Head = new(4, 0, 9), HeadSteady = 1,
            Legs = new() { FootOut = 10, Foot = new(-.02f, 0, -.03f), Knee = 10 },
            Arms = new()
            {
                Out = 24, Forward = 46, Elbow = 68, Palm = 62, Wrist = 42, ShoulderUp = 16, ShoulderForward = 14, Limp = .3f, Curl = .12f,
                Claw = .75f, Spread = 9
            },
        },
    };

    /// <summary>Something in it is broken: falls onto one leg and hauls the other after.</summary>
    public static readonly Gait Lurch = new("Lurch")
    {
        Speed = .95f, Cycle = 1.36f, Ground = .62f, Lift = .09f, HeelStrike = 4, PushOff = 24, Lame = .9f, Halting = .45f,
        Bounce = .03f, Sway = .08f, HipSwing = 15, HipDrop = 9, ChestSwing = 20, Nod = 5, ArmSwing = 16, ElbowSwing = 8,
        Life = new() { Depth = 0, Shiver = .5f, Twitch = 12, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(.02f, -.09f, 0), HipsTurn = new(8, 8, 3), Waist = new(14, -4, 7), Chest = new(16, 6, 6), Neck = new(12, 6, 14), Head = new(6, 10, 22),
            HeadSteady = .15f, Jaw = 18,
            LeftLeg = new() { FootOut = 6, Foot = new(.01f, 0, .02f) }, RightLeg = new() { FootOut = 34, Foot = new(.05f, 0, -.05f), Knee = -8 },
            LeftArm = new() { Out = 12, Forward = 24, Elbow = 24, Wrist = 34, Palm = 30, Limp = .85f, Curl = .2f, Claw = .4f, ShoulderUp = -6 },
            RightArm = new()
            {
                Out = 14, Forward = -6, Elbow = 58, Wrist = 78, Palm = 70, Limp = .5f, Curl = .3f, Claw = .5f, ShoulderUp = 15, ShoulderForward = -8
            },
        },
    };

    /// <summary>On hands and feet, the belly near the ground, the face straight ahead.</summary>
    public static readonly Gait Crawl = new("Crawl")
    {
        Speed = 1.9f, Cycle = .74f, Ground = .52f, Lift = .1f, HeelStrike = -20, PushOff = 30, Halting = .5f, OnHands = true,
        Bounce = .02f, Sway = .05f, HipSwing = 18, HipDrop = 9, ChestSwing = 22, Nod = 3,
        Life = new() { Depth = 0, Twitch = 7, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.52f, -.3f), HipsTurn = new(80, 0, 0), Waist = new(6, 0, 0), Chest = new(8, 0, 0), Neck = new(-4, 0, 0),
            Head = new(4, 0, 6), HeadSteady = .95f,
            Legs = new() { FootOut = 26, Foot = new(.16f, 0, -.26f), Knee = 42, Heel = 24 },
            Arms = new()
            {
                Out = 66, Forward = 70, Elbow = 70, Planted = 1, Hand = new(.17f, 0, .44f), ShoulderUp = 20, ShoulderForward = 10, Spread = 14, Claw = .35f
            },
        },
    };

    /// <summary>The prey is near: all fours at a run.</summary>
    public static readonly Gait Scuttle = Crawl with
    {
        Name = "Scuttle", Speed = 4.6f, Cycle = .44f, Ground = .42f, Lift = .13f, Halting = 0, Bounce = -.05f, Nod = 6, HipSwing = 22,
        Life = new() { Depth = 0, Shiver = 1.2f },
    };

    /// <summary>Runs as if the arms had to be there before the rest.</summary>
    public static readonly Gait Frenzy = new("Frenzy")
    {
        Speed = 5.6f, Cycle = .56f, Ground = .27f, Lift = .34f, HeelStrike = -6, PushOff = 60,
        Bounce = -.06f, Sway = .03f, HipSwing = 16, HipDrop = 8, ChestSwing = 26, Nod = 6, ArmSwing = 58, ElbowSwing = -46,
        Life = new() { Depth = 0, Shiver = 2.2f },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.1f, 0), HipsTurn = new(20, 0, 0), Waist = new(16, 0, 0), Chest = new(8, 0, 0), Neck = new(-4, 0, 0), Head = new(-6, 0, 7),
            HeadSteady = .75f, Jaw = 34,
            Legs = new() { FootOut = 8, Foot = new(.01f, 0, -.12f) },
            Arms = new()
            {
                Out = 26, Forward = 96, Elbow = 62, Palm = 74, Wrist = -18, ShoulderUp = 14, ShoulderForward = 16, Curl = .04f, Claw = .6f, Spread = 13
            },
        },
    };

    /// <summary>With a light in each hand, and none of them may go out.</summary>
    public static readonly Gait Bearer = new("Bearer")
    {
        Speed = .8f, Cycle = 1.5f, Ground = .62f, Lift = .14f, HeelStrike = -14, PushOff = 30, Halting = .5f,
        Bounce = .03f, Sway = .07f, HipSwing = 10, HipDrop = 6, ChestSwing = 4, Nod = 0, ArmSwing = 0, ElbowSwing = 0, Life = new() { Depth = 0, Shiver = .2f },
        Posture = Pose.Standing with { Chest = new(-4, 0, 0), Neck = new(4, 0, 0), HeadSteady = 1, Legs = new() { FootOut = 10 }, Arms = Lit },
    };

    /// <summary>A fire that has got air: he leaps from one foot to the other, and leans back from his own flames.</summary>
    public static readonly Gait Wildfire = Bearer with
    {
        Name = "Wildfire", Speed = 5.6f, Cycle = .62f, Ground = .27f, Lift = .42f, PushOff = 60, Halting = 0, Bounce = -.12f, Sway = .12f, HipSwing = 18,
        HipDrop = 10, ChestSwing = 16, ArmSwing = 10, Life = new() { Depth = 0, Shiver = 1.4f },
        Posture = Bearer.Posture with
        {
            HipsTurn = new(12, 0, 0), Waist = new(-8, 0, 0), Head = new(4, 0, 0), Jaw = 34, Arms = Lit with { Out = 98, Elbow = 74 }
        },
    };

    /// <summary>An arm that goes aside, and then straight up.</summary>
    internal static Arm Lit => new() { Out = 84, Forward = 8, Elbow = 88, Twist = -84, Curl = .6f };

    /// <summary>Too heavy to hurry; the ground feels each step.</summary>
    public static readonly Gait Trudge = new("Trudge")
    {
        Speed = 1.05f, Cycle = 1.26f, Ground = .64f, Lift = .1f, HeelStrike = 8, PushOff = 24, Halting = .4f,
        Bounce = .05f, Sway = .09f, HipSwing = 10, HipDrop = 6, ChestSwing = 20, Nod = 4, ArmSwing = 20, ElbowSwing = 10,
        Life = new() { Depth = 1.5f, Breaths = 40 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.12f, 0), HipsTurn = new(10, 0, 0), Waist = new(12, 0, 0), Chest = new(20, 0, 0), Neck = new(16, 0, 0),
            Head = new(-2, 0, 0), HeadSteady = .7f,
            Legs = new() { FootOut = 20, Foot = new(.1f, 0, -.02f), Knee = 8 },
            Arms = new() { Out = 26, Forward = 8, Elbow = 34, Palm = 55, Twist = 24, ShoulderForward = 16, Limp = .4f, Curl = .55f },
        },
    };

    /// <summary>With something before him that is as tall as he: first one corner of it comes, then the other.</summary>
    public static readonly Gait Haul = Trudge with
    {
        Name = "Haul", ArmSwing = 0, ElbowSwing = 0, Sway = .12f, ChestSwing = 38, HipSwing = 6, HipDrop = 7, Nod = 0,
        Posture = Trudge.Posture with
        {
            Hips = new(0, -.05f, -.04f), HipsTurn = new(2, 0, 0), Waist = new(2, 0, 0), Chest = new(-2, 0, 0), Neck = default, Head = default,
            HeadSteady = 0, Legs = new() { FootOut = 24, Foot = new(.07f, 0, -.02f), Knee = 14 }, Arms = Embracing
        },
    };

    /// <summary>Both hands on the edges of what he carries.</summary>
    internal static Arm Embracing => new() { Out = 38, Forward = 8, Elbow = 80, ShoulderForward = 6 };

    /// <summary>Comes without seeming to walk.</summary>
    public static readonly Gait Glide = new("Glide")
    {
        Speed = 1.35f, Cycle = .5f, Ground = .56f, Lift = .025f, HeelStrike = -30, PushOff = 12, Bounce = 0, Sway = .004f, HipSwing = 3, HipDrop = 1,
        ChestSwing = 3, Nod = 0, ArmSwing = 0, ElbowSwing = 0,
        Life = new() { Depth = 0 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.015f, 0), HipsTurn = new(-3, 0, 0), Waist = new(-4, 0, 0), Chest = new(6, 0, 0), Neck = new(14, 0, 5), Head = new(14, 0, 16),
            Legs = new() { FootOut = -4, Heel = 22, Foot = new(-.03f, 0, 0) },
            Arms = new() { Out = 3, Forward = -2, Elbow = 5, Palm = 25, Wrist = 10, Curl = .06f, ShoulderUp = -5 },
        },
    };

    /// <summary>The belly up, the head hanging down between the arms.</summary>
    public static readonly Gait Bridge = new("Bridge")
    {
        Speed = 1.7f, Cycle = .6f, Ground = .54f, Lift = .1f, HeelStrike = 0, PushOff = 0, OnHands = true, Halting = .35f,
        Bounce = .02f, Sway = .04f, HipSwing = 10, HipDrop = 8, ChestSwing = 12, Nod = 3,
        Life = new() { Depth = 0, Twitch = 14, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.36f, -.2f), HipsTurn = new(-84, 180, 0), Waist = new(-30, 0, 0), Chest = new(-22, 0, 0), Neck = new(-34, 0, 0),
            Head = new(-30, 0, 10), Jaw = 30,
            Legs = new() { FootOut = 172, Foot = new(-.34f, 0, -.55f), Knee = 14 },
            Arms = new() { Out = 150, Forward = 10, Elbow = 20, Planted = 1, Hand = new(-.5f, 0, .36f), Spread = 14 },
        },
    };

    /// <summary>Turns a head that hangs between two knees until it looks straight ahead, upside down, and leans aside by so much.</summary>
    internal static Vector3 Hanging(float aside = 0) => new(Hung, 0, 180 - aside);
    const float Hung = 112;

    /// <summary>He leaves, bent double until he sees through his own legs whom he comes to. They are set like those of a pair of compasses.</summary>
    public static readonly Gait Retreat = new("Retreat")
    {
        Speed = .95f, Cycle = 1.7f, Ground = .62f, Lift = .07f, HeelStrike = 10, PushOff = 12, Halting = .7f,
        Bounce = .02f, Sway = .07f, HipSwing = 24, HipDrop = 9, ChestSwing = 3, Nod = 0, ArmSwing = 10, ElbowSwing = 8,
        Life = new() { Depth = 0 },
        Posture = Pose.Standing with
        {
            HipsTurn = new(-44, 0, 0), Waist = new(-92, 0, 0), Chest = new(-24, 0, 0), Neck = new(-Hung, 0, 0), Head = Hanging(),
            HeadSteady = 1, Legs = new() { FootOut = 12, Foot = new(.17f, 0, 0) }, Arms = new() { Out = 6, Forward = 182, Elbow = 10, Curl = .15f, Spread = 8 },
        },
    };

    /// <summary>He runs for his life, bent double and the wrong way: whole legs fly, and his hands are there before him.</summary>
    public static readonly Gait Flight = Retreat with
    {
        Name = "Flight", Speed = 5.3f, Cycle = .7f, Ground = .32f, Lift = .2f, HeelStrike = 0, PushOff = 40, Halting = 0, Bounce = -.05f, Sway = .05f,
        HipSwing = 30, HipDrop = 12, ArmSwing = 22, ElbowSwing = -20, Life = new() { Depth = 0, Shiver = 1 },
        Posture = Retreat.Posture with
        {
            Hips = new(0, -.05f, 0), Jaw = 30, Legs = new() { FootOut = 10, Foot = new(.13f, 0, -.04f) },
            Arms = new() { Out = 4, Forward = 226, Elbow = 14, Curl = .05f, Claw = .6f, Spread = 14, ShoulderUp = 12 },
        },
    };

    /// <summary>Like a heron that has seen a fish: the neck is there long before the feet, the hands are folded away.</summary>
    public static readonly Gait Crane = Frenzy with
    {
        Name = "Crane", Speed = 5.25f,
        Ground = .25f, Lift = .42f, HeelStrike = -34, PushOff = 46, Bounce = -.03f, Sway = .015f, HipSwing = 6, HipDrop = 3, ChestSwing = 9,
        Nod = 8, ArmSwing = 6, ElbowSwing = 12, Posture = Pose.Standing with
        {
            Hips = new(0, -.09f, -.06f), HipsTurn = new(20, 0, 0), Waist = new(14, 0, 0), Chest = new(10, 0, 0), Neck = new(22, 0, 0), Head = new(-4, 0, 10),
            HeadSteady = .9f, Jaw = 30,
            Legs = new() { FootOut = 5, Foot = new(-.03f, 0, -.1f) },
            Arms = new() { Out = 20, Forward = 10, Elbow = 138, Wrist = 70, Palm = 40, ShoulderUp = 22, ShoulderForward = 6, Claw = .5f, Spread = 10 },
        },
    };

    /// <summary>For those whose feet nobody sees: the gown comes, and she in it.</summary>
    public static readonly Gait Drift = new("Drift")
    {
        Speed = 1.1f, Cycle = 2.6f, Floating = 1, Lift = 0, HeelStrike = 0, PushOff = 0, Bounce = .012f, Sway = .03f, HipSwing = 5, HipDrop = 1.5f,
        ChestSwing = 5, Nod = 0, ArmSwing = 3, ElbowSwing = 2,
        Life = new() { Depth = 0 },
        Posture = Pose.Standing with
        {
            HipsTurn = new(-2, 0, 0), Waist = new(-3, 0, 0), Chest = new(4, 0, 0), Neck = new(5, 0, 0), Head = new(2, 0, 4), HeadSteady = .9f,
            Legs = new() { Foot = new(-.02f, 0, 0) }, Arms = new() { Out = 24, Forward = 6, Elbow = 36, Palm = 40, Wrist = -14, Curl = .14f },
        },
    };

    /// <summary>She is in a hurry, and leans into it with open arms.</summary>
    public static readonly Gait Swoop = Drift with
    {
        Name = "Swoop", Speed = 5.4f, Cycle = .9f, Bounce = .03f, HipSwing = 9, ChestSwing = 12, Life = new() { Depth = 0, Shiver = 1 },
        Posture = Drift.Posture with
        {
            HipsTurn = new(16, 0, 0), Waist = new(8, 0, 0), Neck = new(-6, 0, 0), Head = new(-30, 0, 8),
            Arms = new() { Out = 62, Forward = 42, Elbow = 26, Palm = -20, Wrist = -24, Curl = .05f, Spread = 12, ShoulderForward = 14 },
        },
    };

    /// <summary>Under a hat, and nobody sees her face.</summary>
    public static readonly Gait Promenade = Drift with { Name = "Promenade", Posture = Drift.Posture with { Neck = new(16, 0, 0), Head = new(44, 0, 4) } };

    /// <summary>In procession, with hanging sleeves; they all sway to the same tune.</summary>
    public static readonly Gait Vespers = Drift with
    {
        Name = "Vespers", Sway = .06f, HipSwing = 2, Touch = static (pose, share) => Sways(pose, share, 7),
        Posture = Drift.Posture with
        {
            Neck = new(8, 0, 0), Head = new(8, 0, 0), Arms = new() { Out = 5, Forward = 8, Elbow = 14, Palm = 0, Curl = .08f }
        },
    };

    static Pose Sways(Pose pose, float share, float far)
    {
        Vector3 sway = new(0, 0, far * MathF.Sin(share * MathF.Tau));
        return pose with { Waist = pose.Waist + sway, Chest = pose.Chest + sway, Neck = pose.Neck - sway };
    }

    /// <summary>The hymn has found whom it is for: the sleeves open, and they swing like a censer.</summary>
    public static readonly Gait Procession = Drift with
    {
        Name = "Procession", Speed = 5.35f, Cycle = 1.3f, Sway = .1f, Touch = static (pose, share) => Sways(pose, share, 13),
        Posture = Drift.Posture with
        {
            HipsTurn = new(7, 0, 0), Waist = new(2, 0, 0), Neck = new(-4, 0, 0), Head = new(-6, 0, 0),
            Arms = new() { Out = 54, Forward = 26, Elbow = 14, Palm = -40, Wrist = -16, Curl = .05f, Spread = 10 },
        },
    };

    /// <summary>Has only just learned it, and the head is too heavy.</summary>
    public static readonly Gait Toddle = new("Toddle")
    {
        Touch = Peeps,
        Speed = .85f, Cycle = .76f, Ground = .6f, Lift = .12f, HeelStrike = -6, PushOff = 12,
        Bounce = .02f, Sway = .07f, HipSwing = 15, HipDrop = -8, ChestSwing = 8, Nod = 4, ArmSwing = 8, ElbowSwing = 18,
        Life = new() { Depth = 0, Shiver = .6f },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.04f, 0), HipsTurn = new(6, 0, 0), Waist = new(-8, 0, 0), Neck = new(4, 0, 0), Head = new(4, 0, 10), HeadSteady = .3f,
            Legs = new() { FootOut = 18, Foot = new(.08f, 0, 0), Knee = 8 },
            Arms = Shut,
        },
    };

    /// <summary>Both hands before the face, and beside it.</summary>
    internal static Arm Shut => new() { Out = 14, Forward = 76, Elbow = 92, Twist = 18, Palm = 95, Spread = 12 };
    internal static Arm Open => new() { Out = 78, Forward = 58, Elbow = 72, Spread = 20 };

    /// <summary>Looks out between two steps whether somebody is there.</summary>
    static Pose Peeps(Pose pose, float share)
    {
        float open = Maths.SmoothStep(.5f - 1.6f * MathF.Cos(share * MathF.Tau));
        return pose with { LeftArm = Opened(pose.LeftArm, open), RightArm = Opened(pose.RightArm, open) };
    }

    static Arm Opened(in Arm arm, float open) => arm with
    {
        Out = arm.Out + 74 * open, Forward = arm.Forward - 26 * open, Elbow = arm.Elbow - 12 * open, Twist = arm.Twist - 18 * open, Palm = arm.Palm - 95 * open
    };

    /// <summary>Wants to be picked up, and falls forward faster than its feet come after.</summary>
    public static readonly Gait Tumble = Toddle with
    {
        Name = "Tumble", Touch = null, Speed = 4.4f, Cycle = .42f, Ground = .36f, Lift = .2f, PushOff = 40, Bounce = -.05f, HipSwing = 20,
        ChestSwing = 16, ArmSwing = 14, Life = new() { Depth = 0, Shiver = 2 },
        Posture = Toddle.Posture with
        {
            HipsTurn = new(24, 0, 0), Waist = new(6, 0, 0), Head = new(-6, 0, 8), HeadSteady = .7f, Jaw = 26,
            Arms = new() { Out = 16, Forward = 116, Elbow = 24, Palm = 20, Wrist = -20, Curl = .05f, Spread = 16, ShoulderForward = 16 },
        },
    };

    /// <summary>Both feet at once and the face up, from one leap into the next.</summary>
    public static readonly Gait Bound = Tumble with
    {
        Name = "Bound", Speed = 5, Together = true, Cycle = .58f, Ground = .38f, Lift = .24f, PushOff = 50, Bounce = -.2f,
        HipSwing = 0, HipDrop = 0, ChestSwing = 0, Nod = -9,
        Posture = Tumble.Posture with { HipsTurn = new(18, 0, 0), Head = new(-16, 0, 8), HeadSteady = .9f },
    };

    /// <summary>Hangs on strings that nobody holds.</summary>
    public static readonly Gait Dangle = new("Dangle")
    {
        Speed = 1, Cycle = 1.1f, Ground = .46f, Lift = .3f, HeelStrike = -52, PushOff = 60, Halting = .55f,
        Bounce = -.06f, Sway = .05f, HipSwing = 16, HipDrop = 10, ChestSwing = 24, Nod = 7, ArmSwing = 30, ElbowSwing = 44,
        Life = new() { Depth = 0, Twitch = 14, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.03f, 0), HipsTurn = new(-4, 0, 0), Waist = new(4, 0, 0), Chest = new(12, 0, 0), Neck = new(26, 0, 8), Head = new(20, 0, 18),
            Legs = new() { FootOut = 12, Foot = new(.02f, 0, 0), Heel = 16 },
            Arms = new() { Out = 46, Forward = 24, Elbow = 62, Twist = -20, Wrist = 72, Palm = 60, ShoulderUp = 22, Curl = .15f },
        },
    };

    /// <summary>On parade, for nobody.</summary>
    public static readonly Gait March = new("March")
    {
        Speed = 1.25f, Cycle = 1.16f, Ground = .56f, Lift = .16f, HeelStrike = -24, PushOff = 20, Halting = .65f,
        Bounce = .03f, Sway = .015f, HipSwing = 3, HipDrop = 2, ChestSwing = 4, Nod = 0, ArmSwing = 44, ElbowSwing = 0,
        Life = new() { Depth = 0, Twitch = 10, Twitches = 1 },
        Posture = Pose.Standing with
        {
            HipsTurn = new(-4, 0, 0), Chest = new(-6, 0, 0), Neck = new(-2, 0, 0), Head = new(-4, 0, 0), HeadSteady = .9f,
            Arms = new() { Out = 4, Elbow = 4, Curl = 1, ShoulderUp = 6, ShoulderForward = -8 },
        },
        // a straight leg is thrown high before it comes down
        Touch = (pose, share) => pose with { LeftLeg = Throw(pose.LeftLeg, share), RightLeg = Throw(pose.RightLeg, share - .5f) },
    };

    static Leg Throw(Leg leg, float share)
    {
        float swing = (Maths.Repeat(share, 1) - .56f) / .44f;
        if (swing <= 0) return leg;

        float high = MathF.Sin(MathF.PI * swing * swing);
        return leg with { Foot = leg.Foot + new Vector3(0, .34f, .2f) * high, Heel = leg.Heel - 10 * high };
    }

    /// <summary>All of him rocks onto the foot that he sets down, and stands.</summary>
    public static readonly Gait Attend = new("Attend")
    {
        Speed = 1.25f, Cycle = 1.2f, Ground = .62f, Lift = .17f, HeelStrike = -6, PushOff = 8, Halting = .9f, Bounce = .05f, Sway = .08f,
        HipSwing = 9, HipDrop = 0, ChestSwing = 0, Nod = 0, ArmSwing = 3, ElbowSwing = 0, Touch = static (pose, share) => Rocks(pose, share, 7),
        Posture = Pose.Standing with { Legs = new() { FootOut = 12, Foot = new(.05f, 0, 0) }, Arms = Offered },
    };

    internal static Pose Rocks(Pose pose, float share, float far) =>
        pose with { HipsTurn = pose.HipsTurn with { Z = far * MathF.Cos((share - .28f) * MathF.Tau) } };

    /// <summary>They hang from its corners.</summary>
    internal static Arm Offered => new() { Out = 5, Forward = 10, Elbow = 16, Curl = .25f };

    /// <summary>Knees high, shoulders up, fingers counting: the joke of a thief, in earnest.</summary>
    public static readonly Gait Tiptoe = new("Tiptoe")
    {
        Speed = .72f, Cycle = 1.5f, Ground = .58f, Lift = .34f, HeelStrike = -44, PushOff = 40, Halting = .9f,
        Bounce = .05f, Sway = .05f, HipSwing = 8, HipDrop = 4, ChestSwing = 16, Nod = 5, ArmSwing = 12, ElbowSwing = 26,
        Life = new() { Depth = 0, Twitch = 6, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.08f, 0), HipsTurn = new(10, 0, 0), Waist = new(16, 0, 0), Chest = new(20, 0, 0), Neck = new(8, 0, 0),
            Head = new(0, 0, 12), HeadSteady = 1,
            Legs = new() { FootOut = 14, Heel = 34, Foot = new(-.03f, 0, 0), Knee = 10 },
            Arms = new()
            {
                Out = 24, Forward = 34, Elbow = 112, Wrist = 66, Palm = 40, ShoulderUp = 24, ShoulderForward = 10, Claw = .4f, Curl = .1f, Spread = 8
            },
        },
    };

    /// <summary>Pulls itself along on its elbows; the legs only follow.</summary>
    public static readonly Gait Drag = new("Drag")
    {
        Speed = .62f, Cycle = 1.25f, Ground = .6f, Lift = .07f, Halting = .75f, OnHands = true,
        Bounce = 0, Sway = .05f, HipSwing = 12, HipDrop = 7, ChestSwing = 26, Nod = 4,
        Life = new() { Depth = 0, Shiver = .5f, Twitch = 8, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.85f, -.5f), HipsTurn = new(84, 0, 0), Waist = new(-14, 0, 0), Chest = new(-12, 0, 0), Neck = new(-18, 0, 0), Head = new(-10, 0, 14),
            HeadSteady = .5f, Jaw = 16,
            LeftLeg = new() { Free = 1, Spread = 5, Raise = 3, Bend = 6, Point = 60 },
            RightLeg = new() { Free = 1, Spread = 14, Raise = 2, Bend = 14, Point = 60, Knee = 50 },
            Arms = new() { Out = 70, Forward = 70, Elbow = 80, Planted = 1, Hand = new(.1f, 0, .34f), ShoulderUp = 18, Claw = .6f, Spread = 8 },
        },
    };

    /// <summary>Leaps like a frog, and waits.</summary>
    public static readonly Gait Leap = new("Leap")
    {
        Speed = 2.3f, Cycle = .86f, Ground = .42f, Lift = .24f, HeelStrike = -20, PushOff = 50, Together = true, OnHands = true, Halting = 0,
        Bounce = -.3f, Sway = 0, HipSwing = 0, HipDrop = 0, ChestSwing = 0, Nod = -14,
        Life = new() { Depth = 0, Twitch = 8, Twitches = 1 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.62f, -.22f), HipsTurn = new(56, 0, 0), Waist = new(8, 0, 0), Chest = new(6, 0, 0), HeadSteady = 1, Head = new(2, 0, 6),
            Legs = new() { FootOut = 34, Foot = new(.2f, 0, -.2f), Knee = 44 },
            Arms = new() { Out = 40, Forward = 70, Elbow = 50, Planted = 1, Hand = new(.02f, 0, .24f), ShoulderUp = 14, Spread = 16 },
        },
    };

    /// <summary>Comes sideways and looks at you over its shoulder.</summary>
    public static readonly Gait Sidle = new("Sidle")
    {
        Speed = 1.1f, Cycle = .7f, Ground = .56f, Lift = .09f, HeelStrike = 0, PushOff = 20, Halting = .5f,
        Bounce = .03f, Sway = 0, HipSwing = 0, HipDrop = 5, ChestSwing = 0, Nod = 3, ArmSwing = 8, ElbowSwing = 12,
        Life = new() { Depth = 0, Twitch = 8, Twitches = 1 },
        Posture = (Pose.Standing with
        {
            Hips = new(0, -.2f, 0), HipsTurn = new(14, 0, 0), Waist = new(16, 0, 0), Chest = new(12, 0, 0), Head = new(0, 0, 14), HeadSteady = .95f,
            Legs = new() { FootOut = 14, Foot = new(.12f, 0, 0), Knee = 14 },
            Arms = new() { Out = 44, Forward = 20, Elbow = 64, Wrist = 40, Palm = 40, Claw = .6f, Curl = .1f, ShoulderUp = 14, Limp = .3f },
        }).After(new(default, 68)),
    };
}

public static partial class Clips
{
    public static readonly Clip Stalk = Prowls.Stalk, Lurch = Prowls.Lurch, Crawl = Prowls.Crawl, Scuttle = Prowls.Scuttle,
        Frenzy = Prowls.Frenzy, Trudge = Prowls.Trudge, Glide = Prowls.Glide, Bridge = Prowls.Bridge,
        Drift = Prowls.Drift, Swoop = Prowls.Swoop, Toddle = Prowls.Toddle, Tumble = Prowls.Tumble, Dangle = Prowls.Dangle, March = Prowls.March,
        Tiptoe = Prowls.Tiptoe, Drag = Prowls.Drag, Leap = Prowls.Leap, Sidle = Prowls.Sidle;
}
