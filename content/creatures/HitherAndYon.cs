using static Engine.Shape;

namespace HollowHunt;

/// <summary>A pair of mittens on a string, so that neither gets lost. Each has half a face, and one of them always has an eye on you.</summary>
public static class HitherAndYon
{
    const int Pieces = 24;
    const float Far = 3.4f, Piece = .25f;

    /// <summary>Metres from the middle of each to where the other half of its face begins, and how high the wrist is.</summary>
    const float Half = .34f, Wrist = .6f;

    static readonly string[] rope = [.. Enumerable.Range(1, Pieces).Select(i => $"Rope {i}")];

    /// <summary>From the ground below each of them, on the side where the other belongs.</summary>
    static readonly Vector3 eye = new(.09f, 1.3f, .1f), jaw = new(.2f, .98f, .1f), thumb = new(-.24f, .82f, 0);

    /// <summary>In the cuff, where nobody sees them.</summary>
    static readonly Vector3 lids = new(0, .26f, 0), shut = eye + new Vector3(0, 0, .065f) - lids, rest = lids - new Vector3(0, Wrist, 0);

    static Vector3 Other(Vector3 at) => at with { X = -at.X };

    static IEnumerable<SkeletonBone> Mitten(string name, string face, string ball, string chin, float at, Func<Vector3, Vector3> turned)
    {
        Vector3 here = new(at, 0, 0), looks = here + turned(eye);
        yield return new(name, "Rope", here, here + Vector3.UnitY);
        yield return new($"{name} Hand", name, here + new Vector3(0, Wrist, 0), here + new Vector3(0, 1.8f, 0));
        yield return new(face, $"{name} Hand", looks, looks + new Vector3(0, .2f, 0));
        yield return new(ball, face, looks, looks + new Vector3(0, 0, .1f));
        yield return new(chin, $"{name} Hand", here + turned(jaw), here + turned(jaw) - new Vector3(0, .1f, 0));
        yield return new($"{name} Thumb", $"{name} Hand", here + turned(thumb), here + turned(thumb + new Vector3(-.3f, .4f, 0)));
        yield return new($"{name} Lids", $"{name} Hand", here + lids, here + lids + new Vector3(0, .1f, 0));
    }

    static readonly Skeleton bones = new("Hither and Yon",
    [
        new("Rope", null, new(0, .5f, 0), new(0, .7f, 0)),
        .. Mitten("Hither", "Head", "Left Eye", "Jaw", 0, static at => at), .. Mitten("Yon", "Neck", "Right Eye", "Yon Jaw", Far, Other),
        .. rope.Select((name, i) => new SkeletonBone(name, "Rope", new(.85f + i * .08f, 1, 0), new(.85f + i * .08f, 1, Piece))),
    ]);

    static readonly Tied form = new(rope, Pieces * (Piece - .01f), [new(0, Wrist - .03f, -.13f), new(0, Wrist - .03f, -.13f)], [shut, Other(shut)]);

    static ObjectTrack Nods(string hand, float seconds, params Vector3[] angles) =>
        new(hand) { Angles = [.. angles.Select((angle, i) => (seconds * i / (angles.Length - 1), angle))] };

    static readonly Beast beast = new("Hither and Yon")
    {
        Skeleton = bones, Weight = 60, Form = form, Legs = static () => new() { Legs = [] },
        Stand = new ObjectClip("Wait Their Turn", 3)
        {
            Loops = true,
            Tracks =
            [
                .. form.Tracks(bones, 3, static _ => new(.74f, 0, -.04f)),
                Nods("Hither Hand", 3, new(4, 0, 5), new(-2, 6, 2), new(4, 0, 5)), Nods("Yon Hand", 3, new(-3, -6, -4), new(6, 4, 0), new(-3, -6, -4)),
                Nods("Hither Thumb", 3, new(0, 0, 8), new(0, 0, -14), new(0, 0, 8)), Nods("Yon Thumb", 3, new(0, 0, 8), new(0, 0, -10), new(0, 0, 8)),
            ],
        }.On(bones),
        Attack = new ObjectClip("Clap", .8f) { Tracks = [Nods("Hither Hand", .8f, default, new(-24, 0, 0), new(50, 0, 0), default)] }.On(bones),
        Shape = Knit,
    };

    /// <summary>How the back of a hand is knitted, from the wrist up.</summary>
    static readonly string[] chart =
    [
        "........", "o.o.o.o.", ".o.o.o.o", "........", "........", "........", "........", "........", "........", "........", "o.o.o.o.", ".o.o.o.o",
        "........"
    ];

    const float Stitch = .083f, Row = .078f;

