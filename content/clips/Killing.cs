namespace HollowHunt;

// What a victim sees last. The head keeps to the eyes that it has caught, whatever the body does: it is still, it screams,
// it cocks itself to see better, and comes again, each in a rhythm of its own.
public static partial class Clips
{
    /// <param name="begins">Where it is before it comes into the picture, if it isn't there from the first.</param>
    /// <param name="after">What becomes of it slowly when it has come again, and nothing else is seen.</param>
    /// <param name="at">Seconds after the scream at which it does that all at once instead.</param>
    static Ending Last(string name, Pose still, Pose screams, float cocks, float shiver = 2, Pose? begins = null, Pose? after = null,
        float at = 0) => rhythm =>
    {
        const float scream = Rhythm.Hush, turns = .08f;
        var closed = screams with { Jaw = screams.Jaw * .4f };
        float cocked = scream + rhythm.Cocks, side = 1;
        List<Key> keys = [new(0, begins ?? still), new(scream - .04f, still), new(scream + .06f, screams), new(cocked, screams),
            new(cocked += turns, Cocked(closed, cocks))];
        // whoever comes while it screams keeps still; else each step is a look from the other side
        foreach (float comes in rhythm.Comes.Select(moment => scream + moment).Where(moment => moment > cocked && (at == 0 || moment < scream + at - turns)))
        {
            keys.Add(new(comes, Cocked(closed, cocks * side * 1.15f)));
            side *= -.5f;
            keys.Add(new(cocked = comes + turns, Cocked(closed, cocks * side)));
        }
        if (at > 0) keys.AddRange([new(scream + at, keys[^1].Pose), new(scream + at + .14f, after.Value), new(Rhythm.Length, after.Value)]);
        else keys.AddRange([new(cocked + .15f, Cocked(closed, cocks * side * .6f)), new(MathF.Max(cocked + .6f, 2), after ?? Cocked(closed, cocks * .4f))]);
        return new Movement(name, Rhythm.Length) { Loose = .15f, Life = new() { Depth = 0, Shiver = shiver }, Keys = [.. keys] };
    };

    static Pose Cocked(Pose pose, float degrees) => pose with { Head = pose.Head with { Z = degrees } };

    /// <summary>Bent down to somebody, the head straight ahead.</summary>
    static Pose Over(Pose posture, float bend, Arm arms) => posture with
    {
        HipsTurn = new(bend * .3f, 0, 0), Waist = new(bend * .4f, 0, 0), Chest = new(bend * .3f, 0, 0), Neck = new(8, 0, 0), Head = default, HeadSteady = 1,
        Jaw = 2, Arms = arms
    };

    static Arm Aside => new() { Out = 30, Forward = 30, Elbow = 60, Curl = .2f };

    /// <summary>Holds a light to either side of somebody's face, and burns down over him.</summary>
    public static readonly Ending Cradle = Last("Cradle", Over(Prowls.Bearer.Posture, 4, Prowls.Lit),
        Over(Prowls.Bearer.Posture, 12, Prowls.Lit with { Out = 66 }) with { Jaw = 62 }, 22,
        after: Over(Prowls.Bearer.Posture, 20, Prowls.Lit with { Out = 64, Forward = 62 }) with { Head = new(6, 0, 24), Jaw = 96 }, at: .92f);

    /// <summary>Shelters somebody as one shelters a flame, with both hands.</summary>
    public static readonly Ending Shelter = Last("Shelter", Over(Prowls.Bearer.Posture, 4, Prowls.Lit),
        Over(Prowls.Bearer.Posture, 14, Prowls.Lit) with { Jaw = 40 }, -18,
        after: Over(Prowls.Bearer.Posture, 18, new() { Out = 12, Forward = 86, Elbow = 88, Twist = 8, Curl = .2f }) with { Jaw = 62 }, at: .72f);

    /// <summary>Opens his mouth as far as it runs.</summary>
    public static readonly Ending Gape = Last("Gape", Over(Prowls.Bearer.Posture, 14, Prowls.Lit),
        Over(Prowls.Bearer.Posture, 24, Prowls.Lit) with { Jaw = 40 }, 16,
        after: Over(Prowls.Bearer.Posture, 26, Prowls.Lit) with { Jaw = 98 }, at: .8f);

    /// <summary>Holds somebody's head to the dish.</summary>
    public static readonly Ending LayDown = Waits(0, (0, Prowls.Offered), (.5f, Prowls.Offered), (.75f, Beckoning(-24, 118)), (1.3f, Beckoning(-24, 118)),
        (1.42f, Beckoning(-34, 124)));

    /// <summary>A glove is before somebody's eyes, and then it isn't. He has had his guess.</summary>
    public static readonly Ending GuessWho = Waits(4, (0, Beckoning(-38, 126)), (.3f, Beckoning(-38, 126)), (.42f, Beckoning(40, 104)),
        (1.1f, Beckoning(40, 104)), (1.2f, Beckoning(-34, 124)));

