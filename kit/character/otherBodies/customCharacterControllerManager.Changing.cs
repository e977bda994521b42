/*
 * Carries out a change of body in both directions, while the other part of the class decides
 * whether and to what he changes. setCharacterState is the way in: it needs
 * currentCharacterControllerStateInfo to be set already, runs TakeOn or PutOff, and then switches
 * what both directions share. What TakeOn takes from the body, PutOff gives back under the same
 * flags of the body, so those flags must not change while he has it. On the way back
 * HoldWhatHeHeld restores his mode and may start DrawAgain, which uses what TakeOn noted about his
 * weapons.
 */
namespace Qorvel;

/// <summary>All that is different about a character in another body.</summary>
public partial class customCharacterControllerManager
{
    /// <summary>What he had in hand when he changed is drawn again.</summary>
    bool hadGun, hadBlade;

    void setCharacterState(bool state)
    {
        // The body is kept in a field too, because setCapsuleValuesFromMainCharacter needs it
        // later.
        var body = currentCustomCharacterControllerBase = currentCharacterControllerStateInfo.customCharacterController;
        var who = mainPlayerController;
        body.mainAnimator ??= mainAnimator;
        body.setCharacterControllerActiveState(state);
        // This writes to the body itself, and must come before TakeOn and PutOff, which ask the
        // flag. It also lets setNewCameraStates count, since new camera states are used only when
        // setAIValues is false.
        if (ignoreSetAIValues) body.setAIValues = false;

        // he changes as he is seen from behind
        var view = mainPlayerCamera;
        // Remembered here because the view is about to change: the same call near the end turns it
        // back, and PutOff needs to know of it as well.
        bool withinHimself = view != null && (view.isFirstPersonActive() || view.fullBodyAwarenessActive);
        if (withinHimself) view.changeCameraToThirdOrFirstView();

        Veil.Set(who, this, state);
        if (state) TakeOn(body);
        else PutOff(body, withinHimself);

        body.setCharacterTransform(state ? who.Transform : null);
        mainRagdollActivator?.pauseAnimatorStatesToGetUp = state;
        mainPlayerWeaponManager?.enableOrDisableEnabledWeaponsMesh(!state);
        who.setCharacterMeshesListToDisableOnEventState(!state);
        who.enableOrDisableIKSystemManagerState(!state);
        who.setFootStepManagerState(state);
        // Set only after TakeOn or PutOff is through, and before HoldWhatHeHeld, whose DrawAgain
        // gives up if it finds this true.
        customCharacterControllerActive = state;
        who.Claims.Set(this, While.Teeth, state);
        who.setUsingGenericModelActiveState(state);
        view?.setUsingGenericModelActiveState(state);
        mainMeleeWeaponsGrabbedManager?.enableOrDisableMeleeWeaponMeshesOnCharacterBody(!state);
        if (useEventsOnStateChange) (state ? eventOnCustomCharacterEnter : eventOnCustomCharacterExit).Call();
        mainHealth?.setIgnoreWeakSpotsActiveState(state);
        // Has to follow PutOff, so that his own animator and meshes are back before his mode is
        // set and his weapons are drawn.
        if (!state) HoldWhatHeHeld();
        if (withinHimself) view.changeCameraToThirdOrFirstView();
        view?.setHeadColliderStateOnFBA(!state);
        UseLimbs(body, state);
    }

