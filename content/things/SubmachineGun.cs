/*
 * Builds two shared Things, a stick magazine and the submachine gun that takes it. Both get their
 * magazine from Stick, so the loose one and the one in the gun have the same form. The gun's Shape
 * models it with z forward along the barrel, y up and x across. Movements refer to the piece Bolt
 * by name and take the magazine's place from the same vector as the model, so a change to either
 * must be made with the other in mind.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class SubmachineGun
{
    /// <summary>Where a magazine hangs.</summary>
    static readonly Vector3 well = new(0, .012f, .166f);

    static readonly Grip leftHand = new(new(-.012f, -.03f, .165f), new(.25f, .1f, 1), new(-1, -.1f, .2f));

    /// <summary>
    /// Magazine must come before Thing, which reads it while being built; static fields are set in
    /// textual order. The bolt is modelled forward, but Fire starts and ends with it .075 back and
    /// sends it forward at .025, so repeated shots join without a jump. Loading.Magazine is given
    /// the same .075.
    /// </summary>
    public static readonly Thing
        Magazine = new("Stick Magazine")
        {
            Description = "Thirty-two small worries.", Weight = .5f, Scale = .14f, Solid = [new(new(-.012f, -.2f, -.018f), new(.012f, .002f, .018f))],
            Sounds = new() { Hit = Blows.Metal("stick", 1500, .12f, .35f) }, Portrait = new(10, -58, -35),
            Shape = magazine => Stick(magazine.Piece("Body", Finish.Blued)),
        },
        Thing = new("Submachine Gun")
        {
            Description = "Stamped in a shed, rattles like cutlery, empties itself before you have finished thinking.",
            Weight = 2.7f, Scale = .22f,
            RightHand = new(new(.012f, -.028f, -.018f), new(0, -.15f, 1), new(1, 0, -.1f)),
            LeftHand = leftHand, Muzzle = new(0, .052f, .335f), Ejects = new(.022f, .056f, .105f),
            Solid = [new(new(-.021f, .02f, -.1f), new(.021f, .08f, .335f)), new(new(-.016f, -.2f, .145f), new(.016f, .02f, .19f)),
                new(new(-.016f, -.085f, -.05f), new(.016f, .02f, .02f))],
            Mounts = new() { ["Muzzle"] = new(0, .052f, .312f) },
            Shell = Cartridges.Pistol, Magazine = Magazine, Portrait = new(10, -70, 14),
            Sounds = Gunfire.Of("submachine gun", boom: 150, crack: 2700, tail: .5f, metal: 1350, seed: 13, Drill.Slapped, loud: -20),
            Movements =
            [
                new("Fire", .075f) { Tracks = [new("Bolt") { Position = [(0, new(0, 0, -.075f)), (.025f, default), (.075f, new(0, 0, -.075f))] }] },
                .. Loading.Magazine(Drill.Slapped, leftHand, well, new(-.014f, -.09f, .165f), new(0, -.2f, .02f), "Bolt", new(0, 0, -.075f),
                    new(-.05f, .06f, .1f), new(0, -.2f, .166f)),
            ],
            Shape = gun =>
            {
                Finish steel = Finish.Blued, worn = Finish.Metal(new(.21f, .21f, .215f), .5f, new(.62f, .6f, .57f, .8f));
                // A tube with a barrel in a sleeve full of holes.
                var tube = gun.Piece("Tube", worn, grain: .7f);
                tube.Add(worn, Cone(new(0, .052f, -.092f), new(0, .052f, .175f), .0195f, .0195f, .0018f), Cone(new(0, .052f, -.102f), new(0, .052f, -.08f),
                    .0212f, .0212f, .0025f), Cone(new(0, .052f, .17f), new(0, .052f, .3f), .0172f, .0172f, .0012f));
                // Hollows the tube to a wall of .0027 and the sleeve to .0024. The solid left
                // between z .168 and .178 is where the barrel passes through, and the second cut
                // runs beyond the sleeve's end at .3 to open its front.
                tube.Carve(worn, Cone(new(0, .052f, -.06f), new(0, .052f, .168f), .0168f, .0168f, .0005f),
                    Cone(new(0, .052f, .178f), new(0, .052f, .32f), .0148f, .0148f, .0005f));
                // These must reach the hollow to become openings: a port on the right, and on the
                // left a slot from z -.03 to .115. The bolt's handle moves in it from .107 back to
                // .032.
                tube.Carve(worn, Block(new(.018f, .0565f, .105f), new(.02f, .0185f, .056f), .003f),
                    Limb(new(-.0195f, .0585f, -.03f), new(-.0195f, .0585f, .115f), .0042f, .0042f));
                for (int ring = 0; ring < 5; ring++)
                    for (int i = 0; i < 7; i++)
                    {
                        // Seven holes a ring are about 51.4 degrees apart, and odd rings are
                        // turned by half of that, so the holes are staggered. Each cut starts .009
                        // from the axis and goes outward through the sleeve's wall at .0172,
                        // leaving the opposite wall whole.
                        float turn = (i + ring % 2 * .5f) * MathF.Tau / 7;
                        Vector3 around = new(MathF.Sin(turn), MathF.Cos(turn), 0), at = new(0, .052f, .195f + ring * .0205f);
                        tube.Carve(worn, Cone(at + around * .009f, at + around * .025f, .0052f, .0052f, .0004f));
                    }
                for (int i = 0; i < 8; i++) tube.Carve(worn, Block(new(0, .052f, -.1f + i * .0024f), new(.05f, .05f, .0008f), .0002f).Turned(roll: 10));
                tube.Add(worn, Block(new(0, .0795f, .288f), new(.0032f, .0175f, .0085f), .0008f),
                    Block(new(0, .0755f, -.055f), new(.0165f, .0135f, .0085f), .0015f));
                // Cuts the rear sight after it is added. The notch is .0032 wide, the same as the
                // front blade, and longer than the block, so it goes right through.
                tube.Carve(worn, Block(new(0, .0815f, -.055f), new(.0032f, .0062f, .02f), .0003f));

                var barrel = gun.Piece("Barrel", steel, grain: .6f);
                barrel.Add(steel, Cone(new(0, .052f, .165f), new(0, .052f, .335f), .0078f, .0076f, .0008f));
                barrel.Carve(new(new(.02f, .02f, .02f)) { Blend = .0004f }, Cone(new(0, .052f, .27f), new(0, .052f, .36f), .0046f, .005f, .0002f));
                var bolt = gun.Piece("Bolt", Finish.Steel, grain: .6f);
                // The radius of .0162 leaves .0006 inside the tube's hollow. Drawn back by .075,
                // the bolt's rear reaches z -.03, still ahead of the hollow's end at -.06.
                bolt.Add(Finish.Steel, Cone(new(0, .052f, .045f), new(0, .052f, .162f), .0162f, .0162f, .0015f),
                    Limb(new(-.012f, .0585f, .107f), new(-.038f, .0605f, .107f), .0036f, .0036f), Ball(new(-.041f, .0608f, .107f), .0062f));

                var frame = gun.Piece("Frame", worn, grain: .7f);
                frame.Add(worn, Block(new(0, .0275f, .02f), new(.0255f, .031f, .205f), .003f), Block(new(0, .019f, .166f), new(.031f, .056f, .052f), .003f));
                // Opens the housing from below for the magazine, with .0008 to spare on each side
                // and .0015 in front and behind. The cut stops at y .042, under the housing's top
                // at .047.
                frame.Carve(worn, Block(new(0, .002f, .166f), new(.0238f, .08f, .0395f), .001f));
                frame.Add(worn.Clay with { Blend = .0015f },
                    Strand([new(0, .013f, .055f), new(0, -.0105f, .052f), new(0, -.0145f, .04f), new(0, -.0145f, .012f), new(0, -.004f, -.002f)],
                        .003f, .0034f));
                // Welds, as they were left.
                frame.BothSides(side =>
                {
                    for (int i = 0; i < 18; i++)
                        side.Add(worn.Clay with { Blend = .0012f }, Ball(new(-.0133f, .0418f, -.075f + i * .0108f), new Vector3(.0028f, .0022f, .0042f)));
                });

                var trigger = gun.Piece("Trigger", steel, new(0, .013f, .026f), .4f);
                trigger.Add(steel.Clay with { Blend = .001f },
                    Strand([new(0, .013f, .026f), new(0, .003f, .0285f), new(0, -.004f, .0275f), new(0, -.0095f, .031f)], .0031f, .0021f));

                var wood = Finish.Walnut with { Grain = Quaternion.Identity };
                var grip = gun.Piece("Grip", wood, grain: .6f);
                grip.Add(wood.Clay with { Blend = .004f }, Block(new(0, -.0305f, -.019f), new(.0285f, .092f, .0405f), .0115f).Turned(pitch: 14));
                // Trims the tilted grip level at y .012, which is the underside of the frame, so
                // it doesn't rise into the frame.
                grip.Carve(wood, Block(new(0, .0335f, 0), new(.1f, .043f, .2f), .001f));
                grip.BothSides(side => side.Add(Finish.Steel, Ball(new(-.0143f, -.038f, -.021f), new Vector3(.0013f, .0045f, .0045f))));

                // A wire to lean the shoulder on, folded along the side.
                var wire = gun.Piece("Wire", steel, grain: .7f);
                wire.BothSides(side => side.Add(steel.Clay with { Blend = .002f },
                    Strand([new(-.0245f, .044f, -.085f), new(-.0255f, .042f, .03f), new(-.0255f, .034f, .13f), new(-.0235f, .018f, .142f)], .0031f, .0031f)));
                // Begins and ends at the points where the two side wires stop, which makes one
                // continuous loop. It crosses the middle, so it is added once and not through
                // BothSides.
                wire.Add(steel.Clay with { Blend = .002f }, Strand([new(-.0235f, .018f, .142f), new(-.02f, .006f, .2f), new(0, .002f, .204f),
                    new(.02f, .006f, .2f), new(.0235f, .018f, .142f)], .0031f, .0031f));

                // Stick draws around its own origin, and From places that at the well.
                Stick(gun.Piece("Magazine", steel, well, .7f).From(well));
            },
        };

    /// <summary>
    /// Draws a magazine hanging down from y .002 around the origin of the place it is given, so the
    /// caller decides where it goes.
    /// </summary>
    static void Stick(Place magazine)
    {
        Finish steel = Finish.Blued;
        magazine.Add(steel, Block(new(0, -.094f, 0), new(.0222f, .192f, .0365f), .0025f), Block(new(0, -.1915f, 0), new(.026f, .0055f, .041f), .0018f));
        magazine.BothSides(side =>
        {
            // The groove reaches in to x .0104 from a wall at .0111, so it is .0007 deep.
            side.Carve(steel, Block(new(-.0115f, -.1f, 0), new(.0022f, .155f, .0085f), .0008f));
            for (int i = 0; i < 6; i++)
                side.Carve(new(new(.03f, .03f, .03f)) { Blend = .0004f }, Ball(new(-.0115f, -.045f - i * .026f, -.0105f), new Vector3(.003f, .0022f, .0022f)));
        });
        // Centred on the top face, so its upper half clears the opening and its lower half sinks
        // the mouth .007 into the body.
        magazine.Carve(steel, Block(new(0, .002f, 0), new(.0165f, .014f, .03f), .0015f));
    }
}
