using static Engine.Shape;

namespace HollowHunt;

/// <summary>The house next door looks over its fence, wherever there is none. What carries it up there is a trellis, and it has a long way to go.</summary>
public static class Neighbour
{
    const float Hips = .52f;

    static readonly Stretches form = new(4, .5f, new(0, .3f, 0), "Top");

    /// <summary>All that crosses or touches is apart at rest, or it would be one.</summary>
    static readonly Skeleton bones = new("The Neighbour",
    [
        new("Hips", null, new(0, Hips, 0), new(0, Hips + .2f, 0)),
        new("Left Thigh", "Hips", new(-.1f, Hips - .02f, 0), IsLimb: true), new("Left Shin", "Left Thigh", new(-.11f, .29f, .04f)),
        new("Left Slipper", "Left Shin", new(-.11f, .075f, 0), new(-.125f, .02f, .12f)),
        .. Enumerable.Range(1, form.Joints).SelectMany(Crossed),
        new("Top", $"Neck {form.Joints}", new(0, 1.5f, -1.5f)), new("Gaze", "Top", new(0, 1.5f, -1.5f)),
        new("Head", "Gaze", new(0, 1.5f, -1.5f), new(0, 2.1f, -1.5f)), new("Jaw", "Head", new(0, 1.7f, -1.52f), new(0, 1.56f, -1.3f)),
        new("Fence", "Gaze", new(0, 1.5f, -3), new(0, 1.9f, -3)),
    ]);

    static IEnumerable<SkeletonBone> Crossed(int joint)
    {
        Vector3 at = new(0, 1.5f, .7f + joint * .3f);
        yield return new($"Neck {joint}", joint == 1 ? "Hips" : $"Neck {joint - 1}", at);
        for (int lath = 1; lath <= 4; lath++)
            yield return new($"Lath {joint}.{lath}", $"Neck {joint}", at + new Vector3((lath - 2.5f) * .2f, .4f, 0),
                at + new Vector3((lath - 2.5f) * .2f, .65f, 0));
    }

    /// <summary>Where the fence stands before him, from where its hinges are.</summary>
    static readonly Vector3 fence = new(0, -.13f, .3f);

    /// <summary>Metres of neck while he is at ease.</summary>
    const float Usual = .72f;

    /// <summary>How he looks at a moment.</summary>
    /// <param name="Up">Metres of neck beside the usual ones.</param>
    /// <param name="Turned">Degrees, and the fence with him.</param>
    /// <param name="Hides">How far he has ducked behind it, from 0 to 1.</param>
    /// <param name="Falls">Degrees by which the fence has fallen.</param>
    /// <param name="Opens">Degrees by which his jaw is down.</param>
    readonly record struct Look(float Up, Vector3 Turned, float Hides, float Falls, float Opens);

    static Clip Does(string name, float seconds, bool loops, Func<float, Look> looks)
    {
        const int keys = 24;
        (float Time, Look Look)[] all = [.. Enumerable.Range(0, keys + 1).Select(i => (seconds * i / keys, looks(seconds * i / keys)))];
        return new ObjectClip(name, seconds)
        {
            Loops = loops,
            Tracks =
            [
                .. form.Tracks([.. all.Select(static key => (key.Time, Usual + key.Look.Up))]),
                new("Gaze") { Position = [(0, default), (seconds, default)], Angles = Keys(static look => look.Turned) },
                new("Head") { Position = Keys(static look => new(0, -.18f * look.Hides, 0)) },
                new("Jaw") { Angles = Keys(static look => new(look.Opens, 0, 0)) },
                new("Fence") { Position = [(0, fence), (seconds, fence)], Angles = Keys(static look => new(look.Falls, 0, 0)) },
            ],
        }.On(bones);

        (float, Vector3)[] Keys(Func<Look, Vector3> value) => Array.ConvertAll(all, key => (key.Time, value(key.Look)));
    }

    /// <summary>From 0 to 1 around a moment, in so many seconds.</summary>
    static float Past(float time, float moment, float takes = .12f) => Maths.SmoothStep((time - moment) / takes + .5f);

