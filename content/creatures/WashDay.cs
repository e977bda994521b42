/*
 * Builds one creature from a row of washing: its skeleton, its sculpted body, its clips, its three
 * kill endings and the settings that go with them. The list of hung pieces drives most of it,
 * because each name is at once a bone, a case in the sculpting and a track in the sway. Hang is
 * handed to the beast as its shape and passes each bone's place to the method that models that
 * piece. The endings move the same bones by name, so a renamed bone must be changed in every
 * string that mentions it. Static fields are set from top to bottom, and several read earlier
 * ones, so their order matters.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A line of wet washing. Over the middle of it hangs a coat, bent backwards, and whoever has it on has had his mouth pegged shut.</summary>
public static class WashDay
{
    /// <summary>
    /// Each is the width of one slot, about .66 m. The 7 has to equal the number of hung pieces,
    /// and an odd number keeps one of them in the middle.
    /// </summary>
    const float Wide = 4.6f, High = 2.02f, Each = Wide / 7;

    /// <summary>Metres from his chin to his crown, which is below it.</summary>
    const float Size = .44f;

    /// <summary>Where his shoulder and his chin are, seen from the line.</summary>
    static readonly Vector3 shoulder = new(-.25f, -.26f, .15f), chin = new(0, -.31f, .19f);

    /// <summary>
    /// The order is the order on the line. Index 3 is the middle slot, where the coat must stay,
    /// since the head and sleeves are placed from there. The index also shifts the phase of the
    /// sway and varies the folds, so moving a piece changes its look too.
    /// </summary>
    static readonly string[] hung = ["Blanket", "Shirt", "Sheet 1", "Coat", "Sheet 2", "Trousers", "Small Shirt"];

    /// <summary>
    /// Slot 3 lies at x = 0, slot 0 at about -1.97 and slot 6 at about 1.97.
    /// </summary>
    static Vector3 Along(int i) => new((i - 3) * Each, High, 0);
    static readonly Vector3 middle = Along(3);

    /// <summary>
    /// Joints and tips are given in the space of the whole body, not relative to the parent, which
    /// is why middle is added again and again. Each part of the arm begins exactly where the one
    /// before it ends. The head's tip lies below its joint, from 1.71 m down to 1.27 m, so that it
    /// hangs upside down.
    /// </summary>
    static readonly Skeleton bones = new("Wash Day",
    [
        new("Line", null, new(0, High, 0), new(0, High + .1f, 0)),
        .. hung.Select((name, i) => new SkeletonBone(name, "Line", Along(i), Along(i) with { Y = .8f })),
        new("Head", "Coat", middle + chin, middle + chin - new Vector3(0, Size, 0)),
        new("Jaw", "Head", middle + chin - new Vector3(0, .3f * Size, .02f), middle + chin + new Vector3(0, 0, .08f)),
        new("Left Sleeve", "Coat", middle + shoulder, middle + shoulder + new Vector3(-.05f, -.36f, .02f)),
        new("Left Cuff", "Left Sleeve", middle + shoulder + new Vector3(-.05f, -.36f, .02f), middle + shoulder + new Vector3(-.02f, -.7f, .08f)),
        new("Left Hand", "Left Cuff", middle + shoulder + new Vector3(-.02f, -.7f, .08f), middle + shoulder + new Vector3(-.02f, -.88f, .08f)),
        new("Left Post", "Line", new(-Wide / 2, 0, 0), new(-Wide / 2, High, 0)),
    ]);

    /// <summary>
    /// Nine keys cover one full turn of the sine, so the last equals the first and a looping clip
    /// shows no jump. Each piece starts 1.3 radians after its neighbour, which keeps them from
    /// swinging in step. At 3 seconds, the first piece reaches its 6 degrees at key 2, after .75
    /// seconds.
    /// </summary>
    static ObjectTrack[] Sways(float seconds) =>
        [.. hung.Select((name, i) => new ObjectTrack(name)
        {
            Angles = [.. Enumerable.Range(0, 9).Select(key => (seconds * key / 8, new Vector3(6 * MathF.Sin(key * MathF.Tau / 8 + i * 1.3f), 0, 0)))]
        })];

    /// <summary>
    /// Reads bones, so it must stay below them. The clays that Hang uses are set further down, so
    /// Hang may only run once the class has been initialised. Both clips share one motion; the
    /// attack runs it in .8 seconds instead of 3.
    /// </summary>
    static readonly Beast beast = new("Wash Day")
    {
        Skeleton = bones, Weight = 30, Form = new Spans(hung, Wide, High),
        Stand = new ObjectClip("Dry", 3) { Loops = true, Tracks = Sways(3) }.On(bones),
        Attack = new ObjectClip("Flap", .8f) { Tracks = Sways(.8f) }.On(bones),
        Shape = Hang,
    };

    /// <summary>
    /// The other cloths are made from this one by with, so whatever they don't override changes
    /// along with it.
    /// </summary>
    static readonly Clay linen = new(new(.5f, .47f, .38f))
    {
        Stuff = Stuff.Cloth, Blend = .025f, Wet = .25f, Glow = .19f, Spots = new(.22f, .165f, .1f, .6f), SpotSize = .3f, Tip = new(.12f, .1f, .07f, .85f)
    };
    /// <summary>
    /// Keeps the stuff and blend of linen, and has to come after it.
    /// </summary>
    static readonly Clay wool = linen with { Color = new(.042f, .038f, .037f), Glow = 0, Wet = .12f, Spots = new(.15f, .125f, .09f, .85f), SpotSize = .16f,
        Tip = new(.02f, .019f, .02f, .7f) };
    /// <summary>
    /// Also the base for the line itself, for the coat's buttons and for the pegs in his mouth,
    /// which replace its colour.
    /// </summary>
    static readonly Clay wood = new(new(.4f, .33f, .23f)) { Stuff = Stuff.Wood, Blend = .003f, Glow = .06f, Spots = new(.2f, .16f, .11f, .6f), SpotSize = .1f };

    static void Hang(Sculpture body)
    {
        // What is added here goes to the place of each piece's own bone, so heights are measured
        // from the line downwards and are mostly negative.
        for (int i = 0; i < hung.Length; i++)
        {
            var place = body.At(hung[i]);
            // Every piece carries its own stretch of the line. At .53 of a slot to either side,
            // neighbours overlap by about 4 cm, which leaves no gap between them. The sway turns
            // about this same axis, so the line stays still while the cloth swings.
            place.Add(wood with { Color = new(.3f, .27f, .2f) }, Limb(new(-Each * .53f, 0, 0), new(Each * .53f, 0, 0), .012f, .012f));
            // The coat gets no pegs, because it lies over the line instead of hanging from it.
            if (hung[i] != "Coat") foreach (float x in (float[])[-.23f, .22f]) place.Add(wood, Block(new(x, .01f, 0), new(.026f, .12f, .045f), .004f));
            switch (hung[i])
            {
                case "Blanket": Cloth(place, wool with { Color = new(.09f, .05f, .04f), Spots = new(.03f, .025f, .02f, .8f) }, .6f, 1.25f, i); break;
                case "Shirt": Shirt(place, linen, 1); break;
                case "Small Shirt": Shirt(place, linen with { Color = new(.34f, .37f, .36f) }, .66f); break;
                case "Trousers": Trousers(place, wool); break;
                case "Coat": Coat(place); break;
                // Both sheets end up here, and so would any new name in the list without a case of
                // its own, figure included. Sheet 1 is at index 2, left of the coat, and its
                // figure leans to +x; the other leans to -x, so both lean towards the middle.
                default:
                    Cloth(place, linen, .62f, i == 2 ? 1.42f : 1.3f, i);
                    Behind(place, i == 2 ? 1 : -1);
                    break;
            }
        }
        // Only left bones are named inside; BothSides takes care of the other side.
        body.BothSides(side =>
        {
            Sleeve(side.At("Left Sleeve"), side.At("Left Cuff"));
            Hand(side.At("Left Hand").Finely());
            var post = side.At("Left Post");
            // The legs spread from 1.21 m up to .42 m out at the floor. At the height of the
            // crossbar, .5 m, they are about .25 m out, so its ends at .28 m reach just past them.
            post.Add(wood, Limb(new(0, High * .6f, 0), new(0, .02f, .42f), .022f, .026f), Limb(new(0, High * .6f, 0), new(0, .02f, -.42f), .022f, .026f),
                Limb(new(0, .5f, -.28f), new(0, .5f, .28f), .013f, .013f));
            // The post forks just below the line, and the two prongs rise on either side of it to
            // hold it.
            post.Add(wood, Limb(new(0, .02f, 0), new(0, High - .02f, 0), .032f, .024f), Limb(new(0, High - .05f, 0), new(-.07f, High + .1f, 0), .022f, .014f),
                Limb(new(0, High - .05f, 0), new(.07f, High + .1f, 0), .022f, .014f), Limb(new(0, .25f, 0), new(.0f, .02f, .12f), .02f, .016f));
        });
        // From here on the head is modelled in units of Size instead of metres: a y of -.5 is 22
        // cm below the chin.
        Pegged(body.At("Head").In(Size).Finely());
    }

    /// <summary>Heavy with water: it sags between its pegs, hangs in folds, and drips.</summary>
    static void Cloth(Place place, Clay cloth, float wide, float length, int which)
    {
        const int folds = 9;
        // A thin slab closes the cloth behind the folds, which alone would leave gaps.
        place.Add(cloth, Block(new(0, -length / 2 - .02f, 0), new(wide, length, .035f), .015f));
        for (int k = 0; k < folds; k++)
        {
            // Spreads the folds evenly from edge to edge, each in the middle of its ninth: fold 0
            // is at -.89 of half the width and fold 4 at 0. The sines give each fold its own depth
            // and hem, and which shifts them so that two cloths don't match.
            float across = (k + .5f) / folds * 2 - 1, x = across * wide / 2, deep = .028f * MathF.Sin(k * 2.2f + which);
            float low = -length - .03f * MathF.Sin(k * .9f + which * 2);
            // The folds start close together and nearly flat at the pegs, then spread and deepen
            // towards the hem, where the depth is doubled.
            place.Add(cloth, Strand([new(x * .9f, -.03f, deep * .3f), new(x * .97f, -length * .4f, deep), new(x * 1.03f, low, deep * 2)], .026f, .034f)
                .Select(static fold => fold.Wide(1.2f, .8f)).ToArray());
            Drips(place, new(x * 1.03f, low - .02f, deep * 2), k + which);
        }
    }

    static void Drips(Place place, Vector3 hem, int which)
    {
        // Only multiples of 3 drip. Callers with a running number thus wet every third fold, and
        // those that pass a plain 3 always get a drop.
        if (which % 3 != 0) return;

        Clay water = new(new(.3f, .3f, .26f)) { Wet = 1, Blend = .008f, Glow = .1f };
        // Odd numbers give a drop of 8 cm, even ones 5 cm.
        place.Add(water, Limb(hem, hem - new Vector3(0, .05f + .03f * (which % 2), 0), .011f, .004f));
    }

    /// <summary>Somebody stands in it, and breathes in.</summary>
    static void Behind(Place place, int to)
    {
        // Tip is cleared so that the bulges don't take on the darkened tips of the linen.
        Clay wet = linen with { Blend = .05f, Tip = default }, hollow = wet with { Color = new(.07f, .055f, .04f), Spots = default, Glow = 0, Blend = .03f },
            dent = wet with { Color = linen.Color * .22f, Blend = .035f };
        // Everything else on the face is placed from this point, so moving it moves mouth, nose
        // and eyes together. The hands have heights of their own.
        Vector3 face = new(to * .05f, -.4f, .05f);
        place.Add(wet, Ball(face, new Vector3(.12f, .17f, .1f)));
        place.Carve(hollow, Ball(face + new Vector3(0, -.1f, .1f), new Vector3(.037f, .055f, .06f)));
        place.Add(wet with { Blend = .03f }, Limb(face + new Vector3(0, .05f, .085f), face + new Vector3(0, -.01f, .11f), .014f, .022f));
        foreach (int side in (int[])[-1, 1])
        {
            place.Carve(dent, Ball(face + new Vector3(side * .05f, .04f, .11f), new Vector3(.036f, .026f, .045f)));
            // The hand on the side to which the figure leans is higher, at -.6; the other is at
            // -.76.
            Vector3 palm = new(side * .18f, -.68f + side * to * .08f, .05f);
            place.Add(wet with { Blend = .03f }, Ball(palm, new Vector3(.05f, .06f, .045f)));
            // Four fingers, closer at the palm than at their ends: the gaps grow from .026 to .04.
            for (int i = 0; i < 4; i++)
                place.Add(wet with { Blend = .012f }, Limb(palm + new Vector3((i - 1.5f) * .026f, .04f, .015f),
                    palm + new Vector3((i - 1.5f) * .04f, .15f, .025f), .016f, .014f));
        }
    }

    static void Trousers(Place place, Clay cloth)
    {
        place.Add(cloth, Block(new(0, -.17f, 0), new(.42f, .34f, .07f), .03f));
        foreach (int side in (int[])[-1, 1])
        {
            // One leg swings a little forward and the other back, by the sign of side.
            place.Add(cloth, Limb(new(side * .1f, -.26f, 0), new(side * .13f, -1.2f, side * .03f), .1f, .075f).Wide(1, .5f));
            Drips(place, new(side * .13f, -1.26f, side * .03f), 3);
        }
    }

    /// <summary>By its hem, as one hangs shirts: its arms are below.</summary>
    static void Shirt(Place place, Clay cloth, float size)
    {
        // The 3 is a fixed phase, so both shirts fold alike and differ by size and colour.
        Cloth(place, cloth, .5f * size, .74f * size, 3);
        foreach (int side in (int[])[-1, 1])
        {
            // The sleeve begins at -.7 of the size, just above the hem at about -.74, so that it
            // grows out of the cloth. For the small shirt the cuff is at -.86 m.
            Vector3 cuff = new(side * .27f * size, -1.3f * size, .03f);
            place.Add(cloth, Limb(new(side * .19f * size, -.7f * size, 0), cuff, .085f * size, .06f * size).Wide(1, .55f));
            Drips(place, cuff - new Vector3(0, .05f, 0), 3);
        }
    }

    /// <summary>Bent backwards over the line: its tails are behind, and the rest of it before.</summary>
    static void Coat(Place place)
    {
        // Positive z is the front. The three limbs are the trunk, the shoulders and the bend over
        // the line; the shoulders reach far enough to cover the joints of the sleeves.
        place.Add(wool with { Blend = .06f }, Limb(new(0, -.03f, -.02f), new(0, -.2f, .1f), .15f, .19f).Wide(1.3f, .6f),
            Limb(new(-.2f, -.23f, .13f), new(.2f, -.23f, .13f), .11f, .11f), Limb(new(-.14f, .01f, 0), new(.14f, .01f, 0), .085f, .085f));
        // The tails start just above the line and fall about a metre behind it, fanning out by a
        // quarter towards the hem.
        for (int k = 0; k < 7; k++)
        {
            float x = (k - 3) * .085f;
            place.Add(wool, Strand([new(x * .8f, .03f, -.05f), new(x, -.4f, -.15f), new(x * 1.25f, -1 - .07f * MathF.Sin(k * 2.3f), -.17f - .02f * (k % 2))],
                .06f, .055f).Select(static fold => fold.Wide(1, .6f)).ToArray());
            Drips(place, new(x * 1.25f, -1.05f, -.17f), k);
        }
        for (int i = 0; i < 5; i++)
        {
            float y = .02f - i * .05f, lean = .03f * MathF.Sin(i * 2.4f);
            // Front supplies the depth for a given x and y, so the creases follow the trunk. That
            // is why they come after it.
            place.Add(wool with { Blend = .02f }, Strand([.. Enumerable.Range(0, 6).Select(k => place.Front((k - 2.5f) * .07f, y + lean * (k - 2.5f) / 2.5f))],
                .014f, .01f));
        }
        for (int i = 0; i < 3; i++)
            place.Add(wood with { Color = new(.24f, .2f, .13f), Wet = .8f }, Ball(place.Front(.035f, -.03f - i * .08f), new Vector3(.018f, .018f, .008f)));
    }

    static void Sleeve(Place sleeve, Place cuff)
    {
        // Both points are read from the skeleton, so the sleeve follows if the bones of the arm
        // are moved.
        Vector3 elbow = sleeve.Joint("Left Cuff"), wrist = cuff.Tip("Left Cuff");
        sleeve.Add(wool with { Blend = .05f }, Hold.Bends, Limb(default, elbow, .095f, .08f));
        // Stops short of the wrist, at .85 of the way, and leaves the rest to the hand.
        cuff.Add(wool with { Blend = .04f }, Hold.Bends, Limb(default, wrist * .85f, .08f, .075f));
        for (int i = 0; i < 4; i++)
        {
            Creases(sleeve, elbow * (.2f + i * .22f), .096f - i * .003f, i);
            // The added 2 gives the lower creases other tilts than the upper ones beside them.
            Creases(cuff, wrist * (.1f + i * .2f), .083f, i + 2);
        }
    }

    /// <summary>Wet wool lies in rolls.</summary>
    static void Creases(Place sleeve, Vector3 at, float wide, int which) =>
        sleeve.Add(wool with { Blend = .02f }, Ring(at, wide - .014f, .017f).Turned(pitch: 24 * MathF.Sin(which * 2.1f), roll: 22 * MathF.Cos(which * 1.7f)));

    /// <summary>White and wrinkled, from all that water.</summary>
    static void Hand(Place hand)
    {
        Vector3 palm = new(0, -.08f, .01f);
        hand.Add(skin with { Blend = .012f }, Limb(new(0, .04f, 0), palm, .028f, .046f).Wide(1, .6f));
        for (int f = 0; f < 5; f++)
        {
            // The fifth strand is the thumb. It starts higher on the palm and further out, and is
            // 9 cm long where the fingers are 16.5 cm.
            bool thumb = f == 4;
            Vector3 knuckle = palm + new Vector3((f - 1.7f) * .024f, thumb ? .03f : -.03f, .008f);
            float longer = thumb ? .6f : 1.1f;
            hand.Add(skin with { Blend = .004f, Tip = new(.2f, .17f, .15f, .8f) }, Strand([knuckle,
                knuckle + new Vector3((f - 1.7f) * .007f, -.075f * longer, .02f), knuckle + new Vector3((f - 1.7f) * .009f, -.15f * longer, .008f)],
                .0155f, .0085f));
        }
    }

    static readonly Clay skin = new(new(.55f, .54f, .45f)) { Blend = .05f, Wet = .6f, Glow = .18f, Spots = new(.3f, .26f, .24f, .6f), SpotSize = .05f };

    /// <summary>His chin is up and his crown is down. What looks like teeth are pegs.</summary>
    static void Pegged(Place face)
    {
        Clay dark = new(new(.025f, .014f, .014f)) { Wet = .5f, Blend = .05f };
        face.Add(wool with { Blend = .05f }, Cone(new(0, .12f, -.08f), new(0, -.02f, -.04f), .3f, .35f, .03f));
        // the blood has sunk into his brow
        face.Add(skin with { Tip = new(.19f, .15f, .18f, .6f) }, Limb(new(0, -.5f, 0), new(0, -.72f, -.03f), .35f, .33f));
        face.Add(skin, Ball(new(0, -.4f, .04f), new Vector3(.33f, .3f, .3f)));
        face.On("Jaw").Add(skin, Ball(new(0, -.16f, .08f), new Vector3(.28f, .19f, .27f)));
        face.BothSides(side =>
        {
            // all that is loose hangs from his cheeks
            side.Add(skin, Ball(new(-.19f, -.45f, .25f), new Vector3(.12f, .13f, .1f)));
            // Taken before the socket is carved, because socket, eyeball and pupil are all placed
            // from this one point on the skin.
            var at = side.Front(-.15f, -.64f);
            side.Carve(dark, Ball(at + new Vector3(0, 0, .02f), new Vector3(.135f, .105f, .17f)).Turned(roll: 20));
            side.Add(new(new(.68f, .67f, .56f)) { Wet = 1, Glow = .42f, Blend = .004f, Spots = new(.42f, .14f, .1f, .7f), SpotSize = .025f },
                Ball(at - new Vector3(-.01f, 0, .14f), .075f));
            // The eyeball's middle is .14 behind that point and its radius is .075, so its front
            // lies .065 behind. The pupil is painted there, at .066.
            side.Paint(new(new(.1f, .1f, .08f)) { Wet = 1, Blend = .006f }, Ball(at - new Vector3(-.015f, -.012f, .066f), .024f));
        });
        face.Add(skin with { Blend = .04f }, Limb(new(0, -.62f, .33f), new(0, -.44f, .41f), .035f, .06f));
        const int pegs = 7;
        // Seven points run from -.86 to .86, with the middle one at 0; pegs / 2 is a whole-number
        // division, which gives 3. The square lowers the corners, from -.26 in the middle to about
        // -.33. They are gathered before the carving, so they lie on the uncut skin.
        Vector3[] mouth = [.. Enumerable.Range(0, pegs).Select(i => (i - pegs / 2) / (pegs / 2f))
            .Select(x => face.Front(x * .25f, -.26f - .09f * x * x))];
        face.Carve(dark with { Blend = .02f }, Strand(mouth, .05f, .05f));
        for (int i = 0; i < pegs; i++)
        {
            // Even pegs belong to the head and odd ones to the jaw, so they part when the jaw
            // opens. Each is shifted towards its own side, the jaw's up by .035 and the head's
            // down.
            var bites = (i % 2 == 0 ? face : face.On("Jaw")).From(mouth[i] + new Vector3(0, (i % 2 * 2 - 1) * .035f, .04f));
            bites.Add(wood with { Color = new(.47f, .42f, .33f), Blend = .002f, Glow = .1f, Spots = new(.2f, .16f, .11f, .5f), SpotSize = .12f },
                Block(default, new(.06f, .25f, .14f), .012f));
            // A dark slit across the front of the peg, whose face is at .07, half its depth.
            bites.Paint(new(new(.08f, .04f, .025f)) { Blend = .002f }, Block(new(0, 0, .07f), new(.07f, .022f, .05f)));
        }
    }

    /// <summary>
    /// Two equal keys, at the start and at the end, hold one pose for the whole ending.
    /// </summary>
    static (float, Vector3)[] Stays(Vector3 angles) => [(0, angles), (Rhythm.Length, angles)];

    /// <summary>Both hands are laid on something.</summary>
    static LimbTrack[] Hands(string from, float begins, float takes, (float, Vector3)[] place, Vector3 angles, Vector3 elbow) =>
        [.. ((string[])["Left", "Right"]).Select(name => (name, side: name == "Left" ? new Vector3(1, 1, 1) : new Vector3(-1, 1, 1))).Select(arm =>
            new LimbTrack($"{arm.name} Sleeve", from)
            {
                Begins = begins + (arm.name == "Left" ? 0 : .06f), Takes = takes, Elbow = elbow * arm.side,
                Place = Array.ConvertAll(place, key => (key.Item1, key.Item2 * arm.side)), Angles = Stays(angles * new Vector3(1, arm.side.X, arm.side.X))
            })];

    /// <summary>
    /// The jaw is still until the given second, is flung open within .07 seconds, slackens a little
    /// and then opens further to the end. Keys have to stay in order: the latest call, 1.3, has its
    /// last inner key at 1.6.
    /// </summary>
    static ObjectTrack Tears(float at) => new("Jaw")
    {
        Angles = [(0, default), (at, default), (at + .07f, new(-44, 0, 0)), (at + .3f, new(-34, 0, 0)), (Rhythm.Length, new(-50, 0, 0))]
    };

    /// <summary>Whoever is caught from behind hangs there, too.</summary>
    static readonly Ending hangs = static _ => new ObjectClip("Hang", Rhythm.Length)
    {
        Tracks = [Tears(.62f), new("Head") { Angles = [(0, new(0, 80, 0)), (.24f, new(0, 80, 0)), (.31f, default), (Rhythm.Length, default)] }],
        Limbs = Hands("Coat", .9f, .12f, [(0, new(-.38f, -.5f, .5f)), (1.2f, new(-.38f, -.53f, .5f)), (1.32f, new(-.35f, -.56f, .46f)),
            (1.78f, new(-.345f, -.56f, .46f)), (1.9f, new(-.24f, -.57f, .5f)), (Rhythm.Length, new(-.24f, -.57f, .5f))], new(0, 0, 80),
            new(-1, .2f, .5f)),
    }.On(bones);

    /// <summary>On both sides there is wet linen with somebody in it, until there is nothing else.</summary>
    static readonly Ending closesIn = static _ => new ObjectClip("Close In", Rhythm.Length)
    {
        Tracks =
        [
            Comes("Sheet 1", -1), Comes("Sheet 2", 1), Tears(.3f),
            new("Head") { Angles = [(0, new(40, 0, 0)), (.26f, new(40, 0, 0)), (.32f, default), (Rhythm.Length, default)] },
        ],
    }.On(bones);

    /// <summary>
    /// side mirrors the x and the turn, so one set of numbers serves both sheets. They close in by
    /// two jerks, at .7 and at 1.78 seconds, and stand still in between; the sharper turn at 1.14
    /// falls into that pause.
    /// </summary>
    static ObjectTrack Comes(string sheet, int side) => new(sheet)
    {
        Position = [(0, new(side * .62f, 0, .4f)), (.7f, new(side * .56f, 0, .4f)), (.82f, new(side * .45f, 0, .4f)), (1.78f, new(side * .45f, 0, .4f)),
            (1.9f, new(side * .32f, 0, .4f)), (Rhythm.Length, new(side * .32f, 0, .4f))],
        // whoever is in there turns to him as well
        Angles = [(0, new(0, side * -24, 0)), (1.14f, new(0, side * -24, 0)), (1.26f, new(0, side * -54, 0)), (Rhythm.Length, new(0, side * -56, 0))]
    };

    /// <summary>He takes his head in both hands and turns it over, to see whom he has there.</summary>
    static readonly Ending turnsOver = static _ => new ObjectClip("Turn Over", Rhythm.Length)
    {
        Tracks =
        [
            Tears(1.3f),
            new("Head") { Angles = [(0, new(30, 0, 0)), (.24f, new(30, 0, 0)), (.31f, default), (.75f, default), (1.1f, new(0, 0, 95)), (1.24f, new(0, 0, 180)),
                (Rhythm.Length, new(0, 0, 186))] },
        ],
        // whichever way up the head is, no sleeve comes before it
        Limbs = Hands("Head", .42f, .1f, Stays(new(-.19f, -.1f, .1f)), new(0, 40, 0), new(-.3f, 0, -1)),
    }.On(bones);

    /// <summary>
    /// Has to stay below the beast and the endings, which it reads while the class is initialised;
    /// placed above them it would store nulls. The .44 in Face equals Size but is written out, so
    /// the two must be changed together.
    /// </summary>
    public static readonly Creature Creature = new("Wash Day")
    {
        Description = "She takes whatever stands up. Duck, but don't stay down.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.3f,
        Face = new(Bone.Head, new(0, -.23f, .12f), .44f),
        Kills =
        [
            new(Catch.FromBehind, hangs) { Over = 180, View = 76, Begins = 2, Ends = .9f, Light = new(1, .5f, .38f), LitFrom = new(-.5f, .2f, .2f) },
            // in the steam
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, closesIn)
            {
                Begins = 1.8f, Ends = .9f, View = 74, Light = new(1, .95f, .8f), LitFrom = new(-.3f, .3f, .1f), Air = (new(.012f, .014f, .014f), .7f)
            },
            new(Catch.Anywhere, turnsOver) { View = 76, Begins = 3.4f, Ends = .8f, LitFrom = new(.5f, -.2f, .2f) },
        ],
        Rhythm = new() { Cocks = .16f, Comes = [.6f, 1.2f], Takes = .2f },
        Voice = new()
        {
            Pitch = 210, Breath = 0, Plays = Throatless.Pulley, Wet = 1, Open = .2f,
            Calls = "e2 E4", Stays = Nearby.Wrings, Hums = "E - D - C - D - E E E - -3", Beat = .32f, Cry = Screams.Wrung
        },
        Tread = Treads.Pulley,
        Walk = Prowls.Glide, Chase = Prowls.Glide with { Name = "Prop", Speed = 5.1f },
        Temper = new() { Sight = 28, Patience = 6, Rage = .1f, Touches = 0, Vague = 6, Visits = [Visit.Looms, Visit.Feints] },
    };
}
