using static Engine.Shape;

namespace HollowHunt;

/// <summary>A hound in a jumper, on four hands. Half of his head is muzzle, the rest a man's, and it goes over the floor where somebody went.</summary>
public static class Heel
{
    const int Backs = 6;

    static readonly Skeleton bones = new("Heel",
    [
        new("Hips", null, new(0, .6f, -.72f)), .. Enumerable.Range(1, Backs).Select(i =>
            new SkeletonBone($"Back {i}", i == 1 ? "Hips" : $"Back {i - 1}", new(0, .6f + .035f * MathF.Sin(i * .5f), -.72f + i * .165f))),
        new("Chest", $"Back {Backs}", new(0, .6f, .42f)), new("Neck", "Chest", new(0, .64f, .6f)), new("Head", "Neck", new(0, .68f, .86f), new(0, .66f, 1.2f)),
        new("Jaw", "Head", new(0, .64f, .9f), new(0, .6f, 1.14f)),
        // hangs free here, so that it is a thing of its own
        new("Shoe", "Chest", new(0, .16f, .1f), new(0, .16f, .2f)),
        new("Tail 1", "Hips", new(0, .64f, -.86f)), new("Tail 2", "Tail 1", new(0, .7f, -1)), new("Tail 3", "Tail 2", new(0, .8f, -1.1f), new(0, .94f, -1.16f)),
        new("Left Thigh", "Hips", new(-.1f, .56f, -.74f), IsLimb: true), new("Left Shank", "Left Thigh", new(-.2f, .36f, -.6f)),
        new("Left Hind Hand", "Left Shank", new(-.16f, .085f, -.78f)), new("Left Hind Fingers", "Left Hind Hand", new(-.16f, .024f, -.68f),
            new(-.16f, .015f, -.59f)),
        new("Left Upper Arm", "Chest", new(-.12f, .55f, .46f), IsLimb: true), new("Left Forearm", "Left Upper Arm", new(-.23f, .38f, .3f)),
        new("Left Hand", "Left Forearm", new(-.17f, .085f, .42f)), new("Left Fingers", "Left Hand", new(-.17f, .024f, .52f), new(-.17f, .015f, .61f)),
    ]);

    /// <summary>He has swallowed it, until he brings it.</summary>
    static readonly Vector3 swallowed = new(0, -.05f, -.02f), brought = new(0, .085f, 1.02f);

    static readonly ObjectTrack keeps = new("Shoe") { Position = [(0, swallowed), (9, swallowed)] };

    static ObjectTrack Wags(float length, float wide, int times) => new("Tail 1")
    {
        Angles = [.. Enumerable.Range(0, times * 2 + 1).Select(i => (i * length / (times * 2), new Vector3(0, i % 2 == 0 ? wide : -wide, 0)))]
    };

    /// <summary>From side to side over the floor, and with every third breath a little higher.</summary>
    static readonly Clip sniffs = new ObjectClip("Sniff", 1.8f)
    {
        Loops = true,
        Tracks =
        [
            keeps, new("Neck") { Angles = [(0, new(38, -12, 0)), (.45f, new(42, 6, 0)), (.9f, new(38, 14, 0)), (1.35f, new(42, -4, 0)),
                (1.8f, new(38, -12, 0))] },
            new("Head")
            {
                Angles = [(0, new(26, -9, 4)), (.2f, new(20, -4, 0)), (.45f, new(28, 4, 0)), (.65f, new(20, 8, 0)), (.9f, new(26, 12, -4)),
                    (1.35f, new(30, -2, 0)), (1.6f, new(16, -8, 0)), (1.8f, new(26, -9, 4))]
            },
            new("Back 2") { Angles = [(0, new(0, 5, 0)), (.9f, new(0, -5, 0)), (1.8f, new(0, 5, 0))] },
            new("Back 5") { Angles = [(0, new(0, -6, 0)), (.9f, new(0, 6, 0)), (1.8f, new(0, -6, 0))] },
            Wags(1.8f, 14, 2),
        ],
    }.On(bones);

