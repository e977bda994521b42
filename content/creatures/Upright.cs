/*
 * Builds a piano creature out of static data: a skeleton, clips that move it, a sculpted body and
 * the settings that join them. Creature is what other code gets; it takes in beast, which carries
 * the skeleton, its clips and Body, and the endings, which build their clips when they are called.
 * Skeleton, tracks and sculpture meet by bone name, so a bone renamed in one must be renamed in
 * the others. Static fields fill from top to bottom: bones, within, hides and peeps must stand
 * above beast, and beast, rests and lies above Creature, or they would be read while still null or
 * zero.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A piano with both candles lit, and somebody holds up its lid from within. She rolls where she has aimed, and can't turn before her chord has
/// died away.</summary>
public static class Upright
{
    /// <summary>
    /// Half the width, half the depth and the height in metres. Half * 2 gives 1.48 for the blocks
    /// in Body, and High is also the height of the hinges of the lid, which lie at z -Deep + .03 =
    /// -.27. Held reckons from that same hinge, so a change here moves the hands with the lid.
    /// </summary>
    const float Half = .74f, Deep = .3f, High = 1.28f;

    /// <summary>
    /// Places here are measured from the floor, while clips place a bone from its parent: Case
    /// rests .3 up, so a height in a Case child's track is .3 less than it would be here. Limbs are
    /// listed for the left alone, yet clips and legs name Right Hold and Right Arm too, and rely on
    /// the skeleton to have them. The five key bones stand .26 apart, from x -.52 to .52, and are
    /// called Keys 1 to Keys 5; Plays and Body make up the same names.
    /// </summary>
    static readonly Skeleton bones = new("The Upright",
    [
        new("Case", null, new(0, .3f, 0), new(0, 1.2f, 0)), new("Lid", "Case", new(0, High, -Deep + .03f), new(0, High, Deep)),
        new("Front", "Case", new(0, .8f, .2f), new(0, High, .2f)), // above her, so that it is a thing of its own
        new("Head", "Case", new(0, 2.2f, 0), new(0, 2.45f, 0)), new("Jaw", "Head", new(0, 2.23f, .02f), new(0, 2.2f, .11f)),
        new("Left Hold", "Case", new(-.36f, 3.6f, 0), new(-.36f, 2.8f, 0)),
        .. Enumerable.Range(0, 5).Select(i => new SkeletonBone($"Keys {i + 1}", "Case", new(-.52f + i * .26f, .7f, .2f), new(-.52f + i * .26f, .7f, .44f))),
        // four arms where there should be castors
        new("Left Arm", "Case", new(-.6f, .34f, .3f), IsLimb: true), new("Left Forearm", "Left Arm", new(-.72f, .22f, .34f)),
        new("Left Hand", "Left Forearm", new(-.68f, .075f, .36f)), new("Left Fingers", "Left Hand", new(-.68f, .02f, .46f), new(-.68f, .012f, .54f)),
        new("Left Hind Arm", "Case", new(-.6f, .34f, -.22f), IsLimb: true), new("Left Hind Forearm", "Left Hind Arm", new(-.73f, .22f, -.18f)),
        new("Left Hind Hand", "Left Hind Forearm", new(-.68f, .075f, -.18f)),
        new("Left Hind Fingers", "Left Hind Hand", new(-.68f, .02f, -.08f), new(-.68f, .012f, 0)),
    ]);

    /// <summary>Behind the strings.</summary>
    static readonly Vector3 within = new(0, .6f, -.03f);

    /// <summary>All of her is in there.</summary>
    static readonly ObjectTrack[] hides = [new("Head") { Position = [(0, within), (9, within)] }, .. LetsGo()];

    /// <summary>Metres from the hinges of the lid to where she holds it.</summary>
    const float Edge = .575f;

    /// <summary>
    /// Lays both hands down inside the case. Two equal keys, at 0 and 9 seconds, hold them still
    /// through a clip that is shorter than that. Without these tracks the hands would not be
    /// brought down from their place in the skeleton, some three metres up.
    /// </summary>
    static ObjectTrack[] LetsGo() => Hands(static side => [(0, new(side * .36f, .52f, -.02f)), (9, new(side * .36f, .52f, -.02f))]);

    /// <param name="ahead">Degrees from straight up.</param>
    static ObjectTrack[] Hands(Func<int, (float, Vector3)[]> places, float ahead = 0)
    {
        (float, Vector3)[] turned = [(0, new(ahead, 0, 0)), (9, new(ahead, 0, 0))];
        // Asks places once for the left (-1) and once for the right (1), so a caller writes side *
        // x and gets a mirrored pair. The tilt stays the same throughout: 0 keeps the hands
        // upright, as at the lid, and the 90 in rests lays them forward so that they can reach out
        // over the keys.
        return [new("Left Hold") { Position = places(-1), Angles = turned }, new("Right Hold") { Position = places(1), Angles = turned }];
    }

    /// <summary>Where the edge of the lid is, from the middle of her bottom.</summary>
    static Vector3 Held(int side, float ajar)
    {
        // The lid opens by negative degrees, hence the minus, which makes sin lift the edge. High
        // - .3 and .03 - Deep are the hinge as seen from Case. For ajar -50, sin is .766 and cos
        // .643, so the edge is at y .98 + .44 = 1.42 and z -.27 + .37 = .10; at 0 it is at y .98
        // and z .305, straight ahead of the hinge.
        var (sin, cos) = MathF.SinCos(-ajar * Maths.Radians);
        return new(side * .36f, High - .3f + Edge * sin, .03f - Deep + Edge * cos);
    }

    /// <summary>Over the upper edge of the front, by candlelight.</summary>
    static readonly Vector3 peeps = new(0, .93f, .02f);

    /// <summary>Degrees by which the lid stands ajar for that.</summary>
    const float Ajar = -50;

    /// <summary>
    /// Key times are shares of the length, and the first and last keys are equal so that a loop
    /// closes without a jerk. In the 3.2 seconds of Tinkle she looks across from 1.34 to 1.6, and
    /// ducks five centimetres from 1.92 to 2.18. That goes with the lid, which sinks by five
    /// degrees from 1.9 to 2.2; those times are written out in seconds there, so another length
    /// needs them changed as well.
    /// </summary>
    static ObjectTrack Peeps(float seconds) => new("Head")
    {
        Position = [(0, peeps), (seconds * .6f, peeps), (seconds * .68f, peeps - new Vector3(0, .05f, 0)), (seconds, peeps)],
        Angles = [(0, new(6, -16, 5)), (seconds * .42f, new(6, -16, 5)), (seconds * .5f, new(6, 18, -7)), (seconds * .9f, new(6, 18, -7)),
            (seconds, new(6, -16, 5))]
    };

    /// <summary>Somebody plays, and nobody sits there.</summary>
    static IEnumerable<ObjectTrack> Plays(float length, float beat, float deep = 5) => Enumerable.Range(0,
        5).Select(key => new ObjectTrack($"Keys {key + 1}")
    {
        Angles = [.. Enumerable.Range(0, (int)(length / beat) + 1).Select(i => (i * beat, new Vector3((i * 3 + key * 2) % 5 < 2 ? deep : 0, 0, 0)))]
    });

    /// <summary>The front falls open, and a face hangs in the strings.</summary>
    static Ending Opens(string name, Vector3 turned, float falls, bool plays) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Front") { Angles = [(0, default), (falls, default), (falls + .12f, new(112, 0, 0)), (falls + .2f, new(98, 0, 0)),
                (Rhythm.Length, new(104, 0, 0))] },
            new("Lid") { Angles = [(0, default), (Rhythm.Hush, new(-70, 0, 0)), (Rhythm.Length, new(-78, 0, 0))] },
            new("Head")
            {
                Position = [(0, within), (falls, within), (falls + .14f, new(0, .66f, .26f)), (Rhythm.Length, new(0, .66f, .3f))],
                Angles = [(0, default), (falls + .3f, turned * .3f), (1, turned), (1.5f, turned), (1.62f, -turned), (Rhythm.Length, -turned)]
            },
            new("Jaw") { Angles = [(0, default), (falls, default), (falls + .15f, new(30, 0, 0)), (1.2f, new(16, 0, 0)), (Rhythm.Length, new(26, 0, 0))] },
            .. Plays(Rhythm.Length, plays ? .07f : .19f, 7), .. LetsGo(),
        ],
    }.On(bones);

    /// <summary>A head lies on the keys, and plays with its cheek.</summary>
    static readonly Ending rests = static _ => new ObjectClip("Rest On The Keys", Rhythm.Length)
    {
        Tracks =
        [
            new("Head")
            {
                // until it stands up on its neck
                Position = [(0, new(.4f, .54f, .36f)), (Rhythm.Hush, new(-.06f, .51f, .36f)), (1.1f, new(-.06f, .51f, .36f)), (1.2f, new(0, .47f, .5f)),
                    (Rhythm.Length, new(0, .47f, .54f))],
                Angles = [(0, new(-60, 0, 84)), (Rhythm.Hush * .8f, new(-60, 0, 84)), (Rhythm.Hush, new(0, 0, 84)), (1.1f, new(0, 0, 84)),
                    (1.2f, new(-6, 0, 12)),
                    (Rhythm.Length, new(-6, 0, 6))]
            },
            // whoever plays comes through between them
            .. Hands(static side => [(0, new(side * .36f, .5f, -.1f)), (.92f, new(side * .42f, .5f, -.1f)), (1.02f, new(side * .42f, .5f, .5f)),
                (1.26f, new(side * .32f, .5f, .54f)), (1.36f, new(side * .21f, .5f, .62f)), (Rhythm.Length, new(side * .19f, .51f, .64f))], 90),
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (.42f, new(26, 0, 0)), (1, new(6, 0, 0)), (1.2f, new(28, 0, 0)),
                (Rhythm.Length, new(20, 0, 0))] },
            .. Plays(Rhythm.Length, .11f, 7),
        ],
    }.On(bones);

    /// <summary>The lid stands open, and somebody lies down there on his back.</summary>
    static readonly Ending lies = static _ => new ObjectClip("Lie In It", Rhythm.Length)
    {
        Tracks =
        [
            new("Lid") { Angles = [(0, new(-98, 0, 0)), (Rhythm.Length, new(-104, 0, 0))] },
            new("Head")
            {
                Position = [(0, new(0, .4f, -.02f)), (Rhythm.Hush, new(0, .64f, 0)), (.46f, new(0, .87f, -.01f)), (1.3f, new(0, .89f, 0)),
                    (Rhythm.Length, new(0, .92f, 0))],
                Angles = [(0, new(-62, 0, 0)), (.9f, new(-62, 0, 14)), (1.3f, new(-62, 0, -14)), (Rhythm.Length, new(-62, 0, -14))]
            },
            // and both hands come up for whoever looks in
            .. Hands(static side => [(0, new(side * .36f, .6f, .02f)), (Rhythm.Hush, new(side * .36f, .7f, .02f)), (.65f, new(side * .3f, 1.06f, .06f)),
                (1.1f, new(side * .3f, 1.02f, .06f)), (1.35f, new(side * .2f, 1.22f, .14f)), (Rhythm.Length, new(side * .18f, 1.26f, .16f))]),
            new("Jaw") { Angles = [(0, default), (.4f, default), (.5f, new(14, 0, 0)), (1.1f, new(4, 0, 0)), (1.24f, new(4, 0, 0)), (1.32f, new(52, 0, 0)),
                (Rhythm.Length, new(58, 0, 0))] },
            .. Plays(Rhythm.Length, .19f, 7),
        ],
    }.On(bones);

    /// <summary>
    /// In Tinkle the hands take their places from Held at the same times and angles as the lid has,
    /// so that they stay on its edge; change both together. Greet, Slam, Run Into It and Play
    /// Softly begin with hides instead, which keeps head and hands down while the lid shuts or lies
    /// shut. Their blows are timed between tracks: in Greet the lid falls shut at 1, just as the
    /// case comes down from its tilt, and in Run Into It the lid jumps after .4, when the case has
    /// reached its furthest point ahead.
    /// </summary>
    static readonly Beast beast = new("The Upright")
    {
        Skeleton = bones, Weight = 240, Wide = Half,
        Wears = ("Case", static () => new("Candles")
        {
            Position = new(0, .95f, .55f), Parts = [new Light { Color = new(1, .62f, .26f), Intensity = 1.6f, Range = 4.5f }]
        }),
        Stand = new ObjectClip("Tinkle", 3.2f)
        {
            Loops = true,
            Tracks =
            [
                Peeps(3.2f), .. Plays(3.2f, .2f),
                new("Lid") { Angles = [(0, new(Ajar, 0, 0)), (1.9f, new(Ajar, 0, 0)), (2.2f, new(Ajar + 5, 0, 0)), (3.2f, new(Ajar, 0, 0))] },
                .. Hands(static side => [(0, Held(side, Ajar)), (1.9f, Held(side, Ajar)), (2.2f, Held(side, Ajar + 5)), (3.2f, Held(side, Ajar))]),
            ],
        }.On(bones),
        // she aims, on her hind hands
        Greet = new ObjectClip("Strike A Chord", 1.2f)
        {
            Tracks =
            [
                .. hides, new("Lid") { Angles = [(0, default), (.3f, new(-64, 0, 0)), (.9f, new(-58, 0, 0)), (1, default), (1.2f, default)] },
                new("Case") { Angles = [(0, default), (.4f, new(-13, 0, 0)), (.9f, new(-13, 0, 0)), (1, new(5, 0, 0)), (1.2f, default)] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Slam", .7f)
        {
            Tracks = [.. hides, new("Lid") { Angles = [(0, default), (.2f, new(-80, 0, 0)), (.32f, default), (.7f, default)] }],
        }.On(bones),
        Rams = new ObjectClip("Run Into It", .9f)
        {
            Tracks =
            [
                .. hides, new("Case") { Position = [(0, new(0, .3f, 0)), (.28f, new(0, .3f, -.2f)), (.4f, new(0, .3f, .08f)), (.9f, new(0, .3f, 0))] },
                new("Lid") { Angles = [(0, default), (.4f, default), (.48f, new(-30, 0, 0)), (.7f, default), (.9f, default)] },
            ],
        }.On(bones),
        LooksIn = new ObjectClip("Play Softly", 2)
        {
            Loops = true,
            Tracks = [.. hides, .. Plays(2, .4f), new("Front") { Angles = [(0, default), (1, new(14, 0, 0)), (2, default)] }],
        }.On(bones),
        Legs = static () => new()
        {
            Legs = [new("Left Arm", 0), new("Right Hind Arm", .1f), new("Right Arm", .5f), new("Left Hind Arm", .6f)],
            Cycle = .42f, Stride = .7f, Ground = .56f, Lift = .07f, Roll = 30, Bounce = .012f, Rocks = 1.5f, Reach = .7f,
        },
        Shape = Body,
    };

    /// <summary>
    /// Hangs clay on the bones, part by part. Measures are from the bone that At names, except
    /// where From or In sets others, so numbers can't be carried over from one part to another as
    /// they are.
    /// </summary>
    static void Body(Sculpture body)
    {
        body.Hollows = new(.02f, .012f, .01f, .8f);
        body.Ridges = new(.5f, .3f, .16f, .6f);
        // nobody has polished it since
        Clay lacquer = new(new(.085f, .05f, .035f)) { Stuff = Stuff.Wood, Blend = .004f, Spots = new(.2f, .155f, .11f, .55f), SpotSize = .22f };
        Clay felt = new(new(.33f, .03f, .045f)) { Stuff = Stuff.Cloth, Blend = .006f }, brass = new(new(.42f, .31f, .15f)) { Wet = .35f, Blend = .002f,
            Glow = .05f };
        // Limbs use this as it is, and worn and the skin in Face are made from it by with. A new
        // Blend or Wet here reaches the hands at the lid too, but not the face, which sets its own
        // values for whatever is set here.
        Clay flesh = new(new(.7f, .55f, .48f)) { Blend = .012f, Wet = .35f, Spots = new(.5f, .34f, .31f, .5f), SpotSize = .03f, Glow = .05f };
        Clay nail = new(new(.36f, .3f, .22f)) { Wet = .6f, Blend = .002f };
        // Case stands .3 above the floor; this takes that off again, so that heights in box count
        // from the floor as they do in bones.
        var box = body.At("Case").From(new(0, -.3f, 0));

        // The lower block is solid from y .28 to .84. Above it there is only a back wall, from .72
        // to 1.28, which leaves a space behind the front for the strings, the head and the hands.
        // Filling it would bury the face that the endings show.
        box.Add(lacquer, Block(new(0, .56f, -.08f), new(Half * 2, .56f, .5f), .012f), Block(new(0, 1, -Deep + .05f), new(Half * 2, .56f, .08f), .01f));
        // The shelf for the keys has its top at y .665, just under the ivory, whose underside lies
        // at .682 when no key is down. The second block is the floor of the case, wider than the
        // rest by .025 on either side.
        box.Add(lacquer, Block(new(0, .64f, .3f), new(Half * 2, .05f, .36f), .012f), Block(new(0, .3f, 0), new(Half * 2 + .05f, .05f, .62f), .014f));
        // Written for the left, where x is negative; BothSides sees to the other side. What lies
        // in the middle or isn't symmetrical has to stay out of here.
        box.BothSides(side =>
        {
            side.Add(lacquer, Block(new(-Half + .03f, .98f, -.03f), new(.07f, .62f, .52f), .014f),
                Block(new(-Half + .04f, .74f, .34f), new(.085f, .17f, .28f), .03f));
            // turned columns under the keys
            side.Add(lacquer, Cone(new(-Half + .07f, .32f, .4f), new(-Half + .07f, .62f, .4f), .05f, .034f, .01f),
                Ring(new(-Half + .07f, .42f, .4f), .044f, .014f), Ring(new(-Half + .07f, .58f, .4f), .038f, .012f));
            // an arm of brass for each candle
            side.Add(brass, Strand([new(-.5f, .98f, .23f), new(-.54f, .95f, .34f), new(-.56f, 1, .4f)], .009f, .008f));
            // Begins where the brass strand ends, at (-.56, 1, .4), and its upper end at 1.02 is
            // where the candle starts. The strand, cup, candle and flame repeat these numbers, so
            // they have to be moved together.
            side.Add(brass, Cone(new(-.56f, 1, .4f), new(-.56f, 1.02f, .4f), .02f, .05f, .004f));
            side.Add(new(new(.88f, .82f, .66f)) { Blend = .006f, Glow = .25f }, Limb(new(-.56f, 1.02f, .4f), new(-.56f, 1.15f, .4f), .015f, .014f));
            // A flame of glowing clay, .04 above the candle. The Light itself is a single one in
            // Wears, midway between both candles, and doesn't follow if they are moved here.
            side.Add(new(new(1, .72f, .3f)) { Glow = 1, Blend = .003f }, Limb(new(-.56f, 1.19f, .4f), new(-.56f, 1.26f, .4f), .023f, .004f));
            // Front and hind limbs are built alike, so one pass over the names does for both. The
            // names have to match those in bones.
            foreach (var (upper, fore, hand, fingers) in (ReadOnlySpan<(string, string, string, string)>)
                [("Left Arm", "Left Forearm", "Left Hand", "Left Fingers"), ("Left Hind Arm", "Left Hind Forearm", "Left Hind Hand", "Left Hind Fingers")])
            {
                Place arm = side.At(upper), lower = side.At(fore);
                arm.Add(flesh, Hold.Bends, Limb(default, arm.Tip(upper), .052f, .038f));
                // The forearm swells to .04 at two fifths of its length and then narrows to .026
                // at the wrist. Both pieces have the same point and radius where they meet, and
                // the first starts with the .038 at which the upper arm ends, so no step shows at
                // the joints.
                lower.Add(flesh, Hold.Bends, Limb(default, lower.Tip(fore) * .4f, .038f, .04f), Limb(lower.Tip(fore) * .4f, lower.Tip(fore), .04f, .026f));
                side.Planted(flesh, nail, hand, fingers, 1.25f);
            }
        });
        // a back that has to hold all those strings
        Clay bone = new(new(.46f, .4f, .3f)) { Blend = .012f, Wet = .15f, Glow = .14f, Spots = new(.22f, .16f, .1f, .7f), SpotSize = .06f };
        for (int i = 0; i < 14; i++)
        {
            // Fourteen vertebrae climb from y .42 to 1.226, every other one .012 out of line. The
            // first seven sit at z -.345, because the lower block reaches back to -.33; from the
            // eighth, at y .854, only the back wall is behind them, at -.29, and -.31 keeps them
            // close to it.
            Vector3 at = new(.012f * (i % 2), .42f + i * .062f, i < 7 ? -.345f : -.31f);
            box.Add(bone, Ball(at, new Vector3(.042f, .024f, .04f)), Limb(at, at - new Vector3(0, .02f, .055f), .016f, .009f));
            // Even ones bear ribs, which makes seven pairs. Their ends reach out .54 at the
            // lowest, .66 at the sixth and eighth step, and .58 at the last pair, so that they
            // stay within Half. Each rib first bows away from the case and then comes back towards
            // it.
            if (i % 2 == 0)
                foreach (int side in (int[])[-1, 1])
                    box.Add(bone, Bow(at, at + new Vector3(side * .38f, .07f, -.075f),
                        at + new Vector3(side * (.68f - .02f * MathF.Abs(i - 7)), -.1f, .02f),
                        .024f, .015f));
        }
        // strings and hammers that one sees when she is open
        for (int i = 0; i < 30; i++)
            box.Add(brass with { Color = new(.5f, .4f, .22f) }, Limb(new(-.6f + i * .041f, .84f, -.19f), new(-.56f + i * .039f, 1.25f, -.19f), .004f,
                .004f));
        // The felt rests at the top of the lower block and ahead of the strings, which hang at z
        // -.19.
        box.Add(felt, Block(new(0, .85f, -.12f), new(1.3f, .04f, .08f), .01f));

        var lid = body.At("Lid");
        // Measured from the hinge, the board runs from z -.03 to .57. Edge, .575, is just past
        // that, so another depth here needs another Edge, or the hands will hold on to nothing.
        lid.Add(lacquer, Block(new(0, .02f, .27f), new(Half * 2 + .05f, .035f, .6f), .012f));
        Clay worn = flesh with { Color = new(.5f, .43f, .34f), Spots = new(.24f, .17f, .12f, .7f), SpotSize = .06f, Glow = .07f };
        body.BothSides(side => Holds(side.At("Left Hold").Finely(), worn, nail));
        var front = body.At("Front");
        // It is 1.34 wide and stands between side walls whose inner faces are 1.35 apart, so it
        // can fall open without touching them. Its bone lies along the bottom, which is why a
        // positive pitch in Opens lets it drop forwards.
        front.Add(lacquer, Block(new(0, .245f, .01f), new(Half * 2 - .14f, .43f, .03f), .008f));
        // The face of the board lies at z .025 and this block begins at .0225, so it takes off
        // only 2.5 millimetres. A small shift of either one loses the recess or cuts deep into the
        // board.
        front.Carve(lacquer with { Color = new(.05f, .02f, .015f) }, Block(new(0, .25f, .035f), new(.52f, .3f, .025f), .006f));
        // fretwork with silk behind it, as if there were something to be heard
        front.BothSides(side => side.Add(brass, Ring(new(-.46f, .25f, .026f), .085f, .007f).Turned(pitch: 90),
            Ring(new(-.46f, .25f, .026f), .05f, .006f).Turned(pitch: 90)));

        Clay ivory = new(new(.86f, .8f, .66f)) { Wet = .7f, Blend = .001f, Glow = .2f, Spots = new(.6f, .48f, .3f, .5f), SpotSize = .05f };
        Clay ebony = new(new(.015f, .014f, .014f)) { Wet = .9f, Blend = .001f };
        for (int group = 0; group < 5; group++)
        {
            // Seven keys share a bone and sink together when Plays turns it. There (i * 3 + key *
            // 2) % 5 < 2 holds for two of the five groups at any beat, beginning with Keys 1 and
            // Keys 4, and the pattern comes round again after five beats.
            var keys = body.At($"Keys {group + 1}");
            for (int i = 0; i < 7; i++)
            {
                // Centres the seven on their bone, from -.111 to .111. Seven times .0371 is .26,
                // the distance between the bones, so the row goes on from group to group without a
                // gap.
                float x = (i - 3) * .0371f;
                // some are teeth by now
                bool tooth = (group * 7 + i) % 9 == 4;
                // Counted through from 0 to 34, keys 4, 13, 22 and 31 become teeth. They are as
                // wide as the others and start near the same place, so the row isn't broken.
                keys.Add(ivory, tooth ? Limb(new(x, 0, .1f), new(x, -.012f, .275f), .017f, .012f) : Block(new(x, -.004f, .14f), new(.034f, .028f, .24f),
                    .004f));
                // Five black keys to a group, set half a key to the right so that they lie over
                // the joint between two white ones. Leaving out 2 and 6 gives the twos and threes
                // of an octave that starts at C.
                if (i % 7 is not 2 and not 6) keys.Add(ebony, Block(new(x + .0185f, .018f, .1f), new(.016f, .024f, .15f), .004f));
            }
        }
        Face(body, flesh, felt);
    }

    /// <summary>Fingers over the edge, and an arm that goes down into the dark.</summary>
    static void Holds(Place edge, Clay skin, Clay nail)
    {
        // The arm ends in the same point round which the ball of the hand is laid, so they stay
        // joined if it is moved. The origin is the edge of the lid, where Held puts this bone, and
        // the palm lies below and behind it.
        Vector3 palm = new(0, -.045f, -.035f);
        edge.Add(skin, [.. Strand([new(.02f, -.66f, -.07f), new(.01f, -.3f, -.05f), palm], .036f, .025f), Ball(palm, new Vector3(.05f, .036f, .024f))]);
        for (int i = 0; i < 4; i++)
        {
            // Spreads four fingers evenly from x -.042 to .042. Because 1.4 lies off the middle,
            // far comes to .039, .047, .045 and .037: the second finger is the longest and the
            // last the shortest.
            float x = (i - 1.5f) * .028f, far = .05f - .008f * MathF.Abs(i - 1.4f);
            // The finger comes from under the lid, passes round before its edge and bends back
            // over the top, with far deciding how far it reaches in.
            edge.Add(skin with { Blend = .004f }, Strand([new(x, -.035f, -.02f), new(x, -.005f, .022f), new(x, .045f, .024f),
                new(x, .052f, .01f - far * .6f), new(x, .036f, -.004f - far)], .0135f, .0095f));
            // Takes far as well, so the nail stays on its fingertip, .01 above the end of the
            // strand, whatever the length.
            edge.Add(nail, Ball(new(x, .046f, -.002f - far), new Vector3(.008f, .004f, .01f)));
        }
    }

    /// <summary>On each of its lids rests a hammer.</summary>
    static void Face(Sculpture body, Clay flesh, Clay felt)
    {
        // From here on the measures are those of the head after In, not those used in Body: the
        // wires begin at y 1.04, though the bone is only .25 long.
        var head = body.At("Head").In(.34f);
        Clay skin = flesh with { Color = new(.56f, .49f, .38f), Spots = new(.26f, .18f, .12f, .7f), Blend = .07f, SpotSize = .16f, Wet = .2f, Glow = .06f };
        head.Skull(skin, 0);
        head.Nose(skin, .8f);
        head.Mouth(skin with { Color = new(.4f, .12f, .12f), Wet = .9f }, .19f, .018f, -.04f, .08f, .07f, new(new(.9f, .86f, .74f)) { Wet = .9f });
        Clay wire = new(new(.3f, .22f, .12f)) { Wet = .4f, Blend = .004f };
        for (int i = 0; i < 7; i++)
        {
            // they have grown into it
            float x = -.3f + i * .1f;
            // Front gives the points on the face, so the wire follows its shape instead of running
            // straight through. Above the forehead the seven wires are spread by a quarter, and
            // below the chin they draw in by a tenth: the outermost goes from x -.375 over -.3 to
            // -.27.
            var cheek = head.Front(x, .3f);
            head.Add(wire, Strand([new(x * 1.25f, 1.04f, .05f), head.Front(x, .72f), head.Front(x, .5f), cheek, new(x * .9f, -.14f, .26f)], .006f, .006f));
        }
        head.BothSides(side =>
        {
            side.Add(skin with { Blend = .03f }, Ball(side.Front(-.15f, .44f) - new Vector3(0, 0, .05f), .085f));
            side.Add(new(new(.95f, .9f, .8f)) { Wet = 1, Glow = .35f, Blend = .003f }, Ball(side.Front(-.15f, .41f) - new Vector3(0, 0, .035f),
                new Vector3(.06f, .035f, .05f)));
            // Head and shaft of the hammer are both set off from this one point, so they move as
            // one. The shaft rises by .44 and leans outwards by .05.
            var lid = side.Front(-.15f, .47f);
            side.Add(felt with { Color = new(.75f, .7f, .62f), Blend = .01f }, Ball(lid + new Vector3(0, .02f, .03f), new Vector3(.05f, .055f, .05f)));
            side.Add(new(new(.4f, .25f, .13f)) { Stuff = Stuff.Wood, Blend = .006f }, Limb(lid + new Vector3(0, .06f, .04f),
                lid + new Vector3(-.05f, .5f, .02f), .016f, .016f));
        });
    }

    /// <summary>
    /// The endings are handed over as functions, so their clips aren't built along with this field.
    /// Both visits have an Aside of zero, so she comes straight up to him and doesn't go round,
    /// which suits a creature that can't turn as she rolls.
    /// </summary>
    public static readonly Creature Creature = new("The Upright")
    {
        Description = "She can't turn once she rolls. Let her come, and step aside.",
        Beast = beast, Portrait = 1.3f,
        Proportions = new() { Size = .75f },
        Face = new(Bone.Head, new(0, .15f, .12f), .36f),
        Walk = Prowls.Glide with { Speed = 1.3f }, Chase = Prowls.Glide with { Name = "Roll", Speed = 5.7f },
        Kills =
        [
            new(Catch.FromBehind, Opens("Open", new(0, 0, 20), .3f, true))
            {
                // For the ending above, falls is .3: the front starts to drop then, hits 112
                // degrees at .42, springs back to 98 at .5 and sags to 104. In Opens some keys
                // come at falls plus a little and others at fixed times, so falls has to stay
                // under .7, or the head's key at falls + .3 would come after its key at 1.
                Jolt = new() { From = 1.6f },
                Begins = 3.2f, Ends = .7f, Shows = new(Bone.Head, new(0, .14f, .12f), .46f), LitFrom = new(-.4f, -.3f, .1f),
                Then = new(.95f, new(Bone.Head, new(0, .15f, .13f), .22f)) { Unseen = true, LitFrom = new(.3f, .1f, 0) }
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, rests)
            {
                Jolt = new() { Cocks = 18 },
                Shows = new(Bone.Head, new(0, .15f, .12f), .4f), View = 70, Away = .7f, Ends = .6f,
                    Then = new(.94f, new(Bone.Head, new(0, .15f, .12f), .19f)) { Takes = .16f }
            },
            new(Catch.Anywhere, lies)
            {
                Jolt = new() { From = 1.6f, Steps = 3 },
                Shows = new(Bone.Head, new(0, .12f, .12f), .46f) { Turn = new(-1, 0, 0) }, View = 84, Ends = .72f, Dark = .25f, Light = new(1, .66f, .3f),
                LitFrom = new(-.3f, -.2f, .3f), LitTo = new(.3f, -.2f, .3f),
                // it is the song that he hears
                Then = new(.96f, new(Bone.Head, new(0, .06f, .13f), .24f)) { Takes = .08f, Over = -14 }
            },
        ],
        Rhythm = new() { Cocks = .2f, Comes = [.3f, .6f, .9f], Takes = .1f },
        Voice = new()
        {
            Pitch = 110, Length = 1.4f, Breath = 0, Plays = Throatless.Strings, Open = .2f,
            Calls = "E A3 E5", Stays = Nearby.Tunes, Hums = "A - E A2 - C - A -2", Beat = .35f, Cry = Screams.Snapped
        },
        Tread = Treads.Chords,
        Temper = new()
        {
            Sight = 26, SureSight = 12, View = 70, Hearing = 6, Patience = 5, Gathers = .9f, Rage = .1f, Rolls = 1.9f,
                Forbids = static him => him.Away > 3.2f,
            Visits = [Visit.Greets, Visit.Feints]
        },
    };
}
