/*
 * Puts fighters under the control of the fight and lets them go again. setSingleCharacterTeamState
 * is the centre: it hands one state, true to hold and false to release, to the helpers for turns,
 * mind, body, health and parent. What has to come back afterwards is kept in several places:
 * claims in this object's name, Steps on the fighter, the originals that health restores, and
 * previousActiveState on groups of keys. The main player is first brought out of vehicles and
 * menus, LetRun loosens the hold on a runner's legs, and KeepTogether fetches those who couldn't
 * join at first.
 */
namespace Qorvel;

/// <summary>What the fight takes from a fighter, and gives back.</summary>
public partial class turnBasedCombatUISystem
{
    /// <summary>His keys and his view: the fight has them.</summary>
    const Claim Held = Claim.Steering | Claim.Actions | Claim.View | Claim.Turning | Claim.ViewKeys | Claim.Button;

    /// <summary>
    /// Tells whether the view was switched on the way into the fight; worked out anew by
    /// checkMainPlayerStateBeforeActivateCombat.
    /// </summary>
    bool lookedOutOfOwnEyes;

    /// <summary>Out of vehicles, menus and his own eyes.</summary>
    public void checkMainPlayerStateBeforeActivateCombat()
    {
        checkCharacterComponents();
        if (mainPlayerController is not { } who) return;

        pauseManager?.checkCloseIngameMenusIfOpened();
        if (who.driving)
        {
            // The vehicle is moved before he gets off, so that he gets off at the respawn
            // position. With an empty list it stays where it is.
            if (who.currentVehicle != null && mainTurnBasedCombatSystem is { positionToRespawnList.Count: > 0 } system)
                who.currentVehicle.Transform.Position = system.getClosestRespawnPosition(who.currentVehicle.Transform.Position);
            applyDamage.activateGetOffFromVehicleIfDriving(mainPlayer);
        }
        else if (who.usingDevice) pauseManager?.goBack();
        mainPlayerComponentsManager.mainPlayerStatesManager?.disableVehicleDrivenRemotely();

        // Read before the switch of view, which changes the very state that is asked for here.
        lookedOutOfOwnEyes = who.firstPersonActive || mainPlayerCamera is { fullBodyAwarenessActive: true };
        if (lookedOutOfOwnEyes) mainPlayerCamera?.changeCameraToThirdOrFirstView();
    }

    /// <param name="characterHasResurrected">He comes back into a fight that is running.</param>
    public void setSingleCharacterTeamState(bool state, characterInfo singleCharacterInfo, bool isPlayerTeam, bool characterHasResurrected)
    {
        var fighter = singleCharacterInfo;
        // The pattern fails for null as well as for a fighter who is gone. The helpers below rely
        // on it, since they use his controller, health and actions system without testing them.
        if (fighter is not { IsGone: false }) return;

        if (state) GetUp(fighter);
        TellOfTurns(state, fighter);
        HoldMind(state, fighter, isPlayerTeam);
        if (!state) fighter.mainTurnBasedCombatActionsSystem.checkEventsForAliveOrDeadAfterCombat(fighter.IsAlive);
        else if (fighter.mainPlayerController.actionActive) fighter.mainPlayerController.stopAllActionsOnActionSystem();

        HoldBody(state, fighter);
        HoldHealth(state, fighter.mainHealth);
        if (fighter.mainFindObjectivesSystem is { } mind)
        {
            if (!fighter.isPlayer) ForgetOpponents(mind);
            mind.setAIOnPlayerTeamState(isPlayerTeam);
            fighter.mainPlayerController.disableCharacterStateIcon();
        }
        Gather(state, fighter);

        if (freeCombatActive) fighter.mainFindObjectivesSystem?.resetAITargets();
        else if (state && characterHasResurrected && fighter.isPlayer)
        {
            // A main player who comes back into a running fight gets his groups of keys paused
            // again. The old marks are cleared first, and the pause notes new ones.
            resetInputListToPauseDuringAction();
            checkInputListToPauseDuringAction(customInputToPauseOnActionInfoList, true);
        }
    }

