/*
 * Builds the blows that are struck off the ground: one out of a run, two during a jump. A key
 * joins a body pose, mostly a variation of Guarded, with a place for each fist, so the poses
 * themselves need to say little about the arms. The running blow also carries the way that the
 * body covers, and its fists are placed along that way. The two in the air have no such way and
 * share length, looseness and events through InAir.
 */
using static HollowHunt.Stances;

namespace HollowHunt;

// blows with both feet off the ground
public static partial class Clips
{
    /// <summary>Out of a run: the whole body flies behind the fist.</summary>
    public static readonly Clip RunningBlow = new Movement("Running Blow", .95f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Events = Told("Running Blow", .74f),
        Keys =
        [
            Guard(0),
            new(.14f, Guarded.After(new(new(0, 0, .4f))) with { Hips = new(.04f, -.2f, .38f), HipsTurn = new(12, 52, 0), Waist = new(10, 14, 0) },
                new(new(0, 0, .4f)))
            {
                // The first Right and Left are the key's own fists, those inside the call are
                // directions of Clips. Fist( finds the method of Stances although Clips has a clip
                // named Fist, since a clip can't be called. Places count from where the run began:
                // z .2 with the body at .4 is a fist drawn back.
                Right = Fist(new(.36f, 1.42f, .2f), Forward + Left * .3f, Right + Up * .4f), Left = At(LeftFist, new(0, 0, .44f))
            },
            new(.3f, Guarded with
            {
                Hips = new(-.02f, .02f, 1), HipsTurn = new(24, -30, 0), Waist = new(8, -14, 0), Chest = new(8, -14, -3), HeadSteady = 1,
                RightArm = new() { ShoulderUp = 16, ShoulderForward = 26 },
                LeftLeg = new() { Free = 1, Raise = 60, Bend = 90, Point = 10, Foot = new(.04f, .3f, 1) },
                RightLeg = new() { Free = 1, Raise = -20, Bend = 40, Point = 40, Foot = new(.04f, .2f, .6f) },
            }, new(new(0, 0, 1))) { Right = Fist(new(0, 1.46f, 1.96f), Down + Left * .3f, Right + Down * .6f), Left = At(LeftFist, new(.04f, 0, .9f)) },
            new(.44f, Guarded with
            {
                Hips = new(-.03f, -.14f, 1.3f), HipsTurn = new(18, -36, 0), Waist = new(12, -16, 0), Chest = new(8, -16, -3),
                RightArm = new() { ShoulderUp = 16, ShoulderForward = 26 }, LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, 1.6f), Heel = 0 },
                RightLeg = Guarded.RightLeg with { Foot = new(.06f, 0, .94f), Heel = 50 },
            }, new(new(0, 0, 1.28f))) 
            {
                // The body has come from 1 to 1.28 and the fist from 1.96 to 2.26, so it stays
                // about .97 ahead while the feet land. Whoever changes the way of a key has to
                // move both fists with it.
                Right = Fist(new(-.04f, 1.38f, 2.26f), Down + Left * .3f, Right + Down * .6f), Left = At(LeftFist, new(.04f, -.04f, 1.2f))
            },
            Guard(.95f, new(0, 0, 1.4f)),
        ],
    };

    /// <summary>
    /// The last key has to be at .8, the length given here. The moment in over goes to Told with
    /// the name and lies before that end, at .6 and .62.
    /// </summary>
    static Movement InAir(string name, float over, params Key[] keys) =>
        new(name, .8f) { Loose = .3f, Life = new() { Depth = 0 }, Events = Told(name, over), Keys = keys };

    /// <summary>
    /// Free takes both legs off the ground, where Guarded would have them stand. Uppermost copies
    /// this pose while the fields are initialised, so it has to stay above it.
    /// </summary>
    static readonly Pose Leaping = Guarded with
    {
        HipsTurn = new(6, 14, 0), LeftLeg = new() { Free = 1, Raise = 30, Bend = 60, Point = 30 },
        RightLeg = new() { Free = 1, Raise = 4, Bend = 50, Point = 40 },
    };

    /// <summary>
    /// The right arm gets only its shoulder, as the key places the fist itself.
    /// </summary>
    static readonly Pose Uppermost = Leaping with
    {
        HipsTurn = new(-6, -16, 0), Waist = new(-6, -10, 0), Chest = new(-6, -10, 0), RightArm = new() { ShoulderUp = 24, ShoulderForward = 14 }
    };

    /// <summary>
    /// Both begin and end in Leaping with the fists on guard, so they meet the same pose at either
    /// end. The rising fist goes from .96 to 1.74 in .12 seconds while the hips turn from 44 to
    /// -16, and then stays up until .4. The kick first draws the knee up, Bend 110, and stretches
    /// it to 4 within a tenth of a second; it is still nearly straight at .5, so it can meet
    /// somebody during most of the fall.
    /// </summary>
    public static readonly Clip
        /// <summary>On the way up: the fist goes first.</summary>
        RisingBlow = InAir("Rising Blow", .6f,
            new(0, Leaping) { Right = RightFist, Left = LeftFist },
            new(.08f, Leaping with { HipsTurn = new(14, 44, 0), Waist = new(14, 8, -8) })
                { Right = Fist(new(.32f, .96f, .04f), Left + Up * .4f, Back + Right * .4f), Left = At(LeftFist, new(0, -.1f, 0)) },
            new(.2f, Uppermost)
                { Right = Fist(new(.04f, 1.74f, .5f), Back + Left * .2f, Forward + Down * .5f), Left = At(LeftFist, new(0, -.1f, -.1f)) },
            new(.4f, Uppermost)
                { Right = Fist(new(.02f, 1.8f, .4f), Back + Left * .2f, Forward + Down * .5f), Left = At(LeftFist, new(0, -.1f, -.1f)) },
            new(.8f, Leaping) { Right = RightFist, Left = LeftFist }),
        /// <summary>On the way down: one leg ahead, the other below the body.</summary>
        FlyingKick = InAir("Flying Kick", .62f,
            new(0, Leaping) { Right = RightFist, Left = LeftFist },
            new(.1f, Leaping with { RightLeg = new() { Free = 1, Raise = 90, Bend = 110, Point = 0 } }) { Right = RightFist, Left = LeftFist },
            new(.2f, Leaping with
            {
                HipsTurn = new(-22, -24, 0), Waist = new(14, 6, 0), LeftLeg = new() { Free = 1, Raise = 60, Bend = 120, Point = 20 },
                RightLeg = new() { Free = 1, Raise = 78, Bend = 4, Point = -14 }
            }) { Right = Fist(new(.36f, 1.1f, .02f), Left, Back + Right * .5f), Left = At(LeftFist, new(-.04f, -.1f, -.06f)) },
            new(.5f, Leaping with
            {
                HipsTurn = new(-22, -24, 0), Waist = new(14, 6, 0), LeftLeg = new() { Free = 1, Raise = 60, Bend = 120, Point = 20 },
                RightLeg = new() { Free = 1, Raise = 74, Bend = 8, Point = -14 }
            }) { Right = Fist(new(.36f, 1.08f, .02f), Left, Back + Right * .5f), Left = At(LeftFist, new(-.04f, -.1f, -.06f)) },
            new(.8f, Leaping) { Right = RightFist, Left = LeftFist });
}