    static readonly Beast beast = new("The Neighbour")
    {
        Skeleton = bones, Weight = 60, Form = form,
        // it falls on his own fence, and one sees it from afar
        Wears = ("Head", static () => new("Window light")
        {
            Position = new(0, .42f, .5f), Parts = [new Light { Color = new(1, .66f, .28f), Intensity = 1.7f, Range = 4 }]
        }),
        Legs = static () => new()
        {
            Legs = [new("Left Thigh", 0), new("Right Thigh", .5f)], Cycle = .62f, Stride = .86f, Ground = .52f, Lift = .1f, Roll = 34, Bounce = .03f,
                Lean = .4f
        },
        // to one side, to the other, and down for a moment, as if he had never looked
        Stand = Does("Look Over", 4, true, static time => new()
        {
            Turned = new(0, 26 * (Past(time, .9f) - 2 * Past(time, 1.8f) + Past(time, 2.7f)), 0), Hides = Past(time, 3.1f) - Past(time, 3.7f)
        }),
        // down on somebody from below the ceiling
        Greet = Does("Look Down", 1.6f, false, static time => new() { Turned = new(24 * (Past(time, .5f) - Past(time, 1.5f)), 0, 0) }),
        Attack = Does("Peck", .7f, false, static time => new() { Opens = 20 * (Past(time, .2f) - Past(time, .5f)) }),
        LooksIn = Does("Look In", 2.4f, true, static time => new()
        {
            Turned = new(0, 0, 16 * MathF.Sin(time / 2.4f * MathF.Tau)), Hides = Past(time, 1.9f) - Past(time, 2.2f)
        }),
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Corners = 48000;
        body.Hollows = new(.05f, .035f, .025f, .6f);
        // whitewashed once, and rained on ever since
        Clay paint = new(new(.43f, .43f, .38f)) { Stuff = Stuff.Wood, Blend = .002f, Glow = .06f, Spots = new(.16f, .14f, .11f, .7f), SpotSize = .13f };
        Clay rust = new(new(.3f, .11f, .04f)) { Wet = .3f, Blend = .004f };
        for (int joint = 1; joint <= form.Joints; joint++)
            for (int lath = 1; lath <= 4; lath++)
            {
                var wood = body.At($"Lath {joint}.{lath}");
                bool isDeep = lath > 2;
                Vector3 aside = isDeep ? new((lath - 3.5f) * .036f, 0, 0) : new(0, 0, (lath - 1.5f) * .036f);
                wood.Add(paint, Block(aside, isDeep ? new(.018f, .54f, .05f) : new(.05f, .54f, .018f), .004f));
                foreach (float end in (float[])[-.245f, .245f]) wood.Add(rust, Ball(aside + new Vector3(0, end, 0), .017f));
            }
        Below(body, paint, rust);
        // and has come off where one leans on it
        Fence(body.At("Fence"), paint with { Spots = new(.2f, .16f, .11f, .75f), SpotSize = .11f }, rust);
        Face(body.At("Head"), paint);
    }

    /// <summary>Two posts that have been pulled out of the ground, and a rail.</summary>
    static void Below(Sculpture body, Clay paint, Clay rust)
    {
        Clay post = paint with { Color = new(.25f, .23f, .19f), Glow = .03f, Relief = .004f, Grain = new(.02f, .16f, .02f), Folds = .7f };
        Clay earth = new(new(.055f, .04f, .028f)) { Blend = .02f, Relief = .014f, Grain = new(.03f), Spots = new(.12f, .1f, .06f, .7f), SpotSize = .04f };
        var hips = body.At("Hips");
        hips.Add(post, Block(new(0, .02f, 0), new(.34f, .1f, .1f), .006f), Block(new(0, .14f, 0), new(.11f, .3f, .09f), .006f));
        foreach (int way in (int[])[-1, 1]) hips.Add(rust, Ball(new(way * .1f, .02f, .05f), .016f));
        body.BothSides(side =>
        {
            Place thigh = side.At("Left Thigh"), shin = side.At("Left Shin"), foot = side.At("Left Slipper");
            thigh.Add(post, Cone(new(0, .03f, 0), thigh.Tip("Left Thigh") * 1.08f, .046f, .042f, .006f).Wide(1, .8f));
            thigh.Add(rust, Ball(thigh.Tip("Left Thigh") + new Vector3(-.035f, 0, 0), .02f));
            shin.Add(post with { Spots = new(.07f, .055f, .04f, .8f) }, Cone(new(0, .03f, 0), shin.Tip("Left Shin"), .044f, .034f, .006f).Wide(1, .8f));
            // what it stood in has come with it
            foot.Add(earth, Ball(new(0, -.015f, 0), new Vector3(.07f, .062f, .075f)), Ball(new(-.01f, -.035f, .075f), new Vector3(.06f, .042f, .075f)));
            foot.Carve(new(earth.Color.WithAlpha(0)) { Blend = .004f }, Block(new(0, -.125f, 0), new(1, .1f, 1)));
        });
    }

