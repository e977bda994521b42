namespace Qorvel;

/// <remarks>Where hands and elbows lie.</remarks>
public partial class IKWeaponSystem
{
    public Transform rightHandMountPoint, leftHandMountPoint;

    public void setHandsIKTargetValue(float leftValue, float rightValue) { }
    public void setElbowsIKTargetValue(float leftValue, float rightValue) { }
    public void setIKWeight(float leftValue, float rightValue) { }
    public void enableOrDisableIKOnHands(bool state) { }
    public void setHandTransform(Transform rightHand, Transform leftHand, Transform newRightHandMountPoint, Transform newLeftHandMountPoint) { }
    /// <summary>Puts a magazine into the hand that doesn't hold the weapon.</summary>
    public void placeMagazineInPlayerHand(Transform magazineTransform, Transform magazineInHandTransform) { }

    public void setDeactivateIKIfNotAimingState(bool state) => thirdPersonWeaponInfo.deactivateIKIfNotAiming =
        thirdPersonWeaponInfo.rightHandDualWeaopnInfo.deactivateIKIfNotAiming =
        thirdPersonWeaponInfo.leftHandDualWeaponInfo.deactivateIKIfNotAiming = state;

    /// <summary>It rests in one hand until it is aimed.</summary>
    public bool isDeactivateIKIfNotAimingActive()
    {
        if (fullBodyAwarenessActive) return false;
        if (!usingDualWeapon && !disablingDualWeapon && !weaponConfiguredAsDualWeaponPreviously) return thirdPersonWeaponInfo.deactivateIKIfNotAiming;

        return (usingRightHandDualWeapon ? thirdPersonWeaponInfo.rightHandDualWeaopnInfo : thirdPersonWeaponInfo.leftHandDualWeaponInfo).deactivateIKIfNotAiming;
    }
}
