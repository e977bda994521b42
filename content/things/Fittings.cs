/*
 * Holds two things that stand on the ground, a lamp and a generator, each with its data and a
 * Shape function that models it. Unlike a tool built around its grip, both have their origin at
 * floor level: Solid starts at y 0 and the hands take hold higher up. The models lean on the Solid
 * boxes, so a part that is moved outwards may need a bigger box as well.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>What lights a place that somebody makes his own.</summary>
public static class Fittings
{
    public static readonly Thing Lamp = new("Work Lamp")
    {
        Description = "Stands by itself, and shines as long as something feeds it.",
        Weight = 3, Scale = .5f, Portrait = new(14, -40, 0),
        RightHand = new(new(0, .22f, 0), new(0, 0, 1), new(0, 1, 0)),
        Solid = [new(new(-.12f, 0, -.12f), new(.12f, .44f, .12f))],
        Sounds = new()
        {
            Use = Blows.Metal("lamp", 900, .2f), Hit = Blows.Metal("lamp", 800, .4f), Draw = Blows.Metal("lamp", 1000, .1f, .3f),
            Keep = Blows.Metal("lamp", 700, .2f, .4f)
        },
        Shape = lamp =>
        {
            Finish yellow = Finish.Painted(new(.75f, .5f, .1f)), glass = Finish.Plastic(new(.8f, .8f, .72f), .9f);
            // Stacked from the floor: base up to y .04, pole to .2, then the head from .2 to .4.
            // The bar on top reaches .431, just under the .44 where Solid ends.
            lamp.Piece("Frame", yellow).Add(yellow, Block(new(0, .02f, 0), new(.22f, .04f, .22f), .012f),
                Cone(new(0, .04f, 0), new(0, .2f, 0), .02f, .02f, .002f),
                Block(new(0, .3f, .045f), new(.24f, .2f, .05f), .012f), Limb(new(-.08f, .42f, .04f), new(.08f, .42f, .04f), .011f, .011f));
            // Smaller than the head by .02 on each edge, which leaves a rim, and standing out
            // towards -Z, so that is the side the lamp faces. It is plain plastic without glow:
            // this shape gives no light by itself.
            lamp.Piece("Glass", glass).Add(glass, Block(new(0, .3f, .005f), new(.2f, .16f, .04f), .01f));
        },
    };

    public static readonly Thing Generator = new("Generator")
    {
        Description = "Drinks a little of everything and hums.",
        Weight = 12, Scale = .6f, Portrait = new(18, -42, 0),
        RightHand = new(new(.2f, .36f, 0), new(0, 0, 1), new(0, 1, 0)), LeftHand = new(new(-.2f, .36f, 0), new(0, 0, 1), new(0, 1, 0)),
        Solid = [new(new(-.28f, 0, -.18f), new(.28f, .42f, .18f))],
        Sounds = new()
        {
            Use = Blows.Metal("generator", 240, .4f), Hit = Blows.Metal("generator", 200, .5f), Draw = Blows.Metal("generator", 260, .1f, .3f),
            Keep = Blows.Metal("generator", 180, .3f)
        },
        Shape = machine =>
        {
            Finish red = Finish.Painted(new(.5f, .12f, .08f)), tube = Finish.Metal(new(.25f, .25f, .26f), .4f, new(.6f, .58f, .55f, .6f));
            var body = machine.Piece("Housing", red);
            body.Add(red, Block(new(-.05f, .19f, 0), new(.34f, .24f, .28f), .03f));
            // Five slots at y .12 to .26, cut .015 deep into the -Z wall only. The spread hands
            // them to a single Carve.
            body.Carve(red, [.. Enumerable.Range(0, 5).Select(i => Block(new(-.05f, .12f + i * .035f, -.14f), new(.22f, .012f, .03f), .003f))]);
            // Here side is used for two axes: four limbs take it as X and make an end frame, the
            // fifth takes it as Z and joins both ends along the front or back. Two rounds give ten
            // tubes. The outermost reach x .274 and z .174, inside Solid's .28 and .18.
            machine.Piece("Frame", tube).Add(tube, [
                .. new[] { -1, 1 }.SelectMany(side => new[]
                {
                    Limb(new(side * .26f, .02f, -.16f), new(side * .26f, .02f, .16f), .014f, .014f),
                    Limb(new(side * .26f, .02f, -.16f), new(side * .26f, .4f, -.12f), .014f, .014f),
                    Limb(new(side * .26f, .02f, .16f), new(side * .26f, .4f, .12f), .014f, .014f),
                    Limb(new(side * .26f, .4f, -.12f), new(side * .26f, .4f, .12f), .014f, .014f),
                    Limb(new(-.26f, .05f, side * .16f), new(.26f, .05f, side * .16f), .012f, .012f),
                }),
                Cone(new(.14f, .2f, 0), new(.23f, .2f, 0), .09f, .08f, .01f)]);
        },
    };
}
