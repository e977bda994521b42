/*
 * Runs the fight turn by turn until a side has lost. setNextTurn only ends a turn: it sends
 * fighters back, stops the command and sets waitsForPlaces. GoOn, which has to be called again and
 * again, waits until the living stand in place; then setNextCharacterInfo checks for a result,
 * lets GoToNext move team and index on, and has setCurrentCharacterInfo pick the fighter and his
 * target. ShowResult sets combatFinished, after which setNextTurn refuses. GetOrder forecasts the
 * sequence on its own, so a change to the rules in GoToNext has to be made there too.
 */
namespace Qorvel;

/// <summary>Who acts, who comes next, and when it is over.</summary>
public partial class turnBasedCombatUISystem
{
    /// <summary>Nobody of the AI takes longer than so many seconds for his turn: he may have lost his way or his weapon.</summary>
    const float LongestTurn = 14;
    const int MostTries = 101;

    /// <summary>Seconds from the last blow until one can leave.</summary>
    public float minWaitToShowExitCombatAfterResult = 2;

    [RunTime] public bool currentTurnForPlayerTeam;
    /// <summary>
    /// Place within ActingTeam, so it means something only together with currentTurnForPlayerTeam.
    /// </summary>
    [RunTime] public int currentTurnCharacterIndex;
    [RunTime] public characterInfo currentCharacterInfo;
    /// <summary>Of the one who acts; -1 while they aren't counted.</summary>
    [RunTime] public int currentAmountOfExtraTurns = -1;
    [RunTime] public bool allPlayerTeamDead, allEnemyTeamDead, combatFinished, combatWinned;

    /// <summary>Set while somebody ends a turn that has everybody go back to his place.</summary>
    [RunTime] public bool checkResetCharacterPositionActive;
    /// <summary>
    /// Both are requests kept until used: GoToNext clears the first, setNextTurn the second.
    /// </summary>
    [RunTime] public bool forceToChangeToEnemyTurnActive, adjustBothTeamsPositionOnNextTurnActive;

    /// <summary>The next one is chosen once everybody stands in his place.</summary>
    bool waitsForPlaces;
    bool initialPositionMainActionButtonsPanelAdjusted;
    /// <summary>
    /// Start of the present turn, for the limit that applies to the opponents' turns alone: begun
    /// at 100, such a turn is ended once the time passes 114. The player's team may take as long as
    /// it likes.
    /// </summary>
    float turnBegan;

    List<characterInfo> ActingTeam => currentTurnForPlayerTeam ? playerTeamCharacterList : enemyTeamCharacterList;
    List<characterInfo> OtherTeam => currentTurnForPlayerTeam ? enemyTeamCharacterList : playerTeamCharacterList;

    void GoOn()
    {
        KeepTogether();
        if (combatFinished) return;

        // The first turn isn't started by setNextCharacterInfo, so its buttons and icon are placed
        // here, when the opening wait is over.
        if (!initialPositionMainActionButtonsPanelAdjusted && currentTurnForPlayerTeam && Time.Now > lastTimeCombatActived + minWaitTimeToStartCombat)
        {
            updateMainActionButtonsPanelToCharacter();
            updateCurrentCharacterIcon();
            initialPositionMainActionButtonsPanelAdjusted = true;
        }

        if (waitsForPlaces)
        {
            if (!allCharactersPositionAdjusted()) return;

            waitsForPlaces = false;
            setNextCharacterInfo();
        }
        else if (currentCharacterInfo is not { IsAlive: true })
        {
            Log.If(showDebugPrint, "current character in turn has dead, moving turn to next character");
            setNextTurn();
        }
        else if (!currentTurnForPlayerTeam && Time.Now > turnBegan + LongestTurn) setNextTurn();
    }

