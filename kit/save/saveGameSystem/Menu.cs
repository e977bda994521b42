/*
 * Shows the numbered slots and settles whether the player may save, load or delete. While the
 * slots are made, addSaveSlot adds one element for each, then SetUpMenu brings the buttons and the
 * scroll bar into their first state. Opening a station or a menu page runs loadStates, which fills
 * the slots from the saved list. Choosing a slot runs getSaveButtonSelected, which notes the
 * selection and sets canSave, canLoad and canDelete through changeButtonsColor. saveGame and
 * loadGame return at once while their flag is false.
 */
namespace Qorvel;

/// <summary>The menu of the slots, at a save station, at home or in the player's own menu. Every part of it may be missing.</summary>
public partial class saveGameSystem
{
    /// <summary>Bytes that the picture of a slot may take.</summary>
    const int MostOfPicture = 8 << 20;

    public SceneObject saveMenu;
    /// <summary>What the slots hang below; the first one there is the model for the others.</summary>
    public SceneObject saveGameList;
    public ScrollBar scrollBar;
    /// <summary>
    /// When it isn't set, MakeSlots takes the first one it finds below saveGameList, even an
    /// inactive one.
    /// </summary>
    public saveGameSlot slotPrefab;
    public Image saveButton, loadButton, deleteButton;
    /// <summary>Of a button that can't be used now.</summary>
    public Color disableButtonsColor = new(.5f, .5f, .5f, .5f);
    /// <summary>How a station opens.</summary>
    public ClipPlayer stationAnimation;
    public string animationName = "";

    [RunTime] public bool usingSaveStation;

    Color enabledButtonsColor = Color.White;
    Routine scrolling;

    void SetUpMenu()
    {
        // Must be read before the buttons are greyed below, or the grey would be kept as the
        // colour of a usable button. All three buttons share this colour.
        if (loadButton != null) enabledButtonsColor = loadButton.Color;
        changeButtonsColor(false, false, false, false);
        resetScroll(scrollBar);
        setPhotoCapturerState(false);
        if (savingGameAnimation == null && !useCanvasGroupOnShowSavingGamePanel && savingIcon != null) savingGameAnimation = savingIcon.Get<ClipPlayer>();
    }

    /// <summary>
    /// Adds exactly one element per call, so calls in the order 0, 1, 2 keep a slot's number equal
    /// to its place in the list.
    /// </summary>
    public void addSaveSlot(int index)
    {
        if (slotPrefab == null)
        {
            // Without a widget the slot still needs its element, since saving and loading check
            // their slot number against this list.
            saveGameListElements.Add(new());
            return;
        }

        // Slot 0 is the model itself; only later slots are clones, placed under the same parent.
        var widget = slotPrefab;
        if (index > 0)
        {
            widget = slotPrefab.Clone(slotPrefab.Transform.Position, slotPrefab.Transform.Rotation, slotPrefab.Transform.Parent);
            widget.Transform.LocalScale = Vector3.One;
            widget.Name = $"Save Game Slot {index + 1}";
        }
        widget.buttonInfo.slotObject ??= widget.SceneObject;
        saveGameListElements.Add(widget.buttonInfo);
    }

    /// <summary>Opens or closes a station.</summary>
    public void activateSaveStation()
    {
        usingSaveStation = !usingSaveStation;
        if (usingSaveStation) loadStates();
        else changeButtonsColor(false, false, false, false);
        saveMenu?.Active = usingSaveStation;
        if (usingSaveStation) resetScroll(scrollBar);

        // The station has already switched by now, so a missing name or clip only leaves out the
        // movement. Opening plays the clip forwards from 0, closing plays it backwards from its
        // end.
        if (string.IsNullOrEmpty(animationName) || stationAnimation?[animationName] is not { } clip) return;

        (clip.Speed, clip.Time) = usingSaveStation ? (1, 0) : (-1, clip.Length);
        stationAnimation.Play(animationName);
    }

    /// <summary>A page of a menu shows the slots.</summary>
    public void openSaveGameMenu()
    {
        // The slots must exist before loadStates goes through them; if they do already, this
        // returns at once.
        startGameSystem();
        loadStates();
        changeButtonsColor(false, false, false, false);
        setSaveGameTransformInfo(SavePlace, true);
        resetScroll(scrollBar);
    }

    /// <summary>A slot is chosen, and with it what can be done there.</summary>
    public void getSaveButtonSelected(Button button)
    {
        // A button that belongs to no slot gives -1, which leaves slot null and all three actions
        // off. A checkpoint slot that holds a game can be loaded but not saved into by hand.
        Select(saveGameListElements.FindIndex(s => s.button != null && s.button == button));
        var slot = IsSlot(currentButtonIndex) ? saveGameListElements[currentButtonIndex] : null;
        changeButtonsColor(true, slot is { isCheckpointSave: false } && !IsDead, slot is { infoAdded: true },
            slot is { infoAdded: true } && MayDelete(currentButtonIndex));
    }

    public void changeButtonsColor(bool state, bool save, bool load, bool delete)
    {
        canSave = save;
        canLoad = load;
        canDelete = delete;
        foreach (var (button, usable) in new[] { (saveButton, save), (loadButton, load), (deleteButton, delete) })
            if (button != null) button.Color = usable ? enabledButtonsColor : disableButtonsColor;
        // Only the button is forgotten; currentButtonIndex keeps its number, so it's the flags
        // above that stop a save or load into the old selection.
        if (!state) currentButton = null;
    }

