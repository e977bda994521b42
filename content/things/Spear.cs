/*
 * Builds one shared Thing for a boar spear, with its holds, sounds and a Shape function that
 * models it with y running from the foot to the point. Shape lays down the shaft, the leather, the
 * iron head and the foot in turn, each overlapping the wood it sits on. One generator with a fixed
 * seed supplies the crookedness, the saw cuts and the stains, so their order of drawing decides
 * where each falls.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Spear
{
    public static readonly Thing Thing = new("Boar Spear")
    {
        Description = "The bar keeps what you have hit from coming any closer.",
        Weight = 2.1f, Scale = .36f,
        RightHand = new(new(0, 0, 0), new(0, -.1f, 1), new(1, 0, 0)), LeftHand = new(new(0, -.42f, 0), new(0, -.1f, 1), new(-1, 0, 0)),
        Solid = [new(new(-.017f, -.72f, -.017f), new(.017f, .8f, .017f)), new(new(-.02f, .8f, -.075f), new(.02f, 1.15f, .075f))],
        Portrait = new(6, -70, -45),
        Sounds = new()
        {
            Use = Blows.Swing("spear", 520, .28f), Hit = Blows.Wood("spear", 330, .5f), Draw = Blows.Soft("spear", 210, .25f),
            Keep = Blows.Wood("spear", 300, .3f)
        },
        Shape = spear =>
        {
            // a young ash with its knots, and not quite straight
            var ash = Finish.Wood(new(.42f, .29f, .18f), .3f) with { Grain = Quaternion.Identity };
            var shaft = spear.Piece("Shaft", ash);
            Clay wood = ash.Clay with { Blend = .01f };
            Random chance = new(6);
            float Lot(float most) => (chance.NextSingle() * 2 - 1) * most;
            Vector3 last = new(0, -.7f, 0);
            const int pieces = 12;
            for (int i = 1; i <= pieces; i++)
            {
                // Twelve limbs of .13 run from y -.7 to .86, each starting where the last ended,
                // so the shaft has no gaps. Joints stray sideways by up to .0022, but the final
                // one is held at x and z 0, so the wood meets the head on its axis.
                Vector3 next = new(i == pieces ? 0 : Lot(.0022f), -.7f + i * 1.56f / pieces, i == pieces ? 0 : Lot(.0022f));
                shaft.Add(wood, Limb(last, next, .0152f, .0152f));
                last = next;
            }
            for (int i = 0; i < 9; i++)
            {
                // A step of 2.4 radians, about 137 degrees, with a rise of .155 winds the knots
                // round the shaft, so that neighbours don't line up.
                float angle = i * 2.4f, y = -.62f + i * .155f;
                Vector3 at = new(MathF.Sin(angle) * .0135f, y, MathF.Cos(angle) * .0135f);
                shaft.Add(ash.Clay with { Color = new(.3f, .19f, .11f), Blend = .005f }, Ball(at, new Vector3(.0045f, .0075f, .0045f)));
                // Must follow the Add, since it pits the knot's outer tip. Scaling x and z by 1.35
                // moves the centre out from .0135 to about .018 and leaves the height alone.
                shaft.Carve(ash.Clay with { Color = new(.2f, .12f, .07f), Blend = .002f }, Ball(at * new Vector3(1.35f, 1, 1.35f), .0022f));
            }
            // cut by teeth below the head
            for (int i = 0; i < 7; i++)
                shaft.Carve(ash.Clay with { Color = new(.62f, .47f, .3f), Blend = .002f },
                    Limb(new(Lot(.012f), .66f + i * .013f, .0155f), new(Lot(.012f), .675f + i * .012f, .0155f), .0024f, .001f));

            var leather = Finish.Plastic(new(.17f, .09f, .05f), .3f);
            var wound = spear.Piece("Leather", leather, grain: .7f);
            // Turns are .0138 long and start .0135 apart, so they overlap slightly. The last
            // starts below the upper limit but may end beyond it: from -.085 to .085 there are
            // thirteen, the last running from .077 to about .091. Equal limits add nothing.
            void Wind(float from, float to)
            {
                for (float y = from; y < to; y += .0135f)
                    wound.Add(leather.Clay with { Blend = .0015f },
                        Cone(new(0, y, 0), new(0, y + .0138f, 0), .0202f, .0194f, .0042f).Turned(pitch: 4, roll: 5));
            }
            Wind(-.085f, .085f);
            // Centred on y -.42, where LeftHand holds; the winding before it is centred on the
            // right hand at 0.
            Wind(-.5f, -.34f);

            var iron = Finish.Metal(new(.3f, .295f, .29f), .5f, new(.7f, .69f, .66f, .7f));
            var head = spear.Piece("Head", iron, grain: .55f);
            // the blade: a long leaf with a ridge
            const float from = .93f, to = 1.15f;
            // Half the blade's width at a height. The height is mapped to .07 at the base and 1 at
            // the tip, and the power .62 pulls the widest point down to about y .99. At the tip
            // the sine of a rounded pi can fall just below zero, and a fractional power of that
            // would be NaN, hence the Max.
            float Broad(float y) => .0335f * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow((y - from) / (to - from) * .93f + .07f, .62f))), .8f);
            const int steps = 22;
            for (int i = 0; i < steps; i++)
            {
                float y = from + (to - from) * i / steps, next = from + (to - from) * (i + 1) / steps;
                // Each slice is .01 high and ends at the width where the next begins. The floor of
                // .0012 keeps a little iron at the tip, where Broad falls to zero.
                head.Add(iron.Clay with { Blend = .0025f },
                    Limb(new(0, y, 0), new(0, next, 0), MathF.Max(.0012f, Broad(y)), MathF.Max(.0012f, Broad(next))).Wide(.13f));
            }
            head.Add(iron.Clay with { Blend = .0035f }, Cone(new(0, .78f, 0), new(0, .935f, 0), .0205f, .0115f, .001f),
                Limb(new(0, .93f, 0), new(0, 1.12f, 0), .0105f, .0018f).Wide(.62f, .6f));
            // the bar, and what it is riveted with
            head.Add(iron.Clay with { Blend = .003f }, Cone(new(0, .862f, -.066f), new(0, .862f, .066f), .0072f, .0072f, .002f),
                Ball(new(0, .862f, -.068f), .0092f), Ball(new(0, .862f, .068f), .0092f));
            // The radius shrinks with height to follow the tapering socket: at y .826 the band is
            // .0191 and the socket about .0178, so it stands slightly proud.
            foreach (float y in (float[])[.783f, .826f, .9f])
                head.Add(iron, Cone(new(0, y - .0035f, 0), new(0, y + .0035f, 0), .0214f - (y - .78f) * .05f, .0214f - (y - .78f) * .05f, .0012f));
            head.Add(iron, Cone(new(-.0212f, .804f, 0), new(.0212f, .804f, 0), .0035f, .0035f, .001f));
            // whetted, and dark where nobody wiped it
            head.Paint(new(new(.62f, .62f, .61f, .85f)) { Blend = .003f }, Block(new(0, 1.04f, .036f), new(.02f, .24f, .026f), .002f),
                Block(new(0, 1.04f, -.036f), new(.02f, .24f, .026f), .002f));
            for (int i = 0; i < 16; i++)
                head.Paint(new(new(.17f, .07f, .04f, .55f)) { Blend = .003f },
                    Ball(new(Lot(.006f), .93f + i * .006f, Lot(.02f)), new Vector3(.004f, .003f + .006f * chance.NextSingle(), .004f)));

            var foot = spear.Piece("Foot", iron, grain: .6f);
            foot.Add(iron.Clay with { Blend = .002f }, Cone(new(0, -.702f, 0), new(0, -.655f, 0), .0166f, .0172f, .001f),
                Cone(new(0, -.728f, 0), new(0, -.7f, 0), .004f, .0162f, .0012f));
        },
    };
}
