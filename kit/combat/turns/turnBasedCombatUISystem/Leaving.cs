/*
 * Handles how a fight ends or changes its mode: running away, leaving once it is decided, and
 * switching between turns and free combat. menuOpened, combatFinished, turnCombatActive and
 * freeCombatActive decide which way is open, and the public entries for running, leaving and
 * toggling test them first. When running or leaving, the teams are put in order, by reviving,
 * calming, sending home or scattering, before the menu closes and releases the fight.
 * WatchFreeCombat ends a free fight that is won, lost or left behind, and EndFreeCombat sets the
 * mode back to turns.
 */
namespace Qorvel;

/// <summary>The ways out of a fight: to run, to fight on freely, and to leave when it is over.</summary>
public partial class turnBasedCombatUISystem
{
    public bool runFromCombatEnabled = true;
    public bool respawnEnemyTeamOnOriginalPositionOnCombatRun, resurrectEnemyTeamOnCombatRun, respawnEnemyTeamOnOriginalPositionOnCombatLost;
    public bool healEnemyTeamIfRunAway, holsterWeaponsAfterCombat, holsterWeaponsOnPlayerAfterCombat, useRespawnPositionsOnCombatRun;
    /// <summary>Metres around a place at which a defeated team comes to itself.</summary>
    public float maxRadiusToRespawn = 3;
    public bool toggleTurnAndFreeCombatInputEnabled = true;
    /// <summary>Whoever is farther away has left the fight.</summary>
    public float minDistanceToResumeTurnCombat = 30;

    public void runFromCurrentCombat()
    {
        if (!menuOpened || !turnCombatActive || !runFromCombatEnabled || combatFinished) return;

        mainTurnBasedCombatSystem.updateLastTimeCombatRunActive(Time.Now);
        mainTurnBasedCombatSystem.clearCharactersAround();
        if (respawnEnemyTeamOnOriginalPositionOnCombatRun)
            foreach (var enemy in enemyTeamCharacterList)
            {
                if (resurrectEnemyTeamOnCombatRun && enemy is { IsGone: false, IsAlive: false }) Revive(enemy);
                // Asked again after the revival: an enemy it has brought back is sent home in the
                // same pass, and one who is still dead is left where he lies.
                if (!enemy.IsAlive) continue;

                SendHome(enemy);
                if (healEnemyTeamIfRunAway) enemy.mainHealth.setHealthAmountOnMaxValue();
                Log.If(showDebugPrint, "run away from combat, reseting AI target detection info");
            }
        // The living are calmed and, if wanted, moved away. Of the fallen, the main player alone
        // is revived here; friends stay down.
        foreach (var fighter in playerTeamCharacterList)
        {
            if (fighter.IsAlive)
            {
                ComeToRest(fighter);
                if (useRespawnPositionsOnCombatRun) Scatter(fighter);
            }
            else if (fighter.isPlayer) Revive(fighter);
        }
        openOrCloseMenuPanel(false);
        // Enemies who weren't sent home still stand close by; the waiting time keeps the next
        // fight from starting at once.
        if (!respawnEnemyTeamOnOriginalPositionOnCombatRun) mainTurnBasedCombatSystem.enableWaitTimeToActivateTurnBasedCombat();
        eventOnRunFromCombat.Call();
    }

    public void exitFromCombatAfterWinningOrLoosing()
    {
        if (!menuOpened || !combatFinished) return;

        mainTurnBasedCombatSystem.clearCharactersAround();
        if (combatWinned)
        {
            Log.If(showDebugPrint, "combat winned, checking if some member team needs to be resurrected");
            foreach (var fighter in playerTeamCharacterList)
            {
                if (!fighter.IsAlive) Revive(fighter);
                ComeToRest(fighter);
            }
            // The team info is that of the defeated, the list that of the winners who are
            // rewarded; after a defeat both are swapped.
            RewardFor(enemyTurnBasedCombatTeamInfo, playerTeamCharacterList);
        }
        else
        {
            RewardFor(playerTurnBasedCombatTeamInfo, enemyTeamCharacterList);
            foreach (var fighter in playerTeamCharacterList)
            {
                if (!fighter.IsAlive) Revive(fighter);
                Scatter(fighter);
            }
            if (respawnEnemyTeamOnOriginalPositionOnCombatLost)
                foreach (var enemy in enemyTeamCharacterList)
                {
                    // Living enemies are healed to the full and fallen ones revived, so the whole
                    // team is sent home ready for another fight.
                    if (enemy.IsAlive) enemy.mainHealth.setHealthAmountOnMaxValue();
                    else Revive(enemy);
                    SendHome(enemy);
                }
        }
        finishCurrentCombat();
        // Comes after the menu has closed, because EndFreeCombat switches the fight's keys off
        // just when it isn't open.
        EndFreeCombat();
    }

