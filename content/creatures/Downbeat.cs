using static Engine.Shape;

namespace HollowHunt;

/// <summary>A metronome. What swings on its rod is a head of lead, as broad as a door is wide, and on each beat it opens its eyes.</summary>
public static class Downbeat
{
    const float High = 1.42f;

    /// <summary>Metres from the joint of his head to his crown.</summary>
    const float Size = .6f;

    /// <summary>From the joint of the rod.</summary>
    const float Weight = 1.22f, Low = .62f;

    // the rod stands off the case, his head higher still and his eyes beside it: what touches there would be one
    static readonly Vector3 chin = new(0, 4.1f, 2), apart = chin + new Vector3(-.6f, 0, 0);

    /// <summary>Where the left one belongs, from the joint of his head.</summary>
    static readonly Vector3 eye = new Vector3(-.15f, .43f, .33f) * Size;

    static readonly Skeleton bones = new("The Downbeat",
    [
        new("Chest", null, default, new(0, High, 0)), new("Rod", "Chest", new(0, 2.2f, 1), new(0, 4.4f, 1)),
        new("Head", "Rod", chin, chin + new Vector3(0, Size, 0)),
        new("Jaw", "Head", chin + new Vector3(0, .2f, .05f) * Size, chin + new Vector3(0, -.05f, .2f)),
        new("Left Lid", "Head", apart, apart + new Vector3(0, 0, .1f)),
    ]);

    static readonly string[] lids = ["Left Lid", "Right Lid"];

    /// <summary>Where the rod turns, from the middle of the case's bottom.</summary>
    static readonly Vector3 turns = new(0, .26f, .45f);

    static (float, Vector3)[] Stays(Vector3 place) => [(0, place), (6, place)];

    static IEnumerable<ObjectTrack> Whole() => [new("Rod") { Position = Stays(turns) }, new("Head") { Position = Stays(new(0, Weight, 0)) }, .. Eyes()];

    /// <summary>They are shut but for so many moments, each with the seconds that they stay open.</summary>
    static IEnumerable<ObjectTrack> Eyes(params (float At, float Stays)[] open) => lids.Select(lid => new ObjectTrack(lid)
    {
        Position = Stays(lid == lids[0] ? eye : eye with { X = -eye.X }),
        Angles = [(0, new(Ticks.Shut, 0, 0)), .. open.SelectMany(static look => new[] { (look.At, new Vector3(Ticks.Shut, 0, 0)), (look.At + .04f, default),
            (look.At + look.Stays, default), (look.At + look.Stays + .05f, new(Ticks.Shut, 0, 0)) })]
    });

    const float Forever = 9;

    static ObjectTrack Drops(float at) => new("Jaw") { Angles = [(0, default), (at, default), (at + .09f, new(24, 0, 0)), (Rhythm.Length, new(34, 0, 0))] };

    /// <summary>The rod bends over somebody, and whoever is on it looks up at him.</summary>
    /// <param name="keys">When, how many degrees aside and ahead, and by how many he is turned away.</param>
    static IEnumerable<ObjectTrack> Swings((float At, float Aside, float Ahead, float Away)[] keys, (float, float)[] slides) =>
    [
        new("Rod") { Position = Stays(turns), Angles = Array.ConvertAll(keys, static key => (key.At, new Vector3(key.Ahead, 0, key.Aside))) },
        new("Head")
        {
            Position = Array.ConvertAll(slides, static key => (key.Item1, new Vector3(0, key.Item2, 0))),
            Angles = Array.ConvertAll(keys, static key => (key.At, new Vector3(-key.Ahead * .4f, key.Away, 0))),
        },
    ];

