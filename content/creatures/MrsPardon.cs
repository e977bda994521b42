/*
 * Builds a creature that walks on its two arms, and publishes it as Creature. Body models the coat
 * and arms and hands over to Ear, which nests the rest: Window sits in the ear, Somebody looks out
 * of it, and Nightcap goes on that small head. Each of them works in the measures of the Place it
 * is given, moved by From and scaled by In. The camera needs the same face in the head bone's
 * measures, which is what looksOut works out. Static fields are filled from top to bottom, so
 * bones, beast and the chain from ear to looksOut must stay above Creature.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>One ear, as wide as a door, in a coat of tweed that nobody fills below it. She goes on two hands of felt, and asks only once.</summary>
public static class MrsPardon
{
    /// <summary>
    /// Only left arms are written, yet the clips and Legs also use "Right Arm", so the right one is
    /// made from the "Left" names. The elbow at 1.26 is higher than the shoulder at 1.06, and the
    /// fingers end at .03, close to the ground, because she walks on these hands.
    /// </summary>
    static readonly Skeleton bones = new("Mrs Pardon",
    [
        new("Hips", null, new(0, .7f, -.34f)), new("Chest", "Hips", new(0, .98f, -.1f)), new("Neck", "Chest", new(0, 1.12f, .02f)),
        new("Head", "Neck", new(0, 1.2f, .06f), new(0, 1.8f, .06f)), new("Jaw", "Head", new(0, 1.41f, -.02f), new(0, 1.35f, .1f)),
        new("Left Arm", "Chest", new(-.24f, 1.06f, -.04f), IsLimb: true), new("Left Forearm", "Left Arm", new(-.56f, 1.26f, -.2f)),
        new("Left Hand", "Left Forearm", new(-.56f, .13f, .1f)), new("Left Fingers", "Left Hand", new(-.56f, .04f, .3f), new(-.56f, .03f, .5f)),
    ]);

    /// <summary>Her ear comes down over somebody's head. Far down in it lies a face.</summary>
    /// <param name="takes">With both hands, as one takes a shell.</param>
    static Ending Hears(string name, Vector3 neck, float turns, bool takes = false) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Limbs = takes ? [Takes(-1), Takes(1)] : [],
        Tracks =
        [
            new("Neck") { Angles = [(0, new Vector3(0, 180, 0)), (Rhythm.Hush * .86f, new Vector3(0, 172, 0)), (Rhythm.Hush, neck),
                (Rhythm.Length, neck * 1.2f)] },
            new("Head")
            {
                Angles = [(0, default), (Rhythm.Hush, default), (.8f, new(0, 0, turns)), (1.4f, new(0, 0, turns)), (1.55f, new(0, 0, -turns)),
                    (Rhythm.Length, new(0, 0, -turns))]
            },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, new(13, 0, 0)), (.8f, new(4, 0, 0)), (1.1f, new(15, 0, 0)), (Rhythm.Length, new(10, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>They come up on either side of him, with all their fingers spread.</summary>
    static LimbTrack Takes(int side)
    {
        // From wide to near the hands come .11 back toward her and .12 up, but also .2 further
        // out. Side mirrors the x alone, so both hands keep the same height and depth.
        Vector3 wide = new(side * .6f, .34f, .45f), near = new(side * .8f, .46f, .34f);
        // The right hand sets out at lifted and the left one .1 later; both then wait at wide and
        // close together from 1.2 to 1.32.
        const float lifted = Rhythm.Hush + .3f, takes = 1.2f;
        return new(side < 0 ? "Left Arm" : "Right Arm", "Chest")
        {
            Place = [(0, wide), (takes, wide), (takes + .12f, near), (Rhythm.Length, near)],
            Angles = [(0, new(0, side * -8, side * 90)), (takes, new(0, side * -8, side * 90)), (takes + .12f, new(0, side * -4, side * 90)),
                (Rhythm.Length, new(0, side * -4, side * 90))],
            Begins = lifted + (side < 0 ? .1f : 0), Takes = .16f, Elbow = new(side, .5f, -.3f)
        };
    }

    /// <summary>
    /// Stand and LooksIn loop, so they end on the angles they began with. In Stand the neck whips
    /// from -26 to 30 degrees within a quarter of a second, then listens almost still until 2.6.
    /// The arms are half a cycle apart in Legs, so that one bears her while the other reaches.
    /// </summary>
    static readonly Beast beast = new("Mrs Pardon")
    {
        Skeleton = bones, Weight = 50, Wide = .6f,
        // she turns it to wherever there might have been something
        Stand = new ObjectClip("Hearken", 4)
        {
            Loops = true,
            Tracks =
            [
                new("Neck") { Angles = [(0, new(4, -26, 0)), (.9f, new(4, -26, 5)), (1.15f, new(2, 30, -4)), (2.6f, new(2, 34, 0)), (2.9f, new(10, 0, 8)),
                    (4, new(4, -26, 0))] },
                new("Chest") { Angles = [(0, new(7, 0, 0)), (2, new(10, 0, 0)), (4, new(7, 0, 0))] },
            ],
        }.On(bones),
        Greet = new ObjectClip("Cup It", 1.4f)
        {
            Tracks = [new("Neck") { Angles = [(0, default), (.2f, new(22, 0, 22)), (1.1f, new(26, 0, 24)), (1.4f, default)] }],
        }.On(bones),
        Attack = new ObjectClip("Clap Shut", .7f)
        {
            Tracks = [new("Neck") { Angles = [(0, default), (.2f, new(-26, 0, 0)), (.34f, new(46, 0, 0)), (.7f, default)] }],
        }.On(bones),
        LooksIn = new ObjectClip("Lay It To The Door", 2.6f)
        {
            Loops = true,
            Tracks = [new("Neck") { Angles = [(0, new(0, 0, 10)), (1.3f, new(0, 8, 18)), (2.6f, new(0, 0, 10))] }],
        }.On(bones),
        // one after the other, as far as each reaches
        Legs = static () => new()
        {
            Legs = [new("Left Arm", 0), new("Right Arm", .5f)], Cycle = 1, Stride = 1.7f, Ground = .6f, Lift = .2f, Roll = 42, Bounce = .05f, Rocks = 7,
            Lean = .3f,
        },
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.065f, .06f, .055f, .8f);
        // as pale as whatever is always under a hat
        Clay flesh = new(new(.5f, .5f, .47f))
        {
            Stuff = Stuff.Cloth, Blend = .05f, Relief = .004f, Grain = new(.03f, .03f, .03f), Glow = .14f, Spots = new(.34f, .32f, .27f, .5f), SpotSize = .22f
        };
        Clay tweed = Clothes.Cloth(new(.17f, .165f, .14f), .01f) with { Spots = new(.1f, .1f, .085f, .5f), SpotSize = .12f, Glow = .05f };
        // Taken from flesh by way of with, so the nails keep its glow, grain and spots, and follow
        // when those are changed.
        Clay nail = flesh with { Color = new(.2f, .17f, .14f), Blend = .004f };

        // nobody is in the coat below her: she drags it along
        body.At("Chest").Add(tweed with { Blend = .06f }, Ball(new(0, .02f, -.02f), new Vector3(.27f, .2f, .2f)));
        Clay falls = tweed with { Blend = .06f, Relief = .02f, Grain = new(.09f, .7f, .09f), Folds = .5f };
        body.At("Hips").Add(falls, Cone(new(0, .34f, .22f), new(0, -.6f, -.2f), .2f, .38f, .04f).Wide(1, .8f));
        // one train, as wide as she is
        var train = Strand([new(0, .1f, -.1f), new(0, -.36f, -.42f), new(0, -.53f, -.76f), new(0, -.58f, -1.12f)], .13f, .08f);
        // Strand returns several pieces and Wide works on one, so each is broadened and flattened
        // by itself before they are added together.
        body.At("Hips").Add(falls with { Relief = .01f }, [.. train.Select(static piece => piece.Wide(2.6f, .7f))]);
        var coat = body.At("Hips");
        // Nine folds, 29 degrees apart, from -116 to 116 with 0 in front. That leaves 128 degrees
        // open behind her, where the train hangs. Every other fold ends a little further out, at
        // .49 instead of .45, to make the hem uneven.
        for (int i = 0; i < 9; i++)
        {
            var (x, z) = MathF.SinCos((i - 4) * 29 * Maths.Radians);
            coat.Add(falls, Strand([new(x * .2f, .0f, z * .14f + .08f), new(x * .36f, -.4f, z * .26f - .06f),
                new(x * (.45f + .04f * (i & 1)), -.61f, z * .36f - .06f)], .05f, .035f));
        }
        // buttoned wrongly, all the way down
        for (int i = 0; i < 6; i++)
        {
            // Each button sits .01 further to the side than the one above, .05 by the last, while
            // the heights fall from .2 to -.45. That drift is what makes the row crooked.
            float x = .01f * i, y = .2f - i * .13f;
            coat.Add(tweed with { Blend = .01f }, Limb(coat.Front(x + .02f, y + .07f), coat.Front(x + .03f, y - .07f), .016f, .016f));
            coat.Add(new(new(.1f, .07f, .05f)) { Wet = .6f, Blend = .002f }, Ball(coat.Front(x - .03f, y), new Vector3(.026f, .026f, .012f)));
        }
        body.At("Neck").Add(tweed, Hold.Bends, Limb(new(0, -.06f, -.01f), new(0, .12f, .0f), .15f, .13f));
        body.BothSides(side =>
        {
            Place arm = side.At("Left Arm"), fore = side.At("Left Forearm");
            Vector3 elbow = arm.Tip("Left Arm"), cuff = fore.Tip("Left Forearm");
            arm.Add(tweed, Hold.Bends, Limb(default, elbow, .11f, .075f));
            fore.Add(tweed, Hold.Bends, Limb(default, cuff * .5f, .08f, .085f), Limb(cuff * .5f, cuff * .9f, .085f, .09f));
            // worn through where she leans on it
            fore.Add(tweed with { Color = new(.3f, .24f, .17f), Blend = .01f }, Ball(new(-.02f, .02f, -.03f), new Vector3(.07f, .075f, .065f)));
            // Begins at .85 of the forearm while the sleeve ends at .9, so the skin starts inside
            // the cloth and no gap shows at the wrist.
            fore.Add(flesh with { Blend = .02f }, Hold.Bends, Limb(cuff * .85f, cuff, .075f, .07f));
            side.At("Left Hand").Planted(flesh, nail, "Left Hand", "Left Fingers", 2.3f);
        });
        Ear(body, flesh);
    }

    /// <summary>Where the ear's middle is, seen from the joint of her head, and how much smaller than its own measures it is.</summary>
    static readonly Vector3 ear = new(0, .36f, .02f);
    /// <summary>
    /// Used both to scale the modelled ear and to work out looksOut. They must share this number,
    /// or the camera would look past the face.
    /// </summary>
    const float Size = .88f;

    /// <summary>The middle of its window, measured from there; where the neck of whoever looks out of that begins, and how large that head is.</summary>
    static readonly Vector3 window = new(.03f, -.1f, .05f), lodger = window + new Vector3(0, -.1f, -.13f);
    /// <summary>
    /// The scale of the small head inside the ear's. For looksOut, the face at (0, .4, .4) shrinks
    /// to (0, .082, .082); added to lodger that is (.03, -.118, .002), which times .88 and moved by
    /// ear gives about (.026, .256, .022) from the head's joint. Move the window, the lodger or the
    /// ear and the camera follows by itself.
    /// </summary>
    const float Lodger = .205f;

    /// <summary>Her lodger's face.</summary>
    static readonly Vector3 looksOut = ear + (lodger + new Vector3(0, .4f, .4f) * Lodger) * Size;

    static void Ear(Sculpture body, Clay flesh)
    {
        var at = body.At("Head").From(ear).In(Size);
        Clay deep = flesh with { Blend = .03f, Color = new(.27f, .28f, .29f), Spots = new(.15f, .16f, .17f, .6f) }, soft = flesh with { Blend = .045f };
        at.Add(flesh with { Blend = .08f }, Ball(new(.05f, .13f, -.03f), new Vector3(.39f, .5f, .09f)),
            Ball(new(-.02f, -.02f, -.16f), new Vector3(.24f, .3f, .17f)));
        // behind it she has done her hair
        Clay hair = new(new(.3f, .29f, .27f))
        {
            Stuff = Stuff.Cloth, Blend = .02f, Relief = .014f, Grain = new(.03f, .3f, .03f), Folds = .8f, Glow = .06f, Spots = new(.2f, .19f, .18f, .5f)
        };
        at.Add(hair, Ball(new(0, .06f, -.2f), new Vector3(.33f, .42f, .14f)), Ball(new(.04f, -.04f, -.34f), new Vector3(.19f, .18f, .14f)));
        // The pin runs from -.24 to .31 through a knot of hair that reaches from -.15 to .23, so
        // both ends stick out.
        at.Add(new(new(.1f, .06f, .035f)) { Wet = .5f, Blend = .003f }, Limb(new(-.24f, -.13f, -.36f), new(.31f, .08f, -.36f), .013f, .009f));
        // the lobe hangs
        at.Add(soft, Ball(new(-.04f, -.46f, .0f), new Vector3(.17f, .21f, .07f)).Turned(roll: -10));
        // Hollows the front into a dish before the folds go in. Parts of them, such as the point
        // (.22, .12, .06), lie inside this ball, and carving later would cut them away.
        at.Carve(flesh with { Blend = .06f, Color = flesh.Color * .75f }, Ball(new(.05f, .12f, .15f), new Vector3(.3f, .4f, .14f)));
        // round the whole of it, and down to the lobe
        at.Add(soft, Strand(Curve([new(.06f, -.01f, -.05f), new(-.1f, .03f, .03f), new(-.24f, .12f, .08f), new(-.31f, .26f, .09f), new(-.27f, .42f, .09f),
            new(-.14f, .54f, .09f), new(.04f, .58f, .09f), new(.22f, .53f, .09f), new(.35f, .4f, .09f), new(.4f, .22f, .08f), new(.38f, .03f, .07f),
            new(.31f, -.15f, .05f), new(.2f, -.31f, .03f), new(.07f, -.43f, .01f)]), .04f, .056f));
        // a second fold within, which parts above
        at.Add(soft, Strand(Curve([new(.08f, -.28f, .05f), new(.18f, -.2f, .06f), new(.23f, -.04f, .06f), new(.22f, .12f, .06f), new(.13f, .25f, .05f),
            new(.0f, .36f, .03f), new(-.12f, .42f, .0f)]), .06f, .03f));
        // Starts on the second fold, between its points (.22, .12) and (.13, .25), so the two look
        // like one fold that forks.
        at.Add(soft, Strand(Curve([new(.19f, .16f, .04f), new(.06f, .23f, .03f), new(-.1f, .25f, -.01f)]), .045f, .03f));
        // there is no hole in her: there is a window, and somebody behind it has the light on
        at.Carve(deep, Ball(window + new Vector3(0, 0, -.1f), new Vector3(.15f, .15f, .21f)));
        // Colours the back of the hollow as if lit. The ball reaches from .3 to .04 behind the
        // window, while the hollow comes out further to the front, so the edge there stays dark.
        at.Paint(deep with { Color = new(.62f, .42f, .18f), Glow = .3f, Blend = .05f, Spots = new(.3f, .18f, .08f, .5f), SpotSize = .05f },
            Ball(window + new Vector3(0, 0, -.17f), new Vector3(.19f, .19f, .13f)));
        at.Add(soft, Limb(new(-.26f, -.06f, .0f), new(-.22f, -.34f, -.02f), .07f, .08f));
        Window(at.From(window));
        Somebody(at.From(lodger).In(Lodger).Finely());
        // of the pair she has one left
        var lobe = at.Front(-.06f, -.5f);
        at.Add(new(new(.6f, .56f, .46f)) { Wet = .8f, Blend = .002f, Glow = .15f, Spots = new(.3f, .26f, .2f, .5f), SpotSize = .05f }, Ball(lobe, .046f));
    }

    /// <summary>Round, of dark wood, with a sill that eight fingers lie on.</summary>
    static void Window(Place at)
    {
        Clay wood = new(new(.13f, .075f, .04f))
        {
            Stuff = Stuff.Wood, Wet = .08f, Blend = .002f, Relief = .0006f, Grain = new(.1f, .008f, .008f), Spots = new(.05f, .03f, .02f, .5f)
        };
        // Rings lie flat until they are pitched by 90 degrees to face forward. The inner one
        // reaches in to .145, just inside the hollow's .15, and so covers its rim.
        at.Finely().Add(wood, Ring(default, .165f, .02f).Turned(pitch: 90), Ring(new(0, 0, .012f), .19f, .011f).Turned(pitch: 90));
        at.Finely().Add(wood, Block(new(0, -.165f, .045f), new(.36f, .03f, .11f), .006f), Block(new(0, -.19f, .03f), new(.28f, .025f, .06f), .005f));
        Clay finger = new(new(.66f, .62f, .53f)) { Blend = .001f, Wet = .2f }, nail = new(new(.2f, .16f, .1f)) { Blend = .001f, Wet = .4f };
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 4; i++)
            {
                // Four fingers a side, from .048 to .12 off the middle. The second and third are
                // .008 longer, and the nail below uses the same number, so it stays on the
                // fingertip.
                float x = side * (.048f + .024f * i), longer = i is 1 or 2 ? .008f : 0;
                at.Finely().Add(finger, Strand([new(x, -.135f, -.02f), new(x, -.137f, .06f), new(x, -.142f, .098f), new(x, -.172f - longer, .112f)],
                    .0115f, .0095f));
                at.Finely().Add(nail, Ball(new(x, -.172f - longer, .12f), new Vector3(.006f, .008f, .004f)));
            }
    }

    /// <summary>A way without its corners.</summary>
    static Vector3[] Curve(Vector3[] by)
    {
        // Each stretch between two points becomes four, so n points give (n - 1) * 4 + 1: the
        // outer rim's 14 become 53. There must be at least two points, as a single one would make
        // i -1 below.
        const int pieces = 4;
        // Repeats the first or last point when asked for one beyond it, so the end stretches have
        // a neighbour to take their direction from.
        Vector3 By(int i) => by[Math.Clamp(i, 0, by.Length - 1)];
        return [.. Enumerable.Range(0, (by.Length - 1) * pieces + 1).Select(k =>
        {
            // The last k would begin a stretch that doesn't exist. With three points k = 8 gives
            // 2, which is held at 1; t then becomes 8 / 4 - 1 = 1, and the formula returns the
            // last point exactly.
            int i = Math.Min(k / pieces, by.Length - 2);
            float t = (float)k / pieces - i;
            // The direction at a point is half the way from the point before it to the one after.
            // A stretch arrives with the same direction in which the next one leaves, so they join
            // without a corner, and the curve goes through all the given points.
            Vector3 from = by[i], to = by[i + 1], leaves = (to - By(i - 1)) / 2, comes = (By(i + 2) - from) / 2;
            return from + t * (leaves + t * (3 * (to - from) - 2 * leaves - comes + t * (2 * (from - to) + leaves + comes)));
        })];
    }

    /// <summary>As round as the window, and as pale as whatever has never been out. She moved in when she was young.</summary>
    static void Somebody(Place head)
    {
        Clay skin = new(new(.8f, .74f, .65f)) { Blend = .07f, Wet = .25f, Glow = .24f, Spots = new(.62f, .5f, .43f, .5f), SpotSize = .07f };
        head.Skull(skin);
        // Its front lies at .42 deep and .4 high, close to the (0, .4, .4) that looksOut aims at.
        // A face moved here needs that point moved too.
        head.Add(skin with { Blend = .1f }, Ball(new(0, .4f, .06f), new Vector3(.39f, .43f, .36f)));
        head.Add(skin with { Blend = .03f }, Ball(head.Front(0, .3f), new Vector3(.045f, .036f, .03f)));
        head.Mouth(skin with { Color = new(.6f, .42f, .4f) }, .085f, .014f, .01f, .07f, .075f);
        head.BothSides(side => side.Eye(skin, new(new(.84f, .82f, .74f)) { Wet = 1, Glow = .3f }, new(new(.13f, .18f, .2f)) { Wet = 1 }, .085f, .95f, .5f));
        Nightcap(head);
    }

    /// <summary>White linen with a frill all round her face, starched like the petals of a daisy.</summary>
    static void Nightcap(Place head)
    {
        Clay linen = new(new(.74f, .73f, .68f)) { Stuff = Stuff.Cloth, Blend = .03f, Glow = .16f, Spots = new(.5f, .48f, .42f, .4f), SpotSize = .12f };
        head.Add(linen, Ball(new(0, .66f, -.14f), new Vector3(.46f, .42f, .42f)));
        const int folds = 18;
        for (int i = 0; i < folds; i++)
        {
            // Eighteen folds, 20 degrees apart. The half step starts them at 10 degrees, so the
            // top falls between two folds and both halves match. The count has to stay even,
            // because folds alternate in depth and an odd one would put two alike side by side.
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / folds);
            // A point on an oval round the face, 1.15 times as high as it is wide, with angle 0 at
            // the top.
            Vector3 Round(float far, float ahead) => new(sin * far, .43f + cos * far * 1.15f, ahead);
            head.Add(linen with { Blend = .02f }, Limb(Round(.4f, .27f), Round(.56f, .32f + .05f * (i & 1)), .06f, .085f));
        }
        // a ribbon, tied by somebody else
        Clay ribbon = linen with { Color = new(.2f, .3f, .42f), Blend = .01f };
        head.BothSides(side => side.Add(ribbon, Ball(new(-.1f, .9f, .4f), new Vector3(.1f, .055f, .04f)).Turned(roll: -16)));
        head.Add(ribbon, Ball(new(0, .89f, .42f), .045f));
    }

    public static readonly Creature Creature = new("Mrs Pardon")
    {
        Description = "She asks only once. Don't answer: stand still.",
        Thick = .34f, Beast = beast, Portrait = 1.4f,
        Proportions = new() { Size = .95f },
        Face = new(Bone.Head, looksOut, .44f),
        Walk = Prowls.Glide with { Speed = 1.2f }, Chase = Prowls.Glide with { Name = "Reach", Speed = 6 },
        Kills =
        [
            new(Catch.FromBehind, Hears("Closer", new(12, 0, 0), 22))
            {
                // Hears keeps her neck turned away, from 180 degrees to 172, for .86 of the hush
                // and swings it to the given angle in what is left. It then creeps on to 1.2 times
                // that: 12 becomes 14.4. The head's roll of 22 holds until 1.4 and flips to -22 by
                // 1.55.
                Jolt = new() { From = 1.6f },
                Shows = new(Bone.Head, looksOut, .46f), View = 80, Begins = 3, Ends = .92f,
                Light = new(.86f, .9f, .82f), Air = (new(.01f, .01f, .01f), .8f)
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Hears("At The Door", new(0, 0, 38), -14))
            {
                Jolt = new() { From = 1.2f, Cocks = -32 },
                // it asks from so near that nothing else is left of it
                Shows = new(Bone.Head, looksOut, .25f), Away = 1.05f, Begins = 4, Ends = .9f, Dark = .5f,
                Light = new(.8f, .9f, .88f), LitFrom = new(.05f, -.12f, 0), Air = (new(.012f, .004f, .003f), .7f),
                Then = new(.9f, new(Bone.Head, looksOut, .13f)) { Unseen = true }
            },
            new(Catch.Anywhere, Hears("Pardon", new(4, 0, -8), 10, takes: true))
            {
                // The only ending with takes set, so the hands come up here and the limbs are
                // empty in the others. The view starts wide, at 1.1, and moves to the face in the
                // window at 1.14, just before the hands close at 1.2.
                Jolt = new() { Cocks = 26 },
                Shows = new(Bone.Head, new(0, .2f, -.05f), 1.1f), Ends = .8f, Rears = true, LitFrom = new(-.7f, .2f, .2f),
                Then = new(1.14f, new(Bone.Head, looksOut, .62f)) { Takes = .3f, Over = 10 }
            },
        ],
        Rhythm = new() { Cocks = .15f, Comes = [.5f, .8f, 1.1f], Takes = .2f },
        Voice = new()
        {
            Pitch = 210, Length = .9f, Rough = .25f, Breath = .5f, Front = .05f, Open = .1f,
            Pants = 1.1f, Giggles = 3, Stays = Nearby.Asks, Says = "Paaaaaaaarrdoooooonnn?", Hums = "A - - G - - A -3", Beat = .5f, Cry = Screams.Pardoned
        },
        Tread = Treads.Felt,
        Temper = new()
        {
            Sight = 16, SureSight = 14, View = 360, Hearing = .1f, Patience = 4, Gathers = .3f, Rage = .08f, Vague = 10, Asks = 12, Bends = 2,
            Forbids = static him => him.Speed > .6f,
            Bears = 3, Visits = [Visit.Greets, Visit.Looms]
        },
    };
}
