using static Engine.Shape;

namespace HollowHunt;

/// <summary>A heap of hair on six small feet, in which there is what children lose. Somebody in there holds the fringe shut.</summary>
public static class Tuft
{
    const float Low = .46f, Round = .33f;

    /// <summary>Where a lock hangs: metres from the middle, and above the ground.</summary>
    const float Hung = .17f, High = .415f;

    /// <summary>Metres by which locks and hands are made away from their places: what touches there would be one.</summary>
    const float Apart = .6f;

    static readonly Vector3 heap = new(0, .16f, 0);

    /// <summary>Degrees from straight ahead at which a lock hangs, and by how many it reaches to either side.</summary>
    static readonly (string Name, float At, float Half)[] locks = [("Fringe", 32, 34), ("Lock", 94, 32), ("Train", 152, 30)];

    static Vector3 Out(float degrees, float far, float high)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
        return new(-sin * far, high, cos * far);
    }

    static readonly Vector3 held = new(-.03f, .22f, .17f);

    static readonly Skeleton bones = new("Tuft",
    [
        new("Heap", null, new(0, .16f, 0), new(0, Low, 0)), new("Head", "Heap", new(0, .13f, -.01f), new(0, .38f, -.01f)),
        new("Jaw", "Head", new(0, .17f, .01f), new(0, .12f, .09f)),
        new("Left Hand", "Heap", new(-.3f, 1, 0), new(-.3f, 1, .06f)),
        .. locks.Select(static l => new SkeletonBone($"Left {l.Name}", "Heap", Out(l.At, Hung + Apart, High), Out(l.At, Round + Apart, .05f))),
        .. Enumerable.Range(0, 3).SelectMany(Leg),
    ]);

    static IEnumerable<SkeletonBone> Leg(int i)
    {
        float z = .11f - i * .15f, x = i == 2 ? -.14f : -.21f;
        yield return new($"Left Leg {i + 1}", "Heap", new(x, .17f, z), IsLimb: true);
        yield return new($"Left Shin {i + 1}", $"Left Leg {i + 1}", new(x * 1.15f, .1f, z + .025f));
        yield return new($"Left Shoe {i + 1}", $"Left Shin {i + 1}", new(x * 1.15f, .03f, z), new(x * 1.2f, .012f, z + .065f));
    }

    static (float, Vector3)[] Stays(Vector3 place) => [(0, place), (Rhythm.Length, place)];

    static Vector3 Hangs(string side, int which) => (Out(locks[which].At, Hung, High) - heap) * new Vector3(side == "Left" ? 1 : -1, 1, 1);

    /// <summary>All that was made elsewhere is in its place.</summary>
    static IEnumerable<ObjectTrack> Whole(bool isShut = true)
    {
        foreach (string side in (string[])["Left", "Right"])
        {
            for (int i = isShut ? 0 : 1; i < locks.Length; i++) yield return new($"{side} {locks[i].Name}") { Position = Stays(Hangs(side, i)) };
            if (isShut) yield return new($"{side} Hand") { Position = Stays((held - heap) * new Vector3(side == "Left" ? 1 : -1, 1, 1)) };
        }
    }

    /// <summary>Two hands part the fringe.</summary>
    static Ending Parts(string name, Vector3 head, float late) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            .. Whole(false), .. Aside("Left", 1, 0), .. Aside("Right", -1, late),
            new("Head") { Angles = [(0, default), (Rhythm.Hush, default), (.6f, head), (1.3f, head), (1.42f, -head), (Rhythm.Length, -head)] },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, new(8, 0, 0)), (.42f, new(38, 0, 0)), (1.1f, new(12, 0, 0)), (Rhythm.Length, new(34, 0, 0))] },
        ],
    }.On(bones);

    static IEnumerable<ObjectTrack> Aside(string side, int sign, float late)
    {
        Vector3 open = new(0, sign * -64, sign * -10), shut = Hangs(side, 0), aside = shut + new Vector3(sign * -.05f, .01f, -.05f),
            from = (held - heap) * new Vector3(sign, 1, 1), to = new(sign * -.165f, .1f, .15f);
        yield return new($"{side} Hand")
        {
            Position = [(0, from), (late + .12f, from), (late + Rhythm.Hush, to), (1.3f, to), (1.42f, to - new Vector3(0, .03f, 0)), (Rhythm.Length, to)],
            Angles = [(0, default), (late + Rhythm.Hush, new(0, sign * -18, 0)), (Rhythm.Length, new(0, sign * -18, 0))]
        };
        yield return new($"{side} Fringe")
        {
            Position = [(0, shut), (late + .1f, shut), (late + Rhythm.Hush, aside), (Rhythm.Length, aside)],
            Angles = [(0, default), (late + .1f, default), (late + .18f, open * .2f), (late + Rhythm.Hush, open), (1.2f, open * .9f), (Rhythm.Length, open)]
        };
    }

    static readonly Beast beast = new("Tuft")
    {
        Skeleton = bones, Weight = 9, Form = new Heaps([.. locks.SelectMany(static l => new[] { $"Left {l.Name}", $"Right {l.Name}" })], Low, 1.8f),
        // it has an itch
        Stand = new ObjectClip("Listen To The Floor", 3)
        {
            Loops = true,
            Tracks =
            [
                .. Whole(), new("Heap") { Angles = [(0, default), (.5f, new(7, 0, 4)), (.62f, new(5, 0, -5)), (.74f, new(7, 0, 4)), (1.4f, default), (2.3f,
                    new(-4, 16, 0)),
                    (3, default)] },
            ],
        }.On(bones),
        Greet = new ObjectClip("Bristle", 1.3f)
        {
            Tracks = [.. Whole(), new("Heap") { Position = [(0, new(0, .16f, 0)), (.2f, new(0, .12f, 0)), (.34f, new(0, .24f, 0)), (.5f, new(0, .16f, 0)),
                (.7f, new(0, .22f, 0)), (1.3f, new(0, .16f, 0))] }],
        }.On(bones),
        Attack = new ObjectClip("Fall Over It", .7f)
        {
            Tracks = [.. Whole(), new("Heap") { Angles = [(0, default), (.2f, new(-26, 0, 0)), (.34f, new(34, 0, 0)), (.7f, default)] }],
        }.On(bones),
        Legs = static () => new()
        {
            Legs = [.. Enumerable.Range(0, 6).Select(static i => new WalkingLeg($"{(i % 2 == 0 ? "Left" : "Right")} Leg {i / 2 + 1}", (i / 2 + i) % 2 * .5f))],
            Cycle = .3f, Stride = .3f, Ground = .55f, Lift = .05f, Roll = 34, Bounce = .012f, Reach = .5f,
        },
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.2f, .07f, .03f, .85f);
        Clay hair = new(new(.36f, .17f, .08f)) { Tip = new(.8f, .56f, .34f), Blend = .003f, Wet = .35f, Glow = .13f };
        Clay dark = hair with { Color = new(.17f, .07f, .035f), Tip = new(.3f, .15f, .08f), Wet = 0, Glow = .02f };
        Somebody(body.At("Head").In(.25f), hair);
        // nobody has ever got through there with a comb
        Random wild = new(3);
        for (int i = 0; i < 54; i++)
        {
            float turn = i * 137.5f, far = .02f + .13f * MathF.Sqrt(i / 54f), bends = wild.Next(20, 70);
            Vector3 root = Out(turn, far, Low - .012f - far * far * 1.4f), top = root + Out(turn + bends, .05f + far * .3f, .05f * wild.NextSingle() + .03f);
            body.At("Heap").From(-heap).Add(i % 4 == 0 ? dark : hair, Strand([root - new Vector3(0, .02f, 0), root + new Vector3(0, .035f, 0), top,
                top + Out(turn + bends * 2, .06f, -.03f), top + Out(turn + bends * 2.6f, .1f, -.09f)], .014f, .004f));
        }
        foreach (var (name, at, half) in locks)
            body.BothSides(side =>
            {
                var lock1 = side.At($"Left {name}");
                var joint = Out(at, Hung, High);
                Random chance = new((int)at);
                // gaps finer than that would tear
                foreach (var (far, high) in (ReadOnlySpan<(float, float)>)[(.07f, Low - .03f), (.14f, High - .012f), (.21f, .375f), (.26f, .31f)])
                    lock1.Add(dark, Strand([.. Enumerable.Range(0, 6).Select(i => Out(at + half * (i / 2.5f - 1), far, high) - joint)], .04f, .04f));
                for (float way = -half; way <= half; way += 3.3f)
                {
                    float degrees = at + way, far = Round * (.92f + .16f * chance.NextSingle()), end = .03f + .06f * chance.NextSingle(),
                        curl = chance.Next(-6, 7);
                    Vector3 At(float turn, float away, float high) => Out(degrees + turn, away, high) - joint;
                    // what is darker lies below, and lets no light in
                    lock1.Add(dark, Strand([At(0, .03f, Low - .03f), At(0, Hung, High - .015f), At(0, Round * .84f, Low * .62f), At(0, Round * .88f,
                        .08f)], .02f, .014f));
                    lock1.Add(chance.Next(5) == 0 ? dark : hair, Strand([At(0, .012f, Low + .01f), At(0, Hung * .6f, Low), At(0, Hung * 1.1f, High + .005f),
                        At(curl * .6f, far * .88f, Low * .7f), At(0, far, Low * .42f), At(-curl, far * 1.02f, end + .05f), At(curl, far * 1.14f, end)],
                            .0125f, .004f));
                }
                Finds(lock1, name, at, joint, side.IsRight);
            });
        body.BothSides(side =>
        {
            Hand(side.At("Left Hand"));
            Clay sock = new(new(.85f, .84f, .8f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .1f };
            Clay shoe = new(new(.5f, .03f, .04f)) { Wet = 1, Blend = .008f, Glow = .04f };
            for (int i = 1; i < 4; i++)
            {
                Place leg = side.At($"Left Leg {i}"), shin = side.At($"Left Shin {i}"), foot = side.At($"Left Shoe {i}");
                leg.Add(sock, Hold.Bends, Limb(default, leg.Tip($"Left Leg {i}"), .03f, .024f));
                shin.Add(sock, Limb(default, shin.Tip($"Left Shin {i}"), .024f, .019f));
                foot.Add(shoe, Ball(new(0, -.006f, 0), new Vector3(.025f, .024f, .028f)), Limb(new(0, -.01f, .01f), foot.Tip($"Left Shoe {i}"), .024f, .019f));
            }
        });
    }

    /// <summary>A ribbon, a button, teeth on a thread: all of them were missed.</summary>
    static void Finds(Place lock1, string name, float at, Vector3 joint, bool right)
    {
        Clay silk = new(new(.3f, .5f, .72f)) { Stuff = Stuff.Cloth, Wet = .6f, Blend = .004f, Glow = .16f };
        Clay tooth = new(new(.95f, .92f, .8f)) { Wet = .9f, Blend = .002f, Glow = .3f }, horn = new(new(.1f, .07f, .06f)) { Wet = .9f, Blend = .001f };
        Vector3 On(float degrees, float high) => Out(at + degrees, Round * (1.01f + .12f * (1 - high / Low)) * MathF.Sqrt(MathF.Max(.1f,
            1 - MathF.Pow(high / Low, 6))), high) - joint;
        if (name == "Lock" != right)
        {
            var knot = On(-8, .33f);
            var out_ = Out(at - 8, 1, 0);
            var aside = Vector3.Cross(out_, Vector3.UnitY);
            foreach (int way in (int[])[-1, 1])
            {
                Vector3 Loop(float far, float up) => knot + aside * (way * far) + new Vector3(0, up, 0) + out_ * .028f;
                lock1.Add(silk, Strand([Loop(0, .004f), Loop(.035f, .034f), Loop(.068f, .03f), Loop(.072f, .002f), Loop(.045f, -.012f), Loop(0, -.004f)],
                    .0115f, .0115f));
                lock1.Add(silk, Strand([knot + out_ * .02f, knot + aside * (way * .03f) + new Vector3(0, -.07f, 0) + out_ * .03f,
                    knot + aside * (way * .055f) + new Vector3(0, -.15f, 0) + out_ * .035f], .009f, .013f));
            }
            lock1.Add(silk, Ball(knot + out_ * .03f, .019f));
        }
        for (int i = 0; i < 4; i++) lock1.Add(tooth, Ball(On(14, .2f - i * .024f), new Vector3(.0105f, .012f, .0105f)));
        lock1.Add(horn, Ball(On(-20, .16f), new Vector3(.021f, .021f, .021f)));
    }

    /// <summary>It holds the fringe shut from within.</summary>
    static void Hand(Place palm)
    {
        Clay skin = new(new(.86f, .7f, .66f)) { Blend = .006f, Wet = .5f, Glow = .08f }, nail = new(new(.5f, .2f, .24f)) { Wet = 1, Blend = .001f };
        palm.Add(skin, Ball(default, new Vector3(.017f, .029f, .026f)), Limb(new(-.006f, -.02f, -.015f), new(-.03f, -.09f, -.1f), .016f, .018f));
        for (int i = 0; i < 4; i++)
        {
            Vector3 root = new(0, .022f - i * .0145f, .018f), knuckle = root + new Vector3(.006f, .006f - i * .003f, .033f),
                tip = knuckle + new Vector3(-.028f, .002f - i * .003f, .012f);
            palm.Add(skin, Limb(root, knuckle, .0082f, .0076f), Limb(knuckle, tip, .0076f, .0062f));
            palm.Add(nail, Ball(tip + new Vector3(-.003f, 0, .004f), new Vector3(.005f, .004f, .004f)));
        }
        palm.Add(skin, Strand([new(.006f, .02f, 0), new(.022f, .034f, .018f), new(.02f, .04f, .036f)], .009f, .007f));
    }

    /// <summary>She has kept all her milk teeth, and those of others.</summary>
    static void Somebody(Place face, Clay hair)
    {
        Clay skin = new(new(.9f, .74f, .7f)) { Blend = .06f, Wet = .5f, Spots = new(.8f, .5f, .48f, .5f), SpotSize = .16f, Glow = .06f };
        Clay tooth = new(new(.96f, .93f, .82f)) { Wet = 1, Blend = .004f, Glow = .14f }, gum = new(new(.62f, .16f, .2f)) { Wet = 1, Blend = .03f };
        face.Skull(skin, 1.4f);
        face.Add(skin with { Blend = .1f }, Ball(new(-.2f, .2f, .22f), new Vector3(.13f, .13f, .14f)), Ball(new(.2f, .2f, .22f), new Vector3(.13f, .13f,
            .14f)));
        face.Nose(skin, .55f);
        face.BothSides(side => side.Eye(skin, new(new(.97f, .95f, .92f)) { Wet = 1, Glow = .25f }, new(new(.25f, .09f, .03f)) { Wet = 1 }, .088f, 1.05f, .66f));
        face.Carve(gum with { Color = new(.2f, .02f, .04f) }, Ball(new(0, .06f, .44f), new Vector3(.17f, .095f, .16f)));
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 11 - row; i++)
            {
                float turn = (i - (10 - row) / 2f) * .27f, wide = .165f - row * .03f;
                Vector3 upper = new(MathF.Sin(turn) * wide, .135f - row * .012f, .3f + .1f * MathF.Cos(turn) - row * .045f);
                face.Add(tooth, Ball(upper, new Vector3(.017f, .026f, .016f)));
                face.On("Jaw").Add(tooth, Ball(upper with { Y = -.015f + row * .012f }, new Vector3(.016f, .022f, .015f)));
            }
        face.BothSides(side =>
        {
            for (int i = 0; i < 9; i++)
            {
                float x = -.04f - i * .045f;
                side.Add(hair with { Blend = .02f }, Strand([new(-.01f, 1.02f, .16f - i * .06f), new(x * .9f, 1 - x * x * 1.4f, .26f - i * .055f),
                    new(-.3f - i * .012f, .62f, .24f - i * .05f), new(-.39f, .2f, .14f - i * .05f), new(-.36f - .05f * (i % 2), -.2f, .12f - i * .05f)],
                        .034f, .022f));
            }
        });
        // it grows there as well
        for (int i = 0; i < 5; i++)
            face.On("Jaw").Add(hair with { Blend = .01f }, Strand([new(-.04f + i * .02f, .03f, .24f), new(-.06f + i * .03f, .045f, .42f),
                new(-.09f + i * .045f, -.06f, .5f), new(-.1f + i * .05f, -.24f - .03f * (i % 2), .48f)], .017f, .007f));
    }

    public static readonly Creature Creature = new("Tuft")
    {
        Description = "It only knows ankles. Step up on something; but each time it is taller.",
        Beast = beast, Portrait = .62f,
        Proportions = new() { Size = .62f },
        Face = new(Bone.Head, new(0, .1f, .1f), .24f),
        Walk = Prowls.Glide with { Speed = 1.3f }, Chase = Prowls.Glide with { Name = "Pour", Speed = 5.1f },
        Kills =
        [
            new(Catch.FromBehind, Parts("Part", new(0, 0, 14), .12f)) { Looks = new(60, 0, 0), Over = 180 },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Parts("Grow In", new(0, 0, -24), 0)) { Ends = .66f, Looks = new(25, 30, 0) },
            // he has fallen
            new(Catch.Anywhere, Parts("Peep", new(0, 12, 6), .05f)) { Looks = new(20, 0, 0), Over = 84, Ends = .72f },
        ],
        Rhythm = new() { Cocks = .3f, Comes = [.45f, .75f], Takes = .16f },
        Voice = new()
        {
            Pitch = 340, Length = .5f, Rough = .05f, Breath = .6f, Wet = .5f, Open = .1f,
            Says = "Feeeet. Feet, feet, feeeeet!", Hums = "e c e c f e c - -2", Beat = .19f, Giggles = 4, Stays = Nearby.Combs, Cry = Screams.Combed
        },
        Tread = Treads.Comb,
        Temper = new() { Sight = 20, SureSight = 9, View = 130, Hearing = 7, Patience = 4, Gathers = .6f, Rage = .2f, Vague = 12, Touches = 0 },
    };
}
