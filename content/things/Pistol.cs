/*
 * Describes a pistol: how it is held, its collision boxes, its movements, its sounds and the
 * callback that models it. Each part that moves by itself is a piece of its own, and the tracks in
 * Movements find it by name, so a renamed piece needs its tracks renamed too. Shapes are measured
 * from the pistol's origin, whatever pivot a piece has, which lets measurements in different
 * pieces be compared directly.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Pistol
{
    /// <summary>
    /// Has to stand above Thing: static fields are set in the order of the text, and Thing's
    /// initializer already reads this one.
    /// </summary>
    static readonly Grip leftHand = new(new(-.02f, -.035f, .006f), new(.35f, -.1f, 1), new(-1, -.1f, .3f));

    public static readonly Thing Thing = new("Pistol")
    {
        Description = "Fifteen rounds, and somebody else's initials under the grip.",
        Weight = .9f, Scale = .14f,
        RightHand = new(new(.012f, -.02f, -.012f), new(0, -.15f, 1), new(1, 0, -.1f)),
        LeftHand = leftHand,
        Muzzle = new(0, .046f, .132f), Ejects = new(.014f, .054f, .045f),
        Solid = [new(new(-.014f, .025f, -.055f), new(.014f, .062f, .13f)), new(new(-.014f, -.08f, -.05f), new(.014f, .025f, .02f))],
        Movements =
        [
            new("Fire", .12f)
            {
                // The shot starts with the trigger already pulled by 18 degrees and lets it go
                // over the whole movement. The slide is back by .034 after .03 seconds and takes
                // the other .09 to return; the reload is given the same travel, so change both
                // together.
                Tracks = [new("Slide") { Position = [(0, default), (.03f, new(0, 0, -.034f)), (.12f, default)] },
                    new("Trigger") { Angles = [(0, new(18, 0, 0)), (.12f, default)] }]
            },
            .. Loading.Magazine(Drill.Handgun, leftHand, default, new(-.008f, -.088f, -.022f), new(0, -.14f, -.04f), "Slide", new(0, 0, -.034f)),
        ],
        Shape = pistol =>
        {
            Finish steel = Finish.Blued, grip = Finish.Polymer;

            var slide = pistol.Piece("Slide", steel);
            slide.Add(steel, Block(new(0, .047f, .034f), new(.0255f, .0275f, .184f), .0028f));
            slide.BothSides(side =>
            {
                // The upper edges are planed off, the lower half is a little wider.
                side.Carve(steel, Block(new(-.0145f, .063f, .034f), new(.011f, .011f, .2f), .0004f).Turned(roll: 38));
                // Its face lies at x -.0134, .00065 outside the slide's own at -.01275, and its
                // lower edge is flush with the slide's at y .03325.
                side.Add(steel, Block(new(-.0125f, .0395f, .03f), new(.0018f, .0125f, .172f), .0006f));
                // Eight grooves .0015 wide, one each .0034, leave ribs of .0019. They reach in to
                // x -.0129, which is .0005 into the band added above, so they depend on that
                // band's thickness.
                for (int i = 0; i < 8; i++)
                    side.Carve(steel, Block(new(-.0142f, .047f, -.052f + i * .0034f), new(.0026f, .021f, .0015f), .0003f).Turned(pitch: -12));
                for (int i = 0; i < 4; i++)
                    side.Carve(steel, Block(new(-.0142f, .047f, .098f + i * .0034f), new(.0026f, .021f, .0015f), .0003f).Turned(pitch: -12));
            });
            // The first cut opens the right side and top from z .022 to .055, and Ejects lies
            // inside it. The second leaves .001 around the barrel, .0088 against .0078.
            slide.Carve(steel, Block(new(.011f, .0555f, .0385f), new(.019f, .0145f, .033f), .0012f),
                Cone(new(0, .046f, .1f), new(0, .046f, .14f), .0088f, .0088f, .0003f));
            // A channel along the underside, open in front; at .0165 it is a little wider than the
            // barrel's .0156.
            slide.Carve(steel, Block(new(0, .036f, .05f), new(.0165f, .012f, .17f), .001f));
            slide.Add(steel, Block(new(0, .0635f, .114f), new(.0036f, .0062f, .0075f), .0006f).Turned(pitch: 8),
                Block(new(0, .0628f, -.046f), new(.021f, .0066f, .01f), .001f));
            // Cut after the rear sight is added, and right through it. The notch is .0038 wide, so
            // the front post of .0036 fits into view.
            slide.Carve(steel, Block(new(0, .0665f, -.046f), new(.0038f, .0058f, .02f), .0003f));
            slide.Add(steel, Block(new(.0128f, .0505f, .011f), new(.0018f, .005f, .019f), .0006f));
            // The slash hangs this piece on the slide, so it moves along when the slide does.
            // AddTo looks the parent up by name and falls back to the thing itself if it finds
            // none, so the slide must be in place first.
            var dots = pistol.Piece("Slide/Sights", Finish.Glowing(new(.75f, 1.1f, .7f)));
            dots.Add(Finish.Steel, Ball(new(0, .0646f, .1102f), .0012f), Ball(new(-.0055f, .0634f, -.0511f), .0011f),
                Ball(new(.0055f, .0634f, -.0511f), .0011f));

            // Apart from the slide, so that it stays where it is during a shot: the slide's front
            // goes from z .126 back to .092 and bares the barrel, which ends at .1305.
            var barrel = pistol.Piece("Barrel", Finish.Steel);
            barrel.Add(Finish.Steel, Cone(new(0, .046f, .04f), new(0, .046f, .1305f), .0078f, .0078f, .0008f),
                Block(new(0, .051f, .038f), new(.0175f, .0165f, .031f), .001f));
            // Nearly black, and carved on past the end of the barrel to z .14, so that the bore is
            // open in front.
            barrel.Carve(new(new(.02f, .02f, .02f)) { Blend = .0003f }, Cone(new(0, .046f, .08f), new(0, .046f, .14f), .0047f, .0051f, .0002f));

            var frame = pistol.Piece("Frame", grip);
            frame.Add(grip, Block(new(0, .0255f, .03f), new(.0235f, .0185f, .158f), .002f));
            frame.Add(grip, Block(new(0, -.027f, -.0245f), new(.0285f, .108f, .05f), .0105f).Turned(pitch: 16));
            // The copy made by "with" changes the blend for this shape and leaves the grip's own
            // clay as it was.
            frame.Add(grip.Clay with { Blend = .006f }, Limb(new(0, .028f, -.046f), new(0, .0235f, -.066f), .009f, .0055f).Wide(1.15f));
            frame.Carve(grip.Clay with { Blend = .004f }, Ball(new(0, .008f, -.0655f), new Vector3(.03f, .013f, .02f)));
            // The trigger guard, squared at its front.
            frame.Add(grip.Clay with { Blend = .0025f },
                Strand([new(0, .019f, .062f), new(0, -.008f, .0605f), new(0, -.0165f, .05f), new(0, -.0175f, .02f), new(0, -.013f, .002f)], .0033f, .0037f));
            // Rails for a lamp, and the skin of the grip.
            frame.BothSides(side =>
            {
                side.Carve(grip, Block(new(-.0125f, .0225f, .09f), new(.0032f, .0032f, .05f), .0004f));
                side.Carve(grip, Block(new(-.0125f, .0225f, .079f), new(.0045f, .009f, .0035f), .0004f));
                side.Carve(grip.Clay with { Blend = .002f }, Ball(new(-.0165f, .0085f, -.003f), new Vector3(.0042f, .009f, .014f)));
                // Checkered where the palm lies.
                for (int i = 0; i < 15; i++)
                    foreach (int slant in (int[])[-1, 1])
                        side.Carve(grip.Clay with { Blend = .0004f },
                            Block(new(-.0146f, .0135f - i * .0056f, -.0148f - i * .0016f), new(.0018f, .0009f, .034f), .0002f).Turned(pitch: 16 + slant * 32));
            });
            // Each groove lies .0065 lower and .00185 further back than the last, a slope of about
            // 16 degrees, which is the lean of the grip.
            for (int i = 0; i < 9; i++)
                frame.Carve(grip.Clay with { Blend = .0006f },
                    Block(new(0, -.004f - i * .0065f, .0065f - i * .00185f), new(.017f, .0014f, .0022f), .0004f).Turned(pitch: 16));

            var fittings = pistol.Piece("Fittings", steel);
            fittings.Add(steel, Block(new(-.0128f, .0275f, .012f), new(.0026f, .0046f, .029f), .0009f),
                Block(new(-.0142f, .0285f, -.0005f), new(.0028f, .0062f, .0075f), .0009f));
            fittings.Add(steel, Cone(new(-.0155f, .0055f, .0035f), new(.005f, .0055f, .0035f), .0042f, .0042f, .0007f));
            // Each pin is .0242 long in a frame .0235 wide, so its ends stand out by .00035 on
            // either side.
            foreach (var pin in (Vector3[])[new(0, .0215f, .0295f), new(0, .026f, -.034f), new(0, .0225f, .0485f)])
                fittings.Add(steel, Cone(pin - new Vector3(.0121f, 0, 0), pin + new Vector3(.0121f, 0, 0), .0021f, .0021f, .0005f));

            // The pivot lies close to the strand's upper end, so the Fire track swings the lower
            // end and hardly moves the top.
            var trigger = pistol.Piece("Trigger", steel, new(0, .021f, .0295f));
            trigger.Add(steel.Clay with { Blend = .001f },
                Strand([new(0, .02f, .0295f), new(0, .008f, .0325f), new(0, -.002f, .031f), new(0, -.0085f, .0345f)], .0032f, .0022f));

            // Leans by the same 16 degrees as the grip and is narrower, .02 against .0285, so the
            // grip hides it until it is drawn out; its foot goes with it.
            var magazine = pistol.Piece("Magazine", steel);
            magazine.Add(steel, Block(new(0, -.035f, -.0268f), new(.02f, .1f, .034f), .002f).Turned(pitch: 16));
            var foot = pistol.Piece("Magazine/Foot", grip);
            foot.Add(grip, Block(new(0, -.0825f, -.0398f), new(.0268f, .0085f, .051f), .0028f).Turned(pitch: 16));
        },
        Sounds = Gunfire.Of("pistol", boom: 130, crack: 3200, tail: .7f, metal: 1900),
    };
}
