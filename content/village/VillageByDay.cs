namespace HollowHunt;

/// <summary>Candle Night, where whoever begins anew lives.</summary>
public static class VillageByDay
{
    public const string Name = "Candle Night at dusk";

    public static readonly SceneRecipe Recipe = new(Name, static () => ByDay.Build(Village.Map, Neighbours.Build));
}
