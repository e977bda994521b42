/*
 * Furnishes a schoolroom with children's drawings, a ring of chairs with plush dolls, a piano and
 * easels. Each method is called by itself with a Site and builds from plates, boxes, balls and
 * tubes in frames derived from it. They share only the materials below, which are made once. Flat
 * things are layered by thousandths of a metre, so the order of their depths matters.
 */
namespace HollowHunt;

/// <summary>What a class has made, and what it was made to do.</summary>
public static class Lessons
{
    static readonly Material
        paint = new() { Surface = SurfaceKind.Wood, Color = new(.16f, .09f, .06f), Shine = .7f, Wear = .3f },
        plush = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .28f, .16f) },
        ivory = new() { Color = new(.8f, .77f, .68f) };

    /// <summary>
    /// Drawings and Easels pick from these by a remainder of 4, so the number of colours and that 4
    /// belong together.
    /// </summary>
    static readonly Material[] crayons = [.. ((Color[])[new(.62f, .16f, .12f), new(.16f, .32f, .6f), new(.2f, .45f, .2f), new(.75f, .55f, .12f)])
        .Select(c => new Material { Color = c })];

    /// <summary>Our house, our family, and somebody tall behind it. To hang on the wall right behind the spot.</summary>
    public static void Drawings(Site at)
    {
        for (int i = 0; i < 6; i++)
        {
            // The remainder gives the column and the whole division the row: sheet 4 hangs in the
            // middle of the lower row, at 1.22 before luck shifts it.
            var sheet = at.At((i % 3 - 1) * .62f + at.Luck(-.07f, .07f, i), 1.72f - i / 3 * .5f + at.Luck(-.05f, .05f, i + 10), .012f)
                .Turned(roll: at.Luck(-6, 6, i + 20));
            sheet.Plate(ivory, default, .5f, .36f);
            var line = sheet.At(0, -.12f, .002f);
            line.Plate(crayons[2], default, .46f, .02f).Plate(crayons[0], new(.13f, .08f, 0), .13f, .13f).Plate(crayons[3], new(-.17f, .23f, 0), .05f, .05f);
            // The cast cuts the draw down to 0, 1 or 2, so a family has two to four members. The
            // first is .09 tall and the others .065.
            int family = 2 + (int)at.Luck(0, 2.9f, i + 30);
            for (int k = 0; k < family; k++)
            {
                float tall = k == 0 ? .09f : .065f;
                line.At(.02f - k * .055f, 0, 0).Plate(crayons[(i + k) % 4], new(0, tall / 2, 0), .022f, tall)
                    .Plate(crayons[(i + k) % 4], new(0, tall + .012f, 0), .028f, .028f);
            }
            // This one is .2 tall, more than twice the tallest of the family, and lies .001 before
            // them.
            line.At(at.Luck(-.2f, .04f, i + 40), 0, .001f).Plate(Stuffs.Dark, new(0, .1f, 0), .022f, .2f).Plate(Stuffs.Dark, new(0, .215f, 0), .036f, .04f)
                .Plate(Stuffs.Dark, new(0, .13f, 0), .11f, .012f);
        }
    }

    /// <summary>Those who were counted sit in a ring. One chair is still free, and it is lit.</summary>
    public static Site Ring(this Site at, Material wood, float ceiling)
    {
        const int chairs = 11;
        // Eleven chairs stand about 32.7 degrees apart. Each frame is turned first and then moved
        // back by 1.75, so its Z points to the middle, and the dolls look there too.
        for (int i = 0; i < chairs; i++)
        {
            var one = at.Turned(i * 360f / chairs).At(0, 0, -1.75f).Turned(at.Luck(-5, 5, i));
            one.Chair(wood);
            var doll = one.At(0, .465f, -.06f);
            doll.Ball(plush, new(0, .13f, 0), new(.2f, .26f, .17f), 10).Ball(plush, new(0, .33f, .01f), new(.18f, .17f, .16f), 10);
            foreach (int side in (int[])[-1, 1])
                doll.Ball(plush, new(side * .07f, .41f, 0), new(.06f), 6).Ball(Hideouts.Black, new(side * .035f, .345f, .08f), new(.026f), 6)
                    .Tube(plush, new(side * .06f, .04f, .05f), new(side * .08f, .04f, .22f), .045f, sides: 7)
                    .Tube(plush, new(side * .09f, .2f, .02f), new(side * .13f, .08f, .1f), .035f, sides: 7);
        }
        // The twelfth chair stands in the middle of the ring and gets no doll.
        at.Turned(20).Chair(wood);
        // The lamp hangs at 1.95 and its cord takes what is left up to the ceiling, so the ceiling
        // has to be higher than that.
        return at.Solid(new(0, .4f, 0), new(.4f, .8f, .4f), Ground.Wood).HangingLamp(1.95f, ceiling - 1.95f, Lamps.Warm, 8, 8, true);
    }

    /// <summary>Upright, against the wall behind the spot.</summary>
    public static Site Piano(this Site at, float wall)
    {
        at = at.At(0, 0, -wall + .35f);
        at.Box(paint, new(0, .62f, -.12f), new(1.5f, 1.24f, .4f)).Box(paint, new(0, .68f, .2f), new(1.5f, .12f, .32f))
            .Box(ivory, new(0, .75f, .22f), new(1.3f, .02f, .16f));
        // Leaving out 2 and 6 of every seven gives black keys in turns of two and three, as on a
        // real keyboard.
        for (int i = 0; i < 25; i++)
            if (i % 7 is not (2 or 6)) at.Box(Stuffs.Dark, new(-.62f + i * .0515f, .765f, .18f), new(.02f, .02f, .09f));
        foreach (int side in (int[])[-1, 1]) at.Box(paint, new(side * .7f, .31f, .3f), new(.07f, .62f, .07f));
        at.Plate(Stuffs.Paper, new(-.1f, 1.02f, .085f), .42f, .3f).At(.1f, 0, .75f).Box(Stuffs.Oak, new(0, .45f, 0), new(.7f, .06f, .32f))
            .Box(Stuffs.Iron, new(0, .21f, 0), new(.5f, .42f, .2f));
        return at.Solid(new(0, .62f, 0), new(1.5f, 1.24f, .7f), Ground.Wood);
    }

    /// <summary>Portraits of one who sat for the whole class; nobody has drawn the face.</summary>
    public static Site Easels(this Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            // The easels stand back to back around the spot, a third of a turn apart give or take
            // 20 degrees, and show their sheets outwards.
            var one = at.Turned(i * 120 + at.Luck(-20, 20, i)).At(0, 0, .95f);
            foreach (int side in (int[])[-1, 1]) one.Rod(Stuffs.Oak, new(side * .36f, 0, .12f), new(side * .06f, 1.75f, -.1f), .035f);
            one.Rod(Stuffs.Oak, new(0, 0, -.55f), new(0, 1.7f, -.12f), .035f).Box(Stuffs.Oak, new(0, .78f, .06f), new(.7f, .03f, .08f));
            var sheet = one.At(0, 1.2f, .02f).Turned(pitch: -7);
            sheet.Box(Stuffs.Oak, default, new(.62f, .8f, .02f)).Plate(ivory, new(0, 0, .012f), .56f, .74f).Plate(Stuffs.Dark, new(0, -.2f, .014f), .34f, .32f)
                .Plate(Stuffs.Dark, new(0, -.02f, .014f), .09f, .1f).Plate(crayons[(i + (int)at.Luck(0, 3.9f)) % 4], new(0, .12f, .014f), .2f, .24f);
            // Five strokes at any angle cross out the face. Each lies .001 before the last, so
            // that they don't share a plane where they cross.
            for (int k = 0; k < 5; k++) sheet.At(0, .12f, .016f + k * .001f).Turned(roll: sheet.Luck(0, 180, k)).Plate(Stuffs.Dark, default, .3f, .014f);
            one.Solid(new(0, .8f, 0), new(.6f, 1.6f, .3f), Ground.Wood);
        }
        return at;
    }
}
