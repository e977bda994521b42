/*
 * Describes how people walk, run, sprint, crouch, back away, sidestep and turn, as Gait values
 * made of numbers and a Posture. Gaits holds walk, run and sprint typed as Gait, so that Curve and
 * Aslant in Clips can take such a gait and return a copy with a few values changed. Sidesteps and
 * turns come from helpers that take a side, 1 for right and -1 for left, and multiply it into what
 * must be mirrored. Static fields are set from top to bottom within a file, so a field must stand
 * below those of its own class that it reads.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

/// <summary>How people go.</summary>
public static class Gaits
{
    public static readonly Gait Walk = new("Walk")
    {
        Speed = 1.4f, Cycle = 1.04f, Ground = .58f, SetsOut = .7f, HipSwing = 6, ArmSwing = 21,
        Posture = Pose.Standing with
        {
            Hips = new(0, -.012f, 0), Legs = new() { FootOut = 7, Foot = new(-.01f, 0, -.07f) }, HipsTurn = new(2, 0, 0), Chest = new(2, 0, 0),
            HeadSteady = .5f, Arms = Loose with { Forward = -3 }
        },
    };

    public static readonly Gait Run = new("Run")
    {
        Speed = 4, Cycle = .68f, Ground = .31f, Lift = .26f, HeelStrike = 5, PushOff = 62,
        Bounce = -.045f, Sway = .01f, HipSwing = 9, HipDrop = 5, ChestSwing = 13, Nod = 2, ArmSwing = 42, ElbowSwing = 22,
        Posture = Running,
    };

    /// <summary>
    /// Only the hips' turn, waist, legs and arms differ from Running; the rest follows any change
    /// to that pose. Legs and Arms are new values, so they take over nothing from Running's own.
    /// </summary>
    public static readonly Gait Sprint = new("Sprint")
    {
        Speed = 6.6f, Cycle = .58f, Ground = .245f, Lift = .38f, HeelStrike = -6, PushOff = 70,
        Bounce = -.045f, Sway = .005f, HipSwing = 12, HipDrop = 5, ChestSwing = 17, Nod = 2, ArmSwing = 62, ElbowSwing = 20,
        Posture = Running with
        {
            HipsTurn = new(14, 0, 0), Waist = new(9, 0, 0), Legs = new() { FootOut = 2, Foot = new(-.04f, 0, -.12f) },
            Arms = new() { Out = 10, Forward = -8, Elbow = 82, Palm = 5, Curl = .15f, Twist = 12 },
        },
    };
}

/// <summary>All movements of the game. Lengths are metres on a man of 1.8 m, turns are degrees; every body plays them to its own measures.</summary>
public static partial class Clips
{
    public static readonly Clip Walk = Gaits.Walk, Run = Gaits.Run, Sprint = Gaits.Sprint;

    /// <summary>A gait on a curve, leaning into it.</summary>
    public static Clip Curve(Gait gait, float turning, float lean)
    {
        // Gives -1, 0 or 1, so the size of turning has no influence on the pose. At 0 the posture
        // stays as it was.
        int side = Math.Sign(turning);
        var posture = gait.Posture;
        // The offsets are added to the gait's own posture, which keeps a runner's forward lean.
        // With turning -60 and lean 10, the hips get +10 about z and the chest -4, which is .4 of
        // the lean the other way, while chest and head turn by -7 and -12 about y.
        return gait with
        {
            Name = gait.Name + " Curve", Turning = turning,
            Posture = posture with
            {
                HipsTurn = posture.HipsTurn + new Vector3(0, 0, -lean * side), Chest = posture.Chest + new Vector3(0, 7 * side, lean * side * .4f),
                Head = posture.Head + new Vector3(0, 12 * side, 0)
            },
        };
    }

    /// <summary>A gait ahead or back and to a side at once, equally fast.</summary>
    public static Gait Aslant(Gait gait, int side)
    {
        // About 1/√2: two equal speeds at right angles, each .707 of the whole, add up to the
        // whole again.
        const float half = .707f;
        // Speed keeps its sign, but Sideways takes the absolute value, so that side alone decides
        // between right and left even in backing. For walkingBack and side 1 this gives Speed
        // -.742, Sideways .742 and Facing -36.
        return gait with
        {
            Name = gait.Name + " Aslant", Speed = gait.Speed * half, Sideways = MathF.Abs(gait.Speed) * half * side, Facing = 36 * side * MathF.Sign(gait.Speed)
        };
    }

    // one passes through a walk into a run, and feet that are down for the same share of a step don't slide on the way
    const float downInBacking = .5f;

    /// <summary>
    /// Kept as a Gait because Aslant needs one, and above WalkBack and its slanting versions
    /// because they read it while they are being set. Speed, HeelStrike, HipSwing and ArmSwing are
    /// below zero, as in the other backward gaits.
    /// </summary>
    static readonly Gait walkingBack = new("Walk Back")
    {
        Speed = -1.05f, Cycle = 1.02f, SetsOut = .7f, Ground = downInBacking, Lift = .06f, HeelStrike = -22, PushOff = 6,
        HipSwing = -4, ArmSwing = -10, ElbowSwing = 6,
        Posture = Pose.Standing with
        {
            Hips = new(0, -.03f, .02f), HipsTurn = new(3, 0, 0), Waist = new(4, 0, 0), HeadSteady = .7f,
            Arms = new() { Out = 14, Forward = 8, Elbow = 38, Palm = 30, Curl = .35f },
        },
    };

    /// <summary>
    /// Shares Ground with walkingBack through the constant; change it there, not in one of the two,
    /// or their feet no longer match.
    /// </summary>
    static readonly Gait runningBack = new("Run Back")
    {
        Speed = -2.6f, Cycle = .66f, Ground = downInBacking, Lift = .14f, HeelStrike = -34, PushOff = 4, Bounce = -.035f, Sway = .015f, HipSwing = -6,
        ArmSwing = -16, ElbowSwing = 10, Posture = Pose.Standing with
        {
            Hips = new(0, -.09f, .02f), HipsTurn = new(8, 0, 0), Waist = new(8, 0, 0), HeadSteady = .8f,
            Legs = new() { FootOut = 8, Foot = new(.02f, 0, .04f) },
            Arms = new() { Out = 22, Forward = 10, Elbow = 62, Palm = 30, Curl = .35f },
        },
    };

    public static readonly Clip WalkBack = walkingBack, WalkBackRight = Aslant(walkingBack, 1), WalkBackLeft = Aslant(walkingBack, -1);
    public static readonly Clip RunBack = runningBack, RunBackRight = Aslant(runningBack, 1), RunBackLeft = Aslant(runningBack, -1);

    public static readonly Clip StrafeRight = Strafe("Strafe Right", 1), StrafeLeft = Strafe("Strafe Left", -1);
    public static readonly Clip StrafeRunRight = StrafeRun("Strafe Run Right", 1), StrafeRunLeft = StrafeRun("Strafe Run Left", -1);

    /// <summary>
    /// Sideways and Facing just change sign with side, but SetsOut can't be mirrored that way: it
    /// is .42 to the right and .92 to the left, half a unit apart.
    /// </summary>
    static Clip Strafe(string name, int side) => new Gait(name)
    {
        Sideways = 1.2f * side, Facing = 48 * side, Cycle = .92f, SetsOut = side > 0 ? .42f : .92f, Lift = .07f, HeelStrike = 6, PushOff = 28,
        HipSwing = 4, ArmSwing = 8, ElbowSwing = 8,
        Posture = Pose.Standing with
        {
            Hips = new(0, -.04f, 0), Waist = new(3, 0, 0), HeadSteady = .8f, Arms = new() { Out = 15, Forward = 8, Elbow = 42, Palm = 25, Curl = .35f },
        },
    };

    /// <summary>
    /// The hips tilt with side, -4 to the right and 4 to the left, the same sense in which Curve
    /// leans. Arms and whatever else isn't named come from Running.
    /// </summary>
    static Clip StrafeRun(string name, int side) => new Gait(name)
    {
        Sideways = 3.1f * side, Facing = 58 * side, Cycle = .66f, Ground = .4f, Lift = .17f, HeelStrike = 2, PushOff = 45,
        Bounce = -.045f, Sway = .01f, HipSwing = 6, HipDrop = 4, ChestSwing = 8, ArmSwing = 20, ElbowSwing = 14,
        Posture = Running with { HipsTurn = new(4, 0, -4 * side), Waist = new(5, 0, 0), Legs = new() { FootOut = 4, Foot = new(0, 0, -.05f) } },
    };

    public static readonly Clip TurnRight = Turn("Turn Right", 1), TurnLeft = Turn("Turn Left", -1);

    /// <summary>
    /// Waist and head turn towards the same side as the body, 8 and 14 degrees. HipSwing,
    /// ChestSwing and HeelStrike are set to 0 outright, since a value left out would be the one
    /// Gait starts with.
    /// </summary>
    static Clip Turn(string name, int side) => new Gait(name)
    {
        Turning = 110 * side, Cycle = .8f, Lift = .05f, HeelStrike = 0, PushOff = 16, Bounce = .012f, Sway = .03f, HipSwing = 0, ChestSwing = 0,
        ArmSwing = 5, ElbowSwing = 4,
        Posture = Pose.Standing with
        {
            Hips = new(0, -.015f, 0), Waist = new(0, 8 * side, 0), Head = new(3, 14 * side, 0), Legs = new() { FootOut = 8, Foot = new(.02f, 0, 0) }
        },
    };

    public static readonly Gait CrouchTurnRight = CrouchTurn("Crouch Turn Right", 1), CrouchTurnLeft = CrouchTurn("Crouch Turn Left", -1);

    /// <summary>
    /// Unlike Turn, it uses Crouched unchanged, so side affects nothing but the sign of Turning.
    /// </summary>
    static Gait CrouchTurn(string name, int side) => new Gait(name)
    {
        Turning = 90 * side, Cycle = .9f, Lift = .06f, HeelStrike = 0, PushOff = 20, Sway = .03f, HipSwing = 0, ChestSwing = 0,
        ArmSwing = 5, Posture = Crouched,
    };

    public static readonly Gait CrouchWalk = new Gait("Crouch Walk")
    {
        Speed = .95f, Cycle = 1.2f, Ground = .64f, Lift = .09f, HeelStrike = 6, PushOff = 34, Bounce = .02f, Sway = .03f, HipSwing = 7, HipDrop = 5,
        ChestSwing = 7, Nod = 2, ArmSwing = 10, ElbowSwing = 10, Posture = Crouched,
    };

    /// <summary>
    /// Ground equals that of CrouchWalk, .64; keep the two together if one must blend into the
    /// other.
    /// </summary>
    public static readonly Gait CrouchWalkBack = new Gait("Crouch Walk Back")
    {
        Speed = -.75f, Cycle = 1.15f, Ground = .64f, Lift = .08f, HeelStrike = -16, PushOff = 5, Bounce = .02f, Sway = .03f, HipSwing = -4,
        ArmSwing = -6, Posture = Crouched,
    };

    public static readonly Gait CrouchStrafeRight = CrouchStrafe("Crouch Strafe Right", 1), CrouchStrafeLeft = CrouchStrafe("Crouch Strafe Left", -1);

    static Gait CrouchStrafe(string name, int side) => new Gait(name)
    {
        Sideways = .8f * side, Facing = 35 * side, Cycle = 1.05f, Ground = .62f, Lift = .08f, HeelStrike = 4, PushOff = 22, HipSwing = 3,
        ArmSwing = 6, Posture = Crouched,
    };
}
