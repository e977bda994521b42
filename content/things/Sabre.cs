/*
 * Describes a sabre as data and builds its model in Shape: a blade in short straight limbs along a
 * curve, then paint, guard and handle. The local function On gives the points of that curve, and
 * both the blade and its paint go through it, so they bend together. Long and Bends also size the
 * second box in Solid. The handle is around the origin, with the point up along y and the edge
 * towards positive z.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Sabre
{
    /// <summary>Metres from the grip to the point, and by how much the blade bends back on its way there.</summary>
    const float Long = .78f, Bends = .085f;

    public static readonly Thing Thing = new("Hungry Sabre")
    {
        Description = "It cuts whatever it points at, and drinks from whoever holds it.",
        Weight = 1.1f, Scale = .4f,
        RightHand = new(new(0, 0, 0), new(0, -.1f, 1), new(1, 0, 0)),
        Solid = [new(new(-.018f, -.075f, -.05f), new(.018f, .08f, .05f)), new(new(-.006f, .08f, -Bends), new(.006f, Long, .03f))],
        Portrait = new(8, -74, -40),
        Sounds = new()
        {
            Use = Blows.Swing("sabre", 620, .28f), Hit = Blows.Metal("sabre", 1750, .45f, .5f), Draw = Blows.Metal("sabre drawn", 2900, .5f, .3f),
            Keep = Blows.Metal("sabre kept", 1900, .2f, .25f)
        },
        Shape = sabre =>
        {
            var steel = Finish.Metal(new(.3f, .3f, .33f), .75f, new(.85f, .84f, .82f, .6f));
            var blade = sabre.Piece("Blade", steel, grain: .5f);
            // Has to stay a constant: On is a static local function and could not use an ordinary
            // local variable.
            const int parts = 14;
            for (int i = 0; i < parts; i++)
            {
                // Narrows from .014 to about .0084 for the last limb. Wide then flattens it, so
                // .014 becomes .0028 to the side and .0161 from front to back.
                float wide = .014f - .006f * i / parts;
                blade.Add(steel.Clay with { Blend = .003f }, Limb(On(i), On(i + 1), wide, wide - .0005f).Wide(.2f, 1.15f));
            }
            // thin towards its edge, and red where it has drunk
            Clay ground = new(new(.7f, .69f, .68f)) { Blend = .0008f }, red = new(new(.34f, .02f, .03f, .85f)) { Blend = .002f };
            for (int i = 0; i < parts; i++)
            {
                blade.Paint(ground, Limb(On(i) + new Vector3(0, 0, .015f), On(i + 1) + new Vector3(0, 0, .0145f), .004f, .004f));
                // .003 to the side is just about where the flattened blade has its surface, so the
                // red lands on both faces.
                foreach (int side in (int[])[-1, 1])
                    blade.Paint(red, Limb(On(i) + new Vector3(side * .003f, 0, -.004f), On(i + 1) + new Vector3(side * .003f, 0, -.004f), .0024f, .0022f));
            }

            var brass = Finish.Brass;
            var guard = sabre.Piece("Guard", brass, grain: .6f);
            guard.Add(brass.Clay with { Blend = .004f }, Block(new(0, .066f, 0), new(.03f, .008f, .085f), .003f),
                Ball(new(0, .066f, -.043f), .0085f), Limb(new(0, .066f, .04f), new(0, .02f, .058f), .0055f, .0048f),
                Limb(new(0, .02f, .058f), new(0, -.04f, .05f), .0048f, .0046f), Limb(new(0, -.04f, .05f), new(0, -.07f, .012f), .0046f, .006f),
                Ball(new(0, -.07f, 0), new Vector3(.013f, .01f, .017f)));
            var leather = Finish.Plastic(new(.05f, .035f, .04f), .3f);
            var grip = sabre.Piece("Handle", leather, grain: .7f);
            grip.Add(leather.Clay with { Blend = .006f }, Limb(new(0, .06f, 0), new(0, -.062f, -.002f), .0125f, .0135f).Wide(.85f, 1.2f));
            for (int i = 0; i < 9; i++)
                grip.Carve(leather.Clay with { Blend = .002f }, Tube(new(0, .05f - i * .0125f, 0), new(0, .0485f - i * .0125f, 0), .0165f, .0165f, .0022f));

            // Height grows evenly and the bend with its square, so the blade leaves the guard
            // straight. Part 0 is at y .07, the guard's top, part 7 at .425 and -.021 back, part
            // 14 at .78 and -.085. Without the cast the division would give whole numbers.
            static Vector3 On(int part)
            {
                float up = (float)part / parts;
                return new(0, .07f + (Long - .07f) * up, -Bends * up * up);
            }
        },
    };
}
