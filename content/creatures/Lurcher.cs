/*
 * Builds a gaunt hound out of data: a skeleton in rest coordinates (y up, z towards the nose, left
 * at negative x), clips that move it, and a sculpture that clothes it in clay. Beast gathers
 * these. Its clips are made while the class initialises, with help from High, Stretched and
 * Struck, and tied to the skeleton by On, whereas Legs and Shape are lambdas that run when called.
 * Static fields initialise in written order, so bones must stay above Beast. Bone names are plain
 * strings shared by skeleton, tracks, legs and sculpture, so a renamed bone has to be changed in
 * all of them.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A hound as high as a table, starved, with a mouth that opens too far.</summary>
public static class Lurcher
{
    /// <summary>
    /// An entry gives a bone's name, its parent, where its joint rests and, for some, where the
    /// bone ends. Positions are measured in the model and not from the parent: Neck at z .36 and
    /// Head at z .6 put the head .24 further forward. Side bones are listed for the left alone, yet
    /// Stretched and Legs also name right ones, so they count on Skeleton to supply the other side.
    /// </summary>
    static readonly Skeleton bones = new("Lurcher",
    [
        new("Hips", null, new(0, .8f, -.4f)), new("Spine", "Hips", new(0, .84f, -.14f)), new("Chest", "Spine", new(0, .81f, .12f)),
        new("Neck", "Chest", new(0, .87f, .36f)), new("Head", "Neck", new(0, 1.03f, .6f), new(0, .97f, .92f)),
        new("Jaw", "Head", new(0, .975f, .645f), new(0, .91f, .87f)),
        new("Left Ear", "Head", new(-.055f, 1.1f, .6f), new(-.09f, 1.2f, .5f)),
        new("Tail 1", "Hips", new(0, .8f, -.54f)), new("Tail 2", "Tail 1", new(0, .68f, -.68f)), new("Tail 3", "Tail 2", new(0, .53f, -.76f)),
        new("Tail 4", "Tail 3", new(0, .4f, -.84f), new(0, .33f, -.97f)),
        new("Left Thigh", "Hips", new(-.09f, .72f, -.44f), IsLimb: true), new("Left Shank", "Left Thigh", new(-.125f, .5f, -.27f)),
        new("Left Hind Foot", "Left Shank", new(-.105f, .29f, -.52f)),
        new("Left Hind Paw", "Left Hind Foot", new(-.105f, .035f, -.46f), new(-.105f, .02f, -.36f)),
        new("Left Upper Arm", "Chest", new(-.1f, .66f, .33f), IsLimb: true), new("Left Forearm", "Left Upper Arm", new(-.125f, .49f, .17f)),
        new("Left Forefoot", "Left Forearm", new(-.105f, .16f, .22f)), new("Left Forepaw", "Left Forefoot", new(-.105f, .035f, .245f), new(-.105f, .02f, .34f)),
    ]);

    /// <summary>Between its teeth, where it carries things.</summary>
    public static readonly Vector3 Mouth = new(0, .945f, .84f);

    /// <summary>
    /// Position keys on the hips are places in the model, not offsets, so the rest position has to
    /// be added to them. High(0) is (0, .8, -.4), and High(-.07f) lowers the hips to y .73.
    /// </summary>
    static Vector3 High(float by) => bones.Position((Bone)bones.Find("Hips")) + new Vector3(0, by, 0);

    /// <summary>
    /// Makes a left and a right track with the same swing: a quarter of the pitch the wrong way
    /// first, the full pitch at .14, nine tenths at .27, then rest. A pitch of -74 gives 18.5, -74,
    /// -66.6 and 0. Negative pitch throws a hanging leg forward and positive pitch throws it back.
    /// The last key, .42, is the length of Dash, so the two must change together.
    /// </summary>
    static IEnumerable<ObjectTrack> Stretched(string bone, float pitch) => new[] { "Left ", "Right " }.Select(side => new ObjectTrack(side + bone)
    {
        Angles = [(0, default), (.05f, new(pitch * -.25f, 0, 0)), (.14f, new(pitch, 0, 0)), (.27f, new(pitch * .9f, 0, 0)), (.42f, default)]
    });

    /// <summary>It shrinks from where it was struck, with its tail between its legs.</summary>
    static Clip Struck(string name, float from, float hard) => new ObjectClip(name, .5f + .2f * hard)
    {
        Tracks =
        [
            new("Hips")
            {
                // The hips take the whole length of the clip to recover: .7 for a hard of 1, .9
                // for 2. The other tracks are back at rest by .5 or .6 whatever the force, so a
                // hard below .5 would end the clip before the ears and tail have settled. A hard
                // of 2 drops the hips by .14. With a from of 0 the turning and rolling terms
                // vanish and just the pitch is left; -1 and 1 mirror each other.
                Position = [(0, High(0)), (.09f, High(-.07f * hard)), (.3f, High(-.05f * hard)), (.5f + .2f * hard, High(0))],
                Angles = [(0, default), (.08f, new(-7 * hard, -9 * from * hard, 7 * from * hard)), (.5f + .2f * hard, default)]
            },
            new("Chest") { Angles = [(0, default), (.07f, new(8 * hard, -8 * from, 0)), (.5f, default)] },
            new("Neck") { Angles = [(0, default), (.07f, new(-16 * hard, -26 * from, 9 * from)), (.26f, new(14, -14 * from, 0)), (.5f, default)] },
            new("Head") { Angles = [(0, default), (.09f, new(12, -18 * from, -16 * from)), (.28f, new(-6, 8 * from, 0)), (.5f, default)] },
            new("Jaw") { Angles = [(0, default), (.08f, new(26, 0, 0)), (.3f, new(4, 0, 0)), (.5f, default)] },
            new("Left Ear") { Angles = [(0, default), (.07f, new(-44, 0, 0)), (.4f, new(-38, 0, 0)), (.6f, default)] },
            new("Tail 1") { Angles = [(0, default), (.12f, new(-38, 0, 0)), (.4f, new(-34, 0, 0)), (.6f, default)] },
            new("Tail 2") { Angles = [(0, default), (.14f, new(-26, 0, 0)), (.42f, new(-22, 0, 0)), (.6f, default)] },
        ],
    }.On(bones);

    /// <summary>
    /// In the looping Stand clip, tracks end on the value they began with, so that the seam doesn't
    /// show. The panting jaw does it by count: keys 0 to 16 lie .2 apart and alternate between 6
    /// and 13 degrees, and the last, being even, is 6 again at 3.2. An even number of keys would
    /// end on 13 and make the jaw jump. In Attack the jaw is shut by .47, and the event comes
    /// later, at .74.
    /// </summary>
    public static readonly Beast Beast = new("Lurcher")
    {
        Skeleton = bones,
        Stand = new ObjectClip("Pant", 3.2f)
        {
            Loops = true,
            Tracks =
            [
                new("Neck") { Angles = [(0, new(4, 0, 0)), (1, new(7, 5, 0)), (2.1f, new(3, -4, 0)), (3.2f, new(4, 0, 0))] },
                new("Head") { Angles = [(0, new(10, 0, 0)), (.9f, new(7, 7, 4)), (2, new(12, -8, -5)), (3.2f, new(10, 0, 0))] },
                new("Jaw") { Angles = [.. Enumerable.Range(0, 17).Select(i => (i * .2f, new Vector3(i % 2 == 0 ? 6 : 13, 0, 0)))] },
                new("Left Ear") { Angles = [(0, default), (1.4f, default), (1.5f, new(-18, 0, 10)), (1.7f, default), (3.2f, default)] },
                new("Tail 1") { Angles = [(0, new(0, 9, 0)), (1.6f, new(4, -9, 0)), (3.2f, new(0, 9, 0))] },
                new("Tail 2") { Angles = [(0, new(0, 4, 0)), (.6f, new(0, 12, 0)), (2.2f, new(0, -12, 0)), (3.2f, new(0, 4, 0))] },
                new("Tail 3") { Angles = [(0, new(-8, -4, 0)), (1, new(-8, 14, 0)), (2.6f, new(-8, -14, 0)), (3.2f, new(-8, -4, 0))] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Bite", .9f)
        {
            Events = Stances.Told("Attack", .74f),
            Tracks =
            [
                new("Chest") { Angles = [(0, default), (.25f, new(-7, 0, 0)), (.42f, new(8, 0, 0)), (.9f, default)] },
                new("Neck") { Angles = [(0, default), (.25f, new(-22, 0, 0)), (.42f, new(26, 0, 0)), (.6f, new(18, 14, 0)), (.9f, default)] },
                new("Head")
                {
                    Angles = [(0, default), (.25f, new(-18, 0, 0)), (.42f, new(-8, 0, 0)), (.55f, new(6, 20, 16)), (.68f, new(6, -18, -14)), (.9f, default)]
                },
                new("Jaw") { Angles = [(0, default), (.25f, new(48, 0, 0)), (.4f, new(52, 0, 0)), (.47f, default), (.9f, default)] },
            ],
        }.On(bones),
        // gathers, stretches from its nose to its tail, flies, and comes down on its forefeet
        Dash = new ObjectClip(Clips.DashAhead.Name, .42f)
        {
            Tracks =
            [
                new("Hips")
                {
                    // The hips sink to y .73, rise to .94 and come back to .8 exactly when the
                    // clip ends, so the next pose starts from rest height.
                    Position = [(0, High(0)), (.05f, High(-.07f)), (.16f, High(.14f)), (.26f, High(.13f)), (.42f, High(0))],
                    Angles = [(0, default), (.05f, new(-7, 0, 0)), (.16f, new(-4, 0, 0)), (.28f, new(7, 0, 0)), (.42f, default)]
                },
                new("Neck") { Angles = [(0, default), (.05f, new(-10, 0, 0)), (.14f, new(34, 0, 0)), (.28f, new(28, 0, 0)), (.42f, default)] },
                new("Head") { Angles = [(0, default), (.14f, new(-22, 0, 0)), (.28f, new(-20, 0, 0)), (.42f, default)] },
                new("Left Ear") { Angles = [(0, default), (.1f, new(-40, 0, 0)), (.3f, new(-40, 0, 0)), (.42f, default)] },
                new("Tail 1") { Angles = [(0, default), (.14f, new(42, 0, 0)), (.3f, new(36, 0, 0)), (.42f, default)] },
                new("Tail 2") { Angles = [(0, default), (.18f, new(16, 0, 0)), (.32f, new(20, 0, 0)), (.42f, default)] },
                .. Stretched("Upper Arm", -74), .. Stretched("Forearm", -14), .. Stretched("Forefoot", 30),
                .. Stretched("Thigh", 62), .. Stretched("Shank", -6), .. Stretched("Hind Foot", 30),
            ],
        }.On(bones),
        Answers =
        [
            Struck(Clips.HitHigh.Name, 0, 1), Struck(Clips.HitLow.Name, 0, 1), Struck(Clips.HitFromLeft.Name, -1, 1), Struck(Clips.HitFromRight.Name, 1, 1),
            Struck(Clips.KnockedBack.Name, 0, 2), Struck(Clips.KnockedRound.Name, 1, 2),
            Struck("Flinch", 0, .8f), Struck("Flinch Forward", 0, .8f), Struck("Stagger", 0, 1.6f), Struck("Stagger Forward", 0, 1.6f),
        ],
        // each hind foot follows the forefoot of its side
        Legs = () => new()
        {
            Legs = [new("Left Thigh", 0), new("Left Upper Arm", .22f), new("Right Thigh", .5f), new("Right Upper Arm", .72f)],
            Cycle = 1.15f, Stride = 1.35f, Ground = .64f, Lift = .13f, Roll = 34, Bounce = .02f,
        },
        Flesh =
        [
            ("Hips", .09f), ("Spine", .1f), ("Chest", .15f), ("Neck", .07f), ("Head", .06f), ("Tail 1", .03f), ("Tail 2", .025f), ("Tail 3", .02f),
            ("Left Thigh", .055f), ("Left Shank", .03f), ("Left Hind Foot", .022f), ("Left Upper Arm", .045f), ("Left Forearm", .03f), ("Left Forefoot", .022f),
        ],
        Shape = body =>
        {
            body.Hollows = new(.13f, .07f, .06f, .8f);
            body.Ridges = new(.62f, .5f, .44f, .35f);
            // The base for most of the body. Bony, and face further down, are copies made by
            // "with", so a new colour or new spots here reach them too, while the values they
            // override stay as they are.
            Clay hide = new(new(.4f, .33f, .31f))
            {
                Blend = .035f, Spots = new(.2f, .15f, .15f, .7f), SpotSize = .11f, Relief = .0035f, Grain = new(.03f, .12f, .03f), Folds = .5f, Wet = .22f
            };
            Clay bony = hide with { Blend = .022f, Relief = 0 }, horn = new(new(.11f, .09f, .08f)) { Wet = .6f, Blend = .004f };

            // Kept in model coordinates, to turn the backbone's z values into those of single
            // bones further down.
            var hips = body.Joint("Hips");
            // a deep chest, and a belly that is hardly there
            body.At("Chest").Add(hide with { Blend = .06f }, Ball(new(0, -.09f, .07f), new Vector3(.125f, .19f, .22f)).Turned(pitch: -12));
            body.At("Chest").Add(hide with { Blend = .06f }, Ball(new(0, -.05f, -.13f), new Vector3(.12f, .15f, .19f)).Turned(pitch: -14));
            // This narrow piece bridges the trunk between the hips and the chest, at z -.28 to 0
            // in the model. It is thinner at the rear, .07 against .095, which draws the belly up.
            body.At("Spine").Add(hide with { Blend = .06f }, Hold.Bends, Limb(new(0, -.045f, -.14f), new(0, -.06f, .14f), .07f, .095f));
            body.At("Hips").Add(hide with { Blend = .05f }, Ball(new(0, -.035f, -.03f), new Vector3(.085f, .085f, .14f)));
            // What is inside is written for the left, with "Left" names and negative x; BothSides
            // sees to the other side. Touch needs a surface to meet, so the ribs have to come
            // after the chest and spine.
            body.BothSides(side =>
            {
                var ribs = side.At("Chest");
                for (int i = 0; i < 9; i++)
                {
                    // Nine ribs from z .2 to -.2, measured from the chest joint.
                    float z = .2f - i * .05f;
                    var points = new Vector3[8];
                    for (int k = 0; k < points.Length; k++)
                    {
                        // The angle runs from 1.15, high beside the backbone, through 0, straight
                        // out to the left, to -1.09 near the breastbone.
                        var (sin, cos) = MathF.SinCos(1.15f - k * .32f);
                        // Looks outwards from inside the chest for the skin, then steps back in by
                        // .004. A strand of radius .0105 is thus partly buried and stands out by
                        // about .0065. The k * .012f makes a rib slant backwards as it goes down,
                        // by .084 at its last point.
                        points[k] = ribs.Touch(new(0, -.06f, z - k * .012f), new(-cos, sin, 0)) + new Vector3(cos, -sin, 0) * .004f;
                    }
                    ribs.Add(bony with { Blend = .014f }, Strand(points, .0105f, .008f));
                }
            });
            // the backbone stands out
            for (int i = 0; i < 24; i++)
            {
                // Here z is measured in the model, from .34 over the shoulders to -.534 behind the
                // hips.
                float z = .34f - i * .038f;
                // A knob belongs to the bone beneath it, so that it moves with that part of the
                // back: ten go to the chest, six to the spine and eight to the hips.
                var place = body.At(z > -.02f ? "Chest" : z > -.26f ? "Spine" : "Hips");
                // The subtraction turns the model's z into the place's own. For the chest, the
                // hips lie at -.52 seen from its joint and at -.4 in the model, so z .34 becomes
                // .34 - .52 + .4 = .22, which is .34 less the chest's .12.
                place.Add(bony with { Blend = .018f },
                    Ball(place.Touch(new Vector3(0, 0, z) - new Vector3(0, 0, -place.Joint("Hips").Z + hips.Z), Vector3.UnitY),
                        new Vector3(.011f, .013f, .015f)));
            }
            body.At("Neck")
                .Add(hide, Hold.Bends, Limb(new(0, -.035f, -.05f), body.At("Neck").Tip("Neck") + new Vector3(0, -.02f, -.02f), .095f, .06f).Wide(.85f));
            // Two sinews down the throat. They are written out by hand and not through BothSides,
            // so a change to one needs the same change, with x reversed, in the other.
            body.At("Neck").Add(bony, Limb(new(-.03f, -.1f, .03f), body.At("Neck").Tip("Neck") + new Vector3(-.02f, -.06f, .02f), .012f, .009f),
                Limb(new(.03f, -.1f, .03f), body.At("Neck").Tip("Neck") + new Vector3(.02f, -.06f, .02f), .012f, .009f));

            // Clothes a bone from its joint to its tip with two limbs that meet at the fraction
            // where. Both have the radius middle there, so the outline has no step. The left thigh
            // goes from .08 to .075 at 35 percent of its length, then down to .034.
            void Flesh(Place side, string bone, float from, float middle, float where, float to, float across = 1)
            {
                var place = side.At(bone);
                var tip = place.Tip(bone);
                place.Add(hide, Hold.Bends, Limb(default, tip * where, from, middle).Wide(across), Limb(tip * where, tip, middle, to).Wide(across));
            }
            body.BothSides(side =>
            {
                side.At("Hips").Add(hide, Ball(new(-.06f, -.06f, -.05f), new Vector3(.055f, .1f, .1f)));
                // The end radius of one bone is kept close to the start of the next, .034 here
                // against .036 for the shank, or the joint would show a ledge.
                Flesh(side, "Left Thigh", .08f, .075f, .35f, .034f, .8f);
                Flesh(side, "Left Shank", .036f, .036f, .25f, .016f, .85f);
                side.At("Left Hind Foot").Add(bony, Ball(new(0, .012f, -.018f), new Vector3(.014f, .022f, .018f)));
                Flesh(side, "Left Hind Foot", .02f, .0155f, .4f, .019f);
                // the shoulder blade under the skin
                side.At("Chest").Add(bony with { Blend = .04f }, Limb(new(-.065f, .06f, .08f), new(-.105f, -.13f, .2f), .03f, .042f).Wide(.7f, 1.6f));
                Flesh(side, "Left Upper Arm", .056f, .05f, .4f, .03f, .85f);
                Flesh(side, "Left Forearm", .032f, .03f, .2f, .017f, .9f);
                Flesh(side, "Left Forefoot", .02f, .018f, .5f, .019f);
                // Hind and fore paws share their measures. Their joints both rest at y .035, and
                // the lowest clay, the pad, reaches .032 below that, just clear of y 0. Raising or
                // lowering a paw joint means adjusting these numbers too.
                foreach (var paw in (string[])["Left Hind Paw", "Left Forepaw"])
                {
                    var place = side.At(paw);
                    for (int toe = 0; toe < 4; toe++)
                    {
                        // The toes lie at x -.0315, -.0105, .0105 and .0315, and the middle two
                        // reach further. The factors .6, 1, 1.15 and 1.25 below spread them from
                        // root to claw.
                        float x = (toe - 1.5f) * .021f, reach = toe is 1 or 2 ? .085f : .066f;
                        place.Add(bony with { Blend = .01f }, Limb(new(x * .6f, .004f, -.01f), new(x, .016f, reach * .55f), .014f, .0125f),
                            Limb(new(x, .016f, reach * .55f), new(x * 1.15f, -.014f, reach), .0125f, .012f));
                        place.Add(horn, Limb(new(x * 1.15f, -.008f, reach + .006f), new(x * 1.25f, -.026f, reach + .034f), .006f, .002f));
                    }
                    place.Add(bony with { Blend = .015f, Color = new(.14f, .11f, .11f) }, Ball(new(0, -.018f, .012f), new Vector3(.03f, .014f, .035f)));
                }
            });

            // a long skull, and nothing where the eyes should shine
            var head = body.At("Head");
            Clay face = hide with { Blend = .022f, Relief = .0015f, Grain = new(.012f), SpotSize = .05f };
            head.Add(face, Ball(new(0, .02f, .02f), new Vector3(.062f, .066f, .085f)));
            head.Add(face, Limb(new(0, .012f, .07f), new(0, -.028f, .3f), .045f, .026f).Wide(.95f, .9f));
            head.Add(face with { Blend = .012f }, Limb(new(0, .055f, .06f), new(0, -.004f, .3f), .013f, .011f));
            // The muzzle ends at z .3 with a radius of .026, so the nose sits right on its front.
            head.Add(new(new(.05f, .04f, .04f)) { Wet = 1, Blend = .008f }, Ball(new(0, -.014f, .325f), new Vector3(.02f, .015f, .013f)));
            var jaw = body.At("Jaw");
            jaw.Add(face, Limb(new(0, .004f, .0f), new(0, -.055f, .215f), .032f, .018f).Wide(1.05f, .7f));
            // gums run back to below the eyes
            Clay gum = new(new(.33f, .08f, .08f)) { Wet = .9f, Blend = .006f },
                tooth = new(new(.7f, .62f, .42f)) { Wet = .8f, Blend = .002f, Tip = new(.85f, .8f, .66f, .8f) };
            // Cuts the mouth out of the muzzle and lines it with gum. It runs to z .33, past the
            // muzzle's end, so that the mouth is open in front. It has to follow the muzzle and
            // come before the teeth, which would otherwise be cut as well.
            head.Carve(gum, Limb(new(0, -.036f, .05f), new(0, -.062f, .33f), .022f, .013f).Wide(2.1f, .55f));
            body.BothSides(side =>
            {
                var upper = side.At("Head");
                var lower = side.At("Jaw");
                upper.Add(face with { Blend = .018f }, Limb(new(-.05f, .022f, .045f), new(-.034f, -.012f, .14f), .016f, .012f));
                // The socket is hollowed first, so that the eyeball added next lies in it and
                // isn't carved away.
                upper.Carve(new(new(.03f, .015f, .015f)) { Blend = .012f, Wet = .5f }, Ball(new(-.052f, .036f, .095f), new Vector3(.018f, .016f, .02f)));
                upper.Add(new(new(.82f, .76f, .5f)) { Wet = 1, Glow = .12f, Blend = .003f }, Ball(new(-.043f, .034f, .09f), .0125f));
                // The pupil is centred on the outermost point of the eyeball: -.043 - .0125 =
                // -.0555. If the eye moves or changes size, this x has to follow.
                upper.Paint(new(new(.01f, .01f, .01f)) { Wet = 1, Blend = .001f }, Ball(new(-.0555f, .034f, .094f), .0042f));
                // Bow gives several pieces along a curve, and each is flattened by itself to make
                // a thin ear.
                side.At("Left Ear").Add(face with { Blend = .012f }, Hold.Firm,
                    [.. Bow(default, new(-.05f, .06f, -.02f), side.At("Left Ear").Tip("Left Ear"), .022f, .005f).Select(s => s.Wide(.45f, 1.2f))]);
                for (int i = 0; i < 9; i++)
                {
                    // Teeth run from the back, t 0, to the front, t 1. Those at 1 and 4 are .025
                    // long and the others .013, except the fang at 7 with .042. Seven would also
                    // pass the test for the longer teeth, so it is asked about first. Upper teeth
                    // add .014 to the length, and lower ones take .8 of it.
                    float t = i / 8f, length = i == 7 ? .042f : .013f + .012f * (i % 3 == 1 ? 1 : 0);
                    Vector3 up = new(-.037f + t * .021f, -.014f - t * .026f, .07f + t * .235f),
                        low = new(-.03f + t * .017f, .006f - t * .036f, .03f + t * .185f);
                    upper.Add(tooth, Limb(up, up + new Vector3(-.004f, -length - .014f, .002f), .0068f, .0016f));
                    lower.Add(tooth, Limb(low, low + new Vector3(-.004f, length * .8f, .002f), .0055f, .0015f));
                }
            });

            var tail = body.At("Tail 1");
            for (int i = 1; i <= 4; i++)
            {
                var place = body.At($"Tail {i}");
                // Both radii shrink by .0058 a bone, nearly the .006 that a piece loses along its
                // own length, so the pieces join smoothly. The last one ends at .0048; a fifth
                // would come out negative.
                place.Add(hide with { Blend = .02f }, Hold.Bends, Limb(default, place.Tip($"Tail {i}"), .034f - i * .0058f, .028f - i * .0058f));
            }
        },
    };
}
