/*
 * Defines the medkit as one static Thing whose Shape builds a red case, a round white badge with a
 * cross on both faces, a handle and steel pins. Pieces are split by finish, and what is passed to
 * BothSides is written for the side of negative x only. Within the case, order matters: the groove
 * of the lid is cut through and then partly filled again.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Medkit
{
    /// <summary>
    /// Solid covers the case up to y .095 and leaves the handle out. RightHand lies at y .119, the
    /// height of the handle's bar, so the two must move together.
    /// </summary>
    public static readonly Thing Thing = new("Medkit")
    {
        Description = "Bandages, plasters, and a leaflet on how to stay calm.",
        Weight = 1.3f, Scale = .27f,
        RightHand = new(new(0, .119f, 0), new(0, -1, .05f), new(1, .1f, 0)),
        Solid = [new(new(-.048f, -.1f, -.135f), new(.048f, .095f, .135f))],
        Portrait = new(14, -66, 0),
        Sounds = new()
        {
            Use = Blows.Opened("medkit"), Hit = Blows.Wood("medkit", 230, .4f), Draw = Blows.Soft("medkit", 210, .2f), Keep = Blows.Soft("medkit", 170, .25f)
        },
        Shape = kit =>
        {
            Finish red = Finish.Plastic(new(.62f, .06f, .05f), .5f), white = Finish.Plastic(new(.83f, .81f, .76f), .4f),
                grey = Finish.Plastic(new(.19f, .19f, .2f));
            var shell = kit.Piece("Case", red);
            shell.Add(red, Block(new(0, -.002f, 0), new(.094f, .186f, .266f), .017f));
            // The lid meets the case in a groove.
            shell.Carve(red, Block(new(.012f, 0, 0), new(.0016f, .3f, .4f), .0002f));
            // The cut before this goes through the whole case. This slightly smaller slab fills it
            // again from within, leaving a groove .0035 deep at top and bottom and .004 at the
            // ends; without it the case would be two loose halves.
            shell.Add(red, Block(new(.012f, -.002f, 0), new(.004f, .179f, .258f), .0018f));
            shell.BothSides(side =>
            {
                side.Carve(red, Block(new(-.0478f, -.002f, 0), new(.004f, .148f, .228f), .0015f));
                for (int i = 0; i < 6; i++)
                    side.Add(red.Clay with { Blend = .0015f }, Block(new(-.044f, -.074f, -.09f + i * .036f), new(.0035f, .019f, .0045f), .0012f));
            });
            for (int i = 0; i < 5; i++) shell.Carve(red, Block(new(0, -.0955f, -.08f + i * .04f), new(.06f, .003f, .012f), .001f));
            // Scratches down to the pale plastic.
            Random chance = new(8);
            // The fixed seed gives the same scratches on every build, 13 on each face. Their x of
            // .0462 lies between the sunken panel at .0458 and the rim at .047.
            for (int i = 0; i < 26; i++)
            {
                Vector3 at = new(i % 2 == 0 ? .0462f : -.0462f, (chance.NextSingle() - .5f) * .17f, (chance.NextSingle() - .5f) * .25f);
                shell.Paint(new(new(.74f, .3f, .27f, .7f)) { Blend = .0012f },
                    Limb(at, at + new Vector3(0, (chance.NextSingle() - .5f) * .03f, (chance.NextSingle() - .5f) * .05f), .0006f, .0004f));
            }

            var cross = kit.Piece("Cross", white, grain: .7f);
            cross.BothSides(side =>
            {
                side.Add(white, Cone(new(-.044f, 0, 0), new(-.0472f, 0, 0), .0575f, .057f, .0008f));
            });
            // The bars reach x -.0483, .0011 beyond the white disc at -.0472, so the sign stands
            // out from it instead of sharing its surface.
            kit.Piece("Cross/Sign", red with { Worn = Color.Clear }, grain: .7f).BothSides(side => side.Add(red,
                Block(new(-.0472f, 0, 0), new(.0022f, .078f, .026f), .0007f), Block(new(-.0472f, 0, 0), new(.0022f, .026f, .078f), .0007f)));

            var holds = kit.Piece("Handle", grey);
            holds.Add(grey.Clay with { Blend = .002f }, Strand([new(.004f, .092f, -.058f), new(.004f, .112f, -.054f), new(.004f, .119f, -.042f),
                new(.004f, .119f, .042f), new(.004f, .112f, .054f), new(.004f, .092f, .058f)], .0078f, .0078f));
            // Finger grooves in the underside: the bar ends at about y .119 - .0078 = .1112, and
            // the blocks reach up to .112.
            for (int i = 0; i < 9; i++)
                holds.Carve(grey.Clay with { Blend = .001f }, Block(new(.004f, .1105f, -.032f + i * .008f), new(.03f, .003f, .0026f), .0008f));
            foreach (int end in (int[])[-1, 1])
            {
                holds.Add(grey, Block(new(.002f, .0945f, end * .058f), new(.03f, .011f, .022f), .003f));
                // A catch on each side of the handle.
                holds.Add(grey, Block(new(.004f, .0935f, end * .1f), new(.03f, .007f, .026f), .002f),
                    Block(new(.0125f, .098f, end * .1f), new(.009f, .006f, .02f), .002f));
            }
            var pins = kit.Piece("Pins", Finish.Steel);
            // Each pin is .0015 longer at both ends than the block it goes through, z .0455 to
            // .0705 against .047 to .069 at the handle, so its ends show.
            foreach (int end in (int[])[-1, 1])
                pins.Add(Finish.Steel, Cone(new(.002f, .094f, end * .0455f), new(.002f, .094f, end * .0705f), .0026f, .0026f, .0006f),
                    Cone(new(-.007f, .0945f, end * .0855f), new(-.007f, .0945f, end * .1145f), .0022f, .0022f, .0006f));
        },
    };
}
