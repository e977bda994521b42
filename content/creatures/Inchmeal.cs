using static Engine.Shape;

namespace HollowHunt;

/// <summary>A tailor who goes in loops, on two pairs of hands. For each time that he has seen somebody, a pin is in his back.</summary>
public static class Inchmeal
{
    const int Pieces = 10, Measures = 5;
    const float First = .2f, Long = .22f, High = Loops.High, Thick = .135f;

    /// <summary>Metres by which pins, tape and shears are made away from their places: what touches there would be one.</summary>
    const float Apart = .7f;

    static readonly string[] spine = ["Collar", .. Enumerable.Range(1, Pieces).Select(static i => $"Piece {i}")];
    static readonly string[] pins = [.. Enumerable.Range(1, Measures).Select(static i => $"Pin {i}")];

    static Vector3 Joint(int i) => new(0, High, -First - (i - 1) * Long);

    /// <summary>Where a pin is stuck in, behind the joint of its piece.</summary>
    const float Stuck = -.11f;

    static readonly Skeleton bones = new("Inchmeal",
    [
        new("Collar", null, new(0, High, 0), new(0, High, -First)),
        .. Enumerable.Range(1, Pieces).Select(static i => new SkeletonBone($"Piece {i}", spine[i - 1], Joint(i), Joint(i + 1))),
        new("Head", "Collar", new(0, High, 0), new(0, High + .28f, 0)), new("Jaw", "Head", new(0, High + .03f, .02f), new(0, High, .1f)),
        .. Enumerable.Range(1, Measures).Select(static i => new SkeletonBone(pins[i - 1], $"Piece {i + 2}", Joint(i + 2) + new Vector3(0, Apart, Stuck))),
        new("Left Tape", "Collar", new(-.6f, High + Apart, 0), new(-.6f, High + Apart, -.6f)),
        new("Left Blade", "Collar", new(-.3f, High + Apart * 2, 0), new(-.3f, High + Apart * 2, .16f)),
        .. Limb("Arm", "Forearm", "Hand", "Fingers", "Piece 1", -.3f, .02f), .. Limb("Thigh", "Shank", "Hind Hand", "Hind Fingers", $"Piece {Pieces}",
            -2.28f, 0),
    ]);

    static SkeletonBone[] Limb(string upper, string lower, string hand, string fingers, string from, float z, float ahead) =>
    [
        new($"Left {upper}", from, new(-.1f, High, z)), new($"Left {lower}", $"Left {upper}", new(-.25f, High - .02f, z - .05f)),
        new($"Left {hand}", $"Left {lower}", new(-.2f, .085f, z + ahead)),
        new($"Left {fingers}", $"Left {hand}", new(-.2f, .024f, z + ahead + .1f), new(-.2f, .015f, z + ahead + .19f)),
    ];

    static readonly Loops form = new(spine, pins, ["Left Arm", "Right Arm"], ["Left Tape", "Right Tape"]);

    static readonly Vector3 neck = new(-.1f, .02f, -.06f), hidden = new(0, -.03f, -.22f);

    static (float, Vector3)[] Stays(Vector3 place) => [(0, place), (Rhythm.Length, place)];

    static Vector3 On(string side, Vector3 left) => left * new Vector3(side == "Left" ? 1 : -1, 1, 1);

    /// <summary>All that was made elsewhere is in its place.</summary>
    static IEnumerable<ObjectTrack> Whole(bool measured, bool tape = true, bool shears = true)
    {
        foreach (string pin in pins) yield return new(pin) { Position = Stays(new(0, measured ? Loops.Out : Loops.In, Stuck)) };
        foreach (string side in (string[])["Left", "Right"])
        {
            if (tape) yield return new($"{side} Tape") { Position = Stays(On(side, neck)), Angles = Stays(new(-84, 0, 0)) };
            if (shears) yield return new($"{side} Blade") { Position = Stays(hidden), Angles = Stays(new(90, 0, 0)) };
        }
    }

    static Clip Clip(string name, float seconds, bool loops, Func<float, float> rears, params ReadOnlySpan<ObjectTrack> others) =>
        Clip(name, seconds, loops, rears, [], others);

    static Clip Clip(string name, float seconds, bool loops, Func<float, float> rears, LimbTrack[] hands, params ReadOnlySpan<ObjectTrack> others) =>
        new ObjectClip(name, seconds) { Loops = loops, Tracks = [.. form.Tracks(bones, seconds, rears), .. others], Limbs = hands }.On(bones);

