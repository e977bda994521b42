/*
 * Holds the settings and lists of a character's melee weapons and offers the calls to ask about,
 * equip, draw, keep and repair them. The queries here answer as for a character with nothing in
 * hand: false, an empty name, null or -1. The commands leave the state as it is, and only the
 * prefab lookup reads a list. Kinds that can be carried and weapons that are carried have separate
 * entries, linked by name.
 */
namespace Qorvel;

/// <summary>The melee weapons and shields that a character carries.</summary>
public class meleeWeaponsGrabbedManager : Behaviour
{
    /// <summary>
    /// Drawing or keeping the current weapon on request needs this. It begins as false, while the
    /// enabled flag beside it begins as true.
    /// </summary>
    public bool meleeWeaponsGrabbedManagerActive;
    public bool meleeWeaponsGrabbedManagerEnabled = true;
    /// <summary>
    /// Number keys don't choose weapons while this is on.
    /// </summary>
    public bool storePickedWeaponsOnInventory;
    public bool drawWeaponAtStartIfFoundOnInitializingInventory;
    public bool saveCurrentMeleeWeaponListToSaveFile;
    public List<meleeWeaponPrefabInfo> meleeWeaponPrefabInfoList = [];
    /// <summary>
    /// The order matters, because the current weapon is remembered by its place in this list.
    /// </summary>
    public List<meleeWeaponGrabbedInfo> meleeWeaponGrabbedInfoList = [];
    /// <summary>
    /// Counts from 0, whereas the number keys count from 1: the weapon on key 3 has index 2.
    /// </summary>
    [RunTime] public int currentWeaponIndex;
    [RunTime] public bool isLoadingGame;

    public bool characterIsCarryingWeapon() => false;
    public bool checkIfCarryingWeaponByName(string weaponName) => false;
    /// <summary>
    /// An empty string stands for no weapon, here as in the other queries for names, so compare
    /// with "" and not with null.
    /// </summary>
    public string getCurrentWeaponName() => "";
    /// <summary>
    /// Null means that there is no such weapon, so test the answer before using it.
    /// </summary>
    public weaponObjectInfo getWeaponGrabbedByName(string weaponName) => null;
    public string getFirstRegularMeleeWeaponTypeAvailableName() => "";
    public string getFirstBowMeleeWeaponTypeAvailableName() => "";
    public bool checkWeaponToSelectOnQuickAccessSlots(string weaponName) => false;
    public bool isAimingBowActive() => false;
    public bool isCuttingModeActive() => false;
    public bool isThereAnyBowMeleeWeaponTypeAvailable() => false;
    public bool isCarryingRegularPhysicalObject() => false;
    public bool isCurrentWeaponThrown() => false;
    public bool isGrabObjectsEnabled() => false;
    public string getCurrentShieldName() => "";
    /// <summary>The hand that has nothing but a shield beside it holds this.</summary>
    public string getEmptyWeaponToUseOnlyShield() => "";
    /// <returns>-1 while none is drawn.</returns>
    public float getLastTimeDrawMeleeWeapon() => -1;
    public Transform getCurrentGrabbedObjectTransform() => null;
    /// <summary>
    /// Compares names exactly, upper and lower case included, and gives the first match or null. Of
    /// two prefabs with the same name the second is never found.
    /// </summary>
    public meleeWeaponPrefabInfo getWeaponPrefabByName(string weaponName) => meleeWeaponPrefabInfoList.Find(weapon => weapon.Name == weaponName);

    /// <summary>
    /// False tells the caller that nothing was equipped, and it must go on with the state as it
    /// was.
    /// </summary>
    public bool equipMeleeWeapon(string weaponName, bool checkIfUseEventsOnEquip) => false;
    public bool unEquipMeleeWeapon(string weaponName, bool checkIfUseEventsOnEquip) => false;
    public bool equipShield(string shieldName) => false;
    public bool unequipeShield(string shieldName) => false;
    public void toggleDrawOrSheatheShield(string shieldName) { }
    public bool checkMeleeWeaponToUse(string weaponName, bool checkIfWeaponNotFound) => false;
    public void selectAndDrawFirstBowMeleeWeaponTypeAvailable() { }
    /// <returns>Whether a thrown weapon is on its way back; one that is dropped instead isn't.</returns>
    public bool checkIfReturnThrowWeaponOrDropItExternally() => false;
    public void checkEventOnWeaponStolen() { }

    public void initializeDurabilityValue(float newAmount, string weaponName, int currentObjectIndex) { }
    public void initializeDurabilityValueOnShield(float newAmount, string shieldName, int currentObjectIndex) { }
    /// <returns>-1 for a weapon that isn't carried.</returns>
    public float getDurabilityAmountStateOnObjectByName(string weaponName) => -1;
    /// <returns>-1 for a shield that isn't carried.</returns>
    public float getDurabilityAmountStateOnObjectShieldByName(string shieldName) => -1;
    public void repairObjectFully(string weaponName) { }
    public void repairObjectShieldFully(string shieldName) { }
    public void updateDurabilityAmountStateOnAllObjects() { }
    public void breakFullDurabilityOnCurrentWeapon() { }

    public void inputDrawOrKeepMeleeWeapon() { }
    /// <summary>
    /// For calls from code: it doesn't ask whether the player's input is allowed, as the input
    /// version does.
    /// </summary>
    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() { }
    public void checkToKeepWeapon() { }
    public void activateOrDeactivateBlockGrabbedObjectMeleeeCheckingCurrentState(bool state) { }
    public void activateGrabbedObjectMeleeAttackByIndex() { }
    public void resetCurrentAttackByIndex() { }

    public void enableOrDisableAllMeleeWeaponMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) { }
    public void enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) { }
    public void enableOrDisableMeleeWeaponMeshOnCharacterBodyByNameAndInstantiateMesh(bool state, string weaponName) { }
    /// <summary>
    /// True goes with a weapon that leaves the hand for the body, false with one that is drawn.
    /// </summary>
    public void checkObjectMeshToEnableOrDisable(bool enableWeaponMesh, meleeWeaponGrabbedInfo weapon) { }
    /// <summary>The next weapon comes to hand, or goes, at once.</summary>
    public void setCheckDrawKeepWeaponAnimationPauseState(bool state) { }
    /// <summary>Whether weapons come to hand and go without their animations.</summary>
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) { }
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() { }

    /// <summary>A weapon that can be carried.</summary>
    public class meleeWeaponPrefabInfo
    {
        public string Name = "";
        /// <summary>
        /// The template that is cloned for a new weapon; without it none can be made.
        /// </summary>
        public SceneObject weaponPrefab;
        /// <summary>
        /// The place in the list of prefabs. Removing a prefab renumbers the rest, so don't hold on
        /// to it.
        /// </summary>
        public int weaponPrefabIndex;
    }

    /// <summary>A weapon that is carried.</summary>
    public class meleeWeaponGrabbedInfo
    {
        public string Name = "";
        /// <summary>
        /// True with no stored object left marks a weapon that was made and then lost, as opposed
        /// to one not made yet.
        /// </summary>
        public bool weaponInstantiated;
        public SceneObject weaponStored;
        /// <summary>
        /// Choosing a weapon clears this on the others, so that one at most is current.
        /// </summary>
        public bool isCurrentWeapon;
        public int weaponPrefabIndex;
        public bool hideWeaponMeshWhenNotUsed;
    }
}