    public void setNextTurn()
    {
        // A second call while places are awaited does nothing, so a death and the end of a command
        // in the same turn don't skip a fighter.
        if (!menuOpened || combatFinished || waitsForPlaces) return;

        // After an opponent's turn, or when a resurrection asked for it, everybody alive returns.
        // After the player's side has acted only the fighter and his target do, and only on
        // request.
        if (adjustBothTeamsPositionOnNextTurnActive || !currentTurnForPlayerTeam)
        {
            adjustBothTeamsPositionOnNextTurnActive = false;
            Log.If(showDebugPrint, "reset positions after enemy team attack");
            resetCharacterCombatPositionsOnBothTeams();
        }
        else if (checkResetCharacterPositionActive || currentCommandInfo is { checkResetCharacterPositionAfterCommand: true })
        {
            Log.If(showDebugPrint, "RESET CHARACTER POSITIONS");
            ReturnToPlace(currentCharacterInfo);
            if (currentCharacterTargetInfo != null)
            {
                Log.If(showDebugPrint, "RESET TARGET POSITIONS");
                ReturnToPlace(currentCharacterTargetInfo);
            }
        }
        // Ended before the wait, so that no delayed or running command goes on into the next turn.
        closeAllPanelInfo();
        stopDelaytToActivateCommandCoroutine();
        stopCommandCoroutine();
        waitsForPlaces = true;
        updateAllCharacterStatsUIValue();
        disableCurrentCommandDescription();
    }

    /// <summary>For the button with which one lets a turn pass.</summary>
    public void confirmPassTurn()
    {
        // setNextTurn reads the flag during this call, so it can be taken back at once.
        checkResetCharacterPositionActive = true;
        setNextTurn();
        checkResetCharacterPositionActive = false;
    }

    public void setEnemyTeamTurnDirectly()
    {
        // Set before the call and kept even when setNextTurn refuses because a change is already
        // under way; GoToNext then still obeys it.
        forceToChangeToEnemyTurnActive = true;
        setNextTurn();
    }

    public void checkTeamsDeadStateAfterCharacterDeath(Transform characterTransform)
    {
        if (!menuOpened) return;

        Log.If(showDebugPrint, "character dead during other's turn, checking if any team dead");
        // As long as both sides have somebody alive the turn runs on; the death of the one who
        // acts is noticed by GoOn.
        if (!isAllEnemyTeamDead() && !isAllPlayerTeamDead()) return;

        Log.If(showDebugPrint, isAllEnemyTeamDead() ? "all enemy team dead, setting next turn" : "all player team dead, setting next turn");
        setNextTurn();
    }

    public void checkCharacterStateAfterResurrect(Transform characterTransform)
    {
        if (!combatActive || !turnCombatActive) return;

        bool Is(characterInfo fighter) => !fighter.IsGone && fighter.mainTransform == characterTransform;
        var enemy = enemyTeamCharacterList.Find(Is);
        if ((enemy ?? playerTeamCharacterList.Find(Is)) is not { } found) return;

        setSingleCharacterTeamState(true, found, enemy == null, true);
        adjustBothTeamsPositionOnNextTurnActive = true;
    }

    public int getPlayerTeamAliveAmount() => playerTeamCharacterList.Count(static fighter => fighter.IsAlive);
    public int getEnemyTeamAliveAmount() => enemyTeamCharacterList.Count(static fighter => fighter.IsAlive);
    /// <summary>
    /// An empty team counts as dead too, since nobody in it is alive.
    /// </summary>
    public bool isAllPlayerTeamDead() => getPlayerTeamAliveAmount() == 0;
    public bool isAllEnemyTeamDead() => getEnemyTeamAliveAmount() == 0;
    public characterInfo getFirstCharacterAliveOfPlayerTeam() => playerTeamCharacterList.Find(static fighter => fighter.IsAlive);
    public characterInfo getFirstCharacterAliveOfEnemyTeam() => enemyTeamCharacterList.Find(static fighter => fighter.IsAlive);

    /// <summary>
    /// The dead don't count, or one who fell on his way could hold up the fight.
    /// </summary>
    public bool allCharactersPositionAdjusted() =>
        !Everybody.Any(static fighter => fighter.IsAlive && fighter.mainTurnBasedCombatActionsSystem.isAdjustingCharacterPositionInProcess());

    public void resetCharacterCombatPositionsOnBothTeams()
    {
        foreach (var fighter in enemyTeamCharacterList) ReturnToPlace(fighter);
        foreach (var fighter in playerTeamCharacterList) ReturnToPlace(fighter);
    }

    void ReturnToPlace(characterInfo fighter)
    {
        if (fighter is { IsAlive: true }) fighter.mainTurnBasedCombatActionsSystem.resetToCurrrentCombatPositionAndRotation(!resetCharacterPositionsSmoothly);
    }

