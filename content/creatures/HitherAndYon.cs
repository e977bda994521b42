using static Engine.Shape;

namespace HollowHunt;

/// <summary>They have rung the bell for sixty years, and have come to look like it. One of them always has an eye on you.</summary>
public static class HitherAndYon
{
    const int Pieces = 24;
    const float Far = 3.4f, Piece = .25f;

    static readonly string[] rope = [.. Enumerable.Range(1, Pieces).Select(i => $"Rope {i}")];

    static readonly Skeleton bones = new("Hither and Yon",
    [
        new("Rope", null, new(0, .6f, 0), new(0, .8f, 0)),
        new("Hither", "Rope", new(0, 0, 0), new(0, 1, 0)), new("Head", "Hither", new(0, 1.86f, .04f), new(0, 2.1f, .04f)),
        new("Jaw", "Head", new(0, 1.9f, .07f), new(0, 1.85f, .15f)), new("Hither Lids", "Head", new(0, .36f, -.13f), new(0, .4f, -.13f)),
        new("Hither Clapper", "Hither", new(0, .62f, 0), new(0, .05f, 0)),
        new("Yon", "Rope", new(Far, 0, 0), new(Far, 1, 0)), new("Neck", "Yon", new(Far, 1.17f, .05f), new(Far, 1.43f, .05f)),
        new("Yon Lids", "Neck", new(Far, .3f, -.22f), new(Far, .34f, -.22f)),
        new("Yon Clapper", "Yon", new(Far, .5f, 0), new(Far, .05f, 0)),
        .. rope.Select((name, i) => new SkeletonBone(name, "Rope", new(.85f + i * .08f, 1, 0), new(.85f + i * .08f, 1, Piece))),
    ]);

    /// <summary>From there to her eyes.</summary>
    static readonly Vector3 inBell = new(0, .36f - 1.86f, -.13f - .04f), shut = new(0, 1.86f + .11f - .36f, .04f + .118f + .13f), yonShut = new(0,
        1.17f + .123f - .3f, .05f + .13f + .22f);

    static readonly Tied form = new(rope, Pieces * (Piece - .01f), [new(0, 1.36f, .4f), new(0, .86f, .5f)], [shut, yonShut]);

