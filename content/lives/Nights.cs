namespace HollowHunt;

/// <summary>How often somebody has stayed out, and for how many of these nights the others still owe him something.</summary>
static class Nights
{
    public const string Out = "Nights out", Favours = "Favours";

    public static void Give(playerComponentsManager character)
    {
        Keep(Out, new generalStatComponent());
        Keep(Favours, new persuasionSystem());

        void Keep(string name, statType receiver)
        {
            character.SceneObject.Add(receiver);
            Stats.Of(character).Add(new() { Name = name, useCustomStatTypeForEvents = true, customStatType = receiver });
        }
    }

    /// <summary>He has come home from one.</summary>
    public static void Add(playerComponentsManager character)
    {
        foreach (string stat in (string[])[Out, Favours]) character.mainPlayerStatsSystem.increasePlayerStat(stat, 1);
    }
}

/// <summary>Somebody does him a favour for a night.</summary>
public class Owed : Behaviour
{
    internal static bool IsAny => Qorvel_Utils.findMainPlayerOnScene()?.Get<playerStatsSystem>()?.getStatValue(Nights.Favours) >= 1;

    public void Pay() => Qorvel_Utils.findMainPlayerOnScene()?.Get<playerStatsSystem>()?.usePlayerStat(Nights.Favours, 1);
}
