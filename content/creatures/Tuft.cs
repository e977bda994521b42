using static Engine.Shape;

namespace HollowHunt;

/// <summary>From afar, a tussock of dead grass. It is a child who goes through floors as others go through water, and what grows on her has hands.
/// </summary>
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
        new("Left Tuft", "Heap", new(-.12f, Crown, -.05f), new(-.5f, Crown + .7f, -.12f)),
    ]);

    static (float, Vector3)[] Rests(float seconds, params (float At, float Up)[] heights) =>
        [(0, heap), .. heights.Select(static h => (h.At, heap + new Vector3(0, h.Up, 0))), (seconds, heap)];

    /// <summary>All that grows on her crown bends over: degrees ahead, and to either side.</summary>
    static IEnumerable<ObjectTrack> Bends(params (float At, float Ahead, float Apart)[] how) => ((int[])[-1, 1]).Select(side =>
        new ObjectTrack(side < 0 ? "Left Tuft" : "Right Tuft") { Angles = [.. how.Select(key => (key.At, new Vector3(key.Ahead, 0, -side * key.Apart)))] });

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
            .. Bends((0, 0, 0), (Rhythm.Hush, 0, 24), (.85f, 0, 24), (.95f, 60, 10), (Rhythm.Length, 66, 4)),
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
            .. Bends((0, 30, 0), (Rhythm.Hush, -10, 20), (1.2f, -10, 20), (1.32f, 74, 6), (Rhythm.Length, 80, 0)),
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
            // to both sides of her face, and not before it
            .. Bends((0, 0, 0), (Rhythm.Hush, 0, 10), (.5f, 66, 36), (1, 70, 36), (1.12f, 72, 58), (Rhythm.Length, 76, 70)),
            // no collar: it goes on into the floor
            new("Neck") { Position = [(0, new(0, .35f, -.1f)), (Rhythm.Length, new(0, .35f, -.1f))] },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (.42f, new(56, 0, 0)), (.9f, new(56, 0, 0)), (1, new(4, 0, 0)),
                (1.1f, new(56, 0, 0)),
                (1.4f, new(56, 0, 0)), (1.5f, new(4, 0, 0)), (1.6f, new(56, 0, 0)), (Rhythm.Length, new(50, 0, 0))] },
        ],
    }.On(bones);

    static readonly Beast beast = new("Tuft")
    {
        Skeleton = bones, Weight = 9, Form = new Heaps(["Left Tuft", "Right Tuft"], Low, 1.8f, Whole, Whole - Chin),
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
        Clay skin = new(new(.5f, .5f, .45f)) { Blend = .06f, Wet = .3f, Spots = new(.28f, .3f, .28f, .6f), SpotSize = .12f, Glow = .12f };
        // it has been down there for years, and has gone on growing
        Clay hair = new(new(.27f, .245f, .19f)) { Stuff = Stuff.Cloth, Blend = .01f, Wet = .15f, Glow = .05f, Spots = new(.1f, .085f, .065f, .7f),
            SpotSize = .07f };
        var head = body.At("Head").In(Size);
        head.Skull(skin, 1.6f);
        head.BothSides(side => side.Add(skin with { Blend = .1f }, Ball(new(-.2f, .2f, .22f), new Vector3(.12f, .12f, .13f))));
        head.Add(skin with { Blend = .04f }, Ball(head.Front(0, .2f), new Vector3(.05f, .04f, .045f)));
        head.BothSides(side => side.Paint(new(new(.12f, .1f, .11f, .75f)) { Blend = .07f }, Ball(side.Front(-.15f, .43f), new Vector3(.13f, .1f, .1f))));
        head.BothSides(side => side.Eye(skin with { Color = new(.24f, .21f, .2f) },
            new(new(.8f, .76f, .64f)) { Wet = 1, Glow = .34f, Spots = new(.6f, .25f, .2f, .6f), SpotSize = .02f },
            new(new(.2f, .22f, .2f)) { Wet = 1, Glow = .1f }, .092f, 1, .42f));
        Teeth(head);
        body.At("Neck").Add(skin, Limb(new(0, .16f, 0), new(0, -.3f, 0), .13f, .14f));
        Hair(head, hair);
        body.BothSides(side =>
        {
            for (int i = 0; i < Arms; i++) Arm(side.On("Left Tuft").From(new(0, Crown, -.05f)), skin, hair, i);
        });
    }

    /// <summary>On each side.</summary>
    const int Arms = 5;

    static void Hair(Place head, Clay hair)
    {
        Vector3 middle = new(0, .62f, -.06f), wide = new(.4f, .41f, .48f);
        head.Add(hair, Ball(middle, wide));
        const int strands = 40;
        for (int i = 0; i < strands; i++)
        {
            float turn = (i + .5f) * MathF.Tau / strands, ahead = MathF.Cos(turn), low = ahead > .62f ? .1f : -1.1f;
            Vector3 hem = new(MathF.Sin(turn), low, ahead), from = new(MathF.Sign(hem.X) * .1f, 1, ahead * .7f);
            var points = new Vector3[7];
            for (int k = 0; k < points.Length; k++)
                points[k] = middle + Vector3.Lerp(from, hem, k / 6f).Normalized * (wide + new Vector3(.012f * (i % 3)));
            head.Add(hair, Strand(points, .032f, ahead > .62f ? .014f : .036f));
        }
        // too long for her to see well
        for (int i = 0; i < 21; i++)
        {
            float x = (i - 10) * .036f, low = MathF.Abs(MathF.Abs(x) - .15f) < .1f ? .57f - .02f * (i % 3) : .5f - .09f * (i * 7 % 5);
            var points = new Vector3[6];
            for (int k = 0; k < points.Length; k++)
            {
                float y = float.Lerp(.74f, low, k / 5f);
                points[k] = head.Front(x + .012f * MathF.Sin(k * 1.1f + i * 2), y) + new Vector3(0, 0, .004f);
            }
            head.Add(hair with { Blend = .006f }, Strand(points, .024f, .004f));
        }
        head.Paint(new(new(.4f, .39f, .34f)) { Blend = .008f }, Strand([new(0, .93f, .36f), new(0, 1.04f, .14f), new(0, 1.06f, -.1f), new(0, 1, -.36f)],
            .016f, .016f));
    }

    /// <summary>Thin as reeds, and each with a hand that feels about.</summary>
    /// <param name="crown">Between all of them.</param>
    static void Arm(Place crown, Clay skin, Clay hair, int which)
    {
        float number = which * 2 + (crown.IsRight ? 1 : 0), odd = MathF.Sin(number * 2.3f), half = .31f + .13f * MathF.Abs(odd);
        Vector3 leans = new Vector3(-.2f - .26f * (which % 2), 1, (2 - which) * .23f).Normalized,
            from = new(-.05f - .07f * (which % 2), .02f, (2 - which) * .055f),
            elbow = from + leans * half, wrist = elbow + new Vector3(.24f * odd - .12f, 1,
                leans.Z * .4f + .25f * MathF.Cos(number * 3.1f)).Normalized * half * .95f;
        // as dark as the hair where it comes out of it
        Clay arm = hair with { Color = hair.Color * .6f, Blend = .03f, Tip = new(.33f, .31f, .26f), Glow = .1f }, fore = skin with
        {
            Color = new(.33f, .31f, .26f), Tip = new(.52f, .51f, .45f), Blend = .016f, Spots = new(.13f, .12f, .1f, .75f), SpotSize = .06f, Wet = .15f
        };
        var muscle = Vector3.Lerp(elbow, wrist, .3f);
        crown.Add(arm, Limb(from, elbow, .034f, .02f));
        crown.Add(fore, Limb(elbow, muscle, .021f, .026f), Limb(muscle, wrist, .026f, .015f), Ball(elbow, .025f));
        Clay hand = fore with { Color = new(.6f, .59f, .52f), Tip = new(.34f, .31f, .27f), Glow = .3f },
            nail = new(new(.07f, .06f, .05f)) { Blend = .002f };
        var along = ((wrist - elbow).Normalized + new Vector3(-.3f * odd, 0, .4f * MathF.Cos(number * 1.7f))).Normalized;
        Vector3 across = Vector3.Cross(along, Vector3.UnitZ).Normalized, ahead = Vector3.Cross(across, along), palm = wrist + along * .05f;
        var close = crown.Finely();
        close.Add(hand with { Blend = .012f }, Limb(wrist, palm, .016f, .03f), Ball(palm + along * .014f, .035f));
        for (int i = 0; i < 5; i++)
        {
            float aside = (i - 2) * .36f, far = i == 0 ? .1f : .18f - .014f * MathF.Abs(i - 2.4f),
                bent = .03f + .05f * MathF.Abs(MathF.Sin(number * 5 + i));
            Vector3 finger = (along + across * aside).Normalized, root = palm + finger * .027f, joint = root + finger * far * .5f + ahead * .008f,
                tip = joint + finger * far * .42f + ahead * bent;
            close.Add(hand with { Blend = .004f }, Limb(root, joint, .013f, .0105f), Limb(joint, tip, .0115f, .007f), Ball(joint, .013f));
            close.Add(nail, Limb(tip - ahead * .003f, tip + (tip - joint).Normalized * .01f, .0065f, .005f));
        }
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
            // what comes over the floor like reeds are hands
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, cruises)
            {
                Jolt = new() { From = 1.7f },
                Shows = new(Bone.Head, new(0, .47f, .4f), .36f), View = 70, Begins = 2.6f, Ends = .8f, Light = new(.6f, 1, .7f),
                    LitFrom = new(.3f, .2f, .5f),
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
        Goes = Exit.Sinks,
        Temper = new()
        {
            Sight = 20, SureSight = 9, View = 130, Hearing = 7, Patience = 4, Gathers = .6f, Rage = .12f, Vague = 15, Touches = 0,
            Tarries = .8f, Visits = [Visit.Feints, Visit.Circles, Visit.Greets]
        },
    };
}
