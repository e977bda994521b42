/*
 * Builds what somebody does on a beam: a blend of resting, walking, running and going back, and a
 * turn on the spot. In Balancing the first number of an entry is the pace (-1 back, 0 rest, 1
 * walk, 2 run) and the second the side he sways to, which only rest and walk have clips for.
 * RestsOnBeam makes the resting clips and AlongBeam the gait behind the moving ones; both lean
 * OnBeam over through Swaying. OnBeam has to stay above Balancing and TurnsOnBeam, because static
 * fields are initialised in the order they are written.
 */
namespace HollowHunt;

// on a beam: one foot before the other, and arms that weigh him out
public static partial class Clips
{
    /// <summary>Inwards to the middle of the beam.</summary>
    const float OnLineBy = -.088f;

    /// <summary>
    /// The left foot is .17 ahead and the right .16 behind, both moved inwards by OnLineBy so that
    /// they stand in one line. TurnsOnBeam begins here and ends in the mirrored pose turned by 180,
    /// so a change to the stance changes both ends of the turn.
    /// </summary>
    static readonly Pose OnBeam = Pose.Standing with
    {
        Hips = new(0, -.035f, 0), HipsTurn = new(3, 0, 0), Waist = new(2, 0, 0), HeadSteady = .8f, Head = new(9, 0, 0),
        Arms = new() { Out = 68, Forward = 8, Elbow = 16, Palm = 60, Curl = .12f, Spread = 5 },
        LeftLeg = new() { Foot = new(OnLineBy, 0, .17f), FootOut = 4 }, RightLeg = new() { Foot = new(OnLineBy, 0, -.16f), FootOut = 12 },
    };

    /// <summary>Leans to a side, and throws up the other arm.</summary>
    static Pose Swaying(Pose pose, int side) => side == 0 ? pose : pose with
    {
        Hips = pose.Hips + new Vector3(.09f * -side, -.05f, 0), HipsTurn = pose.HipsTurn + new Vector3(4, 0, 9 * side),
        Waist = pose.Waist + new Vector3(4, 0, -16 * side), Chest = pose.Chest + new Vector3(2, 0, -14 * side),
        LeftArm = pose.LeftArm with { Out = pose.LeftArm.Out + 46 * side, Forward = pose.LeftArm.Forward + 26, Spread = 12 },
        RightArm = pose.RightArm with { Out = pose.RightArm.Out - 46 * side, Forward = pose.RightArm.Forward + 26, Spread = 12 },
    };

    static Clip RestsOnBeam(int side)
    {
        // The lean goes in first, and the keys below only add to it. With side 1 the left arm
        // starts at 68 + 46 = 114 and the right at 22, and the small corrections swing about those
        // values.
        var pose = Swaying(OnBeam, side);
        // The side becomes part of the name, as in "On Beam -1", which keeps the three clips
        // apart.
        return new Movement($"On Beam {side}", 3.4f, Loops: true)
        {
            Loose = 2, Life = new() { Breaths = 20 },
            Keys =
            [
                new(0, pose),
                new(1, pose with
                {
                    Hips = pose.Hips + new Vector3(.018f, 0, 0), Waist = pose.Waist + new Vector3(0, 0, 3.5f), Chest = pose.Chest + new Vector3(0, 0, 2),
                    LeftArm = pose.LeftArm with { Out = pose.LeftArm.Out + 9 }, RightArm = pose.RightArm with { Out = pose.RightArm.Out - 11 },
                }),
                new(2.2f, pose with
                {
                    Hips = pose.Hips - new Vector3(.014f, .008f, 0), Waist = pose.Waist - new Vector3(0, 0, 4), Chest = pose.Chest - new Vector3(0, 0, 2),
                    LeftArm = pose.LeftArm with { Out = pose.LeftArm.Out - 12 }, RightArm = pose.RightArm with { Out = pose.RightArm.Out + 8 },
                }),
            ],
        };
    }

