namespace Qorvel;

/// <summary>A category whose file is a list of slots, each with a record for every player. Derived ones say what is in it and where it comes from.</summary>
/// <remarks>Records are plain classes. Their names and fields are the file's, so neither may change.</remarks>
public abstract class saveCategory<TSlot, TPlayer, TEntry> : saveGameInfo
    where TSlot : class, ISlotRecord<TPlayer>, new()
    where TPlayer : class, IPlayerRecord<TEntry>
{
    /// <summary>What the last load found.</summary>
    [RunTime] public List<TEntry> persistanceInfoList = [];

    /// <summary>The last load found a record of the player, though there may be nothing in it.</summary>
    protected bool isSaved;

    /// <summary>What the category says in the log.</summary>
    protected abstract CategoryWords Words { get; }

    /// <summary>Whether slots and players can be told to share a record.</summary>
    protected virtual bool CanBeShared => false;

    protected abstract bool MaySave { get; }
    protected abstract bool MayLoad { get; }

    /// <summary>Otherwise a load leaves the component with its initial values.</summary>
    protected virtual bool TakesSaved => true;

    /// <summary>The record of how things stand now.</summary>
    public abstract TPlayer getPersistanceList(int playerID, bool showDebugInfo);

    /// <summary>Hands over what was found, also when that is nothing.</summary>
    public abstract void loadInfoOnMainComponent();

    /// <summary>Looks for the component that it serves, when nobody has set it.</summary>
    public virtual void getMainManager() { }

    /// <summary>What takes the place of a player's older record.</summary>
    protected virtual TPlayer Replace(TPlayer older, TPlayer newer) => newer;

    protected virtual TSlot FindSlot(List<TSlot> slots, int saveNumber, bool loading) =>
        slots.Find(slot => slot.Number == saveNumber || CanBeShared && ignoreSaveNumberOnSaveLoadInfo);

    protected virtual TPlayer FindPlayer(TSlot slot, int playerID, bool loading) =>
        slot.Players.Find(player => player.ID == playerID || CanBeShared && ignorePlayerIDOnSaveLoadInfo);

    public override void saveGame(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo, bool savingGameToChangeScene) =>
        saveGameContent(saveNumber, playerID, currentSaveDataPath, showDebugInfo, false);

    public override void loadGame(int saveNumberToLoad, int playerID, string currentSaveDataPath, bool showDebugInfo) =>
        loadGameContent(saveNumberToLoad, playerID, currentSaveDataPath, showDebugInfo);

    public virtual void saveGameContent(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo, bool savingGameToChangeScene)
    {
        getMainManager();
        if (!MaySave) return;

        Log.If(showDebugInfo, $"\n\n{Words.Saving}");
        Write(getPersistanceList(playerID, showDebugInfo), saveNumber, currentSaveDataPath, showDebugInfo, Replace);
    }

    /// <param name="replace">What takes the place of an older record.</param>
    protected void Write(TPlayer record, int saveNumber, string currentSaveDataPath, bool showDebugInfo, Func<TPlayer, TPlayer, TPlayer> replace)
    {
        var slots = Read(currentSaveDataPath);
        var slot = FindSlot(slots, saveNumber, loading: false);
        var older = slot is null ? null : FindPlayer(slot, record.ID, loading: false);
        if (showDebugInfo)
            Log.Info($"EXTRA INFO\n\n{Words.Heading}\n{Words.Count}{record.Entries?.Count}\nCurrent Save Number {saveNumber}\n"
                + $"Save Located {slot is not null}\nPlayer Located {older is not null}\nPlayer ID {record.ID}");

        if (slot is null) slots.Add(slot = NewSlot(saveNumber));
        if (older is null) slot.Players.Add(record);
        else slot.Players[slot.Players.IndexOf(older)] = replace(older, record);
        Records.Save(currentSaveDataPath, slots);
    }

    public virtual void loadGameContent(int saveNumberToLoad, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        isSaved = false;
        getMainManager();
        if (!MayLoad) return;
        if (!TakesSaved)
        {
            initializeValuesOnComponent();
            return;
        }

        Log.If(showDebugInfo, $"\n\n{Words.Loading}");
        persistanceInfoList = [];
        var found = saveNumberToLoad >= 0 && FindSlot(Read(currentSaveDataPath), saveNumberToLoad, loading: true) is { } slot
            ? FindPlayer(slot, playerID, loading: true) : null;
        isSaved = found is not null;
        if (isSaved) Take(found);
        Log.If(showDebugInfo, $"{Words.Heading}\n{Words.Loaded}{saveNumberToLoad}\n{Words.LoadedCount ?? Words.Count}{persistanceInfoList.Count}");

        loadInfoOnMainComponent();
    }

    public override void deleteGameInfo(int saveNumberToDelete, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        if (CanBeShared && ignoreSaveNumberOnSaveLoadInfo) return;

        var slots = Read(currentSaveDataPath);
        if (slots.Find(slot => slot.Number == saveNumberToDelete) is not { } slot || FindPlayer(slot, playerID, loading: false) is not { } player) return;

        slot.Players.Remove(player);
        if (slot.Players.Count == 0) slots.Remove(slot);
        Records.Save(currentSaveDataPath, slots);
    }

    /// <param name="copyAllInfoWithoutChecks">The slot becomes the same as the other; otherwise it has just been saved and lacks nothing.</param>
    public override void copyGameInfo(int saveNumberToStoreDuplicate, int saveNumberToDuplicate, int playerID, string currentSaveDataPath,
        bool copyAllInfoWithoutChecks, bool showDebugInfo)
    {
        if (!copyAllInfoWithoutChecks || saveNumberToStoreDuplicate == saveNumberToDuplicate || CanBeShared && ignoreSaveNumberOnSaveLoadInfo) return;

        // read twice, or both slots would lead to the same record
        var (slots, originals) = (Read(currentSaveDataPath), Read(currentSaveDataPath));
        var original = originals.Find(slot => slot.Number == saveNumberToDuplicate) is { } source ? FindPlayer(source, playerID, loading: false) : null;
        var target = slots.Find(slot => slot.Number == saveNumberToStoreDuplicate);
        if (original is null && target is null) return;

        if (target is null) slots.Add(target = NewSlot(saveNumberToStoreDuplicate));
        target.Players.Remove(FindPlayer(target, playerID, loading: false));
        if (original is not null) target.Players.Add(original);
        Records.Save(currentSaveDataPath, slots);
    }

    protected virtual TSlot NewSlot(int saveNumber) => new() { Number = saveNumber };

    protected virtual void Take(TPlayer found) => persistanceInfoList.AddRange((found.Entries ?? []).Where(entry => entry is not null));

    /// <summary>No list in it is missing or has gaps, whatever the file holds.</summary>
    protected static List<TSlot> Read(string path)
    {
        var slots = Records.Load<List<TSlot>>(path) ?? [];
        slots.RemoveAll(slot => slot is null);
        foreach (var slot in slots)
        {
            slot.Players ??= [];
            slot.Players.RemoveAll(player => player is null);
        }
        return slots;
    }
}

/// <summary>A slot in a category's file.</summary>
public interface ISlotRecord<TPlayer>
{
    int Number { get; set; }
    List<TPlayer> Players { get; set; }
}

/// <summary>What a category keeps of one player in one slot.</summary>
public interface IPlayerRecord<TEntry>
{
    int ID { get; }
    List<TEntry> Entries { get; }
}

/// <param name="Count">Before the number of entries.</param>
/// <param name="Loaded">Before the slot's number.</param>
/// <param name="LoadedCount">Before the number of entries that were loaded, where it differs.</param>
public record CategoryWords(string Saving, string Loading, string Count, string Loaded, string LoadedCount = null, string Heading = "");
