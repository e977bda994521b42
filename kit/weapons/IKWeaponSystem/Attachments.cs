namespace Qorvel;

/// <remarks>How it is held up while its attachments are changed.</remarks>
public partial class IKWeaponSystem
{
    public weaponAttachmentSystem mainWeaponAttachmentSystem;
    public bool weaponUsesAttachment;

    [RunTime] public bool editingAttachments;

    public void enableOrDisableEditAttachment(bool state) { }
    public void quickEnableOrDisableEditAttachment(bool state) { }
    public void stopEditAttachment() { }
    /// <summary>The left hand goes to its grip of the present view.</summary>
    public void checkHandsPosition() { }
    public void setUsingSecondPositionHandState(bool state) => thirdPersonWeaponInfo.usingSecondPositionForHand = firstPersonWeaponInfo.usingSecondPositionForHand = state;
    public void setNewSecondPositionHandTransformFirstPerson(Transform newSecondPositionHandTransform) =>
        firstPersonWeaponInfo.secondPositionForHand = newSecondPositionHandTransform;
    public void setNewSecondPositionHandTransformThirdPerson(Transform newSecondPositionHandTransform) =>
        thirdPersonWeaponInfo.secondPositionForHand = newSecondPositionHandTransform;
    public Transform getThirdPersonAttachmentCameraPosition() => null;

    public void setWeaponAttachmentSystem(weaponAttachmentSystem newWeaponAttachmentSystem)
    {
        mainWeaponAttachmentSystem = newWeaponAttachmentSystem;
        weaponUsesAttachment = newWeaponAttachmentSystem != null;
    }

    public bool pickupAttachment(string attachmentName) => false;
    public bool isAttachmentAlreadyActiveOnWeapon(string attachmentName) => false;
    public void enableAllAttachments() { }
    public bool checkAttachmentsHUD() => false;
}