    /// <summary>
    /// Holds what the gaits on a beam share, but no Speed, Cycle or Ground: whoever calls it adds
    /// these with a "with", and may replace the Posture, as the run does. Touch is kept in that
    /// case.
    /// </summary>
    static Gait AlongBeam(string name, int side) => new($"{name} {side}")
    {
        Lift = .075f, HeelStrike = -8, PushOff = 24, Bounce = .014f, Sway = .012f, HipSwing = 10, HipDrop = 3, ChestSwing = 6, Nod = 1, ArmSwing = 5,
            ElbowSwing = 5,
        Posture = Swaying(OnBeam with { Legs = new() { Foot = new(OnLineBy, 0, .01f), FootOut = 5 } }, side),
        // the foot that goes passes the one that stands
        Touch = (pose, share) =>
        {
            // One full wave for each run of share from 0 to 1: 0 at the start, 1 at .25, 0 at .5
            // and -1 at .75, so the wobble closes without a jump.
            float beat = MathF.Sin(share * MathF.Tau);
            pose.Waist.Z += 2.5f * beat;
            // One arm rises by as much as the other sinks, so they tilt together like a pole.
            pose.LeftArm.Out += 6 * beat;
            pose.RightArm.Out -= 6 * beat;
            return pose with { LeftLeg = Past(pose.LeftLeg), RightLeg = Past(pose.RightLeg) };
        },
    };

    /// <summary>
    /// Moves a foot outwards by one and a half times its height, so a foot on the beam stays in
    /// line and a lifted one goes round the other leg. At .04 up it goes .06 out; from .08 up the
    /// limit of .12 holds.
    /// </summary>
    static Leg Past(Leg leg) => leg with { Foot = leg.Foot + new Vector3(MathF.Min(leg.Foot.Y * 1.5f, .12f), 0, 0) };

    /// <summary>Metres a second on a beam.</summary>
    public const float BeamWalk = 1.15f, BeamRun = 2.3f, BeamBack = .6f;

    /// <summary>
    /// BeamWalk is the Speed here, so changing that constant changes all three walking clips.
    /// </summary>
    static Clip WalksBeam(int side) => AlongBeam("Along Beam", side) with { Speed = BeamWalk, Cycle = 1.02f, Ground = .6f };

    /// <summary>Ahead, back and at rest, and swaying to each side before a fall.</summary>
    public static readonly Motion Balancing = new Blend("Horizontal Action", "Vertical Action")
    {
        { 0, 0, RestsOnBeam(0) }, { 0, 1, RestsOnBeam(1) }, { 0, -1, RestsOnBeam(-1) },
        { 1, 0, WalksBeam(0) }, { 1, 1, WalksBeam(1) }, { 1, -1, WalksBeam(-1) },
        {
            2, 0, (Clip)(AlongBeam("Over Beam", 0) with
            {
                Speed = BeamRun, Cycle = .74f, Ground = .46f, Lift = .15f, HeelStrike = -10, PushOff = 40, Bounce = -.03f,
                Posture = OnBeam with
                {
                    Hips = new(0, -.07f, 0), HipsTurn = new(9, 0, 0), Legs = new() { Foot = new(OnLineBy, 0, -.04f), FootOut = 3 },
                    Arms = new() { Out = 56, Forward = 4, Elbow = 34, Palm = 50, Curl = .2f },
                },
            })
        },
        {
            -1, 0, (Clip)(AlongBeam("Back Along Beam", 0) with
            {
                Speed = -BeamBack, Cycle = 1.1f, Ground = .62f, HeelStrike = -22, PushOff = 4, HipSwing = -5
            })
        },
    };

    /// <summary>About the balls of both feet, which stay where they are.</summary>
    public static readonly Clip TurnsOnBeam = new Movement("Turns On Beam", .66f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, OnBeam),
            new(.12f, OnBeam with
            {
                Hips = new(0, -.08f, 0), HipsTurn = new(4, -8, 0), Chest = new(0, 22, 0), Head = new(6, 40, 0),
                LeftLeg = OnBeam.LeftLeg with { Heel = 14 }, RightLeg = OnBeam.RightLeg with { Heel = 18 },
            }),
            new(.36f, OnBeam with
            {
                Hips = new(0, -.09f, 0), HipsTurn = new(4, 94, 0), Chest = new(0, 16, 0), Head = new(6, 24, 0),
                LeftLeg = new() { Foot = new(OnLineBy, 0, .17f), FootOut = -86, Heel = 20 },
                RightLeg = new() { Foot = new(OnLineBy, 0, -.16f), FootOut = 98, Heel = 20 },
            }, new(default, 90)),
            new(.66f, OnBeam.Mirrored.After(new(default, 180)), new(default, 180)),
        ],
    };
}