    void setNextCharacterInfo()
    {
        // With that option the player's death loses the fight even when friends still live, and it
        // goes before a victory: allEnemyTeamDead then stays false.
        bool playerCountsAsDead = loseCombatIfPlayerDiesEnabled && mainPlayerController is { isDead: true };
        allPlayerTeamDead = playerCountsAsDead || isAllPlayerTeamDead();
        allEnemyTeamDead = !playerCountsAsDead && isAllEnemyTeamDead();
        // only whoever has acted had it
        if (currentCharacterInfo is { IsGone: false } last) last.mainFindObjectivesSystem?.setIsCurrentCharacterTurn(false);
        if (allPlayerTeamDead || allEnemyTeamDead)
        {
            ShowResult();
            return;
        }

        Log.If(showDebugPrint, $"player team alive amount {getPlayerTeamAliveAmount()} enemy team alive amount {getEnemyTeamAliveAmount()}");
        bool wasPlayersTurn = currentTurnForPlayerTeam;
        GoToNext();
        // Runs for the dead of the team too; only those cleared away are left out.
        foreach (var fighter in ActingTeam)
            if (!fighter.IsGone) fighter.mainTurnBasedCombatActionsSystem.checkEventOnEachTurn();
        if (currentTurnForPlayerTeam != wasPlayersTurn)
        {
            Log.If(showDebugPrint, "turn changed for the opposite team");
            foreach (var fighter in ActingTeam)
                if (!fighter.IsGone) fighter.mainTurnBasedCombatActionsSystem.checkEventOnCurrentTeamTurn();
        }
        // GoToNext may leave the index on a dead fighter as long as somebody after him lives. With
        // index 1 dead and 2 alive, the second try ends on 2.
        for (int i = 0; i < MostTries; i++)
        {
            int index = (currentTurnCharacterIndex + i) % ActingTeam.Count;
            if (!ActingTeam[index].IsAlive) continue;

            currentTurnCharacterIndex = index;
            break;
        }
        setCurrentCharacterInfo();
        if (currentTurnForPlayerTeam) updateMainActionButtonsPanelToCharacter();
        updateCurrentCharacterIcon();
        currentCharacterInfo.mainTurnBasedCombatActionsSystem.checkEventsOnCharacterCurrentTurnStart();
    }

    /// <summary>Somebody with extra turns stays; after the last of a team the other one begins.</summary>
    void GoToNext()
    {
        if (currentCharacterInfo is { IsAlive: true, mainTurnBasedCombatActionsSystem: { canUseExtraTurns: true } actions })
        {
            // Here -1 means not yet counted. With 2 extra turns a fighter acts three times: after
            // the first the count goes from 2 to 1, after the second to 0, and after the third it
            // is below 1, so the index moves on and the count returns to -1.
            if (currentAmountOfExtraTurns == -1) currentAmountOfExtraTurns = actions.getAmountOfExtraTurns();
            if (currentAmountOfExtraTurns < 1) (currentTurnCharacterIndex, currentAmountOfExtraTurns) = (currentTurnCharacterIndex + 1, -1);
            else currentAmountOfExtraTurns--;
        }
        else (currentTurnCharacterIndex, currentAmountOfExtraTurns) = (currentTurnCharacterIndex + 1, -1);

        // Goes before the rest of the player's team and before extra turns left over.
        if (forceToChangeToEnemyTurnActive)
        {
            (currentTurnForPlayerTeam, currentTurnCharacterIndex) = (false, 0);
            currentAmountOfExtraTurns = -1;
        }
        else if (!ActingTeam.Skip(currentTurnCharacterIndex).Any(static fighter => fighter.IsAlive))
            (currentTurnForPlayerTeam, currentTurnCharacterIndex) = (!currentTurnForPlayerTeam, 0);
        forceToChangeToEnemyTurnActive = false;
        Log.If(showDebugPrint,
            $"setting next character info and turn for {(currentTurnForPlayerTeam ? "player" : "enemy")} team {currentTurnCharacterIndex}");
    }

    /// <summary>Whose turn it is and who comes next, as long as nobody dies and nobody is sent forward.</summary>
    public List<characterInfo> GetOrder(int amount)
    {
        List<characterInfo> order = [];
        // With nobody alive on either side the loop below would never fill the list, so it doesn't
        // begin without living fighters in both teams.
        if (!menuOpened || combatFinished || currentCharacterInfo == null || isAllPlayerTeamDead() || isAllEnemyTeamDead()) return order;

        bool ofPlayer = currentTurnForPlayerTeam;
        int index = currentTurnCharacterIndex, extra = currentAmountOfExtraTurns;
        while (order.Count < amount)
        {
            var team = ofPlayer ? playerTeamCharacterList : enemyTeamCharacterList;
            if (index >= team.Count)
            {
                ofPlayer = !ofPlayer;
                index = 0;
                extra = -1;
            }
            else if (!team[index].IsAlive) (index, extra) = (index + 1, -1);
            else
            {
                order.Add(team[index]);
                var actions = team[index].mainTurnBasedCombatActionsSystem;
                // Counted as in GoToNext: with one extra turn for A and none for B the order is A,
                // A, B.
                if (extra == -1) extra = actions.isCanUseExtraTurnsActive() ? actions.getAmountOfExtraTurns() : 0;
                if (extra-- < 1) (index, extra) = (index + 1, -1);
            }
        }
        return order;
    }

