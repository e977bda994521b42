/*
 * Keeps the shield on the arm or on the back, raises and lowers it for blocking, and switches the
 * armour of weapons that deflect projectiles. setShieldInfo brings the shield;
 * setShieldActiveState and TakeShield then lead to UseShield, which decides whether the weapon in
 * the hand allows it on the arm, hangs it there or on the back and tells the animator. With no
 * weapon in the hand, an empty one may be drawn first to carry it. The armour follows the attack
 * and the block separately, by two flags that TakeArmor copies from the weapon and LeaveArmor
 * clears.
 */
namespace Qorvel;

/// <summary>A shield beside the weapon or without one, and weapons that send back what is shot at them.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool shieldCanBeUsedWithoutMeleeWeapon;
    public EventList eventToActivateMeleeModeWhenUsingShieldWithoutMeleeWeapon = new();
    public Transform shieldRightHandMountPoint, shieldLeftHandMountPoint, shieldBackMountPoint;
    public bool useRightHandMountPointForShieldActive;

    /// <summary>On the arm; else it is on the back.</summary>
    [RunTime] public bool shieldActive;
    [RunTime] public bool carryingShield;
    [RunTime] public string currentShieldName = "";
    [RunTime] public SceneObject currentShieldGameObject;
    [RunTime] public Transform currentShieldHandMountPointTransformReference, currentShieldBackMountPointTransformReference;
    [RunTime] public float shieldBlockDamageProtectionAmount, shieldReducedBlockDamageProtectionAmount;
    [RunTime] public bool shieldUseMaxBlockRangeAngle;
    /// <summary>Degrees.</summary>
    [RunTime] public float shieldMaxBlockRangeAngle;

    [RunTime] public bool deflectProjectilesEnabled, deflectProjectilesOnBlockEnabled;

    /// <summary>The carried shield, as the manager describes it.</summary>
    public void setShieldInfo(string shieldName, SceneObject shieldObject, Transform handReference, Transform backReference,
        bool carriedOnRightArm, bool carried)
    {
        disableBlockStateInProcess();
        (currentShieldName, currentShieldGameObject) = (shieldName, shieldObject);
        (currentShieldHandMountPointTransformReference, currentShieldBackMountPointTransformReference) = (handReference, backReference);
        (useRightHandMountPointForShieldActive, carryingShield) = (carriedOnRightArm, carried);
        // Goes on only when the shield has been taken away while the empty weapon is in the hand:
        // that one is there for the shield alone and has to leave with it.
        if (carried || !carryingObject || !shieldCanBeUsedWithoutMeleeWeapon || !HoldsOnlyShield) return;

        Carried?.disableCurrentMeleeWeapon(currentGrabbedWeaponInfo.Name);
        Log.Info("removing empty weapon used only when carrying just the shield");
    }

    public void setShieldProtectionValues(float blockDamageProtectionAmount, float reducedBlockDamageProtectionAmount, bool useMaxBlockRangeAngle,
        float maxBlockRangeAngle)
    {
        shieldBlockDamageProtectionAmount = blockDamageProtectionAmount;
        shieldReducedBlockDamageProtectionAmount = reducedBlockDamageProtectionAmount;
        shieldUseMaxBlockRangeAngle = useMaxBlockRangeAngle;
        shieldMaxBlockRangeAngle = maxBlockRangeAngle;
    }

    public bool HoldsOnlyShield => currentGrabbedWeaponInfo is { isEmptyWeaponToUseOnlyShield: true };

    /// <summary>Takes it up beside the weapon, or in place of one.</summary>
    public void setShieldActiveState(bool state)
    {
        // A call that changes nothing must not break off a block.
        if (state != shieldActive) disableBlockStateInProcess();
        // Once the empty weapon is in the hand, the shield has come with it and there is nothing
        // left to do.
        if (state && !carryingObject && DrawEmptyWeapon()) return;

        // Put away, it stays visible on the back unless its mesh is to be hidden when not used.
        UseShield(state, hidden: !state && Carried?.checkIfHideShieldMeshWhenNotUsedByName(currentShieldName) == true);
    }

    public void checkIfCarryingShieldActive() => setShieldActiveState(carryingShield);

    /// <summary>With a new weapon in the hand.</summary>
    void TakeShield() => UseShield(carryingShield, hidden: !carryingShield);

    void UseShield(bool state, bool hidden)
    {
        // Asking for the shield isn't enough: without a weapon, or with one whose kind can't go
        // with a shield, it stays false and the shield goes on the back.
        shieldActive = state && carryingObject && currentGrabbedWeaponInfo is { weaponCanUseShield: true };
        if (currentShieldGameObject != null)
        {
            currentShieldGameObject.Active = !hidden;
            setShieldParentState(shieldActive);
        }
        updateShieldStateOnAnimator();
    }

    /// <returns>Whether the shield comes with it.</returns>
    bool DrawEmptyWeapon()
    {
        string name = getEmptyWeaponToUseOnlyShield();
        // A weapon that is merely sheathed also stops this, so the empty one doesn't take its
        // place.
        if (!shieldCanBeUsedWithoutMeleeWeapon || name == "" || Carried is not { currentMeleeWeaponSheathedOrCarried: false } carried) return false;

        Log.If(showDebugPrint, "not carrying melee weapon, using shield without weapon");
        eventToActivateMeleeModeWhenUsingShieldWithoutMeleeWeapon.Call();
        carried.checkMeleeWeaponToUse(name, false);
        // Drawing may have failed. The caller then goes on to UseShield, which finds no weapon
        // carried and leaves the shield on the back.
        return carryingObject;
    }

    public void setShieldActiveFieldValueDirectly(bool state)
    {
        // Changes the state and the animator but not where the shield hangs; setShieldParentState
        // does that.
        shieldActive = state;
        updateShieldStateOnAnimator();
    }

    /// <summary>On the arm, or on the back.</summary>
    public void setShieldParentState(bool state)
    {
        var place = !state ? shieldBackMountPoint : useRightHandMountPointForShieldActive ? shieldRightHandMountPoint : shieldLeftHandMountPoint;
        // Without a mount point the shield stays on its old parent.
        if (currentShieldGameObject == null || place == null) return;

        // The parent has to be set before Place, which copies a pose relative to it.
        currentShieldGameObject.Transform.SetParent(place);
        Place(currentShieldGameObject.Transform, state ? currentShieldHandMountPointTransformReference : currentShieldBackMountPointTransformReference);
    }

    /// <summary>Together with the weapon.</summary>
    public void drawOrSheatheShield(bool state)
    {
        if (!carryingShield || currentShieldGameObject == null) return;

        // With no manager to ask, the answer is null and the shield stays visible.
        currentShieldGameObject.Active = state || Carried?.checkIfHideShieldMeshWhenNotUsedByName(currentShieldName) != true;
        // shieldActive itself isn't changed, so a shield sent to the back with the weapon returns
        // to the arm when the weapon is drawn again.
        if (shieldActive) setShieldParentState(state);
        disableBlockStateInProcess();
    }

    /// <summary>
    /// Empty when no kind is marked for it, which DrawEmptyWeapon takes as a reason to give up.
    /// </summary>
    public string getEmptyWeaponToUseOnlyShield() => grabbedWeaponInfoList.Find(info => info.isEmptyWeaponToUseOnlyShield)?.Name ?? "";
    public void setUseRightHandMountPointForShieldActiveState(bool state) => useRightHandMountPointForShieldActive = state;
    public void disableShieldBlockActive() => setBlockActiveState(false);

    /// <summary>Holds it up in another way once the character has begun to strafe, or has stopped.</summary>
    public void updateBlockShieldState()
    {
        if (!blockActive || !UsesShield) return;

        // The strafe state is brought up to date first, because the next line reads from the
        // controller which way the shield is to be held.
        mainPlayerController?.updateStrafeModeActiveState();
        mainHealth?.setHitReactionBlockIDValue(RaiseShield(mainPlayerController is { lookAlwaysInCameraDirection: true }));
    }

    /// <returns>The number by which the body answers to blows on it.</returns>
    int RaiseShield(bool strafes)
    {
        var info = currentGrabbedWeaponInfo;
        // Walking freely, a custom action holds the shield up; strafing, the strafe number does,
        // so the action has to stop.
        if (strafes) StopAction(info.regularMovementBlockShieldActionName);
        else mainPlayerController?.activateCustomAction(info.regularMovementBlockShieldActionName);
        // Zero or less means the kind has no strafing pose with a shield, and the number is left
        // alone. With 3 here and a strafeIDUsed of 1, strafing sets 3 and free movement sets 1
        // again.
        if (info.strafeMovementBlockShieldID > 0) mainPlayerController?.setCurrentStrafeIDValue(strafes ? info.strafeMovementBlockShieldID : info.strafeIDUsed);
        return strafes ? info.shieldIDStrafeMovement : info.shieldIDFreeMovement;
    }

    void LowerShield()
    {
        // Undoes both ways of holding it, whichever was in use, as the character may have changed
        // between them during the block.
        StopAction(currentGrabbedWeaponInfo.regularMovementBlockShieldActionName);
        if (currentGrabbedWeaponInfo.strafeMovementBlockShieldID > 0) mainPlayerController?.setCurrentStrafeIDValue(currentGrabbedWeaponInfo.strafeIDUsed);
    }

    /// <summary>
    /// 0 without a shield on the arm, even while a weapon blocks; 1 with it on the arm; 2 while it
    /// is held up.
    /// </summary>
    public void updateShieldStateOnAnimator() => mainPlayerController?.setCurrentShieldActiveValue(!shieldActive ? 0 : blockActive ? 2 : 1);

    /// <summary>
    /// That of the weapon in the hand, so a value here also means that currentMeleeWeapon isn't
    /// null.
    /// </summary>
    armorSurfaceSystem Armor => currentMeleeWeapon?.mainArmoreSurfaceSystem;

    void TakeArmor(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        (deflectProjectilesEnabled, deflectProjectilesOnBlockEnabled) = (weapon.deflectProjectilesEnabled, weapon.deflectProjectilesOnBlockEnabled);
        // Armor looks at the current weapon, so this weapon has to be the current one by now. This
        // makes the object active; whether it deflects is switched separately.
        if ((deflectProjectilesEnabled || deflectProjectilesOnBlockEnabled) && Armor is { } armor) armor.SceneObject.Active = true;
    }

    void LeaveArmor(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // Reads the weapon it is given instead of the current one, so it doesn't depend on what is
        // in the hand by then.
        if ((deflectProjectilesEnabled || deflectProjectilesOnBlockEnabled) && weapon.mainArmoreSurfaceSystem is { } armor)
        {
            armor.setArmorActiveState(false);
            armor.SceneObject.Active = false;
        }
        // Cleared last, because the condition above still needs them.
        deflectProjectilesEnabled = deflectProjectilesOnBlockEnabled = false;
    }

    public void checkSetArmorActiveState(bool state)
    {
        if (!deflectProjectilesEnabled || Armor is not { } armor) return;

        armor.setArmorActiveState(state);
        // Set each time it is switched on, since a block gives the same weapon other sizes.
        if (state) currentMeleeWeapon.setRegularDeflectProjectilesTriggerScaleValues();
    }

    public void checkSetArmorActiveOnBlockState(bool state)
    {
        if (!deflectProjectilesOnBlockEnabled || Armor is not { } armor) return;

        // A weapon with a duration hands it to the armour when the block begins; the end of the
        // block switches the armour off directly in either case.
        if (state && currentMeleeWeapon.useDurationToDeflectProjectilesOnBlock)
            armor.setEnableArmorSurfaceStateWithDuration(currentMeleeWeapon.durationToDeflecltProjectilesOnBlock, true, false);
        else armor.setArmorActiveState(state);
        if (state) currentMeleeWeapon.setBlockDeflectProjectilesTriggerScaleValues();
    }

    public void activateReturnProjectilesOnContact()
    {
        if (!carryingObject || currentMeleeWeapon == null) return;

        // Needs a weapon in the hand, and gives it both the character and the camera; the kind's
        // event comes after that.
        currentMeleeWeapon.sendReturnProjectilesOnContactInfo(Character.Transform, mainCameraTransform);
        if (currentGrabbedWeaponInfo is { useEventsOnDeflectProjectile: true } info) info.eventsOnDeflectProjectile.Call();
    }
}