    /// <summary>He goes past, to the one side and to the other and nearer each time, and then he doesn't go past.</summary>
    static readonly Ending stops = static _ => new ObjectClip("Last Bar", Rhythm.Length)
    {
        Tracks =
        [
            .. Swings([(0, -34, 0, 0), (.15f, 34, 0, 0), (.3f, -30, 0, 0), (.52f, -22, 6, 0), (.76f, -20, 8, 0), (.92f, 14, 12, 0), (1.14f, 12, 13, 0),
                (1.26f, 0, 14, 0), (1.6f, 0, 20, 0), (Rhythm.Length, 0, 20, 0)], [(0, 1.12f)]),
            .. Eyes((.6f, .14f), (1, .12f), (1.3f, Forever)), Drops(1.34f),
        ],
    }.On(bones);

    /// <summary>Only the rod is there, until somebody comes down on it.</summary>
    static readonly Ending slides = static _ => new ObjectClip("Slide Down", Rhythm.Length)
    {
        Tracks =
        [
            .. Swings([(0, -3, 0, 0), (.3f, 3, 0, 0), (.8f, -2, 0, 0), (1.3f, 0, 0, 0), (1.4f, 0, 9, 0), (Rhythm.Length, 0, 12, 0)],
                [(0, 2), (.24f, 1.9f), (.4f, 1.1f), (Rhythm.Length, 1.1f)]),
            .. Eyes((1, Forever)), Drops(1.35f),
        ],
    }.On(bones);

    /// <summary>Degrees by which he is still turned away when he screams.</summary>
    const float Profile = 46;

    /// <summary>He looks past to one side and past to the other, and the next beat turns him round.</summary>
    static readonly Ending turnsRound = static _ => new ObjectClip("Turn Round", Rhythm.Length)
    {
        Tracks =
        [
            .. Swings([(0, 0, 0, -Profile), (.28f, 0, 0, -Profile), (.34f, 0, 0, Profile), (.78f, 0, 0, Profile),
                (.84f, 0, 0, 15), (1.18f, 0, 0, 13), (1.24f, 0, 0, -9), (Rhythm.Length, 0, 10, -9)], [(0, 1.12f)]),
            .. Eyes((.1f, .14f), (.84f, Forever)),
            new("Jaw") { Angles = [(0, default), (1.3f, default), (1.38f, new(46, 0, 0)), (Rhythm.Length, new(52, 0, 0))] },
        ],
    }.On(bones);

