/*
 * Models a flamethrower with two cans behind the hand, a barrel along y .052 and brass pipes
 * between them. Shape adds the shared handles, then cans, barrel, pipes and pilot flame, and the
 * later pieces are placed by the numbers of the earlier ones, so moving a can or the barrel means
 * moving the pipe ends too. Solid has a box each for barrel, cans and grip.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Flamethrower
{
    static readonly Finish olive = Finish.Painted(new(.24f, .255f, .155f), .25f);

    public static readonly Thing Thing = new("Flamethrower")
    {
        Description = "Weeds, wasps' nests, other things that come back every year.",
        Weight = 4.4f, Scale = .3f, RightHand = Handle.Right, LeftHand = Handle.Left, Muzzle = new(0, .052f, .42f), Portrait = new(10, -70, 12),
        Solid = [new(new(-.02f, .005f, -.06f), new(.02f, .08f, .42f)), new(new(-.075f, .02f, -.16f), new(.075f, .12f, .03f)),
            new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Draw = Blows.Metal("flamethrower drawn", 420, .2f, .3f), Keep = Blows.Metal("flamethrower put away", 360, .2f, .25f),
            Hit = Blows.Metal("flamethrower", 400, .25f, .5f), Reload = Blows.Metal("can in", 600, .2f, .4f), Empty = Blows.Metal("can empty", 1500, .05f, .3f)
        },
        Shape = gun =>
        {
            Finish steel = Finish.Steel, dark = Finish.Blued, brass = Finish.Brass;
            gun.Grip(Finish.Walnut);
            gun.Foregrip(Finish.Walnut);
            // two cans side by side behind the hand
            var cans = gun.Piece("Cans", olive, grain: .7f);
            // With the centre .036 from the middle and a radius of .033, the cans keep .006
            // between them; a radius over .036 would make them run together.
            cans.BothSides(side => side.Add(olive, Cone(new(-.036f, .07f, -.145f), new(-.036f, .07f, .015f), .033f, .033f, .012f)));
            // The block is .08 wide and the can .066 across, so the paint goes all the way round
            // as a band .01 long.
            cans.BothSides(side => side.Paint(new(new(.72f, .5f, .08f)) { Blend = .001f }, Block(new(-.036f, .07f, -.02f), new(.08f, .08f, .01f))));
            var tube = gun.Piece("Tube", dark, grain: .7f);
            tube.Add(dark, Block(new(0, .035f, .02f), new(.028f, .034f, .17f), .004f), Cone(new(0, .052f, .02f), new(0, .052f, .36f), .0125f, .0125f, .001f),
                Cone(new(0, .052f, .35f), new(0, .052f, .415f), .019f, .022f, .0015f));
            tube.Carve(new(new(.03f, .025f, .02f)) { Blend = .0006f }, Cone(new(0, .052f, .36f), new(0, .052f, .44f), .015f, .0195f, .0005f));
            // Six holes, the first on top. At z .385 the balls reach in to .0162 from the axis and
            // the bore is about .0164 wide there, so they only just break through: a smaller ball
            // would leave dents.
            Handle.Around(6, (_, outwards, _) => tube.Carve(dark, Ball(new Vector3(0, .052f, .385f) + outwards * .021f, .0048f)));
            tube.Paint(new(new(.05f, .045f, .04f, .8f)) { Blend = .03f }, Ball(new(0, .052f, .43f), .05f));
            var pipes = gun.Piece("Pipes", brass, grain: .5f);
            // Each pipe starts inside a can, which ends at z .015, and finishes just under the
            // barrel's skin, so no open end shows.
            pipes.BothSides(side => side.Add(brass.Clay with { Blend = .001f },
                Strand([new(-.03f, .07f, .012f), new(-.026f, .072f, .045f), new(-.012f, .066f, .075f), new(-.01f, .058f, .1f)], .0042f, .0042f)));
            // Rises to y .079 to pass over the sleeve, whose top is near .073, then dips to the
            // pilot.
            pipes.Add(brass.Clay with { Blend = .001f },
                Strand([new(0, .066f, .12f), new(0, .076f, .2f), new(0, .079f, .34f), new(0, .074f, .4f)], .003f, .003f));
            // Sits on the middle line, in the groove between the cans, and so is added once and
            // not by BothSides.
            pipes.Add(brass, Cone(new(0, .09f, -.02f), new(0, .106f, -.02f), .011f, .011f, .001f));
            gun.Piece("Pilot", Finish.Glowing(new(.3f, .6f, 1.8f)), grain: .3f).Add(steel, Limb(new(0, .074f, .402f), new(0, .072f, .418f), .0035f, .0012f));
        },
    };
}
