using static Engine.Shape;

namespace HollowHunt;

/// <summary>A stain on the wallpaper that was shaped like a man, and one day wasn't where it had been.</summary>
public static class Damp
{
    static readonly Skeleton bones = new("The Damp",
    [
        new("Paper", null, new(0, 1, 0), new(0, 1.2f, 0)), new("Chest", "Paper", new(0, 1.12f, .01f), new(0, 1.5f, .02f)),
        new("Head", "Chest", new(0, 1.56f, .02f), new(0, 1.88f, .02f)), new("Jaw", "Head", new(0, 1.63f, .05f), new(0, 1.57f, .13f)),
        new("Left Arm", "Chest", new(-.2f, 1.44f, .01f)), new("Left Forearm", "Left Arm", new(-.46f, 1.3f, .02f)),
        new("Left Hand", "Left Forearm", new(-.5f, 1.02f, .03f), new(-.5f, .9f, .03f)),
        new("Left Thigh", "Paper", new(-.1f, .94f, 0)), new("Left Shin", "Left Thigh", new(-.17f, .52f, .01f), new(-.14f, .06f, 0)),
        new("Left Curl", "Paper", new(-.36f, 1.95f, 0), new(-.36f, 1.5f, .02f)),
    ]);

    /// <summary>Where its head is, seen from its chest.</summary>
    static Vector3 Neck => new(0, .44f, .01f);

    /// <summary>It swims, for that is what walls are to it.</summary>
    static ObjectTrack[] Swims(float seconds, float far) =>
    [
        new("Left Arm") { Angles = [(0, new(0, 0, far)), (seconds / 2, new(0, 0, -far)), (seconds, new(0, 0, far))] },
        new("Right Arm") { Angles = [(0, new(0, 0, far)), (seconds / 2, new(0, 0, -far)), (seconds, new(0, 0, far))] },
        new("Left Forearm") { Angles = [(0, new(0, 0, -far)), (seconds / 3, new(0, 0, far)), (seconds, new(0, 0, -far))] },
        new("Right Forearm") { Angles = [(0, new(0, 0, -far)), (seconds / 3, new(0, 0, far)), (seconds, new(0, 0, -far))] },
        new("Left Thigh") { Angles = [(0, new(0, 0, -8)), (seconds / 2, new(0, 0, 9)), (seconds, new(0, 0, -8))] },
        new("Right Thigh") { Angles = [(0, new(0, 0, -8)), (seconds / 2, new(0, 0, 9)), (seconds, new(0, 0, -8))] },
        new("Left Curl") { Angles = [(0, new(-16, 0, 0)), (seconds / 2, new(-28, 0, 0)), (seconds, new(-16, 0, 0))] },
        new("Right Curl") { Angles = [(0, new(-30, 0, 0)), (seconds / 2, new(-14, 0, 0)), (seconds, new(-30, 0, 0))] },
    ];

    static readonly Beast beast = new("The Damp")
    {
        Skeleton = bones, Weight = 20, Support = Support.Air, Form = new Seeps(.9f, 2.6f), Legs = static () => new() { Legs = [] },
        Stand = new ObjectClip("Spread", 2.4f) { Loops = true, Tracks = Swims(2.4f, 26) }.On(bones),
        Greet = new ObjectClip("Press Out", 1.8f)
        {
            Tracks = [new("Head") { Position = [(0, Neck), (.5f, Neck + new Vector3(0, 0, .12f)), (1.4f, Neck + new Vector3(0, 0, .12f)), (1.8f, Neck)] },
                .. Reaches(1.8f, 50)],
        }.On(bones),
        Attack = new ObjectClip("Reach Out", .8f) { Tracks = [.. Reaches(.8f, 84)] }.On(bones),
        Shape = Paper,
    };

