/*
 * Describes a small notebook and gives Shape a callback that models it in three pieces, one for
 * each finish: leather cover, paper pages and rubber band.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Notebook
{
    public static readonly Thing Thing = new("Notebook")
    {
        Description = "Each night has a page of its own. The last one is empty.",
        Weight = .2f, Scale = .1f, Solid = [new(new(-.055f, -.012f, -.08f), new(.055f, .012f, .08f))], Portrait = new(40, -36, 0),
        Sounds = new() { Hit = Blows.Soft("notebook", 420, .25f), Draw = Blows.Soft("notebook", 900, .15f), Keep = Gestures.Paper },
        Shape = book =>
        {
            Finish leather = Finish.Plastic(new(.3f, .1f, .06f), .25f), paper = Finish.Plastic(new(.78f, .72f, .58f), .05f);
            var cover = book.Piece("Cover", leather);
            foreach (int side in (int[])[-1, 1]) cover.Add(leather, Block(new(0, side * .0105f, 0), new(.108f, .003f, .158f), .001f));
            cover.Add(leather, Limb(new(-.052f, 0, -.076f), new(-.052f, 0, .076f), .0115f, .0115f));
            // The boards' inner faces lie at y .009 and -.009 (.0105 less half of .003), so a
            // block .018 thick just fills the gap.
            book.Piece("Pages", paper).Add(paper, Block(new(.002f, 0, 0), new(.098f, .018f, .15f), .001f));
            // At .0255 it is higher than the closed book's .024, so it shows on both boards.
            book.Piece("Band", Finish.Rubber).Add(Finish.Rubber, Block(new(.036f, 0, 0), new(.006f, .0255f, .1605f), .001f));
        },
    };
}
