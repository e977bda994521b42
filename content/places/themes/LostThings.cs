namespace HollowHunt;

/// <summary>What people of full size have lost where others are as tall as a match, and what those have made of it.</summary>
public static class LostThings
{
    static readonly Material
        paper = new() { Surface = SurfaceKind.Plaster, Color = new(.78f, .73f, .61f), SecondColor = new(.56f, .43f, .28f), Size = .7f, Wear = .3f },
        kraft = ModelTown.Kraft, red = new() { Color = new(.62f, .07f, .05f), Shine = .5f }, ink = new() { Color = new(.07f, .06f, .13f) },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.62f, .43f, .16f), SecondColor = new(.34f, .2f, .08f), Metal = .5f, Shine = .65f, Wear = .7f },
        oak = new() { Surface = SurfaceKind.Wood, Color = new(.3f, .165f, .085f), Shine = .55f, Size = 2 },
        wax = new() { Color = new(.78f, .7f, .6f), Shine = .6f }, thread = new() { Color = new(.2f, .3f, .42f) },
        cotton = new() { Surface = SurfaceKind.Snow, Color = new(.8f, .77f, .7f) }, inside = Stuffs.Glow(new(1.3f, .72f, .28f));

    static readonly string[]
        labels =
        [
            "Mill Lane", "Spare mayors", "Rain, 1911", "Lost & kept", "Voters", "Keys, teeth", "Quiet ones", "Tenants A to F", "Do not open", "Your street",
            "Left hands", "Who ran"
        ];

    const string minutes = "PRESENT. ALL.<br>ABSENT. NOBODY.<br>ITEM 1. A MAN<br>RUNS IN THE LANE.<br>THE CLERK HAS<br>SEEN HIM TWICE.<br>"
        + "MOVED TO KEEP HIM.<br>CARRIED 9 TO 1.<br>ITEM 2. THE ONE<br>WHO VOTED NO.<br>REMOVED.<br>ITEM 3. HIS CHAIR<br>SEE ITEM 1.";

    /// <summary>The front of a drawer as high as a door, with what it holds on its label. Some stand ajar, and there is light in them, and somebody.</summary>
    public static void Drawer(Site at)
    {
        bool ajar = at.Luck(7) < .4f;
        float stands = ajar ? .42f : .06f;
        at.Box(oak, new(0, 1.35f, stands), new(3.66f, 2.2f, .12f));
        var front = at.At(0, 1.35f, stands + .06f);
        // a moulding around it, and scratches at the height of small hands
        foreach (int side in (int[])[-1, 1])
            front.Tube(oak, new(side * 1.66f, -.95f, 0), new(side * 1.66f, .95f, 0), .075f, sides: 8).Tube(oak, new(-1.66f, side * .95f, 0),
                new(1.66f, side * .95f, 0), .075f, sides: 8);
        front.Box(brass, new(0, .37f, .02f), new(1.5f, .74f, .05f)).Plate(paper, new(0, .37f, .048f), 1.32f, .56f).At(0, .37f, .053f)
            .Written(ink, labels[(int)(at.Luck(8) * labels.Length)], .27f, 1.2f, .13f, steps: 6);
        foreach (int x in (int[])[-1, 1])
            foreach (int y in (int[])[-1, 1]) front.Ball(brass, new(x * .69f, .37f + y * .31f, .05f), new(.07f), 7);
        front.Tube(brass, new(-.5f, -.35f, .24f), new(.5f, -.35f, .24f), .07f, sides: 10);
        foreach (int side in (int[])[-1, 1])
            front.Tube(brass, new(side * .5f, -.35f, 0), new(side * .5f, -.35f, .26f), .075f, sides: 10).Tube(brass, new(side * .5f, -.35f, 0),
                new(side * .5f, -.35f, .03f), .15f, sides: 12);
        if (!ajar) return;

        at.Box(inside, new(0, 1.3f, .02f), new(3.4f, 2, .02f)).Box(oak, new(0, .3f, .22f), new(3.5f, .06f, .4f));
        for (int i = 0; i < 3; i++)
            if (at.Luck(i + 10) < .7f) at.At(i * 1.1f - 1.1f, 1.42f + at.Luck(0, .2f, i), .25f).Peg(true);
        at.At(0, .55f, .8f).Glimmer(Lamps.Flame, 3.4f, 6);
    }

    static readonly string[] scratched =
    [
        "up the pencil!", "Joe ran here", "which way out?", "it is a model", "Ann & Ted", "don't sit down", "day 9", "they look down", "not the cheese"
    ];

    /// <summary>Cut into the panels of the hall with a pin, at the height of small people.</summary>
    public static void Scratched(Site at)
    {
        foreach (int side in (int[])[-1, 1])
            if (at.Luck(side + 41) < .8f)
                at.At(side * 1.05f, at.Luck(1.45f, 2.1f, side + 43), .045f).Turned(roll: at.Luck(-7, 7, side + 46)).Written(cut,
                    scratched[(int)(at.Luck(side + 49) * scratched.Length)], at.Luck(.17f, .27f, side + 52), 1.8f, .09f, steps: 2);
    }

    static readonly Material cut = new() { Surface = SurfaceKind.Wood, Color = new(.66f, .42f, .22f) };

    /// <summary>What was decided, in type as large as a head; drawers are lined with it. One name is always crossed out.</summary>
    public static void Minutes(Site at)
    {
        const int lines = 13;
        int first = (int)(at.Luck(3) * lines);
        at.Plate(paper, new(0, 1.22f, .018f), 3.5f, 2.3f);
        for (int line = 0; line < 7; line++)
        {
            var one = at.At(at.Luck(-.06f, .06f, line), 2.15f - line * .3f, .022f);
            one.Written(ink, minutes, .19f, 3.3f, .17f, 0, 2, (first + line) % lines);
            if (at.Luck(line + 10) < .12f) one.At(0, 0, .004f).Turned(roll: at.Luck(-2, 2, line)).Plate(red, default, 2.8f, .05f);
        }
    }

    /// <summary>Leans against the wall, as high as whoever hides behind it.</summary>
    public static void Card(Site at) => at.At(at.Luck(-.5f, .5f, 2), 0, .42f).Turned(at.Luck(-9, 9, 3), -11, at.Luck(-4, 4, 4)).At(0, 1.12f, 0)
        .Card(1.5f, 2.2f);

    static Site Card(this Site at, float wide, float high)
    {
        var suit = at.Luck(5) < .6f ? red : ink;
        int kind = (int)(at.Luck(6) * 3);
        at.Box(paper, default, new(wide, high, .02f));
        foreach (int end in (int[])[0, 180])
        {
            var corner = at.At(0, 0, .013f).Turned(roll: end);
            corner.At(wide * .39f, high * .41f, 0).Written(suit, kind == 0 ? "A" : kind == 1 ? "K" : "2", high * .09f, wide * .2f, .2f, 0, 2);
            corner.At(wide * .39f, high * .31f, 0).Pip(suit, high * .035f);
            if (kind == 2) corner.At(0, high * .24f, 0).Pip(suit, high * .1f);
            if (kind != 1) continue;

            // half a king, and below him the other one, who doesn't look the same way
            corner.Quad(suit, new(.3f * wide, 0, .001f), new(.19f * wide, .2f * high, .001f), new(-.19f * wide, .2f * high, .001f),
                new(-.3f * wide, 0, .001f)).Tube(paper, new(0, .25f * high, 0), new(0, .25f * high, .004f), .075f * high, sides: 16)
                .Plate(ink, new(.04f * wide, .26f * high, .006f), .03f * wide, .012f * high).Plate(red, new(0, .21f * high, .006f), .08f * wide, .01f * high);
            for (int i = -1; i <= 1; i++)
                corner.Quad(brass, new((i * .085f + .045f) * wide, .31f * high, .006f), new(i * .1f * wide, .385f * high, .006f),
                    new(i * .1f * wide, .385f * high, .006f), new((i * .085f - .045f) * wide, .31f * high, .006f));
        }
        return kind == 0 ? at.At(0, 0, .013f).Pip(suit, high * .19f) : at;
    }

    /// <summary>A heart, or for black suits a spade.</summary>
    static Site Pip(this Site at, Material suit, float size)
    {
        if (suit == ink) at = at.Quad(ink, new(size * .3f, -size * 1.2f, 0), new(0, 0, 0), new(0, 0, 0), new(-size * .3f, -size * 1.2f, 0)).Turned(roll: 180);
        foreach (int side in (int[])[-1, 1])
            at.Tube(suit, new(side * size * .48f, size * .3f, -.002f), new(side * size * .48f, size * .3f, .002f), size * .52f, sides: 14);
        return at.Quad(suit, new(0, -size, .002f), new(-size * .93f, size * .05f, .002f), new(0, size * .6f, .002f), new(size * .93f, size * .05f, .002f));
    }

    /// <summary>From a birthday, in the hole of a button: somebody sits up and waits by it.</summary>
    public static void Candle(Site at)
    {
        at = at.At(at.Luck(-.6f, .6f, 2), 0, .5f);
        float high = at.Luck(1.05f, 1.5f, 3);
        at.Tube(red, default, new(0, .1f, 0), .4f, .36f, 16).Tube(wax, new(0, .1f, 0), new(0, high, 0), .085f, sides: 10)
            .Ball(Stuffs.Glow(Lamps.Flame * 5), new(0, high + .13f, 0), new(.09f, .24f, .09f), 8);
        for (int i = 0; i < 14; i++)
        {
            Vector3 On(int k) => new(.088f * MathF.Cos(k * .9f), .12f + k * (high - .16f) / 14, .088f * MathF.Sin(k * .9f));
            at.Rod(thread, On(i), On(i + 1), .028f);
        }
        for (int i = 0; i < 4; i++) at.Ball(wax, new(at.Luck(-.1f, .1f, i), at.Luck(.2f, high - .1f, i + 4), .09f), new(.05f, .16f, .05f), 6);
        at.At(.75f, 0, .05f).Turned(-60).Peg(true);
        at.At(0, high + .1f, .25f).Glimmer(Lamps.Flame, 4.2f, 7);
    }

    /// <summary>Stopped when it fell. It is large enough to be the town's clock, and somebody has begun to bring it home.</summary>
    public static void Watch(Site at)
    {
        const float radius = .95f;
        at = at.At(at.Luck(-.4f, .4f, 2), radius + .03f, .42f).Turned(pitch: -13, roll: at.Luck(-40, 40, 3));
        at.Tube(brass, new(0, 0, -.09f), new(0, 0, .07f), radius, sides: 30).Tube(paper, new(0, 0, .06f), new(0, 0, .076f), radius * .88f, sides: 30)
            .Tube(brass, new(0, radius, 0), new(0, radius + .16f, 0), .09f, sides: 10);
        for (int i = 0; i < 12; i++)
            at.At(0, 0, .08f).Turned(roll: i * 30).At(0, radius * .7f, 0).Written(ink, i == 0 ? "XII" : i % 3 == 0 ? "V" : "I", .15f, .3f, .17f, 0, 1);
        at.At(0, 0, .086f).Turned(roll: 63).Quad(ink, new(.035f, -.1f, 0), new(.01f, .5f, 0), new(-.01f, .5f, 0), new(-.035f, -.1f, 0)).Turned(roll: 150)
            .Quad(ink, new(.025f, -.15f, 0), new(.008f, .68f, 0), new(-.008f, .68f, 0), new(-.025f, -.15f, 0));
        for (int i = 0; i < 7; i++)
            at.At(.07f + i * .13f, radius + .2f + i * .03f, .05f).Turned(i * 90, i * 20).Tube(brass, new(0, 0, -.02f), new(0, 0, .02f), .085f, sides: 10);
    }

    /// <summary>"We can hear you walk": it fell behind the table before anybody had read it.</summary>
    public static void Letter(Site at)
    {
        var letter = at.At(0, 0, .5f).Turned(at.Luck(-8, 8), -15, at.Luck(-5, 5, 4)).At(0, .98f, 0);
        letter.Box(paper, default, new(2.8f, 1.94f, .03f)).At(0, 0, .018f).Plate(red, new(-1.05f, .62f, 0), .46f, .5f)
            .Plate(paper, new(-1.05f, .62f, .002f), .3f, .34f);
        string words = at.Luck(5) < .5f ? "Dear Sirs,<br>we can hear you<br>walk. Please don't<br>sit down."
            : "To the Mayor,<br>who took the roof<br>off? We were<br>at dinner.";
        for (int i = 0; i < 4; i++)
            letter.At(i == 0 ? .45f : .1f, .6f - i * .37f, .02f).Written(ink, words, .2f, 2.3f, .12f, steps: 4, line: i);
    }

    static readonly string[] shops = ["HATS", "BREAD", "ROOMS", "GLUE & SON", "LAMPS", "TEA", "SHOES", "EYES"];

    /// <summary>On house fronts without windows: a shop that was cut out and lit, with somebody in it, torn card, or what is left of the work.</summary>
    public static void Front(Site at)
    {
        float luck = at.Luck(2);
        Pencilled(at);
        if (luck < .5f) Shop(at);
        else if (luck < .68f) Torn(at);
        else ModelTown.Left(at);
    }

    static readonly string[] notes = ["cut here", "fold", "too tall", "3 mm", "ask Joe", "glue last", "no door!", "who is this?", "higher", "wrong street"];

    /// <summary>Nobody has rubbed out how it was drawn: lines that run too far, a measure between arrows, and what somebody thought of it.</summary>
    static void Pencilled(Site at)
    {
        float low = at.Luck(.9f, 1.2f, 30), high = low + at.Luck(.6f, .9f, 31), x = at.Luck(1.2f, 1.6f, 32);
        foreach (int side in (int[])[-1, 1])
            at.At(side * 1.53f, (low + high) / 2, .01f).Turned(roll: at.Luck(-3, 3, side + 34))
                .Written(lead, notes[(int)(at.Luck(side + 37) * notes.Length)], .17f, .82f, .12f, steps: 2);
        // so thin that nobody misses them from across the street
        at.Quads(lead, default, .045f, [Line(0, low, 3.9f, .009f), Line(0, high, 3.9f, .009f), Line(0, 2.45f, 3.9f, .009f), Line(-x, 1.4f, .009f, 2.7f),
            Line(x, 1.4f, .009f, 2.7f), .. Enumerable.Range(0, 9).Select(i => Line(x + .03f, low + (high - low) * i / 8, i % 4 == 0 ? .12f : .06f, .007f))]);

        static (Vector3, Vector3, Vector3, Vector3) Line(float x, float y, float wide, float tall)
        {
            const float z = .009f;
            float left = x + wide / 2, right = x - wide / 2, foot = y - tall / 2, top = y + tall / 2;
            return (new(left, foot, z), new(left, top, z), new(right, top, z), new(right, foot, z));
        }
    }

    static readonly Material lead = new() { Color = new(.2f, .18f, .18f), Shine = .5f };

    static void Shop(Site at)
    {
        const float wide = 2.1f, low = .75f, high = 2.05f, middle = (low + high) / 2;
        at.Plate(window, new(0, middle, .012f), wide, high - low);
        for (int i = 0; i < 3; i++)
        {
            // those in it never look out
            float x = at.Luck(-.8f, .8f, i + 3), tall = at.Luck(.62f, .82f, i + 6);
            at.Quad(shade, new(x + .16f, low, .014f), new(x + .08f, low + tall, .014f), new(x - .08f, low + tall, .014f), new(x - .16f, low, .014f))
                .Tube(shade, new(x, low + tall + .1f, .01f), new(x, low + tall + .1f, .015f), .12f, sides: 12);
        }
        foreach (int side in (int[])[-1, 1])
            at.Box(paper, new(side * wide / 2, middle, .03f), new(.07f, high - low, .06f))
                .Box(paper, new(side * wide / 6, middle, .02f), new(.035f, high - low, .04f));
        at.Box(paper, new(0, low - .04f, .07f), new(wide + .2f, .08f, .14f)).Box(ink, new(0, high + .36f, .03f), new(wide + .2f, .36f, .06f))
            .At(0, high + .36f, .064f).Written(paper, shops[(int)(at.Luck(10) * shops.Length)], .2f, wide - .2f, .17f, 0, 2);
        const int stripes = 10;
        for (int i = 0; i < stripes; i++)
        {
            float left = (.5f - i / (float)stripes) * (wide + .2f), right = left - (wide + .2f) / stripes;
            at.Quad(i % 2 == 0 ? red : paper, new(left, high - .12f, .44f), new(left, high + .17f, .02f), new(right, high + .17f, .02f),
                new(right, high - .12f, .44f)).Tube(i % 2 == 0 ? red : paper, new((left + right) / 2, high - .12f, .436f), new((left + right) / 2, high - .12f,
                    .442f), (left - right) / 2, sides: 10);
        }
    }

    /// <summary>Below its smooth skin card is all waves.</summary>
    static void Torn(Site at)
    {
        at = at.At(at.Luck(-.6f, .6f, 3), at.Luck(1, 1.9f, 4), .008f).Turned(roll: at.Luck(-50, 50, 5));
        const int parts = 13;
        Vector2 Edge(int k)
        {
            float share = k / (float)parts * 2 - 1;
            return new(share * .95f, (1 - share * share) * .38f * (.7f + at.Luck(k + 10) * .6f));
        }
        for (int i = 0; i < parts; i++)
        {
            Vector2 from = Edge(i), to = Edge(i + 1);
            at.Quad(paper, new(to.X, -to.Y * .8f - .035f, 0), new(to.X, to.Y + .03f, 0), new(from.X, from.Y + .03f, 0), new(from.X, -from.Y * .8f - .035f, 0))
                .Quad(i % 2 == 0 ? kraft : fluted, new(to.X, -to.Y * .8f, .003f), new(to.X, to.Y, .003f), new(from.X, from.Y, .003f),
                    new(from.X, -from.Y * .8f, .003f));
        }
        // what was torn off hangs down by its edge
        at.Quad(paper, new(.5f, -.62f, .16f), new(.55f, -.2f, .004f), new(-.3f, -.26f, .004f), new(-.22f, -.7f, .2f));
    }

    static readonly Material fluted = new() { Color = new(.33f, .22f, .12f) }, window = Stuffs.Glow(new(.95f, .52f, .2f)),
        shade = Stuffs.Glow(new(.2f, .085f, .03f));

    /// <summary>A room's floor between its walls gets a rug, whatever stands there.</summary>
    public static Action<Site> Furnished(Action<Site> rest) => at =>
    {
        Rug(at.At(0, 0, 1.85f));
        rest(at);
    };

    /// <summary>On the floor of a room for people of that size: a stamp, a card, a ticket.</summary>
    public static void Rug(Site at)
    {
        if (at.Luck(2) > .7f) return;

        at = at.At(0, .008f, 0).North().Turned((int)(at.Luck(3) * 2) * 90 + at.Luck(-7, 7, 4)).Turned(pitch: -90);
        if (at.Luck(5) < .4f)
        {
            at.Card(1.9f, 2.7f);
            return;
        }

        var print = at.Luck(6) < .5f ? violet : moss;
        at.Box(paper, default, new(2.1f, 2.7f, .012f)).Plate(print, new(0, 0, .008f), 1.8f, 2.4f).At(0, .12f, .01f).Bust(ink, paper, 1.5f);
        at.At(0, -.95f, .011f).Written(paper, at.Luck(7) < .5f ? "ONE PENNY" : "TOWN POST", .2f, 1.6f, .18f, 0, 2);
        for (int i = 0; i < 13; i++)
            foreach (int side in (int[])[-1, 1])
                at.Plate(gap, new((i - 6) * .165f, side * 1.34f, .009f), .08f, .08f).Plate(gap, new(side * 1.04f, (i - 6) * .2f, .009f), .08f, .08f);
    }

    static readonly Material
        violet = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .13f, .2f) }, moss = new() { Surface = SurfaceKind.Cloth,
            Color = new(.16f, .27f, .24f) },
        gap = new() { Color = new(.25f, .17f, .1f) };

    /// <summary>A matchbox's tray with cotton wool in it, under a stamp. It is still warm.</summary>
    public static void Bed(Site at)
    {
        at = at.At(at.Luck(-.3f, .3f, 2), 0, .5f);
        at.Box(ModelTown.Yellow, new(0, .22f, 0), new(2.1f, .3f, .84f)).Box(cotton, new(0, .4f, 0), new(1.96f, .12f, .72f))
            .Ball(cotton, new(.72f, .52f, 0), new(.46f, .24f, .62f), 10).Box(violet, new(-.28f, .47f, 0), new(1.42f, .08f, .86f))
            .Box(paper, new(.42f, .475f, 0), new(.14f, .085f, .87f)).Box(kraft, new(1.08f, .5f, 0), new(.05f, 1, .88f));
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Box(kraft, new(x * .95f, .05f, z * .36f), new(.1f, .1f, .1f));
        // what woke whoever lay there hangs over it
        at.At(.2f, 1.45f, -.47f).Written(ink, at.Luck(4) < .5f ? "Sleep well" : "Back at 9", .13f, 1.3f, .13f, steps: 4);
    }
}
