/*
 * Puts attachments on the weapon and takes them off, keeping two flags apart: attachmentActive is
 * the choice for a place, currentlyActive says that the effects are in force. setAttachmentState
 * changes the choice of one place, while setAttachmentsState follows the weapon into and out of
 * the hands. Both work through PutOn and TakeOff, which run the events, and finish with
 * checkAttachmentsHUD, which reads the resulting currentlyActive flags. Show derives the selected
 * index and the visible parts from attachmentActive, so it has to run after that flag is settled.
 */
namespace Qorvel;

/// <remarks>How they are put on and taken off.</remarks>
public partial class weaponAttachmentSystem
{
    /// <summary>What is picked up is put on at once.</summary>
    public bool setPickedAttachments = true;

    /// <summary>Puts one on in place of another, or leaves the place empty.</summary>
    /// <param name="attachmentName">"" for none.</param>
    public void setAttachmentState(bool state, int placeIndex, int attachmentIndex, string attachmentName)
    {
        if (attachmentInfoList.ElementAtOrDefault(placeIndex) is not { } place) return;

        var chosen = place.attachmentPlaceInfoList.ElementAtOrDefault(attachmentIndex);
        // An index out of range, an attachment that isn't enabled or a name that differs from the
        // one at that index empties the place, just as a false state does.
        if (!state || chosen is not { attachmentEnabled: true } || chosen.Name != attachmentName) chosen = null;
        // The others come off before the new one goes on, because events of both may change the
        // same values of the weapon and the last to run wins.
        foreach (var one in place.attachmentPlaceInfoList)
        {
            if (!one.attachmentEnabled || one == chosen) continue;

            one.attachmentActive = false;
            TakeOff(one);
        }
        if (chosen is not null)
        {
            // The choice stands even if PutOn declines because the weapon isn't carried;
            // checkAttachmentsOnDrawWeapon finds this flag later and puts it on.
            chosen.attachmentActive = true;
            PutOn(chosen);
        }
        Show(place);
        playSound(chosen is null ? removeAttachmentAudioElement : chosen.selectAttachmentAudioElement);
        checkAttachmentsHUD();
    }

    /// <summary>
    /// Nothing here stops the events from running again for one that is on already;
    /// setAttachmentsState and checkPressedAttachmentButton look at currentlyActive first.
    /// </summary>
    void PutOn(attachmentInfo one)
    {
        if (one.onlyEnabledWhileCarrying && !isCarried) return;

        one.currentlyActive = true;
        Call(one.activateEvent);
        if (one.useEventHandPosition) one.activateEventHandPosition.Call();
    }

    /// <summary>
    /// Also called for attachments that were not on, so what is bound to deactivateEvent has to
    /// bear running without an activateEvent before it.
    /// </summary>
    void TakeOff(attachmentInfo one)
    {
        one.currentlyActive = false;
        Call(one.deactivateEvent);
        if (one.useEventHandPosition) one.deactivateEventHandPosition.Call();
        if (SecondGun(one) is { } second) second.usingWeapon = false;
    }

    // they change the weapon that the manager knows as theirs
    void Call(EventList events)
    {
        if (weaponsManager != null && weaponSystem != null) weaponsManager.setCurrentWeaponSystemWithAttachment(weaponSystem);
        events.Call();
    }

    static weaponSystem SecondGun(attachmentInfo one) => one.attachmentGameObject?.Get<weaponSystem>();

    void Show(attachmentPlace place)
    {
        // FindIndex gives -1 when nothing is chosen, which becomes 0; the third attachment, at
        // index 2, becomes 3.
        place.currentAttachmentSelectedIndex = place.attachmentPlaceInfoList.FindIndex(static one => one.attachmentActive) + 1;
        foreach (var one in place.attachmentPlaceInfoList) ShowPart(one.attachmentGameObject, one.attachmentActive);
        foreach (var part in place.objectToReplace) ShowPart(part, !place.isTaken);
        attachmentsActiveInWeapon |= place.isTaken;

        void ShowPart(SceneObject part, bool state)
        {
            if (part == null) return;

            part.Active = state;
            if (state && weaponsManager != null) weaponsManager.setWeaponPartLayer(part);
        }
    }

    public void checkAttachmentsOnDrawWeapon() => setAttachmentsState(true, false);
    /// <summary>
    /// The choice is kept, so what comes off here goes on again at the next draw.
    /// </summary>
    public void checkAttachmentsOnKeepWeapon() => setAttachmentsState(false, false);

