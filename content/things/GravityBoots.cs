/*
 * Models a pair of boots standing on the floor, with glowing soles. Leather, plates and soles are
 * one piece each for both boots, so they are made before the loop, and each round adds one boot to
 * all three.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class GravityBoots
{
    static readonly Color glow = new(.25f, .7f, 1.2f);

    public static readonly Thing Thing = new("Gravity boots")
    {
        Description = "They hum, and pull at the nearest wall.",
        Weight = 3, Scale = .4f, Portrait = new(18, -58, 0), Solid = [new(new(-.16f, 0, -.13f), new(.16f, .3f, .2f))],
        Sounds = new() { Hit = Blows.Metal("boots", 300, .2f), Draw = Blows.Metal("boots", 420, .1f), Keep = Blows.Metal("boots", 360, .3f, .5f) },
        Shape = boots =>
        {
            Finish leather = Finish.Plastic(new(.09f, .1f, .12f), .35f), steel = Finish.Steel, light = Finish.Glowing(glow);
            var upper = boots.Piece("Leather", leather);
            var plates = boots.Piece("Plates", steel);
            var soles = boots.Piece("Soles", light);
            // The side gives both place and stagger: x is -.085 or .085 and z is -.02 or .02, so
            // one boot stands .04 ahead.
            foreach (int side in (int[])[-1, 1])
            {
                float x = side * .085f;
                // one stands a little ahead of the other
                float z = side * .02f;
                upper.Add(leather.Clay with { Blend = .03f }, Limb(new(x, .08f, z - .04f), new(x, .25f, z - .05f), .052f, .055f),
                    Limb(new(x, .062f, z - .03f), new(x, .055f, z + .12f), .046f, .042f));
                // Rings lie flat unless turned, which suits a leg; their z follows its backward
                // lean.
                plates.Add(steel, Ring(new(x, .25f, z - .05f), .056f, .008f), Ring(new(x, .15f, z - .046f), .056f, .006f),
                    Block(new(x, .022f, z + .035f), new(.1f, .02f, .27f), .008f));
                // Overlaps the plate above by .002 and is .005 narrower on each edge, so the steel
                // frames the glow.
                soles.Add(light, Block(new(x, .008f, z + .035f), new(.09f, .012f, .26f), .004f));
            }
        },
    };
}
