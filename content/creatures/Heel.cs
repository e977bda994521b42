using static Engine.Shape;

namespace HollowHunt;

/// <summary>A hound without eyes, on four hands. In the dark what looks at you are his nostrils.</summary>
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
        new("Left Thigh", "Hips", new(-.1f, .56f, -.74f), IsLimb: true), new("Left Shank", "Left Thigh", new(-.25f, .37f, -.6f)),
        new("Left Hind Hand", "Left Shank", new(-.23f, .1f, -.8f)), new("Left Hind Fingers", "Left Hind Hand", new(-.23f, .032f, -.66f),
            new(-.23f, .02f, -.52f)),
        new("Left Upper Arm", "Chest", new(-.12f, .55f, .46f), IsLimb: true), new("Left Forearm", "Left Upper Arm", new(-.29f, .39f, .3f)),
        new("Left Hand", "Left Forearm", new(-.24f, .1f, .42f)), new("Left Fingers", "Left Hand", new(-.24f, .032f, .56f), new(-.24f, .02f, .7f)),
    ]);

    /// <summary>He has swallowed it, until he brings it.</summary>
    static readonly Vector3 swallowed = new(0, -.05f, -.02f), brought = new(0, .085f, 1.02f);

    static readonly ObjectTrack keeps = new("Shoe") { Position = [(0, swallowed), (9, swallowed)], Angles = [(0, new(0, 90, 0)), (9, new(0, 90, 0))] };

    static ObjectTrack Wags(float length, float wide, int times) => new("Tail 1")
    {
        Angles = [.. Enumerable.Range(0, times * 2 + 1).Select(i => (i * length / (times * 2), new Vector3(0, i % 2 == 0 ? wide : -wide, 0)))]
    };

    /// <summary>How he carries his head: as high as it goes, and his nose higher still.</summary>
    static readonly Vector3 proudNeck = new(-48, 0, 0), proudHead = new(22, 0, 0);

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
            new("Left Upper Arm") { Angles = [(0, default), (Rhythm.Hush, new(-24, 0, -3)), (Rhythm.Length, new(-24, 0, -3))] },
            new("Right Upper Arm") { Angles = [(0, default), (Rhythm.Hush, new(-24, 0, 3)), (Rhythm.Length, new(-24, 0, 3))] },
            // they hang over his shoulders, with all their fingers
            new("Left Hand") { Angles = [(0, default), (Rhythm.Hush, new(70, 66, 0)), (Rhythm.Length, new(70, 66, 0))] },
            new("Right Hand") { Angles = [(0, default), (Rhythm.Hush, new(70, -66, 0)), (Rhythm.Length, new(70, -66, 0))] },
            new("Left Fingers") { Angles = [(0, default), (Rhythm.Hush, new(24, 0, 0)), (Rhythm.Length, new(24, 0, 0))] },
            new("Right Fingers") { Angles = [(0, default), (Rhythm.Hush, new(24, 0, 0)), (Rhythm.Length, new(24, 0, 0))] },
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
        body.Hollows = new(.02f, .015f, .015f, .7f);
        Clay flesh = new(new(.5f, .44f, .38f)) { Blend = .02f, Wet = .15f, Spots = new(.2f, .15f, .12f, .75f), SpotSize = .04f, Glow = .08f };
        Clay nail = new(new(.2f, .16f, .12f)) { Wet = .3f, Blend = .003f };
        Clay fur = new(new(.1f, .088f, .075f)) { Stuff = Stuff.Cloth, Blend = .045f, Wet = .08f, Relief = .006f, Grain = new(.014f, .07f, .014f), Folds = .7f,
            Spots = new(.03f, .026f, .024f, .8f), SpotSize = .09f };

        // a deep chest, and next to nothing behind it
        body.At("Chest").Add(fur, Ball(new(0, -.07f, .0f), new Vector3(.135f, .2f, .25f)).Turned(pitch: -10));
        body.At("Hips").Add(fur, Ball(new(0, -.02f, -.02f), new Vector3(.1f, .11f, .15f)));
        for (int i = 1; i <= Backs; i++)
        {
            var place = body.At($"Back {i}");
            var tip = place.Tip($"Back {i}");
            float thick = .068f + .011f * MathF.Abs(i - 2.2f);
            place.Add(fur, Hold.Bends, Limb(new Vector3(0, -.03f, 0) - tip * .3f, tip + new Vector3(0, -.03f, 0), thick, thick + .008f).Wide(1, 1.25f));
            // the bones of his back
            place.Add(fur with { Blend = .02f }, Ball(new(0, thick * 1.25f - .035f, .03f), new Vector3(.014f, .02f, .03f)),
                Ball(new(0, thick * 1.25f - .033f, .11f), new Vector3(.014f, .02f, .03f)));
        }
        body.At("Neck").Add(fur, Hold.Bends, Limb(new(0, -.03f, -.1f), body.At("Neck").Tip("Neck"), .115f, .085f));

        void Flesh(Place side, Clay clay, string bone, float from, float middle, float where, float to)
        {
            var place = side.At(bone);
            var tip = place.Tip(bone);
            place.Add(clay, Hold.Bends, Limb(default, tip * where, from, middle), Limb(tip * where, tip, middle, to));
        }
        body.BothSides(side =>
        {
            // blades that stand out above his back
            side.At("Chest").Add(fur with { Blend = .03f }, Limb(new(-.05f, .11f, .0f), new(-.12f, -.05f, .06f), .03f, .045f).Wide(.6f, 1.7f));
            Flesh(side, fur, "Left Thigh", .09f, .07f, .4f, .045f);
            Flesh(side, fur, "Left Upper Arm", .08f, .06f, .4f, .045f);
            Flesh(side, fur with { Blend = .03f }, "Left Shank", .045f, .042f, .3f, .033f);
            Flesh(side, fur with { Blend = .03f }, "Left Forearm", .045f, .042f, .3f, .033f);
            side.Finely().Planted(flesh, nail, "Left Hand", "Left Fingers", 1.95f);
            side.Finely().Planted(flesh, nail, "Left Hind Hand", "Left Hind Fingers", 1.85f);
        });
        for (int i = 1; i <= 3; i++)
        {
            var place = body.At($"Tail {i}");
            place.Add(fur with { Blend = .02f }, Hold.Bends, Limb(default, place.Tip($"Tail {i}"), .032f - i * .006f, .026f - i * .006f));
        }
        Wet(body, fur with { Blend = .006f, Relief = 0 });
        Snout(body.At("Head").Finely(), fur);
        Shoe(body.At("Shoe"));
    }

    /// <summary>It stands off his back in clots, and drips below.</summary>
    static void Wet(Sculpture body, Clay fur)
    {
        for (int i = 1; i <= Backs; i++)
            body.At($"Back {i}").BothSides(side =>
            {
                float thick = .068f + .011f * MathF.Abs(i - 2.2f);
                for (int k = 0; k < 3; k++)
                {
                    float z = k * .055f + .01f, long1 = .05f + .02f * MathF.Sin(i * 3 + k * 2);
                    side.Add(fur, Limb(new(-.02f, thick * 1.1f - .04f, z), new(-.03f, thick * 1.25f - .012f, z - long1), .014f, .002f),
                        Limb(new(-thick * .8f, -.03f, z), new(-thick - .012f, -.06f, z - long1), .016f, .002f),
                        Limb(new(-.025f, -thick * 1.15f - .01f, z), new(-.03f, -thick * 1.25f - .04f - long1 * .8f, z - .02f), .016f, .002f));
                }
            });
        body.At("Chest").BothSides(side =>
        {
            for (int k = 0; k < 7; k++)
                side.Add(fur, Limb(new(-.03f, -.2f + k * .012f, -.16f + k * .055f), new(-.035f, -.3f + k * .016f, -.18f + k * .055f), .02f, .002f),
                    Limb(new(-.1f, -.1f, -.16f + k * .055f), new(-.14f, -.19f, -.2f + k * .055f), .018f, .002f));
        });
        foreach (string bone in (string[])["Left Shank", "Left Forearm"])
            body.At("Hips").BothSides(side =>
            {
                var (leg, tip) = (side.At(bone), side.At(bone).Tip(bone));
                for (int k = 0; k < 6; k++)
                {
                    var (sin, cos) = MathF.SinCos(k * 1.05f);
                    var around = new Vector3(cos, 0, sin);
                    leg.Add(fur, Limb(tip * .72f + around * .026f, tip * 1.04f + around * .05f, .016f, .002f));
                }
            });
    }

    /// <summary>Wide, wet and wrinkled, with nostrils where others have their eyes.</summary>
    static void Snout(Place neck, Clay fur)
    {
        Clay hide = fur with { Blend = .05f }, deep = new(new(.02f, .01f, .01f)) { Blend = .006f, Wet = .6f };
        Clay skin = new(new(.18f, .175f, .18f)) { Wet = .45f, Blend = .03f, Relief = .0025f, Grain = new(.006f), Spots = new(.13f, .125f, .13f, .6f),
            SpotSize = .02f, Glow = .1f };
        Clay bristle = new(new(.12f, .11f, .1f)) { Blend = .002f };
        var head = neck.In(1.4f);
        head.Add(hide, Ball(new(0, .03f, -.01f), new Vector3(.085f, .08f, .125f)), Limb(new(0, .01f, .06f), new(0, -.018f, .285f), .074f, .066f));
        head.On("Jaw").Add(hide with { Blend = .02f }, Limb(new(0, -.075f, .03f), new(0, -.092f, .27f), .045f, .03f));
        // it stands in the blunt end of it as in the middle of a face, and is turned up to whoever it smells
        var nose = head.From(new(0, .012f, .31f)).Turned(pitch: -16).In(1.95f).Finely();
        nose.Add(skin with { Blend = .012f }, Ball(new(0, .002f, .014f), new Vector3(.045f, .03f, .032f)),
            Limb(new(0, .02f, -.035f), new(0, .016f, .01f), .022f, .02f).Wide(1.4f, 1));
        // drawn up, as far as it goes
        for (int i = 0; i < 4; i++)
            nose.Add(skin with { Blend = .004f }, Bow(new(-.03f, .016f - i * .001f, .006f - i * .013f), new(0, .05f + i * .001f, .012f - i * .014f),
                new(.03f, .016f - i * .001f, .006f - i * .013f), .0035f, .0035f));
        nose.BothSides(wing =>
        {
            // a rim round each nostril, and the slit in which it ends
            wing.Add(skin with { Blend = .007f }, Bow(new(-.01f, .004f, .043f), new(-.024f, .026f, .036f), new(-.045f, .002f, .02f), .005f, .006f));
            wing.Carve(deep, Ball(new(-.0215f, .001f, .042f), new Vector3(.0105f, .0098f, .024f)).Turned(roll: 14),
                Limb(new(-.027f, -.004f, .04f), new(-.05f, -.012f, .022f), .0055f, .003f));
            for (int i = 0; i < 4; i++)
                wing.Add(bristle, Limb(new(-.026f - i % 3 * .005f, -.018f - i / 3 * .009f, .024f - i % 3 * .009f),
                    new(-.042f - i % 3 * .007f, -.032f - i / 3 * .012f, .036f - i % 3 * .012f), .002f, .001f));
        });
        nose.Carve(deep, Limb(new(0, .004f, .048f), new(0, -.034f, .036f), .0022f, .0034f));
        head.BothSides(side =>
        {
            // nobody ever opened them
            side.Carve(new(fur.Color.WithAlpha(0)) { Blend = .04f }, Ball(new(-.075f, .055f, .085f), new Vector3(.025f, .02f, .03f)));
            side.Add(hide with { Blend = .012f }, Limb(new(-.07f, .08f, -.05f), new(-.16f, .03f, -.06f), .042f, .052f).Wide(1, .4f),
                Limb(new(-.16f, .03f, -.06f), new(-.19f, -.17f, -.03f), .052f, .02f).Wide(1, .4f));
        });
        // his mouth is shut, as long as he has nothing to say
        Clay lip = new(new(.06f, .035f, .03f)) { Blend = .006f, Wet = .4f }, ivory = new(new(.5f, .43f, .3f)) { Wet = .4f, Blend = .002f };
        head.BothSides(side =>
        {
            side.Add(lip, Strand([new(-.002f, -.07f, .346f), new(-.03f, -.073f, .325f), new(-.05f, -.073f, .24f), new(-.06f, -.066f, .14f),
                new(-.068f, -.05f, .06f)], .007f, .004f));
            for (int i = 0; i < 9; i++)
            {
                float back = i * .016f, wide = .0065f + MathF.Min(i * .0105f, .032f);
                side.Add(ivory, Ball(new(-wide, -.078f, .327f - back), new Vector3(.0062f, .011f, .006f)));
            }
        });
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
        Description = "He goes where you went. Run in a ring, and he loses you in it.",
        Beast = beast, Portrait = 1.1f,
        Proportions = new() { Size = .62f },
        Face = new(Bone.Head, new(0, -.02f, .45f), .4f) { Turn = new(22, 10, 0) },
        Walk = Prowls.Glide with { Speed = 1.5f }, Chase = Prowls.Glide with { Name = "Gallop", Speed = 6.1f },
        Kills =
        [
            // he has him down
            new(Catch.FromBehind, jumpsUp)
            {
                Shows = new(Bone.Head, new(0, -.03f, .45f), .36f) { Turn = new(10, 0, 0) }, Rears = true, View = 96, Ends = .8f,
                Light = new(.8f, .86f, .8f), LitFrom = new(.5f, -.2f, .1f), Air = (new(.03f, .034f, .03f), .7f)
            },
            // along his nose
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, smells)
            {
                Shows = new(Bone.Head, new(0, -.03f, .45f), .25f) { Turn = new(6, 16, 0) }, View = 78, Begins = 4, Ends = .9f,
                Light = new(.8f, .9f, 1), LitFrom = new(-.2f, .25f, 0),
                Air = (new(.008f, .012f, .02f), .9f)
            },
            new(Catch.Anywhere, bows)
            {
                Shows = new(Bone.Head, new(0, -.08f, .4f), .46f) { Turn = new(16, 26, 0) }, Begins = 1.8f, Ends = 1.45f, LitFrom = new(.5f, .1f, .2f),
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
        Temper = new() { Sight = 10, SureSight = 5, View = 360, Hearing = .1f, Patience = 1.5f, Gathers = .6f, Rage = .12f, Trails = true,
            Notices = static him => him.Metres < (him.IsFound ? 8 : 4) },
    };
}
