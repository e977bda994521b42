/*
 * Describes a creature made of an upturned bath on eight arms, with somebody inside it: skeleton,
 * clips, shape and finally the settings that tie them together. Bath hangs on Frame, Head on Bath,
 * and Jaw and Plug on Head, so whatever tips the bath carries him along, and clips turn the head
 * back where he should stay upright. The clips for walking about are put together from Rests and
 * Tips; the endings bring their own tracks and are only built when asked for. Static fields are
 * filled from top to bottom, so arms, bones, the resting places and the endings must stay above
 * what reads them.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A bath upside down, on eight elbows. Its water stays in it, and so does he who lies there: since nobody came to let him out.</summary>
public static class Subtenant
{
    /// <summary>
    /// Half measures, from the middle outwards: the bath is 1.72 long and .8 wide. Its length lies
    /// along X, across the way he faces.
    /// </summary>
    const float Long = .86f, Wide = .4f, Deep = .47f;

    /// <summary>
    /// Shoulders of the left arms, seen from above. The first two are the front rank and the last
    /// two the rear one; the gait relies on this order.
    /// </summary>
    static readonly (float X, float Z)[] arms = [(-.4f, .3f), (-.7f, .25f), (-.22f, -.3f), (-.6f, -.27f)];

    /// <summary>
    /// Since Bath, Head and Plug are modelled far from where they belong, every clip here gives all
    /// three a Position. A new clip has to do so too, as nothing else in this class brings them
    /// down.
    /// </summary>
    static readonly Skeleton bones = new("The Subtenant",
    [
        new("Frame", null, new(0, .4f, 0), new(0, .4f, .3f)), // both are made above their places: what touches there would be one
        new("Bath", "Frame", new(0, 1.6f, 0), new(0, 1.6f + Deep, 0)),
        new("Head", "Bath", new(0, 3.2f, 0), new(0, 3.55f, 0)), new("Jaw", "Head", new(0, 3.24f, .03f), new(0, 3.2f, .16f)),
        new("Plug", "Head", new(0, 3.23f, .6f), new(0, 3.23f, .7f)),
        .. Enumerable.Range(0, 4).SelectMany(Arm),
    ]);

    /// <summary>
    /// Gives one left arm of four bones; i is the index into the shoulders, while the names count
    /// from 1.
    /// </summary>
    static IEnumerable<SkeletonBone> Arm(int i)
    {
        var (x, z) = arms[i];
        // 1 for the front rank and -1 for the rear, so elbows and hands always go away from the
        // bath.
        float out_ = MathF.Sign(z);
        yield return new($"Left Arm {i + 1}", "Frame", new(x, .42f, z), IsLimb: true);
        // The elbow is higher than the shoulder, .5 against .42, which gives the crouch of a crab.
        yield return new($"Left Forearm {i + 1}", $"Left Arm {i + 1}", new(x * 1.06f, .5f, z + out_ * .3f));
        yield return new($"Left Hand {i + 1}", $"Left Forearm {i + 1}", new(x * 1.08f, .07f, z + out_ * .24f));
        // Fingers point ahead in both ranks, for the .09 is not turned by the sign: the third arm
        // has its hand at z = -.54 and its fingers at -.45.
        yield return new($"Left Fingers {i + 1}", $"Left Hand {i + 1}", new(x * 1.08f, .02f, z + out_ * .24f + .09f), new(x * 1.08f, .012f,
            z + out_ * .24f + .17f));
    }

    /// <summary>Where he lies, from the middle of the rim, and the plug from his neck.</summary>
    static readonly Vector3 lies = new(0, .15f, -.12f), plugged = new(0, .07f, .13f), swallowed = new(0, .1f, 0);

    /// <summary>
    /// Two equal keys hold one value for the whole time, and it serves places and angles alike. The
    /// second lies at twice Rhythm.Length, beyond the end of any ending.
    /// </summary>
    static (float, Vector3)[] Stays(Vector3 place) => [(0, place), (Rhythm.Length * 2, place)];

    /// <summary>While he goes, his chin hangs out before the rim: it has teeth all along it.</summary>
    static readonly Vector3 peers = new(0, -.27f, .3f);

    /// <summary>
    /// Head and plug for the clips in which he walks, looks or strikes. They say nothing of the
    /// bath, so each such clip adds Tips. The plug is kept inside the head, out of sight.
    /// </summary>
    static IEnumerable<ObjectTrack> Rests() =>
        [new("Head") { Position = Stays(peers), Angles = Stays(new(-6, 0, 0)) }, new("Plug") { Position = Stays(swallowed) }];

    /// <summary>The rim comes down around one, and out of the water he rises.</summary>
    static Ending Rises(string name, Vector3 tips, Vector3 head, float unplugs) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Bath")
            {
                // The bath has risen and tipped by .8 of the hush, before the head moves at all.
                // The head's 90 degrees undo a tip of -90, so he comes up level, and what is
                // passed as head is added to that. With unplugs at .5 the jaw has dropped by .58
                // and the plug is out by .62; a value near 1.4 would overtake the jaw's next key.
                Position = [(0, new(0, .06f, 0)), (Rhythm.Hush * .8f, new(0, .62f, -.1f)), (Rhythm.Length, new(0, .62f, -.1f))],
                Angles = [(0, default), (Rhythm.Hush * .8f, tips), (1.2f, tips + new Vector3(4, 0, 0)), (Rhythm.Length, tips)],
            },
            new("Head")
            {
                Position = [(0, lies), (Rhythm.Hush * .8f, lies), (Rhythm.Hush + .1f, lies with { Y = -.02f }), (1.3f, lies with { Y = -.1f }),
                    (Rhythm.Length, lies with { Y = -.1f })],
                Angles = [(0, new(90, 0, 0)), (Rhythm.Hush, new(90, 0, 0)), (.8f, head + new Vector3(90, 0, 0)),
                    (Rhythm.Length, head + new Vector3(90, 0, 0))],
            },
            new("Plug")
            {
                Position = [(0, plugged), (unplugs, plugged), (unplugs + .12f, plugged + new Vector3(.03f, -.13f, .05f)),
                    (Rhythm.Length, plugged + new Vector3(.03f, -.14f, .03f))],
                Angles = [(0, default), (unplugs, default), (unplugs + .12f, new(80, 0, 20)), (Rhythm.Length, new(84, 0, 10))],
            },
            new("Jaw") { Angles = [(0, default), (unplugs, default), (unplugs + .08f, new(32, 0, 0)), (1.4f, new(14, 0, 0)),
                (Rhythm.Length, new(30, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>Two of its hands, seen from the middle of the frame on which it goes: flat at first, and then they hold on to him.</summary>
    static LimbTrack[] Grasps(Vector3 from, Vector3 to, float turned, float at) => [.. ((int[])[-1, 1]).Select(side =>
        new LimbTrack(side < 0 ? "Left Arm 1" : "Right Arm 1", "Frame")
        {
            Place = [(0, On(from, side)), (at + .55f, On(from, side)), (at + .67f, On(to, side)), (Rhythm.Length, On(to, side))],
            Angles = [(0, new(turned, side * 10, 0)), (at + .55f, new(turned, side * 10, 0)), (at + .67f, new(turned * .6f, side * -24, 0)),
                (Rhythm.Length, new(turned * .6f, side * -28, 0))],
            Begins = at + (side < 0 ? 0 : .14f), Takes = .1f, Elbow = new(side, .8f, 0)
        })];

    /// <summary>
    /// Mirrors a place given for the right hand: with side -1, an X of .34 becomes -.34. Grasps
    /// makes both hands from one pair of places this way.
    /// </summary>
    static Vector3 On(Vector3 right, int side) => right with { X = right.X * side };

    /// <summary>Comes out from under the rim, as out of a shell.</summary>
    static readonly Ending looksOut = static _ => new ObjectClip("Look Out", Rhythm.Length)
    {
        Limbs = Grasps(new(.34f, -.04f, .5f), new(.25f, -.02f, .6f), -66, .5f),
        Tracks =
        [
            new("Bath")
            {
                // The rim lies low until .8 of the hush and then flies open in the fifth that is
                // left. The head follows by .42 seconds, so its keys are in order only while the
                // hush is shorter than that. Its 46 degrees nearly undo the bath's -48, and he
                // looks straight ahead.
                Position = [(0, new(0, -.1f, 0)), (Rhythm.Hush * .8f, new(0, -.1f, 0)), (Rhythm.Hush, new(0, .18f, -.1f)),
                    (Rhythm.Length, new(0, .2f, -.1f))],
                Angles = [(0, default), (Rhythm.Hush * .8f, default), (Rhythm.Hush, new(-48, 0, 0)), (Rhythm.Length, new(-50, 0, 0))],
            },
            new("Head")
            {
                Position = [(0, lies), (Rhythm.Hush, lies), (.42f, new(0, -.33f, .12f)), (1, new(0, -.35f, .14f)), (Rhythm.Length, new(0, -.37f, .16f))],
                Angles = [(0, new(90, 0, 0)), (Rhythm.Hush, new(90, 0, 0)), (.42f, new(46, 0, 0)), (1, new(46, 0, 0)),
                    (1.1f, new(46, 0, 26)), (Rhythm.Length, new(46, 0, 26))],
            },
            new("Plug") { Position = Stays(swallowed) },
        ],
    }.On(bones);

    /// <summary>The right way up for once: he was about to have a bath.</summary>
    static readonly Ending bathes = static _ => new ObjectClip("Have A Bath", Rhythm.Length)
    {
        Limbs = Grasps(new(.22f, .38f, .22f), new(.2f, .37f, .33f), 12, .5f),
        Tracks =
        [
            new("Bath")
            {
                // Turned over by 180 degrees, the bath has its own up pointing down, and the head
                // gets another 180 to be upright. Heights of the head are therefore reversed: from
                // .4 to 0 he rises to the rim, at .2 he is under again, and at -.1 he has shot out
                // above it, .3 within .06 seconds.
                Position = Stays(new(0, .3f, 0)),
                Angles = [(0, new(0, 0, 180)), (.4f, new(3, 0, 180)), (1, new(-3, 0, 180)), (Rhythm.Length, new(2, 0, 180))]
            },
            new("Head")
            {
                Position = [(0, new(0, .4f, -.05f)), (Rhythm.Hush * .8f, new(0, .26f, 0)), (Rhythm.Hush, new(0, .0f, .05f)), (1, new(0, .005f, .08f)),
                    // he goes under once more
                    (1.26f, new(0, .005f, .08f)), (1.4f, new(0, .2f, .04f)), (1.52f, new(0, .2f, .04f)), (1.58f, new(0, -.1f, .3f)),
                    (Rhythm.Length, new(0, -.1f, .32f))],
                Angles = [(0, new(0, 0, 180)), (Rhythm.Length, new(0, 0, 180))],
            },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (Rhythm.Hush + .1f, new(30, 0, 0)), (1, new(12, 0, 0)), (1.4f, default),
                (1.52f, default), (1.58f, new(52, 0, 0)), (Rhythm.Length, new(56, 0, 0))] },
            new("Plug") { Position = Stays(swallowed) },
        ],
    }.On(bones);

    /// <summary>
    /// Rests the bath .06 above the frame and only turns it. The length is to be that of the clip,
    /// and in a loop the first and last angles must be equal.
    /// </summary>
    static ObjectTrack Tips(float length, params (float, Vector3)[] angles) =>
        new("Bath") { Position = [(0, new(0, .06f, 0)), (length, new(0, .06f, 0))], Angles = angles };

    /// <summary>
    /// In the gait i / 2 is the pair, i % 2 the side and i / 4 the rank. Left 1 and right 2 step at
    /// 0, right 1 and left 2 at .5; the rear rank does the same .12 later, left 3 and right 4 at
    /// .12, right 3 and left 4 at .62. So each rank has half of its hands down while the others
    /// step.
    /// </summary>
    static readonly Beast beast = new("The Subtenant")
    {
        Skeleton = bones, Weight = 130, Wide = .8f, Form = new Raises(("Bath", 24)),
        Stand = new ObjectClip("Slop", 3.4f)
        {
            Loops = true,
            Tracks = [.. Rests(),
                Tips(3.4f, (0, new(-15, 0, 2)), (.9f, new(-21, 0, -3)), (1.7f, new(-16, 0, -1)), (2.6f, new(-20, 0, 3)), (3.4f, new(-15, 0, 2)))],
        }.On(bones),
        // he looks out from under the rim
        Greet = new ObjectClip("Lift The Rim", 1.5f)
        {
            Tracks = [.. Rests(), Tips(1.5f, (0, default), (.3f, new(-34, 0, 0)), (1.1f, new(-38, 0, 5)), (1.25f, new(6, 0, 0)), (1.5f, default))],
        }.On(bones),
        Attack = new ObjectClip("Turn Over", .8f)
        {
            Tracks = [.. Rests(), Tips(.8f, (0, default), (.24f, new(-48, 0, 0)), (.4f, new(14, 0, 0)), (.8f, default))],
        }.On(bones),
        LooksIn = new ObjectClip("Look Over The Flat", 2.8f)
        {
            Loops = true, Tracks = [.. Rests(), Tips(2.8f, (0, new(-40, 0, 0)), (1.4f, new(-46, 0, 6)), (2.8f, new(-40, 0, 0)))],
        }.On(bones),
        Legs = static () => new()
        {
            // as a crab does, in two ranks
            Legs = [.. Enumerable.Range(0, 8).Select(static i => new WalkingLeg($"{(i % 2 == 0 ? "Left" : "Right")} Arm {i / 2 + 1}",
                Maths.Repeat((i / 2 + i) % 2 * .5f + i / 4 * .12f, 1)))],
            Cycle = .5f, Stride = .75f, Ground = .58f, Lift = .1f, Roll = 30, Bounce = .02f, Rocks = 2.5f, Reach = .7f,
        },
        Shape = Body,
    };

    /// <summary>
    /// Works from the large to the small, and the order counts: the bath is filled out, cut open
    /// and only then given a rim, rust and hair, which lie on the surface that is there by then.
    /// </summary>
    static void Body(Sculpture body)
    {
        body.Hollows = new(.09f, .1f, .09f, .7f);
        Clay enamel = new(new(.46f, .49f, .47f)) { Wet = .35f, Blend = .02f, Spots = new(.2f, .235f, .21f, .6f), SpotSize = .2f, Glow = .36f };
        Clay iron = new(new(.1f, .075f, .06f)) { Blend = .012f, Spots = new(.2f, .08f, .035f, .7f), SpotSize = .05f };
        // Only the base for the soaked clay of the arms: blend, relief, grain and spot size carry
        // over from here, and the rest is replaced.
        Clay flesh = new(new(.76f, .66f, .66f)) { Blend = .012f, Wet = .9f, Relief = .0016f, Grain = new(.008f, .008f, .03f), Glow = .05f,
            Spots = new(.56f, .42f, .5f, .5f), SpotSize = .05f };
        // his arms have been in the water for longer
        Clay soaked = flesh with { Color = new(.36f, .4f, .39f), Wet = .2f, Glow = 0, Spots = new(.22f, .26f, .25f, .6f) };
        Clay nail = new(new(.7f, .68f, .5f)) { Wet = .9f, Blend = .002f };
        var bath = body.At("Bath");
        // The limb along the top fills out the egg to a long flat back, which the feet and the
        // shower stand on.
        bath.Add(enamel, Ball(new(0, -.02f, 0), new Vector3(Long, Deep, Wide)), Limb(new(-.5f, .16f, 0), new(.5f, .16f, 0), .3f, .3f));
        // Takes away everything below the rim at 0, as the block reaches from -.8 to 0. The water
        // carved next is just a dark hollow .11 deep, with the bath solid above it.
        bath.Carve(enamel, Block(new(0, -.4f, 0), new(2.4f, .8f, 1.4f)));
        // water that doesn't fall
        bath.Carve(new(new(.018f, .03f, .026f)) { Wet = 1, Blend = .01f }, Ball(new(0, -.02f, 0), new Vector3(Long - .06f, .13f, Wide - .05f)));
        // A round ring of .405 stretched about 2.1 times along X, so that it meets both the sides
        // and the ends. It reaches a little below 0 and would lose that part if it came before the
        // cut.
        bath.Add(enamel with { Glow = .14f }, Ring(new(0, .005f, 0), Wide + .005f, .03f).Wide((Long + .02f) / (Wide + .02f), 1));
        bath.BothSides(side =>
        {
            // Two on each side, four in all. They point upwards, since the bath is upside down.
            foreach (float z in (float[])[-.17f, .17f])
            {
                // lion's paws, which hold on to nothing
                Vector3 root = new(-.46f, .36f, z), ankle = new(-.55f, .53f, z * 1.25f), paw = new(-.61f, .6f, z * 1.35f);
                side.Add(iron, [.. Strand([root, ankle, paw], .05f, .032f), Ball(paw, new Vector3(.05f, .042f, .055f))]);
                // Three toes, .037 apart, set beyond the paw on its outer side.
                for (int toe = -1; toe < 2; toe++) side.Add(iron, Ball(paw + new Vector3(-.045f, .02f, toe * .037f), new Vector3(.032f, .03f, .021f)));
            }
        });
        // rust has run down from there, and a line tells how high the water stands
        Clay rust = new(new(.16f, .065f, .025f, .85f)) { Blend = .03f, Relief = .012f, Grain = new(.03f, .1f, .03f) };
        // The seed keeps rust and hair the same each time. Both draw from this one row of numbers,
        // so another draw among the rust also moves the hair.
        Random chance = new(5);
        float Lot(float from, float to) => from + (to - from) * (float)chance.NextDouble();
        for (int i = 0; i < 22; i++)
        {
            // The first twelve runs start near the feet, three at each: i % 2 picks the end of the
            // bath and i / 2 % 2 its front or back. The other ten may be anywhere along it.
            float x = i < 12 ? (i % 2 * 2 - 1) * Lot(.36f, .6f) : Lot(-.7f, .7f), low = Lot(.03f, .24f), wide = Lot(.02f, .045f);
            // Finds the bath's surface at that height. The factor on x grows from .99 at .36 to
            // 1.05 near the rim, so a run drifts outwards as the bath widens.
            Vector3 On(float high) => bath.Touch(new(x * (1.06f - .2f * high), high, 0), new(0, 0, i / 2 % 2 * 2 - 1));
            bath.Paint(rust, Strand([On(.36f), On((.36f + low) / 2), On(low)], wide, wide * .3f));
        }
        // A band from .015 to .075 above the rim, all the way round, because the block is larger
        // than the bath.
        bath.Paint(new(new(.07f, .06f, .04f, .8f)) { Blend = .03f, Relief = .01f, Grain = new(.05f) }, Block(new(0, .045f, 0), new(2, .06f, 1.2f)));
        // what a drain holds back hangs out from under the rim
        Clay hair = new(new(.05f, .043f, .035f)) { Blend = .008f, Wet = .6f };
        for (int i = 0; i < 48; i++)
        {
            // Zero is the front, and sin goes along the bath. Skipping a sine below .5 leaves out
            // 30 degrees to either side of the front, and as much at the back.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 48 + Lot(-.05f, .05f));
            // nothing before his face when he stands up
            if (MathF.Abs(sin) < .5f) continue;

            // Three in every seven hang longer, up to .36 instead of .2, which makes tufts of
            // them.
            float hangs = Lot(.07f, .2f) + (i % 7 < 3 ? Lot(.06f, .16f) : 0);
            Vector3 rim = new(sin * Long, .01f, cos * Wide), end = rim * .97f - new Vector3(Lot(-.02f, .02f), hangs, 0);
            bath.Add(hair, Strand([rim * .95f, rim * .985f - new Vector3(0, hangs * .4f, 0), end], .021f, .005f));
        }
        // the shower goes with it, over its back, and still drips
        Clay lead = new(new(.27f, .27f, .23f)) { Wet = .25f, Blend = .008f, Glow = .2f, Spots = new(.09f, .14f, .11f, .8f), SpotSize = .07f };
        // From the left end up over the back; the last point is where the shower head begins, and
        // all that follows is placed from it.
        Vector3[] pipe = [new(-.7f, .12f, 0), new(-.93f, .34f, 0), new(-.98f, .68f, 0), new(-.8f, .98f, .01f), new(-.48f, 1.09f, .02f),
            new(-.2f, 1.02f, .02f),
            new(-.08f, .86f, .02f)];
        bath.Add(lead, Strand(pipe, .034f, .026f));
        // Thicker joints at the bends only, hence without the first and the last point.
        for (int i = 1; i < pipe.Length - 1; i++) bath.Add(lead, Ball(pipe[i], .048f));
        // The second cone begins where the first one ends, so the offset of .05 and -.09 has to be
        // changed in both.
        bath.Add(lead, Cone(pipe[^1], pipe[^1] + new Vector3(.05f, -.09f, 0), .03f, .15f, .01f), Cone(pipe[^1] + new Vector3(.05f, -.09f, 0),
            pipe[^1] + new Vector3(.06f, -.115f, 0), .15f, .14f, .006f));
        for (int i = 0; i < 5; i++)
        {
            // Begins just beneath the shower's plate, which ends at -.115. The drops are .05, .15,
            // .1, .05 and .15 long, so they don't seem to fall together.
            Vector3 drop = pipe[^1] + new Vector3(-.03f + i * .045f, -.12f, (i % 3 - 1) * .06f);
            bath.Add(new(new(.5f, .6f, .56f)) { Wet = 1, Blend = .002f, Glow = .3f },
                Limb(drop, drop - new Vector3(0, .05f + .05f * (i * 2 % 3), 0), .004f, .01f));
        }
        // the waste, and a chain that has lost its plug
        bath.Add(iron with { Color = new(.5f, .4f, .2f), Wet = 1 }, Cone(new(.62f, .28f, 0), new(.64f, .38f, 0), .045f, .04f));
        // The root lets the chain go outwards quickly and then hang almost straight, from .37 down
        // to .084, along the curve of the bath.
        for (int i = 0; i < 12; i++)
            bath.Add(iron with { Color = new(.62f, .6f, .55f), Wet = 1, Blend = .001f, Glow = .1f }, Ball(new(.66f + .045f * MathF.Sqrt(i),
                .37f - i * .026f, .02f), .011f));

        body.BothSides(side =>
        {
            for (int i = 1; i < 5; i++)
            {
                Place arm = side.At($"Left Arm {i}"), fore = side.At($"Left Forearm {i}");
                // Both are seen from the joint of their own bone, so the limbs below can start at
                // zero and take shares of them.
                Vector3 elbow = arm.Tip($"Left Arm {i}"), wrist = fore.Tip($"Left Forearm {i}");
                arm.Add(soaked, Hold.Bends, Limb(default, elbow * .5f, .024f, .046f), Limb(elbow * .5f, elbow, .046f, .03f));
                // elbows that have walked
                fore.Add(soaked, Ball(new(0, .012f, 0), new Vector3(.04f, .042f, .046f)));
                fore.Add(soaked, Hold.Bends, Limb(default, wrist * .3f, .03f, .042f), Limb(wrist * .3f, wrist, .042f, .021f));
                // The hand is shaped over two bones, which lets the fingers bend apart from the
                // palm.
                side.Planted(soaked, nail, $"Left Hand {i}", $"Left Fingers {i}", 1.3f);
            }
        });
        Somebody(body);
    }

    /// <summary>He has grown as wide as what he lies in, and his mouth as wide as he.</summary>
    static void Somebody(Sculpture body)
    {
        // Lengths on the head are counted in units of .35, the length of its bone. A half width of
        // 1.12 is about .39 metres, so he fits into the bath.
        var head = body.At("Head").In(.35f);
        Clay skin = new(new(.4f, .37f, .3f))
        {
            Blend = .1f, Wet = .7f, Glow = .07f, Relief = .022f, Grain = new(.05f, .16f, .05f), Folds = .5f, Spots = new(.17f, .17f, .13f, .75f),
                SpotSize = .13f
        };
        Clay pale = skin with { Color = new(.5f, .47f, .39f), Spots = new(.3f, .29f, .23f, .7f) };
        head.Add(skin, Ball(new(0, .5f, -.05f), new Vector3(1.12f, .34f, .5f)), Ball(new(0, .66f, -.2f), new Vector3(.8f, .3f, .5f)));
        // Stays in the head's measures but moves with the jaw. It overlaps the skull between .16
        // and .34, and the mouth is cut at that height.
        head.On("Jaw").Add(pale, Ball(new(0, .12f, .0f), new Vector3(1.06f, .22f, .48f)));
        head.BothSides(side =>
        {
            // they have seen nothing but enamel
            var at = side.Front(-.62f, .6f);
            side.Add(skin with { Blend = .09f }, Ball(at + new Vector3(0, .06f, -.1f), new Vector3(.2f, .17f, .16f)));
            // Comes after the bulge it is cut into and before the eyeball, which would otherwise
            // be cut away with it.
            side.Carve(new(new(.05f, .035f, .03f)) { Blend = .03f }, Ball(at + new Vector3(0, .03f, .06f), new Vector3(.15f, .085f, .12f)).Turned(roll: 14));
            side.Add(new(new(.62f, .66f, .56f)) { Wet = 1, Glow = .5f, Blend = .01f, Spots = new(.4f, .46f, .4f, .6f), SpotSize = .05f },
                Ball(at + new Vector3(0, .02f, -.04f), .098f));
            side.Add(skin with { Blend = .03f }, Bow(at + new Vector3(-.17f, .02f, -.02f), at + new Vector3(0, .17f, .08f),
                at + new Vector3(.17f, .07f, .0f), .05f, .04f));
            side.Carve(new(new(.03f, .02f, .02f)) { Blend = .02f }, Ball(side.Front(-.09f, .62f), new Vector3(.035f, .022f, .05f)));
        });
        Clay hole = new(new(.05f, .015f, .02f)) { Wet = 1, Blend = .02f }, ivory = new(new(.66f, .58f, .42f)) { Wet = .8f, Blend = .003f, Glow = .12f,
            Spots = new(.3f, .2f, .1f, .7f), SpotSize = .05f };
        // from one end of the bath to the other
        Vector3[] lips = [.. Enumerable.Range(0, 15).Select(i => (i - 7) * .136f).Select(x => head.Front(x, .27f + .1f * x * x) - new Vector3(0, 0, .06f))];
        // The points were taken from the front of the face while it was still whole, so they
        // follow its curve. They rise from .27 in the middle to .36 at the corners, which makes
        // the grin.
        head.Carve(hole, Strand(lips, .085f, .085f));
        for (int i = 0; i < 19; i++)
        {
            // Nineteen teeth from -.85 to .85, within the corners of the mouth at .95. The lengths
            // repeat in threes, with 0, .02 and .04 added.
            float x = (i - 9) * .094f, longer = .02f * (i * 7 % 3);
            // Depth comes from the stored lips, from the middle towards the corner, because the
            // face itself is open here by now. The height uses the same curve as the lips; change
            // both together.
            Vector3 gum = new(x, .27f + .1f * x * x, float.Lerp(lips[7].Z, lips[0].Z, x * x / .9f) - .02f);
            head.Add(ivory, Limb(gum + new Vector3(0, .1f, 0), gum + new Vector3(0, .01f - longer, .01f), .042f, .032f).Wide(1, .7f));
            // The lower row lacks four teeth, those at 2, 7, 12 and 17, and is shifted by .03 so
            // that it doesn't stand right under the upper one.
            if (i % 5 != 2) head.On("Jaw").Add(ivory, Limb(gum - new Vector3(.03f, .12f, .01f), gum - new Vector3(.03f, .055f - longer * .5f, 0), .038f,
                .03f).Wide(1, .7f));
        }
        // what a drain holds back
        Clay hair = new(new(.035f, .03f, .024f)) { Blend = .01f, Wet = .8f };
        for (int i = 0; i < 9; i++)
        {
            // The last term breaks the even spacing: the nine strands lie at -.8, -.55, -.3, -.2,
            // .05, .3, .4, .65 and .9.
            float x = (i - 4) * .2f + .05f * (i % 3);
            Vector3 brow = head.Front(x, .72f);
            // Leaves out what would fall across the eyes at .62 to either side: three of the nine
            // drop out, those at -.8, -.55 and .65.
            if (MathF.Abs(MathF.Abs(x) - .66f) > .2f)
                head.Add(hair, Strand([new(x * .8f, .93f, -.2f), new(x * .9f, .9f, .1f), brow, head.Front(x * 1.04f, .5f + .06f * (i % 2))], .034f, .01f));
        }

        var plug = body.At("Plug");
        // Counted in metres, unlike the head. The narrow end points back into the mouth and the
        // wide one forwards.
        plug.Add(new(new(.035f, .035f, .04f)) { Wet = .8f, Blend = .003f }, Cone(new(0, 0, -.015f), new(0, 0, .022f), .026f, .037f, .004f));
        for (int i = 0; i < 7; i++)
            plug.Add(new(new(.75f, .73f, .68f)) { Wet = 1, Blend = .001f, Glow = .12f }, Ball(new(.004f * (i % 2), -.013f * i, .034f + .004f * i), .0075f));
    }

    /// <summary>
    /// Ties beast and endings to how somebody is caught: in a hiding place the bath rises, from
    /// behind, at a wall or on stairs he looks out, and the bath scene is for anywhere. Rises is
    /// called here with its angles and the moment of the plug, while the other two are passed on as
    /// they are. This has to remain the last field, since it reads the ones above while the class
    /// is being set up.
    /// </summary>
    public static readonly Creature Creature = new("The Subtenant")
    {
        Description = "Wherever you hide, he moves in. Don't stay long, and never hide there twice.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.15f,
        Proportions = new() { Size = .7f },
        Face = new(Bone.Head, new(0, .16f, .13f), .46f),
        Walk = Prowls.Glide with { Speed = 1.3f }, Chase = Prowls.Glide with { Name = "Scuttle Sideways", Speed = 5.2f },
        Kills =
        [
            // down in it with him
            new(Catch.Hidden, Rises("At Home", new(-90, 0, 0), new(0, 0, -18), .5f))
            {
                Jolt = new() { From = 1.6f },
                Begins = 3, Ends = .9f, Light = new(.6f, 1, .8f), LitFrom = new(.3f, .4f, 0), Air = (new(.05f, .14f, .11f), .9f),
                Then = new(.85f, new(Bone.Head, new(0, .12f, .16f), .35f)) { Unseen = true }
            },
            new(Catch.FromBehind | Catch.AtWall | Catch.OnStairs, looksOut)
            {
                Jolt = new() { Aside = .4f },
                Shows = new(Bone.Head, new(0, .16f, .13f), .56f), Begins = 2.4f, Ends = .9f, Light = new(.8f, .9f, .86f), Rears = true
            },
            new(Catch.Anywhere, bathes)
            {
                Jolt = new() { Cocks = 26 },
                Shows = new(Bone.Head, new(0, .16f, .13f), .42f) { Turn = new(-12, 0, 0) }, Begins = 3, Ends = 1, Rears = true, Dark = .4f,
                Light = new(.66f, .95f, .8f), LitFrom = new(.1f, -.4f, .2f), Air = (new(.008f, .014f, .012f), .5f),
                Then = new(.96f, new(Bone.Head, new(0, .16f, .13f), .4f)) { Takes = .1f }
            },
        ],
        Rhythm = new() { Cocks = .4f, Comes = [.6f, 1.2f], Takes = .3f },
        Voice = new()
        {
            Pitch = 72, Length = 1.5f, Rough = .25f, Breath = .3f, Wet = .35f, Front = .8f, Says = "Occupied!", Hums = "A E A -4 A E A -5", Beat = .15f,
            Open = .25f, Runs = Chases.Slopping, Stays = Nearby.Gurgles, Cry = Screams.Drained,
        },
        Tread = Treads.Slops,
        Goes = Exit.Sinks,
        Temper = new()
        {
            Sight = 26, SureSight = 11, View = 120, Hearing = 8, Patience = 5, Gathers = .7f, Rage = .08f,
            MovesIn = true, Overlooks = 40, Opens = 2,
            Bends = 2.2f, Tarries = 1.3f, Visits = [Visit.Greets, Visit.Looms]
        },
    };
}
