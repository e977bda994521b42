/*
 * Builds the numbered slots from a prefab and keeps them in a list whose order gives their
 * numbers. initializeQuickAccessSlots must run before a slot can be chosen; after that, selection
 * reads the slots through getCurrentQuickAccessList, which switches to the clothes slots while a
 * character is being customized.
 */
using static Qorvel.inventoryQuickAccessSlotElement;

namespace Qorvel;

/// <summary>The things that a player has at hand: a row of numbered slots that point into the inventory.</summary>
public partial class inventoryQuickAccessSlotsSystem : Behaviour
{
    /// <summary>
    /// Switching this off hides the row and stops stepping through it, but the slots are still
    /// built.
    /// </summary>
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
    [RunTime] public List<quickAccessSlotInfo> quickAccessSlotInfoList = [];
    [RunTime] public List<quickAccessSlotInfo> characterCustomizationSlotList = [];
    /// <summary>Clothes go into slots of their own.</summary>
    [RunTime] public bool customizingCharacterActive;
    [RunTime] public bool inventoryOpened;

    /// <summary>Once, when the inventory begins.</summary>
    public void initializeQuickAccessSlots()
    {
        // Slots are added to the list, so a second call would double them. Without a prefab the
        // list stays empty.
        for (int i = 0; i < numberQuickAccessSlots && slotPrefab != null; i++)
        {
            var made = slotPrefab.Clone(slotPrefab.Transform.Parent);
            made.Name = $"Quick Access Slot {i + 1}";
            made.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
            made.Transform.LocalScale = Vector3.One;
            made.Active = true;
            var slot = made.Get<inventoryQuickAccessSlotElement>().mainQuickAccessSlotInfo;
            // A slot set up in the prefab is kept; otherwise the copy itself becomes the object
            // that touches are compared with.
            slot.slot ??= made;
            // The tenth slot shows 0, matching the key that IndexOf turns into index 9.
            if (slot.iconNumberKeyText != null) slot.iconNumberKeyText.Text = $"[{(i == 9 ? 0 : i + 1)}]";
            quickAccessSlotInfoList.Add(slot);
            Free(slot);
        }
        characterCustomizationSlotList =
            characterCustomizationSlotGameObjectList.ConvertAll(slot => slot.Get<inventoryQuickAccessSlotElement>().mainQuickAccessSlotInfo);
        // Hidden after the copying, so that the model doesn't appear as one more slot.
        slotPrefab?.Active = false;
        if (!useInventoryQuickAccessSlots) inventoryQuickAccessSlots?.Active = false;
        else if (mainPlayerWeaponsManager is { } weapons)
        {
            // one press, one answer
            weapons.setChangeWeaponsWithNumberKeysActiveState(false);
            weapons.setChangeWeaponsWithKeysActive(false);
        }
    }

    /// <summary>
    /// Ask for the list anew on each use, since an index from one list means another thing in the
    /// other.
    /// </summary>
    public List<quickAccessSlotInfo> getCurrentQuickAccessList() => customizingCharacterActive ? characterCustomizationSlotList : quickAccessSlotInfoList;
    public void setCustomizingCharacterActiveState(bool state) => customizingCharacterActive = state;
    public bool isCustomizingCharacterActive() => customizingCharacterActive;

    static bool IsFireWeapon(inventoryInfo thing) => thing is { isWeapon: true, isMeleeWeapon: false, isMeleeShield: false };
    /// <summary>
    /// A shield counts as melee even without isMeleeWeapon; null gives false.
    /// </summary>
    static bool IsMelee(inventoryInfo thing) => thing is { isMeleeWeapon: true } or { isMeleeShield: true };
}
