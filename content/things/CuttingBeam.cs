/*
 * Describes a two-handed cutting tool as data, with a Shape function that models it when called.
 * Shape adds the shared handle pieces first, then builds from the cell at the back, through body
 * and fins, to the lens at the front. Muzzle sits at the lens's front face, z .335, and the first
 * Solid box ends there too, so a change of length touches all three. Reload finds the piece it
 * slides by the name Cell, so track and piece must be spelled alike.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class CuttingBeam
{
    static readonly Finish yellow = Finish.Painted(new(.62f, .42f, .06f), .3f);

    public static readonly Thing Thing = new("Cutting Beam")
    {
        Description = "For opening ships from outside. The manual has a page with a hand on it, and a line through the hand.",
        Weight = 3.1f, Scale = .24f, RightHand = Handle.Right, LeftHand = Handle.Left, Muzzle = new(0, .052f, .335f), Portrait = new(10, -68, 12),
        Solid = [new(new(-.028f, .005f, -.12f), new(.028f, .09f, .335f)), new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Draw = Blows.Metal("beam drawn", 900, .1f, .3f), Keep = Blows.Metal("beam put away", 760, .1f, .25f), Hit = Blows.Metal("beam", 820, .15f, .45f),
            Reload = Blows.Metal("cell in", 1300, .1f, .4f), Empty = Blows.Metal("beam empty", 2200, .03f, .25f)
        },
        Movements =
        [
            new("Reload", 1.6f) { Tracks = [new("Cell") { Position = [(0, default), (.4f, new(0, .02f, -.14f)), (1, new(0, .02f, -.14f)), (1.4f, default)] }] }
        ],
        Shape = gun =>
        {
            Finish steel = Finish.Steel, dark = Finish.Blued;
            gun.Grip(Finish.Rubber);
            gun.Foregrip(Finish.Rubber);
            var body = gun.Piece("Body", yellow, grain: .7f);
            body.Add(yellow, Block(new(0, .045f, .015f), new(.048f, .058f, .22f), .008f), Block(new(0, .05f, .15f), new(.036f, .042f, .08f), .006f));
            body.BothSides(side =>
            {
                for (int i = 0; i < 5; i++) side.Carve(yellow, Block(new(-.0245f, .05f, -.04f + i * .02f), new(.004f, .03f, .009f), .0015f).Turned(pitch: 24));
                for (int i = 0; i < 4; i++)
                    side.Paint(new(new(.05f, .05f, .05f, .9f)) { Blend = .0006f },
                        Block(new(-.024f, .028f, .062f + i * .013f), new(.006f, .014f, .006f)).Turned(pitch: 35));
            });
            // A pocket for the cell, .025 deep from the body's back at z -.095. It leaves .002
            // around the .03 wide cell, and the cell's .036 wide cap hides the .034 opening.
            body.Carve(yellow, Block(new(0, .05f, -.1f), new(.034f, .034f, .06f), .004f));
            // fins that never get it cool
            var fins = gun.Piece("Fins", dark, grain: .7f);
            fins.Add(dark, Cone(new(0, .052f, .18f), new(0, .052f, .3f), .0125f, .0125f, .001f));
            // Each disc is .0045 thick with .007 of air behind it. The radius shrinks from .0255
            // to .0175, still well outside the .0125 rod that carries them.
            for (int i = 0; i < 9; i++)
                fins.Add(dark, Cone(new(0, .052f, .19f + i * .0115f), new(0, .052f, .1945f + i * .0115f), .0255f - i * .001f, .0255f - i * .001f, .0008f));
            var lens = gun.Piece("Lens", steel, grain: .6f);
            lens.Add(steel, Cone(new(0, .052f, .295f), new(0, .052f, .335f), .0165f, .0195f, .0015f));
            // Runs past the lens's front at z .335, so that the mouth is open; the floor stays at
            // .312, where the glass begins.
            lens.Carve(steel, Cone(new(0, .052f, .312f), new(0, .052f, .35f), .012f, .016f, .0005f));
            // Steel is passed here only as a Clay, by Finish's implicit conversion, which leaves
            // its material behind. The glow comes from the finish given to Piece.
            gun.Piece("Glass", Finish.Glowing(new(1.5f, .16f, .08f)), grain: .4f)
                .Add(steel, Ball(new(0, .052f, .318f), new Vector3(.0118f, .0118f, .006f)), Block(new(0, .0755f, .03f), new(.007f, .003f, .07f), .001f));
            var cell = gun.Piece("Cell", dark, new(0, .05f, -.1f), .6f);
            cell.Add(dark, Block(new(0, .05f, -.105f), new(.03f, .03f, .06f), .004f), Block(new(0, .05f, -.134f), new(.036f, .036f, .008f), .002f));
            gun.Piece("Cell/Light", Finish.Glowing(new(.9f, .12f, .06f)), new(0, .05f, -.1f), .3f)
                .Add(steel, Block(new(0, .05f, -.1385f), new(.016f, .004f, .002f), .0005f));
        },
    };
}
