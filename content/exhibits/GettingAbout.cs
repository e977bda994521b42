namespace HollowHunt;

/// <summary>What everybody does: stairs, slopes, edges, and what hangs low.</summary>
sealed class GettingAbout : Exhibit
{
    static readonly Material
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.56f, .42f, .28f), Wear = .4f },
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.55f, .3f, .22f), Size = .8f };

    public override string Name => "Getting about";
    public override string Hint => "Climb, crouch and jump";

    public override Corner Corner => new(18, 16, Build);

    static void Build(Site at)
    {
        const float high = 2.4f;
        // up the stairs, over the bridge and down the slope
        at.At(-6.5f, 0, 3).Flight(planks, 2, high, 3.6f, Ground.Wood).Block(brick, new(0, high / 2, 5.1f), new(3.2f, high, 3), Ground.Concrete);
        at.Block(planks, new(-1, high - .08f, 8.1f), new(8, .16f, 1.1f), Ground.Wood)
            .Block(brick, new(4.5f, high / 2, 8.1f), new(3.2f, high, 3), Ground.Concrete);
        foreach (int side in (int[])[-1, 1]) at.At(-1, high, 8.1f + side * .6f).Railing(Stuffs.Iron, 7.6f, .95f);
        float slope = 24, length = high / MathF.Sin(slope * Maths.Radians);
        at.At(4.5f, high, 6.6f).Turned(180, slope).Block(planks, new(0, -.1f, length / 2), new(2, .2f, length), Ground.Wood);

        // under the bridge one has to crouch
        at.Block(brick, new(-1, 1.65f, 8.1f), new(3.4f, .9f, .5f));
        // posts to jump over, each a little farther from the next
        float x = -7.4f;
        for (int i = 0; i < 7; i++)
        {
            x += 1.1f + i * .16f;
            at.Block(planks, new(x, .3f + i * .04f, 13.2f), new(.8f, .6f + i * .08f, .8f), Ground.Wood);
        }
        at.At(7.6f, 0, 2).Crates(4);
    }
}