    public void finishCurrentCombat()
    {
        if (!turnCombatActive) return;

        Log.If(showDebugPrint, "finish current combat");
        openOrCloseMenuPanel(false);
    }

    public void inputToggleCombatMode()
    {
        if (!toggleTurnAndFreeCombatInputEnabled || !currentTurnForPlayerTeam) return;

        if (menuOpened)
        {
            if (turnCombatActive && !combatFinished && allCharactersPositionAdjusted()) openOrCloseMenuPanelToKeepCombatActive(false);
        }
        else if (freeCombatActive)
        {
            // A missing controller fails the pattern too, so playerIsBusy isn't reached with null.
            // A dead, acting or busy player, or a paused game, can't go back to turns.
            if (mainPlayerController is not { isDead: false, actionActive: false } || mainPlayerController.playerIsBusy()
                || pauseManager is { gamePaused: true })
                Log.If(showDebugPrint, "cancel toggle combat mode");
            else openOrCloseMenuPanelToKeepCombatActive(true);
        }
    }

    public void openOrCloseMenuPanelToKeepCombatActive(bool state)
    {
        Log.If(showDebugPrint, "toogling turn and free combat");
        if (!state)
        {
            Log.If(showDebugPrint, "resuming free combat mode");
            // Raised before the menu closes, since setSingleCharacterTeamState reads it to tell a
            // switch to free combat from a real end.
            freeCombatActive = true;
            mainTurnBasedCombatSystem?.setFreeCombatActiveState(true);
            turnCombatActive = false;
            openOrCloseMenuPanel(false);
            return;
        }

        Log.If(showDebugPrint, "checking to resuming turn combat mode");
        // With a limit of 30, a living enemy at 30 metres brings the turns back and one at 31
        // doesn't. If none is alive the distance is infinite, and the fight ends.
        bool near = NearestOpponent() <= minDistanceToResumeTurnCombat;
        EndFreeCombat();
        if (!near)
        {
            mainTurnBasedCombatSystem?.clearCharactersAround();
            Log.If(showDebugPrint, "too far from enemy team, stopping turn combat directly");
            return;
        }
        openOrCloseMenuPanel(true);
        Log.If(showDebugPrint, "resuming turn combat mode");
    }

    public void setFreeCombatActiveStateOnAllCharacters(bool state)
    {
        foreach (var fighter in enemyTeamCharacterList.Concat(playerTeamCharacterList))
            if (!fighter.IsGone) fighter.mainTurnBasedCombatActionsSystem.setFreeCombatActiveState(state);
    }

    /// <summary>A fight that goes on freely can end freely: otherwise nobody would ever be drawn into another one.</summary>
    void WatchFreeCombat()
    {
        // The order of the tests decides: if all enemies are dead it is a win, even if the main
        // player has died too. Getting too far away ends the fight without either event; while
        // nothing applies, the method returns and the fight goes on.
        if (isAllEnemyTeamDead())
        {
            RewardFor(enemyTurnBasedCombatTeamInfo, playerTeamCharacterList);
            eventOnCombatWinned.Call();
        }
        else if (mainPlayerController is { isDead: true }) eventOnCombatLost.Call();
        else if (NearestOpponent() <= minDistanceToResumeTurnCombat) return;

        EndFreeCombat();
    }

