/*
 * Defines the bow as one static Thing: weight, grip, solid boxes, sounds and a Shape function that
 * builds the model. Shape lays the riser and its leather wrap first, then runs one loop twice for
 * the two limbs, which differ in the sign of y and in their piece name. Pivot sets the point about
 * which each limb piece sits, while Tip and Rest have to agree with the geometry that Shape
 * builds.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class HuntingBow
{
    /// <summary>Where each limb bends, where the string leaves it, and where the arrow lies above the hand; of the upper half.</summary>
    internal static readonly Vector3 Pivot = new(0, .2f, .012f), Tip = new(0, .735f, -.165f), Rest = new(.009f, .026f, 0);

    public static readonly Thing Thing = new("Hunting Bow")
    {
        Description = "It makes no noise. What it hits usually does.",
        Weight = 1.1f, Scale = .42f,
        LeftHand = new(new(-.012f, -.035f, -.014f), new(.12f, 0, 1), new(-1, 0, 0)),
        Solid = [new(new(-.02f, -.22f, -.03f), new(.02f, .22f, .04f)),
            new(new(-.018f, .2f, -.17f), new(.018f, .76f, .02f)), new(new(-.018f, -.76f, -.17f), new(.018f, -.2f, .02f))],
        Portrait = new(6, -70, -38),
        Sounds = new() { Use = Blows.Twang, Hit = Blows.Wood("bow", 420, .35f), Draw = Blows.Soft("bow", 340, .2f), Keep = Blows.Soft("bow", 280, .25f) },
        Shape = bow =>
        {
            var walnut = Finish.Walnut with { Grain = Quaternion.Identity };
            var riser = bow.Piece("Riser", walnut);
            Vector3[] line = [new(0, -.235f, .008f), new(0, -.15f, .018f), new(0, -.075f, .008f), new(0, -.03f, -.002f), new(0, .015f, .004f),
                new(0, .07f, .02f), new(0, .15f, .02f), new(0, .235f, .008f)];
            // One thickness for each point of line: the loop joins point i - 1 to point i, so
            // eight points give seven limbs. A point added without its thickness would run past
            // the end of this array.
            float[] thick = [.013f, .019f, .018f, .0165f, .016f, .019f, .019f, .013f];
            for (int i = 1; i < line.Length; i++)
                riser.Add(walnut.Clay with { Blend = .012f }, Limb(line[i - 1], line[i], thick[i - 1], thick[i]).Wide(1, 1.25f));
            // the window that the arrow passes
            riser.Carve(walnut.Clay with { Blend = .004f }, Block(new(.021f, .068f, .01f), new(.03f, .1f, .1f), .012f));
            riser.Paint(new(new(.2f, .1f, .05f, .7f)) { Blend = .004f }, Block(new(0, .182f, .02f), new(.06f, .012f, .08f), .001f),
                Block(new(0, -.182f, .02f), new(.06f, .012f, .08f), .001f));

            var leather = Finish.Plastic(new(.17f, .09f, .05f), .22f);
            var wrap = bow.Piece("Wrap", leather);
            for (int i = 0; i < 9; i++)
                wrap.Add(leather.Clay with { Blend = .0015f }, Cone(new(0, -.078f + i * .0105f, .0062f - i * .0008f),
                    new(0, -.0672f + i * .0105f, .0056f - i * .0008f), .0188f, .0192f, .0016f).Wide(1, 1.25f));
            // A shelf just under Rest: centred at y .0215 and .005 high, it ends at .024, which is
            // .002 below the arrow's place at .026.
            wrap.Add(leather.Clay with { Blend = .002f }, Block(new(.013f, .0215f, .006f), new(.016f, .005f, .03f), .002f));

            foreach (int side in (int[])[1, -1])
            {
                var dark = Finish.Wood(new(.16f, .085f, .05f), .6f) with { Grain = Quaternion.Identity };
                Vector3 At(float y, float z) => new(0, y * side, z);
                var limb = bow.Piece(side > 0 ? "Upper limb" : "Lower limb", dark, Pivot with { Y = Pivot.Y * side });
                // The first point, at y .19, lies below the pivot at .2 and within the riser,
                // which goes on to .235, so the joint stays covered. The seventh, y .738 and z
                // -.166, nearly meets Tip at .735 and -.165; move them together.
                Vector3[] arc = [At(.19f, .012f), At(.3f, .004f), At(.42f, -.022f), At(.54f, -.07f), At(.645f, -.126f), At(.705f, -.158f),
                    At(.738f, -.166f), At(.768f, -.158f)];
                foreach (var part in Strand(arc, .0125f, .0068f)) limb.Add(dark.Clay with { Blend = .004f }, part.Wide(1.45f, .55f));
                // a pale edge of horn, and thread where it meets the riser
                limb.Paint(new(new(.6f, .5f, .34f)) { Blend = .002f }, Ball(At(.772f, -.156f), .02f));
                for (int i = 0; i < 5; i++)
                    limb.Add(new(new(.42f, .07f, .05f)) { Blend = .001f },
                        Cone(At(.2f + i * .005f, .0115f), At(.2046f + i * .005f, .0112f), .0138f, .0138f, .001f).Wide(1.45f, .66f));
            }
        },
    };
}
