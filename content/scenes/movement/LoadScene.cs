/*
 * Lays out loads and obstacles around a player who can carry, shoot and drive. Build places
 * everything through one Site and hands over the finished site together with daylight, player, car
 * and surfaces. Heights are worked out by hand from the sizes of the blocks, so a changed table or
 * slope needs its load moved as well.
 */
namespace HollowHunt;

/// <summary>Loads of different weight between stairs, a slope, a table, a door, a wall, a ledge and a car: to try out how they are carried.</summary>
public static class LoadScene
{
    public static readonly SceneRecipe Recipe = new("Loads", Build);

    const float Step = .18f, Tread = .32f;
    const int Steps = 6;

    static IEnumerable<SceneObject> Build()
    {
        Site site = new();
        // up to a terrace whose edge is free
        var up = site.At(6, 0, 4);
        // Each step is a block from the ground up, .18 higher than the last; the sixth is 1.08
        // high, level with the terrace.
        for (int i = 0; i < Steps; i++) up.Block(Stuffs.Oak, new(0, Step * (i + 1) / 2, Tread * i), new(2, Step * (i + 1), Tread), Ground.Wood);
        up.Block(Stuffs.Oak, new(0, Step * Steps / 2, Tread * Steps + 1.4f), new(4, Step * Steps, 3), Ground.Wood);
        // Half of its 6 length drops by .62 at 12 degrees, so from .42 the low end dips below y 0
        // and leaves no lip.
        site.At(-6, .42f, 6).Turned(pitch: -12).Block(Stuffs.Oak, default, new(4, .2f, 6), Ground.Wood);
        site.At(0, 0, 5).Block(Stuffs.Oak, new(0, .74f, 0), new(1.8f, .08f, .9f), Ground.Wood);
        site.Block(Stuffs.Crate, new(0, 1.5f, 9), new(5, 3, .3f));
        var wall = site.At(10, 0, 3);
        // The two pieces end .6 from the middle, which leaves the 1.2 that lintel and door fill.
        foreach (int side in (int[])[-1, 1]) wall.Block(Stuffs.Crate, new(side * 1.35f, 1.2f, 0), new(1.5f, 2.4f, .16f));
        wall.Box(Stuffs.Crate, new(0, 2.25f, 0), new(1.2f, .3f, .16f)).Door(Stuffs.Oak, new(1.2f, 0, 2.1f));

        Vector3 size = new(.52f, .42f, .68f), block = new(.34f);
        (float X, float Y, float Z, float Turn)[] crates = [(0, 0, 1.2f, 90), (1.5f, 0, 1.2f, 0), (3, 0, 1.2f, 35), (0, .78f, 5, 80), (-6, .42f, 6, 80)];
        foreach (var (x, y, z, turn) in crates)
            site.At(x, y + size.Y / 2, z).Turned(turn).Put(Crate.Thing.MakeLoose().TakesBothHands(size, Crate.Thing.Sounds.Hit));
        // Both blocks are equally big, so only the mass, 16 or 36, makes the difference in
        // carrying.
        foreach (var (x, mass) in ((float, float)[])[(-1.5f, 16), (-3, 36)])
            site.Loose(Stuffs.Steel, new(x, block.Y / 2, 1.2f), block, mass).TakesBothHands(block, Crate.Thing.Sounds.Hit);

        for (int i = 0; i < 3; i++) site.At(-4.5f - i * .3f, .1f, 1.2f).Put(Beans.Thing.MakeLoose().CanBeTaken(Beans.Thing.Sounds.Hit));

        Capability[] can = [new Carrying(), new FireWeapons(), new Driving()];
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: can);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        var car = Vehicles.Make("Estate");
        car.Transform.Position = new(-3, .1f, -7);
        return [.. site.Finish(), .. Stage.Day(), player, car, new("Surfaces") { ImpactSurfaces.Manager() }];
    }
}
