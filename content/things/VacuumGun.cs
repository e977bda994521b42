/*
 * Builds the vacuum gun as a Thing in a public static field, which Things.All collects by
 * reflection. Thing.Model runs its Shape delegate on first use, and the pieces are put together
 * there from solids that overlap a little. Within a piece the order counts: what is carved has to
 * be added before. The barrel runs along Z at height .05, with the drum above it at .095.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class VacuumGun
{
    static readonly Finish red = Finish.Painted(new(.5f, .1f, .07f), .5f);

    public static readonly Thing Thing = new("Vacuum Gun")
    {
        Description = "The school's old cleaner, with somebody's motorbike inside. Never point it at the cat.",
        Weight = 4.1f, Scale = .28f, RightHand = Handle.Right, LeftHand = Handle.Left, Muzzle = new(0, .05f, .36f), Portrait = new(10, -64, 10),
        Solid = [new(new(-.055f, .005f, -.14f), new(.055f, .15f, .1f)), new(new(-.055f, 0, .1f), new(.055f, .105f, .36f)),
            new(new(-.016f, -.085f, -.05f), new(.016f, .005f, .02f))],
        Sounds = new()
        {
            Draw = Blows.Metal("vacuum gun drawn", 300, .15f, .3f), Keep = Blows.Metal("vacuum gun put away", 260, .15f, .25f),
            Hit = Blows.Metal("vacuum gun", 320, .2f, .5f)
        },
        Shape = gun =>
        {
            Finish steel = Finish.Steel, rubber = Finish.Rubber, dark = Finish.Blued;
            gun.Grip(rubber);
            gun.Foregrip(rubber);
            // the drum where all of it ends, on top
            var drum = gun.Piece("Drum", red, grain: .7f);
            drum.Add(red, Cone(new(0, .095f, -.13f), new(0, .095f, .07f), .05f, .05f, .012f), Block(new(0, .035f, -.015f), new(.036f, .04f, .16f), .006f));
            // A ring lies around Y until it is pitched by 90 degrees, which puts it around the
            // drum. Its inner edge at .0505 - .0018 = .0487 cuts grooves .0013 deep.
            foreach (float z in (float[])[-.09f, .035f]) drum.Carve(red, Ring(new(0, .095f, z), .0505f, .0018f).Turned(pitch: 90));
            var bands = gun.Piece("Bands", steel, grain: .7f);
            foreach (float z in (float[])[-.112f, .052f]) bands.Add(steel, Ring(new(0, .095f, z), .0495f, .0042f).Turned(pitch: 90));
            bands.Add(steel, Block(new(0, .147f, -.03f), new(.018f, .006f, .05f), .002f), Block(new(.0505f, .095f, -.03f), new(.005f, .026f, .034f), .0015f));
            // a mouth that grows wide
            var mouth = gun.Piece("Mouth", steel, grain: .7f);
            mouth.Add(steel, Cone(new(0, .05f, .06f), new(0, .05f, .22f), .026f, .026f, .002f),
                Cone(new(0, .05f, .215f), new(0, .05f, .35f), .027f, .052f, .002f), Ring(new(0, .05f, .35f), .0505f, .004f).Turned(pitch: 90));
            // The two hollows overlap between .219 and .22, so no wall stays between them, and the
            // second runs on to .362, past the lip, so that the mouth is open. Behind .19 the tube
            // stays solid.
            mouth.Carve(new(new(.03f, .03f, .03f)) { Blend = .0006f }, Cone(new(0, .05f, .19f), new(0, .05f, .22f), .0215f, .0225f, .0005f),
                Cone(new(0, .05f, .219f), new(0, .05f, .362f), .0225f, .0495f, .0005f));
            var hose = gun.Piece("Hose", rubber, grain: .6f);
            hose.BothSides(side =>
            {
                Vector3[] way = [new(-.045f, .085f, .05f), new(-.055f, .08f, .1f), new(-.05f, .062f, .15f), new(-.026f, .052f, .175f)];
                side.Add(rubber.Clay with { Blend = .002f }, Strand(way, .0105f, .0105f));
                for (int i = 0; i < 12; i++)
                {
                    // Spreads twelve ribs over the three stretches of the way. Staying just below
                    // 3 keeps way[part + 1] in range: i = 11 gives 2.999, so part is 2, while a
                    // full 3 would ask for a fifth point. i = 4 gives 1.09, a little into the
                    // second stretch.
                    float along = i / 11f * 2.999f;
                    int part = (int)along;
                    side.Add(rubber.Clay with { Blend = .0012f }, Ball(Vector3.Lerp(way[part], way[part + 1], along - part), .0122f));
                }
            });
            // The same centre is written here, for the hub and for the blades; move all three
            // together.
            var rotor = gun.Piece("Rotor", dark, new(0, .05f, .255f), .6f);
            rotor.Add(dark, Ball(new(0, .05f, .255f), new Vector3(.009f, .009f, .014f)));
            // 72 is 360 / 5, so it has to change with the number of blades. They begin .0155 -
            // .013 = .0025 from the axis, inside the hub.
            Handle.Around(5, (i, outwards, _) => rotor.Add(dark,
                Block(new Vector3(0, .05f, .255f) + outwards * .0155f, new(.014f, .026f, .0022f), .0007f).Turned(roll: -i * 72, pitch: 24)));
            gun.Piece("Gauge", Finish.Glowing(new(.35f, .8f, .3f)), grain: .4f).Add(steel, Block(new(0, .1505f, -.03f), new(.01f, .002f, .036f), .0008f));
        },
    };
}
