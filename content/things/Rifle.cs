/*
 * Describes a rifle and the things that can be fixed to it as data, with a Shape function for each
 * that builds its model out of solids added to, and carved from, named pieces. Stack, Round and
 * AtTheSide hold geometry that several of them share. Names tie the data together: Fits matches a
 * key in the rifle's Mounts, and the tracks in Movements match piece names. The rifle takes
 * Magazine, leftHand and well as values, so the order of the fields matters. In the models z runs
 * towards the muzzle and y up, and the rifle's barrel lies along y .066.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A rifle, and what can be put on it.</summary>
public static class Rifle
{
    /// <summary>
    /// Static fields are set in the order they are written, and AtTheSide is handed alloy while
    /// Laser is being set. Moved below that, alloy would still hold its default value when it is
    /// passed.
    /// </summary>
    static readonly Finish alloy = Finish.Painted(new(.16f, .165f, .155f), .3f), polymer = Finish.Polymer;

    /// <summary>A magazine is bent like the rounds in it.</summary>
    static void Stack(Place magazine, Finish finish, int rounds, float wide = .0225f)
    {
        // The parameter counts blocks, not cartridges: the magazine that claims thirty passes 6.
        // Blocks .03 high follow one another every .022, so neighbours share .008 and stay joined
        // when they tilt.
        for (int i = 0; i < rounds; i++)
        {
            // The curve is a parabola whose slope grows by .00128 / .022 = .058 a step, which is
            // 3.3 degrees, the pitch used below. Change one of these numbers and the others must
            // follow. Block 5 lies .11 down and .016 ahead, turned by 16.5 degrees.
            float down = i * .022f, ahead = .00064f * i * i;
            magazine.Add(finish.Clay with { Blend = .0015f }, Block(new(0, -.012f - down, ahead), new(wide, .03f, .062f), .003f).Turned(pitch: -i * 3.3f));
            // The top block gets no panel, as it is the one inside the well. A panel is centred on
            // the side face, so half of its .0022 goes in.
            if (i > 0)
                magazine.BothSides(side => side.Carve(finish,
                    Block(new(-wide / 2, -.012f - down, ahead), new(.0022f, .014f, .044f), .001f).Turned(pitch: -i * 3.3f)));
        }
        // The floor plate has the tilt of the last block but lies beyond its centre, so it uses
        // rounds squared to go further ahead: with 6 it is at .023, the block at .016. With 0
        // there would be a plate and no body.
        magazine.Add(finish, Block(new(0, -.012f - (rounds - 1) * .022f - .0165f, .00064f * rounds * rounds), new(wide + .005f, .0065f, .071f), .0022f)
            .Turned(pitch: -(rounds - 1) * 3.3f));
    }

    /// <summary>
    /// A shape is modelled around its own origin, which stands for the mount it goes on. That is
    /// why magazines hang below y 0 and sights rise above it.
    /// </summary>
    public static readonly Thing
        Magazine = new("Rifle Magazine")
        {
            Description = "Thirty. Count them.", Weight = .45f, Scale = .16f, Fits = "Magazine",
            Solid = [new(new(-.013f, -.16f, -.035f), new(.013f, .004f, .07f))],
            Sounds = new() { Hit = Blows.Metal("magazine", 1300, .12f, .35f), Use = Blows.Metal("magazine in", 1900, .06f, .35f) }, Portrait = new(10, -66, 0),
            Shape = magazine =>
            {
                // Six blocks at the default width, as in the rifle's own Magazine piece, so the
                // loose magazine and the loaded one look alike. Change both calls together.
                Stack(magazine.Piece("Body", polymer), polymer, 6);
                Round(magazine.Piece("Round", Finish.Brass));
            },
        },
        LargeMagazine = new("Drum Magazine")
        {
            Description = "Sixty rounds, and a shoulder to match.", Weight = 1.4f, Scale = .2f, Fits = "Magazine",
            Solid = [new(new(-.035f, -.155f, -.06f), new(.035f, .004f, .07f))],
            Sounds = new() { Hit = Blows.Metal("drum", 800, .2f, .45f), Use = Blows.Metal("drum in", 1500, .08f, .4f) }, Portrait = new(10, -60, 0),
            Shape = magazine =>
            {
                var body = magazine.Piece("Body", polymer);
                // Three blocks make the neck. Their floor plate ends up at y -.0725, inside the
                // drum, which reaches from -.153 to -.037, so it doesn't show.
                Stack(body, polymer, 3);
                Vector3 middle = new(0, -.095f, .006f);
                body.Add(polymer, Cone(middle - new Vector3(.032f, 0, 0), middle + new Vector3(.032f, 0, 0), .058f, .058f, .006f));
                body.BothSides(side =>
                {
                    // Spokes: .7 radians is 40.1 degrees, so a groove turns by as much as its
                    // place on the circle moves and keeps pointing at the middle. Nine steps make
                    // 6.3, just about a full turn. The cuts run from .02 to .048 out and go .002
                    // into the face.
                    for (int i = 0; i < 9; i++)
                        side.Carve(polymer, Block(middle + new Vector3(-.0325f, MathF.Sin(i * .7f) * .034f, MathF.Cos(i * .7f) * .034f),
                            new(.005f, .003f, .028f), .001f).Turned(pitch: -i * 40.1f));
                    // A ring lies around the y axis until it is turned, so it takes a roll of 90
                    // to stand it around the drum's x axis.
                    side.Carve(polymer, Ring(middle + new Vector3(-.0325f, 0, 0), .0535f, .0013f).Turned(roll: 90));
                    // The hub starts .002 inside the face at .032 and stands .004 out of it.
                    side.Add(polymer, Cone(middle - new Vector3(.03f, 0, 0), middle - new Vector3(.036f, 0, 0), .013f, .0115f, .001f));
                });
                Round(magazine.Piece("Round", Finish.Brass));
            },
        },
        Sight = new("Red Dot Sight")
        {
            Description = "Put the dot on what is running at you.",
            Weight = .2f, Scale = .09f, Fits = "Sight", Solid = [new(new(-.018f, 0, -.032f), new(.018f, .05f, .032f))],
            Sounds = new() { Use = Blows.Metal("sight on", 2600, .05f, .3f), Hit = Blows.Metal("sight", 1900, .1f, .3f) }, Portrait = new(14, -48, 0),
            Shape = sight =>
            {
                var body = sight.Piece("Body", alloy);
                body.Add(alloy, Block(new(0, .005f, 0), new(.0255f, .0105f, .05f), .0018f), Block(new(0, .029f, .0085f), new(.0335f, .037f, .016f), .006f),
                    Block(new(0, .0135f, -.01f), new(.026f, .0115f, .03f), .003f));
                // The window block is .06 long against the hood's .016, so it goes right through
                // and leaves walls of .0035. It also takes the rear housing down to y .0155, which
                // would otherwise stand in the view. The second block cuts the groove under the
                // base.
                body.Carve(alloy, Block(new(0, .0295f, .0085f), new(.0265f, .028f, .06f), .0045f), Block(new(0, -.0006f, 0), new(.0205f, .005f, .08f), .0008f));
                body.BothSides(side => side.Add(alloy, Cone(new(-.012f, .013f, -.012f), new(-.0165f, .013f, -.012f), .0062f, .0058f, .0007f)));
                // Grip notches for the dial at positive x alone, so they stay outside BothSides.
                // Ten steps of .628 radians close the circle.
                for (int i = 0; i < 10; i++)
                    body.Carve(alloy,
                        Block(new(.0165f, .013f + MathF.Sin(i * .628f) * .0061f, -.012f + MathF.Cos(i * .628f) * .0061f), new(.004f, .0009f, .0009f), .0002f));
                Material coated = new(Shader.LitTransparent)
                {
                    Surface = SurfaceKind.Glass, Color = new(.5f, .3f, .36f, .16f), Shine = .95f, SecondColor = new(1, 1, 1, .01f)
                };
                Finish glass = new(new(Color.White) { Blend = .0003f }, coated, Color.Clear, Color.Clear);
                // The pane is .0003 smaller than the window each way, which keeps it from sharing
                // surfaces with the hood. It is a piece of its own because it has its own
                // material.
                sight.Piece("Glass", glass).Add(glass, Block(new(0, .0295f, .011f), new(.0262f, .0277f, .0012f), .0003f).Turned(pitch: -6));
                var dot = Finish.Glowing(new(3, .12f, .08f));
                // The dot sits in the middle of the window, its front .0002 short of the pane's
                // near face, so the glass doesn't cut through it.
                sight.Piece("Dot", dot, grain: .3f).Add(dot, Ball(new(0, .0295f, .0098f), .00042f));
            },
        },
        Telescope = new("Telescopic Sight")
        {
            Description = "What you see in it can't see you. Probably.",
            Weight = .5f, Scale = .14f, Fits = "Sight", Solid = [new(new(-.022f, 0, -.09f), new(.022f, .062f, .11f))],
            Sounds = new() { Use = Blows.Metal("telescope on", 2100, .07f, .3f), Hit = Blows.Metal("telescope", 1500, .14f, .3f) }, Portrait = new(14, -56, 0),
            Shape = sight =>
            {
                var body = sight.Piece("Body", alloy);
                // The eyepiece and the front bell overlap the main tube by .005 and .01, and both
                // knobs start inside it, so no joint shows a gap.
                body.Add(alloy, Cone(new(0, .038f, -.055f), new(0, .038f, .06f), .0128f, .0128f, .001f),
                    Cone(new(0, .038f, -.088f), new(0, .038f, -.05f), .019f, .0165f, .0015f),
                    Cone(new(0, .038f, .05f), new(0, .038f, .105f), .0135f, .0215f, .0015f),
                    Cone(new(0, .048f, .002f), new(0, .062f, .002f), .0085f, .008f, .001f),
                    Cone(new(.01f, .038f, .002f), new(.025f, .038f, .002f), .0085f, .008f, .001f));
                // The feet go from y 0 to .028, while the tube's underside is at .0252, so they
                // are rooted in it by .0028.
                foreach (float z in (float[])[-.03f, .035f]) body.Add(alloy, Block(new(0, .014f, z), new(.021f, .028f, .014f), .0025f));
                // The body is not hollowed, so the lenses are opaque discs with a dark shine. They
                // stand .0005 out of the ends and are narrower than these, which leaves a rim
                // around them.
                var glass = Finish.Metal(new(.08f, .1f, .16f), .95f, new(.2f, .16f, .3f, .5f));
                sight.Piece("Glass", glass, grain: .5f).Add(glass, Cone(new(0, .038f, -.0885f), new(0, .038f, -.0865f), .0165f, .0165f, .0004f),
                    Cone(new(0, .038f, .1035f), new(0, .038f, .1055f), .0188f, .0188f, .0004f));
            },
        },
        Silencer = new("Silencer")
        {
            Description = "What they don't hear, they don't come to look for.",
            Weight = .5f, Scale = .15f, Fits = "Muzzle", Solid = [new(new(-.019f, -.019f, 0), new(.019f, .019f, .17f))],
            Sounds = new() { Use = Blows.Metal("silencer on", 1700, .08f, .3f), Hit = Blows.Metal("silencer", 1250, .22f, .4f) }, Portrait = new(10, -66, 30),
            Shape = silencer =>
            {
                var steel = Finish.Painted(new(.09f, .09f, .095f), .3f);
                var tube = silencer.Piece("Tube", steel);
                // The neck reaches back past the origin, over the barrel. With the rifle's mount
                // at z .505 and its muzzle at .535, the last .03 of the barrel is inside the
                // silencer.
                tube.Add(steel, Cone(new(0, 0, .004f), new(0, 0, .17f), .0185f, .0185f, .0022f),
                    Cone(new(0, 0, -.012f), new(0, 0, .01f), .0142f, .0142f, .001f));
                // Two blind holes, not one long bore: between z .005 and .1 the tube stays solid.
                // Both cutters run on past the ends so that the openings are cut clean.
                tube.Carve(new(new(.02f, .02f, .02f)) { Blend = .0004f }, Cone(new(0, 0, .1f), new(0, 0, .2f), .0044f, .0052f, .0003f),
                    Cone(new(0, 0, -.05f), new(0, 0, .005f), .0098f, .0098f, .0003f));
                for (int i = 0; i < 12; i++)
                {
                    // The flutes are centred at .0198, outside the tube's .0185. With a radius of
                    // .0022 they bite .0009 deep, and the shorter ones at the front .0006.
                    Vector3 around = new(MathF.Sin(i * MathF.Tau / 12), MathF.Cos(i * MathF.Tau / 12), 0);
                    tube.Carve(steel, Limb(around * .0198f + new Vector3(0, 0, .022f), around * .0198f + new Vector3(0, 0, .045f), .0022f, .0022f),
                        Limb(around * .0198f + new Vector3(0, 0, .144f), around * .0198f + new Vector3(0, 0, .157f), .0019f, .0019f));
                }
            },
        },
        Foregrip = new("Vertical Grip")
        {
            Description = "Something to hold on to.", Weight = .12f, Scale = .12f, Fits = "Rail",
            LeftHand = new(new(-.01f, -.05f, 0), new(.2f, 0, 1), new(-1, 0, .2f)), Solid = [new(new(-.015f, -.1f, -.018f), new(.015f, 0, .018f))],
            Sounds = new() { Use = Blows.Metal("grip on", 2100, .05f, .3f), Hit = Blows.Wood("grip", 420, .3f) }, Portrait = new(10, -55, 0),
            Shape = foregrip =>
            {
                var body = foregrip.Piece("Body", polymer);
                body.Add(polymer.Clay with { Blend = .003f }, Block(new(0, -.006f, 0), new(.029f, .013f, .036f), .003f),
                    Cone(new(0, -.01f, 0), new(0, -.096f, -.004f), .0142f, .0152f, .004f).Wide(.95f, 1.1f));
                body.Carve(polymer, Block(new(0, .0012f, 0), new(.021f, .0055f, .08f), .0008f));
                // The rings take the same Wide factors as the grip, to keep to its oval, and drift
                // back a little with each step because the grip leans.
                for (int i = 0; i < 9; i++)
                    body.Carve(polymer.Clay with { Blend = .0012f }, Ring(new(0, -.024f - i * .0075f, -.0005f - i * .0003f), .0168f, .0017f).Wide(.95f, 1.1f));
            },
        },
        Laser = AtTheSide("Laser Sight", "A red dot, and then what it stands on.", alloy, new(.35f, .03f, .03f)),
        HiddenLaser = AtTheSide("Hidden Laser", "Nobody sees its light but you, however far away it falls.", Finish.Painted(new(.2f, .19f, .13f), .3f),
            new(.05f, .02f, .09f)),
        GrenadeLauncher = new("Grenade Launcher")
        {
            Description = "One at a time, and not indoors.", Weight = 1.5f,
            Scale = .2f, Fits = "Rail", Muzzle = new(0, -.0345f, .178f), LeftHand = new(new(0, -.065f, .05f), new(.75f, .1f, .7f), new(-.35f, -1, 0)),
            Solid = [new(new(-.026f, -.062f, -.115f), new(.026f, 0, .178f)), new(new(-.008f, -.088f, -.125f), new(.008f, -.055f, -.062f))],
            Portrait = new(10, -64, 18), Sounds = new()
            {
                Use = Blows.Metal("launcher on", 1300, .12f, .4f), Hit = Blows.Metal("small launcher", 760, .2f, .45f),
                Reload = Blows.Metal("sleeve", 1150, .16f, .45f), Empty = Blows.Metal("no grenade", 2400, .04f, .3f)
            },
            Movements =
            [
                new("Fire", .2f) { Tracks = [new("Trigger") { Angles = [(0, new(20, 0, 0)), (.2f, default)] }] },
                new("Reload", 1.8f)
                {
                    Tracks = [new("Sleeve") { Position = [(0, default), (.35f, new(0, 0, .085f)), (1.3f, new(0, 0, .085f)), (1.6f, default)] }]
                },
            ],
            Shape = launcher =>
            {
                // The height of the launcher's bore. Muzzle repeats it as a plain number, with the
                // sleeve's front end at .178, so move them together.
                const float y = -.0345f;
                var frame = launcher.Piece("Frame", alloy, grain: .7f);
                frame.Add(alloy, Block(new(0, -.0055f, .012f), new(.0235f, .0125f, .19f), .002f),
                    Block(new(0, -.0335f, -.0905f), new(.0425f, .0475f, .048f), .007f), Cone(new(0, y, -.118f), new(0, y, -.106f), .0188f, .0215f, .002f));
                // Longer than the frame, so the groove for the rail is open at both ends.
                frame.Carve(alloy, Block(new(0, .0015f, .012f), new(.0205f, .0052f, .3f), .0006f));
                frame.BothSides(side =>
                {
                    foreach (float z in (float[])[-.05f, .07f])
                        side.Add(Finish.Blued, Cone(new(-.0115f, -.006f, z), new(-.0148f, -.006f, z), .0048f, .0044f, .0006f));
                    side.Carve(alloy, Block(new(-.0215f, -.0335f, -.0905f), new(.0022f, .026f, .0285f), .001f));
                });
                // Both ends of the trigger guard lie just above the breech block's underside at y
                // -.0573, which joins them to it.
                frame.Add(alloy.Clay with { Blend = .0015f }, Strand([new(0, -.056f, -.0715f), new(0, -.0815f, -.0735f), new(0, -.0865f, -.083f),
                    new(0, -.0865f, -.105f), new(0, -.0555f, -.1135f)], .003f, .0034f));

                // The Reload track finds this piece by its name and slides it .085 forward. At
                // rest its rear end lies .0015 inside the breech block, so the breech looks shut.
                var tube = launcher.Piece("Sleeve", Finish.Blued, grain: .7f);
                tube.Add(Finish.Blued, Cone(new(0, y, -.068f), new(0, y, .176f), .0228f, .0228f, .0012f),
                    Cone(new(0, y, .163f), new(0, y, .178f), .0246f, .0246f, .0016f));
                // The bore starts at z .03 and leaves the rear solid. It is a little wider than
                // the grenade, .0198 against .0192.
                tube.Carve(new(new(.025f, .025f, .025f)) { Blend = .0005f }, Cone(new(0, y, .03f), new(0, y, .2f), .0198f, .0202f, .0004f));
                // The slash in the name places the hold under Sleeve, and the grenade below
                // likewise, so that they travel with it.
                var hold = launcher.Piece("Sleeve/Hold", polymer, grain: .7f);
                hold.Add(polymer, Cone(new(0, y, -.042f), new(0, y, .112f), .0266f, .0266f, .003f));
                // The first cut leaves the hold .0002 into the sleeve, so no gap shows. The second
                // takes its top down to y -.013, below the frame's underside at -.0118, so the
                // hold can slide along without passing through the frame.
                hold.Carve(polymer, Cone(new(0, y, -.1f), new(0, y, .2f), .0226f, .0226f, .0005f), Block(new(0, -.002f, .03f), new(.03f, .022f, .3f), .001f));
                // Turned by 90 in pitch, the rings go around the z axis, like the sleeve.
                for (int i = 0; i < 11; i++)
                    hold.Carve(polymer.Clay with { Blend = .001f }, Ring(new(0, y, -.0275f + i * .0125f), .0272f, .0021f).Turned(pitch: 90));
                launcher.Piece("Sleeve/Grenade", Finish.Brass, grain: .5f).Add(Finish.Brass, Ball(new(0, y, .118f), new Vector3(.0192f, .0192f, .026f)));

                // The point given to the piece is what the Fire track turns the trigger about. It
                // equals the first point of the strand, so the trigger swings from its top end.
                // The strand itself is still written in the launcher's coordinates.
                var trigger = launcher.Piece("Trigger", Finish.Blued, new(0, -.057f, -.089f), .4f);
                trigger.Add(Finish.Blued.Clay with { Blend = .001f },
                    Strand([new(0, -.057f, -.089f), new(0, -.067f, -.0865f), new(0, -.0745f, -.0875f), new(0, -.0805f, -.084f)], .003f, .0021f));
            },
        };

    /// <summary>A laser in a box beside the barrel.</summary>
    static Thing AtTheSide(string name, string description, Finish box, Color glass) => new(name)
    {
        Description = description, Weight = .15f, Scale = .09f, Fits = "Side", Muzzle = new(-.0155f, .003f, .0395f),
        Solid = [new(new(-.031f, -.015f, -.037f), new(0, .02f, .037f))],
        Sounds = new() { Use = Blows.Metal("laser on", 2900, .05f, .3f), Hit = Blows.Metal("laser", 2100, .09f, .3f) }, Portrait = new(12, -48, 0),
        Shape = laser =>
        {
            var body = laser.Piece("Body", box);
            // The box lies towards negative x, away from the rifle's side. Its nose is centred on
            // x -.0155, y .003, the line that the lens and Muzzle share.
            body.Add(box, Block(new(-.0035f, 0, 0), new(.0085f, .0215f, .052f), .0015f), Block(new(-.0165f, .001f, 0), new(.0235f, .0265f, .066f),
                .0035f), Cone(new(-.0155f, .003f, .026f), new(-.0155f, .003f, .0372f), .0108f, .0102f, .001f));
            body.Carve(new(new(.02f, .02f, .02f)) { Blend = .0004f }, Cone(new(-.0155f, .003f, .034f), new(-.0155f, .003f, .05f), .0072f, .0078f, .0003f));
            // The cutters reach .001 into the outer face, which is at x -.0283.
            for (int i = 0; i < 7; i++) body.Carve(box, Block(new(-.0285f, .001f, -.0225f + i * .0062f), new(.0026f, .0185f, .0022f), .0004f));
            body.Add(box, Cone(new(-.0165f, .0135f, -.018f), new(-.0165f, .0182f, -.018f), .0056f, .005f, .0007f),
                Cone(new(-.0165f, .001f, -.0325f), new(-.0165f, .001f, -.0365f), .0088f, .0082f, .0007f));
            // A slot .0007 deep across the top of the knob, so it has to come after the knob is
            // added.
            body.Carve(box, Block(new(-.0165f, .0186f, -.018f), new(.0085f, .0022f, .0013f), .0002f));
            Material coated = new() { Surface = SurfaceKind.Glass, Color = glass, Shine = .95f };
            Finish lens = new(new(Color.White) { Blend = .0003f }, coated, Color.Clear, Color.Clear);
            // A ball flattened along z. Its front is at .0357, which keeps the lens .0015 behind
            // the edge of the nose.
            laser.Piece("Lens", lens, grain: .4f).Add(lens, Ball(new(-.0155f, .003f, .0335f), new Vector3(.0072f, .0072f, .0022f)));
            laser.Piece("Switch", Finish.Rubber, grain: .5f).Add(Finish.Rubber, Block(new(-.0165f, .0148f, .007f), new(.0118f, .0032f, .0178f), .0012f));
        },
    };

    /// <summary>Where a magazine hangs.</summary>
    static readonly Vector3 well = new(0, .018f, .085f);

    /// <summary>
    /// Shared by the rifle's LeftHand and the loading movement, so the hand leaves from and returns
    /// to one place. Like well, it must stand above Thing, or Thing would be given its default
    /// value.
    /// </summary>
    static readonly Grip leftHand = new(new(0, .035f, .3f), new(.75f, .1f, .7f), new(-.35f, -1, 0));

    /// <summary>
    /// Height .066 is the line of the barrel, and Muzzle, Ejects, the Muzzle and Side mounts, the
    /// bolt and the handguard's bore all use it. The four in the description is the count of the
    /// tally loop in Shape.
    /// </summary>
    public static readonly Thing Thing = new("Rifle")
    {
        Description = "Somebody has scratched a tally into the magazine well, and stopped at four.",
        Weight = 3.1f, Scale = .26f,
        RightHand = new(new(.01f, -.032f, -.02f), new(0, -.15f, 1), new(1, 0, -.1f)),
        LeftHand = leftHand, Muzzle = new(0, .066f, .535f), Ejects = new(.02f, .066f, .085f),
        Solid = [new(new(-.024f, .02f, -.09f), new(.024f, .1f, .535f)),
            new(new(-.02f, -.085f, -.05f), new(.02f, .02f, .13f)), new(new(-.02f, -.035f, -.29f), new(.02f, .09f, -.09f))],
        Mounts = new()
        {
            ["Sight"] = new(0, .0945f, .045f), ["Muzzle"] = new(0, .066f, .505f), ["Rail"] = new(0, .0385f, .3f), ["Magazine"] = well,
            ["Side"] = new(-.0205f, .066f, .34f)
        },
        Shell = Cartridges.Rifle, Magazine = Magazine, Portrait = new(10, -74, 30),
        Sounds = Gunfire.Of("rifle", boom: 100, crack: 3600, tail: 1.2f, metal: 2100, seed: 9, Drill.Rocked, loud: -16),
        Movements =
        [
            new("Fire", .09f)
            {
                // The bolt is .055 back after .03 and home at .085, just before the movement ends,
                // so a next shot starts with it closed. The loading movement is given the same
                // distance.
                Tracks = [new("Bolt") { Position = [(0, default), (.03f, new(0, 0, -.055f)), (.085f, default)] },
                    new("Trigger") { Angles = [(0, new(18, 0, 0)), (.09f, default)] }]
            },
            .. Loading.Magazine(Drill.Rocked, leftHand, well, new(-.016f, -.07f, .09f), new(0, -.17f, .025f), "Bolt", new(0, 0, -.055f),
                new(-.03f, .05f, .07f)),
        ],
        Shape = rifle =>
        {
            var receiver = rifle.Piece("Receiver", alloy, grain: .6f);
            receiver.Add(alloy, Block(new(0, .066f, .05f), new(.0355f, .037f, .215f), .009f), Block(new(0, .0345f, .03f), new(.0255f, .034f, .165f), .003f),
                Block(new(0, .019f, .085f), new(.0305f, .055f, .077f), .0035f), Block(new(0, .088f, .05f), new(.0215f, .0125f, .212f), .001f));
            // The first cut is the magazine well, centred on the same z as the well field. It is
            // .0235 wide for a magazine of .0225 and ends at y .04. The second is the opening on
            // the right, .0065 deep, that Ejects lies just outside of.
            receiver.Carve(alloy, Block(new(0, 0, .085f), new(.0235f, .08f, .0635f), .001f),
                Block(new(.0155f, .066f, .07f), new(.0085f, .0155f, .062f), .003f));
            // Slots .01 apart from z -.047 to .153. The handguard's start at .163, so the two
            // rails run on in one even row.
            for (int i = 0; i < 21; i++) receiver.Carve(alloy, Block(new(0, .0945f, -.047f + i * .01f), new(.03f, .0055f, .0052f), .0005f));
            receiver.BothSides(side =>
            {
                // Turned by 45 degrees, the block cuts a V along the edge of the rail.
                side.Carve(alloy, Block(new(-.0112f, .0885f, .05f), new(.003f, .0042f, .3f), .0005f).Turned(roll: 45));
                // The pins grow out of the surface towards negative x, so BothSides must be given
                // the side with negative x.
                foreach (var pin in (Vector3[])[new(-.0125f, .03f, -.035f), new(-.0125f, .0335f, .012f), new(-.0125f, .04f, .098f)])
                    side.Add(Finish.Blued, Cone(pin, pin - new Vector3(.0015f, 0, 0), .0036f, .0034f, .0004f));
                side.Carve(alloy, Block(new(-.0155f, .006f, .085f), new(.002f, .0165f, .052f), .001f));
            });
            // A tally, scratched to the bare metal.
            for (int i = 0; i < 4; i++)
                receiver.Carve(new(new(.6f, .6f, .58f)) { Blend = .0006f },
                    Limb(new(-.0152f, .0305f, .072f + i * .0055f), new(-.0152f, .0405f, .0735f + i * .0055f), .0007f, .0005f));
            // The trigger guard starts inside the receiver and ends inside the grip, which is a
            // separate piece. Moving the grip can leave that end in the air.
            receiver.Add(alloy.Clay with { Blend = .0015f },
                Strand([new(0, .018f, .045f), new(0, -.0065f, .042f), new(0, -.0105f, .03f), new(0, -.0105f, .006f), new(0, -.003f, -.007f)], .0032f, .0036f));

            var guard = rifle.Piece("Handguard", polymer, grain: .7f);
            guard.Add(polymer, Block(new(0, .066f, .268f), new(.044f, .045f, .222f), .012f), Block(new(0, .0905f, .268f), new(.0205f, .009f, .22f), .001f),
                Block(new(0, .0425f, .3f), new(.0205f, .008f, .12f), .001f));
            // The bore is .0135 against a barrel of .0092, which leaves .0043 of air all around
            // it.
            guard.Carve(polymer, Cone(new(0, .066f, .1f), new(0, .066f, .5f), .0135f, .0135f, .0005f));
            for (int i = 0; i < 21; i++) guard.Carve(polymer, Block(new(0, .0955f, .163f + i * .01f), new(.03f, .0055f, .0052f), .0005f));
            for (int i = 0; i < 12; i++) guard.Carve(polymer, Block(new(0, .0385f, .245f + i * .01f), new(.03f, .0045f, .0052f), .0005f));
            guard.BothSides(side =>
            {
                // Slots .0276 long with their round ends, every .034, which leaves .0064 between
                // them. They go .0028 deep and stop short of the bore.
                for (int i = 0; i < 6; i++)
                    side.Carve(polymer, Limb(new(-.026f, .066f, .18f + i * .034f), new(-.026f, .066f, .194f + i * .034f), .0068f, .0068f));
            });

            var barrel = rifle.Piece("Barrel", Finish.Blued, grain: .6f);
            barrel.Add(Finish.Blued, Cone(new(0, .066f, .15f), new(0, .066f, .51f), .0092f, .0086f, .0008f),
                Cone(new(0, .066f, .497f), new(0, .066f, .535f), .0112f, .0108f, .0012f), Block(new(0, .072f, .4f), new(.0185f, .03f, .021f), .003f));
            barrel.Add(Finish.Blued, Block(new(0, .094f, .4f), new(.0045f, .021f, .0065f), .0008f));
            // The bore is cut from z .45 on, and past the muzzle at .535 to leave it open.
            barrel.Carve(new(new(.02f, .02f, .02f)) { Blend = .0004f }, Cone(new(0, .066f, .45f), new(0, .066f, .56f), .0038f, .0052f, .0002f));
            for (int i = 0; i < 5; i++)
            {
                // 1.2566 is a fifth of a full turn, and step 0 is straight up. The slots go in to
                // .0086 from the axis, which leaves metal around the bore.
                Vector3 around = new(MathF.Sin(i * 1.2566f), MathF.Cos(i * 1.2566f), 0);
                barrel.Carve(Finish.Blued,
                    Limb(around * .0105f + new Vector3(0, .066f, .509f), around * .0105f + new Vector3(0, .066f, .526f), .0019f, .0019f));
            }

            // Its outer face is .0015 inside the receiver's side, so it shows in the opening
            // without sticking out. Moved .055 back, its front goes from z .098 to .043 and the
            // opening is nearly clear.
            rifle.Piece("Bolt", Finish.Steel, grain: .5f).Add(Finish.Steel, Block(new(.008f, .066f, .068f), new(.0165f, .0148f, .06f), .003f));
            rifle.Piece("Handle", alloy, grain: .5f)
                .Add(alloy, Block(new(0, .0825f, -.06f), new(.041f, .0065f, .0135f), .002f), Block(new(0, .0805f, -.04f), new(.0125f, .0055f, .04f), .0012f));
            // Hinged like the launcher's trigger: the point equals the top of the strand, and the
            // Fire track turns it by 18 degrees.
            var trigger = rifle.Piece("Trigger", Finish.Blued, new(0, .018f, .02f), .4f);
            trigger.Add(Finish.Blued.Clay with { Blend = .001f },
                Strand([new(0, .018f, .02f), new(0, .008f, .0225f), new(0, .0005f, .0215f), new(0, -.0055f, .025f)], .003f, .0021f));

            var grip = rifle.Piece("Grip", polymer, grain: .6f);
            grip.Add(polymer.Clay with { Blend = .004f }, Block(new(0, -.028f, -.0235f), new(.0275f, .096f, .041f), .0105f).Turned(pitch: 20));
            // Cuts off flat what the tilted grip has above y .016, so it doesn't reach up into the
            // receiver.
            grip.Carve(polymer.Clay with { Blend = .002f }, Block(new(0, .0385f, .02f), new(.1f, .045f, .2f), .001f));
            grip.BothSides(side =>
            {
                // A step of .0058 down and .0021 back is a slope of 20 degrees, the same as the
                // grip's pitch. Change them together.
                for (int i = 0; i < 11; i++) side.Carve(polymer.Clay with { Blend = .0006f },
                    Block(new(-.0142f, -.002f - i * .0058f, -.014f - i * .0021f), new(.0024f, .0017f, .027f), .0005f).Turned(pitch: 20));
            });

            var stock = rifle.Piece("Stock", polymer, grain: .8f);
            stock.Add(polymer.Clay with { Blend = .004f }, Cone(new(0, .068f, -.13f), new(0, .068f, -.272f), .0192f, .0192f, .003f),
                Block(new(0, .027f, -.262f), new(.029f, .118f, .032f), .006f));
            stock.Add(polymer.Clay with { Blend = .006f }, Limb(new(0, .05f, -.135f), new(0, -.018f, -.255f), .0085f, .0095f).Wide(1.1f));
            // Hollowed before the alloy tube is added, as a cut made afterwards would take the
            // tube away too. The tube is .0004 thinner than the hollow and reaches .0015 into the
            // receiver.
            stock.Carve(polymer, Cone(new(0, .068f, -.1f), new(0, .068f, -.265f), .0152f, .0152f, .0005f));
            stock.Add(alloy, Cone(new(0, .068f, -.056f), new(0, .068f, -.225f), .0148f, .0148f, .0015f));
            var pad = rifle.Piece("Pad", Finish.Rubber, grain: .8f);
            // Sunk .0018 into the butt, so the two pieces show no gap.
            pad.Add(Finish.Rubber, Block(new(0, .026f, -.2815f), new(.032f, .122f, .0105f), .0045f));
            for (int i = 0; i < 10; i++) pad.Carve(Finish.Rubber, Block(new(0, -.024f + i * .011f, -.2875f), new(.06f, .003f, .003f), .0008f));

            // Stack builds around its own origin, so From moves its coordinates to the well. The
            // triggers need no such step, as they are written in the coordinates of the whole
            // model.
            Stack(rifle.Piece("Magazine", polymer, well, .7f).From(well), polymer, 6);
        },
    };

    /// <summary>
    /// The bullet starts .0002 inside the case, so the two are joined. The cartridge lies .004 to
    /// the right, partly sunk into the magazine's top at y .003.
    /// </summary>
    static void Round(Place magazine) => magazine.Add(Finish.Brass, Cone(new(.004f, .0035f, -.024f), new(.004f, .0035f, .012f), .0047f, .0045f, .0004f),
        Cone(new(.004f, .0035f, .0118f), new(.004f, .0035f, .029f), .0035f, .0008f, .0004f));
}
