using static Engine.Shape;

namespace HollowHunt;

/// <summary>One ear, as wide as a door, in a coat of tweed. She has no legs: she rows herself ahead on two canes, and asks only once.</summary>
public static class MrsPardon
{
    static readonly Skeleton bones = new("Mrs Pardon",
    [
        new("Hips", null, new(0, .42f, 0)), new("Chest", "Hips", new(0, .8f, -.02f)), new("Neck", "Chest", new(0, 1.16f, 0)),
        new("Head", "Neck", new(0, 1.3f, .04f), new(0, 1.9f, .04f)), new("Jaw", "Head", new(0, 1.49f, -.11f), new(0, 1.42f, .03f)),
        new("Left Arm", "Chest", new(-.25f, 1.1f, 0), IsLimb: true), new("Left Forearm", "Left Arm", new(-.56f, 1.02f, -.12f)),
        new("Left Cane", "Left Forearm", new(-.62f, .92f, .16f)), new("Left Ferrule", "Left Cane", new(-.62f, .02f, .22f), new(-.62f, .01f, .24f)),
    ]);

    /// <summary>Her ear comes down over somebody's head. Far down in it lies a face.</summary>
    static Ending Hears(string name, Vector3 neck, float turns) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Neck") { Angles = [(0, new Vector3(0, 180, 0)), (Rhythm.Hush * .86f, new Vector3(0, 172, 0)), (Rhythm.Hush, neck),
                (Rhythm.Length, neck * 1.2f)] },
            new("Head")
            {
                Angles = [(0, default), (Rhythm.Hush, default), (.8f, new(0, 0, turns)), (1.4f, new(0, 0, turns)), (1.55f, new(0, 0, -turns)),
                    (Rhythm.Length, new(0, 0, -turns))]
            },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, new(13, 0, 0)), (.8f, new(4, 0, 0)), (1.1f, new(15, 0, 0)), (Rhythm.Length, new(10, 0, 0))] },
        ],
    }.On(bones);

    static readonly Beast beast = new("Mrs Pardon")
    {
        Skeleton = bones, Weight = 50, Wide = .6f,
        // she turns it to wherever there might have been something
        Stand = new ObjectClip("Hearken", 4)
        {
            Loops = true,
            Tracks =
            [
                new("Neck") { Angles = [(0, new(4, -26, 0)), (.9f, new(4, -26, 5)), (1.15f, new(2, 30, -4)), (2.6f, new(2, 34, 0)), (2.9f, new(10, 0, 8)),
                    (4, new(4, -26, 0))] },
                new("Chest") { Angles = [(0, new(7, 0, 0)), (2, new(10, 0, 0)), (4, new(7, 0, 0))] },
            ],
        }.On(bones),
        Greet = new ObjectClip("Cup It", 1.4f)
        {
            Tracks = [new("Neck") { Angles = [(0, default), (.2f, new(22, 0, 22)), (1.1f, new(26, 0, 24)), (1.4f, default)] }],
        }.On(bones),
        Attack = new ObjectClip("Clap Shut", .7f)
        {
            Tracks = [new("Neck") { Angles = [(0, default), (.2f, new(-26, 0, 0)), (.34f, new(46, 0, 0)), (.7f, default)] }],
        }.On(bones),
        LooksIn = new ObjectClip("Lay It To The Door", 2.6f)
        {
            Loops = true,
            Tracks = [new("Neck") { Angles = [(0, new(0, 0, 10)), (1.3f, new(0, 8, 18)), (2.6f, new(0, 0, 10))] }],
        }.On(bones),
        // both canes at once, as oars
        Legs = static () => new()
        {
            Legs = [new("Left Arm", 0), new("Right Arm", .07f)], Cycle = .95f, Stride = 1.5f, Ground = .56f, Lift = .16f, Roll = 42, Bounce = .05f, Rocks = 9,
            Lean = .3f,
        },
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.12f, .09f, .08f, .7f);
        Clay felt = new(new(.43f, .45f, .46f)) { Stuff = Stuff.Cloth, Blend = .03f, Relief = .002f, Grain = new(.012f), Glow = .1f,
            Spots = new(.3f, .31f, .32f, .5f), SpotSize = .09f };
        Clay tweed = Clothes.Cloth(new(.25f, .24f, .19f), .012f) with { Spots = new(.13f, .15f, .1f, .6f), SpotSize = .03f };
        Clay wood = new(new(.2f, .09f, .04f)) { Stuff = Stuff.Wood, Wet = .8f, Blend = .004f }, rubber = new(new(.05f, .05f, .05f)) { Blend = .004f };
        Clay glove = new(new(.16f, .13f, .12f)) { Wet = .4f, Blend = .008f }, pearl = new(new(.85f, .82f, .74f)) { Wet = 1, Blend = .001f, Glow = .12f };

        // the coat goes on below her to the ground, and is empty there
        body.At("Hips").Add(tweed with { Blend = .04f }, Cone(new(0, -.4f, -.08f), new(0, .3f, 0), .34f, .2f, .03f).Wide(1, .9f));
        body.At("Hips").Carve(new(new(.04f, .03f, .03f)) { Blend = .02f }, Cone(new(0, -.46f, -.08f), new(0, -.2f, -.05f), .31f, .2f, .02f).Wide(1, .9f));
        body.At("Chest").Add(tweed with { Blend = .06f }, Ball(new(0, .08f, 0), new Vector3(.25f, .34f, .19f)),
            Ball(new(0, .25f, -.03f), new Vector3(.29f, .13f, .16f)));
        for (int i = 0; i < 4; i++) body.At("Chest").Add(wood, Ball(body.At("Chest").Front(.02f, .2f - i * .13f), new Vector3(.017f, .017f, .009f)));
        for (int i = 0; i < 13; i++)
        {
            float turn = (i - 6) * .2f;
            body.Finely().At("Chest").Add(pearl, Ball(new(MathF.Sin(turn) * .15f, .3f - .07f * MathF.Cos(turn * 1.2f), .02f + .17f * MathF.Cos(turn)), .021f));
        }
        body.At("Neck").Add(felt, Hold.Bends, Limb(new(0, -.06f, -.01f), new(0, .2f, .0f), .085f, .1f));
        body.BothSides(side =>
        {
            Place arm = side.At("Left Arm"), fore = side.At("Left Forearm"), cane = side.Finely().At("Left Cane");
            arm.Add(tweed, Hold.Bends, Limb(default, arm.Tip("Left Arm"), .085f, .062f));
            fore.Add(tweed, Hold.Bends, Limb(default, fore.Tip("Left Forearm") * .8f, .062f, .056f));
            cane.Add(wood, Limb(new(0, -.02f, 0), cane.Tip("Left Cane"), .021f, .016f), Limb(new(0, .03f, -.075f), new(0, .012f, .075f), .019f, .016f));
            cane.Add(rubber, Limb(cane.Tip("Left Cane") + new Vector3(0, .05f, 0), cane.Tip("Left Cane"), .021f, .026f));
            cane.Add(glove, Ball(new(0, .025f, -.02f), new Vector3(.036f, .034f, .05f)));
            for (int i = 0; i < 4; i++) cane.Add(glove, Strand([new(.02f, .045f, -.045f + i * .024f), new(-.03f, .035f, -.045f + i * .024f),
                new(-.02f, -.004f, -.043f + i * .024f)], .0125f, .011f));
        });
        Ear(body, felt, tweed);
    }

    static void Ear(Sculpture body, Clay felt, Clay tweed)
    {
        var ear = body.At("Head").From(new(0, .26f, .02f));
        Clay edge = felt with { Blend = .035f }, dark = new(new(.13f, .125f, .12f)) { Stuff = Stuff.Cloth, Blend = .02f };
        // an ear lies on its side: so it is wider than high
        ear.Add(felt with { Blend = .06f }, Ball(new(0, .02f, -.06f), new Vector3(.56f, .42f, .16f)), Ball(new(0, .02f, -.13f), new Vector3(.27f, .27f, .23f)),
            Ball(new(.34f, -.26f, -.03f), new Vector3(.17f, .16f, .1f)));
        ear.Carve(felt with { Blend = .05f, Color = felt.Color * .8f }, Ball(new(.02f, .03f, .14f), new Vector3(.47f, .33f, .2f)));
        Vector3[] rim = new Vector3[22], inner = new Vector3[14];
        for (int i = 0; i < rim.Length; i++)
        {
            float turn = -.75f + i * .245f;
            rim[i] = new(MathF.Cos(turn) * .53f, .03f + MathF.Sin(turn) * .4f, .05f + .03f * MathF.Sin(turn * 2) - Sinks(i, rim.Length));
        }
        for (int i = 0; i < inner.Length; i++)
        {
            float turn = -.85f + i * .16f;
            inner[i] = new(MathF.Cos(turn) * .385f, .04f + MathF.Sin(turn) * .29f, .015f - Sinks(i, inner.Length));
        }
        ear.Add(tweed with { Blend = .02f, Glow = .12f, Color = new(.3f, .28f, .2f) }, Strand(rim, .058f, .036f));
        ear.Add(edge, Strand(inner, .044f, .03f));
        // the way in, and who lies there
        ear.Carve(dark, Ball(new(0, 0, .04f), new Vector3(.22f, .25f, .15f)));
        // a button in its lobe, as others wear a pearl
        Clay horn = new(new(.1f, .06f, .035f)) { Wet = .5f, Blend = .003f };
        Clay thread = new(new(.5f, .46f, .34f)) { Stuff = Stuff.Cloth, Blend = .001f, Glow = .15f };
        var at = ear.Front(.36f, -.27f);
        ear.Add(horn, Ball(at, new Vector3(.075f, .075f, .018f)), Ring(at + new Vector3(0, 0, .01f), .066f, .013f).Turned(pitch: 90));
        foreach (int way in (int[])[-1, 1])
            ear.Add(thread, Limb(at + new Vector3(-.024f, way * .017f, .02f), at + new Vector3(.024f, way * .017f, .02f), .006f, .006f));
        // hemmed with wool
        Clay yarn = new(new(.06f, .09f, .17f)) { Stuff = Stuff.Cloth, Blend = .002f };
        for (int i = 0; i < 18; i++)
        {
            float turn = i * MathF.Tau / 18;
            ear.Add(yarn, Limb(Seam(turn), Seam(turn + .2f), .0075f, .0075f));
        }
        var head = body.At("Head").From(new(0, .065f, -.14f)).In(.42f);
        Clay skin = new(new(.66f, .6f, .54f)) { Blend = .07f, Wet = .25f, Glow = .07f, Spots = new(.5f, .4f, .36f, .5f), SpotSize = .1f };
        Clay hair = new(new(.4f, .4f, .41f)) { Stuff = Stuff.Cloth, Blend = .02f, Relief = .05f, Grain = new(.07f, .3f, .07f), Folds = .8f };
        head.Add(hair, Ball(new(0, .52f, .02f), new Vector3(.54f, .5f, .32f)));
        head.Skull(skin);
        head.Add(skin, Ball(new(0, .16f, .13f), new Vector3(.27f, .22f, .2f)));
        head.Nose(skin, .8f);
        head.Mouth(skin with { Color = new(.36f, .16f, .16f), Wet = .5f }, .15f, .022f, -.02f, .08f, .06f, new(new(.82f, .75f, .58f)) { Wet = .9f });
        head.BothSides(side => side.Eye(skin, new(new(.9f, .87f, .8f)) { Wet = 1, Glow = .2f }, new(new(.1f, .1f, .12f)) { Wet = 1 }, .075f, .9f, .5f));

        // neither fold ends bluntly: they run out into the felt
        static float Sinks(int i, int of) => .11f * MathF.Pow(MathF.Max(0, (i + 5f - of) / 4), 2);
        Vector3 Seam(float turn) => ear.Front(MathF.Cos(turn) * .262f, MathF.Sin(turn) * .288f);
    }

    public static readonly Creature Creature = new("Mrs Pardon")
    {
        Description = "She asks only once. Don't answer: stand still.",
        Beast = beast, Portrait = 1.4f,
        Proportions = new() { Size = .95f },
        Face = new(Bone.Head, new(0, .25f, .02f), .44f),
        Walk = Prowls.Glide with { Speed = 1.2f }, Chase = Prowls.Glide with { Name = "Row", Speed = 6 },
        Kills =
        [
            new(Catch.FromBehind, Hears("Closer", new(12, 0, 0), 22))
            {
                View = 100, Begins = 3, Ends = 1.1f, Light = new(.86f, .9f, .82f), Air = (new(.01f, .01f, .01f), .8f)
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Hears("At The Door", new(0, 0, 38), -14))
            {
                Shows = new(Bone.Head, new(0, .25f, .02f), .55f), Ends = 1.1f, Light = new(.6f, .72f, .85f), Air = (new(.006f, .012f, .03f), .7f)
            },
            new(Catch.Anywhere, Hears("Pardon", new(4, 0, -8), 10)) { Shows = new(Bone.Head, new(0, .0f, -.05f), 1.1f), Ends = 1 },
        ],
        Rhythm = new() { Cocks = .15f, Comes = [.5f, .8f, 1.1f], Takes = .2f },
        Voice = new()
        {
            Pitch = 210, Length = .9f, Rough = .25f, Breath = .5f, Front = .05f, Open = .1f,
            Pants = 1.1f, Giggles = 3, Stays = Nearby.Asks, Says = "Paaaaaaaarrdoooooonnn?", Hums = "A - - G - - A -3", Beat = .5f, Cry = Screams.Pardoned
        },
        Tread = Treads.Canes,
        Temper = new() { Sight = 16, SureSight = 14, View = 360, Hearing = .1f, Patience = 4, Gathers = .3f, Rage = .08f, Vague = 10, Asks = 12 },
    };
}