    /// <summary>Asks somebody nearer, and takes him by the head when he doesn't come.</summary>
    public static readonly Ending ClearAway = Waits(6, (0, Prowls.Offered), (.24f, Prowls.Offered), (.42f, Beckoning(44, 104)), (1, Beckoning(40, 104)),
        (1.16f, Beckoning(-24, 118)), (1.6f, Beckoning(-30, 120)));

    /// <summary>He stands like a table, and only the arm that carries nothing moves.</summary>
    static Ending Waits(float bend, params (float At, Arm Free)[] arms) => _ => new Movement("Wait On Him", Rhythm.Length)
    {
        Loose = .1f, Life = new() { Depth = 0, Shiver = .3f },
        Keys = [.. arms.Select(key => new Key(key.At, Prowls.Attend.Posture with { Waist = new(bend, 0, 0), RightArm = key.Free }))],
    };

    static Arm Beckoning(float apart, float high) => new() { Out = apart, Forward = high, Elbow = 24, Palm = 10, Curl = .1f, Claw = .3f, Spread = 14 };

    /// <summary>Sets it down before somebody, as one who has been told to deliver it.</summary>
    public static readonly Ending Deliver = Last("Deliver", Delivered(-4, 0), Delivered(5, 0), 0, .5f, Delivered(-10, 0), Delivered(9, -7));

    /// <summary>The sleeves open, and shut behind whoever has come.</summary>
    public static readonly Ending Amen = Last("Amen", Over(Prowls.Vespers.Posture, 12, Prowls.Vespers.Posture.LeftArm),
        Over(Prowls.Procession.Posture, 20, new() { Out = 72, Forward = 40, Elbow = 20, Spread = 16 }) with { Jaw = 30 }, -14, .6f,
        after: Over(Prowls.Procession.Posture, 24, new() { Out = 22, Forward = 92, Elbow = 52, Spread = 14, Claw = .4f }), at: .78f);

    /// <summary>Has been picked up at last.</summary>
    public static readonly Ending Hug = Last("Hug", Over(Prowls.Toddle.Posture, 4, new() { Out = 50, Forward = 60, Elbow = 30, Spread = 12 }),
        Over(Prowls.Toddle.Posture, 10, new() { Out = 44, Forward = 90, Elbow = 20, Spread = 18 }) with { Jaw = 44 }, -32, 3,
        after: Over(Prowls.Toddle.Posture, 16, new() { Out = 26, Forward = 96, Elbow = 44, Spread = 14, Claw = .4f }) with { Jaw = 60 }, at: .92f);

    /// <summary>Folded hands, and far too much neck.</summary>
    public static readonly Ending Inspect = Last("Inspect", Over(Prowls.Tiptoe.Posture, 30, Prowls.Crane.Posture.LeftArm with { Out = 30 }),
        Over(Prowls.Tiptoe.Posture, 40, Prowls.Crane.Posture.LeftArm with { Out = 34 }) with { Neck = new(26, 0, 0), Jaw = 50 }, 40, .6f);

    /// <summary>Cocks what one takes for his head.</summary>
    public static readonly Ending Grins = static rhythm => new Movement("Grins", Rhythm.Length)
    {
        Loose = .15f, Life = new() { Depth = 0, Shiver = 1.4f },
        Keys = [new(0, Grinning(0)), new(Rhythm.Hush + rhythm.Cocks - .1f, Grinning(0)), new(Rhythm.Hush + rhythm.Cocks, Grinning(20)), new(1.3f,
            Grinning(24)),
            new(1.4f, Grinning(-18)), new(Rhythm.Length, Grinning(-22))],
    };

    static Pose Grinning(float aside) => Compassed(.1f) with { HipsTurn = new(-44, 0, aside) };

    /// <summary>Draws himself up, and it is his back that one sees below his face.</summary>
    public static readonly Ending Straighten = Last("Straighten", Unbent(.45f), Unbent(1) with { Jaw = 40 }, 14, .6f, Unbent(0),
        Unbent(1) with { Jaw = 56, Arms = new() { Out = 18, Forward = 226, Elbow = 8, Spread = 20, Claw = .4f } }, .95f);

    static Pose Unbent(float upright)
    {
        var bent = Compassed(-.06f + .2f * upright);
        float left = 1 - upright;
        return bent with
        {
            HipsTurn = bent.HipsTurn * left, Waist = bent.Waist * left, Chest = bent.Chest * left, Neck = bent.Neck * left, Head = bent.Head * left,
            Arms = new() { Out = 6 + 30 * upright, Forward = 182 - 110 * upright, Elbow = 10 + 30 * upright, Spread = 8 + 8 * upright }
        };
    }

