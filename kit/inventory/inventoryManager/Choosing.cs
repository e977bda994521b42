/*
 * Keeps track of the slot chosen in the menu and shows what can be done with it. A button press
 * arrives through getPressedButton and Press. A first press runs setObjectInfo, which moves the
 * choice, shows texts, buttons and model, and finishes a combination that is waiting; a second one
 * on the same slot opens the commands and calls the combination off. The methods share
 * currentInventoryObject, which is null when nothing is chosen, so it is tested before its members
 * are read.
 */
using Qorvel.Localization;

namespace Qorvel;

/// <summary>The slot that a player has chosen in the menu, and what can be done with it.</summary>
public partial class inventoryManager
{
    public Label currentObjectName, currentObjectInfo;
    /// <summary>What is behind the description, when it is long.</summary>
    public ScrollView inventoryObjectInforScrollRect;
    /// <summary>Shows the chosen thing.</summary>
    public Image objectImage;

    // one of the two is shown at a time
    public SceneObject equipButton, unequipButton;
    public Image useButtonImage, equipButtonImage, unequipButtonImage, dropButtonImage, combineButtonImage, examineButtonImage, discardButtonImage,
        dropAllUnitsObjectButtonImage;
    public Color buttonUsable = Color.White, buttonNotUsable = new(.4f, .4f, .4f);

    /// <summary>The commands open beside the chosen slot.</summary>
    public bool useInventoryOptionsOnSlot;
    public Pane inventoryOptionsOnSlotPanel;
    public inventorySlotOptionsButtons mainInventorySlotOptionsButtons;

    public EventList eventOnInventorySlotSelected = new(), eventOnInventorySlotUnSelected = new();

    /// <summary>What the chosen thing does, and how it is looked at.</summary>
    [RunTime] public inventoryObject currentInventoryObjectManager;
    [RunTime] public bool inventoryOptionsOnSlotPanelActive;

    /// <summary>
    /// The pane whose position the open commands take; null while they are hidden or when the
    /// slot's icon offers none.
    /// </summary>
    Pane optionsFollow;

    /// <summary>For the buttons of the slots. A second press asks what to do with the thing.</summary>
    public void getPressedButton(Button buttonObj)
    {
        if (buttonObj != null && inventoryList.Find(slot => slot.button == buttonObj) is { } slot) Press(slot);
    }

    void Press(inventoryInfo slot)
    {
        // A slot without an icon for being pressed counts as pressed here, so choosing it once
        // more is still a second press.
        if (slot == currentInventoryObject && slot.menuIconElement?.pressedIcon is null or { Active: true })
        {
            checkInventoryOptionsOnSlot(true);
            combiningObjects = false;
            disableObjectsToCombineIcon();
            return;
        }
        // The choice has to be made first, since the commands are worked out from
        // currentInventoryObject.
        setObjectInfo(slot);
        adjustCameraFovToSeeInventoryObject();
        checkInventoryOptionsOnSlot(true);
        eventOnInventorySlotSelected.Call();
    }

    /// <summary>Chooses a slot. What waits to be combined is combined with it.</summary>
    public void setObjectInfo(inventoryInfo currentInventoryObjectInfo)
    {
        resetAndDisableNumberOfObjectsToUseMenu();
        // Acts on the old choice, so it has to come before currentInventoryObject changes; the
        // same call further down marks the new one.
        setMenuIconElementPressedState(false);
        (firstToCombine, secondToCombine) = (currentInventoryObject, currentInventoryObjectInfo);
        // The pair above has kept the former choice as the first of the two. With this line before
        // it, the new slot would be paired with itself, which combineCurrentObject refuses.
        currentInventoryObject = currentInventoryObjectInfo;
        currentInventoryObjectManager = null;
        setMenuIconElementPressedState(true);
        if (isCurrentObjectNotNull())
        {
            // When no component is found the slot stays chosen all the same, with
            // currentInventoryObjectManager null.
            currentInventoryObjectManager = getInventoryObjectComponentByInventoryGameObject(currentInventoryObjectInfo.inventoryGameObject);
            if (currentInventoryObjectManager == null)
                Log.Warning($"WARNING: the inventory object to search {currentInventoryObjectInfo.Name} hasn't been found on the inventory list. "
                    + "Please make sure that the component Inventory List Manager is properly configured and with the inventory list updated");
        }
        ShowChosen();
        ShowModel();
        // Comes last, because it may choose the slot of the result through this same method, and
        // that choice must stand.
        if (combiningObjects) combineCurrentObject();
    }

    /// <summary>Nothing is chosen.</summary>
    public void disableCurrentObjectInfo()
    {
        Write(currentObjectName, "");
        Write(currentObjectInfo, "");
        foreach (var button in (Image[])[useButtonImage, equipButtonImage, unequipButtonImage, discardButtonImage, dropAllUnitsObjectButtonImage,
            dropButtonImage, combineButtonImage, examineButtonImage])
            Tint(button, false);
        // Keeps the unequip button of the last thing from staying behind.
        setEquipButtonState(true);
        if (objectImage != null) objectImage.Enabled = false;
        setInventoryOptionsOnSlotPanelActiveState(false);
    }

    /// <summary>Which of the two buttons is shown.</summary>
    public void setEquipButtonState(bool state)
    {
        equipButton?.Active = state;
        unequipButton?.Active = !state;
    }

    public void setMenuIconElementPressedState(bool state) => currentInventoryObject?.menuIconElement?.pressedIcon?.Active = state;

