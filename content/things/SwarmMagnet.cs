/*
 * Builds one shared Thing for a hand-held horseshoe magnet, with its holds, sounds and a Shape
 * function that models it with z forward, y up and x across. Shape starts with the grips and body,
 * then bends the magnet, and fits tips, coils and leads to its two arms. Those later pieces repeat
 * the arms' position, x .062 and y .055, so moving the magnet means moving them too.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class SwarmMagnet
{
    static readonly Finish red = Finish.Painted(new(.55f, .07f, .06f), .5f);

    public static readonly Thing Thing = new("Swarm Magnet")
    {
        Description = "Off the crane in the scrapyard. Everything in the room would like a word with you.",
        Weight = 4.6f, Scale = .26f, RightHand = Handle.Right, LeftHand = Handle.Left, Muzzle = new(0, .055f, .34f), Portrait = new(14, -56, 8),
        Solid = [new(new(-.085f, .005f, .1f), new(.085f, .095f, .34f)), new(new(-.03f, .005f, -.11f), new(.03f, .09f, .1f)),
            new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Use = Forces.Caught, Draw = Blows.Metal("magnet drawn", 380, .3f, .35f), Keep = Blows.Metal("magnet put away", 330, .3f, .3f),
            Hit = Blows.Metal("magnet", 360, .35f, .6f)
        },
        Shape = gun =>
        {
            Finish steel = Finish.Steel, dark = Finish.Blued, copper = Finish.Metal(new(.66f, .34f, .18f), .6f, new(.9f, .6f, .4f, .5f));
            // The hands come from Handle.Right and Handle.Left, so these two grips have to stay
            // where those hands close.
            gun.Grip(Finish.Rubber);
            gun.Foregrip(Finish.Rubber);
            var body = gun.Piece("Body", dark, grain: .7f);
            body.Add(dark, Block(new(0, .05f, -.005f), new(.046f, .06f, .19f), .008f), Cone(new(0, .055f, .08f), new(0, .055f, .2f), .018f, .018f, .002f));
            body.BothSides(
                side => { for (int i = 0; i < 3; i++) side.Add(steel, Ball(new(-.0235f, .055f, -.06f + i * .05f), new Vector3(.002f, .0045f, .0045f))); });
            // the horseshoe lies flat, its ends ahead
            var magnet = gun.Piece("Magnet", red, grain: .7f);
            // Thirteen points divide half a turn into twelve steps of 15 degrees. They run from
            // (-.062, .055, .235) through the rearmost, (0, .055, .18), to (.062, .055, .235), all
            // at one height.
            Vector3[] bend = [.. Enumerable.Range(0, 13).Select(i => MathF.PI * i / 12)
                .Select(turn => new Vector3(-MathF.Cos(turn) * .062f, .055f, .235f - MathF.Sin(turn) * .055f))];
            // The extra point at each end draws the arms straight forward to z .292. The points
            // must stay in order from left to right, or the strand would cross itself.
            magnet.Add(red.Clay with { Blend = .002f }, Strand([new(-.062f, .055f, .292f), .. bend, new(.062f, .055f, .292f)], .0185f, .0185f));
            var tips = gun.Piece("Tips", steel, grain: .6f);
            // The tips start at z .288, inside the arms, and are .0007 wider, so they sit over the
            // ends like caps.
            tips.BothSides(side => side.Add(steel, Cone(new(-.062f, .055f, .288f), new(-.062f, .055f, .335f), .0192f, .0192f, .0022f)));
            var coil = gun.Piece("Coil", copper, grain: .7f);
            coil.BothSides(side =>
            {
                // Turning the ring by 90 degrees makes it circle the arm, which runs along z. The
                // rings are .0072 thick and .0072 apart, so they just touch, and their inner
                // radius of .0169 sinks them into the arm's .0185.
                for (int i = 0; i < 6; i++)
                    side.Add(copper.Clay with { Blend = .0006f }, Ring(new(-.062f, .055f, .242f + i * .0072f), .0205f, .0036f).Turned(pitch: 90));
            });
            // Each lead runs from the rear of its coil to the front top edge of the body, at z
            // .09.
            coil.BothSides(side => side.Add(copper.Clay with { Blend = .001f },
                Strand([new(-.055f, .074f, .245f), new(-.04f, .088f, .17f), new(-.012f, .082f, .09f)], .0026f, .0026f)));
            gun.Piece("Lamp", Finish.Glowing(new(.25f, .65f, 1.5f)), grain: .4f)
                .Add(steel, Ball(new(0, .082f, .04f), .0085f), Ball(new(0, .055f, .203f), .0125f));
        },
    };
}