    /// <summary>Down on his elbows, as a dog is who wants somebody to play; what he has brought lies before him.</summary>
    static readonly Ending bows = static _ => new ObjectClip("Ask For More", Rhythm.Length)
    {
        Tracks =
        [
            Wags(Rhythm.Length, 30, 12), Pants(1.2f),
            new("Hips")
            {
                Position = [(0, new(0, .56f, -.72f)), (Rhythm.Length, new(0, .56f, -.72f))],
                Angles = [(0, new(16, 0, 0)), (Rhythm.Length, new(16, 0, 0))]
            },
            new("Neck") { Angles = [(0, new(10, 0, 0)), (Rhythm.Hush * .8f, new(10, 0, 0)), (Rhythm.Hush, new(-50, 0, 0)), (Rhythm.Length, new(-50, 0, 0))] },
            new("Head")
            {
                Angles = [(0, new(10, 0, 0)), (Rhythm.Hush * .8f, new(10, 0, 0)), (Rhythm.Hush, new(-20, 0, 0)), (1, new(-20, 0, 0)), (1.1f, new(-20, 0, 20)),
                    (Rhythm.Length, new(-20, 0, 20))]
            },
            new("Shoe") { Position = [(0, brought), (Rhythm.Length, brought)], Angles = [(0, new(-106, 0, 16)), (Rhythm.Length, new(-106, 0, 16))] },
        ],
    }.On(bones);

    /// <summary>He breathes somebody in, and knows him.</summary>
    static readonly Ending smells = static _ => new ObjectClip("Smell Him", Rhythm.Length)
    {
        Tracks =
        [
            keeps, Wags(Rhythm.Length, 30, 12), Pants(.8f),
            new("Neck") { Angles = [(0, new(30, 0, 0)), (Rhythm.Hush * .7f, new(34, 0, 0)), (Rhythm.Hush, new(-30, 0, 0)), (Rhythm.Length, new(-32, 0, 0))] },
            new("Head")
            {
                Angles = [(0, new(24, 0, 0)), (Rhythm.Hush, new(8, 0, 0)), .. Enumerable.Range(0, 9).Select(static i =>
                    (.4f + i * .13f, new Vector3(i % 2 == 0 ? 2 : 9, (i % 3 - 1) * 5, 0))), (Rhythm.Length, new(4, 0, 14))]
            },
        ],
    }.On(bones);

    static ObjectTrack Pants(float from) => new("Jaw")
    {
        Angles = [(0, default), .. Enumerable.Range(0, 12).Select(i => (from + i * .15f, new Vector3(i % 2 == 0 ? 13 : 22, 0, 0)))]
    };

    /// <summary>Up on his hind hands, with the others on somebody's shoulders.</summary>
    static readonly Ending jumpsUp = static _ => new ObjectClip("Jump Up", Rhythm.Length)
    {
        Tracks =
        [
            keeps, Pants(Rhythm.Hush), Wags(Rhythm.Length, 30, 12),
            new("Hips")
            {
                Position = [(0, new(0, .6f, -1.1f)), (Rhythm.Hush, new(0, .62f, -.4f)), (Rhythm.Length, new(0, .62f, -.4f))],
                Angles = [(0, new(-30, 0, 0)), (Rhythm.Hush * .5f, new(-36, 0, 0)), (Rhythm.Hush, new(-66, 0, 0)), (Rhythm.Length, new(-66, 0, 0))]
            },
            new("Neck") { Angles = [(0, default), (Rhythm.Hush, new(46, 0, 0)), (Rhythm.Length, new(48, 0, 0))] },
            new("Head") { Angles = [(0, default), (Rhythm.Hush, new(46, 0, 0)), (.9f, new(46, 0, 16)), (1.4f, new(46, 0, 16)),
                (Rhythm.Length, new(46, 0, -14))] },
            new("Left Upper Arm") { Angles = [(0, default), (Rhythm.Hush, new(4, 0, -27)), (Rhythm.Length, new(4, 0, -27))] },
            new("Right Upper Arm") { Angles = [(0, default), (Rhythm.Hush, new(4, 0, 27)), (Rhythm.Length, new(4, 0, 27))] },
            new("Left Thigh") { Angles = [(0, default), (Rhythm.Hush, new(60, 0, 0)), (Rhythm.Length, new(60, 0, 0))] },
            new("Right Thigh") { Angles = [(0, default), (Rhythm.Hush, new(60, 0, 0)), (Rhythm.Length, new(60, 0, 0))] },
        ],
    }.On(bones);

