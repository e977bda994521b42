/*
 * Describes four raw materials: ore, coal, an iron bar and a plank. Ore and coal are the same kind
 * of object with different numbers: both get their sounds from Stone and their shape from Lump,
 * which differ by pitch, colours and seed. Bar and plank carry their own sounds and shapes. The
 * shapes are callbacks, while the sounds are set up together with the fields.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>What things are made of, as it comes out of the ground, out of a tree or out of the fire.</summary>
public static class RawMaterials
{
    public static readonly Thing Ore = new("Iron Ore")
    {
        Description = "A hammer gets it out of the rock. It leaves rust on your hands.",
        Weight = 1.2f, Scale = .14f, Portrait = new(24, -40, 0),
        RightHand = new(new(0, -.04f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.055f, -.04f, -.06f), new(.055f, .04f, .06f))],
        Sounds = Stone("ore", 420),
        Shape = lump => Lump(lump, new(.3f, .2f, .16f), new(.62f, .27f, .12f), 3),
    };

    public static readonly Thing Coal = new("Coal")
    {
        Description = "Burns long and hot, and gets everywhere. The rock has some.",
        Weight = .5f, Scale = .12f, Portrait = new(24, -40, 0),
        RightHand = new(new(0, -.035f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.05f, -.035f, -.05f), new(.05f, .035f, .05f))],
        Sounds = Stone("coal", 700),
        Shape = lump => Lump(lump, new(.045f, .045f, .05f), new(.16f, .16f, .18f), 8),
    };

    public static readonly Thing Bar = new("Iron Bar")
    {
        Description = "Two lumps of ore make one, in the furnace.",
        Weight = 2, Scale = .2f, Portrait = new(22, -50, 0),
        RightHand = new(new(0, -.03f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.035f, -.02f, -.1f), new(.035f, .02f, .1f))],
        Sounds = new()
        {
            Use = Blows.Metal("bar", 700, .3f), Hit = Blows.Metal("bar", 620, .6f), Draw = Blows.Metal("bar", 760, .1f, .3f),
            Keep = Blows.Metal("bar", 560, .2f, .5f)
        },
        Shape = bar =>
        {
            var cast = Finish.Metal(new(.3f, .3f, .31f), .35f, new(.7f, .68f, .64f, .5f));
            var body = bar.Piece("Bar", cast);
            // poured into a mould, so it is narrower on top
            body.Add(cast, Block(new(0, -.008f, 0), new(.066f, .02f, .19f), .005f), Block(new(0, .006f, 0), new(.054f, .02f, .178f), .006f));
            // Two shallow marks: the cuts reach down to y .0155 and the top is at .016, so raising
            // them by .0005 would take them off the bar.
            body.Carve(cast, Block(new(0, .0175f, -.04f), new(.026f, .004f, .05f), .001f), Block(new(0, .0175f, .03f), new(.026f, .004f, .03f), .001f));
        },
    };

    public static readonly Thing Plank = new("Plank")
    {
        Description = "Sawn straight, for once. There is a pile of logs beside the rock.",
        Weight = 1.5f, Scale = .6f, Portrait = new(20, -35, 0),
        RightHand = new(new(0, -.02f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.07f, -.0125f, -.3f), new(.07f, .0125f, .3f))],
        Sounds = new()
        {
            Use = Blows.Wood("plank", 260, .5f), Hit = Blows.Wood("plank", 300, .7f), Draw = Blows.Soft("plank", 300, .2f), Keep = Blows.Wood("plank", 240, .4f)
        },
        Shape = plank =>
        {
            var pine = Finish.Wood(new(.66f, .5f, .33f), .12f);
            // The same size as the collision box and centred like it, so a change to one belongs
            // in the other.
            plank.Piece("Plank", pine).Add(pine, Block(default, new(.14f, .025f, .6f), .003f));
        },
    };

    /// <summary>
    /// Drawing it sounds higher by 1.3: ore at 420 gives 546, coal at 700 gives 910.
    /// </summary>
    static ThingSounds Stone(string name, float hertz) => new()
    {
        Use = Blows.Soft(name, hertz, .4f), Hit = Blows.Wood(name, hertz, .5f), Draw = Blows.Soft(name, hertz * 1.3f, .2f), Keep = Blows.Soft(name, hertz, .35f)
    };

    /// <summary>Broken off somewhere: edges all around, and something that glints in it.</summary>
    static void Lump(Model lump, Color stone, Color vein, int seed)
    {
        Finish rock = Finish.Plastic(stone, .15f);
        var body = lump.Piece("Lump", rock);
        Clay rough = rock.Clay with { Blend = .006f, Relief = .003f, Grain = new(.02f) };
        // The same seed gives the same lump each time. Each block takes nine draws and each vein
        // six, so a seventh block would change all the veins as well.
        Random chance = new(seed);
        // Between -most and most: a draw of .25 with most at .018 gives -.009, and .5 gives 0.
        float Lot(float most) => (chance.NextSingle() * 2 - 1) * most;
        // The centres stray by .018, .01 and .022 at most, while a block measures at least .055 by
        // .04 by .065. That keeps them huddled into one lump, and the turns give it edges on all
        // sides.
        for (int i = 0; i < 6; i++)
            body.Add(rough, Block(new(Lot(.018f), Lot(.01f), Lot(.022f)), new(.07f + Lot(.015f), .05f + Lot(.01f), .08f + Lot(.015f)), .006f)
                .Turned(Lot(60), Lot(90), Lot(60)));
        // Painting adds no stone, so a vein shows where its limb meets the surface, and one that
        // stays inside is not seen.
        for (int i = 0; i < 7; i++)
        {
            Vector3 from = new(Lot(.05f), Lot(.035f), Lot(.05f));
            body.Paint(new(vein.WithAlpha(.85f)) { Blend = .003f }, Limb(from, from + new Vector3(Lot(.03f), Lot(.02f), Lot(.03f)), .008f, .004f));
        }
    }
}
