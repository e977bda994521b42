namespace Qorvel;

/// <summary>The slots: first those that players save in, then those of checkpoints, last the one in which a game goes from scene to scene.</summary>
/// <remarks>A slot's number is its place in the list. They work without a menu, too.</remarks>
public partial class saveGameSystem
{
    public int checkpointSlotsAmount = 1;

    [RunTime] public List<buttonInfo> saveGameListElements = [];
    [RunTime] public bool canSave, canLoad, canDelete;
    [RunTime] public Button currentButton;
    /// <summary>The selected slot, or -1.</summary>
    [RunTime] public int currentButtonIndex = -1;

    /// <summary>That of the auto-load slot.</summary>
    public int getLastSaveSlotIndex() => saveGameListElements.Count - 1;

    int RegularSlots => Math.Max(Game?.slotBySaveStation ?? 0, 1);

    /// <summary>Known before the slots are made.</summary>
    int AutoLoadSlot => RegularSlots + Math.Max(checkpointSlotsAmount, 0);

    bool IsSlot(int index) => index >= 0 && index < saveGameListElements.Count;

    void MakeSlots()
    {
        saveMenu?.Active = true;
        if (slotPrefab == null && saveGameList != null) slotPrefab = saveGameList.GetBelow<saveGameSlot>(inactiveToo: true);
        for (int slot = 0; slot <= AutoLoadSlot; slot++)
        {
            addSaveSlot(slot);
            saveGameListElements[slot].isCheckpointSave = slot >= RegularSlots && slot < AutoLoadSlot;
            saveGameListElements[slot].usedForAutoLoadSave = slot == AutoLoadSlot;
            if (slot >= RegularSlots) ShowWidget(slot, false);
        }
        MarkSlots();
        SetUpMenu();
        saveMenu?.Active = false;
    }

    /// <summary>Notes which slots hold a game.</summary>
    void MarkSlots()
    {
        var list = SaveList;
        for (int slot = 0; slot < saveGameListElements.Count; slot++) saveGameListElements[slot].infoAdded = list.Exists(entry => entry.saveNumber == slot);
    }

    void Select(int slot) => (currentButtonIndex, currentButton) = (slot, IsSlot(slot) ? saveGameListElements[slot].button : null);

    /// <summary>A slot as the menu shows it; every part of the widget may be missing.</summary>
    public class buttonInfo
    {
        public SceneObject slotObject;
        public Button button;
        public Image icon;
        public Label chapterName, playTime, saveNumber, saveDate, saveHour;
        public bool infoAdded;
        public bool isCheckpointSave;
        public bool usedForAutoLoadSave;
    }
}
