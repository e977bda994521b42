/*
 * Builds a row of upright panels, one per entry in a table that pairs a stuffing with the look it
 * is drawn in. The Corner callback places a rail to shoot from, then walks the table and gives
 * each panel a collider, an impact surface and melee information, with its name on a board above.
 * The width of the plot, rail and frame follows from the table's length, so a new entry widens
 * them all.
 */
namespace HollowHunt;

/// <summary>A wall with a piece of everything, to see what shots and arrows do to it.</summary>
sealed class Materials : Exhibit
{
    /// <summary>
    /// Wide is the distance from one panel to the next; the panel itself is .08 narrower, which
    /// leaves a gap between neighbours.
    /// </summary>
    const float Wide = 1.7f, High = 2.2f;

    static readonly (Stuffing Stuff, Material Look)[] pieces =
    [
        (Stuffing.Wood, new() { Surface = SurfaceKind.Planks, Color = new(.5f, .35f, .22f) }),
        (Stuffing.Metal, new() { Surface = SurfaceKind.Metal, Color = new(.45f, .47f, .5f), Metal = .8f, Shine = .4f, Wear = .4f }),
        (Stuffing.Concrete, new() { Surface = SurfaceKind.Concrete, Color = new(.6f, .58f, .55f) }),
        (Stuffing.Cloth, new() { Surface = SurfaceKind.Cloth, Color = new(.2f, .3f, .42f) }),
        (Stuffing.Flesh, new() { Surface = SurfaceKind.Plaster, Color = new(.3f, .085f, .07f), SecondColor = new(.5f, .4f, .34f), Shine = .6f, Wear = .5f }),
        (Stuffing.Earth, new() { Surface = SurfaceKind.Earth, Color = new(.45f, .33f, .22f) }),
    ];

    public override string Name => "Materials";
    public override string Hint => "Shoot at each of them and listen";

    public override Corner Corner => new(pieces.Length * Wide + 1, 14, at =>
    {
        const float away = 11, thick = .3f;
        at.Block(Stuffs.Oak, new(0, .95f, 2.5f), new(pieces.Length * Wide, .08f, .1f), Ground.Wood);
        for (int i = -2; i <= 2; i++) at.Tube(Stuffs.Oak, new(i * 2.4f, 0, 2.5f), new(i * 2.4f, .95f, 2.5f), .05f, sides: 8);
        for (int i = 0; i < pieces.Length; i++)
        {
            var (stuff, look) = pieces[i];
            // Centres the row on x = 0: with six pieces, i = 0 gives -2.5 * 1.7 = -4.25 and i = 5
            // gives 4.25.
            var spot = at.At((i - (pieces.Length - 1) / 2f) * Wide, 0, away);
            // Box and collider repeat the same centre and size, so change them together or shots
            // will land beside what is seen.
            spot.Moving(stuff.ToString(), piece => piece.Box(look, new(0, High / 2, 0), new(Wide - .08f, High, thick)),
                new BoxCollider { Center = new(0, High / 2, 0), Size = new(Wide - .08f, High, thick) }, ImpactSurfaces.Of(stuff),
                // no edge goes into those
                new meleeAttackSurfaceInfo
                {
                    surfaceName = stuff.ToString(), setAttachMeleeWeaponOnSurfaceValue = stuff is Stuffing.Metal or Stuffing.Concrete
                });
            spot.Box(Stuffs.Oak, new(0, High + .17f, 0), new(Wide - .1f, .26f, .06f));
            spot.Put(new("Name") { Position = new(0, High + .17f, -.04f), Parts = [new WorldText { Text = stuff.ToString(), Size = .2f, Color = Look.Bone }] });
        }
        foreach (int side in (int[])[-1, 1])
            at.Tube(Stuffs.Oak, new(side * (pieces.Length * Wide / 2 + .05f), 0, away),
                new(side * (pieces.Length * Wide / 2 + .05f), High + .5f, away), .08f, sides: 8);
        at.Block(Stuffs.Oak, new(0, High + .4f, away), new(pieces.Length * Wide + .3f, .12f, .4f), Ground.Wood);
    });
}
