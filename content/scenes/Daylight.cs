/*
 * Yields an atmosphere and a shadow-casting sun, made anew each time the sequence is enumerated,
 * for a scene to place among its own objects.
 */
namespace HollowHunt;

/// <summary>A bright day with some clouds, for scenes in which things are tried out.</summary>
static class Daylight
{
    public static IEnumerable<SceneObject> Build(float turned = -50)
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                FogDensity = .005f, FogColor = new(.55f, .6f, .66f), SkyTop = new(.3f, .42f, .62f), SkyHorizon = new(.62f, .68f, .74f), Clouds = .5f,
                AmbientAbove = new(.38f, .42f, .48f), AmbientAround = new(.31f, .32f, .34f), AmbientBelow = new(.17f, .16f, .15f),
            },
        };
        // Only the second angle comes from the caller; the tilt of 42 stays, so a scene can turn
        // the shadows.
        yield return new("Sun")
        {
            Angles = new(42, turned, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .92f, .8f), Intensity = .9f, CastsShadows = true }]
        };
    }
}
