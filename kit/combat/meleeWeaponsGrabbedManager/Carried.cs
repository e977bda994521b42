namespace Qorvel;

/// <remarks>What the character has and what it could have.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    /// <summary>Where copies are made, out of everybody's sight.</summary>
    static readonly Vector3 outOfSight = new(0, 1000, 0);

    /// <summary>Seconds from the place where a weapon was taken to the body.</summary>
    const float OnItsWay = .4f;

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
    public bool checkIfCanUseMeleeWeaponPrefabByName(string weaponName) => getWeaponPrefabByName(weaponName) is not null;
    public bool isWeaponInGrabbedInfoList(string weaponName) => Known(weaponName) is not null;
    public bool checkIfCarryingWeaponByName(string weaponName) =>
        meleeWeaponGrabbedInfoList.Exists(weapon => weapon.Name == weaponName && weapon.carryingWeapon);
    public weaponObjectInfo getWeaponGrabbedByName(string weaponName) => Weapon(Made(weaponName));

    public string getFirstRegularMeleeWeaponTypeAvailableName() => FirstCarried(isBow: false);
    public string getFirstBowMeleeWeaponTypeAvailableName() => FirstCarried(isBow: true);
    public bool isThereAnyBowMeleeWeaponTypeAvailable() =>
        meleeWeaponPrefabInfoList.Exists(kind => kind.useBowWeaponType && isWeaponInGrabbedInfoList(kind.Name));

    public bool isCurrentMeleeWeaponSheathedOrCarried() => currentMeleeWeaponSheathedOrCarried;
    public void disableIsCurrentWeaponStateOnAllWeapons() => meleeWeaponGrabbedInfoList.ForEach(weapon => weapon.isCurrentWeapon = false);

    public void addNewMeleeWeaponPrefab(SceneObject weaponObject, string weaponName, bool useBowWeaponType)
    {
        if (weaponObject == null) return;

        if (getWeaponPrefabByName(weaponName) is not { } kind)
            meleeWeaponPrefabInfoList.Add(new()
            {
                Name = weaponName, weaponPrefab = weaponObject, useBowWeaponType = useBowWeaponType, weaponPrefabIndex = meleeWeaponPrefabInfoList.Count
            });
        else if (kind.weaponPrefab == null) kind.weaponPrefab = weaponObject;
    }

    public void removeMeleeWeaponPrefab(string weaponName)
    {
        if (getWeaponPrefabByName(weaponName) is not { } kind) return;

        meleeWeaponPrefabInfoList.Remove(kind);
        for (int i = 0; i < meleeWeaponPrefabInfoList.Count; i++) meleeWeaponPrefabInfoList[i].weaponPrefabIndex = i;
    }

    /// <summary>Also one that was given away and could come back.</summary>
    meleeWeaponGrabbedInfo Known(string weaponName) => meleeWeaponGrabbedInfoList.Find(weapon => weapon.Name == weaponName);
    meleeWeaponGrabbedInfo Made(string weaponName) => meleeWeaponGrabbedInfoList.Find(weapon => weapon.Name == weaponName && weapon.weaponStored != null);
    string FirstCarried(bool isBow) =>
        meleeWeaponPrefabInfoList.Find(kind => kind.useBowWeaponType == isBow && Known(kind.Name) is { carryingWeapon: true })?.Name ?? "";

    static grabPhysicalObjectMeleeAttackSystem Weapon(meleeWeaponGrabbedInfo weapon) => Part<grabPhysicalObjectMeleeAttackSystem>(weapon?.weaponStored);
    static T Part<T>(SceneObject thing) where T : Behaviour => thing == null ? null : thing.GetBelow<T>(inactiveToo: true);

    /// <returns>Null, and a line in the log, when nobody knows how to make it.</returns>
    SceneObject Make(string weaponName)
    {
        if (getWeaponPrefabByName(weaponName) is { weaponPrefab: { } template } && template != null) return template.Clone(outOfSight, Quaternion.Identity);

        WarnOfUnknown(weaponName);
        return null;
    }

    /// <summary>Has a new weapon at the character's side.</summary>
    bool MakeCarried(meleeWeaponGrabbedInfo weapon)
    {
        if (Make(weapon.Name) is not { } made) return false;

        Register(weapon, made);
        weapon.carryingWeapon = true;
        if (weapon.savedDurability >= 0) initializeDurabilityValue(weapon.savedDurability, weapon.Name, -1);
        weapon.savedDurability = -1;
        made.Active = false;
        if (IsHidden(weapon)) return true;

        checkObjectMeshToEnableOrDisable(true, weapon);
        StartRoutine(HangSoon(weapon));
        return true;
    }

    /// <summary>A hand may still be on its way with it.</summary>
    IEnumerator<Wait> HangSoon(meleeWeaponGrabbedInfo weapon)
    {
        if (weapon.weaponMesh is not { Active: true } mesh) yield break;

        mesh.Active = false;
        yield return Wait.Frame;
        if (Character?.IKSystemManager is { IsFetching: true }) yield return Wait.Seconds(OnItsWay);
        if (mesh != null && weapon is { carryingWeapon: true, objectThrown: false, weaponStored.Active: false }) mesh.Active = !IsHidden(weapon);
    }

    void Register(meleeWeaponGrabbedInfo weapon, SceneObject made)
    {
        (weapon.weaponStored, weapon.weaponInstantiated) = (made, true);
        weapon.weaponPrefabIndex = getWeaponPrefabByName(weapon.Name)?.weaponPrefabIndex ?? 0;
        weapon.hideWeaponMeshWhenNotUsed = checkIfHideWeaponMeshWhenNotUsed(Weapon(weapon) is { hideWeaponMeshWhenNotUsed: true });
    }

    /// <summary>A weapon has gone, and those behind it have moved up.</summary>
    void ChooseCarried()
    {
        if (meleeWeaponGrabbedInfoList.ElementAtOrDefault(currentWeaponIndex) is { carryingWeapon: true, isCurrentWeapon: true }) return;

        int last = meleeWeaponGrabbedInfoList.FindLastIndex(weapon => weapon.carryingWeapon);
        currentWeaponIndex = last >= 0 ? last : Math.Max(0, meleeWeaponGrabbedInfoList.Count - 1);
    }

    static void WarnOfUnknown(string weaponName) =>
        Log.Warning($"WARNING: melee weapon prefab with the name {weaponName} not found, make sure to configure a weapon with that info.");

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
        /// <summary>Otherwise the character had it once, and its object waits for the next time.</summary>
        public bool carryingWeapon;
        public int weaponPrefabIndex;
        public bool hideWeaponMeshWhenNotUsed;
        public bool objectThrown;
        /// <summary>How worn a new one is, as a saved game tells; -1 for not at all.</summary>
        public float savedDurability = -1;
        /// <summary>What is seen of it on the body.</summary>
        public SceneObject weaponMesh;
    }
}
