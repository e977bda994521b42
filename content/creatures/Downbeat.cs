using static Engine.Shape;

namespace HollowHunt;

/// <summary>A metronome as tall as a door, on one foot. The weight on its rod is a broken fiddle, and it looks about on each beat.</summary>
public static class Downbeat
{
    const float Foot = .34f, High = 1.02f;

    /// <summary>Metres from his chin to his crown.</summary>
    const float Size = .43f;

    /// <summary>From the joint of the rod.</summary>
    const float Weight = 1.45f, Low = .75f;

    static readonly Skeleton bones = new("The Downbeat",
    [
        new("Case", null, new(0, Foot, 0), new(0, Foot + High, 0)), new("Shoe", "Case", new(0, .086f, 0), new(0, .006f, .3f)),
        // the rod stands off the case, and his head higher still: what touches there would be one
        new("Rod", "Case", new(0, 2.2f, 1), new(0, 4.4f, 1)), new("Head", "Rod", new(0, 4.1f, 2), new(0, 4.1f + Size, 2)),
        new("Jaw", "Head", new(0, 4.145f, 2.03f), new(0, 4.1f, 2.18f)),
    ]);

    /// <summary>Where the rod turns, from the middle of the case's bottom.</summary>
    static readonly Vector3 turns = new(0, .2f, .33f);

    static (float, Vector3)[] Stays(Vector3 place) => [(0, place), (6, place)];

    static IEnumerable<ObjectTrack> Whole() => [new("Rod") { Position = Stays(turns) }, new("Head") { Position = Stays(new(0, Weight, 0)) }];

