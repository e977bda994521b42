/*
 * Models a lamp held like a pistol, from the body through a widening funnel to the head. It has no
 * foregrip, so the left hand takes Handle.Below, around the right one. Head, mirror and bulb are
 * set inside each other along y .05, and their depths only work together.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class HandLamp
{
    static readonly Finish black = Finish.Painted(new(.09f, .09f, .095f), .4f), yellow = Finish.Plastic(new(.8f, .55f, .05f));

    public static readonly Thing Thing = new("Hand Lamp")
    {
        Description = "Sees further than you. It is not always a kindness.",
        Weight = 1.2f, Scale = .18f, RightHand = Handle.Right, LeftHand = Handle.Below, Muzzle = new(0, .05f, .16f), Portrait = new(10, -54, 8),
        Solid = [new(new(-.045f, .005f, -.08f), new(.045f, .097f, .16f)), new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Use = Blows.Metal("lamp switched", 2600, .03f, .3f),
            Draw = Blows.Soft("hand lamp drawn", 300, .2f), Keep = Blows.Soft("hand lamp put away", 260, .2f), Hit = Blows.Metal("hand lamp", 1400, .08f, .35f),
            Reload = Blows.Metal("battery in", 1100, .05f, .35f)
        },
        Shape = lamp =>
        {
            lamp.Grip(Finish.Rubber);
            var body = lamp.Piece("Body", yellow, grain: .8f);
            body.Add(yellow, Block(new(0, .045f, -.005f), new(.056f, .062f, .14f), .016f), Cone(new(0, .05f, .05f), new(0, .05f, .12f), .03f, .041f, .004f));
            body.BothSides(
                side => { for (int i = 0; i < 4; i++) side.Carve(yellow, Block(new(-.0285f, .045f, -.045f + i * .014f), new(.004f, .036f, .005f), .001f)); });
            var head = lamp.Piece("Head", black, grain: .7f);
            head.Add(black, Cone(new(0, .05f, .11f), new(0, .05f, .155f), .045f, .046f, .004f));
            // Leaves the front open by running past z .155, and starts at .125, behind which the
            // funnel has already ended at .12.
            head.Carve(black, Cone(new(0, .05f, .125f), new(0, .05f, .17f), .03f, .041f, .0008f));
            // A disc a little wider than the hollow's .03 floor and .001 in front of it, so it
            // covers the floor to the edge.
            lamp.Piece("Mirror", Finish.Steel, grain: .6f).Add(Finish.Steel, Cone(new(0, .05f, .122f), new(0, .05f, .126f), .031f, .031f, .0005f));
            // Its back is sunk into the mirror, and its front at z .1435 stays behind the head's
            // rim.
            lamp.Piece("Bulb", Finish.Glowing(new(1.1f, 1, .75f)), grain: .4f).Add(Finish.Steel, Ball(new(0, .05f, .134f), .0095f));
        },
    };
}
