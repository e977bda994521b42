/*
 * Keeps the relations between factions in step with factionList while a designer edits it.
 * addFaction and removeFaction touch only the list, so updateFactionsList has to follow: it
 * refreshes factionStringList, drops relations to names no longer in it, lowers indexes that are
 * too high, and adds missing relations.
 */
namespace Qorvel;

/// <summary>What helps a designer to keep a list of factions complete.</summary>
public partial class factionSystem
{
    /// <summary>
    /// A copy of the names, which is out of date after a change to factionList until
    /// getFactionStringList runs.
    /// </summary>
    [RunTime] public string[] factionStringList = [];

    public void addFaction() => factionList.Add(new() { Name = "New Faction" });

    public void removeFaction(int index)
    {
        if (Faction(index) is not null) factionList.RemoveAt(index);
    }

    public void getFactionStringList() => factionStringList = [.. factionList.Select(f => f.Name)];
    public void updateFactionListNames() => getFactionStringList();

    public bool checkIfFactionExists(string factionName) => getFactionIndex(factionName) >= 0;
    public bool checkIfFactionExistsInStringList(string factionName) => factionStringList.Contains(factionName);
    public bool factionContainsRelation(int factionIndex, string otherFactionName) =>
        Faction(factionIndex) is { } faction && (faction.Name == otherFactionName || Relation(faction, otherFactionName) is not null);

    /// <summary>Takes out relations to factions that are gone, and makes friends of those that don't know each other yet.</summary>
    public void updateFactionsList()
    {
        // Has to be read before the refresh replaces the array: 3 names before and 5 after give 2
        // added.
        int before = factionStringList.Length;
        getFactionStringList();
        int added = factionStringList.Length - before;
        Log.Info(added == 0 ? "No factions were added or removed" : $"{Math.Abs(added)} factions were {(added < 0 ? "removed" : "added")}");

        if (factionList.Count > 1)
        {
            Log.Info("Checking for factions removed");
            // The inner loop runs backwards, so that taking out an entry doesn't shift those still
            // to be checked.
            foreach (var faction in factionList)
                for (int i = faction.relationWithFactions.Count - 1; i >= 0; i--)
                {
                    string other = faction.relationWithFactions[i].factionName;
                    if (checkIfFactionExistsInStringList(other)) continue;

                    faction.relationWithFactions.RemoveAt(i);
                    Log.Info($"faction {other} was removed, removing relation with {faction.Name}");
                }
        }

        Log.Info("Updating factions relations index");
        foreach (var faction in factionList)
            foreach (var relation in faction.relationWithFactions)
            {
                int index = getFactionIndex(relation.factionName);
                if (index < 0 || relation.factionIndex <= index) continue;

                // With factions A, B and C, removing B moves C from place 2 to 1, so a relation to
                // C that stored 2 now gets 1.
                relation.factionIndex = index;
                Log.Info($"Updating faction {faction.Name} relation index on faction {relation.factionName} with index {index}");
            }

        Log.Info("Updating relations with new factions added");
        foreach (var faction in factionList)
            for (int i = 0; i < factionList.Count; i++)
            {
                string other = factionList[i].Name;
                if (faction.Name == other || Relation(faction, other) is not null) continue;

                // The relation isn't set and so is friend, the enum's first value; until now the
                // pair counted as enemy and neutral. The other direction gets its own entry when
                // the outer loop reaches that faction.
                faction.relationWithFactions.Add(new() { factionName = other, factionIndex = i });
                Log.Info($"New relation to configure on {faction.Name} and {other} has been added");
            }
    }
}
