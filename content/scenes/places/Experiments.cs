namespace HollowHunt;

/// <summary>The Laboratory, with things to carry and somebody next door from whom a wasp protects.</summary>
public static class Experiments
{
    public static readonly SceneRecipe Recipe = new("Laboratory", () => Yard.Build(new Laboratory(), new Carrying(), new Guide(), new HideAndSeek()));
}
