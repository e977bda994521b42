namespace Qorvel;

/// <summary>What the player has with him and can use in his team's turn.</summary>
public partial class turnBasedCombatUISystem
{
    public bool setNextTurnOnInventoryItemUsed;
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

    public void updateInventoryItemListPanel() { }
    public void selectInventoryItem(SceneObject buttonObject) { }
    public void confirmToUseInventoryItem() { }
    public void cancelUseInventoryItem() { }
}
