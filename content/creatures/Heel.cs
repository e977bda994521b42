using static Engine.Shape;

namespace HollowHunt;

/// <summary>A hound far too long, on four hands. He has no eyes: his nose, which is a man's, goes over the floor where somebody went.</summary>
public static class Heel
{
    const int Backs = 6;

    static readonly Skeleton bones = new("Heel",
    [
        new("Hips", null, new(0, .6f, -.72f)), .. Enumerable.Range(1, Backs).Select(i =>
            new SkeletonBone($"Back {i}", i == 1 ? "Hips" : $"Back {i - 1}", new(0, .6f + .035f * MathF.Sin(i * .5f), -.72f + i * .165f))),
        new("Chest", $"Back {Backs}", new(0, .6f, .42f)), new("Neck", "Chest", new(0, .64f, .6f)), new("Head", "Neck", new(0, .68f, .86f), new(0, .66f, 1.2f)),
        new("Jaw", "Head", new(0, .64f, .9f), new(0, .6f, 1.14f)), new("Left Ear", "Head", new(-.085f, .77f, .88f), new(-.135f, .56f, .88f)),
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
    static readonly Vector3 swallowed = new(0, -.05f, -.02f), brought = new(0, .235f, .62f), laid = new(0, -.5f, .8f);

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

    /// <summary>He looks up from what he has brought.</summary>
    static Ending Brings(string name, float cocks, bool lays) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Neck") { Angles = [(0, new(40, 0, 0)), (Rhythm.Hush * .7f, new(40, 0, 0)), (Rhythm.Hush, new(-34, 0, 0)), (Rhythm.Length, new(-36, 0, 0))] },
            new("Head")
            {
                Angles = [(0, new(24, 0, 0)), (Rhythm.Hush * .7f, new(24, 0, 0)), (Rhythm.Hush, new(4, 0, 0)), (.8f, new(2, 0, cocks)),
                    (1.5f, new(2, 0, cocks)), (1.65f, new(2, 0, -cocks)), (Rhythm.Length, new(2, 0, -cocks))]
            },
            Pants(lays ? 1 : Rhythm.Hush), Wags(Rhythm.Length, 30, 12),
            !lays ? keeps : new("Shoe") { Position = [(0, brought), (.95f, brought), (1.25f, laid), (Rhythm.Length, laid)] },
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
                Position = [(0, new(0, .6f, -.72f)), (Rhythm.Hush, new(0, .62f, -.4f)), (Rhythm.Length, new(0, .62f, -.4f))],
                Angles = [(0, default), (Rhythm.Hush, new(-66, 0, 0)), (Rhythm.Length, new(-66, 0, 0))]
            },
            new("Neck") { Angles = [(0, default), (Rhythm.Hush, new(30, 0, 0)), (Rhythm.Length, new(34, 0, 0))] },
            new("Head") { Angles = [(0, default), (Rhythm.Hush, new(30, 0, 0)), (.9f, new(30, 0, 22)), (1.4f, new(30, 0, 22)),
                (Rhythm.Length, new(30, 0, -20))] },
            new("Left Upper Arm") { Angles = [(0, default), (Rhythm.Hush, new(-42, 0, -24)), (Rhythm.Length, new(-42, 0, -24))] },
            new("Right Upper Arm") { Angles = [(0, default), (Rhythm.Hush, new(-42, 0, 24)), (Rhythm.Length, new(-42, 0, 24))] },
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
        body.Hollows = new(.2f, .13f, .1f, .7f);
        body.Ridges = new(.86f, .78f, .7f, .35f);
        // a pointer's patches
        Clay fur = new(new(.8f, .77f, .7f))
        {
            Blend = .04f, Spots = new(.09f, .055f, .04f, .97f), SpotSize = .24f, Relief = .005f, Grain = new(.012f, .012f, .07f), Folds = .7f, Wet = .45f,
                Glow = .1f
        };
        Clay flesh = new(new(.7f, .55f, .48f)) { Blend = .012f, Wet = .35f, Spots = new(.5f, .34f, .31f, .5f), SpotSize = .03f, Glow = .06f };
        Clay nail = new(new(.36f, .3f, .22f)) { Wet = .3f, Blend = .002f };

        body.At("Chest").Add(fur with { Blend = .06f }, Ball(new(0, -.06f, .02f), new Vector3(.135f, .18f, .22f)).Turned(pitch: -8));
        body.At("Hips").Add(fur with { Blend = .06f }, Ball(new(0, -.02f, -.02f), new Vector3(.105f, .11f, .16f)));
        for (int i = 1; i <= Backs; i++)
        {
            var place = body.At($"Back {i}");
            var tip = place.Tip($"Back {i}");
            float thick = .078f + .016f * MathF.Abs(i - 2.5f);
            place.Add(fur with { Blend = .05f }, Hold.Bends, Limb(new Vector3(0, -.03f, 0) - tip * .3f, tip + new Vector3(0, -.03f, 0), thick,
                thick + .006f).Wide(1, 1.2f));
            // the bones of a spine that never ends
            for (int k = 0; k < 4; k++)
                place.Add(fur with { Blend = .012f, Relief = 0 }, Ball(place.Touch(tip * (k / 4f), Vector3.UnitY), new Vector3(.014f, .02f, .013f)));
        }
        body.At("Neck").Add(fur, Hold.Bends, Limb(new(0, -.03f, -.08f), body.At("Neck").Tip("Neck") + new Vector3(0, -.01f, 0), .105f, .068f).Wide(.85f));

        // whoever held the lead let go long ago
        Clay leather = new(new(.72f, .05f, .04f)) { Wet = .7f, Blend = .004f, Glow = .12f };
        body.At("Neck").Add(leather, Ring(new(0, -.015f, .05f), .112f, .02f).Turned(pitch: 84).Wide(1, 1.1f));
        body.At("Neck").Add(new(new(.9f, .7f, .3f)) { Wet = 1, Blend = .002f, Glow = .2f }, Ball(new(0, -.16f, .06f), new Vector3(.034f, .04f, .01f)));

        void Flesh(Place side, Clay clay, string bone, float from, float middle, float where, float to)
        {
            var place = side.At(bone);
            var tip = place.Tip(bone);
            place.Add(clay, Hold.Bends, Limb(default, tip * where, from, middle), Limb(tip * where, tip, middle, to));
        }
        body.BothSides(side =>
        {
            for (int i = 0; i < 8; i++)
            {
                var ribs = side.At("Chest");
                var points = new Vector3[7];
                for (int k = 0; k < points.Length; k++)
                {
                    var (sin, cos) = MathF.SinCos(1 - k * .32f);
                    points[k] = ribs.Touch(new(0, -.05f, .13f - i * .048f - k * .01f), new(-cos, sin, 0));
                }
                ribs.Add(fur with { Blend = .014f, Relief = .002f }, Strand(points, .011f, .008f));
            }
            Flesh(side, fur, "Left Thigh", .095f, .075f, .4f, .04f);
            Flesh(side, fur, "Left Upper Arm", .08f, .062f, .4f, .038f);
            // skin shows where the fur ends, as below a sleeve
            Flesh(side, flesh with { Blend = .03f }, "Left Shank", .041f, .038f, .3f, .024f);
            Flesh(side, flesh with { Blend = .03f }, "Left Forearm", .039f, .037f, .3f, .024f);
            side.Finely().Planted(flesh, nail, "Left Hand", "Left Fingers", 1.2f);
            side.Finely().Planted(flesh, nail, "Left Hind Hand", "Left Hind Fingers", 1.2f);
            Flesh(side, fur with { Blend = .02f }, "Left Ear", .022f, .042f, .7f, .03f);
        });
        for (int i = 1; i <= 3; i++)
        {
            var place = body.At($"Tail {i}");
            place.Add(fur with { Blend = .02f }, Hold.Bends, Limb(default, place.Tip($"Tail {i}"), .034f - i * .006f, .028f - i * .006f));
        }
        Tufts(body, fur);
        Head(body, fur, flesh);
        Shoe(body.At("Shoe"));
    }

