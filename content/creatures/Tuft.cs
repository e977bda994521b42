using static Engine.Shape;

namespace HollowHunt;

/// <summary>A child who goes through floors as others go through water. She has her eyes where ankles are, and holds on to the edge.</summary>
public static class Tuft
{
    /// <summary>Metres from the floor to her crown, and from there down to her chin and to where her collar ends.</summary>
    const float Crown = .645f, Chin = .99f, Whole = 1.3f;

    /// <summary>Metres up to which she takes a foot at first.</summary>
    const float Low = .46f;

    /// <summary>How large a head is that is this high.</summary>
    const float Size = .9f;

    static readonly Vector3 heap = new(0, .1f, 0), low = new(0, .4f, 0);

    static readonly Skeleton bones = new("Tuft",
    [
        new("Heap", null, heap, new(0, Crown, 0)), new("Head", "Heap", new(0, Crown - Size, 0), new(0, Crown, 0)),
        new("Jaw", "Head", new(0, Crown - Size + .2f, .05f), new(0, Crown - Chin, .3f)),
        new("Neck", "Head", new(0, Crown - Chin + .1f, -.06f), new(0, Crown - Whole, -.06f)),
        new("Grip", "Heap", heap), new("Left Pigtail", "Heap", new(-.3f, Crown - .13f, -.05f), new(-.5f, Crown + .42f, -.14f)),
    ]);

    static (float, Vector3)[] Rests(float seconds, params (float At, float Up)[] heights) =>
        [(0, heap), .. heights.Select(static h => (h.At, heap + new Vector3(0, h.Up, 0))), (seconds, heap)];

    /// <summary>Her hands stay on the edge, however far the rest of her has come up, and however it is tilted.</summary>
    static ObjectTrack Grips(float tilt, params (float At, float Up)[] heights)
    {
        var back = Quaternion.Inverse(Quaternion.Euler(new(tilt, 0, 0)));
        return new("Grip")
        {
            Position = [.. heights.Select(h => (h.At, back * new Vector3(0, -h.Up, 0)))], Angles = [(0, new(-tilt, 0, 0)), (Rhythm.Length, new(-tilt, 0, 0))]
        };
    }