    /// <summary>Puts on what only works in the hands, or takes it off.</summary>
    /// <param name="changeCurrentState">It is chosen for its place as well, or no longer.</param>
    public void setAttachmentsState(bool state, bool changeCurrentState)
    {
        foreach (var place in attachmentInfoList)
        {
            if (!place.attachmentPlaceEnabled) continue;

            foreach (var one in place.attachmentPlaceInfoList)
            {
                if (!one.attachmentEnabled || !one.onlyEnabledWhileCarrying) continue;

                if (changeCurrentState) one.attachmentActive = state;
                // Checking currentlyActive makes the events run once per change, even if the
                // weapon is reported as drawn twice in a row.
                if (!state && one.currentlyActive) TakeOff(one);
                else if (state && one.attachmentActive && !one.currentlyActive) PutOn(one);
            }
            if (changeCurrentState) Show(place);
        }
        checkAttachmentsHUD();
    }

    /// <summary>Shows what is left in the second barrel, if it has one.</summary>
    public void checkAttachmentsHUD()
    {
        // the player's display is that of the gun he uses
        if (weaponsManager == null || IKWeaponManager is { currentWeapon: false }) return;

        var shown = attachmentInfoList.Where(static place => place.attachmentPlaceEnabled).SelectMany(static place => place.attachmentPlaceInfoList)
            .Where(static one => one is { attachmentEnabled: true, currentlyActive: true, attachmentUseHUD: true }).ToList();
        // With nothing to show this switches the panel off, so a change to currentlyActive needs a
        // call of this method after it.
        weaponsManager.setAttachmentPanelState(shown.Count > 0);
        foreach (var one in shown) SecondGun(one)?.setUsingWeaponState(true);
    }

    /// <returns>False if it fits nowhere, or is there already.</returns>
    public bool pickupAttachment(string attachmentName)
    {
        for (int i = 0; i < attachmentInfoList.Count; i++)
        {
            var place = attachmentInfoList[i];
            // One call serves one place, the first where the name is found and not yet enabled;
            // the same name in two places takes two calls.
            int index = place.attachmentPlaceInfoList.FindIndex(one => !one.attachmentEnabled && one.Name == attachmentName);
            if (index < 0) continue;

            // The flags come first, because setAttachmentState treats an attachment that isn't
            // enabled as none and would empty the place.
            place.attachmentPlaceEnabled = place.attachmentPlaceInfoList[index].attachmentEnabled = true;
            if (setPickedAttachments) setAttachmentState(true, i, index, attachmentName);
            else if (!place.isTaken) place.attachmentPlaceInfoList[index].attachmentActive = true;
            // RefreshMenu builds a missing menu, so without this check a mere pickup would create
            // one.
            if (isMenuBuilt) RefreshMenu();
            return true;
        }
        return false;
    }

    public bool isAttachmentAlreadyActiveOnWeapon(string attachmentName) =>
        attachmentInfoList.Exists(place => place.attachmentPlaceInfoList.Exists(one => one.attachmentActive && one.Name == attachmentName));

    public void enableAllAttachments()
    {
        // While setPickedAttachments is on, each pickup replaces the one before it: of three new
        // ones in a place, the third stays on.
        foreach (var place in attachmentInfoList)
            foreach (var one in place.attachmentPlaceInfoList) pickupAttachment(one.Name);
    }

    public void enableOrDisableAllAttachmentPlaces(bool state)
    {
        foreach (var place in attachmentInfoList) place.attachmentPlaceEnabled = state;
    }

    public void enableOrDisableAllAttachment(bool value, int attachmentPlaceIndex)
    {
        // An index out of range gives an empty list and changes nothing.
        foreach (var one in attachmentInfoList.ElementAtOrDefault(attachmentPlaceIndex)?.attachmentPlaceInfoList ?? []) one.attachmentEnabled = value;
    }

    public void useEventOnPress() => EachInForce(static one => (one.useEventOnPress, one.eventOnPress));
    public void useEventOnPressDown() => EachInForce(static one => (one.useEventOnPressDown, one.eventOnPressDown));
    public void useEventOnPressUp() => EachInForce(static one => (one.useEventOnPressUp, one.eventOnPressUp));

    /// <summary>
    /// The function picks the switch and the events of one phase of the key. Going by
    /// currentlyActive leaves out what only works in the hands while the weapon is put away.
    /// </summary>
    void EachInForce(Func<attachmentInfo, (bool Used, EventList Events)> ofKey)
    {
        foreach (var place in attachmentInfoList)
        {
            if (!place.attachmentPlaceEnabled) continue;

            foreach (var one in place.attachmentPlaceInfoList)
                if (one is { attachmentEnabled: true, currentlyActive: true } && ofKey(one) is (true, var events)) events.Call();
        }
    }
}
