/*
 * Describes a clay pot of pitch and models it in three pieces, since pot, tar and stick differ in
 * finish.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Pitch
{
    public static readonly Thing Thing = new("Pitch")
    {
        Description = "Spread it on a blade, strike a match, and don't look down.",
        Weight = .5f, Scale = .2f,
        RightHand = new(new(.045f, -.01f, 0), new(0, 0, 1), new(1, 0, 0)),
        Solid = [new(new(-.05f, -.06f, -.05f), new(.05f, .08f, .05f))],
        Portrait = new(24, -60, 0),
        Sounds = new()
        {
            Use = Blows.Soft("pitch", 240, .5f), Hit = Blows.Wood("clay pot", 620, .5f), Draw = Blows.Wood("clay pot", 760, .2f),
            Keep = Blows.Wood("clay pot", 700, .2f)
        },
        Shape = pot =>
        {
            Finish clay = Finish.Plastic(new(.5f, .24f, .13f), .1f), tar = Finish.Plastic(new(.02f, .018f, .016f), .9f),
                straw = Finish.Wood(new(.62f, .46f, .3f), .05f);
            // The neck starts at y .02, inside the belly that reaches up to .031, so that the two
            // blend into one pot.
            pot.Piece("Pot", clay).Add(clay.Clay with { Blend = .012f }, Ball(new(0, -.015f, 0), new Vector3(.05f, .046f, .05f)),
                Cone(new(0, .02f, 0), new(0, .05f, 0), .03f, .036f, .004f));
            // it has run down on one side
            pot.Piece("Pitch", tar).Add(tar.Clay with { Blend = .01f }, Cone(new(0, .042f, 0), new(0, .052f, 0), .033f, .03f, .003f),
                Limb(new(.03f, .05f, .012f), new(.05f, -.005f, .018f), .008f, .006f), Limb(new(.012f, .05f, .032f), new(.016f, .02f, .046f), .006f, .005f));
            // Starts at y .03, below the surface of the pitch, so it seems to stick in it.
            pot.Piece("Stick", straw).Add(straw, Limb(new(-.008f, .03f, -.004f), new(-.03f, .082f, -.02f), .005f, .005f));
        },
    };
}
