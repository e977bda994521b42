namespace Qorvel;

/// <summary>A category that keeps something of every scene. A save replaces what it knew of the present one, and leaves the others as they were.</summary>
public abstract class saveSceneCategory<TSlot, TPlayer, TEntry> : saveCategory<TSlot, TPlayer, TEntry>
    where TSlot : class, ISlotRecord<TPlayer>, new()
    where TPlayer : class, IPlayerRecord<TEntry>
    where TEntry : class
{
    protected static int CurrentScene => Scenes.Current.Index;

    /// <summary>It belongs to the scene that is being played.</summary>
    protected abstract bool IsHere(TEntry entry);

    protected override TPlayer Replace(TPlayer older, TPlayer newer)
    {
        newer.Entries.InsertRange(0, Elsewhere(older));
        return newer;
    }

    /// <param name="copyAllInfoWithoutChecks">The slot becomes the same as the other; otherwise it only takes over what that one knows of other scenes.</param>
    public override void copyGameInfo(int saveNumberToStoreDuplicate, int saveNumberToDuplicate, int playerID, string currentSaveDataPath,
        bool copyAllInfoWithoutChecks, bool showDebugInfo)
    {
        getMainManager();
        if (copyAllInfoWithoutChecks)
        {
            base.copyGameInfo(saveNumberToStoreDuplicate, saveNumberToDuplicate, playerID, currentSaveDataPath, true, showDebugInfo);
            return;
        }
        if (!MaySave || saveNumberToStoreDuplicate == saveNumberToDuplicate) return;

        // read twice, or both slots would lead to the same entries
        var (slots, originals) = (Read(currentSaveDataPath), Read(currentSaveDataPath));
        if (Find(slots, saveNumberToStoreDuplicate, playerID) is not { } target) return;

        // what the slot knew of other scenes may come from another game, so it goes in any case
        target.Entries.RemoveAll(entry => entry is null || !IsHere(entry));
        target.Entries.AddRange(Elsewhere(Find(originals, saveNumberToDuplicate, playerID)));
        Records.Save(currentSaveDataPath, slots);
    }

    TPlayer Find(List<TSlot> slots, int saveNumber, int playerID) =>
        FindSlot(slots, saveNumber, loading: false) is { } slot ? FindPlayer(slot, playerID, loading: false) : null;

    IEnumerable<TEntry> Elsewhere(TPlayer player) => (player?.Entries ?? []).Where(entry => entry is not null && !IsHere(entry));
}
