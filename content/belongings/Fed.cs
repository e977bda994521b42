namespace HollowHunt;

/// <summary>What a warm meal is good for: stats whose owners hear of what is added.</summary>
static class Fed
{
    public static readonly string[] Stats = ["Nourished", "Rested"];

    public static void Give(playerComponentsManager character)
    {
        var stats = HollowHunt.Stats.Of(character);
        stats.Add(new() { Name = Stats[0], eventToAddAmount = { character.mainHealth.getHealth } });
        if (character.mainStaminaSystem is { } strength) stats.Add(new() { Name = Stats[1], eventToAddAmount = { strength.getStamina } });
    }
}
