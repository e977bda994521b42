namespace Qorvel;

/// <remarks>What is in the middle of the screen.</remarks>
public partial class playerWeaponsManager
{
    public SceneObject weaponCursor;
    public Pane cursorRectTransform;
    public bool weaponCursorActive = true;
    public SceneObject weaponCursorRegular, weaponCursorAimingInFirstPerson, weaponCursorUnableToShoot, weaponCustomReticle;
    public bool useWeaponCursorUnableToShootThirdPerson = true, useWeaponCursorUnableToShootFirstPerson;
    public dynamicReticleSystem mainDynamicReticleSystem;
    public simpleSniperSightSystem mainSimpleSniperSightSystem;

    [RunTime] public bool cursorLocked = true;

    public void enableOrDisableGeneralWeaponCursor(bool state) { }
    public bool getGeneralWeaponCursorActiveSelfState() => weaponCursor != null && weaponCursor.Active;
    public void enableOrDisableWeaponCursor(bool value) { }
    public void enableOrDisableRegularWeaponCursor(bool state) { }
    /// <summary>Something right before the muzzle would stop the shot.</summary>
    public void enableOrDisableWeaponCursorUnableToShoot(bool state) { }
    public void checkIfAnyReticleActive() { }
    public void lockOrUnlockCursor(bool state) { }
    public void lockCursorAgain() { }
    public void inputLockOrUnLockCursor() { }
    public void checkSniperSightUsedOnWeapon(bool state) => mainSimpleSniperSightSystem?.enableOrDisableSniperSight(state);
}
