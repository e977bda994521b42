/*
 * Builds one creature out of two bodies on a single skeleton, joined by a rope whose pieces are
 * bones too. Two Ringer records hold the measures, and both the skeleton and the modelling read
 * them, so joints and flesh stay together. Dress has Stand build each body, with Belt, Arms, Halve
 * and Grin adding to it, and then makes the rope. For the kills, Shuts returns endings that move
 * the bodies until the two half faces meet at their cuts. The static fields build on one another
 * and are set in the order in which they stand, so that order must be kept.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>They have rung the same bell for eighty years, and one face does for both. Each has her half of it, and neither lets go of the rope.</summary>
public static class HitherAndYon
{
    /// <summary>
    /// A piece is .25 long, but form is given 24 * (.25 - .01) = 5.76 metres of rope, so neighbours
    /// overlap by a centimetre and no gap shows at a bend. That is longer than Far, and the rest is
    /// slack.
    /// </summary>
    const int Pieces = 24;
    const float Piece = .25f, Far = 3.4f;

    /// <summary>Metres from the middle of each to where the other half of the face begins.</summary>
    const float Half = .34f;

    /// <param name="Side">Where the other one belongs.</param>
    /// <param name="High">Metres from the ground to the middle of her face.</param>
    /// <param name="Stout">Metres by which her body is beside her middle, for it is wider than half a face.</param>
    readonly record struct Ringer(string Name, string Face, string Ball, string Jaw, int Side, float At, float High, float Stout,
        Vector3 Shoulder, Vector3 Elbow, Vector3 Wrist, Vector3 Knuckles)
    {
        /// <summary>Seen from her feet: outwards from the cut, up from the middle of the face, and ahead.</summary>
        public Vector3 From(float across, float up, float ahead) => new(Side * (Half - across), High + up, ahead + .1f);
        /// <summary>
        /// Joints of the free arm are written with positive x and turned outwards here, away from
        /// the cut. A shoulder at .24 becomes -.24 for Hither, and one at .56 stays .56 for Yon.
        /// </summary>
        public Vector3 Turned(Vector3 at) => new(-Side * at.X, at.Y, at.Z);
        /// <summary>
        /// From the cut at Half back towards her own middle: Hither's eye comes to (.195, 1.695,
        /// .27), Yon's to (-.195, 1.255, .27). The face bone starts here too, so offsets seen from
        /// the face are reckoned from the eye.
        /// </summary>
        public Vector3 Eye => From(.145f, .055f, .17f);
        public Vector3 Chin => From(.06f, -.2f, .1f);
        /// <summary>Below her coat, where nobody sees them.</summary>
        public Vector3 Lids => new(-Side * Stout, .33f, -.13f);
        /// <summary>
        /// A way and not a place: what the lids have to travel from where they rest to 5
        /// centimetres before the eye. For Hither it is (.195, 1.365, .45).
        /// </summary>
        public Vector3 Shut => Eye + new Vector3(0, 0, .05f) - Lids;
        /// <summary>
        /// One boot to each side of her body's middle, further apart the stouter she is. Hither's
        /// stand at -.13 and .13, Yon's at .15 - .19 = -.04 and .34. The height is that of the
        /// joint; the boot itself reaches down to the ground.
        /// </summary>
        public Vector3 Boot(int i) => new(-Side * Stout + (i * 2 - 1) * (.13f + Stout * .4f), .42f, 0);
        /// <summary>What she holds the rope with.</summary>
        public Vector3 Fist => new(Side * (.1f - Stout), Stout > 0 ? .7f : 1.04f, Stout > 0 ? .5f : .27f);
    }

    /// <summary>
    /// The names are bone names. Head and Neck are the bones at which the shots in Creature point,
    /// so they cannot be renamed here alone. Stout is also the switch between the two bodies: 0
    /// picks Hither's shapes, anything above it Yon's.
    /// </summary>
    static readonly Ringer
        hither = new("Hither", "Head", "Left Eye", "Jaw", 1, 0, 1.64f, 0, new(.24f, 1.4f, -.06f), new(.45f, 1.02f, -.04f), new(.5f, .66f, .12f),
            new(.5f, .53f, .18f)),
        yon = new("Yon", "Neck", "Right Eye", "Yon Jaw", -1, Far, 1.2f, .15f, new(.56f, .92f, 0), new(.74f, .66f, .1f), new(.68f, .5f, .3f),
            new(.64f, .42f, .4f));

    /// <summary>
    /// Names count from 1 and the array from 0, so rope[0] is Rope 1. Skeleton, form and Dress take
    /// their names from here and cannot disagree.
    /// </summary>
    static readonly string[] rope = [.. Enumerable.Range(1, Pieces).Select(i => $"Rope {i}")];

    /// <summary>
    /// Yields parents before children, placed as they stand at rest. The boots hang on the body's
    /// root and not on the trunk, so they stay on the ground when the trunk nods. The lids belong
    /// to the face although they rest under the coat, and so they follow the head.
    /// </summary>
    static IEnumerable<SkeletonBone> Bones(Ringer her)
    {
        Vector3 here = new(her.At, 0, 0);
        static Vector3 Up(float far) => new(0, far, 0);
        yield return new(her.Name, "Rope", here, here + Vector3.UnitY);
        yield return new($"{her.Name} Trunk", her.Name, here + Up(.5f), here + Up(1.3f));
        yield return new(her.Face, $"{her.Name} Trunk", here + her.Eye, here + her.Eye + Up(.2f));
        yield return new(her.Ball, her.Face, here + her.Eye, here + her.Eye + new Vector3(0, 0, .1f));
        yield return new(her.Jaw, her.Face, here + her.Chin, here + her.Chin - Up(.1f));
        yield return new($"{her.Name} Lids", her.Face, here + her.Lids, here + her.Lids + Up(.1f));
        yield return new($"{her.Name} Arm", $"{her.Name} Trunk", here + her.Turned(her.Shoulder), here + her.Turned(her.Elbow));
        yield return new($"{her.Name} Forearm", $"{her.Name} Arm", here + her.Turned(her.Elbow), here + her.Turned(her.Wrist));
        yield return new($"{her.Name} Fingers", $"{her.Name} Forearm", here + her.Turned(her.Wrist), here + her.Turned(her.Knuckles));
        for (int i = 0; i < 2; i++) yield return new($"{her.Name} Boot {i + 1}", her.Name, here + her.Boot(i), here + her.Boot(i) - Up(.3f));
    }

    /// <summary>
    /// At rest the pieces of rope lie side by side, .13 apart, and not end to end. Each is a child
    /// of Rope and none of its neighbour, so only the tracks from form put them in a row; a clip
    /// without those tracks would show them lying loose.
    /// </summary>
    static readonly Skeleton bones = new("Hither and Yon",
    [
        new("Rope", null, new(0, .5f, 0), new(0, .7f, 0)), .. Bones(hither), .. Bones(yon),
        .. rope.Select((name, i) => new SkeletonBone(name, "Rope", new(.8f + i * .13f, 1, 1.2f), new(.8f + i * .13f, 1, 1.2f + Piece))),
    ]);

    /// <summary>
    /// Both lists name Hither first and Yon second, and have to keep the same order.
    /// </summary>
    static readonly Tied form = new(rope, Pieces * (Piece - .01f), [hither.Fist, yon.Fist], [hither.Shut, yon.Shut]);

    /// <summary>
    /// Spreads the angles evenly over the time: four of them in .8 seconds fall at 0, .27, .53 and
    /// .8. It needs at least two, because a single one divides 0 by 0 and gets NaN for its time.
    /// </summary>
    static ObjectTrack Nods(string bone, float seconds, params Vector3[] angles) =>
        new(bone) { Angles = [.. angles.Select((angle, i) => (seconds * i / (angles.Length - 1), angle))] };

    /// <summary>
    /// The clips are tied to bones while this field is being set, so bones and form must stand
    /// above it. In Stand, which loops, each Nods ends on the angle with which it began, or she
    /// would jerk every four seconds. There the rope reckons with Yon 2.7 metres beside Hither,
    /// nearer than the 3.4 of the skeleton.
    /// </summary>
    static readonly Beast beast = new("Hither and Yon")
    {
        Skeleton = bones, Weight = 160, Form = form, Legs = static () => new() { Legs = [] },
        Stand = new ObjectClip("Wait Their Turn", 4)
        {
            Loops = true,
            Tracks =
            [
                .. form.Tracks(bones, 4, static _ => new(2.7f, 0, -.1f)),
                Nods("Hither Trunk", 4, new(6, 0, 3), new(9, 4, -2), new(6, 0, 3)), Nods("Yon Trunk", 4, new(0, -4, -4), new(3, 2, 3), new(0, -4, -4)),
                Nods("Hither Arm", 4, new(4, 0, 0), new(-6, 0, 0), new(4, 0, 0)), Nods("Yon Forearm", 4, default, new(-12, 0, 0), default),
            ],
        }.On(bones),
        Attack = new ObjectClip("Haul", .8f)
        {
            Tracks = [.. ((string[])["Hither", "Yon"]).SelectMany(static name => (ObjectTrack[])
            [
                Nods($"{name} Trunk", .8f, default, new(-14, 0, 0), new(26, 0, 0), default),
                Nods($"{name} Arm", .8f, default, new(-130, 0, 0), new(-60, 0, 0), default)
            ])],
        }.On(bones),
        Shape = Dress,
    };

    static void Dress(Sculpture body)
    {
        // from afar one has to know which of them it is that looks
        Clay coat = new(new(.4f, .1f, .055f))
        {
            Stuff = Stuff.Cloth, Blend = .05f, Relief = .016f, Grain = new(.05f, .34f, .05f), Folds = .7f, Spots = new(.15f, .045f, .03f, .7f), SpotSize = .2f
        };
        // The origin goes to her feet, and all that Stand and its helpers add is measured from
        // there, whichever bone carries it. The one method therefore serves both, wherever they
        // are.
        Stand(body.At("Hither"), hither, coat);
        Stand(body.At("Yon"), yon, coat with { Color = new(.1f, .26f, .15f), Spots = new(.035f, .09f, .055f, .7f) });
        Clay hemp = new(new(.5f, .43f, .29f)) { Stuff = Stuff.Cloth, Blend = .003f, Glow = .16f, Spots = new(.2f, .15f, .09f, .7f), SpotSize = .09f };
        // The wool goes round pieces 2 to 4 and 19 to 21, which lie equally far from the two ends
        // only while there are 24. These limits do not follow Pieces and have to be moved by hand.
        for (int i = 0; i < Pieces; i++)
        {
            var place = body.At(rope[i]);
            for (int strand = 0; strand < 2; strand++)
            {
                // Two strands half a turn apart wind round the z axis of the piece at 25 radians a
                // metre. From .014 to .236 that makes 5.55 radians, somewhat less than one turn.
                // The second strand is darker, or the twist would hardly be seen.
                Vector3 Turn(float at) => new(MathF.Cos(at * 25 + strand * MathF.PI) * .017f, MathF.Sin(at * 25 + strand * MathF.PI) * .017f, at);
                place.Add(hemp with { Color = hemp.Color * (strand == 0 ? 1 : .6f) },
                    Strand([.. Enumerable.Range(0, 7).Select(k => Turn(.014f + k * (Piece - .028f) / 6))], .022f, .022f));
            }
            // the wool that hands have worn away
            if (i is > 1 and < 5 or > 18 and < 22)
                place.Add(hemp with { Color = i % 2 == 0 ? new(.07f, .1f, .15f) : new(.5f, .44f, .34f), Relief = .008f, Grain = new(.02f), Blend = .01f },
                    Limb(new(0, 0, .03f), new(0, 0, Piece - .03f), .045f, .045f));
        }
    }

    static void Stand(Place own, Ringer her, Clay coat)
    {
        // On changes the bone and leaves the origin at her feet, so heights below are heights
        // above the ground.
        Place trunk = own.On($"{her.Name} Trunk");
        // Yon's body stands .15 further from the cut than her face does. It is .53 wide to each
        // side, and centred under the face it would reach far past the cut, into Hither, when the
        // halves meet.
        Vector3 middle = new(-her.Side * her.Stout, 0, 0);
        Clay leather = new(new(.07f, .05f, .035f)) { Blend = .02f, Wet = .25f, Spots = new(.16f, .13f, .09f, .7f), SpotSize = .05f };
        if (her.Stout == 0)
        {
            // she has grown over her own head
            trunk.Add(coat, Limb(middle + new Vector3(0, .34f, -.02f), middle + new Vector3(0, 1, -.03f), .3f, .23f).Wide(1, .9f),
                Limb(middle + new Vector3(0, 1, -.03f), middle + new Vector3(0, 1.58f, -.2f), .24f, .27f),
                Ball(middle + new Vector3(.02f, 1.74f, -.2f), new Vector3(.26f, .28f, .26f)));
        }
        else
        {
            trunk.Add(coat, Ball(middle + new Vector3(0, .64f, -.04f), new Vector3(.53f, .48f, .46f)), Limb(middle + new Vector3(0, .46f, 0),
                middle + new Vector3(0, .6f, 0), .43f, .5f));
        }
        float wide = her.Stout > 0 ? .43f : .29f;
        // torn off where it was trodden on
        for (int i = 0; i < 16; i++)
        {
            // The rags hang from .42 down to .2, .35, .3 and .25 in turn, as i * 7 % 4 runs
            // through 0, 3, 2, 1. The hem looks torn and is yet the same at each build.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            trunk.Add(coat with { Blend = .03f }, Limb(middle + new Vector3(sin * wide, .42f, cos * wide * .9f),
                middle + new Vector3(sin * wide * 1.08f, .2f + .05f * (i * 7 % 4), cos * wide), .06f, .022f));
        }
        // Hollows the coat from below up to .38, after trunk and rags have been added and before
        // there are boots to be cut. It also makes room for the lids, which rest at a height of
        // .33.
        trunk.Carve(new(new(.02f, .016f, .012f)) { Blend = .01f }, Cone(middle + new Vector3(0, -.2f, 0), middle + new Vector3(0, .38f, 0), wide * .9f,
            wide * .7f, .03f));
        for (int i = 0; i < 2; i++)
        {
            var boot = own.On($"{her.Name} Boot {i + 1}");
            // Boot gives the joint at .42. Here its height is dropped, so that the parts are
            // measured from the ground; the sole is .036 thick with its middle at .018 and just
            // touches it.
            var at = her.Boot(i).WithY(0);
            boot.Add(coat with { Color = new(.2f, .17f, .14f), Relief = .004f },
                Limb(at + new Vector3(0, .46f, 0), at + new Vector3(0, .16f, -.01f), .085f, .07f));
            boot.Add(leather, Cone(at + new Vector3(0, .02f, -.02f), at + new Vector3(0, .25f, -.01f), .085f, .088f, .02f),
                Limb(at + new Vector3(0, .075f, 0), at + new Vector3(0, .07f, .17f), .08f, .085f));
            boot.Add(leather with { Color = new(.035f, .03f, .025f), Blend = .004f }, Block(at + new Vector3(0, .018f, .07f), new(.18f, .036f, .4f), .014f));
        }
        // The block is centred on the ground and .5 high, so the dirt goes up to .25 and fades out
        // from there. It comes after the boots because paint needs something to lie on.
        own.Paint(new(new(.1f, .09f, .07f, .85f)) { Blend = .12f, Relief = .04f, Grain = new(.08f), Wet = .2f }, Block(default, new(2, .5f, 2)));

        Belt(trunk, her, middle, leather);
        Arms(own, trunk, her, coat);
        // All four places keep the origin at her feet, so her.From fits each of them, while eye,
        // jaw and lids can still move apart from the head.
        Halve(own.On(her.Face).Finely(), own.On(her.Ball).Finely(), own.On(her.Jaw).Finely(), own.On($"{her.Name} Lids").Finely(), her, coat);
    }

    /// <summary>The bell on it tells where they are.</summary>
    static void Belt(Place trunk, Ringer her, Vector3 middle, Clay leather)
    {
        // These follow the bodies in Stand. At .74 Hither's coat is about .258 thick and the belt
        // .27, so it lies just outside. Change the trunk there and the belt sinks in or floats.
        float high = her.Stout > 0 ? .62f : .74f, wide = her.Stout > 0 ? .53f : .27f;
        trunk.Add(leather with { Blend = .014f }, Ring(middle + new Vector3(0, high, -.01f), wide, .032f).Wide(1, .94f));
        Clay bronze = new(new(.2f, .17f, .09f)) { Wet = .25f, Blend = .004f, Spots = new(.1f, .16f, .12f, .8f), SpotSize = .05f };
        // Half the belt's width to the side and .86 of it ahead is a point on its circle, 30
        // degrees off the front. The minus puts the bell on the side away from the cut, where the
        // other body does not press against it.
        var at = middle + new Vector3(-her.Side * wide * .5f, high - .03f, wide * .86f);
        Vector3 waist = at - new Vector3(0, .09f, -.02f), rim = at - new Vector3(0, .18f, -.03f);
        trunk.Add(bronze, Cone(at, waist, .035f, .06f, .02f), Cone(waist, rim, .06f, .095f, .008f), Ball(rim - new Vector3(0, .02f, 0), .028f));
    }

    /// <summary>
    /// Set after beast, which is no trouble as long as beast merely holds on to Dress. Were Dress
    /// called while beast is being set, skin and dark would not have their values yet.
    /// </summary>
    static readonly Clay skin = new(new(.5f, .42f, .31f))
    {
        Blend = .05f, Wet = .15f, Glow = .13f, Spots = new(.25f, .17f, .12f, .65f), SpotSize = .05f, Relief = .006f, Grain = new(.12f, .022f, .08f),
            Folds = .8f
    };
    static readonly Clay dark = new(new(.02f, .01f, .01f)) { Blend = .012f };

    static void Arms(Place own, Place trunk, Ringer her, Clay coat)
    {
        Clay sleeve = coat with { Blend = .03f, Relief = .008f };
        // one has the rope
        var inner = her.Turned(her.Shoulder) with { X = her.Side * (her.Stout > 0 ? .1f : .17f) };
        // This arm is all on the trunk and has no bones of its own, so it moves only as she nods.
        // It ends at Fist, which form also gets as the rope's end; both must go on using that
        // point. Its shoulder is on the side of the cut, unlike that of the free arm.
        trunk.Add(sleeve, [.. Bow(inner, her.Fist + new Vector3(her.Side * .16f, -.12f, -.1f), her.Fist - new Vector3(0, 0, .08f), .1f, .075f)]);
        // in a mitten: else it burns
        Clay wool = coat with { Color = new(.13f, .15f, .17f), Blend = .02f, Relief = .006f, Grain = new(.02f) };
        trunk.Add(wool, Ball(her.Fist, new Vector3(.07f, .062f, .062f)));
        // Each finger goes from above the rope, round before it and back below: .05 up, then .11
        // ahead, then .05 down. That closes the mitten round the rope.
        for (int i = 0; i < 4; i++)
            trunk.Add(wool with { Blend = .006f }, Bow(Knuckle(i, .05f, .01f), Knuckle(i, .03f, .11f), Knuckle(i, -.05f, .05f), .02f, .017f));
        Vector3 Knuckle(int i, float up, float ahead) => her.Fist + new Vector3(-.05f + i * .032f, up, ahead);
        // and one is for you
        Place arm = own.On($"{her.Name} Arm"), fore = own.On($"{her.Name} Forearm"), hand = own.On($"{her.Name} Fingers").Finely();
        // The same points as in Bones, turned in the same way, so that each limb begins at the
        // joint round which it swings. Move them in the Ringer and bone and flesh go together.
        Vector3 shoulder = her.Turned(her.Shoulder), elbow = her.Turned(her.Elbow), wrist = her.Turned(her.Wrist), palm = her.Turned(her.Knuckles);
        arm.Add(sleeve, Limb(shoulder, elbow, .12f, .085f));
        // The sleeve stops at 80 percent of the forearm. The bare arm under it starts at the elbow
        // and not at the edge of the cloth, so there is no gap to look into.
        fore.Add(sleeve, Limb(elbow, Vector3.Lerp(elbow, wrist, .8f), .085f, .08f));
        fore.Add(skin with { Blend = .02f }, Limb(elbow, wrist, .045f, .036f));
        // Positive across points to the cut. The thumb, i = 4, therefore sits on the side of the
        // other one, and the fingers go outwards from .055 to -.053.
        Vector3 along = Vector3.Normalize(palm - wrist), across = Vector3.UnitX * her.Side;
        hand.Add(skin with { Blend = .03f }, Limb(wrist, palm, .04f, .066f).Wide(1.1f, .6f));
        for (int i = 0; i < 5; i++)
        {
            bool isThumb = i == 4;
            Vector3 root = isThumb ? wrist + along * .04f + across * .04f : palm + across * (.055f - i * .036f);
            Vector3 way = isThumb ? along * .6f + across * .8f : along + across * (.28f - i * .19f);
            // The fingers come out at .172, .192, .188 and .168, longest in the middle; the thumb
            // has .12. As way is not brought to length 1, a spread finger gets a trifle longer
            // than that.
            float far = isThumb ? .12f : .2f - .02f * MathF.Abs(i - 1.4f);
            // The joint is raised by .022 and the tip by only .004, which bends the finger. With
            // equal heights it would be a straight stick.
            Vector3 joint = root + way * far * .5f + new Vector3(0, 0, .022f), tip = root + way * far + new Vector3(0, 0, .004f);
            hand.Add(skin with { Blend = .006f, Relief = .002f }, Limb(root, joint, .021f, .018f), Ball(joint, .0225f), Limb(joint, tip, .017f, .012f));
            hand.Add(new(new(.1f, .075f, .05f)) { Blend = .003f, Wet = .3f },
                Limb(tip - way * .012f + new Vector3(0, 0, .007f), tip + way * .022f, .011f, .007f));
        }
    }

    /// <summary>An old woman's face as broad as a sieve, of which she has one half; the rest of her head is empty.</summary>
    static void Halve(Place head, Place ball, Place chin, Place shutter, Ringer her, Clay coat)
    {
        Vector3 From(float across, float up, float ahead) => her.From(across, up, ahead);
        // Hood, skull and nose are centred on the cut and made whole. The big block further down
        // takes the half beyond it away, which gives a flat, full-sized cut without any shaping of
        // half forms.
        head.Add(coat with { Relief = .01f }, Ball(From(0, .03f, -.09f), new Vector3(.35f, .41f, .27f)));
        head.Add(skin, Ball(From(0, 0, -.02f), new Vector3(.3f, .355f, .25f)));
        // what hangs in a face after eighty years
        head.Add(skin, Ball(From(.18f, -.07f, .15f), new Vector3(.095f, .075f, .08f)), Ball(From(.2f, -.2f, .07f), new Vector3(.1f, .13f, .12f)));
        chin.Add(skin, Ball(From(.02f, -.29f, .09f), new Vector3(.13f, .08f, .1f)));
        head.Add(skin with { Blend = .04f }, Bow(From(.03f, .12f, .24f), From(.14f, .2f, .25f), From(.28f, .09f, .1f), .04f, .03f));
        head.Add(skin with { Blend = .04f }, Limb(From(0, .08f, .2f), From(0, -.04f, .215f), .026f, .036f), Ball(From(.045f, -.045f, .205f), .026f));
        head.Carve(dark, Ball(From(.028f, -.06f, .245f), new Vector3(.017f, .022f, .04f)));

        const float size = .062f;
        // The socket is cut first and the flesh round the eye put into it afterwards. In the other
        // order the cut would take away the lids just made.
        head.Carve(dark with { Blend = .03f }, Ball(From(.145f, .05f, .26f), new Vector3(.1f, .07f, .07f)).Turned(roll: her.Side * -14));
        head.Add(skin with { Blend = .02f }, Ball(her.Eye, size * 1.18f));
        head.Add(skin with { Blend = .014f, Color = new(.4f, .25f, .2f) },
            Bow(From(.07f, .01f, .22f), From(.14f, -.055f, .27f), From(.23f, .01f, .18f), .016f, .012f));
        var front = her.Eye + new Vector3(0, 0, size);
        // Opens the lids, a slit twice as wide as it is high, before the eyeball is added. The cut
        // reaches back to a tenth of the eye's radius before its centre and would slice the front
        // off an eye that was there already.
        ball.Carve(skin with { Blend = .008f, Color = new(.36f, .12f, .1f) }, Ball(front, new Vector3(size * 1.1f, size * .56f, size * .9f))
            .Turned(roll: her.Side * -10));
        ball.Add(new(new(.52f, .45f, .33f)) { Wet = 1, Blend = .006f, Glow = .3f, Spots = new(.34f, .13f, .08f, .7f), SpotSize = .025f },
            Ball(her.Eye, size));
        // grown over, and she sees all the same
        ball.Paint(new(new(.7f, .72f, .66f)) { Wet = 1, Blend = .012f, Glow = .5f }, Ball(front, size * .6f));
        // Painted after the pale patch, which is four times as wide and would cover it.
        ball.Paint(new(new(.01f, .01f, .012f)) { Wet = 1, Blend = .003f }, Ball(front, size * .15f));

        // Has to come after the cheeks, for the mouth is laid on the surface as it is by now, and
        // before the cut, which trims whatever of the mouth reaches beyond the middle.
        Grin(head, chin, her);
        head.Carve(new(new(.15f, .1f, .07f)) { Blend = .006f, Spots = new(.05f, .03f, .025f, .8f), SpotSize = .05f },
            Block(From(-.5f, 0, 0), new(1, 1, 1.4f), .001f));
        // The hollow, centred on the cut, is .23 by .28 against .3 by .355 for the skull, so a
        // wall of about .07 is left at the side and the top. Make it larger and it breaks through
        // the face.
        head.Carve(dark with { Color = new(.05f, .032f, .025f) }, Ball(From(0, 0, -.06f), new Vector3(.23f, .28f, .17f)));
        // Modelled where the lids rest, not at the eye; her.Shut tells how far they have to go. At
        // .085 by .07 they are larger than the eyeball of .062 and cover it.
        shutter.Add(skin with { Blend = .004f, Color = new(.42f, .3f, .24f) }, Ball(her.Lids, new Vector3(.085f, .07f, .036f)));
    }

    /// <summary>It goes on where she ends.</summary>
    static void Grin(Place head, Place chin, Ringer her)
    {
        // Seven points from the cut outwards, .04 apart. The height grows with the square of i,
        // from .185 below the middle of the face to .034 below it, so the mouth is level at the
        // cut and runs on smoothly into the other half. Each point lies a centimetre under the
        // skin.
        Vector3[] grin = [.. Enumerable.Range(0, 7).Select(i =>
            head.Front(her.From(i * .04f, 0, 0).X, her.High - .185f + .0042f * i * i) - new Vector3(0, 0, .01f))];
        head.Carve(dark, Strand(grin, .062f, .016f));
        Clay lip = skin with { Color = new(.24f, .12f, .1f), Blend = .014f, Relief = 0 }, ivory = new(new(.52f, .42f, .24f))
        {
            Wet = .4f, Blend = .003f, Glow = .08f, Spots = new(.2f, .12f, .06f, .8f), SpotSize = .03f
        };
        // Here up is a share of half the mouth's height, 1 being the upper edge and -1 the lower.
        // That half shrinks from .062 at the cut to .02 at the corner, so lips and teeth close in
        // with the mouth.
        Vector3 Gap(int i, float up) => grin[i] + new Vector3(0, up * (.062f - .007f * i), -.02f);
        head.Add(lip, Strand([.. grin.Select((_, i) => Gap(i, .95f))], .018f, .011f));
        // The lower lip is on the jaw and the upper one on the head, as are their teeth. That is
        // what opens the mouth when Drops lowers the jaw.
        chin.Add(lip, Strand([.. grin.Select((_, i) => Gap(i, -.95f))], .02f, .011f));
        for (int i = 0; i < 6; i++)
        {
            float longer = .014f * (i * 7 % 3);
            // Moves the teeth away from the cut. The first one is .02 thick at its root, so .022
            // keeps it whole; at 0 the cut would split it.
            Vector3 aside = new(her.Side * -.022f, 0, 0);
            head.Add(ivory, Limb(Gap(i, .9f) + aside, Gap(i, .1f) + aside * 1.1f - new Vector3(0, longer, -.004f), .02f, .013f));
            // Hither lacks the fourth lower tooth and Yon the second, so the two halves do not
            // mirror each other when they shut.
            if (i != (her.Stout > 0 ? 1 : 3)) chin.Add(ivory,
                Limb(Gap(i, -.95f) + aside * .6f, Gap(i, -.25f) + aside * .6f + new Vector3(0, longer * .5f, 0), .017f, .01f));
        }
    }

    /// <summary>Where the second one stands when both halves are one face, and the middle of it, seen from an eye of either.</summary>
    static readonly Vector3 whole = new(Half * 2, hither.High - yon.High, 0), face = hither.From(0, 0, .15f) - hither.Eye,
        yonsFace = yon.From(0, 0, .15f) - yon.Eye;

    /// <summary>From one hand past him, behind his back, and to the other.</summary>
    static Vector3 Around(float time, float share)
    {
        // A half circle, from share 0 at one hand to share 1 at the other. Halfway along the rope
        // is at (.34, .98, 2.65), at its highest and furthest ahead. After Hush the ends draw in
        // from .95 to .5 within .8 seconds, which tightens the loop.
        var (sin, cos) = MathF.SinCos(share * MathF.PI);
        float wide = float.Lerp(.95f, .5f, Maths.SmoothStep((time - Rhythm.Hush) / .8f));
        return new(Half - cos * wide, .62f + .36f * sin, .35f + 2.3f * sin);
    }

    /// <summary>One looks, and the other comes: two halves shut upon each other, and then they open.</summary>
    /// <param name="first">Where Hither waits until then, seen from where she belongs, and where Yon does.</param>
    /// <param name="sinks">Metres by which Hither goes down on her knees.</param>
    /// <param name="hands">Where each has her free hand in the end, seen from the middle of the face: outwards, up and ahead.</param>
    /// <param name="turned">Degrees by which their fingers point up then.</param>
    /// <param name="gapes">Metres by which their jaw drops.</param>
    /// <param name="grinds">The share of her way by which the one who came goes on rubbing against the other.</param>
    static Ending Shuts(string name, float at, Vector3 first, Vector3 second, float sinks, Vector3 hands, float turned, float gapes, float grinds = 0,
        Func<float, float, Vector3?> rope = null) => _ =>
    {
        // Position is seen from the parent, and Rope lies .5 above the ground, so -.5 puts her
        // feet on it. Where sinks is whole.Y, .44, Hither goes down that far and Yon, at down +
        // whole, stands on the ground; with sinks at 0 it is Yon who is lifted by .44.
        Vector3 down = new(0, -.5f - sinks, 0);
        // Built when the ending is called for, not when the kill is listed. The rope is told Yon's
        // way by a formula of its own, from at to at + .2, so a change to Comes has to be made
        // there as well.
        return new ObjectClip(name, Rhythm.Length)
        {
            Tracks =
            [
                .. form.Tracks(bones, Rhythm.Length, time => whole + new Vector3(0, -sinks, 0) + second * (1 - Maths.SmoothStep((time - at) / .2f)), rope),
                Comes("Hither", down, first), Comes("Yon", down + whole, second), Drops(hither), Drops(yon),
            ],
            Limbs = [Takes(hither, face), Takes(yon, yonsFace)],
        }.On(bones);

        // first it is held out, and then it closes on him
        LimbTrack Takes(Ringer her, Vector3 middle)
        {
            // Seen from her eye, since the limb is tied to her face. In Bite, Hither's hand waits
            // at (-.285, -.475, -.02) and ends its grasp at (-.165, -.355, .18). Side mirrors it
            // for Yon, so the hands close from left and right.
            Vector3 At(float wider, float nearer) => middle + new Vector3(-her.Side * (hands.X + wider), hands.Y - wider, hands.Z - nearer);
            // The hand waits until .45 after the faces meet and then closes within .12, so the
            // grasp follows the bite. Its keys rise only if at + .57 is less than Rhythm.Length.
            return new($"{her.Name} Arm", her.Face)
            {
                Place = [(0, At(.12f, .2f)), (at + .45f, At(.12f, .2f)), (at + .57f, At(0, 0)), (Rhythm.Length, At(-.02f, 0))],
                Angles = [(0, new(-60, 0, 0)), (at + .4f, new(-turned * .7f, 0, her.Side * 24)), (at + .57f, new(-turned, 0, her.Side * -16)),
                    (Rhythm.Length, new(-turned, 0, her.Side * -20))],
                Begins = at - .1f, Takes = .25f, Elbow = new(-her.Side, -.6f, 0)
            };
        }

        // The way is scaled by from, so the one who gets default stays where she is. In Bite, Yon
        // is .483, .42 and .336 away and then shut, a tenth of a second after at. Grinding goes to
        // both sides of the meeting place; with .05 of .75 metres it is 3.75 centimetres. The keys
        // are in order only while at lies after Rhythm.Hush and at + .7 before Rhythm.Length.
        ObjectTrack Comes(string her, Vector3 there, Vector3 from) => new(her)
        {
            Position = [(0, there + from * 1.15f), (Rhythm.Hush, there + from), (at, there + from * .8f), (at + .1f, there),
                (at + .3f, there + from * grinds), (at + .5f, there - from * grinds), (at + .7f, there + from * grinds), (Rhythm.Length, there)]
        };

        ObjectTrack Drops(Ringer her)
        {
            // The jaw bone hangs on the face bone, which begins at the eye, hence the difference.
            // Chin alone is measured from her feet and would throw the jaw more than a metre off.
            Vector3 shut = her.Chin - her.Eye, open = shut - new Vector3(0, gapes, 0);
            // Stays shut until the faces have met, then drops, comes back to six tenths and drops
            // again: one bite and a second.
            return new(her.Jaw) { Position = [(0, shut), (at + .12f, shut), (at + .3f, open), (at + .5f, Vector3.Lerp(shut, open, .6f)), (at + .7f, open),
                (Rhythm.Length, open)] };
        }
    };

    /// <summary>
    /// Stands last because beast, whole, face and yonsFace are read while it is being set. Above
    /// them it would get them empty, and the halves would not meet.
    /// </summary>
    public static readonly Creature Creature = new("Hither and Yon")
    {
        Description = "One looks while the other comes. Out of her sight, both wait. Shut a door on their rope.",
        Thick = .34f, Rarity = RareType.Epic,
        Beast = beast, Portrait = 2.5f,
        Face = new(Bone.Head, new(0, 0, .05f), .32f),
        Kills =
        [
            new(Catch.FromBehind, Shuts("Bite", .75f, default, new(.42f, 0, -.05f), 0, new(.31f, -.3f, .2f), 150, .13f))
            {
                Jolt = new() { From = 1.3f },
                Shows = new(Bone.Head, face, .66f), View = 92, Begins = 1.3f, Ends = .8f, LitFrom = new(0, -.5f, .1f), Air = (new(.03f, .006f, .005f), .8f)
            },
            // the other half was over him
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Shuts("The Other Is Inside", 1, new(0, .75f, .02f), default, 0, new(.36f, -.2f, .44f), 100,
                .03f, .05f, static (_, share) => new(Half + MathF.Cos(share * 9) * .3f, .06f, -1.2f + MathF.Sin(share * 9) * .3f)))
            {
                // Here Hither comes down from .75 above, so the shot is of Yon, by Bone.Neck and
                // yonsFace. In the other two Yon comes and the shot is of Hither: it keeps to the
                // one who holds still. The rope lies in a coil of radius .3 just above the floor,
                // nearly one and a half turns of it.
                Jolt = new() { Over = 24 },
                Shows = new(Bone.Neck, yonsFace, .72f), View = 70, Begins = 2, Ends = .9f, Air = (new(.012f, .01f, .014f), .3f)
            },
            new(Catch.Anywhere, Shuts("Pull", .85f, default, new(.8f, 0, 0), whole.Y, new(.32f, -.14f, .84f), 66, .08f,
                rope: static (time, share) => Around(time, share)))
            {
                // This is the ending in which sinks is whole.Y, so that Hither kneels to Yon's
                // height. The rope goes by Around, and its time runs on the clock of the clip.
                Jolt = new() { From = 1.4f, Steps = 3 },
                Shows = new(Bone.Head, face, 1.15f), Begins = 1.5f, Ends = .75f
            },
        ],
        Rhythm = new() { Cocks = .3f, Comes = [.4f, .9f, 1.4f], Takes = .3f },
        Voice = new() { Pitch = 300, Length = .85f, Rough = .2f, Breath = .4f, Second = .667f, Hums = "E D C G -2 C D E C -3", Beat = .36f, Open = .35f,
            Says = "Heeeere! Theeere! Heeere!", Runs = Chases.Pealing, Stays = Nearby.Tolls, Cry = Screams.Pealed },
        Tread = Treads.Peal,
        Walk = Prowls.Glide with { Speed = 1.2f }, Chase = Prowls.Glide with { Name = "Ring", Speed = 5.2f },
        Temper = new()
        {
            Sight = 34, SureSight = 16, View = 360, Patience = 1.6f, Believes = 8, Gathers = .5f, Rage = .32f, Vague = 16,
            Tarries = .8f, Visits = [Visit.Passes, Visit.GoesRound]
        },
    };
}
