/*
 * Models a gun with a coil, a glowing core and three claws, and the movement that opens them.
 * Shape builds the fixed parts along an axis at y .055, then hangs each claw from the point that
 * Root gives. The Open movement turns the same claws by the angles from Opened, and the two meet
 * only through the names Claw 0 to Claw 2. The number three stands in the tracks, in Shape, in
 * Root and in Opened, and must change in all of them together.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class GravityGun
{
    static readonly Finish enamel = Finish.Painted(new(.42f, .4f, .33f), .35f);
    static readonly Vector3 core = new(0, .055f, .245f);

    /// <summary>Its claws open for whatever can be taken.</summary>
    public static readonly Thing Thing = new("Gravity Gun")
    {
        Description = "Somebody at the observatory was very sure that down is a matter of opinion.",
        Weight = 3.4f, Scale = .26f, RightHand = Handle.Right, LeftHand = Handle.Left, Muzzle = new(0, .055f, .36f), Portrait = new(10, -66, 10),
        Solid = [new(new(-.05f, .005f, -.12f), new(.05f, .105f, .36f)), new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Use = Forces.Caught, Draw = Blows.Metal("gravity gun drawn", 520, .2f, .3f), Keep = Blows.Metal("gravity gun put away", 430, .2f, .25f),
            Hit = Blows.Metal("gravity gun", 480, .25f, .5f)
        },
        Movements =
        [
            new("Open", .22f) { Tracks = [.. Enumerable.Range(0, 3).Select(i => new ObjectTrack($"Claw {i}") { Angles = [(0, default), (.22f, Opened(i))] })] }
        ],
        Shape = gun =>
        {
            Finish steel = Finish.Steel, dark = Finish.Blued, copper = Finish.Metal(new(.66f, .34f, .18f), .6f, new(.9f, .6f, .4f, .5f));
            gun.Grip(Finish.Rubber);
            gun.Foregrip(Finish.Rubber);
            var body = gun.Piece("Body", enamel, grain: .7f);
            body.Add(enamel, Cone(new(0, .055f, -.11f), new(0, .055f, .1f), .038f, .038f, .006f),
                Cone(new(0, .055f, .095f), new(0, .055f, .135f), .038f, .028f, .003f), Block(new(0, .024f, .02f), new(.03f, .034f, .19f), .005f));
            body.BothSides(
                side => { for (int i = 0; i < 6; i++) side.Carve(enamel, Block(new(-.037f, .062f, -.075f + i * .015f), new(.012f, .03f, .006f), .0015f)); });
            // A groove .003 deep in the body's top. The light bar of the Lamp piece lies in it
            // with room around, and stands .0015 proud of the body.
            body.Carve(enamel, Block(new(0, .094f, -.01f), new(.018f, .008f, .11f), .002f));
            var frame = gun.Piece("Frame", dark, grain: .7f);
            frame.Add(dark, Cone(new(0, .055f, -.122f), new(0, .055f, -.104f), .03f, .033f, .003f),
                Cone(new(0, .055f, .13f), new(0, .055f, .212f), .0165f, .0165f, .001f), Cone(new(0, .055f, .2f), new(0, .055f, .22f), .03f, .034f, .002f));
            // wound by hand, and not in one evening
            var coil = gun.Piece("Coil", copper, grain: .7f);
            // The spacing of .0068 is twice the wire's .0034, so neighbouring turns just touch.
            // Nine of them fill the space between the body's nose at z .135 and the flange at .2;
            // a tenth would run into the flange.
            for (int i = 0; i < 9; i++)
                coil.Add(copper.Clay with { Blend = .0006f }, Ring(new(0, .055f, .139f + i * .0068f), .0212f, .0034f).Turned(pitch: 90));
            gun.Piece("Lamp", Finish.Glowing(new(1.6f, .62f, .12f)), grain: .4f)
                .Add(steel, Block(new(0, .0925f, -.01f), new(.011f, .004f, .1f), .0015f), Ball(core, .0155f));

            // Has its own origin at the ring's centre, on the axis, so that a turn about Z keeps
            // it centred.
            var rotor = gun.Piece("Rotor", steel, new(0, .055f, .228f), .6f);
            rotor.Add(steel, Ring(new(0, .055f, .228f), .027f, .004f).Turned(pitch: 90));
            Handle.Around(6, (_, outwards, _) => rotor.Add(steel.Clay with { Blend = .001f },
                Limb(new Vector3(0, .055f, .228f) + outwards * .012f, new Vector3(0, .055f, .236f) + outwards * .027f, .0026f, .0022f)));

            Handle.Around(3, (i, outwards, _) =>
            {
                var root = Root(i);
                // The name has to match the track in Open, and the origin is the hinge: without it
                // the claw would swing about some other point.
                var claw = gun.Piece($"Claw {i}", dark, root, .6f);
                // A point at a distance from the axis, in this claw's direction. Root is the same
                // as At(.036f, .212f).
                Vector3 At(float off, float z) => new Vector3(0, .055f, z) + outwards * off;
                claw.Add(dark.Clay with { Blend = .003f }, Ball(root, .0085f));
                claw.Add(dark.Clay with { Blend = .003f }, Strand([root, At(.052f, .25f), At(.05f, .295f), At(.03f, .335f), At(.012f, .352f)], .0085f, .0028f));
                // The claw passes from .052 out at z .25 to .05 at z .295, so .051 keeps the ring
                // centred on it.
                claw.Add(copper, Ring(At(.051f, .272f), .0082f, .0022f).Turned(pitch: 90));
            });
        },
    };

    /// <summary>
    /// Must count its angles as Handle.Around does, from straight up in steps of a third of a turn,
    /// or hinge and claw part ways. Claw 0 gets (0, .091, .212), claw 1 about (.031, .037, .212).
    /// </summary>
    static Vector3 Root(int claw)
    {
        var (sin, cos) = MathF.SinCos(claw * MathF.Tau / 3);
        return new Vector3(0, .055f, .212f) + new Vector3(sin, cos, 0) * .036f;
    }

    /// <summary>
    /// Turns about the line that runs sideways through the hinge, the same one that Around gives as
    /// its second way. The minus sends the tip outwards: for claw 0 the axis is X, and the tip goes
    /// from .012 to about .071 off the barrel's axis. This runs while Thing is being set up, so it
    /// must not read a static field that is declared below Thing.
    /// </summary>
    static Vector3 Opened(int claw)
    {
        const float wide = 24;
        var (sin, cos) = MathF.SinCos(claw * MathF.Tau / 3);
        return Quaternion.About(new(cos, -sin, 0), -wide).Angles;
    }
}