    static readonly Beast beast = new("Hither and Yon")
    {
        Skeleton = bones, Weight = 60, Form = form, Legs = static () => new() { Legs = [] },
        Stand = new ObjectClip("Wait Their Turn", 3)
        {
            Loops = true,
            Tracks =
            [
                .. form.Tracks(bones, 3, static _ => new(1.15f, 0, -.1f)),
                new("Hither") { Angles = [(0, new(0, 0, 4)), (1.5f, new(0, 0, -4)), (3, new(0, 0, 4))] },
                new("Hither Clapper") { Angles = [(0, new(0, 0, -9)), (1.5f, new(0, 0, 9)), (3, new(0, 0, -9))] },
                new("Neck") { Angles = [(0, new(0, -16, 0)), (1.2f, new(0, 20, 8)), (3, new(0, -16, 0))] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Pull", .8f) { Tracks = [new("Head") { Angles = [(0, default), (.3f, new(30, 0, 0)), (.8f, default)] }] }.On(bones),
        Shape = Cast,
    };

    static void Cast(Sculpture body)
    {
        Clay bronze = new(new(.3f, .27f, .14f)) { Blend = .012f, Wet = .75f, Glow = .07f, Spots = new(.2f, .42f, .34f, .75f), SpotSize = .14f };
        Clay skin = new(new(.75f, .63f, .55f)) { Blend = .012f, Wet = .3f, Spots = new(.56f, .36f, .36f, .5f), SpotSize = .03f };
        Clay lace = new(new(.84f, .82f, .76f)) { Stuff = Stuff.Cloth, Blend = .006f, Glow = .17f };
        Clay hemp = new(new(.6f, .5f, .32f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .1f, Spots = new(.4f, .3f, .16f, .5f), SpotSize = .03f };

        // a hand bell and a church bell
        Bell(body.At("Hither"), bronze, [(.17f, .36f), (.24f, .31f), (.6f, .25f), (1.2f, .205f), (1.6f, .19f), (1.74f, .1f)]);
        Bell(body.At("Yon"), bronze, [(.12f, .62f), (.2f, .55f), (.42f, .46f), (.72f, .4f), (.94f, .35f), (1.07f, .15f)]);
        Clapper(body.At("Hither Clapper"), skin, bronze, .045f, .62f);
        Clapper(body.At("Yon Clapper"), skin, bronze, .065f, .5f);
        Arms(body.At("Hither"), skin, lace, 1.52f, .19f, form.Hands[0], .034f);
        Arms(body.At("Yon"), skin, lace, .88f, .35f, form.Hands[1], .052f);
        body.At("Hither").Add(skin, Limb(new(0, 1.7f, 0), new(0, 1.92f, .03f), .05f, .045f));
        Old(body.At("Head").In(.25f), .25f, "Hither Lids", skin, lace, thin: 1);
        Old(body.At("Neck").Turned().In(.28f), .28f, "Yon Lids", skin, lace, thin: 0);
        for (int i = 0; i < Pieces; i++)
        {
            var piece = body.At(rope[i]);
            piece.Add(hemp, Limb(new(0, 0, .012f), new(0, 0, Piece - .012f), .017f, .017f));
            for (int turn = 0; turn < 4; turn++)
                piece.Add(hemp with { Color = new(.72f, .62f, .42f) }, Limb(new(-.01f, .009f, .02f + turn * .055f), new(.01f, .009f, .05f + turn * .055f),
                    .009f, .009f));
        }
        // the red grip, where hands have been
        foreach (int i in (int[])[1, Pieces - 2])
            body.At(rope[i]).Add(hemp with { Color = new(.55f, .08f, .07f), Relief = .004f, Grain = new(.01f) }, Limb(new(0, 0, .02f),
                new(0, 0, Piece - .02f), .034f, .034f));
    }

    static void Bell(Place place, Clay bronze, (float High, float Wide)[] outline)
    {
        for (int i = 1; i < outline.Length; i++)
            place.Add(bronze with { Blend = .004f }, Cone(new(0, outline[i - 1].High, 0), new(0, outline[i].High, 0), outline[i - 1].Wide, outline[i].Wide,
                .002f));
        var (lip, wide) = outline[0];
        place.Carve(new(new(.05f, .045f, .03f)) { Blend = .006f }, Cone(new(0, lip - .1f, 0), new(0, lip + .3f, 0), wide * .95f, wide * .55f, .02f));
        place.Add(bronze, Ring(new(0, lip + .01f, 0), wide, .022f));
        foreach (int band in (int[])[1, 2, 4])
            place.Add(bronze with { Color = new(.46f, .4f, .2f) }, Ring(new(0, outline[band].High + .03f, 0), outline[band].Wide + .002f, .011f));
        // somebody's name has been cast into it, and worn away
        for (int i = 0; i < 26; i++)
        {
            float turn = i * MathF.Tau / 26, high = float.Lerp(outline[2].High, outline[3].High, .3f), far = float.Lerp(outline[2].Wide, outline[3].Wide, .3f);
            Vector3 at = new(MathF.Sin(turn) * far, high, MathF.Cos(turn) * far);
            if (i % 7 != 3) place.Add(bronze with { Blend = .004f, Color = new(.42f, .37f, .18f) },
                Limb(at, at + new Vector3(0, .03f + .03f * (i * 5 % 3), 0), .009f, .009f));
        }
    }

    /// <summary>Two feet, tied together.</summary>
    static void Clapper(Place place, Clay skin, Clay bronze, float thick, float high)
    {
        float ground = -high;
        foreach (int side in (int[])[-1, 1])
        {
            place.Add(skin, Limb(new(side * thick, 0, 0), new(side * thick * .9f, ground + .09f, 0), thick, thick * .7f));
            place.Add(skin, Limb(new(side * thick, ground + .045f, -.02f), new(side * thick * 1.5f, ground + .03f, .14f), thick * .8f, thick * .62f).Wide(1,
                .8f));
            for (int toe = 0; toe < 4; toe++)
                place.Add(skin with { Blend = .004f }, Ball(new(side * (thick * .7f + toe * thick * .45f), ground + .024f, .18f - toe * .012f), .014f));
        }
        place.Add(bronze, Ring(new(0, ground + .14f, 0), thick * 2, .012f));
    }

    static void Arms(Place place, Clay skin, Clay lace, float shoulder, float wide, Vector3 hands, float thick)
    {
        foreach (int side in (int[])[-1, 1])
        {
            Vector3 from = new(side * wide * .9f, shoulder, .02f), elbow = new(side * (wide + .1f), shoulder - .24f, .16f),
                wrist = hands + new Vector3(side * .035f, .05f * side, -.07f);
            place.Add(skin, Limb(from, elbow, thick * 1.2f, thick), Limb(elbow, wrist, thick, thick * .62f));
            place.Add(lace, Ball(from, new Vector3(thick * 2, thick * 2.2f, thick * 2)));
            // what hangs from an old arm
            place.Add(skin with { Blend = .03f }, Ball(Vector3.Lerp(from, elbow, .6f) - new Vector3(0, thick, 0), new Vector3(thick * .8f, thick * 1.3f,
                thick)));
            for (int i = 0; i < 4; i++)
            {
                var knuckle = hands + new Vector3(side * .034f, .05f * side + .022f - i * .016f, -.03f);
                place.Add(skin with { Blend = .003f }, Strand([wrist, knuckle, knuckle + new Vector3(-side * .03f, 0, .055f),
                    knuckle + new Vector3(-side * .055f, 0, .02f)], .014f, .009f));
            }
        }
    }

    /// <remarks>Only one of them opens her mouth.</remarks>
    /// <summary>Sisters: what one of them has too little of, the other has.</summary>
    static void Old(Place head, float unit, string lids, Clay skin, Clay lace, float thin)
    {
        var soft = skin with { Blend = .08f, SpotSize = .12f };
        head.Skull(soft, 1 - thin);
        if (thin == 0) head.Add(soft with { Blend = .14f }, Ball(new(0, .14f, .1f), new Vector3(.4f, .26f, .3f)), Ball(new(0, .0f, .12f),
            new Vector3(.34f, .15f, .26f)));
        head.Nose(soft, thin == 0 ? .8f : 1.5f);
        head.Mouth(soft with { Color = new(.55f, .22f, .25f) }, thin == 0 ? .09f : .13f, .018f, .04f, .06f, .05f);
        head.BothSides(side =>
        {
            side.Eye(soft, new(new(.93f, .92f, .86f)) { Wet = 1, Glow = .3f }, new(new(.35f, .5f, .62f)) { Wet = 1 }, .072f, 1.05f, .36f);
            side.Add(soft with { Blend = .03f }, [.. Bow(new(-.3f, .32f, .2f), new(-.2f, .26f, .36f), new(-.08f, .33f, .4f), .016f, .01f),
                .. Bow(new(-.1f, .24f, .41f), new(-.2f, .12f, .38f), new(-.19f, -.02f, .3f), .016f, .012f)]);
            side.Ear(soft, 1.3f);
            // while her eyes are open, the lids hang inside the bell
            side.At(lids).In(unit).Add(soft with { Color = new(.62f, .44f, .41f), Blend = .002f }, Ball(new(-.15f, 0, 0), new Vector3(.105f, .095f, .04f)));
        });
        // a cap with a frill, tied below the chin
        head.Add(lace with { Blend = .03f }, Ball(new(0, .74f, -.14f), new Vector3(.42f, .4f, .42f)));
        for (int i = 0; i < 19; i++)
        {
            float turn = (i - 9) * .2f;
            Vector3 at = new(MathF.Sin(turn) * .4f, .52f + .42f * MathF.Cos(turn), .12f);
            head.Add(lace, Ball(at, new Vector3(.055f, .055f, .05f + .03f * (i & 1))));
        }
    }

    static Vector3 Round(float share, float high, float wide, float times)
    {
        var (sin, cos) = MathF.SinCos(share * times * MathF.Tau);
        return new(sin * wide, high - .1f * share, .55f + cos * wide);
    }

    /// <param name="yon">Where her sister is at last, and how she lays her head.</param>
    static Ending Rings(string name, Vector3 yon, Vector3 tilt, Vector3 hither, float ropeHigh) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            .. form.Tracks(bones, Rhythm.Length, time => Vector3.Lerp(yon + new Vector3(1.2f, 0, -.4f), yon,
                Maths.SmoothStep((time - Rhythm.Hush * .5f) / .3f)),
                (time, share) => Round(share, ropeHigh, float.Lerp(.48f, .37f, Maths.SmoothStep(time / 1.4f)), 2)),
            new("Head") { Angles = [(0, hither * .3f), (Rhythm.Hush, hither), (1.4f, hither), (1.7f, hither * .5f), (Rhythm.Length, hither)] },
            new("Neck") { Angles = [(0, default), (Rhythm.Hush, tilt), (1, tilt), (1.2f, tilt * .4f), (Rhythm.Length, tilt)] },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, new(34, 0, 0)), (1, new(8, 0, 0)), (Rhythm.Length, new(24, 0, 0))] },
            new("Hither Lids") { Position = [(0, inBell + shut), (Rhythm.Hush, inBell + shut), (Rhythm.Hush + .08f, inBell), (Rhythm.Length, inBell)] },
        ],
    }.On(bones);

    public static readonly Creature Creature = new("Hither and Yon")
    {
        Description = "One looks while the other comes. Out of her sight, both wait. Shut a door on their rope.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.7f,
        Face = new(Bone.Head, new(0, .1f, .09f), .3f),
        Kills =
        [
            new(Catch.FromBehind, Rings("Tie In", new(.34f, .7f, .03f), new(0, 0, 30), new(0, 0, -26), 1.72f))
            {
                Looks = new(0, 160, 0), Over = 180, Shows = new(Bone.Head, new(.13f, .08f, .09f), .42f)
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Rings("The Other Is Inside", new(.9f, .7f, .45f), new(0, 0, -18), new(0, 40, 0), 1.6f))
            {
                Looks = new(0, 80, 0), Ends = .6f, Shows = new(Bone.Neck, new(0, .12f, .1f), .32f)
            },
            new(Catch.Anywhere, Rings("Ring Out", new(.31f, .72f, 0), new(0, -8, 12), new(0, 8, -12), 1.78f)) { Shows = new(Bone.Head, new(.15f, .1f, .09f),
                .46f) },
        ],
        Rhythm = new() { Cocks = .3f, Comes = [.4f, .9f, 1.4f], Takes = .3f },
        Voice = new() { Pitch = 300, Length = .85f, Rough = .2f, Breath = .4f, Second = .667f, Hums = "E D C G -2 C D E C -3", Beat = .36f, Open = .35f,
            Says = "Heeeere! Theeere! Heeere!", Runs = Chases.Pealing, Stays = Nearby.Tolls, Cry = Screams.Pealed },
        Tread = Treads.Peal,
        Walk = Prowls.Glide with { Speed = 1.2f }, Chase = Prowls.Glide with { Name = "Ring", Speed = 5.6f },
        Temper = new() { Sight = 34, SureSight = 16, View = 360, Patience = 1.6f, Believes = 6, Gathers = .5f, Rage = .26f, Vague = 16 },
    };
}
