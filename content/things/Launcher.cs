/*
 * Defines a rocket and the launcher that takes it as its Magazine. The launcher's Shape builds
 * named pieces, and the tracks of its Fire and Reload movements refer to "Rocket" and "Trigger" by
 * those names, so a renamed piece needs its tracks renamed too. Fire shrinks the loaded rocket out
 * of sight; Reload brings it back at the belt and carries it into the tube, with the left hand
 * following through Loading.Hand. The points and grips for that way are static fields shared by
 * both kinds of track.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Launcher
{
    static readonly Finish olive = Finish.Painted(new(.24f, .255f, .155f), .25f);

    /// <summary>The way of a rocket: from the belt to before the tube, and in.</summary>
    static readonly Vector3 pocket = new(-.2f, -.3f, .1f), before = new(0, .07f, .7f), inside = new(0, .07f, .455f);

    /// <summary>
    /// leftHand is a fixed place, at z .21 like the front grip. under is measured from the rocket
    /// instead, so Moved with any point of the rocket's way puts the hand just below it: at pocket,
    /// y is -.045 - .3 = -.345.
    /// </summary>
    static readonly Grip leftHand = new(new(-.012f, -.035f, .21f), new(.25f, .05f, 1), new(-1, -.1f, .2f)),
        under = new(new(-.01f, -.045f, -.06f), new(.5f, .2f, 1), new(-.4f, -1, 0));

    /// <summary>
    /// Rocket has to come before Thing, which reads it for Magazine as soon as it is initialized.
    /// The finish, points and grips above are needed by then as well, so they stay above both.
    /// </summary>
    public static readonly Thing
        Rocket = new("Rocket")
        {
            Description = "This end towards enemy. The other one is worse.", Weight = 2.2f, Scale = .24f,
            Solid = [new(new(-.042f, -.042f, -.26f), new(.042f, .042f, .23f))], Portrait = new(10, -62, 30),
            Sounds = new() { Hit = Blows.Metal("rocket", 620, .3f, .6f) },
            Shape = rocket =>
            {
                var head = rocket.Piece("Head", olive);
                // Each cone starts .002 before the last one ends, .068 against .07 and .098
                // against .1, so no gap opens between them.
                head.Add(olive.Clay with { Blend = .004f }, Cone(new(0, 0, .015f), new(0, 0, .07f), .0245f, .0415f, .004f),
                    Cone(new(0, 0, .068f), new(0, 0, .1f), .0415f, .0405f, .003f), Cone(new(0, 0, .098f), new(0, 0, .205f), .0405f, .0085f, .003f));
                head.Paint(new(new(.72f, .55f, .1f)) { Blend = .0015f }, Tube(new(0, 0, .078f), new(0, 0, .087f), .05f, .05f, .02f));
                rocket.Piece("Fuse", Finish.Brass, grain: .5f).Add(Finish.Brass, Cone(new(0, 0, .2f), new(0, 0, .222f), .0085f, .0062f, .0015f),
                    Cone(new(0, 0, .22f), new(0, 0, .229f), .0032f, .003f, .0008f));
                var tail = rocket.Piece("Tail", Finish.Steel);
                tail.Add(Finish.Steel, Cone(new(0, 0, -.25f), new(0, 0, .02f), .0172f, .0172f, .0015f),
                    Cone(new(0, 0, -.262f), new(0, 0, -.235f), .0212f, .0168f, .001f));
                tail.Carve(new(new(.03f, .03f, .03f)) { Blend = .0005f }, Cone(new(0, 0, -.3f), new(0, 0, -.24f), .0175f, .009f, .0003f));
                for (int i = 0; i < 4; i++)
                {
                    // Four fins at 45, 135, 225 and 315 degrees. The place is worked out in
                    // radians, .785 being about 45 degrees, while roll takes degrees; the two must
                    // agree or the fins no longer point straight out. Their inner edge, .028 -
                    // .015 = .013, is buried in the tail of radius .0172.
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4 + .785f);
                    tail.Add(Finish.Steel, Block(new(sin * .028f, cos * .028f, -.205f), new(.0016f, .03f, .06f), .0006f).Turned(roll: -(i * 90 + 45)));
                }
            },
        },
        Thing = new("Rocket Launcher")
        {
            Description = "Found behind the bleachers. Nobody at the school could explain it.",
            Weight = 6.8f, Scale = .42f,
            RightHand = new(new(.012f, -.04f, -.01f), new(0, -.15f, 1), new(1, 0, -.1f)),
            LeftHand = leftHand, Muzzle = new(0, .07f, .5f),
            Solid = [new(new(-.055f, .02f, -.56f), new(.055f, .125f, .49f)), new(new(-.018f, -.095f, -.04f), new(.018f, .02f, .24f))], Magazine = Rocket,
            Portrait = new(10, -72, 32),
            Sounds = Gunfire.Of("launcher", boom: 48, crack: 1500, tail: 2, metal: 800, seed: 17, loud: -8) with { Reload = Gunfire.RocketGoesIn },
            Movements =
            [
                new("Fire", .3f)
                {
                    // Both keys hold the rocket at a thousandth of its size, so it is gone from
                    // the first moment and still gone at the end, where Reload takes over with the
                    // same scale.
                    Tracks = [new("Rocket") { Scale = [(0, new(.001f)), (.3f, new(.001f))] }, new("Trigger") { Angles = [(0, new(20, 0, 0)), (.3f, default)] }]
                },
                new("Reload", 2.6f)
                {
                    Tracks =
                    [
                        new("Rocket")
                        {
                            // The rocket grows to full size between .5 and .52 while it waits at
                            // pocket, where the hand has arrived at .5. Both then reach before at
                            // 1.15 and rest until 1.3. The hand goes along only to .06 in front of
                            // inside, at 1.85, and is back at before by 2, when the rocket is
                            // home.
                            Scale = [(0, new(.001f)), (.5f, new(.001f)), (.52f, Vector3.One)],
                            Position = [(0, pocket), (.52f, pocket), (1.15f, before), (1.3f, before), (2, inside), (2.6f, inside)]
                        },
                        Loading.Hand((0, leftHand), (.5f, under.Moved(pocket)), (1.15f, under.Moved(before)), (1.3f, under.Moved(before)),
                            (1.85f, under.Moved(inside + new Vector3(0, 0, .06f))), (2, under.Moved(before)), (2.5f, leftHand), (2.6f, leftHand)),
                    ]
                },
            ],
            Shape = launcher =>
            {
                var tube = launcher.Piece("Tube", olive, grain: .8f);
                tube.Add(olive, Cone(new(0, .07f, -.46f), new(0, .07f, .46f), .0435f, .0435f, .002f), Cone(new(0, .07f, -.56f), new(0, .07f, -.45f), .0585f,
                    .0432f, .002f), Cone(new(0, .07f, .445f), new(0, .07f, .485f), .0472f, .0472f, .003f));
                tube.Add(olive, Cone(new(0, .07f, -.567f), new(0, .07f, -.55f), .061f, .061f, .0025f));
                // The tube is laid solid and hollowed here, leaving a wall of .0435 - .0385 =
                // .005. Both cuts start at z -.6, behind the tube's end at -.567, so the rear is
                // open; the second widens the bore towards it.
                tube.Carve(new(new(.04f, .04f, .035f)) { Blend = .0008f }, Cone(new(0, .07f, -.6f), new(0, .07f, .6f), .0385f, .0385f, .0005f),
                    Cone(new(0, .07f, -.6f), new(0, .07f, -.45f), .0595f, .038f, .0005f));
                foreach (float z in (float[])[-.33f, -.12f, .12f, .3f]) tube.Add(olive, Cone(new(0, .07f, z), new(0, .07f, z + .016f), .0462f, .0462f, .0018f));
                // Stencilled lines that nobody has read, and soot behind.
                Clay ink = new(new(.78f, .74f, .6f, .8f)) { Blend = .0012f };
                // The remainder leaves out single marks, so that the rows look like words: the
                // first lacks marks 0 and 9, the second 7 (49 + 5 = 54), the third 5 (35 + 10 =
                // 45).
                for (int row = 0; row < 3; row++)
                    for (int i = 0; i < 11; i++)
                        if ((i * 7 + row * 5) % 9 != 0)
                            tube.Paint(ink, Block(new(-.043f, .085f - row * .0125f, -.05f + i * .0125f), new(.02f, .0062f, .0082f)));
                tube.Paint(new(new(.06f, .055f, .05f, .8f)) { Blend = .07f }, Ball(new(0, .07f, -.6f), .1f));

                // The shoulder's wooden guard against the heat.
                var wood = Finish.Ash;
                var guard = launcher.Piece("Guard", wood, grain: .8f);
                guard.Add(wood, Cone(new(0, .07f, -.3f), new(0, .07f, -.125f), .0535f, .0535f, .006f));
                // The hollow is .0003 wider than the tube's .0435, which keeps the two surfaces
                // apart. The thin block then splits the wood into an upper and a lower half at y
                // .07.
                guard.Carve(wood, Cone(new(0, .07f, -.5f), new(0, .07f, .1f), .0438f, .0438f, .0005f),
                    Block(new(0, .07f, -.2f), new(.2f, .0016f, .4f), .0004f));
                for (int i = 0; i < 2; i++)
                    guard.Carve(wood.Clay with { Blend = .002f }, Ring(new(0, .07f, -.28f + i * .135f), .0545f, .003f).Turned(pitch: 90));

                var steel = Finish.Blued;
                var frame = launcher.Piece("Frame", steel, grain: .7f);
                frame.Add(steel, Block(new(0, .0185f, .02f), new(.024f, .026f, .115f), .003f), Block(new(0, .0205f, .21f), new(.0225f, .018f, .052f), .003f));
                frame.Add(steel.Clay with { Blend = .0015f },
                    Strand([new(0, .009f, .058f), new(0, -.0135f, .055f), new(0, -.0185f, .043f), new(0, -.0185f, .016f), new(0, -.007f, .002f)],
                        .0032f, .0036f));
                // Sights stand up on the left.
                frame.Add(steel, Block(new(-.0475f, .085f, .07f), new(.014f, .012f, .036f), .002f),
                    Block(new(-.0525f, .1145f, .08f), new(.0045f, .055f, .0125f), .0012f), Block(new(-.0525f, .1085f, .3f), new(.0035f, .045f, .0085f), .001f),
                    Block(new(-.047f, .0855f, .3f), new(.0125f, .0105f, .0125f), .0015f));
                frame.Carve(steel, Block(new(-.0525f, .1235f, .08f), new(.02f, .0225f, .0045f), .0008f));

                // The pivot is the first point of the strand below, so the 20 degrees in Fire
                // swing the trigger about its upper end.
                var trigger = launcher.Piece("Trigger", steel, new(0, .008f, .03f), .4f);
                trigger.Add(steel.Clay with { Blend = .001f },
                    Strand([new(0, .008f, .03f), new(0, -.002f, .0325f), new(0, -.009f, .0315f), new(0, -.0135f, .035f)], .0034f, .0024f));
                var grips = launcher.Piece("Grips", Finish.Polymer, grain: .6f);
                grips.Add(Finish.Polymer.Clay with { Blend = .004f }, Block(new(0, -.04f, -.014f), new(.0295f, .098f, .0425f), .0115f).Turned(pitch: 13),
                    Cone(new(0, .016f, .21f), new(0, -.088f, .203f), .0155f, .0168f, .004f));
                for (int i = 0; i < 10; i++)
                    grips.Carve(Finish.Polymer.Clay with { Blend = .0012f }, Ring(new(0, -.008f - i * .0078f, .2085f - i * .0005f), .0183f, .0018f));
                grips.BothSides(side =>
                {
                    // Each groove lies .0062 lower and .0014 further back than the last, a slope
                    // of about 13 degrees, which follows the pitch of the grip.
                    for (int i = 0; i < 10; i++) side.Carve(Finish.Polymer.Clay with { Blend = .0006f },
                        Block(new(-.0152f, -.014f - i * .0062f, -.0085f - i * .0014f), new(.0024f, .0018f, .029f), .0005f).Turned(pitch: 13));
                });

                // The rocket looks out at the front.
                Vector3 seat = new(0, .07f, .455f);
                // seat repeats the numbers of inside, where Reload leaves this piece; change one
                // without the other and the rocket ends beside its place. Only the front part is
                // built, .0375 thick to fit the bore of .0385, and it is separate from the shape
                // of Rocket above.
                var rocket = launcher.Piece("Rocket", olive, seat, .6f);
                rocket.Add(olive.Clay with { Blend = .002f }, Cone(seat - new Vector3(0, 0, .03f), seat + new Vector3(0, 0, .02f), .0375f, .0375f, .002f),
                    Cone(seat + new Vector3(0, 0, .018f), seat + new Vector3(0, 0, .11f), .0375f, .0085f, .003f));
                rocket.Paint(new(new(.72f, .55f, .1f)) { Blend = .0012f },
                    Tube(seat + new Vector3(0, 0, .026f), seat + new Vector3(0, 0, .033f), .05f, .05f, .03f));
                // The fuse has no track of its own in either movement. Its name puts it under
                // Rocket, and it shares that piece's pivot.
                launcher.Piece("Rocket/Fuse", Finish.Brass, seat, .4f)
                    .Add(Finish.Brass, Cone(seat + new Vector3(0, 0, .105f), seat + new Vector3(0, 0, .128f), .0086f, .006f, .0015f));
            },
        };
}