    static void Knit(Sculpture body)
    {
        Clay wool = new(new(.15f, .034f, .032f)) { Stuff = Stuff.Cloth, Blend = .05f, Glow = .1f, Spots = new(.045f, .025f, .022f, .8f), SpotSize = .17f };
        Clay white = new(new(.62f, .57f, .46f)) { Stuff = Stuff.Cloth, Blend = .01f, Glow = .13f, Spots = new(.3f, .24f, .17f, .7f), SpotSize = .09f };
        Mitten(body.At("Hither"), "Hither", "Head", "Left Eye", "Jaw", 1, wool, white);
        Mitten(body.At("Yon"), "Yon", "Neck", "Right Eye", "Yon Jaw", -1, wool, white);
        for (int i = 0; i < Pieces; i++)
            for (int strand = 0; strand < 2; strand++)
            {
                Vector3 Turn(float at) => new(MathF.Cos(at * 25 + strand * MathF.PI) * .016f, MathF.Sin(at * 25 + strand * MathF.PI) * .016f, at);
                body.At(rope[i]).Add(white with { Blend = .003f, Color = white.Color * (strand == 0 ? 1 : .6f) },
                    Strand([.. Enumerable.Range(0, 7).Select(k => Turn(.014f + k * (Piece - .028f) / 6))], .02f, .02f));
            }
    }

    /// <param name="side">Where the other one belongs.</param>
    static void Mitten(Place own, string name, string face, string ball, string jaw, int side, Clay wool, Clay white)
    {
        Place hand = own.Finely().On($"{name} Hand"), thumb = own.On($"{name} Thumb");
        Vector3 At(float x, float y, float z = 0) => new(x * side, y, z);

        // a cuff that has been trodden on
        own.Add(white, Cone(new(0, .01f, 0), new(0, Wrist - .04f, 0), .33f, .25f, .02f).Wide(1, .68f));
        for (int i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 26);
            own.Add(white, Limb(new(sin * .34f, .03f, cos * .232f), new(sin * .25f, Wrist - .05f, cos * .17f), .026f, .02f));
        }
        own.Carve(new(new(.03f, .01f, .01f)) { Blend = .01f }, Cone(new(0, -.1f, 0), new(0, .42f, 0), .28f, .2f, .02f).Wide(1, .62f));
        own.Paint(new(new(.1f, .075f, .05f, .9f)) { Blend = .1f, Relief = .02f, Grain = new(.06f), Wet = .4f }, Block(new(0, 0, 0), new(1, .26f, 1)));

