namespace Qorvel;

public partial class saveGameSystem
{
    public bool checkpointSlotCanBeDeletedEnabled;

    /// <summary>The selected slot, with its capture and all that the categories keep of it.</summary>
    public void deleteGame()
    {
        if (!canDelete || !IsSlot(currentButtonIndex) || Game == null) return;

        int slot = currentButtonIndex;
        var left = SaveList.FindAll(entry => entry.saveNumber != slot);
        bool written = Files.WriteTogether(Game.getDataPath(), () =>
        {
            WriteIndex(left);
            DeleteCategoriesOf(slot);
        });
        changeButtonsColor(false, false, false, false);
        if (!written) return;

        Game.saveList = left;
        Files.Delete(CaptureFile(slot));
        MarkSlots();
        ShowEmpty(saveGameListElements[slot]);
        if (!saveGameListElements[slot].isCheckpointSave) return;

        ShowWidget(slot, false);
        if (scrollBar != null) scrollBar.Value = 0;
    }

    public void deleteAllGames()
    {
        startGameSystem();
        MarkSlots();
        for (int slot = 0; slot < saveGameListElements.Count; slot++)
            if (saveGameListElements[slot].infoAdded && MayDelete(slot)) Delete(slot);
    }

    /// <summary>What games leave behind on their way from scene to scene.</summary>
    void deleteHiddenCheckpointSave()
    {
        startGameSystem();
        if (Game == null) return;

        MarkSlots();
        int slot = getLastSaveSlotIndex();
        if (checkpointSlotCanBeDeletedEnabled && saveGameListElements[slot].infoAdded) Delete(slot);
        else if (loadFile().Find(entry => entry.usedForAutoLoadSave) is { } entry) DeleteCategoriesOf(entry.saveNumber);
    }

    void Delete(int slot)
    {
        Select(slot);
        canDelete = true;
        deleteGame();
    }

    bool MayDelete(int slot) => checkpointSlotCanBeDeletedEnabled || !saveGameListElements[slot].isCheckpointSave;
}
