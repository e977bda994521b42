using static Engine.Shape;

namespace HollowHunt;

/// <summary>A hound in a jumper, on four hands. He holds his head high, until it goes over the floor where somebody went.</summary>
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

    static readonly ObjectTrack keeps = new("Shoe") { Position = [(0, swallowed), (9, swallowed)], Angles = [(0, new(0, 90, 0)), (9, new(0, 90, 0))] };

    static ObjectTrack Wags(float length, float wide, int times) => new("Tail 1")
    {
        Angles = [.. Enumerable.Range(0, times * 2 + 1).Select(i => (i * length / (times * 2), new Vector3(0, i % 2 == 0 ? wide : -wide, 0)))]
    };

    /// <summary>How he carries his head: as high as it goes, and the muzzle down to whoever is below him.</summary>
    static readonly Vector3 proudNeck = new(-48, 0, 0), proudHead = new(66, 0, 0);

    /// <summary>Once to either side over the floor. Then he knows enough, and goes on as he is used to.</summary>
    static readonly Clip sniffs = new ObjectClip("Sniff", 3.4f)
    {
        Loops = true,
        Tracks =
        [
            keeps, new("Neck") { Angles = [(0, proudNeck), (.4f, new(6, -14, 0)), (.8f, new(8, 2, 0)), (1.2f, new(6, 16, 0)), (1.6f, proudNeck),
                (2.6f, proudNeck + new Vector3(0, -10, 0)), (3.4f, proudNeck)] },
            new("Head")
            {
                Angles = [(0, proudHead), (.4f, new(30, -9, 4)), (.55f, new(24, -4, 0)), (.7f, new(32, 0, 0)), (.85f, new(24, 4, 0)), (1, new(32, 8, 0)),
                    (1.2f, new(26, 10, -4)), (1.6f, proudHead), (2.2f, proudHead + new Vector3(-8, -14, 0)), (2.9f, proudHead + new Vector3(-8, 14, 0)),
                        (3.4f, proudHead)]
            },
            new("Back 2") { Angles = [(0, new(0, 5, 0)), (1.7f, new(0, -5, 0)), (3.4f, new(0, 5, 0))] },
            new("Back 5") { Angles = [(0, new(0, -6, 0)), (1.7f, new(0, 6, 0)), (3.4f, new(0, -6, 0))] },
            Wags(3.4f, 5, 1),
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
            new("Neck") { Angles = [(0, new(0, 44, 0)), (Rhythm.Hush * .8f, new(0, 44, 0)), (Rhythm.Hush, new(-50, 0, 0)), (Rhythm.Length, new(-50, 0, 0))] },
            new("Head")
            {
                Angles = [(0, new(0, 40, 0)), (Rhythm.Hush * .8f, new(0, 40, 0)), (Rhythm.Hush, new(-20, 0, 0)), (1, new(-20, 0, 0)),
                    (1.1f, new(-20, 0, 20)), (Rhythm.Length, new(-20, 0, 20))]
            },
            new("Shoe") { Position = [(0, brought), (Rhythm.Length, brought)], Angles = [(0, new(-16, 24, 0)), (Rhythm.Length, new(-16, 24, 0))] },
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
                keeps, new("Neck") { Angles = [(0, proudNeck), (.25f, new(-22, 0, 0)), (1.1f, new(-24, 0, 0)), (1.4f, proudNeck)] },
                new("Head") { Angles = [(0, proudHead), (.3f, new(14, 0, 0)), (.55f, new(14, 0, 24)), (1.1f, new(14, 0, 24)), (1.4f, proudHead)] },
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
        Clay flesh = new(new(.6f, .52f, .45f)) { Blend = .012f, Wet = .15f, Spots = new(.32f, .22f, .18f, .6f), SpotSize = .03f, Glow = .06f };
        Clay nail = new(new(.36f, .3f, .22f)) { Wet = .3f, Blend = .002f };
        // somebody knitted it for him, and has not been seen since
        Clay wool = new(new(.5f, .47f, .39f)) { Stuff = Stuff.Cloth, Blend = .03f, Relief = .006f, Grain = new(.016f, .016f, .05f), Folds = .5f, Glow = .24f,
            Spots = new(.2f, .16f, .11f, .65f), SpotSize = .16f };
        Clay blue = wool with { Color = new(.045f, .05f, .065f), Glow = .02f };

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
        Snout(body.At("Head").Finely());
        Shoe(body.At("Shoe"));
    }

    /// <summary>He has won prizes with it, and looks down along it at everybody. Only the eyes and the teeth are a man's.</summary>
    static void Snout(Place neck)
    {
        Clay hide = new(new(.42f, .43f, .45f)) { Blend = .05f, Spots = new(.25f, .26f, .28f, .6f), SpotSize = .07f, Relief = .0025f,
            Grain = new(.02f, .006f, .03f),
            Folds = .6f, Glow = .07f };
        Clay soft = hide with { Blend = .02f }, cut = new(hide.Color.WithAlpha(0)) { Blend = .05f }, deep = new(new(.03f, .02f, .02f, .9f)) { Blend = .02f };
        Clay leather = new(new(.03f, .028f, .028f)) { Blend = .01f, Relief = .002f, Grain = new(.01f), Folds = .6f };
        var head = neck.In(1.4f);
        head.Add(hide, Ball(new(0, .04f, -.02f), new Vector3(.088f, .095f, .14f)), Limb(new(0, .02f, .06f), new(0, -.045f, .37f), .072f, .034f));
        head.On("Jaw").Add(hide, Limb(new(0, -.06f, .03f), new(0, -.092f, .33f), .046f, .021f));
        head.Add(leather, Ball(new(0, -.032f, .398f), new Vector3(.026f, .022f, .018f)));
        head.BothSides(side =>
        {
            side.Carve(deep with { Blend = .004f }, Ball(new(-.017f, -.036f, .417f), new Vector3(.008f, .007f, .012f)));
            // hollow cheeks, and bones above them
            side.Carve(cut, Ball(new(-.1f, -.04f, .15f), new Vector3(.033f, .033f, .1f)), Ball(new(-.07f, .01f, .28f), new Vector3(.03f, .03f, .1f)));
            side.Add(soft, Bow(new(-.04f, .02f, .2f), new(-.095f, .012f, .13f), new(-.09f, .035f, .0f), .011f, .012f));
            side.Add(soft, Bow(new(-.016f, .078f, .13f), new(-.06f, .112f, .11f), new(-.092f, .07f, .045f), .012f, .009f));
            side.Finely().Carve(deep, Ball(new(-.058f, .048f, .125f), new Vector3(.028f, .016f, .024f)).Turned(yaw: -32));
            side.Finely().Add(new(new(.55f, .5f, .38f)) { Wet = 1, Glow = .3f, Blend = .002f }, Ball(new(-.055f, .046f, .104f), .0175f));
            side.Finely().Paint(new(new(.02f, .018f, .016f)) { Wet = 1, Blend = .002f }, Ball(new(-.06f, .044f, .121f), .008f));
            // half shut
            side.Finely().Add(soft with { Blend = .003f }, Bow(new(-.03f, .056f, .122f), new(-.058f, .064f, .134f), new(-.084f, .051f, .098f), .0085f, .007f));
            // black lips, all the way back to where the ears are
            side.Add(leather with { Blend = .006f }, Strand([new(-.004f, -.066f, .392f), new(-.026f, -.07f, .36f), new(-.042f, -.066f, .27f),
                new(-.058f, -.066f, .17f), new(-.07f, -.07f, .07f), new(-.076f, -.035f, .0f)], .0085f, .005f));
            // ears that were cut to stand
            side.Add(soft with { Blend = .012f }, Limb(new(-.06f, .1f, -.06f), new(-.088f, .28f, -.075f), .034f, .005f).Wide(1, .42f));
            side.Carve(deep with { Blend = .006f }, Limb(new(-.066f, .125f, -.038f), new(-.086f, .24f, -.062f), .018f, .004f).Wide(1, .5f));
        });
        Clay ivory = new(new(.68f, .6f, .42f)) { Wet = .5f, Blend = .002f, Glow = .16f };
        for (int i = 0; i < 11; i++)
        {
            float back = i * .027f, wide = .02f + .0036f * i;
            head.BothSides(side =>
            {
                side.Add(ivory, Limb(new(-wide * .7f, -.062f, .362f - back), new(-wide * .7f, -.08f, .364f - back), .0075f, .006f));
                side.On("Jaw").Add(ivory, Limb(new(-wide * .62f, -.1f, .342f - back), new(-wide * .62f, -.085f, .344f - back), .007f, .0055f));
            });
        }
    }

    /// <summary>Of canvas, laced up, and not his.</summary>
    static void Shoe(Place thing)
    {
        var shoe = thing.Finely().In(1.3f);
        Clay canvas = new(new(.07f, .11f, .2f)) { Stuff = Stuff.Cloth, Blend = .012f, Spots = new(.05f, .06f, .08f, .6f), SpotSize = .03f };
        Clay rubber = new(new(.72f, .7f, .62f)) { Blend = .004f, Glow = .1f, Spots = new(.4f, .35f, .26f, .6f), SpotSize = .04f };
        shoe.Add(canvas, Limb(new(-.085f, .008f, 0), new(.085f, -.008f, 0), .034f, .032f), Ball(new(-.075f, .03f, 0), new Vector3(.045f, .038f, .034f)));
        shoe.Carve(new(new(.02f, .018f, .018f)) { Blend = .003f }, Ball(new(-.072f, .066f, 0), new Vector3(.034f, .042f, .023f)));
        // the sole stands out all round, and a cap is on the toes
        shoe.Add(rubber, Limb(new(-.085f, -.03f, 0), new(.09f, -.03f, 0), .038f, .041f).Wide(1, .3f),
            Ball(new(.1f, -.014f, 0), new Vector3(.03f, .022f, .032f)));
        for (int i = 0; i < 4; i++)
        {
            float x = -.022f + i * .024f, high = .043f - i * .0055f;
            foreach (int way in (int[])[-1, 1])
                shoe.Add(rubber with { Blend = .001f, Glow = .2f },
                    Limb(new(x, high - .008f, way * .02f), new(x + .018f, high - .002f, way * -.018f), .004f, .004f));
        }
        // one end has come undone
        shoe.Add(rubber with { Blend = .001f, Glow = .2f },
            Strand([new(-.024f, .04f, .018f), new(-.03f, .028f, .045f), new(.0f, -.02f, .062f), new(.03f, -.036f, .08f)], .004f, .003f));
    }

    public static readonly Creature Creature = new("Heel")
    {
        Description = "He doesn't come to where you are. He goes where you went.",
        Beast = beast, Portrait = 1.1f,
        Proportions = new() { Size = .62f },
        Face = new(Bone.Head, new(0, .01f, .24f), .5f) { Turn = new(-14, 32, 0) },
        Walk = Prowls.Glide with { Speed = 1.5f }, Chase = Prowls.Glide with { Name = "Gallop", Speed = 6.1f },
        Kills =
        [
            // he has him down
            new(Catch.FromBehind, jumpsUp)
            {
                Shows = new(Bone.Head, new(0, .01f, .31f), .68f) { Turn = new(-14, 40, 0) }, Rears = true, View = 96, Ends = .85f,
                Light = new(.8f, .86f, .8f), LitFrom = new(.5f, -.2f, .1f), Air = (new(.03f, .034f, .03f), .7f)
            },
            // along his nose
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, smells)
            {
                Shows = new(Bone.Head, new(0, -.01f, .3f), .5f) { Turn = new(-6, 38, 0) }, View = 78, Begins = 4, Ends = .9f,
                Light = new(.8f, .9f, 1), LitFrom = new(-.2f, .25f, 0),
                Air = (new(.008f, .012f, .02f), .9f)
            },
            new(Catch.Anywhere, bows)
            {
                Shows = new(Bone.Head, new(0, -.12f, .24f), .56f) { Turn = new(-1, 48, 0) }, Begins = 1.8f, Ends = 1.45f, LitFrom = new(.5f, .1f, .2f),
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
