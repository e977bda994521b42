/*
 * Frees the character's hands for an action and restores them afterwards. pausePlayer calls
 * EmptyHands for each record but TakeWeapons once for an action, and resumePlayer calls
 * TakeUpAgain at the end. In between, the private flags remember what was carried, aimed or fired,
 * because by then the weapons may be put away and can't be asked. When one action leads straight
 * into another, the weapon flags are left standing, and the last action of the chain uses them up.
 */
namespace Qorvel;

/// <summary>What the character holds: it is dropped or put away for an action, and taken up again.</summary>
public partial class playerActionSystem
{
    /// <summary>Seconds in which weapons that were just put away are left there.</summary>
    const float JustKept = .3f;

    /// <summary>
    /// The last of these notes that some record dropped things, since TakeUpAgain sees just the
    /// record that ends the action.
    /// </summary>
    bool carryingWeaponsPreviously, usingPowersPreviosly, shootingWeaponBeforeStartingActionActive, dropGrabbedObjectsOnActionActivatedPreviously;
    float lastTimeWeaponsKept;

    void EmptyHands(actionSystem.actionInfo info)
    {
        var character = SceneObject;
        if (info.keepMeleeWeaponGrabbed) Qorvel_Utils.keepMeleeWeaponGrabbed(character);
        if (!info.dropGrabbedObjectsOnAction) return;

        // The drop comes before the call that keeps things, which is meant for what is still held
        // after it.
        if (info.dropOnlyIfNotGrabbedPhysically) Qorvel_Utils.dropObjectIfNotGrabbedPhysically(character, info.dropIfGrabbedPhysicallyWithIK);
        else Qorvel_Utils.dropObject(character);
        Qorvel_Utils.checkIfKeepGrabbedObjectDuringAction(character, info.keepGrabbedObjectOnActionIfNotDropped, true);
        dropGrabbedObjectsOnActionActivatedPreviously = true;
    }

    void TakeWeapons(actionSystem.actionInfo info)
    {
        if (info.hideMeleWeaponMeshOnAction) Qorvel_Utils.enableOrDisableMeleeWeaponMeshActiveState(SceneObject, false);
        // Set with |= because a chained action finds the powers or weapons already away. If the
        // first action noted true and the second now reads false, the flag stays true and the end
        // still restores them.
        usingPowersPreviosly |= mainOtherPowers is { } powers && powers.isAimingPower() && mainPlayerCamera?.isFirstPersonActive() != true;
        if (usingPowersPreviosly) mainOtherPowers.enableOrDisableIKOnPowersDuringAction(false);

        bool carries = mainPlayerWeaponsManager is { } carried && carried.isPlayerCarringWeapon();
        carryingWeaponsPreviously |= carries;
        // Zero means that no weapons were put away yet. If it happened at 10 seconds, calls up to
        // 10.3 change nothing more on the weapons, though the flags above are already updated.
        if (!carries || lastTimeWeaponsKept != 0 && Time.Now <= lastTimeWeaponsKept + JustKept) return;

        var weapons = mainPlayerWeaponsManager;
        bool stopped = info.stopShootOnFireWeapons && weapons.stopShootingFireWeaponIfActive();
        shootingWeaponBeforeStartingActionActive |= weapons.isCharacterShooting() && weapons.isUsingFreeFireMode();
        if (info.stopAimOnFireWeapons && weapons.isAimingWeapons()) weapons.setAimWeaponState(false);
        if (info.keepWeaponsDuringAction)
        {
            Log.If(showDebugPrint, "check to keep weapons");
            weapons.checkIfDisableCurrentWeapon();
            weapons.resetWeaponHandIKWeight();
        }
        else if (info.disableIKWeaponsDuringAction)
        {
            // Firing is stopped here unless the call above has already done so, as the hands are
            // about to let go of the weapon.
            if (!stopped) weapons.stopShootingFireWeaponIfActive();
            weapons.enableOrDisableIKOnWeaponsDuringAction(false);
        }
        lastTimeWeaponsKept = Time.Now;
    }

    void TakeUpAgain(actionSystem.actionInfo info, bool alive)
    {
        if (info.dropGrabbedObjectsOnAction) Qorvel_Utils.checkIfKeepGrabbedObjectDuringAction(SceneObject, info.keepGrabbedObjectOnActionIfNotDropped, false);
        else if (dropGrabbedObjectsOnActionActivatedPreviously) Qorvel_Utils.disableKeepGrabbedObjectStateAfterAction(SceneObject);
        dropGrabbedObjectsOnActionActivatedPreviously = false;
        if (info.hideMeleWeaponMeshOnAction) Qorvel_Utils.enableOrDisableMeleeWeaponMeshActiveState(SceneObject, true);

        // For the dead the weapons and powers are merely told that the action is over; nothing is
        // drawn, but the flags are still cleared below.
        if (!alive)
        {
            mainPlayerWeaponsManager?.setActionActiveState(false);
            if (mainOtherPowers is { } powers) powers.actionActive = false;
        }
        // another action follows at once
        else if (currentActionSystem is not { activateCustomActionAfterActionComplete: true })
        {
            if (carryingWeaponsPreviously && !mainPlayerController.ragdollCurrentlyActive) TakeUpWeapons(info);
            // No null test is needed on the powers for the flag to be used, as it becomes true
            // only where TakeWeapons found them.
            if (usingPowersPreviosly) mainOtherPowers.enableOrDisableIKOnPowersDuringAction(true);
            if (info.drawMeleeWeaponGrabbedOnActionEnd) Qorvel_Utils.drawMeleeWeaponGrabbedCheckingAnimationDelay(SceneObject);
        }
        else return;

        carryingWeaponsPreviously = usingPowersPreviosly = shootingWeaponBeforeStartingActionActive = false;
    }

    void TakeUpWeapons(actionSystem.actionInfo info)
    {
        var weapons = mainPlayerWeaponsManager;
        if (info.drawWeaponsAfterAction)
        {
            weapons.checkIfDrawWeaponWithAnimationAfterAction();
            weapons.checkIfDrawSingleOrDualWeapon();
        }
        else if (info.disableIKWeaponsDuringAction) weapons.enableOrDisableIKOnWeaponsDuringAction(true);
        // Asked after the drawing above, so free fire goes on only if the character fired before
        // the action and now carries and aims a weapon.
        if (!shootingWeaponBeforeStartingActionActive || !weapons.isPlayerCarringWeapon() || !weapons.isAimingWeapons()) return;

        Log.If(showDebugPrint, "resume free fire mode state");
        weapons.enableFreeFireModeState();
        weapons.aimingWeaponFromShooting = true;
        weapons.setLastTimeFired();
    }
}
