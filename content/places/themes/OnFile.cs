namespace HollowHunt;

/// <summary>What is written about people where everybody has a file: on walls, on cards and, over their heads, in gilt.</summary>
public static class OnFile
{
    static readonly Material
        gilt = new() { Surface = SurfaceKind.Metal, Color = new(.8f, .56f, .2f), Metal = .3f, Shine = .6f, Wear = .3f },
        card = new() { Surface = SurfaceKind.Plaster, Color = new(.72f, .63f, .45f), Size = .4f, Wear = .3f },
        ink = new() { Color = new(.1f, .07f, .13f) }, red = new() { Color = new(.52f, .06f, .04f) }, chalk = new() { Color = new(.82f, .78f, .68f) },
        baize = new() { Surface = SurfaceKind.Cloth, Color = new(.07f, .22f, .13f), Size = 1.5f }, shade = Stuffs.Glow(new(.035f, .3f, .12f));

    /// <summary>A letter as high as two men, for whoever looks for somebody from the floor of the hall.</summary>
    public static void Initial(Site at, string letter) => at.Written(gilt, letter, 3.1f, 38, .13f, 0, 7);

    static readonly string[]
        first = ["A is for Anybody", "B is for Behind", "C is for Come here", "D is for Don't", "E is for Everyone"],
        copied = ["I must not run.", "I must not run.", "I must not run.", "I must not look.", "I must not run.", "I must not"],
        vows = ["Ada & Wim", "Nell & nobody", "Otto & Ida", "You & ?", "Jo & whoever", "May & the sea"],
        stones = ["gone to the shops", "only sleeping", "fell asleep", "back soon", "asked too much", "ran"];

    public static readonly Action<Site>
        Born = Lines(first, red, .19f, .16f), Taught = Lines(copied, chalk, .21f, .1f), Wed = Lines(vows, ink, .24f, .1f), Late = Lines(stones, chalk, .2f,
            .1f);

    /// <summary>By hand on the wall itself, where no card was left.</summary>
    static Action<Site> Lines(string[] all, Material ink, float high, float thick) => at =>
    {
        int start = (int)(at.Luck(30) * all.Length);
        for (int i = 0; i < 4; i++)
            at.At(at.Luck(-.2f, .2f, i), 2.15f - i * high * 1.75f, .028f).Turned(roll: at.Luck(-2, 2, i + 4))
                .Written(ink, all[(start + i) % all.Length], high, 2.9f, thick);
    };

    static readonly string[] cards =
    [
        "Asked for you", "Out on loan", "See: the cellar", "Bites", "Left-handed", "Hums at night", "Second copy", "Owes a coat", "Missing: pages",
            "Is in here",
        "Read aloud", "Do not wake"
    ];

    /// <summary>Cards as large as plates, pinned to green baize, with a thread from one to the next. It ends at an empty pin.</summary>
    public static void Search(Site at)
    {
        at.Box(Stacks.Walnut, new(0, 1.55f, .02f), new(3, 1.3f, .05f)).Plate(baize, new(0, 1.55f, .047f), 2.86f, 1.16f);
        Vector3 last = default;
        for (int i = 0; i < 7; i++)
        {
            Vector3 pin = new(i % 4 * .68f - 1.02f + i / 4 * .3f, 1.95f - i / 4 * .55f + at.Luck(-.06f, .06f, i), .052f);
            if (i > 0) at.Rod(red, last, pin + new Vector3(0, 0, .01f), .009f);
            last = pin + new Vector3(0, 0, .01f);
            at.Ball(red, last, new(.035f), 6);
            if (i == 6) break;

            at.At(pin).Turned(roll: at.Luck(-7, 7, i + 9)).Plate(card, new(0, -.15f, 0), .58f, .34f).Plate(red, new(0, -.05f, .002f), .5f, .008f)
                .At(0, -.16f, .003f).Written(ink, cards[(int)(at.Luck(i + 20) * cards.Length)], .08f, .5f, .13f, steps: 2);
        }
    }

    /// <summary>A green shade on a bracket over a shelf of card, left burning low by whoever is still reading.</summary>
    public static void Reader(Site at)
    {
        at.Box(Stacks.Walnut, new(0, 1.05f, .18f), new(2.4f, .05f, .36f)).Tube(Stacks.Brass, new(0, 1.5f, .02f), new(0, 1.72f, .26f), .016f, sides: 6)
            .Tube(shade, new(-.24f, 1.7f, .28f), new(.24f, 1.7f, .28f), .075f, sides: 10).Tube(Stacks.Brass, new(-.26f, 1.7f, .28f), new(-.24f, 1.7f, .28f),
                .085f,
                sides: 10).Tube(Stacks.Brass, new(.24f, 1.7f, .28f), new(.26f, 1.7f, .28f), .085f, sides: 10);
        for (int i = 0; i < 16; i++)
            at.At(i * .14f - 1.05f, 1.075f, .17f).Turned(roll: at.Luck(-6, 6, i)).Box(i % 5 == 2 ? red : card, new(0, .13f, 0), new(.1f, .26f, .26f));
        at.At(0, 2, .025f).Written(gilt, at.Luck(4) < .5f ? "still reading" : "not you yet", .17f, .9f, .13f);
        if (at.Luck(5) < .4f) at.At(0, 1.5f, .6f).Glimmer(new(.45f, 1, .5f), .9f, 4);
    }

    /// <summary>In a corner, read to the end and laid on each other, until somebody had to climb up to reach the next. His lamp stands on top.</summary>
    public static void Pile(Site at)
    {
        at = at.At(.27f, 0, .27f);
        int count = 9 + (int)at.Luck(0, 14);
        for (int i = 0; i < count; i++)
            at.At(at.Luck(-.025f, .025f, i), .045f + i * .086f, 0).Turned(at.Luck(-16, 16, i + 30))
                .Box(Stacks.Leather((int)(at.Luck(i + 60) * 4)), default, new(.36f, .078f, .28f));
        float top = count * .086f;
        at.Solid(new(0, top / 2, 0), new(.4f, top, .34f), Ground.Wood);
        at.Tube(Stacks.Brass, new(0, top, 0), new(0, top + .22f, 0), .016f, sides: 5).Tube(shade, new(0, top + .2f, 0), new(0, top + .32f, 0), .15f, .06f, 9);
    }

    /// <summary>Somebody has stood books up in a row that winds over the floor. The first one is leaning.</summary>
    public static void Dominoes(Site at)
    {
        at = at.North().Turned(at.Luck(0, 360, 2));
        for (int i = 0; i < 17; i++)
        {
            float along = (i - 8) * .2f;
            at.At(along, 0, MathF.Sin(along * 2.1f) * .6f).Turned(-MathF.Atan(1.26f * MathF.Cos(along * 2.1f)) * Maths.Degrees, 0, i == 0 ? -24 : 0)
                .Box(Stacks.Leather((int)(at.Luck(i) * 4)), new(0, .15f, 0), new(.05f, .3f, .21f));
        }
    }
}
