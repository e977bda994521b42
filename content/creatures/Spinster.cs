/*
 * Builds a beast that walks on eight needles, as one set of data: bones, an idle clip, an attack
 * clip, a gait and a recipe for its shape. The skeleton is the common ground, since the clips, the
 * gait and the shape all look up its bones by their names; whoever renames one must change it in
 * each of them. Legs and Shape are functions, run only when the beast's user calls them, while the
 * clips are bound to the bones at once. Static fields are filled from top to bottom, so the bones
 * have to stand above the beast.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>She has eight needles to walk on, and carries the ball of wool with her.</summary>
public static class Spinster
{
    /// <summary>
    /// Joints and tips are measured from the floor under the body, not from the parent. The shape
    /// below counts from each bone's own joint instead.
    /// </summary>
    static readonly Skeleton bones = new("Spinster",
    [
        new("Body", null, new(0, .66f, 0), new(0, .68f, .24f)), new("Ball", "Body", new(0, .7f, -.2f), new(0, .86f, -.7f)),
        new("Neck", "Body", new(0, .7f, .2f)), new("Head", "Neck", new(0, .76f, .3f), new(0, .96f, .3f)),
        new("Jaw", "Head", new(0, .78f, .33f), new(0, .74f, .4f)),
        .. Enumerable.Range(0, 4).SelectMany(Leg),
    ]);

    /// <summary>
    /// Gives one left leg of three bones; i runs from 0 to 3, but the names count from 1. The first
    /// and last pair reach 14 percent farther out, which keeps them clear of the middle ones.
    /// </summary>
    static IEnumerable<SkeletonBone> Leg(int i)
    {
        // from the foremost to the hindmost
        float degrees = i switch { 0 => 32, 1 => 66, 2 => 104, _ => 143 }, far = i is 0 or 3 ? 1.14f : 1;
        var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
        // Zero degrees points ahead along Z and 90 to the left along negative X. For the foremost
        // leg, a needle's point at .93 comes to x = -.56 and z = .96.
        Vector3 Out(float along, float up) => new(-sin * along * far, up, cos * along * far + .06f - i * .035f);
        yield return new($"Left Thigh {i + 1}", "Body", Out(.1f, .64f), IsLimb: true);
        // The knee lies at 1.06, well above the body at .66, so the leg climbs first and then
        // comes down as a spider's does.
        yield return new($"Left Shank {i + 1}", $"Left Thigh {i + 1}", Out(.42f, 1.06f));
        yield return new($"Left Needle {i + 1}", $"Left Shank {i + 1}", Out(.8f, .46f), Out(.93f, .004f));
    }

    /// <summary>
    /// In the gait i / 2 is the pair and i % 2 the side. Neighbours are half a cycle apart, and
    /// each pair is .07 earlier than the one before it: left 1 to 4 get 0, .43, .86 and .29, right
    /// 1 to 4 get .5, .93, .36 and .79. Repeat brings the negative ones back into 0 to 1.
    /// </summary>
    public static readonly Beast Beast = new("Spinster")
    {
        Skeleton = bones,
        Stand = new ObjectClip("Count stitches", 4.4f)
        {
            Loops = true,
            Tracks =
            [
                new("Head")
                {
                    // Close pairs of keys make the head snap round, 44 degrees between 2 and 2.2
                    // seconds, and far ones let it dwell. The first and last are equal, or the
                    // loop would jerk.
                    Angles = [(0, new(4, 0, 0)), (.5f, new(4, 0, 0)), (.7f, new(6, 24, 12)), (2, new(4, 26, 14)), (2.2f, new(8, -18, -20)),
                        (3.9f, new(6, -20, -22)), (4.1f, new(4, 0, 0)), (4.4f, new(4, 0, 0))]
                },
                new("Jaw")
                {
                    Angles = [(0, new(2, 0, 0)), (.3f, new(7, 0, 0)), (.6f, new(2, 0, 0)), (1.4f, new(2, 0, 0)), (1.6f, new(9, 0, 0)),
                        (1.9f, new(2, 0, 0)), (4.4f, new(2, 0, 0))]
                },
                new("Ball") { Angles = [(0, new(0, 0, 0)), (1.1f, new(3, 3, 0)), (2.2f, new(0, 0, 0)), (3.3f, new(3, -3, 0)), (4.4f, new(0, 0, 0))] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Stab", 1)
        {
            Tracks =
            [
                new("Body") { Angles = [(0, default), (.3f, new(-24, 0, 0)), (.45f, new(14, 0, 0)), (1, default)] },
                new("Head") { Angles = [(0, default), (.3f, new(-26, 0, 24)), (.45f, new(-10, 0, 0)), (1, default)] },
                new("Jaw") { Angles = [(0, default), (.3f, new(34, 0, 0)), (.5f, new(30, 0, 0)), (1, default)] },
            ],
        }.On(bones),
        // four needles stand while the four beside them step, rippling from behind
        Legs = () => new()
        {
            Legs = [.. Enumerable.Range(0, 8)
                .Select(i => new WalkingLeg($"{(i % 2 == 0 ? "Left" : "Right")} Thigh {i / 2 + 1}", Maths.Repeat((i / 2 + i) % 2 * .5f - i / 2 * .07f, 1)))],
            Cycle = .7f, Stride = .85f, Ground = .6f, Lift = .16f, Roll = 14, Bounce = .012f, Reach = 1.1f,
        },
        Shape = body =>
        {
            body.Hollows = new(.16f, .1f, .1f, .6f);
            Clay skin = new(new(.66f, .6f, .55f))
            {
                Blend = .025f, Spots = new(.45f, .32f, .33f, .5f), SpotSize = .03f, Relief = .002f, Grain = new(.015f, .05f, .015f), Folds = .8f, Wet = .3f
            };
            Clay wool = new(new(.42f, .1f, .1f)) { Stuff = Stuff.Cloth, Blend = .006f, Spots = new(.26f, .05f, .06f, .6f), SpotSize = .08f };
            Clay shawl = new(new(.17f, .17f, .2f)) { Stuff = Stuff.Cloth, Blend = .02f }, steel = new(new(.5f, .5f, .52f)) { Wet = 1, Blend = .004f };

            // threads wound round and round, this way and that
            var ball = body.At("Ball");
            Vector3 middle = new(0, .1f, -.24f);
            ball.Add(wool, Ball(middle, .25f));
            // A fixed seed winds the same ball every time. Another draw in the loop would change
            // all threads after it.
            Random chance = new(3);
            // Nine bundles of six threads: i / 6 picks the bundle's direction and i % 6 fans it
            // out by 4 degrees. Thread 13 is the second of bundle 2, with a roll of 4 + 134 = 138.
            for (int i = 0; i < 54; i++)
                ball.Add(wool with { Color = (wool.Color * (.8f + chance.NextSingle() * .5f)).WithAlpha(1) },
                    Ring(middle, .247f + chance.NextSingle() * .012f, .0125f).Turned(pitch: i / 6 * 41 + chance.Next(-9, 9), roll: i % 6 * 4 + i / 6 * 67));
            body.At("Body").Add(shawl with { Blend = .05f }, Ball(new(0, .005f, .02f), new Vector3(.14f, .11f, .2f)));
            // Reaches back until it ends inside the ball of wool, so no gap shows between them.
            body.At("Body").Add(shawl with { Blend = .04f }, Limb(new(0, .02f, -.1f), new(0, .04f, -.3f), .07f, .06f));
            // the shawl's fringe
            for (int i = 0; i < 70; i++)
            {
                // Five lengths take turns, .06, .082, .104, .071 and .093; 70 is a multiple of
                // five, so the pattern closes without a seam.
                float angle = i * MathF.Tau / 70, down = .06f + i * 7 % 5 * .011f;
                // The roots lie on an oval just under the surface of the body, which hides where
                // they begin.
                Vector3 way = new(MathF.Sin(angle), 0, MathF.Cos(angle)), at = way * new Vector3(.133f, 0, .19f) + new Vector3(0, -.025f, .02f);
                body.At("Body").Add(shawl with { Blend = .004f },
                    Strand([at, at + way * .016f - new Vector3(0, down * .5f, 0), at + way * .006f - new Vector3(0, down, 0)], .0055f, .0035f));
            }
            body.At("Neck").Add(skin, Hold.Bends, Limb(new(0, -.01f, -.05f), body.At("Neck").Tip("Neck") + new Vector3(0, .02f, 0), .05f, .042f));

            body.BothSides(side =>
            {
                for (int i = 1; i <= 4; i++)
                {
                    // Each of the three is seen from the joint of its own bone, so shares of them
                    // are places along that bone.
                    Vector3 knee = side.At($"Left Thigh {i}").Tip($"Left Thigh {i}"), ankle = side.At($"Left Shank {i}").Tip($"Left Shank {i}"),
                        tip = side.At($"Left Needle {i}").Tip($"Left Needle {i}");
                    // thin arms, bent where no arm bends
                    side.At($"Left Thigh {i}").Add(skin, Hold.Bends, Limb(default, knee * .4f, .034f, .032f), Limb(knee * .4f, knee, .032f, .02f));
                    // Slightly thicker than both limbs that meet here, it covers the joint when
                    // the knee bends.
                    side.At($"Left Shank {i}").Add(skin with { Blend = .014f }, Ball(default, .024f));
                    side.At($"Left Shank {i}").Add(skin, Hold.Bends, Limb(default, ankle * .3f, .021f, .026f), Limb(ankle * .3f, ankle, .026f, .013f));
                    // a fist around a knitting needle
                    var hand = side.At($"Left Needle {i}");
                    hand.Add(skin with { Blend = .012f }, Ball(new(0, 0, 0), new Vector3(.021f, .03f, .024f)));
                    // Four rings from 2 to 13 percent of the way down the needle, close enough
                    // together to look like fingers.
                    for (int finger = 0; finger < 4; finger++)
                        hand.Add(skin with { Blend = .003f }, Ring(tip * (.02f + finger * .036f), .0155f, .0075f).Turned(roll: 14));
                    // The negative share lets the needle stick out behind the fist; the last 7
                    // percent narrow to the point.
                    hand.Add(steel, Limb(tip * -.28f, tip * .93f, .0068f, .0062f), Limb(tip * .93f, tip, .0062f, .0012f));
                    hand.Add(steel with { Color = new(.5f, .07f, .07f) }, Ball(tip * -.29f, .014f));
                }
            });

            // Lengths on the head are counted in units of .205 from here on, so the hair's .375 is
            // about .077 metres.
            var head = body.At("Head").In(.205f);
            // Spots and relief are restated for those units: .15 of .205 is again about .03.
            var face = skin with { SpotSize = .15f, Relief = .009f, Grain = new(.05f, .14f, .05f) };
            head.Skull(face with { Relief = .004f }, .1f);
            head.Nose(face with { Relief = 0 }, 1.25f);
            head.Mouth(face with { Color = new(.42f, .24f, .25f), Relief = 0 }, .15f, .016f, -.03f, gap: .03f, teeth: new(new(.5f, .42f, .25f)) { Wet = .9f });
            Clay black = new(new(.02f, .015f, .02f)) { Wet = 1, Blend = .004f };
            // One real eye and three black beads on each side make eight. Every bead is sunk by .3
            // of its size, so that it sits in the face.
            head.BothSides(side =>
            {
                side.Ear(face with { Relief = 0 }, .9f);
                side.Eye(face with { Relief = 0 }, new(new(.75f, .73f, .66f)) { Wet = 1 }, new(new(.3f, .36f, .38f)) { Wet = 1 }, open: .9f);
                // and the others
                foreach (var (x, y, size) in ((float, float, float)[])[(-.07f, .62f, .03f), (-.19f, .6f, .036f), (-.27f, .5f, .026f)])
                    side.Add(black, Ball(side.Front(x, y) - new Vector3(0, 0, size * .3f), size));
            });
            Clay hair = new(new(.55f, .54f, .52f)) { Blend = .02f, Relief = .012f, Grain = new(.03f, .3f, .03f), Folds = .8f };
            head.Add(hair, Ball(new(0, .71f, -.1f), new Vector3(.375f, .335f, .42f)));
            head.Add(hair with { Blend = .03f }, Ball(new(0, 1.05f, -.26f), new Vector3(.16f, .14f, .16f)));
            // Runs slantwise through the middle of the knot of hair above; move both together.
            head.Add(steel, Limb(new(-.36f, 1.17f, -.2f), new(.34f, .98f, -.36f), .014f, .01f));
        },
    };
}