    /// <summary>Six pickets and a gap for his nose. His fingers have grown round them.</summary>
    static void Fence(Place fence, Clay paint, Clay rust)
    {
        fence.Add(paint, Block(new(0, .07f, -.018f), new(.78f, .05f, .02f), .004f), Block(new(0, .27f, -.018f), new(.78f, .05f, .02f), .004f));
        for (int i = 0; i < 6; i++)
        {
            float x = (i - 2.5f) * .135f, top = .37f - .02f * (i * 7 % 3), low = -.03f - .02f * (i * 5 % 3);
            fence.Add(paint, Block(new(x, (top + low) / 2, .004f), new(.092f, top - low, .02f), .004f),
                Block(new(x, top, .004f), new(.064f, .064f, .02f), .004f).Turned(roll: 45));
            foreach (float high in (float[])[.07f, .27f]) fence.Add(rust, Ball(new(x, high, .016f), .007f));
        }
        Clay skin = new(new(.47f, .45f, .38f)) { Blend = .006f, Wet = .3f, Spots = new(.3f, .17f, .12f, .6f), SpotSize = .015f, Glow = .05f };
        Clay nail = new(new(.16f, .11f, .06f)) { Wet = .5f, Blend = .002f };
        fence.BothSides(side =>
        {
            side.Add(skin, Ball(new(-.27f, .36f, -.07f), new Vector3(.06f, .035f, .04f)));
            // and the wrists come out of the wood
            side.Add(skin with { Blend = .02f }, Limb(new(-.27f, .34f, -.08f), new(-.26f, .12f, -.05f), .034f, .02f));
            for (int i = 0; i < 4; i++)
            {
                float x = -.33f + i * .038f, far = .2f - .025f * MathF.Abs(i - 1.4f);
                Vector3 knuckle = new(x, .405f, .012f), joint = new(x - .004f, (far + .37f) / 2, .046f), tip = new(x + .004f, far, .034f);
                side.Finely().Add(skin, Strand([new(x, .36f, -.06f), knuckle, joint, tip], .0155f, .0105f));
                side.Add(skin, Ball(knuckle, .0178f), Ball(joint, .0158f));
                side.Add(nail, Ball(tip + new Vector3(0, -.002f, .009f), new Vector3(.0085f, .015f, .005f)));
            }
        });
    }