        hand.Add(wool, Limb(new(0, Wrist + .02f, 0), new(0, .86f, 0), .25f, .32f).Wide(1, .56f),
            Limb(new(0, .86f, 0), new(0, 1.46f, 0), .32f, .335f).Wide(1, .52f));
        thumb.Add(wool, [.. Bow(At(-.2f, .8f), At(-.5f, .86f), At(-.56f, 1.24f), .13f, .115f)]);
        // one can hardly make out the pattern any more
        Stitches(hand, thumb, side, wool, white with { Color = new(.26f, .2f, .155f), Glow = .07f });
        Bell(own, side);
        Peephole(hand, own.Finely().On(face), own.On(ball), own.On($"{name} Lids"), side);
        Grin(hand, own.Finely().On(jaw), side);
    }

    static void Stitches(Place hand, Place thumb, int side, Clay wool, Clay white)
    {
        List<(Place, Clay, Shape[])> all = [];
        void Knit(Place place, Clay clay, float x, float y, int face, float size = 1)
        {
            Vector3 On(float aside, float up) => place.Touch(new(x + aside * size, y + up * size, 0), new(0, 0, face)) - new Vector3(0, 0, face * .007f);
            var low = On(0, -.02f);
            all.Add((place, clay with { Blend = .006f }, [Leg(-.026f), Leg(.026f)]));
            Shape Leg(float aside) => Limb(On(aside, Row * .8f), low, .019f * size, .015f * size);
        }
        foreach (int face in (int[])[-1, 1])
        {
            for (int row = 0; row < chart.Length; row++)
                for (int i = 0; i < chart[row].Length; i++)
                {
                    float x = (i - (chart[row].Length - 1) / 2f) * Stitch, y = Wrist + .1f + row * Row;
                    if (new Vector2(x, MathF.Max(y + Row - 1.48f, 0)).Length() < .29f) Knit(hand, chart[row][i] == 'o' ? white : wool, x, y, face);
                }
            for (int row = 0; row < 6; row++)
                foreach (float x in (float[])[-.03f, .03f])
                    Knit(thumb, row == 4 ? white : wool, side * (-.5f - .012f * row + x), .9f + row * .058f, face, .75f);
        }
        foreach (var (place, clay, legs) in all) place.Add(clay, legs);
    }

    static readonly Clay dark = new(new(.03f, .01f, .012f)) { Blend = .012f };
    static readonly Clay skin = new(new(.56f, .5f, .42f)) { Blend = .03f, Wet = .2f, Glow = .08f, Spots = new(.33f, .2f, .18f, .6f), SpotSize = .03f };

    /// <summary>Where the moth has been one sees who is inside.</summary>
    static void Peephole(Place hand, Place face, Place ball, Place shutter, int side)
    {
        const float size = .068f;
        var at = eye with { X = eye.X * side };
        Vector3 From(float x, float y, float z) => at + new Vector3(x * side, y, z);
        hand.Carve(dark, Ball(From(0, 0, .08f), new Vector3(.155f, .125f, .1f)), Ball(From(.11f, -.07f, .08f), new Vector3(.07f, .06f, .08f)),
            Ball(From(-.1f, .08f, .08f), new Vector3(.06f, .07f, .08f)), Ball(From(-.06f, -.11f, .08f), new Vector3(.04f, .06f, .08f)));
        face.Add(skin, Ball(at, new Vector3(.165f, .14f, .052f)));
        face.Add(skin with { Blend = .02f }, Ball(From(0, 0, .01f), size * 1.2f));
        // bags, and wrinkles on the outer side
        face.Add(skin with { Blend = .02f, Color = new(.5f, .3f, .28f) }, Bow(From(-.075f, -.045f, .045f), From(0, -.115f, .07f),
            From(.085f, -.04f, .045f), .014f, .012f));
        for (int i = -1; i < 2; i++)
            face.Carve(new(new(.34f, .19f, .17f)) { Blend = .008f }, Limb(From(-.09f, .01f + i * .022f, .056f),
                From(-.145f, .01f + i * .05f, .045f), .006f, .004f));
        Vector3 front = From(0, 0, .01f + size);
        ball.Carve(skin with { Blend = .008f, Color = new(.45f, .14f, .12f) },
            Ball(front, new Vector3(size * 1.12f, size * .78f, size * .9f)).Turned(roll: side * -8));
        ball.Add(new(new(.88f, .82f, .7f)) { Wet = 1, Blend = .006f, Glow = .3f, Spots = new(.66f, .2f, .15f, .5f), SpotSize = .02f },
            Ball(From(0, 0, .01f), size));
        ball.Paint(new(new(.42f, .52f, .5f)) { Wet = 1, Blend = .004f }, Ball(front, size * .5f));
        ball.Paint(new(new(.01f, .01f, .012f)) { Wet = 1, Blend = .003f }, Ball(front, size * .24f));
        shutter.Add(skin with { Blend = .004f, Color = new(.5f, .34f, .3f) }, Ball(lids, new Vector3(.1f, .085f, .04f)));
    }

    static void Grin(Place hand, Place chin, int side)
    {
        // half of a grin: it goes on where she ends
        Vector3[] grin = [.. Enumerable.Range(0, 7).Select(i => hand.Front(side * (Half - .01f - i * .058f), .9f + .005f * i * i) - new Vector3(0, 0, .01f))];
        hand.Carve(dark, Strand(grin, .095f, .03f));
        Clay lip = skin with { Color = new(.2f, .1f, .09f), Blend = .02f }, ivory = new(new(.5f, .42f, .27f)) { Wet = .5f, Blend = .003f, Glow = .08f,
            Spots = new(.3f, .2f, .1f, .7f), SpotSize = .03f };
        Vector3 Gap(int i, float up) => grin[i] + new Vector3(0, up * (.095f - .01f * i), -.03f);
        hand.Add(lip, Strand([.. grin.Select((_, i) => Gap(i, .85f))], .022f, .014f));
        chin.Add(lip, Strand([.. grin.Select((_, i) => Gap(i, -.85f))], .026f, .014f));
        for (int i = 0; i < 6; i++)
        {
            float longer = .02f * (i * 7 % 3);
            hand.Add(ivory, Limb(Gap(i, .8f), Gap(i, .25f) + new Vector3(side * .006f * (i & 1), -longer, .005f), .026f, .015f));
            Vector3 aside = new(side * -.03f, 0, 0);
            if (i != 2) chin.Add(ivory, Limb(Gap(i, -.8f) + aside, Gap(i, -.35f) + aside + new Vector3(0, longer * .5f, 0), .022f, .013f));
        }
    }

    /// <summary>So that one hears where they are.</summary>
    static void Bell(Place own, int side)
    {
        Clay brass = new(new(.4f, .3f, .1f)) { Wet = .6f, Blend = .003f, Glow = .06f, Spots = new(.16f, .24f, .16f, .7f), SpotSize = .04f };
        Vector3 at = new(side * -.17f, Wrist - .1f, .19f);
        own.Add(brass, Cone(at, at - new Vector3(0, .07f, -.01f), .03f, .05f, .02f),
            Cone(at - new Vector3(0, .07f, -.01f), at - new Vector3(0, .14f, -.02f), .05f, .078f, .006f), Ball(at - new Vector3(0, .155f, -.02f), .024f));
        own.Add(brass with { Color = new(.1f, .05f, .03f), Wet = .2f }, Ring(new(0, Wrist - .07f, 0), .27f, .016f).Wide(1, .7f));
    }

    static Vector3 Round(float share, float high, float wide, float times)
    {
        var (sin, cos) = MathF.SinCos(share * times * MathF.Tau);
        return new(sin * wide, high - .1f * share, .55f + cos * wide);
    }

    /// <param name="yon">Where the other one is at last, and how both lean.</param>
    /// <param name="gapes">Metres by which their jaw drops.</param>
    static Ending Rings(string name, Vector3 yon, Vector3 tilt, Vector3 hither, float ropeHigh, float gapes) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            .. form.Tracks(bones, Rhythm.Length, time => Vector3.Lerp(yon + new Vector3(.9f, 0, -.2f), yon,
                Maths.SmoothStep((time - Rhythm.Hush * .5f) / .3f)),
                (time, share) => Round(share, ropeHigh, float.Lerp(.48f, .37f, Maths.SmoothStep(time / 1.4f)), 2)),
            new("Hither Hand") { Angles = [(0, hither * .3f), (Rhythm.Hush, hither), (1.4f, hither), (1.7f, hither * .5f), (Rhythm.Length, hither)] },
            new("Yon Hand") { Angles = [(0, default), (Rhythm.Hush, tilt), (1, tilt), (1.2f, tilt * .4f), (Rhythm.Length, tilt)] },
            new("Hither Lids") { Position = [(0, rest + shut), (Rhythm.Hush, rest + shut), (Rhythm.Hush + .08f, rest), (Rhythm.Length, rest)] },
            Drops("Jaw", jaw, gapes), Drops("Yon Jaw", Other(jaw), gapes),
        ],
    }.On(bones);

    static ObjectTrack Drops(string bone, Vector3 from, float far)
    {
        Vector3 at = from - new Vector3(0, Wrist, 0), low = at - new Vector3(0, far, 0);
        return new(bone)
        {
            Position = [(0, at), (Rhythm.Hush, at), (Rhythm.Hush + .1f, low), (1.1f, low), (1.3f, Vector3.Lerp(at, low, .8f)), (Rhythm.Length, low)]
        };
    }

    public static readonly Creature Creature = new("Hither and Yon")
    {
        Description = "One looks while the other comes. Out of her sight, both wait. Shut a door on their rope.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 2.5f,
        Face = new(Bone.Head, new(0, 0, .05f), .32f),
        Kills =
        [
            // the whole of it
            new(Catch.FromBehind, Rings("Bite", new(Half * 2, 0, 0), default, default, .5f, .12f))
            {
                Shows = new(Bone.Head, new Vector3(Half, .98f, .14f) - eye, .56f), View = 96, Begins = 1.2f, Ends = .8f, LitFrom = new(0, -.5f, .1f),
                Air = (new(.03f, .006f, .005f), .8f)
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Rings("The Other Is Inside", new(.9f, 0, .25f), new(0, 0, -18), new(0, 10, 0), 1.7f, 0))
            {
                Begins = 6, Ends = .8f, Air = (new(.012f, .01f, .014f), .3f)
            },
            new(Catch.Anywhere, Rings("Make A Pair", new(Half * 2, 0, 0), default, default, .5f, .05f))
            {
                Shows = new(Bone.Head, new Vector3(Half, 1.14f, .14f) - eye, 1.2f)
            },
        ],
        Rhythm = new() { Cocks = .3f, Comes = [.4f, .9f, 1.4f], Takes = .3f },
        Voice = new() { Pitch = 300, Length = .85f, Rough = .2f, Breath = .4f, Second = .667f, Hums = "E D C G -2 C D E C -3", Beat = .36f, Open = .35f,
            Says = "Heeeere! Theeere! Heeere!", Runs = Chases.Pealing, Stays = Nearby.Tolls, Cry = Screams.Pealed },
        Tread = Treads.Peal,
        Walk = Prowls.Glide with { Speed = 1.2f }, Chase = Prowls.Glide with { Name = "Ring", Speed = 5.6f },
        Temper = new() { Sight = 34, SureSight = 16, View = 360, Patience = 1.6f, Believes = 6, Gathers = .5f, Rage = .45f, Vague = 16 },
    };
}
