/*
 * Builds eight clips of heavy blows, four out of a run and four from above, for one hand, hammer,
 * spear and knives. OutOfRun and FromAbove lay down the timing and the body's poses; a weapon
 * brings only its stance, as the function ready, and what the hands do at three moments. Moment
 * joins pose and hands into a key and carries them as far as the body has gone. Ready makes the
 * first and last keys, so that a clip starts and ends with the weapon held as in its stance.
 */
using static HollowHunt.Stances;

namespace HollowHunt;

// blows with what the hands hold, out of a run and from above
public static partial class Clips
{
    /// <summary>What both hands do at a moment, seen from where the body has got to.</summary>
    readonly record struct Hands(Handhold Right, Handhold Left);

    /// <summary>
    /// The left hand is worked out from the right one: it lies OnHammer back along the shaft, so at
    /// each key both are on one straight handle. Normalized keeps that gap whatever length the
    /// shaft is given: (.4, .35, -1) is about 1.13 long, and would otherwise part the hands 13
    /// percent too far. The shaft therefore needs a direction and can't be zero.
    /// </summary>
    static Hands OnHammerAt(Vector3 right, Vector3 shaft, Vector3 edge) => new(Armed(right, shaft, Right + Down, edge),
        Armed(right - shaft.Normalized * OnHammer, shaft, Left * .7f + Down, edge));

    // the arm above the shaft, as for a thrust
    static Hands OnSpearAt(Vector3 right, Vector3 shaft) => new(Armed(right, shaft, Right + Up * .2f, Down),
        Armed(right - shaft.Normalized * OnSpear, shaft, Left + Down * .3f, Down));

    /// <summary>
    /// Pose and hands are given as if the body were still at its start, and gone is how far ahead
    /// it is by then. In OutOfRun it grows from key to key, .65, 1.4, 1.7, 1.78 and at last 1.9
    /// through ready; a smaller number after a larger one would pull the body backwards.
    /// </summary>
    static Key Moment(float time, Pose pose, Hands hands, float gone = 0)
    {
        Vector3 way = new(0, 0, gone);
        // The same way goes to the pose, the key and both hands; left out of one of them, weapon
        // and body would come apart. When RunningCut lands, the right wrist is .94 ahead of a body
        // that has gone 1.4, so 2.34 from the start.
        return new(time, pose.After(new(way)), new(way)) { Right = At(hands.Right, way), Left = At(hands.Left, way) };
    }

