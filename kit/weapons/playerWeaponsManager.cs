namespace Qorvel;

/// <summary>A character's fire weapons: which it carries, draws, aims and fires.</summary>
public class playerWeaponsManager : Behaviour
{
    public bool useQuickDrawWeapon;
    public bool forceWeaponToUseQuickDrawKeepWeaponActive;
    public bool ignoreUseDrawKeepWeaponAnimation;
    public bool drawWeaponWhenResurrect;
    public bool drawKeepWeaponWhenModeChanged;
    public bool ignoreCrouchWhileWeaponActive;
    public bool fireWeaponsInputActive = true;
    public Transform rightHandTransform;
    public Transform leftHandTransform;

    public bool weaponsModeActive;
    public string currentWeaponName = "";
    public bool usingDualWeapon;
    public bool carryingWeaponInThirdPerson;
    public bool carryingWeaponInFirstPerson;
    public bool carryWeaponInLowerPositionActive;
    public bool aimingInThirdPerson;
    public bool aimingInFirstPerson;
    public bool aimModeInputPressed;
    public bool aimingWeaponFromShooting;
    public bool reloadingWithAnimationActive;
    public bool running;
    public bool playerRunningWithNewFov;
    public bool firstPersonActive;
    public bool editingWeaponAttachments;

    public bool checkIfWeaponsAvailable() => false;
    public bool checkIfWeaponEnabledByName(string weaponName) => false;
    public bool isUsingWeapons() => false;
    public bool isPlayerCarringWeapon() => false;
    public bool isPlayerUsingWeapon(string weaponNameToCheck) => false;
    public bool checkPlayerIsNotCarringWeapons() => true;
    public bool isAimingWeapons() => false;
    public bool isCharacterShooting() => false;
    public bool isUsingFreeFireMode() => false;
    public bool weaponsAreMoving() => false;
    public bool currentWeaponIsMoving() => false;
    public bool checkIfWeaponStateIsBusy() => false;
    public bool isHolsteringWeaponInProcess() => false;
    public bool isdrawKeepWeaponAnimationInProcess() => false;
    public bool isUseDrawKeepWeaponAnimationActiveOnCurrentWeapon() => false;
    /// <returns>-1 for an unknown weapon.</returns>
    public int getAllRemainAmmoOnWeapon(string weaponName) => -1;
    /// <returns>-1 for an unknown weapon.</returns>
    public int getWeaponAmmoAmountFromInventory(string weaponName) => -1;

    public void setCurrentWeaponsParent(bool isFirstPersonActive) { }
    public void setFullBodyAwarenessActiveState(bool state, bool settingInEditor, Transform pivotCameraTransform) { }
    public void changeWeaponsCameraFov(bool increaseFov, float targetFov, float speed) { }
    public void setWeaponsModeActive(bool state) { }
    public bool checkWeaponToSelectOnQuickAccessSlots(string weaponName, bool changeToWeaponWithoutDoubleSelection) => false;
    public void inputDrawWeapon() { }
    public void inputHoldOrReleaseShootWeapon(bool holding) { }
    public void drawOrKeepWeaponInput() { }
    public void checkIfDisableCurrentWeapon() { }
    public void checkIfKeepSingleOrDualWeapon() { }
    public void checkIfDrawWeaponWithAnimationAfterAction() { }
    public void checkIfDrawSingleOrDualWeapon() { }
    public void setAimWeaponState(bool state) { }
    public void enableFreeFireModeState() { }
    public void resetWeaponHandIKWeight() { }
    public void cancelReloadIfActive() { }
    /// <returns>Whether it was firing.</returns>
    public bool stopShootingFireWeaponIfActive() => false;
    public void resetWeaponFiringAndAimingIfPlayerDisabled() { }

    public void setDeadState(bool state) { }
    public void setActionActiveState(bool state) { }
    public void setGamePausedState(bool state) { }
    public void setLastTimeMoved() { }
    public void updateCanMoveValue() { }
    public void setLastTimeFired() { }
    public void setWeaponsJumpStartPositionState(bool state) { }
    public void setWeaponsJumpEndPositionState(bool state) { }
    public void setOriginalUseQuickDrawWeaponState() { }
    public void setOriginalForceWeaponToUseQuickDrawKeepWeaponActiveState() { }
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() { }

    public void enableOrDisableCurrentWeaponsMesh(bool state) { }
    public void enableOrDisableEnabledWeaponsMesh(bool state) { }
    public void enableOrDisableIKOnHands(bool state) { }
    public void enableOrDisableIKOnWeaponsDuringAction(bool state) { }

    /// <summary>The hands have reached the weapon, which may now be drawn or put away.</summary>
    public void weaponReadyToMove() { }
    public void weaponReadyToMoveDirectlyOnDrawHand() { }
    public void dualWeaponReadyToMove(bool isRightWeapon) { }
    public void dualWeaponReadyToMoveDirectlyOnDrawHand(bool isRightWeapon) { }

    public bool currentWeaponUsesHeadLookWhenAiming() => false;
    public Vector3 getCurrentHeadLookTargetPosition() => Vector3.Zero;
    public float getCurrentWeaponHeadLookSpeed() => 0;
}
