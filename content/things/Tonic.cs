/*
 * Builds the vial as a Thing that Things.All finds through its public static field, and that is
 * sculpted when Thing.Model first runs Shape. It stands along Y, with glowing contents in a brass
 * cage. No left grip is set, so Make leaves that hand without a mark.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Tonic
{
    public static readonly Thing Thing = new("Tonic")
    {
        Description = "One spoonful a day. It hums if you hold it to your ear.",
        Weight = .2f, Scale = .14f,
        RightHand = new(new(.02f, -.01f, 0), new(0, 0, 1), new(1, 0, 0)),
        Solid = [new(new(-.026f, -.06f, -.026f), new(.026f, .07f, .026f))],
        Portrait = new(8, -70, 0),
        Sounds = new()
        {
            Use = Blows.Wood("small cork", 760, .4f), Hit = Blows.Metal("vial", 2600, .1f, .35f), Draw = Blows.Metal("vial", 3000, .04f, .12f),
            Keep = Blows.Metal("vial", 2800, .04f, .12f)
        },
        Shape = vial =>
        {
            Finish glow = Finish.Glowing(new(.12f, .5f, .95f)), cork = Finish.Wood(new(.62f, .46f, .3f), .05f), brass = Finish.Metal(
                new(.6f, .45f, .2f), .6f, new(.8f, .65f, .3f));
            vial.Piece("Drops", glow).Add(glow, Cone(new(0, -.05f, 0), new(0, .012f, 0), .022f, .02f, .006f));
            var neck = vial.Piece("Cage", brass);
            neck.Add(brass, Cone(new(0, .01f, 0), new(0, .05f, 0), .0215f, .009f, .002f), Ring(new(0, -.05f, 0), .022f, .003f),
                Ring(new(0, -.02f, 0), .0225f, .0022f));
            for (int i = 0; i < 6; i++)
            {
                // Six bars stand 60 degrees apart: i = 1 gives cos .5, so its foot is at X .01125.
                // Their tops reach .014, past the shoulder's lower edge at .01, which joins them
                // to it.
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
                neck.Add(brass, Cone(new(cos * .0225f, -.05f, sin * .0225f), new(cos * .021f, .014f, sin * .021f), .0022f, .0022f, .0005f));
            }
            vial.Piece("Cork", cork).Add(cork, Cone(new(0, .045f, 0), new(0, .068f, 0), .0078f, .0092f, .001f));
        },
    };
}