    /// <summary>Switches groups of keys off, and those that were on back on.</summary>
    public void checkInputListToPauseDuringAction(List<playerActionSystem.inputToPauseOnActionIfo> inputList, bool state)
    {
        if (mainPlayerInputManager is not { } keys) return;

        // Pausing switches a group off and notes what it was before; releasing switches on those
        // noted as on. A group that was off before the pause therefore stays off after it.
        foreach (var group in inputList)
            if (state) group.previousActiveState = keys.setPlayerInputMultiAxesStateAndGetPreviousState(false, group.inputName);
            else if (group.previousActiveState) keys.setPlayerInputMultiAxesState(true, group.inputName);
    }

    public void resetInputListToPauseDuringAction()
    {
        // After this a release switches nothing on until a new pause has noted the groups.
        foreach (var group in customInputToPauseOnActionInfoList) group.previousActiveState = false;
    }

    static void GetUp(characterInfo fighter)
    {
        // The living are fetched up if their ragdoll is in any state but animated; the dead are
        // left lying.
        if (fighter.IsAlive && fighter.mainRagdollActivator is { currentState: not ragdollActivator.ragdollState.animated } limp) limp.quickGetUp();
    }

    static void TellOfTurns(bool state, characterInfo fighter)
    {
        fighter.mainPlayerController.setTurnBasedCombatActionActiveState(state);
        fighter.mainPlayerCamera?.setTurnBasedCombatActionActiveState(state);
        fighter.mainPlayerWeaponsManager?.setTurnBasedCombatActionActiveState(state);
        // A main player who isn't driven by AI may have this system too, and it isn't told then.
        if (fighter.mainPlayerController.usedByAI) fighter.mainFindObjectivesSystem?.setTurnBasedCombatActionActiveState(state);
        fighter.mainTurnBasedCombatActionsSystem.setTurnBasedCombatActionActiveState(state);
    }

    static void HoldMind(bool state, characterInfo fighter, bool isPlayerTeam)
    {
        if (fighter.mainMatchPlayerToTargetSystem is { } steps)
        {
            // Keeps the settings from before the fight. With ??= a second hold, as after a
            // resurrection, can't overwrite them with values the fight itself has set.
            if (state) fighter.Steps ??= (steps.matchSystemEnabled, steps.addMainPlayerOnListForAI, steps.getClosestTargetWithoutConditionsActive);
            var before = fighter.Steps ?? (true, false, false);
            steps.useFrontPositionAsPositionToMatch = state;
            // Forced on while he is held and put back on release: a system that was off before is
            // on in the fight and off again afterwards.
            steps.matchSystemEnabled = state || before.Enabled;
            // Off while a member of the player's team is held; an opponent keeps his own setting.
            // If it was true before, a held friend gets false, a held opponent true, and both have
            // true again on release.
            steps.addMainPlayerOnListForAI = before.StrikesPlayer && !(state && isPlayerTeam);
            steps.getClosestTargetWithoutConditionsActive = state || before.Closest;
        }
        if (fighter.isPlayer)
        {
            fighter.mainMenuPause?.setChangeBetweenIngameMenuPausedState(state);
            return;
        }

        if (fighter.mainAINavMesh is { } legs)
        {
            // The pause comes first on the way in and is lifted last on the way out, so the mode
            // changes in both directions while the AI stands still.
            if (state) legs.pauseAI(true);
            legs.setTurnBasedCombatActionActiveState(state);
            if (!state) legs.pauseAI(false);
        }
        fighter.mainFindObjectivesSystem?.setRemovePartnerPausedState(state);
    }

