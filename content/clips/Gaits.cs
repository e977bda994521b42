/*
 * Builds a walk and a run as Gait objects and offers them as Clip, so users of the fields play
 * them without meeting the measures inside.
 */
using Engine;

namespace HollowHunt;

/// <summary>How people go.</summary>
public static class Gaits
{
    public static readonly Clip Walk = new Gait("Walk") { Speed = 1.5f, Cycle = 1.02f };

    /// <summary>
    /// Posture copies Pose.Standing, so whatever isn't named here stays as in standing.
    /// </summary>
    public static readonly Clip Run = new Gait("Run")
    {
        Speed = 4, Cycle = .7f, Ground = .36f, Lift = .24f, HeelStrike = 6, PushOff = 65,
        Bounce = -.06f, Sway = .01f, HipSwing = 10, HipDrop = 5, ChestSwing = 14, Nod = 2, ArmSwing = 42, ElbowSwing = 25,
        Posture = Pose.Standing with
        {
            Hips = new(0, -.05f, 0), HipsTurn = new(7, 0, 0), Waist = new(5, 0, 0), HeadSteady = .8f,
            Arms = new() { Out = 10, Forward = -4, Elbow = 78, Palm = 10, Curl = .55f, Twist = 15 },
        },
    };
}
