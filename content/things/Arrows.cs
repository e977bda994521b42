using static Engine.Shape;

namespace HollowHunt;

/// <summary>What bows shoot. Each lies along Z, with its middle where it goes into what it hits.</summary>
public static class Arrows
{
    /// <summary>Metres from the middle to the notch, and to the tip.</summary>
    internal const float Notch = .68f, Tip = .06f;

    public static readonly Thing
        Broadhead = Make("Arrow", "Three feathers, one opinion.", .035f, new(.62f, .58f, .5f), tip =>
        {
            var steel = tip.Piece("Head", Finish.Steel, grain: .5f);
            foreach (int turn in (int[])[0, 90])
                steel.Add(Finish.Steel, Cone(new(0, 0, .004f), new(0, 0, Tip), .0125f, .0006f, .0004f).Wide(turn == 0 ? 1 : .14f, turn == 0 ? .14f : 1));
            steel.Add(Finish.Steel, Cone(new(0, 0, -.012f), new(0, 0, .03f), .0052f, .0032f, .0006f));
        }),
        Burning = Make("Fire Arrow", "For whoever likes to see where it went.", .06f, new(.6f, .2f, .08f), tip =>
        {
            var rag = Finish.Plastic(new(.13f, .1f, .075f), .1f);
            var cloth = tip.Piece("Rag", rag, grain: .5f);
            for (int i = 0; i < 6; i++)
                cloth.Add(rag.Clay with { Blend = .003f },
                    Ring(new(0, 0, -.035f + i * .0115f), .0085f, .0062f).Turned(pitch: 90 + (i % 2 * 2 - 1) * 14, yaw: i * 25));
            cloth.Paint(new(new(.03f, .025f, .02f, .8f)) { Blend = .01f }, Ball(new(0, 0, .03f), .026f));
            var steel = tip.Piece("Head", Finish.Steel, grain: .5f);
            steel.Add(Finish.Steel, Cone(new(0, 0, .02f), new(0, 0, Tip), .0055f, .0006f, .0004f));
        }),
        Bursting = Make("Thunder Arrow", "A shotgun cartridge, a nail and a bad idea.", .075f, new(.75f, .6f, .12f), tip =>
        {
            var red = Finish.Plastic(new(.5f, .05f, .04f), .4f);
            tip.Piece("Cartridge", red, grain: .5f).Add(red, Cone(new(0, 0, -.02f), new(0, 0, .036f), .0102f, .0102f, .001f));
            var cap = tip.Piece("Cap", Finish.Brass, grain: .5f);
            cap.Add(Finish.Brass, Cone(new(0, 0, .032f), new(0, 0, .048f), .0106f, .0106f, .0008f),
                Cone(new(0, 0, .046f), new(0, 0, .05f), .0116f, .0116f, .0006f));
            tip.Piece("Nail", Finish.Blued, grain: .5f).Add(Finish.Blued, Cone(new(0, 0, .05f), new(0, 0, Tip), .0016f, .0016f, .0004f),
                Cone(new(0, 0, Tip - .002f), new(0, 0, Tip), .0038f, .0038f, .0004f));
            var tape = Finish.Rubber;
            var bands = tip.Piece("Tape", tape, grain: .5f);
            foreach (float z in (float[])[-.014f, .018f]) bands.Add(tape, Cone(new(0, 0, z), new(0, 0, z + .011f), .011f, .011f, .0008f));
        }),
        Roped = Make("Rope Arrow", "It goes up first. Then you do.", .08f, new(.72f, .6f, .4f), tip => Coil(tip, new(.62f, .5f, .32f), 7)),
        Lined = Make("Line Arrow", "From wall to wall. Don't look down.", .08f, new(.2f, .45f, .6f), tip => Coil(tip, new(.16f, .2f, .24f), 4)),
        Sleeping = Make("Sleep Arrow", "Good night. Mind your head.", .05f, new(.34f, .2f, .6f), tip =>
        {
            var glass = Finish.Plastic(new(.3f, .12f, .62f), .9f);
            tip.Piece("Vial", glass, grain: .5f).Add(glass, Cone(new(0, 0, -.024f), new(0, 0, .026f), .0086f, .0086f, .003f));
            var steel = tip.Piece("Needle", Finish.Steel, grain: .5f);
            foreach (float z in (float[])[-.028f, .022f]) steel.Add(Finish.Steel, Cone(new(0, 0, z), new(0, 0, z + .007f), .0096f, .0096f, .0008f));
            steel.Add(Finish.Steel, Cone(new(0, 0, .026f), new(0, 0, Tip), .0026f, .0004f, .0002f));
        }),
        Wailing = Make("Wailing Arrow", "Everybody will want to know what that is.", .07f, new(.2f, .62f, .5f), tip =>
        {
            var brass = tip.Piece("Whistle", Finish.Brass, grain: .5f);
            brass.Add(Finish.Brass, Ball(new(0, 0, .008f), .0165f), Cone(new(0, 0, .018f), new(0, 0, .04f), .009f, .006f, .001f));
            foreach (int turn in (int[])[0, 90, 180, 270])
                brass.Carve(Finish.Brass, Block(new(0, .0165f, .008f), new(.004f, .01f, .016f), .0006f).Turned(roll: turn));
            var steel = tip.Piece("Head", Finish.Steel, grain: .5f);
            steel.Add(Finish.Steel, Cone(new(0, 0, .038f), new(0, 0, Tip), .005f, .0006f, .0004f));
        });

