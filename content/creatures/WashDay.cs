using static Engine.Shape;

namespace HollowHunt;

/// <summary>A line of wet washing that nobody hung up. In the collar in the middle somebody has been left to dry, with his lids pegged open.</summary>
public static class WashDay
{
    const float Wide = 4.6f, High = 2.02f, Each = Wide / 9;

    static readonly string[] hung = ["Sheet 1", "Shirt 1", "Drawers 1", "Sheet 2", "Shirt", "Sheet 3", "Drawers 2", "Sheet 4", "Small Shirt"];

    static readonly Skeleton bones = new("Wash Day",
    [
        new("Line", null, new(0, High, 0), new(0, High + .1f, 0)),
        .. hung.Select((name, i) => new SkeletonBone(name, "Line", new((i - 4) * Each, High, 0), new((i - 4) * Each, .8f, 0))),
        new("Head", "Shirt", new(0, 1.56f, .03f), new(0, 1.84f, .03f)), new("Jaw", "Head", new(0, 1.6f, .05f), new(0, 1.54f, .13f)),
        new("Left Sleeve", "Shirt", new(-.23f, 1.44f, 0), new(-.3f, .84f, 0)),
        new("Left Post", "Line", new(-Wide / 2, 0, 0), new(-Wide / 2, High, 0)),
    ]);

    static ObjectTrack[] Sways(float seconds) =>
        [.. hung.Select((name, i) => new ObjectTrack(name)
        {
            Angles = [.. Enumerable.Range(0, 9).Select(key => (seconds * key / 8, new Vector3(8 * MathF.Sin(key * MathF.Tau / 8 + i * 1.3f), 0, 0)))]
        })];

    static readonly Beast beast = new("Wash Day")
    {
        Skeleton = bones, Weight = 30, Form = new Spans(hung, Wide, High),
        Stand = new ObjectClip("Dry", 3) { Loops = true, Tracks = Sways(3) }.On(bones),
        Attack = new ObjectClip("Flap", .8f) { Tracks = Sways(.8f) }.On(bones),
        Shape = Hang,
    };

    static void Hang(Sculpture body)
    {
        Clay linen = new(new(.46f, .44f, .365f))
        {
            Stuff = Stuff.Cloth, Blend = .012f, Wet = .4f, Glow = .14f, Spots = new(.17f, .135f, .09f, .8f), SpotSize = .24f, Tip = new(.2f, .18f, .13f, .7f),
            Relief = .012f, Grain = new(.045f, .5f, .045f), Folds = .5f
        };
        Clay grey = linen with { Color = new(.27f, .3f, .3f) }, wood = new(new(.33f, .26f, .17f)) { Stuff = Stuff.Wood, Blend = .003f, Glow = .04f,
            Spots = new(.13f, .1f, .07f, .7f) };
        Clay skin = new(new(.78f, .72f, .66f)) { Blend = .05f, Wet = .8f, Spots = new(.5f, .36f, .38f, .5f), SpotSize = .12f, Glow = .05f };
        for (int i = 0; i < hung.Length; i++)
        {
            var place = body.At(hung[i]);
            place.Add(wood with { Color = new(.6f, .56f, .46f) }, Limb(new(-Each * .56f, 0, 0), new(Each * .56f, 0, 0), .011f, .011f));
            foreach (float x in (float[])[-.17f, .17f]) place.Add(wood, Block(new(x, .0f, 0), new(.022f, .1f, .04f), .004f));
            if (hung[i].StartsWith("Sheet"))
            {
                Sheet(place, i % 2 == 0 ? linen : grey, 1.16f - .1f * (i % 3));
                Behind(place, i % 2 == 0 ? linen : grey, i);
            }
            else if (hung[i].StartsWith("Drawers")) Drawers(place, linen);
            else Shirt(place, i == 1 ? grey : linen, i == 8 ? .55f : 1, sleeves: i != 4);
        }
        body.BothSides(side =>
        {
            var sleeve = side.At("Left Sleeve");
            var cuff = sleeve.Tip("Left Sleeve");
            sleeve.Add(linen with { Blend = .03f }, Limb(new(.03f, .02f, 0), cuff, .075f, .062f).Wide(1, .6f));
            // there are hands in these
            var soaked = skin with { Blend = .01f, Color = new(.5f, .43f, .37f), Glow = 0 };
            sleeve.Add(soaked, Limb(cuff, cuff + new Vector3(0, -.09f, .01f), .026f, .034f).Wide(1, .6f));
            for (int f = 0; f < 4; f++)
            {
                var knuckle = cuff + new Vector3(-.03f + f * .02f, -.11f, .012f);
                sleeve.Add(soaked with { Blend = .003f },
                    Strand([knuckle, knuckle + new Vector3(-.004f, -.06f, .012f), knuckle + new Vector3(0, -.11f, .03f)], .011f, .008f));
            }
            var post = side.At("Left Post");
            post.Add(wood, Limb(new(0, High * .6f, 0), new(0, .02f, .42f), .022f, .026f), Limb(new(0, High * .6f, 0), new(0, .02f, -.42f), .022f, .026f),
                Limb(new(0, .5f, -.28f), new(0, .5f, .28f), .013f, .013f));
            post.Add(wood, Limb(new(0, .02f, 0), new(0, High - .02f, 0), .032f, .024f), Limb(new(0, High - .05f, 0), new(-.07f, High + .1f, 0), .022f, .014f),
                Limb(new(0, High - .05f, 0), new(.07f, High + .1f, 0), .022f, .014f), Limb(new(0, .25f, 0), new(.0f, .02f, .12f), .02f, .016f));
        });
        Wrung(body.At("Head").In(.3f).Finely(), wood);
        var collar = body.At("Head");
        collar.Add(linen with { Relief = 0, Blend = .004f }, Tube(new(0, -.1f, -.01f), new(0, -.035f, 0), .12f, .1f, .014f));
    }

