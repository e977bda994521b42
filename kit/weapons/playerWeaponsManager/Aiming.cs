namespace Qorvel;

/// <remarks>How the character aims, and what the camera and its body do with it.</remarks>
public partial class playerWeaponsManager
{
    public bool canJumpWhileAimingThirdPerson = true;
    public bool canAimOnAirThirdPerson = true;
    public bool stopAimingOnAirThirdPerson;
    /// <summary>Who aims stands up.</summary>
    public bool ignoreCrouchWhileWeaponActive;

    public bool runWhenAimingWeaponInThirdPerson, stopRunIfPreviouslyNotRunning, runAlsoWhenFiringWithoutAiming;

    /// <summary>The camera turns towards whoever is nearly aimed at.</summary>
    public bool useAimAssistInThirdPerson, useAimAssistInFirstPerson;
    public bool useAimAssistInLockedCamera = true;
    public bool useMaxDistanceToCameraCenterAimAssist;
    public float maxDistanceToCameraCenterAimAssist;
    public float aimAssistLookAtTargetSpeed = 4;
    public bool keepLookAtTargetActiveWhenFiringWithoutAiming = true;

    /// <summary>While it runs, the pivot of the weapon turns to where the character goes.</summary>
    public bool pivotPointRotationActive;
    public float pivotPointRotationSpeed = 2;

    public bool pauseUpperBodyRotationSystemActive, pauseWeaponAimMovementActive;

    [RunTime] public bool aimModeInputPressed;
    [RunTime] public bool ignoreUpperBodyRotationSystem;

    public void inputAimWeapon() { }
    public void inputStartOrStopAimWeapon(bool aiming) { }
    public void setAimWeaponState(bool state) { }
    public void aimCurrentWeaponInput() { }
    public void aimCurrentWeapon(bool state) { }
    public void aimCurrentWeaponWhenItIsReady(bool state) { }
    public void stopAimCurrentWeaponWhenItIsReady(bool state) { }
    public void activateOrDeactivateAimMode(bool state) { }
    public void checkPlayerCanJumpWhenAimingState() { }
    public void setAimModeInputPressedState(bool state) => aimModeInputPressed = state;
    public void disableAimModeInputPressedState() => aimModeInputPressed = false;
    public void setIgnoreCrouchWhileWeaponActiveState(bool state) => ignoreCrouchWhileWeaponActive = state;
    public void setPauseUpperBodyRotationSystemActiveState(bool state) => pauseUpperBodyRotationSystemActive = state;
    public void setPauseWeaponAimMovementActiveState(bool state) => pauseWeaponAimMovementActive = state;
    public void enableOrDisableIKUpperBodyExternally(bool state) { }

    public void checkShakeUpperBodyRotationCoroutine(float shakeAmount, float shakeSpeed) { }
    public void checkDualWeaponShakeUpperBodyRotationCoroutine(float shakeAmount, float shakeSpeed, bool isRightWeapon) { }

    public void changeCameraFov(bool increaseFov) { }
    public void changeWeaponsCameraFov(bool increaseFov, float targetFov, float speed) { }

    IKWeaponSystem aimedWeapon => usingDualWeapon ? currentRightIKWeapon : currentIKWeapon;

    public bool currentWeaponUsesHeadLookWhenAiming() => aimedWeapon != null && aimedWeapon.headLookWhenAiming;
    public float getCurrentWeaponHeadLookSpeed() => aimedWeapon == null ? 0 : aimedWeapon.headLookSpeed;
    public Vector3 getCurrentHeadLookTargetPosition() => aimedWeapon == null || aimedWeapon.currentHeadLookTarget == null ? Vector3.Zero : aimedWeapon.currentHeadLookTarget.Position;
}