    void TakeOn(customCharacterControllerBase body)
    {
        var who = mainPlayerController;
        var info = currentCharacterControllerStateInfo;
        var model = body.characterGameObject.Transform;
        model.SetParent(customCharacterControllerParent ?? who.Transform);
        // Set in the world after the model has its parent, so that the LocalPosition stored below
        // is relative to that parent. customCharacterControllerSystem takes the stored place as
        // the one to rest at on level ground.
        model.Position = who.Transform.Position + body.charactetPositionOffset;
        model.LocalRotation = Quaternion.Euler(body.characterRotationOffset);
        body.setOriginalCharacterGameObjectTransformPosition(model.LocalPosition);
        body.setPlayerControllerTransform(who.Transform);
        // one body, one animator
        model.Get<Animator>()?.Enabled = false;

        (hadGun, hadBlade) = (mainPlayerWeaponManager?.isUsingWeapons() == true, who.playerUsingMeleeWeapons);
        if (mainPlayerStatesManager is { } states)
        {
            // A mode that is already remembered isn't overwritten; HoldWhatHeHeld empties it once
            // he is back.
            if (previousCharacterModeName == "") previousCharacterModeName = states.getCurrentPlayersModeName();
            states.checkPlayerStates();
        }
        who.StopCrouching();
        info.eventOnStateStart.Call();
        if (info.useEventToSendCharacterObjectOnStateChange) info.eventToSendCharacterObjectOnStart.Call(body.characterGameObject);
        mainPlayerStatesManager?.setPlayerModeByName(body.playerModeName);

        // Machine, skeleton and root are all exchanged before Rebind, so that the animator binds
        // to the new model and not to a mix of both.
        mainAnimator.Machine = body.originalAnimatorController;
        mainAnimator.Skeleton = body.originalAvatar;
        mainAnimator.Root = model;
        mainAnimator.Rebind();
        who.setCustomCharacterControllerActiveState(true, body);
        // Comes after Rebind, so that the new machine gets it. A basicAnimatorController, just set
        // back to 0, sends "State" 1 here if he stands.
        body.updateOnGroundValue(who.isPlayerOnGround());
        if (body.setCapsuleColliderValues)
        {
            who.setPlayerColliderCapsuleScale(body.capsuleColliderHeight);
            who.setPlayerCapsuleColliderDirection(body.capsuleColliderDirection);
            who.setPlayerColliderCapsuleCenter(body.capsuleColliderCenter);
            who.setPlayerCapsuleColliderRadius(body.capsuleColliderRadius);
        }
        // Once is enough for a body, however often he takes it on; PutOff doesn't undo it.
        if (body.useExtraColliders && !body.extraCollidersInfoInitialized) GiveFlesh(body);
        if (body.usePlaceToShootLocalPosition) who.setPlaceToShootLocalPosition(body.placeToShootLocalPosition);
        else who.setPlaceToShootPositionOffset(body.placeToShootOffset);
        who.setOriginalUseRootMotionActiveState();
        who.setOriginalNoRootMotionValues();

        who.setCharacterMeshGameObjectState(false);
        who.setUsingExternalCharacterMeshListState(true);
        who.setExternalCharacterMeshList(body.characterMeshesList);
        // His own states are saved before SetViews replaces the defaults, as they couldn't be read
        // afterwards.
        if (body is { setNewCameraStates: true, setAIValues: false } && mainPlayerCamera is { } view)
        {
            (originalCameraStateThirdPerson, originalCameraStateFirstPerson) =
                (view.getDefaultThirdPersonStateName(), view.getDefaultFirstPersonStateName());
            SetViews(view, body.newCameraStateThirdPerson, body.newCameraStateFirstPerson);
        }

        FightAs(body.customActionCategoryID, body.characterRadius, body.combatTypeID, body.customRagdollInfoName);
        mainCloseCombatSystem?.setNewParentForDamageTriggers(body.parentForCombatDamageTriggers);
        if (body.setAIValues) ThinkAs(body);
        // The override of the state wins over the body: with overrideHiddenFromAIAttacksValue true
        // and hiddenFromAIAttacksValue false he is not hidden, even if the body says so.
        if (info.overrideHiddenFromAIAttacksValue) who.setStealthModeActiveState(info.hiddenFromAIAttacksValue);
        else if (body.hiddenFromAIAttacks) who.setStealthModeActiveState(true);
    }

