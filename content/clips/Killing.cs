namespace HollowHunt;

// What a victim sees last. The head keeps to the eyes that it has caught, whatever the body does: it is still, it screams,
// it cocks itself to see better, and comes again: see FaceToFace.
public static partial class Clips
{
    static Clip Last(string name, Pose still, Pose screams, float cocks, float shiver = 2) => new Movement(name, 3)
    {
        Loose = .15f, Life = new() { Depth = 0, Shiver = shiver },
        Keys =
        [
            new(0, still), new(.28f, still), new(.36f, screams), new(.5f, screams), new(.58f, Cocked(screams, cocks) with { Jaw = screams.Jaw * .4f }),
            new(.84f, Cocked(screams, cocks * 1.15f) with { Jaw = screams.Jaw * .3f }), new(.92f, Cocked(screams, cocks * -.25f)),
            new(1.5f, Cocked(screams, cocks * -.1f)), new(3, Cocked(screams, cocks * .4f) with { Jaw = screams.Jaw * .3f }),
        ],
    };

    static Pose Cocked(Pose pose, float degrees) => pose with { Head = pose.Head with { Z = degrees } };

    /// <summary>Bent down to somebody, the head straight ahead.</summary>
    static Pose Over(Pose posture, float bend, Arm arms) => posture with
    {
        HipsTurn = new(bend * .3f, 0, 0), Waist = new(bend * .4f, 0, 0), Chest = new(bend * .3f, 0, 0), Neck = new(8, 0, 0), Head = default, HeadSteady = 1,
        Jaw = 2, Arms = arms
    };

    static Arm Aside => new() { Out = 30, Forward = 30, Elbow = 60, Curl = .2f };

    /// <summary>Long fingers come round the head from both sides.</summary>
    public static readonly Clip Cradle = Last("Cradle", Over(Hunting, 44, Aside), Over(Hunting, 46, Seizing.LeftArm with { Out = 34 }) with { Jaw = 62 }, 26);

    /// <summary>The strap in both fists; he can't see, but he has heard.</summary>
    public static readonly Clip Listen = Last("Listen", Over(Prowls.Trudge.Posture, 30, Strapped with { Out = 50 }),
        Over(Prowls.Trudge.Posture, 36, Strapped with { Out = 56 }) with { Jaw = 50 }, 34);

    /// <summary>All of them lean against the cloth at once.</summary>
    public static readonly Clip Press = Last("Press", Over(Prowls.Trudge.Posture, 20, new() { Out = 50, Forward = 40, Elbow = 20 }),
        Over(Prowls.Trudge.Posture, 30, new() { Out = 74, Forward = 60, Elbow = 30, Claw = .8f, Spread = 14 }), 0, 2);

    /// <summary>Both arms rise, and three mouths have one note.</summary>
    public static readonly Clip Amen = Last("Amen", Over(Prowls.Vespers.Posture, 12, Prowls.Vespers.Posture.LeftArm with { Out = 20, Elbow = 90 }),
        Over(Prowls.Procession.Posture, 20, Prowls.Procession.Posture.LeftArm) with { Jaw = 30 }, -14, .6f);

    /// <summary>Has been picked up at last.</summary>
    public static readonly Clip Hug = Last("Hug", Over(Prowls.Toddle.Posture, 4, new() { Out = 50, Forward = 60, Elbow = 30, Spread = 12 }),
        Over(Prowls.Toddle.Posture, 10, new() { Out = 44, Forward = 90, Elbow = 20, Spread = 18 }) with { Jaw = 44 }, -32, 3);

    /// <summary>Folded hands, and far too much neck.</summary>
    public static readonly Clip Inspect = Last("Inspect", Over(Prowls.Tiptoe.Posture, 30, Prowls.Crane.Posture.LeftArm with { Out = 30 }),
        Over(Prowls.Tiptoe.Posture, 40, Prowls.Crane.Posture.LeftArm with { Out = 34 }) with { Neck = new(26, 0, 0), Jaw = 50 }, 40, .6f);

    /// <summary>Smiles, with his back to you.</summary>
    public static readonly Clip Smile = Last("Smile", Over(Prowls.Retreat.Posture, 0, Prowls.Flight.Posture.LeftArm),
        Over(Prowls.Retreat.Posture, 8, Prowls.Flight.Posture.LeftArm) with { Jaw = 16 }, -46, .5f);

    /// <summary>Spreads the gown. What turns over is the world.</summary>
    public static readonly Clip Reverence = Last("Reverence", Over(Courtly, 10, Courtly.LeftArm), Over(Courtly, 22, Courtly.LeftArm with
    {
        Out = 60
    }) with { Jaw = 24 }, 0, .8f);
}
