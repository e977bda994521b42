/*
 * Runs a session of changing attachments, from opening the editor to closing or cancelling it.
 * Opening picks one of three ways: first person already, a change to first person, or the camera
 * brought to the weapon in third person. The Edit routine then waits in HoldUp until weapon and
 * camera are at rest, places the icons, and from there on looks at the pointer and the number keys
 * each frame. Closing goes back the way that was chosen on opening, while cancelling stops the
 * routine and puts things back at once.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <remarks>While somebody holds the weapon up to change them.</remarks>
public partial class weaponAttachmentSystem
{
    public bool canEditWeaponWithoutAttchments = true;
    public bool disableHUDWhenEditingAttachments;
    public bool canChangeAttachmentWithNumberKeys = true;
    public bool showCurrentAttachmentHoverInfo;

    public Sound startEditWeaponSound, stopEditWeaponSound;
    public AudioElement startEditWeaponAudioElement = new(), stopEditWeaponAudioElement = new();

    [RunTime] public bool editingAttachments;
    [RunTime] public bool usingDualWeapon;
    /// <summary>Of the other one of the pair.</summary>
    [RunTime] public weaponAttachmentSystem secondaryWeaponAttachmentSystem;

    /// <summary>The view as the editor opened.</summary>
    bool wasInFirstPerson, changesView;
    float lastTimeAttachmentsActive;
    Routine updateCoroutine;
    Control hovered;

    bool seenBeforeEyes => wasInFirstPerson || changesView;

    public bool canBeOpened() => canEditWeaponWithoutAttchments || attachmentsActiveInWeapon;

    public void openOrCloseWeaponAttachmentEditor(bool state)
    {
        // A repeated call would play the sound again and, on opening, overwrite the remembered
        // view.
        if (state == editingAttachments) return;

        editingAttachments = state;
        StopRoutine(ref updateCoroutine);
        ShowHoverInfo(null);
        if (state)
        {
            lastTimeAttachmentsActive = Time.Now;
            // Read on opening alone: by the time it closes, the view may be the one that the
            // editor itself changed to.
            wasInFirstPerson = weaponsManager is { firstPersonActive: true };
            changesView = !wasInFirstPerson && weaponsManager is { setFirstPersonForAttachmentEditor: true };
        }

        if (wasInFirstPerson) IKWeaponManager?.enableOrDisableEditAttachment(state);
        else if (changesView)
        {
            // On opening the weapon isn't raised here but in HoldUp, once the camera is in first
            // person.
            if (!state) IKWeaponManager?.stopEditAttachment();
            weaponsManager.setChangeTypeOfViewState();
        }
        else HoldUpBeforeCamera(state);
        if (!state) LetCameraMove(true);

        playSound(state ? startEditWeaponAudioElement : stopEditWeaponAudioElement);
        weaponsManager?.openOrCloseWeaponAttachmentEditor(state, disableHUDWhenEditingAttachments);
        if (state) RefreshMenu();
        else HideMenu();
        weaponSystem?.enableHUD(!state);
        if (state && ActiveAndEnabled) StartRoutine(ref updateCoroutine, Edit());
    }

    /// <summary>
    /// Steps through HoldUp by hand, so that the keys are looked at between its waits too. The loop
    /// after it has no end of its own; closing or cancelling stops the routine.
    /// </summary>
    IEnumerator<Wait> Edit()
    {
        // who knows the numbers doesn't wait for the menu
        for (var way = HoldUp(); way.MoveNext(); ChangeByNumberKey()) yield return way.Current;

        // In third person HoldUpBeforeCamera has already held the camera still.
        if (seenBeforeEyes) LetCameraMove(false);
        PlaceIcons();
        while (true)
        {
            if (showCurrentAttachmentHoverInfo) ExplainHovered();
            yield return Wait.Frame;
            ChangeByNumberKey();
        }
    }

    IEnumerator<Wait> HoldUp()
    {
        if (changesView)
        {
            while (weaponsManager?.isCameraPlacedInFirstPerson() != true) yield return Wait.Frame;

            IKWeaponManager?.enableOrDisableEditAttachment(true);
            weaponSystem?.enableHUD(false);
        }
        while (movingCamera || IKWeaponManager is { moving: true }) yield return Wait.Frame;
    }

    /// <summary>Ends it at once.</summary>
    public void cancelWeaponAttachmentEditor()
    {
        if (!editingAttachments) return;

        editingAttachments = false;
        StopRoutine(ref updateCoroutine);
        ShowHoverInfo(null);
        HideMenu();
        PutCameraBack();
        IKWeaponManager?.stopEditAttachment();
        // The HUD belongs to a weapon that is carried, so it doesn't come back for one that was
        // dropped meanwhile.
        if (isCarried && ActiveAndEnabled) weaponSystem.enableHUD(true);
        weaponsManager?.cancelWeaponAttachmentEditor(disableHUDWhenEditingAttachments);
    }

    void LetCameraMove(bool state) => weaponsManager?.pauseManager?.changeCameraState(state, weaponsManager);

    /// <summary>Each press goes on to the next one of that place, and after the last one to none.</summary>
    void ChangeByNumberKey()
    {
        const int keys = 10;
        if (!canChangeAttachmentWithNumberKeys) return;

        // Without a player's input it is -1, which counts as no key.
        int number = weaponsManager?.playerInput?.checkNumberInput(keys) ?? -1;
        if (number < 1 || attachmentInfoList.ElementAtOrDefault(number - 1) is not { attachmentPlaceEnabled: true } place) return;

        // Skips as many as the selected index says: at 0 the search begins with the first, at 2
        // with the third. Those not enabled are passed over, and with nothing left next is null.
        var next = place.attachmentPlaceInfoList.Skip(place.currentAttachmentSelectedIndex).FirstOrDefault(static one => one.attachmentEnabled);
        // Goes through the button, so a key does the same as a press on the menu.
        checkPressedAttachmentButton((next is null ? place.attachmentIconManager?.notAttachmentButton : next.attachmentSlotManager)?.slotButton);
    }

    /// <summary>Tells about the one under the mouse or the finger, or the one that was reached by keys.</summary>
    void ExplainHovered()
    {
        const float atFirst = .5f;
        // Nothing is explained in the first half second after opening.
        if (Time.Now < lastTimeAttachmentsActive + atFirst) return;

        var control = Interface.ControlAt(touchJoystick.checkTouchPlatform() && Input.Touches is [var finger, ..] ? finger.Position : Input.MousePosition);
        // The selected control counts when there is none under the pointer.
        if (control == null) control = Interface.Selected?.Get<Control>();
        // The panel is set anew just when the control changes, not each frame.
        if (control != hovered) ShowHoverInfo(control);
    }

    void ShowHoverInfo(Control control)
    {
        hovered = control;
        if (attachmentHoverInfoPanelGameObject == null) return;

        // No control must give no attachment: compared with null, the first one without a slot
        // manager would match. So a match also has a slot manager, which is used unchecked below.
        var about = control == null ? null : attachmentInfoList.SelectMany(static place => place.attachmentPlaceInfoList)
            .FirstOrDefault(one => one.attachmentSlotManager?.slotButton == control);
        attachmentHoverInfoPanelGameObject.Active = about is { useAttachmentHoverInfo: true };
        if (about is not { useAttachmentHoverInfo: true }) return;

        if (attachmentHoverInfoText != null) attachmentHoverInfoText.Text = about.attachmentHoverInfo;
        if (about.attachmentSlotManager.attachmentHoverInfoPanelPosition is { } place) attachmentHoverInfoPanelGameObject.Transform.Position = place.Position;
    }

    public void setSecondaryWeaponAttachmentSystem(weaponAttachmentSystem newWeaponAttachmentSystem) =>
        secondaryWeaponAttachmentSystem = newWeaponAttachmentSystem;
    /// <summary>
    /// Has an effect on the camera flag just together with a secondary system, as SetMoving asks
    /// for both.
    /// </summary>
    public void setUsingDualWeaponState(bool state) => usingDualWeapon = state;
    public void setAdjustThirdPersonCameraActiveState(bool state) => adjustThirdPersonCameraActive = state;
}