    /// <summary>A barb, and what unwinds behind it.</summary>
    static void Coil(Model tip, Color color, int rounds)
    {
        var cord = Finish.Plastic(color, .1f);
        var wound = tip.Piece("Cord", cord, grain: .5f);
        for (int i = 0; i < rounds; i++)
            wound.Add(cord.Clay with { Blend = .001f }, Ring(new(0, 0, -.05f + i * .0085f), .0095f, .0048f).Turned(pitch: 90));
        var steel = tip.Piece("Head", Finish.Steel, grain: .5f);
        steel.Add(Finish.Steel, Cone(new(0, 0, .008f), new(0, 0, Tip), .007f, .0006f, .0004f));
        foreach (int turn in (int[])[-1, 1]) steel.Add(Finish.Steel, Cone(new(0, 0, .036f), new(turn * .016f, 0, .014f), .0024f, .0008f, .0004f));
    }

    static Thing Make(string name, string description, float weight, Color feather, Action<Model> head) => new(name)
    {
        Description = description, Weight = weight, Scale = .3f,
        RightHand = new(new(0, -.02f, -Notch + .04f), new(-1, 0, .2f), new(0, 1, 0)),
        Solid = [new(new(-.012f, -.012f, -Notch), new(.012f, .012f, Tip))],
        Portrait = new(10, -58, -30),
        Sounds = new()
        {
            Hit = Blows.Wood(name.ToLowerInvariant(), 900, .3f), Draw = Blows.Soft(name.ToLowerInvariant(), 900, .12f),
            Keep = Blows.Soft(name.ToLowerInvariant(), 700, .14f)
        },
        Shape = arrow =>
        {
            var ash = Finish.Ash with { Grain = Quaternion.Identity };
            var shaft = arrow.Piece("Shaft", ash, grain: .6f);
            shaft.Add(ash, Cone(new(0, 0, -Notch), new(0, 0, .008f), .0042f, .0042f, .0008f));
            shaft.Carve(ash, Block(new(0, 0, -Notch), new(.0028f, .02f, .014f), .0006f));
            shaft.Paint(new(feather) { Blend = .001f }, Cone(new(0, 0, -Notch + .014f), new(0, 0, -Notch + .03f), .008f, .008f),
                Cone(new(0, 0, -Notch + .15f), new(0, 0, -Notch + .158f), .008f, .008f));
            var vanes = arrow.Piece("Feathers", new(new(feather) { Blend = .0004f }, new() { Surface = SurfaceKind.Cloth, Size = .2f, Wear = .3f }, Color.Clear,
                new(feather.R * .4f, feather.G * .4f, feather.B * .4f, .5f)), grain: .6f);
            for (int i = 0; i < 3; i++)
            {
                var vane = vanes.Turned(roll: i * 120);
                var clay = new Clay(i == 0 ? feather : Color.Lerp(feather, Color.White, .35f)) { Blend = .0004f };
                vane.Add(clay, Block(new(0, .0115f, -Notch + .09f), new(.0016f, .017f, .105f), .0006f));
                vane.Carve(clay, Block(new(0, .021f, -Notch + .145f), new(.01f, .012f, .09f), .0006f).Turned(pitch: 14));
            }
            head(arrow);
        },
    };
}
