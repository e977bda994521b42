namespace Qorvel;

/// <summary>What the stats are. For an unknown one the answer is -1, false or "".</summary>
public partial class playerStatsSystem
{
    public float getStatValue(string statName) => Find(statName)?.currentValue ?? -1;
    public float getStatValueByIndex(int statIndex) => statInfoList.ElementAtOrDefault(statIndex)?.currentValue ?? -1;
    public int getStatValueIndex(string statName) => statInfoList.FindIndex(stat => stat.Name == statName);
    public string getStatName(int index) => statInfoList.ElementAtOrDefault(index)?.Name ?? "";
    public List<string> getStatsNames() => statInfoList.ConvertAll(stat => stat.Name);
    public bool getBoolStatValue(string statName) => Find(statName)?.currentBoolState ?? false;
    public bool checkIfStatValueAvailable(string statName, int statAmount) => Find(statName) is { } stat && statAmount <= stat.currentValue;
    /// <returns>-1 for a stat without a limit.</returns>
    public float getStatMaxAmountByName(string statName) => Find(statName) is { useMaxAmount: true } stat ? Limit(stat) : -1;
    public float getStatMaxAmountByIndex(int statIndex) => statInfoList.ElementAtOrDefault(statIndex) is { } stat ? Limit(stat) : -1;
    public bool isStatOnMaxAmount(string statName) => Find(statName) is { useMaxAmount: true } stat && Limit(stat) <= stat.currentValue;

    // not List.Find: characters ask every frame, and a closure would be garbage
    statInfo Find(string name)
    {
        foreach (var stat in statInfoList)
            if (stat.Name == name) return stat;
        return null;
    }

    /// <summary>Where the limit is another stat that doesn't exist, the value itself is its limit.</summary>
    float Limit(statInfo stat)
    {
        if (!stat.useOtherStatAsMaxAmount) return stat.maxAmount;

        float other = getStatValue(stat.otherStatAsMaxAmountName);
        return other < 0 ? stat.currentValue : other;
    }
}
