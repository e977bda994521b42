namespace Qorvel;

/// <summary>The things that a player has at hand: a row of numbered slots that point into the inventory.</summary>
public partial class inventoryQuickAccessSlotsSystem : Behaviour
{
    public bool useInventoryQuickAccessSlots = true;
    public int numberQuickAccessSlots = 10;
    /// <summary>Copied for every slot.</summary>
    public SceneObject slotPrefab;
    /// <summary>For clothes, in the menu where they are put on.</summary>
    public List<SceneObject> characterCustomizationSlotGameObjectList = [];
    public bool showDebugPrint;

    public inventoryManager mainInventoryManager;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public playerInputManager playerInput;

    /// <summary>In the order of their numbers.</summary>
    [RunTime] public List<inventoryQuickAccessSlotElement.quickAccessSlotInfo> quickAccessSlotInfoList = [];
    /// <summary>Clothes go into slots of their own.</summary>
    [RunTime] public bool customizingCharacterActive;

    public void initializeQuickAccessSlots() { }
    public List<inventoryQuickAccessSlotElement.quickAccessSlotInfo> getCurrentQuickAccessList() => quickAccessSlotInfoList;
    public void setCustomizingCharacterActiveState(bool state) => customizingCharacterActive = state;
    public bool isCustomizingCharacterActive() => customizingCharacterActive;
}