    static readonly Beast beast = new("The Downbeat")
    {
        Skeleton = bones, Weight = 70, Form = new Ticks("Rod", "Head", lids, new(Weight, Low), new(1.25f, .55f)),
        Stand = new ObjectClip("Tick", 2.4f)
        {
            Loops = true,
            Tracks =
            [
                new("Rod") { Position = Stays(turns), Angles = [(0, new(0, 0, -34)), (1.2f, new(0, 0, 34)), (2.4f, new(0, 0, -34))] },
                new("Head") { Position = Stays(new(0, Weight, 0)) }, .. Eyes((0, .1f), (1.15f, .15f)),
            ],
        }.On(bones),
        Attack = new ObjectClip("Come Down", .7f)
        {
            Tracks = [.. Whole(), new("Chest") { Angles = [(0, default), (.22f, new(-14, 0, 0)), (.36f, new(34, 0, 0)), (.7f, default)] }],
        }.On(bones),
        Greet = new ObjectClip("Look Up", 1.3f)
        {
            Tracks = [.. Whole(), new("Chest") { Angles = [(0, default), (.3f, new(-9, 0, 0)), (1, new(-9, 0, 0)), (1.1f, new(8, 0, 0)), (1.3f, default)] }],
        }.On(bones),
        Legs = static () => new(),
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.05f, .04f, .035f, .7f);
        Clay oak = new(new(.13f, .075f, .045f)) { Stuff = Stuff.Wood, Blend = .004f, Spots = new(.045f, .03f, .022f, .8f), SpotSize = .2f };
        // its edges are seen from afar
        Clay worn = oak with { Color = new(.42f, .3f, .18f), Glow = .08f, Spots = new(.2f, .13f, .08f, .7f), SpotSize = .06f };
        var box = body.At("Chest");
        // four sides that lean towards each other, and nothing is between them any more
        for (int i = 0; i < 30; i++)
        {
            float wide = float.Lerp(.84f, .34f, (i + .5f) / 30);
            box.Add(oak with { Blend = .05f }, Block(new(0, .08f + (i + .5f) / 30 * (High - .08f), 0), new(wide, High / 30 + .03f, wide * .78f), .012f));
        }
        box.Carve(new(new(.01f, .008f, .007f)) { Blend = .004f }, Limb(new(0, .3f, .36f), new(0, 1.22f, .2f), .27f, .1f).Wide(1, .9f));
        box.Add(oak, Block(new(0, .05f, 0), new(.98f, .1f, .8f), .02f), Block(new(0, High, 0), new(.42f, .06f, .34f), .01f));
        // it has come down on its corners for years
        box.BothSides(side =>
        {
            foreach (int front in (int[])[-1, 1])
            {
                Vector3 low = new(-.42f, .1f, front * .33f), up = new(-.17f, High - .03f, front * .133f);
                side.Add(worn, Strand([low, Vector3.Lerp(low, up, .5f), up], .022f, .014f));
                side.Add(worn, Ball(new(-.46f, .035f, front * .37f), new Vector3(.05f, .035f, .05f)));
            }
        });
        // by how much he counts
        Clay bone = new(new(.5f, .44f, .3f)) { Blend = .003f, Glow = .4f, Spots = new(.24f, .17f, .09f, .7f), SpotSize = .07f };
        Vector3 first = box.Front(0, .3f), last = box.Front(0, 1.16f);
        box.Add(bone, Limb(first, last, .1f, .05f).Wide(1, .2f));
        for (int i = 0; i < 12; i++)
            box.Add(bone with { Color = new(.02f, .015f, .012f), Glow = 0 }, Block(Vector3.Lerp(first, last, (i + .5f) / 12)
                + new Vector3(i % 3 == 0 ? 0 : .03f, 0, .01f), new(i % 3 == 0 ? .14f : .06f, .016f, .03f), .003f));

