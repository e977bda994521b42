/*
 * Models a lamp with a wide reflector and a glowing phial, held in both hands. Shape adds the
 * shared handles, then the body, the hollow reflector in front, and last the phial with the cradle
 * that holds it. The reflector and what glows in it share the axis at y .052, while the second
 * half of the phial lies on the body at y .086.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class HealingLamp
{
    static readonly Finish white = Finish.Painted(new(.78f, .77f, .7f), .4f);

    public static readonly Thing Thing = new("Healing Lamp")
    {
        Description = "Mends what it shines on. There is a switch for the other way round, and it is worn smooth.",
        Weight = 2.3f, Scale = .22f, RightHand = Handle.Right, LeftHand = Handle.Left, Muzzle = new(0, .052f, .3f), Portrait = new(10, -62, 12),
        Solid = [new(new(-.04f, .005f, -.09f), new(.04f, .095f, .3f)), new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Draw = Blows.Metal("lamp drawn", 1100, .08f, .25f), Keep = Blows.Metal("lamp put away", 950, .08f, .2f), Hit = Blows.Metal("lamp", 1000, .12f, .4f),
            Reload = Blows.Metal("phial in", 2400, .15f, .3f)
        },
        Shape = gun =>
        {
            Finish steel = Finish.Steel, glow = Finish.Glowing(new(.25f, 1.4f, .5f));
            gun.Grip(Finish.Rubber);
            gun.Foregrip(Finish.Rubber);
            var body = gun.Piece("Body", white, grain: .7f);
            body.Add(white, Block(new(0, .05f, .02f), new(.054f, .062f, .2f), .016f), Cone(new(0, .052f, .11f), new(0, .052f, .2f), .022f, .022f, .002f));
            // a red cross on each side
            Clay cross = new(new(.68f, .05f, .04f)) { Blend = .0006f };
            // Two bars with height and length swapped make the cross. They are .014 deep and
            // centred on the wall at x -.027, so the paint surely meets the surface.
            body.BothSides(side => side.Paint(cross, Block(new(-.027f, .055f, .01f), new(.014f, .034f, .0115f)),
                Block(new(-.027f, .055f, .01f), new(.014f, .0115f, .034f))));
            var reflector = gun.Piece("Reflector", steel, grain: .7f);
            reflector.Add(steel, Cone(new(0, .052f, .19f), new(0, .052f, .285f), .018f, .041f, .002f),
                Ring(new(0, .052f, .285f), .0395f, .0028f).Turned(pitch: 90));
            // Opens the cone from z .2 and goes .01 past its front, leaving a wall of about .005
            // at the rim.
            reflector.Carve(steel, Cone(new(0, .052f, .2f), new(0, .052f, .295f), .014f, .0385f, .0005f));
            // One piece for two glowing parts: one inside the reflector, one on top, sunk .0045
            // into the body so that it doesn't float.
            gun.Piece("Phial", glow, grain: .5f)
                .Add(steel, Limb(new(0, .052f, .215f), new(0, .052f, .272f), .009f, .0065f), Limb(new(0, .086f, -.035f), new(0, .086f, .05f), .0095f, .0095f));
            var cradle = gun.Piece("Cradle", steel, grain: .5f);
            // These heights and radii follow the upper phial, so they have to move with it.
            foreach (float z in (float[])[-.042f, .008f, .056f]) cradle.Add(steel, Ring(new(0, .086f, z), .0105f, .002f).Turned(pitch: 90));
        },
    };
}
