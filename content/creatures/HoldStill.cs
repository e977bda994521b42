/*
 * Builds a creature out of named bones, sculpted shapes, keyed clips and settings, and hands it
 * out as the public field Creature. The bone names tie it together: the skeleton declares them,
 * the clips move them, and Build and its helpers hang shapes on them, so a renamed bone has to be
 * renamed in all three. Creature takes in beast, and beast takes in bones; static fields are set
 * from the top down, so these three must keep their order. The clips for the kills are made later,
 * when the functions returned by Develops are run.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A plate camera that waltzes on three legs, with the irons between which heads were held for a picture. She is still in the box.</summary>
public static class HoldStill
{
    /// <summary>
    /// Joints and tips are given in one common space, while position tracks count from the parent's
    /// joint: Front at z .3 and height 1.34 over Body at 1.32 gives the (0, .02, .3) that Focus
    /// starts from. Move a joint and those keys must follow. Just the left side is listed, though
    /// tracks and legs also name Right Iron and Right Leg, so left bones have to be mirrored under
    /// these names. Legs and shins carry no tip of their own; the next joint down is where they
    /// end.
    /// </summary>
    static readonly Skeleton bones = new("Hold Still",
    [
        new("Body", null, new(0, 1.32f, 0), new(0, 1.82f, 0)), new("Head", "Body", new(0, 1.45f, .02f), new(0, 1.75f, .02f)),
        new("Jaw", "Head", new(0, 1.5f, .03f), new(0, 1.43f, .12f)),
        new("Front", "Body", new(0, 1.34f, .3f), new(0, 1.34f, .6f)),
        new("Left Iron", "Body", new(-.27f, 1.58f, .02f), new(-.3f, 1.62f, .9f)),
        new("Pan", "Body", new(-.2f, 1.78f, -.1f), new(-.3f, 2.08f, -.04f)),
        new("Left Leg", "Body", new(-.13f, 1.26f, .1f), IsLimb: true), new("Left Shin", "Left Leg", new(-.33f, .72f, .34f)),
        new("Left Spike", "Left Shin", new(-.4f, .09f, .38f), new(-.41f, .015f, .4f)),
        new("Hind Leg", "Body", new(0, 1.26f, -.12f), IsLimb: true), new("Hind Shin", "Hind Leg", new(0, .72f, -.46f)),
        new("Hind Spike", "Hind Shin", new(0, .09f, -.52f), new(0, .015f, -.53f)),
    ]);

    /// <summary>Degrees by which the irons are turned inwards, on both sides.</summary>
    static IEnumerable<ObjectTrack> Irons(params (float At, float Closed)[] keys) => ((int[])[-1, 1]).Select(side =>
        new ObjectTrack(side < 0 ? "Left Iron" : "Right Iron") { Angles = Array.ConvertAll(keys, key => (key.At, new Vector3(0, -side * key.Closed, 0))) });

    /// <summary>
    /// Focus loops, so each of its tracks ends on the value it began with, or there would be a jump
    /// every 3.2 seconds. In Bow In the irons spread to -24 and snap to 17 at .32, just after the
    /// body is bent lowest at .3, and all is back at zero by .8. The three legs are set a third
    /// apart, so they step in turn. Build is handed over here and not called.
    /// </summary>
    static readonly Beast beast = new("Hold Still")
    {
        Skeleton = bones, Weight = 24, Form = new Exposures("Pan", 10, 20),
        Stand = new ObjectClip("Focus", 3.2f)
        {
            Loops = true,
            Tracks =
            [
                new("Front") { Position = [(0, new(0, .02f, .3f)), (.7f, new(0, .02f, .33f)), (1.6f, new(0, .02f, .29f)), (3.2f, new(0, .02f, .3f))] },
                // they try how wide a head is
                .. Irons((0, 0), (1.1f, -7), (2.3f, -9), (2.4f, 13), (2.62f, 11), (3.2f, 0)),
            ],
        }.On(bones),
        Attack = new ObjectClip("Bow In", .8f)
        {
            Tracks = [new("Body") { Angles = [(0, default), (.3f, new(22, 0, 0)), (.8f, default)] }, .. Irons((0, 0), (.2f, -24), (.32f, 17), (.8f, 0))],
        }.On(bones),
        Legs = static () => new()
        {
            Legs = [new("Left Leg", 0), new("Right Leg", .33f), new("Hind Leg", .67f)], Cycle = .8f, Stride = 1, Ground = .6f, Lift = .16f, Roll = 12,
            Bounce = .03f, Reach = .9f, Rocks = 3,
        },
        Shape = Build,
    };

    /// <summary>
    /// This clay and the three after it are set later than beast, which is fine as long as Build
    /// isn't run before all static fields have their values.
    /// </summary>
    static readonly Clay walnut = new(new(.15f, .085f, .05f))
    {
        Stuff = Stuff.Wood, Blend = .004f, Spots = new(.05f, .033f, .024f, .75f), SpotSize = .1f, Glow = .03f
    };
    static readonly Clay brass = new(new(.36f, .28f, .14f)) { Wet = .35f, Blend = .002f, Glow = .2f, Spots = new(.12f, .16f, .11f, .6f), SpotSize = .04f };
    static readonly Clay iron = new(new(.1f, .1f, .1f)) { Wet = .25f, Blend = .01f, Glow = .08f, Spots = new(.13f, .065f, .04f, .7f), SpotSize = .05f };
    /// <summary>Wood that has been held on to for long.</summary>
    static readonly Clay ash = new(new(.46f, .4f, .3f))
    {
        Stuff = Stuff.Wood, Blend = .006f, Glow = .34f, Spots = new(.17f, .11f, .06f, .75f), SpotSize = .12f
    };

    /// <summary>
    /// Order counts in here: paint goes on what has already been added, and points looked up on a
    /// surface depend on what stands there by then. All places are taken from bones, so whatever is
    /// added to one moves with it.
    /// </summary>
    static void Build(Sculpture body)
    {
        Clay velvet = new(new(.115f, .07f, .06f)) { Stuff = Stuff.Cloth, Blend = .03f, Spots = new(.045f, .032f, .028f, .7f), SpotSize = .2f, Glow = .1f };

        var box = body.At("Body");
        // of boards and not hollowed out, or who sits in it would move with it
        box.Add(walnut, Block(new(0, .492f, .05f), new(.5f, .035f, .4f), .008f), Block(new(0, .008f, .05f), new(.5f, .035f, .4f), .008f),
            Block(new(0, .25f, -.132f), new(.5f, .52f, .035f), .008f), Block(new(-.232f, .25f, .05f), new(.035f, .52f, .4f), .008f),
            Block(new(.232f, .25f, .05f), new(.035f, .52f, .4f), .008f));
        // Darkens the inside. The boards' inner faces lie at .232 - .0175 = .2145 to either side,
        // and this block reaches .22, so the paint goes just under the surface of the wood without
        // coming through to the outside.
        box.Paint(velvet with { Color = new(.02f, .005f, .005f), Blend = .003f, Glow = 0 }, Block(new(0, .25f, .12f), new(.44f, .46f, .42f)));
        box.BothSides(side =>
        {
            // Written for the left, with x below zero, and mirrored by BothSides; the two heights
            // put a fitting on the lower and the upper corner.
            foreach (float high in (float[])[.03f, .47f]) side.Add(brass, Block(new(-.24f, high, .23f), new(.05f, .06f, .05f), .004f));
        });
        Cloth(box, velvet);

        // before the front, which would be taken for her face
        Sitter(body.At("Head").In(.33f));
        // The front board hangs on its own bone with the bellows and the lens, so all of them
        // swing away together when Develops turns Front.
        Lens(body.At("Front"));
        var pan = body.At("Pan");
        var top = pan.Tip("Pan");
        pan.Add(iron, Limb(default, top, .014f, .011f), Block(top, new(.34f, .02f, .1f), .004f),
            Block(top + new Vector3(0, .03f, -.05f), new(.34f, .07f, .014f), .004f));
        // The rod ends .13 from the middle and the tray .17, so it lies within the tray, in front
        // of the raised edge.
        pan.Add(ash with { Glow = .8f }, Limb(top + new Vector3(-.13f, .014f, 0), top + new Vector3(.13f, .014f, 0), .016f, .016f));
        body.BothSides(side =>
        {
            // The left names serve for both sides, since the place passed in is already mirrored.
            // The hind leg stands in the middle and is built outside of this, or there would be
            // two of it in one spot.
            Iron(side.At("Left Iron"));
            Leg(side, "Left");
        });
        Leg(body, "Hind");
    }

    /// <summary>Somebody has bent down under it to look, and hasn't got legs.</summary>
    static void Cloth(Place box, Clay velvet)
    {
        box.Add(velvet, Block(new(0, .52f, .02f), new(.56f, .03f, .46f), .012f), Limb(new(-.17f, .37f, -.22f), new(.17f, .37f, -.22f), .16f, .16f),
            Limb(new(0, .36f, -.24f), new(0, .12f, -.36f), .2f, .19f));
        // A row of knobs down the back. The square term makes it curve: from one to the next it
        // goes back by .032, .026, .020, .014 and .008, while the height falls evenly from .5 to
        // .15.
        for (int i = 0; i < 6; i++) box.Add(velvet with { Blend = .02f }, Ball(new(0, .5f - i * .07f, -.37f - .035f * i + .003f * i * i), .03f));
        for (int i = 0; i < 15; i++)
        {
            // Fifteen folds fan out from -1.68 to 1.68 radians, with i = 7 pointing straight back,
            // so they hang round the back and the sides and leave the front free.
            float turn = (i - 7) * .24f;
            Vector3 way = new(MathF.Sin(turn), 0, -MathF.Cos(turn));
            // The hem is uneven by two counts that don't keep step: the spread alternates between
            // .31 and .33, and the drop goes -.14, -.24, -.19 and round again, so the pattern
            // repeats after six folds.
            Shape[] fold = Strand([way * .18f + new Vector3(0, .46f, -.08f), way * .27f + new Vector3(0, .2f, -.16f),
                way * (.31f + .02f * (i % 2)) + new Vector3(0, -.14f - .05f * (i * 2 % 3), -.22f)], .045f, .035f);
            box.Add(velvet with { Blend = .05f }, [.. fold.Select(piece => piece.Wide(1.7f, .8f))]);
        }
        // he has his hands behind his back, as one has who can wait
        Clay skin = ash with { Color = new(.5f, .46f, .39f), Stuff = Stuff.Skin, Blend = .012f, Spots = new(.27f, .2f, .17f, .7f), SpotSize = .04f };
        // Not done with BothSides, as the arms aren't quite mirrored: the wrists are at heights 0
        // and .04, so one hand lies over the other instead of running into it.
        foreach (int side in (int[])[-1, 1])
        {
            Vector3 elbow = new(side * .3f, .16f, -.34f), wrist = new(side * .055f, .02f + side * .02f, -.6f);
            box.Add(velvet, Limb(new(side * .2f, .36f, -.26f), elbow, .07f, .055f), Limb(elbow, wrist, .055f, .036f));
            box.Add(skin, Limb(wrist, wrist + new Vector3(side * -.05f, -.04f, -.01f), .028f, .034f));
            for (int i = 0; i < 4; i++)
            {
                // Each finger starts further in than the last. On the right the fourth is at .055
                // - .096 = -.041, past the middle, and so the hands cross.
                var knuckle = wrist + new Vector3(side * (-.06f - .012f * i), -.03f - .016f * i, -.02f);
                box.Add(skin with { Blend = .003f }, Strand([knuckle, knuckle + new Vector3(side * -.035f, -.03f, -.012f),
                    knuckle + new Vector3(side * -.035f, -.085f + .008f * i, .004f)], .011f, .008f));
            }
        }
    }

    /// <summary>It turns a screw at either temple, and then nobody moves.</summary>
    static void Iron(Place arm)
    {
        // Bows outwards to -.28 and comes back to -.05 at the far end, to leave room for a head
        // between the two irons. The screw and the pad are placed from the last point, so they
        // follow if the curve is changed.
        Vector3[] way = [new(-.02f, 0, 0), new(-.15f, .1f, .05f), new(-.25f, .25f, .2f), new(-.28f, .33f, .42f), new(-.23f, .31f, .65f),
            new(-.13f, .18f, .83f), new(-.05f, .01f, .88f)];
        arm.Add(brass, Cone(new(.03f, 0, 0), new(-.05f, 0, 0), .06f, .05f));
        arm.Add(iron, Strand(way, .04f, .022f));
        arm.Add(iron, Limb(way[^1] - new Vector3(.07f, 0, 0), way[^1] + new Vector3(.13f, 0, 0), .013f, .013f),
            Block(way[^1] - new Vector3(.08f, 0, 0), new(.014f, .1f, .03f)));
        // felt, and what stayed on it
        Clay felt = new(new(.25f, .27f, .22f)) { Stuff = Stuff.Cloth, Blend = .003f, Glow = .45f, Spots = new(.1f, .07f, .05f, .85f), SpotSize = .05f };
        // The pad sits .12 inwards from the end of the arm, and what is added to it is measured
        // from there. With the irons at 0 degrees about .31 is left between the two felts.
        var pad = arm.From(way[^1] + new Vector3(.12f, 0, 0)).Finely();
        pad.Add(iron, Block(new(0, 0, 0), new(.014f, .16f, .11f), .003f));
        pad.Add(felt, Block(new(.022f, 0, 0), new(.036f, .145f, .095f), .009f));
        // The bars are .043 thick and the felt .036 about the same centre, so they stand out of it
        // by .0035 and can be seen as holding it down.
        foreach (int end in (int[])[-1, 1]) pad.Add(iron, Block(new(.022f, end * .042f, 0), new(.043f, .016f, .104f), .003f));
    }

    static void Lens(Place front)
    {
        Clay leather = new(new(.1f, .03f, .028f)) { Blend = .002f, Wet = .1f, Spots = new(.04f, .025f, .022f, .6f), SpotSize = .05f };
        front.Add(walnut, Block(new(0, .23f, 0), new(.49f, .5f, .025f), .006f));
        // worn so thin in the folds that the light in there comes through
        Clay thin = leather with { Color = new(.5f, .17f, .05f), Glow = .6f, Spots = new(.12f, .03f, .015f, .8f), SpotSize = .09f };
        for (int i = 0; i < 8; i++)
        {
            // Odd folds are drawn in by .035 and all of them narrow towards the lens: .42, .371,
            // .392 and so on to .287. Each is .032 deep at steps of .03, so they overlap slightly
            // and leave no slit.
            float wide = .42f - i * .014f - .035f * (i % 2);
            front.Add(i % 2 == 0 ? leather : thin, Block(new(0, .24f, .025f + i * .03f), new(wide, wide, .032f), .006f));
        }
        front.Add(ash, Block(new(0, .24f, .27f), new(.36f, .38f, .025f), .006f));
        front.Add(brass, Cone(new(0, .24f, .27f), new(0, .24f, .39f), .125f, .135f), Cone(new(0, .24f, .38f), new(0, .24f, .41f), .155f, .155f));
        // Hollows out the brass, and so has to come after it and before the glass and the leaves,
        // which would otherwise be cut away too. At .128 the hole is a little wider than the
        // glass, at .125.
        front.Carve(new(new(.01f, .01f, .02f)), Cone(new(0, .24f, .375f), new(0, .24f, .44f), .128f, .128f));
        // somebody has a light on in there
        front.Add(new(new(.62f, .3f, .09f)) { Wet = 1, Glow = .85f, Blend = .001f }, Ball(new(0, .24f, .365f), new Vector3(.125f, .125f, .03f)));
        front.Paint(new(new(.12f, .035f, .008f)) { Blend = .09f }, Ring(new(0, .24f, .39f), .15f, .05f).Turned(pitch: 90));
        // the leaves of the shutter
        Clay leaf = new(new(.03f, .02f, .018f)) { Blend = .001f, Wet = .4f };
        for (int i = 0; i < 7; i++)
        {
            // Angles count from the top, as the sine goes to x and the cosine to y. Each leaf runs
            // from .036 off the centre to .128, ending one and a half sevenths of a turn further
            // on, about 77 degrees; this slant makes the seven look like a closing iris. The ball
            // added afterwards fills the middle.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7);
            var (late, far) = MathF.SinCos((i + 1.5f) * MathF.Tau / 7);
            front.Add(leaf, Limb(new(sin * .036f, .24f + cos * .036f, .397f), new(late * .128f, .24f + far * .128f, .38f), .0045f, .0045f));
        }
        front.Add(leaf, Ball(new(0, .24f, .39f), new Vector3(.034f, .034f, .012f)));
    }

    /// <summary>
    /// Takes the first word of the bone names, so one method does for the side legs and the hind
    /// one. Lengths come from the tips and follow the skeleton; the thicknesses are fixed, and
    /// where two pieces of wood meet they have the same one, .026 in the thigh and .036 in the
    /// shin.
    /// </summary>
    static void Leg(Place body, string name)
    {
        Place thigh = body.At($"{name} Leg"), shin = body.At($"{name} Shin"), spike = body.At($"{name} Spike");
        Vector3 knee = thigh.Tip($"{name} Leg"), ankle = shin.Tip($"{name} Shin");
        thigh.Add(ash, Limb(default, knee * .5f, .042f, .026f), Limb(knee * .5f, knee, .026f, .036f));
        shin.Add(iron, Ball(default, .046f));
        shin.Add(ash, Limb(default, ankle * .25f, .034f, .036f), Limb(ankle * .25f, ankle, .036f, .018f));
        // Starts .06 above the joint, so that it sheathes the end of the shin and no gap shows
        // when the spike turns.
        spike.Add(iron, Cone(new(0, .06f, 0), spike.Tip($"{name} Spike"), .03f, .006f, .002f));
    }

    /// <summary>She was dead when it was taken, and as she didn't open her eyes, somebody painted them on.</summary>
    static void Sitter(Place face)
    {
        Clay skin = new(new(.5f, .49f, .45f)) { Blend = .09f, Wet = .1f, Spots = new(.27f, .26f, .24f, .6f), SpotSize = .16f, Glow = .05f };
        // Skull and nose come first, because everything after them is painted on them or placed by
        // side.Front, which needs a face to find.
        face.Skull(skin, .35f);
        face.Nose(skin, .5f);
        face.BothSides(side =>
        {
            side.Paint(skin with { Color = new(.13f, .12f, .115f, .8f), Blend = .1f }, Ball(side.Front(-.17f, .43f), new Vector3(.13f, .1f, .2f)));
            // the cheeks are tinted, too
            side.Paint(skin with { Color = new(.56f, .2f, .17f, .6f), Blend = .1f }, Ball(side.Front(-.21f, .25f), new Vector3(.07f, .06f, .1f)));
            // The sides are meant not to match: the right lid is .02 lower, and its iris is
            // shifted by .024 against .006 on the left. Since x is mirrored, both still look the
            // same way, but not equally far.
            float low = side.IsRight ? -.02f : 0;
            var eye = side.Front(-.155f, .435f);
            side.Add(skin with { Blend = .03f }, Ball(eye - new Vector3(0, 0, .045f), new Vector3(.088f, .07f, .07f)));
            // Looked up again after the eyeball was added, so that it lies on the bulge and not on
            // the socket. White, iris, pupil and lash line are then painted in this order, each
            // over the one before.
            var lid = side.Front(-.155f, .44f + low);
            side.Paint(new(new(.58f, .55f, .46f)) { Blend = .009f }, Ball(lid, new Vector3(.082f, .05f, .08f)).Turned(roll: -5));
            Vector3 looks = lid + new Vector3(side.IsRight ? .024f : -.006f, .004f, 0);
            side.Paint(new(new(.1f, .19f, .27f)) { Blend = .006f }, Ball(looks, new Vector3(.036f, .036f, .08f)));
            side.Paint(new(new(.02f, .02f, .022f)) { Blend = .004f }, Ball(looks, new Vector3(.016f, .016f, .08f)));
            // the lashes go across the paint
            Vector3[] shut = [.. Enumerable.Range(0, 8).Select(static i => (i - 3.5f) / 3.5f)
                .Select(x => side.Front(-.155f + x * .088f, .407f + low + .022f * x * x))];
            side.Paint(new(new(.05f, .03f, .025f)) { Blend = .003f }, Strand(shut, .006f, .006f));
            // Lashes lean away from the middle of the eye by a quarter of their distance from it:
            // .022 at the corners, next to nothing in between.
            foreach (var root in shut) side.Add(new(new(.03f, .025f, .02f)) { Blend = .001f },
                Limb(root, root + new Vector3((root.X + .155f) * .25f, -.03f, .016f), .0045f, .002f));
        });
        face.Mouth(skin with { Color = new(.3f, .13f, .12f) }, .14f, .022f, -.012f, .07f, .03f, new(new(.5f, .46f, .36f)) { Wet = .8f, Glow = .05f });
        // combed once more, for this
        Clay hair = new(new(.035f, .03f, .027f)) { Blend = .02f, Wet = .3f, Relief = .012f, Grain = new(.025f, .3f, .025f), Folds = .5f };
        // Hair is put on last, or side.Front could find a lock of it where it looks for skin.
        face.BothSides(side =>
        {
            side.Add(hair, Ball(new(-.2f, .72f, -.06f), new Vector3(.27f, .34f, .45f)).Turned(roll: 22));
            side.Add(hair, Bow(new(-.02f, .98f, .3f), new(-.42f, .86f, .36f), new(-.4f, .3f, .02f), .09f, .13f));
            side.Add(hair, Ball(new(-.38f, .24f, -.08f), new Vector3(.11f, .17f, .16f)));
        });
    }

    /// <summary>The front falls open, and the irons close on whoever stands before it.</summary>
    static Ending Develops(string name, Vector3 head, float comes, float falls, float closes) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Front") { Angles = [(0, default), (.16f, new(4, 0, 0)), (.3f, new(falls, 0, 0)), (.42f, new(falls - 12, 0, 0)), (3, new(falls, 0, 0))] },
            new("Head")
            {
                Position = [(0, new(0, .13f, .02f)), (Rhythm.Hush, new(0, .13f, .02f)), (1.3f, new(0, .13f, comes)), (3, new(0, .13f, comes))],
                Angles = [(0, default), (Rhythm.Hush, default), (.7f, head), (3, head)],
            },
            new("Jaw") { Angles = [(0, default), (1.1f, default), (1.2f, new(30, 0, 0)), (3, new(34, 0, 0))] },
            .. Irons((0, -20), (.74f, -20), (.82f, closes * .6f), (1.2f, closes * .6f), (1.28f, closes), (3, closes)),
        ],
    }.On(bones);

    /// <summary>
    /// Has to stay below beast, which it reads at once. The chase is the walk with another name and
    /// speed, so a change to Prowls.Glide is felt in both.
    /// </summary>
    public static readonly Creature Creature = new("Hold Still")
    {
        Description = "Turn your back before the flash.",
        Thick = .26f, Core = .66f, Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.5f,
        Face = new(Bone.Head, new(0, .13f, .11f), .36f),
        Kills =
        [
            // on the ground glass all stands on its head
            new(Catch.FromBehind, Develops("Focus Once More", default, .3f, 118, 8))
            {
                // The front falls to 118 degrees, springs back to 106 and settles. The irons go to
                // 4.8 degrees, wait, and then close to 8. Her head comes from .02 to .3, level
                // with the hinge of the front.
                Jolt = new() { From = 1.5f }, Over = 180,
                Shows = new(Bone.Head, new(0, .13f, .13f), .34f), View = 84, Begins = 3, Ends = .9f, Away = 1.3f,
                Then = new(.95f, new(Bone.Head, new(0, .07f, .14f), .2f)) { Takes = .1f }
            },
            // by the light in which plates are developed
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Develops("Develop", new(0, 0, -14), -.04f, 112, 4))
            {
                // Here she doesn't come out: -.04 against .02 at rest draws her head .06 further
                // into the box, tilted by 14 degrees.
                Jolt = new() { From = 1.7f, Steps = 3 },
                Begins = 3, Ends = .8f, Light = new(.4f, .85f, .5f), LitFrom = new(-.2f, -.36f, 0), Air = (new(.012f, .04f, .018f), 1.1f),
                Then = new(.85f, new(Bone.Head, new(-.05f, .148f, .1f), .15f)) { Unseen = true }
            },
            // and the flash
            new(Catch.Anywhere, Develops("Hold Still", new(4, 0, 0), .48f, 112, 5))
            {
                // The furthest she comes: .48 is well past the hinge at .3, so her head is out of
                // the box, between the irons.
                Jolt = new() { From = 1.2f },
                Shows = new(Bone.Head, new(0, .13f, .12f), .34f), View = 80, Begins = 3, Away = 1.5f, Ends = .82f,
                Light = new(.8f, .84f, .95f), LitFrom = new(-.6f, .34f, .3f), Flares = true, Air = (new(0, 0, 0), .6f),
            },
        ],
        Rhythm = new() { Cocks = .1f, Comes = [.4f, .8f], Takes = .1f },
        Voice = new()
        {
            Pitch = 130, Breath = 0, Plays = Throatless.Comb, Length = 1.1f, Open = .05f,
            Calls = "A B c d e4", Stays = Nearby.Winds, Hums = "A2 e e A2 e e G2 e e G2 e e -3", Beat = .26f, Cry = Screams.Flashed
        },
        Tread = Treads.Walnut,
        Walk = Prowls.Glide, Chase = Prowls.Glide with { Name = "Waltz", Speed = 6.4f },
        Temper = new() { Sight = 30, View = 200, Hearing = 3, Patience = 7, Rage = .4f, Vague = 26, Clears = 3.4f, Visits = [Visit.GoesRound, Visit.Looms] },
    };
}
