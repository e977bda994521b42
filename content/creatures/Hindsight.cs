/*
 * Defines one creature as data: a static Creature with its clips, kills, voice and temper, and a
 * Shape lambda that models the body on the Sculpture it is handed. The lambda puts on the shirt
 * and at once its Stripes, then the trousers with Tails and Braces over them, then the shoes, and
 * ends with hands, throat and Head. The helpers keep no state and share only the clays passed to
 * them. Their order counts, since paint and belt are laid on what has been added before. Size and
 * High tie the skeleton's proportions to the measure in which the head is modelled.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Whoever sees him leave is glad too early: he is bent double, and has an eye on you between his own knees.</summary>
public static class Hindsight
{
    /// <summary>
    /// Both go into Proportions, and Shape passes their product, 1.03 * .37 = .381, to the place in
    /// which Head works. So a change to either reaches skeleton and face together; a number written
    /// out in one of the two spots would let them drift apart.
    /// </summary>
    const float Size = 1.03f, High = .37f;

    /// <summary>
    /// Notices and Paced both hang on him.Looks: the pace is 0 while it is true and 1 while it is
    /// false, which is what makes him gain ground only unseen. The .68 stands twice, in
    /// Prowls.Searching and in Temper.Prowl, and nothing ties the two together, so change both.
    /// </summary>
    public static readonly Creature Creature = new("Hindsight")
    {
        Description = "Walks away from you. Gets closer, but never while you watch.",
        Thick = .24f, Rarity = RareType.Epic, Portrait = 1.7f,
        Stand = Clips.HangBack, Walk = Prowls.Retreat, Chase = Prowls.Flight,
        Prowl = Prowls.Searching(Prowls.Retreat, Prowls.Flight, .68f) with { Speed = 1.86f, Cycle = .83f }, Greet = Clips.Farewell,
        Attack = Clips.Overreach, Rams = Clips.BackInto, Hangs = [new(Bone.Head, .9f, 16)],
        // with one button at a time
        LooksIn = Clips.Ponder, LooksWith = new(Bone.Hips, new(0, 0, .2f), .3f),
        Kills =
        [
            // between his own knees
            new(Catch.FromBehind, Clips.Grins)
            {
                Jolt = new() { From = 1.35f },
                Shows = new(Bone.Head, new(0, .12f, .12f), .36f), View = 76, Begins = 1.6f,
                Dark = .3f, Light = new(1, .92f, .8f), LitFrom = new(.06f, .1f, .05f), LitTo = new(-.45f, -.25f, .05f),
                Then = new(.94f, new(Bone.Head, new(0, .125f, .14f), .17f)) { Unseen = true, Over = 20, LitFrom = new(-.3f, .1f, .05f) }
            },
            new(Catch.Hidden | Catch.AtWall, Clips.Unscrew)
            {
                Jolt = new() { Over = -66, Steps = 3 },
                Shows = new(Bone.Head, new(0, .12f, .12f), .22f), Over = 90, Dark = .3f, LitFrom = new(.3f, 0, 0), LitTo = new(-.3f, -.25f, 0),
                Then = new(1, new(Bone.Head, new(0, .03f, .14f), .13f)) { Over = 24 }
            },
            // he has straightened up at last
            new(Catch.Anywhere, Clips.Straighten)
            {
                Jolt = new() { From = 1.6f, Cocks = -14 },
                Shows = new(Bone.Head, new(0, .11f, .1f), .4f), Begins = 1.4f, Dark = .4f, LitFrom = new(-.8f, .2f, .3f), LitTo = new(.8f, -.2f, .3f),
                Then = new(1, new(Bone.Head, new(0, .11f, .12f), .25f)) { Unseen = true, Over = 10, LitFrom = new(0, -.25f, 0) }
            },
        ],
        // at the moment at which his cry is cut off
        Rhythm = new() { Cocks = .62f, Comes = [1], Takes = .05f },
        Voice = new()
        {
            Pitch = 105, Rough = .3f, Breath = .7f, Seed = 2, Backwards = true, Front = .55f,
            Hums = "E2 c A2 - B G E2 -3", Beat = .44f, Calls = "E c4", Stays = Nearby.TakesBack, Pants = .62f, Cry = Screams.Backwards
        },
        Tread = Treads.Joints,
        Temper = new()
        {
            Lurks = true, View = 150, Patience = 5, Rage = .5f, Prowl = .68f, Lingers = new(5, 9), Doubts = 1.2f, Nears = 22, Endures = 60,
            Notices = static him => !him.Looks, Paced = static him => him.Looks ? 0 : 1,
            Visits = [Visit.Looms, Visit.Greets]
        },
        Proportions = new()
        {
            Size = Size, KneesBack = true, UpperLeg = .63f, LowerLeg = .62f, HipWidth = .24f, Torso = .78f, ShoulderWidth = .34f, Neck = .14f, Head = High,
            UpperArm = .31f, LowerArm = .3f, Palm = .11f, Fingers = .15f
        },
        Shape = body =>
        {
            // he was called out of bed
            var flannel = Clothes.Cloth(new(.62f, .57f, .43f), .012f) with { Glow = .16f, Spots = new(.44f, .38f, .27f, .4f), SpotSize = .09f };
            var wool = Clothes.Cloth(new(.25f, .27f, .25f), .014f) with { Glow = .14f, Spots = new(.15f, .14f, .11f, .6f), SpotSize = .12f };
            // no blood has come so far down for a long time
            Clay skin = new(new(.47f, .51f, .52f)) { Blend = .03f, Spots = new(.27f, .3f, .35f, .6f), SpotSize = .03f, Wet = .1f, Glow = .07f };
            Clay nail = new(new(.07f, .04f, .045f)) { Wet = .3f };

            // The whole man stands with his back to you.
            var back = body.Backwards();
            // Only shirt, trousers and shoes go through the turned view. Everything else is
            // modelled on body itself, where positive z is the side to which the face looks; that
            // is why Tails puts the back of the coat at positive z.
            back.Shirt(flannel, 1.4f);
            Stripes(body, flannel with { Color = new(.25f, .13f, .07f), Blend = .02f, Relief = 0, Spots = new(.16f, .09f, .05f, .4f) });
            back.Trousers(wool, 2);
            body.BothSides(side =>
            {
                // seams that have been let out, and turn-ups
                foreach (var leg in (Bone[])[Bone.LeftUpperLeg, Bone.LeftLowerLeg])
                {
                    // Origin and tip are those of the bone in hand, so one seam fits thigh and
                    // shin. It runs down the outside at negative x, from .094 out to .072 at the
                    // knee and .066 at the ankle. BothSides repeats it for the other leg, though
                    // only Left bones are named.
                    var thigh = side.At(leg);
                    thigh.Add(wool with { Color = new(.12f, .13f, .12f), Blend = .004f, Glow = .04f }, Hold.Bends,
                        Limb(new(-.094f, 0, 0), thigh.Tip(leg) + new Vector3(leg == Bone.LeftUpperLeg ? -.072f : -.066f, 0, 0), .008f, .008f));
                }
                var hem = side.At(Bone.LeftFoot);
                // The turn-up is measured from the foot but carried by the lower leg: At sets the
                // origin, and On changes only the bone. Left on the foot, it would tilt with the
                // shoe at each step instead of staying with the trouser leg.
                hem.On(Bone.LeftLowerLeg).Add(wool with { Color = new(.34f, .36f, .33f), Blend = .004f }, Tube(new(0, .09f, 0), new(0, .025f, .004f), .07f,
                    .074f, .012f));
            });
            Tails(body, wool);
            Braces(body);
            // he went through the wet
            back.Shoes(new(new(.12f, .085f, .055f)) { Stuff = Stuff.Cloth, Spots = new(.2f, .15f, .09f, .8f), SpotSize = .05f, Wet = .2f });
            body.BothSides(side => side.Hand(skin, nail, .2f));
            body.Throat(skin, .3f);
            Head(body.At(Bone.Head).In(High * Size), skin, flannel);
        },
    };

    /// <summary>A jersey, hooped as for a game that he was too old for, with a collar and a knitted waistband.</summary>
    static void Stripes(Sculpture body, Clay wool)
    {
        float waist = body.Joint(Bone.Spine).Y, neck = body.Joint(Bone.Neck).Y;
        // The hoops begin .04 above the waist and follow each other at .27 of the way from waist
        // to neck. With .5 between the joints they would sit .04, .175, .31 and .445 above the
        // waist, so they spread with the torso instead of keeping fixed heights.
        for (int i = 0; i < 4; i++)
            body.On(Bone.Chest).Paint(wool, Block(new(0, waist + .04f + i * (neck - waist) * .27f, 0), new(.6f, .07f, .9f), .004f));
        body.BothSides(side =>
        {
            foreach (var bone in (Bone[])[Bone.LeftUpperArm, Bone.LeftLowerArm])
            {
                var arm = side.At(bone);
                var tip = arm.Tip(bone);
                // Two bands to each bone, as shares of its length: .2 to .42 and .65 to .87. The
                // radius of .14 is far more than an arm's, which does no harm because paint
                // colours the sleeve and adds no bulk.
                for (int i = 0; i < 2; i++) arm.Paint(wool, Cone(tip * (.2f + i * .45f), tip * (.42f + i * .45f), .14f, .14f));
            }
        });
        body.At(Bone.Neck).Add(wool with { Blend = .006f }, Tube(new(0, -.03f, 0), new(0, .016f, 0), .085f, .07f, .014f));
        body.At(Bone.Spine).Add(wool with { Blend = .01f }, Ring(new(0, -.01f, 0), .135f, .028f).Wide(1.15f, .95f));
    }

    /// <summary>The skirts of a morning coat, slit up to its belt, with the two buttons that all such coats have there. They only look like eyes.</summary>
    static void Tails(Sculpture body, Clay wool)
    {
        var hips = body.On(Bone.Hips).Finely();
        // Waist and hem are both measured from the hip joint, so a longer leg does not stretch the
        // coat. Braces works out the same waist, .1 above the joint, for itself; move one and the
        // other has to follow.
        float waist = body.Joint(Bone.Hips).Y + .1f, hem = waist - .6f;
        Clay tweed = wool with { Color = new(.3f, .27f, .22f), Blend = .01f, Glow = .14f, Spots = new(.17f, .15f, .12f, .6f), SpotSize = .1f };
        body.BothSides(side =>
        {
            // The back panel makes the slit by leaning outwards. Its inner edge is at -.095 + .105
            // = .01 at the waist, just past the middle, and at -.235 + .11 = -.125 at the hem, so
            // with its mirror image it leaves a gap of .25 there. The second cone is thin in x
            // instead of z and closes the side.
            side.On(Bone.Hips).Add(tweed, Hold.Drapes, Cone(new(-.235f, hem, .25f), new(-.095f, waist, .17f), .11f, .105f, .012f).Wide(1, .27f),
                Cone(new(-.3f, hem + .12f, .12f), new(-.17f, waist, .05f), .12f, .11f, .012f).Wide(.24f, 1));
        });
        hips.Add(tweed with { Blend = .03f }, Cone(new(0, waist - .06f, .01f), new(0, waist + .07f, .01f), .2f, .17f, .02f).Wide(1, .95f));
        // nothing shows where they part
        hips.Add(tweed with { Blend = .03f }, Hold.Drapes,
            Cone(new(0, waist - .52f, .2f), new(0, waist - .02f, .13f), .27f, .185f, .02f).Wide(1, .27f));
        // Starts inside the body and goes along positive z to the surface, so belt and buttons
        // need no depth of their own. Call it only after the coat has been added, or they would be
        // set on what lies beneath.
        Vector3 On(float x, float y) => hips.Touch(new(x, y, 0), new(0, 0, 1));
        float belt = waist - .1f;
        // Nine points from -.18 to .18, each laid on the cloth by itself, let the belt follow the
        // curve of the back. A straight piece between its ends would cut through the middle.
        hips.Add(tweed with { Color = new(.2f, .17f, .13f), Blend = .004f }, Strand([.. Enumerable.Range(0, 9).Select(i => On((i - 4) * .045f, belt))],
            .028f, .028f));
        Clay horn = new(new(.62f, .54f, .38f)) { Wet = .5f, Blend = .002f, Glow = .25f, Spots = new(.3f, .2f, .1f, .6f), SpotSize = .02f },
            hole = new(new(.02f, .015f, .01f)) { Blend = .003f };
        // and a row that holds them together, as far as it was ever done up
        for (int i = 0; i < 5; i++) hips.Add(horn, Hold.Drapes, Ball(On(.035f, belt - .07f - i * .065f), new Vector3(.019f, .019f, .013f)));
        foreach (float x in (float[])[-.095f, .095f])
        {
            var at = On(x, belt);
            // The holes below are painted .024 ahead of the centre, which is just the depth of
            // this button, so they land on its front. Flatten the button and that number has to
            // change with it.
            hips.Add(horn, Ball(at, new Vector3(.046f, .046f, .024f)));
            foreach (float y in (float[])[-.009f, .009f]) hips.Paint(hole, Ball(at + new Vector3(0, y, .024f), .009f));
        }
    }

    /// <summary>They hold the trousers up, and cross where nobody can reach.</summary>
    static void Braces(Sculpture body)
    {
        Clay web = new(new(.12f, .035f, .03f)) { Stuff = Stuff.Cloth, Blend = .003f }, leather = new(new(.06f, .04f, .03f)) { Wet = .3f, Blend = .003f };
        float waist = body.Joint(Bone.Hips).Y + .1f, neck = body.Joint(Bone.Neck).Y;
        foreach (int side in (int[])[-1, 1])
        {
            // The sign of x changes on the way up: side * .09 at the waist, side * .01 at 55
            // percent of the height, side * -.12 below the neck. So the two straps cross a little
            // above the middle point.
            Vector2 low = new(side * .09f, waist), middle = new(side * .01f, float.Lerp(waist, neck, .55f)), high = new(side * -.12f, neck - .02f);
            body.On(Bone.Hips).Strap(leather, low - new Vector2(0, .05f), low + new Vector2(0, .03f), .05f, .008f);
            // Each strap is split among the bones that it passes, and each piece begins a little
            // before the last one ends: .02 against .03 at the leather, .48 against .5, .98
            // against 1. Without the overlap a gap could open where the back bends.
            body.On(Bone.Spine).Strap(web, low + new Vector2(0, .02f), Vector2.Lerp(low, middle, .5f), .035f);
            body.On(Bone.Chest).Strap(web, Vector2.Lerp(low, middle, .48f), middle, .035f);
            body.On(Bone.UpperChest).Strap(web, Vector2.Lerp(low, middle, .98f), high, .035f);
        }
    }

    /// <summary>Whatever can sag has sagged towards his brow, and his hair hangs to the ground.</summary>
    static void Head(Place head, Clay skin, Clay flannel)
    {
        var face = skin with { Color = new(.54f, .58f, .58f), Spots = new(.36f, .39f, .44f, .5f), SpotSize = .2f, Wet = .2f, Glow = .15f };
        // Up in these coordinates leads to the crown. He carries his head upside down, so whatever
        // is to hang or sag towards the ground has to grow in y.
        head.Skull(face, 1.3f);
        // as wide above as below: all of it has run there
        head.Add(face with { Blend = .1f }, Ball(new(0, .62f, .0f), new Vector3(.5f, .36f, .43f)), Ball(new(0, .2f, .14f), new Vector3(.37f, .24f, .24f)));
        head.Nose(face, .7f);
        head.Paint(new(new(.42f, .45f, .5f, .5f)) { Blend = .3f }, Ball(new(0, .66f, .1f), new Vector3(.6f, .42f, .7f)));
        head.Mouth(face with { Color = new(.24f, .25f, .3f) }, .2f, .024f, .07f, .06f, .1f, new(new(.8f, .7f, .45f)) { Wet = .6f, Glow = .05f });
        var swollen = face with { Color = new(.3f, .32f, .39f) };
        head.BothSides(side =>
        {
            side.Ear(swollen, 1.3f);
            side.Eye(swollen, new(new(.96f, .88f, .76f)) { Wet = 1, Glow = .34f }, new(new(.05f, .04f, .05f)) { Wet = 1 }, .1f, 1.05f, .3f);
        });
        // what is left of his hair sweeps the floor, as wide as he is
        Clay hair = new(new(.3f, .28f, .25f)) { Stuff = Stuff.Cloth, Blend = .012f, Glow = .08f, Spots = new(.13f, .11f, .09f, .6f), SpotSize = .2f,
            Tip = new(.09f, .07f, .05f, .9f) };
        // A cap of hair under the strands, so that no scalp shows between their roots. The darker
        // tip is taken off, as it belongs to the ends of strands.
        head.Add(hair with { Tip = default }, Ball(new(0, .62f, -.1f), new Vector3(.53f, .42f, .43f)));
        for (int i = 0; i < 29; i++)
        {
            // Strands stand 360 / 29 = 12.4 degrees apart, with the face at angle 0. A cosine
            // above .86 means less than about 31 degrees to either side, which leaves out i = 0,
            // 1, 2, 27 and 28 and draws the other 24.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 29);
            // a parting before his face
            if (cos > .86f) continue;

            // Uneven without chance, so the shape is the same at each build. The length steps
            // through 1.65, 2.01, 2.37, 1.83 and 2.19, the width through .46, .53 and .6; as 5 and
            // 3 share no factor, a pair comes back only after 15 strands.
            float longer = 1.65f + .18f * (i * 7 % 5), far = .46f + .07f * (i % 3);
            head.Add(hair, Strand([new(sin * .5f, .5f, cos * .4f - .07f), new(sin * .5f, 1, cos * .43f - .07f), new(sin * far, 1.35f, cos * far - .07f),
                new(sin * (far + .1f), longer, cos * (far + .05f) - .07f)], .055f, .012f));
        }
    }
}
