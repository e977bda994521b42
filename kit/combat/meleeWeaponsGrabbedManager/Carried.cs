namespace Qorvel;

/// <remarks>What the character has and what it could have.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    /// <summary>In the order in which they are chosen.</summary>
    public List<meleeWeaponGrabbedInfo> meleeWeaponGrabbedInfoList = [];
    public List<meleeWeaponPrefabInfo> meleeWeaponPrefabInfoList = [];

    [RunTime] public int currentNumberOfWeaponsAvailable;
    [RunTime] public int currentWeaponIndex;
    /// <summary>The character has a weapon at hand, drawn or not.</summary>
    [RunTime] public bool currentMeleeWeaponSheathedOrCarried;

    public int getCurrentNumberOfWeaponsAvailable() => currentNumberOfWeaponsAvailable = meleeWeaponGrabbedInfoList.Count(weapon => weapon.carryingWeapon);
    public string getCurrentWeaponName() => meleeWeaponGrabbedInfoList.Find(weapon => weapon.isCurrentWeapon)?.Name ?? "";
    public string getCurrentWeaponActiveName() => meleeWeaponGrabbedInfoList.ElementAtOrDefault(currentWeaponIndex)?.Name ?? "";

    public meleeWeaponPrefabInfo getWeaponPrefabByName(string weaponName) => meleeWeaponPrefabInfoList.Find(weapon => weapon.Name == weaponName);
    public bool checkIfCanUseMeleeWeaponPrefabByName(string weaponName) => getWeaponPrefabByName(weaponName) != null;
    public bool isWeaponInGrabbedInfoList(string weaponName) => Carried(weaponName) != null;
    public bool checkIfCarryingWeaponByName(string weaponName) => meleeWeaponGrabbedInfoList.Exists(weapon => weapon.Name == weaponName && weapon.carryingWeapon);
    public weaponObjectInfo getWeaponGrabbedByName(string weaponName) => null;

    public string getFirstRegularMeleeWeaponTypeAvailableName() => "";
    public string getFirstBowMeleeWeaponTypeAvailableName() => "";
    public bool isThereAnyBowMeleeWeaponTypeAvailable() => false;

    public bool isCurrentMeleeWeaponSheathedOrCarried() => currentMeleeWeaponSheathedOrCarried;
    public void disableIsCurrentWeaponStateOnAllWeapons() => meleeWeaponGrabbedInfoList.ForEach(weapon => weapon.isCurrentWeapon = false);

    public void addNewMeleeWeaponPrefab(SceneObject weaponObject, string weaponName, bool useBowWeaponType) { }
    public void removeMeleeWeaponPrefab(string weaponName) { }

    meleeWeaponGrabbedInfo Carried(string weaponName) => meleeWeaponGrabbedInfoList.Find(weapon => weapon.Name == weaponName);

    /// <summary>A weapon that can be carried.</summary>
    public class meleeWeaponPrefabInfo
    {
        public string Name = "";
        public SceneObject weaponPrefab;
        public int weaponPrefabIndex;
        public bool useBowWeaponType;
    }

    /// <summary>A weapon that is carried.</summary>
    public class meleeWeaponGrabbedInfo
    {
        public string Name = "";
        public bool weaponInstantiated;
        /// <summary>Switched off while it isn't in the hand.</summary>
        public SceneObject weaponStored;
        public bool canBeSpawnedInfiniteTimes;
        public bool isCurrentWeapon;
        public bool carryingWeapon;
        public int weaponPrefabIndex;
        public bool hideWeaponMeshWhenNotUsed;
        public bool objectThrown;
        /// <summary>What is seen of it on the body.</summary>
        public SceneObject weaponMesh;
    }
}