        var rod = body.At("Rod");
        Clay iron = new(new(.17f, .14f, .11f)) { Wet = .25f, Blend = .004f, Glow = .06f, Spots = new(.2f, .085f, .035f, .85f), SpotSize = .05f };
        rod.Add(iron, Limb(default, new(0, 2.05f, 0), .026f, .018f), Ball(default, new Vector3(.07f, .07f, .05f)));
        Lead(body);
    }

    /// <summary>Cast from somebody, with the rod through him. Only what looks out is still his own.</summary>
    static void Lead(Sculpture body)
    {
        var head = body.At("Head").In(Size).Finely();
        Clay lead = new(new(.35f, .36f, .34f)) { Blend = .03f, Wet = .2f, Glow = .3f, Spots = new(.2f, .2f, .19f, .35f), SpotSize = .09f };
        Clay soot = new(new(.03f, .026f, .026f, .9f)) { Blend = .05f };
        Clay rust = new(new(.17f, .065f, .025f, .8f)) { Blend = .03f }, iron = new(new(.2f, .12f, .07f)) { Wet = .3f, Blend = .01f };
        Clay dark = new(new(.02f, .01f, .009f)) { Blend = .006f };
        head.Skull(lead, .5f);
        head.Nose(lead, .7f);
        head.Mouth(lead, .17f, .024f, -.02f, .08f, .034f, new Clay(new(.5f, .44f, .3f)) { Wet = .7f });
        head.BothSides(side => side.Ear(lead));
        head.Carve(new(new(.03f, .008f, .007f)) { Blend = .01f }, Ball(new(0, .085f, .2f), new Vector3(.14f, .026f, .15f)));
        head.Add(iron, Cone(new(0, -.26f, 0), new(0, -.02f, 0), .09f, .16f, .01f), Cone(new(0, .97f, -.03f), new(0, 1.06f, -.03f), .11f, .09f, .01f));
        // it has run down from where the rod comes out
        foreach (float x in (float[])[-.19f, -.07f, .03f, .16f])
            head.Paint(rust, Strand([.. Enumerable.Range(0, 5).Select(i => head.Front(x * (.5f + i * .14f), .93f - i * (.09f + MathF.Abs(x) * .25f)))],
                .035f, .012f));
        head.BothSides(side =>
        {
            const float size = .06f;
            Vector3 at = eye / Size;
            // from afar there is nothing else of his face
            side.Paint(soot, Ball(at + new Vector3(0, -.01f, 0), new Vector3(.105f, .12f, .14f)));
            side.Add(lead with { Blend = .04f }, Ball(at, size * 1.25f));
            side.Carve(dark, Ball(at, size * 1.08f), Ball(at + new Vector3(0, 0, size), new Vector3(size * 1.12f, size * .6f, size)).Turned(roll: -6));
            // nobody looks past the ball: close behind it the socket is filled
            side.Add(dark, Ball(at, size * .88f));
            // the upper half of it is lead as well
            var ball = side.At("Left Lid").In(Size).Finely();
            ball.Add(new(new(.6f, .57f, .45f)) { Wet = 1, Glow = .36f, Spots = new(.45f, .14f, .1f, .7f), SpotSize = .014f }, Ball(default, size));
            ball.Paint(new(new(.27f, .3f, .29f)) { Wet = 1, Blend = .004f }, Ball(new(0, 0, size), size * .56f));
            ball.Paint(new(new(.005f, .005f, .006f)) { Wet = 1, Blend = .003f }, Ball(new(0, 0, size), size * .26f));
            ball.Paint(lead with { Blend = .003f }, Block(new(0, size * 1.15f, 0), new(size * 2.4f, size * 1.3f, size * 2.4f), .002f));
        });
    }

    static readonly Face face = new(Bone.Head, new(0, .25f, .2f), .66f);

    public static readonly Creature Creature = new("The Downbeat")
    {
        Description = "He only looks on the beat. Don't move then.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.7f,
        Face = face,
        Walk = Prowls.Glide with { Speed = 1.3f }, Chase = Prowls.Glide with { Name = "Hop", Speed = 6.1f },
        Kills =
        [
            new(Catch.Hidden, slides)
            {
                View = 74, Begins = 1.5f, Ends = .8f, Then = new(1, new(Bone.Head, new(-.09f, .26f, .26f), .22f)) { Takes = .08f }
            },
            new(Catch.FromBehind | Catch.AtWall | Catch.OnStairs, turnsRound)
            {
                Jolt = new() { From = 1.2f },
                Shows = face with { Turn = new(0, -Profile, 0) }, View = 70, Begins = 1.6f, Ends = .62f, LitFrom = new(-.6f, 0, .2f),
                Light = new(.8f, 1, .74f), Air = (new(.004f, .009f, .006f), .5f),
                Then = new(1.06f, new(Bone.Head, new(0, .1f, .24f), .3f)) { Takes = .07f, Over = -32 }
            },
            new(Catch.Anywhere, stops)
            {
                View = 76, Begins = 2.4f, Ends = .76f, LitFrom = new(-.5f, .2f, .2f),
                Then = new(1.04f, new(Bone.Head, new(0, .06f, .22f), .34f)) { Takes = .1f }
            },
        ],
        Rhythm = new() { Cocks = .8f, Comes = [.25f, .5f, .75f, 1], Takes = .06f },
        Voice = new()
        {
            Pitch = 155, Length = 1.05f, Rough = .15f, Breath = .25f, Says = "And! One!", Hums = "A - e - c - e - A - e - c - -3", Beat = .21f, Open = .7f,
            Runs = Chases.Presto, Stays = Nearby.Beats, Cry = Screams.Counted,
        },
        Tread = Treads.Tick,
        Temper = new()
        {
            Sight = 30, View = 360, Hearing = .1f, Patience = 4, Gathers = .3f, Rage = .24f, Vague = 26, Touches = 1.2f,
            Bears = 3, Visits = [Visit.Greets, Visit.Looms]
        },
    };
}
