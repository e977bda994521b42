namespace HollowHunt;

/// <summary>What a village puts out for the longest night of the year.</summary>
public static class LongestNight
{
    /// <summary>Pews with some of those who came.</summary>
    public static Site Congregation(this Site at, Material wood)
    {
        at.Pews(wood);
        for (int row = -1; row <= 1; row++)
            for (int seat = -1; seat <= 1; seat++)
                if (at.Luck(row * 3 + seat + 20) < .4f) at.At(seat * .85f, 0, row * 1.3f + .07f).Turned(at.Luck(-6, 6, row * 3 + seat + 40)).Covered();
        return at;
    }

    /// <summary>Sells candles, and dolls of straw that are called like the neighbours.</summary>
    public static Site Booth(this Site at, Material timber, Material snow)
    {
        at.Block(timber, new(0, .5f, .85f), new(2.9f, 1, .4f), Ground.Wood).Block(timber, new(0, 1.15f, -.9f), new(2.9f, 2.3f, .08f), Ground.Wood)
            .Box(Stuffs.Oak, new(0, 1.02f, .9f), new(3.1f, .05f, .6f));
        foreach (int side in (int[])[-1, 1])
            at.Block(timber, new(side * 1.42f, 1.15f, -.15f), new(.08f, 2.3f, 1.5f), Ground.Wood)
                .Box(Stuffs.Oak, new(side * 1.42f, 1.15f, .98f), new(.1f, 2.3f, .1f));
        at.At(0, 2.25f, .1f).Gable(snow, timber, 3, 2.5f, .8f, .25f).Box(Stuffs.Oak, default, new(3, .08f, 2.3f));
        for (int i = 0; i < 12; i++)
            at.Candle(new(at.Luck(-1.3f, 1.3f, i), 1.04f, at.Luck(.72f, 1.08f, i + 20)), at.Luck(.08f, .28f, i + 40), at.Luck(i + 60) < .5f,
                i % 4 == 0 ? Fairground.Red : null);
        for (int i = 0; i < 6; i++)
        {
            var doll = at.At((i - 2.5f) * .46f, 2.2f, 1.16f).Turned(at.Luck(-50, 50, i + 80));
            doll.Rod(Stuffs.Dark, default, new(0, -.16f, 0), .008f).Ball(straw, new(0, -.2f, 0), new(.09f), 7)
                .Tube(straw, new(0, -.24f, 0), new(0, -.46f, 0), .03f, .075f, 7).Box(straw, new(0, -.29f, 0), new(.24f, .035f, .035f));
        }
        if (at.Luck(90) < .5f) at.At(0, 2.1f, .3f).Turned(pitch: 62).Lit(Lamps.Flame, 6, 9, 150, 70);
        return at;
    }

    static readonly Material straw = new() { Surface = SurfaceKind.Bark, Color = new(.62f, .48f, .22f), Size = .3f };

    /// <summary>Laid for the whole village. They got up in the middle of it.</summary>
    public static Site Feast(this Site at, Material cloth, Material snow, float length = 7)
    {
        at.Box(Stuffs.Oak, new(0, .74f, 0), new(length, .06f, 1.1f)).Box(cloth, new(0, .775f, 0), new(length + .04f, .015f, .9f))
            .Solid(new(0, .4f, 0), new(length, .8f, 1.1f), Ground.Wood);
        foreach (int side in (int[])[-1, 1]) at.Box(cloth, new(0, .6f, side * .56f), new(length - .6f, .36f, .012f));
        int guests = (int)(length / .75f);
        for (int i = 0; i < guests; i++)
            foreach (int side in (int[])[-1, 1])
            {
                float x = (i + .5f) * length / guests - length / 2;
                int lot = i * 2 + side;
                at.Tube(Stuffs.Paper, new(x, .785f, side * .34f), new(x, .8f, side * .34f), .09f, .12f, 12)
                    .Tube(Stuffs.Steel, new(x + .18f, .785f, side * .26f), new(x + .18f, .89f, side * .26f), .03f, .04f, 8);
                bool fell = at.Luck(lot) < .35f;
                var stool = at.At(x, fell ? .18f : 0, side * at.Luck(.8f, 1.15f, lot + 30)).Turned(at.Luck(0, 360, lot + 60), fell ? 90 : 0);
                stool.Tube(Stuffs.Oak, new(0, .42f, 0), new(0, .47f, 0), .18f, sides: 10);
                for (int leg = 0; leg < 3; leg++) stool.Turned(leg * 120).Rod(Stuffs.Oak, new(0, .42f, .08f), new(0, 0, .17f), .035f);
            }
        for (int i = 0; i < 15; i++) at.Candle(new((i / 3 - 2) * length / 5.5f + (i % 3 - 1) * .1f, .785f, 0), at.Luck(.08f, .24f, i + 99));
        return at.Box(snow, new(length * .3f, .79f, .1f), new(length * .35f, .03f, .7f));
    }
}