    static ObjectTrack Nods(Vector3 head) => new("Head")
    {
        Angles = [(0, new(30, 0, 0)), (Rhythm.Hush, default), (.7f, head), (1.3f, head), (1.42f, -head), (Rhythm.Length, -head)]
    };

    static readonly ObjectTrack says = new("Jaw")
    {
        Angles = [(0, default), (Rhythm.Hush, new(16, 0, 0)), (.9f, new(6, 0, 0)), (1.2f, new(20, 0, 0)), (Rhythm.Length, new(10, 0, 0))]
    };

    /// <summary>Metres of tape between his hands.</summary>
    const float Taut = .6f;

    /// <summary>When the tape comes up, and when it is laid round somebody.</summary>
    const float Held = Rhythm.Hush + .12f, Laid = 1.1f;

    /// <summary>Where the middle of it is by then, seen from his neck.</summary>
    static readonly (float Time, Vector3 Place)[] tape = [(0, new(0, -.3f, .12f)), (Rhythm.Hush, new(0, -.3f, .12f)), (Held, new(0, -.12f, .23f)),
        (Laid, new(0, -.11f, .25f)), (Laid + .14f, new(0, -.03f, .38f)), (Rhythm.Length, new(0, -.02f, .39f))];

    /// <summary>He holds the tape between his hands, and it goes round whoever stands before him.</summary>
    static readonly Ending fits = static _ => Clip("Fit", Rhythm.Length, false, static _ => 1, [Holds("Left", -1), Holds("Right", 1)],
        [.. Whole(true, tape: false), Nods(new(0, 0, 9)), says, Band("Left", -1), Band("Right", 1), .. Fists(80)]);

    static (float, Vector3)[] End(int side) => Array.ConvertAll(tape, key => (key.Time, key.Place + new Vector3(side * Taut / 2, 0, 0)));

    static LimbTrack Holds(string side, int sign) => new($"{side} Arm", "Collar")
    {
        Place = Array.ConvertAll(End(sign), static key => (key.Item1, key.Item2 + new Vector3(0, .03f, -.09f))), Angles = Stays(new(-14, sign * -20, 0)),
        Elbow = new(sign, -.5f, 0)
    };

    static ObjectTrack Band(string side, int sign) => new($"{side} Tape") { Position = End(sign), Angles = Stays(new(0, sign * 90, 0)) };

    static IEnumerable<ObjectTrack> Fists(float curled) =>
        ((string[])["Left", "Right"]).Select(side => new ObjectTrack($"{side} Fingers") { Angles = Stays(new(curled, 0, 0)) });

    /// <summary>There is something that has to come off: whoever looks at him does it from between the blades.</summary>
    static readonly Ending cuts = static _ => Clip("Cut", Rhythm.Length, false, static _ => 1,
        [.. Whole(true, shears: false), Nods(new(0, 0, -8)), says, Snips("Left", 1), Snips("Right", -1)]);

    static ObjectTrack Snips(string side, int sign)
    {
        Vector3 shut = new(0, 0, sign * 34), open = new(0, 0, sign * 62), up = new(0, -.13f, .22f);
        return new($"{side} Blade")
        {
            Position = [(0, hidden), (.16f, hidden), (Rhythm.Hush, up), (Rhythm.Length, up)],
            Angles = [(0, new(90, 0, 0)), (.16f, new(90, 0, 0)), (Rhythm.Hush, open), (.85f, open), (.9f, shut), (1.05f, shut), (1.2f, open), (1.4f, open),
                (1.45f, shut), (Rhythm.Length, shut)]
        };
    }

    /// <summary>He looks past somebody, and then he doesn't.</summary>
    static readonly Ending turns = static _ => Clip("Turn Him Round", Rhythm.Length, false, static _ => .96f, [Takes("Left", 0), Takes("Right", .16f)],
        [.. Whole(true), says, new ObjectTrack("Head") { Angles = [(0, new(30, 0, 0)), (Rhythm.Hush, default), (.95f, new(-4, 0, 0)),
            (1.03f, new(0, 66, 0)), (Rhythm.Length, new(0, 70, 0))] }]);

    /// <summary>Spans his head with a hand, from the side.</summary>
    static LimbTrack Takes(string side, float late) => new($"{side} Arm", "Collar")
    {
        Place = Stays(side == "Left" ? new(.17f, -.2f, -.1f) : new(.17f, -.2f, .23f)), Angles = Stays(new(-78, 74, side == "Left" ? 12 : -12)),
        Begins = .98f + late, Takes = .16f
    };

