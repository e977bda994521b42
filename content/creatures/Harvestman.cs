/*
 * Builds the eight-legged beast that people can ride: its skeleton, clips, gait and body. Beast
 * gathers all of it for other code, which can also read Saddle, Handle and Middle. Static fields
 * are filled from top to bottom, so the skeleton has to stand above Beast, whose clips are bound
 * to it at once. Sculpt is handed over uncalled as Shape and finds its bones by name, so the names
 * in the skeleton, the clips, the gait and Sculpt must agree.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A sack of chaff on eight long shins. It has learnt that walls are fields as well.</summary>
public static class Harvestman
{
    /// <summary>Where one sits, and the handle of the sickle that one holds on to.</summary>
    public static readonly Vector3 Saddle = new(0, 1.24f, -.12f), Handle = new(.15f, 1.5f, .27f);

    /// <summary>Metres from its feet to its middle.</summary>
    public const float Middle = 1;

    /// <summary>
    /// The body's joint stands at a height of 1. That number comes back in Middle, and in Sculpt,
    /// which takes 1 off Saddle and Handle; whoever raises one has to raise the others. Bones are
    /// listed for the left, though the clips and the gait name right ones too.
    /// </summary>
    static readonly Skeleton bones = new("Harvestman",
    [
        new("Body", null, new(0, 1, 0), new(0, 1, .4f)), new("Rump", "Body", new(0, 1, -.2f), new(0, 1.02f, -.75f)),
        new("Head", "Body", new(0, 1, .34f), new(0, .98f, .62f)), new("Left Fang", "Head", new(-.07f, .95f, .54f), new(-.04f, .7f, .66f)),
        .. Enumerable.Range(0, 4).SelectMany(Leg),
    ]);

    /// <summary>
    /// Gives thigh, shin and blade for one leg, each hung on the bone before it. It counts from 0,
    /// but the names count from 1: leg 3 becomes "Left Thigh 4".
    /// </summary>
    static IEnumerable<SkeletonBone> Leg(int i)
    {
        // from the foremost to the hindmost
        float degrees = i switch { 0 => 28, 1 => 65, 2 => 108, _ => 148 }, far = i is 0 or 3 ? 1.12f : 1;
        var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
        // Turns a distance from the body and a height into a point on the left, where x is below
        // 0. For leg 0, Out(1.5, .006) gives x = -.47 * 1.68 = -.79 and z = .88 * 1.68 + .05 =
        // 1.53. For leg 3, z is -1.52, so the foremost and hindmost points stand about equally far
        // out.
        Vector3 Out(float along, float up) => new(-sin * along * far, up, cos * along * far + .05f - i * .05f);
        yield return new($"Left Thigh {i + 1}", "Body", Out(.24f, .97f), IsLimb: true);
        // The knee is at 1.72, far above the body, and the shin falls from there to .62. Thigh and
        // shin are given no end here; Sculpt asks Tip for it.
        yield return new($"Left Shin {i + 1}", $"Left Thigh {i + 1}", Out(.84f, 1.72f));
        yield return new($"Left Blade {i + 1}", $"Left Shin {i + 1}", Out(1.34f, .62f), Out(1.5f, .006f));
    }

    /// <summary>
    /// In the tracks for eight legs an even i is left, and i / 2 + 1 is the leg's number. The gait
    /// gives legs 1 to 4 the phases 0, .43, .86, .29 on the left and .5, .93, .36, .79 on the
    /// right: partners are half a round apart, and .07 less for each pair makes the ripple. Repeat
    /// lifts what falls below 0, as -.07 to .93. The standing clip loops, so its tracks end in the
    /// angles they began with.
    /// </summary>
    public static readonly Beast Beast = new("Harvestman")
    {
        Skeleton = bones, Weight = 180,
        Stand = new ObjectClip("Listen", 3.6f)
        {
            Loops = true,
            Tracks =
            [
                new("Rump") { Angles = [(0, default), (.9f, new(4, 0, 0)), (1.8f, default), (2.7f, new(4, 2, 0)), (3.6f, default)] },
                new("Head") { Angles = [(0, default), (.5f, default), (.6f, new(0, 13, 6)), (1.9f, new(0, 13, 6)), (2, new(4, -12, -8)), (3.4f, default),
                    (3.6f, default)] },
                new("Left Fang") { Angles = [(0, default), (.3f, new(-14, 0, 8)), (.5f, default), (2.2f, default), (2.3f, new(-14, 0, 8)), (2.5f, default),
                    (3.6f, default)] },
                new("Right Fang") { Angles = [(0, default), (.4f, default), (.6f, new(-14, 0, -8)), (.8f, default), (2.4f, new(-14, 0, -8)), (2.6f, default),
                    (3.6f, default)] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Reap", .9f)
        {
            Tracks =
            [
                new("Body") { Angles = [(0, default), (.26f, new(-13, 0, 0)), (.4f, new(15, 0, 0)), (.9f, default)] },
                new("Left Fang") { Angles = [(0, default), (.26f, new(-70, 0, 40)), (.4f, new(16, 0, -12)), (.9f, default)] },
                new("Right Fang") { Angles = [(0, default), (.26f, new(-70, 0, -40)), (.4f, new(16, 0, 12)), (.9f, default)] },
            ],
        }.On(bones),
        Leap = new ObjectClip("Leap", .5f)
        {
            Tracks =
            [
                .. Enumerable.Range(0, 8).Select(i => new ObjectTrack($"{(i % 2 == 0 ? "Left" : "Right")} Thigh {i / 2 + 1}")
                {
                    Angles = [(0, default), (.16f, new(i < 4 ? -12 : 12, 0, i % 2 == 0 ? -20 : 20))],
                }),
            ],
        }.On(bones),
        // four feet stand while the four beside them step, rippling from behind
        Legs = () => new()
        {
            Legs = [.. Enumerable.Range(0, 8)
                .Select(i => new WalkingLeg($"{(i % 2 == 0 ? "Left" : "Right")} Thigh {i / 2 + 1}", Maths.Repeat((i / 2 + i) % 2 * .5f - i / 2 * .07f, 1)))],
            Cycle = .8f, Stride = 1.7f, Ground = .6f, Lift = .24f, Roll = 8, Bounce = .02f, Reach = 1.5f, ClimbsFrom = Middle,
        },
        Flesh =
        [
            ("Body", .26f), ("Rump", .26f), ("Head", .12f),
            .. Enumerable.Range(1, 4).SelectMany(i => new[] { ($"Left Thigh {i}", .05f), ($"Left Shin {i}", .035f), ($"Left Blade {i}", .025f) }),
        ],
        Shape = Sculpt,
    };

    static void Sculpt(Sculpture body)
    {
        (body.Scale, body.Hollows) = (1.5f, new(.12f, .09f, .06f, .6f));
        Clay sack = new(new(.47f, .38f, .24f))
        {
            Stuff = Stuff.Cloth, Blend = .05f, Relief = .012f, Grain = new(.05f, .05f, .2f), Folds = .7f, Spots = new(.25f, .18f, .11f, .6f), SpotSize = .2f,
        };
        Clay shell = new(new(.16f, .11f, .09f)) { Blend = .02f, Relief = .002f, Wet = .5f, Spots = new(.32f, .2f, .1f, .5f), SpotSize = .07f },
            steel = new(new(.42f, .42f, .43f)) { Wet = 1, Blend = .004f }, wood = new(new(.36f, .22f, .12f)) { Stuff = Stuff.Wood, Blend = .008f },
            straw = new(new(.72f, .58f, .3f)) { Blend = .003f }, cord = new(new(.58f, .48f, .3f)) { Stuff = Stuff.Cloth, Blend = .005f };

        body.At("Body").Add(shell, Ball(new(0, -.03f, .05f), new Vector3(.3f, .17f, .36f)));
        var rump = body.At("Rump");
        rump.Add(sack, Ball(new(0, .02f, -.3f), new Vector3(.35f, .29f, .44f)), Ball(new(0, .03f, .02f), new Vector3(.3f, .2f, .26f)));
        // it has been sewn up again and again
        for (int i = 0; i < 13; i++)
        {
            float z = -.62f + i * .05f;
            // Touch finds the ends of the stitch on the sack, so the seam follows its curve. The
            // second end lies .02 further ahead, which sets the stitch aslant.
            var from = rump.Touch(new(-.035f, .05f, z), Vector3.UnitY);
            rump.Add(cord, Limb(from, rump.Touch(new(.035f, .05f, z + .02f), Vector3.UnitY), .008f, .008f));
        }
        // The fixed seed gives the same straw whenever the body is built. Two numbers are drawn
        // for a straw, first its distance from the middle, then its length; another draw in
        // between would change all that follow.
        Random chance = new(8);
        for (int i = 0; i < 46; i++)
        {
            // 2.4 radians are about 137.5 degrees, so straws that follow on one another stand well
            // apart and form no rows.
            float angle = i * 2.4f, out_ = .02f + .1f * chance.NextSingle();
            // The roots at z = -.7 lie just inside the sack, which ends at -.3 - .44 = -.74, so no
            // straw floats behind it.
            Vector3 way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), -1.4f).Normalized, root = new(way.X * out_, .04f + way.Y * out_, -.7f);
            rump.Add(straw, Limb(root, root + way * (.13f + .14f * chance.NextSingle()), .006f, .003f));
        }

        var head = body.At("Head");
        head.Add(shell, Ball(new(0, 0, .06f), new Vector3(.13f, .1f, .18f)));
        Clay eye = new(new(.75f, .62f, .25f)) { Wet = 1, Glow = .25f, Blend = .003f };
        body.BothSides(side =>
        {
            var (face, fang) = (side.At("Head"), side.At("Left Fang"));
            // An eye's middle is set back by .3 of its size, so .7 of it stands out: .018 for the
            // one of .026.
            foreach (var (x, y, size) in ((float, float, float)[])[(-.03f, .05f, .017f), (-.075f, .055f, .026f), (-.1f, .015f, .014f), (-.052f, .08f, .011f)])
                face.Add(eye, Ball(face.Front(x, y) - new Vector3(0, 0, size * .3f), size));
            // two sickles, and it keeps them sharp
            fang.Add(shell, Ball(new(0, 0, -.02f), .05f));
            fang.Add(steel, [.. Bow(default, new(-.14f, -.1f, .12f), fang.Tip("Left Fang"), .02f, .003f, 7).Select(s => s.Wide(.4f, 1.6f))]);
            for (int i = 1; i <= 4; i++)
            {
                var thigh = side.At($"Left Thigh {i}");
                var shin = side.At($"Left Shin {i}");
                var blade = side.At($"Left Blade {i}");
                Vector3 knee = thigh.Tip($"Left Thigh {i}"), ankle = shin.Tip($"Left Shin {i}"), tip = blade.Tip($"Left Blade {i}");
                thigh.Add(shell, Hold.Bends, Limb(default, knee * .25f, .075f, .055f), Limb(knee * .25f, knee, .055f, .034f));
                shin.Add(shell, Ball(default, .05f));
                shin.Add(shell, Hold.Bends, Limb(default, ankle * .3f, .036f, .034f), Limb(ankle * .3f, ankle, .034f, .022f));
                blade.Add(cord, Ring(tip * .05f, .026f, .009f), Ring(tip * .09f, .025f, .009f));
                // The steel begins a twentieth of its length above the ankle, so that it sits in
                // the shin and leaves no gap, and runs to its point in the last twentieth.
                blade.Add(steel, Limb(tip * -.05f, tip * .95f, .02f, .011f).Wide(.6f, 1.3f), Limb(tip * .95f, tip, .011f, .002f));
                // bristles that feel a breath
                for (int hair = 0; hair < 7; hair++)
                {
                    var root = ankle * (.1f + hair * .12f);
                    shin.Add(shell with { Blend = .003f }, Limb(root, root + new Vector3(hair % 2 == 0 ? -.06f : .02f, .05f, hair % 3 * .03f - .03f), .005f,
                        .001f));
                }
            }
        });

        // a saddle of sacking on a board, and the handle of a broken scythe to hold on to
        Vector3 seat = Saddle - new Vector3(0, 1, 0), grip = Handle - new Vector3(0, 1, 0);
        // Places count from the joint of their bone, and this one is at a height of 1: that is why
        // seat and grip are 1 lower than Saddle and Handle.
        var back = body.At("Body");
        back.Add(wood, Block(seat + new Vector3(0, -.075f, .02f), new(.34f, .05f, .54f), .02f));
        back.Add(sack with { Color = new(.34f, .12f, .1f), Blend = .015f }, Ball(seat + new Vector3(0, -.035f, 0), new Vector3(.16f, .045f, .25f)),
            Limb(seat + new Vector3(-.12f, .02f, -.25f), seat + new Vector3(.12f, .02f, -.25f), .045f, .045f));
        // Handle lies .15 to one side, where a hand goes. The post drops that and stands in the
        // middle, and the bar reaches .21 to both sides, past the hand.
        back.Add(wood, Limb(seat + new Vector3(0, -.06f, .26f), grip with { X = 0 }, .024f, .02f),
            Limb(grip with { X = -.21f }, grip with { X = .21f }, .018f, .018f));
        back.BothSides(side =>
        {
            side.Add(cord, Strand([seat + new Vector3(-.15f, -.08f, .1f), seat + new Vector3(-.3f, -.2f, .12f), seat + new Vector3(-.31f, -.42f, .14f)],
                .011f, .011f));
            // The ring's middle is .05 below the end of the strand, just as much as its radius, so
            // that the two meet.
            side.Add(cord, Ring(seat + new Vector3(-.31f, -.47f, .14f), .05f, .011f).Turned(pitch: 90));
        });
    }
}
