namespace Qorvel;

/// <summary>Writing games: at the player's wish, at checkpoints, on the way home and to other scenes.</summary>
public partial class saveGameSystem
{
    /// <summary>A home save may take the place of the home save before it.</summary>
    public bool overwriteCheckpointSlotWhenSavingOnReturnToHome = true;

    /// <summary>During a save that also takes over what the auto-load slot knows of other scenes.</summary>
    [RunTime] public bool savingGameManuallyActive;

    public void setSavingGameManuallyActiveState(bool state) => savingGameManuallyActive = state;

    /// <summary>Into the slot that is selected.</summary>
    /// <returns>Whether that now holds this game.</returns>
    public bool saveGame()
    {
        if (!canSave || !IsSlot(currentButtonIndex)) return false;

        TakePlayerAtStation();
        setSaveGameTransformInfo(SavePlace, true);
        savingGameManuallyActive = true;
        bool saved = saveCurrentGame(
            currentButtonIndex, false, false, -1, -1, savingGameToChangeScene: false, showSaveSlot: true, saveGameInfoActive: true);
        savingGameManuallyActive = false;
        if (saved && useSavingIcon) playSavingGameAnimation();
        return saved;
    }

    /// <summary>Into a slot that nobody continues from.</summary>
    public void saveGameOnHiddenSlotIndex(int saveSlotIndex)
    {
        setSaveGameTransformInfo(SavePlace, true);
        savingGameManuallyActive = true;
        saveCurrentGame(saveSlotIndex, false, false, -1, -1, savingGameToChangeScene: false, showSaveSlot: false, saveGameInfoActive: true);
        savingGameManuallyActive = false;
    }

    /// <returns>Whether the checkpoint slot now holds this game.</returns>
    public bool saveGameWhenReturningHomeMenu()
    {
        savingGameManuallyActive = true;
        bool saved = saveGameCheckpoint(null, 0, 0, overwriteCheckpointSlotWhenSavingOnReturnToHome,
            savingGameToChangeScene: false, autoSaveGameOnSceneChangeEnabled: true);
        savingGameManuallyActive = false;
        return saved;
    }

    /// <summary>Into the checkpoint slot, or into the auto-load slot on the way to another scene.</summary>
    /// <param name="overwriteThisCheckpointActive">Also when the player has only just begun at this very checkpoint.</param>
    /// <param name="autoSaveGameOnSceneChangeEnabled">Saves the categories as well.</param>
    /// <returns>Whether the slot now holds this game.</returns>
    public bool saveGameCheckpoint(Transform customTransform, int checkpointID, int checkpointSceneID, bool overwriteThisCheckpointActive,
        bool savingGameToChangeScene, bool autoSaveGameOnSceneChangeEnabled)
    {
        startGameSystem();
        int slot = saveGameListElements.FindLastIndex(s => savingGameToChangeScene ? s.usedForAutoLoadSave : s.isCheckpointSave);
        if (slot < 0)
        {
            Log.Warning($"WARNING: {Name} has no slot for checkpoints, so the game isn't saved");
            return false;
        }

        if (!overwriteThisCheckpointActive && HasOnlyBegunIn(slot) && Game.saveList.Exists(entry =>
            entry.saveNumber == slot && entry.isCheckpointSave && entry.checkpointID == checkpointID && entry.checkpointSceneID == checkpointSceneID))
        {
            Log.If(showDebugInfo, "trying to save in the same checkpoint where the player has started, save canceled");
            Scenes.Find<checkpointSystem>()?.disableCheckPoint(checkpointID);
            return false;
        }

        if (customTransform != null) setSaveGameTransformInfo(customTransform, false);
        else setSaveGameTransformInfo(SavePlace, true);
        if (!saveCurrentGame(slot, customTransform != null, true, checkpointID, checkpointSceneID, savingGameToChangeScene, true,
            autoSaveGameOnSceneChangeEnabled)) return false;

        if (useSavingIcon) playSavingGameAnimation();
        return true;
    }

    /// <summary>Whoever went on from there would die again.</summary>
    bool IsDead => mainPlayerController is { } player && player.checkIfPlayerDeadFromHealthComponent();

    /// <summary>Nothing has happened since that a save could keep. A checkpoint in which a player begins wakes after a second.</summary>
    bool HasOnlyBegunIn(int slot) => Game is { unsavedSinceLoad: true, playTime: < 2 } && Game.ownSlot == slot;