    static readonly Beast beast = new("Inchmeal")
    {
        Skeleton = bones, Weight = 60, Form = form,
        // he feels about for something to hold on to
        Stand = Clip("Stand Up", 4, true, static time => .93f + .07f * MathF.Sin(time / 4 * MathF.Tau),
            [.. Whole(false), new ObjectTrack("Head") { Angles = [(0, default), (1, new(4, 26, 0)), (1.8f, new(4, 26, 12)), (3, new(2, -24, 0)), (4,
                default)] }]),
        Attack = Clip("Take Hold", .8f, false, static time => 1 - .5f * MathF.Sin(time / .8f * MathF.PI), [.. Whole(false)]),
        Greet = Clip("Take Note", 1.3f, false, static _ => 1,
            [.. Whole(false), new ObjectTrack("Head") { Angles = [(0, default), (.2f, new(-8, 0, 22)), (1, new(-8, 0, 22)), (1.3f, default)] }]),
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.02f, .025f, .05f, .6f);
        Clay worsted = new(new(.15f, .15f, .095f)) { Stuff = Stuff.Cloth, Blend = .012f, Spots = new(.07f, .06f, .04f, .75f), SpotSize = .16f, Glow = .16f };
        Clay chalk = worsted with { Color = new(.6f, .56f, .46f), Spots = new(.3f, .27f, .2f, .6f), SpotSize = .09f, Blend = .003f, Glow = .36f };
        Clay linen = worsted with { Color = new(.62f, .57f, .46f), Blend = .004f, Glow = .2f, Spots = new(.3f, .2f, .1f, .6f), SpotSize = .07f },
            silk = linen with { Color = new(.2f, .05f, .05f), Wet = .3f,
            Blend = .01f, Glow = 0 };
        Clay horn = new(new(.05f, .03f, .025f)) { Wet = 1, Blend = .002f };
        for (int i = 1; i <= Pieces; i++)
        {
            var piece = body.At($"Piece {i}");
            float ends = i == Pieces ? .6f : 1;
            // he has many waists
            piece.Add(worsted, Hold.Bends, Engine.Shape.Limb(default, new(0, 0, -Long / 2), Thick * .84f, Thick * 1.05f),
                Engine.Shape.Limb(new(0, 0, -Long / 2), new(0, 0, -Long), Thick * 1.05f, Thick * .84f * ends));
            // chalked out and tacked together, and never sewn
            for (int k = 0; k < 7; k++)
            {
                var (sin, cos) = MathF.SinCos((k + .5f) * MathF.Tau / 7);
                Vector3 Skin(float z, float wide) => new(sin * Thick * wide, cos * Thick * wide, z * Long);
                piece.Add(chalk, Hold.Bends, Strand([Skin(-.16f, .92f), Skin(-.34f, .985f), Skin(-.5f, 1.05f)], .0075f, .0075f));
                piece.Add(chalk, Hold.Bends, Strand([Skin(-.64f, 1), Skin(-.86f, .9f)], .0075f, .0075f));
            }

            if (i > 4) continue;

            // below, he is dressed for the shop
            piece.Paint(linen, Block(new(0, -Thick, -Long / 2), new(.19f - i * .035f, .14f, Long + .04f)));
            piece.Add(horn, Ball(new(0, -Thick * 1.04f, -Long / 2), new Vector3(.016f, .008f, .016f)));
        }
        var collar = body.At("Collar");
        collar.Add(linen, Cone(new(0, 0, -First - .03f), new(0, .01f, -.02f), Thick * .8f, .085f, .01f));
        // turned up, and it would do for two
        collar.Add(worsted with { Blend = .008f }, Cone(new(0, -.01f, -.12f), new(0, -.005f, -.045f), .115f, .135f, .012f),
            Ring(new(0, -.005f, -.05f), .128f, .016f).Turned(pitch: 90));
        collar.Add(silk, Ball(new(0, -.112f, -.12f), new Vector3(.022f, .02f, .02f)));
        collar.BothSides(side => side.Add(silk, Cone(new(0, -.112f, -.12f), new(-.085f, -.112f, -.12f), .012f, .035f, .008f)));
        Clay skin = new(new(.64f, .6f, .5f)) { Blend = .012f, Wet = .15f, Spots = new(.38f, .34f, .27f, .6f), SpotSize = .03f, Glow = .09f };
        Clay nail = skin with { Color = new(.5f, .44f, .3f), Wet = 1, Blend = .002f };
        body.BothSides(side =>
        {
            Sleeve(side, worsted, linen, "Arm", "Forearm", "Hand");
            Sleeve(side, worsted, linen, "Thigh", "Shank", "Hind Hand");
            side.Finely().Planted(skin, nail, "Left Hand", "Left Fingers", 1.15f);
            side.Finely().Planted(skin, nail, "Left Hind Hand", "Left Hind Fingers", 1.15f);
            Tape(side.At("Left Tape").Finely());
            Blade(side.At("Left Blade"), horn);
        });
        foreach (string pin in pins)
        {
            var place = body.At(pin);
            place.Add(new(new(.8f, .82f, .86f)) { Wet = 1, Blend = .001f, Glow = .2f }, Engine.Shape.Limb(new(0, -.03f, 0), new(0, .15f, 0), .007f, .007f));
            place.Add(new(new(.97f, .97f, .92f)) { Wet = 1, Blend = .002f, Glow = .85f }, Ball(new(0, .165f, 0), .034f));
        }
        Somebody(body.At("Head").From(new(0, -.02f, .01f)).In(.3f).Finely());
    }

    static void Sleeve(Place side, Clay cloth, Clay cuff, string upper, string lower, string hand)
    {
        Place arm = side.At($"Left {upper}"), forearm = side.At($"Left {lower}");
        Vector3 elbow = arm.Joint($"Left {lower}"), wrist = forearm.Joint($"Left {hand}");
        arm.Add(cloth, Engine.Shape.Limb(default, elbow, .055f, .047f));
        forearm.Add(cloth, Engine.Shape.Limb(default, wrist * .72f, .047f, .042f));
        forearm.Add(cuff, Cone(wrist * .7f, wrist * .93f, .04f, .043f, .006f));
    }

    /// <summary>Sixty inches, and none of them is the same.</summary>
    static void Tape(Place end)
    {
        Clay oilcloth = new(new(.46f, .44f, .34f)) { Wet = .1f, Blend = .002f, Glow = .2f, Spots = new(.36f, .32f, .22f, .4f), SpotSize = .4f },
            ink = new(new(.05f, .03f, .02f)) { Blend = .001f };
        end.Add(oilcloth, Block(new(0, 0, -.3f), new(.012f, .05f, .62f), .004f));
        for (int i = 0; i < 12; i++) end.Paint(ink, Block(new(0, i % 4 == 0 ? 0 : -.018f, -.025f - i * .05f), new(.05f, i % 4 == 0 ? .06f : .026f, .011f)));
    }

    /// <summary>It has cut more than cloth.</summary>
    static void Blade(Place blade, Clay horn)
    {
        Clay steel = new(new(.13f, .125f, .12f)) { Wet = .5f, Blend = .002f, Spots = new(.16f, .06f, .03f, .8f), SpotSize = .03f };
        int inwards = blade.IsRight ? -1 : 1;
        blade.Add(steel, Cone(default, new(.004f, .33f, 0), .03f, .004f, .002f).Wide(1, .3f));
        // ground often, and never evenly
        blade.Add(steel with { Color = new(.5f, .5f, .48f), Wet = 1 }, Cone(new(inwards * .022f, .03f, 0), new(.006f, .328f, 0), .007f, .003f,
            .001f).Wide(1, .4f));
        for (int i = 1; i < 9; i++)
            blade.Carve(steel, Ball(new(inwards * (.03f - i * .0026f), .05f + i * .03f, 0), new Vector3(.006f, .007f, .02f)));
        blade.Add(horn, Ring(new(.035f, -.08f, 0), .028f, .009f).Turned(pitch: 90), Engine.Shape.Limb(default, new(.014f, -.05f, 0), .009f, .009f));
    }

    /// <summary>A pincushion that has burst where he speaks. Two of the pearls on it are wet.</summary>
    static void Somebody(Place head)
    {
        Clay velvet = new(new(.19f, .27f, .28f))
        {
            Stuff = Stuff.Cloth, Blend = .05f, Glow = .07f, Spots = new(.3f, .24f, .17f, .6f), SpotSize = .12f, Relief = .012f, Grain = new(.04f)
        };
        Clay twine = new(new(.5f, .42f, .26f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .1f },
            steel = new(new(.8f, .82f, .85f)) { Wet = 1, Blend = .001f, Glow = .1f };
        // eight cheeks, as twine has cut into it
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 8);
            head.Add(velvet with { Blend = i == 0 ? .05f : .03f }, Ball(new(sin * .25f, .45f, cos * .25f), new Vector3(.33f, .44f, .33f)));
        }
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            // not over his mouth
            head.Add(twine, Strand([.. Enumerable.Range(0, i == 0 ? 4 : 8).Select(k => .95f - k * .13f)
                .Select(y => head.Touch(new(sin * .02f, y, cos * .02f), new(sin, 0, cos)))], .013f, .013f));
        }
        head.Add(twine, Ball(new(0, .9f, 0), new Vector3(.07f, .04f, .07f)));
        head.BothSides(side =>
        {
            var at = side.Front(-.19f, .52f);
            side.Carve(velvet with { Color = new(.012f, .004f, .004f), Spots = default, Blend = .05f },
                Ball(at, new Vector3(.15f, .12f, .17f)).Turned(roll: -16));
            // no larger than the others
            side.Add(new(new(.9f, .86f, .74f)) { Wet = 1, Glow = .7f, Blend = .002f }, Ball(at - new Vector3(-.01f, 0, .13f), .036f));
        });
        // sawdust runs out of it
        Vector3[] torn = [.. Enumerable.Range(0, 9).Select(i => head.Front((i - 4) * .07f, .2f + .02f * (i % 2) + .004f * (i - 4) * (i - 4)))];
        head.Carve(new(new(.03f, .012f, .008f)) { Blend = .015f }, Strand(torn, .085f, .07f));
        head.Paint(new(new(.5f, .38f, .2f, .85f)) { Blend = .05f, Relief = .02f, Grain = new(.02f) },
            Ball(torn[4] - new Vector3(0, .16f, 0), new Vector3(.17f, .1f, .12f)));
        Color[] heads = [new(.85f, .83f, .74f), new(.03f, .03f, .035f), new(.85f, .83f, .74f), new(.16f, .2f, .24f)];
        void Pin(Vector3 from, Vector3 to, int which)
        {
            head.Add(steel, Engine.Shape.Limb(from, to, .009f, .009f));
            head.Add(new(heads[which % 4]) { Wet = 1, Blend = .001f, Glow = .14f }, Ball(to, .026f));
        }
        for (int i = 0; i < 9; i++)
        {
            // the lips that hold them
            Vector3 from = torn[i] - new Vector3(0, .05f * (i % 2 * 2 - 1), .05f);
            Pin(from, from + new Vector3((i - 4) * .035f, .04f * (i % 2 * 2 - 1) - .02f, .24f), i);
        }
        for (int i = 0; i < 15; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float far = .16f + .016f * i;
            Vector3 at = head.Touch(new(sin * far, 0, cos * far), Vector3.UnitY);
            Pin(at - new Vector3(0, .05f, 0), at + new Vector3(sin * far * .5f, .15f + .05f * (i % 3), cos * far * .5f), i);
        }
    }

    public static readonly Creature Creature = new("Inchmeal")
    {
        Description = "Each time he sees you he takes a measure. With five he finds you wherever you hide.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.2f,
        Face = new(Bone.Head, new(0, .1f, .1f), .32f),
        Walk = Prowls.Glide with { Speed = 1.4f }, Chase = Prowls.Glide with { Name = "Loop", Speed = 4.9f },
        Kills =
        [
            new(Catch.FromBehind, turns)
            {
                Shows = new(Bone.Head, new(0, .1f, .04f), .34f) { Turn = new(0, 74, 0) }, Begins = 2, Ends = .9f, Light = new(1, .9f, .75f),
                LitFrom = new(-.9f, .1f, .5f), Air = (new(.02f, .016f, .01f), .8f)
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, cuts)
            {
                Shows = new(Bone.Head, new(0, .1f, .1f), .3f), View = 84, Ends = 1, LitFrom = new(.4f, -.1f, 0), Flares = true,
                Air = (new(.004f, .006f, .01f), .7f)
            },
            new(Catch.Anywhere, fits)
            {
                Shows = new(Bone.Head, new(0, .08f, .1f), .42f), Begins = 2.4f, Ends = .78f, LitFrom = new(-.5f, .2f, .2f)
            },
        ],
        Rhythm = new() { Cocks = .7f, Comes = [.8f, 1.25f], Takes = .1f },
        Voice = new()
        {
            Pitch = 290, Length = .68f, Rough = .1f, Breath = .3f, Open = 0, Front = .9f, Says = "Hmmm? Hm, hm!", Hums = "A e A e A e G - -3", Beat = .15f,
            Pants = .6f, Giggles = 2, Stays = Nearby.Pins, Cry = Screams.Pinned
        },
        Tread = Treads.Tape,
        Temper = new() { Sight = 28, View = 150, Hearing = 7, Patience = 4, Gathers = .5f, Rage = .07f, Vague = 36, Clears = 4, Overlooks = 35 },
    };
}
