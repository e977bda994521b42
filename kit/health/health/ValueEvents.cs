/*
 * Calls events when the health is found under a set amount after harm, or at or above one
 * otherwise. The receivingDamage argument chooses which kind of entry is checked, and OnFrame
 * makes one such check for harm on its first run.
 */
namespace Qorvel;

/// <summary>What happens when the health falls below an amount, or rises to one.</summary>
public partial class health
{
    public bool useEventOnHealthValueList;
    public List<eventOnHealthValue> eventOnHealthValueList = [];

    [RunTime] public bool originalUseEventOnHealthValueList;

    void checkEventOnHealthValueList(bool receivingDamage)
    {
        if (!useEventOnHealthValueList) return;

        foreach (var entry in eventOnHealthValueList)
        {
            // Since && binds first, a spent entry is skipped only if it may be called once; others
            // are called at each check that fits.
            if (!entry.eventEnabled || entry.useEventOnDamageReceived != receivingDamage || entry.callEventOnce && entry.eventActivated) continue;

            float value = entry.useDamagePercentage ? healthAmount / maxHealthAmount * 100 : healthAmount;
            // With health 50 of 200 the percentage is 25: a limit of 30 calls a falling entry and
            // skips a rising one. At exactly 30 it is the other way round.
            if (value < entry.minDamageToReceive != receivingDamage) continue;

            // Marked before the call, so a once-only event that leads back here isn't called
            // twice.
            entry.eventActivated = true;
            entry.eventToCall.Call();
            Log.If(showDamageReceivedDebugInfo, $"activate health event {entry.Name}");
        }
    }

    public void resetEventOnHealthValueList()
    {
        // An entry that is disabled now keeps its mark, even if it is enabled later.
        foreach (var entry in eventOnHealthValueList)
            if (entry.eventEnabled) entry.eventActivated = false;
    }

    public void setUseEventOnHealthValueListState(bool state) => useEventOnHealthValueList = state;
    public void setOriginalUseEventOnHealthValueListState() => useEventOnHealthValueList = originalUseEventOnHealthValueList;

    public void setEventOnHealthValueEnabledState(bool state, string stateName)
    {
        if (eventOnHealthValueList.Find(e => e.Name == stateName) is { } entry) entry.eventEnabled = state;
    }

    public void setEventOnHealthValueEnabledState(string stateName) => setEventOnHealthValueEnabledState(true, stateName);
    public void setEventOnHealthValueDisabledState(string stateName) => setEventOnHealthValueEnabledState(false, stateName);

    public class eventOnHealthValue
    {
        public string Name;
        public bool eventEnabled = true;
        public EventList eventToCall = new();
        /// <summary>Watches the health fall; else it watches it rise.</summary>
        public bool useEventOnDamageReceived = true;
        /// <summary>In points, or in percent of the most.</summary>
        public float minDamageToReceive;
        public bool callEventOnce;
        public bool useDamagePercentage;

        [RunTime] public bool eventActivated;
    }
}
