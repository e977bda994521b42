/*
 * Describes a tin of beans as one static Thing whose Shape function, when called, builds the steel
 * can first and then a paper label around it.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Beans
{
    /// <summary>
    /// Wide is the radius of the label; the can is .0012 less, so the paper stands out from it. The
    /// hand rests at this radius too.
    /// </summary>
    const float High = .108f, Wide = .037f;

    public static readonly Thing Thing = new("Beans")
    {
        Description = "Best before two years ago. Still better than nothing.",
        Weight = .45f, Scale = .13f,
        RightHand = new(new(Wide, 0, 0), new(0, 0, 1), new(1, 0, 0)),
        Solid = [new(new(-.033f, -High / 2, -.033f), new(.033f, High / 2, .033f))],
        Portrait = new(16, -72, 0),
        Sounds = new()
        {
            Use = Blows.Metal("tin", 900, .12f, .4f), Hit = Blows.Metal("tin", 620, .16f), Draw = Blows.Metal("tin", 800, .05f, .2f),
            Keep = Blows.Metal("tin", 700, .05f, .2f)
        },
        Shape = tin =>
        {
            Finish steel = Finish.Metal(new(.58f, .58f, .56f), .6f, new(.8f, .79f, .76f, .5f)), paper = Finish.Plastic(new(.6f, .14f, .08f), .12f);
            const float top = High / 2;
            var can = tin.Piece("Can", steel);
            can.Add(steel, Cone(new(0, -top + .001f, 0), new(0, top - .001f, 0), Wide - .0012f, Wide - .0012f, .001f),
                Ring(new(0, top - .0015f, 0), Wide - .0012f, .0016f), Ring(new(0, -top + .0015f, 0), Wide - .0012f, .0016f));
            // Sinks the lid to .051 inside the rim. The rings and the pull tab come after this
            // cut, since it would take away what already stood there.
            can.Carve(steel, Cone(new(0, top - .003f, 0), new(0, top + .01f, 0), Wide - .0032f, Wide - .0032f, .0005f));
            can.Add(steel, Ring(new(0, top - .0032f, 0), Wide * .66f, .0008f), Ring(new(0, top - .0032f, 0), Wide * .4f, .0008f));
            can.Add(steel, Ring(new(.016f, top - .0012f, 0), .0085f, .0014f), Block(new(.0045f, top - .0016f, 0), new(.008f, .0016f, .009f), .0007f));

            var label = tin.Piece("Label", paper);
            label.Add(paper, Cone(new(0, -top + .011f, 0), new(0, top - .011f, 0), Wide, Wide, .0004f));
            Clay cream = new(new(.84f, .76f, .56f)) { Blend = .001f }, bean = new(new(.42f, .14f, .07f)) { Blend = .0008f };
            // These blocks are wider than the whole tin, so each one colours a closed stripe
            // around it, .0024 high.
            label.Paint(cream, Block(new(0, .022f, 0), new(.1f, .0024f, .1f)), Block(new(0, -.022f, 0), new(.1f, .0024f, .1f)));
            foreach (int side in (int[])[-1, 1])
            {
                // The cream oval has to be painted before the beans, or it would cover them.
                label.Paint(cream, Ball(new(side * Wide, 0, 0), new Vector3(.02f, .0165f, .021f)));
                // The first three beans form the lower row at z -.0105, 0 and .0105; the last two
                // sit above their gaps at -.00525 and .00525.
                for (int i = 0; i < 5; i++)
                    label.Paint(bean, Ball(new(side * Wide, i < 3 ? -.0045f : .0045f, (i < 3 ? i - 1 : i - 3.5f) * .0105f), new Vector3(.02f, .0034f, .0048f)));
            }
        },
    };
}
