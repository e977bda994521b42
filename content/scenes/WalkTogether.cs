namespace HollowHunt;

/// <summary>Companions, and whatever they have to get through with somebody.</summary>
static class WalkTogether
{
    public static readonly SceneRecipe Recipe = new("Companions",
        static () => Yard.Build(new Followers(), new DoorsAndHiding(), new GettingAbout(), new NarrowRooms(), new Ladders(), new Platforms()));
}
