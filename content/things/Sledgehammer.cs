/*
 * Builds one shared Thing for a sledgehammer, with its holds, sounds and a Shape function that
 * models it with y running up the handle and the head lying along z. Shape makes the handle first,
 * then the tape, the head and the wedge, whose heights depend on one another. Dents, chips and
 * scratches are scattered by one random sequence that runs through the whole function.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Sledgehammer
{
    public static readonly Thing Thing = new("Sledgehammer")
    {
        Description = "Opens what has no handle.",
        Weight = 5.6f, Scale = .36f,
        RightHand = new(new(0, 0, 0), new(0, -.1f, 1), new(1, 0, 0)), LeftHand = new(new(0, -.27f, 0), new(0, -.1f, 1), new(-1, 0, 0)),
        Solid = [new(new(-.017f, -.36f, -.02f), new(.017f, .47f, .02f)), new(new(-.033f, .445f, -.088f), new(.033f, .512f, .088f))],
        Portrait = new(10, -66, -42),
        Sounds = new()
        {
            Use = Blows.Swing("sledgehammer", 230, .5f), Hit = Blows.Metal("sledgehammer", 620, .3f, .8f), Draw = Blows.Soft("sledgehammer", 120, .35f),
            Keep = Blows.Wood("sledgehammer", 160, .4f)
        },
        Shape = hammer =>
        {
            var hickory = Finish.Wood(new(.58f, .4f, .24f), .3f) with { Grain = Quaternion.Identity };
            var handle = hammer.Piece("Handle", hickory);
            Clay wood = hickory.Clay with { Blend = .012f };
            handle.Add(wood, Limb(new(0, .53f, 0), new(0, -.3f, 0), .0178f, .0166f).Wide(.84f, 1.14f),
                Limb(new(0, -.28f, 0), new(0, -.36f, 0), .0158f, .0212f).Wide(.84f, 1.14f));
            // These flatten the limbs' round ends, at y -.368 and .519. The head's top is at .509,
            // so the handle stands .01 above it, and the wedge is set across that cut at .5185.
            handle.Carve(hickory.Clay with { Blend = .003f }, Block(new(0, -.388f, 0), new(.1f, .04f, .1f), .001f),
                Block(new(0, .539f, 0), new(.1f, .04f, .1f), .001f));
            // dark where hands have been, bruised where the blow missed
            foreach (float y in (float[])[0, -.26f])
                handle.Paint(new(new(.22f, .14f, .09f, .6f)) { Blend = .05f }, Ball(new(0, y, 0), new Vector3(.04f, .05f, .04f)));
            // The seed is fixed and the generator is made anew in each call, so the marks fall in
            // the same places each time. The handle and the head draw from it in turn: one more
            // draw here moves every later mark.
            Random chance = new(2);
            // Spreads a draw from 0 up to 1 evenly over -most to most. With most at .012, a draw
            // of .75 gives .006.
            float Lot(float most) => (chance.NextSingle() * 2 - 1) * most;
            for (int i = 0; i < 12; i++)
                handle.Carve(hickory.Clay with { Color = new(.34f, .22f, .13f), Blend = .003f },
                    Ball(new(Lot(.012f), .4f + Lot(.035f), i % 3 == 0 ? -.021f : .021f), new Vector3(.005f, .002f + .006f * chance.NextSingle(), .0032f)));

            var tape = hammer.Piece("Tape", Finish.Rubber, grain: .7f);
            // Each turn is .0145 long and the next starts .0135 higher, so they overlap by .001.
            // The last ends near y .4555, tucked under the head, whose underside is at .448.
            for (int i = 0; i < 7; i++)
                tape.Add(Finish.Rubber.Clay with { Blend = .0015f }, Cone(new(0, .36f + i * .0135f, .0005f), new(0, .3745f + i * .0135f, .0005f), .0196f,
                    .0191f, .0014f).Wide(.86f, 1.14f).Turned(pitch: 3, roll: 3));

            // forged with eight sides, and mushroomed by a thousand blows
            var steel = Finish.Painted(new(.13f, .15f, .17f), .35f);
            var head = hammer.Piece("Head", steel, grain: .6f);
            head.Add(steel.Clay with { Blend = .003f }, Block(new(0, .4785f, 0), new(.061f, .061f, .15f), .004f));
            // Makes the square bar eight-sided. Each cube's centre is .0865 from the axis and its
            // half width is .05, so its near face cuts at .0365, while the bar's corners reach
            // about .0431.
            foreach (int roll in (int[])[45, 135, 225, 315])
                head.Carve(steel.Clay with { Blend = .002f }, Block(new(MathF.Sin(roll * Maths.Radians) * .0865f,
                    .4785f + MathF.Cos(roll * Maths.Radians) * .0865f, 0), new(.1f), .002f).Turned(roll: roll));
            head.Carve(steel.Clay with { Blend = .012f }, Ball(new(.043f, .4785f, 0), new Vector3(.0165f, .04f, .03f)),
                Ball(new(-.043f, .4785f, 0), new Vector3(.0165f, .04f, .03f)));
            Clay bare = new(new(.5f, .5f, .49f)) { Blend = .003f };
            foreach (int end in (int[])[-1, 1])
            {
                // Each face starts inside the block, which ends at z .075, and stands .008 beyond
                // it. It widens from .0302 to .0318, past the block's half width of .0305, and so
                // forms the lip.
                head.Add(bare, Cone(new(0, .4785f, end * .067f), new(0, .4785f, end * .083f), .0302f, .0318f, .0045f));
                for (int i = 0; i < 9; i++)
                {
                    // Nine steps of .7 radians reach 5.6, short of a full turn, so no chip lands
                    // on the first. Adding end turns the two faces' chips by different amounts, so
                    // they don't mirror each other.
                    float angle = i * .7f + end;
                    head.Carve(bare with { Color = new(.4f, .395f, .38f) },
                        Ball(new(MathF.Sin(angle) * .0325f, .4785f + MathF.Cos(angle) * .0325f, end * .081f),
                            new Vector3(.004f + .003f * chance.NextSingle())));
                }
                for (int i = 0; i < 6; i++) head.Carve(bare, Ball(new(Lot(.02f), .4785f + Lot(.02f), end * .0855f), new Vector3(.007f, .007f, .0035f)));
            }
            for (int i = 0; i < 26; i++)
            {
                // Even scratches go on one cheek and odd ones on the other, at x .03 just under
                // the surface at .0305, so that the paint reaches it.
                Vector3 at = new(i % 2 == 0 ? .03f : -.03f, .4785f + Lot(.02f), Lot(.06f));
                head.Paint(bare with { Color = bare.Color.WithAlpha(.7f), Blend = .001f },
                    Limb(at, at + new Vector3(0, Lot(.012f), Lot(.015f)), .0014f, .0004f).Wide(6));
            }

            var wedge = hammer.Piece("Wedge", Finish.Steel);
            wedge.Add(Finish.Steel, Block(new(0, .5185f, 0), new(.004f, .006f, .03f), .0008f));
        },
    };
}
