/*
 * Describes the bandage as one static Thing whose Shape function, when called, models a roll of
 * gauze lying along x and a steel pin on top of it.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Bandage
{
    public static readonly Thing Thing = new("Bandage")
    {
        Description = "Hold it where it bleeds, and count to a hundred.",
        Weight = .05f, Scale = .09f,
        RightHand = new(new(0, -.026f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.036f, -.025f, -.025f), new(.036f, .025f, .025f))],
        Portrait = new(22, -48, 0),
        Sounds = new()
        {
            Use = Blows.Soft("bandage", 1200, .3f), Hit = Blows.Soft("bandage", 600, .15f), Draw = Blows.Soft("bandage", 1000, .12f),
            Keep = Blows.Soft("bandage", 900, .12f)
        },
        Shape = roll =>
        {
            Finish gauze = Finish.Plastic(new(.82f, .79f, .71f), .02f);
            var wound = roll.Piece("Gauze", gauze);
            // The grooves at the ends copy this clay and change its colour alone, so a new blend
            // or relief here changes them too.
            Clay white = gauze.Clay with { Blend = .002f, Relief = .0005f, Grain = new(.004f) };
            // The roll ends at .036 and the grooves below start at .0345, so they are .0015 deep.
            // Their radii grow from .0062 to .023 in steps of .0042, which keeps the last one
            // inside the roll's .0262.
            wound.Add(white, Cone(new(-.036f, 0, 0), new(.036f, 0, 0), .0262f, .0262f, .002f));
            // The windings show at its ends.
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < 5; i++)
                    wound.Carve(white with { Color = new(.56f, .53f, .46f) },
                        Tube(new(side * .0345f, 0, 0), new(side * .04f, 0, 0), .0062f + i * .0042f, .0062f + i * .0042f, .001f));
            wound.Add(white, Block(new(0, -.0248f, .016f), new(.07f, .0022f, .03f), .001f).Turned(pitch: -12));
            var pin = roll.Piece("Pin", Finish.Steel);
            // The pin lies at .0266, just above the roll's radius, so it is half sunk into the
            // gauze; a thicker roll would swallow it.
            pin.Add(Finish.Steel, Limb(new(-.011f, .0266f, .002f), new(.011f, .0266f, .002f), .0009f, .0009f),
                Limb(new(-.011f, .0266f, .0055f), new(.011f, .0266f, .0022f), .0007f, .0007f), Ball(new(.0115f, .0266f, .0028f), .0022f));
        },
    };
}
