namespace HollowHunt;

/// <summary>What looms have made since nobody stops them, and what those who served them wrote on the bricks.</summary>
public static class Overtime
{
    static readonly Material
        chalk = new() { Color = new(.66f, .62f, .54f) },
        faded = new() { Surface = SurfaceKind.Plaster, Color = new(.62f, .55f, .42f), SecondColor = new(.48f, .27f, .2f), Size = .3f, Wear = .9f },
        crimson = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .07f, .05f), Size = 1.5f },
        saffron = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .37f, .08f), Size = 1.5f },
        indigo = new() { Surface = SurfaceKind.Cloth, Color = new(.08f, .13f, .38f), Size = 1.5f },
        cream = new() { Surface = SurfaceKind.Cloth, Color = new(.66f, .6f, .48f), Size = 1.5f };

    static readonly Material[] dyes = [crimson, saffron, indigo, cream];

    static readonly string[]
        rules =
        [
            "NO TALKING", "THEY LISTEN", "ONE THREAD EACH", "TEN FINGERS IN", "FINES: HAIR", "NO BELL TODAY", "MIND THE SHUTTLE", "LATE? STAY LATE"
        ],
        signs = ["WAGES<br>PAID IN CLOTH", "WOVEN<br>WHILE YOU SLEEP", "COATS<br>THAT FIND YOU", "HANDS<br>TAKEN ON"];

    /// <summary>Woven and hung up by nobody: from the beam to the floor, in folds, with a row of people in it who hold each other's hands.</summary>
    public static void Hanging(Site at)
    {
        const int folds = 10;
        const float high = 2.95f, wide = 2.9f, step = wide / folds;
        Material ground = dyes[(int)(at.Luck(20) * 4)], figure = ground == cream ? crimson : ground == saffron ? indigo : cream,
            border = ground == indigo ? saffron : indigo;
        at.Tube(Stuffs.Oak, new(-wide / 2 - .1f, high, .1f), new(wide / 2 + .1f, high, .1f), .03f, sides: 6);
        for (int i = 0; i < folds; i++)
        {
            float left = (i - folds / 2f) * step, near = i % 2 == 0 ? .05f : .12f, far = i % 2 == 0 ? .12f : .05f, low = .1f + at.Luck(0, .03f, i);
            Strip(ground, low, high, 0);
            foreach (float y in (float[])[.32f, 2.62f]) Strip(border, y, y + .13f, .002f);
            Strip(figure, .47f, .51f, .002f);
            Strip(figure, 2.54f, 2.58f, .002f);
            // one body to each pair of folds, so that they breathe as the cloth does
            if (i % 2 == 1) continue;

            for (int row = 0; row < 3; row++)
            {
                float foot = .68f + row * .62f, x = left + step;
                if (row == 1 && i == 4 && at.Luck(21) < .6f)
                {
                    // he has been left out, and there is one thread where he stood
                    at.Plate(border, new(x, foot + .25f, .128f), .012f, .5f);
                    continue;
                }
                at.Quad(figure, new(x + .12f, foot, .126f), new(x + .045f, foot + .34f, .126f), new(x - .045f, foot + .34f, .126f), new(x - .12f, foot, .126f))
                    .Plate(figure, new(x, foot + .42f, .126f), .09f, .11f).Plate(figure, new(x, foot + .25f, .125f), step * 2, .03f);
            }

            void Strip(Material dye, float from, float to, float before) =>
                at.Quad(dye, new(left + step, from, far + before), new(left + step, to, far + before), new(left, to, near + before), new(left, from,
                    near + before));
        }
        at.Plate(figure, new(0, .07f, .09f), wide * .98f, .03f);
    }

    /// <summary>Rules of the house, chalked on the wall beside where one stands all day.</summary>
    public static void Rules(Site at)
    {
        // panelling stands out by two centimetres
        at = at.At(0, 0, .008f);
        for (int i = 0; i < 3; i++)
            at.At(at.Luck(-.2f, .2f, i), 1.78f - i * .39f, .02f).Turned(roll: at.Luck(-2, 2, i + 4)).Written(chalk,
                rules[(int)(at.Luck(i + 8) * rules.Length)], .24f, 2.9f, .13f, .1f);
        // small hands, one beside the other
        for (int i = 0; i < 5; i++)
        {
            var palm = at.At(i * .34f - .7f, .6f + at.Luck(-.06f, .06f, i + 20), .02f).Turned(roll: at.Luck(-25, 25, i + 25));
            palm.Plate(dyes[i % 3], default, .075f, .08f);
            for (int finger = 0; finger < 4; finger++)
                palm.At((finger - 1.5f) * .022f, .04f, 0).Turned(roll: (1.5f - finger) * 7).Plate(dyes[i % 3], new(0, .035f, 0), .015f, .07f);
            palm.At(.04f, -.01f, 0).Turned(roll: -50).Plate(dyes[i % 3], new(0, .025f, 0), .016f, .05f);
        }
    }

    /// <summary>Painted on the bricks of a yard, as high as a man, and nearly washed off.</summary>
    public static void Painted(Site at)
    {
        string words = signs[(int)(at.Luck(20) * signs.Length)];
        at.At(0, 2.3f, .016f).Written(faded, words, .72f, 3.6f, .2f, 0, 2).At(0, -.72f, 0).Written(faded, words, .4f, 3.5f, .2f, 0, 2, line: 1);
        at.Plate(faded, new(0, 1.15f, .016f), 3.4f, .06f);
        // a hand that points to the gate
        var hand = at.At(.5f, .78f, .016f);
        hand.Plate(faded, default, .5f, .26f).Plate(faded, new(-.45f, .07f, 0), .5f, .08f).Plate(faded, new(.36f, 0, 0), .16f, .34f);
        for (int i = 0; i < 3; i++) hand.Plate(chalk, new(-.12f, .01f - i * .06f, .002f), .22f, .014f);
    }

    /// <summary>It went on and on, down from the loom and over the floor.</summary>
    public static void Runner(Site at)
    {
        at = at.North().Turned((int)(at.Luck(3) * 2) * 90 + at.Luck(-9, 9, 4));
        Material ground = dyes[(int)(at.Luck(5) * 4)], stripe = dyes[((int)(at.Luck(5) * 4) + 1) % 4];
        at = at.At(0, .012f, 0).Turned(pitch: -90);
        at.Plate(ground, default, 1.5f, 3.7f);
        foreach (int side in (int[])[-1, 1]) at.Plate(stripe, new(side * .62f, 0, .002f), .09f, 3.7f).Plate(stripe, new(side * .5f, 0, .002f), .03f, 3.7f);
        for (int i = 0; i < 7; i++)
            at.Quad(stripe, new(.3f, i * .5f - 1.5f, .002f), new(0, i * .5f - 1.3f, .002f), new(-.3f, i * .5f - 1.5f, .002f), new(0, i * .5f - 1.7f, .002f));
    }

    /// <summary>Lengths of cloth that dry below a roof, over one's head: a lane of colour to run under.</summary>
    public static Action<Site> Drying(float ceiling) => at =>
    {
        at = at.North().Turned(90);
        at.Tube(Stuffs.Oak, new(-1.9f, ceiling, 0), new(1.9f, ceiling, 0), .04f, sides: 6);
        for (int i = 0; i < 3; i++)
        {
            var dye = dyes[(int)(at.Luck(i) * 4)];
            float low = at.Luck(2.15f, 2.5f, i + 4), middle = (i - 1) * 1.25f;
            for (int fold = 0; fold < 4; fold++)
            {
                float left = middle + (fold - 2) * .27f, right = left + .27f, near = fold % 2 * .12f, far = .12f - near;
                at.Quad(dye, new(right, low, far), new(right, ceiling, far), new(left, ceiling, near), new(left, low, near))
                    .Quad(dye, new(left, low, near), new(left, ceiling, near), new(right, ceiling, far), new(right, low, far));
            }
        }
        if (at.Luck(9) > .45f) return;

        at.Rod(Stuffs.Iron, new(0, 2.6f, .5f), new(0, ceiling, .5f), .015f).Tube(Stuffs.Iron, new(0, 2.58f, .5f), new(0, 2.7f, .5f), .13f, .05f, 8)
            .Ball(Stuffs.Glow(Lamps.Flame * 5), new(0, 2.5f, .5f), new(.12f, .17f, .12f), 7).At(0, 2.4f, .5f).Glimmer(Lamps.Warm, 7, 9);
    };

    static readonly string[] lots = ["No. 7", "No. 214", "HAIR", "No. 93", "RETURNED", "No. 58", "SLEEVES", "KNOTTED"];

    /// <summary>What is in a bale of that size, on whichever of its sides one squeezes past. Out of some hangs a sleeve.</summary>
    public static void Mark(Site at, Vector3 size)
    {
        for (int turn = 0; turn < 4; turn++)
        {
            float wide = turn % 2 == 0 ? size.X : size.Z, deep = turn % 2 == 0 ? size.Z : size.X;
            if (wide < .9f || at.Luck(turn + 80) < .6f) continue;

            var face = at.Turned(turn * 90).At(0, 0, deep / 2 + .03f);
            face.At(0, .1f, 0).Written(Stuffs.Dark, lots[(int)(at.Luck(turn + 50) * lots.Length)], .3f, wide * .8f, .2f, 0, 1);
            if (at.Luck(turn + 60) > .3f) continue;

            var dye = dyes[(int)(at.Luck(turn + 70) * 4)];
            face.Tube(dye, new(.2f, -.12f, -.03f), new(.24f, -.5f, .07f), .06f, .075f, 7).Tube(cream, new(.24f, -.5f, .07f), new(.243f, -.53f, .072f), .07f,
                sides: 7);
        }
    }

    /// <summary>Coats that are done but for a sleeve, on hooks, each with a ticket. The last ticket has today's date.</summary>
    public static void Tickets(Site at)
    {
        int which = 0;
        foreach (var hook in at.Hooks(Stuffs.Oak, Stuffs.Iron, 1.85f, 4, .72f))
        {
            var dye = dyes[(int)(at.Luck(which) * 3)];
            hook.Tube(dye, new(0, -1.15f, .04f), new(0, -.2f, .03f), .24f, .16f, 9).Tube(dye, new(0, -.2f, .03f), default, .16f, .04f, 9)
                .Box(cream, new(0, -.62f, .2f), new(.03f, .8f, .02f));
            foreach (int side in (int[])[-1, 1])
                if (which != 3 || side > 0)
                    hook.Tube(dye, new(side * .27f, at.Luck(-.85f, -.75f, which + 4), .06f), new(side * .12f, -.14f, .03f), .05f, .065f, 7);
            hook.At(.08f, -.42f, .215f).Turned(roll: at.Luck(-9, 9, which)).Plate(chalk, default, .2f, .12f).At(0, 0, .002f)
                .Written(Stuffs.Dark, which == 3 ? "today" : "1931", .06f, .17f, .14f, 0, 1);
            which++;
        }
    }
}
