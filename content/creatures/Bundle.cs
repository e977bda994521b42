using static Engine.Shape;

namespace HollowHunt;

/// <summary>Nine who ran a race in one sack, and never found the way out. It rolls on their legs, and what they know is what they hear.</summary>
public static class Bundle
{
    static readonly Cartwheels form = new(9, .93f, .24f, .345f, .066f);
    static readonly float middle = form.Hip + 2 * form.Half + form.Sole;

    /// <summary>Metres from chin to crown of the two in the middle.</summary>
    const float Large = .62f;

    static readonly Skeleton bones = new("The Bundle",
    [
        new("Frame", null, new(0, middle, 0), new(0, middle + .1f, 0)), new("Hub", "Frame", new(0, middle, .01f), new(0, middle + .1f, .01f)),
        new("Head", "Frame", new(0, middle - Large * .42f, .23f), new(0, middle + Large * .58f, .23f)),
        new("Jaw", "Head", new(0, middle - Large * .24f, .3f), new(0, middle - Large * .38f, .5f)),
        new("Neck", "Frame", new(0, middle - Large * .42f, -.23f), new(0, middle + Large * .58f, -.23f)),
        .. Enumerable.Range(0, form.Legs).SelectMany(Leg),
    ]);

    static IEnumerable<SkeletonBone> Leg(int i)
    {
        var (sin, cos) = MathF.SinCos(i * form.Apart * Maths.Radians);
        Vector3 At(float far) => new(sin * far, middle - cos * far, Side(i) * (.05f + Straddles * (far - form.Hip)));
        yield return new($"Thigh {i}", "Hub", At(form.Hip));
        yield return new($"Shin {i}", $"Thigh {i}", At(form.Hip + form.Half));
        yield return new($"Foot {i}", $"Shin {i}", At(form.Hip + form.Half * 2), At(form.Hip + form.Half * 2 + form.Sole));
    }

    /// <summary>Metres by which a leg stands out aside for each of its length, so that from ahead it isn't as thin as a coin.</summary>
    const float Straddles = .24f;

    /// <summary>A left one and a right one by turns.</summary>
    static int Side(int leg) => leg % 2 * 2 - 1;

    static ObjectTrack Stays(float seconds) => new("Frame") { Position = [(0, new(0, form.Low, 0)), (seconds, new(0, form.Low, 0))] };

    static ObjectClip Listens(string name, float seconds, float rolls, float shouts, params (float, Vector3)[] head) => new(name, seconds)
    {
        Loops = rolls == 0,
        Tracks =
        [
            Stays(seconds), .. form.Tracks(seconds, time => rolls * MathF.Sin(time / seconds * MathF.Tau)), new("Head") { Angles = head },
            new("Jaw") { Angles = [(0, default), (seconds * .3f, new(shouts, 0, 0)), (seconds * .7f, new(shouts, 0, 0)), (seconds, default)] },
            new("Neck") { Angles = [(0, new(0, 0, 14)), (seconds * .4f, new(0, 0, -16)), (seconds, new(0, 0, 14))] },
        ],
    };

    static readonly Beast beast = new("The Bundle")
    {
        Skeleton = bones, Weight = 160, Form = form, Legs = static () => new() { Legs = [] },
        // an ear to either side
        Stand = Listens("Listen", 3.2f, 0, 6, (0, new(0, 0, 16)), (1.2f, new(0, 30, 22)), (1.7f, new(0, -30, -20)), (2.8f, new(0, -24, -24)),
            (3.2f, new(0, 0, 16))).On(bones),
        Greet = Listens("Hush", 1.8f, .4f, 34, (0, default), (.3f, new(-12, 0, 24)), (1.3f, new(-12, 0, -24)), (1.8f, default)).On(bones),
        Attack = Listens("Kick", .8f, .9f, 40, (0, default), (.3f, new(24, 0, 0)), (.8f, default)).On(bones),
        Shape = Sack,
    };

