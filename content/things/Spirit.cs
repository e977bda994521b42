/*
 * Builds one shared Thing for a bottle of spirit, with its hold, sounds and a Shape function that
 * models it upright around the y axis. Glass, label and cork are separate pieces with finishes of
 * their own, and the printing is painted on the label after its paper is added.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Spirit
{
    public static readonly Thing Thing = new("Spirit")
    {
        Description = "Not for drinking, says the label. The stall has more.",
        Weight = .6f, Scale = .2f,
        RightHand = new(new(.033f, -.02f, 0), new(0, 0, 1), new(1, 0, 0)),
        Solid = [new(new(-.03f, -.1f, -.03f), new(.03f, .105f, .03f))],
        Portrait = new(8, -74, 0),
        Sounds = new()
        {
            Use = Blows.Wood("cork", 520, .5f), Hit = Blows.Metal("bottle", 1900, .12f, .4f), Draw = Blows.Metal("bottle", 2300, .05f, .15f),
            Keep = Blows.Metal("bottle", 2100, .05f, .15f)
        },
        Shape = bottle =>
        {
            Finish glass = Finish.Plastic(new(.07f, .14f, .09f), .95f) with { Worn = Color.Clear, Dirt = Color.Clear },
                cork = Finish.Wood(new(.62f, .46f, .3f), .05f), paper = Finish.Plastic(new(.8f, .75f, .62f), .08f);
            var body = bottle.Piece("Glass", glass);
            Clay green = glass.Clay with { Blend = .014f };
            // Body, shoulder and neck overlap by .006 and .008, and the wide blend of .014 rounds
            // the steps between them.
            body.Add(green, Cone(new(0, -.1f, 0), new(0, .018f, 0), .033f, .033f, .006f), Cone(new(0, .012f, 0), new(0, .058f, 0), .03f, .0125f, .004f),
                Cone(new(0, .05f, 0), new(0, .094f, 0), .0125f, .0115f, .002f));
            body.Add(glass, Ring(new(0, .089f, 0), .0118f, .0028f));
            // Dents the base: the ball reaches up to y -.09, .01 above the bottom of the glass.
            body.Carve(green with { Blend = .004f }, Ball(new(0, -.108f, 0), .018f));

            var label = bottle.Piece("Label", paper);
            // A radius of .0334 puts the paper .0004 outside the glass at .033; at the same radius
            // the two surfaces would coincide.
            label.Add(paper, Cone(new(0, -.073f, 0), new(0, -.006f, 0), .0334f, .0334f, .0003f));
            Clay ink = new(new(.12f, .1f, .1f)) { Blend = .0008f }, red = new(new(.6f, .08f, .06f)) { Blend = .0008f };
            foreach (int side in (int[])[-1, 1])
            {
                // A flame, and lines that nobody has ever read.
                label.Paint(red, Ball(new(side * .033f, -.022f, 0), new Vector3(.02f, .0078f, .0064f)),
                    Cone(new(side * .033f, -.02f, 0), new(side * .033f, -.0095f, 0), .006f, .0004f));
                // Five rows run down from y -.038 to -.0612, inside the label's lower edge at
                // -.073. Their lengths cycle through .03, .025 and .02, and odd rows are shifted
                // by .002, which makes them look like text.
                for (int i = 0; i < 5; i++)
                    label.Paint(ink, Block(new(side * .033f, -.038f - i * .0058f, (i % 2) * .002f), new(.02f, .0014f, .03f - i % 3 * .005f)));
            }
            bottle.Piece("Cork", cork).Add(cork, Cone(new(0, .086f, 0), new(0, .106f, 0), .0088f, .0098f, .0012f));
        },
    };
}
