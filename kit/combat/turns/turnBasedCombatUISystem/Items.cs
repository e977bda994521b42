/*
 * Shows the usable items of the inventory as buttons and takes one of them from press to use. The
 * list is filled from the inventory into buttons that are kept and reused; a press notes the
 * item's name and opens the confirmation panel. Confirming uses one piece, for the friend who acts
 * or else for the main player, and announces the result. If that worked and
 * setNextTurnOnInventoryItemUsed is on, the turn ends through the same timer as after a command.
 */
using Qorvel.Localization;

namespace Qorvel;

/// <summary>What the player has with him and can use in his team's turn, for whoever acts.</summary>
public partial class turnBasedCombatUISystem
{
    public bool setNextTurnOnInventoryItemUsed;
    /// <summary>
    /// Replaced in both messages by the item's name: for an item called Rope, "-ITEM- used" becomes
    /// "Rope used".
    /// </summary>
    public string itemNameField = "-ITEM-";
    public string useInventoryItemMessageContent = "-ITEM- used", unableToUseObjectMessageContent = "-ITEM- can't be used right now";
    /// <summary>Seconds until the turn ends.</summary>
    public float useInventoryItemCommandDuration = 3;
    public Transform inventoryItemsPanelParent;
    public SceneObject inventoryItemButtonPrefab, confirmUseInventoryItemPanel;
    public bool checkRightOrLeftSideForConfirmUseInventoryItemPanel;
    public Transform rightSideConfirmUseInventoryItemPanel, leftSideConfirmUseInventoryItemPanel;

    [RunTime] public bool inventoryItemSelected;
    [RunTime] public string currentInventoryObjectNameSelected = "";
    /// <summary>
    /// Buttons are added and reused, not removed here; a button's place in the list is also its ID.
    /// </summary>
    [RunTime] public List<simpleUIButtonInfo> simpleUIButtonInfoInventoryButtonList = [];

    public void updateInventoryItemListPanel() => showInventoryItemListPanel();

    public void showInventoryItemListPanel()
    {
        // Hidden first and then filled from the start: with 5 buttons and 3 usable items, 0 to 2
        // are shown again while 3 and 4 stay hidden.
        foreach (var button in simpleUIButtonInfoInventoryButtonList) button.buttonObject.Active = false;
        int index = 0;
        // index moves on for shown items alone, so the numbers handed over have no gaps.
        foreach (var item in mainInventoryManager?.getInventoryList() ?? [])
            if (item is { amount: > 0, canBeUsed: true }) addInventoryUIPanelElement(item.amount, item.Name, index++, item.icon);
    }

    public void addInventoryUIPanelElement(int amount, string objectName, int objectID, Texture objectIcon)
    {
        if (inventoryItemButtonPrefab == null || inventoryItemsPanelParent == null) return;

        // At most one button is added per call, so objectID may not exceed the count. Callers have
        // to number from 0 without gaps: ID 4 with 2 buttons would be out of range.
        if (objectID >= simpleUIButtonInfoInventoryButtonList.Count)
        {
            simpleUIButtonInfoInventoryButtonList.Add(inventoryItemButtonPrefab.Clone(inventoryItemsPanelParent).Get<simpleUIButtonInfo>());
        }
        var button = simpleUIButtonInfoInventoryButtonList[objectID];
        button.ID = objectID;
        button.currentName = objectName;
        button.buttonObject.Name = $"Item {objectID}";
        button.mainText?.Text = $"{inventoryLocalizationManager.GetLocalizedValue(objectName)} x{amount}";
        button.mainIcon?.Texture = objectIcon;
        button.buttonObject.Active = true;
    }

    public void selectInventoryItem(SceneObject buttonObject)
    {
        if (IsBusyWithCommand) return;

        // Forgotten before the search, so that an unknown button leaves nothing selected.
        ForgetItem();
        var button = simpleUIButtonInfoInventoryButtonList.Find(info => info.buttonObject == buttonObject);
        Log.If(showDebugPrint, button == null ? "item not found" : $"selecting inventory item button {button.currentName}\nitem found");
        if (button == null) return;

        (inventoryItemSelected, currentInventoryObjectNameSelected) = (true, button.currentName);
        setConfirmUseInventoryItemPanelActiveState(true);
    }

    public void confirmToUseInventoryItem()
    {
        if (!inventoryItemSelected || IsBusyWithCommand || mainInventoryManager is not { } bag) return;

        // Copied because ForgetItem empties the field before the message is put together.
        string name = currentInventoryObjectNameSelected;
        bool forFriend = currentCharacterInfo is { isPlayer: false };
        // The inventory is told whom the item is for and told null straight after the use, or the
        // next item would still be meant for this friend.
        if (forFriend) bag.setExternalCharacterForInventoryUsage(currentCharacterInfo.mainGameObject);
        bag.useInventoryObjectByName(name, 1);
        if (forFriend) bag.setExternalCharacterForInventoryUsage(null);

        bool used = bag.lastObjectWasUsedSuccessfully;
        Log.If(showDebugPrint, $"object used result {used}");
        if (used) showInventoryItemListPanel();
        setConfirmUseInventoryItemPanelActiveState(false);
        ForgetItem();
        if (used) updateAllCharacterStatsUIValue();
        setCurrentCommandNameUsed((used ? useInventoryItemMessageContent : unableToUseObjectMessageContent).Replace(itemNameField, name));
        // An item that couldn't be used costs no turn: the choices stay open and something else
        // can be picked.
        if (!used || !setNextTurnOnInventoryItemUsed) return;

        HideChoices();
        StartRoutine(ref commandCoroutine, EndTurnAfter(useInventoryItemCommandDuration));
        disableCurrentCommandDescription();
    }

    public void cancelUseInventoryItem()
    {
        if (!inventoryItemSelected) return;

        setConfirmUseInventoryItemPanelActiveState(false);
        ForgetItem();
    }

    void ForgetItem() => (inventoryItemSelected, currentInventoryObjectNameSelected) = (false, "");

    public void setConfirmUseInventoryItemPanelActiveState(bool state)
    {
        ShowOnly(confirmUseInventoryItemPanel, state);
        // The last argument is the panel's resting place: that of the right-hand marker if there
        // is one, otherwise where the panel stands now.
        if (state && confirmUseInventoryItemPanel != null)
            PlaceBeside(confirmUseInventoryItemPanel, checkRightOrLeftSideForConfirmUseInventoryItemPanel, horizontalLimitOnRightScreenConfirmationPanel,
                rightSideConfirmUseInventoryItemPanel, leftSideConfirmUseInventoryItemPanel,
                rightSideConfirmUseInventoryItemPanel?.LocalPosition ?? confirmUseInventoryItemPanel.Transform.LocalPosition);
    }
}
