namespace Qorvel;

/// <remarks>The shields that the character has.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    public List<shieldPrefabInfo> shieldPrefabInfoList = [];
    public List<shieldGrabbedInfo> shieldGrabbedInfoList = [];

    [RunTime] public shieldGrabbedInfo currentShieldGrabbedInfo;

    public bool setShieldActiveState(bool state, string shieldName) => false;
    public bool equipShield(string shieldName) => setShieldActiveState(true, shieldName);
    public bool unequipeShield(string shieldName) => false;
    public void toggleDrawOrSheatheShield(string shieldName) { }
    public void drawOrSheatheShield(bool state, string shieldName) { }
    public void checkEquipShieldIfNotCarryingPreviously() { }
    public string getCurrentShieldName() => shieldGrabbedInfoList.Find(shield => shield.isCurrentShield)?.Name ?? "";

    public bool checkIfHideShieldMeshWhenNotUsedByName(string shieldName) => false;
    public void enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBody(bool state) { }
    public void enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) { }

    /// <returns>Whether the blow broke it.</returns>
    public bool checkDurabilityOnBlockWithShield(float extraMultiplier) => false;
    public void initializeDurabilityValueOnShield(float newAmount, string shieldName, int currentObjectIndex) { }
    public void setInventoryObjectIndexOnShield(string shieldName, int currentObjectIndex) { }
    public void repairObjectShieldFully(string shieldName) { }
    /// <returns>-1 for a shield that isn't carried.</returns>
    public float getDurabilityAmountStateOnObjectShieldByName(string shieldName) => -1;
    public void breakFullDurabilityOnCurrentShield() { }

    public void addNewMeleeShieldPrefab(SceneObject shieldObject, string shieldName) { }
    public void removeMeleeShieldPrefab(string shieldName) { }
    public bool checkIfMeleeShieldExists(string shieldName) => shieldPrefabInfoList.Exists(shield => shield.Name == shieldName);

    /// <summary>A shield that can be carried.</summary>
    public class shieldPrefabInfo
    {
        public string Name = "";
        public SceneObject shieldPrefab;
        /// <summary>How it sits on the arm and on the back.</summary>
        public Transform shieldHandMountPointTransformReference, shieldBackMountPointTransformReference;
        public int shieldPrefabIndex;
        public bool equipShieldWhenPickedIfNotShieldEquippedPrevioulsy;
    }

    /// <summary>A shield that is carried.</summary>
    public class shieldGrabbedInfo
    {
        public string Name = "";
        public bool shieldInstantiated;
        public SceneObject shieldStored;
        public bool isCurrentShield;
        public bool carryingShield;
        public int shieldPrefabIndex;
        public bool hideWeaponMeshWhenNotUsed;
        public bool shieldCarriedOnRightArm;
        public meleeShieldObjectSystem mainMeleeShieldObjectSystem;
        public bool mainMeleeShieldObjectSystemLocated;
        public bool equipShieldWhenPickedIfNotShieldEquippedPrevioulsy;
        public bool useEventsOnEquipShieldChangeState;
        public EventList eventOnEquipShield = new(), eventOnUnequippShield = new();
    }
}
