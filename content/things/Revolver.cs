/*
 * Describes a revolver, its shot, its reload and its model. The callback builds frame, cylinder,
 * rounds, hammer, trigger and grip as pieces, and the tracks move them by name. Axis, aside,
 * pocket and behind are shared by the model, the tracks and the grips of the left hand, so the
 * hand stays with what it holds. The reload keeps that up by giving the hand the same times as the
 * cylinder and the rounds: shift a key in one track and the matching keys in the others must
 * follow.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Revolver
{
    /// <summary>What the cylinder turns about, how far it swings out, and the way of fresh rounds: from the belt to behind it.</summary>
    static readonly Vector3 axis = new(0, .0365f, .0275f), aside = new(-.036f, -.012f, 0), pocket = new(-.1f, -.28f, -.2f), behind = new(0, 0, -.06f);

    /// <summary>
    /// These read axis and aside, and Thing reads all of them, so the order of the fields matters:
    /// one read before it is set would still be empty. pushes is measured with the cylinder swung
    /// out and comes to (-.042, .0165, -.0225).
    /// </summary>
    static readonly Grip leftHand = new(new(-.02f, -.035f, -.005f), new(.35f, -.1f, 1), new(-1, -.1f, .3f)),
        beside = new(new(-.03f, .03f, .02f), new(.2f, .25f, 1), new(-1, -.1f, 0)),
        pushes = new(axis + aside + new Vector3(-.006f, -.008f, -.05f), new(.55f, .5f, 1), new(-.5f, -.6f, -.5f));

    public static readonly Thing Thing = new("Revolver")
    {
        Description = "Six good reasons. It kicks like a horse that knows you.",
        Weight = 1.25f, Scale = .14f,
        RightHand = new(new(.012f, -.024f, -.022f), new(0, -.2f, 1), new(1, 0, -.1f)),
        LeftHand = leftHand, Muzzle = new(0, .05f, .158f), Ejects = new(-.03f, .036f, .006f),
        Solid = [new(new(-.02f, .012f, -.03f), new(.02f, .068f, .158f)), new(new(-.016f, -.085f, -.055f), new(.016f, .012f, .01f))], Shell = Cartridges.Pistol,
        Sounds = Gunfire.Of("revolver", boom: 85, crack: 2500, tail: 1.1f, metal: 1500, seed: 4, loud: -10.7f) with { Reload = Gunfire.Cylinder }, Movements =
        [
            new("Fire", .3f)
            {
                // The cylinder turns by 60 degrees, one chamber of six, so when the movement is
                // over and it is back at 0 it looks the same. The hammer is back at 34 degrees
                // until .16 and comes to rest at .3; the trigger starts pulled and is free by .2.
                Tracks = [new("Hammer") { Angles = [(0, default), (.01f, new(34, 0, 0)), (.16f, new(34, 0, 0)), (.3f, default)] },
                    new("Cylinder") { Angles = [(0, default), (.05f, default), (.26f, new(0, 0, -60))] },
                    new("Trigger") { Angles = [(0, new(20, 0, 0)), (.2f, default)] }]
            },
            new("Reload", 2.1f)
            {
                Tracks =
                [
                    new("Cylinder")
                    {
                        // A position here replaces the piece's own, which is its pivot, so the
                        // track rests at axis and not at zero. The cylinder swings out between .1
                        // and .24 and back between 1.55 and 1.72. The 180 degrees it turns while
                        // closing are three chambers, so the end looks like the start.
                        Position = [(0, axis), (.1f, axis), (.24f, axis + aside), (1.55f, axis + aside), (1.72f, axis), (2.1f, axis)],
                        Angles = [(0, default), (1.55f, default), (1.8f, new(0, 0, 180)), (2.1f, new(0, 0, 180))]
                    },
                    // the empty ones fall to the ground by themselves
                    new("Cylinder/Rounds")
                    {
                        Scale = [(0, Vector3.One), (.3f, Vector3.One), (.31f, new(.001f)), (.65f, new(.001f)), (.66f, Vector3.One)],
                        Position = [(0, default), (.31f, default), (.65f, pocket), (1.1f, behind), (1.28f, default), (2.1f, default)]
                    },
                    Loading.Hand((0, leftHand), (.1f, beside), (.24f, beside.Moved(aside)), (.36f, beside.Moved(aside)), (.65f, pushes.Moved(pocket)),
                        (1.1f, pushes.Moved(behind)), (1.28f, pushes), (1.38f, pushes), (1.55f, beside.Moved(aside)), (1.72f, beside), (2.1f, leftHand)),
                ]
            },
        ],
        Shape = revolver =>
        {
            var steel = Finish.Metal(new(.5f, .5f, .5f), .72f, new(.78f, .77f, .75f, .45f));
            var frame = revolver.Piece("Frame", steel);
            frame.Add(steel, Block(new(0, .038f, .0215f), new(.0185f, .061f, .088f), .0065f));
            // The window is wider than the frame, so it goes right through and the cylinder can
            // swing out sideways. It is .0412 high for a cylinder .0396 across, and .0445 long for
            // a hub of .0444: a larger cylinder needs a larger window.
            frame.Carve(steel, Block(new(0, .0364f, .0275f), new(.06f, .0412f, .0445f), .0015f));
            frame.Add(steel.Clay with { Blend = .004f }, Block(new(0, .012f, -.0245f), new(.0165f, .044f, .026f), .006f).Turned(pitch: 20),
                Block(new(0, .0108f, .012f), new(.0165f, .0095f, .066f), .003f));
            // The barrel, with a weight below and a rib above.
            frame.Add(steel.Clay with { Blend = .0015f }, Cone(new(0, .05f, .05f), new(0, .05f, .157f), .0092f, .0088f, .0012f),
                Block(new(0, .0375f, .1035f), new(.0125f, .019f, .1f), .0045f), Block(new(0, .061f, .1045f), new(.0085f, .0065f, .1045f), .0012f));
            // Goes on past the end of the barrel at z .157, so that the bore is open.
            frame.Carve(new(new(.02f, .02f, .02f)) { Blend = .0003f }, Cone(new(0, .05f, .1f), new(0, .05f, .17f), .0046f, .0049f, .0002f));
            // Four slots through the rib, .0195 apart and .0125 long, which leaves bridges of .007
            // between them and a strip of rib above.
            for (int i = 0; i < 4; i++) frame.Carve(steel, Block(new(0, .0602f, .071f + i * .0195f), new(.03f, .0035f, .0125f), .0012f));
            frame.Add(steel, Block(new(0, .0665f, .1475f), new(.0034f, .0075f, .014f), .0008f).Turned(pitch: -14),
                Block(new(0, .069f, -.013f), new(.0165f, .0062f, .009f), .0012f));
            // Cut after the rear sight is added, and as wide as the front sight, .0034.
            frame.Carve(steel, Block(new(0, .0718f, -.013f), new(.0034f, .0062f, .02f), .0003f));
            // The guard.
            frame.Add(steel.Clay with { Blend = .002f }, Strand([new(0, .0085f, .042f), new(0, -.0055f, .0375f), new(0, -.0135f, .025f), new(0, -.013f, .008f),
                new(0, -.004f, -.0055f), new(0, .0075f, -.0095f)], .0031f, .0034f));
            frame.BothSides(side =>
            {
                foreach (var at in (Vector3[])[new(-.0094f, .0115f, .037f), new(-.0094f, .0085f, -.0125f), new(-.0094f, .0455f, -.0155f)])
                {
                    side.Add(steel, Cone(at, at - new Vector3(.0009f, 0, 0), .0031f, .0029f, .0003f));
                    // The angle comes from the screw's own place, so each slot points another way
                    // without any chance in it: z .037 gives 111 degrees, -.0125 gives -37.5 and
                    // -.0155 gives -46.5.
                    side.Carve(steel, Block(at - new Vector3(.0014f, 0, 0), new(.0014f, .0008f, .007f), .0002f).Turned(pitch: at.Z * 3000));
                }
            });
            // On the left alone, outside BothSides; that is the side to which the cylinder swings.
            frame.Add(steel, Block(new(-.0115f, .033f, -.0125f), new(.005f, .009f, .0125f), .002f));

            var cylinder = revolver.Piece("Cylinder", steel, axis);
            cylinder.Add(steel, Cone(axis - new Vector3(0, 0, .0208f), axis + new Vector3(0, 0, .0208f), .0198f, .0198f, .0012f),
                Cone(axis - new Vector3(0, 0, .0222f), axis + new Vector3(0, 0, .0222f), .006f, .006f, .0005f));
            for (int i = 0; i < 6; i++)
            {
                // A turn of 0 points straight up. The first chamber is therefore at y .0365 +
                // .0132 = .0497, in line with the barrel at .05, and each 60 degrees bring another
                // one there.
                Vector3 Around(float turn, float radius) => axis + new Vector3(MathF.Sin(turn) * radius, MathF.Cos(turn) * radius, 0);
                // Chambers stand at 0, 60, 120 degrees and so on, and the flutes halfway, at 30,
                // 90 and on, where the wall between two chambers has metal to spare.
                float chamber = i * MathF.Tau / 6, between = chamber + MathF.Tau / 12;
                cylinder.Carve(new(new(.05f, .05f, .05f)) { Blend = .0003f },
                    Cone(Around(chamber, .0132f) + new Vector3(0, 0, .006f), Around(chamber, .0132f) + new Vector3(0, 0, .03f), .0047f, .0047f, .0002f));
                // The limb's centre lies outside the cylinder, at .0235 against .0198, so its
                // radius of .0062 cuts a flute .0025 deep.
                cylinder.Carve(steel,
                    Limb(Around(between, .0235f) + new Vector3(0, 0, -.0035f), Around(between, .0235f) + new Vector3(0, 0, .03f), .0062f, .0062f));
                cylinder.Carve(steel, Block(Around(chamber + .2f, .0199f) - new Vector3(0, 0, .0135f), new(.0022f, .0022f, .0052f), .0004f));
            }
            // One set serves as the empty and the fresh rounds: the reload shrinks it at .3, takes
            // it to the pocket unseen and shows it again from .65. It has the cylinder's pivot, so
            // its place below the cylinder is zero, which is where its track starts and ends.
            var rounds = revolver.Piece("Cylinder/Rounds", Finish.Brass, axis);
            for (int i = 0; i < 6; i++)
            {
                var at = axis + new Vector3(MathF.Sin(i * MathF.Tau / 6) * .0132f, MathF.Cos(i * MathF.Tau / 6) * .0132f, 0);
                // The rims stand .0011 out of the cylinder's back and still clear the window's
                // rear edge.
                rounds.Add(Finish.Brass, Cone(at - new Vector3(0, 0, .0219f), at - new Vector3(0, 0, .0195f), .0054f, .0054f, .0004f));
                rounds.Carve(Finish.Brass, Ring(at - new Vector3(0, 0, .022f), .0023f, .0004f).Turned(pitch: 90));
            }

            // The pivot is at the foot of the hammer, so the Fire track tips the spur.
            var hammer = revolver.Piece("Hammer", steel, new(0, .026f, -.021f));
            hammer.Add(steel.Clay with { Blend = .0012f }, Limb(new(0, .026f, -.0215f), new(0, .051f, -.025f), .0042f, .0038f).Wide(.9f, 1.5f),
                Limb(new(0, .052f, -.026f), new(0, .0535f, -.0395f), .0034f, .0026f).Wide(1.5f));
            for (int i = 0; i < 5; i++) hammer.Carve(steel, Block(new(0, .0563f, -.0315f - i * .0019f), new(.02f, .0012f, .0008f), .0002f));
            // Turns about the first point of its strand, so the top stays in the frame while the
            // tip swings.
            var trigger = revolver.Piece("Trigger", steel, new(0, .0085f, .018f));
            trigger.Add(steel.Clay with { Blend = .001f },
                Strand([new(0, .0085f, .018f), new(0, .001f, .0195f), new(0, -.0055f, .0185f), new(0, -.0095f, .0215f)], .0032f, .002f));

            // Two halves of walnut that the hand has darkened.
            var walnut = Finish.Walnut with { Grain = Quaternion.Identity };
            var grip = revolver.Piece("Grip", walnut);
            grip.Add(walnut.Clay with { Blend = .01f }, Limb(new(0, .018f, -.033f), new(0, -.018f, -.0345f), .0135f, .0155f).Wide(.92f, 1.12f),
                Limb(new(0, -.018f, -.0345f), new(0, -.064f, -.049f), .0155f, .0185f).Wide(.86f, 1.2f));
            // The first cut makes the butt flat. The second takes out the middle, .0166 wide, so
            // that the frame's strap of .0165 fits between the halves.
            grip.Carve(walnut.Clay with { Blend = .002f }, Block(new(0, -.094f, -.055f), new(.1f, .04f, .1f), .002f).Turned(pitch: 12),
                Block(new(0, .035f, -.005f), new(.0166f, .07f, .06f), .001f));
            grip.BothSides(side =>
            {
                // Each row lies .0034 lower and .0009 further back, along the lean of the grip.
                // The slants give 48 and -18 degrees, and the crossing cuts leave small diamonds.
                for (int i = 0; i < 14; i++)
                    foreach (int slant in (int[])[-1, 1])
                        side.Carve(walnut.Clay with { Blend = .0004f },
                            Block(new(-.0152f, -.002f - i * .0034f, -.034f - i * .0009f), new(.0046f, .0006f, .019f), .0002f).Turned(pitch: 15 + slant * 33));
                side.Add(Finish.Steel, Ball(new(-.0153f, -.054f, -.0475f), new Vector3(.0014f, .0042f, .0042f)));
            });
        },
    };
}
