/*
 * Describes the cleaver as one static Thing with two solids, one for the handle and one for the
 * blade, and a Shape function that models it when called. The blade is built first and gets its
 * form from cuts, then chips, stains and scratches drawn from a single seeded Random. Handle and
 * tang follow as separate pieces that have to keep to the same outline. The blade is thin in x,
 * and its edge faces positive z.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Cleaver
{
    public static readonly Thing Thing = new("Cleaver")
    {
        Description = "From a kitchen that closed overnight.",
        Weight = .75f, Scale = .2f,
        RightHand = new(new(0, 0, 0), new(0, -.1f, 1), new(1, 0, 0)),
        Solid = [new(new(-.013f, -.068f, -.017f), new(.013f, .07f, .017f)), new(new(-.004f, .06f, -.02f), new(.004f, .265f, .08f))],
        Portrait = new(8, -74, -34),
        Sounds = new()
        {
            Use = Blows.Swing("cleaver", 700, .24f), Hit = Blows.Metal("cleaver", 1500, .3f, .5f), Draw = Blows.Metal("cleaver drawn", 2500, .25f, .25f),
            Keep = Blows.Soft("cleaver", 220, .25f)
        },
        Shape = cleaver =>
        {
            var steel = Finish.Metal(new(.36f, .355f, .35f), .5f, new(.72f, .71f, .68f, .6f));
            var blade = cleaver.Piece("Blade", steel, grain: .6f);
            blade.Add(steel.Clay with { Blend = .0015f }, Block(new(0, .168f, .031f), new(.0055f, .18f, .092f), .0008f));
            // the neck between blade and handle, and a round edge
            blade.Add(steel.Clay with { Blend = .006f }, Block(new(0, .075f, -.002f), new(.0055f, .05f, .022f), .001f));
            // The cylinder rounds the heel. The tube leaves a circle of radius .56 - .0525 = .5075
            // around z -.43, so the edge lies near .077 in the middle and falls back to about .07
            // at both ends.
            blade.Carve(steel.Clay with { Blend = .002f }, Cone(new(-.02f, .07f, .034f), new(.02f, .07f, .034f), .0205f, .0205f, .001f),
                Tube(new(-.02f, .168f, -.43f), new(.02f, .168f, -.43f), .56f, .56f, .0525f));
            blade.Carve(steel, Cone(new(-.02f, .238f, -.002f), new(.02f, .238f, -.002f), .0072f, .0072f, .0006f));
            Clay ground = new(new(.66f, .66f, .65f)) { Blend = .0006f };
            blade.BothSides(side =>
            {
                // This face starts level with the blade's side at the back and thins it slowly
                // towards the edge; the steeper cut below grinds the last part, from about z .06
                // on.
                side.Carve(steel, Block(new(-.0517f, .17f, .045f), new(.1f, .24f, .12f), .0005f).Turned(yaw: 1.1f));
                side.Carve(ground, Block(new(-.0507f, .17f, .0735f), new(.1f, .24f, .024f), .0003f).Turned(yaw: 9));
            });
            // chipped by bones, stained by what it was last used for
            Random chance = new(5);
            // The squared term makes the chips follow the round edge: at y .168 they sit at z
            // .0785, at y .231 at about .0749. Without it the outer ones would miss the steel.
            foreach (float y in (float[])[.112f, .151f, .158f, .204f, .231f])
                blade.Carve(ground,
                    Ball(new(0, y, .0785f - (y - .168f) * (y - .168f) * .9f), new Vector3(.01f, .0024f + .0018f * chance.NextSingle(), .0026f)));
            foreach (int side in (int[])[-1, 1])
            {
                for (int i = 0; i < 34; i++)
                {
                    // The order of the draws decides where each stain and scratch lands, so
                    // another draw in here changes all that come later, on the second side too.
                    float y = .09f + chance.NextSingle() * .16f, z = -.01f + chance.NextSingle() * .075f;
                    blade.Paint(new(new(.2f, .09f, .05f, .25f + .35f * chance.NextSingle())) { Blend = .003f },
                        Ball(new(side * .003f, y, z), new Vector3(.003f, .002f + .009f * chance.NextSingle(), .002f + .006f * chance.NextSingle())));
                }
                for (int i = 0; i < 16; i++)
                {
                    Vector3 at = new(side * .0022f, .09f + chance.NextSingle() * .15f, .01f + chance.NextSingle() * .05f);
                    blade.Paint(new(new(.66f, .65f, .62f, .7f)) { Blend = .0005f },
                        Limb(at, at + new Vector3(0, .01f * (chance.NextSingle() - .5f), .006f + .016f * chance.NextSingle()), .0007f, .0002f).Wide(8));
                }
            }

            var beech = Finish.Wood(new(.3f, .17f, .1f), .3f) with { Grain = Quaternion.Identity };
            var handle = cleaver.Piece("Handle", beech, grain: .7f);
            handle.Add(beech.Clay with { Blend = .004f }, Block(new(0, .012f, -.001f), new(.0225f, .108f, .029f), .0075f),
                Ball(new(0, -.046f, .002f), new Vector3(.0128f, .021f, .0188f)));
            handle.Carve(beech.Clay with { Blend = .006f }, Ball(new(0, .012f, .0305f), new Vector3(.03f, .036f, .0165f)));
            // the tang shows along both edges
            var tang = cleaver.Piece("Tang", steel, grain: .6f);
            tang.Add(steel, Block(new(0, .012f, -.0012f), new(.0046f, .106f, .0294f), .0012f));
            // The same hollow as in the handle, but .0005 further out, so the cut is shallower and
            // the steel stays just proud of the wood. Both have to be moved together.
            tang.Carve(steel.Clay with { Blend = .006f }, Ball(new(0, .012f, .031f), new Vector3(.03f, .036f, .0165f)));
            // The rivets reach .0119 to each side, a little more than the handle's half width of
            // .01125, so their ends show.
            foreach (float y in (float[])[.048f, .012f, -.024f])
                tang.Add(Finish.Brass.Clay with { Blend = .0004f }, Cone(new(-.0119f, y, -.003f), new(.0119f, y, -.003f), .0037f, .0037f, .0006f));
        },
    };
}
