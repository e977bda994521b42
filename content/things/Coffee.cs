/*
 * Describes a vacuum flask as one static Thing whose Shape function, when called, models a painted
 * body with a checked band and then the steel parts. Cup and foot ring belong to one piece because
 * they share a finish.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Coffee
{
    public static readonly Thing Thing = new("Coffee")
    {
        Description = "Still hot. Whoever filled it can't be far.",
        Weight = .7f, Scale = .26f,
        RightHand = new(new(.04f, -.02f, 0), new(0, 0, 1), new(1, 0, 0)),
        Solid = [new(new(-.042f, -.13f, -.042f), new(.042f, .135f, .042f))],
        Portrait = new(10, -62, 0),
        Sounds = new()
        {
            Use = Blows.Metal("cup unscrewed", 900, .12f, .3f), Hit = Blows.Metal("flask", 620, .2f, .5f), Draw = Blows.Metal("flask", 800, .06f, .2f),
            Keep = Blows.Metal("flask", 740, .06f, .2f)
        },
        Shape = flask =>
        {
            Finish paint = Finish.Painted(new(.42f, .1f, .08f)), steel = Finish.Metal(new(.62f, .63f, .64f), .5f, new(.8f, .8f, .8f));
            var body = flask.Piece("Flask", paint);
            // The shoulder starts at .045, inside the body that ends at .05, so the blend can
            // round the step between them.
            body.Add(paint.Clay with { Blend = .01f }, Cone(new(0, -.122f, 0), new(0, .05f, 0), .038f, .038f, .005f),
                Cone(new(0, .045f, 0), new(0, .07f, 0), .037f, .029f, .004f));
            // a checked band that somebody's aunt liked
            Clay cream = new(new(.78f, .7f, .52f)) { Blend = .0008f };
            for (int row = 0; row < 3; row++)
                for (int i = 0; i < 10; i++)
                {
                    // Ten spots stand 36 degrees apart in each row, and odd rows are shifted by
                    // half of that. Spot 1 sits at 36 degrees in row 0 and at 54 in row 1, which
                    // makes the checks.
                    float turn = (i * 2 + row % 2) * MathF.PI / 10;
                    body.Paint(cream, Ball(new(MathF.Cos(turn) * .038f, -.04f + row * .0125f, MathF.Sin(turn) * .038f), .0066f));
                }
            var metal = flask.Piece("Cup", steel);
            metal.Add(steel, Cone(new(0, .068f, 0), new(0, .13f, 0), .03f, .027f, .004f), Ring(new(0, .071f, 0), .0305f, .002f),
                Ring(new(0, -.12f, 0), .0385f, .003f));
        },
    };
}