    void HoldBody(bool state, characterInfo fighter)
    {
        var who = fighter.mainPlayerController;
        // The claims are held in this object's name, and giving back names just that owner, so it
        // also covers what LetRun has changed in between.
        if (state) who.Claims.Take(this, Held);
        else who.Claims.GiveBack(this);
        // Takes back the look target that TurnToTarget may have given the camera.
        if (!state) fighter.mainPlayerCamera?.setTemporalObjectToLookAtTarget(null);
        if (fighter.mainHeadTrack is { } head) head.useSmoothHeadTrackDisable = state;
        who.headTrackCanBeUsed = !state;
        if (state) who.LetGo();
        who.resetPlayerControllerInput();
        who.resetOtherInputFields();
        who.resetAnimatorState();
        // Asked of the living alone. Weapons and grabbed things stay in hand, while aiming, the
        // scanner, powers and player modes end.
        if (state && fighter.IsAlive)
            fighter.statesManager?.checkPlayerStates(disableWeaponsValue: false, disableAimModeValue: true, disableGrabModeValue: false,
                disableScannerModeValue: true, resetAnimatorStateValue: true, disableGravityPowerValue: true, disablePowersValue: true,
                disablePlayerModesValue: true);
        fighter.mainPlayerActionSystem?.setIgnoreInputChangeActiveState(state);
    }

    /// <summary>The fight holds everybody's legs, but for those of somebody who runs up to his opponent.</summary>
    internal void LetRun(playerController who, bool state)
    {
        // Does nothing once the fight is over, so a late call can't take claims again after
        // HoldBody has given them back. Actions, view and buttons stay held while he runs.
        if (combatActive) who.Claims.Set(this, Claim.Steering | Claim.Turning, !state);
    }

    static void HoldHealth(bool state, health life)
    {
        // whoever falls in the fight stays down until somebody revives him, or it would never end
        life.setPauseResurrectCheckState(state);
        if (state)
        {
            // The order matters: the shield goes down before changes to it are ignored, or this
            // call would be ignored too.
            life.setShieldStateAndCheckEventsForShieldState(false);
            life.setIgnoreSetShieldStateActive(true);
            life.setUseEventOnHealthValueListState(false);
            life.setUseWeakSpotsActiveState(false);
            life.setActivateRagdollOnDamageReceivedState(false);
            return;
        }

        // Lifted before the original shield setting is restored, for the same reason the other way
        // round.
        life.setIgnoreSetShieldStateActive(false);
        life.setOriginalUseShieldState();
        life.mainShieldSystem?.checkEventsForShieldState();
        life.setOriginalUseEventOnHealthValueListState();
        life.setOriginalUseWeakSpotsActiveState();
        life.setOriginalActivateRagdollOnDamageReceivedState();
    }

    /// <summary>
    /// Clears the list, the targets and a running attack together, so that an AI neither brings old
    /// opponents into the fight nor goes on chasing those it met there.
    /// </summary>
    static void ForgetOpponents(findObjectivesSystem mind)
    {
        mind.clearFullEnemiesList();
        mind.removeCharacterAsTargetOnSameFaction();
        mind.resetAITargets();
        mind.removeTargetInfo();
        mind.stopCurrentAttackInProcess();
    }

    /// <summary>Whoever has to get out of a car or off a ladder first comes when he has done so.</summary>
    void KeepTogether()
    {
        if (mainTurnBasedCombatSystem is not { } system) return;

        foreach (var fighter in Everybody)
        {
            // Hanging below the fight is the mark of having been gathered, so this can be called
            // again and again: those already there are skipped, and a driver is passed over until
            // he has got out.
            if (!fighter.IsAlive || fighter.mainTransform.Parent == system.Transform || fighter.mainPlayerController.driving) continue;

            Gather(true, fighter);
            fighter.mainTurnBasedCombatActionsSystem.resetToCurrrentCombatPositionAndRotation(true);
        }
    }

    /// <summary>Their places are seen from the middle of the fight, so they hang below it.</summary>
    void Gather(bool state, characterInfo fighter)
    {
        var who = fighter.mainPlayerController;
        if (state)
        {
            who.setPlayerAndCameraParent(mainTurnBasedCombatSystem.Transform);
            return;
        }
        // whatever carried him may be gone
        fighter.mainTransform.SetParent(fighter.previousCharacterParent == null ? null : fighter.previousCharacterParent);
        // x == null ? null : x differs from plain x where == is overloaded: a reference that
        // merely compares equal to null is passed on as a real null. Don't shorten it.
        who.setPlayerAndCameraParent(fighter.Ride == null ? null : fighter.Ride);
    }
}
