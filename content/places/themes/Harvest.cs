/*
 * Builds the larger things of a farm from simple shapes, as extension methods on a Site. A method
 * usually fixes its own frame with North, At or Turned, draws in it, and adds Solid boxes where
 * one should not walk through. Most hand a Site back for chaining, but it may be the moved or
 * turned frame and not the one passed in. Sheaf serves Stook, while Pumpkin, Fruit and Card serve
 * PrizeTable. Variation comes from Luck, whose index is shifted from use to use to keep the draws
 * apart.
 */
namespace HollowHunt;

/// <summary>What stands on a farm that grows one thing a year, and then another.</summary>
public static class Harvest
{
    /// <summary>
    /// Public because Gleanings draws with Straw, Beam and Linen too, so a change here shows there
    /// as well.
    /// </summary>
    public static readonly Material
        Red = new() { Surface = SurfaceKind.Planks, Color = new(.47f, .12f, .07f), Wear = .8f },
        Grey = new() { Surface = SurfaceKind.Planks, Color = new(.4f, .32f, .24f), Wear = .9f },
        Beam = new() { Surface = SurfaceKind.Wood, Color = new(.33f, .23f, .15f), Wear = .8f },
        Tin = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .45f, .4f), SecondColor = new(.38f, .17f, .08f), Metal = .45f, Shine = .5f, Wear = .8f },
        Straw = new() { Surface = SurfaceKind.Grass, Color = new(.98f, .76f, .38f), SecondColor = new(.7f, .48f, .2f), Size = .7f },
        /// <summary>Bound, with its stalks side by side.</summary>
        Sheaves = new() { Surface = SurfaceKind.Bark, Color = new(.9f, .7f, .34f), SecondColor = new(.66f, .45f, .18f), Size = .35f },
        Linen = new() { Surface = SurfaceKind.Cloth, Color = new(.82f, .72f, .58f) };

    /// <summary>
    /// Some of these have a second use: marrow is also the stalk of a Pumpkin, rind also colours a
    /// third of the Fruit, and twine is the rope in Well and BarnFrame.
    /// </summary>
    static readonly Material
        twine = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .38f, .22f) }, rosette = new() { Color = new(.62f, .07f, .05f) },
        sash = new() { Color = new(.86f, .52f, .1f) }, rind = new() { Surface = SurfaceKind.Plain, Color = new(.82f, .36f, .07f), Shine = .5f },
        marrow = new() { Surface = SurfaceKind.Plain, Color = new(.63f, .55f, .2f), Shine = .5f }, plum = new() { Color = new(.28f, .05f, .09f), Shine = .7f },
        china = new() { Color = new(.8f, .75f, .67f), Shine = .8f }, ink = new() { Color = new(.12f, .06f, .04f) },
        glow = Stuffs.Glow(new(2.4f, 1.2f, .4f));

    /// <summary>
    /// PoleCoat and Fence pick from these by a draw times the length, so one may be added at the
    /// end. The hat in PoleCoat takes index 3 by number, so that one must keep its place.
    /// </summary>
    static readonly Material[] cloths = [new() { Surface = SurfaceKind.Cloth, Color = new(.24f, .16f, .12f) },
        new() { Surface = SurfaceKind.Cloth, Color = new(.45f, .13f, .1f) }, new() { Surface = SurfaceKind.Cloth, Color = new(.52f, .41f, .26f) },
        new() { Surface = SurfaceKind.Cloth, Color = new(.18f, .12f, .14f) }, new() { Surface = SurfaceKind.Cloth, Color = new(.58f, .34f, .14f) }];

    /// <summary>Hung on a pole by its shoulders, with a hat and nobody in it. It looks ahead.</summary>
    public static SceneObject PoleCoat(this Site at, float high) => at.Moving("Coat", own =>
    {
        float length = at.Luck(1, 1.45f), wide = at.Luck(.2f, .27f, 1);
        // A draw of .5 gives 2.5, which is cut to index 2. This needs a draw below 1, since 1
        // would give 5, past the last cloth.
        var cloth = cloths[(int)(at.Luck(2) * cloths.Length)];
        own.Rod(Beam, new(0, -.3f, 0), new(0, high + .12f, 0), .09f).Rod(Beam, new(-.85f, high - .28f, 0), new(.85f, high - .22f, 0), .07f);
        // From here on heights count from the shoulders, so the coat keeps its shape on a pole of
        // another height.
        own = own.At(0, high - .16f, 0);
        // The pieces meet at equal radii, wide at -.5 and wide + .03 at -.02, so no step shows.
        // Their ends stay open, which makes the coat hollow.
        own.Tube(cloth, new(0, -length, 0), new(0, -.5f, 0), wide + .2f, wide, 11, false).Tube(cloth, new(0, -.5f, 0), new(0, -.02f, 0), wide, wide + .03f,
            11, false)
            .Tube(cloth, new(0, -.02f, 0), new(0, .07f, 0), wide + .03f, .09f, 11, false).Tube(cloth, new(0, .03f, 0), new(0, .14f, .01f), .13f, .11f, 9,
                false);
        // its front stands open, and one sees how empty it is
        own.Quad(Hideouts.Black, new(.05f, -length + .02f, wide + .2f), new(.03f, -.1f, wide + .05f), new(-.03f, -.1f, wide + .05f),
            new(-.07f, -length + .02f, wide + .2f));
        // The lowest button is at -.8, and a coat is at least 1 long, so none hangs below the hem.
        for (int i = 0; i < 4; i++) own.Ball(china, new(.08f, -.2f - i * .2f, wide + .03f), new(.035f), 6);
        foreach (int side in (int[])[-1, 1])
        {
            float hangs = at.Luck(-.55f, -.1f, side + 5);
            // The elbow takes a quarter of the drop and the hand the whole of it, which bends the
            // arm. With hangs at -.4 the elbow is at -.2 and the hand at -.58.
            Vector3 elbow = new(side * .62f, -.1f + hangs * .25f, .03f), hand = new(side * .84f, -.18f + hangs, .08f);
            own.Tube(cloth, new(side * (wide - .02f), -.05f, 0), elbow, .1f, .09f, 8, false).Tube(cloth, elbow, hand, .09f, .105f, 8, false);
            for (int stalk = 0; stalk < 4; stalk++)
                own.Rod(Straw, hand, hand + new Vector3(side * .04f * stalk, -.16f - .03f * stalk, .05f * stalk - .07f), .014f);
        }
        // A draw under .75 gives a hat, otherwise there is a head of straw. The pole ends at .28
        // in this frame, within the brim at .27 to .29, so the hat rests on it.
        if (at.Luck(9) < .75f)
            own.Tube(cloths[3], new(0, .27f, 0), new(0, .29f, 0), .27f, sides: 14).Tube(cloths[3], new(0, .29f, 0), new(0, .46f, 0), .15f, .13f, 12);
        else own.Ball(Straw, new(0, .3f, 0), new(.26f, .32f, .26f), 9);
    });

    /// <summary>Sheaves against each other, with room for one among them.</summary>
    public static Site Stook(this Site at, float yaw)
    {
        at = at.North().Turned(yaw);
        for (int i = 0; i < 11; i++)
        {
            // The sheaves stand from 28 to 333 degrees, which leaves a gap of 55 degrees around
            // the front, where the hideout is entered.
            float turn = 28 + i * 30.5f;
            // The move outward comes before the pitch, so each sheaf tips about its own foot and
            // leans to the middle.
            at.Turned(turn).At(0, 0, .72f).Turned(at.Luck(-8, 8, i), -19).Sheaf(1.72f + at.Luck(0, .2f, i + 20));
        }
        // The black cone fills the inside, so that one sees darkness through the gap and not the
        // far sheaves.
        at.Tube(Hideouts.Black, new(0, .02f, 0), new(0, 1.25f, 0), .5f, .2f, 9).Solid(new(0, .8f, 0), new(1.5f, 1.6f, 1.5f), Ground.Grass);
        // The frame moves 1 to the front before the Hideout is added, so its point at z -.45 is
        // .55 in front of the middle.
        return at.Ribbon(new(.38f, 1.35f, .52f)).At(0, 0, 1).Hideout(new(0, 1.05f, -.45f), Hideouts.Boards());
    }

    static Site Sheaf(this Site at, float high)
    {
        // Two cones meet at a waist of .15 at .58 of the height. The twine has a radius of .162,
        // enough to stay outside the straw from .56 to .6.
        at.Tube(Sheaves, default, new(0, high * .58f, 0), .27f, .15f, 8, false).Tube(Sheaves, new(0, high * .58f, 0), new(0, high, 0), .15f, .27f, 8)
            .Tube(twine, new(0, high * .56f, 0), new(0, high * .6f, 0), .162f, sides: 8, closed: false);
        // Foot and tip of a straw share their indices, but the tip has twice the range, so the
        // straws spread outward.
        for (int i = 0; i < 7; i++)
            at.Rod(Straw, new(at.Luck(-.2f, .2f, i), high - .1f, at.Luck(-.2f, .2f, i + 9)), new(at.Luck(-.4f, .4f, i), high + at.Luck(.05f, .24f, i + 30),
                at.Luck(-.4f, .4f, i + 9)), .016f);
        return at;
    }

    /// <summary>Square ones, bound with twine.</summary>
    public static Site StrawBales(this Site at, int count = 5)
    {
        for (int i = 0; i < count; i++)
        {
            // Three fifths of the bales, in whole numbers, lie below and the rest on top. With 5,
            // bales 0 to 2 are below and 3 and 4 become 0 and 1 of the upper layer.
            int layer = i >= count * 3 / 5 ? 1 : 0, inLayer = layer == 0 ? i : i - count * 3 / 5;
            // The upper layer is shifted by .3, so its joints don't stand over those below. Layers
            // are .52 apart for bales .5 high, which leaves room for the twine.
            var one = at.At((inLayer - .9f) * 1.12f + layer * .3f, layer * .52f + .26f, -.9f + at.Luck(-.12f, .12f, i)).Turned(at.Luck(-9, 9, i + 9));
            one.Box(Straw, default, new(1.06f, .5f, .62f));
            foreach (int side in (int[])[-1, 1]) one.Box(twine, new(side * .27f, 0, 0), new(.02f, .515f, .635f));
        }
        // One box of fixed size stands for the whole stack, whatever count is.
        return at.Solid(new(-.1f, .5f, -.9f), new(2.9f, 1, .8f), Ground.Grass);
    }

    /// <summary>Loose, as high as somebody's chest, and soft to whoever falls into it.</summary>
    public static Site Heap(this Site at, float wide = 3.4f)
    {
        at = at.North();
        at.Ball(Straw, new(0, .05f, 0), new(wide, 1.15f, wide * .9f), 12).Ball(Straw, new(wide * .2f, .1f, .3f), new(wide * .6f, 1.5f, wide * .55f), 10);
        for (int i = 0; i < 26; i++)
        {
            // The root spreads the straws evenly over the circle. Without it they would crowd in
            // the middle.
            float turn = at.Luck(0, MathF.Tau, i), far = wide * .5f * MathF.Sqrt(at.Luck(i + 40));
            // Follows the curve of the big ball: .62 high in the middle and about .04 at the rim.
            // The .26 is a little over the .25 that the rim reaches, so the height stays above
            // zero.
            Vector3 here = new(MathF.Cos(turn) * far, .6f * (1 - far * far / (wide * wide * .26f)) + .02f, MathF.Sin(turn) * far);
            at.Rod(Straw, here, here + new Vector3(at.Luck(-.3f, .3f, i + 80), at.Luck(.02f, .24f, i + 90), at.Luck(-.3f, .3f, i + 99)), .018f);
        }
        return at;
    }

    /// <summary>Prizes have been given already.</summary>
    public static Site PrizeTable(this Site at)
    {
        const float long1 = 7.4f, high = .78f;
        at = at.North();
        at.Block(Beam, new(0, high - .04f, 0), new(long1, .08f, 1.1f), Ground.Wood).Solid(new(0, high / 2, 0), new(long1, high, 1), Ground.Wood)
            .Box(Linen, new(0, high + .006f, 0), new(long1 + .1f, .016f, 1.2f));
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(Linen, new(0, high - .17f, side * .6f), new(long1 + .1f, .36f, .014f));
            // Flaps .6 wide at steps of .62 make a hem with slits, each hanging a little
            // differently. They are thinner than the cloth above, so where they overlap they stay
            // inside it.
            for (int i = 0; i < 12; i++) at.Box(Linen, new(i * .62f - 3.4f, high - .37f - at.Luck(0, .05f, i), side * .6f), new(.6f, .12f, .012f));
            for (int leg = -2; leg <= 2; leg++) at.Rod(Beam, new(leg * 1.7f, 0, side * .42f), new(leg * 1.7f, high, side * .42f), .08f);
            at.Block(Beam, new(0, .44f, side * 1.15f), new(long1 - .4f, .06f, .34f), Ground.Wood);
            for (int leg = -1; leg <= 1; leg++) at.Box(Beam, new(leg * 3, .21f, side * 1.15f), new(.08f, .42f, .28f));
        }

        // Heights on the table count from here, .8 above the ground and just over the cloth, whose
        // top is at .794.
        var on = at.At(0, high + .02f, 0);
        on.At(-2.6f, 0, 0).Pumpkin(.98f).Card("LARGEST", true);
        on.At(-1.5f, 0, .1f).Pumpkin(.44f);
        on.At(-.3f, 0, 0).Fruit().Card("SWEETEST", true);
        // The index comes from x, 8 for the first and 12 for the second, so the two lie at
        // different angles. Half their thickness is .12, the height at which they rest.
        foreach (float x in (float[])[.95f, 1.35f]) on.At(x, .12f, .05f).Turned(on.Luck(60, 110, (int)(x * 9))).Ball(marrow, default, new(.24f, .24f, .8f), 11);
        // and somebody is still expected
        var empty = on.At(2.65f, 0, 0);
        // The red ring ends at .0215, just over the plate's top at .02, and so shows as a thin
        // line.
        empty.Tube(china, default, new(0, .02f, 0), .19f, .3f, 20).Tube(rosette, new(0, .012f, 0), new(0, .0215f, 0), .27f, .282f, 20, false)
            .Box(Stuffs.Steel, new(.42f, .01f, 0), new(.03f, .01f, .34f)).Box(Stuffs.Steel, new(-.42f, .01f, 0), new(.025f, .01f, .3f))
            .Card("VISITOR", false);
        // The fifth candle, at x 2.6 beside the empty place at 2.65, is the one that gets false.
        for (int i = 0; i < 5; i++) on.At(i * 1.45f - 3.2f, 0, .34f).Candle(default, on.Luck(.12f, .3f, i), i != 4, Linen);
        return at;
    }

    static Site Pumpkin(this Site at, float size)
    {
        // Ten balls, 36 degrees apart and each pushed out from the middle, overlap to form the
        // ribs. Measures are shares of size, so the big and the small one are alike.
        for (int i = 0; i < 10; i++) at.Turned(i * 36).Ball(rind, new(0, size * .36f, size * .2f), new(size * .36f, size * .76f, size * .62f), 9);
        at.Tube(marrow, new(0, size * .66f, 0), new(size * .07f, size * .9f, 0), size * .06f, size * .035f, 6);
        return at;
    }

    static Site Fruit(this Site at)
    {
        at.Tube(china, default, new(0, .1f, 0), .12f, .32f, 16, false).Tube(china, new(0, .09f, 0), new(0, .1f, 0), .3f, sides: 16);
        for (int i = 0; i < 16; i++)
        {
            // Ten fruits lie in an outer ring and six higher up, nearer the middle. A step of 2.4
            // radians is close to the golden angle, so neighbours in the count land far apart and
            // the colours mix.
            float far = i < 10 ? .2f : .09f, turn = i * 2.4f;
            at.Ball(i % 3 == 0 ? rind : plum, new(MathF.Cos(turn) * far, i < 10 ? .15f : .24f, MathF.Sin(turn) * far), new(.14f), 8);
        }
        return at;
    }

    /// <summary>Leans before what has won, with a rosette. Whoever walks along the table reads it.</summary>
    static void Card(this Site at, string words, bool hasWon)
    {
        // Drawn once for each long side of the table, so that it can be read from either bench.
        foreach (int side in (int[])[0, 180])
        {
            var card = at.Turned(side).At(0, .12f, .52f).Turned(pitch: -14);
            card.Box(Linen, default, new(.62f, .24f, .01f)).Plate(ink, new(0, -.09f, .007f), .5f, .008f);
            // The words stand at .012, clear of the card's face at .005 and of the ink line at
            // .007. Widest is .56 on a card .62 wide, which keeps a margin.
            card.Put(new("Words") { Position = new(0, .01f, .012f), Angles = new(0, 180, 0),
                Parts = [new WorldText { Text = words, Size = .105f, Widest = .56f, Color = new(.2f, .05f, .03f) }] });
            // Without a prize the rosette is left out, but the loop must still go on to the other
            // side.
            if (!hasWon) continue;

            card.Tube(rosette, new(.34f, .09f, .005f), new(.34f, .09f, .02f), .09f, sides: 14)
                .Tube(sash, new(.34f, .09f, .02f), new(.34f, .09f, .028f), .05f, sides: 12);
            foreach (int end in (int[])[-1, 1]) card.At(.34f, 0, .01f).Turned(roll: end * 12).Box(rosette, new(0, -.05f, 0), new(.04f, .16f, .006f));
        }
    }

    public static Site Well(this Site at)
    {
        at = at.North().Turned(at.Luck(0, 90));
        for (int ring = 0; ring < 4; ring++)
            for (int i = 0; i < 11; i++)
                at.Turned(i * 32.73f + ring * 16).Box(Stuffs.Stone, new(0, .12f + ring * .22f, .84f), new(.5f - at.Luck(0, .05f, i + ring * 11), .205f, .26f));
        // A black disc below the rim, at about .88, stands in for the depth. Its radius of .78
        // reaches into the stones, whose inner face is at .71.
        at.Tube(Hideouts.Black, new(0, .5f, 0), new(0, .55f, 0), .78f, sides: 16);
        foreach (int side in (int[])[-1, 1]) at.Rod(Beam, new(side * 1.02f, 0, 0), new(side * 1.02f, 2.35f, 0), .13f);
        at.Tube(Beam, new(-1.1f, 1.5f, 0), new(1.15f, 1.5f, 0), .09f, sides: 8).Tube(twine, new(-.3f, 1.5f, 0), new(.3f, 1.5f, 0), .125f, sides: 9)
            .Rod(twine, new(.1f, 1.4f, .1f), new(.1f, .5f, .1f), .025f);
        // Each half of the roof reaches .075 past the ridge, so the two overlap and leave no slit.
        foreach (int side in (int[])[0, 180]) at.Turned(side).At(0, 2.62f, 0).Turned(pitch: 34).Box(Grey, new(0, 0, .55f), new(2.7f, .06f, 1.25f));
        return at.Solid(new(0, .6f, 0), new(1.9f, 1.2f, 1.9f));
    }

    /// <summary>Tin, on a foot of stone, with a cap like a hat.</summary>
    public static Site Silo(this Site at, float high)
    {
        at = at.North();
        const float radius = 1.75f;
        at.Tube(Stuffs.Stone, default, new(0, .5f, 0), radius + .14f, sides: 22).Tube(Tin, new(0, .5f, 0), new(0, high, 0), radius, sides: 22, closed: false)
            .Tube(Tin, new(0, high, 0), new(0, high + 1.3f, 0), radius + .16f, .2f, 22, false).Ball(Tin, new(0, high + 1.3f, 0), new(.44f, .3f, .44f), 8);
        // Hoops sit .03 outside the tin and stop below high. A silo of 6 gets six, from 1.1 to
        // 5.85.
        for (float y = 1.1f; y < high; y += .95f) at.Tube(Stuffs.Iron, new(0, y, 0), new(0, y + .06f, 0), radius + .03f, sides: 22, closed: false);
        foreach (int side in (int[])[-1, 1]) at.Rod(Stuffs.Iron, new(side * .22f, .4f, radius + .16f), new(side * .22f, high + .2f, radius + .16f), .04f);
        for (float y = .6f; y < high; y += .32f) at.Rod(Stuffs.Iron, new(-.22f, y, radius + .16f), new(.22f, y, radius + .16f), .03f);
        // Two square boxes, one turned by 45 degrees, come near to a round wall. They end at a
        // height of 4 whatever high is, and the Site that comes back is the turned one.
        return at.Solid(new(0, 2, 0), new(3.1f, 4, 3.1f), Ground.Metal).Turned(45).Solid(new(0, 2, 0), new(3.1f, 4, 3.1f), Ground.Metal);
    }

    /// <summary>Turns, though nobody feels any wind.</summary>
    public static Site WindPump(this Site at)
    {
        const float high = 10.5f;
        at = at.North();
        for (int side = 0; side < 4; side++)
        {
            var leg = at.Turned(side * 90);
            leg.Rod(Stuffs.Iron, new(1.15f, 0, 1.15f), new(.16f, high, .16f), .09f);
            for (int i = 0; i < 5; i++)
            {
                // The legs draw together from 1.15 to .16, so the width of a brace is read off at
                // its height: at 4.9 half is about .69.
                float y = i * 2 + .9f, half = float.Lerp(1.15f, .16f, y / high), above = float.Lerp(1.15f, .16f, (y + 2) / high);
                leg.Rod(Stuffs.Iron, new(-half, y, half), new(half, y, half), .05f);
                // The fifth brace gets no diagonal, for that would end at 10.9, above the top at
                // 10.5.
                if (i < 4) leg.Rod(Stuffs.Iron, new(-half, y, half), new(above, y + 2, above), .035f);
            }
            // Just the feet are solid, so one can walk through under the tower.
            leg.Solid(new(1.05f, 1.5f, 1.05f), new(.25f, 3, .25f), Ground.Metal);
        }
        var top = at.At(0, high, 0).Turned(248);
        top.Tube(Stuffs.Iron, new(0, .1f, -.5f), new(0, .1f, .7f), .14f, sides: 8).Rod(Stuffs.Iron, new(0, .1f, -.4f), new(0, .2f, -2.5f), .07f)
            .Box(Red, new(0, .35f, -2.6f), new(.04f, .95f, 1.3f));
        // The sails are an object of their own with its origin at the hub, so Turning spins them
        // and leaves tower and tail alone.
        top.At(0, .1f, .78f).Moving("Sails", own =>
        {
            for (int i = 0; i < 16; i++)
            {
                var sail = own.Turned(roll: i * 22.5f);
                // The blade is moved out along the spoke before it is turned, so the 28 degrees
                // twist it about the spoke.
                sail.Rod(Stuffs.Iron, default, new(0, 1.9f, 0), .03f).At(0, 1.25f, 0).Turned(28).Box(Tin, default, new(.36f, 1.15f, .015f));
            }
        }, new Turning { Speed = new(0, 0, 31) });
        return at.Tube(Stuffs.Iron, default, new(0, high, 0), .04f, sides: 5);
    }

    /// <summary>A cart that was never unloaded.</summary>
    public static Site HayCart(this Site at, float yaw)
    {
        at = at.North().Turned(yaw);
        at.Box(Grey, new(0, .95f, 0), new(1.9f, .09f, 3.6f));
        foreach (int side in (int[])[-1, 1])
        {
            // The roll has the opposite sign to side, so both boards lean outward at the top.
            at.At(side * .98f, 1.35f, 0).Turned(roll: -side * 13).Box(Red, default, new(.05f, .72f, 3.6f));
            foreach (float z in (float[])[-1.15f, 1.2f]) at.At(side * 1.12f, .62f, z).Turned(90).Wheel(Beam, .6f);
            at.Rod(Beam, new(side * .4f, .75f, 1.8f), new(side * .3f, .12f, 4), .08f);
        }
        at.Ball(Straw, new(0, 1.45f, 0), new(2.2f, 1.5f, 3.5f), 12).Ball(Straw, new(.2f, 1.9f, -.4f), new(1.6f, 1.1f, 2.2f), 10);
        for (int i = 0; i < 24; i++)
            at.Rod(Straw, new(at.Luck(-.8f, .8f, i), 1.9f, at.Luck(-1.5f, 1.5f, i + 30)), new(at.Luck(-1.2f, 1.2f, i), at.Luck(1.7f, 2.4f, i + 60),
                at.Luck(-1.9f, 1.9f, i + 30)), .018f);
        // The box ends with the bed at z 1.8, so the shafts, which reach to z 4, don't block.
        return at.Solid(new(0, 1.1f, 0), new(2.1f, 2.2f, 3.6f), Ground.Wood);
    }

    /// <summary>What holds a barn up: posts, a beam all round where its storeys meet, and trusses under a roof with its ridge along X.</summary>
    public static Site BarnFrame(this Site at, float width, float depth, float storey)
    {
        // The height of the cross beams. Posts, braces and trusses are measured from it, so they
        // move together: a storey of 3 puts it at 5.5.
        float tie = storey + 2.5f;
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(Beam, new(0, storey - .1f, side * depth / 2), new(width + .5f, .42f, .5f))
                .Box(Beam, new(side * width / 2, storey - .1f, 0), new(.5f, .42f, depth));
            // Posts stand at fixed steps of 4, from -8 to 8, and don't follow width. The trusses
            // below use the same steps, so change both together.
            for (int i = -2; i <= 2; i++)
            {
                var post = at.At(i * 4, 0, side * depth / 4);
                // where one drives through there are none
                if (i != 0) post.Box(Beam, new(0, tie / 2, 0), new(.26f, tie, .26f)).Solid(new(0, 1.5f, 0), new(.3f, 3, .3f), Ground.Wood);
                foreach (int way in (int[])[-1, 1]) post.Rod(Beam, new(0, tie - 1.1f, 0), new(way * 1.2f, tie, 0), .13f);
            }
            at.Box(Beam, new(0, tie, side * depth / 4), new(width, .24f, .26f));
        }
        for (int i = -2; i <= 2; i++)
        {
            at.Box(Beam, new(i * 4, tie, 0), new(.24f, .28f, depth)).Rod(Beam, new(i * 4, tie, 0), new(i * 4, storey + 6.2f, 0), .18f);
            // Struts go from the foot of the middle post up to the slope above each row of posts,
            // a quarter of the depth out.
            foreach (int side in (int[])[-1, 1]) at.Rod(Beam, new(i * 4, tie, 0), new(i * 4, tie + 1.7f, side * depth / 4), .15f);
        }
        // a fork that nobody has let down
        return at.Rod(twine, new(-5, tie, 0), new(-5, storey - .2f, 0), .03f).Rod(Stuffs.Iron, new(-5.3f, storey - .2f, 0), new(-4.7f, storey - .2f, 0), .05f)
            .Rod(Stuffs.Iron, new(-5.3f, storey - .2f, 0), new(-5.45f, storey - .8f, 0), .04f)
                .Rod(Stuffs.Iron, new(-4.7f, storey - .2f, 0), new(-4.55f, storey - .8f, 0), .04f);
    }

    /// <summary>Under both ends of a roof with its ridge along X, so that a low sun doesn't shine in there.</summary>
    public static Site GableBoards(this Site at, float width, float depth, float height, float rise)
    {
        foreach (int end in (int[])[-1, 1])
            foreach (int side in (int[])[-1, 1])
                at.Rod(Beam, new(end * (width / 2 + .12f), height - .08f, side * (depth / 2 + .12f)), new(end * (width / 2 + .12f), height + rise, 0), .34f);
        return at;
    }

    /// <summary>On a post with an arm, for those who come home late.</summary>
    public static Site YardLamp(this Site at, float strength = 9)
    {
        at = at.North().Turned(at.Luck(0, 360));
        at.Rod(Beam, default, new(0, 3, 0), .11f).Rod(Beam, new(0, 2.75f, 0), new(0, 2.9f, .75f), .07f)
            .Solid(new(0, 1.4f, 0), new(.25f, 2.8f, .25f), Ground.Wood);
        // Moves to the end of the arm, so shade and light hang there. The Site that comes back is
        // this one, not the foot of the post.
        at = at.At(0, 0, .75f);
        at.Tube(Tin, new(0, 2.62f, 0), new(0, 2.8f, 0), .2f, .05f, 10, false).Tube(glow, new(0, 2.42f, 0), new(0, 2.6f, 0), .065f, sides: 8)
            .Tube(Stuffs.Iron, new(0, 2.36f, 0), new(0, 2.42f, 0), .11f, sides: 8);
        return at.Shine(2.4f, Lamps.Flame, strength, 12);
    }

    /// <summary>Split rails, two and two, and wire over them, so that one sees that nobody gets out. Some have tried.</summary>
    public static void Fence(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            var post = at.At(i * 1.33f - 1.33f, 0, at.Luck(-.05f, .05f, i)).Turned(0, at.Luck(-4, 4, i), at.Luck(-4, 4, i + 5));
            // The middle post is a metre higher than its neighbours, because it carries the wires,
            // the highest of which is at 2.18.
            post.Rod(Beam, new(0, -.2f, 0), new(0, i == 1 ? 2.35f : 1.35f, 0), .13f);
        }
        for (int i = 0; i < 3; i++)
        {
            // Wires at 1.5, 1.84 and 2.18. Each is two rods that meet .05 lower at the middle, so
            // it seems to sag.
            float high = 1.5f + i * .34f;
            at.Rod(Stuffs.Iron, new(-2, high, 0), new(0, high - .05f, 0), .008f).Rod(Stuffs.Iron, new(0, high - .05f, 0), new(2, high, 0), .008f);
            for (int barb = 0; barb < 8; barb++) at.At(barb * .5f - 1.75f, high - .03f, 0).Turned(roll: 45 + barb * 30).Rod(Stuffs.Iron, new(0, -.05f, 0),
                new(0, .05f, 0), .012f);
        }
        if (at.Luck(20) < .4f)
        {
            // a sleeve, torn off at the shoulder
            var sleeve = at.At(at.Luck(-1.5f, 1.5f, 21), 1.84f, .02f).Turned(at.Luck(0, 360, 24), roll: at.Luck(-14, 14, 22));
            // The sleeve hangs from 1.84, the height of the second wire.
            sleeve.Tube(cloths[(int)(at.Luck(23) * cloths.Length)], new(0, -.42f, 0), default, .055f, .1f, 7, false);
        }
        // The index comes from the height, 4 and 5 for the lower rail, 9 and 10 for the upper, so
        // each end is shifted by itself.
        foreach (float y in (float[])[.5f, 1.08f])
            at.Rod(Grey, new(-2.05f, y + at.Luck(-.08f, .08f, (int)(y * 9)), .07f), new(2.05f, y + at.Luck(-.08f, .08f, (int)(y * 9) + 1), .07f), .09f);
        // The box is 3 high, more than the tallest post at 2.35.
        at.Solid(new(0, 1.5f, 0), new(4, 3, .3f), Ground.Wood);
    }
}