    static void Sack(Sculpture body)
    {
        Clay canvas = new(new(.4f, .36f, .29f)) { Stuff = Stuff.Cloth, Blend = .03f, Relief = .006f, Grain = new(.02f, .02f, .1f), Folds = .7f, Glow = .07f,
            Spots = new(.16f, .13f, .1f, .7f), SpotSize = .14f };
        Clay hemp = new(new(.56f, .47f, .33f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .1f, Spots = new(.2f, .15f, .1f, .6f), SpotSize = .06f };
        // all that has a colour
        Clay silk = new(new(.42f, .012f, .015f)) { Stuff = Stuff.Cloth, Blend = .01f, Glow = .14f };
        var hub = body.At("Hub").From(new(0, 0, -.01f));
        hub.Add(canvas, Ball(default, new Vector3(.33f, .33f, .19f)));
        for (int i = 0; i < form.Legs; i++) Leg(body, canvas, hemp, i);
        foreach (int side in (int[])[-1, 1])
        {
            // where it was drawn together behind them, and then wound round and round
            hub.Add(canvas with { Relief = 0 }, Cone(new(0, 0, side * .13f), new(0, 0, side * .2f), .2f, .25f, .01f));
            for (int coil = 0; coil < 3; coil++)
                hub.Add(hemp with { Blend = .006f }, Ring(new(0, 0, side * (.125f + coil * .027f)), .26f - coil * .01f, .0175f).Turned(pitch: 90));
        }
        foreach (int leg in (int[])[1, 4, 6]) Other(hub, canvas with { Color = new(.5f, .45f, .36f), Blend = .06f }, hemp with { Blend = .01f }, leg);
        Face(body.At("Head").In(Large), silk, new(.62f, .57f, .48f), true);
        Face(body.At("Neck").Turned(yaw: 180).Finely().In(Large), silk, new(.54f, .5f, .43f), false);
    }

    /// <summary>What was white once: his thigh, his shin and his foot. Some have lost their stockings.</summary>
    static readonly (float Thigh, float Shin, float Foot)[] dressed =
        [(.9f, .9f, .9f), (1.1f, 1.1f, 0), (.8f, .8f, .7f), (1, 0, 0), (.9f, 1, 1), (.75f, .8f, .8f), (1.1f, 1, 0), (.85f, .85f, .8f), (1, .9f, .9f)];

    static void Leg(Sculpture body, Clay canvas, Clay hemp, int i)
    {
        Place Along(string part) => body.At($"{part} {i}").Turned(roll: i * form.Apart);
        static Clay Wears(float pale) => pale > 0
            ? new(new Color(.46f, .435f, .38f) * pale) { Stuff = Stuff.Cloth, Blend = .012f, Glow = .16f, Relief = .004f, Grain = new(.03f, .012f, .03f),
                Spots = new(.3f, .26f, .21f, .55f), SpotSize = .17f }
            : new(new(.6f, .5f, .43f)) { Blend = .012f, Glow = .08f, Spots = new(.2f, .14f, .11f, .7f), SpotSize = .06f };
        var (thigh, shin, foot) = dressed[i];
        Vector3 end = new(0, -form.Half, Side(i) * Straddles * form.Half);
        Along("Thigh").Add(canvas, Ball(new(0, -.01f, 0), new Vector3(.085f, .05f, .085f)));
        Along("Thigh").Add(Wears(thigh), Hold.Bends, Limb(default, end * .35f, .072f, .07f), Limb(end * .35f, end, .07f, .05f));
        Along("Shin").Add(Wears(shin), Hold.Bends, Limb(default, end * .3f, .048f, .056f).Moved(new(-.006f, 0, 0)), Limb(end * .3f, end, .056f, .033f));
        // each was tied to his neighbour, above the ankle
        for (int turn = 0; turn < 2 + i % 2; turn++) Along("Shin").Add(hemp, Ring(end * (.78f + turn * .06f), .047f - turn * .002f,
            .0105f).Turned(roll: 6 - 9 * turn));
        if (i % 3 == 0)
            Along("Shin").Add(hemp, Strand([end * .8f + new Vector3(.045f, 0, 0), end * .74f + new Vector3(.13f, -.02f, .01f),
                end * .9f + new Vector3(.17f, -.09f, 0)], .0105f, .007f));
        // a stocking that has slipped
        if (i % 2 == 0) Along("Shin").Add(Wears(shin), Ring(end * .16f, .057f, .014f), Ring(end * .23f, .058f, .012f));
        var sole = Along("Foot").Turned(yaw: Side(i) < 0 ? 0 : 180);
        sole.Add(Wears(foot), Limb(new(-.03f, -.022f, 0), new(.05f, -.026f, 0), .037f, .034f), Limb(new(.05f, -.026f, 0), new(.135f, -.032f, 0), .035f, .029f)
            .Wide(1, 1.25f));
        sole.Paint(new(new(.07f, .055f, .045f, .9f)) { Blend = .02f }, Block(new(.05f, -.075f, 0), new(.36f, .05f, .2f)));
        if (foot == 0)
            for (int toe = 0; toe < 5; toe++)
                sole.Add(Wears(foot) with { Blend = .008f }, Ball(new(.172f - .008f * toe, -.045f, (toe - 2) * .017f * (i % 2 * 2 - 1)),
                    new Vector3(.019f, .014f, .0125f)));
    }

    /// <summary>Three of the rest have got their heads as far as the canvas, and draw it in with each breath.</summary>
    static void Other(Place hub, Clay canvas, Clay hemp, int leg)
    {
        int side = -Side(leg);
        var (sin, cos) = MathF.SinCos((leg + .5f) * form.Apart * Maths.Radians);
        // his crown points away from the middle
        var head = hub.From(new(sin * .34f, -cos * .34f, side * .1f)).Turned(yaw: side > 0 ? 0 : 180,
            roll: side > 0 ? 180 + (leg + .5f) * form.Apart : 180 - (leg + .5f) * form.Apart).In(.25f);
        head.Add(canvas, Limb(new(0, -.3f, -.1f), new(0, .2f, 0), .3f, .27f), Ball(new(0, .6f, -.03f), new Vector3(.36f, .4f, .42f)),
            Ball(new(0, .26f, .1f), new Vector3(.27f, .32f, .28f)));
        var dent = canvas with { Color = canvas.Color * .35f, Blend = .09f };
        head.BothSides(part => part.Carve(dent, Ball(new(-.15f, .5f, .44f), new Vector3(.1f, .07f, .1f))));
        head.Add(canvas with { Blend = .05f }, Limb(new(0, .48f, .36f), new(0, .32f, .42f), .03f, .05f));
        head.Carve(dent with { Color = canvas.Color * .12f }, Ball(new(0, .1f, .4f), new Vector3(.12f, .1f, .13f)));
        // the end of it is tied like that of any sack
        head.Add(canvas, Cone(new(0, .94f, -.03f), new(0, 1.2f, -.05f), .07f, .2f, .03f));
        head.Add(hemp, Ring(new(0, 1, -.03f), .1f, .035f), Ring(new(0, 1.05f, -.03f), .105f, .03f), Ring(new(0, -.06f, -.04f), .29f, .04f));
    }

    /// <summary>Blind man's buff, and nobody has said that it is over.</summary>
    static void Face(Place head, Clay silk, Color color, bool shouts)
    {
        Clay skin = new(color) { Blend = .06f, Wet = .1f, Glow = .1f, Spots = new(color.R * .45f, color.G * .4f, color.B * .34f, .75f), SpotSize = .1f,
            Relief = .012f, Grain = new(.3f, .035f, .3f), Folds = .5f };
        head.Skull(skin, shouts ? .4f : .2f);
        // somebody broke it off long ago
        head.BothSides(side => side.Finely().Carve(new(new(.05f, .012f, .012f)) { Wet = .5f, Blend = .02f },
            Ball(side.Front(-.034f, .23f), new Vector3(.02f, .052f, .06f)).Turned(roll: -20)));
        if (shouts) head.Mouth(skin with { Color = new(.3f, .1f, .1f) }, .15f, .03f, -.02f, .08f, .16f, new(new(.6f, .53f, .38f)) { Wet = .4f });
        else head.Carve(new(new(.06f, .01f, .012f)) { Wet = .8f, Blend = .03f }, Ball(new(0, .05f, .42f), new Vector3(.07f, .085f, .12f)));
        head.BothSides(side =>
        {
            // as large as one's hands behind them would make them
            Clay ear = skin with { Color = new(color.R, color.G * .82f, color.B * .78f), Blend = .03f };
            side.Add(ear, Ball(new(-.5f, .4f, -.04f), new Vector3(.19f, .28f, .05f)).Turned(yaw: -14, roll: 12));
            side.Add(ear with { Blend = .015f }, Ring(new(-.51f, .41f, .0f), .2f, .035f).Wide(.8f, 1.25f).Turned(pitch: 90, roll: 0));
            side.Carve(ear with { Color = ear.Color * .3f, Blend = .04f }, Ball(new(-.46f, .36f, .03f), new Vector3(.075f, .12f, .06f)));
        });
        var band = silk with { Relief = .008f, Grain = new(.3f, .05f, .3f) };
        if (!shouts)
        {
            // this one cheats
            Peeps(head, skin);
            head = head.Turned(roll: -27);
        }
        head.Add(band, Tube(new(0, .31f, 0), new(0, .56f, -.01f), .405f, .42f, .06f).Wide(1, 1.22f));
        // it is tied above one ear
        head.Add(band, Ball(new(.42f, .52f, .2f), .06f), Limb(new(.42f, .52f, .2f), new(.6f, .2f, .2f), .035f, .06f).Wide(1, .5f),
            Limb(new(.42f, .52f, .2f), new(.5f, .1f, .24f), .035f, .055f).Wide(1, .5f));
    }

    /// <summary>It has slipped, and what is under it has been wide open for all that time.</summary>
    static void Peeps(Place head, Clay skin)
    {
        var at = head.Front(-.16f, .43f);
        head.Add(skin with { Blend = .05f }, Ball(at - new Vector3(0, 0, .08f), .17f));
        head.Carve(new(new(.3f, .07f, .05f)) { Blend = .02f }, Ball(at + new Vector3(0, 0, .09f), new Vector3(.14f, .13f, .12f)));
        head.Add(new(new(.88f, .82f, .66f)) { Wet = 1, Glow = .34f, Blend = .004f, Spots = new(.65f, .2f, .13f, .5f), SpotSize = .04f },
            Ball(at - new Vector3(0, 0, .06f), .14f));
        head.Paint(new(new(.008f, .007f, .008f)) { Wet = 1, Blend = .004f }, Ball(at + new Vector3(.02f, .01f, .08f), .028f));
    }

    /// <summary>Its legs stand out like the petals of a flower, or close over somebody.</summary>
    static Ending Spreads(string name, float turns, Func<float, float> closes, params (float, Vector3)[] head) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Frame") { Position = [(0, new(0, 1.25f, 0)), (Rhythm.Length, new(0, 1.25f, 0))] },
            .. form.Tracks(Rhythm.Length, time => turns * time, closes),
            new("Head") { Angles = head },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (Rhythm.Hush + .1f, new(36, 0, 0)), (1, new(10, 0, 0)), (1.3f, new(38, 0, 0)),
                (Rhythm.Length, new(20, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>The one behind has seen him all the time. Now he looks closer.</summary>
    static readonly Ending cheats = static _ => new ObjectClip("Cheat", Rhythm.Length)
    {
        Tracks =
        [
            new("Frame") { Position = [(0, new(0, 1.25f, 0)), (Rhythm.Length, new(0, 1.25f, 0))] },
            .. form.Tracks(Rhythm.Length, static time => .5f * Maths.SmoothStep((time - .9f) / .3f), null),
            new("Neck") { Angles = [(0, new(0, 0, 20)), (Rhythm.Hush, new(0, 0, 20)), (Rhythm.Hush + .08f, new(0, 0, -14)), (1.1f, new(0, 0, -12)),
                (1.2f, new(0, 0, 10)), (Rhythm.Length, new(0, 0, 12))] },
        ],
    }.On(bones);

    public static readonly Creature Creature = new("The Bundle")
    {
        Description = "They are all ears in there. Don't run near them.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.9f,
        Face = new(Bone.Head, new(0, .24f, .17f), .6f),
        Kills =
        [
            // into the midst of them
            new(Catch.FromBehind, Spreads("Close", .8f, static time => .5f + .22f * Maths.SmoothStep((time - Rhythm.Hush) / 1.1f), (0, default),
                (.5f, new(0, 0, -14)), (Rhythm.Length, new(0, 0, 16))))
            {
                Shows = new(Bone.Head, new(0, .24f, .17f), .6f), View = 95, Dark = .35f, LitFrom = new(-.6f, .2f, 0), LitTo = new(.6f, -.2f, 0),
                Then = new(.9f, new(Bone.Head, new(0, .07f, .24f), .31f)) { Takes = .2f }
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, cheats)
            {
                Shows = new(Bone.Neck, new(0, .25f, -.17f), .5f) { Turn = new(0, 180, 0) }, View = 76, Begins = 2.4f, Ends = .9f, Dark = .3f,
                LitFrom = new(.3f, .1f, .1f), LitTo = new(-.3f, -.25f, .1f),
                Then = new(.92f, new(Bone.Neck, new(.1f, .267f, -.24f), .18f) { Turn = new(0, 180, 0) }) { Takes = .2f }
            },
            new(Catch.Anywhere, Spreads("Whirl", 2.6f, null, (0, default), (Rhythm.Length, new(0, 0, -20))))
            {
                Shows = new(Bone.Head, new(0, .24f, .2f), 1.3f), Begins = 4, Dark = .5f,
                Then = new(.9f, new(Bone.Head, new(0, .22f, .17f), .74f)) { Unseen = true, Over = 160 }
            },
        ],
        // whoever is behind pushes
        Rhythm = new() { Cocks = .1f, Comes = [.24f, .38f, .95f], Takes = .18f },
        Voice = new()
        {
            Pitch = 130, Rough = .5f, Breath = .9f, Second = .76f, Length = .75f, Wrapped = 650,
            Hums = "A G A B - G F A A - B A G - F A - c B A F G -3", Beat = .15f, Runs = Chases.Crowded, Calls = "A G F E D C", Stays = Nearby.Murmurs,
            Cry = Screams.Untied
        },
        Tread = Treads.Odd,
        Walk = Prowls.Glide with { Speed = 1.05f }, Chase = Prowls.Glide with { Name = "Roll", Speed = 5.2f },
        Temper = new()
        {
            Sight = 20, Hearing = 16, Patience = 5, Gathers = 1, Vague = 12, Rage = .18f, Doubts = .9f,
            Notices = static him => him.Speed > 4.5f || him.Speed > .4f && him.Metres < 4,
        },
    };
}