    void PutOff(customCharacterControllerBase body, bool withinHimself)
    {
        var who = mainPlayerController;
        // Told while the machine of the body is still in the animator, because Rebind below begins
        // anew with his own.
        body.updateOnGroundValue(who.isPlayerOnGround());
        mainAnimator.Machine = originalAnimatorController;
        mainAnimator.Skeleton = originalAvatar;
        mainAnimator.Root = originalRoot;
        mainAnimator.Rebind();
        who.setCustomCharacterControllerActiveState(false, null);
        // The model is only let go, not destroyed. One that was made of a template is found again
        // through customCharacterInstantiatedObject.
        body.characterGameObject.Transform.SetParent(null);
        // Direction and radius go back only if the body changed them; the height is given back
        // below in either case.
        if (body.setCapsuleColliderValues)
        {
            who.setPlayerCapsuleColliderDirection((int)Axis.Y);
            who.setOriginalPlayerCapsuleColliderRadius();
        }
        who.setOriginalPlayerColliderCapsuleScale();
        who.setPlaceToShootPositionOffset(-1);
        who.setOriginalUseRootMotionActiveState();
        who.setOriginalNoRootMotionValues();

        who.setExternalCharacterMeshList([]);
        who.setUsingExternalCharacterMeshListState(false);
        // setCharacterControllerActiveState hid these meshes before the view was changed, so they
        // are hidden once more after that change.
        if (withinHimself) body.enableOrDisableCharacterMeshesList(false);
        who.setCharacterMeshGameObjectState(true);
        if (body is { setNewCameraStates: true, setAIValues: false } && mainPlayerCamera is { } view)
            SetViews(view, originalCameraStateThirdPerson, originalCameraStateFirstPerson);

        FightAs(0, 0, 0, "");
        mainCloseCombatSystem?.setOriginalParentForDamageTriggers();
        if (body.setAIValues) ThinkAsHimself(body);
        // Asks for either reason that TakeOn can have had to set this, and ends it for both.
        if (body.hiddenFromAIAttacks || currentCharacterControllerStateInfo.overrideHiddenFromAIAttacksValue) who.setStealthModeActiveState(false);
        // the other body may have brought him where his own can't stand
        if (!who.usedByAI && !who.playerCanGetUpFromCrouch()) who.crouchWhereItLies();
    }

    /// <summary>
    /// Applies the state that fits the view he has now, and makes both the defaults for when the
    /// view changes later.
    /// </summary>
    static void SetViews(playerCamera view, string behind, string within)
    {
        view.setCameraStateExternally(view.isFirstPersonActive() ? within : behind);
        view.setDefaultThirdPersonStateName(behind);
        view.setDefaultFirstPersonStateName(within);
    }

    /// <summary>
    /// TakeOn passes the values of the body, PutOff zeros and an empty name, so a new setting of
    /// this kind is both given and taken back in one place.
    /// </summary>
    void FightAs(int actions, float radius, int blows, string limbs)
    {
        mainPlayerController.setCurrentCustomActionCategoryID(actions);
        mainPlayerController.setCharacterRadius(radius);
        mainCloseCombatSystem?.setCombatTypeID(blows);
        mainRagdollActivator?.setCurrentRagdollInfo(limbs);
    }

    void ThinkAs(customCharacterControllerBase body)
    {
        if (mainAICloseCombatSystemBrain is { } brain)
        {
            brain.setMinRandomTimeBetweenAttacks(body.minRandomTimeBetweenAttacks);
            brain.setMaxRandomTimeBetweenAttacks(body.maxRandomTimeBetweenAttacks);
            // The random times are set even when 0, but this one only above 0, so a body that
            // leaves it at 0 keeps the brain's own.
            if (body.minTimeBetweenAttacks > 0) brain.setMinTimeBetweenAttacks(body.minTimeBetweenAttacks);
            // He doesn't block as long as he has the body; ThinkAsHimself turns blocking on again.
            brain.setBlockEnabledState(false);
        }
        if (mainFindObjectivesSystem is { } mind)
        {
            mind.setNewMinDistanceToEnemyUsingCloseCombat(body.newMinDistanceToEnemyUsingCloseCombat);
            mind.setNewMinDistanceToCloseCombat(body.newMinDistanceToCloseCombat);
            mind.setCloseCombatAttackMode();
            mind.setRayCastPositionOffsetValue(body.raycastPositionOffset);
        }
        if (body.healthBarOffset != 0) mainHealth?.updateSliderOffset(body.healthBarOffset);
    }