    /// <summary>Wet hair stands together in points.</summary>
    static void Tufts(Sculpture body, Clay fur)
    {
        Random chance = new(3);
        var wet = fur with { Blend = .012f, Relief = 0, Wet = .3f, Tip = new(.36f, .3f, .26f, .5f) };
        for (int i = 0; i < 190; i++)
        {
            float z = .5f - i / 190f * 1.3f, around = (chance.NextSingle() - .5f) * 2.6f;
            var place = body.At(z > .36f ? "Chest" : z < -.6f ? "Hips" : $"Back {Math.Clamp((int)((z + .72f) / .165f), 1, Backs)}");
            var (sin, cos) = MathF.SinCos(around);
            var at = body.Touch(new(0, .56f, z), new(sin, cos, 0)) + place.Joint("Hips") - body.Joint("Hips");
            place.Add(wet, Limb(at - new Vector3(sin, cos, 0) * .012f, at + new Vector3(sin * .018f, cos * .018f - .004f,
                -.055f - .03f * chance.NextSingle()), .0125f, .0025f));
        }
    }

    /// <summary>From the nose down he is a man; above it there is nothing but fur.</summary>
    static void Head(Sculpture body, Clay fur, Clay flesh)
    {
        var head = body.At("Head").From(new(0, -.09f, .04f)).In(.25f);
        Clay skin = flesh with { Blend = .06f, SpotSize = .09f, Wet = .5f };
        Clay hair = fur with { Color = new(.52f, .47f, .41f), Wet = .3f, Blend = .05f, Relief = .02f, Grain = new(.05f, .25f, .05f), SpotSize = .3f,
            Glow = .03f };
        head.Skull(skin, .2f);
        head.Nose(skin, 2.1f);
        head.Mouth(skin with { Color = new(.5f, .24f, .22f), Wet = .8f }, .2f, .03f, .1f, .06f, .07f, new(new(.8f, .72f, .52f)) { Wet = .9f });
        head.Add(hair, Ball(new(0, .62f, -.06f), new Vector3(.4f, .42f, .48f)), Ball(new(0, .44f, .28f), new Vector3(.29f, .13f, .19f)));
        head.Add(hair, Ball(new(0, .2f, -.14f), new Vector3(.32f, .36f, .34f)));
        Random chance = new(8);
        var wet = hair with { Blend = .02f, Relief = 0, Tip = new(.3f, .25f, .21f, .5f), Wet = .3f };
        for (int i = 0; i < 110; i++)
        {
            // it grows down over where his eyes would be
            float x = (i % 22 - 10.5f) * .031f, from = .5f + .11f * (i / 22);
            var root = head.Front(x, from);
            head.Add(wet, Strand([root - new Vector3(0, 0, .02f), root + new Vector3(x * .1f, -.09f, .03f),
                root + new Vector3(x * .25f, -.17f - .12f * chance.NextSingle() - .2f * MathF.Abs(x), .015f - MathF.Abs(x) * .2f)], .026f, .006f));
        }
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
        Face = new(Bone.Head, new(0, .005f, .13f), .25f),
        Walk = Prowls.Glide with { Speed = 1.5f }, Chase = Prowls.Glide with { Name = "Gallop", Speed = 6.1f },
        Kills =
        [
            new(Catch.FromBehind, jumpsUp) { Looks = new(0, 160, 0), Over = 180, Rears = true },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Brings("Fetch", -16, false)) { Over = 80, Ends = .6f },
            new(Catch.Anywhere, Brings("Lay Down", 12, true)) { Looks = new(50, 0, 0) },
        ],
        Rhythm = new() { Cocks = .25f, Comes = [.4f, 1], Takes = .16f },
        Voice = new()
        {
            Pitch = 150, Length = .8f, Rough = .5f, Breath = .95f, Wet = .6f, Front = .8f, Open = .7f,
            Pants = .5f, Calls = "c - - c - - c2", Stays = Nearby.Sniffs, Cry = Screams.Bayed
        },
        Tread = Treads.Palms,
        Temper = new() { Sight = 10, SureSight = 5, View = 360, Hearing = .1f, Patience = 1.5f, Gathers = .6f, Rage = .2f, Trails = true,
            Notices = static him => him.Metres < (him.IsFound ? 8 : 4) },
    };
}