    /// <summary>He goes past to the left, to the right, and then he stays.</summary>
    /// <param name="slides">How high he is on the rod at first and when he screams.</param>
    /// <param name="stays">Degrees by which it leans then.</param>
    static Ending Stops(string name, float swings, Vector2 slides, float stays, Vector3 head) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Rod")
            {
                Position = Stays(turns),
                Angles = [(0, new(0, 0, -swings)), (.1f, new(0, 0, swings)), (.2f, new(0, 0, -swings)), (Rhythm.Hush, new(0, 0, stays)),
                    (Rhythm.Length, new(0, 0, stays))],
            },
            new("Head")
            {
                Position = [(0, new(0, slides.X, 0)), (Rhythm.Hush, new(0, slides.Y, 0)), (Rhythm.Length, new(0, slides.Y, 0))],
                Angles = [(0, default), (1.05f, default), (1.12f, head), (Rhythm.Length, head)],
            },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush * .9f, default), (Rhythm.Hush, new(30, 0, 0)), (.55f, new(4, 0, 0)), (.6f, new(32, 0, 0)),
                (.8f, new(4, 0, 0)), (.85f, new(34, 0, 0)), (Rhythm.Length, new(26, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>The lower he slides, the faster it goes, until it can't go any faster.</summary>
    static readonly Ending presto = static _ => new ObjectClip("Presto", Rhythm.Length)
    {
        Tracks =
        [
            new("Rod")
            {
                Position = Stays(turns),
                Angles = [(0, new(0, 0, -30)), .. new[] { .09f, .16f, .21f, .245f, .27f, .285f }.Select(static (beat, i) =>
                    (beat, new Vector3(0, 0, i % 2 == 0 ? 30 - i * 2 : i * 2 - 30))), (Rhythm.Hush, default),
                    .. Enumerable.Range(0, 12).Select(static i => (.45f + i * .12f, new Vector3(0, 0, i % 2 == 0 ? 24 : -24))), (Rhythm.Length, default)],
            },
            new("Head")
            {
                Position = [(0, new(0, 1.7f, .05f)), (Rhythm.Hush, new(0, .55f, .09f)), (Rhythm.Length, new(0, .55f, .09f))],
                Angles = [(0, default), (.9f, default), (1, new(0, 0, 18)), (1.3f, new(0, 0, 18)), (1.4f, new(0, 0, -18)), (Rhythm.Length, new(0, 0, -18))],
            },
            new("Jaw")
            {
                Angles = [(0, default), (Rhythm.Hush, default), (Rhythm.Hush + .08f, new(34, 0, 0)), (1, new(20, 0, 0)), (Rhythm.Length, new(30, 0, 0))]
            },
        ],
    }.On(bones);

    static readonly Beast beast = new("The Downbeat")
    {
        Skeleton = bones, Weight = 70, Form = new Ticks("Rod", "Head", new(Weight, Low), new(1.25f, .55f)),
        Stand = new ObjectClip("Tick", 2.4f)
        {
            Loops = true,
            Tracks =
            [
                new("Rod") { Position = Stays(turns), Angles = [(0, new(0, 0, -34)), (1.2f, new(0, 0, 34)), (2.4f, new(0, 0, -34))] },
                new("Head") { Position = Stays(new(0, Weight, 0)) },
            ],
        }.On(bones),
        Attack = new ObjectClip("Come Down", .7f)
        {
            Tracks = [.. Whole(), new("Case") { Angles = [(0, default), (.22f, new(-14, 0, 0)), (.36f, new(34, 0, 0)), (.7f, default)] }],
        }.On(bones),
        Greet = new ObjectClip("Raise The Baton", 1.3f)
        {
            Tracks = [.. Whole(), new("Case") { Angles = [(0, default), (.3f, new(-9, 0, 0)), (1, new(-9, 0, 0)), (1.1f, new(8, 0, 0)), (1.3f, default)] }],
        }.On(bones),
        Legs = static () => new(),
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.16f, .13f, .11f, .6f);
        Clay walnut = new(new(.13f, .08f, .055f)) { Stuff = Stuff.Wood, Blend = .006f, Spots = new(.045f, .032f, .026f, .8f), SpotSize = .17f,
            Glow = .04f };
        Clay brass = new(new(.3f, .25f, .16f)) { Wet = .3f, Blend = .003f, Glow = .08f, Spots = new(.1f, .14f, .1f, .7f), SpotSize = .07f },
            linen = new(new(.62f, .58f, .48f)) { Stuff = Stuff.Cloth,
            Blend = .006f, Glow = .3f, Spots = new(.3f, .2f, .12f, .6f), SpotSize = .12f };
        Clay patent = new(new(.018f, .017f, .018f)) { Wet = .25f, Blend = .012f };
        var box = body.At("Case");
        // four sides that lean towards each other, and what is between them
        for (int i = 0; i < 30; i++)
        {
            float up = (i + .5f) / 30, wide = float.Lerp(.74f, .34f, up);
            box.Add(walnut with { Blend = .05f }, Block(new(0, up * High, 0), new(wide, High / 30 + .03f, wide * .78f), .02f));
        }
        box.Add(walnut, Block(new(0, .01f, 0), new(.86f, .09f, .7f), .025f), Block(new(0, .07f, 0), new(.8f, .05f, .64f), .02f),
            Block(new(0, High, 0), new(.4f, .05f, .32f), .015f), Ball(new(0, High + .07f, 0), new Vector3(.06f, .06f, .06f)));
        // he is dressed for the evening
        for (int i = 0; i < 5; i++)
            box.Add(linen, Limb(new(-.09f + i * .045f, .2f, .3f), new(-.06f + i * .03f, .72f, .215f), .027f, .02f).Wide(1, .6f));
        for (int i = 0; i < 3; i++) box.Add(patent with { Blend = .002f }, Ball(new(0, .3f + i * .16f, .315f - i * .027f), .016f));
        box.BothSides(side =>
        {
            side.Add(patent, Limb(new(-.012f, .78f, .235f), new(-.1f, .81f, .225f), .016f, .04f));
            side.Add(brass, Block(new(-.4f, .02f, .33f), new(.07f, .11f, .06f), .006f));
            // the lapels of a tailcoat
            side.Add(patent with { Stuff = Stuff.Cloth, Wet = .2f }, Limb(new(-.19f, .18f, .28f), new(-.12f, .74f, .2f), .06f, .03f).Wide(1, .45f));
        });
        // a key that turns by itself in his back
        box.Add(brass, Limb(new(0, .4f, -.24f), new(0, .4f, -.4f), .016f, .014f), Ring(new(-.06f, .4f, -.43f), .05f, .014f).Turned(pitch: 90),
            Ring(new(.06f, .4f, -.43f), .05f, .014f).Turned(pitch: 90));

        var shoe = body.At("Shoe");
        // one leg, in the trousers that belong to it, and far too large a shoe
        Clay trousers = patent with { Color = new(.035f, .033f, .036f), Stuff = Stuff.Cloth, Wet = 0, Blend = .02f, Relief = .008f,
            Grain = new(.04f, .2f, .04f) };
        box.Add(trousers, Limb(new(0, .02f, -.02f), new(0, -.17f, -.02f), .13f, .095f));
        shoe.Add(patent, Ball(new(0, -.015f, -.02f), new Vector3(.09f, .075f, .12f)),
            Limb(new(0, -.035f, .03f), new(0, -.045f, .3f), .082f, .066f).Wide(1.2f));
        shoe.Add(linen with { Glow = .12f }, Cone(new(0, .0f, -.01f), new(0, .07f, -.02f), .1f, .102f, .012f));
        shoe.Add(patent with { Color = new(.09f, .06f, .045f), Wet = 0, Blend = .003f }, Block(new(0, -.066f, .13f), new(.19f, .018f, .5f), .008f));

        var rod = body.At("Rod");
        rod.Add(brass with { Glow = .18f }, Block(new(0, 1.02f, 0), new(.03f, 2.1f, .014f), .004f), Ball(default, new Vector3(.05f, .05f, .03f)),
            Ball(new(0, 2.1f, 0), .03f));
        Conductor(body);
    }

    /// <summary>A fiddle that was played until its belly gave way. Whoever is in there looks out where the sound came from.</summary>
    static void Conductor(Sculpture body)
    {
        var head = body.At("Head").In(Size).Finely();
        // no varnish is left on it
        Clay maple = new(new(.6f, .55f, .44f))
        {
            Stuff = Stuff.Wood, Blend = .03f, Glow = .11f, Spots = new(.22f, .16f, .1f, .8f), SpotSize = .13f, Relief = .006f, Grain = new(.02f, .5f, .02f)
        };
        Clay ebony = new(new(.025f, .02f, .018f)) { Stuff = Stuff.Wood, Blend = .006f, Wet = .3f }, inside = new(new(.012f, .006f, .005f)) { Blend = .006f };
        Clay pale = new(new(.5f, .42f, .29f)) { Stuff = Stuff.Wood, Blend = .004f, Glow = .06f, Spots = new(.2f, .13f, .08f, .7f), SpotSize = .05f };
        head.Add(maple, Ball(new(0, .8f, 0), new Vector3(.35f, .27f, .16f)), Ball(new(0, .5f, 0), new Vector3(.29f, .3f, .15f)),
            Ball(new(0, .13f, 0), new Vector3(.44f, .34f, .18f)));
        head.BothSides(side =>
        {
            side.Carve(maple with { Color = new(.24f, .18f, .12f) }, Ball(new(-.43f, .49f, 0), new Vector3(.16f, .14f, .4f)));
            Vector3[] hole = [side.Front(-.12f, .72f), side.Front(-.16f, .7f), side.Front(-.17f, .6f), side.Front(-.16f, .48f), side.Front(-.17f, .38f),
                side.Front(-.23f, .36f)];
            side.Carve(inside, Strand(hole, .035f, .035f));
            side.Carve(inside, Ball(side.Front(-.165f, .54f), new Vector3(.05f, .12f, .11f)).Turned(roll: -6), Ball(hole[0], .045f), Ball(hole[^1], .05f));
            side.Add(new(new(.9f, .8f, .55f)) { Wet = 1, Glow = .9f, Blend = .001f }, Ball(new(-.162f, .55f, .045f), new Vector3(.022f, .026f, .02f)));
        });
        // where the bow pressed hardest
        Vector3[] broken = [.. Enumerable.Range(0, 9).Select(i => head.Front((i - 4) * .072f, .1f + .03f * (i % 2) + .004f * (i - 4) * (i - 4)))];
        head.Carve(inside, Strand(broken, .1f, .085f));
        for (int i = 0; i < 9; i++)
        {
            float longer = .035f * (i * 5 % 3), x = (i - 4) * .07f;
            Vector3 root = broken[i] - new Vector3(0, 0, .035f);
            head.Add(pale, Limb(root + new Vector3(0, .12f, -.01f), root + new Vector3(.01f * (i % 3 - 1), .045f - longer, .01f), .03f, .006f).Wide(1, .5f));
            if (i % 4 != 1) head.On("Jaw").Add(pale, Limb(new(x + .02f, -.04f, root.Z), new(x + .01f, .045f + longer * .7f, root.Z + .012f), .027f,
                .006f).Wide(1, .5f));
        }
        // a bridge for a nose, and four strings, of which one has snapped
        Vector3 bridge = head.Front(0, .36f);
        head.Add(pale, Block(bridge + new Vector3(0, 0, .045f), new(.19f, .03f, .11f), .006f));
        head.Add(ebony, Block(new(0, .9f, bridge.Z + .05f), new(.1f, .62f, .035f), .01f), Limb(new(0, 1.05f, 0), new(0, 1.42f, -.02f), .06f, .05f),
            Ring(new(0, 1.47f, -.02f), .055f, .035f).Turned(roll: 90));
        Clay gut = new(new(.75f, .7f, .55f)) { Wet = .5f, Blend = .001f, Glow = .25f };
        for (int i = 0; i < 4; i++)
        {
            float x = (i - 1.5f) * .045f;
            Vector3 over = bridge + new Vector3(x, .01f, .105f);
            head.Add(gut, Strand([new(x * .6f, 1.25f, .04f), over, i == 2 ? over + new Vector3(.12f, -.1f, .12f) : new(x * .5f, -.2f, .17f)], .0065f, .0065f));
        }
        // two screws hold him
        Clay brass = new(new(.42f, .35f, .22f)) { Wet = .5f, Blend = .01f, Glow = .08f };
        head.Add(brass, Cone(new(0, -.3f, .02f), new(0, -.17f, .02f), .13f, .18f, .02f));
    }

    public static readonly Creature Creature = new("The Downbeat")
    {
        Description = "He only looks on the beat. Don't move then.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.7f,
        Face = new(Bone.Head, new(0, .18f, .16f), .46f),
        Walk = Prowls.Glide with { Speed = 1.3f }, Chase = Prowls.Glide with { Name = "Hop", Speed = 6.1f },
        Kills =
        [
            new(Catch.Hidden, Stops("Slide Down", 3, new(2.05f, 1.3f), 0, new(0, 0, 24)))
            {
                Shows = new(Bone.Head, new(-.05f, .2f, .18f), .3f), View = 74, Begins = 2.6f, Ends = .9f,
                Then = new(.8f, new(Bone.Head, new(0, .05f, .2f), .24f)) { Takes = .07f }
            },
            new(Catch.FromBehind | Catch.AtWall | Catch.OnStairs, Stops("Last Bar", 40, new(1.35f), 42, new(8, 0, -20)))
            {
                Shows = new(Bone.Head, new(0, .16f, .16f), .5f), View = 84, Begins = 2, Ends = .86f, LitFrom = new(-.6f, 0, .2f),
                    Air = (new(.02f, .004f, .003f), .5f),
                Then = new(.9f, new(Bone.Head, new(.064f, .19f, .18f), .18f)) { Unseen = true }
            },
            new(Catch.Anywhere, presto) { Shows = new(Bone.Head, new(0, .15f, .16f), .5f), View = 76, Begins = 4, Ends = .8f,
                Then = new(.95f, new(Bone.Head, new(0, .17f, .16f), .4f)) { Over = 96, Takes = .16f } },
        ],
        Rhythm = new() { Cocks = .8f, Comes = [.25f, .5f, .75f, 1], Takes = .06f },
        Voice = new()
        {
            Pitch = 155, Length = 1.05f, Rough = .15f, Breath = .25f, Says = "And! One!", Hums = "A - e - c - e - A - e - c - -3", Beat = .21f, Open = .7f,
            Runs = Chases.Presto, Stays = Nearby.Beats, Cry = Screams.Counted,
        },
        Tread = Treads.Tick,
        Temper = new() { Sight = 30, View = 360, Hearing = .1f, Patience = 4, Gathers = .3f, Rage = .34f, Vague = 26, Touches = 1.2f },
    };
}
