/*
 * Furnishes a station or waiting hall with people, luggage, shelves, signs and a fan, as
 * extensions of Site that return one so that calls can be chained. Benches decide seat by seat
 * between a figure, a case and nothing, and the same case fills the shelves and the porter's cart.
 * Most of it is fixed shape, but heads and fan blades are built as separate moving parts with a
 * behaviour attached. Signs and boards are measured down from the ceiling they are given and carry
 * their text on both faces.
 */
namespace HollowHunt;

/// <summary>Where people waited, and what they left there.</summary>
public static class Waiting
{
    static readonly Material
        coat = new() { Surface = SurfaceKind.Cloth, Color = new(.12f, .12f, .14f) },
        loden = new() { Surface = SurfaceKind.Cloth, Color = new(.17f, .2f, .13f) },
        camel = new() { Surface = SurfaceKind.Cloth, Color = new(.34f, .24f, .14f) },
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.28f, .15f, .08f), Shine = .4f },
        face = new() { Surface = SurfaceKind.Plaster, Color = new(.72f, .66f, .55f), Shine = .4f, Wear = .7f },
        enamel = new() { Surface = SurfaceKind.Plain, Color = new(.1f, .1f, .11f), Shine = .6f };

    /// <summary>
    /// These lists copy the references above when they are set, and static fields are set in the
    /// order they are written, so they have to stay below the materials.
    /// </summary>
    static readonly Material[] coats = [coat, loden, camel], cases = [leather, camel, coat];

    /// <summary>A bench on which some still wait.</summary>
    public static Site Waiters(this Site at, float share = .75f)
    {
        at.Bench(Stuffs.Oak, 2.6f);
        for (int i = -1; i <= 1; i++)
        {
            // Every seat draws its own luck at its own spot, without i in the number.
            var seat = at.At(i * .84f, 0, 0);
            // The second draw is made only if nobody sits here. With evenly spread draws and a
            // share of .75 that gives about 75 per cent figures, 17.5 per cent cases and 7.5 per
            // cent empty seats.
            if (seat.Luck() < share) seat.Waiter();
            else if (seat.Luck(1) < .7f) seat.At(0, .47f, 0).Case(.5f, .36f);
        }
        return at;
    }

    /// <summary>Two such benches, back to back.</summary>
    public static Site Island(this Site at, float share = .4f)
    {
        at.At(0, 0, .36f).Waiters(share);
        // Turned first and then moved, so .36 leads to the other side. The other way round both
        // benches would stand in the same place.
        at.Turned(180).At(0, 0, .36f).Waiters(share);
        return at;
    }

    /// <summary>Clothes that sit as if somebody were in them, and a head that is never seen turning.</summary>
    static void Waiter(this Site at)
    {
        // The draw is stretched to the length of the list and cut: .7 * 3 = 2.1 takes the third
        // coat. This needs a draw below 1.
        var cloth = coats[(int)(at.Luck(2) * coats.Length)];
        // The turned spot replaces the old one, so body, limbs and head all sit askew together.
        at = at.Turned(at.Luck(-9, 9, 3));
        at.Tube(cloth, new(0, .44f, -.02f), new(0, 1.02f, -.06f), .19f, .17f, 10).Tube(cloth, new(0, 1.02f, -.06f), new(0, 1.16f, -.05f), .17f, .06f, 10);
        foreach (int side in (int[])[-1, 1])
        {
            // Each limb piece starts where the last one ended, with the same radius, so sleeves
            // and legs bend without a gap. Both sleeves end close together above the knees.
            at.Tube(cloth, new(side * .19f, 1.04f, -.05f), new(side * .24f, .74f, .04f), .065f, .055f, 7)
                .Tube(cloth, new(side * .24f, .74f, .04f), new(side * .1f, .6f, .33f), .055f, .045f, 7)
                .Tube(Stuffs.Dark, new(side * .1f, .52f, 0), new(side * .11f, .5f, .44f), .085f, .07f, 7).Tube(Stuffs.Dark, new(side * .11f, .52f, .42f),
                    new(side * .11f, .06f, .46f), .065f, .05f, 7).Box(leather, new(side * .11f, .04f, .52f), new(.09f, .08f, .26f));
        }
        // The head is a part of its own because Onlooker has to move it without the body. Its spot
        // is the neck, just inside the collar that ends at 1.16.
        at.At(0, 1.15f, -.05f).Turned(at.Luck(-30, 30, 4)).Moving("Head", Head, new Onlooker());
    }

    /// <summary>
    /// Everything is measured from the neck at zero, which is the point the head turns about. The
    /// hat is built in here so that it turns along.
    /// </summary>
    static void Head(Site at)
    {
        at.Tube(face, default, new(0, .1f, 0), .05f, sides: 8).Ball(face, new(0, .16f, .01f), new(.17f, .24f, .2f), 14)
            .Box(face, new(0, .15f, .115f), new(.022f, .05f, .03f));
        foreach (int side in (int[])[-1, 1]) at.Ball(Hideouts.Black, new(side * .038f, .18f, .09f), new(.04f, .034f, .03f), 8);
        at.Tube(coat, new(0, .235f, 0), new(0, .25f, 0), .17f, sides: 16).Tube(coat, new(0, .25f, 0), new(0, .35f, 0), .105f, .095f, 14);
    }

    /// <summary>
    /// The case stands on the spot, with its handle on top, and takes its skin from a draw made
    /// there. Callers therefore pass the surface it stands on and not its middle.
    /// </summary>
    static Site Case(this Site at, float width, float height)
    {
        var skin = cases[(int)(at.Luck(7) * cases.Length)];
        return at.Box(skin, new(0, height / 2, 0), new(width, height, .17f)).Box(Stuffs.Dark, new(0, height + .025f, 0), new(.14f, .03f, .03f));
    }

    /// <summary>Lost things on shelves that are open to both sides, along the spot's X.</summary>
    public static Site LostThings(this Site at)
    {
        const float width = 2.5f, height = 2.2f;
        foreach (float x in (float[])[-1, 0, 1]) at.Box(Stuffs.Oak, new(x * width / 2, height / 2, 0), new(.06f, height, .8f));
        // Boards lie at .12, .8, 1.48 and 2.16. The top one stays bare, which is why the inner
        // loop also asks for row < 3.
        for (int row = 0; row < 4; row++)
        {
            float y = .12f + row * .68f;
            at.Box(Stuffs.Oak, new(0, y, 0), new(width, .04f, .8f));
            for (int i = 0; i < 8 && row < 3; i++)
            {
                // The columns lie at -.9, -.3, .3 and .9, between the uprights at 0 and 1.25 to
                // either side. The first four things stand towards +Z, the other four behind them.
                var one = at.At((i % 4 - 1.5f) * .6f, y + .02f, i < 4 ? .2f : -.2f).Turned(at.Luck(-12, 12, row * 8 + i));
                // Six outcomes for five cases: 0 and 1 both give a case, which makes it the most
                // frequent, and 5 matches nothing and leaves a gap on the shelf.
                switch ((int)(one.Luck(5) * 6))
                {
                    case 0 or 1: one.Case(one.Luck(.36f, .52f), one.Luck(.26f, .42f, 1)); break;
                    case 2: one.Box(Stuffs.Deal, new(0, .13f, 0), new(.4f, .26f, .3f)).Plate(Stuffs.Paper, new(0, .14f, .152f), .14f, .09f); break;
                    case 3: one.Tube(coat, default, new(0, .015f, 0), .17f, sides: 14).Tube(coat, default, new(0, .13f, 0), .105f, .09f, 12); break;
                    // a doll that nobody has asked for
                    case 4: one.Ball(camel, new(0, .1f, 0), new(.16f, .2f, .13f), 8).Ball(face, new(0, .25f, 0), new(.13f), 10)
                        .Box(Hideouts.Black, new(0, .26f, .06f), new(.07f, .014f, .01f)); break;
                }
            }
        }
        // umbrellas
        for (int i = 0; i < 5; i++) at.Tube(coat, new(width / 2 + .08f, .05f, -.3f + i * .14f), new(width / 2 + .05f, .85f, -.28f + i * .14f), .035f, .015f, 6);
        // One block stands in for the whole shelf, gaps included. The umbrellas lean outside it
        // and stop nobody.
        return at.Solid(new(0, height / 2, 0), new(width + .1f, height, .8f), Ground.Wood);
    }

    /// <summary>A porter's cart, and what was too heavy to take along.</summary>
    public static Site Luggage(this Site at)
    {
        at = at.Turned(at.Luck(-35, 35));
        at.Box(Stuffs.Oak, new(0, .38f, 0), new(2.1f, .06f, 1)).Box(Stuffs.Iron, new(-1.03f, .85f, 0), new(.05f, .9f, .9f));
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.At(x * .7f, .18f, z * .5f).Tube(Stuffs.Iron, new(0, 0, -.03f), new(0, 0, .03f), .18f, sides: 12);
        // i % 4 is the place along the cart and i / 4 the layer: four below, three on top. Cases
        // are .39 high at a step of .4, so the upper ones rest on the lower. They are turned by 90
        // degrees because only their thin side of .17 fits the step of .44.
        for (int i = 0; i < 7; i++)
            at.At(-.66f + i % 4 * .44f, .41f + i / 4 * .4f, at.Luck(-.12f, .12f, i)).Turned(90 + at.Luck(-14, 14, i + 9))
                .Case(at.Luck(.55f, .8f, i + 20), .39f);
        // The block is 1.2 high, which is where the upper layer ends: .41 + .4 + .39.
        return at.Solid(new(0, .6f, 0), new(2.1f, 1.2f, 1), Ground.Wood);
    }

    /// <summary>Hangs from the ceiling and is read from ahead and from behind: the way there.</summary>
    public static Site Guide(this Site at, string text, float ceiling, Color glow)
    {
        // The board grows with the text: four letters give 1.03. It hangs .5 below a low ceiling
        // but never above 2.8, so under a ceiling of 5 only the rods get longer.
        float wide = .35f + text.Length * .17f, y = MathF.Min(ceiling - .5f, 2.8f);
        at.Box(enamel, new(0, y, 0), new(wide + .12f, .46f, .12f));
        foreach (int side in (int[])[-1, 1])
        {
            at.Rod(Stuffs.Iron, new(side * wide * .4f, y + .2f, 0), new(side * wide * .4f, ceiling, 0), .03f)
                .Box(Stuffs.Glow(glow), new(0, y, side * .055f), new(wide, .34f, .02f));
            // The text lies at .07, just outside the lit plate that ends at .065. The one on the
            // +Z side is turned by 180 degrees so that each faces away from the board.
            at.Put(new("Name")
            {
                Position = new(0, y, side * .07f), Angles = new(0, side > 0 ? 180 : 0, 0),
                Parts = [new WorldText { Text = text, Size = .27f, Color = new(.05f, .05f, .06f) }]
            });
        }
        return at;
    }

    /// <summary>What leaves and what comes, on a board below the ceiling that is read from ahead and from behind.</summary>
    public static Site Departures(this Site at, float ceiling, params string[] lines)
    {
        const float width = 5, line = .25f;
        // The height follows the number of lines, and the middle is set so that the upper edge
        // stays .1 below the ceiling. Four lines make 1.2; no lines leave an empty strip of .2.
        float height = lines.Length * line + .2f, middle = ceiling - .1f - height / 2;
        at.Box(enamel, new(0, middle, 0), new(width, height, .24f)).Box(Stuffs.Iron, new(0, ceiling - .05f, 0), new(width * .8f, .12f, .1f));
        // Lines are set from the top, each in the middle of its own .25: with four the first lies
        // .375 above the board's middle. The last one is red, even if it is the only one.
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < lines.Length; i++)
                at.Put(new("Line")
                {
                    Position = new(0, middle + height / 2 - .1f - (i + .5f) * line, side * .13f), Angles = new(0, side > 0 ? 180 : 0, 0),
                    Parts = [new WorldText { Text = lines[i], Size = .21f, Color = i == lines.Length - 1 ? new(1, .35f, .2f) : new(1, .72f, .3f) }]
                });
        return at;
    }

    /// <summary>A large fan in the wall behind the spot, with light in the shaft beyond it.</summary>
    public static Site Ventilator(this Site at, float wall)
    {
        const float radius = 1.15f;
        // From here on the spot is the middle of the fan on the wall, and that is also what is
        // returned, so calls chained after it start there and not on the floor.
        at = at.At(0, 1.5f, -wall);
        at.Tube(Stuffs.Glow(new(.3f, .38f, .36f)), new(0, 0, .01f), new(0, 0, .03f), radius, sides: 28);
        // Sixteen pieces of .5 go round a circle on which each needs only about .47, so they
        // overlap and close the ring.
        for (int i = 0; i < 16; i++) at.Turned(roll: i * 22.5f).Box(Stuffs.Iron, new(0, radius + .04f, .17f), new(.5f, .1f, .34f));
        // Only hub and blades turn, so they are built apart from the frame. The blades reach from
        // .13, inside the hub, to 1.11, short of the ring at 1.15, and their slant keeps them
        // between the lit disc and the bars at .32.
        at.At(0, 0, .16f).Moving("Fan", fan =>
        {
            fan.Tube(Stuffs.Dark, new(0, 0, -.08f), new(0, 0, .08f), .2f, sides: 12);
            for (int i = 0; i < 5; i++) fan.Turned(roll: i * 72).At(0, .62f, 0).Turned(24).Box(Stuffs.Dark, default, new(.46f, .98f, .02f));
        }, new Turning { Speed = new(0, 0, 70) });
        foreach (float x in (float[])[-.55f, 0, .55f]) at.Rod(Stuffs.Iron, new(x, -radius, .32f), new(x, radius, .32f), .03f);
        at.At(0, 0, .5f).Hum(Corners.Engine, .35f, 16).Lit(new(.75f, .95f, .9f), 4, 14, 120, 50, haze: .03f);
        return at;
    }
}
