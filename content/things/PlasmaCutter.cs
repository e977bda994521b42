/*
 * Describes a cutter with three nozzles on a crossbar that can turn about the hub. Thing takes its
 * muzzle from the hub, and the callback builds grip, body, cartridge and rotor, with one glowing
 * arc in each nozzle. Apart is public, so that code which fires the shots can use the same spacing
 * as the model.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class PlasmaCutter
{
    static readonly Finish grey = Finish.Painted(new(.3f, .34f, .36f), .3f);
    /// <summary>
    /// Set before Thing, whose initializer adds .04 to its z: the muzzle is at (0, .055, .24), just
    /// in front of the nozzles, which end at .238.
    /// </summary>
    static readonly Vector3 hub = new(0, .055f, .2f);

    /// <summary>Where its three shots leave, from the hub.</summary>
    public const float Apart = .042f;

    public static readonly Thing Thing = new("Plasma Cutter")
    {
        Description = "Three lines of light, lying or standing. Take off what runs, then what reaches.",
        Weight = 2.2f, Scale = .22f, RightHand = Handle.Right, LeftHand = Handle.Below, Muzzle = hub + new Vector3(0, 0, .04f), Portrait = new(12, -54, 8),
        Solid = [new(new(-.06f, .005f, -.09f), new(.06f, .105f, .24f)), new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Use = Forces.Cut, Draw = Blows.Metal("cutter drawn", 1200, .1f, .3f), Keep = Blows.Metal("cutter put away", 1000, .1f, .25f),
            Hit = Blows.Metal("cutter", 1100, .15f, .4f), Reload = Blows.Metal("cartridge in", 1700, .1f, .4f),
            Empty = Blows.Metal("cutter empty", 2300, .03f, .25f)
        },
        Shape = gun =>
        {
            Finish steel = Finish.Steel, dark = Finish.Blued, glow = Finish.Glowing(new(.25f, .75f, 1.8f));
            gun.Grip(Finish.Polymer);
            var body = gun.Piece("Body", grey, grain: .7f);
            body.Add(grey, Block(new(0, .048f, .01f), new(.042f, .058f, .17f), .008f), Cone(new(0, .055f, .08f), new(0, .055f, .165f), .023f, .02f, .002f));
            // The bed for the cartridge: .014 wide for a rod .009 thick, and longer than it at
            // both ends.
            body.Carve(grey, Block(new(0, .079f, -.01f), new(.014f, .01f, .1f), .002f));
            body.BothSides(side => side.Carve(grey, Block(new(-.021f, .05f, .02f), new(.004f, .026f, .07f), .002f)));
            gun.Piece("Cartridge", glow, grain: .5f).Add(steel, Limb(new(0, .077f, -.045f), new(0, .077f, .025f), .0045f, .0045f));
            var rotor = gun.Piece("Rotor", dark, hub, .7f);
            rotor.Add(dark, Cone(hub - new Vector3(0, 0, .034f), hub, .027f, .031f, .003f),
                Block(hub + new Vector3(0, 0, .004f), new(.118f, .026f, .026f), .005f));
            // The bar ends at x .059 and a nozzle is .0105 in radius, so Apart can grow to .0485
            // before the outer nozzles pass its ends.
            foreach (int place in (int[])[-1, 0, 1])
            {
                var at = hub + new Vector3(place * Apart, 0, 0);
                rotor.Add(steel, Cone(at, at + new Vector3(0, 0, .038f), .0105f, .0085f, .001f));
                rotor.Carve(steel, Cone(at + new Vector3(0, 0, .02f), at + new Vector3(0, 0, .05f), .0055f, .0062f, .0004f));
                // Named Arc 1 to Arc 3. Each has the rotor's pivot, so its place below the rotor
                // is zero and it turns about the hub, not about itself. The ball is a little
                // smaller than the bore that it sits in.
                gun.Piece($"Rotor/Arc {place + 2}", glow, hub, .3f).Add(steel, Ball(at + new Vector3(0, 0, .031f), .005f));
            }
        },
    };
}
