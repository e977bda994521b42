namespace Qorvel;

/// <summary>Lets what happens in a scene set a character's stats.</summary>
public class externalStatsManager : Behaviour
{
    public bool statsManagerEnabled = true;
    public playerStatsSystem mainPlayerStatsSystem;

    string temporalStatName = "";

    public void updateStatValueExternally(string statName, float newValue)
    {
        if (statsManagerEnabled && mainPlayerStatsSystem != null) mainPlayerStatsSystem.updateStatValueExternally(statName, newValue);
    }

    public void updateStatValueExternally(int statIndex, float newValue)
    {
        if (statsManagerEnabled && mainPlayerStatsSystem != null) mainPlayerStatsSystem.updateStatValueExternally(statIndex, newValue);
    }

    /// <summary>For events that pass one value: first the name, then the value.</summary>
    public void setTemporalStatName(string statName)
    {
        if (statsManagerEnabled) temporalStatName = statName;
    }

    public void updatePlayerStateOfTemporalStat(float statExtraValue)
    {
        if (!statsManagerEnabled || temporalStatName == "") return;

        updateStatValueExternally(temporalStatName, statExtraValue);
        temporalStatName = "";
    }
}
