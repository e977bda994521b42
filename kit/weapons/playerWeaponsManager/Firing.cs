namespace Qorvel;

/// <remarks>From the key, or the mind of an AI, to the weapon that fires.</remarks>
public partial class playerWeaponsManager
{
    public bool generalWeaponsInputActive = true, fireWeaponsInputActive = true;
    [RunTime] public bool shootWeaponEnabled = true;

    /// <summary>The key to fire aims by itself as long as it is held.</summary>
    public bool canFireWeaponsWithoutAiming;
    public bool useAimCameraOnFreeFireMode;
    public float timeToStopAimAfterStopFiring = 0.85f;
    public bool drawWeaponIfFireButtonPressed, drawAndAimWeaponIfFireButtonPressed;
    public bool useCameraShakeOnShootEnabled;
    public bool ignoreShakeUpperBodyEnabled;

    // whom and what shots can meet
    public int targetToDamageLayer, targetForScorchLayer;
    public bool useCustomLayerToCheck;
    public int customLayerToCheck;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];

    [RunTime] public bool shootingSingleWeapon, shootingRightWeapon, shootingLeftWeapon;
    [RunTime] public bool aimingWeaponFromShooting;
    [RunTime] public bool usingFreeFireMode;
    /// <summary>The aim for firing ends a little after the last shot.</summary>
    [RunTime] public bool checkToKeepWeaponAfterAimingWeaponFromShooting;
    [RunTime] public float lastTimeFired;

    public void inputHoldOrReleaseShootWeapon(bool holding) { }
    public void inputHoldOrReleaseShootRightWeapon(bool holding) { }
    public void inputHoldOrReleaseShootLeftWeapon(bool holding) { }
    public void shootWeapon(bool state) { }
    public void shootDualWeapon(bool state, bool isRightWeapon, bool bothWeapons) { }
    public void enableFreeFireModeState() { }
    public void disableFreeFireModeState() { }
    /// <returns>Whether it was firing.</returns>
    public bool stopShootingFireWeaponIfActive() => false;
    public bool stopShootingFireWeaponIfActiveWithoutChangingAimState() => false;
    public void resetWeaponFiringAndAimingIfPlayerDisabled() { }
    public void setLastTimeFired() => lastTimeFired = Time.Now;

    public bool isCharacterShooting() => usingDualWeapon ? shootingRightWeapon || shootingLeftWeapon : shootingSingleWeapon;
    public bool isUsingFreeFireMode() => usingFreeFireMode || checkToKeepWeaponAfterAimingWeaponFromShooting;
    public bool isAimingWeaponFromShootingActive() => aimingWeaponFromShooting;

    playerWeaponSystem firedWeapon => usingDualWeapon ? currentRightWeaponSystem : currentWeaponSystem;

    public bool isShootingBurst() => firedWeapon != null && firedWeapon.shootingBurst;
    public int getLastAmountOfFiredProjectiles() => firedWeapon == null ? 0 : firedWeapon.lastAmountOfFiredProjectiles;
    public void resetLastAmountOfFiredProjectiles() { }

    public void inputReloadWeapon() { }
    public void inputActivateSecondaryAction() { }
    public void inputActivateSecondaryActionOnPressDown() { }
    public void inputActivateSecondaryActionOnPressUp() { }
    public void inputActivateSecondaryActionOnPressHold() { }
    public void activateForwardAcion() { }
    public void activateBackwardAcion() { }
    public void inputWeaponMeleeAttack() { }
    public void useMeleeAttack() { }
    public void checkMeleeAttackExternally() { }

    public void setFireWeaponsInputActiveState(bool state) => fireWeaponsInputActive = state;
    public void setGeneralWeaponsInputActiveState(bool state) => generalWeaponsInputActive = state;
}
