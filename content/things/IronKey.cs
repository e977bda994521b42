/*
 * Defines the key as one static Thing whose Shape builds a single iron piece along z, with the
 * ring at the negative end and the bit near the positive one, adding all the metal before cutting
 * the bit.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class IronKey
{
    public static readonly Thing Thing = new("Iron Key")
    {
        Description = "Heavy for its size. It has opened something often, and not for a long time.",
        Weight = .09f, Scale = .11f,
        RightHand = new(new(0, -.006f, -.03f), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.017f, -.005f, -.056f), new(.017f, .005f, .056f))],
        Portrait = new(52, -38, 0),
        Sounds = new()
        {
            Use = Blows.Metal("iron key turned", 700, .1f, .5f), Hit = Blows.Metal("iron key", 2600, .2f, .35f),
            Draw = Blows.Metal("iron key drawn", 3100, .08f, .15f), Keep = Blows.Metal("iron key kept", 2900, .1f, .2f)
        },
        Shape = key =>
        {
            var iron = Finish.Metal(new(.23f, .215f, .2f), .4f, new(.6f, .57f, .52f, .8f));
            var whole = key.Piece("Iron", iron);
            whole.Add(iron.Clay with { Blend = .0015f }, Cone(new(0, 0, -.03f), new(0, 0, .052f), .0036f, .0032f, .0008f));
            // the bow, a collar below it, and the bit with its cuts
            whole.Add(iron.Clay with { Blend = .002f }, Tube(new(0, -.0028f, -.0415f), new(0, .0028f, -.0415f), .0118f, .0118f, .0032f),
                Cone(new(0, 0, -.0275f), new(0, 0, -.0245f), .0058f, .0058f, .001f), Cone(new(0, 0, -.0225f), new(0, 0, -.0212f), .005f, .005f, .0006f));
            whole.Add(iron, Block(new(.0095f, 0, .041f), new(.0125f, .0034f, .0165f), .0005f));
            // Each cut is .01 high against the bit's .0034, so it goes right through. The two at x
            // .0145 reach .0168 and .0165, past the bit's outer edge at .01575, and become open
            // notches; the third ends at .0101 and stays a closed hole.
            foreach (var (x, z, size) in ((float, float, float)[])[(.0145f, .0375f, .0026f), (.0145f, .0445f, .0022f), (.0085f, .041f, .0018f)])
                whole.Carve(iron, Block(new(x, 0, z), new(size * 1.8f, .01f, size), .0003f));
        },
    };
}