    /// <summary>A gable, two windows and a chimney. Behind the fence the house goes on, and opens.</summary>
    static void Face(Place head, Clay paint)
    {
        Clay board = paint with { Color = new(.42f, .42f, .37f), Spots = new(.14f, .11f, .08f, .8f), SpotSize = .07f, Glow = .05f };
        Clay slate = new(new(.085f, .09f, .1f)) { Stuff = Stuff.Wood, Blend = .002f, Wet = .3f, Spots = new(.1f, .12f, .07f, .7f), SpotSize = .04f };
        Clay dark = new(new(.05f, .01f, .012f)) { Blend = .012f, Wet = .6f };
        const float wide = .4f, deep = .3f, eaves = .46f, ridge = .61f;
        for (int i = 0; i < 9; i++)
        {
            float low = i * .055f - .02f;
            // each lies over the one below
            (i < 2 ? head.On("Jaw") : head).Add(board, Block(new(0, low + .03f, 0), new(wide - .012f, .06f, deep - .012f), .004f),
                Block(new(0, low + .012f, 0), new(wide, .024f, deep), .004f));
        }
        // the gable
        for (int i = 0; i < 4; i++)
            head.Add(board, Block(new(0, eaves + .018f + i * .035f, 0), new(wide * (.92f - i * .24f), .04f, deep - .008f), .004f));
        foreach (int way in (int[])[-1, 1])
            for (int i = 0; i < 5; i++)
            {
                float down = .02f + i * .053f;
                var middle = new Vector3(way * down * .8f, ridge - down * .62f + .012f, 0);
                head.Add(slate, Block(middle, new(.062f, .014f, deep + .07f), .003f).Turned(roll: way * -32));
            }
        head.Add(slate with { Color = new(.2f, .1f, .07f), Wet = 0 }, Block(new(.11f, .585f, -.06f), new(.055f, .13f, .055f), .004f));
        head.Carve(dark with { Blend = .002f }, Block(new(.11f, .65f, -.06f), new(.03f, .05f, .03f), .002f));

        head.Carve(dark, Ball(new(0, .155f, .17f), new Vector3(.175f, .08f, .14f)));
        // what is left of another fence
        Clay tooth = paint with { Color = new(.42f, .39f, .29f), Spots = new(.12f, .08f, .04f, .85f), SpotSize = .035f, Glow = .05f };
        for (int i = 0; i < 8; i++)
        {
            float x = (i - 3.5f) * .041f, back = .142f - x * x * 1.2f, long1 = .052f + .022f * MathF.Sin(i * 2.3f + 1);
            head.Add(tooth, Limb(new(x, .235f, back - .01f), new(x + .004f * MathF.Sin(i * 5), .225f - long1, back), .0165f, .009f).Wide(1, .6f));
            if (i is not 2 and not 5)
                head.On("Jaw").Add(tooth, Limb(new(x * .95f, .06f, back - .012f), new(x * .97f, .075f + long1 * .7f, back - .01f), .016f, .009f).Wide(1,
                    .6f));
        }
        // flat and broad, from being pressed against panes
        Clay nose = new(new(.46f, .43f, .37f)) { Blend = .012f, Wet = .3f, Spots = new(.32f, .18f, .14f, .7f), SpotSize = .015f, Glow = .05f };
        head.Add(nose, Limb(new(0, .42f, .145f), new(0, .325f, .175f), .012f, .032f), Ball(new(0, .31f, .17f), new Vector3(.052f, .024f, .036f)));
        head.BothSides(side => side.Carve(dark, Ball(new(-.023f, .3f, .203f), new Vector3(.012f, .009f, .012f))));
        head.BothSides(side => Window(side.From(new(-.112f, .385f, .155f))));
        // and a back door that has been nailed up
        head.Add(slate with { Color = new(.1f, .035f, .03f) }, Block(new(0, .17f, -.15f), new(.13f, .27f, .016f), .003f));
        foreach (int way in (int[])[-1, 1]) head.Add(board, Block(new(0, .17f, -.163f), new(.2f, .034f, .014f), .003f).Turned(roll: way * 28));
    }

