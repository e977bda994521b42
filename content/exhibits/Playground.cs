namespace HollowHunt;

/// <summary>One course through all ways to get about, from the avenue over terraces and back.</summary>
/// <param name="ways">Those whose pieces it has; null for all.</param>
sealed class Playground(WayAbout[] ways) : Exhibit
{
    public static readonly SceneRecipe Recipe = new("Playground", () => For(Survivor.Creature)),
        ForChild = new("Playground for a child", () => For(Survivor.Child)), ForGiant = new("Playground for a giant", () => For(Survivor.Giant));

    static IEnumerable<SceneObject> For(Creature who) =>
        Yard.Build(who, [new Playground(), .. Capability.All.OfType<WayAbout>(), new Stamina(), new FireWeapons()]);

    public Playground() : this(null) { }

    public override string Name => "Playground";
    public override string Hint => "Up the wall, and on from there";

    public override Corner Corner => new(Trail.Width, Trail.Depth, at =>
    {
        var pieces = ways ?? [.. Capability.All.OfType<WayAbout>()];
        Trail.Build(at, isDug: pieces.Any(way => way.Stretch == Stretch.Pool));
        foreach (var way in pieces) way.Build(Trail.At(at, way.Stretch));
    }) { HasOwnGround = true };
}
