/*
 * Builds one shared Thing for a lidded pot of soup, with its hold, sounds and a Shape function
 * that models it upright around the y axis. Pot, lid, knob and ears form a single enamel piece,
 * and a steel ring is laid over the seam between pot and lid.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Soup
{
    /// <summary>Of health, and of strength.</summary>
    public const int Fills = 30;

    public static readonly Thing Thing = new("Soup")
    {
        Description = "Turnips, mostly. The lid has kept it warm.",
        Weight = .8f, Scale = .24f,
        RightHand = new(new(.055f, -.01f, 0), new(0, 0, 1), new(1, 0, 0)),
        Solid = [new(new(-.07f, -.055f, -.07f), new(.07f, .075f, .07f))],
        Portrait = new(26, -50, 0),
        Sounds = new()
        {
            Use = Blows.Metal("lid", 1100, .2f, .4f), Hit = Blows.Metal("pot", 480, .25f, .6f), Draw = Blows.Metal("pot", 620, .08f, .2f),
            Keep = Blows.Metal("pot", 560, .1f, .25f)
        },
        Shape = pot =>
        {
            Finish enamel = Finish.Painted(new(.16f, .26f, .42f), .6f), steel = Finish.Steel;
            var body = pot.Piece("Pot", enamel);
            // Each solid starts inside the one below, so that they join: the lid at .038 under the
            // pot's top at .04, the knob at .05 under the lid's at .052.
            body.Add(enamel, Cone(new(0, -.05f, 0), new(0, .04f, 0), .062f, .066f, .008f), Cone(new(0, .038f, 0), new(0, .052f, 0), .066f, .04f, .004f),
                Ball(new(0, .062f, 0), .012f));
            // two ears to carry it by
            foreach (int side in (int[])[-1, 1])
                body.Add(enamel, Bow(new(side * .062f, .02f, -.022f), new(side * .1f, .024f, 0), new(side * .062f, .02f, .022f), .005f, .005f));
            pot.Piece("Rim", steel).Add(steel, Ring(new(0, .04f, 0), .0675f, .003f));
        },
    };
}
