namespace HollowHunt;

/// <summary>The playground's rock, over which a ball feels the way for the climber.</summary>
static class AfterABall
{
    public static readonly SceneRecipe Recipe = new("Climbing after a ball", () =>
    {
        RockClimbing rock = new() { HasProbe = true };
        return Yard.Build(new Playground([rock]), rock);
    });
}
