/*
 * Adds weapons to weaponsList and connects them to the character, its hands, camera and animator.
 * instantiateWeaponInRunTime finds a template by name and hands it to addWeaponToListInRunTime,
 * which clones it under the weapons' parent, wires it up and hangs it for the current view. With
 * addingOnRunTime false the given object is itself the weapon, and the work ends after the wiring
 * and listing.
 */
namespace Qorvel;

/// <remarks>Weapons that are hung on the character while the game runs.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Weapons are made only when they are needed, from these templates.</summary>
    public bool useUsableWeaponPrefabInfoList;
    public List<usableWeaponPrefabInfo> usableWeaponPrefabInfoList = [];

    public objectTransformData mainObjectTransformData;

    // what a weapon that comes later is hung on
    public Transform rightHandTransform, leftHandTransform;
    public Transform rightHandMountPoint, leftHandMountPoint;
    public Transform temporalParentForWeapons;

    /// <summary>Whose weapons these are.</summary>
    SceneObject Character => playerManager == null ? SceneObject : playerManager.SceneObject;

    public bool checkIfUsableWeaponsPrefabListActive() => useUsableWeaponPrefabInfoList;
    public objectTransformData getMainObjectTransformData() => mainObjectTransformData ??= new();

    /// <summary>Makes it from its template, unless the character has it.</summary>
    public void instantiateWeaponInRunTime(string weaponName)
    {
        // The first entry with that name decides: if its prefab is null, nothing is made, even if
        // a later entry of the same name has one.
        if (!useUsableWeaponPrefabInfoList || checkIfWeaponExists(weaponName)
            || usableWeaponPrefabInfoList.Find(one => one.Name == weaponName) is not { usableWeaponPrefab: { } template }) return;

        addWeaponToListInRunTime(template, showDebugInfo: false, addingOnRunTime: true, weaponEnabledState: false);
    }

    /// <param name="weaponObject">A template when it is added at run time, otherwise the weapon itself.</param>
    public void addWeaponToListInRunTime(SceneObject weaponObject, bool showDebugInfo, bool addingOnRunTime, bool weaponEnabledState)
    {
        if (weaponObject == null) return;

        // Read before the variable is pointed at the clone, so addWeaponToPocketByPrefab gets the
        // template's name.
        string name = weaponObject.Name;
        if (addingOnRunTime)
        {
            weaponObject = weaponObject.Clone(weaponsParent ?? Character.Transform);
            weaponObject.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }
        // Both components are required before anything is listed; a playerWeaponSystem found by
        // the search is also stored in the weapon.
        if (weaponObject.Get<IKWeaponSystem>() is not { } weapon
            || (weapon.weaponSystemManager ??= weaponObject.GetBelow<playerWeaponSystem>(inactiveToo: true)) is not { } gun) return;

        var body = playerManager == null || playerManager.animator == null ? Character.GetBelow<Animator>() : playerManager.animator;
        weapon.player = Character;
        weapon.weaponsManager = this;
        weapon.weaponGameObject = weapon.weaponGameObject ?? gun.SceneObject;
        weapon.setHandTransform(rightHandTransform, leftHandTransform, rightHandMountPoint, leftHandMountPoint);
        weapon.setWeaponAttachmentSystem(weaponObject.GetBelow<weaponAttachmentSystem>(inactiveToo: true));
        gun.setCharacter(Character, playerCameraManager?.SceneObject);
        gun.setWeaponParent(thirdPersonParent ?? body?.GetBone(Bone.Chest), body);
        gun.getWeaponComponents();
        foreach (var second in weaponObject.GetAllBelow<weaponSystem>(inactiveToo: true))
        {
            second.getWeaponComponents(this);
            Log.If(showDebugLog, $"Weapon attachment {second.getWeaponSystemName()} found in weapon  {gun.getWeaponSystemName()} updated");
        }
        if (gun.parable is { } arc) (arc.character, arc.mainCameraTransform) = (Character, mainCameraTransform);
        if (showDebugInfo) Log.If(showDebugLog, $"{gun.getWeaponSystemName()} hangs from {gun.weaponSettings.weaponParent?.SceneObject.Name}");
        weaponsList.Add(weapon);

        if (!addingOnRunTime)
        {
            if (usedByAI)
                for (int i = 0; i < weaponsList.Count; i++) weaponsList[i]?.weaponSystemManager?.setNumberKey(i + 1);
            return;
        }

        weapon.weaponEnabled = weaponEnabledState;
        addWeaponToPocketByPrefab(name, weaponObject);
        checkTypeView();
        weapon.initializeComponents();
        // The call below leaves holstering out when adding at run time, so the new weapon alone is
        // put away here.
        PutAway(weapon, !isThirdPersonView);
        setWeaponsParent(!isThirdPersonView, addingOnRunTime: true);
        // setWeaponsParent has just hung the parent for an ordinary view, so full-body awareness
        // must move it back under the camera pivot afterwards.
        if (fullBodyAwarenessActive) setFullBodyAwarenessWeaponsParentState(true, currentPivotCameraTransform);
    }

    public class usableWeaponPrefabInfo
    {
        public string Name = "";
        public SceneObject usableWeaponPrefab;
    }
}
