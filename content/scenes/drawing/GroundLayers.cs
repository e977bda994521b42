/*
 * Builds hilly ground from two functions: Way gives the middle of a winding path and High the
 * height at a point. From these come three weight maps, a mesh and its normals. Terrain receives
 * the maps and one material for each, in the same order, and the MeshCollider takes the same mesh.
 */
namespace HollowHunt;

/// <summary>
/// Ground made of layers: grass, a path worn into it, and snow on the heights. What lies most at a place is what feet
/// and bullets meet there.
/// </summary>
public static class GroundLayers
{
    public static readonly SceneRecipe Recipe = new("Ground layers", Build);

    const float Size = 40;

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day(size: 0)) yield return part;
        const int cells = 80;
        float[,] grass = new float[cells, cells], path = new float[cells, cells], snow = new float[cells, cells];
        for (int x = 0; x < cells; x++)
            for (int z = 0; z < cells; z++)
            {
                Vector2 at = new Vector2(x + .5f, z + .5f) * (Size / cells);
                // None below a height of 1.1, full from 1.6. The path is full up to .54 m from its
                // middle and gone at 1.44; grass takes what the two leave.
                snow[x, z] = Maths.SmoothStep((High(at.X, at.Y) - 1.1f) / .5f);
                path[x, z] = Maths.SmoothStep(1.6f - MathF.Abs(at.X - Way(at.Y)) / .9f) * (1 - snow[x, z] * .6f);
                grass[x, z] = MathF.Max(1 - snow[x, z] - path[x, z], 0);
            }

        MeshBuilder made = new();
        const float step = .4f;
        // The .1 taken off keeps rounding in the sum from adding a row past the edge: 100 steps of
        // .4.
        for (float x = 0; x < Size - .1f; x += step)
            for (float z = 0; z < Size - .1f; z += step) made.Quad(At(x, z), At(x, z + step), At(x + step, z + step), At(x + step, z));
        var mesh = made.Build("Ground");
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            var (x, z) = (mesh.Positions[i].X, mesh.Positions[i].Z);
            // The fall in height over .4 m on each axis, with .4 as the upright part; quads that
            // share a corner get the same normal there and show no edges.
            mesh.Normals[i] = new Vector3(High(x - .2f, z) - High(x + .2f, z), .4f, High(x, z - .2f) - High(x, z + .2f)).Normalized;
        }

        Terrain terrain = new() { Size = new(Size), Layers = [grass, path, snow] };
        SceneObject ground = new("Ground") { terrain, new MeshCollider { Mesh = mesh } };
        terrain.Dress(mesh,
            new Material { Surface = SurfaceKind.Grass, Color = new(.42f, .5f, .26f) },
            new Material { Surface = SurfaceKind.Earth, Color = new(.5f, .42f, .32f) },
            new Material { Surface = SurfaceKind.Snow, Color = new(.9f, .92f, .95f) });
        yield return ground;
        yield return Stage.Eyes(new(Way(2) + .3f, High(Way(2), 2) + 1.7f, 2), new(5, 8, 0), 60);
    }

    static Vector3 At(float x, float z) => new(x, High(x, z), z);
    static float Way(float z) => 20 + 3.5f * MathF.Sin(z * .22f);
    /// <summary>
    /// Level up to 1.5 m from the path's middle but for a ripple of .1, then rising over the next 9
    /// m.
    /// </summary>
    static float High(float x, float z) =>
        Maths.SmoothStep((MathF.Abs(x - Way(z)) - 1.5f) / 9) * (2.4f + .8f * MathF.Sin(z * .5f + x * .3f)) + .1f * MathF.Sin(x * 1.7f) * MathF.Sin(z * 1.4f);
}
