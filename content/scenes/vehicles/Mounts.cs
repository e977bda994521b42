namespace HollowHunt;

/// <summary>Nothing but beasts to ride, and what they are ridden over.</summary>
public static class Mounts
{
    public static readonly SceneRecipe Recipe = new("Mounts", static () => Yard.Build(new Riding(), new Driving()));
}
