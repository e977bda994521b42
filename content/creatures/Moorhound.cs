/*
 * Describes a large hound that can be ridden: its skeleton, clips, gait and sculpture, gathered in
 * Beast. The clips are made and tied to the skeleton while the class initialises, so bones must
 * stay above Beast; Sculpt is handed over as a delegate and runs when called. Sculpt lays the
 * trunk first, hangs mane, legs, hair and tail on it, and ends with Head and Tack. That order
 * matters, because Touch roots the belly hair and the wool of the face on clay that is already
 * there. Tack measures from the public Saddle point, so the seat and its model move together.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A hound as high as a horse that was led into houses once, with wool over its eyes and a bell, and a saddle that nobody takes off.</summary>
public static class Moorhound
{
    /// <summary>Where one sits, and the rope round its neck that one holds on to.</summary>
    public static readonly Vector3 Saddle = new(0, 1.44f, -.08f), Rope = new(.1f, 1.64f, .22f);

    /// <summary>
    /// Joints are given in model coordinates, with y up, z towards the nose and the left at
    /// negative x. Several numbers in Sculpt depend on them: the chest lies .4 in front of the
    /// spine, which the belly hair uses, and the paw joints rest at y .06, which the toes are
    /// measured for. The tail has three bones, and the loop that clothes it counts to three.
    /// </summary>
    static readonly Skeleton bones = new("Moorhound",
    [
        new("Hips", null, new(0, 1.17f, -.6f)), new("Spine", "Hips", new(0, 1.22f, -.2f)), new("Chest", "Spine", new(0, 1.2f, .2f)),
        new("Neck", "Chest", new(0, 1.3f, .54f)), new("Head", "Neck", new(0, 1.62f, .86f), new(0, 1.5f, 1.34f)),
        new("Jaw", "Head", new(0, 1.53f, .92f), new(0, 1.4f, 1.26f)),
        new("Left Ear", "Head", new(-.11f, 1.7f, .86f), new(-.23f, 1.45f, .8f)),
        new("Tail 1", "Hips", new(0, 1.16f, -.82f)), new("Tail 2", "Tail 1", new(0, 1.02f, -1.04f)),
        new("Tail 3", "Tail 2", new(0, .8f, -1.18f), new(0, .52f, -1.24f)),
        new("Left Thigh", "Hips", new(-.17f, 1.05f, -.64f), IsLimb: true), new("Left Shank", "Left Thigh", new(-.22f, .73f, -.4f)),
        new("Left Hind Foot", "Left Shank", new(-.18f, .42f, -.78f)),
        new("Left Hind Paw", "Left Hind Foot", new(-.18f, .06f, -.68f), new(-.18f, .035f, -.52f)),
        new("Left Upper Arm", "Chest", new(-.19f, .97f, .5f), IsLimb: true), new("Left Forearm", "Left Upper Arm", new(-.22f, .71f, .26f)),
        new("Left Forefoot", "Left Forearm", new(-.18f, .25f, .33f)), new("Left Forepaw", "Left Forefoot", new(-.18f, .06f, .37f), new(-.18f, .035f, .52f)),
    ]);

    /// <summary>
    /// Wait and Graze loop, and their moving tracks end on the values they began with. The waiting
    /// jaw has nine keys .5 apart, alternating 4 and 9 degrees, so the last is 4 again at second 4.
    /// In Graze the spine has a single key and simply stays bent; spine, chest and neck together
    /// pitch 84 degrees to bring the nose down, and the head turns back 18. Leap has no keys that
    /// return to rest, so it ends with the body stretched out.
    /// </summary>
    public static readonly Beast Beast = new("Moorhound")
    {
        Skeleton = bones, Weight = 240,
        Stand = new ObjectClip("Wait", 4)
        {
            Loops = true,
            Tracks =
            [
                new("Chest") { Angles = [(0, default), (1, new(-1.5f, 0, 0)), (2, default), (3, new(-1.5f, 0, 0)), (4, default)] },
                new("Neck") { Angles = [(0, new(4, 0, 0)), (1.3f, new(8, 9, 0)), (2.7f, new(2, -7, 0)), (4, new(4, 0, 0))] },
                new("Head") { Angles = [(0, new(8, 0, 0)), (1.2f, new(6, 10, 7)), (2.6f, new(11, -9, -6)), (4, new(8, 0, 0))] },
                new("Jaw") { Angles = [.. Enumerable.Range(0, 9).Select(i => (i * .5f, new Vector3(i % 2 == 0 ? 4 : 9, 0, 0)))] },
                new("Tail 1") { Angles = [(0, new(0, 7, 0)), (2, new(3, -7, 0)), (4, new(0, 7, 0))] },
                new("Tail 2") { Angles = [(0, new(0, 2, 0)), (.7f, new(0, 12, 0)), (2.7f, new(0, -12, 0)), (4, new(0, 2, 0))] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Bite", .9f)
        {
            Tracks =
            [
                new("Chest") { Angles = [(0, default), (.22f, new(-6, 0, 0)), (.38f, new(8, 0, 0)), (.9f, default)] },
                new("Neck") { Angles = [(0, default), (.22f, new(-20, 0, 0)), (.38f, new(34, 0, 0)), (.6f, new(24, 16, 0)), (.9f, default)] },
                new("Head")
                {
                    Angles = [(0, default), (.22f, new(-16, 0, 0)), (.38f, new(-14, 0, 0)), (.52f, new(4, 22, 18)), (.66f, new(4, -20, -16)), (.9f, default)]
                },
                new("Jaw") { Angles = [(0, default), (.22f, new(44, 0, 0)), (.36f, new(48, 0, 0)), (.43f, default), (.9f, default)] },
            ],
        }.On(bones),
        // its nose goes along the ground from side to side; now and then it tears at something
        Grazes = new ObjectClip("Graze", 5)
        {
            Loops = true,
            Tracks =
            [
                new("Spine") { Angles = [(0, new(9, 0, 0))] },
                new("Chest") { Angles = [(0, new(17, 0, 0)), (1.2f, new(19, 3, 0)), (3, new(17, -3, 0)), (5, new(17, 0, 0))] },
                new("Neck") { Angles = [(0, new(58, 0, 0)), (1.3f, new(62, 12, 0)), (2.9f, new(60, -12, 0)), (3.5f, new(64, -8, 0)), (5, new(58, 0, 0))] },
                new("Head")
                {
                    Angles = [(0, new(-18, 0, 0)), (1.1f, new(-14, 8, 6)), (2.7f, new(-16, -8, -6)), (3.3f, new(-8, -6, 0)), (3.5f, new(-26, -4, 8)),
                        (3.8f, new(-12, -4, -6)), (5, new(-18, 0, 0))]
                },
                new("Jaw") { Angles = [(0, new(4, 0, 0)), (2.9f, new(4, 0, 0)), (3.2f, new(20, 0, 0)), (3.4f, default), (3.9f, new(9, 0, 0)),
                    (4.2f, default), (4.5f, new(8, 0, 0)), (5, new(4, 0, 0))] },
                new("Tail 1") { Angles = [(0, new(-6, 6, 0)), (2.5f, new(-3, -6, 0)), (5, new(-6, 6, 0))] },
                new("Tail 2") { Angles = [(0, new(0, 3, 0)), (1.4f, new(0, 12, 0)), (3.8f, new(0, -12, 0)), (5, new(0, 3, 0))] },
            ],
        }.On(bones),
        Leap = new ObjectClip("Leap", .5f)
        {
            Tracks =
            [
                new("Neck") { Angles = [(0, default), (.2f, new(14, 0, 0))] }, new("Tail 1") { Angles = [(0, default), (.25f, new(28, 0, 0))] },
                .. Both("Upper Arm", -62), .. Both("Forearm", -6), .. Both("Forefoot", 48), .. Both("Thigh", 48), .. Both("Shank", -12),
                    .. Both("Hind Foot", 34),
            ],
        }.On(bones),
        Legs = () => new()
        {
            Legs = [new("Left Thigh", 0), new("Left Upper Arm", .22f), new("Right Thigh", .5f), new("Right Upper Arm", .72f)],
            Cycle = 1.3f, Stride = 1.6f, Ground = .64f, Lift = .17f, Roll = 32, Bounce = .03f, Reach = .9f,
        },
        Flesh =
        [
            ("Hips", .16f), ("Spine", .2f), ("Chest", .24f), ("Neck", .14f), ("Head", .1f), ("Tail 1", .05f), ("Tail 2", .04f),
            ("Left Thigh", .09f), ("Left Shank", .05f), ("Left Hind Foot", .035f), ("Left Upper Arm", .08f), ("Left Forearm", .05f), ("Left Forefoot", .035f),
        ],
        Shape = Sculpt,
    };

    /// <summary>
    /// Gives the left and the right bone the same swing, reached at .18 and then held, as no later
    /// key brings it back. Negative pitch sends a hanging leg forward, as for the upper arms with
    /// -62, and positive pitch sends it back, as for the thighs with 48. The bone is named without
    /// its side, since the prefix brings the space along.
    /// </summary>
    static IEnumerable<ObjectTrack> Both(string bone, float pitch) =>
        new[] { "Left ", "Right " }.Select(side => new ObjectTrack(side + bone) { Angles = [(0, default), (.18f, new(pitch, 0, 0))] });

    /// <summary>
    /// Trunk and neck come before whatever is attached to them. Positions given to a place are
    /// measured from its bone's joint, which is why a limb can start at default and end at Tip.
    /// </summary>
    static void Sculpt(Sculpture body)
    {
        (body.Scale, body.Hollows) = (1.5f, new(.16f, .1f, .09f, .7f));
        Clay coat = new(new(.3f, .27f, .25f))
        {
            Blend = .07f, Spots = new(.5f, .47f, .42f, .5f), SpotSize = .16f, Relief = .014f, Grain = new(.025f, .2f, .06f), Folds = .6f,
        };
        // The locks keep the coat's colour and spots but blend over a much shorter distance, .02
        // against .07, so that thin strands stay visible and don't melt into the body. Head gets
        // the same clay for the wool on the face.
        Clay lock1 = coat with { Blend = .02f, Relief = .005f }, skin = new(new(.2f, .16f, .15f)) { Blend = .03f, Relief = .003f, Wet = .15f },
            horn = new(new(.1f, .09f, .08f)) { Wet = .6f, Blend = .004f };

        body.At("Chest").Add(coat, Ball(new(0, -.1f, .08f), new Vector3(.24f, .31f, .36f)).Turned(pitch: -10));
        // Fills the gap between the balls of hips and chest. In the model it runs from z -.42 to
        // .06, well into both of them.
        body.At("Spine").Add(coat, Hold.Bends, Limb(new(0, -.1f, -.22f), new(0, -.1f, .26f), .185f, .225f).Wide(1, 1.12f));
        body.At("Hips").Add(coat, Ball(new(0, -.07f, .02f), new Vector3(.19f, .2f, .27f)));
        var neck = body.At("Neck");
        neck.Add(coat, Hold.Bends, Limb(new(0, -.05f, -.1f), neck.Tip("Neck") + new Vector3(0, -.03f, -.03f), .2f, .12f));
        // a mane that hangs to both sides
        for (int i = 0; i < 34; i++)
        {
            // Locks fall to the left and right in turn. i * 7 % 5 goes through 0, 2, 4, 1, 3,
            // which makes out_ .7, .94, 1.18, .82 and 1.06; this looks uneven but comes out the
            // same each time the hound is built.
            float along = i / 34f, side = i % 2 == 0 ? -1 : 1, out_ = .7f + i * 7 % 5 * .12f;
            // The fraction goes from -.2, behind the neck's joint, to about 1.01, just past the
            // head's, so that the mane covers both ends of the neck.
            var root = neck.Tip("Neck") * (along * 1.25f - .2f) + new Vector3(side * .04f, .13f - along * .02f, -.05f);
            neck.Add(lock1, Hold.Bends, Strand([root, root + new Vector3(side * .1f * out_, -.07f, -.02f),
                root + new Vector3(side * .15f * out_, -.27f, -.05f)],
                .03f, .006f));
        }

        // Written for the left, with negative x. Flesh is declared at the end of this lambda
        // because it uses its side; C# lets a local function be called above its declaration.
        body.BothSides(side =>
        {
            side.At("Hips").Add(coat, Ball(new(-.1f, -.1f, -.05f), new Vector3(.11f, .19f, .2f)));
            side.At("Chest").Add(coat, Limb(new(-.13f, .06f, .1f), new(-.19f, -.2f, .3f), .08f, .1f));
            // As with the other legs, a bone ends about as thick as the next begins, .065 here and
            // .068 at the shank, so that no ledge shows at the joint.
            Flesh("Left Thigh", .15f, .12f, .4f, .065f);
            Flesh("Left Shank", .068f, .06f, .3f, .034f);
            Flesh("Left Hind Foot", .042f, .032f, .4f, .04f);
            Flesh("Left Upper Arm", .11f, .09f, .4f, .06f);
            Flesh("Left Forearm", .062f, .056f, .25f, .036f);
            Flesh("Left Forefoot", .042f, .036f, .5f, .042f);
            // long hair below the belly and behind the legs
            for (int i = 0; i < 22; i++)
            {
                // Runs from .34 to -.584, measured from the chest's joint, even for the locks that
                // hang on the spine.
                float z = .34f - i * .044f;
                // The first nine locks go to the chest and the other thirteen to the spine, so
                // they move with the part they grow from.
                var place = side.At(z > -.05f ? "Chest" : "Spine");
                // Adding .4 turns the chest's z into the spine's, as their joints lie that far
                // apart: the tenth lock has -.056 from the chest and .344 from the spine, which is
                // the same spot. Touch looks outwards and a little down for the skin, and the .02
                // towards the middle buries the root.
                var from = place.Touch(new Vector3(0, -.22f, z > -.05f ? z : z + .4f), new Vector3(-1, -.25f, 0)) + new Vector3(.02f, 0, 0);
                // The remainder goes through 0, 1, 2, 3, so the locks hang between .2 and .275
                // deep.
                place.Add(lock1, Strand([from, from + new Vector3(-.015f, -.1f, -.01f), from + new Vector3(.02f, -.2f - i * 5 % 4 * .025f, -.03f)], .03f,
                    .005f));
            }
            // The cast gives the list its type, which a collection expression lacks by itself. A
            // negative back points to the rear.
            foreach (var (leg, back) in ((string, float)[])[("Left Forearm", -.05f), ("Left Shank", -.05f), ("Left Thigh", -.1f)])
                for (int i = 0; i < 5; i++)
                {
                    var place = side.At(leg);
                    // Roots lie from 15 to 79 percent down the bone, moved back by .6 of back so
                    // that they start behind the leg: by .03 for the forearm and .06 for the
                    // thigh.
                    var from = place.Tip(leg) * (.15f + i * .16f) + new Vector3(0, 0, back * .6f);
                    place.Add(lock1, Strand([from, from + new Vector3(-.01f, -.05f, back), from + new Vector3(0, -.14f, back * 1.2f)], .026f, .005f));
                }
            foreach (var paw in (string[])["Left Hind Paw", "Left Forepaw"])
            {
                var place = side.At(paw);
                for (int toe = 0; toe < 4; toe++)
                {
                    // Toes lie at x -.06, -.02, .02 and .06, with the middle two longer. From the
                    // joint at y .06 a claw goes down to -.053, which leaves its tip just above y
                    // 0.
                    float x = (toe - 1.5f) * .04f, reach = toe is 1 or 2 ? .15f : .115f;
                    place.Add(skin with { Blend = .018f }, Limb(new(x * .6f, .01f, -.02f), new(x, .02f, reach * .6f), .03f, .027f),
                        Limb(new(x, .02f, reach * .6f), new(x * 1.1f, -.026f, reach), .027f, .022f));
                    place.Add(horn, Limb(new(x * 1.1f, -.018f, reach + .01f), new(x * 1.2f, -.05f, reach + .055f), .011f, .003f));
                }
            }

            void Flesh(string bone, float from, float middle, float where, float to)
            {
                var place = side.At(bone);
                var tip = place.Tip(bone);
                // The two limbs share the point at where and the radius middle, so the outline
                // runs on without a step.
                place.Add(coat with { Blend = .045f }, Hold.Bends, Limb(default, tip * where, from, middle).Wide(.85f),
                    Limb(tip * where, tip, middle, to).Wide(.9f));
            }
        });
        for (int i = 1; i <= 3; i++)
        {
            var place = body.At($"Tail {i}");
            // The tail keeps its thickness of .075 until the third bone, where it tapers to .02.
            place.Add(coat with { Blend = .03f }, Hold.Bends, Limb(default, place.Tip($"Tail {i}"), .075f, i == 3 ? .02f : .075f).Wide(.8f, 1.3f));
        }
        // Comes after the neck, so that the head is laid on a finished body.
        Head(body, coat, lock1, horn);
        Tack(body);
    }

    /// <summary>Nobody has seen its eyes: its wool grows over them.</summary>
    static void Head(Sculpture body, Clay coat, Clay wisp, Clay horn)
    {
        var head = body.At("Head");
        var face = coat with { Blend = .035f, Relief = .006f };
        head.Add(face, Ball(new(0, .02f, .02f), new Vector3(.125f, .125f, .15f)), Limb(new(0, 0, .1f), new(0, -.07f, .42f), .088f, .062f).Wide(1, .85f));
        head.Add(new(new(.04f, .035f, .035f)) { Wet = 1, Blend = .012f }, Ball(new(0, -.045f, .475f), new Vector3(.036f, .027f, .024f)));
        body.At("Jaw").Add(face, Limb(new(0, .01f, 0), new(0, -.09f, .32f), .06f, .036f).Wide(1.05f, .7f));
        Clay gum = new(new(.3f, .08f, .09f)) { Wet = .9f, Blend = .008f }, tooth = new(new(.72f, .65f, .47f)) { Wet = .8f, Blend = .003f };
        // Opens the mouth and lines it with gum. It ends at z .47 with a radius of .022, beyond
        // the front of the muzzle, so the mouth is open ahead. The teeth follow later, or they
        // would be cut too.
        head.Carve(gum, Limb(new(0, -.075f, .1f), new(0, -.125f, .47f), .036f, .022f).Wide(1.8f, .5f));
        for (int i = 0; i < 30; i++)
        {
            // Five rows of six wisps. i / 6 is a whole-number division, so back stays the same
            // along a row and grows by .035 with the next; aside goes from -.09 to .09.
            float aside = (i % 6 - 2.5f) * .036f, back = i / 6 * .035f;
            // Finds the skin above this spot and sinks the root by .012, so that no wisp floats.
            // It needs the face to be there already.
            var root = head.Touch(new(aside, .03f, .05f + back * .3f), new(aside * 2, 1, .1f)) - new Vector3(0, .012f, 0);
            // Wisps rise a little, then fall over the front of the face, up to .14 deeper in the
            // last row than in the first. No eyes are modelled beneath, so with fewer wisps one
            // would see a bare face.
            head.Add(wisp, Strand([root, root + new Vector3(aside * .5f, .02f, .08f), root + new Vector3(aside * .8f, -.085f - back, .15f - back * .4f)],
                .02f, .005f));
        }
        body.BothSides(side =>
        {
            var upper = side.At("Head");
            var lower = side.At("Jaw");
            var ear = side.At("Left Ear");
            // The curve first goes out sideways and then down to the tip, which lies .25 below the
            // joint, so the ear hangs.
            ear.Add(face with { Blend = .02f }, Hold.Bends, [.. Bow(default, new(-.13f, .02f, 0), ear.Tip("Left Ear"), .05f,
                .03f).Select(s => s.Wide(.4f, 1.4f))]);
            for (int i = 0; i < 6; i++)
            {
                // The fifth of six teeth, counted from the back, is the fang: .07 against .028.
                // Above, .02 is added to that; below, .7 of it is used, so the lower fang is .049
                // long.
                float t = i / 5f, length = i is 4 ? .07f : .028f;
                Vector3 up = new(-.066f + t * .03f, -.05f - t * .05f, .16f + t * .27f), low = new(-.052f + t * .024f, .01f - t * .075f, .07f + t * .22f);
                upper.Add(tooth, Limb(up, up + new Vector3(-.004f, -length - .02f, .004f), .012f, .003f));
                lower.Add(tooth, Limb(low, low + new Vector3(-.004f, length * .7f, .004f), .01f, .003f));
            }
        });
    }

    static void Tack(Sculpture body)
    {
        // Dark is a copy of leather with another colour, so it stays cloth and keeps the same
        // shine.
        Clay leather = new(new(.3f, .14f, .07f)) { Stuff = Stuff.Cloth, Blend = .012f, Wet = .35f, Relief = .0015f },
            dark = leather with { Color = new(.14f, .08f, .06f) },
            rope = new(new(.62f, .52f, .36f)) { Stuff = Stuff.Cloth, Blend = .006f },
                blanket = new(new(.24f, .055f, .05f)) { Stuff = Stuff.Cloth, Blend = .02f },
            brass = new(new(.75f, .55f, .2f)) { Wet = 1, Blend = .004f };
        var back = body.At("Spine");
        // Turns the seat from model coordinates into the spine's: (0, 1.44, -.08) less (0, 1.22,
        // -.2) is (0, .22, .12). Moving Saddle thus takes the blanket, leather and stirrups with
        // it.
        var seat = Saddle - bones.Position((Bone)bones.Find("Spine"));
        // Half as wide as .232, it just covers the back, whose thickest end has a radius of .225.
        back.Add(blanket, Ball(seat + new Vector3(0, -.2f, 0), new Vector3(.232f, .18f, .34f)));
        // The top of the leather lies at -.05 + .055, only .005 above Saddle, so a rider placed
        // there rests on it. The other two pieces are the raised rear and front.
        back.Add(leather, Ball(seat + new Vector3(0, -.05f, 0), new Vector3(.15f, .055f, .26f)),
            Limb(seat + new Vector3(-.13f, .01f, -.24f), seat + new Vector3(.13f, .01f, -.24f), .05f, .05f),
            Limb(seat + new Vector3(0, -.03f, .23f), seat + new Vector3(0, .08f, .27f), .045f, .035f));
        back.Add(blanket with { Color = new(.32f, .34f, .24f) }, Limb(seat + new Vector3(-.25f, -.02f, -.36f), seat + new Vector3(.25f, -.02f, -.36f), .075f,
            .075f));
        back.BothSides(side =>
        {
            side.Add(dark, Strand([seat + new Vector3(-.2f, -.1f, .05f), seat + new Vector3(-.275f, -.3f, .1f), seat + new Vector3(-.285f, -.5f, .12f)],
                .014f, .014f));
            // The ring's centre is .56 below the seat and its radius is .055, so its top meets the
            // end of the strap at -.5. Longer straps need a lower ring.
            side.Add(dark, Ring(seat + new Vector3(-.285f, -.56f, .12f), .055f, .012f).Turned(pitch: 90));
        });
        // The radius of .235 leaves room around the neck, which is .2 thick at its base.
        body.At("Chest").Add(rope, Ring(new(0, .05f, .3f), .235f, .017f).Turned(pitch: 62));
        // it goes down with the neck
        var hand = seat + bones.Position((Bone)bones.Find("Spine")) - bones.Position((Bone)bones.Find("Chest"));
        // Hand is the Saddle point seen from the chest, (0, .24, -.28), so the rope follows when
        // Saddle moves. Rope isn't read here: a new grip there leaves these strands where they
        // are.
        body.At("Chest").BothSides(side => side.Add(rope, Strand([hand + new Vector3(0, .17f, .34f), hand + new Vector3(-.1f, .15f, .42f),
            hand + new Vector3(-.17f, .1f, .6f)], .013f, .013f)));
        // what one hears of it in a fog
        body.At("Chest").Add(brass, Cone(new(0, -.31f, .42f), new(0, -.2f, .4f), .055f, .028f, .012f));
    }
}