    /// <summary>Two long steps, and the weight of both goes into what the hands hold.</summary>
    static Clip OutOfRun(string name, Func<float, Vector3, Key> ready, Hands drawn, Hands lands, Hands through) => new Movement(name, 1.05f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            ready(0, default),
            Moment(.16f, Swung(new(.04f, -.12f, -.02f), 62, 0, -4) with { RightLeg = new() { Free = 1, Raise = 50, Bend = 80, Point = 10 } }, drawn, .65f),
            Moment(.32f, Swung(new(-.02f, -.14f, .16f), -10, 26, 4) with
            {
                RightArm = new() { ShoulderForward = 22 }, LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .48f), Heel = 0 },
                RightLeg = Guarded.RightLeg with { Heel = 46 },
            }, lands, 1.4f),
            Moment(.46f, Swung(new(-.04f, -.22f, .2f), -44, 40, 6) with
            {
                RightArm = new() { ShoulderForward = 20 }, LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .5f), Heel = 0 },
                RightLeg = Guarded.RightLeg with { Heel = 50 },
            }, through, 1.7f),
            Moment(.6f, Swung(new(-.04f, -.2f, .18f), -40, 34, 6) with
            {
                RightArm = new() { ShoulderForward = 18 }, LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .48f), Heel = 0 },
                RightLeg = Guarded.RightLeg with { Heel = 48 },
            }, through, 1.78f),
            ready(1.05f, new(0, 0, 1.9f)),
        ],
    };

    /// <summary>High over the head while the feet are off the ground, and down with the whole body.</summary>
    static Clip FromAbove(string name, Func<float, Vector3, Key> ready, Hands raised, Hands lands, Hands down)
    {
        // Serves the keys at .46 and .7, so the body stays down for .24 seconds after the blow
        // before ready raises it. The feet are .64 apart along Z, the left one ahead.
        var landed = Swung(new(0, -.34f, .06f), -8, 66) with
        {
            LeftLeg = Guarded.LeftLeg with { Foot = new(.08f, 0, .34f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Foot = new(.1f, 0, -.3f), Heel = 44 }
        };
        // Moment gets no gone here and ready gets default, so the clip itself brings no travel.
        // The first key keeps the hands of ready but swaps its pose for Leaping, since the feet
        // are off the ground from the start. The weapon comes down between .32 and .46: in
        // FallingCut the right wrist sinks from 1.4 to .56.
        return new Movement(name, 1.1f)
        {
            Loose = .4f, Life = new() { Depth = 0 },
            Keys =
            [
                ready(0, default) with { Pose = Leaping },
                Moment(.16f, Leaping with
                {
                    HipsTurn = new(-8, 10, 0), Waist = new(-14, 4, 0), Chest = new(-12, 4, 0), Arms = new() { ShoulderUp = 22 },
                    LeftLeg = new() { Free = 1, Raise = 20, Bend = 90, Point = 40 }, RightLeg = new() { Free = 1, Raise = -10, Bend = 80, Point = 40 },
                }, raised),
                Moment(.32f, Leaping with
                {
                    HipsTurn = new(16, 0, 0), Waist = new(16, 0, 0), Chest = new(10, 0, 0), Arms = new() { ShoulderForward = 20 },
                    LeftLeg = new() { Free = 1, Raise = 62, Bend = 70, Point = 0 }, RightLeg = new() { Free = 1, Raise = 20, Bend = 70, Point = 30 },
                }, lands),
                Moment(.46f, landed, down), Moment(.7f, landed, down), ready(1.1f, default),
            ],
        };
    }

    /// <summary>
    /// The empty left hand of both one-handed cuts from the moment they land; until then FreeHand
    /// holds it. It has to stay above the clips, which read it while static fields are set from top
    /// to bottom. Inside Archer the parameter of the same name hides it.
    /// </summary>
    static readonly Handhold aside = Open(new(-.3f, 1.12f, .12f), Left + Back * .6f);

    /// <summary>
    /// After the stance come the hands drawn back, landing and following through. The last of these
    /// serves two keys of its clip, so a change to it moves both. Knives give each hand by itself,
    /// as no shaft ties them together. In RunningThrust the right wrist goes from .16 to .96 ahead
    /// of the body while that goes from .65 to 1.4: 1.55 in .16 seconds.
    /// </summary>
    public static readonly Clip
        RunningCut = OutOfRun("Running Cut", OneHand, new(Armed(new(.3f, 1.62f, -.12f), new(.1f, .35f, -1), Right + Down * .3f), FreeHand),
            new(Armed(new(.16f, 1.36f, .94f), new(.1f, .6f, 1), Right * .6f + Down, new(-.5f, -1, .5f)), aside),
            new(Armed(new(-.4f, .72f, .6f), new(-.5f, -.7f, .4f), Right + Down * .4f, new(-.8f, -.2f, -.6f)), aside)),
        RunningHammer = OutOfRun("Running Hammer", Hammer, OnHammerAt(new(.46f, 1.26f, -.1f), new(.4f, .35f, -1), Forward),
            OnHammerAt(new(.12f, 1.14f, .86f), new(.6f, .2f, .9f), Left), OnHammerAt(new(-.46f, 1.2f, .56f), new(-1, .3f, .2f), Back + Left)),
        RunningThrust = OutOfRun("Running Thrust", Stances.Spear, OnSpearAt(new(.16f, 1.08f, .16f), new(-.08f, .1f, 1)),
            OnSpearAt(new(.04f, 1.16f, .96f), new(0, .06f, 1)), OnSpearAt(new(.04f, 1.12f, 1), new(0, .03f, 1))),
        RunningKnives = OutOfRun("Running Knives", Knives,
            new(Armed(new(.42f, 1.4f, .02f), new(.2f, .5f, .8f), Right + Down), Armed(new(-.34f, 1.36f, .1f), new(-.2f, .5f, .8f), Left + Down)),
            new(Armed(new(.1f, 1.34f, .9f), new(-.1f, .15f, 1), Right + Down, Down), Armed(new(-.1f, 1.3f, .84f), new(.1f, .15f, 1), Left + Down, Down)),
            new(Armed(new(.14f, 1.02f, .84f), new(0, -.2f, 1), Right + Down, Down), Armed(new(-.12f, 1, .8f), new(0, -.2f, 1), Left + Down, Down))),
        FallingCut = FromAbove("Falling Cut", OneHand, new(Armed(new(.16f, 1.86f, -.1f), new(0, -.1f, -1), Right + Forward * .8f), FreeHand),
            new(Armed(new(.04f, 1.4f, .78f), new(0, .5f, 1), Right * .5f + Down, Down + Forward * .4f), aside),
            new(Armed(new(-.02f, .56f, .78f), new(-.1f, -.4f, .8f), Right + Back, Down + Back * .5f), aside)),
        FallingHammer = FromAbove("Falling Hammer", Hammer, OnHammerAt(new(.1f, 1.8f, -.02f), new(.1f, .1f, -1), Up),
            OnHammerAt(new(.05f, 1.34f, .8f), new(0, .45f, 1), Down), OnHammerAt(new(.04f, .5f, .74f), new(0, -.3f, 1), Down)),
        FallingThrust = FromAbove("Falling Thrust", Stances.Spear, OnSpearAt(new(.2f, 1.66f, .2f), new(-.1f, -.2f, 1)),
            OnSpearAt(new(.1f, 1.3f, .6f), new(-.04f, -.35f, 1)), OnSpearAt(new(.06f, .86f, .62f), new(0, -.4f, 1))),
        FallingKnives = FromAbove("Falling Knives", Knives,
            new(Armed(new(.26f, 1.8f, .02f), new(0, .5f, .6f), Right + Forward * .4f), Armed(new(-.26f, 1.8f, .02f), new(0, .5f, .6f), Left + Forward * .4f)),
            new(Armed(new(.1f, 1.4f, .74f), new(0, .1f, 1), Right + Down, Down), Armed(new(-.1f, 1.4f, .74f), new(0, .1f, 1), Left + Down, Down)),
            new(Armed(new(.14f, .7f, .66f), new(0, -.6f, .8f), Right + Down, Down), Armed(new(-.14f, .7f, .66f), new(0, -.6f, .8f), Left + Down, Down)));
}