    void ThinkAsHimself(customCharacterControllerBase body)
    {
        if (mainAICloseCombatSystemBrain is { } brain)
        {
            brain.setOriginalMinRandomTimeBetweenAttacks();
            brain.setOriginalMaxRandomTimeBetweenAttacks();
            brain.setOriginalMinTimeBetweenAttacks();
            brain.setBlockEnabledState(true);
        }
        mainFindObjectivesSystem?.setOriginalRayCastPositionOffsetValue();
        // The same test as in ThinkAs, so the bar is only put back if it was moved.
        if (body.healthBarOffset != 0) mainHealth?.updateOriginalSliderOffset();
    }

    void GiveFlesh(customCharacterControllerBase body)
    {
        // Marks the body as done, which is what keeps TakeOn from coming here again.
        body.extraCollidersInfoInitialized = true;
        var who = mainPlayerController;
        foreach (var limb in body.extraCollidersList)
        {
            // The limbs move along with his own collider, and would push against it if the two
            // could collide.
            Physics.Ignore(limb, who.mainCollider);
            if (body.setLayerOnExtraCollider) limb.SceneObject.Layer = who.SceneObject.Layer;
            // Damage to a limb counts for him and his health; limbs without a receiver are
            // skipped.
            limb.Get<characterDamageReceiver>()?.setCharacter(who.SceneObject, mainHealth);
        }
    }

    /// <summary>He doesn't strike his own limbs, and carries in his mouth what he carried in his hands.</summary>
    void UseLimbs(customCharacterControllerBase body, bool state)
    {
        // The limbs are added for state true and removed for false. Without a close combat system
        // the inner loop runs over an empty list.
        if (body.useExtraColliders)
            foreach (var limb in body.extraCollidersList)
                foreach (var striking in mainCloseCombatSystem?.combatLimbList ?? [])
                    striking.hitCombatManager?.addOrRemoveObjectToIgnore(limb.SceneObject, state);
        // Everything below is for a body that can carry things; without a mount point on it his
        // controller isn't told of the extra colliders either.
        if (mainGrabObjects == null || body.Get<grabObjectGenericModeMountPointSystem>() is not { } mouth) return;

        mainGrabObjects.setCurrentGrabObjectGenericModeMountPointSystem(state ? mouth : null);
        if (!body.useExtraColliders) return;

        foreach (var limb in body.extraCollidersList) mainPlayerController.addOrRemoveExtraColliders(limb, state);
    }

    IEnumerator<Wait> DrawAgain()
    {
        const float risen = .3f;
        // He may change again during the wait, so the state is asked only after it: if he is in
        // another body by then, nothing is drawn.
        yield return Wait.Seconds(risen);
        if (customCharacterControllerActive) yield break;
        // hadGun can only be true if there was a weapon manager, so it is used here without a
        // check. Whatever he has drawn meanwhile is left as it is.
        if (hadGun && !mainPlayerWeaponManager.isUsingWeapons()) mainPlayerWeaponManager.checkIfDrawSingleOrDualWeapon();
        else if (hadBlade && !mainPlayerController.playerUsingMeleeWeapons) Qorvel_Utils.drawMeleeWeaponGrabbed(mainPlayerController.SceneObject);
    }

    void HoldWhatHeHeld()
    {
        if (mainPlayerStatesManager is { } states && setCharacterModeOnRegularState && previousCharacterModeName != "")
        {
            string mode = setNewCharacterModeOnRegularState ? newCharacterModeOnRegularState : previousCharacterModeName;
            // The mode is set only if it differs, so that he doesn't enter the one he is in a
            // second time.
            if (mode != states.getCurrentPlayersModeName()) states.setPlayerModeByName(mode);
        }
        if (setCharacterModeOnRegularState && (hadGun || hadBlade)) StartRoutine(DrawAgain());
        // Emptied even if no mode was restored, so that the next TakeOn remembers the mode he has
        // then.
        previousCharacterModeName = "";
    }
}