    /// <summary>Shows all slots as they are saved.</summary>
    public void loadStates()
    {
        // while a disk doesn't answer, each look at the list takes long
        var list = SaveList;
        if (showDebugInfo) showSaveList(list);
        // Renews infoAdded, on which getSaveButtonSelected bases loading and deleting.
        MarkSlots();
        for (int slot = 0; slot < saveGameListElements.Count; slot++)
        {
            if (list.FindLast(e => e.saveNumber == slot) is not { } entry) ShowEmpty(saveGameListElements[slot]);
            else
            {
                updateSaveSlotContent(slot, entry);
                // MakeSlots hides the widgets of checkpoint slots; one appears here once it holds
                // a game, while the auto-load slot stays hidden.
                if (entry is { isCheckpointSave: true, usedForAutoLoadSave: false }) ShowWidget(slot, true);
            }
        }
    }

    public void updateSaveSlotContent(int slotIndex, saveStationInfo entry)
    {
        // The index isn't checked here, so callers must pass one that is in the list.
        var slot = saveGameListElements[slotIndex];
        if (slot.icon != null)
        {
            var picture = Game.saveCameraCapture ? Files.Read(CaptureFile(entry.saveNumber), Picture.FromPng) : null;
            // it may be anybody's, and as large as a wall
            if (picture?.Pixels.Length > MostOfPicture) picture = picture.Shrunk((int)captureResolution.X, (int)captureResolution.Y);
            // With captures off or no picture read, the old texture is cleared and the icon
            // hidden, so a slot doesn't show the view of an earlier game.
            slot.icon.Texture = picture is null ? null : new(picture);
            slot.icon.SceneObject.Active = picture is not null;
        }
        Write(slot, entry.chapterNumberAndName, convertSecondsIntoHours(entry.playTime), $"Save {entry.saveNumber + 1}",
            entry.saveDate.ToString("dd/MM/yy", SystemLanguage.Region), $"{entry.saveDate.Hour:00}:{entry.saveDate.Minute:00}");
    }

    /// <summary>Whole days are left out.</summary>
    public string convertSecondsIntoHours(float seconds)
    {
        // Clamped before the cast, so negative times count as 0. For example, 90061 seconds are 25
        // hours, 1 minute and 1 second, and give 01:01:01.
        long all = (long)Math.Clamp(seconds, 0, 1e9f);
        return $"{all / 3600 % 24:00}:{all / 60 % 60:00}:{all % 60:00}";
    }

    /// <summary>To the top, once the list has its length.</summary>
    public void resetScroll(ScrollBar bar)
    {
        // Does nothing while this component is inactive or disabled.
        if (bar != null && ActiveAndEnabled) StartRoutine(ref scrolling, ScrollToTop(bar));
    }

    /// <summary>Writes all saved games to the log.</summary>
    public void showSaveList(List<saveStationInfo> list)
    {
        for (int i = 0; i < list.Count; i++) showSaveSlotInfo(list[i], i);
    }

    public void showSaveSlotInfo(saveStationInfo entry, int index) => Log.Info(
        $"""
        SAVE {index}
        Chapter {entry.chapterNumberAndName}
        Position {entry.saveStationPositionX} {entry.saveStationPositionY} {entry.saveStationPositionZ}
        Scene Index {entry.saveStationScene}
        Id {entry.id}
        Save Number {entry.saveNumber}
        PlayTime {entry.playTime}
        Date {entry.saveDate}
        Hour {entry.saveDate.Hour}:{entry.saveDate.Minute}
        Changing of scene {entry.savingGameToChangeScene}

        """);

    public void showSaveInfoDebug()
    {
        if (Game == null) return;

        var list = loadFile();
        // Gives -1 when no entry has that number; the entry is then skipped, but the game manager
        // is still asked for its part.
        int at = list.FindIndex(entry => entry.saveNumber == slotInfoNumberDebug);
        if (!showAllGameInfoDebug && at >= 0) showSaveSlotInfo(list[at], at);
        Game.showSaveInfoDebug(slotInfoNumberDebug);
    }

    static void ShowEmpty(buttonInfo slot)
    {
        // Hides the picture without clearing its texture; updateSaveSlotContent sets both again
        // when the slot is filled.
        if (slot.icon != null) slot.icon.SceneObject.Active = false;
        Write(slot, "Chapter -", "--:--:--", "Save -", "--/--/--", "--:--");
    }

    static void Write(buttonInfo slot, string chapter, string playTime, string number, string date, string hour)
    {
        foreach (var (label, text)
            in new[] { (slot.chapterName, chapter), (slot.playTime, playTime), (slot.saveNumber, number), (slot.saveDate, date), (slot.saveHour, hour) })
            if (label != null) label.Text = text;
    }

    void ShowWidget(int slot, bool state)
    {
        if (saveGameListElements[slot].slotObject is { } widget && widget != null) widget.Active = state;
    }

    static IEnumerator<Wait> ScrollToTop(ScrollBar bar)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        // The bar is checked again because it may have gone during the two frames of waiting. A
        // value of 1 is the top.
        if (bar != null) bar.Value = 1;
    }
}
