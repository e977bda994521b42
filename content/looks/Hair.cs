/*
 * Grows hair and beards as Garments for the "Head" part, each from a function that adds clay to a
 * Place on the head. Of wraps such a function, and Garment runs it when its meshes are first asked
 * for. Short, Long and Tied all begin with Cover, Crest does without it, and Full ends with
 * Moustache. Static fields are filled from top to bottom, so dark and Dyes must stay above Heads
 * and Beards, for which Of reads both.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Heads of hair and beards.</summary>
public static class Hair
{
    static readonly Color dark = new(.1f, .07f, .05f);

    public static readonly Dye[] Dyes = [new("Hair Fair", new(.52f, .38f, .18f)), new("Hair Red", new(.36f, .12f, .04f)),
        new("Hair Brown", new(.2f, .11f, .05f)), new("Hair Grey", new(.42f, .41f, .4f))];

    public static readonly Garment[] Heads = [Of("Short Hair", Short), Of("Long Hair", Long), Of("Tied Back", Tied), Of("Crest", Crest, isUpright: true)];
    public static readonly Garment[] Beards = [Of("Full Beard", Full), Of("Moustache", Moustache)];

    /// <summary>
    /// Heads and beards share one Dyes array, so a hair colour has the same name on both.
    /// </summary>
    static Garment Of(string name, Action<Place> grow, bool isUpright = false) =>
        new(name, "Head") { Dyed = dark, Dyes = Dyes, IsUpright = isUpright, Shape = body => grow(body.At(Bone.Head).In(.21f)) };

    static Clay Strands => new(dark) { Blend = .03f, Relief = .012f, Grain = new(.05f, .2f, .12f), Folds = .7f, Wet = .2f };

    /// <summary>From the middle of the forehead to the neck, and past the temples down to the ears.</summary>
    static void Cover(Place head)
    {
        head.Add(Strands, Ball(new(0, .7f, -.09f), new Vector3(.39f, .36f, .42f)), Ball(new(0, .46f, -.2f), new Vector3(.32f, .32f, .29f)),
            Ball(new(0, .85f, .1f), new Vector3(.32f, .17f, .3f)));
        head.BothSides(side => side.Add(Strands, Ball(new(-.3f, .7f, .08f), new Vector3(.1f, .22f, .18f))));
    }

    static void Short(Place head) => Cover(head);

    static void Long(Place head)
    {
        Cover(head);
        head.Add(Strands with { Blend = .1f }, Ball(new(0, .35f, -.3f), new Vector3(.36f, .5f, .24f)));
        head.BothSides(side => side.Add(Strands with { Blend = .1f },
            Strand([new(-.16f, .96f, .08f), new(-.34f, .72f, .1f), new(-.37f, .34f, .02f), new(-.33f, -.08f, -.03f)], .055f, .08f)));
    }

    static void Tied(Place head)
    {
        Cover(head);
        head.Add(Strands with { Blend = .05f }, Ball(new(0, .66f, -.55f), new Vector3(.09f, .1f, .1f)));
        head.Add(Strands with { Blend = .04f }, Strand([new(0, .66f, -.6f), new(0, .5f, -.72f), new(0, .15f, -.68f), new(0, -.12f, -.6f)], .1f, .035f));
    }

    static void Crest(Place head)
    {
        for (int i = 0; i < 19; i++)
        {
            // Nineteen tufts go from -.75 to 1.95 radians: the first root is in front at z .24,
            // the sixth on top at y 1, the last low at the back at y .48.
            float turn = -.75f + i * .15f;
            Vector3 root = new(0, .62f + .38f * MathF.Cos(turn), -.05f - .42f * MathF.Sin(turn));
            head.Add(Strands with { Blend = .03f },
                Limb(root, root + new Vector3(0, .19f * MathF.Cos(turn) + .03f, -.2f * MathF.Sin(turn)), .085f, .03f).Wide(.6f, 1.1f));
        }
    }

    static void Full(Place head)
    {
        var beard = Strands with { Relief = .015f, Grain = new(.04f, .12f, .04f) };
        // The beard is put on the jaw, to move with it, while Moustache stays with the head.
        var chin = head.On(Bone.Jaw);
        chin.Add(beard, Ball(new(0, -.07f, .33f), new Vector3(.17f, .13f, .13f)));
        head.BothSides(side => side.On(Bone.Jaw)
            .Add(beard with { Blend = .05f }, Bow(new(-.29f, .32f, .05f), new(-.27f, -.06f, .16f), new(-.06f, -.08f, .36f), .04f, .1f)));
        Moustache(head);
    }

    static void Moustache(Place head) => head.BothSides(side =>
        side.Add(Strands with { Relief = .006f, Blend = .02f }, Bow(new(-.005f, .175f, .485f), new(-.09f, .18f, .47f), new(-.16f, .06f, .4f), .032f, .02f)));
}