    static IEnumerable<ObjectTrack> Reaches(float seconds, float degrees) =>
        from side in (int[])[-1, 1]
        select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} Arm")
        {
            Angles = [(0, default), (seconds * .35f, new(0, side * -degrees, 0)), (seconds * .7f, new(0, side * -degrees, 0)), (seconds, default)]
        };

    static void Paper(Sculpture body)
    {
        Clay paper = new(new(.68f, .65f, .49f)) { Stuff = Stuff.Cloth, Blend = .004f, Wet = .3f, Glow = .03f, Spots = new(.42f, .38f, .22f, .5f),
            SpotSize = .2f };
        Clay wet = new(new(.075f, .085f, .07f)) { Blend = .05f, Wet = .5f, Spots = new(.13f, .13f, .09f, .6f), SpotSize = .1f };
        Clay salt = new(new(.66f, .68f, .6f)) { Blend = .004f, Glow = .1f, Relief = .008f, Grain = new(.02f), Spots = new(.55f, .58f, .5f, .6f),
            SpotSize = .03f };

        // before the paper, since what melts far tears beside what is there already
        Clay skin = paper with { Color = new(.36f, .38f, .3f), Blend = .09f, Wet = .8f, Spots = wet.Color.WithAlpha(.6f), SpotSize = .3f, Stuff = Stuff.Skin };
        var head = body.At("Head").In(.3f);
        head.Skull(skin, .1f);
        head.Nose(skin, .8f);
        Sheet(body, paper, salt);
        Tongues(body, paper, salt);
        Pattern(body);
        Soaks(body);
        Man(body, wet);
        Face(head, skin);
    }

    /// <summary>A length of wallpaper that has come off the wall with it, torn all round.</summary>
    static void Sheet(Sculpture body, Clay paper, Clay salt)
    {
        const float half = .5f, low = .16f, top = 2.06f, thick = .056f;
        var sheet = body.At("Paper").From(new(0, -1, 0));
        Random chance = new(9);
        sheet.Add(paper, Block(new(0, (low + top) / 2, -.018f), new(half * 2, top - low, thick), .02f));
        Clay plaster = salt with { Relief = 0 };
        for (float y = low; y < top; y += .1f)
            foreach (int side in (int[])[-1, 1])
                Tear(new(side * (half + .02f), y, 0));
        for (float x = -half; x <= half; x += .1f)
        {
            Tear(new(x, low - .03f, 0));
            Tear(new(x, top + .03f, 0));
        }
        for (int i = 0; i < 9; i++)
        {
            float x = -.36f + i * .09f, from = low + .1f;
            sheet.Add(paper with { Wet = .9f }, Limb(new(x, from, -.008f), new(x + .01f, from - .1f - .09f * chance.NextSingle(), -.008f), .02f, .008f));
        }

        void Tear(Vector3 at)
        {
            float deep = chance.NextSingle();
            at.Y += .08f * chance.NextSingle() - .04f;
            sheet.Carve(plaster, Ball(at, new Vector3(.03f + .11f * deep * deep, .03f + .08f * deep, .1f)));
        }
    }

    /// <summary>How far the water has got around it, with the line where it dried.</summary>
    static void Soaks(Sculpture body)
    {
        Clay line = new(new(.3f, .2f, .08f, .9f)) { Blend = .006f }, water = new(new(.24f, .22f, .13f, .62f)) { Blend = .03f, Wet = 1 };
        Around(line, .03f);
        Around(water, 0);

        void Around(Clay clay, float more)
        {
            body.Paint(clay, Ball(new(0, 1.24f, 0), new Vector3(.33f + more, .36f + more, .4f)),
                Ball(new(0, .62f, 0), new Vector3(.29f + more, .5f + more, .4f)));
            body.BothSides(side => side.Paint(clay, Ball(new(-.36f, 1.3f, 0), new Vector3(.15f + more, .2f + more, .4f)),
                Ball(new(-.22f, 1.68f, 0), new Vector3(.1f + more, .2f + more, .4f))));
        }
    }

    /// <summary>Tongues of it hang down from the corners.</summary>
    static void Tongues(Sculpture body, Clay paper, Clay salt)
    {
        body.BothSides(side =>
        {
            for (int i = 0; i < 3; i += 2)
                side.At("Left Curl").Add(i == 0 ? salt : paper, Strand([new(.04f + i * .06f, .02f, 0), new(.0f + i * .05f, -.16f, .05f),
                    new(-.04f + i * .05f, -.3f - .05f * i, .15f), new(-.03f + i * .05f, -.27f - .05f * i, .23f)], .05f, .034f).Select(piece => piece.Wide(1,
                        .42f)).ToArray());
        });
    }

    static void Man(Sculpture body, Clay wet)
    {
        body.At("Chest").Add(wet, Ball(new(0, .14f, 0), new Vector3(.24f, .34f, .075f)), Ball(new(0, .3f, 0), new Vector3(.27f, .12f, .06f)));
        body.At("Paper").Add(wet, Ball(new(0, -.03f, 0), new Vector3(.17f, .17f, .055f)));
        for (int i = 0; i < 5; i++)
            body.At("Chest").BothSides(side => side.Add(wet with { Blend = .02f }, Bow(new(-.02f, .26f - i * .065f, .075f), new(-.13f, .27f - i * .065f, .07f),
                new(-.2f, .2f - i * .065f, .03f), .009f, .007f)));
        body.BothSides(side =>
        {
            Limbs(side, wet, "Left Arm", .052f, .04f);
            Limbs(side, wet, "Left Forearm", .041f, .03f);
            Limbs(side, wet, "Left Thigh", .085f, .055f);
            Limbs(side, wet, "Left Shin", .055f, .024f);
            var hand = side.At("Left Hand");
            hand.Add(wet with { Blend = .015f }, Ball(new(0, -.05f, 0), new Vector3(.045f, .055f, .02f)));
            for (int i = 0; i < 5; i++)
            {
                float aside = (i - 2) * .022f, far = i == 4 ? .11f : .2f - .018f * MathF.Abs(i - 1.5f);
                hand.Add(wet with { Blend = .006f }, Strand([new(aside, -.07f, .004f), new(aside * 1.9f, -.07f - far * .55f, .02f), new(aside * 2.3f,
                    -.07f - far, .004f)],
                    .0125f, .008f));
            }
        });
    }

    static void Limbs(Place side, Clay wet, string name, float from, float to)
    {
        var place = side.At(name);
        place.Add(wet with { Blend = .03f }, Hold.Bends, Limb(default, place.Tip(name), from, to).Wide(1, .6f));
    }

    /// <summary>The stripes and bouquets, as they were.</summary>
    static void Pattern(Sculpture body)
    {
        Clay stripe = new(new(.46f, .42f, .24f, .55f)) { Blend = .008f }, rose = new(new(.46f, .17f, .13f, .7f)) { Blend = .012f },
            leaf = rose with { Color = new(.2f, .3f, .14f, .7f) };
        for (int i = -3; i < 4; i++)
        {
            body.Paint(stripe, Block(new(i * .15f, 1.1f, 0), new(.02f, 2.2f, .5f)), Block(new(i * .15f + .03f, 1.1f, 0), new(.007f, 2.2f, .5f)));
            for (int row = 0; row < 6; row++)
            {
                Vector3 at = new(i * .15f + .085f, .15f + row * .34f + .17f * (i & 1), 0);
                body.Paint(rose, Ball(at, new Vector3(.038f, .042f, .4f)));
                body.Paint(leaf, Ball(at + new Vector3(.026f, -.034f, 0), new Vector3(.013f, .022f, .4f)), Ball(at + new Vector3(-.024f, -.036f, 0),
                    new Vector3(.013f, .022f, .4f)));
            }
        }
    }

    static void Face(Place head, Clay skin)
    {
        head.Mouth(skin with { Color = new(.09f, .1f, .08f), Wet = 1 }, .15f, .028f, -.03f, .07f, .1f, new(new(.72f, .74f, .66f)) { Wet = .9f });
        head.BothSides(side =>
        {
            side.Eye(skin, new(new(.9f, .93f, .86f)) { Wet = 1, Glow = .35f }, new(new(.2f, .26f, .16f)) { Wet = 1 }, .08f, 1.1f, .3f);
        });
    }

    /// <summary>Nothing but a stain, until it opens its mouth.</summary>
    static Ending Opens(string name, float comes, Vector3 head, float arms) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Head")
            {
                Position = [(0, Neck), (Rhythm.Hush, Neck), (.5f, Neck + new Vector3(0, 0, comes)), (Rhythm.Length, Neck + new Vector3(0, 0, comes * 1.4f))],
                Angles = [(0, default), (Rhythm.Hush, default), (.5f, head * .4f), (1.4f, head), (Rhythm.Length, head)]
            },
            .. from side in (int[])[-1, 1]
               select new ObjectTrack($"{(side < 0 ? "Left" : "Right")} Arm")
               {
                   Angles = [(0, default), (Rhythm.Hush, default), (.7f, new(0, side * -arms, side * 20)), (Rhythm.Length,
                       new(0, side * -arms * 1.2f, side * 30))]
               },
            new("Jaw") { Angles = [(0, new(-14, 0, 0)), (Rhythm.Hush, new(-14, 0, 0)), (Rhythm.Hush + .15f, new(24, 0, 0)), (1.2f, new(6, 0, 0)),
                (Rhythm.Length, new(30, 0, 0))] },
        ],
    }.On(bones);

    public static readonly Creature Creature = new("The Damp")
    {
        Description = "Keep off the walls, and don't linger in doors. It reaches farther each minute.",
        Rarity = RareType.Legendary,
        Beast = beast, Portrait = 1.5f,
        Proportions = new() { Size = 1 },
        Face = new(Bone.Head, new(0, .09f, .11f), .29f),
        Kills =
        [
            new(Catch.FromBehind, Opens("Draw In", .16f, new(0, 0, 20), 84)) { Looks = new(0, 170, 0), Over = 180 },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Opens("Soak Through", .24f, new(0, 0, -24), 0)) { Over = 90, Ends = .55f },
            new(Catch.Anywhere, Opens("Open Its Mouth", .08f, new(0, 0, 8), 30)) { Ends = .68f },
        ],
        Rhythm = new() { Cocks = .6f, Comes = [.25f], Takes = 1.2f },
        Voice = new() { Pitch = 58, Length = 2.2f, Rough = .15f, Breath = .9f, Wet = 1, Seed = 6, Open = .05f, Runs = Chases.Leaking, Calls = "A3 E2 A6",
            Stays = Nearby.Seeps,
            Cry = Screams.Soaked },
        Tread = Treads.Pipes,
        Walk = Prowls.Glide with { Speed = 1.5f }, Chase = Prowls.Glide with { Name = "Slide", Speed = 7.1f },
        Temper = new() { Sight = 24, SureSight = 12, View = 360, Patience = 5, Gathers = .4f, Rage = .36f, Vague = 4 },
    };
}
