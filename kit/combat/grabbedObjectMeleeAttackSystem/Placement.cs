/*
 * Answers where the current kind of weapon sits in the hand and where it is kept, and puts the
 * weapon there. A place is given by a mark, whose local pose is copied, or by stored position and
 * angles, each behind flags of the kind. updateGrabbedWeaponReferenceValuesOnAllWeaponInfoList
 * copies the marks into the stored values, so it has to run again after a mark has been moved.
 */
namespace Qorvel;

/// <summary>Where the weapon is in the hand, and where it hangs on the body.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public Transform rightHandMountPoint, leftHandMountPoint;

    public Transform getRightHandMountPoint() => rightHandMountPoint;
    public Transform getLeftHandMountPoint() => leftHandMountPoint;

    public grabbedWeaponInfo getGrabbedWeaponInfoByName(string name) => grabbedWeaponInfoList.Find(info => info.Name == name);

    public bool isUseCustomGrabbedWeaponReferencePositionActive() => currentGrabbedWeaponInfo is { useCustomGrabbedWeaponReferencePosition: true };
    public bool isUseGrabbedWeaponReferenceValuesActive() => currentGrabbedWeaponInfo is { useGrabbedWeaponReferenceValues: true };
    /// <summary>
    /// Zero when the kind stores no values, which looks the same as a stored zero;
    /// isUseGrabbedWeaponReferenceValuesActive tells the two apart.
    /// </summary>
    public Vector3 getGrabbedWeaponReferenceValuesPosition() =>
        isUseGrabbedWeaponReferenceValuesActive() ? currentGrabbedWeaponInfo.grabbedWeaponReferenceValuesPosition : default;
    public Vector3 getGrabbedWeaponReferenceValuesEuler() =>
        isUseGrabbedWeaponReferenceValuesActive() ? currentGrabbedWeaponInfo.grabbedWeaponReferenceValuesEuler : default;
    public Transform getCustomGrabbedWeaponReferencePosition() =>
        isUseCustomGrabbedWeaponReferencePositionActive() ? currentGrabbedWeaponInfo.customGrabbedWeaponReferencePosition : null;

    public bool isUseReferenceToKeepObjectValuesActive() => currentGrabbedWeaponInfo is { useReferenceToKeepObjectValues: true };
    public Vector3 getReferenceToKeepObjectValuesPosition() =>
        isUseReferenceToKeepObjectValuesActive() ? currentGrabbedWeaponInfo.referenceToKeepObjectValuesPosition : default;
    public Vector3 getReferenceToKeepObjectValuesEuler() =>
        isUseReferenceToKeepObjectValuesActive() ? currentGrabbedWeaponInfo.referenceToKeepObjectValuesEuler : default;
    /// <summary>
    /// Null when the kind doesn't use a mark of its own, and Place then leaves the weapon as it is.
    /// </summary>
    public Transform getCustomReferencePositionToKeepObject() =>
        currentGrabbedWeaponInfo is { useCustomReferencePositionToKeepObject: true } info ? info.customReferencePositionToKeepObject : null;

    public void checkGrabbedMeleeWeaponLocalPositionRotationValues()
    {
        // The flag for a custom position opens the way for both forms; stored values alone,
        // without it, move nothing.
        if (!isUseCustomGrabbedWeaponReferencePositionActive() || currentGrabbedObjectTransform is not { } weapon) return;

        var info = currentGrabbedWeaponInfo;
        // Stored values win over the mark, so moving the mark has no effect here until the values
        // are updated from it.
        if (info.useGrabbedWeaponReferenceValues)
            weapon.SetLocalPose(info.grabbedWeaponReferenceValuesPosition, Quaternion.Euler(info.grabbedWeaponReferenceValuesEuler));
        else Place(weapon, info.customGrabbedWeaponReferencePosition);
    }

    public void checkKeepMeleeWeaponLocalPositionRotationValues()
    {
        if (currentGrabbedObjectTransform is { } weapon) Place(weapon, getCustomReferencePositionToKeepObject());
    }

    /// <summary>Tells a weapon where its mesh hangs on this body.</summary>
    public void checkUpdateCustomReferencePositionsToKeepMeshValues(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // Found by the weapon's own kind and not by the current one, so this also works for a
        // weapon that isn't in the hand.
        if (weapon == null || getGrabbedWeaponInfoByName(weapon.weaponInfoName) is not { } info) return;

        // Passed on even when false, so that a weapon that had a place of its own on another body
        // is told that it has none here.
        bool own = info.useCustomReferencePositionToKeepObjectMesh;
        if (info.useReferenceToKeepObjectMeshValues)
            weapon.setUseCustomReferencePositionToKeepObjectMesh(own, info.referenceToKeepObjectMeshValuesPosition, info.referenceToKeepObjectMeshValuesEuler);
        else weapon.setUseCustomReferencePositionToKeepObjectMesh(own, info.customReferencePositionToKeepObjectMesh);
    }

    /// <summary>Where a kind has a mark and values for it, the values become those of the mark.</summary>
    public void updateGrabbedWeaponReferenceValuesOnAllWeaponInfoList()
    {
        foreach (var info in grabbedWeaponInfoList)
        {
            // The hand, the place for keeping and the mesh on the body are judged separately. Each
            // needs both flags and a mark that is there; otherwise its stored values stay as they
            // were.
            if (info is { useCustomGrabbedWeaponReferencePosition: true, useGrabbedWeaponReferenceValues: true,
                customGrabbedWeaponReferencePosition: { } inHand })
                (info.grabbedWeaponReferenceValuesPosition, info.grabbedWeaponReferenceValuesEuler) = (inHand.LocalPosition, inHand.LocalAngles);
            if (info is { useCustomReferencePositionToKeepObject: true, useReferenceToKeepObjectValues: true, customReferencePositionToKeepObject: { } kept })
                (info.referenceToKeepObjectValuesPosition, info.referenceToKeepObjectValuesEuler) = (kept.LocalPosition, kept.LocalAngles);
            if (info is { useCustomReferencePositionToKeepObjectMesh: true, useReferenceToKeepObjectMeshValues: true,
                customReferencePositionToKeepObjectMesh: { } worn })
                (info.referenceToKeepObjectMeshValuesPosition, info.referenceToKeepObjectMeshValuesEuler) = (worn.LocalPosition, worn.LocalAngles);
        }
    }

    /// <summary>
    /// Copies the numbers of the mark, not its place in the world: a mark .1 above its parent puts
    /// the thing .1 above the thing's own parent. The two coincide only under the same parent, so
    /// the thing has to be hung there first.
    /// </summary>
    static void Place(Transform thing, Transform mark)
    {
        if (mark != null) thing.SetLocalPose(mark.LocalPosition, mark.LocalRotation);
    }
}
