/*
 * Describes the wooden crate as one static Thing with a Shape function that models it when called.
 * Boards, ends and posts are separate pieces, since the grain of their wood runs in different
 * directions; a dark block fills the inside, and stencils and nails come last. Nearly every place
 * is worked out from half, the half size of the crate. Small irregularities come from one seeded
 * Random, so each build gives the same crate as long as the draws keep their order.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Crate
{
    /// <summary>
    /// Has to stay above Thing, whose solid reads it while the static fields are being set in
    /// written order.
    /// </summary>
    static readonly Vector3 half = new(.26f, .21f, .34f);

    public static readonly Thing Thing = new("Crate")
    {
        Description = "Something in it moves when you do.",
        Weight = 14, Scale = .85f,
        RightHand = new(new(.275f, -.02f, 0), new(0, -.2f, 1), new(1, 0, 0)), LeftHand = new(new(-.275f, -.02f, 0), new(0, -.2f, 1), new(-1, 0, 0)),
        Solid = [new(-half, half)],
        Portrait = new(20, -38, 0),
        Sounds = new()
        {
            Use = Blows.Wood("crate", 95, .5f), Hit = Blows.Wood("crate", 120, .8f), Draw = Blows.Soft("crate", 120, .25f), Keep = Blows.Wood("crate", 90, .5f)
        },
        Shape = crate =>
        {
            // Boards run along the crate, those at its ends across it.
            Finish pine = Finish.Wood(new(.58f, .43f, .28f), .12f), across = pine with { Grain = Quaternion.Euler(0, 0, 90) },
                upright = pine with { Grain = Quaternion.Identity };
            Random chance = new(12);
            // Gives a value from -most up to most, and uses up one draw.
            float Lot(float most) => (chance.NextSingle() * 2 - 1) * most;
            // Each call draws a new tint, between .84 and 1.16 times the pine's colour. Blocks
            // added with one call share it.
            Clay Board() => pine.Clay with { Color = pine.Clay.Color * (1 + Lot(.16f)), Blend = .0015f };

            Place sides = crate.Piece("Boards", pine), ends = crate.Piece("Ends", across), posts = crate.Piece("Posts", upright);
            const int rows = 4;
            // Four rows make boards .105 high and .13 wide. The centres then lie half a board in
            // from the edge: y is -.1575, -.0525, .0525 and .1575.
            float high = half.Y * 2 / rows, wide = half.X * 2 / rows;
            for (int i = 0; i < rows; i++)
            {
                float y = -half.Y + (i + .5f) * high, x = -half.X + (i + .5f) * wide;
                foreach (int side in (int[])[-1, 1])
                {
                    // The .006 taken off the height is the gap between two boards, and what .0015
                    // of shift and a slight turn leave of it keeps them apart.
                    sides.Add(Board(), Block(new(side * (half.X - .02f), y + Lot(.0015f), Lot(.002f)), new(.016f, high - .006f, half.Z * 2 - .036f), .003f)
                        .Turned(pitch: Lot(.35f)));
                    sides.Add(Board(), Block(new(x + Lot(.0015f), side * (half.Y - .009f), Lot(.002f)), new(wide - .006f, .016f, half.Z * 2 - .004f), .003f)
                        .Turned(yaw: Lot(.35f)));
                    ends.Add(Board(), Block(new(Lot(.002f), y + Lot(.0015f), side * (half.Z - .02f)), new(half.X * 2 - .034f, high - .006f, .016f), .003f)
                        .Turned(roll: Lot(.35f)));
                }
            }
            // One board is broken, and it is dark behind it.
            sides.Carve(Board() with { Color = new(.72f, .56f, .38f) }, Block(new(half.X, half.Y * .25f, .1f), new(.06f, high * .5f, .05f), .004f)
                .Turned(pitch: 24), Block(new(half.X, half.Y * .3f, .135f), new(.06f, high * .32f, .05f), .004f).Turned(pitch: -31));
            var dark = crate.Piece("Inside", Finish.Rubber);
            // Ends at x .226, just behind the side boards' inner face at .232. The broken board is
            // cut down to .23, so the hole goes right through and shows this block.
            dark.Add(Finish.Rubber, Block(default, (half - new Vector3(.034f)) * 2, .01f));

            foreach (int right in (int[])[-1, 1])
                foreach (int front in (int[])[-1, 1])
                {
                    // Two posts meet at each corner, one on the side and one on the end, and stand
                    // out beyond the boards.
                    posts.Add(Board(), Block(new(right * (half.X - .006f), 0, front * (half.Z - .04f)), new(.014f, half.Y * 2 - .036f, .062f), .003f));
                    posts.Add(Board(), Block(new(right * (half.X - .045f), 0, front * (half.Z - .006f)), new(.062f, half.Y * 2 - .036f, .014f), .003f));
                }
            ends.Add(Board(), Block(new(0, half.Y * .35f, half.Z - .003f), new(half.X * 1.1f, .045f, .02f), .005f),
                Block(new(0, half.Y * .35f, -half.Z + .003f), new(half.X * 1.1f, .045f, .02f), .005f));

            // Stencilled: this side up.
            Clay ink = new(new(.1f, .09f, .1f, .75f)) { Blend = .002f, Relief = .0007f };
            foreach (int side in (int[])[-1, 1])
                foreach (float z in (float[])[-.14f, -.04f])
                {
                    // The blocks are centred on the crate's outer face but .05 deep, so the ink
                    // reaches the boards, which lie .012 further in.
                    sides.Paint(ink, Block(new(side * half.X, -.035f, z), new(.05f, .085f, .016f)), Block(new(side * half.X, -.09f, z), new(.05f, .01f, .07f)));
                    // Two bars turned against each other by 45 degrees form the head of the arrow.
                    sides.Paint(ink, Block(new(side * half.X, .008f, z - .015f), new(.05f, .012f, .052f)).Turned(pitch: 45),
                        Block(new(side * half.X, .008f, z + .015f), new(.05f, .012f, .052f)).Turned(pitch: -45));
                }

            var rust = Finish.Metal(new(.26f, .19f, .15f), .2f, new(.5f, .45f, .4f, .5f));
            var nails = crate.Piece("Nails", rust, grain: .6f, isFine: true);
            for (int i = 0; i < rows; i++)
                foreach (int right in (int[])[-1, 1])
                    foreach (int front in (int[])[-1, 1])
                    {
                        // Pulls the rows a little towards the middle, so that the outer nails keep
                        // away from the ends of the posts and the edges of the boards.
                        float y = (-half.Y + (i + .5f) * high) * .92f, x = (-half.X + (i + .5f) * wide) * .96f;
                        nails.Add(rust, Head(new(right * (half.X + .0012f), y + .02f, front * (half.Z - .04f + Lot(.006f)))),
                            Head(new(right * (half.X + .0012f), y - .02f, front * (half.Z - .04f + Lot(.006f)))));
                        // In the second nail, right chooses between top and bottom instead of left
                        // and right.
                        nails.Add(rust, Head(new(right * (half.X - .045f + Lot(.006f)), y, front * (half.Z + .0012f))),
                            Head(new(x + Lot(.02f), right * (half.Y - .0005f), front * (half.Z - .02f))));
                    }

            static Shape Head(Vector3 at) => Ball(at, .0034f);
        },
    };
}
