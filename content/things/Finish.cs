namespace HollowHunt;

/// <summary>What a piece of a thing is made of, with its wear: what shows where edges are rubbed, and what gathers in corners.</summary>
public sealed record Finish(Clay Clay, Material Material, Color Worn, Color Dirt)
{
    /// <summary>How the grain is turned: wood grows along Z, steel is brushed along it.</summary>
    public Quaternion Grain { get; init; } = Material.Surface == SurfaceKind.Wood ? Quaternion.Euler(90, 0, 0) : Quaternion.Identity;

    /// <summary>A finish is worked like the clay that it begins as.</summary>
    public static implicit operator Clay(Finish finish) => finish.Clay;

    static readonly Color grime = new(.05f, .045f, .04f, .55f), bare = new(.62f, .61f, .58f, .75f);

    /// <summary>Steel as it leaves the mill, and the same with a dark blue skin against rust.</summary>
    public static readonly Finish
        Steel = Metal(new(.56f, .56f, .55f), .62f, new(.8f, .79f, .76f, .5f)),
        Blued = Metal(new(.12f, .125f, .145f), .62f, bare),
        Brass = Metal(new(.72f, .52f, .24f), .7f, new(.9f, .75f, .45f, .5f));

    /// <summary>Tough plastic with a fine grain, and rubber.</summary>
    public static readonly Finish
        Polymer = new(Hard(new(.06f, .062f, .066f)), Of(SurfaceKind.Plain, .1f, .12f), new(.17f, .17f, .17f, .5f), new(.16f, .15f, .13f, .35f)),
        Rubber = new(Hard(new(.05f, .05f, .05f)), Of(SurfaceKind.Plain, .08f, .1f), new(.12f, .12f, .12f, .4f), new(.13f, .12f, .1f, .4f));

    /// <summary>Oiled and dark; pale and dry.</summary>
    public static readonly Finish
        Walnut = Wood(new(.4f, .23f, .13f), .45f),
        Ash = Wood(new(.66f, .49f, .31f), .2f);

    /// <summary>Paint on steel, rubbed through at the edges.</summary>
    public static Finish Painted(Color color, float shine = .4f) =>
        new(Hard(color), Of(SurfaceKind.Metal, shine, .3f, .7f, .4f, new(.16f, .1f, .07f, .5f)), new(.5f, .48f, .45f, .85f), grime);

    /// <summary>Plastic of any colour.</summary>
    public static Finish Plastic(Color color, float shine = .45f) =>
        new(Hard(color), Of(SurfaceKind.Plain, shine, .2f, .3f), Color.Lerp(color, Color.White, .35f).WithAlpha(.5f), Dimmed(color, .4f).WithAlpha(.5f));

    public static Finish Wood(Color color, float shine) =>
        new(Hard(color), Of(SurfaceKind.Wood, shine, .3f, .6f, second: Dimmed(color, .62f).WithAlpha(.6f)),
            Color.Lerp(color, new(.85f, .7f, .5f), .4f).WithAlpha(.5f), Dimmed(color, .3f).WithAlpha(.7f));

    public static Finish Metal(Color color, float shine, Color worn) =>
        new(Hard(color), Of(SurfaceKind.Metal, shine, .22f, .45f, .9f, new(.2f, .13f, .08f, .25f)), worn, grime);

    /// <summary>A light of its own, like a lamp or a glowing dot.</summary>
    public static Finish Glowing(Color color) => new(Hard(Color.Black), new(Shader.Unlit) { Color = Color.Black, Glow = color }, Color.Clear, Color.Clear);

    /// <summary>Cut pieces meet sharply.</summary>
    static Clay Hard(Color color) => new(color) { Blend = .0006f };

    static Color Dimmed(Color color, float by) => new(color.R * by, color.G * by, color.B * by);

    static Material Of(SurfaceKind surface, float shine, float size, float wear = .4f, float metal = 0, Color second = default) =>
        new() { Surface = surface, Shine = shine, Size = size, Wear = wear, Metal = metal, SecondColor = second };
}