    static void Sheet(Place place, Clay cloth, float length) =>
        place.Add(cloth, Block(new(0, -length / 2, 0), new(Each * .96f, length, .03f), .012f));

    /// <summary>Somebody leans against it from behind, and breathes in.</summary>
    static void Behind(Place place, Clay cloth, int which)
    {
        Clay wet = cloth with { Blend = .045f, Relief = .004f }, hollow = wet with { Color = cloth.Color * .35f, Blend = .03f };
        float low = -.36f - .06f * (which % 4);
        Vector3 face = new(.03f * (which % 3 - 1), low, 0);
        place.Add(wet, Ball(face, new Vector3(.095f, .135f, .11f)), Ball(face + new Vector3(0, -.11f, .02f), new Vector3(.055f, .045f, .07f)));
        place.Add(wet with { Blend = .02f }, Limb(face + new Vector3(0, .03f, .1f), face + new Vector3(0, -.03f, .125f), .012f, .02f));
        place.Carve(hollow, Ball(face + new Vector3(0, -.09f, .125f), new Vector3(.045f, .04f, .06f)));
        foreach (int side in (int[])[-1, 1])
        {
            place.Carve(hollow, Ball(face + new Vector3(side * .04f, .03f, .125f), new Vector3(.027f, .023f, .05f)));
            Vector3 palm = new(side * .15f, low - .23f - .05f * ((which + side) % 3), .01f);
            place.Add(wet with { Blend = .03f }, Ball(palm, new Vector3(.045f, .05f, .035f)));
            for (int i = 0; i < 4; i++)
                place.Add(wet with { Blend = .014f }, Limb(palm + new Vector3((i - 1.5f) * .022f, .035f, .01f),
                    palm + new Vector3((i - 1.5f) * .034f, .125f, .012f),
                    .014f, .012f));
        }
        place.Carve(wet with { Blend = .01f }, Block(new(0, -.5f, -.2f), new(.6f, 1.2f, .37f)));
    }

    static void Drawers(Place place, Clay cloth)
    {
        place.Add(cloth, Block(new(0, -.16f, 0), new(.38f, .34f, .05f), .02f));
        foreach (int side in (int[])[-1, 1])
            place.Add(cloth, Limb(new(side * .09f, -.26f, 0), new(side * .12f, -1.08f, 0), .095f, .055f).Wide(1, .4f));
    }

    static void Shirt(Place place, Clay cloth, float size, bool sleeves)
    {
        place.Add(cloth, Block(new(0, -.3f - .5f * size, 0), new(.42f * size, .86f * size, .06f), .025f));
        foreach (int side in (int[])[-1, 1])
            place.Add(cloth, Limb(new(side * .18f * size, -.05f, 0), new(side * .16f * size, -.5f * size, 0), .02f, .05f));
        foreach (int side in sleeves ? (int[])[-1, 1] : [])
            place.Add(cloth, Limb(new(side * .2f * size, -.4f * size, 0), new(side * .25f * size, -size, .02f), .065f * size, .05f * size).Wide(1, .5f));
    }

