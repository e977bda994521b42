/*
 * Fills a rectangle around a site with grass and lays a trigger box over it that hides characters
 * who crouch. TallGrass collects the blades in a near and a far mesh for each of two materials, so
 * a whole patch needs two renderers. Each blade draws its place, lean and height from the site's
 * Luck by its index.
 */
namespace HollowHunt;

/// <summary>Grass as high as somebody who crouches.</summary>
public static class Meadow
{
    /// <summary>To a square metre.</summary>
    const float Blades = 90;

    /// <summary>Of so many blades one is seen from afar, and that is thicker.</summary>
    const int FarOff = 7;

    static readonly Material green = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .4f, .13f), Size = .4f },
        dry = new() { Surface = SurfaceKind.Cloth, Color = new(.52f, .47f, .22f), Size = .4f };

    /// <summary>Whoever crouches in it isn't seen, unless somebody is after him already.</summary>
    public static Site TallGrass(this Site at, float width, float length)
    {
        Dictionary<Material, (MeshBuilder Near, MeshBuilder Far)> grass = new() { [green] = (new(), new()), [dry] = (new(), new()) };
        for (int i = 0; i < width * length * Blades; i++)
        {
            Vector3 foot = new((at.Luck(i) - .5f) * width, 0, (at.Luck(i + 5000) - .5f) * length),
                lean = new(at.Luck(-.22f, .22f, i + 10000), 0, at.Luck(-.22f, .22f, i + 15000));
            float high = at.Luck(.8f, 1.35f, i + 20000);
            // At .6 of the height a straight blade would have .72 of the lean; with only .35 here
            // and 1.2 at the tip it curves over.
            var bend = foot + lean * .35f + new Vector3(0, high * .6f, 0);
            var tip = foot + lean * 1.2f + new Vector3(0, high, 0);
            var of = i % 4 == 0 ? dry : green;
            grass[of].Near.Cylinder(foot, bend, .011f, .009f, 3, closed: false).Cylinder(bend, tip, .009f, .001f, 3, closed: false);
            // Whole division takes blades in runs of four, 0 to 3, then 28 to 31; each run has one
            // dry and three green, as near by.
            if (i / 4 % FarOff == 0) grass[of].Far.Cylinder(foot, tip, .05f, .02f, 3, closed: false);
        }
        foreach (var (blades, (near, far)) in grass)
        {
            var (whole, sparse) = (near.Build("Tall grass"), far.Build("Tall grass far off"));
            at.Put(new("Blades") { new MeshRenderer { Meshes = [whole, whole, whole, sparse], Material = blades, CastsShadows = false } });
        }
        at.Put(new("Tall grass")
        {
            new BoxCollider { IsTrigger = true, Center = new(0, .6f, 0), Size = new(width, 1.2f, length) },
            new hideFromEnemiesSystem { layerToCharacters = 1 << GameLayers.Characters, characterNeedToCrouch = true, timeDelayToHidenAgainIfDiscovered = 2 },
        });
        return at;
    }
}
