namespace Qorvel;

/// <summary>The other weapon of a pair, for the left hand.</summary>
public class dualWieldMeleeWeaponObjectSystem : Behaviour
{
    public hitCombat mainHitCombat;
    public Transform meleeWeaponObject, meleeWeaponParent, meleeWeaponHandTransformReference, meleeWeaponTransformReference;
    public Transform raycastCheckTransfrom, mainDamagePositionTransform;
    public List<Transform> raycastCheckTransfromList = [];
    public Transform cutPositionTransform, cutDirectionTransform, planeDefiner1, planeDefiner2, planeDefiner3;

    [RunTime] public grabbedObjectMeleeAttackSystem currentGrabbedObjectMeleeAttackSystem;
    [RunTime] public Transform leftHandMountPoint;
    [RunTime] public Vector3 originalHitCombatColliderSize, originalHitCombatColliderCenter;
    [RunTime] public BoxCollider currentHitCombatBoxCollider;

    public void enableDualWieldMeleeweapobObject(grabbedObjectMeleeAttackSystem newGrabbedObjectMeleeAttackSystem, bool sendMessageOnDamageDetected) { }
    public void disableDualWieldMeleeweapobObject() { }
    public void enableOrDisableDualWieldMeleeWeaponObject(bool state) { }
    public void setHitCombatScale(Vector3 newScale) { }
    public void setHitCombatOffset(Vector3 newOffset) { }
    public void setOriginalHitCombatScale() { }
    public void setOriginalHitCombatOffset() { }
}
