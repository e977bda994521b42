/*
 * Describes a stack of banknotes as one static Thing whose Shape function, when called, lays three
 * bundles on each other, then the printed layers and a rubber band around them.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Banknotes
{
    public static readonly Thing Thing = new("Banknotes")
    {
        Description = "Counted more than once, by the look of the corners.",
        Weight = .02f, Scale = .06f,
        RightHand = new(new(0, -.008f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.034f, -.007f, -.07f), new(.034f, .008f, .07f))],
        Portrait = new(38, -48, 0),
        Sounds = new() { Hit = Blows.Soft("banknotes", 1100, .12f), Draw = Blows.Soft("banknotes", 1500, .12f), Keep = Blows.Soft("banknotes", 1300, .16f) },
        Shape = notes =>
        {
            Finish paper = Finish.Plastic(new(.6f, .63f, .5f), .08f), ink = Finish.Plastic(new(.13f, .23f, .15f), .1f);
            // three bundles that don't lie quite straight
            var bundle = notes.Piece("Paper", paper);
            // The bundles are .0043 high and .0045 apart, which leaves a thin line between them.
            // The top one is not turned, because the print above it is laid out straight.
            foreach (var (y, x, turn) in ((float, float, float)[])[(-.0045f, .001f, 2), (0, -.0012f, -1.5f), (.0045f, 0, 0)])
                bundle.Add(paper, Block(new(x, y, 0), new(.064f, .0043f, .138f), .0006f).Turned(yaw: turn));

            // what is printed lies on the paper, frame upon frame
            notes.Piece("Frame", ink).Add(ink, Block(new(0, .0066f, 0), new(.055f, .001f, .128f), .0003f));
            // Each layer ends a little higher than the one below: frame .0071, field .0075, print
            // .0078. The field is .006 narrower than the frame, so .003 of ink shows along each
            // side.
            notes.Piece("Field", paper).Add(paper, Block(new(0, .007f, 0), new(.049f, .001f, .121f), .0003f));
            notes.Piece("Print", ink).Add(ink, Cone(new(0, .006f, .026f), new(0, .0078f, .026f), .0165f, .0165f, .0003f),
                Block(new(0, .007f, -.046f), new(.026f, .0016f, .011f), .0003f));
            notes.Piece("Band", Finish.Rubber).Add(Finish.Rubber, Block(new(0, .0002f, -.014f), new(.0672f, .0168f, .007f), .0014f));
        },
    };
}
