/*
 * Edits the place of a weapon while the game runs and spreads it to others of its kind. Each frame
 * in edit mode picks the held weapon, or else the mesh on the body, reads its local pose into two
 * fields when it is new, and afterwards writes those fields back, so changed numbers move the
 * weapon. Copying puts the present poses with a type name into two data assets, and pasting hands
 * them to the entries and prefabs with that type name. So a paste gives only what the last copy
 * left there.
 */
namespace Qorvel;

/// <summary>Places the melee weapon in the hand, or the one on the body, while the game runs, and gives others of its kind the same place.</summary>
public class meleeWeaponTransformInfoSystem : Behaviour
{
    /// <summary>
    /// The frame step alone looks at this; copying, pasting and clearing work in either state.
    /// </summary>
    public bool editWeaponTransformValuesIngame;
    /// <summary>Where the weapon is put, in degrees and seen from what it hangs on.</summary>
    public Vector3 weaponPosition, weaponRotation;

    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    /// <summary>In the hand, and on the body.</summary>
    public meleeWeaponTransformData mainMeleeWeaponHandTransformData, mainMeleeWeaponMeshTransformData;

    /// <summary>
    /// The weapon whose pose the two fields stand for. Null makes the next edited frame read a pose
    /// before any is written.
    /// </summary>
    [RunTime] public Transform currentWeaponObjectTransform;

    Transform Held => mainGrabbedObjectMeleeAttackSystem is { carryingObject: true } hands ? hands.currentGrabbedObjectTransform : null;
    Transform OnBody => mainMeleeWeaponsGrabbedManager is { } carries && carries.getCurrentWeaponActiveName() is not "" and var name
        ? carries.getCurrentWeaponMeshByName(name)?.Transform : null;

    protected override void OnFrame()
    {
        // The hand goes before the body, so the mesh on the body is edited only while nothing is
        // held.
        if (!editWeaponTransformValuesIngame || (Held ?? OnBody) is not { } weapon || weapon == null) return;

        // another one begins where it is
        if (weapon != currentWeaponObjectTransform)
        {
            // This frame only reads and the next one begins to write, so numbers left from the
            // weapon before don't reach this one.
            currentWeaponObjectTransform = weapon;
            (weaponPosition, weaponRotation) = (weapon.LocalPosition, weapon.LocalAngles);
        }
        else weapon.SetLocalPose(weaponPosition, Quaternion.Euler(weaponRotation));
    }

    public void toggleEditWeaponTransformValuesIngameStateState() => setEditWeaponTransformValuesIngameState(!editWeaponTransformValuesIngame);
    /// <summary>
    /// Forgetting the weapon at each switch makes editing start from its present pose. Otherwise a
    /// weapon moved while editing was off would jump back to the old numbers.
    /// </summary>
    public void setEditWeaponTransformValuesIngameState(bool state) => (editWeaponTransformValuesIngame, currentWeaponObjectTransform) = (state, null);

    public void copyTransformValuesToBuffer()
    {
        // Hand and body are copied apart, so one call may fill both assets, one or none. An asset
        // without a source keeps its former values.
        if (Held is { } weapon && mainMeleeWeaponHandTransformData is { } inHand)
        {
            inHand.Keep(mainGrabbedObjectMeleeAttackSystem.getCurrentMeleeWeaponTypeName(), weapon);
            Log.Info($"Copying melee weapon main positions for {inHand.meleeWeaponName}");
        }
        if (OnBody is { } mesh && mainMeleeWeaponMeshTransformData is { } onBody)
        {
            // The active name belongs to a single weapon, but pasting compares type names, so it
            // is translated through the weapon's prefab first.
            onBody.Keep(getMeleeWeaponTypeNameByRegularWeaponName(mainMeleeWeaponsGrabbedManager.getCurrentWeaponActiveName()), mesh);
            Log.Info($"Copying melee weapon mesh positions for type {onBody.meleeWeaponName}");
        }
    }

    public void pasteTransformValuesToBuffer()
    {
        foreach (var kind in mainGrabbedObjectMeleeAttackSystem?.grabbedWeaponInfoList ?? [])
        {
            if (mainMeleeWeaponHandTransformData is { } inHand && kind.Name == inHand.meleeWeaponName)
            {
                var pose = inHand.mainObjectTransformInfo;
                // A kind keeps its pose either as numbers or in a reference transform, and only
                // the one in use is written. A kind that uses a transform but has none stays as it
                // was.
                if (kind.useGrabbedWeaponReferenceValues)
                    (kind.grabbedWeaponReferenceValuesPosition, kind.grabbedWeaponReferenceValuesEuler) = (pose.objectPosition, pose.objectRotation.Angles);
                else if (kind.customGrabbedWeaponReferencePosition != null) pose.Lay(kind.customGrabbedWeaponReferencePosition);
            }
            if (mainMeleeWeaponMeshTransformData is { } onBody && kind.Name == onBody.meleeWeaponName)
            {
                var pose = onBody.mainObjectTransformInfo;
                // The body has a flag of its own, so a kind may use numbers here and a transform
                // for the hand.
                if (kind.useReferenceToKeepObjectMeshValues)
                    (kind.referenceToKeepObjectMeshValuesPosition, kind.referenceToKeepObjectMeshValuesEuler) =
                        (pose.objectPosition, pose.objectRotation.Angles);
                else if (kind.customReferencePositionToKeepObjectMesh != null) pose.Lay(kind.customReferencePositionToKeepObjectMesh);
            }
        }
        // Several prefabs can share one type name, so the search goes on after the first match and
        // hands the pose to each.
        if (mainMeleeWeaponMeshTransformData is { } stored)
            foreach (var known in mainMeleeWeaponsGrabbedManager?.meleeWeaponPrefabInfoList ?? [])
                if (WeaponOf(known) is { } weapon && weapon.weaponInfoName == stored.meleeWeaponName)
                    weapon.setReferencePositionToKeepObjectMeshPositionFromEditor(stored.mainObjectTransformInfo.objectPosition,
                        stored.mainObjectTransformInfo.objectRotation);
        Log.Info($"Adjusting melee weapon main positions for {mainMeleeWeaponHandTransformData?.meleeWeaponName}");
        Log.Info($"Adjusting melee weapon mesh positions for type {mainMeleeWeaponMeshTransformData?.meleeWeaponName}");
    }

    public void cleanPositionsOnScriptable()
    {
        // Only the assets are emptied; poses already pasted stay where they are.
        mainMeleeWeaponHandTransformData?.Clear();
        mainMeleeWeaponMeshTransformData?.Clear();
    }

    /// <returns>"" for a weapon that nobody knows.</returns>
    public string getMeleeWeaponTypeNameByRegularWeaponName(string weaponName) =>
        mainMeleeWeaponsGrabbedManager?.meleeWeaponPrefabInfoList.Find(known => known.Name == weaponName) is { } found
            ? WeaponOf(found)?.weaponInfoName ?? "" : "";

    /// <summary>
    /// Null for an entry without a prefab, which both callers take as no match.
    /// </summary>
    static grabPhysicalObjectMeleeAttackSystem WeaponOf(meleeWeaponsGrabbedManager.meleeWeaponPrefabInfo known) =>
        known.weaponPrefab == null ? null : known.weaponPrefab.Get<grabPhysicalObjectMeleeAttackSystem>();

    public void updateGrabbedWeaponReferenceValuesOnAllWeaponInfoList() =>
        mainGrabbedObjectMeleeAttackSystem?.updateGrabbedWeaponReferenceValuesOnAllWeaponInfoList();
}
