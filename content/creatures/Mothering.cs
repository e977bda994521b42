/*
 * Builds one flying creature wholly from code and publishes it as Creature. Static fields are
 * filled from top to bottom, so bones and form must stand above beast, and beast above Creature,
 * or they would be read before they are set. Bone names tie everything together: the clips, the
 * modelling under Sew and the endings made by Draws find their parts by those strings, so a bone
 * renamed in one place has to be renamed in the others. Draws joins the tracks of Wings and the
 * limbs of Takes into one clip for each way of killing, and makes that clip when the function it
 * returns is called.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Curtains that have left their window. She loves whatever shines, and takes it into her arms until it doesn't any more.</summary>
public static class Mothering
{
    const float Wide = 1.3f;

    /// <summary>
    /// Only the middle and the left half are written down. The clips also move "Right Feeler" and
    /// "Right Arm 1", so the right half comes from names that begin with "Left". Positions share
    /// one origin and are not measured from the parent: the wing runs from -.09 by way of -.7 to
    /// -1.3.
    /// </summary>
    static readonly Skeleton bones = new("Mothering",
    [
        new("Thorax", null, new(0, 1.36f, 0), new(0, 1.6f, 0)), new("Head", "Thorax", new(0, 1.62f, .04f), new(0, 1.86f, .04f)),
        new("Jaw", "Head", new(0, 1.67f, .06f), new(0, 1.62f, .15f)),
        new("Belly", "Thorax", new(0, 1.3f, -.03f)), new("Tail", "Belly", new(0, .98f, -.07f), new(0, .62f, -.02f)),
        new("Left Feeler", "Head", new(-.05f, 1.84f, .08f), new(-.34f, 2.08f, .16f)),
        new("Left Wing", "Thorax", new(-.09f, 1.55f, -.07f)), new("Left Wing Tip", "Left Wing", new(-.7f, 1.72f, -.07f), new(-Wide, 1.66f, -.07f)),
        new("Left Curtain", "Left Wing", new(-.4f, 1.63f, -.07f), new(-.4f, .7f, -.07f)),
        new("Left Far Curtain", "Left Wing Tip", new(-1, 1.69f, -.07f), new(-1, 1.1f, -.07f)),
        .. Enumerable.Range(0, 2).SelectMany(Arm),
    ]);

    /// <summary>Folded before her breast, as if somebody lay in them.</summary>
    static IEnumerable<SkeletonBone> Arm(int i)
    {
        float high = 1.48f - i * .17f;
        yield return new($"Left Arm {i + 1}", "Thorax", new(-.11f, high, .06f), IsLimb: true);
        yield return new($"Left Forearm {i + 1}", $"Left Arm {i + 1}", new(-.25f, high - .17f, .16f));
        yield return new($"Left Hand {i + 1}", $"Left Forearm {i + 1}", new(-.17f, high - .2f, .31f), new(-.12f, high - .2f, .4f));
    }

    static readonly Flutters form = new(["Left Wing", "Left Wing Tip"], ["Left Curtain", "Left Far Curtain"], Wide);

    /// <summary>
    /// Stand loops, so each of its tracks ends on the angles it began with: the head is at (14, 0,
    /// 8) at 0 and again at 2.8 seconds. Greet and Attack go back to default instead. Legs is an
    /// empty list, as Support.Air holds her.
    /// </summary>
    static readonly Beast beast = new("Mothering")
    {
        Skeleton = bones, Weight = 9, Support = Support.Air, Form = form, Legs = static () => new() { Legs = [] },
        Stand = new ObjectClip("Rock", 2.8f)
        {
            Loops = true,
            Tracks =
            [
                new("Head") { Angles = [(0, new(14, 0, 8)), (1.4f, new(18, 0, -8)), (2.8f, new(14, 0, 8))] },
                new("Tail") { Angles = [(0, new(-8, 0, 0)), (1.4f, new(14, 0, 0)), (2.8f, new(-8, 0, 0))] },
                new("Left Feeler") { Angles = [(0, default), (.3f, new(12, 10, 0)), (.7f, new(-6, 0, 9)), (2.8f, default)] },
                new("Right Feeler") { Angles = [(0, default), (1.3f, default), (1.6f, new(14, -10, 0)), (2.8f, default)] },
                .. Rocks(2.8f, 9),
            ],
        }.On(bones),
        Greet = new ObjectClip("Open Her Arms", 1.6f) { Tracks = [new("Head") { Angles = [(0, default), (.3f, new(-20, 0, 0)), (1.6f, default)] },
            .. Reach(1.6f, 60)] }
            .On(bones),
        Attack = new ObjectClip("Snatch", .7f) { Tracks = [.. Reach(.7f, 46),
            new("Tail") { Angles = [(0, default), (.3f, new(-50, 0, 0)), (.7f, default)] }] }.On(bones),
        Shape = Sew,
    };

    static IEnumerable<ObjectTrack> Rocks(float seconds, float degrees) =>
        from side in (int[])[-1, 1]
        from arm in (int[])[1, 2]
        select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} Arm {arm}")
        {
            // With 9 degrees the left arms go from -35 to -17 and back while the right ones go
            // from -17 to -35 and back, so the two sides rock against each other around the -26 in
            // Open.
            Angles = [(0, Open(degrees * side)), (seconds / 2, Open(-degrees * side)), (seconds, Open(degrees * side))]
        };

    /// <summary>As they wait for whoever is to lie in them.</summary>
    static Vector3 Open(float rocks) => new(rocks - 26, 0, 0);

    static IEnumerable<ObjectTrack> Reach(float seconds, float degrees) =>
        from side in (int[])[-1, 1]
        from arm in (int[])[1, 2]
        select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} Arm {arm}")
        {
            // For Greet, with 1.6 seconds and 60 degrees, the arms are at -36 pitch and 60 yaw by
            // .64, stay there until 1.12 and are back at 1.6. The repeated key makes the hold.
            // Side turns the yaw round but not the pitch.
            Angles = [(0, default), (seconds * .4f, new(-degrees * .6f, side * -degrees, 0)), (seconds * .7f, new(-degrees * .6f, side * -degrees, 0)),
                (seconds, default)]
        };

    /// <summary>
    /// Paired parts go through BothSides, where they are written for the left and mirrored, so the
    /// names given to side.At are left ones on either side.
    /// </summary>
    static void Sew(Sculpture body)
    {
        Clay fur = new(new(.34f, .27f, .19f)) { Stuff = Stuff.Cloth, Blend = .05f, Relief = .014f, Grain = new(.014f, .05f, .014f), Folds = .5f,
            Spots = new(.25f, .18f, .12f, .6f), SpotSize = .07f };
        Clay lace = new(new(.6f, .54f, .42f))
        {
            Stuff = Stuff.Cloth, Blend = .01f, Glow = .17f, Spots = new(.27f, .2f, .12f, .75f), SpotSize = .22f, Tip = new(.3f, .24f, .16f, .7f),
            Relief = .006f, Grain = new(.03f, .4f, .03f), Folds = .6f
        };
        Clay rod = new(new(.34f, .2f, .1f)) { Stuff = Stuff.Wood, Blend = .008f, Wet = .3f };
        Clay skin = new(new(.36f, .28f, .2f)) { Blend = .01f, Wet = .2f, Spots = new(.14f, .1f, .07f, .6f), SpotSize = .04f };

        body.At("Thorax").Add(fur, Ball(new(0, .08f, 0), new Vector3(.15f, .19f, .14f)));
        body.At("Belly").Add(fur, Hold.Bends, Limb(new(0, .02f, 0), body.At("Belly").Tip("Belly"), .11f, .12f));
        body.At("Tail").Add(fur, Hold.Bends, Limb(default, body.At("Tail").Tip("Tail"), .115f, .03f));
        // Five dark bands, from .03 to .27 down a tail .36 long. They shrink from .112 to .056 in
        // step with the tail's own taper, which is about .051 at the last band, and so stay just
        // proud of the fur.
        for (int i = 0; i < 5; i++)
            body.At("Tail").Add(fur with { Color = new(.2f, .14f, .1f), Blend = .02f },
                Ring(new(0, -.03f - i * .06f, .004f * i), .112f - i * .014f, .016f));
        Collar(body.At("Thorax"), fur);
        body.BothSides(side =>
        {
            Rod(side, rod);
            for (int i = 0; i < 9; i++) Curtain(side, lace, i);
            for (int i = 1; i <= 2; i++) Embrace(side, skin, i);
            var feeler = side.At("Left Feeler");
            var tip = feeler.Tip("Left Feeler");
            feeler.Add(fur with { Blend = .004f, Relief = 0 }, Limb(default, tip, .009f, .005f));
            // Eleven pairs of barbs at twelfths of the feeler, none on its root or tip. The sine
            // shapes the feather: about .26 of full length at the first pair, full at the sixth,
            // .28 at the eleventh.
            for (int i = 1; i < 12; i++)
                foreach (int way in (int[])[-1, 1])
                    feeler.Add(fur with { Blend = .003f, Relief = 0 }, Limb(tip * (i / 12f), tip * (i / 12f) + new Vector3(way * .028f, .045f,
                        0) * MathF.Sin(i * .26f), .0055f, .004f));
        });
        Face(body.At("Head").In(.29f), fur);
    }

    static void Collar(Place place, Clay fur)
    {
        Random chance = new(4);
        for (int i = 0; i < 46; i++)
        {
            // Two rounds of 23 tufts at the same angles. The i / 23 below is a whole-number
            // division, 0 in the first round and 1 in the second, which sets that one .05 lower.
            // As a fraction it would wind the collar down like a screw.
            float turn = i * MathF.Tau / 23;
            Vector3 way = new(MathF.Sin(turn), 0, MathF.Cos(turn)), from = way * .09f + new Vector3(0, .2f - .05f * (i / 23), 0);
            place.Add(fur with { Blend = .012f, Relief = 0, Color = new(.5f, .42f, .3f), Glow = .05f },
                Limb(from, from + way * (.09f + .05f * chance.NextSingle()) + new Vector3(0, -.05f, 0), .024f, .005f));
        }
    }

    static void Rod(Place side, Clay rod)
    {
        foreach (string name in form.Wings)
        {
            var place = side.At(name);
            place.Add(rod, Limb(default, place.Tip(name), .019f, .016f));
        }
        var end = side.At("Left Wing Tip");
        end.Add(rod, Ball(end.Tip("Left Wing Tip"), .034f));
    }

    /// <summary>Each hangs from rings, the shorter the farther out, and the moths have been in all of them.</summary>
    static void Curtain(Place side, Clay lace, int i)
    {
        // The inner rod ends at .7. The fifth curtain hangs at .684 and the sixth at .816, so the
        // change at 5 belongs to the spacing in x below, and the two have to be altered together.
        string on = i < 5 ? "Left Curtain" : "Left Far Curtain", rod = i < 5 ? "Left Wing" : "Left Wing Tip";
        var place = side.At(on);
        float x = -.156f - i * .132f, length = 1.08f - i * .095f - .13f * (i % 2);
        Vector3 from = place.Joint(rod), to = place.Tip(rod);
        // Brings x from her own space into the bone's, then finds how high the sloping rod is
        // there. For i = 8, x is -1.212 and the bone stands at -1, so here is -.212; that is .853
        // of the way along the rod, and top is about -.021. The clamp holds a curtain past the end
        // at the height of that end. Even curtains hang behind and odd ones in front, so that
        // neighbours can overlap.
        float here = x - side.Joint(on).X, deep = .014f * (i % 2 * 2 - 1), top = float.Lerp(from.Y, to.Y,
            Math.Clamp((here - from.X) / (to.X - from.X), 0, 1));
        place.Add(lace, Limb(new(here, top - .102f, deep), new(here - .03f, top - length, deep * 2), .062f, .084f).Wide(1.12f, .17f));
        place.Add(lace with { Blend = .004f }, Block(new(here, top - .08f, deep), new(.126f, .076f, .021f), .004f));
        place.Add(lace with { Blend = .004f }, Ring(new(here, top - .012f, 0), .035f, .007f).Turned(roll: 90));
        // what they left of it is brown at the edges, and most of it hangs high
        Random chance = new(i * 5 + (side.IsRight ? 3 : 1));
        Clay eaten = new(new(.2f, .14f, .08f)) { Blend = .008f };
        for (int hole = 0; hole < 5; hole++)
        {
            // The seed depends on curtain and side, so the holes differ between curtains but come
            // out the same each time she is modelled. Another draw put in here would shift all
            // later holes of that curtain. Holes low down may be larger, up to .027.
            float low = chance.NextSingle(), size = .007f + .02f * chance.NextSingle() * (1 - low);
            // Squaring low crowds the holes toward the hem: .5 becomes a quarter of the way up.
            // The .2 taken off the length keeps their middles clear of the ring and the band under
            // it.
            Vector3 at = new(here - .03f * (1 - low) + (chance.NextSingle() - .5f) * .12f, top - length + low * low * (length - .2f), deep * 2);
            // Three bites run together into one ragged hole. Each is .07 deep against cloth of
            // about .014, so it goes right through instead of leaving a dent.
            for (int bite = 0; bite < 3; bite++)
                place.Carve(eaten, Ball(at + new Vector3(chance.NextSingle() - .5f, chance.NextSingle() - .5f, 0) * size * 2.4f,
                    new Vector3(size * (.6f + .6f * chance.NextSingle()), size * (.6f + .9f * chance.NextSingle()), .07f)));
        }
        // a hem of points
        for (int point = -1; point < 2; point++)
            place.Add(lace with { Blend = .006f, Glow = .2f },
                Limb(new(here - .03f + point * .05f, top - length - .05f, deep * 2), new(here - .03f + point * .055f, top - length - .13f, deep * 2), .017f,
                    .006f));
    }

    static void Embrace(Place side, Clay skin, int i)
    {
        Place arm = side.At($"Left Arm {i}"), fore = side.At($"Left Forearm {i}"), hand = side.At($"Left Hand {i}");
        arm.Add(skin, Hold.Bends, Limb(default, arm.Tip($"Left Arm {i}"), .024f, .016f));
        fore.Add(skin, Hold.Bends, Limb(default, fore.Tip($"Left Forearm {i}"), .017f, .012f));
        hand.Add(skin, Ball(new(.02f, 0, .005f), new Vector3(.04f, .034f, .015f)));
        for (int finger = 0; finger < 4; finger++)
        {
            // From the first finger to the fourth the knuckles step down from .018 to -.021 and
            // the reach falls from .13 to .094. The middle point below is lifted by .02 to arch
            // the finger.
            Vector3 knuckle = new(.045f, .018f - finger * .013f, .006f), tip = knuckle + new Vector3(.03f, -.004f * finger, .13f - .012f * finger);
            hand.Add(skin with { Blend = .003f }, Strand([knuckle, Vector3.Lerp(knuckle, tip, .5f) + new Vector3(-.012f, .02f, 0), tip], .011f, .005f));
        }
    }

    /// <summary>A mild face of felt, with a lamp in either eye: it is yours. But the moths have been in it, and it was sewn over another.</summary>
    static void Face(Place head, Clay fur)
    {
        Clay felt = new(new(.56f, .49f, .37f))
        {
            Stuff = Stuff.Cloth, Blend = .07f, Spots = new(.3f, .23f, .15f, .7f), SpotSize = .2f, Glow = .05f, Relief = .014f, Grain = new(.05f)
        };
        head.Skull(felt, 1);
        // as broad as an owl's
        head.Add(felt, Ball(new(0, .42f, .14f), new Vector3(.39f, .3f, .26f)), Ball(new(0, .1f, .17f), new Vector3(.3f, .24f, .24f)));
        Clay black = new(new(.012f, .01f, .014f)) { Wet = 1, Blend = .015f }, lamp = new(new(1, .82f, .45f)) { Wet = 1, Glow = 1, Blend = .002f };
        // The right side is mirrored, so -.24 there lands at +.24, while the left glint stays at
        // -.16. Both are thus .04 to the same side of an eye whose middle is at .2, as one lamp
        // would show in two eyes. Equal numbers would mirror the glints and spoil that.
        head.BothSides(side =>
        {
            side.Add(black, Ball(new(-.2f, .47f, .3f), new Vector3(.13f, .15f, .12f)));
            // the same lamp on both sides
            side.Add(lamp, Ball(side.Front(side.IsRight ? -.24f : -.16f, .52f), .03f));
        });
        // Nine points across the face, from -.248 to .248. They are read off before the mouth is
        // carved, so the teeth don't depend on how deep the holes go.
        Vector3[] gums = [.. Enumerable.Range(0, 9).Select(i => head.Front((i - 4) * .062f, .12f))];
        Clay hole = new(new(.03f, .008f, .008f)) { Blend = .012f, Wet = .6f };
        // The first five run into one another as a torn mouth, and the last three lie apart on
        // brow and cheek. The roll grows with the distance from the middle: about 20 degrees at
        // .17, and as much the other way at -.17.
        foreach (var (x, y, wide, high) in (ReadOnlySpan<(float, float, float, float)>)[(-.17f, .13f, .1f, .09f), (-.06f, .08f, .1f, .12f),
            (.06f, .1f, .1f, .1f), (.17f, .05f, .09f, .11f), (.24f, .16f, .06f, .07f), (-.1f, .72f, .05f, .04f),
            (.09f, .8f, .035f, .05f), (.3f, .36f, .03f, .05f)])
            head.Carve(hole, Ball(head.Front(x, y), new Vector3(wide, high, .11f)).Turned(roll: x * 120));
        Clay ivory = new(new(.5f, .4f, .24f)) { Wet = .7f, Blend = .004f, Glow = .05f, Spots = new(.16f, .1f, .06f, .8f), SpotSize = .05f };
        for (int i = 0; i < gums.Length; i++)
        {
            var gum = gums[i] - new Vector3(0, 0, .06f);
            // Gives 0, .06, .03 over and over. With .06 the upper tooth reaches .075 below the gum
            // and the lower one rises to .024 below it, so they cross, set .02 apart sideways to
            // pass. With 0 a gap of .045 is left between them.
            float longer = .03f * (i * 5 % 3);
            head.Add(ivory, Limb(gum + new Vector3(0, .1f, -.01f), gum - new Vector3(0, .015f + longer, 0), .026f, .009f));
            // Placed by the same gum points but held by the jaw: when a clip turns Jaw, this row
            // goes along and the upper one stays.
            head.On("Jaw").Add(ivory, Limb(gum - new Vector3(.02f, .15f, .015f), gum - new Vector3(.02f, .06f - longer * .6f, 0), .023f, .008f));
        }
        // the last threads over it
        foreach (float x in (float[])[-.14f, -.02f, .02f, .16f])
            head.Add(felt with { Blend = .006f, Relief = 0 }, Strand([head.Front(x, .26f), new(x + .02f, .12f, gums[4].Z + .015f),
                head.Front(x + .03f, -.06f)],
                .012f, .009f));
        head.Add(fur with { Blend = .05f, Relief = .03f, Grain = new(.05f, .2f, .05f) }, Ball(new(0, .78f, -.12f), new Vector3(.38f, .36f, .4f)));
    }

    /// <summary>The wings go past him on both sides, and meet behind him.</summary>
    /// <param name="raised">Degrees by which the rods are lifted for that, as he is to have cloth before his eyes.</param>
    /// <param name="drawn">Whether they are drawn before her until she screams.</param>
    static IEnumerable<ObjectTrack> Wings(float from, float shut, float raised, bool drawn)
    {
        // Side multiplies yaw and roll, which mirrors the pose. Times must rise within a track,
        // and they mix Rhythm.Hush with fixed seconds; the jaw in Draws has a key at Hush and the
        // next at .5, so Hush has to stay below that.
        foreach (int side in (int[])[-1, 1])
        {
            string name = side < 0 ? "Left" : "Right";
            const float thrown = Rhythm.Hush + .1f;
            // When drawn, the rods start 62 degrees forward with the tips folded by 104, are flung
            // open within a tenth of a second after the hush, and then close. Otherwise they start
            // spread by from, which has no effect when drawn.
            Vector3 before = new(0, -side * 62, side * raised), folded = new(0, -side * 104, 0);
            (float, Vector3)[] begins = drawn ? [(0, before), (Rhythm.Hush, before), (thrown, new(0, side * 12, side * raised))]
                : [(0, new(0, side * from, side * raised * .5f)), (Rhythm.Hush, new(0, side * from, side * raised))];
            yield return new($"{name} Wing") { Angles = [.. begins, (Rhythm.Hush + .35f, new(0, -side * shut, side * raised)),
                (1.1f, new(0, -side * shut * .9f, side * raised)),
                (1.35f, new(0, -side * shut * 1.12f, side * raised)), (Rhythm.Length, new(0, -side * shut * 1.15f, side * raised))] };
            // The tips bend .15 seconds after the rods and turn on top of them. With shut at 72
            // the rod ends at 82.8 degrees and the tip adds 40, about 123 in all, which carries
            // the ends round behind him.
            yield return new($"{name} Wing Tip") { Angles = [(0, drawn ? folded : default), (Rhythm.Hush, drawn ? folded : default), (thrown, default),
                (Rhythm.Hush + .2f, default), (Rhythm.Hush + .5f, new(0, -side * 16, 0)),
                (1.1f, new(0, -side * 12, 0)), (1.35f, new(0, -side * 34, 0)), (Rhythm.Length, new(0, -side * 40, 0))] };
            // cloth hangs down all the same
            float hangs = -side * raised * .7f;
            // A curtain turns with its rod, so hangs takes back seven tenths of the lift: of 26
            // degrees raised, 7.8 are left in the cloth. The swing dies down through 20, -24, 12
            // and -6 to 0.
            foreach (string hung in (string[])["Curtain", "Far Curtain"])
                yield return new($"{name} {hung}") { Angles = [(0, new(20, 0, 0)), (.5f, new(-24, 0, hangs)), (.8f, new(12, 0, hangs)),
                    (1.2f, new(-6, 0, hangs)), (Rhythm.Length, new(0, 0, hangs))] };
        }
    }

    /// <summary>Four hands that unfold, and come to him: a place to either side of him, seen from her breast.</summary>
    static IEnumerable<LimbTrack> Takes(Vector3 to)
    {
        foreach (int side in (int[])[-1, 1])
            for (int arm = 1; arm < 3; arm++)
            {
                // The hands set out .06 apart, left before right and upper before lower, at .42,
                // .48, .54 and .6 after the hush. All four close together at 1.25.
                float at = Rhythm.Hush + .3f + arm * .12f + (side < 0 ? 0 : .06f), closes = 1.25f;
                // Open is beside him, shut is on him. For hands at (.19, .12, .38) the lower right
                // one waits at (.31, .057, .34) and closes to (.19, .057, .399). The lower pair
                // drops in proportion to the distance, by a full .1 at .6 ahead, so that near
                // hands stay close together.
                Vector3 open = new(side * (to.X + .06f * arm), to.Y - .1f * (arm - 1) * to.Z / .6f, to.Z - .04f),
                    shut = open with { X = side * to.X, Z = to.Z + .05f * to.Z };
                yield return new($"{(side < 0 ? "Left" : "Right")} Arm {arm}", "Thorax")
                {
                    Place = [(0, open), (closes, open), (closes + .12f, shut), (Rhythm.Length, shut)],
                    Angles = [(0, new(-60, side * -10, 0)), (closes, new(-60, side * -10, 0)), (closes + .12f, new(-20, side * 4, side * 20)),
                        (Rhythm.Length, new(-14, side * 2, side * 24))],
                    Begins = at, Takes = .14f, Elbow = new(side, -.5f, 0)
                };
            }
    }

    /// <summary>She takes the light in, and draws the curtains.</summary>
    /// <param name="hands">Where the right ones of her hands come to.</param>
    /// <param name="bows">Metres by which her head comes ahead and down between them.</param>
    static Ending Draws(string name, float shut, float raised, Vector3 head, Vector3 hands, float bows, bool drawn = false) => _ => new ObjectClip(name,
        Rhythm.Length)
    {
        Limbs = [.. Takes(hands)],
        Tracks =
        [
            .. Wings(10, shut, raised, drawn),
            new("Head")
            {
                Position = [(0, neck), (Rhythm.Hush, neck), (Rhythm.Hush + .13f, neck + new Vector3(0, -bows, bows)),
                    (Rhythm.Length, neck + new Vector3(0, -bows, bows))],
                Angles = [(0, new(50, 0, 0)), (Rhythm.Hush * .6f, new(50, 0, 0)), (Rhythm.Hush, head), (1.1f, head), (1.25f, head * -.8f),
                    (Rhythm.Length, head * -.8f)]
            },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (.5f, new(40, 0, 0)), (.9f, new(10, 0, 0)), (1.2f, new(44, 0, 0)),
                (Rhythm.Length, new(40, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>
    /// The head's joint as seen from the thorax at rest: (0, 1.62, .04) less (0, 1.36, 0). Draws
    /// writes the head's position outright, so this must follow when either joint is moved, or the
    /// head would jump as the clip starts.
    /// </summary>
    static readonly Vector3 neck = new(0, .26f, .04f);

    /// <summary>
    /// Each ending has a camera and light of its own, and Catch.Anywhere covers what the two before
    /// it don't name. Notices compares strictly: a shine of exactly .45 doesn't draw her.
    /// </summary>
    public static readonly Creature Creature = new("Mothering")
    {
        Description = "She loves what is brightest. Put out your lamp, and leave her the others.",
        Core = .66f, Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.5f,
        Proportions = new() { Size = .95f },
        Face = new(Bone.Head, new(0, .1f, .08f), .27f),
        Kills =
        [
            // she hangs from the rail, and what he sees last is his own lamp
            new(Catch.FromBehind, Draws("Draw The Curtains", 72, 26, new(0, 0, 14), new(.19f, .12f, .38f), .12f, drawn: true))
            {
                Jolt = new() { From = 1.4f, Steps = 3 },
                Shows = new(Bone.Head, new(0, .1f, .08f), .4f), Over = 180, View = 84, Begins = 3, Ends = 1, LitFrom = new(-.5f, .3f, .2f),
                Light = new(.75f, .8f, .9f), Air = (new(.02f, .022f, .026f), .6f),
                    Then = new(1, new(Bone.Head, new(-.046f, .15f, .12f), .09f)) { Takes = .3f }
            },
            // two lights in the dark, and both are his
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Draws("Settle", 66, 34, new(0, 0, -12), new(.125f, .3f, .2f), 0))
            {
                Jolt = new() { From = 1.6f },
                Shows = new(Bone.Head, new(0, .1f, .1f), .26f), View = 90, Begins = 7, Ends = .9f, Light = new(.5f, .35f, .16f), Air = (new(0, 0, 0), 1.6f)
            },
            new(Catch.Anywhere, Draws("Take In", 50, 10, new(-6, 0, 20), new(.26f, .2f, .6f), .05f))
            {
                Jolt = new() { Cocks = -30 },
                Shows = new(Bone.Head, new(0, .02f, .08f), .85f), Begins = 2.2f, Ends = .66f, LitFrom = new(0, .4f, .6f),
                    Air = (new(.03f, .024f, .016f), .5f),
                Then = new(1.05f, new(Bone.Head, new(0, .08f, .1f), .3f))
            },
        ],
        Rhythm = new() { Cocks = .3f, Comes = [.6f], Takes = 1 },
        Voice = new()
        {
            Pitch = 290, Length = .8f, Rough = .05f, Breath = 0, Plays = Throatless.Wings, Open = .05f,
            Calls = "G3 E4", Stays = Nearby.Soothes, Hums = "G2 E - G2 E - A G F E -2 D -3", Beat = .42f, Pants = .6f, Cry = Screams.Fluttered
        },
        Tread = Treads.Wings,
        Walk = Prowls.Glide with { Speed = 1.4f }, Chase = Prowls.Glide with { Name = "Flutter", Speed = 5.2f },
        Goes = Exit.Rises,
        Temper = new()
        {
            Sight = 32, SureSight = 14, View = 200, Hearing = .1f, Patience = 3, Gathers = .6f, Rage = .1f, Vague = 12, Dotes = 9, Doubts = .9f,
            Touches = 2.6f, Notices = static him => him.Shines > .45f,
            Tarries = .7f, Visits = [Visit.Greets, Visit.Circles, Visit.Feints]
        },
    };
}
