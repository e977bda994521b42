namespace Qorvel;

/// <remarks>What is seen on the body of weapons that aren't in the hand.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    /// <summary>Whether they show is decided here, and not by each weapon.</summary>
    public bool overrideOptionToHideWeaponMeshWhenNotUsed;
    public bool hideWeaponMeshWhenNotUsed;

    /// <summary>Hangs what is seen of a weapon on the body, or hides it; a thrown one is seen where it is.</summary>
    public void checkObjectMeshToEnableOrDisable(bool enableWeaponMesh, meleeWeaponGrabbedInfo weapon)
    {
        if (Weapon(weapon) is not { } thing) return;

        bool isNew = weapon.weaponMesh == null;
        if (isNew)
        {
            if ((thing.useCustomWeaponMeshToInstantiate ? thing.customWeaponMeshToInstantiate : thing.weaponMesh) is not { } seen || seen == null) return;

            weapon.weaponMesh = seen.Clone(Vector3.Zero, Quaternion.Identity);
        }
        weapon.weaponMesh?.Active = enableWeaponMesh;
        if (!isNew && !enableWeaponMesh) return;

        if (enableWeaponMesh) weapon.objectThrown = thing.objectThrown;
        Hang(weapon, thing, enableWeaponMesh);
        if (enableWeaponMesh && Character?.playerCameraManager?.isFirstPersonActive() == true)
            enableOrDisableMeleeWeaponMeshOnCharacterBodyByName(false, weapon.Name);
    }

    public void enableOrDisableMeleeWeaponMeshOnCharacterBodyByName(bool state, string weaponName)
    {
        if (Known(weaponName) is not { carryingWeapon: true, weaponMesh: { } mesh } || mesh == null || mesh.Active == state) return;

        Log.If(showDebugPrint, $"enableOrDisableMeleeWeaponMeshOnCharacterBodyByName {state} {weaponName}");
        mesh.Active = state;
    }

    public void enableOrDisableMeleeWeaponMeshOnCharacterBodyByNameAndInstantiateMesh(bool state, string weaponName)
    {
        if (Known(weaponName) is { } weapon) checkObjectMeshToEnableOrDisable(state && !IsHidden(weapon), weapon);
    }

    public bool checkIfHideWeaponMeshWhenNotUsed(bool currentValue) => overrideOptionToHideWeaponMeshWhenNotUsed ? hideWeaponMeshWhenNotUsed : currentValue;
    public bool checkIfHideWeaponMeshWhenNotUsedByName(string weaponName) =>
        Known(weaponName) is { carryingWeapon: true } weapon && weapon.weaponMesh != null && IsHidden(weapon);

    /// <summary>For another view or another body.</summary>
    public void enableOrDisableMeleeWeaponMeshesOnCharacterBody(bool state)
    {
        if (!state || Character is not { usingGenericModelActive: true }) ShowOnBody(weapon => state && !weapon.isCurrentWeapon && !IsHidden(weapon));
    }

    public void enableOrDisableAllMeleeWeaponMeshesOnCharacterBody(bool state) => ShowOnBody(weapon => state && !weapon.isCurrentWeapon);
    public void enableOrDisableAllMeleeWeaponMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) =>
        ShowOnBody(weapon => state && !weapon.isCurrentWeapon && !IsHidden(weapon));
    public SceneObject getCurrentWeaponMeshByName(string weaponName) => Known(weaponName)?.weaponMesh;

    bool IsHidden(meleeWeaponGrabbedInfo weapon) => checkIfHideWeaponMeshWhenNotUsed(weapon.hideWeaponMeshWhenNotUsed);

    void ShowOnBody(Predicate<meleeWeaponGrabbedInfo> isSeen)
    {
        foreach (var weapon in meleeWeaponGrabbedInfoList)
            if (weapon is { carryingWeapon: true, objectThrown: false }) weapon.weaponMesh?.Active = isSeen(weapon);
    }

    void Hang(meleeWeaponGrabbedInfo weapon, grabPhysicalObjectMeleeAttackSystem thing, bool enableWeaponMesh)
    {
        var (mesh, hold) = (weapon.weaponMesh.Transform, thing.mainGrabPhysicalObjectSystem);
        if (enableWeaponMesh && weapon.objectThrown && thing.weaponMesh != null)
        {
            if (hold?.lastParentAssigned is { } stuckIn) weapon.weaponStored.Transform.SetParent(stuckIn);
            mesh.SetParent(null);
            mesh.SetPose(thing.weaponMesh.Transform.Position, thing.weaponMesh.Transform.Rotation);
            mesh.SetParent(hold?.objectToGrabParent.Transform.Parent);
        }
        else
        {
            if (enableWeaponMesh) Attacks?.checkUpdateCustomReferencePositionsToKeepMeshValues(thing);
            var place = hold is { useMountPointToKeepObject: true }
                ? Qorvel_Utils.getMountPointTransformByName(hold.mountPointTokeepObjectName, playerGameObject?.Transform) : null;
            mesh.SetParent(place ?? (hold is null ? null : Character?.getCharacterHumanBone(hold.boneToKeepObject)) ?? playerGameObject?.Transform);
            if (thing.useCustomReferencePositionToKeepObjectMesh)
                mesh.SetLocalPose(thing.customReferenceToKeepObjectMeshPosition, Quaternion.Euler(thing.customReferenceToKeepObjectMeshEuler));
            else if (thing.referencePositionToKeepObjectMesh is { } mark) mesh.SetLocalPose(mark.LocalPosition, mark.LocalRotation);
            else mesh.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }
        mesh.LocalScale = Vector3.One;
    }
}
