/*
 * Defines a creature shaped like an umbrella: its skeleton, its mesh, its clips and the ways it
 * kills. Static fields are filled from top to bottom, and each builds on earlier ones: the rib
 * names feed form, bones and form feed beast, and beast feeds Creature, so their order matters.
 * Beast runs Sew when its meshes are first wanted. Movement comes from form, which turns a
 * function of time and rib into tracks, where 0 is closed and 1 open; Opens does this for the
 * kills and adds head, jaw and spine.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Wet silk on eight fingers. Whoever is under it with you hangs where the handle should be, and has never been dry.</summary>
public static class Brolly
{
    /// <summary>
    /// Must stay even, since half of them are written out for the left side.
    /// </summary>
    const int Ribs = 8;
    /// <summary>
    /// Height of the crown and reach of the finger bones. Sew has its own numbers for silk and hem,
    /// which have to be changed along with Wide.
    /// </summary>
    const float High = 2.05f, Wide = 1.3f;

    /// <summary>
    /// Sides alternate here: Left Rib 1, Right Rib 1, Left Rib 2 and so on, so indices 0 and 1 are
    /// the front pair. Out counts round the circle instead, where 0 to 3 are all on the left; don't
    /// mix the two.
    /// </summary>
    static readonly string[] ribs = [.. Enumerable.Range(0, Ribs).Select(i => $"{(i % 2 == 0 ? "Left" : "Right")} Rib {i / 2 + 1}")],
        ends = [.. ribs.Select(rib => rib.Replace("Rib", "Nail"))];

    /// <summary>
    /// Head and Crook both hang on the Stick and turn with it, which is why Opens has to turn the
    /// head back.
    /// </summary>
    static readonly Skeleton bones = new("Brolly",
    [
        new("Stick", null, new(0, 1.2f, 0), new(0, High, 0)), new("Crown", "Stick", new(0, High, 0), new(0, High + .2f, 0)),
        new("Head", "Stick", new(0, 1.2f, 0), new(0, 1.61f, 0)), new("Jaw", "Head", new(0, 1.28f, .03f), new(0, 1.2f, .13f)),
        new("Crook", "Stick", new(0, 1.3f, 0), new(0, .2f, 0)),
        .. Enumerable.Range(0, Ribs / 2).SelectMany(Rib),
    ]);

    static IEnumerable<SkeletonBone> Rib(int i)
    {
        yield return new($"Left Rib {i + 1}", "Crown", Out(i, .05f, High - .03f));
        yield return new($"Left Nail {i + 1}", $"Left Rib {i + 1}", Out(i, .74f, High - .14f), Out(i, Wide, High - .52f));
    }

    /// <summary>
    /// The half step keeps ribs off the middle line: rib 0 stands 22.5 degrees left of straight
    /// ahead, rib 3 as far from straight behind. Fractions are allowed, and rib + .5 lies midway
    /// between two fingers. Rib passes heights above the ground, Sew heights from the crown.
    /// </summary>
    static Vector3 Out(float rib, float far, float high)
    {
        var (sin, cos) = MathF.SinCos((rib + .5f) * MathF.Tau / Ribs);
        return new(-sin * far, high, cos * far);
    }

    static readonly Folds form = new(ribs, ends, Wide, new(71, -20));

    /// <summary>
    /// Drip swings between .88 and 1 and completes one turn of the sine in its 3 seconds, so the
    /// loop closes without a jump; adding rib keeps the fingers out of step. Snap goes from open to
    /// shut at .4 seconds and is open again at .8, where it began.
    /// </summary>
    static readonly Beast beast = new("Brolly")
    {
        Skeleton = bones, Weight = 12, Support = Support.Air, Form = form,
        Stand = new ObjectClip("Drip", 3)
        {
            Loops = true, Tracks = [.. form.Tracks(bones, 3, static (time, rib) => .94f + .06f * MathF.Sin(time / 3 * MathF.Tau + rib))],
        }.On(bones),
        Attack = new ObjectClip("Snap", .8f)
        {
            Tracks = [.. form.Tracks(bones, .8f, static (time, _) => 1 - MathF.Sin(time / .8f * MathF.PI))],
        }.On(bones),
        Shape = Sew,
    };

    static void Sew(Sculpture body)
    {
        Clay silk = new(new(.05f, .07f, .1f)) { Stuff = Stuff.Cloth, Wet = .45f, Blend = .008f, Spots = new(.02f, .02f, .03f, .6f), SpotSize = .12f };
        Clay hem = silk with { Color = new(.5f, .55f, .55f), Blend = .004f, Glow = .38f };
        Clay skin = new(new(.7f, .7f, .64f)) { Wet = .9f, Blend = .008f, Spots = new(.42f, .4f, .46f, .55f), SpotSize = .035f, Glow = .18f };
        Clay nail = new(new(.2f, .16f, .2f)) { Wet = 1, Blend = .002f };

        // before his spine, since what melts far tears beside what is there already
        Drowned(body.At("Head").In(.39f), skin, silk);

        var crown = body.At("Crown");
        // Radius and height of five edges, with a tube between each two neighbours, hence four
        // rings. They run just above the finger bones: at .74 the silk is at -.1 and the joint at
        // -.14.
        float[] far = [.02f, .3f, .74f, 1.04f, 1.28f], low = [.02f, .015f, -.1f, -.27f, -.49f];
        for (int ring = 0; ring < 4; ring++)
            crown.Add(silk, Hold.Spans, Tube(new(0, low[ring], 0), new(0, low[ring + 1], 0), far[ring], far[ring + 1], .013f));
        // between two fingers the hem is drawn up
        for (int gap = 0; gap < Ribs; gap++)
        {
            var middle = Out(gap + .5f, 1.34f, -.56f);
            crown.Carve(silk, Ball(middle, new Vector3(.34f, .2f, .34f)));
            for (int i = -5; i < 6; i++)
            {
                // Follows the edge of the hollow just carved. In the middle up is .2, which puts
                // the drop at -.356, near the hollow's top at -.36; at either end it is .04 and
                // the drop hangs at -.47. Multiplying along by .42 stops the row short of the
                // fingers, which are .5 away.
                float along = i / 5f, up = .2f * MathF.Sqrt(MathF.Max(0, 1 - along * along * .96f));
                var drop = Out(gap + .5f + along * .42f, 1.27f - up * .35f, -.5f + up * .72f);
                crown.Add(hem, Hold.Spans, Ball(drop, new Vector3(.016f, .02f + .018f * (i & 1), .016f)));
            }
        }
        crown.Add(skin with { Color = new(.16f, .12f, .1f) }, Limb(new(0, -.02f, 0), new(0, .2f, 0), .024f, .007f));

        body.BothSides(side =>
        {
            for (int i = 1; i <= Ribs / 2; i++)
            {
                Place rib = side.At($"Left Rib {i}"), end = side.At($"Left Nail {i}");
                Vector3 knuckle = rib.Tip($"Left Rib {i}"), tip = end.Tip($"Left Nail {i}"), below = new(0, -.026f, 0);
                // Thinnest at the middle and thick at both knuckles, and shifted down by below so
                // that the finger lies under the silk.
                rib.Add(skin, Hold.Bends, Limb(below, knuckle * .5f + below, .024f, .017f), Limb(knuckle * .5f + below, knuckle + below, .019f, .024f));
                end.Add(skin, Hold.Bends, Limb(below, tip * .55f + below, .024f, .016f), Limb(tip * .55f + below, tip * 1.1f + below, .019f, .012f));
                // Starts at 1.06, inside the finger's end at 1.1, so that no gap shows between
                // them.
                end.Add(nail, Limb(tip * 1.06f + below * .6f, tip * 1.19f + below, .011f, .004f));
            }
        });

        // a spine that ends as a crook
        var stick = body.At("Crook");
        body.At("Stick").Add(skin, Limb(new(0, .4f, 0), new(0, High - 1.2f, 0), .022f, .016f));
        for (int i = 0; i < 24; i++)
        {
            // Vertebrae 0 to 16 go straight down, .053 apart; the other seven bend forward and up
            // again through 3.3 radians, a little over half a circle. At turn 0 the curve gives
            // -.85 and -.01, where the straight part stops, so both halves meet.
            float turn = MathF.Max(0, i - 16) / 7f * 3.3f;
            var place = i < 17 ? new Vector3(0, -i * .053f, -.01f) : new(0, -.85f - .13f * MathF.Sin(turn), .12f - .13f * MathF.Cos(turn));
            stick.Add(skin, Ball(place, new Vector3(.03f, .034f, .028f)), Limb(place, place + new Vector3(0, -.006f, -.05f), .012f, .006f));
        }
    }

    static void Drowned(Place head, Clay skin, Clay hair)
    {
        var soft = skin with { SpotSize = .14f };
        head.Skull(soft, .35f);
        head.BothSides(side =>
        {
            side.Eye(soft with { Color = new(.5f, .44f, .5f) }, new(new(.86f, .9f, .9f)) { Wet = 1, Glow = .35f },
                new(new(.6f, .68f, .7f)) { Wet = 1, Glow = .2f }, .07f, .9f, .5f);
            side.Ear(soft, .8f);
            // it still runs down his face
            for (int i = 0; i < 3; i++)
            {
                float x = -.26f - i * .05f, end = .12f - .16f * (i % 2) - .1f * (i / 3);
                side.Add(hair with { Blend = .02f },
                    Strand([new(x * .4f, 1, .05f), side.Front(x, .8f), side.Front(x, .5f), side.Front(x * 1.1f, end)], .05f, .018f));
            }
        });
        head.Nose(soft, .8f);
        head.Mouth(soft with { Color = new(.3f, .25f, .36f) }, .1f, .025f, -.05f, .06f, .15f, new(new(.6f, .62f, .5f)) { Wet = 1 });
    }

    /// <param name="open">How far each rib is open, by the second.</param>
    /// <param name="leans">Degrees by which it hangs aslant, while he goes on looking straight ahead.</param>
    static Ending Opens(string name, Vector3 leans, float cocks, Func<float, int, float> open) => _ =>
    {
        // The head hangs on the Stick, so taking leans away keeps it upright. Negating angles
        // undoes a turn about one axis, as in the leans used below; one about several axes would
        // leave the head askew. From 1.2 to 1.35 seconds it tips over from cocks to -cocks.
        Vector3 still = new Vector3(0, 0, cocks) - leans, turned = new Vector3(0, 0, -cocks) - leans;
        // it would be between him and whoever looks
        var crook = leans == default ? default : new Vector3(180, 0, 0);
        // The sine lets the ribs quiver by .03 either way, so the opening may pass slightly below
        // 0 or above what open returns. Rhythm.Hush has to be under 1 and Rhythm.Length over 1.35
        // for the keys to stay in order.
        return new ObjectClip(name, Rhythm.Length)
        {
            Tracks =
            [
                .. form.Tracks(bones, Rhythm.Length, (time, rib) => open(time, rib) - .03f * MathF.Sin(time * 9 + rib)),
                new("Stick") { Angles = [(0, leans), (Rhythm.Length, leans)] }, new("Crook") { Angles = [(0, crook), (Rhythm.Length, crook)] },
                new("Head") { Angles = [(0, -leans), (Rhythm.Hush, still), (1.2f, still), (1.35f, turned), (Rhythm.Length, turned)] },
                new("Jaw") { Angles = [(0, default), (Rhythm.Hush, new(22, 0, 0)), (1, new(8, 0, 0)), (Rhythm.Length, new(26, 0, 0))] },
            ],
        }.On(bones);
    };

    /// <summary>
    /// Rises from 0 to 1 within .12 seconds, beginning at .7 of the hush. It is called for the
    /// whole clip and so relies on SmoothStep holding 0 before and 1 after.
    /// </summary>
    static float Snaps(float time) => Maths.SmoothStep((time - Rhythm.Hush * .7f) / .12f);

    public static readonly Creature Creature = new("Brolly")
    {
        Description = "Open, it can't pass a door. Closed, it can't see: then don't run.",
        Beast = beast, Portrait = 1.5f,
        Face = new(Bone.Head, new(0, .18f, .13f), .43f),
        Kills =
        [
            // it opens towards him, and then eight fingers close
            new(Catch.FromBehind, Opens("Gather In", new(-90, 0, 0), 9, static (time, _) => Snaps(time) - .74f * Maths.SmoothStep((time - 1) / .16f)))
            {
                // The ribs in this ending go from 0 to 1 with Snaps, and from second 1 on close to
                // .26 within .16 seconds.
                Jolt = new() { Cocks = 50 },
                Dark = .4f, Light = new(.6f, .8f, 1), LitFrom = new(-.5f, .3f, .1f)
            },
            // one fold is lifted, and not as far as his eyes
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Opens("Open Inside", default, 0,
                static (time, rib) => rib < 2 ? .05f + .4f * Snaps(time) : .1f))
            {
                // Only ribs 0 and 1, the front pair, rise here, from .05 to .45; the others stay
                // at .1, and the quiver comes on top.
                Jolt = new() { From = 1.7f },
                Shows = new(Bone.Head, new(0, .17f, .13f), .3f), View = 78, Begins = 4, Ends = .94f, Dark = .3f, Light = new(.8f, 1, .75f),
                    LitFrom = new(.3f, -.1f, 0),
                Then = new(.85f, new(Bone.Head, new(-.058f, .17f, .15f), .14f)) { Unseen = true }
            },
            // the wind has turned it inside out
            new(Catch.Anywhere, Opens("Open", new(0, 0, 180), 6, static (time, rib) =>
                .2f + (rib < 2 ? .9f : .4f) * Snaps(time) - (rib < 2 ? .55f : 0) * Maths.SmoothStep((time - 1.1f) / .14f)))
            {
                // The front pair flies up from .2 to 1.1 and, from 1.1 seconds on, drops to .55 to
                // clear the view of the face; the rest stop at .6.
                Jolt = new() { Aside = .36f, Cocks = -20 },
                Shows = new(Bone.Head, new(0, .16f, .13f), .62f), Begins = 3.5f, Dark = .35f, LitFrom = new(-.8f, -.3f, .3f),
                Then = new(1, new(Bone.Head, new(0, .05f, .15f), .24f))
            },
        ],
        Rhythm = new() { Comes = [.5f, 1.1f], Takes = .3f },
        Voice = new()
        {
            Pitch = 170, Breath = 0, Plays = Throatless.Silk, Wet = .5f, Rough = .1f, Length = 1.2f, Open = .1f,
            Calls = "A2 e7", Stays = Nearby.Drips, Hums = "A2 C2 E2 D C A3 -3", Beat = .3f, Cry = Screams.Unfurled
        },
        Tread = Treads.Silk,
        Walk = Prowls.Glide, Chase = Prowls.Glide with { Name = "Sail", Speed = 5.2f },
        Goes = Exit.Rises,
        Temper = new() { Sight = 30, View = 200, Hearing = 4, Patience = 3, Gathers = 1, Rage = .1f, Vague = 6, Visits = [Visit.GoesRound, Visit.Feints] },
    };
}
