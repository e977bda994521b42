namespace Qorvel;

/// <summary>Shows the slots in the menu, each with a picture.</summary>
public partial class inventoryManager
{
    /// <summary>Copied for every slot.</summary>
    public SceneObject objectIcon;
    public SceneObject inventoryListContent;
    public ScrollView inventoryListScrollRect;
    public bool showInventoryObjectsName = true;
    public bool showObjectAmountIfEqualOne = true;

    [RunTime] public List<inventoryMenuIconElement> menuIconElementList = [];

    public void updateFullInventorySlots() { }
}
