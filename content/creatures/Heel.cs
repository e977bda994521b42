/*
 * Makes the hound that follows trails: skeleton, clips, gait, body, and the endings for those he
 * catches, gathered in Creature. What passes for his head is two hands, which Opens turns apart in
 * the clips, while Mouth moves the little fingers on the jaw bones. Behind builds the face at
 * their back, and the endings show it by grins and comesOut. Static fields are filled from top to
 * bottom, so bones, keeps, beast and the looks must stay above what reads them; the endings are
 * lambdas and read bones when called. Body is handed over as Shape and leaves the finer parts to
 * Wet, Behind, Half and Shoe.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A hound on four hands. Two more have grown out of his eyes, and are what one takes for his head.</summary>
public static class Heel
{
    /// <summary>
    /// It can't be changed alone. The bones of the back are .232 apart, and the chest at z = .4 is
    /// just where a fifth would come, since -.76 + 5 * .232 = .4. Besides, the clips name "Back 2"
    /// and "Back 4" outright, and the form "Back 1".
    /// </summary>
    const int Backs = 4;

    /// <summary>
    /// The sine arches the back a little: its four joints are at about .71, .73, .72 and .69. The
    /// jaws hang on the halves, not on the head, so they go along when the hands open. Left bones
    /// are listed, while clips and gait name right ones as well; a new bone needs "Left" in its
    /// name to be had on both sides.
    /// </summary>
    static readonly Skeleton bones = new("Heel",
    [
        new("Hips", null, new(0, .68f, -.76f)), .. Enumerable.Range(1, Backs).Select(i =>
            new SkeletonBone($"Back {i}", i == 1 ? "Hips" : $"Back {i - 1}", new(0, .68f + .05f * MathF.Sin(i * .75f), -.76f + i * .232f))),
        new("Chest", $"Back {Backs}", new(0, .7f, .4f)), new("Neck", "Chest", new(0, .74f, .58f)), new("Head", "Neck", new(0, .74f, .86f), new(0, .7f, 1.06f)),
        // what one takes for his head
        new("Left Half", "Head", new(-.058f, .735f, .9f)), new("Left Half Fingers", "Left Half", new(-.066f, .725f, 1.08f), new(-.03f, .69f, 1.34f)),
        new("Left Jaw", "Left Half", new(-.066f, .67f, 1.07f), new(-.03f, .6f, 1.26f)),
        // hangs free here, so that it is a thing of its own
        new("Shoe", "Chest", new(0, .16f, .1f), new(0, .16f, .2f)),
        new("Tail 1", "Hips", new(0, .74f, -.9f)), new("Tail 2", "Tail 1", new(0, .88f, -1.04f), new(0, 1.12f, -1.06f)),
        new("Left Thigh", "Hips", new(-.12f, .64f, -.76f), IsLimb: true), new("Left Shank", "Left Thigh", new(-.27f, .5f, -.6f)),
        new("Left Hind Hand", "Left Shank", new(-.27f, .13f, -.84f)), new("Left Hind Fingers", "Left Hind Hand", new(-.27f, .045f, -.64f),
            new(-.27f, .03f, -.4f)),
        new("Left Upper Arm", "Chest", new(-.13f, .64f, .44f), IsLimb: true), new("Left Forearm", "Left Upper Arm", new(-.31f, .51f, .28f)),
        new("Left Hand", "Left Forearm", new(-.28f, .13f, .4f)), new("Left Fingers", "Left Hand", new(-.28f, .045f, .6f), new(-.28f, .03f, .84f)),
    ]);

    /// <summary>He has swallowed it, until he brings it.</summary>
    static readonly Vector3 swallowed = new(0, -.05f, -.02f), brought = new(0, .085f, 1.02f);

    /// <summary>
    /// Counted from the chest, this puts the shoe into the ball of fur that Body lays there. A clip
    /// in which he still has it must carry this track, since the skeleton hangs the shoe in the
    /// open beneath him. Both keys are the same, so that it keeps still between 0 and 9 seconds,
    /// whatever the clip does.
    /// </summary>
    static readonly ObjectTrack keeps = new("Shoe") { Position = [(0, swallowed), (9, swallowed)], Angles = [(0, new(0, 90, 0)), (9, new(0, 90, 0))] };

    /// <summary>Both little fingers, which he has for a jaw.</summary>
    static ObjectTrack[] Mouth((float, Vector3)[] angles) => [new("Left Jaw") { Angles = angles }, new("Right Jaw") { Angles = angles }];

    /// <summary>
    /// An odd number of keys, evenly spread, goes from one side to the other and ends on the side
    /// where it began, so that a looping clip closes without a jerk. Wags(3.4f, 5, 1) gives 5, -5
    /// and 5 degrees at 0, 1.7 and 3.4 seconds. There must be at least one wag: with 0 the only key
    /// would get 0 / 0 for its time. The second bone of the tail hangs on the first and goes along.
    /// </summary>
    static ObjectTrack Wags(float length, float wide, int times) => new("Tail 1")
    {
        Angles = [.. Enumerable.Range(0, times * 2 + 1).Select(i => (i * length / (times * 2), new Vector3(0, i % 2 == 0 ? wide : -wide, 0)))]
    };

    /// <summary>How he carries his head: as high as it goes, and his nose to the ground.</summary>
    static readonly Vector3 proudNeck = new(-48, 0, 0), proudHead = new(66, 0, 0);

    /// <summary>Once to either side over the floor. Then he knows enough, opens his hands for a look at whoever is before him, and goes on.</summary>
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
            .. Opens((0, 8, 6), (1.5f, 8, 6), (1.75f, 44, 20), (2.9f, 48, 20), (3.1f, 8, 6), (3.4f, 8, 6)),
            new("Back 2") { Angles = [(0, new(0, 5, 0)), (1.7f, new(0, -5, 0)), (3.4f, new(0, 5, 0))] },
            new("Back 4") { Angles = [(0, new(0, -6, 0)), (1.7f, new(0, 6, 0)), (3.4f, new(0, -6, 0))] },
            Wags(3.4f, 5, 1),
        ],
    }.On(bones);

    /// <summary>What one took for his head lets go of itself: degrees by which each half is turned away, by the second, and its fingers back again.</summary>
    static ObjectTrack[] Opens(params (float At, float Wide, float Curled)[] keys)
    {
        // Gives four tracks, to be spread among those of a clip. The left turns by minus the
        // degrees and the right by plus, so one set of keys opens both alike.
        return [.. Half("Left", -1), .. Half("Right", 1)];

        // The fingers hang on the half, so their turn is added to its own. The key (1.75f, 44, 20)
        // turns the right half by 44 and its fingers back by 20, which leaves them 24 from
        // straight ahead. A Curled below 0 bends them outwards instead: 104 and -16 make 120. The
        // jaw gets no counterturn here and follows the palm by the full 44.
        ObjectTrack[] Half(string side, int way) =>
        [
            new($"{side} Half") { Angles = [.. keys.Select(key => (key.At, new Vector3(0, way * key.Wide, 0)))] },
            new($"{side} Half Fingers") { Angles = [.. keys.Select(key => (key.At, new Vector3(0, -way * key.Curled, 0)))] },
        ];
    }

    /// <summary>Down on his elbows over what he has brought. Then he looks up, and has more to hold than to show.</summary>
    static readonly Ending bows = static _ => new ObjectClip("Ask For More", Rhythm.Length)
    {
        Tracks =
        [
            Wags(Rhythm.Length, 20, 12), .. Opens((0, 0, 0), (.55f, 0, 0), (.7f, 66, -12), (1.22f, 62, -12), (1.32f, 104, -16),
                (Rhythm.Length, 108, -10)),
            .. Mouth([(0, default), (.55f, default), (.7f, new(24, 0, 0)), (Rhythm.Length, new(24, 0, 0))]),
            new("Hips")
            {
                Position = [(0, new(0, .62f, -.76f)), (Rhythm.Length, new(0, .62f, -.76f))],
                Angles = [(0, new(16, 0, 0)), (Rhythm.Length, new(16, 0, 0))]
            },
            new("Neck") { Angles = [(0, new(20, 0, 0)), (Rhythm.Hush * .8f, new(20, 0, 0)), (Rhythm.Hush, new(-50, 0, 0)), (Rhythm.Length, new(-50, 0, 0))] },
            new("Head")
            {
                Angles = [(0, new(30, 0, 0)), (Rhythm.Hush * .8f, new(30, 0, 0)), (Rhythm.Hush, new(10, 0, 0)), (.55f, new(10, 0, 18)), (.7f, new(16, 0, 0)),
                    (Rhythm.Length, new(16, 0, 0))]
            },
            new("Shoe") { Position = [(0, brought), (Rhythm.Length, brought)], Angles = [(0, new(-16, 24, 0)), (Rhythm.Length, new(-16, 24, 0))] },
        ],
    }.On(bones);

    /// <summary>Two open hands are held out to somebody. Whoever they belong to comes after them, and then they shut.</summary>
    static readonly Ending claps = static _ => new ObjectClip("Clap", Rhythm.Length)
    {
        Tracks =
        [
            keeps, .. Opens((0, 44, -8), (1.3f, 44, -8), (1.45f, 20, 20), (Rhythm.Length, 16, 40)),
            .. Mouth([(0, new(20, 0, 0)), (Rhythm.Length, new(20, 0, 0))]),
            new("Neck") { Angles = [(0, new(-40, 0, 0)), (Rhythm.Length, new(-44, 0, 0))] },
            new("Head") { Angles = [(0, new(40, 0, 0)), (Rhythm.Hush, new(40, 0, 0)), (.5f, new(40, 0, 12)), (1.2f, new(42, 0, 12)), (1.3f, new(42, 0, -8)),
                (Rhythm.Length, new(42, 0, -8))] },
        ],
    }.On(bones);

    /// <summary>Over somebody who lies on his back, with a hand to either side of his head.</summary>
    static readonly Ending jumpsUp = static _ => new ObjectClip("Jump Up", Rhythm.Length)
    {
        Tracks =
        [
            keeps, Wags(Rhythm.Length, 20, 12), .. Opens((0, 104, -10), (.82f, 104, -10), (.86f, 52, 14), (1.3f, 52, 14), (1.4f, 40, 30),
                (Rhythm.Length, 36, 20)),
            .. Mouth([(0, default), (Rhythm.Hush, new(10, 0, 0)), (.6f, new(10, 0, 0)), (.75f, new(40, 0, 0)), (Rhythm.Length, new(44, 0, 0))]),
            new("Hips")
            {
                Position = [(0, new(0, .62f, -.6f)), (Rhythm.Hush, new(0, .62f, -.4f)), (Rhythm.Length, new(0, .62f, -.4f))],
                Angles = [(0, new(-66, 0, 0)), (Rhythm.Length, new(-66, 0, 0))]
            },
            new("Neck") { Angles = [(0, new(26, 0, 0)), (Rhythm.Length, new(28, 0, 0))] },
            new("Head") { Angles = [(0, new(26, 0, 0)), (.9f, new(26, 0, 16)), (1.4f, new(26, 0, 16)),
                (Rhythm.Length, new(26, 0, -14))] },
            new("Left Upper Arm") { Angles = [(0, new(-24, 0, -3)), (Rhythm.Length, new(-24, 0, -3))] },
            new("Right Upper Arm") { Angles = [(0, new(-24, 0, 3)), (Rhythm.Length, new(-24, 0, 3))] },
            // they hang over his shoulders, with all their fingers
            new("Left Hand") { Angles = [(0, new(70, 66, 0)), (Rhythm.Length, new(70, 66, 0))] },
            new("Right Hand") { Angles = [(0, new(70, -66, 0)), (Rhythm.Length, new(70, -66, 0))] },
            new("Left Fingers") { Angles = [(0, new(24, 0, 0)), (Rhythm.Length, new(24, 0, 0))] },
            new("Right Fingers") { Angles = [(0, new(24, 0, 0)), (Rhythm.Length, new(24, 0, 0))] },
            new("Left Thigh") { Angles = [(0, new(60, 0, 0)), (Rhythm.Length, new(60, 0, 0))] },
            new("Right Thigh") { Angles = [(0, new(60, 0, 0)), (Rhythm.Length, new(60, 0, 0))] },
        ],
    }.On(bones);

    /// <summary>What is behind his hands.</summary>
    static readonly Face grins = new(Bone.Head, new(0, -.2f, .06f), .2f);

    /// <summary>It comes out between them at last, and is larger than both.</summary>
    static readonly LastLook comesOut = new(.94f, new(Bone.Head, new(0, -.17f, .06f), .3f)) { Takes = .1f };

    /// <summary>
    /// The greeting begins and ends with proudNeck, proudHead and the hands at (8, 6), as the
    /// standing clip does, so that one passes into the other; change these in both. Sniffs holds
    /// the same .4 and 1.2 at which the neck is down to either side in the standing clip, and has
    /// to move with them. LooksIn loops and returns to its first angles. In the gait the legs of a
    /// side are .35 of a round apart on the left and .6 on the right, so no two come down together.
    /// </summary>
    static readonly Beast beast = new("Heel")
    {
        Skeleton = bones, Weight = 70, Stand = sniffs, Sniffs = new(.4f, 1.2f), Form = new Raises(("Back 1", 17), ("Neck", 62)),
        Greet = new ObjectClip("Point", 1.4f)
        {
            Tracks =
            [
                keeps, .. Opens((0, 8, 6), (.3f, 8, 6), (.5f, 56, 10), (1.1f, 60, 10), (1.4f, 8, 6)),
                new("Neck") { Angles = [(0, proudNeck), (.25f, new(-22, 0, 0)), (1.1f, new(-24, 0, 0)), (1.4f, proudNeck)] },
                new("Head") { Angles = [(0, proudHead), (.3f, new(30, 0, 0)), (.55f, new(30, 0, 24)), (1.1f, new(30, 0, 24)), (1.4f, proudHead)] },
                new("Tail 1") { Angles = [(0, default), (.3f, new(16, 0, 0)), (1.1f, new(16, 0, 0)), (1.4f, default)] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Snatch", .8f)
        {
            Tracks =
            [
                keeps, new("Neck") { Angles = [(0, new(30, 0, 0)), (.22f, new(10, 0, 0)), (.36f, new(-22, 0, 0)), (.8f, new(30, 0, 0))] },
                .. Mouth([(0, default), (.22f, new(44, 0, 0)), (.4f, default), (.8f, default)]),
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
                new("Head") { Angles = [(0, new(40, 0, 0)), (.15f, new(32, 0, 0)), (.3f, new(40, 6, 0)), (.45f, new(32, 6, 0)), (.6f, new(40, 0, 10)),
                    (1.2f, new(40, 0, 0))] },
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

    /// <summary>
    /// Lays on the fur of the trunk first, then legs and tail, then the wet clots over it, and last
    /// the head and the shoe. Lengths are taken from the skeleton by Tip where it can be done, so
    /// that most limbs follow when a joint is moved; the plain numbers count from the joint of
    /// their bone and don't.
    /// </summary>
    static void Body(Sculpture body)
    {
        body.Corners = 42000;
        body.Hollows = new(.05f, .03f, .025f, .75f);
        // The clay for all that is human on him. The parts take copies of it by "with", which
        // leave this one as it is, so a colour changed here shows on shanks, forearms, hands and
        // both halves. Behind puts in a colour of its own.
        Clay flesh = new(new(.52f, .49f, .43f)) { Blend = .02f, Wet = .12f, Spots = new(.25f, .2f, .17f, .65f), SpotSize = .09f, Glow = .22f };
        Clay nail = new(new(.1f, .075f, .055f)) { Wet = .3f, Blend = .003f };
        Clay fur = new(new(.17f, .125f, .08f)) { Stuff = Stuff.Cloth, Blend = .045f, Wet = .1f, Relief = .007f, Grain = new(.016f, .08f, .016f), Folds = .7f,
            Spots = new(.09f, .07f, .05f, .8f), SpotSize = .09f };

        // a deep chest, and next to nothing behind it
        body.At("Chest").Add(fur, Ball(new(0, -.07f, 0), new Vector3(.15f, .21f, .26f)).Turned(pitch: -10));
        body.At("Hips").Add(fur, Ball(new(0, -.02f, -.02f), new Vector3(.115f, .12f, .17f)));
        for (int i = 1; i <= Backs; i++)
        {
            var place = body.At($"Back {i}");
            var tip = place.Tip($"Back {i}");
            float thick = Thick(i);
            // Begins .3 of a bone's length before the joint, inside the piece behind it, so that
            // the back shows no gap when it bends. It hangs .03 below the bones and is 1.25 times
            // as high as wide, so its top is near thick * 1.25 - .03, where the knobs of the spine
            // are set. Three of them at .077 fill the .232 of a bone, and the row runs on evenly
            // into the next.
            place.Add(fur, Hold.Bends, Limb(new Vector3(0, -.03f, 0) - tip * .3f, tip + new Vector3(0, -.03f, 0), thick, thick + .008f).Wide(1, 1.25f));
            // the bones of his back
            for (int k = 0; k < 3; k++) place.Add(fur with { Blend = .02f }, Ball(new(0, thick * 1.25f - .032f, .02f + k * .077f),
                new Vector3(.016f, .026f, .032f)));
        }
        body.At("Neck").Add(fur, Hold.Bends, Limb(new(0, -.03f, -.1f), body.At("Neck").Tip("Neck") * .85f, .13f, .085f));

        // Two pieces from joint to tip that meet at the share "where" of the length, both as thick
        // there as "middle", so no step shows. The shank goes from .042 to .05 at .3 of its length
        // and down to .031, which makes a calf.
        void Flesh(Place side, Clay clay, string bone, float from, float middle, float where, float to)
        {
            var place = side.At(bone);
            var tip = place.Tip(bone);
            place.Add(clay, Hold.Bends, Limb(default, tip * where, from, middle), Limb(tip * where, tip, middle, to));
        }
        body.BothSides(side =>
        {
            // blades that stand out above his back
            side.At("Chest").Add(fur with { Blend = .03f }, Limb(new(-.05f, .13f, 0), new(-.13f, -.05f, .06f), .03f, .05f).Wide(.6f, 1.7f));
            Flesh(side, fur, "Left Thigh", .1f, .08f, .4f, .055f);
            Flesh(side, fur, "Left Upper Arm", .09f, .07f, .4f, .055f);
            // from here on he is somebody
            Flesh(side, flesh with { Blend = .012f }, "Left Shank", .042f, .05f, .3f, .031f);
            Flesh(side, flesh with { Blend = .012f }, "Left Forearm", .042f, .05f, .3f, .031f);
            // Planted wants the bone that stands and then the one that rolls off, and measures
            // from the first to the second. With a lean of .74 the fingers are 2 - .74 = 1.26
            // times as long and .74 times as thick, before the size: the longest comes to .09 *
            // 1.26 * 2.9 = .33.
            side.Planted(flesh, nail, "Left Hand", "Left Fingers", 2.9f, .74f);
            side.Planted(flesh, nail, "Left Hind Hand", "Left Hind Fingers", 2.7f, .74f);
        });
        for (int i = 1; i <= 2; i++)
        {
            var place = body.At($"Tail {i}");
            // Each piece ends as thick as the next begins: .031 to .022, then .022 to .013.
            place.Add(fur with { Blend = .02f }, Hold.Bends, Limb(default, place.Tip($"Tail {i}"), .04f - i * .009f, .031f - i * .009f));
        }
        Wet(body, fur with { Blend = .006f, Relief = 0 });
        Behind(body.At("Head"), flesh, fur with { Blend = .02f });
        body.BothSides(side => Half(side, flesh with { Blend = .012f, SpotSize = .04f }, nail));
        // The shoe is built on its own bone, not on a part of his body. That is what lets one clip
        // keep it in his chest and another lay it before him.
        Shoe(body.At("Shoe"));
    }

    /// <summary>
    /// Body and Wet both ask here, so that the clots keep to the surface of the back. It is
    /// thinnest at the second bone and widens towards the chest: about .095, .088, .101 and .114
    /// for the bones 1 to 4.
    /// </summary>
    static float Thick(int back) => .085f + .013f * MathF.Abs(back - 1.8f);

    /// <summary>It stands off his back in clots, and drips below.</summary>
    static void Wet(Sculpture body, Clay fur)
    {
        for (int i = 1; i <= Backs; i++)
            body.At($"Back {i}").BothSides(side =>
            {
                float thick = Thick(i);
                for (int k = 0; k < 4; k++)
                {
                    // The sine makes lengths between .04 and .08 that look uneven and yet come out
                    // the same each time.
                    float z = k * .058f + .01f, long1 = .06f + .02f * MathF.Sin(i * 3 + k * 2);
                    // The roots lie within the fur of the back, whose top is near thick * 1.25 -
                    // .03 and whose bottom is near -thick * 1.25 - .03. The upper clot ends .018
                    // above it and points to the rear; the lower one hangs .02 and its length
                    // below it, so .06 to .10.
                    side.Add(fur, Limb(new(-.02f, thick * 1.1f - .04f, z), new(-.03f, thick * 1.25f - .012f, z - long1), .016f, .002f),
                        Limb(new(-.025f, -thick * 1.15f - .01f, z), new(-.03f, -thick * 1.25f - .05f - long1, z - .02f), .018f, .002f));
                }
            });
        body.At("Chest").BothSides(side =>
        {
            // Seven clots from the rear of the chest to its front. Root and end rise as k grows,
            // the end faster, so the fringe gets shorter towards the neck: .12 high at first, .096
            // at last.
            for (int k = 0; k < 7; k++)
                side.Add(fur, Limb(new(-.03f, -.2f + k * .012f, -.16f + k * .055f), new(-.035f, -.32f + k * .016f, -.18f + k * .055f), .022f, .002f));
        });
        // it ends at his elbows like a sleeve
        foreach (string bone in (string[])["Left Shank", "Left Forearm"])
            body.At("Hips").BothSides(side =>
            {
                // The hips serve here just to get at both sides; the bone is found by its name,
                // and the forearm doesn't hang on them at all.
                var (leg, tip) = (side.At(bone), side.At(bone).Tip(bone));
                for (int k = 0; k < 7; k++)
                {
                    // .9 radians are about 52 degrees, and seven such steps make 6.3, once round
                    // the limb. Another number of clots needs another step, or the sleeve gets a
                    // gap or doubles up.
                    var (sin, cos) = MathF.SinCos(k * .9f);
                    var around = new Vector3(cos, 0, sin);
                    // The clots end at .26, .33 or .40 of the limb by turns, for a torn edge. They
                    // start a little above the joint and stand off from .035 to .06, outside the
                    // skin, which is at most .05 thick.
                    leg.Add(fur, Limb(tip * -.05f + around * .035f, tip * (.26f + .07f * (k % 3)) + around * .06f, .026f, .003f));
                }
            });
    }

    /// <summary>What is behind them has no eyes, for his hands have grown out of there; nor a nose, since they hold it. But it pants.</summary>
    static void Behind(Place head, Clay flesh, Clay fur)
    {
        Clay skin = flesh with { Color = new(.45f, .4f, .35f), Blend = .06f, SpotSize = .2f, Wet = .3f, Glow = .1f };
        // Sets the face below and behind the joint of the head, at the back of the two hands, and
        // makes all that follows .48 as large: 1 in these numbers is .48 outside. Grins and
        // comesOut aim at points near here, counted from the head without that scale, so they have
        // to be moved along by hand.
        var face = head.From(new(0, -.25f, -.19f)).In(.48f).Finely();
        face.Skull(skin, .4f);
        // down to his brow, in wet clots
        face.Add(fur with { Relief = .02f }, Ball(new(0, .62f, -.14f), new Vector3(.43f, .45f, .44f)), Ball(new(0, .45f, -.4f), new Vector3(.46f, .5f, .36f)));
        for (int i = 0; i < 11; i++)
        {
            // The eleven clots go from -1.5 to 1.5 radians, about 86 degrees to either side, with
            // the sixth straight ahead. None hangs down at the back. Their ends are at .74, .69
            // and .64 by turns.
            var (sin, cos) = MathF.SinCos((i - 5) * .3f);
            face.Add(fur with { Blend = .02f }, Limb(new(sin * .3f, 1, cos * .16f - .1f), new(sin * .46f, .74f - .05f * (i % 3), cos * .36f), .06f, .012f));
        }
        // Three folds, .06 one above the other, each .03 higher in the middle than at its ends.
        // Front gives the depth, so they lie on the brow and not in it.
        for (int i = 0; i < 3; i++)
            face.Add(skin with { Blend = .02f }, Bow(face.Front(-.22f, .6f + i * .06f), face.Front(0, .63f + i * .06f), face.Front(.22f, .6f + i * .06f),
                .014f, .014f));
        // where a nose was
        face.BothSides(side => side.Carve(new(new(.04f, .015f, .015f)) { Blend = .02f }, Ball(side.Front(-.04f, .27f),
            new Vector3(.026f, .055f, .05f)).Turned(roll: -18)));
        face.Mouth(skin with { Color = new(.2f, .19f, .18f), Blend = .02f }, .3f, .03f, .16f, .02f, .2f,
            new(new(.62f, .53f, .34f)) { Wet = .6f, Glow = .1f, Spots = new(.25f, .15f, .08f, .7f), SpotSize = .06f });
    }

    /// <summary>A hand, laid to the other as one does it before a lamp: fingers for a muzzle, thumbs for ears.</summary>
    static void Half(Place side, Clay flesh, Clay nail)
    {
        // The palm turns with its half, front with the fingers, and jaw by itself. What is laid on
        // one of them moves with that bone, so the choice of place below decides what opens.
        Place palm = side.At("Left Half").Finely(), front = side.At("Left Half Fingers").Finely(), jaw = side.At("Left Jaw").Finely();
        // This piece of wrist is laid on the head and ends about at the joint of the half, so it
        // stays where it is and covers the root when the hand turns away.
        side.At("Head").Add(flesh with { Blend = .02f }, Limb(new(-.085f, -.03f, -.02f), new(-.062f, -.006f, .05f), .034f, .034f).Wide(.8f, 1.1f));
        palm.Add(flesh with { Blend = .02f }, Limb(new(-.004f, 0, .02f), new(-.01f, -.01f, .17f), .034f, .056f).Wide(.5f, 1.6f));
        // an ear
        palm.Add(flesh, Strand([new(-.01f, .055f, .03f), new(-.022f, .13f, .015f), new(-.05f, .2f, -.03f), new(-.07f, .27f, -.075f)], .034f, .019f));
        // Sits at the second point of the thumb, for a knuckle.
        palm.Add(flesh with { Blend = .01f }, Ball(new(-.024f, .135f, .014f), new Vector3(.031f, .03f, .031f)));
        palm.Add(nail, Ball(new(-.08f, .262f, -.058f), new Vector3(.008f, .02f, .015f)));
        // what a dog has on his paws
        Clay pad = new(new(.12f, .1f, .095f)) { Blend = .006f, Wet = .15f };
        // On a half, x below 0 is the outside and above 0 the inside, where the hands meet. Pads
        // therefore get a plus and nails a minus; with the signs changed the hands would lie back
        // to back.
        palm.Add(pad, Ball(new(.016f, -.01f, .125f), new Vector3(.016f, .05f, .034f)));
        for (int i = 0; i < 4; i++)
        {
            // the last one hangs, and one sees between it and the others
            var finger = i == 3 ? jaw.From(jaw.Joint("Left Half Fingers")) : front;
            // The fingers start .042 below one another. For the last one "drops" is .06, of which
            // the joint gets .4 and the tip all. Its place is moved from the joint of the jaw to
            // that of the fingers, so the same numbers suit all four, though it turns with the
            // jaw.
            float y = .066f - i * .042f, drops = i == 3 ? .06f : 0, length = i switch { 0 => .23f, 1 => .265f, 2 => .245f, _ => .19f };
            // Half of y is left at the tip, so the fingers draw together into a muzzle: the tips
            // are at -.037, -.058 and -.079, .021 apart. The last is at -.16, and the gap of .08
            // above it is the open mouth.
            Vector3 knuckle = new(0, y, -.02f), joint = new(-.018f, y * .9f + .008f - drops * .4f, length * .55f),
                tip = new(.01f, y * .5f - .07f - drops, length * .86f);
            finger.Add(flesh with { Blend = .004f }, Limb(knuckle, joint, .0225f, .0185f), Limb(joint, tip, .0195f, .014f));
            finger.Add(flesh with { Blend = .008f }, Ball(knuckle - new Vector3(.008f, 0, 0), .0225f), Ball(joint - new Vector3(.004f, 0, 0), .0215f));
            finger.Add(nail, Ball(tip + new Vector3(-.012f, .004f, .002f), new Vector3(.006f, .01f, .014f)));
            finger.Add(pad, Ball(knuckle + new Vector3(.014f, 0, 0), new Vector3(.013f, .016f, .024f)));
        }
        // Half runs for both sides, but there is one nose, so it goes to the right hand and stays
        // with it when the two part. The .05 takes it inwards from a joint that is .066 off the
        // middle, so it sits almost in the centre.
        if (side.IsRight) Nose(front.From(new(.05f, -.062f, .275f)).In(.72f));
    }

    /// <summary>Wet, and not his either: it is held between two fingertips.</summary>
    static void Nose(Place nose)
    {
        Clay skin = new(new(.1f, .095f, .1f))
        {
            Wet = .5f, Blend = .01f, Relief = .003f, Grain = new(.008f), Spots = new(.05f, .045f, .05f, .6f), SpotSize = .02f
        };
        Clay deep = new(new(.008f, .005f, .005f)) { Blend = .004f };
        // The stem goes back and outwards to the fingers that hold it. At .72 its end comes to
        // about (.02, -.06, .23) in the place of the fingers, next to the tip of the second one at
        // (.01, -.058, .228).
        nose.Add(skin, Ball(default, new Vector3(.056f, .042f, .036f)), Limb(new(0, .01f, -.01f), new(-.04f, 0, -.06f), .02f, .012f));
        nose.BothSides(wing => wing.Carve(deep, Ball(new(-.023f, -.004f, .032f), new Vector3(.0135f, .012f, .022f)).Turned(roll: 20),
            Limb(new(-.032f, -.01f, .026f), new(-.058f, -.016f, .006f), .006f, .003f)));
        // The groove from the middle of the nose down to the lip.
        nose.Carve(deep, Limb(new(0, 0, .038f), new(0, -.045f, .026f), .0025f, .004f));
    }

    /// <summary>Of canvas, laced up, and not his.</summary>
    static void Shoe(Place thing)
    {
        // The shoe lies along x, with the heel below 0 and the toes above. That is why keeps turns
        // it by 90 degrees, to lie lengthwise in his chest.
        var shoe = thing.Finely().In(1.3f);
        Clay canvas = new(new(.07f, .11f, .2f)) { Stuff = Stuff.Cloth, Blend = .012f, Spots = new(.05f, .06f, .08f, .6f), SpotSize = .03f };
        Clay rubber = new(new(.72f, .7f, .62f)) { Blend = .004f, Glow = .1f, Spots = new(.4f, .35f, .26f, .6f), SpotSize = .04f };
        shoe.Add(canvas, Limb(new(-.085f, .008f, 0), new(.085f, -.008f, 0), .034f, .032f), Ball(new(-.075f, .03f, 0), new Vector3(.045f, .038f, .034f)));
        // The opening for the foot. It goes down to .066 - .042 = .024, while the canvas at the
        // heel reaches up to .068, so a rim is left standing.
        shoe.Carve(new(new(.02f, .018f, .018f)) { Blend = .003f }, Ball(new(-.072f, .066f, 0), new Vector3(.034f, .042f, .023f)));
        // the sole stands out all round, and a cap is on the toes
        shoe.Add(rubber, Limb(new(-.085f, -.03f, 0), new(.09f, -.03f, 0), .038f, .041f).Wide(1, .3f),
            Ball(new(.1f, -.014f, 0), new Vector3(.03f, .022f, .032f)));
        for (int i = 0; i < 4; i++)
        {
            // From the ankle to the toes the canvas gets lower, and the laces go down with it,
            // from .043 to about .027.
            float x = -.022f + i * .024f, high = .043f - i * .0055f;
            // The two ways run from opposite edges and cross, so each round of the loop makes one
            // X.
            foreach (int way in (int[])[-1, 1])
                shoe.Add(rubber with { Blend = .001f, Glow = .2f },
                    Limb(new(x, high - .008f, way * .02f), new(x + .018f, high - .002f, way * -.018f), .004f, .004f));
        }
        // one end has come undone
        shoe.Add(rubber with { Blend = .001f, Glow = .2f },
            Strand([new(-.024f, .04f, .018f), new(-.03f, .028f, .045f), new(.0f, -.02f, .062f), new(.03f, -.036f, .08f)], .004f, .003f));
    }

    /// <summary>
    /// The endings put fixed seconds between Rhythm.Hush and Rhythm.Length, and their keys go up in
    /// time as long as Hush is below .5 and Length above 1.45; mind that when either is changed.
    /// Then shows the face while the hands are open, at 1.02 seconds in jumpsUp and .94 in the
    /// others, so it hangs on the times given to Opens. Notices goes by distance alone: somebody 6
    /// metres off isn't noticed at first, but once found he is, up to 8. Chase is a copy of the
    /// same glide with its own name and speed.
    /// </summary>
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
                // and turns him onto his back
                Jolt = new() { At = .46f, Over = 170, From = 1.4f },
                Over = 180, Shows = grins with { Turn = new(32, 0, 0) }, Away = 1.35f, Rears = true, View = 96, Begins = 1.3f, Ends = .7f, Dark = .3f,
                Light = new(1.5f, 1.7f, 1.4f), LitFrom = new(0, -.45f, .1f), Air = (new(.01f, .014f, .012f), .5f),
                Then = new(1.02f, grins) { Takes = .1f }
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, claps)
            {
                Jolt = new() { From = 1.5f },
                Shows = grins, Away = 1.5f, Aside = new(-4, 0, 0), View = 90, Begins = 1.8f, Ends = .8f, Dark = .35f, Light = new(1.1f, 1.3f, 1.5f),
                    LitFrom = new(-.3f, .3f, 0),
                Air = (new(.008f, .012f, .02f), .3f), Then = comesOut
            },
            new(Catch.Anywhere, bows)
            {
                Jolt = new() { From = 1.4f, Over = -20, Steps = 3 },
                Shows = grins with { Turn = new(4, 0, 0) }, Away = 2.2f, Aside = new(-8, 0, 0), View = 84, Begins = 3.2f, Ends = .9f, Dark = .5f,
                    LitFrom = new(.5f, .2f, .1f),
                Air = (new(.02f, .012f, .006f), .3f), Then = comesOut
            },
        ],
        Rhythm = new() { Cocks = .25f, Comes = [.4f, 1], Takes = .16f },
        Voice = new()
        {
            Pitch = 150, Length = .8f, Rough = .5f, Breath = .95f, Wet = .6f, Front = .8f, Open = .7f,
            Second = 2.9f, Hums = "c2 g3 e6 -9", Beat = .13f, Pants = .5f, Calls = "c - - c - - c2", Stays = Nearby.Sniffs, Cry = Screams.Bayed
        },
        Tread = Treads.Palms,
        Temper = new() { Sight = 10, SureSight = 5, View = 360, Hearing = .1f, Patience = 1.5f, Gathers = 1.1f, Rage = .11f, Trails = true,
            Notices = static him => him.Metres < (him.IsFound ? 8 : 4),
            Tarries = .7f, Visits = [Visit.Passes, Visit.Circles, Visit.Greets] },
    };
}