    /// <summary>He has been wrung out like all the rest, and his face has gone round with it.</summary>
    static void Wrung(Place face, Clay wood)
    {
        Clay cloth = new(new(.37f, .385f, .35f)) { Stuff = Stuff.Cloth, Blend = .05f, Wet = .5f, Glow = .14f, Spots = new(.2f, .16f, .12f, .8f),
            SpotSize = .2f };
        const float wound = 3.4f;
        // twisted tight above his brow, and what is left of it stands out
        static float Wide(float down) => .29f + .17f * MathF.Max(0, 1 - down * 6) - .13f * MathF.Exp(-MathF.Pow((down - .2f) * 11, 2));
        face.Add(cloth, Limb(new(0, 1f, -.01f), new(0, .74f, 0), .14f, .25f), Limb(new(0, .74f, 0), new(0, .42f, 0), .25f, .21f),
            Limb(new(0, .42f, 0), new(0, -.1f, 0), .21f, .3f));
        for (int fold = 0; fold < 9; fold++)
            face.Add(cloth with { Blend = .04f, Color = cloth.Color * (fold % 3 == 0 ? .8f : 1) }, Strand([.. Enumerable.Range(0, 10).Select(i =>
            {
                float down = i / 9f;
                var (sin, cos) = MathF.SinCos(fold * MathF.Tau / 9 + down * wound);
                return new Vector3(sin * Wide(down), 1.2f - 1.5f * down, cos * Wide(down) - .01f);
            })], .028f, .125f));
        face.BothSides(side =>
        {
            // one went up, and the other down
            var eye = side.From(new(0, side.IsRight ? .02f : .26f, side.IsRight ? .02f : 0));
            var at = eye.Front(-.16f, .44f);
            eye.Carve(new(new(.035f, .02f, .018f)) { Blend = .05f }, Ball(at + new Vector3(0, 0, .02f), new Vector3(.13f, .12f, .15f)));
            eye.Add(new(new(.8f, .77f, .66f)) { Wet = 1, Glow = .32f, Blend = .004f, Spots = new(.55f, .2f, .15f, .6f), SpotSize = .03f },
                Ball(at - new Vector3(0, 0, .13f), .088f));
            eye.Paint(new(new(.26f, .3f, .28f)) { Wet = 1, Blend = .008f, Glow = .1f }, Ball(at - new Vector3(0, 0, .045f), .05f));
            eye.Paint(new(new(.01f, .01f, .012f)) { Wet = 1, Blend = .004f }, Ball(at - new Vector3(0, 0, .045f), .024f));
            // one peg for each lid
            foreach (int up in (int[])[-1, 1])
                eye.Add(wood with { Blend = .008f }, Limb(at + new Vector3(0, up * .1f, -.05f), at + new Vector3(-.07f, up * .24f, .2f), .03f, .042f).Wide(1,
                    1.5f));
        });
        // and his mouth is on its way round
        Clay hole = new(new(.05f, .012f, .014f)) { Wet = .8f, Blend = .02f }, ivory = new(new(.7f, .64f, .5f)) { Wet = .7f, Blend = .004f, Glow = .1f };
        Vector3[] mouth = [.. Enumerable.Range(0, 7).Select(i => face.Front(-.21f + i * .07f, .3f - i * .045f) - new Vector3(0, 0, .02f))];
        face.Carve(hole, Strand(mouth, .035f, .085f));
        for (int i = 1; i < 7; i++)
        {
            float high = .03f + .009f * i;
            face.Add(ivory, Limb(mouth[i] + new Vector3(.02f, high + .02f, -.03f), mouth[i] + new Vector3(.01f, high * .2f, -.01f), .024f, .016f));
            if (i != 3) face.Add(ivory, Limb(mouth[i] - new Vector3(.02f, high + .02f, .04f), mouth[i] - new Vector3(.015f, high * .45f, .02f), .022f, .015f));
        }
    }