    /// <returns>False when it couldn't be written; what was saved before is then still there.</returns>
    bool saveCurrentGame(int saveSlotIndex, bool useCustomSaveTransform, bool isCheckpointSave, int checkpointID, int checkpointSceneID,
        bool savingGameToChangeScene, bool showSaveSlot, bool saveGameInfoActive)
    {
        startGameSystem();
        TakePlayerAtStation();
        if (Game == null)
        {
            Log.Warning($"WARNING: {Name} can't save in a scene without a game manager");
            return false;
        }

        if (IsDead && !savingGameToChangeScene) return false;

        eventBeforeSaving.Call();
        var list = SaveList;
        int at = list.FindIndex(e => e.saveNumber == saveSlotIndex);
        if (at >= 0 && showDebugInfo) Log.Info($"Overwriting a previous slot {saveSlotIndex} {at}");

        var entry = mainSaveStationInfo.Copy();
        entry.playTime = Game.playTimeInSlot + Game.playTime;
        // whoever saves in a fall goes on from the ground, or he would die each time
        entry.useRaycastToPlacePlayer = useCustomSaveTransform || isPhysicalSaveStation || mainPlayerController is { IsFalling: true };
        entry.saveNumber = saveSlotIndex;
        entry.checkpointID = checkpointID;
        entry.checkpointSceneID = checkpointSceneID;
        entry.isCheckpointSave = isCheckpointSave;
        entry.chapterNumberAndName = Game.chapterInfo;
        entry.saveDate = Later(list);
        entry.showSaveSlot = showSaveSlot;
        if (savingGameToChangeScene) entry.saveStationScene = checkpointSceneID;
        entry.saveStationSceneName = Qorvel_Utils.getSceneNameFromIndex(entry.saveStationScene);
        entry.savingGameToChangeScene = entry.usedForAutoLoadSave = savingGameToChangeScene;
        var vehicle = NoteVehicle(entry);

        List<saveStationInfo> next = [.. list];
        if (at < 0) next.Add(entry);
        else next[at] = entry;
        bool written = !Game.isPartlyRead && Files.WriteTogether(Game.getDataPath(), () =>
        {
            WriteIndex(next);
            if (Game.notCopied)
                foreach (var saves in Game.charactersManager.AllSaves) saves.CopyToAutoLoad();
            // another game may have left something under this number
            if (saveSlotIndex == AutoLoadSlot ? !Game.autoLoadSlotIsCurrent : at < 0 || Game.ownSlot != saveSlotIndex) DeleteCategoriesOf(saveSlotIndex);
            if (saveGameInfoActive) SaveCategories(saveSlotIndex, savingGameToChangeScene);
        });
        vehicle?.setElementActiveState(true);
        changeButtonsColor(false, false, false, false);
        if (!written)
        {
            eventOnSavingFailed.Call();
            return false;
        }

        Game.saveList = next;
        Game.notCopied = false;
        Game.ownSlot = saveSlotIndex;
        Game.unsavedSinceLoad = false;
        (Game.playTimeInSlot, Game.playTime) = (entry.playTime, 0);
        Game.autoLoadSlotIsCurrent |= saveSlotIndex == AutoLoadSlot;
        MarkSlots();
        if (Game.saveCameraCapture) saveCameraView(saveSlotIndex.ToString());
        if (!isCheckpointSave && showSaveSlot && IsSlot(saveSlotIndex)) updateSaveSlotContent(saveSlotIndex, entry);
        mainPlayerCameraManager?.updateCameraList();
        if (useEventOnSaveGame) eventOnSaveGame.Call(saveSlotIndex);
        return true;
    }

    /// <summary>Now, but after all others: clocks are put back, and the newest game must still be the one that was saved last.</summary>
    static DateTime Later(List<saveStationInfo> others)
    {
        var newest = others.Count == 0 ? default : others.Max(static entry => entry.saveDate);
        return DateTime.Now > newest ? DateTime.Now : newest.AddTicks(1);
    }

    /// <summary>One that comes back beside its driver doesn't stand in the scene for the time of the save; any other stays where it is.</summary>
    elementOnSceneHelper NoteVehicle(saveStationInfo entry)
    {
        entry.currentPassengerSeat = 0;
        entry.currentShapeName = gameManager.ShapeOf(mainPlayerController);
        entry.carriedElementID = mainPlayerController?.Get<grabObjects>()?.objectHeld is { } held && held.GetBelow<grabPhysicalObjectSystem>() != null
            ? held.Get<keptElement>()?.elementID ?? 0 : 0;
        entry.looksOutOfHisEyes = mainPlayerCameraManager is { firstPersonActive: true } or { fullBodyAwarenessActive: true };
        // a ball is no vehicle that stands somewhere
        entry.isPlayerDriving = mainPlayerController is { driving: true } who && who.Get<playerSphereModeSystem>() is not { usingSphereMode: true };
        if (!entry.isPlayerDriving) return null;

        var vehicle = mainPlayerController.currentVehicle;
        entry.currentVehicleName = mainPlayerController.currentVehicleName;
        if (mainRiderSystem.Of(vehicle) is riderSeats seats && seats.getIKVehiclePassengerInfo(mainPlayerController.SceneObject) is { } seat
            && !seat.vehicleSeatInfo.isDriverSeat) entry.currentPassengerSeat = seats.IKVehiclePassengersList.IndexOf(seat) + 1;
        if (vehicle?.Get<keptElement>() is { } parked)
        {
            (entry.currentVehicleElementScene, entry.currentVehicleElementID) = (parked.elementScene, parked.elementID);
            return null;
        }

        var link = vehicle?.GetBelow<elementOnSceneHelper>();
        link?.setElementActiveState(false);
        (entry.currentVehicleElementScene, entry.currentVehicleElementID) = (link?.getElementScene() ?? -1, link?.getElementID() ?? -1);
        // what belongs to its place, like a horse of a carousel, is neither found nor delivered later
        entry.isPlayerDriving = link != null || Scenes.Find<prefabsManager>()?.getPrefabGameObject(entry.currentVehicleName) != null;
        return link;
    }
}
