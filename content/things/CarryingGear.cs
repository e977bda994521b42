/*
 * Describes three static Things, a rucksack, a carrying frame and a pair of work gloves, each with
 * its own Shape function that models it when called. Rucksack and gloves share one set of sounds,
 * while the frame borrows those of the crate. The models are symmetrical for the greater part, so
 * their parts are placed in loops over side, -1 and 1, which multiplies x. In the rucksack and the
 * frame, the straps for the shoulders bend towards negative z and the load lies on the other side.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>What lets somebody carry more than before.</summary>
public static class CarryingGear
{
    /// <summary>
    /// Has to stand above the Things that use it: static fields are set in the order they are
    /// written, and Rucksack and Gloves read this one while they are being made.
    /// </summary>
    static readonly ThingSounds cloth = new()
    {
        Hit = Blows.Soft("outfit", 300, .25f), Draw = Blows.Soft("outfit", 700, .2f), Keep = Blows.Soft("outfit", 520, .3f)
    };

    public static readonly Thing Rucksack = new("Rucksack")
    {
        Description = "Somebody has sewn five more pockets into it.",
        Weight = .8f, Scale = .45f, Solid = [new(new(-.16f, 0, -.1f), new(.16f, .43f, .13f))], Portrait = new(14, -150, 0), Sounds = cloth,
        Shape = bag =>
        {
            Finish canvas = Finish.Plastic(new(.24f, .27f, .17f), .04f), leather = Finish.Plastic(new(.26f, .13f, .06f), .3f);
            Clay stuff = canvas.Clay with { Stuff = Stuff.Cloth, Blend = .02f, Relief = .004f, Grain = new(.1f, .05f, .1f), Folds = .5f };
            // The blocks overlap and share a wide blend, so body, lid and three pockets flow
            // together into one soft sack.
            bag.Piece("Sack", canvas).Add(stuff, Block(new(0, .18f, 0), new(.28f, .34f, .15f), .06f), Block(new(0, .36f, .005f), new(.29f, .09f, .18f), .04f),
                Block(new(0, .13f, .09f), new(.18f, .17f, .07f), .03f), Block(new(-.15f, .12f, 0), new(.05f, .15f, .1f), .024f),
                Block(new(.15f, .12f, 0), new(.05f, .15f, .1f), .024f));
            var straps = bag.Piece("Straps", leather);
            foreach (int side in (int[])[-1, 1])
            {
                straps.Add(leather, Block(new(side * .06f, .29f, .099f), new(.022f, .16f, .012f), .004f));
                straps.Add(leather, Bow(new(side * .07f, .36f, -.07f), new(side * .12f, .24f, -.19f), new(side * .11f, .05f, -.07f), .011f, .011f));
            }
            var buckles = bag.Piece("Buckles", Finish.Plastic(new(.5f, .42f, .25f), .7f));
            foreach (int side in (int[])[-1, 1])
                buckles.Add(Finish.Plastic(new(.5f, .42f, .25f), .7f), Block(new(side * .06f, .235f, .107f), new(.034f, .026f, .008f), .003f));
        },
    };

    /// <summary>
    /// Reading the sounds from Crate.Thing means that a change to the crate's sounds is heard here
    /// too.
    /// </summary>
    public static readonly Thing Frame = new("Carrying Frame")
    {
        Description = "Ash wood and two straps. The weight sits on the hips instead of the shoulders.",
        Weight = 1.5f, Scale = .5f, Solid = [new(new(-.18f, 0, -.06f), new(.18f, .6f, .2f))], Portrait = new(14, -40, 0), Sounds = Crate.Thing.Sounds,
        Shape = frame =>
        {
            Finish ash = Finish.Wood(new(.5f, .36f, .2f), .25f), leather = Finish.Plastic(new(.26f, .13f, .06f), .3f);
            var wood = frame.Piece("Wood", ash);
            foreach (int side in (int[])[-1, 1])
            {
                // The posts lean inwards, from .15 at the foot to .13 at the top. The rungs below
                // are all .29 wide and still reach both posts at each height.
                wood.Add(ash, Limb(new(side * .15f, .01f, 0), new(side * .13f, .59f, 0), .014f, .012f));
                wood.Add(ash, Limb(new(side * .148f, .07f, 0), new(side * .14f, .06f, .19f), .012f, .01f));
            }
            foreach (float high in (float[])[.07f, .24f, .41f, .55f]) wood.Add(ash, Block(new(0, high, 0), new(.29f, .035f, .014f), .005f));
            // Joins the two arms near their ends; at z .18 they have sunk to about .06, which is
            // the height used here.
            wood.Add(ash, Limb(new(-.14f, .06f, .18f), new(.14f, .06f, .18f), .01f, .01f));
            var straps = frame.Piece("Straps", leather);
            foreach (int side in (int[])[-1, 1])
                straps.Add(leather, Bow(new(side * .06f, .5f, -.01f), new(side * .1f, .34f, -.13f), new(side * .1f, .12f, -.01f), .012f, .012f));
        },
    };

    public static readonly Thing Gloves = new("Work Gloves")
    {
        Description = "Stiff with tar, and nothing slips out of them.",
        Weight = .2f, Scale = .22f, Solid = [new(new(-.11f, -.012f, -.12f), new(.11f, .05f, .11f))], Portrait = new(42, -28, 0), Sounds = cloth,
        Shape = pair =>
        {
            Finish hide = Finish.Plastic(new(.44f, .27f, .1f), .12f), cuff = Finish.Plastic(new(.16f, .2f, .28f), .05f);
            Clay stuff = hide.Clay with { Blend = .01f, Relief = .002f, Grain = new(.03f, .03f, .03f) };
            var hands = pair.Piece("Hands", hide);
            var cuffs = pair.Piece("Cuffs", cuff);
            foreach (int side in (int[])[-1, 1])
            {
                // The gloves lie .01 apart in height because their thumbs reach .007 past the
                // middle and cross there.
                float x = side * .055f, y = side > 0 ? .018f : .008f;
                hands.Add(stuff, Block(new(x, y, -.01f), new(.08f, .026f, .085f), .012f));
                for (int i = 0; i < 4; i++)
                {
                    float off = (i - 1.5f) * .02f;
                    // The fingers spread by a quarter towards their tips. Measuring from 1.4
                    // instead of 1.5 makes their lengths uneven: the tips end at .0808, .0888,
                    // .0872 and .0792.
                    hands.Add(stuff, Limb(new(x + off, y, .03f), new(x + off * 1.25f, y - .003f, .092f - MathF.Abs(i - 1.4f) * .008f), .0115f, .01f));
                }
                hands.Add(stuff, Limb(new(x - side * .035f, y, -.02f), new(x - side * .062f, y - .002f, .03f), .0125f, .0105f));
                cuffs.Add(cuff, Block(new(x, y, -.078f), new(.096f, .034f, .06f), .014f));
            }
        },
    };
}
