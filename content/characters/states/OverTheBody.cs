/*
 * Makes the layers that play over the whole-body one, which CharacterStates.For puts into one
 * machine in a fixed order. Bending and the hands follow their parameters by themselves: either of
 * the two values above 0 bends the body, but both must be 0 before it is upright again. The
 * gestures of Meanwhile have no way in from "Nothing", so they are started by name, and each then
 * finds its own way back; peering and covering the eyes also end early when he walks on. The
 * weightless layers run unseen until other code raises their weight.
 */
namespace HollowHunt;

/// <summary>Layers that cover parts of the body, whatever the legs do.</summary>
static class OverTheBody
{
    /// <summary>The body bends for what its hands reach for, and against what they carry.</summary>
    public static readonly AnimationLayer Bending = new("Bending")
    {
        Adds = true, Parts = BodyParts.All & ~BodyParts.Arms,
        States =
        [
            new("Upright") { Next = [new("Bent", 0, IKSystem.LowHands + " > 0"), new("Bent", 0, IKSystem.Burden + " > 0")] },
            new("Bent", new Blend(IKSystem.LowHands, IKSystem.Burden)
            {
                { 0, 0, Clips.UprightWithLoad }, { .5f, 0, Clips.BentOverTable }, { 1, 0, Clips.DownToGround }, { 0, 1, Clips.LeansBack }
            }) { Next = [new("Upright", 0, IKSystem.LowHands + " = 0", IKSystem.Burden + " = 0")] },
        ],
    };

    /// <summary>
    /// Each side has its own fingers and its own parameter, so one hand can hold while the other is
    /// free. At 1 it grips, above 1 it makes a fist; 2 meets both conditions, so the narrower one
    /// stands first. A fist opens only at 0, and going from 2 to 1 leaves it closed.
    /// </summary>
    public static AnimationLayer[] Hands =>
    [
        Held("Right Hand", BodyParts.RightFingers, Clips.Grip, "Right Hand Grabbing ID"),
        Held("Left Hand", BodyParts.LeftFingers, Clips.Grip, "Left Hand Grabbing ID"),
    ];

    /// <summary>A part of the body that holds something while a parameter isn't 0.</summary>
    static AnimationLayer Held(string name, BodyParts parts, Clip holding, string parameter) => new(name)
    {
        Parts = parts,
        States =
        [
            new("Free") { Next = [new("Closed", .2f, parameter + " > 1"), new("Holding", .2f, parameter)] },
            new("Holding", holding) { Next = [new("Free", .25f, "!" + parameter), new("Closed", .2f, parameter + " > 1")] },
            // round something thin
            new("Closed", Clips.Fist) { Next = [new("Free", .25f, "!" + parameter)] },
        ],
    };

    /// <summary>On the way.</summary>
    public static AnimationLayer Meanwhile(Creature who, Moves[] more) => new("Meanwhile")
    {
        Parts = BodyParts.UpperBody,
        States =
        [
            new("Nothing"),
            new("Flinch", Clips.HitFront) { Next = [new("Nothing", .2f) { After = .65f }] },
            new("Flinch Forward", Clips.HitBack) { Next = [new("Nothing", .2f) { After = .65f }] },
            new("Strike", who.Attack) { Next = [new("Nothing", .2f) { After = .85f }] },
            new("Peer", who.LooksIn) { Next = [new("Nothing", .2f, "Forward > 0.3"), new("Nothing", .3f) { After = .9f }] },
            new("Cover Eyes", who.CoversEyes) { Next = [new("Nothing", .3f, "Forward > 0.3"), new("Nothing", .3f) { After = .9f }] },
            .. more.SelectMany(m => m.Meanwhile),
        ],
    };

    /// <summary>Seen only while somebody gives them weight.</summary>
    public static AnimationLayer[] Weightless =>
    [
        new(Landing.Layer) { Weight = 0, Adds = true, States = [new("Even"), new("Giving Way", Clips.GiveWay) { Next = [new("Even", 0) { After = 1 }] }] },
        new("Dialogue") { Weight = 0, Parts = BodyParts.UpperBody, States = [new("Talking", Clips.Talk)] },
        new("Death") { Weight = 0, States = [new("Lying", Clips.LyingOnBack)] },
    ];
}
