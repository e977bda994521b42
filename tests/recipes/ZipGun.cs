/*
 * Models a small gun as a thing to hold: where both hands grip it, where shots leave it, its solid
 * boxes, its two visible pieces and its sounds.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class ZipGun
{
    public static readonly Thing Thing = new("Zip Gun")
    {
        Description = "A water pipe, a nail and somebody's courage.", Weight = .8f, Scale = .14f,
        RightHand = new(new(.012f, -.02f, -.012f), new(0, -.15f, 1), new(1, 0, -.1f)),
        LeftHand = new(new(-.02f, -.035f, .006f), new(.35f, -.1f, 1), new(-1, -.1f, .3f)),
        Muzzle = new(0, .046f, .2f),
        Solid = [new(new(-.014f, .025f, -.055f), new(.014f, .062f, .2f)), new(new(-.014f, -.08f, -.05f), new(.014f, .025f, .02f))],
        Shape = gun =>
        {
            // The barrel ends at (0, .046, .2), which is also the Muzzle and the front of the
            // upper solid box; a longer barrel has to move all three.
            gun.Piece("Barrel", Finish.Steel).Add(Finish.Steel, Tube(new(0, .046f, -.05f), new(0, .046f, .2f), .012f, .012f, .003f));
            gun.Piece("Grip", Finish.Ash).Add(Finish.Ash, Block(new(0, -.02f, -.02f), new(.028f, .12f, .045f), .01f).Turned(pitch: 16));
        },
        Sounds = Gunfire.Of("zip gun", boom: 110, crack: 2400, tail: .8f, metal: 900),
    };
}
