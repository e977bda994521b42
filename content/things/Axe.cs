/*
 * Describes the fire axe as one static Thing: its handling data, its sounds and a Shape function
 * that models it. The model is built when Shape is called, one piece after another: handle, tape,
 * head, wedge. Within a piece, solids are added first, then carved, then painted, so that cuts
 * find material and colour lands on the finished surface. The pieces share one set of coordinates,
 * with the right hand at the origin and the blade towards positive z.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Axe
{
    public static readonly Thing Thing = new("Fire Axe")
    {
        Description = "Break glass in case of anything.",
        Weight = 2.4f, Scale = .34f,
        RightHand = new(new(0, 0, 0), new(0, -.1f, 1), new(1, 0, 0)), LeftHand = new(new(0, -.16f, -.012f), new(0, -.1f, 1), new(-1, 0, 0)),
        Solid = [new(new(-.016f, -.24f, -.03f), new(.016f, .5f, .03f)), new(new(-.018f, .4f, -.09f), new(.018f, .53f, .16f))],
        Portrait = new(8, -70, -42),
        Sounds = new()
        {
            Use = Blows.Swing("axe", 420), Hit = Blows.Metal("axe", 1150, .35f), Draw = Blows.Soft("axe", 190, .2f), Keep = Blows.Wood("axe", 240, .25f)
        },
        Shape = axe =>
        {
            // The handle swings forward below the head and back to its knob.
            var ash = Finish.Ash with { Grain = Quaternion.Identity };
            var handle = axe.Piece("Handle", ash);
            Vector3[] line = [new(0, .53f, 0), new(0, .4f, .001f), new(0, .25f, .008f), new(0, .1f, .006f), new(0, -.03f, -.003f), new(0, -.13f, -.012f),
                new(0, -.2f, -.01f), new(0, -.236f, .006f)];
            // Read by the same index as the points above, so a new point needs a new thickness
            // too. Eight points give seven limbs, each starting with the radius the last one ended
            // on.
            float[] thick = [.0185f, .0185f, .0175f, .0165f, .017f, .017f, .0185f, .022f];
            for (int i = 1; i < line.Length; i++)
                handle.Add(ash.Clay with { Blend = .012f }, Limb(line[i - 1], line[i], thick[i - 1], thick[i]).Wide(.68f, 1.12f));
            handle.Carve(ash.Clay with { Blend = .002f }, Block(new(0, -.272f, .02f), new(.1f, .04f, .1f), .001f).Turned(pitch: -28));
            // Chips and a burn.
            for (int i = 0; i < 9; i++)
                handle.Carve(ash.Clay with { Color = new(.42f, .3f, .19f), Blend = .002f },
                    Ball(new(i % 2 == 0 ? .0158f : -.0158f, .33f - i * .047f, .012f - i * 5 % 7 * .004f), new Vector3(.0035f, .011f, .0035f)));
            handle.Paint(new(new(.13f, .09f, .06f, .75f)) { Blend = .03f }, Ball(new(.012f, .34f, .01f), new Vector3(.02f, .035f, .03f)));

            var tape = axe.Piece("Tape", Finish.Rubber);
            // Each winding is .0145 long but sits .0135 below the last, so neighbours overlap by
            // .001 and no gap opens. The step in z follows the bend of the handle.
            for (int i = 0; i < 13; i++)
                tape.Add(Finish.Rubber.Clay with { Blend = .0015f }, Cone(new(0, .052f - i * .0135f, .005f - i * .0012f),
                    new(0, .0375f - i * .0135f, .0038f - i * .0012f), .0188f, .0192f, .0014f).Wide(.72f, 1.12f));

            var red = Finish.Painted(new(.5f, .06f, .05f), .5f);
            var head = axe.Piece("Head", red, grain: .5f);
            // The blade block is .15 high. The two cylinders carved out below leave .137 - .101 =
            // .036 on either side of its middle, a waist of .072, the height of the first block.
            head.Add(red.Clay with { Blend = .004f }, Block(new(0, .458f, .01f), new(.034f, .072f, .062f), .006f),
                Block(new(0, .458f, .085f), new(.03f, .15f, .14f), .003f));
            // The pick behind.
            head.Add(red.Clay with { Blend = .008f }, Cone(new(0, .462f, -.012f), new(0, .45f, -.102f), .022f, .0035f, .001f).Wide(.62f, 1.2f));
            // Hollowed above and below, thinner and thinner towards the round edge.
            foreach (int up in (int[])[-1, 1])
                head.Carve(red.Clay with { Blend = .002f },
                    Cone(new(-.1f, .458f + up * .137f, .042f), new(.1f, .458f + up * .137f, .042f), .101f, .101f, .001f));
            head.BothSides(side =>
            {
                side.Carve(red.Clay with { Blend = .002f }, Block(new(-.0575f, .458f, .1f), new(.1f, .3f, .4f), .001f).Turned(yaw: 6.6f));
                side.Carve(red.Clay with { Blend = .0008f }, Block(new(-.0516f, .458f, .154f), new(.1f, .3f, .05f), .001f).Turned(yaw: 14));
            });
            // With .164 of wall inside radius .3, the cut leaves a disc of radius .136, which
            // rounds the edge. The bare band painted below starts at .15 - .0225 = .1275, so about
            // .0085 of steel shows.
            head.Carve(red.Clay with { Blend = .0008f }, Tube(new(-.1f, .458f, .02f), new(.1f, .458f, .02f), .3f, .3f, .164f));
            // The eye is slightly wider than the handle in it (.0192 * .7 = .0134 against .0185 *
            // .68 = .0126), which leaves a dark seam.
            head.Carve(new(new(.08f, .05f, .04f)) { Blend = .0006f }, Cone(new(0, .36f, 0), new(0, .6f, 0), .0192f, .0192f, .001f).Wide(.7f, 1.14f));
            // Ground to bare steel, and bare where it has hit something.
            Clay bare = new(new(.4f, .4f, .41f)) { Blend = .0012f };
            head.Paint(bare, Tube(new(-.1f, .458f, .02f), new(.1f, .458f, .02f), .15f, .15f, .0225f));
            head.Paint(bare, Ball(new(0, .45f, -.104f), .016f));
            // A fixed seed gives the same scratches at every build; one more draw in the loop
            // would move those after it.
            Random chance = new(3);
            for (int i = 0; i < 26; i++)
            {
                Vector3 at = new(i % 2 == 0 ? .011f : -.011f, .458f + (chance.NextSingle() - .5f) * .11f, .02f + chance.NextSingle() * .1f);
                head.Paint(bare with { Color = bare.Color.WithAlpha(.7f), Blend = .0008f },
                    Limb(at, at + new Vector3(0, (chance.NextSingle() - .5f) * .02f, .004f + chance.NextSingle() * .016f), .0011f, .0003f).Wide(8));
            }

            var wedge = axe.Piece("Wedge", Finish.Steel);
            wedge.Add(Finish.Steel, Block(new(0, .5315f, 0), new(.004f, .006f, .03f), .0008f));
        },
    };
}