    public void selectFirstObjectAvailableOfCategoryType(List<string> categoryList)
    {
        // what waited to be combined doesn't want just anything
        combiningObjects = false;
        disableObjectsToCombineIcon();
        // Takes the first filled slot in list order. If that is the present choice already, Press
        // may treat it as a second press.
        if (inventoryList.Find(slot => slot.amount > 0 && categoryList.Contains(slot.categoryName)) is { } slot) Press(slot);
        else ChooseNothing();
    }

    public void checkInventoryOptionsOnSlot(bool state)
    {
        if (!useInventoryOptionsOnSlot) return;

        // Without a chosen thing the commands close, even if they were asked for.
        bool shows = state && isCurrentObjectNotNull();
        if (shows && mainInventorySlotOptionsButtons != null)
        {
            var slot = currentInventoryObject;
            // A thing that broke while equipped may not be put on again but can still be taken
            // off, so unequipping goes by canBeEquiped alone.
            bool canBeEquipped = slot.canBeEquiped && !(slot.objectIsBroken && brokenObjectsCantBeEquipped);
            mainInventorySlotOptionsButtons.setButtonsState(
                CanBeUsed(slot), canBeEquipped && !slot.isEquipped, slot.canBeEquiped && slot.isEquipped, slot.canBeDropped, slot.canBeCombined,
                slot.canBeExamined, slot.canBeHeld, slot.canBeDiscarded, slot.canBeSetOnQuickSlots, slot.objectIsBroken);
        }
        optionsFollow = shows ? currentInventoryObject.menuIconElement?.inventoryOptionsOnSlotPanelPosition : null;
        setInventoryOptionsOnSlotPanelActiveState(shows);
        // Needs the flag and the pane that were just set, and brings the panel beside the slot at
        // once.
        FollowSlot();
    }

    public void setInventoryOptionsOnSlotPanelActiveState(bool state)
    {
        inventoryOptionsOnSlotPanelActive = state;
        inventoryOptionsOnSlotPanel?.SceneObject?.Active = state;
    }

    public void setOnQuickSlotsCurrentObjectDirectly()
    {
        Quick?.setOnQuickSlotsCurrentObjectDirectly(currentInventoryObject, -1);
        checkInventoryOptionsOnSlot(false);
    }

    /// <summary>
    /// Being broken matters just where brokenObjectsCantBeUsed is set.
    /// </summary>
    bool CanBeUsed(inventoryInfo slot) => slot.canBeUsed && !(slot.objectIsBroken && brokenObjectsCantBeUsed);

    /// <summary>Says what the chosen thing is and can do now.</summary>
    void ShowChosen()
    {
        if (!isCurrentObjectNotNull())
        {
            disableCurrentObjectInfo();
            return;
        }

        var slot = currentInventoryObject;
        Write(currentObjectName, inventoryLocalizationManager.Say(slot.Name));
        Write(currentObjectInfo, inventoryLocalizationManager.Say(slot.objectInfo));
        // 1 is the top, so a new description doesn't open where the last one was left.
        if (inventoryObjectInforScrollRect != null) inventoryObjectInforScrollRect.VerticalPosition = 1;

        bool canBeEquipped = slot.canBeEquiped && !(slot.objectIsBroken && brokenObjectsCantBeEquipped);
        // The unequip button appears for a thing that can be equipped and is; otherwise the equip
        // button is shown, dimmed if equipping isn't possible.
        setEquipButtonState(!canBeEquipped || !slot.isEquipped);
        Tint(equipButtonImage, canBeEquipped);
        Tint(unequipButtonImage, canBeEquipped);
        Tint(useButtonImage, CanBeUsed(slot));
        Tint(dropButtonImage, slot.canBeDropped);
        Tint(dropAllUnitsObjectButtonImage, true);
        Tint(discardButtonImage, slot.canBeDiscarded);
        Tint(combineButtonImage, slot.canBeCombined);
        Tint(examineButtonImage, true);
        if (objectImage != null) objectImage.Enabled = true;
    }

    void ChooseNothing()
    {
        // Unchoose clears the state without telling anyone; removing the model and calling the
        // event are added here.
        Unchoose();
        destroyObjectInCamera();
        eventOnInventorySlotUnSelected.Call();
    }

    void Unchoose()
    {
        // Has to come before the choice is set to null, as the icon is reached through it.
        setMenuIconElementPressedState(false);
        resetAndDisableNumberOfObjectsToUseMenu();
        (currentInventoryObject, currentInventoryObjectManager) = (null, null);
        combiningObjects = false;
        disableCurrentObjectInfo();
    }

    void FollowSlot()
    {
        if (inventoryOptionsOnSlotPanelActive && inventoryOptionsOnSlotPanel != null && optionsFollow != null)
            inventoryOptionsOnSlotPanel.Transform.Position = optionsFollow.Transform.Position;
    }

    /// <summary>To the top of the list, once it is laid out.</summary>
    void ScrollUp()
    {
        if (inventoryListScrollRect != null) StartRoutine(Soon());

        IEnumerator<Wait> Soon()
        {
            yield return Wait.EndOfFrame;
            inventoryListScrollRect.VerticalPosition = 1;
        }
    }

    void Tint(Image button, bool usable)
    {
        if (button != null) button.Color = usable ? buttonUsable : buttonNotUsable;
    }

    static void Write(Label label, string text)
    {
        // A null text is written as an empty one, so the text of the last thing doesn't stay.
        if (label != null) label.Text = text ?? "";
    }
}
