/*
 * Builds a creature that rolls on a wheel of legs: its skeleton, its clay body, its moves, its
 * kill scenes and its habits, gathered in the public Creature. One form gives the count, the angle
 * and the lengths of the legs to bones, clips and clay alike, so a change to it reaches all three.
 * Bones are named by kind and number, such as Shin 3, and the sculpting finds them by the same
 * text. Sack shapes the body through Face, Leg, Laced and Peeps, while Listens, Spreads and cheats
 * make clips and bind them to bones.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Nine who ran a race in one sack, and never found the way out. It rolls on their legs, and one of them is the largest by now.</summary>
public static class Bundle
{
    /// <summary>
    /// Static fields are filled in the order in which they are written, and middle, bones, beast
    /// and Creature all lean on this one, directly or through another. Below them it would still be
    /// unset when they read it.
    /// </summary>
    static readonly Cartwheels form = new(9, .93f, .24f, .345f, .066f);
    /// <summary>
    /// How high the hub's centre is above the sole of a straight leg that points down: out to the
    /// hip, two halves of a leg, and the sole. So leg 0 of the skeleton ends at height 0.
    /// </summary>
    static readonly float middle = form.Hip + 2 * form.Half + form.Sole;

    /// <summary>Metres from chin to crown of the one in the middle.</summary>
    const float Large = .98f;

    /// <summary>From the middle of the hub to that of his head, and to the eye behind.</summary>
    const float Off = .345f, Behind = -.3f;

    /// <summary>
    /// Head and Neck hang from the Frame and the legs from the Hub, so the wheel can turn without
    /// taking the face or the eye behind along. The Head bone runs from chin to crown. The Jaw
    /// starts at .3 of that height, as .5 - .2, and ends at .04.
    /// </summary>
    static readonly Skeleton bones = new("The Bundle",
    [
        new("Frame", null, new(0, middle, 0), new(0, middle + .1f, 0)), new("Hub", "Frame", new(0, middle, .01f), new(0, middle + .1f, .01f)),
        // the hub turns between them
        new("Head", "Frame", new(0, middle - Large / 2, Off), new(0, middle + Large / 2, Off)),
        new("Jaw", "Head", new(0, middle - Large * .2f, Off + .06f), new(0, middle - Large * .46f, Off + .2f)),
        new("Neck", "Frame", new(0, middle, Behind), new(0, middle + .2f, Behind)),
        .. Enumerable.Range(0, form.Legs).SelectMany(Leg),
    ]);

    /// <summary>
    /// Yields a leg from the hub outwards, so that a bone's parent has been named before it. The
    /// other Leg, which puts the clay on, asks for the same names, and they have to be changed
    /// together.
    /// </summary>
    static IEnumerable<SkeletonBone> Leg(int i)
    {
        // Apart is in degrees and SinCos takes radians. Leg 0 has sine 0 and cosine 1, so it
        // points straight down, and the others follow round the hub.
        var (sin, cos) = MathF.SinCos(i * form.Apart * Maths.Radians);
        // Here far is counted from the hub's centre. At the hip a leg stands .05 aside, and each
        // decimetre farther out adds .024, so the wheel is broadest at the feet.
        Vector3 At(float far) => new(sin * far, middle - cos * far, Side(i) * (.05f + Straddles * (far - form.Hip)));
        yield return new($"Thigh {i}", "Hub", At(form.Hip));
        yield return new($"Shin {i}", $"Thigh {i}", At(form.Hip + form.Half));
        yield return new($"Foot {i}", $"Shin {i}", At(form.Hip + form.Half * 2), At(form.Hip + form.Half * 2 + form.Sole));
    }

    /// <summary>Metres by which a leg stands out aside for each of its length, so that from ahead it isn't as thin as a coin.</summary>
    const float Straddles = .24f;

    /// <summary>A left one and a right one by turns.</summary>
    static int Side(int leg) => leg % 2 * 2 - 1;

    /// <summary>
    /// Both keys are alike, so the Frame keeps one height from the first moment of the clip to the
    /// last.
    /// </summary>
    static ObjectTrack Stays(float seconds) => new("Frame") { Position = [(0, new(0, form.Low, 0)), (seconds, new(0, form.Low, 0))] };

    /// <summary>
    /// The roll is one full sine, so it ends where it began: with rolls .4 in 1.8 seconds it is .4
    /// at .45, 0 at .9 and -.4 at 1.35. Only a clip that doesn't roll loops, and its head keys must
    /// then begin and end alike, as those of Listen do, or the head would jump. The jaw is fully
    /// open from .3 to .7 of the time.
    /// </summary>
    static ObjectClip Listens(string name, float seconds, float rolls, float shouts, params (float, Vector3)[] head) => new(name, seconds)
    {
        Loops = rolls == 0,
        Tracks =
        [
            Stays(seconds), .. form.Tracks(seconds, time => rolls * MathF.Sin(time / seconds * MathF.Tau)), new("Head") { Angles = head },
            new("Jaw") { Angles = [(0, default), (seconds * .3f, new(shouts, 0, 0)), (seconds * .7f, new(shouts, 0, 0)), (seconds, default)] },
            new("Neck") { Angles = [(0, new(0, 0, 14)), (seconds * .4f, new(0, 0, -16)), (seconds, new(0, 0, 14))] },
        ],
    };

    /// <summary>
    /// The clips are bound to bones right here, so bones must be filled before. Shape only names
    /// Sack and doesn't run it, which matters because dressed, which Sack needs for the legs, is
    /// filled further down.
    /// </summary>
    static readonly Beast beast = new("The Bundle")
    {
        Skeleton = bones, Weight = 160, Form = form, Legs = static () => new() { Legs = [] },
        // an ear to either side
        Stand = Listens("Listen", 3.2f, 0, 6, (0, new(0, 0, 16)), (1.2f, new(0, 30, 22)), (1.7f, new(0, -30, -20)), (2.8f, new(0, -24, -24)),
            (3.2f, new(0, 0, 16))).On(bones),
        Greet = Listens("Hush", 1.8f, .4f, 34, (0, default), (.3f, new(-12, 0, 24)), (1.3f, new(-12, 0, -24)), (1.8f, default)).On(bones),
        Attack = Listens("Kick", .8f, .9f, 40, (0, default), (.3f, new(24, 0, 0)), (.8f, default)).On(bones),
        Shape = Sack,
    };

    static void Sack(Sculpture body)
    {
        Clay canvas = new(new(.4f, .36f, .29f)) { Stuff = Stuff.Cloth, Blend = .03f, Relief = .006f, Grain = new(.02f, .02f, .1f), Folds = .7f, Glow = .07f,
            Spots = new(.16f, .13f, .1f, .7f), SpotSize = .14f };
        Clay hemp = new(new(.56f, .47f, .33f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .1f, Spots = new(.2f, .15f, .1f, .6f), SpotSize = .06f };
        // In(Large) makes the head's height the unit, with 0 at the chin and 1 at the crown, so
        // Face is written in parts of a head: .58 there is about .57 metres. A new Large scales
        // the whole face.
        Face(body.At("Head").In(Large).Finely(), hemp);
        // The Hub bone stands at z .01. This takes the .01 off again, so the sack is centred on
        // the plane from which the legs stand out to either side.
        var hub = body.At("Hub").From(new(0, 0, -.01f));
        for (int i = 0; i < form.Legs; i++) Leg(body, canvas, hemp, i);
        Laced(hub, canvas, hemp);
        Peeps(body.At("Neck").Backwards().Finely());
    }

    /// <summary>How pale his thigh, his shin and his foot are dressed, and how stout he is. Some have lost their stockings, and then it is 0.</summary>
    static readonly (float Thigh, float Shin, float Foot, float Stout)[] dressed =
    [
        (.9f, .9f, .9f, 1.25f), (1.1f, 1.1f, 0, .8f), (.09f, .09f, .05f, 1.3f), (1, 0, 0, .9f), (.9f, 1, 1, .72f), (.1f, 0, 0, 1.1f), (1.1f, 1, 0, 1.35f),
        (.85f, .85f, .05f, .76f), (.08f, .08f, .9f, 1)
    ];

    /// <summary>
    /// Makes everything as if the leg hung straight down and lets Along turn it into its place, so
    /// one set of measures serves the whole wheel. Stout changes how thick he is but not how long,
    /// since the lengths belong to the bones.
    /// </summary>
    static void Leg(Sculpture body, Clay canvas, Clay hemp, int i)
    {
        // The roll is the angle at which the bones of leg i were laid out. Without it the clay
        // would hang down from each joint instead of pointing away from the hub.
        Place Along(string part) => body.At($"{part} {i}").Turned(roll: i * form.Apart);
        // Here 0 means bare skin and is no shade, so even the blackest stocking needs a little
        // more, such as .05. Above 1 the cloth gets paler than its own colour: .46 * 1.1 is about
        // .51.
        static Clay Wears(float pale) => pale > 0
            ? new(new Color(.46f, .435f, .38f) * pale) { Stuff = Stuff.Cloth, Blend = .012f, Glow = .16f, Relief = .004f, Grain = new(.03f, .012f, .03f),
                Spots = new(.3f, .26f, .21f, .55f), SpotSize = .17f }
            : new(new(.6f, .5f, .43f)) { Blend = .012f, Glow = .08f, Spots = new(.2f, .14f, .11f, .7f), SpotSize = .06f };
        // There must be a row for each leg, or the index throws. The bare shins are 3 and 5, both
        // odd, and the folds of a slipped stocking go on even legs only, so these are never made
        // of skin.
        var (thigh, shin, foot, stout) = dressed[i];
        // The way from one joint to the next, just as At lays it out: Half down, and .24 of that
        // aside. The clay meets the next joint because both read Straddles.
        Vector3 end = new(0, -form.Half, Side(i) * Straddles * form.Half);
        Along("Thigh").Add(canvas, Ball(new(0, -.01f, 0), new Vector3(.085f, .05f, .085f)));
        // The two limbs share the point at .35 of the thigh and the thickness there, .07, so there
        // is no step between them.
        Along("Thigh").Add(Wears(thigh), Hold.Bends, Limb(default, end * .35f, .072f * stout, .07f * stout),
            Limb(end * .35f, end, .07f * stout, .05f * stout));
        // Thickest at .3 of the way, .06 against .048 at the knee and .033 at the ankle, which
        // makes the calf.
        Along("Shin").Add(Wears(shin), Hold.Bends, Limb(default, end * .3f, .048f * stout, .06f * stout).Moved(new(-.006f, 0, 0)),
            Limb(end * .3f, end, .06f * stout, .033f * stout));
        // each was tied to his neighbour, above the ankle
        for (int turn = 0; turn < 2 + i % 2; turn++) Along("Shin").Add(hemp, Ring(end * (.78f + turn * .06f), .047f * stout - turn * .002f,
            .0105f).Turned(roll: 6 - 9 * turn));
        // Legs 0, 3 and 6 have a loose end of rope. It leaves the shin at .8, between the first
        // turn at .78 and the second at .84, as thick as the rope itself, and thins out to .007.
        if (i % 3 == 0)
            Along("Shin").Add(hemp, Strand([end * .8f + new Vector3(.045f, 0, 0), end * .74f + new Vector3(.13f, -.02f, .01f),
                end * .9f + new Vector3(.17f, -.09f, 0)], .0105f, .007f));
        // a stocking that has slipped
        if (i % 2 == 0) Along("Shin").Add(Wears(shin), Ring(end * .16f, .057f * stout, .014f), Ring(end * .23f, .058f * stout, .012f));
        // A foot is made to point along x, and odd legs get half a turn, so neighbours' feet point
        // opposite ways round the wheel.
        var sole = Along("Foot").Turned(yaw: Side(i) < 0 ? 0 : 180);
        sole.Add(Wears(foot), Limb(new(-.03f, -.022f, 0), new(.05f, -.026f, 0), .037f, .034f), Limb(new(.05f, -.026f, 0), new(.135f, -.032f, 0), .035f, .029f)
            .Wide(1, 1.25f));
        // The top of the block is at -.05 and the foot reaches down to about -.06, so the dirt
        // takes only the lowest centimetre.
        sole.Paint(new(new(.07f, .055f, .045f, .9f)) { Blend = .02f }, Block(new(.05f, -.075f, 0), new(.36f, .05f, .2f)));
        // Toe 0 reaches farthest, to .172, and toe 4 only to .14. The half turn of the odd legs
        // also swaps the sides of the foot, and the sign at the end swaps them back, so toe 0 lies
        // towards the same face of the wheel on each bare foot. That makes left feet and right
        // ones.
        if (foot == 0)
            for (int toe = 0; toe < 5; toe++)
                sole.Add(Wears(foot) with { Blend = .008f }, Ball(new(.172f - .008f * toe, -.045f, (toe - 2) * .017f * (i % 2 * 2 - 1)),
                    new Vector3(.019f, .014f, .0125f)));
    }

    /// <summary>It has been laced up round him, and he has grown since.</summary>
    static void Laced(Place hub, Clay canvas, Clay hemp)
    {
        hub.Add(canvas, Ball(new(0, 0, -.06f), new Vector3(.46f, .46f, .15f)));
        // Counts the folds in front and behind alike, so that they stay in line. With 14 they are
        // about 26 degrees apart.
        const int eyelets = 14;
        for (int i = 0; i < eyelets; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / eyelets);
            hub.Add(canvas with { Blend = .03f }, Limb(new(sin * .3f, cos * .3f, .06f), new(sin * .5f, cos * .5f, 0), .03f, .06f));
            // and at the back it is drawn together
            hub.Add(canvas with { Blend = .02f }, Limb(new(sin * .14f, cos * .14f, -.23f), new(sin * .42f, cos * .42f, -.1f), .026f, .07f));
        }
        // A ring is made lying flat, as round the shins, and the pitch of 90 stands it up to face
        // along the hub. The radii go with the folds: in front these start at .3 and the rope
        // crosses them at .36, and behind they pass z -.2 at about .2 from the middle, where the
        // second ring lies.
        hub.Add(hemp, Ring(new(0, 0, .065f), .36f, .022f).Turned(pitch: 90), Ring(new(0, 0, -.2f), .2f, .018f).Turned(pitch: 90),
            Ring(new(0, 0, -.215f), .19f, .018f).Turned(pitch: 90));
    }

    /// <summary>Nobody needs eyes in a sack. What he would say can be heard a long way off.</summary>
    static void Face(Place head, Clay hemp)
    {
        Clay skin = new(new(.49f, .45f, .38f)) { Blend = .035f, Wet = .2f, Glow = .2f, Spots = new(.23f, .17f, .14f, .75f), SpotSize = .13f };
        Clay dark = new(new(.03f, .008f, .008f)) { Blend = .02f, Wet = .3f }, ivory = new(new(.55f, .47f, .3f)) { Wet = .6f, Blend = .003f, Glow = .08f };
        Clay thread = hemp with { Color = new(.05f, .04f, .03f), Glow = 0 };
        head.Add(skin, Ball(new(0, .58f, -.03f), new Vector3(.38f, .37f, .19f)), Ball(new(0, .34f, .0f), new Vector3(.34f, .28f, .2f)));
        // On gives the shape to the jaw's bone but keeps the head's measures, so .1 is still
        // counted from the chin.
        head.On("Jaw").Add(skin, Ball(new(0, .1f, .04f), new Vector3(.27f, .13f, .19f)));
        // it has lain against the canvas for so long that it is flat, and worn through
        head.Add(skin with { Blend = .06f }, Ball(head.Front(0, .47f) - new Vector3(0, 0, .012f), new Vector3(.075f, .085f, .035f)));
        head.BothSides(side => side.Carve(dark with { Blend = .008f }, Limb(side.Front(-.018f, .5f), side.Front(-.04f, .435f), .009f, .021f)));
        // The mouth is cut before the teeth are put in, since they stand inside the hollow and
        // would be cut away with it.
        head.Carve(dark, Ball(new(0, .2f, .2f), new Vector3(.2f, .12f, .2f)));
        for (int i = 0; i < 9; i++)
        {
            // The upper gum is an arch: .3 in the middle and about .22 at the ends, where x is
            // .168. The remainder goes 0, 1, 2, 3 and round again, so a tooth is up to .054 longer
            // than the shortest. The tests below leave gaps at 2 and 6 above, and at 1, 4 and 7 in
            // the jaw.
            float x = (i - 4) * .042f, high = .3f - .35f * x * x * 8, longer = .018f * (i * 5 % 4);
            if (i % 4 != 2) head.Add(ivory, Limb(new(x, high + .02f, .17f), new(x * .95f, high - .05f - longer, .2f), .019f, .012f));
            if (i % 3 != 1) head.On("Jaw").Add(ivory, Limb(new(x * .9f, .09f, .19f), new(x * .85f, .135f + longer, .2f), .018f, .011f));
        }
        head.BothSides(side =>
        {
            Vector3 at = side.Front(-.16f, .6f);
            // The ball's centre is .04 before the skin and it is .07 deep, so the socket goes in
            // by .03. The lid after it comes .015 out past the old skin, as .06 - .045, and has to
            // follow the cut to fill it.
            side.Carve(skin with { Color = new(.25f, .15f, .13f), Blend = .05f }, Ball(at + new Vector3(0, 0, .04f), new Vector3(.12f, .085f, .07f)));
            side.Add(skin with { Blend = .03f }, Ball(at - new Vector3(0, 0, .045f), new Vector3(.095f, .07f, .06f)));
            // Seven points along the closed lid. The middle one is lowest, at .585, and the outer
            // two are .0315 higher, so the line sags.
            Vector3[] shut = [.. Enumerable.Range(0, 7).Select(i => side.Front(-.16f + (i - 3) * .034f, .585f + .0035f * (i - 3) * (i - 3)))];
            side.Carve(dark with { Blend = .008f }, Strand(shut, .009f, .009f));
            for (int i = 0; i < 7; i++)
            {
                // A sine instead of chance, so the stitches are the same each time. The 1 added on
                // the right keeps the two eyes from being mirror images.
                float lean = .012f * MathF.Sin(i * 2.3f + (side.IsRight ? 1 : 0));
                side.Add(thread, Limb(shut[i] + new Vector3(lean, .05f, .002f), shut[i] - new Vector3(lean, .045f, -.004f), .009f, .009f));
            }
        });
    }

    /// <summary>Where it was drawn together behind them, another one has put his eye.</summary>
    static void Peeps(Place hole)
    {
        hole.Add(new(new(.12f, .07f, .055f)) { Wet = .3f, Blend = .02f }, Ball(new(0, 0, -.01f), new Vector3(.15f, .15f, .06f)));
        hole.Carve(new(new(.03f, .01f, .01f)) { Blend = .02f }, Ball(new(0, 0, .09f), new Vector3(.13f, .085f, .07f)));
        // The eye is .105 in radius, and the folds that Laced draws together behind leave about
        // .114 free, as .14 - .026. A thicker fold or a larger eye would close that gap.
        hole.Add(new(new(.66f, .61f, .48f)) { Wet = 1, Glow = .4f, Blend = .002f, Spots = new(.5f, .15f, .1f, .7f), SpotSize = .03f },
            Ball(new(0, 0, -.03f), .105f));
        // The front of the eye is at .075, as .105 - .03, so this ball is centred on its surface
        // and leaves a round iris. The pupil is painted after it, to lie on top.
        hole.Paint(new(new(.12f, .11f, .08f)) { Wet = 1, Blend = .004f }, Ball(new(.01f, 0, .075f), .05f));
        hole.Paint(new(new(.005f, .005f, .006f)) { Wet = 1, Blend = .003f }, Ball(new(.01f, 0, .08f), .026f));
    }

    /// <summary>Its legs stand out like the petals of a flower, or close over somebody.</summary>
    static Ending Spreads(string name, float turns, Func<float, float> closes, params (float, Vector3)[] head) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Frame") { Position = [(0, new(0, 1.25f, 0)), (Rhythm.Length, new(0, 1.25f, 0))] },
            .. form.Tracks(Rhythm.Length, time => turns * time, closes),
            new("Head") { Angles = head },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (Rhythm.Hush + .1f, new(36, 0, 0)), (1, new(10, 0, 0)), (1.3f, new(38, 0, 0)),
                (Rhythm.Length, new(20, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>The one behind has seen him all the time. Now he looks closer.</summary>
    static readonly Ending cheats = static _ => new ObjectClip("Cheat", Rhythm.Length)
    {
        Tracks =
        [
            new("Frame") { Position = [(0, new(0, 1.25f, 0)), (Rhythm.Length, new(0, 1.25f, 0))] },
            .. form.Tracks(Rhythm.Length, static time => .5f * Maths.SmoothStep((time - .9f) / .3f), null),
            new("Neck") { Angles = [(0, new(0, 0, 20)), (Rhythm.Hush, new(0, 0, 20)), (Rhythm.Hush + .08f, new(0, 0, -14)), (1.1f, new(0, 0, -12)),
                (1.2f, new(0, 0, 10)), (Rhythm.Length, new(0, 0, 12))] },
        ],
    }.On(bones);

    /// <summary>
    /// Stands last because it reads beast and cheats, which must be filled by then. In Notices the
    /// nearness goes with the second speed only: above 4.5 he is noticed at any distance, above .4
    /// only within 4 metres, and standing still he isn't noticed at all.
    /// </summary>
    public static readonly Creature Creature = new("The Bundle")
    {
        Description = "They are all ears in there. Don't run near them.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.9f,
        Face = new(Bone.Head, new(0, .42f, .22f), .95f),
        Kills =
        [
            // there is room for one more, and all their feet close behind him
            new(Catch.FromBehind, Spreads("Close", 0, static time => .34f * Maths.SmoothStep((time - .62f) / .1f) + .28f * Maths.SmoothStep((time - 1) / .1f)
                + .08f * Maths.SmoothStep((time - 1.32f) / .1f), (0, default), (1, default), (1.1f, new(0, 0, -9)), (Rhythm.Length, new(0, 0, -9))))
            {
                // The legs close in three steps, by .34, .28 and .08, which start at .62, 1 and
                // 1.32 and come to .7 in all. The last starts just after the jolt's 1.3, so move
                // them together.
                Jolt = new() { From = 1.3f, Steps = 3 }, View = 100, Ends = .52f, Dark = .5f, Light = new(.9f, .88f, .66f), LitFrom = new(-.6f, -.3f, 0)
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, cheats)
            {
                Shows = new(Bone.Neck, new(0, 0, -.06f), 1) { Turn = new(0, 180, 0) }, View = 76, Begins = 2, Ends = .8f, Dark = .4f,
                LitFrom = new(.3f, .1f, .1f), LitTo = new(-.3f, -.25f, .1f),
                Then = new(.92f, new(Bone.Neck, new(0, 0, -.08f), .3f) { Turn = new(0, 180, 0) }) { Takes = .2f }
            },
            new(Catch.Anywhere, Spreads("Whirl", 2.6f, null, (0, default), (.9f, default), (1.3f, new(0, 0, -90)), (Rhythm.Length, new(0, 0, -180))))
            {
                // The wheel turns evenly from the start, but the head is still until .9, lies on
                // its side at 1.3 and is upside down at the end. Then is set to the same .9 as the
                // head's first turn.
                Shows = new(Bone.Head, new(0, .42f, .2f), 1.3f), Begins = 4, Dark = .6f, LitFrom = new(-.5f, .2f, .2f),
                Then = new(.9f, new(Bone.Head, new(0, .3f, .22f), .6f)) { Takes = .16f }
            },
        ],
        // whoever is behind pushes
        Rhythm = new() { Cocks = .1f, Comes = [.24f, .38f, .95f], Takes = .18f },
        Voice = new()
        {
            Pitch = 130, Rough = .5f, Breath = .9f, Second = .76f, Length = .75f, Wrapped = 650,
            Hums = "A G A B - G F A A - B A G - F A - c B A F G -3", Beat = .15f, Runs = Chases.Crowded, Calls = "A G F E D C", Stays = Nearby.Murmurs,
            Cry = Screams.Untied
        },
        Tread = Treads.Odd,
        Walk = Prowls.Glide with { Speed = 1.05f }, Chase = Prowls.Glide with { Name = "Roll", Speed = 5.2f },
        Goes = Exit.Collapses,
        Temper = new()
        {
            Sight = 20, Hearing = 16, Patience = 5, Gathers = 1, Vague = 12, Rage = .18f, Doubts = .9f, Bears = 3,
            Notices = static him => him.Speed > 4.5f || him.Speed > .4f && him.Metres < 4,
            Visits = [Visit.Looms, Visit.Greets]
        },
    };
}