    /// <summary>
    /// Turns are the resting mode: turnCombatActive being true doesn't mean that a fight is on. It
    /// has to be set again here, because running away and finishing both refuse to work without it.
    /// </summary>
    void EndFreeCombat()
    {
        (turnCombatActive, freeCombatActive) = (true, false);
        mainTurnBasedCombatSystem?.setFreeCombatActiveState(false);
        // With the menu open the keys are still needed, so they are left on.
        if (!menuOpened) mainPlayerInputManager?.setPlayerInputMultiAxesState(false, mainTurnBasedCombatInputName);
    }

    float NearestOpponent()
    {
        // Starts at infinity, so that without a living enemy every comparison with a limit comes
        // out as too far. The distance is measured from the main player, not from his friends.
        float least = float.PositiveInfinity;
        foreach (var enemy in enemyTeamCharacterList)
            if (enemy.IsAlive) least = MathF.Min(least, Vector3.Distance(enemy.mainTransform.Position, mainPlayer.Transform.Position));
        return least;
    }

    static void RewardFor(turnBasedCombatTeamInfo defeated, List<characterInfo> winners)
    {
        if (defeated == null) return;

        defeated.checkEventsOnTeamDefeated();
        // Those who are gone are left out, since the objects of the winners themselves are handed
        // on.
        defeated.checkEventOnRewardForOpponentTeam([.. winners.Where(static winner => !winner.IsGone).Select(static winner => winner.mainGameObject)]);
    }

    void SendHome(characterInfo enemy)
    {
        if (enemy.IsGone) return;

        enemy.mainFindObjectivesSystem?.resetAIToOriginalPosition();
        ComeToRest(enemy);
    }

    /// <summary>Forgets whom he fought, and puts his weapon away where that is wanted.</summary>
    void ComeToRest(characterInfo fighter)
    {
        if (fighter.IsGone) return;

        // The main player's own objectives system, if he has one, is left alone. Which switch then
        // decides about the weapon depends on whether he is the main player or somebody else.
        if (!fighter.isPlayer && fighter.mainFindObjectivesSystem is { } mind) ForgetOpponents(mind);
        if (!(fighter.isPlayer ? holsterWeaponsOnPlayerAfterCombat : holsterWeaponsAfterCombat)) return;

        Qorvel_Utils.keepMeleeWeaponGrabbed(fighter.mainGameObject);
        fighter.mainPlayerWeaponsManager?.checkIfDisableCurrentWeapon();
        fighter.mainPlayerWeaponsManager?.resetWeaponHandIKWeight();
    }

    void Revive(characterInfo fighter)
    {
        if (fighter.IsGone || fighter.mainRagdollActivator is not { } body) return;

        // Quick getting up is forced for this one revival and switched off again at the end, so
        // that later falls aren't affected. The main player comes back through his ragdoll, the
        // others through their health; without a ragdoll activator nothing happens.
        body.setForceQuickGetUpOnCharacterState(true);
        body.disabledCheckGetUpPaused();
        if (fighter.isPlayer) body.setcheckToGetUpState();
        else fighter.mainHealth.resurrectFromExternalCall();
        body.setForceQuickGetUpOnCharacterState(false);
    }

    /// <summary>To somewhere around the nearest place at which one comes to oneself; without one he stays.</summary>
    void Scatter(characterInfo fighter)
    {
        if (fighter.IsGone || mainTurnBasedCombatSystem is not { positionToRespawnList.Count: > 0 } system) return;

        // Sought from the main player's position and not from the fighter's own, which keeps the
        // team together.
        var place = system.getClosestRespawnPosition(mainPlayer.Transform.Position);
        // The random offset keeps them from all standing on one spot, and the ray then finds the
        // ground below it. If it hits nothing within 200 metres, the fighter is put exactly on the
        // respawn position.
        var above = place + Vector3.Up * 2 + Chance.InSphere * maxRadiusToRespawn;
        if (Physics.Ray(above, Vector3.Down, out var ground, 200, system.layerToAdjustToGround, triggers: false)) place = ground.Point;
        fighter.mainTransform.Position = place;
        // The camera is set there as well, or it would be left behind at the old place.
        if (fighter.mainPlayerCamera is { } view) view.Transform.Position = place;
    }
}