    void setCurrentCharacterInfo()
    {
        currentCharacterInfo = ActingTeam.ElementAtOrDefault(currentTurnCharacterIndex);
        if (!currentTurnForPlayerTeam) enableOrDisableMainActionButtonsPanel(false);
        // Without a fighter the target of the last turn is left as it is; GoOn sees that nobody
        // acts and ends the turn.
        if (currentCharacterInfo is not { IsGone: false } fighter) return;

        turnBegan = Time.Now;
        Log.If(showDebugPrint, $"setCurrentCharacterInfo {fighter.mainGameObject.Name}");
        currentCharacterTargetInfo = getCurrentCharacterTarget(OtherTeam);
        currentCharacterTargetInfoIndex = OtherTeam.IndexOf(currentCharacterTargetInfo);
        Log.If(showDebugPrint, currentCharacterTargetInfo is { } found ? $"currentCharacterTarget selected {found.mainGameObject.Name}"
            : "WARNING: no currentCharacterTarget found on any team");
        AimAt(fighter, currentCharacterTargetInfo);
        fighter.mainFindObjectivesSystem?.setIsCurrentCharacterTurn(true);
        fighter.mainTurnBasedCombatActionsSystem.checkEventOnCurrentCharacterTurn();
        inventoryItemSelected = false;
    }

    /// <summary>Whatever he does next is meant for this opponent.</summary>
    void AimAt(characterInfo fighter, characterInfo target)
    {
        var opponent = target?.mainGameObject;
        if (fighter.isPlayer)
            fighter.mainPlayerCamera?.setTemporalObjectToLookAtTarget(opponent == null ? null : applyDamage.getPlaceToShoot(opponent) ?? opponent.Transform);
        fighter.mainFindObjectivesSystem?.setCurrentCharacterTurnTarget(opponent);
        if (fighter.mainMatchPlayerToTargetSystem is not { } steps) return;

        // Emptied first, so that opponents from earlier turns don't stay in the list beside this
        // one.
        steps.clearAllCharactersAround();
        steps.addCharacterAround(opponent?.Transform);
    }

    characterInfo getCurrentCharacterTarget(List<characterInfo> teamList)
    {
        var living = teamList.FindAll(static fighter => fighter.IsAlive);
        var actions = currentCharacterInfo.mainTurnBasedCombatActionsSystem;
        characterInfo found = null;
        // The highest priority wins, and negative ones don't take part: of -1, 2 and 5 the 5 is
        // chosen, while with nothing but -1 the result is null and the next rule decides.
        if (actions.selectTargetByCharacterPriority)
            found = living.Where(static f => f.mainTurnBasedCombatActionsSystem.characterTargetPriority >= 0)
                .MaxBy(static f => f.mainTurnBasedCombatActionsSystem.characterTargetPriority);
        if (found == null && actions.selectTargetInOrder) found = living.FirstOrDefault();
        return found ?? (actions.selectRandomTarget ? Chance.Pick(living) : null);
    }

    void ShowResult()
    {
        Log.If(showDebugPrint, allEnemyTeamDead ? "combat result, the player wins " : "combat result, the enemy wins ");
        combatFinished = true;
        // If the last of both sides have fallen, both flags can be set, and it counts as a win.
        combatWinned = allEnemyTeamDead;
        enableOrDisableMainActionButtonsPanel(false);
        enableOrDisableCurrentCharacterIcon(false);
        (combatWinned ? eventOnCombatWinned : eventOnCombatLost).Call();
        StartRoutine(ref showingExit, ShowExit());
    }

    Routine showingExit;

    IEnumerator<Wait> ShowExit()
    {
        yield return Wait.Seconds(minWaitToShowExitCombatAfterResult);
        // The fight may have been left during the wait.
        if (menuOpened) enableOrDisabeExitCombatAfterResultPanel(true);
    }
}
