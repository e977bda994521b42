/*
 * Describes a folded rag and models it as one piece of cloth: four stacked layers, two rounded
 * edges, and stripes painted over them last.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class Rag
{
    public static readonly Thing Thing = new("Rag")
    {
        Description = "Somebody's shirt. Stalls sell them by the pile.",
        Weight = .1f, Scale = .17f,
        RightHand = new(new(0, -.012f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.06f, -.015f, -.075f), new(.06f, .017f, .075f))],
        Portrait = new(36, -52, 0),
        Sounds = new()
        {
            Use = Blows.Soft("rag", 900, .25f), Hit = Blows.Soft("rag", 500, .2f), Draw = Blows.Soft("rag", 800, .15f), Keep = Blows.Soft("rag", 700, .15f)
        },
        Shape = rag =>
        {
            Finish cloth = Finish.Plastic(new(.42f, .45f, .5f), .02f);
            var folded = rag.Piece("Cloth", cloth);
            Clay linen = cloth.Clay with { Stuff = Stuff.Cloth, Blend = .004f, Relief = .0022f, Grain = new(.05f, .02f, .035f), Folds = .4f };
            // Folded twice: four layers lie on each other, and no edge meets the next.
            Random chance = new(5);
            for (int i = 0; i < 4; i++)
            {
                // Up to .0035 either way.
                float Off() => (chance.NextSingle() - .5f) * .007f;
                // The layers lie .0074 apart and are .0075 thick, so they just touch. Each is .003
                // narrower and .004 shorter than the one below.
                folded.Add(linen, Block(new(Off(), -.0105f + i * .0074f, Off()), new(.124f - i * .003f, .0075f, .152f - i * .004f), .0036f)
                    .Turned(yaw: (chance.NextSingle() - .5f) * 5));
            }
            foreach (float x in (float[])[-.0585f, .0585f]) folded.Add(linen, Limb(new(x, -.003f, -.07f), new(x, -.003f, .07f), .0076f, .0076f));
            Clay stripe = new(new(.22f, .25f, .36f, .8f)) { Blend = .0012f };
            // Seven stripes, from x -.0525 to .0525. The blocks are far higher than the rag, so
            // they colour each layer they pass through.
            for (int i = -3; i <= 3; i++) folded.Paint(stripe, Block(new(i * .0175f, 0, 0), new(.0036f, .2f, .3f)));
        },
    };
}
