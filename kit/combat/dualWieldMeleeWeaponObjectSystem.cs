/*
 * Moves a second weapon between its partner's side and the left hand, and lets it hurt only while
 * it is held. Taking it copies layers, tags and owner from the attack system into the hit
 * detection, remembers the size of its box, and then mounts it; putting it away switches the
 * collider off and mounts it back. During attacks the box can be resized and moved, and the
 * remembered values restore it.
 */
namespace Qorvel;

/// <summary>The other weapon of a pair, for the left hand.</summary>
public class dualWieldMeleeWeaponObjectSystem : Behaviour
{
    public hitCombat mainHitCombat;
    /// <summary>
    /// The object is hung under a parent and takes the local pose of a reference: one pair serves
    /// the hand, the other the partner's side.
    /// </summary>
    public Transform meleeWeaponObject, meleeWeaponParent, meleeWeaponHandTransformReference, meleeWeaponTransformReference;
    public Transform raycastCheckTransfrom, mainDamagePositionTransform;
    public List<Transform> raycastCheckTransfromList = [];
    public Transform cutPositionTransform, cutDirectionTransform, planeDefiner1, planeDefiner2, planeDefiner3;

    [RunTime] public grabbedObjectMeleeAttackSystem currentGrabbedObjectMeleeAttackSystem;
    [RunTime] public Transform leftHandMountPoint;
    /// <summary>
    /// Known only once a box has been found on taking the weapon; until then the methods that
    /// restore them do nothing.
    /// </summary>
    [RunTime] public Vector3 originalHitCombatColliderSize, originalHitCombatColliderCenter;
    [RunTime] public BoxCollider currentHitCombatBoxCollider;

    /// <summary>Takes it from the other one's side into the left hand.</summary>
    /// <param name="sendMessageOnDamageDetected">Whether it tells what it hits.</param>
    public void enableDualWieldMeleeweapobObject(grabbedObjectMeleeAttackSystem newGrabbedObjectMeleeAttackSystem, bool sendMessageOnDamageDetected)
    {
        // With no attack system nothing changes, and the weapon stays where it is.
        if (newGrabbedObjectMeleeAttackSystem is not { } attacks) return;

        currentGrabbedObjectMeleeAttackSystem = attacks;
        if (mainHitCombat is { } hurts)
        {
            // Without a custom layer the mask is left as it was, whereas the ignored tags are
            // passed on either way, as null when unused.
            if (attacks.useCustomLayerToDetectSurfaces) hurts.setCustomLayerMask(attacks.customLayerToDetectSurfaces);
            hurts.setCustomTagsToIgnore(attacks.useCustomIgnoreTags ? attacks.customTagsToIgnoreList : null);
            hurts.setCustomDamageCanBeBlockedState(true);
            KeepSize(hurts.getMainCollider()?.Get<BoxCollider>());
            hurts.getOwner(attacks.playerControllerGameObject);
            // Switched on after the layers, tags and owner are set, so that it doesn't hit with
            // the settings of an earlier holder.
            hurts.setMainColliderEnabledState(true);
            hurts.setSendMessageOnDamageDetectedState(sendMessageOnDamageDetected);
            // Messages go to the attack system's own object, not to the character that owns the
            // blows.
            if (sendMessageOnDamageDetected) hurts.setCustomObjectToSendMessage(attacks.SceneObject);
        }
        leftHandMountPoint = attacks.leftHandMountPoint;
        Place(leftHandMountPoint, meleeWeaponHandTransformReference);
    }

    /// <summary>Back to the other one, where it can be seen.</summary>
    public void disableDualWieldMeleeweapobObject()
    {
        // Mounting shows the object again, so the collider has to be switched off by itself for a
        // weapon at the side to stop hurting.
        mainHitCombat?.setMainColliderEnabledState(false);
        Place(meleeWeaponParent, meleeWeaponTransformReference);
    }

    public void enableOrDisableDualWieldMeleeWeaponObject(bool state)
    {
        if (meleeWeaponObject != null) meleeWeaponObject.SceneObject.Active = state;
    }

    public void setHitCombatScale(Vector3 newScale)
    {
        if (currentHitCombatBoxCollider != null) currentHitCombatBoxCollider.Size = newScale;
    }

    public void setHitCombatOffset(Vector3 newOffset)
    {
        if (currentHitCombatBoxCollider != null) currentHitCombatBoxCollider.Center = newOffset;
    }

    public void setOriginalHitCombatScale() => setHitCombatScale(originalHitCombatColliderSize);
    public void setOriginalHitCombatOffset() => setHitCombatOffset(originalHitCombatColliderCenter);

    /// <summary>
    /// Stores the measures only for a box not met before. If an attack had stretched a box from 1
    /// to 2, storing again would make 2 the original.
    /// </summary>
    void KeepSize(BoxCollider box)
    {
        // taken twice, it may still have the size that an attack gave it
        if (box == null || box == currentHitCombatBoxCollider) return;

        currentHitCombatBoxCollider = box;
        (originalHitCombatColliderCenter, originalHitCombatColliderSize) = (box.Center, box.Size);
    }

    void Place(Transform parent, Transform pose)
    {
        if (meleeWeaponObject == null) return;

        // It may have been hidden before, and both places need it visible.
        meleeWeaponObject.SceneObject.Active = true;
        if (parent != null) meleeWeaponObject.SetParent(parent, false);
        // Follows the change of parent, because local values count from the new one. Without a
        // reference only the parent changes.
        if (pose != null) (meleeWeaponObject.LocalPosition, meleeWeaponObject.LocalRotation) = (pose.LocalPosition, pose.LocalRotation);
    }
}
