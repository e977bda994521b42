/*
 * Describes a fuse and models it in two pieces, a porcelain body and the brass caps with their
 * contact blades. The fuse lies along z with its middle at the origin, so both ends come from one
 * set of measurements and a sign.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class PowerFuse
{
    public static readonly Thing Thing = new("Fuse")
    {
        Description = "Sixty-three amperes. Somebody wrote a date on it, and then another one.",
        Weight = .12f, Scale = .09f,
        RightHand = new(new(0, -.016f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.0165f, -.0165f, -.047f), new(.0165f, .0165f, .047f))],
        Portrait = new(20, -52, 0),
        Sounds = new()
        {
            Use = Blows.Metal("fuse pushed in", 900, .12f, .5f), Hit = Blows.Wood("fuse", 1500, .25f), Draw = Blows.Soft("fuse", 1300, .1f),
            Keep = Blows.Soft("fuse", 1100, .12f)
        },
        Shape = fuse =>
        {
            var china = Finish.Plastic(new(.78f, .75f, .68f), .7f);
            var body = fuse.Piece("Porcelain", china);
            body.Add(china, Cone(new(0, 0, -.03f), new(0, 0, .03f), .0148f, .0148f, .002f));
            // a date in pencil, and the little window that shows whether it has blown
            body.Paint(new(new(.2f, .2f, .22f, .7f)) { Blend = .0008f }, Limb(new(-.004f, .0148f, -.016f), new(.003f, .0148f, -.006f), .0009f, .0006f),
                Limb(new(.004f, .0142f, -.014f), new(-.002f, .0148f, .002f), .0007f, .0007f));
            // The ball's centre lies on the surface, so half of it cuts in, .003 deep; the dark
            // colour belongs to this cut alone.
            body.Carve(china.Clay with { Color = new(.12f, .05f, .04f) }, Ball(new(0, .0148f, .018f), new Vector3(.0036f, .003f, .0036f)));

            var caps = fuse.Piece("Caps", Finish.Brass);
            foreach (int end in (int[])[-1, 1])
            {
                // The cap starts at .026 and the porcelain ends at .03, so it grips .004 of the
                // body and stands .0014 above it. The blade begins at .038, inside the cap, and
                // ends at .048.
                caps.Add(Finish.Brass, Cone(new(0, 0, end * .026f), new(0, 0, end * .041f), .0162f, .0162f, .0012f),
                    Block(new(0, 0, end * .043f), new(.014f, .0032f, .01f), .0006f));
                // A fine groove around the cap, just past the end of the porcelain; its radius of
                // .0165 lies close to the cap's surface at .0162.
                caps.Carve(Finish.Brass, Tube(new(0, 0, end * .0305f), new(0, 0, end * .0315f), .0165f, .0165f, .0006f));
            }
        },
    };
}
