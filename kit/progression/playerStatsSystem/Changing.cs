namespace Qorvel;

/// <summary>Changes a stat and tells its owner. Unknown stats don't change.</summary>
public partial class playerStatsSystem
{
    string temporalStatName = "";

    /// <summary>Adds to a stat; one without a limit may fall below 0.</summary>
    public void increasePlayerStat(string statName, float statExtraValue)
    {
        if (Changeable(statName) is not { } stat) return;

        stat.currentValue += statExtraValue;
        KeepWithinLimit(stat);
        stat.TellIncrease(statExtraValue);
    }

    /// <summary>Lends something that will be taken back: it isn't saved.</summary>
    public void increaseExtraPlayerStat(string statName, float statExtraValue)
    {
        if (Changeable(statName) is not { } stat) return;

        float before = stat.currentValue;
        increasePlayerStat(statName, statExtraValue);
        // no more than the limit let through
        stat.extraCurrentValue += stat.currentValue - before;
    }

    public void usePlayerStat(string statName, float statValueToUse)
    {
        if (Changeable(statName) is not { } stat) return;

        stat.currentValue = MathF.Max(0, stat.currentValue - statValueToUse);
        stat.TellUse(statValueToUse);
    }

    public void usePlayerStatByIndex(int statIndex, float statValueToUse) => usePlayerStat(getStatName(statIndex), statValueToUse);

    /// <param name="amountToUse">Below 0 it is used, above 0 added.</param>
    public void addOrRemovePlayerStatAmount(string statName, float amountToUse)
    {
        if (Changeable(statName) is not { } stat) return;

        stat.currentValue = MathF.Max(0, stat.currentValue + amountToUse);
        KeepWithinLimit(stat);
        if (amountToUse > 0) stat.TellAddition(amountToUse);
        else stat.TellUse(-amountToUse);
    }

    /// <summary>Takes over what the owner says; he isn't told again.</summary>
    public void updateStatValue(string statName, float newValue)
    {
        if (Set(statName, newValue) is { useEventToSendValueOnUpdateStat: true } stat)
            stat.eventToSendValueOnUpdateStat.Call(statInfoList.IndexOf(stat), stat.currentValue);
    }

    public void updateStatValue(int statIndex, float newValue) => updateStatValue(getStatName(statIndex), newValue);

    /// <summary>Takes over what somebody else than the owner says.</summary>
    public void updateStatValueExternally(string statName, float newValue)
    {
        if (Set(statName, newValue) is { useEventToSendValueOnUpdateStatExternally: true } stat)
            stat.eventToSendValueOnUpdateStatExternally.Call(statInfoList.IndexOf(stat), stat.currentValue);
    }

    public void updateStatValueExternally(int statIndex, float newValue) => updateStatValueExternally(getStatName(statIndex), newValue);

    public void enableOrDisableBoolPlayerStat(string statName, bool boolStateValue)
    {
        if (Changeable(statName) is not { } stat) return;

        stat.currentBoolState = boolStateValue;
        stat.TellFlag();
    }

    public void updateBoolStatValue(string statName, bool boolStateValue)
    {
        if (!playerStatsActive) return;

        foreach (var stat in statInfoList)
            if (stat.Name == statName) stat.currentBoolState = boolStateValue;
    }

    /// <summary>For events that pass one value: first the name, then the amount.</summary>
    public void setTemporalStatName(string statName) => temporalStatName = statName;

    public void increasePlayerStateOfTemporalStat(float statExtraValue)
    {
        if (temporalStatName == "") return;

        increasePlayerStat(temporalStatName, statExtraValue);
        temporalStatName = "";
    }

    statInfo Changeable(string name) => playerStatsActive ? Find(name) : null;

    statInfo Set(string name, float value)
    {
        if (Changeable(name) is not { } stat) return null;

        stat.currentValue = value;
        KeepWithinLimit(stat);
        return stat;
    }

    void KeepWithinLimit(statInfo stat)
    {
        if (stat.useMaxAmount) stat.currentValue = MathF.Max(0, MathF.Min(stat.currentValue, Limit(stat)));
    }
}