    static readonly Beast beast = new("Heel")
    {
        Skeleton = bones, Weight = 70, Stand = sniffs,
        Greet = new ObjectClip("Point", 1.4f)
        {
            Tracks =
            [
                keeps, new("Neck") { Angles = [(0, new(38, 0, 0)), (.25f, new(-18, 0, 0)), (1.1f, new(-20, 0, 0)), (1.4f, new(38, 0, 0))] },
                new("Head") { Angles = [(0, new(26, 0, 0)), (.3f, new(-12, 0, 0)), (.55f, new(-12, 0, 24)), (1.1f, new(-12, 0, 24)), (1.4f, new(26, 0, 0))] },
                new("Tail 1") { Angles = [(0, default), (.3f, new(40, 0, 0)), (1.1f, new(40, 0, 0)), (1.4f, default)] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Snatch", .8f)
        {
            Tracks =
            [
                keeps, new("Neck") { Angles = [(0, new(30, 0, 0)), (.22f, new(10, 0, 0)), (.36f, new(-22, 0, 0)), (.8f, new(30, 0, 0))] },
                new("Jaw") { Angles = [(0, default), (.22f, new(44, 0, 0)), (.4f, default), (.8f, default)] },
            ],
        }.On(bones),
        Rams = new ObjectClip("Scratch At It", .9f)
        {
            Tracks =
            [
                keeps, new("Hips") { Angles = [(0, default), (.3f, new(-16, 0, 0)), (.42f, new(4, 0, 0)), (.9f, default)] },
                new("Head") { Angles = [(0, default), (.3f, new(-10, 0, 0)), (.42f, new(24, 0, 0)), (.9f, default)] },
            ],
        }.On(bones),
        LooksIn = new ObjectClip("Sniff At It", 1.2f)
        {
            Loops = true,
            Tracks =
            [
                keeps, new("Neck") { Angles = [(0, new(-34, 0, 0)), (.6f, new(-38, 5, 0)), (1.2f, new(-34, 0, 0))] },
                new("Head") { Angles = [(0, new(8, 0, 0)), (.15f, new(0, 0, 0)), (.3f, new(8, 6, 0)), (.45f, new(0, 6, 0)), (.6f, new(8, 0, 10)),
                    (1.2f, new(8, 0, 0))] },
            ],
        }.On(bones),
        // each hind hand falls into the print of the fore one
        Legs = static () => new()
        {
            Legs = [new("Left Thigh", .1f), new("Left Upper Arm", .45f), new("Right Thigh", 0), new("Right Upper Arm", .6f)],
            Cycle = .8f, Stride = 1.7f, Ground = .5f, Lift = .15f, Roll = 46, Bounce = .05f, Rocks = 3,
        },
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.09f, .07f, .06f, .6f);
        Clay flesh = new(new(.72f, .55f, .47f)) { Blend = .012f, Wet = .35f, Spots = new(.55f, .33f, .28f, .5f), SpotSize = .03f, Glow = .06f };
        Clay nail = new(new(.36f, .3f, .22f)) { Wet = .3f, Blend = .002f };
        // somebody knitted it for him, and has not been seen since
        Clay wool = new(new(.78f, .74f, .62f)) { Stuff = Stuff.Cloth, Blend = .03f, Relief = .006f, Grain = new(.016f, .016f, .05f), Folds = .5f, Glow = .13f };
        Clay blue = wool with { Color = new(.04f, .09f, .3f), Glow = .05f };

        body.At("Chest").Add(wool, Ball(new(0, -.06f, .02f), new Vector3(.145f, .2f, .22f)).Turned(pitch: -8));
        body.At("Hips").Add(wool, Ball(new(0, -.02f, -.02f), new Vector3(.115f, .12f, .16f)));
        for (int i = 1; i <= Backs; i++)
        {
            var place = body.At($"Back {i}");
            var tip = place.Tip($"Back {i}");
            float thick = .085f + .016f * MathF.Abs(i - 2.5f);
            place.Add(wool, Hold.Bends, Limb(new Vector3(0, -.03f, 0) - tip * .3f, tip + new Vector3(0, -.03f, 0), thick, thick + .006f).Wide(1, 1.2f));
        }
        // a stripe for each year
        for (int i = 1; i <= Backs; i++) body.At($"Back {i}").Paint(blue with { Blend = .004f }, Block(new(0, 0, .04f), new(1, 1, .075f), .002f));
        body.At("Neck").Add(blue, Hold.Bends, Limb(new(0, -.02f, -.08f), body.At("Neck").Tip("Neck") * .8f, .12f, .085f));
        body.At("Neck").Add(wool with { Blend = .01f }, Ring(new(0, 0, .17f), .09f, .035f).Turned(pitch: 82));

        void Flesh(Place side, Clay clay, string bone, float from, float middle, float where, float to)
        {
            var place = side.At(bone);
            var tip = place.Tip(bone);
            place.Add(clay, Hold.Bends, Limb(default, tip * where, from, middle), Limb(tip * where, tip, middle, to));
        }
        body.BothSides(side =>
        {
            Flesh(side, wool, "Left Thigh", .095f, .078f, .4f, .052f);
            Flesh(side, wool, "Left Upper Arm", .085f, .068f, .4f, .05f);
            Flesh(side, flesh with { Blend = .03f }, "Left Shank", .042f, .04f, .3f, .026f);
            Flesh(side, flesh with { Blend = .03f }, "Left Forearm", .04f, .038f, .3f, .026f);
            side.Finely().Planted(flesh, nail, "Left Hand", "Left Fingers", 1.3f);
            side.Finely().Planted(flesh, nail, "Left Hind Hand", "Left Hind Fingers", 1.3f);
        });
        for (int i = 1; i <= 3; i++)
        {
            var place = body.At($"Tail {i}");
            place.Add(wool with { Blend = .02f }, Hold.Bends, Limb(default, place.Tip($"Tail {i}"), .034f - i * .006f, .028f - i * .006f));
        }
        Snout(body.At("Head"));
        Shoe(body.At("Shoe"));
    }

    /// <summary>A hound's muzzle as broad as the head, and a man's eyes and mouth in it, which have been waiting.</summary>
    static void Snout(Place head)
    {
        Clay hide = new(new(.29f, .285f, .275f)) { Blend = .06f, Spots = new(.16f, .15f, .145f, .6f), SpotSize = .07f, Relief = .007f,
            Grain = new(.12f, .018f, .05f), Folds = .8f, Glow = .04f };
        Clay fold = hide with { Blend = .022f, Color = hide.Color * .85f, Relief = .002f };
        Clay leather = new(new(.055f, .052f, .05f)) { Blend = .02f, Relief = .003f, Grain = new(.012f), Folds = .6f, Wet = .1f };
        Clay bristle = new(new(.09f, .085f, .08f)) { Blend = .008f };
        head.Add(hide, Ball(new(0, .16f, -.06f), new Vector3(.24f, .19f, .2f)), Ball(new(0, -.04f, .07f), new Vector3(.25f, .17f, .2f)),
            Ball(new(0, -.22f, -.01f), new Vector3(.23f, .14f, .2f)));
        head.On("Jaw").Add(hide, Ball(new(0, -.4f, .0f), new Vector3(.17f, .075f, .16f)));
        // too much skin: it lies in folds across the bridge, and hangs from there to the corners of the mouth
        for (int i = 0; i < 5; i++)
        {
            float y = .17f - i * .038f, wide = .08f + i * .022f;
            head.Add(fold, Strand([Over(-wide, y - .035f), Over(-wide * .5f, y), Over(0, y - .012f), Over(wide * .5f, y), Over(wide, y - .035f)],
                .014f, .014f));
        }
        head.BothSides(side =>
        {
            for (int i = 0; i < 3; i++)
            {
                float x = -.13f - i * .035f;
                side.Add(fold, Strand([Over(x, .04f - i * .02f), Over(x - .03f, -.07f), Over(x - .025f, -.17f), Over(x + .01f, -.25f)], .013f, .019f));
            }
        });
        head.Add(leather, Ball(new(0, -.03f, .265f), new Vector3(.125f, .07f, .05f)));
        head.BothSides(side =>
        {
            side.Carve(new(new(.012f, .011f, .01f)) { Blend = .01f }, Ball(new(-.06f, -.045f, .31f), new Vector3(.03f, .02f, .035f)).Turned(roll: 20));
            side.From(new(0, -.13f, 0)).In(.8f).Eye(fold, new(new(.74f, .68f, .54f)) { Wet = .7f, Glow = .13f }, new(new(.13f, .1f, .06f)) { Wet = 1 },
                .07f, .72f, .45f);
            // a hound's ears, thin and dry
            side.Add(fold, Ball(new(-.27f, .1f, -.08f), new Vector3(.028f, .21f, .1f)).Turned(roll: -14));
            var brows = new Vector3[11];
            for (int i = 0; i < brows.Length; i++) brows[i] = Over(-.04f - i * .014f, .31f - i * .003f);
            for (int i = 0; i < brows.Length; i++)
                side.Add(bristle, Strand([brows[i], brows[i] + new Vector3(-.008f, .03f, .015f),
                    brows[i] + new Vector3(-.03f, .05f - .02f * (i % 2), .02f)], .011f, .004f));
        });
        head.Carve(new(new(.05f, .02f, .02f)) { Blend = .02f, Wet = .6f }, Ball(new(0, -.335f, .13f), new Vector3(.16f, .055f, .16f)));
        Clay ivory = new(new(.74f, .65f, .43f)) { Wet = .7f, Blend = .003f, Glow = .08f };
        for (int i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i - 4) * .3f);
            head.Add(ivory, Ball(new(sin * .14f, -.305f, .02f + cos * .14f), new Vector3(.019f, .034f, .014f)));
            head.On("Jaw").Add(ivory, Ball(new(sin * .13f, -.37f, .01f + cos * .14f), new Vector3(.018f, .026f, .014f)));
        }
        // it sweeps the floor before him
        for (int i = 0; i < 25; i++)
        {
            float x = (i - 12) * .018f, z = .19f - x * x * 2;
            head.Add(bristle, Strand([new(x, -.19f, z - .03f), new(x * 1.15f, -.24f, z + .015f), new(x * 1.4f, -.29f - .012f * (i % 3), z)],
                .012f, .004f));
        }

        Vector3 Over(float x, float y) => head.Front(x, y) - new Vector3(0, 0, .004f);
    }

