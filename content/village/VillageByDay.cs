namespace HollowHunt;

/// <summary>Candle Night before it gets dark: people live there, and nobody hunts.</summary>
public static class VillageByDay
{
    public const string Name = "Candle Night at dusk";

    public static readonly SceneRecipe Recipe = new(Name, Build);

    static readonly Hour dusk = new(() => new()
    {
        SkyTop = new(.16f, .2f, .36f), SkyHorizon = new(.85f, .5f, .36f), Clouds = .5f, FogColor = new(.42f, .36f, .4f), FogDensity = .01f,
        AmbientAbove = new(.36f, .4f, .56f), AmbientAround = new(.34f, .31f, .36f), AmbientBelow = new(.2f, .2f, .24f),
    }, () => new("Sun")
    {
        Angles = new(14, 250, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .72f, .5f), Intensity = .5f, CastsShadows = true }]
    }, Neighbours.Build);

    static IEnumerable<SceneObject> Build()
    {
        SceneObject[] place = [.. Village.Map.Build(dusk)], own = Newcomer.ByDay(Village.Map.Name);
        var start = place.First(part => part.Name == "PlayerStart").Transform;
        own[0].Transform.SetLocalPose(start.LocalPosition, start.LocalRotation);
        return [.. place, .. own, new("Factions") { Factions.Make() }, new("Surfaces") { ImpactSurfaces.Manager() }];
    }
}
