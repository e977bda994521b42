/*
 * Builds one shared Thing for a pump shotgun: handling figures, sounds, movements, and a Shape
 * function that models the gun piece by piece, with z forward along the barrel, y up and x across.
 * Fire's tracks refer to the pieces Pump and Bolt by name, so those strings must match the names
 * Shape gives them. The pump stroke and the resting place of a shell also go to Loading.Shells,
 * which keeps the reload in step with the model.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Shotgun
{
    /// <summary>A stroke of the pump, and where a shell lies in the tube below the barrel.</summary>
    static readonly Vector3 back = new(0, 0, -.085f), resting = new(0, .0335f, .34f);

    static readonly Grip leftHand = new(new(0, .012f, .345f), new(.75f, .1f, .7f), new(-.35f, -1, 0));

    /// <summary>
    /// Static fields are set in textual order, so the vectors and the grip must stay above this
    /// one, or it would read their defaults. A full load is six, given to both Reload and
    /// Loading.Shells. The two ranges cover one to five shells, so the sound for a count sits at
    /// index count - 1.
    /// </summary>
    public static readonly Thing Thing = new("Pump Shotgun")
    {
        Description = "The sound alone has settled arguments. Loaded shell by shell, by hands that shake.",
        Weight = 3.4f, Scale = .3f,
        RightHand = new(new(.012f, -.012f, -.055f), new(0, -.28f, 1), new(1, .1f, 0)),
        LeftHand = leftHand, Muzzle = new(0, .06f, .69f), Ejects = new(.02f, .056f, .085f),
        Solid = [new(new(-.022f, 0, -.03f), new(.022f, .075f, .69f)), new(new(-.02f, -.1f, -.37f), new(.02f, .03f, -.03f))], Shell = Cartridges.Shotgun,
        Portrait = new(10, -74, 36),
        Sounds = Gunfire.Of("shotgun", boom: 62, crack: 2100, tail: 1.3f, metal: 1150, seed: 7, loud: -10.7f) with
        {
            Reload = Gunfire.Shells(6, pumps: true), Adding = [.. Enumerable.Range(1, 5).Select(count => Gunfire.Shells(count, pumps: false))],
            Filling = [.. Enumerable.Range(1, 5).Select(count => Gunfire.Shells(count, pumps: true))]
        },
        Movements =
        [
            new("Fire", .62f)
            {
                // Both parts wait until .16, are fully back from .34 to .42 and home at .6, inside
                // the movement's .62. The bolt travels .8 of the stroke, .068, which takes its
                // rear end from z .043 to -.025. The receiver ends at -.0325, and the full .085
                // would push the bolt out behind it.
                Tracks = [new("Pump") { Position = [(0, default), (.16f, default), (.34f, back), (.42f, back), (.6f, default)] },
                    new("Bolt") { Position = [(0, default), (.16f, default), (.34f, back * .8f), (.42f, back * .8f), (.6f, default)] }]
            },
            .. Loading.Shells(6, leftHand, resting, new(0, .026f, .1f), back),
        ],
        Shape = gun =>
        {
            Finish steel = Finish.Blued, wood = Finish.Walnut;
            var receiver = gun.Piece("Receiver", steel, grain: .6f);
            receiver.Add(steel, Block(new(0, .046f, .07f), new(.034f, .058f, .205f), .0085f));
            receiver.Carve(steel.Clay with { Blend = .003f }, Block(new(0, .084f, -.046f), new(.06f, .03f, .06f), .004f).Turned(pitch: -28));
            // The first block reaches x .022, past the receiver's side at .017, and so opens a
            // port on the right. The second breaks through the underside at y .017; the point (0,
            // .026, .1) given to Loading.Shells lies in that slot.
            receiver.Carve(steel, Block(new(.016f, .057f, .083f), new(.012f, .019f, .071f), .0045f),
                Block(new(0, .016f, .075f), new(.0195f, .02f, .078f), .004f));
            receiver.Add(steel.Clay with { Blend = .002f }, Strand([new(0, .02f, .031f), new(0, -.006f, .026f), new(0, -.013f, .01f), new(0, -.0125f, -.008f),
                new(0, -.001f, -.0255f), new(0, .02f, -.029f)], .0037f, .0037f));
            receiver.BothSides(side =>
            {
                foreach (float z in (float[])[-.012f, .022f]) side.Add(steel, Cone(new(-.0165f, .03f, z), new(-.0178f, .03f, z), .0034f, .0032f, .0004f));
                // A line of leaves, worn by many hands.
                for (int i = 0; i < 11; i++)
                    side.Carve(steel.Clay with { Color = new(.34f, .34f, .34f), Blend = .0007f },
                        Limb(new(-.0172f, .036f + i % 2 * .008f, .045f + i * .011f), new(-.0172f, .0425f - i % 2 * .004f, .052f + i * .011f), .0009f, .0004f));
            });

            var barrel = gun.Piece("Barrel", steel, grain: .6f);
            barrel.Add(steel, Cone(new(0, .06f, .16f), new(0, .06f, .69f), .0118f, .0106f, .0009f), Cone(new(0, .0335f, .16f), new(0, .0335f, .6f), .0122f,
                .0122f, .0012f), Cone(new(0, .0335f, .597f), new(0, .0335f, .618f), .0136f, .0136f, .002f));
            barrel.Carve(new(new(.03f, .03f, .03f)) { Blend = .0004f }, Cone(new(0, .06f, .6f), new(0, .06f, .72f), .0088f, .009f, .0003f));
            barrel.Add(steel.Clay with { Blend = .0015f }, Block(new(0, .0465f, .575f), new(.0085f, .028f, .014f), .002f),
                Cone(new(0, .06f, .568f), new(0, .06f, .582f), .0133f, .0133f, .0012f));
            for (int i = 0; i < 9; i++) barrel.Carve(steel, Block(new(0, .0335f, .6f + i * .002f), new(.05f, .05f, .0006f), .0002f));
            gun.Piece("Bead", Finish.Brass, grain: .3f)
                .Add(Finish.Brass, Ball(new(0, .0732f, .677f), .0024f), Cone(new(0, .069f, .677f), new(0, .0725f, .677f), .0017f, .0012f, .0003f));

            // Closed, the bolt covers nearly all of the port. Fire draws its front end from z .117
            // to .049, which uncovers it.
            gun.Piece("Bolt", Finish.Steel, grain: .6f).Add(Finish.Steel, Block(new(.0045f, .056f, .08f), new(.0215f, .0225f, .074f), .004f));
            gun.Piece("Lifter", Finish.Steel, new(0, .022f, .035f), .6f).Add(Finish.Steel, Block(new(0, .0215f, .073f), new(.0175f, .0035f, .073f), .001f));
            var trigger = gun.Piece("Trigger", steel, new(0, .019f, .002f), .5f);
            trigger.Add(steel.Clay with { Blend = .001f },
                Strand([new(0, .018f, .002f), new(0, .006f, .0045f), new(0, -.002f, .003f), new(0, -.008f, .007f)], .0034f, .0024f));

            var pump = gun.Piece("Pump", wood);
            pump.Add(wood, Cone(new(0, .034f, .285f), new(0, .034f, .435f), .0215f, .0225f, .006f).Wide(1.02f, 1.06f));
            // Both cuts are longer than the wood, so the channels are open at each end. The tube's
            // radius is .0122 and its channel's .0125, which leaves .0003 for the pump to slide.
            pump.Carve(wood, Cone(new(0, .0335f, .2f), new(0, .0335f, .5f), .0125f, .0125f, .0005f),
                Cone(new(0, .062f, .2f), new(0, .062f, .5f), .0148f, .0148f, .002f));
            for (int i = 0; i < 14; i++) pump.Carve(wood.Clay with { Blend = .0015f }, Ring(new(0, .034f, .3f + i * .0092f), .0245f, .0021f).Turned(pitch: 90));
            // The bars overlap the pump's rear end by .01 and reach into the receiver. After a
            // full stroke their rear ends lie at z .02, still inside it.
            gun.Piece("Pump/Bars", steel, grain: .6f).BothSides(side => side.Add(steel, Block(new(-.0135f, .0375f, .2f), new(.0025f, .008f, .19f), .0008f)));

            var red = Finish.Plastic(new(.55f, .06f, .05f), .3f);
            // Centred on the same point that Loading.Shells is given, and thin enough at .0099 to
            // lie within the tube.
            gun.Piece("Shell", red, grain: .3f).Add(red, Cone(resting - new Vector3(0, 0, .03f), resting + new Vector3(0, 0, .03f), .0099f, .0099f, .0008f));

            var stock = gun.Piece("Stock", wood);
            stock.Add(wood.Clay with { Blend = .018f }, Limb(new(0, .038f, -.03f), new(0, .008f, -.085f), .0195f, .0175f).Wide(.95f, 1.15f),
                Limb(new(0, .005f, -.09f), new(0, -.022f, -.335f), .0205f, .0235f).Wide(.86f, 1.2f),
                Limb(new(0, -.012f, -.12f), new(0, -.066f, -.335f), .014f, .022f).Wide(.86f, 1.2f));
            // The first block slopes the butt. The second takes away wood ahead of z -.03, where
            // the round end of the first limb would swell into the receiver.
            stock.Carve(wood, Block(new(0, -.04f, -.385f), new(.2f, .3f, .09f), .001f).Turned(pitch: -5), Block(new(0, .05f, .02f), new(.2f, .2f, .1f), .001f));
            stock.BothSides(side =>
            {
                for (int i = 0; i < 11; i++)
                    foreach (int slant in (int[])[-1, 1])
                        side.Carve(wood.Clay with { Blend = .0008f },
                            Block(new(-.0185f, .012f - i * .0022f, -.052f - i * .0052f), new(.006f, .0011f, .034f), .0003f).Turned(pitch: 28 + slant * 34));
            });
            var pad = gun.Piece("Pad", Finish.Rubber);
            pad.Add(Finish.Rubber.Clay with { Blend = .012f }, Limb(new(0, -.022f, -.349f), new(0, -.068f, -.344f), .0255f, .0245f).Wide(.82f, .5f));
            // Two blocks with the stock's own tilt leave a slab about .02 thick. Its front lies
            // near z -.3375 and the stock's cut near -.34, so rubber and wood overlap slightly and
            // show no gap.
            pad.Carve(Finish.Rubber, Block(new(0, -.04f, -.29f), new(.2f, .3f, .095f), .001f).Turned(pitch: -5),
                Block(new(0, -.04f, -.4025f), new(.2f, .3f, .09f), .001f).Turned(pitch: -5));
        },
    };
}
