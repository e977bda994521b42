/*
 * Decides which reticle is on screen and switches the mouse between turning the view and pointing
 * at the screen. enableOrDisableWeaponCursor picks a common cursor from the view and the aim, and
 * checkRegularCustomWeaponReticle then shows that cursor, the weapon's own picture or a dynamic
 * reticle. After that checkIfAnyReticleActive reads what is shown and reports it to the camera, so
 * it has to run last. lockOrUnlockCursor passes one state on to the menus, the player, the camera
 * and the HUD, and hides weaponCursor as a whole while the cursor is free.
 */
namespace Qorvel;

/// <remarks>What is in the middle of the screen.</remarks>
public partial class playerWeaponsManager
{
    const string FreeCursor = "free cursor";

    /// <summary>Holds all of them.</summary>
    public SceneObject weaponCursor;
    public Pane cursorRectTransform;
    /// <summary>
    /// While false, weaponCursor can't be shown by enableOrDisableGeneralWeaponCursor, and
    /// enableOrDisableWeaponCursor only reports to the camera that there is no reticle.
    /// </summary>
    public bool weaponCursorActive = true;
    /// <summary>For weapons without a reticle of their own.</summary>
    public SceneObject weaponCursorRegular, weaponCursorAimingInFirstPerson;
    public SceneObject weaponCursorUnableToShoot;
    /// <summary>Shows a weapon's picture of a reticle.</summary>
    public SceneObject weaponCustomReticle;
    public bool useWeaponCursorUnableToShootThirdPerson = true, useWeaponCursorUnableToShootFirstPerson;
    public dynamicReticleSystem mainDynamicReticleSystem;
    public simpleSniperSightSystem mainSimpleSniperSightSystem;

    [RunTime] public bool cursorLocked = true;

    public void enableOrDisableGeneralWeaponCursor(bool state) => weaponCursor?.Active = state && weaponCursorActive;
    public bool getGeneralWeaponCursorActiveSelfState() => IsShown(weaponCursor);

    /// <summary>Shows what fits the weapon, the view and whether somebody aims.</summary>
    public void enableOrDisableWeaponCursor(bool value)
    {
        if (!weaponCursorActive) checkUpdateReticleActiveState(false);
        if (!weaponCursorActive || weaponCursorRegular == null) return;

        // The parameter counts while aiming or with no weapon carried. With a weapon carried but
        // not aimed, hasReticle alone decides, so a call with false can still leave a reticle on.
        bool hasReticle = false, hasAimReticle = false;
        if (shownWeapon is { } weapon && weapon != null)
        {
            // With full body awareness, aiming through the weapon's sight takes away the reticle
            // for aiming, but not the one for carrying.
            bool looksThroughSight = fullBodyAwarenessActive && aimModeInputPressed && weapon.weaponSystemManager is { usingSightFullBodyAwareness: true };
            (hasReticle, hasAimReticle) = (weapon.isUseReticleEnabled(), weapon.isUseReticleOnAimingEnabled() && !looksThroughSight);
        }

        weaponCursorAimingInFirstPerson?.Active = false;
        if (carryingWeaponInThirdPerson)
        {
            if (aimingInThirdPerson) checkRegularCustomWeaponReticle(weaponCursorRegular, value && hasAimReticle, hasAimReticle);
            else checkRegularCustomWeaponReticle(weaponCursorRegular, hasReticle, hasReticle);
        }
        else if (!carryingWeaponInFirstPerson)
        {
            weaponCursorAimingInFirstPerson?.Active = value;
            checkRegularCustomWeaponReticle(weaponCursorRegular, value, false);
        }
        else if (aimingInFirstPerson)
        {
            // checkRegularCustomWeaponReticle switches only the cursor it is given, so the other
            // common one has to be hidden here.
            weaponCursorRegular?.Active = false;
            checkRegularCustomWeaponReticle(weaponCursorAimingInFirstPerson, value && hasAimReticle && !usesSight, hasAimReticle);
        }
        else checkRegularCustomWeaponReticle(weaponCursorRegular, hasReticle, hasReticle);

        if (!IsShown(weaponCursorRegular) && !IsShown(weaponCursorAimingInFirstPerson)) weaponCursorUnableToShoot?.Active = false;
        checkIfAnyReticleActive();
        // Brings the cursor back to its anchor, as a free camera may have left it elsewhere on the
        // screen.
        if (value && cursorRectTransform != null && isCameraTypeFree()) cursorRectTransform.AnchoredPosition = default;
    }

    /// <summary>
    /// Of a pair, the right weapon decides about the reticle; for the sight, either of the two is
    /// enough.
    /// </summary>
    IKWeaponSystem shownWeapon => usingDualWeapon ? currentRightIKWeapon : currentIKWeapon;
    bool usesSight => usingDualWeapon ? currentRightWeaponSystem is { usingSight: true } || currentLeftWeaponSystem is { usingSight: true }
        : currentWeaponSystem is { usingSight: true };

    public void enableOrDisableRegularWeaponCursor(bool state) => weaponCursorRegular?.Active = state;

