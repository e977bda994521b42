/*
 * Brings a weapon into the hand and clears everything up when it leaves.
 * setNewGrabPhysicalObjectMeleeAttackSystem first removes what was carried, then sets up triggers,
 * stance, shield, armour, abilities and attacks; removeGrabPhysicalObjectMeleeAttackSystem takes
 * that back while the fields it needs are still filled. carryingObject guards both, so taking the
 * same weapon twice or removing nothing has no effect. removeWeaponsFromManager tells a real loss
 * from a weapon that is merely put away, which keeps its place in the list and its thrown state.
 */
namespace Qorvel;

/// <summary>A weapon comes into the hand, and leaves it.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool disableGrabObjectsInputWhenCarryingMeleeWeapon;
    public bool useEventsOnGrabDropObject;
    public EventList eventOnGrabObject = new(), eventOnDropObject = new();
    public bool hideInventoryQuickAccessSlotsWhenCarryingMeleeWeapon;
    public EventList eventOnHideInventoryQuickAccessSlots = new(), eventOnShowInventoryQuickAccessSlots = new();

    /// <summary>A weapon that leaves the hand is carried no longer. Off while it is only put away or drawn.</summary>
    [RunTime] public bool removeWeaponsFromManager = true;
    /// <summary>
    /// True only together with a non-null mainDualWieldMeleeWeaponObjectSystem; TakeTriggers sets
    /// the two as a pair, and other methods rely on that when they call it unchecked.
    /// </summary>
    [RunTime] public bool isDualWieldWeapon;
    [RunTime] public dualWieldMeleeWeaponObjectSystem mainDualWieldMeleeWeaponObjectSystem;

    /// <summary>Whom the weapon's own settings would hurt.</summary>
    int layersOfWeapon;

    /// <summary>
    /// Falls back to this object where no player's object is set.
    /// </summary>
    SceneObject Character => playerControllerGameObject != null ? playerControllerGameObject : SceneObject;

    /// <summary>The hands have taken it; null when it has left them.</summary>
    public void setNewGrabPhysicalObjectMeleeAttackSystem(grabPhysicalObjectMeleeAttackSystem newGrabPhysicalObjectMeleeAttackSystem)
    {
        // The same weapon again is ignored, since the removal below would otherwise end a running
        // attack and drop it from the list.
        if (!grabbedObjectMeleeAttackEnabled || carryingObject && newGrabPhysicalObjectMeleeAttackSystem == currentMeleeWeapon) return;

        // The old weapon is cleared before any field is overwritten, as its removal reads them.
        // For null this is the whole job.
        removeGrabPhysicalObjectMeleeAttackSystem();
        if (newGrabPhysicalObjectMeleeAttackSystem == null) return;

        var weapon = currentMeleeWeapon = newGrabPhysicalObjectMeleeAttackSystem;
        (currentGrabbedObjectTransform, currentObjectRigidbody) = (weapon.Transform, weapon.Get<Body>());
        grabbedObjectMeleeAttackActive = carryingObject = true;
        mainPlayerController?.setPlayerUsingMeleeWeaponsState(true);
        mainPlayerController?.Claims.Set(this, While.Blade, true);
        currentAttackByIndex = 0;
        // Reads currentMeleeWeapon, so it has to follow the assignment above.
        CountAttacks();
        TakeTriggers(weapon);
        Carried?.setIsCarryingObjectState(true);
        if (weapon.disableMeleeObjectCollider) setGrabbedObjectClonnedColliderEnabledState(false);

        // Fills currentGrabbedWeaponInfo, which ReportHits, the other hand's weapon, the first
        // attacks and the parry setting below all read. A weapon that is still thrown gets no
        // stance here.
        checkGrabbedWeaponInfoStateAtStart(weapon.weaponInfoName, true);
        ReportHits();
        checkUpdateCustomReferencePositionsToKeepMeshValues(weapon);
        checkEventOnGrabDropObject(true);
        Carried?.checkWeaponToStore(weapon.getWeaponName(), weapon.SceneObject);
        LetHandsGrab();
        if (disableGrabObjectsInputWhenCarryingMeleeWeapon) mainGrabObjects?.setGrabObjectsInputDisabledState(true);

        // The thrower has to know the weapon before it can be called back on the next line.
        Thrower?.setNewGrabPhysicalObjectMeleeAttackSystem(weapon);
        // A weapon put away while thrown is still marked so when it is drawn again. It is called
        // back instead of being placed in the hand.
        if (Thrower is { } thrower && weapon.objectThrown) CallBack(thrower);
        else checkGrabbedMeleeWeaponLocalPositionRotationValues();
        currentGrabPhysicalObjectSystem?.setLastParentAssigned(null);

        TakeShield();
        if (weapon.useAbilitiesListToEnableOnWeapon)
            Qorvel_Utils.enableOrDisableAbilityGroupByName(Character.Transform, true, weapon.abilitiesListToEnableOnWeapon);
        if (isDualWieldWeapon)
            mainDualWieldMeleeWeaponObjectSystem.enableDualWieldMeleeweapobObject(this, currentGrabbedWeaponInfo is { useEventsOnDamageDetected: true });
        TakeArmor(weapon);
        lastTimeDrawMeleeWeapon = Time.Now;
        ShowExtraAction();
        // Comes after the weapon's own stance, because a first list of attacks with its own
        // movement values is meant to lie on top of it.
        ChooseFirstAttacks();

        weapon.setCurrentCharacter(Character);
        weapon.addObjectStatsToMainManager();
        (useCustomSurfaceInfoOnMeleeAttackNameForSwingOnAir, customSurfaceInfoOnMeleeAttackNameForSwingOnAir) =
            (weapon.useCustomSurfaceInfoOnMeleeAttackNameForSwingOnAir, weapon.customSurfaceInfoOnMeleeAttackNameForSwingOnAir);
        // Remembered in a field so that the removal lifts the parry setting only if this weapon
        // had set it.
        ignoreParryOnPerfectBlock = currentGrabbedWeaponInfo is { ignoreParryOnPerfectBlock: true };
        if (ignoreParryOnPerfectBlock) mainHealth?.setIgnoreParryActiveState(true);
        RememberHold();
    }

    /// <summary>The weapon has left the hand.</summary>
    public void removeGrabPhysicalObjectMeleeAttackSystem()
    {
        // Makes a second removal harmless and lets the taking of a weapon call this without
        // asking.
        if (!carryingObject) return;

        // null when it was destroyed in the hand
        var weapon = currentMeleeWeapon == null ? null : currentMeleeWeapon;
        mainPlayerController?.setPlayerUsingMeleeWeaponsState(false);
        mainPlayerController?.Claims.Set(this, While.Blade, false);
        // Runs before currentMeleeWeapon and the thrown state are cleared. With the weapon
        // destroyed there is nothing to unlist or release, but the character's own state is still
        // cleaned up below.
        if (weapon != null) Forget(weapon);
        // Must come before shieldActive is cleared: ending the cutting mode gives the shield back
        // its parent only while the shield is active.
        StopFighting();
        drawOrSheatheShield(false);
        shieldActive = false;
        if (weapon != null) Release(weapon);
        if (ignoreParryOnPerfectBlock) mainHealth?.setIgnoreParryActiveState(false);
        ignoreParryOnPerfectBlock = false;

        grabbedObjectMeleeAttackActive = carryingObject = false;
        (currentMeleeWeapon, currentObjectRigidbody) = (null, null);
        Carried?.setIsCarryingObjectState(false);
        Thrower?.stopThrowStateOnRemoveMeleeWeapon();
        objectThrown = false;
        // Follows the clearing of the weapon but precedes that of currentGrabbedObjectTransform,
        // whose object the remote events for dropping are given.
        checkGrabbedWeaponInfoStateAtEnd();
        checkEventOnGrabDropObject(false);
        updateShieldStateOnAnimator();
        if (disableGrabObjectsInputWhenCarryingMeleeWeapon) mainGrabObjects?.setGrabObjectsInputDisabledState(false);
        LetHandsGrab();

        LeaveTriggers();
        (currentGrabbedObjectTransform, currentGrabPhysicalObjectSystem) = (null, null);
        (currentAttackInfoTemplateIndex, lastTimeDrawMeleeWeapon) = (0, -1);
        setThrowWeaponActionPausedState(false);
        Thrower?.removeGrabPhysicalObjectMeleeAttackSystem();
    }

    public void setNewGrabPhysicalObjectSystem(grabPhysicalObjectSystem newGrabPhysicalObjectSystem)
    {
        currentGrabPhysicalObjectSystem = newGrabPhysicalObjectSystem;
        if (Thrower is { } thrower) thrower.currentGrabPhysicalObjectSystem = newGrabPhysicalObjectSystem;
    }

    /// <summary>The other hand's may have been there before.</summary>
    void TakeTriggers(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        objectRotationPoint = weapon.objectRotationPoint;
        capsuleCastRadius = weapon.capsuleCastRadius;
        capsuleCastDistance = weapon.capsuleCastDistance;
        raycastCheckTransfrom = weapon.raycastCheckTransfrom;
        // A weapon marked as dual but without its second system is treated as a single one.
        mainDualWieldMeleeWeaponObjectSystem = weapon.isDualWieldWeapon ? weapon.mainDualWieldMeleeWeaponObjectSystem : null;
        isDualWieldWeapon = mainDualWieldMeleeWeaponObjectSystem != null;
        dualWieldHitCombat = isDualWieldWeapon ? mainDualWieldMeleeWeaponObjectSystem.mainHitCombat : null;

        currentHitCombat = weapon.mainHitCombat;
        if (currentHitCombat == null) return;

        layersOfWeapon = currentHitCombat.layerMask;
        // The weapon's own mask has been saved on the line before; the other way round, the custom
        // one would be given back at the end.
        if (useCustomLayerToDetectSurfaces) currentHitCombat.setCustomLayerMask(customLayerToDetectSurfaces);
        // null takes away tags that an earlier carrier may have set.
        currentHitCombat.setCustomTagsToIgnore(useCustomIgnoreTags ? customTagsToIgnoreList : null);
        currentHitCombat.setCustomDamageCanBeBlockedState(true);

        currentHitCombatBoxCollider = currentHitCombat.getMainCollider() as BoxCollider;
        // Size and centre are noted for a box only. With another kind of collider the box field is
        // null and the noted values are those of an earlier weapon.
        if (currentHitCombatBoxCollider is { } box) (originalHitCombatColliderSize, originalHitCombatColliderCenter) = (box.Size, box.Center);
        currentHitCombat.getOwner(Character);
        // Turned on last, once layers, tags and owner are in place, so that it cannot strike with
        // the settings of somebody else.
        currentHitCombat.setMainColliderEnabledState(true);
    }

    void LeaveTriggers()
    {
        if (currentHitCombat != null)
        {
            // Off before the mask changes back, so that the trigger does not detect with the
            // weapon's own layers while it is being let go.
            currentHitCombat.setMainColliderEnabledState(false);
            currentHitCombat.setCustomLayerMask(layersOfWeapon);
        }
        if (isDualWieldWeapon && mainDualWieldMeleeWeaponObjectSystem != null) mainDualWieldMeleeWeaponObjectSystem.disableDualWieldMeleeweapobObject();
        // Cleared after the block above, which still needs the trigger to restore its mask.
        currentHitCombat = dualWieldHitCombat = null;
        currentHitCombatBoxCollider = null;
        (isDualWieldWeapon, mainDualWieldMeleeWeaponObjectSystem) = (false, null);
        (objectRotationPoint, raycastCheckTransfrom) = (null, null);
    }

    void ReportHits()
    {
        if (currentHitCombat == null || currentGrabbedWeaponInfo is not { } info) return;

        // Also set when false, so that a trigger does not go on reporting because of earlier
        // settings.
        currentHitCombat.setSendMessageOnDamageDetectedState(info.useEventsOnDamageDetected);
        if (info.useEventsOnDamageDetected) currentHitCombat.setCustomObjectToSendMessage(SceneObject);
    }

    void StopFighting()
    {
        stopActivateGrabbedObjectMeleeAttackCoroutine();
        resumeState();
        disableBlockStateInProcess();
        blockActivePreviously = cancellingBlockStateToAttackInProcess = false;
        enableOrDisableCuttingMode(false);
        stopDisableMeleeAttackInputPausedStateWithDurationCoroutine();
        // The timer that was to end the pause has just been stopped, so the flag is cleared here;
        // otherwise the next weapon could start with its input paused.
        meleeAttackInputPaused = false;
    }

    void Forget(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // A weapon that is just put away stays in the list, so that it can be drawn again.
        if (removeWeaponsFromManager) Carried?.checkToDropWeaponFromList(weapon.getWeaponName());
        if (!weapon.objectThrown) return;

        weapon.checkDisableTrail();
        // A weapon put away in flight keeps its thrown mark, which is how the next taking knows to
        // call it back. One that is really given up loses it.
        if (removeWeaponsFromManager) weapon.setObjectThrownState(false);
    }

    void Release(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        if (weapon.useAbilitiesListToDisableOnWeapon)
            Qorvel_Utils.enableOrDisableAbilityGroupByName(Character.Transform, false, weapon.abilitiesListToDisableOnWeapon);
        LeaveArmor(weapon);
        // it may still have been on its way into the hand
        weapon.enableOrDisableWeaponMeshActiveState(true);
        if (weapon.useExtraActions)
        {
            // Back to the first extra action, so that the next one to take the weapon does not
            // begin with the choice of this carrier.
            weapon.setNewExtraActionByIndex(0, mainRemoteEventSystem);
            disableExtraActionIconGameObject();
        }
        weapon.setCurrentCharacter(null);
        weapon.setLastTimeWeaponDropped();
    }

    public void setRemoveWeaponsFromManagerState(bool state) => removeWeaponsFromManager = state;
    public void setGrabbedObjectClonnedColliderEnabledState(bool state) => mainGrabObjects?.setGrabbedObjectClonnedColliderEnabledState(state);

    public void checkEventOnGrabDropObject(bool state)
    {
        checKEventsHideShowInventoryQuickAccessSlots(state);
        if (useEventsOnGrabDropObject) (state ? eventOnGrabObject : eventOnDropObject).Call();
    }

    public void checKEventsHideShowInventoryQuickAccessSlots(bool state)
    {
        if (hideInventoryQuickAccessSlotsWhenCarryingMeleeWeapon) (state ? eventOnHideInventoryQuickAccessSlots : eventOnShowInventoryQuickAccessSlots).Call();
    }

    /// <summary>
    /// Repeats the events of taking for a weapon already in the hand, and does nothing with empty
    /// hands.
    /// </summary>
    public void checkEventsIfObjectGrabbed()
    {
        if (carryingObject) checkEventOnGrabDropObject(true);
    }

    public void enableOrDisableDualWieldMeleeWeaponObject(bool state)
    {
        if (isDualWieldWeapon) mainDualWieldMeleeWeaponObjectSystem.enableOrDisableDualWieldMeleeWeaponObject(state);
    }

    public void dropMeleeWeaponsExternallyWithoutResult() => dropMeleeWeaponsExternally();

    /// <returns>Whether there was one to drop.</returns>
    public bool dropMeleeWeaponsExternally()
    {
        if (!carryingObject || mainGrabObjects == null) return false;

        // also what has only just come into the hand
        mainGrabObjects.grabbed = true;
        mainGrabObjects.dropObject();
        // Says that there was something to drop and that the drop was requested; the result of
        // dropObject is not looked at.
        return true;
    }

    public void dropMeleeWeaponsExternallyWithoutResultAndDestroyIt()
    {
        if (currentMeleeWeapon == null) return;

        // Noted before the drop, which can clear both fields. The whole grabbed object is
        // preferred, and the weapon's own object serves where no parent is known.
        var weapon = currentGrabPhysicalObjectSystem?.objectToGrabParent ?? currentMeleeWeapon.SceneObject;
        // The attack and the player's actions are stopped while the weapon still exists, then it
        // is dropped so that the character is cleaned up, and destroyed last.
        disableCurrentAttackInProcess();
        mainPlayerController?.mainPlayerActionSystem?.stopAllActions();
        dropMeleeWeaponsExternally();
        weapon.Destroy();
    }
}