    static void Shoe(Place shoe)
    {
        Clay leather = new(new(.23f, .1f, .05f)) { Wet = .7f, Blend = .012f, Spots = new(.1f, .05f, .03f, .6f), SpotSize = .03f };
        shoe.Add(leather, Limb(new(-.1f, 0, 0), new(.1f, -.008f, 0), .034f, .036f).Wide(1, 1), Ball(new(-.085f, .03f, 0), new Vector3(.038f, .04f, .034f)));
        shoe.Carve(new(new(.03f, .02f, .02f)) { Blend = .004f }, Ball(new(-.085f, .066f, 0), new Vector3(.026f, .03f, .022f)));
        shoe.Add(leather with { Color = new(.06f, .05f, .045f), Blend = .002f }, Block(new(.005f, -.038f, 0), new(.245f, .012f, .066f), .005f));
        for (int i = 0; i < 3; i++)
            shoe.Add(new(new(.7f, .66f, .56f)) { Blend = .001f }, Limb(new(-.04f + i * .024f, .034f, -.016f), new(-.034f + i * .024f, .034f, .016f), .0035f,
                .0035f));
    }

    public static readonly Creature Creature = new("Heel")
    {
        Description = "He doesn't come to where you are. He goes where you went.",
        Beast = beast, Portrait = 1.1f,
        Proportions = new() { Size = .62f },
        Face = new(Bone.Head, new(0, -.06f, .2f), .6f),
        Walk = Prowls.Glide with { Speed = 1.5f }, Chase = Prowls.Glide with { Name = "Gallop", Speed = 6.1f },
        Kills =
        [
            // he has him down
            new(Catch.FromBehind, jumpsUp)
            {
                Rears = true, View = 96, Ends = .85f, Light = new(.8f, .86f, .8f), LitFrom = new(.5f, -.2f, .1f), Air = (new(.03f, .034f, .03f), .7f)
            },
            // nothing but a nose
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, smells)
            {
                Shows = new(Bone.Head, new(0, -.03f, .25f), .2f), View = 100, Begins = 5, Ends = .75f, Light = new(.8f, .9f, 1), LitFrom = new(-.2f, .25f, 0),
                Air = (new(.008f, .012f, .02f), .9f)
            },
            new(Catch.Anywhere, bows)
            {
                Shows = new(Bone.Head, new(0, -.2f, .2f), .5f) { Turn = new(-1, 0, 0) }, Begins = 1.8f, Ends = 1.45f, LitFrom = new(.5f, .1f, .2f),
                Air = (new(.02f, .012f, .006f), .35f)
            },
        ],
        Rhythm = new() { Cocks = .25f, Comes = [.4f, 1], Takes = .16f },
        Voice = new()
        {
            Pitch = 150, Length = .8f, Rough = .5f, Breath = .95f, Wet = .6f, Front = .8f, Open = .7f,
            Second = 2.9f, Hums = "c2 g3 e6 -9", Beat = .13f, Pants = .5f, Calls = "c - - c - - c2", Stays = Nearby.Sniffs, Cry = Screams.Bayed
        },
        Tread = Treads.Palms,
        Temper = new() { Sight = 10, SureSight = 5, View = 360, Hearing = .1f, Patience = 1.5f, Gathers = .6f, Rage = .14f, Trails = true,
            Notices = static him => him.Metres < (him.IsFound ? 8 : 4) },
    };
}
