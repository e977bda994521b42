/*
 * Builds one creature of a horror game from code: its skeleton, clips, sculpted body and the
 * settings that the game reads. The static fields are made from top to bottom, so the names of the
 * bones come first, then the skeleton, then the beast with its everyday clips, and last the public
 * Creature that ties beast and kills together. Clips and body meet only through the names of the
 * bones: Clip lays tracks by name over those that the looping form works out, and Body hangs its
 * shapes on the same names. The three kills are lambdas, so their clips are put together when they
 * are asked for, not with the fields.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A tailor of whom only his tape and his hands are left. He goes in loops on four of them, and the fifth holds the shears. For each time that he
/// has seen somebody, a pin is in his back.</summary>
public static class Inchmeal
{
    /// <summary>
    /// Pin i sits on piece i + 2, so five measures take pieces 3 to 7 of the ten. With more
    /// measures, figures needs a row for each as well, or Inches reads past its end.
    /// </summary>
    const int Pieces = 10, Measures = 5;
    /// <summary>
    /// Collar and pieces together reach back .2 + 10 * .22 = 2.4 metres. The hind legs are hung at
    /// -2.28 by a number of its own, within the last piece; whoever changes Pieces, First or Long
    /// has to move them too.
    /// </summary>
    const float First = .2f, Long = .22f, High = Loops.High;

    /// <summary>Metres by which pins and tape are made away from their places: what touches there would be one.</summary>
    const float Apart = .7f;

    /// <summary>
    /// The collar is entry 0, so piece i is entry i and the bone before it is entry i - 1. The
    /// skeleton takes the parents of the pieces from that.
    /// </summary>
    static readonly string[] spine = ["Collar", .. Enumerable.Range(1, Pieces).Select(static i => $"Piece {i}")];
    static readonly string[] pins = [.. Enumerable.Range(1, Measures).Select(static i => $"Pin {i}")];

    /// <summary>
    /// Where piece i begins, counted from 1, and so where piece i - 1 ends: Joint(1) is at -.2, the
    /// end of the collar, and Joint(2) at -.42.
    /// </summary>
    static Vector3 Joint(int i) => new(0, High, -First - (i - 1) * Long);

    /// <summary>Of the shears.</summary>
    static readonly Vector3 pivot = new(-.012f, High + .165f, .12f);

    /// <summary>The left one, and by how many degrees more each is made standing off: blades that touched there would be one.</summary>
    static readonly Vector3 blade = new(-.1f, -.33f, .52f);
    /// <summary>
    /// This angle is in three places that have to agree: the bone is laid out with it, Body turns
    /// the blade by it, and Shears takes it off again.
    /// </summary>
    const float Drawn = 32;

    /// <summary>Where a pin is stuck in, behind the joint of its piece.</summary>
    const float Stuck = -.11f;

    /// <summary>
    /// Each parent stands before its children. Only left bones are written down, though the clips
    /// name right ones too, so the skeleton has to supply those by mirroring. Pins and tape rest .7
    /// metres above their places, and a clip that gives them no track would leave them up there.
    /// </summary>
    static readonly Skeleton bones = new("Inchmeal",
    [
        new("Collar", null, new(0, High, 0), new(0, High, -First)),
        .. Enumerable.Range(1, Pieces).Select(static i => new SkeletonBone($"Piece {i}", spine[i - 1], Joint(i), Joint(i + 1))),
        new("Head", "Collar", new(0, High, 0), new(0, High + .56f, 0)), new("Jaw", "Head", new(0, High + .23f, -.07f), new(0, High + .19f, .06f)),
        new("Left Blade", "Head", pivot, pivot + Vector3.Transform(blade, Quaternion.Euler(0, -Drawn, 0))),
        .. Enumerable.Range(1, Measures).Select(static i => new SkeletonBone(pins[i - 1], $"Piece {i + 2}", Joint(i + 2) + new Vector3(0, Apart, Stuck))),
        new("Left Tape", "Collar", new(-.6f, High + Apart, 0), new(-.6f, High + Apart, -.6f)),
        .. Limb("Arm", "Forearm", "Hand", "Fingers", "Piece 1", -.3f, .02f), .. Limb("Thigh", "Shank", "Hind Hand", "Hind Fingers", $"Piece {Pieces}",
            -2.28f, 0),
    ]);

    /// <summary>
    /// It hides the shape of the same name from Engine.Shape, which is why that one is written out
    /// in full wherever a limb is modelled. The hand ends up beside the joint it hangs from, z +
    /// ahead, and the fingers lie flat just above the ground.
    /// </summary>
    static SkeletonBone[] Limb(string upper, string lower, string hand, string fingers, string from, float z, float ahead) =>
    [
        new($"Left {upper}", from, new(-.1f, High, z)), new($"Left {lower}", $"Left {upper}", new(-.25f, High - .02f, z - .05f)),
        new($"Left {hand}", $"Left {lower}", new(-.2f, .085f, z + ahead)),
        new($"Left {fingers}", $"Left {hand}", new(-.2f, .024f, z + ahead + .1f), new(-.2f, .015f, z + ahead + .19f)),
    ];

    /// <summary>
    /// It gets names and no bones; each call of Tracks brings the skeleton along. A name that is
    /// changed here has to change there too.
    /// </summary>
    static readonly Loops form = new(spine, pins, ["Left Arm", "Right Arm"], ["Left Tape", "Right Tape"]);

    /// <summary>
    /// Where the left end of the tape hangs, measured from the collar; On mirrors it for the right
    /// one.
    /// </summary>
    static readonly Vector3 neck = new(-.1f, .02f, -.06f);

    /// <summary>
    /// Two equal keys, so that the value holds from the first to the last of them.
    /// </summary>
    static (float, Vector3)[] Stays(Vector3 place) => [(0, place), (Rhythm.Length, place)];

    /// <summary>
    /// Places are written for the left side, where x is negative; for the right one only x changes
    /// its sign.
    /// </summary>
    static Vector3 On(string side, Vector3 left) => left * new Vector3(side == "Left" ? 1 : -1, 1, 1);

    /// <summary>All that was made elsewhere is in its place.</summary>
    static IEnumerable<ObjectTrack> Whole(bool measured, bool tape = true)
    {
        // Kills pass true: the pins move to Loops.Out and stand upright. Standing, attacking and
        // greeting pass false, and the pins stay at height 0, turned by Loops.Lies.
        foreach (string pin in pins)
            yield return new(pin) { Position = Stays(new(0, measured ? Loops.Out : 0, Stuck)), Angles = Stays(new(measured ? 0 : Loops.Lies, 0, 0)) };
        // The tape is left out when a clip moves it by itself, as Fit does with Band; otherwise
        // each end would have two tracks.
        foreach (string side in tape ? (string[])["Left", "Right"] : [])
            yield return new($"{side} Tape") { Position = Stays(On(side, neck)), Angles = Stays(new(-84, 0, 0)) };
    }

    /// <summary>
    /// For clips in which the form alone moves the arms: it hands on an empty list of limbs.
    /// </summary>
    static Clip Clip(string name, float seconds, bool loops, Func<float, float> rears, params ReadOnlySpan<ObjectTrack> others) =>
        Clip(name, seconds, loops, rears, [], others);

    /// <summary>
    /// The tracks of the form come first and those of the caller after them. What rears returns for
    /// a time goes to the form: the kills keep it at 1, and Attack lets it sink to .5 halfway, at
    /// .4 seconds, and come back.
    /// </summary>
    static Clip Clip(string name, float seconds, bool loops, Func<float, float> rears, LimbTrack[] hands, params ReadOnlySpan<ObjectTrack> others) =>
        new ObjectClip(name, seconds) { Loops = loops, Tracks = [.. form.Tracks(bones, seconds, rears), .. others], Limbs = hands }.On(bones);

    /// <summary>He looks up from his work, and comes nearer than anybody's tailor.</summary>
    static ObjectTrack Nods(Vector3 head, float leans) => new("Head")
    {
        Position = [(0, default), (leans, default), (leans + .1f, new(0, -.02f, .1f)), (Rhythm.Length, new(0, -.03f, .16f))],
        Angles = [(0, new(40, 0, 0)), (.24f, new(40, 0, 0)), (Rhythm.Hush, default), (leans, default), (leans + .1f, head), (Rhythm.Length, head)]
    };

    /// <summary>Degrees by which each blade stands off when they gape, and when they meet.</summary>
    const float Gapes = 24, Meets = -11;

    /// <summary>
    /// The bone already stands off by Drawn, so the key only adds the difference, with opposite
    /// signs for both sides. For the left blade at Gapes that is (24 - 32) * -1 = 8, which leaves
    /// -32 + 8 = -24 degrees. At Meets it is 43, which leaves 11 on the other side of straight
    /// ahead: the blades have crossed.
    /// </summary>
    static IEnumerable<ObjectTrack> Shears(params (float At, float Open)[] keys) =>
        ((string[])["Left", "Right"]).Select((side, i) => new ObjectTrack($"{side} Blade")
        {
            Angles = Array.ConvertAll(keys, key => (key.At, new Vector3(0, (key.Open - Drawn) * (i * 2 - 1), 0)))
        });

    /// <summary>Degrees by which his mouth is open, by the second.</summary>
    static ObjectTrack Says(params (float At, float Open)[] keys) =>
        new("Jaw") { Angles = Array.ConvertAll(keys, static key => (key.At, new Vector3(key.Open, 0, 0))) };

    /// <summary>Metres of tape between his hands.</summary>
    const float Taut = .6f;

    /// <summary>Where the middle of it is, seen from his neck: held out, held up to his chin, and laid across his eyes.</summary>
    static readonly (float Time, Vector3 Place)[] round = [(0, new(0, -.3f, .2f)), (.32f, new(0, -.3f, .2f)), (.46f, new(0, -.1f, .34f)),
        (.82f, new(0, -.09f, .35f)), (.9f, new(0, .02f, .42f)), (1.28f, new(0, .03f, .42f)), (1.36f, new(0, .22f, .47f)), (Rhythm.Length, new(0, .23f, .49f))];

    /// <summary>He holds the tape between his hands, and it goes round whoever stands before him.</summary>
    static readonly Ending fits = static _ => Clip("Fit", Rhythm.Length, false, static _ => 1, [Holds("Left", -1), Holds("Right", 1)],
        [.. Whole(true, tape: false), Nods(new(0, 0, 9), 1.3f), .. Shears((0, Meets), (1.3f, Meets), (1.4f, Gapes), (Rhythm.Length, Gapes)),
            Says((0, 0), (.3f, 0), (.36f, 12), (1.2f, 8), (1.28f, 34), (Rhythm.Length, 34)), Band("Left", -1), Band("Right", 1), .. Fists(80)]);

    /// <summary>
    /// One end of the stretched tape, half of Taut from its middle, with -1 for the left: at first
    /// (-.3, -.3, .2). Hands and tape both take their keys from here, so they can't come apart when
    /// round is changed.
    /// </summary>
    static (float, Vector3)[] End(int side) => Array.ConvertAll(round, key => (key.Time, key.Place + new Vector3(side * Taut / 2, 0, 0)));

    /// <summary>
    /// The hand follows its end of the tape, a little above and behind it, and the elbow points
    /// outwards to its own side.
    /// </summary>
    static LimbTrack Holds(string side, int sign) => new($"{side} Arm", "Collar")
    {
        Place = Array.ConvertAll(End(sign), static key => (key.Item1, key.Item2 + new Vector3(0, .03f, -.09f))), Angles = Stays(new(-14, sign * -20, 0)),
        Elbow = new(sign, -.5f, 0)
    };

    /// <summary>
    /// Either half is as long as Taut and runs from its own hand to the other one, so two layers
    /// lie across. They are .018 metres apart and each is .014 thick, which leaves .004 between
    /// them; a smaller distance than their thickness would push one into the other.
    /// </summary>
    static ObjectTrack Band(string side, int sign) => new($"{side} Tape")
    {
        // its ends lie on each other
        Position = Array.ConvertAll(End(sign), key => (key.Item1, key.Item2 + new Vector3(0, 0, sign * .009f))), Angles = Stays(new(0, sign * 90, 0))
    };

    /// <summary>
    /// Curls the fingers of both front hands for the whole clip; Fit needs it to close them on the
    /// tape.
    /// </summary>
    static IEnumerable<ObjectTrack> Fists(float curled) =>
        ((string[])["Left", "Right"]).Select(side => new ObjectTrack($"{side} Fingers") { Angles = Stays(new(curled, 0, 0)) });

    /// <summary>How many hands is a face?</summary>
    static readonly Ending spans = static _ => Clip("Span", Rhythm.Length, false, static _ => 1, [Lays("Left", -1, .56f, .16f), Lays("Right", 1, .98f, -.02f)],
        [.. Whole(true), Nods(new(0, 0, -8), 1.4f), .. Shears((0, Meets), (.3f, Meets), (.36f, 6), (1.5f, 6), (1.6f, Meets)),
            Says((0, 0), (.3f, 0), (.36f, 20), (1.2f, 4), (1.4f, 4), (1.5f, 30), (Rhythm.Length, 30))]);

    /// <summary>
    /// The left hand comes at .56 seconds and the right one at .98, each on its own height, and
    /// then both slide inwards together from 1.36 on. The key before that is at + .36, for the
    /// right hand 1.34, so at has to stay below 1 or the keys are no longer in order.
    /// </summary>
    static LimbTrack Lays(string side, int sign, float at, float high) => new($"{side} Arm", "Collar")
    {
        Begins = at, Takes = .12f, Elbow = new(sign, .2f, 0), Angles = Stays(new(0, sign * -90, sign * 90)),
        Place = [(0, new(sign * .42f, high, .3f)), (at + .3f, new(sign * .42f, high, .3f)), (at + .36f, new(sign * .38f, high, .32f)),
            (1.36f, new(sign * .37f, high, .32f)), (1.46f, new(sign * .15f, .2f, .36f)), (Rhythm.Length, new(sign * .13f, .2f, .36f))]
    };

    /// <summary>There is something that has to come off.</summary>
    static readonly Ending cuts = static _ => Clip("Cut", Rhythm.Length, false, static _ => 1,
        [.. Whole(true), Nods(new(0, 0, 12), .94f), .. Shears((0, Meets), (.3f, Meets), (.4f, Gapes * .5f), (.95f, Gapes * .5f),
            (1.03f, Gapes), (1.36f, Gapes * 1.25f), (1.42f, Meets), (Rhythm.Length, Meets)),
            Says((0, 0), (.3f, 0), (.4f, 26), (1.36f, 30), (1.42f, 2), (Rhythm.Length, 2))]);

    /// <summary>
    /// Its clips are made right here and use bones, form, pins and neck, so those have to stand
    /// above it. Stand swings between .86 and 1 and takes exactly one turn in its four seconds;
    /// head and blades also end as they began, so the loop closes without a jerk.
    /// </summary>
    static readonly Beast beast = new("Inchmeal")
    {
        Skeleton = bones, Weight = 60, Form = form,
        // he feels about for something to hold on to
        Stand = Clip("Stand Up", 4, true, static time => .93f + .07f * MathF.Sin(time / 4 * MathF.Tau),
            [.. Whole(false), .. Shears((0, 5), (1.4f, Gapes), (3.1f, Gapes), (4, 5)),
                new ObjectTrack("Head") { Angles = [(0, default), (1, new(4, 26, 0)), (1.8f, new(4, 26, 12)), (3, new(2, -24, 0)), (4, default)] }]),
        Attack = Clip("Take Hold", .8f, false, static time => 1 - .5f * MathF.Sin(time / .8f * MathF.PI), [.. Whole(false)]),
        Greet = Clip("Take Note", 1.3f, false, static _ => 1,
            [.. Whole(false), new ObjectTrack("Head") { Angles = [(0, default), (.2f, new(-8, 0, 22)), (1, new(-8, 0, 22)), (1.3f, default)] }]),
        Shape = Body,
    };

    /// <summary>Oilcloth that has been through too many hands.</summary>
    static readonly Clay tape = new(new(.47f, .445f, .37f))
    {
        Stuff = Stuff.Cloth, Wet = .1f, Blend = .006f, Glow = .38f, Spots = new(.19f, .14f, .085f, .75f), SpotSize = .22f
    };
    /// <summary>
    /// Shared by the marks along his back and those on the loose tape; the figures take it over in
    /// another colour.
    /// </summary>
    static readonly Clay ink = new(new(.012f, .01f, .012f)) { Blend = .001f };

    /// <summary>Metres across the tape that he is.</summary>
    const float Broad = .44f, Thin = .055f;

    /// <summary>
    /// Handed to the beast as its Shape. It works bone by bone, and measures given to a place count
    /// from that bone.
    /// </summary>
    static void Body(Sculpture body)
    {
        body.Hollows = new(.02f, .025f, .05f, .6f);
        Clay worsted = new(new(.035f, .035f, .04f)) { Stuff = Stuff.Cloth, Blend = .012f, Spots = new(.09f, .08f, .065f, .75f), SpotSize = .12f };
        Clay linen = worsted with { Color = new(.5f, .46f, .36f), Blend = .004f, Glow = .1f, Spots = new(.3f, .2f, .1f, .6f), SpotSize = .07f };
        for (int i = 1; i <= Pieces; i++) Inches(body.At($"Piece {i}"), i);
        // From .01 before the joint to .03 beyond the end of the collar, so it reaches under the
        // first piece and no gap shows when he bends there.
        body.At("Collar").Add(tape, Hold.Flows, Block(new(0, 0, -First / 2 - .01f), new(Broad * .8f, Thin, First + .04f), .02f));
        Clay skin = new(new(.6f, .53f, .41f)) { Blend = .012f, Wet = .2f, Spots = new(.33f, .25f, .19f, .7f), SpotSize = .03f, Glow = .1f };
        Clay nail = skin with { Color = new(.3f, .22f, .13f), Wet = 1, Blend = .002f };
        // Run for the left and the right side with the same left names and negative x; the place
        // does the mirroring.
        body.BothSides(side =>
        {
            Sleeve(side, worsted, linen, "Arm", "Forearm", "Hand");
            Sleeve(side, worsted, linen, "Thigh", "Shank", "Hind Hand");
            side.Finely().Planted(skin, nail, "Left Hand", "Left Fingers", 1.35f);
            side.Finely().Planted(skin, nail, "Left Hind Hand", "Left Hind Fingers", 1.35f);
            Loose(side.At("Left Tape").Finely());
        });
        // The pins stand in the middle of his back, so they are made once, outside of BothSides.
        // The bead covers the end of the shaft: it begins at .129, and the shaft ends at .15.
        foreach (string pin in pins)
        {
            var place = body.At(pin);
            place.Add(new(new(.8f, .82f, .86f)) { Wet = 1, Blend = .001f, Glow = .15f }, Engine.Shape.Limb(new(0, -.05f, 0), new(0, .15f, 0), .007f, .007f));
            place.Add(new(new(.97f, .97f, .92f)) { Wet = 1, Blend = .002f, Glow = .85f }, Ball(new(0, .165f, 0), .036f));
        }
        // In here a unit is half a metre, so all numbers in Cutter, Mouth and Looks are twice what
        // they measure on him: a finger at 1.12 is .56 above the neck.
        Cutter(body.At("Head").In(.5f).Finely(), linen);
    }

    /// <summary>Both sides of a tape are marked, and at each place for a pin stands how many there are by then.</summary>
    static void Inches(Place piece, int which)
    {
        const int marks = 4;
        // Half the width, give or take .013 metres. The number of the piece goes into the wave, so
        // that the edges don't repeat from piece to piece.
        float Frays(int i) => Broad / 2 + .013f * MathF.Sin(i * 2.7f + which * 1.9f);
        // It is .02 longer than its bone, .01 at either end, so neighbours overlap by .02 and the
        // tape stays whole in a bend.
        piece.Add(tape, Hold.Flows, Block(new(0, 0, -Long / 2), new(Broad, Thin, Long + .02f), .01f));
        foreach (int side in (int[])[-1, 1])
            piece.Add(tape with { Color = tape.Color * .5f }, Hold.Flows, Strand([new(side * Frays(side), 0, .01f), new(side * Frays(side + 3), 0, -Long / 2),
                new(side * Frays(side + 5), 0, -Long - .01f)], Thin * .65f, Thin * .65f));
        // Four marks, .055 metres apart, with the first one long. They are .008 thicker than the
        // tape and stand out .004 above and below, so one block marks both faces.
        for (int i = 0; i < marks; i++)
        {
            float far = i == 0 ? .3f : .13f;
            piece.Add(ink, Hold.Flows, Block(new(Broad / 2 - far / 2, 0, -(i + .5f) * Long / marks), new(far, Thin + .008f, i == 0 ? .022f : .015f), .003f));
        }
        // Pieces 3 to 7 give rows 0 to 4, the figures 1 to 5, on the same pieces as the pins. They
        // are on the underside, at -Thin / 2, where left and right change places; that is why X is
        // taken off instead of added. Y runs towards his head.
        if (which - 3 is >= 0 and var number && number < Measures)
            piece.Add(ink with { Color = new(.26f, .015f, .012f) }, Hold.Flows, Strand(Array.ConvertAll(figures[number], point =>
                new Vector3(.02f - point.X * .14f, -Thin / 2, -Long * .55f + (point.Y - .5f) * .15f)), .013f, .013f)
                .Select(static line => line.Wide(1, .5f)).ToArray());
    }

    /// <summary>From 1 to 5, as a hand writes them: to the right, and up.</summary>
    static readonly Vector2[][] figures =
    [
        [new(.36f, .84f), new(.55f, 1), new(.55f, 0)],
        [new(.1f, .75f), new(.25f, .96f), new(.6f, 1), new(.85f, .8f), new(.75f, .5f), new(.1f, 0), new(.95f, 0)],
        [new(.1f, .9f), new(.5f, 1), new(.85f, .8f), new(.7f, .58f), new(.4f, .52f), new(.8f, .42f), new(.9f, .2f), new(.6f, 0), new(.1f, .06f)],
        [new(.75f, 0), new(.75f, 1), new(.05f, .32f), new(1, .32f)],
        [new(.9f, 1), new(.2f, 1), new(.15f, .58f), new(.6f, .62f), new(.9f, .4f), new(.8f, .1f), new(.5f, 0), new(.1f, .08f)],
    ];

    /// <summary>
    /// For arms and legs alike; only the names differ.
    /// </summary>
    static void Sleeve(Place side, Clay cloth, Clay cuff, string upper, string lower, string hand)
    {
        Place arm = side.At($"Left {upper}"), forearm = side.At($"Left {lower}");
        // Read from the skeleton, so a sleeve follows when Limb puts a joint elsewhere.
        Vector3 elbow = arm.Joint($"Left {lower}"), wrist = forearm.Joint($"Left {hand}");
        arm.Add(cloth, Engine.Shape.Limb(default, elbow, .055f, .047f));
        forearm.Add(cloth, Engine.Shape.Limb(default, wrist * .72f, .047f, .042f));
        // It begins at .7 of the way while the cloth ends at .72, so nothing shows between them,
        // and it stops at .93 to leave the wrist free.
        forearm.Add(cuff, Cone(wrist * .7f, wrist * .93f, .04f, .043f, .006f));
    }

    /// <summary>Sixty inches, and none of them is the same.</summary>
    static void Loose(Place end)
    {
        // It lies along its bone, from .01 before the joint to .61 behind it: just more than Taut,
        // so that in Fit it reaches from one hand to the other.
        end.Add(tape with { Blend = .002f }, Block(new(0, 0, -.3f), new(.014f, .07f, .62f), .005f));
        // Twelve marks, .05 metres apart. Each fourth one is .08 wide and crosses the whole tape
        // of .07; the others keep to one edge. All of them are thicker than the tape, so they show
        // on both faces.
        for (int i = 0; i < 12; i++) end.Paint(ink, Block(new(0, i % 4 == 0 ? 0 : -.022f, -.025f - i * .05f), new(.05f, i % 4 == 0 ? .08f : .034f, .012f)));
    }

    /// <summary>By how much higher than the joint of his shears he has his eyes: there has to be room for a mouth.</summary>
    const float Brow = .32f;

    /// <summary>Every tailor has his pins there, and he has all of them.</summary>
    static void Mouth(Place head, Clay skin)
    {
        // What is added here moves with the jaw but is measured from the same point as the head,
        // so both lips can share high and ahead.
        var jaw = head.On("Jaw");
        const float high = .54f, ahead = .15f;
        head.Add(skin with { Blend = .06f }, Ball(new(0, high + .09f, -.06f), new Vector3(.25f, .14f, .2f)));
        jaw.Add(skin with { Blend = .05f }, Ball(new(0, high - .07f, -.05f), new Vector3(.22f, .1f, .19f)));
        Clay lip = skin with { Color = new(.25f, .1f, .11f), Blend = .02f, Wet = .5f, Glow = .05f };
        // The corners lie .11 further back than the middle, which bends the lip round the face.
        // The same function makes both: low lifts or drops the corners, and middle does so in
        // between.
        Shape[] Lip(float wide, float low, float middle, float thick) =>
            Bow(new(-wide, high + low, ahead - .11f), new(0, high + middle, ahead), new(wide, high + low, ahead - .11f), thick, thick);
        head.Finely().Add(lip, Lip(.21f, .01f, .055f, .022f));
        jaw.Finely().Add(lip, Lip(.2f, -.012f, -.075f, .026f));
        head.Finely().Carve(new(new(.035f, .008f, .01f)) { Blend = .01f, Wet = .4f }, Ball(new(0, high - .01f, ahead - .02f), new Vector3(.19f, .04f, .15f)));
        // stuck through both lips from outside: their heads are on them like beads, and their points are all the teeth he has
        Clay steel = new(new(.8f, .82f, .86f)) { Wet = 1, Blend = .001f, Glow = .3f }, bead = new(new(.93f, .9f, .8f)) { Wet = 1, Blend = .001f, Glow = .4f };
        const int all = 15;
        for (int i = 0; i < all; i++)
        {
            // share runs across the mouth from -.93 to .93, with 0 for the eighth pin. bent grows
            // with its square and sets the outer pins further back, as the lips curve; longer
            // makes the lengths uneven.
            float share = (i + .5f) / all * 2 - 1, bent = .1f * share * share, longer = .025f * MathF.Sin(i * 5);
            // Even ones are stuck in above and point down, odd ones the other way round: eight
            // hang from the head and seven stand on the jaw, so they part when it opens.
            int low = i % 2 == 1 ? -1 : 1;
            var place = (low < 0 ? jaw : head).Finely();
            // The root is beyond one lip and the tip past the middle on the other side. For the
            // eighth pin, on the jaw, the root is at .54 - .085 = .455 and the tip at about .58.
            Vector3 root = new(share * .19f, high + low * (.085f - bent * .5f), ahead + .02f - bent),
                tip = new(share * .165f, high - low * (.05f + longer - bent * .4f), ahead + .015f - bent);
            place.Add(steel, Engine.Shape.Limb(root, tip, .0105f, .004f));
            place.Add(bead, Ball(root, .02f));
        }
    }

    /// <summary>Where another has his head he has a hand, larger than the others: it has done all the work.</summary>
    static void Cutter(Place head, Clay linen)
    {
        Clay iron = new(new(.075f, .095f, .12f)) { Wet = .6f, Blend = .004f, Glow = .04f, Spots = new(.03f, .035f, .045f, .55f), SpotSize = .2f };
        Clay skin = new(new(.36f, .39f, .39f)) { Blend = .035f, Glow = .12f, Spots = new(.19f, .2f, .23f, .65f), SpotSize = .11f };
        Clay nail = skin with { Color = new(.13f, .14f, .15f), Wet = .6f, Blend = .004f };
        Clay worsted = new(new(.035f, .035f, .045f)) { Stuff = Stuff.Cloth, Blend = .006f };
        head.Add(worsted, Cone(new(0, -.06f, -.15f), new(0, .22f, -.17f), .19f, .215f, .02f));
        for (int i = 0; i < 9; i++)
        {
            // Nine stripes, 26 degrees apart, from -104 to 104, where 0 is straight ahead. They
            // run between the two heights of the sleeve and lean back and widen as it does.
            var (sin, cos) = MathF.SinCos((i - 4) * 26 * Maths.Radians);
            head.Paint(linen, Engine.Shape.Limb(new(sin * .2f, -.06f, cos * .2f - .15f), new(sin * .225f, .22f, cos * .225f - .17f), .009f, .009f));
        }
        head.Add(linen, Cone(new(0, .2f, -.17f), new(0, .29f, -.175f), .2f, .205f, .02f));
        // Wrist, palm and the ball of the thumb are measured from Brow where they lie above the
        // mouth, so all of them rise together when it is changed.
        head.Add(skin, Engine.Shape.Limb(new(0, .14f, -.17f), new(-.01f, .34f + Brow, -.18f), .12f, .14f),
            Ball(new(-.04f, .53f + Brow, -.17f), new Vector3(.27f, .28f, .105f)),
            Ball(new(.1f, .4f + Brow, -.13f), new Vector3(.14f, .17f, .1f)));
        Mouth(head, skin);
        head.BothSides(side =>
        {
            // one is for a thumb, and the other for a whole hand
            float wide = side.IsRight ? .17f : .25f;
            // x is negative for both, since the place mirrors the right one. The rings differ in
            // size and height, so each side has its own numbers.
            Vector3 eye = new(side.IsRight ? -.225f : -.27f, (side.IsRight ? .5f : .61f) + Brow, .05f);
            side.Add(iron, Ring(eye, wide, .034f).Wide(1, 1.2f).Turned(pitch: 82, yaw: -8, roll: 0));
            // The eye is set .07 behind its ring and is .78 of its radius: .195 in the left one,
            // whose opening is .25 - .034 = .216. A larger share would make it touch the iron.
            Looks(side, skin, eye - new Vector3(0, 0, .07f), wide * .78f);
            // round his mouth, like two cheeks
            side.Add(iron, Bow(eye + new Vector3(-.03f, -wide, .01f), new(-.37f, .44f, .1f), side.Joint("Left Blade") + new Vector3(0, 0, .02f), .042f, .06f));
            // The blade is measured in metres, and dividing it by .5 keeps its length in this
            // place of half units. Turned by -Drawn it lies along its bone as that rests.
            Blade(side.On("Left Blade").From(side.Joint("Left Blade")).Turned(yaw: -Drawn), iron, blade / .5f);
        });
        // Made once for both blades, since it covers the place where they turn.
        head.Add(iron, Ball(head.Joint("Left Blade") + new Vector3(.03f, .01f, .06f), new Vector3(.065f, .065f, .05f)));
        // they hold both rings from outside, and leave them free
        for (int i = 0; i < 4; i++)
        {
            // The fingers lie .118 below each other, from 1.12 down to .766. longer is how far one
            // reaches outwards, and below zero it shortens: the first and the last are shorter
            // than the two between them.
            float high = .8f + Brow - .118f * i, longer = i switch { 0 => -.07f, 3 => -.05f, _ => .02f };
            // its sinews
            head.Add(skin with { Blend = .02f },
                Bow(new(.03f - .02f * i, .22f + Brow, -.3f), new(-.02f, high - .12f, -.32f), new(-.21f, high - .02f, -.19f), .018f, .04f));
            Finger(new(-.1f, high - .03f, -.2f), new(-.34f, high, -.2f), new(-.54f - longer, high, -.08f), new(-.57f - longer, high - .01f, .08f),
                new(-.47f - longer, high - .02f, .13f), .056f - .004f * MathF.Abs(i - 1.4f));
        }
        // The thumb is at positive x, across from the four fingers. This is a single hand, so it
        // is added to the head and not to both sides.
        Finger(new(.12f, .38f + Brow, -.16f), new(.3f, .42f + Brow, -.17f), new(.43f, .47f + Brow, -.07f), new(.455f, .53f + Brow, .07f),
            new(.38f, .57f + Brow, .12f), .064f);

        void Finger(Vector3 root, Vector3 through, Vector3 knuckle, Vector3 joint, Vector3 tip, float thick)
        {
            Clay own = skin with { Blend = .012f };
            // The strand gets thinner towards the tip, and a ball thicker than the strand at each
            // of the two joints makes them bony.
            head.Add(own, [.. Strand([root, through, knuckle, joint, tip], thick * 1.05f, thick * .8f), Ball(knuckle, thick * 1.13f),
                Ball(joint, thick * 1.04f)]);
            // Which way the finger goes from its knuckle: it spaces the three creases and tells
            // the nail its side.
            var across = joint - knuckle;
            for (int line = -1; line < 2; line++)
                head.Paint(own with { Color = new(.12f, .13f, .15f, .7f), Blend = .012f }, Ball(knuckle + across * (.06f * line) + new Vector3(0, 0, thick),
                    new Vector3(.005f, thick * .7f, .03f)));
            // Three quarters of the way to the tip, on the outer side: the four fingers give a
            // sign of -1 and the thumb 1. If knuckle and joint had the same x, the sign would be 0
            // and the nail would sink to the middle.
            head.Add(nail, Ball(Vector3.Lerp(joint, tip, .75f) + new Vector3(MathF.Sign(across.X) * thick * .75f, 0, thick * .2f),
                new Vector3(thick * .25f, thick * .55f, thick * .7f)));
        }
    }

    /// <summary>He has an eye for it, and holds the rings before both as others do their glasses.</summary>
    static void Looks(Place side, Clay skin, Vector3 eye, float wide)
    {
        // The socket is larger than the eye but further back: its front ends at 1.12 - .35 = .77
        // of the radius, so the eyeball stands out of it.
        side.Add(skin with { Color = skin.Color * .6f }, Ball(eye - new Vector3(0, 0, wide * .35f), wide * 1.12f));
        side.Add(new(new(.78f, .72f, .58f)) { Wet = 1, Glow = .3f, Blend = .004f, Spots = new(.6f, .34f, .25f, .45f), SpotSize = .016f }, Ball(eye, wide));
        // The foremost point of the eyeball. Iris and pupil are both centred on it, the smaller
        // one last so that it lies on the larger.
        Vector3 looks = eye + new Vector3(0, 0, wide);
        side.Paint(new(new(.3f, .26f, .12f)) { Wet = 1, Glow = .2f, Blend = .006f }, Ball(looks, wide * .42f));
        side.Paint(new(new(.01f, .01f, .012f)) { Wet = 1, Blend = .004f }, Ball(looks, wide * .12f));
        side.Paint(skin with { Color = skin.Color * .5f, Blend = .012f }, Ball(eye + new Vector3(0, wide * 1.15f, wide * .6f), wide * .75f));
    }

    /// <summary>Flat, cold, and ground too often: its edge is the only thing about him that is clean.</summary>
    static void Blade(Place blade, Clay iron, Vector3 tip)
    {
        Clay edge = new(new(.42f, .5f, .58f)) { Wet = 1, Blend = .002f, Glow = .14f, Spots = new(.13f, .16f, .2f, .6f), SpotSize = .1f };
        blade.Add(iron, Cone(default, tip, .085f, .012f, .003f).Wide(1, .24f));
        // Towards the other blade, as seen from the left one. The edge begins this far beside the
        // middle and keeps a tenth of it at the tip, so that both run into one point; the hollow
        // lies on the opposite side.
        Vector3 inwards = new(.066f, 0, 0);
        blade.Add(edge, Cone(tip * .12f + inwards, tip + inwards * .1f, .03f, .006f, .002f).Wide(1, .3f));
        // where the smith has hollowed it out
        blade.Paint(iron with { Color = iron.Color * .25f, Wet = 0, Blend = .002f },
            Engine.Shape.Limb(tip * .16f - inwards * .3f, tip * .72f - inwards * .1f, .013f, .007f).Wide(1, 9));
    }

    /// <summary>
    /// It stands last because it reads beast and the three endings. A kill's state is named after
    /// its flags, so the one with three of them becomes "Kill Hidden, OnStairs, AtWall", and
    /// changing its flags changes that name.
    /// </summary>
    public static readonly Creature Creature = new("Inchmeal")
    {
        Description = "Each time he sees you he takes a measure. With five he finds you wherever you hide.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.2f,
        Face = new(Bone.Head, new(0, .35f, .1f), .46f),
        Walk = Prowls.Glide with { Speed = 1.4f }, Chase = Prowls.Glide with { Name = "Loop", Speed = 4.9f },
        Kills =
        [
            new(Catch.FromBehind, spans)
            {
                // It names no Jolt, so Kill takes the one for Catch.FromBehind, which turns the
                // view over by 26 degrees. Fit gets the one for Catch.Anywhere in the same way,
                // and only Cut brings its own.
                Begins = 1.6f, View = 76, Away = 1.45f, Ends = .86f, Dark = .3f, Light = new(.62f, .8f, 1), LitFrom = new(-.4f, -.3f, .1f),
                Air = (new(.004f, .007f, .012f), .4f), Then = new(1.06f, new(Bone.Head, new(0, .32f, .12f), .34f)) { Takes = .1f }
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, cuts)
            {
                Jolt = new() { From = 1.4f, Steps = 3 }, Looks = new(24, 0, 0), View = 84, Away = 1.25f, Ends = .7f, LitFrom = new(.4f, -.1f, 0),
                Air = (new(.004f, .006f, .01f), .7f)
            },
            new(Catch.Anywhere, fits)
            {
                Begins = 1.8f, View = 74, Away = 1.5f, Ends = .8f, Dark = .3f, Light = new(1, .84f, .6f), LitFrom = new(.1f, .5f, .2f),
                Air = (new(.008f, .006f, .004f), .4f), Then = new(1, new(Bone.Head, new(0, .3f, .12f), .36f)) { Takes = .1f }
            },
        ],
        Rhythm = new() { Cocks = .7f, Comes = [.8f, 1.25f], Takes = .1f },
        Voice = new()
        {
            Pitch = 290, Length = .68f, Rough = .1f, Breath = .3f, Open = 0, Front = .9f, Says = "Hmmm? Hm, hm!", Hums = "A e A e A e G - -3", Beat = .15f,
            Pants = .6f, Giggles = 2, Stays = Nearby.Pins, Cry = Screams.Pinned
        },
        Tread = Treads.Tape,
        Temper = new()
        {
            Sight = 28, View = 150, Hearing = 7, Patience = 4, Gathers = .5f, Rage = .07f, Vague = 8, Clears = 2, Overlooks = 35,
            Visits = [Visit.Looms, Visit.GoesRound]
        },
    };
}