    /// <summary>She comes up with her back to him, and there is more and more of her.</summary>
    static readonly Ending surfaces = static _ => new ObjectClip("Surface", Rhythm.Length)
    {
        Tracks =
        [
            new("Heap")
            {
                Position = [(0, heap), (Rhythm.Hush * .9f, heap + new Vector3(0, .3f, 0)), (Rhythm.Hush + .03f, heap + new Vector3(0, .66f, 0)),
                    (Rhythm.Length, heap + new Vector3(0, .68f, 0))],
                Angles = [(0, new(0, 180, 0)), (Rhythm.Hush * .9f, new(0, 180, 0)), (Rhythm.Hush + .03f, default), (Rhythm.Length, default)]
            },
            Grips(0, (0, 0), (Rhythm.Hush * .9f, .3f), (Rhythm.Hush + .03f, .66f), (Rhythm.Length, .68f)),
            new("Head") { Angles = [(0, default), (.5f, default), (.6f, new(0, 0, 14)), (1.3f, new(0, 0, 14)), (1.42f, new(0, 0, -14)),
                (Rhythm.Length, new(0, 0, -14))] },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (.42f, new(16, 0, 0)), (1.1f, new(5, 0, 0)), (Rhythm.Length, new(16, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>Up to her eyes in the floor, like something in a river.</summary>
    static readonly Ending cruises = static _ => new ObjectClip("Cruise", Rhythm.Length)
    {
        Tracks =
        [
            new("Heap")
            {
                Position = [(0, new(.5f, -.2f, -1.3f)), (Rhythm.Hush * .5f, new(-.3f, -.17f, -.7f)), (Rhythm.Hush * .9f, new(0, -.18f, 0)),
                    (Rhythm.Hush, new(0, .4f, 0)), (1.2f, new(0, .42f, 0)), (1.32f, new(0, .64f, 0)), (Rhythm.Length, new(0, .66f, 0))],
                Angles = [(0, new(0, -30, 0)), (Rhythm.Hush * .5f, new(0, 20, 0)), (Rhythm.Hush, default), (Rhythm.Length, default)]
            },
            // nobody saw those come
            Grips(0, (0, .3f), (Rhythm.Hush * .9f, .3f), (Rhythm.Hush, .3f), (1.2f, .32f), (1.32f, .54f), (Rhythm.Length, .56f)),
        ],
    }.On(bones);

    /// <summary>Her head lies back, and there is nothing but teeth where he stands.</summary>
    static readonly Ending gapes = static _ => new ObjectClip("Gape", Rhythm.Length)
    {
        Tracks =
        [
            new("Heap")
            {
                Position = [(0, heap - low), (Rhythm.Hush * .8f, heap - low), (Rhythm.Hush, heap + low), (Rhythm.Length, heap + low * 1.1f)],
                Angles = [(0, new(-66, 0, 0)), (Rhythm.Length, new(-66, 0, 0))]
            },
            Grips(-66, (0, -low.Y), (Rhythm.Hush * .8f, -low.Y), (Rhythm.Hush, low.Y), (Rhythm.Length, low.Y * 1.1f)),
            // no collar: it goes on into the floor
            new("Neck") { Position = [(0, new(0, .35f, -.1f)), (Rhythm.Length, new(0, .35f, -.1f))] },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (.42f, new(56, 0, 0)), (.9f, new(56, 0, 0)), (1, new(4, 0, 0)),
                (1.1f, new(56, 0, 0)),
                (1.4f, new(56, 0, 0)), (1.5f, new(4, 0, 0)), (1.6f, new(56, 0, 0)), (Rhythm.Length, new(50, 0, 0))] },
        ],
    }.On(bones);

    static readonly Beast beast = new("Tuft")
    {
        Skeleton = bones, Weight = 9, Form = new Heaps(["Left Pigtail", "Right Pigtail"], Low, 1.8f, Whole, Whole - Chin),
        Legs = static () => new() { Legs = [] },
        // up to her lashes and down again
        Stand = new ObjectClip("Tread Water", 3)
        {
            Loops = true,
            Tracks = [new("Heap") { Position = Rests(3, (.8f, .05f), (1.5f, .04f), (2.2f, -.02f)), Angles = [(0, default), (.9f, new(0, 24, 0)),
                (1.4f, new(0, 24, 0)), (1.6f, new(0, -26, 0)), (2.4f, new(0, -26, 0)), (3, default)] }],
        }.On(bones),
        // has seen a foot
        Greet = new ObjectClip("Look Over The Edge", 1.5f)
        {
            Tracks = [new("Heap") { Position = Rests(1.5f, (.3f, .24f), (1.1f, .26f), (1.3f, -.08f)) }],
        }.On(bones),
        Attack = new ObjectClip("Snap", .7f)
        {
            Tracks = [new("Heap") { Position = Rests(.7f, (.2f, -.16f), (.34f, .4f)), Angles = [(0, default), (.2f, new(-20, 0, 0)), (.34f, new(26, 0, 0)),
                (.7f, default)] }],
        }.On(bones),
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        Clay skin = new(new(.58f, .55f, .48f)) { Blend = .06f, Wet = .25f, Spots = new(.36f, .37f, .34f, .6f), SpotSize = .12f, Glow = .12f };
        // nobody has washed it since
        Clay hair = new(new(.23f, .17f, .09f)) { Stuff = Stuff.Cloth, Blend = .014f, Glow = .05f, Spots = new(.1f, .07f, .035f, .75f), SpotSize = .11f };
        var head = body.At("Head").In(Size);
        head.Skull(skin, 1.6f);
        head.BothSides(side => side.Add(skin with { Blend = .1f }, Ball(new(-.2f, .2f, .22f), new Vector3(.12f, .12f, .13f))));
        head.Add(skin with { Blend = .04f }, Ball(head.Front(0, .2f), new Vector3(.05f, .04f, .045f)));
        head.BothSides(side => side.Eye(skin, new(new(.86f, .82f, .7f)) { Wet = 1, Glow = .34f, Spots = new(.6f, .25f, .2f, .6f), SpotSize = .02f },
            new(new(.3f, .33f, .3f)) { Wet = 1, Glow = .1f }, .098f, 1.05f, .56f));
        Teeth(head);
        var neck = body.At("Neck");
        neck.Add(skin, Limb(new(0, .16f, 0), new(0, -.3f, 0), .13f, .14f));

        // parted in the middle, and combed so hard that it hurts
        head.Add(hair, Ball(new(0, .64f, -.07f), new Vector3(.42f, .4f, .5f)));
        for (int i = 0; i < 9; i++)
        {
            float z = .36f - i * .1f, high = .64f + .4f * MathF.Sqrt(MathF.Max(.05f, 1 - (z + .07f) * (z + .07f) / .25f));
            head.BothSides(side => side.Add(hair, Strand([new(-.025f, high, z), new(-.2f, high - .05f, z * .8f - .02f), new(-.34f, .84f, z * .45f - .04f)],
                .036f, .03f)));
        }
        // wet, and too long for her to see well
        for (int i = 0; i < 19; i++)
        {
            float turn = (i - 9) * .145f, x = MathF.Sin(turn) * .43f, z = MathF.Cos(turn) * .47f - .07f, low = .58f - .07f * (i * 7 % 5);
            if (MathF.Abs(MathF.Abs(i - 9) - 3.5f) < 1) low = MathF.Max(low, .5f);
            head.Add(hair with { Blend = .008f },
                Strand([new(x * .8f, .86f, z * .8f), new(x, .7f, z), new(x * 1.03f, (.7f + low) / 2, z + .015f),
                    new(x * (1 + .04f * (i % 3)), low, z + .012f)],
                    .037f, .012f));
        }
        // what hangs down behind floats
        for (int i = 0; i < 25; i++)
        {
            float turn = MathF.PI + (i - 12) * .118f, x = MathF.Sin(turn), z = MathF.Cos(turn), far = .56f + .09f * (i % 3);
            head.Add(hair with { Blend = .012f }, Strand([new(x * .3f, .98f, z * .34f - .07f), new(x * .42f, .7f, z * .48f - .07f),
                new(x * .46f, .38f, z * .52f - .07f), new(x * far, .3f, z * far - .07f)], .034f, .009f));
        }
        head.Paint(skin with { Blend = .01f }, Strand([new(0, .93f, .3f), new(0, 1.03f, .1f), new(0, 1.05f, -.1f), new(0, 1, -.3f)], .022f, .022f));
        body.BothSides(side => Pigtail(side.At("Left Pigtail"), hair));
        body.BothSides(side => Holds(side.At("Grip").From(-heap).Finely(), skin));
    }

    /// <summary>On to the floor, as others do to the rim of a pool.</summary>
    static void Holds(Place floor, Clay skin)
    {
        Clay wet = skin with { Color = new(.5f, .45f, .4f), Blend = .02f, Spots = new(.24f, .2f, .18f, .6f), SpotSize = .05f },
            nail = new(new(.1f, .06f, .05f)) { Blend = .002f };
        // as far out of the floor as her elbow
        Vector3 palm = new(-.58f, .035f, .28f);
        floor.Add(wet, [.. Strand([new(-.76f, -.42f, .02f), new(-.76f, .02f, .03f), new(-.72f, .1f, .1f), palm], .075f, .058f),
            Ball(palm, new Vector3(.125f, .06f, .085f))]);
        for (int i = 0; i < 4; i++)
        {
            float x = palm.X + (i - 1.5f) * .072f, far = .27f - .026f * MathF.Abs(i - 1.4f);
            floor.Add(wet with { Blend = .006f }, Strand([new(x, .035f, .32f), new(x, .1f, .37f), new(x - .006f, .085f, .32f + far * .6f),
                new(x - .014f, .014f, .32f + far)], .034f, .022f));
            floor.Add(nail, Ball(new(x - .014f, .034f, .327f + far), new Vector3(.018f, .008f, .02f)));
        }
    }

    /// <summary>Straight up, as nobody's hair grows, with a bow that can be seen from the other end of a hall.</summary>
    static void Pigtail(Place root, Clay hair)
    {
        Vector3 tip = root.Tip("Left Pigtail"), along = tip.Normalized, aside = Vector3.Cross(along, Vector3.UnitZ).Normalized;
        for (int i = 0; i < 15; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float far = .3f + .7f * i / 14, longer = 1 + .16f * (i * 5 % 4) - .22f * far;
            Vector3 out_ = (aside * cos + Vector3.UnitZ * sin) * far;
            root.Add(hair with { Blend = .01f, Tip = new(.13f, .09f, .06f) }, Strand([along * -.03f, along * .09f + out_ * .035f, tip * .5f + out_ * .1f,
                tip * (.85f * longer) + out_ * .14f, tip * longer + out_ * .24f - along * .05f], .039f, .006f));
        }
        // it was blue on the day when she went in, and ironed
        Clay ribbon = new(new(.33f, .43f, .43f))
        {
            Stuff = Stuff.Cloth, Blend = .004f, Glow = .46f, Spots = new(.19f, .17f, .1f, .8f), SpotSize = .07f, Relief = .006f, Grain = new(.02f, .2f, .02f),
            Folds = .8f
        }, crease = ribbon with { Color = new(.08f, .11f, .12f), Glow = .1f };
        var knot = along * .07f + new Vector3(0, 0, .06f);
        root.Add(ribbon, Ring(along * .07f, .05f, .018f));
        foreach (int way in (int[])[-1, 1])
        {
            Vector3 loop = knot + new Vector3(way * .28f, .06f + .025f * way, 0);
            root.Add(ribbon, Cone(knot, loop, .034f, .125f, .008f).Wide(1, .28f));
            for (int i = -1; i < 2; i++)
                root.Paint(crease, Limb(knot + new Vector3(way * .03f, 0, .02f), loop + new Vector3(-way * (.06f + .03f * (i & 1)), i * .055f, .025f),
                    .006f, .003f));
            root.Add(ribbon, Cone(knot, knot + new Vector3(way * .13f, -.24f - .04f * way, .03f), .03f, .052f, .006f).Wide(1, .34f));
        }
        root.Add(ribbon with { Color = ribbon.Color * .8f }, Block(knot + new Vector3(0, 0, .012f), new(.055f, .075f, .05f), .014f));
    }

    /// <summary>She has kept all her milk teeth, and those of others.</summary>
    static void Teeth(Place face)
    {
        Clay tooth = new(new(.96f, .93f, .82f)) { Wet = 1, Blend = .004f, Glow = .14f }, gum = new(new(.035f, .028f, .022f)) { Blend = .03f };
        face.Carve(gum, Ball(new(0, .06f, .44f), new Vector3(.19f, .08f, .16f)));
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 11 - row; i++)
            {
                float turn = (i - (10 - row) / 2f) * .27f, wide = .175f - row * .03f;
                Vector3 upper = new(MathF.Sin(turn) * wide, .125f - row * .012f, .3f + .1f * MathF.Cos(turn) - row * .045f);
                face.Add(tooth, Ball(upper, new Vector3(.017f, .026f, .016f)));
                face.On("Jaw").Add(tooth, Ball(upper with { Y = -.005f + row * .012f }, new Vector3(.016f, .022f, .015f)));
            }
    }

    public static readonly Creature Creature = new("Tuft")
    {
        Description = "It only knows ankles. Step up on something; but each time it is taller.",
        Beast = beast, Portrait = 1.3f,
        Proportions = new() { Size = .62f },
        Face = new(Bone.Head, new(0, .36f, .34f), .8f),
        Walk = Prowls.Glide with { Speed = 1.3f }, Chase = Prowls.Glide with { Name = "Pour", Speed = 5.1f },
        Kills =
        [
            new(Catch.FromBehind, surfaces)
            {
                Jolt = new() { From = 1.6f, Steps = 3 },
                Ends = 1.15f, LitFrom = new(-.8f, -.1f, .2f), Flares = true, Air = (new(.03f, .008f, .006f), .5f),
                Then = new(1, new(Bone.Head, new(0, .47f, .4f), .3f)) { Unseen = true }
            },
            // two bows come over the floor like fins, and her eyes after them
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, cruises)
            {
                Jolt = new() { From = 1.7f },
                Shows = new(Bone.Head, new(0, .47f, .4f), .36f), View = 70, Begins = 2.6f, Ends = .8f, Light = new(.6f, 1, .7f), LitFrom = new(.3f, .2f, .5f),
                Air = (new(.01f, .03f, .02f), .5f), Then = new(.9f, new(Bone.Head, new(0, .06f, .36f), .42f)) { Takes = .14f }
            },
            // the floor has a mouth
            new(Catch.Anywhere, gapes)
            {
                Jolt = new() { From = 1.3f, Aside = .3f, Steps = 3 },
                Shows = new(Bone.Head, new(0, .24f, .34f), .7f) { Turn = new(-1, 0, 0) }, View = 80, Begins = 2, Ends = .76f, Dark = .6f,
                LitFrom = new(.3f, .1f, 0)
            },
        ],
        Rhythm = new() { Cocks = .3f, Comes = [.45f, .75f], Takes = .16f },
        Voice = new()
        {
            Pitch = 340, Length = .5f, Rough = .05f, Breath = .6f, Wet = .5f, Open = .1f,
            Says = "Feeeet. Feet, feet, feeeeet!", Hums = "e c e c f e c - -2", Beat = .19f, Giggles = 4, Stays = Nearby.Combs, Cry = Screams.Combed
        },
        Tread = Treads.Comb,
        Temper = new() { Sight = 20, SureSight = 9, View = 130, Hearing = 7, Patience = 4, Gathers = .6f, Rage = .2f, Vague = 12, Touches = 0 },
    };
}
