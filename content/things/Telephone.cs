/*
 * Builds the phone as a Thing in a public static field, where Things.All finds it by reflection.
 * Nothing is sculpted as the class loads: Thing.Model runs the Shape delegate when the pieces are
 * first needed, and keeps the result. Z points away from the holder, so the screen lies at
 * negative Z and the camera at positive Z.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Telephone
{
    static readonly Finish black = Finish.Plastic(new(.035f, .035f, .04f), .6f);

    /// <summary>The middle of its screen, which looks at whoever holds it.</summary>
    public static readonly Vector3 Screen = new(0, .105f, -.0007f);
    /// <summary>
    /// Has to stay within the body's face of .157 by .078: this leaves .0055 at each side.
    /// </summary>
    public static readonly Vector2 ScreenSize = new(.146f, .07f);

    public static readonly Thing Thing = new("Telephone")
    {
        Description = "Somebody's, with a handle for filming. Four percent, no signal, ninety-one pictures of the same door.",
        Weight = .4f, Scale = .17f, RightHand = Handle.Right, LeftHand = Handle.Below, Muzzle = new(-.055f, .125f, .02f), Portrait = new(8, -158, 0),
        Solid = [new(new(-.08f, .065f, -.002f), new(.08f, .146f, .012f)), new(new(-.016f, -.085f, -.05f), new(.016f, .065f, .02f))],
        Sounds = new()
        {
            Use = Forces.Shutter, Draw = Blows.Soft("telephone drawn", 420, .15f), Keep = Blows.Soft("telephone put away", 380, .15f),
            Hit = Blows.Soft("telephone", 700, .3f)
        },
        Shape = phone =>
        {
            Finish steel = Finish.Steel, rubber = Finish.Rubber;
            phone.Grip(rubber);
            var clamp = phone.Piece("Clamp", steel, grain: .6f);
            // The upright strip at Z .013 joins both jaws; the body ends at .0045 + .00475 =
            // .00925, so they don't touch.
            clamp.Add(steel, Cone(new(0, .008f, -.006f), new(0, .064f, .004f), .0075f, .0075f, .001f), Block(new(0, .066f, .005f), new(.05f, .008f, .018f),
                .002f), Block(new(0, .146f, .005f), new(.03f, .005f, .018f), .0015f), Block(new(0, .106f, .013f), new(.012f, .08f, .003f), .001f));
            var body = phone.Piece("Body", black, grain: .7f);
            body.Add(black, Block(new(0, .105f, .0045f), new(.157f, .078f, .0095f), .0035f));
            body.Add(black, Block(new(-.055f, .125f, .0105f), new(.028f, .028f, .004f), .0015f));
            var eyes = phone.Piece("Eyes", Finish.Blued, grain: .4f);
            // Centres .013 apart and radii of .0052 leave .0026 between the lenses.
            foreach (float y in (float[])[-.0065f, .0065f])
                eyes.Add(steel, Cone(new(-.06f, .125f + y, .011f), new(-.06f, .125f + y, .0135f), .0052f, .0048f, .0005f));
            phone.Piece("Flash", Finish.Glowing(new(.5f, .48f, .4f)), grain: .3f).Add(steel, Ball(new(-.048f, .125f, .0125f), .0024f));
        },
    };
}
