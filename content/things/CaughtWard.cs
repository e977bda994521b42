/*
 * Describes a glowing ward in an iron cage as one static Thing whose Shape function, when called,
 * models the light first and then the cage around it.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class CaughtWard
{
    public static readonly Thing Thing = new("Caught Ward")
    {
        Description = "It leans towards you behind its glass. Let it out before somebody strikes.",
        Weight = .5f, Scale = .2f,
        RightHand = new(new(.04f, -.01f, 0), new(0, 0, 1), new(1, 0, 0)),
        Solid = [new(new(-.042f, -.065f, -.042f), new(.042f, .085f, .042f))],
        Portrait = new(12, -62, 0),
        Sounds = new()
        {
            Use = Blows.Metal("ward let out", 940, .8f, .3f), Hit = Blows.Metal("jar", 1700, .12f, .4f), Draw = Blows.Metal("jar", 2000, .05f, .15f),
            Keep = Blows.Metal("jar", 1900, .05f, .15f)
        },
        Shape = jar =>
        {
            Finish glow = Finish.Glowing(new(.2f, .5f, 1)), iron = Finish.Blued;
            jar.Piece("Ward", glow).Add(glow, Ball(new(0, -.012f, 0), .026f), Cone(new(0, 0, 0), new(.004f, .045f, 0), .016f, .002f, .002f));
            var cage = jar.Piece("Cage", iron);
            // Rings lie flat unless turned; the upper one is pitched by 90 so that it stands on
            // the cap as a loop to carry it by.
            cage.Add(iron, Cone(new(0, -.062f, 0), new(0, -.05f, 0), .04f, .04f, .003f), Cone(new(0, .05f, 0), new(0, .062f, 0), .036f, .02f, .003f),
                Ring(new(0, .075f, 0), .012f, .0025f).Turned(pitch: 90), Ring(new(0, 0, 0), .0395f, .002f));
            // Six bars, 60 degrees apart, bulge outwards between base and cap. Their ends at .052
            // reach .002 into both plates, which begin at .05, so that no bar hangs free.
            for (int i = 0; i < 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
                cage.Add(iron, Bow(new(cos * .036f, -.052f, sin * .036f), new(cos * .043f, 0, sin * .043f),
                    new(cos * .033f, .052f, sin * .033f), .0022f, .0022f));
            }
        },
    };
}