    /// <summary>Shows the weapon's own reticle instead of a common one, if it has any.</summary>
    public void checkRegularCustomWeaponReticle(SceneObject cursor, bool state, bool weaponReticleActive)
    {
        // At most one of three is shown: the given cursor, the weapon's picture or the dynamic
        // reticle. With state true, a custom and dynamic reticle and a mainDynamicReticleSystem,
        // the first two go off and the third comes on by its name. With state false all three go
        // off.
        var gun = shownGun;
        // A pair shows its own reticle whatever weaponReticleActive says; a single weapon needs it
        // to be true.
        bool hasOwn = state && gun is { weaponSettings.useCustomReticle: true } && (weaponReticleActive || usingDualWeapon);
        bool moves = hasOwn && gun.weaponSettings.useDynamicReticle && mainDynamicReticleSystem != null;
        cursor?.Active = state && !hasOwn;
        weaponCustomReticle?.Active = hasOwn && !moves;
        mainDynamicReticleSystem?.enableOrDisableReticleByName(moves ? gun.weaponSettings.dynamicReticleName : "", moves);
        if (!hasOwn || moves || weaponCustomReticle?.Get<Image>() is not { } picture) return;

        bool aims = fullBodyAwarenessActive ? aimModeInputPressed : isAimingWeapons();
        picture.Texture = aims && gun.weaponSettings.useAimCustomReticle ? gun.weaponSettings.aimCustomReticle : gun.weaponSettings.regularCustomReticle;
    }

    /// <summary>Something right before the muzzle would stop the shot.</summary>
    public void enableOrDisableWeaponCursorUnableToShoot(bool state)
    {
        // For a pair, both weapons must have detected a surface before the mark comes on, since
        // one free muzzle can still shoot. Taking the mark away needs no such test.
        if (weaponCursorRegular == null
            || state && usingDualWeapon && !(currentRightIKWeapon is { surfaceDetected: true } && currentLeftIkWeapon is { surfaceDetected: true })) return;

        // whoever has put it away meanwhile has nothing to aim
        if (!state) enableOrDisableWeaponCursor(isUsingWeapons());
        else
        {
            foreach (var reticle in (SceneObject[])[weaponCursorRegular, weaponCursorAimingInFirstPerson, weaponCustomReticle]) reticle?.Active = false;
            mainDynamicReticleSystem?.enableOrDisableReticleByName("", false);
        }
        // Comes after the branch above, which may have changed the reticles already. With the
        // default switches the mark shows in third person only; in first person the reticles go
        // off and no mark replaces them.
        weaponCursorUnableToShoot?.Active = state && (useWeaponCursorUnableToShootThirdPerson && carryingWeaponInThirdPerson
            || useWeaponCursorUnableToShootFirstPerson && carryingWeaponInFirstPerson);
    }

    /// <summary>Tells the camera, which has a reticle of its own for when there is no other.</summary>
    public void checkIfAnyReticleActive()
    {
        if (weaponCursor == null) return;

        // The reticles count only while weaponCursor, which holds them, is shown too. The mark for
        // a blocked shot is added afterwards and counts by itself.
        bool any = IsShown(weaponCursor) && (IsShown(weaponCursorRegular) || IsShown(weaponCursorAimingInFirstPerson) || IsShown(weaponCustomReticle)
            || mainDynamicReticleSystem is { reticleActive: true });
        checkUpdateReticleActiveState(any || IsShown(weaponCursorUnableToShoot));
    }

    public void checkUpdateReticleActiveState(bool state) => playerCameraManager?.checkUpdateReticleActiveState(state);

    static bool IsShown(SceneObject thing) => thing is { Active: true };

    /// <summary>Gives the mouse to the view, or frees it to point at the screen.</summary>
    public void lockOrUnlockCursor(bool state)
    {
        // True gives the mouse to the view. Calls that concern menus, devices and the pointer
        // therefore get the opposite value, while those for the camera, reticles and HUD get the
        // state itself.
        cursorLocked = state;
        var menus = pauseManager;
        menus?.showOrHideCursor(!state, FreeCursor);
        menus?.changeCameraState(state, FreeCursor);
        menus?.setHeadBobPausedState(!state);
        menus?.openOrClosePlayerMenu(!state, null, false);
        playerManager?.setUsingDeviceState(!state, FreeCursor);
        playerCameraManager?.setUpdatePivotTransformPositionOnFBAIfCameraCantBeUsedActiveState(!state);
        setLastTimeFired();
        setLastTimeMoved();

        enableOrDisableGeneralWeaponCursor(state);
        grabObjectsManager?.enableOrDisableGeneralCursorFromExternalComponent(state);
        menus?.enableOrDisableDynamicElementsOnScreen(state);
        menus?.showOrHideMouseCursorController(!state);
        // The HUD is left as it is unless a weapon in use asks for it to go with the cursor.
        if (AnyInUse(static weapon => weapon.disableHUDWhenCursorUnlocked)) menus?.enableOrDisablePlayerHUD(state);
        menus?.checkEnableOrDisableTouchZoneList(state);
    }

    public void lockCursorAgain()
    {
        if (!cursorLocked) lockOrUnlockCursor(true);
    }

    public bool isCursorLocked() => cursorLocked;

    public void inputLockOrUnLockCursor()
    {
        // Freeing the cursor also sets the device state of the player, so that state is tested
        // only while the cursor is locked; otherwise the same input couldn't lock it again.
        if (!generalWeaponsInputActive || !canMove || !weaponsModeActive || !anyWeaponAvailable || !HasChosen) return;
        // a free cursor holds his attention itself
        if (cursorLocked && playerManager is { usingDevice: true } || playerManager is { usingSubMenu: true } || editingWeaponAttachments) return;

        if (carryingWeaponInFirstPerson && AnyInUse(static weapon => weapon.canUnlockCursor)
            || carryingWeaponInThirdPerson && AnyInUse(static weapon => weapon.canUnlockCursorOnThirdPerson)) lockOrUnlockCursor(!cursorLocked);
    }

    public void checkSniperSightUsedOnWeapon(bool state) => mainSimpleSniperSightSystem?.enableOrDisableSniperSight(state);
}
