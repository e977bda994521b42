/*
 * Sculpts four human figures out of blended limbs, cones and balls, and places them in a site in
 * whatever material the caller brings. Each public method hands one lazily built set of meshes to
 * Carved, which wraps it in a renderer and returns the same site for chaining. A figure is
 * therefore sculpted when it is first placed, and later placements share its meshes. The sculpting
 * methods work in metres with Y up and Z ahead, and describe paired parts once, on the side of
 * negative X, inside BothSides. Head and Hand add their parts to a figure begun elsewhere, so
 * their order among its other steps matters.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Those who dug the mine, in what they dug.</summary>
public static class SaltPeople
{
    /// <summary>
    /// The order counts: static fields are set from top to bottom, and smooth copies salt. Later
    /// variants copy in turn, so a change to Grain or Folds here reaches them all.
    /// </summary>
    static readonly Clay salt = new(new(1, 1, 1)) { Blend = .05f, Relief = .008f, Grain = new(.05f, .3f, .05f), Folds = .7f },
        smooth = salt with { Blend = .02f, Relief = 0 };

    /// <summary>
    /// Lazy runs each recipe once, even if two threads ask together. It also keeps an exception, so
    /// a recipe that fails goes on failing until the program restarts.
    /// </summary>
    static readonly Lazy<Mesh[]> praying = new(() => Praying().Build()), pushing = new(() => Pushing().Build()), leaving = new(() => Leaving().Build()),
        bust = new(() => Bust().Build());

    /// <summary>On a seat, with folded hands; the spot is on the ground below.</summary>
    public static Site Worshipper(this Site at, Material stuff) => at.Carved(stuff, praying);

    /// <summary>The upper half, on whatever it is cut from.</summary>
    public static Site HalfCarved(this Site at, Material stuff) => at.Carved(stuff, bust);

    /// <summary>From within the wall behind the spot, which gives a little.</summary>
    public static Site Pushing(this Site at, Material stuff) => at.Carved(stuff, pushing);

    /// <summary>One step out of the wall behind the spot.</summary>
    public static Site Leaving(this Site at, Material stuff) => at.Carved(stuff, leaving);

    static Site Carved(this Site at, Material stuff, Lazy<Mesh[]> meshes)
    {
        // the finest has no more corners than the second of what is seen from as near as a hand
        var made = meshes.Value;
        // Repeating the first mesh moves each coarser one a place further down the list. The array
        // is new for each figure, but the meshes in it are shared and must not be altered for one
        // of them.
        at.Put(new("Carved") { new MeshRenderer { Meshes = [made[0], .. made], Material = stuff } });
        return at;
    }

    static Sculpture Praying()
    {
        Sculpture body = new() { Scale = 2.5f, Corners = 800, Levels = 4 };
        body.Add(salt, Cone(new(0, .42f, -.1f), new(0, 1, -.04f), .24f, .17f, .06f).Wide(1.2f, .85f),
            Limb(new(-.17f, 1, -.03f), new(.17f, 1, -.03f), .09f, .09f));
        // The forearms end .03 from the middle with a radius of .045, so the two hands overlap and
        // blend into one folded pair.
        body.BothSides(side =>
        {
            side.Add(salt, Limb(new(-.25f, .98f, -.02f), new(-.25f, .74f, .12f), .075f, .065f),
                Limb(new(-.25f, .74f, .12f), new(-.03f, .78f, .33f), .06f, .045f));
            side.Add(salt, Limb(new(-.1f, .52f, 0), new(-.12f, .52f, .37f), .12f, .1f), Cone(new(-.11f, .52f, .37f), new(-.12f, .09f, .37f), .1f, .1f, .02f));
        });
        Head(body, new(0, 1.24f, .06f), 24);
        return body;
    }

    /// <summary>
    /// Heights count from the cut at 0, not from a floor, so the spot must be the top of whatever
    /// carries it.
    /// </summary>
    static Sculpture Bust()
    {
        Sculpture body = new() { Scale = 2.5f, Corners = 900, Levels = 4 };
        body.Add(salt, Cone(new(0, 0, 0), new(0, .5f, .02f), .36f, .19f, .05f).Wide(1.1f, .8f), Limb(new(-.18f, .52f, .02f), new(.18f, .52f, .02f), .1f, .1f));
        body.BothSides(side => side.Add(salt, Limb(new(-.25f, .5f, .02f), new(-.3f, .1f, .08f), .085f, .08f)));
        Head(body, new(0, .8f, .08f), 12);
        return body;
    }

    /// <summary>A face below a hood, bowed by so many degrees.</summary>
    static void Head(Sculpture body, Vector3 middle, float bows)
    {
        // All that follows is measured from the middle of the head, so one turn bows hood and face
        // together.
        var head = body.From(middle).Turned(bows);
        head.Add(salt, Limb(new(0, .03f, -.03f), new(0, -.2f, -.06f), .125f, .13f), Ball(new(0, .06f, -.02f), new Vector3(.115f, .135f, .14f)));
        // The hollow has to come after the hood and before the face: carved later, it would take
        // the face away too. It is slightly wider and taller than the face, which leaves a groove
        // around it.
        head.Carve(smooth, Ball(new(0, -.02f, .14f), new Vector3(.075f, .115f, .07f)));
        head.Add(smooth, Ball(new(0, -.02f, .06f), new Vector3(.07f, .1f, .075f)), Limb(new(0, .015f, .13f), new(0, -.03f, .15f), .012f, .017f));
        head.BothSides(side => side.Carve(smooth with { Blend = .012f }, Ball(new(-.028f, .008f, .14f), new Vector3(.02f, .014f, .02f))));
        head.Carve(smooth with { Blend = .006f }, Block(new(0, -.065f, .14f), new(.045f, .008f, .03f)));
    }

    static Sculpture Pushing()
    {
        // as if a cloth were drawn over somebody
        Sculpture body = new() { Scale = 2, Corners = 1500, Levels = 4 };
        // A wider blend than that of salt lets the parts run into each other, and the lower relief
        // keeps the surface taut.
        var film = salt with { Blend = .09f, Relief = .003f };
        body.Add(film, Limb(new(-.22f, 1.33f, 0), new(.22f, 1.33f, 0), .11f, .11f), Limb(new(0, 1.3f, 0), new(0, .95f, -.08f), .17f, .16f).Wide(1.3f, .7f),
            Ball(new(0, 1.63f, .06f), new Vector3(.105f, .15f, .13f)));
        // Brow, nose and chin are so thin that the wide blend would swallow them, hence .03 here.
        body.Add(film with { Blend = .03f }, Limb(new(0, 1.66f, .18f), new(0, 1.6f, .215f), .015f, .024f),
            Limb(new(-.055f, 1.69f, .165f), new(.055f, 1.69f, .165f), .017f, .017f), Ball(new(0, 1.515f, .15f), .035f));
        body.BothSides(side =>
        {
            side.Carve(smooth with { Blend = .025f }, Ball(new(-.042f, 1.655f, .2f), new Vector3(.03f, .022f, .035f)));
            side.Add(film, Limb(new(-.3f, 1.12f, -.04f), new(-.36f, 1.4f, .1f), .07f, .05f));
            Hand(side.From(new(-.36f, 1.45f, .13f)).Turned(-8), film with { Blend = .015f });
        });
        // Carved after nose and chin, between whose heights of 1.6 and 1.515 the open mouth lies.
        body.Carve(smooth with { Blend = .02f }, Ball(new(0, 1.56f, .205f), new Vector3(.034f, .042f, .05f)));
        return body;
    }

    /// <summary>Upright and open, its palm ahead.</summary>
    static void Hand(Place wrist, Clay stuff)
    {
        wrist.Add(stuff, Ball(new(0, .04f, 0), new Vector3(.044f, .055f, .022f)));
        // The fingers fan out, .023 apart at the palm and .033 at the tips. Their tips stand at
        // .140, .154, .152 and .138, highest near i = 1.4.
        for (int i = 0; i < 4; i++)
            wrist.Add(stuff, Limb(new(i * .023f - .035f, .075f, 0), new(i * .033f - .05f, .16f - MathF.Abs(i - 1.4f) * .014f, .012f), .0125f, .01f));
        wrist.Add(stuff, Limb(new(.035f, .03f, 0), new(.085f, .075f, .015f), .014f, .011f));
    }

    static Sculpture Leaving()
    {
        Sculpture body = new() { Scale = 2, Corners = 1700, Levels = 4 };
        // one leg and one arm are out already
        body.Add(salt, Cone(new(0, .75f, -.02f), new(.02f, 1.34f, .1f), .2f, .17f, .06f).Wide(1.15f, .9f),
            Limb(new(-.17f, 1.36f, .06f), new(.17f, 1.38f, .13f), .1f, .09f), Ball(new(0, .8f, -.12f), new Vector3(.42f, .9f, .14f)));
        // Leg and arm are added without BothSides, since only the side of positive X has come
        // free.
        body.Add(salt, Limb(new(.1f, .78f, .02f), new(.12f, .48f, .24f), .12f, .085f), Limb(new(.12f, .48f, .24f), new(.11f, .08f, .2f), .08f, .055f));
        body.Add(salt, Limb(new(.25f, 1.34f, .13f), new(.33f, 1.1f, .26f), .075f, .06f), Limb(new(.33f, 1.1f, .26f), new(.24f, 1.2f, .5f), .055f, .036f));
        // The hand starts .01 beyond the end of the forearm, so the two must be moved together.
        Hand(body.From(new(.235f, 1.21f, .51f)).Turned(50), smooth with { Blend = .015f });
        Head(body, new(.02f, 1.62f, .16f), 6);
        return body;
    }
}
