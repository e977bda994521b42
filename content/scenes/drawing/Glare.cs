/*
 * Moves a lamp with light, flare and bulb to and fro behind a row of pillars, before a fixed
 * camera.
 */
namespace HollowHunt;

/// <summary>A strong lamp goes past pillars: its flare follows the view and vanishes behind them.</summary>
public static class Glare
{
    public static readonly SceneRecipe Recipe = new("Glare", Build);

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air") { new Atmosphere { FogDensity = .015f, FogColor = new(.07f, .09f, .12f) } };
        yield return Stage.Part("Floor", Stage.Floor, new(0, -.5f, 0), new(40, 1, 40));
        for (int i = 0; i < 4; i++) yield return Stage.Part("Pillar", Stage.Floor, new(-3.2f + i * 2.3f, 1.5f, 5), new(.5f, 3, .5f));
        // The bulb casts no shadow, because the light sits in its middle and would be shut in.
        SceneObject lamp = new("Lamp")
        {
            new Light { Color = new(1, .9f, .75f), Intensity = 9, Range = 18, Haze = .004f, CastsShadows = true }, new LensFlare { Color = new(1, .93f, .8f) },
            new SceneObject("Bulb")
            {
                Scale = new(.16f),
                Parts = [
                    new MeshRenderer { Mesh = Stage.Ball, Material = new(Shader.Unlit) { Color = Color.Black, Glow = new(6, 5, 4) }, CastsShadows = false }]
            },
        };
        // The cosine starts at the left end and runs x from -2.6 to 1.9 and back in about 9
        // seconds; z 7 keeps the lamp 2 m behind the pillars.
        lamp.Add(new EachFrame(static (lamp, time) => lamp.Transform.Position = new(-2.6f + 4.5f * (.5f - .5f * MathF.Cos(time * .7f)), 2.35f, 7)));
        yield return lamp;
        yield return Stage.Eyes(new(0, 1.6f, 0), new(-2, 0, 0), 60);
    }
}
