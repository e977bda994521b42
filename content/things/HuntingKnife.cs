/*
 * Defines a single hunting knife and a pair made from it. The knife's Shape builds blade, guard
 * and antler handle as separate pieces, and within a piece the order of Add and Carve matters,
 * because a cut takes only what is already there. Pair builds nothing of its own: it reuses the
 * knife's values and copies its shape twice, the second time moved by beside.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class HuntingKnife
{
    /// <summary>From one of a pair to the other.</summary>
    static readonly Vector3 beside = new(0, -.018f, -.056f);

    /// <summary>
    /// Pair reads this field's weight, grip, boxes and sounds while the class is initialized.
    /// Static fields are set in textual order, so this one and beside must both stay above Pair.
    /// </summary>
    public static readonly Thing Thing = new("Hunting Knife")
    {
        Description = "Somebody has sharpened it more often than he used it.",
        Weight = .28f, Scale = .13f,
        RightHand = new(new(0, 0, 0), new(0, -.15f, 1), new(1, 0, 0)),
        Solid = [new(new(-.013f, -.062f, -.016f), new(.013f, .21f, .022f))],
        Portrait = new(8, -72, -40),
        Sounds = new()
        {
            Use = Blows.Swing("hunting knife", 900, .2f), Hit = Blows.Metal("hunting knife", 2300, .14f, .4f),
            Draw = Blows.Metal("hunting knife drawn", 3400, .22f, .25f), Keep = Blows.Soft("hunting knife", 260, .2f)
        },
        Shape = knife =>
        {
            var steel = Finish.Metal(new(.5f, .5f, .5f), .72f, new(.82f, .82f, .8f, .5f));
            var blade = knife.Piece("Blade", steel, grain: .6f);
            // the front half first: a round belly, and a back that is hollowed towards the point
            blade.Add(steel, Block(new(0, .17f, .002f), new(.0042f, .09f, .034f), .0004f));
            // Rounds the belly: the hollow of the tube has radius .2 - .1 = .1 about z -.081, so
            // it touches the cutting edge at z .019 and draws back from it towards the point.
            blade.Carve(steel, Tube(new(-.02f, .142f, -.081f), new(.02f, .142f, -.081f), .2f, .2f, .1f));
            blade.Carve(steel, Cone(new(-.02f, .199f, -.055f), new(.02f, .199f, -.055f), .0475f, .0475f, .001f));
            // Added after the two cuts, so that they leave it whole. It spans y .053 to .143 and
            // overlaps the front half, which starts at .125.
            blade.Add(steel, Block(new(0, .098f, .002f), new(.0042f, .09f, .034f), .0004f));
            Clay ground = new(new(.62f, .62f, .62f)) { Blend = .0005f };
            blade.BothSides(side =>
            {
                // The block's inner face stands at x -.0513 + .05 = -.0013, inside the blade's
                // half thickness of .0021, and the turn makes the cut a slope. The next cut, at 8
                // degrees, is steeper and leaves the paler edge.
                side.Carve(steel, Block(new(-.0513f, .15f, .02f), new(.1f, .17f, .04f), .0004f).Turned(yaw: 3.6f));
                side.Carve(ground, Block(new(-.0504f, .15f, .026f), new(.1f, .17f, .02f), .0002f).Turned(yaw: 8));
                // a groove along the back
                side.Carve(steel.Clay with { Color = new(.33f, .33f, .34f) }, Limb(new(-.0031f, .078f, -.0085f), new(-.0031f, .155f, -.0085f), .0021f, .0018f));
            });
            // it has been whetted by hand, and not always wiped
            Random chance = new(8);
            // The fixed seed gives the same scratches on every build. Each takes three numbers,
            // and the grooves in the antler go on with the same sequence after these 66, so
            // another count here moves those grooves too.
            for (int i = 0; i < 22; i++)
            {
                Vector3 at = new(i % 2 == 0 ? .0015f : -.0015f, .07f + chance.NextSingle() * .12f, .004f + chance.NextSingle() * .009f);
                blade.Paint(new(new(.75f, .75f, .75f, .6f)) { Blend = .0004f },
                    Limb(at, at + new Vector3(0, .004f + .008f * chance.NextSingle(), .003f), .0005f, .0002f).Wide(8));
            }
            for (int i = 0; i < 6; i++)
                blade.Paint(new(new(.24f, .1f, .05f, .5f)) { Blend = .002f },
                    Ball(new(i % 2 == 0 ? .002f : -.002f, .062f + .009f * i, -.004f + .003f * i), new Vector3(.002f, .005f, .003f)));

            var brass = Finish.Brass;
            var guard = knife.Piece("Guard", brass, grain: .6f);
            guard.Add(brass.Clay with { Blend = .002f }, Block(new(0, .0555f, .004f), new(.0155f, .0075f, .048f), .0024f), Ball(new(0, .0565f, .028f), .0052f));
            guard.Add(brass, Cone(new(0, -.0635f, -.001f), new(0, -.0565f, -.001f), .0105f, .012f, .002f).Wide(.86f, 1.28f));

            // antler, with fingers worn into it
            var antler = Finish.Plastic(new(.27f, .185f, .115f), .4f);
            var handle = knife.Piece("Handle", antler, grain: .7f);
            Clay bone = antler.Clay with { Blend = .006f };
            handle.Add(bone, Limb(new(0, .055f, 0), new(0, -.004f, .0005f), .0102f, .0126f).Wide(.86f, 1.26f),
                Limb(new(0, -.004f, .0005f), new(0, -.06f, -.001f), .0126f, .0116f).Wide(.86f, 1.26f));
            // Cuts the round ends of the limbs flat at y .055 and -.0575. Both cuts lie inside
            // brass, the guard from .05175 to .05925 and the cap from -.0635 to -.0565, which
            // hides them.
            handle.Carve(antler, Block(new(0, .075f, 0), new(.05f, .04f, .06f), .0005f), Block(new(0, -.08f, 0), new(.05f, .045f, .06f), .0005f));
            for (int i = 0; i < 4; i++) handle.Carve(bone with { Blend = .004f }, Ball(new(0, .036f - i * .0215f, .0248f), new Vector3(.02f, .0102f, .0105f)));
            for (int i = 0; i < 26; i++)
            {
                float angle = chance.NextSingle() * MathF.Tau, y = -.05f + chance.NextSingle() * .085f;
                Vector3 at = new(MathF.Sin(angle) * .0112f, y, MathF.Cos(angle) * .0158f);
                handle.Carve(new(new(.09f, .055f, .03f)) { Blend = .0012f },
                    Limb(at, at + new Vector3(0, .006f + .012f * chance.NextSingle(), 0), .0011f, .0005f));
            }
            // The pins reach x .0124 on both sides, past the handle's half width of .0126 * .86 =
            // .0108, so their heads stand out.
            foreach (float y in (float[])[.026f, -.034f])
                guard.Add(brass, Cone(new(-.0124f, y, -.004f), new(.0124f, y, -.004f), .0034f, .0034f, .0008f));
        },
    };

    /// <summary>One for each hand.</summary>
    public static readonly Thing Pair = new("Hunting Knives")
    {
        Description = "A pair from one smith. Whoever had them used both at once.",
        Weight = Thing.Weight * 2, Scale = Thing.Scale, RightHand = Thing.RightHand, Portrait = Thing.Portrait, Sounds = Thing.Sounds,
        Solid = [.. Thing.Solid, .. Thing.Solid.Select(part => new Box(part.Min + beside, part.Max + beside))],
        Shape = pair =>
        {
            // Both copies must keep the offsets used for Solid above: the first box spans z -.016
            // to .022, the second -.072 to -.034.
            pair.Copy(Thing, default);
            pair.Copy(Thing, beside);
        },
    };
}