    /// <summary>Somebody is in, and has a light on.</summary>
    static void Window(Place pane)
    {
        Clay frame = new(new(.1f, .06f, .035f)) { Stuff = Stuff.Wood, Blend = .002f, Wet = .4f };
        const float half = .086f;
        pane.Add(new(new(1, .76f, .38f)) { Blend = .001f, Glow = 1 }, Block(default, new(half * 2, half * 2, .014f), .002f));
        foreach (int edge in (int[])[-1, 0, 1])
        {
            float thick = edge == 0 ? .007f : .014f;
            pane.Finely().Add(frame, Block(new(edge * half, 0, .006f), new(thick, half * 2 + .014f, .02f), .002f),
                Block(new(0, edge * half, .006f), new(half * 2 + .014f, thick, .02f), .002f));
        }
        if (pane.IsRight) return;

        // he stands close behind it, with a hand on the glass
        Clay shade = new(new(.025f, .012f, .008f)) { Blend = .004f };
        var inside = pane.Finely();
        inside.Add(shade, Ball(new(-.036f, .0f, .007f), new Vector3(.0165f, .0215f, .004f)),
            Limb(new(-.036f, -.02f, .007f), new(-.036f, -.035f, .007f), .007f, .01f).Wide(1, .5f), Ball(new(-.036f, -.064f, .006f), new Vector3(.033f,
                .032f, .004f)));
        foreach (int way in (int[])[-1, 1])
            inside.Add(new(new(1, .9f, .7f)) { Glow = 1, Blend = .0005f }, Ball(new(-.036f + way * .0068f, .004f, .0105f), new Vector3(.0036f, .0028f,
                .002f)));
        inside.Add(shade, Ball(new(.032f, .022f, .007f), new Vector3(.0095f, .011f, .003f)),
            Limb(new(.032f, .014f, .007f), new(.02f, -.08f, .006f), .0055f, .008f).Wide(1, .5f));
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 24 - 58) * Maths.Radians);
            inside.Add(shade, Limb(new(.032f, .024f, .007f), new(.032f + sin * (i == 0 ? .02f : .027f), .024f + cos * (i == 0 ? .02f : .027f), .0075f),
                .0034f, .0026f));
        }
    }

    /// <param name="falls">Degrees by which the fence does.</param>
    static Ending Falls(string name, float falls, Vector3 turned, float hides = 0) => _ => Does(name, Rhythm.Length, false,
        time => new()
    {
        Up = .2f * Past(time, Rhythm.Hush), Hides = hides, Turned = turned * Past(time, .86f, .1f),
        Falls = falls * Past(time, Rhythm.Hush + .05f, .16f) - falls * .09f * (Past(time, Rhythm.Hush + .16f, .1f) - Past(time, Rhythm.Hush + .3f, .1f)),
        Opens = falls * (.23f * Past(time, Rhythm.Hush + .15f) - .16f * Past(time, 1.1f) + .21f * Past(time, 1.4f)),
    });

    /// <summary>His neck goes up and over somebody, and down again before his eyes. There he hangs, and looks in at the top.</summary>
    static readonly Ending dropsIn = static _ => Does("Drop In", Rhythm.Length, false, static time => new()
    {
        Up = .2f - .8f * (1 - Past(time, Rhythm.Hush, .1f)),
        Turned = new(0, 0, Past(time, Rhythm.Hush) * 15 * MathF.Exp(-time) * MathF.Cos(time * 7)), Hides = .25f * (1 - Past(time, 1.1f))
    });

    public static readonly Creature Creature = new("The Neighbour")
    {
        Title = "Next Door",
        Description = "Only wants to see whether you are in. Don't hide. Stand still, and look at him.",
        Beast = beast, Portrait = 1.5f,
        Proportions = new() { Size = .95f },
        // his windows
        Face = new(Bone.Head, new(0, .31f, .18f), .52f),
        Walk = Prowls.Glide with { Speed = .9f }, Prowl = Prowls.Glide with { Name = "Toddle", Speed = 2 },
        Chase = Prowls.Glide with { Name = "Trot", Speed = 4.9f },
        Feels = Hinges.Knock,
        Kills =
        [
            // somebody is at home in there, and has seen him too
            new(Catch.Hidden | Catch.AtWall, Falls("Look In", 0, new(0, 0, 12)))
            {
                Jolt = new() { From = 1.3f, Cocks = -20 },
                Shows = new(Bone.Head, new(0, .38f, .17f), .3f), Begins = 2.4f, Ends = .9f, Dark = .3f,
                Then = new(.86f, new(Bone.Head, new(0, .37f, .17f), .25f)) { Takes = .14f }
            },
            // and now he is on this side
            new(Catch.FromBehind, dropsIn)
            {
                Jolt = new() { From = 1.6f },
                Shows = new(Bone.Head, new(0, .38f, .17f), .37f), Over = 180, Begins = 1.3f, Ends = 1, Dark = .35f, LitFrom = new(.5f, .3f, .2f),
                Then = new(.98f, new(Bone.Head, new(0, .36f, .17f), .27f)) { LitFrom = new(.3f, .2f, .05f) }
            },
            // the last that he sees of it is the hall
            new(Catch.Anywhere, Falls("Fall", 104, new(0, 0, 10)))
            {
                Jolt = new() { Aside = .2f, Cocks = 28 },
                Shows = new(Bone.Head, new(0, .3f, .2f), .66f), Ends = .9f, Dark = .4f, Then = new(1, new(Bone.Head, new(0, .28f, .17f),
                    .4f)) { LitFrom = new(0, .1f, .1f) }
            },
        ],
        // like a bird at a crumb
        Rhythm = new() { Cocks = .28f, Comes = [.6f, 1.2f], Takes = .06f },
        Voice = new()
        {
            Pitch = 150, Rough = .2f, Breath = .6f, Length = 1.8f, Plays = Throatless.Whistle,
            Hums = "E A -5 E c -8", Beat = .34f, Calls = "E3 A - E4", Stays = Nearby.Swallows, Cry = Screams.Trumpeted
        },
        Tread = Treads.Laths,
        Temper = new()
        {
            Sight = 40, SureSight = 18, Hearing = 6, Patience = 4, Gathers = .25f, Rage = .16f, Arm = .7f, Opens = 1, Doubts = 1.1f,
            Notices = static him => !him.Looks || him.Speed > .4f,
            Visits = [Visit.Looms, Visit.GoesRound, Visit.Greets]
        },
    };
}
