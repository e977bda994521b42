/*
 * Keeps a list of the objectStatsSystem entries handed to it and answers questions about them by
 * objectName. Lookups go through Find, so while objectsStatsSystemEnabled is false nothing is
 * added and every name counts as unknown, though entries already listed stay for when it is
 * switched on again.
 */
namespace Qorvel;

/// <summary>Knows the stats of the things that a character holds.</summary>
public class objectsStatsSystem : Behaviour
{
    public bool objectsStatsSystemEnabled = true;
    public List<objectStatsInfoTemplateData> objectStatsInfoTemplateDataList = [];

    [RunTime] public List<objectStatsSystem> objectStatsSystemList = [];

    public void addObjectStatsSystem(objectStatsSystem newObjectStatsSystem)
    {
        if (objectsStatsSystemEnabled && !objectStatsSystemList.Contains(newObjectStatsSystem)) objectStatsSystemList.Add(newObjectStatsSystem);
    }

    /// <returns>Null for a thing that has none.</returns>
    public List<objectStatInfo> getStatsFromObjectByName(string objectName) => Find(objectName)?.mainObjectStatsInfoTemplate?.objectStatInfoList;
    /// <summary>
    /// True for a listed thing even if it has no template, where getStatsFromObjectByName gives
    /// null.
    /// </summary>
    public bool objectCanBeUpgraded(string objectName) => Find(objectName) is not null;
    public List<objectStatsInfoTemplateData> getObjectStatsInfoTemplateDataList() => objectStatsInfoTemplateDataList;
    public void setObjectsStatsSystemEnabledState(bool state) => objectsStatsSystemEnabled = state;

    /// <summary>
    /// Null entries are skipped, and of several with one name the first added wins.
    /// </summary>
    objectStatsSystem Find(string objectName) => objectsStatsSystemEnabled ? objectStatsSystemList.Find(o => o != null && o.objectName == objectName) : null;
}
