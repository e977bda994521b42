namespace Qorvel;

/// <summary>A character's named stats: amounts and flags.</summary>
public class playerStatsSystem : Behaviour
{
    /// <returns>-1 for an unknown stat.</returns>
    public float getStatValue(string statName) => -1;
    public void addOrRemovePlayerStatAmount(string statName, float amountToUse) { }
    public void updateStatValue(string statName, float statValue) { }
    public void increasePlayerStat(string statName, float statExtraValue) { }
    public void enableOrDisableBoolPlayerStat(string statName, bool boolStateValue) { }
}