    static Ending Backwards(string name, Pose still, Pose screams, float aside) => rhythm =>
    {
        const float scream = Rhythm.Hush;
        float cocked = scream + rhythm.Cocks;
        var cocks = screams with { Head = Prowls.Hanging(aside), Jaw = 6 };
        return new Movement(name, Rhythm.Length)
        {
            Loose = .15f, Life = new() { Depth = 0, Shiver = .6f },
            Keys = [new(0, still), new(scream - .16f, still), new(scream + .06f, screams with { Jaw = 46 }), new(cocked, screams with { Jaw = 40 }),
                new(cocked + .08f, cocks), new(2, cocks with { Head = Prowls.Hanging(aside * -.6f), Jaw = 30 })],
        };
    };

    /// <summary>Spreads the gown. What turns over is the world.</summary>
    public static readonly Ending Reverence = Last("Reverence", Over(Courtly, 10, Courtly.LeftArm), Over(Courtly, 22, Courtly.LeftArm with
    {
        Out = 60
    }) with { Jaw = 24 }, 0, .8f, after: Hatted with { HeadSteady = 0 }, at: .92f);

    // and where they catch somebody in another way

    /// <summary>The hands before the face. Then there he is.</summary>
    public static readonly Ending Peekaboo = Last("Peekaboo", Covered,
        Covered with { Jaw = 50, LeftArm = Prowls.Shut with { Out = 46 }, RightArm = Prowls.Open }, -12, 3,
        after: Covered with { LeftArm = Prowls.Open, RightArm = Prowls.Open, Jaw = 60 });

    static Pose Covered => Over(Prowls.Toddle.Posture, 4, Prowls.Shut);

    /// <summary>Has jumped onto somebody's back and looks round his head.</summary>
    public static readonly Ending Piggyback = Last("Piggyback", Over(Prowls.Toddle.Posture, 16, new() { Out = 20, Forward = 100, Elbow = 30, Curl = .5f }),
        Over(Prowls.Toddle.Posture, 20, new() { Out = 16, Forward = 106, Elbow = 40, Curl = .7f }) with { Jaw = 46 }, 48, 4);

    /// <summary>Holds it aslant, so that whoever is in there can see for himself.</summary>
    public static readonly Ending Slant = Last("Slant", Delivered(0, -8), Delivered(6, 8), 0, .6f, Delivered(-6, -8), Delivered(10, 14));

    /// <summary>Feels with both hands whom he has there.</summary>
    public static readonly Ending Feel = Last("Feel", Over(Prowls.Trudge.Posture, 34, Feeling with { Out = 46 }),
        Over(Prowls.Trudge.Posture, 40, Feeling with { Out = 40 }) with { Jaw = 40 }, -40, 1);

    static Arm Feeling => new() { Forward = 96, Elbow = 128, Palm = 30, Curl = .05f, Spread = 18, ShoulderUp = 10 };

    /// <summary>Leans it on somebody.</summary>
    public static readonly Ending LeanOn = Last("Lean On", Delivered(0, 14), Delivered(12, 6), 0, 1, Delivered(-6, 16), Delivered(16, -6));

    static Pose Delivered(float bend, float lean) => Prowls.Haul.Posture with
    {
        Waist = new(bend * .5f, 0, lean * .5f), Chest = new(bend * .5f, 0, lean * .5f)
    };

    /// <summary>Bowed heads, folded hands; then all of them look up.</summary>
    public static readonly Ending Grace = Last("Grace", Over(Prowls.Vespers.Posture, 16, Prowls.Vespers.Posture.LeftArm) with { Head = new(70, 0, 0) },
        Over(Prowls.Vespers.Posture, 16, Prowls.Vespers.Posture.LeftArm) with { Jaw = 30 }, 10, .3f);

    /// <summary>All of them have seen him.</summary>
    public static readonly Ending Breathe = Last("Breathe", Over(Prowls.Vespers.Posture, 4, Prowls.Vespers.Posture.LeftArm),
        Over(Prowls.Procession.Posture, 4, Prowls.Procession.Posture.LeftArm) with { Jaw = 34 }, 12, .3f);

    /// <summary>Turns his head once round, until he has it as everybody has it.</summary>
    public static readonly Ending Unscrew = Backwards("Unscrew", Compassed(.24f) with { Head = Prowls.Hanging(-150) }, Compassed(.24f), -30);

    /// <summary>She bowed first.</summary>
    public static readonly Ending Rise = Last("Rise", Hatted with { Head = new(48, 0, 6) },
        Over(Courtly, 26, Courtly.LeftArm with { Out = 70 }) with { Jaw = 30 }, 14, .8f, Hatted);

    /// <summary>A brim is all that is seen of her.</summary>
    static Pose Hatted => Over(Courtly, 26, Courtly.LeftArm) with { Neck = new(30, 0, 0), Head = new(56, 0, 0), HeadSteady = 0 };

    /// <summary>Both hands on somebody's shoulders, as if she fitted a dress.</summary>
    public static readonly Ending Fitting = Last("Fitting", Over(Courtly, 14, new() { Out = 30, Forward = 70, Elbow = 40, Spread = 10 }),
        Over(Courtly, 22, new() { Out = 18, Forward = 92, Elbow = 30, Spread = 14 }) with { Jaw = 26 }, -30, .5f);
}