    /// <summary>Two sleeves are laid round his shoulders.</summary>
    static Ending Hugs(string name, Vector3 head, float inwards, float sheets) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Left Sleeve") { Angles = [(0, default), (.3f, new(-70, inwards, 0)), (1, new(-82, inwards, 0)), (3, new(-86, inwards * 1.3f, 0))] },
            new("Right Sleeve") { Angles = [(0, default), (.34f, new(-64, -inwards, 0)), (1.1f, new(-84, -inwards, 0)), (3, new(-88, -inwards * 1.3f, 0))] },
            new("Sheet 2") { Angles = [(0, new(-50, 0, 0)), (.24f, new(-60, 0, 0)), (.5f, new(sheets, 0, 0)), (3, new(sheets * .8f, 0, 0))] },
            new("Sheet 3") { Angles = [(0, new(-50, 0, 0)), (.24f, new(-60, 0, 0)), (.6f, new(sheets, 0, 0)), (3, new(sheets * .8f, 0, 0))] },
            new("Head") { Angles = [(0, new(50, 0, 0)), (.2f, new(50, 0, 0)), (.3f, head), (1.2f, head), (1.3f, head * -1), (3, head * -1)] },
            new("Jaw") { Angles = [(0, default), (.3f, new(9, 0, 0)), (1, new(4, 0, 0)), (3, new(16, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>On both sides there is wet linen, and at the end of it somebody.</summary>
    static readonly Ending closesIn = static _ => new ObjectClip("Close In", Rhythm.Length)
    {
        Tracks =
        [
            .. from side in (int[])[-1, 1]
               from far in (int[])[0, 1]
               select Comes(side < 0 ? far == 0 ? "Sheet 2" : "Sheet 1" : far == 0 ? "Sheet 3" : "Sheet 4", new(side * .3f, -.1f, .36f + far * .47f), side),
            new("Left Sleeve") { Angles = [(0, default), (.3f, default), (.5f, new(-84, 0, 0)), (Rhythm.Length, new(-90, 0, 0))] },
            new("Right Sleeve") { Angles = [(0, default), (.3f, default), (.5f, new(-84, 0, 0)), (Rhythm.Length, new(-90, 0, 0))] },
            new("Head") { Angles = [(0, new(60, 0, 0)), (.26f, new(60, 0, 0)), (.32f, default), (1.2f, default), (1.3f, new(0, 0, 16)), (3, new(0, 0, 16))] },
            new("Jaw") { Angles = [(0, default), (.3f, new(24, 0, 0)), (1, new(6, 0, 0)), (3, new(26, 0, 0))] },
        ],
    }.On(bones);

    static ObjectTrack Comes(string sheet, Vector3 to, int side) => new(sheet)
    {
        Position = [(0, to with { X = side * .9f }), (Rhythm.Hush, to), (1.2f, to), (1.3f, to with { X = side * .22f }),
            (Rhythm.Length, to with { X = side * .2f })],
        Angles = [(0, new(0, 90, 0)), (.15f, new(0, 90 + side * 8, 0)), (Rhythm.Hush, new(0, 90 - side * 5, 0)), (Rhythm.Length, new(0, 90, 0))]
    };

    public static readonly Creature Creature = new("Wash Day")
    {
        Description = "She takes whatever stands up. Duck, but don't stay down.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.3f,
        Face = new(Bone.Head, new(0, .12f, .1f), .34f),
        Kills =
        [
            new(Catch.FromBehind, Hugs("Wring", new(0, 0, 6), -10, 20))
            {
                Over = 60, Ends = .75f, Then = new(.9f, new(Bone.Head, new(.042f, .12f, .12f), .14f)) { Takes = .08f }
            },
            // in the steam
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, closesIn)
            {
                Begins = 2.4f, Ends = .8f, Light = new(1, .95f, .8f), LitFrom = new(-.7f, .1f, .1f), Air = (new(.012f, .014f, .014f), .7f)
            },
            new(Catch.Anywhere, Hugs("Hug", new(4, 0, 3), 15, 30)) { Shows = new(Bone.Head, new(0, .1f, .1f), .5f), View = 76, Begins = 3.4f, Ends = .9f,
                LitFrom = new(.5f, -.2f, .2f) },
        ],
        Rhythm = new() { Cocks = .16f, Comes = [.6f, 1.2f], Takes = .2f },
        Voice = new()
        {
            Pitch = 210, Breath = 0, Plays = Throatless.Pulley, Wet = 1, Open = .2f,
            Calls = "e2 E4", Stays = Nearby.Wrings, Hums = "E - D - C - D - E E E - -3", Beat = .32f, Cry = Screams.Wrung
        },
        Tread = Treads.Pulley,
        Walk = Prowls.Glide, Chase = Prowls.Glide with { Name = "Prop", Speed = 5.1f },
        Temper = new() { Sight = 28, Patience = 6, Rage = .1f, Touches = 0, Vague = 6 },
    };
}
