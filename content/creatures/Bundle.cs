using static Engine.Shape;

namespace HollowHunt;

/// <summary>Nine who ran a race in one sack, and never found the way out. It rolls on their legs, and what they know is what they hear.</summary>
public static class Bundle
{
    static readonly Cartwheels form = new(9, .93f, .24f, .345f, .066f);
    static readonly float middle = form.Hip + 2 * form.Half + form.Sole;

    static readonly Skeleton bones = new("The Bundle",
    [
        new("Frame", null, new(0, middle, 0), new(0, middle + .1f, 0)), new("Hub", "Frame", new(0, middle, .01f), new(0, middle + .1f, .01f)),
        new("Head", "Frame", new(0, middle - .145f, .2f), new(0, middle + .205f, .2f)),
        new("Jaw", "Head", new(0, middle - .08f, .24f), new(0, middle - .13f, .34f)),
        new("Neck", "Frame", new(0, middle - .145f, -.2f), new(0, middle + .205f, -.2f)),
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
        Clay canvas = new(new(.74f, .66f, .48f)) { Stuff = Stuff.Cloth, Blend = .03f, Relief = .006f, Grain = new(.02f, .02f, .1f), Folds = .7f, Glow = .12f,
            Spots = new(.42f, .34f, .2f, .5f), SpotSize = .16f };
        Clay rope = new(new(.62f, .05f, .05f)) { Stuff = Stuff.Cloth, Blend = .006f, Glow = .22f };
        var hub = body.At("Hub").From(new(0, 0, -.01f));
        hub.Add(canvas, Ball(default, new Vector3(.33f, .33f, .19f)));
        for (int i = 0; i < form.Legs; i++) Leg(body, canvas, i);
        foreach (int side in (int[])[-1, 1])
        {
            hub.Add(rope, Ring(new(0, 0, side * .15f), .235f, .019f).Turned(pitch: 90));
            // where it was drawn together behind them
            hub.Add(canvas with { Relief = 0 }, Cone(new(0, 0, side * .13f), new(0, 0, side * .2f), .2f, .25f, .01f));
        }
        Face(body.At("Head").In(.35f), rope, new(.86f, .66f, .54f), true);
        Face(body.At("Neck").Turned(yaw: 180).Finely().In(.35f), rope, new(.62f, .42f, .32f), false);
    }

    static readonly Color white = new(.86f, .84f, .78f), red = new(.66f, .06f, .06f), black = new(.035f, .035f, .045f), blue = new(.1f, .26f, .5f),
        yellow = new(.92f, .66f, .06f), pale = new(.84f, .64f, .53f), brown = new(.45f, .29f, .2f);

    /// <summary>Each came as he was: what he has on his thigh, his shin and his foot.</summary>
    static readonly (Color Thigh, Color Shin, Color Foot)[] dressed =
    [
        (black, black, black), (pale, white, red), (blue, blue, brown), (brown, yellow, yellow), (white, pale, pale), (pale, red, black), (red, red, white),
        (black, pale, blue), (brown, brown, brown),
    ];

    static void Leg(Sculpture body, Clay canvas, int i)
    {
        Place Along(string part) => body.At($"{part} {i}").Turned(roll: i * form.Apart);
        static Clay Wears(Color color) => new(color) { Blend = .012f, Wet = .25f, Glow = .07f, Spots = (color * .7f).WithAlpha(.4f), SpotSize = .05f };
        var (thigh, shin, foot) = dressed[i];
        Vector3 end = new(0, -form.Half, Side(i) * Straddles * form.Half);
        Along("Thigh").Add(canvas, Ball(new(0, -.01f, 0), new Vector3(.085f, .05f, .085f)));
        Along("Thigh").Add(Wears(thigh), Hold.Bends, Limb(default, end * .35f, .07f, .068f), Limb(end * .35f, end, .068f, .048f));
        Along("Shin").Add(Wears(shin), Hold.Bends, Limb(default, end * .3f, .048f, .054f).Moved(new(-.006f, 0, 0)), Limb(end * .3f, end, .054f, .033f));
        // stripes, cuffs and garters
        Clay band = Wears(shin == white ? red : white) with { Blend = .003f };
        if (i % 3 == 1) for (int stripe = 1; stripe < 6; stripe++) Along("Shin").Paint(band, Block(end * (stripe * .17f), new(.3f, .026f, .3f), .002f));
        else Along("Shin").Add(band, Ring(end * (i % 2 == 0 ? .16f : .84f), i % 2 == 0 ? .055f : .042f, .011f));
        var sole = Along("Foot");
        sole.Add(Wears(foot), Limb(new(-.03f, -.022f, 0), new(.05f, -.026f, 0), .037f, .034f), Limb(new(.05f, -.026f, 0), new(.135f, -.032f, 0), .035f, .029f)
            .Wide(1, 1.25f));
        if (foot == pale || foot == brown)
            for (int toe = 0; toe < 5; toe++)
                sole.Add(Wears(foot) with { Blend = .008f }, Ball(new(.172f - .008f * toe, -.045f, (toe - 2) * .017f * (i % 2 * 2 - 1)),
                    new Vector3(.019f, .014f, .0125f)));
        else sole.Add(new(black) { Blend = .005f }, Block(new(.05f, -.055f, 0), new(.236f, .022f, .084f), .01f));
    }

    /// <summary>Blind man's buff, and nobody has said that it is over.</summary>
    static void Face(Place head, Clay rope, Color color, bool shouts)
    {
        Clay skin = new(color) { Blend = .06f, Wet = .4f, Glow = .06f, Spots = new(color.R * .8f, color.G * .5f, color.B * .5f, .5f), SpotSize = .14f };
        head.Skull(skin, shouts ? 1.2f : .3f);
        head.Nose(skin, shouts ? 1 : 1.7f);
        if (shouts) head.Mouth(skin with { Color = new(.56f, .12f, .14f) }, .17f, .036f, .03f, .06f, .13f, new(new(.9f, .85f, .66f)) { Wet = .9f });
        else head.Carve(new(new(.06f, .01f, .012f)) { Wet = .8f, Blend = .03f }, Ball(new(0, .05f, .42f), new Vector3(.07f, .085f, .12f)));
        head.BothSides(side =>
        {
            // as large as one's hands behind them would make them
            Clay ear = skin with { Color = new(color.R, color.G * .66f, color.B * .62f), Blend = .03f };
            side.Add(ear, Ball(new(-.56f, .4f, -.02f), new Vector3(.25f, .34f, .06f)).Turned(yaw: -14, roll: 12));
            side.Add(ear with { Blend = .015f }, Ring(new(-.58f, .41f, .03f), .25f, .045f).Wide(.82f, 1.2f).Turned(pitch: 90, roll: 0));
            side.Carve(ear with { Color = ear.Color * .42f, Blend = .04f }, Ball(new(-.5f, .36f, .07f), new Vector3(.09f, .13f, .07f)));
        });
        var silk = rope with { Blend = .01f, Relief = .008f, Grain = new(.3f, .05f, .3f) };
        head.Add(silk, Tube(new(0, .31f, 0), new(0, .56f, -.01f), .405f, .42f, .06f).Wide(1, 1.22f));
        // it is tied above one ear
        head.Add(silk, Ball(new(.42f, .52f, .2f), .075f), Limb(new(.42f, .54f, .2f), new(.62f, .86f, .16f), .05f, .09f).Wide(1, .5f),
            Limb(new(.42f, .54f, .2f), new(.78f, .6f, .16f), .05f, .085f).Wide(1, .5f));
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

    public static readonly Creature Creature = new("The Bundle")
    {
        Description = "They are all ears in there. Don't run near them.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.9f,
        Face = new(Bone.Head, new(0, .12f, .1f), .36f),
        Kills =
        [
            // into the midst of them
            new(Catch.FromBehind, Spreads("Close", .8f, static time => .5f + .4f * Maths.SmoothStep((time - Rhythm.Hush) / 1.1f), (0, default),
                (.5f, new(0, 0, -14)), (Rhythm.Length, new(0, 0, 16))))
            {
                Shows = new(Bone.Head, new(0, .12f, .1f), .4f), View = 95, Dark = .35f, LitFrom = new(-.6f, .2f, 0)
            },
            // an ear, until he has heard enough
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Spreads("Hear Him", 0, null, (0, new(0, 84, 0)), (Rhythm.Hush, new(0, 70, 0)),
                (Rhythm.Hush + .08f, new(0, 0, -10)), (Rhythm.Length, new(0, 0, -14))))
            {
                Shows = new(Bone.Head, new(0, .08f, .1f), .2f), View = 80, Ends = .96f, Dark = .3f, LitFrom = new(.3f, .1f, .1f)
            },
            new(Catch.Anywhere, Spreads("Whirl", 2.6f, null, (0, default), (Rhythm.Length, new(0, 0, -20))))
            {
                Shows = new(Bone.Head, new(0, .12f, .1f), 1.3f), Begins = 4, Dark = .5f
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
