/*
 * Models a grenade around an origin near the middle of its body, with Y up. Body, fuse, lever and
 * pin are separate pieces, and the last two have origins of their own, so they can be moved
 * without the rest. The grooves follow the body's egg shape by numbers taken from it, so a new
 * body size means new grooves.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Grenade
{
    public static readonly Thing Thing = new("Grenade")
    {
        Description = "Pull, count to three, be somewhere else.",
        Weight = .6f, Scale = .09f,
        RightHand = new(new(.03f, 0, 0), new(0, .2f, 1), new(1, .1f, 0)),
        Solid = [new(new(-.03f, -.045f, -.03f), new(.03f, .068f, .03f))], Portrait = new(12, -50, 0),
        Sounds = new() { Use = Blows.Metal("pin", 3400, .25f, .4f), Hit = Blows.Metal("grenade", 900, .12f, .5f) },
        Shape = grenade =>
        {
            Finish iron = Finish.Painted(new(.2f, .235f, .14f), .3f), steel = Finish.Steel;
            var body = grenade.Piece("Body", iron);
            // The level grooves below repeat this ball's numbers. Their height above its centre at
            // y -.004 is -.0205 + i * .0138, and the root gives how much narrower the body is
            // there. For i = 0 that is .87, so the ring's radius is about .0256 where the body's
            // is .0248, and only the ring's inner edge cuts.
            body.Add(iron.Clay with { Blend = .006f }, Ball(new(0, -.004f, 0), new Vector3(.0285f, .0415f, .0285f)),
                Cone(new(0, .03f, 0), new(0, .0435f, 0), .0148f, .0135f, .001f));
            // Cut into squares, for reasons.
            for (int i = 0; i < 4; i++)
                body.Carve(iron.Clay with { Blend = .001f },
                    Ring(new(0, -.0245f + i * .0138f, 0), .0288f * MathF.Sqrt(1 - MathF.Pow((-.0205f + i * .0138f) / .0415f, 2)) + .0006f, .0017f));
            // Eight upright grooves, 45 degrees apart. Their radii are set by hand to stay near
            // the skin, and they stop at y .0275, below the neck.
            for (int i = 0; i < 8; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
                body.Carve(iron.Clay with { Blend = .001f }, Strand([new(sin * .0205f, -.0315f, cos * .0205f), new(sin * .0275f, -.018f, cos * .0275f),
                    new(sin * .0294f, -.002f, cos * .0294f), new(sin * .0265f, .0145f, cos * .0265f), new(sin * .019f, .0275f, cos * .019f)], .0016f, .0016f));
            }
            // Reaches out to .02 where the neck is about .014, so the band closes all round.
            body.Paint(new(new(.72f, .55f, .1f)) { Blend = .0008f }, Tube(new(0, .0355f, 0), new(0, .0395f, 0), .02f, .02f, .012f));

            var fuse = grenade.Piece("Fuse", steel);
            fuse.Add(steel, Cone(new(0, .042f, 0), new(0, .0585f, 0), .0098f, .0092f, .0012f),
                Block(new(0, .0615f, .001f), new(.0135f, .0065f, .021f), .0015f));
            // The origin is at the back end of the top plate, where a lever would hinge. The two
            // lower plates tilt to pass down outside the belly.
            var lever = grenade.Piece("Lever", steel, new(0, .064f, -.009f));
            lever.Add(steel.Clay with { Blend = .0015f }, Block(new(0, .0658f, .0065f), new(.0125f, .0022f, .031f), .0008f), Block(new(0, .0535f, .0262f),
                new(.0125f, .0285f, .0022f), .0008f).Turned(pitch: -14), Block(new(0, .0185f, .0335f), new(.0125f, .0465f, .0022f), .0008f).Turned(pitch: -3));
            // The rod is longer than the fuse is wide and shows on both sides. The ring's near
            // edge, at x -.0127, meets the rod's end at -.0125.
            var pin = grenade.Piece("Pin", steel, new(0, .056f, -.004f));
            pin.Add(steel, Limb(new(-.0125f, .056f, -.004f), new(.0125f, .056f, -.004f), .0011f, .0011f),
                Ring(new(-.0245f, .0545f, -.004f), .0118f, .0011f).Turned(pitch: 78));
        },
    };
}
