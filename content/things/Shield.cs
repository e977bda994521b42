/*
 * Describes a round shield as data and builds its model in Shape from three pieces: painted
 * boards, iron, and the grip behind them. The front faces positive z. The boards get their wear
 * from a seeded row of random numbers, drawn through Lot or straight from chance, so the order of
 * those draws is part of the look. The iron is carved as a piece of its own, which leaves the
 * boards behind it whole.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Shield
{
    public static readonly Thing Thing = new("Round Shield")
    {
        Description = "Made for a school play. The oak is real, and so are the dents by now.",
        Weight = 4.5f, Scale = .42f,
        LeftHand = new(new(0, 0, -.034f), new(0, 0, 1), new(-1, 0, 0)),
        Solid = [new(new(-.29f, -.29f, -.015f), new(.29f, .29f, .045f))],
        Portrait = new(6, 156, 0),
        Sounds = new()
        {
            Use = Blows.Swing("shield", 260, .4f), Hit = Blows.Wood("shield", 150, .8f), Draw = Blows.Soft("shield", 130, .25f),
            Keep = Blows.Wood("shield", 170, .3f)
        },
        Shape = shield =>
        {
            var oak = Finish.Wood(new(.38f, .25f, .15f), .25f) with { Grain = Quaternion.Identity };
            var iron = Finish.Metal(new(.3f, .295f, .285f), .45f, new(.66f, .64f, .6f, .7f));
            var boards = shield.Piece("Boards", oak);
            boards.Add(oak, Cone(new(0, 0, -.007f), new(0, 0, .008f), .3f, .3f, .002f));
            // A quarter of the paint is left.
            boards.Paint(new(new(.35f, .07f, .05f, .85f)) { Blend = .006f }, Block(new(-.2f, .2f, .01f), new(.4f, .4f, .01f)),
                Block(new(.2f, -.2f, .01f), new(.4f, .4f, .01f)));
            // The fixed seed gives the same scratches each time the shape is built. A scratch
            // takes five numbers, a seam one and a cut one, so adding or dropping a draw changes
            // whatever comes after it.
            Random chance = new(4);
            // Gives a number from -most up to most, as NextSingle lies from 0 up to 1.
            float Lot(float most) => (chance.NextSingle() * 2 - 1) * most;
            for (int i = 0; i < 60; i++)
                boards.Paint(new(oak.Clay.Color.WithAlpha(.9f)) { Blend = .008f },
                    Limb(new(Lot(.28f), Lot(.28f), .008f), new(Lot(.28f), Lot(.28f), .008f), .001f + .004f * chance.NextSingle(), .001f));
            // Seven seams, .0745 apart. They wander by up to .004 on the front and are straight on
            // the back.
            for (int i = -3; i <= 3; i++)
                boards.Carve(oak.Clay with { Color = new(.09f, .06f, .04f), Blend = .001f }, Block(new(i * .0745f + Lot(.004f), 0, .008f),
                    new(.0024f, .7f, .006f), .0006f), Block(new(i * .0745f, 0, -.007f), new(.0024f, .7f, .005f), .0006f));
            // Cuts that something has left.
            for (int i = 0; i < 5; i++)
            {
                Vector3 at = new(-.19f + i * .012f, .13f - i * .035f, .0095f);
                boards.Carve(oak.Clay with { Color = new(.55f, .4f, .26f), Blend = .0015f },
                    Limb(at, at + new Vector3(.13f + Lot(.03f), -.085f, 0), .0022f, .0008f));
            }

            var rim = shield.Piece("Iron", iron);
            rim.Add(iron, Tube(new(0, 0, -.0105f), new(0, 0, .0115f), .307f, .307f, .011f));
            rim.Add(iron, Tube(new(0, 0, .0075f), new(0, 0, .0108f), .301f, .301f, .027f));
            rim.Add(iron.Clay with { Blend = .004f }, Ball(new(0, 0, .004f), new Vector3(.074f, .074f, .05f)),
                Cone(new(0, 0, .0075f), new(0, 0, .0112f), .104f, .102f, .001f));
            // Hollows the boss, leaving .009 of iron at its top, and clears iron behind z .004
            // within .2 of the middle. The bands at the edge lie further out and are not touched.
            rim.Carve(iron, Ball(new(0, 0, -.002f), new Vector3(.068f, .068f, .047f)), Cone(new(0, 0, -.1f), new(0, 0, .004f), .2f, .2f, .001f));
            for (int i = 0; i < 16; i++) rim.Add(iron, Rivet(i * MathF.Tau / 16, .288f));
            // At .09 they sit on the flange, between the boss at .074 and its edge.
            for (int i = 0; i < 8; i++) rim.Add(iron, Rivet(i * MathF.Tau / 8 + .2f, .09f));
            foreach (var dent in (Vector3[])[new(.03f, .028f, .062f), new(-.045f, .01f, .057f), new(.012f, -.05f, .055f)])
                rim.Carve(iron.Clay with { Blend = .006f }, Ball(dent, .016f));

            // What the hand holds lies behind the boss.
            Clay leather = new(new(.2f, .11f, .06f)) { Blend = .002f };
            var holds = shield.Piece("Grip", Finish.Plastic(new(.2f, .11f, .06f), .3f));
            holds.Add(leather, Limb(new(0, -.085f, -.017f), new(0, .085f, -.017f), .0125f, .0125f));
            // The roll of 9 degrees makes the rings look like a cord wound around the bar.
            for (int i = 0; i < 17; i++) holds.Carve(leather with { Blend = .001f }, Ring(new(0, -.08f + i * .01f, -.017f), .0132f, .0014f).Turned(roll: 9));
            holds.Add(leather, Limb(new(0, -.11f, -.012f), new(0, -.085f, -.017f), .009f, .0125f),
                Limb(new(0, .11f, -.012f), new(0, .085f, -.017f), .009f, .0125f));

            // Angle 0 is at the top, and a quarter turn is at positive x.
            static Shape Rivet(float angle, float radius) =>
                Ball(new(MathF.Sin(angle) * radius, MathF.Cos(angle) * radius, .0105f), new Vector3(.0062f, .0062f, .0042f));
        },
    };
}
