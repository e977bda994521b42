/*
 * Opens and closes the attachment editor for one weapon or a pair, and hands attachments and
 * button presses to the weapons that they concern. Input passes the menu switches, then the checks
 * for a busy character, and ends in editWeaponAttachments, which flips editingWeaponAttachments
 * and tells the weapon's editor the new state. That flag is shared by all the steps: it decides
 * whether a call opens or closes, and whether there is anything to cancel.
 * openOrCloseWeaponAttachmentEditor then moves cursor, HUD and controls between editor and game.
 */
namespace Qorvel;

/// <remarks>Sights, silencers and magazines on the weapon in hand.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>
    /// The pause manager is told of opening and closing under this same name, so both must use it.
    /// </summary>
    const string AttachmentMenuName = "Player Weapons Manager";

    /// <summary>
    /// Input opens the menu if it is enabled and not paused; the two are kept apart, so that
    /// lifting a pause doesn't enable a menu that was switched off.
    /// </summary>
    public bool openWeaponAttachmentsMenuEnabled = true, openWeaponAttachmentsMenuPaused;
    public bool ignoreCheckUsingDevicesOnWeaponAttachmentsActive;
    public bool setFirstPersonForAttachmentEditor;
    /// <summary>What is picked up fits every weapon.</summary>
    public bool useUniversalAttachments;
    public bool useForwardDirectionOnLaserAttachments;

    /// <summary>
    /// Change it through TurnAttachmentMenu, otherwise the pause manager keeps the old state of the
    /// menu.
    /// </summary>
    [RunTime] public bool editingWeaponAttachments;
    [RunTime] public weaponAttachmentSystem currentWeaponAttachmentSystem, currentRightWeaponAttachmentSystem, currentLeftWeaponAttachmentSystem;
    /// <summary>The one that attachments change now.</summary>
    [RunTime] public playerWeaponSystem currentWeaponSystemWithAttachment;

    public void inputEditWeaponAttachments()
    {
        if (generalWeaponsInputActive && openWeaponAttachmentsMenuEnabled && !openWeaponAttachmentsMenuPaused) editWeaponAttachmentsByCheckingBusyState();
    }

    public void editWeaponAttachmentsByCheckingBusyState()
    {
        // A character that can't move may not open the editor but may still close it, otherwise he
        // would be stuck in it.
        if (!canMove && !editingWeaponAttachments || !weaponsModeActive || !anyWeaponAvailable) return;
        // Waits for a quiet weapon: one that is aimed or still on its way is left alone, and the
        // press is dropped rather than remembered.
        if (!isPlayerCarringWeapon() || isAimingWeapons() || weaponsAreMoving() || currentWeaponIsMoving()) return;

        if (usingDualWeapon || currentIKWeapon is { currentWeapon: true }) editWeaponAttachments();
    }

    /// <summary>Opens the editor of what is in the hands, or closes it.</summary>
    public void editWeaponAttachments()
    {
        // A paused game blocks both ways, while MayOpenAttachments is asked for opening alone.
        // Something usable that comes near in the meantime therefore can't keep the editor open.
        if (pauseManager?.isGamePaused() == true || !editingWeaponAttachments && !MayOpenAttachments) return;

        if (usingDualWeapon) EditPair();
        else if (currentIKWeapon is { currentWeapon: true } && Editable(currentIKWeapon) is { } editor)
        {
            currentWeaponAttachmentSystem = editor;
            // Flips the flag first, because the editor below is handed the new value.
            TurnAttachmentMenu(!editingWeaponAttachments);
            // it may have been the left one of a pair
            if (currentLeftWeaponAttachmentSystem != null) currentLeftWeaponAttachmentSystem.adjustThirdPersonCameraActive = true;
            // Undoes what EditPair may have set when this weapon was last edited as one of two.
            editor.usingDualWeapon = false;
            editor.openOrCloseWeaponAttachmentEditor(editingWeaponAttachments);
        }
    }

    /// <summary>
    /// An open player menu stands in the way in any case; the ignore switch lifts just the two
    /// checks for devices. Without a player manager or a devices manager the check in question
    /// counts as passed.
    /// </summary>
    bool MayOpenAttachments => playerManager is not { playerMenuActive: true } &&
        (ignoreCheckUsingDevicesOnWeaponAttachmentsActive || playerManager is not { usingDevice: true } && usingDevicesManager?.hasDeviceToUse() != true);

    /// <summary>
    /// Yields a plain null when either object compares equal to null. Callers test with patterns
    /// and ?., which don't use an overloaded comparison, so they depend on this.
    /// </summary>
    static weaponAttachmentSystem AttachmentsOf(IKWeaponSystem weapon) =>
        weapon == null || weapon.mainWeaponAttachmentSystem == null ? null : weapon.mainWeaponAttachmentSystem;
    /// <summary>
    /// An editor that is already at work counts even if it couldn't be opened now, so that it can
    /// be closed.
    /// </summary>
    static weaponAttachmentSystem Editable(IKWeaponSystem weapon) =>
        AttachmentsOf(weapon) is { } editor && (editor.editingAttachments || editor.canBeOpened()) ? editor : null;

    /// <summary>
    /// One editable weapon is enough to open the editor for the pair. Both attachment systems are
    /// stored all the same, since button presses go to both.
    /// </summary>
    void EditPair()
    {
        (currentRightWeaponAttachmentSystem, currentLeftWeaponAttachmentSystem) = (AttachmentsOf(currentRightIKWeapon), AttachmentsOf(currentLeftIkWeapon));
        var (right, left) = (Editable(currentRightIKWeapon), Editable(currentLeftIkWeapon));
        if (right == null && left == null) return;

        // Flipped once for both weapons. Flipping it for each would open one and close the other.
        TurnAttachmentMenu(!editingWeaponAttachments);
        if (right != null)
        {
            // The right editor learns of the left weapon even when the left can't be opened
            // itself.
            if (currentLeftWeaponAttachmentSystem != null) right.secondaryWeaponAttachmentSystem = currentLeftWeaponAttachmentSystem;
            (right.adjustThirdPersonCameraActive, right.usingDualWeapon) = (true, true);
            right.openOrCloseWeaponAttachmentEditor(editingWeaponAttachments);
        }
        if (left == null) return;

        (left.adjustThirdPersonCameraActive, left.usingDualWeapon) = (false, true);
        // The left one comes second and leaves the third person camera alone, so the two don't
        // both adjust it.
        left.openOrCloseWeaponAttachmentEditor(editingWeaponAttachments);
    }

    void TurnAttachmentMenu(bool state)
    {
        editingWeaponAttachments = state;
        pauseManager?.setIngameMenuOpenedState(AttachmentMenuName, state, true);
    }

    /// <summary>Gives the character's attention to the editor, or back to the game.</summary>
    public void openOrCloseWeaponAttachmentEditor(bool state, bool disableHUDWhenEditingAttachments)
    {
        // True gives everything to the editor: the cursor shows, head bob pauses, and the
        // character's script and weapon cursors go off. False reverses each of these, which is why
        // many calls pass the negated state.
        pauseManager?.showOrHideCursor(state, this);
        pauseManager?.setHeadBobPausedState(state);
        // Pass the same value for closing as for opening. If it is true at first and false later,
        // nothing here brings the HUD back.
        if (disableHUDWhenEditingAttachments) pauseManager?.enableOrDisablePlayerHUD(!state);
        grabObjectsManager?.enableOrDisableGeneralCursor(!state);
        enableOrDisableGeneralWeaponCursor(!state);

        headTrackManager?.useSmoothHeadTrackDisable = state;
        playerManager?.setHeadTrackCanBeUsedState(!state);
        playerManager?.changeScriptState(!state, this);

        pauseManager?.openOrClosePlayerMenu(state, null, false);
        pauseManager?.enableOrDisableDynamicElementsOnScreen(!state);
        pauseManager?.showOrHideMouseCursorController(state);
        pauseManager?.checkEnableOrDisableTouchZoneList(!state);
        playerManager?.setUsingDeviceState(state, this);
    }

    /// <summary>Leaves the editor at once, whatever the weapon and the camera are about.</summary>
    public void cancelWeaponAttachmentEditor(bool disableHUDWhenEditingAttachments)
    {
        // Makes repeated calls harmless: the first clears the flag, and later ones leave before
        // they touch cursor or camera.
        if (!editingWeaponAttachments) return;

        TurnAttachmentMenu(false);
        openOrCloseWeaponAttachmentEditor(false, disableHUDWhenEditingAttachments);
        pauseManager?.changeCameraState(true, this);
    }

    void BreakOffEditing()
    {
        if (!editingWeaponAttachments) return;

        // Every weapon is asked, not just the one in hand, because the hands may already hold
        // something else. The weapons' own editors end before the character gets his controls
        // back.
        foreach (var weapon in weaponsList) AttachmentsOf(weapon)?.cancelWeaponAttachmentEditor();
        // True, so that the HUD comes back even if it was hidden for the editor.
        cancelWeaponAttachmentEditor(true);
    }

    public void checkPressedAttachmentButton(Button button)
    {
        if (usingDualWeapon)
        {
            currentRightWeaponAttachmentSystem?.checkPressedAttachmentButton(button);
            currentLeftWeaponAttachmentSystem?.checkPressedAttachmentButton(button);
        }
        else currentWeaponAttachmentSystem?.checkPressedAttachmentButton(button);
    }

    public void enableAllAttachmentsInCurrentWeapon() => ForEachInUse(static weapon => weapon.enableAllAttachments());

    /// <returns>Whether a weapon took it.</returns>
    public bool pickupAttachment(string weaponName, string attachmentName)
    {
        // A weapon found by name has the last word, even if it refuses. Universal attachments are
        // tried only when no weapon is found under that name.
        if (getIKWeaponSystem(weaponName) is { } weapon) return weapon.pickupAttachment(attachmentName);
        if (!useUniversalAttachments) return false;
        if (!usingDualWeapon) return Takes(currentIKWeapon);

        // The right hand comes first, and the left is asked only if the right refuses, so one
        // pickup never ends up on both.
        return Takes(currentRightIKWeapon) || Takes(currentLeftIkWeapon);

        bool Takes(IKWeaponSystem held) => held != null && held.pickupAttachment(attachmentName);
    }

    public void setOpenWeaponAttachmentsMenuEnabledState(bool state) => openWeaponAttachmentsMenuEnabled = state;
    public void setOpenWeaponAttachmentsMenuPausedState(bool state) => openWeaponAttachmentsMenuPaused = state;
    public void setIgnoreCheckUsingDevicesOnWeaponAttachmentsActiveState(bool state) => ignoreCheckUsingDevicesOnWeaponAttachmentsActive = state;
    public bool isEditinWeaponAttachments() => editingWeaponAttachments;
    public bool isUseForwardDirectionOnLaserAttachmentsActive() => useForwardDirectionOnLaserAttachments;

    public void setCurrentWeaponSystemWithAttachment(playerWeaponSystem newWeaponSystem) => currentWeaponSystemWithAttachment = newWeaponSystem;
    public void assignCurrentWeaponSystemForAttachmentUsage()
    {
        // With no weapon in hand the previous one stays assigned instead of being replaced by
        // null.
        if (currentWeaponSystem != null) currentWeaponSystemWithAttachment = currentWeaponSystem;
    }
}
