/*
 * Leads a command from the press of its button to the end of the turn. A press is matched to its
 * command, which becomes current if the fighter can pay, then waits for confirmation, a target or
 * both, or confirms itself at once. Confirming takes the cost, announces the command, hides the
 * choices and turns the fighter to his target; activation, at once or after a delay, sends the
 * order and starts the timer that ends the turn. currentCommandInfo and isChosen carry the choice
 * between these calls, and the two busy flags keep new presses out while something is under way.
 */
namespace Qorvel;

/// <summary>What a fighter of the player's team can be told to do: chosen, confirmed, announced, and done before his turn ends.</summary>
public partial class turnBasedCombatUISystem
{
    public List<commandCategoryInfo> commandCategoryInfoList = [];
    public bool useEventOnCommandUsed;
    public EventList<string> eventOnCommandUsed = new();
    public bool useEventOnNotEnoughStatOnCommnad;
    public EventList<string> eventOnNotEnoughStatOnCommnad = new();
    public SceneObject commandDescriptionGameObject;
    public Label commandDescriptionText;

    /// <summary>
    /// Stays set after confirming or cancelling, because activateCurrentCommand reads it again once
    /// a delay has passed. Whether it may still be confirmed is told by isChosen, not by this being
    /// non-null.
    /// </summary>
    [RunTime] public commandInfo currentCommandInfo;
    [RunTime] public bool delayToActivateCommandActive, playingCommandActive;

    /// <summary>The command was chosen, and neither confirmed nor cancelled since.</summary>
    bool isChosen;
    /// <summary>
    /// commandCoroutine waits for the end of the turn, after a command as well as after a used
    /// item; activateCommandCoroutine waits before a command acts.
    /// </summary>
    Routine commandCoroutine, activateCommandCoroutine;

    /// <summary>
    /// Covers the delay before a command acts and the time it then takes. Button presses,
    /// cancelling, and choosing or using an item are refused meanwhile.
    /// </summary>
    bool IsBusyWithCommand => playingCommandActive || delayToActivateCommandActive;

    /// <summary>
    /// Walks the lists anew at each use, so commands added or removed at run time are seen.
    /// </summary>
    IEnumerable<commandInfo> AllCommands => commandCategoryInfoList.SelectMany(static category => category.commandInfoList);

    public void checkButtonPressed(SceneObject buttonObject)
    {
        Log.If(showDebugPrint, buttonObject?.Name);
        // The null check has to stay: CommandOf compares with ==, so a null button would match a
        // command that has no button of its own.
        if (buttonObject != null && !IsBusyWithCommand && CommandOf(buttonObject) is { } command) Choose(command);
    }

    public void setCurrentCommandInfoByIndex(int commandIndex, int commandCategoryIndex)
    {
        // An index below zero or past the end gives null, and nothing is chosen. Command 1 of
        // category 0 is the second command of the first category.
        if (commandCategoryInfoList.ElementAtOrDefault(commandCategoryIndex)?.commandInfoList.ElementAtOrDefault(commandIndex) is { } command)
            Choose(command);
    }

    void Choose(commandInfo command)
    {
        currentCommandInfo = command;
        // The earlier choice is dropped before the checks: if the new command is disabled or too
        // dear, confirmCurrentCommand finds nothing to confirm.
        isChosen = false;
        if (!command.isCommandEnabled) return;

        StopAwaitingTarget();
        if (!CanPay(command)) return;

        if (command.useEventsOnSelectCommand) command.eventOnSelectCommand.Call();
        // Has to be set before the command can confirm itself below, since confirmCurrentCommand
        // returns at once without it.
        isChosen = true;
        if (command.showConfirmationPanel && command.confirmationPanel != null)
        {
            command.confirmationPanel.Active = true;
            // The original position comes from closeAllCommandConfirmationPanels, which hands it
            // by ref to RememberHome. That has to run before a panel is placed here, or the vector
            // still has its default value.
            PlaceBeside(command.confirmationPanel, command.checkRightOrLeftSideForConfirmationPanel, horizontalLimitOnRightScreenConfirmationPanel,
                command.rightSideConfirmationPanel, command.leftSideConfirmationPanel, command.originalConfirmationPanelPosition);
        }
        else if (!command.selectTargetForCommand)
        {
            // With neither a panel nor a target to wait for, nothing is left to ask, so the press
            // itself confirms.
            CloseMenus();
            confirmCurrentCommand();
            return;
        }
        // Reached with a panel open as well: such a command waits for its target and its
        // confirmation at the same time.
        if (command.selectTargetForCommand) AwaitTarget();
    }

    /// <summary>Says why, if he can't.</summary>
    bool CanPay(commandInfo command)
    {
        // && binds tighter than ||, so a command without a cost passes even when nobody is acting.
        // With a cost of 20, a stat of 20 is enough and 19 isn't; a fighter without a stats system
        // can't pay.
        if (!command.useStatToUseAction || currentCharacterInfo?.mainPlayerStatsSystem is { } stats
            && stats.getStatValue(command.statNameToUseAction) >= command.statAmountToUseAction) return true;

        if (useEventOnNotEnoughStatOnCommnad) eventOnNotEnoughStatOnCommnad.Call(command.messageOnNotEnoughStat);
        return false;
    }

    /// <summary>
    /// Target and cost are checked again because time may have passed since the choice. If either
    /// check fails, isChosen stays set, so the player can pick another target and confirm again.
    /// </summary>
    public void confirmCurrentCommand()
    {
        if (!isChosen || currentCommandInfo is not { } command)
        {
            Log.If(showDebugPrint, "no command selecting, cancelling confirm command");
            return;
        }
        // whoever was meant may have died since
        if (command.selectTargetForCommand && !FindLivingTarget() || !CanPay(command)) return;

        // Cleared before anything is paid: a second confirmation of the same choice then stops at
        // the first check and isn't charged again.
        isChosen = false;
        if (command.useStatToUseAction)
        {
            // CanPay has just shown that the fighter and his stats system exist, so neither is
            // tested again here.
            currentCharacterInfo.mainPlayerStatsSystem.usePlayerStat(command.statNameToUseAction, command.statAmountToUseAction);
            updateAllCharacterStatsUIValue();
        }
        setCurrentCommandNameUsed(command.commandName);
        HideChoices();
        if (command.confirmationPanel != null) command.confirmationPanel.Active = false;
        disableCurrentCommandDescription();
        TurnToTarget(command);

        if (command.useDelayToActivateCommand) StartRoutine(ref activateCommandCoroutine, ActivateLater(command.delayToActivateCommand));
        else activateCurrentCommand();
    }

    /// <summary>What the player chooses from is gone while something happens.</summary>
    void HideChoices()
    {
        StopAwaitingTarget();
        enableOrDisableMainActionButtonsPanel(false);
        enableOrDisableCurrentCharacterIcon(false);
    }

    /// <summary>
    /// In the player's team turn the main player's camera is pointed at the target, at its place to
    /// shoot or else at its transform, while a friend's AI is given the target itself.
    /// </summary>
    void TurnToTarget(commandInfo command)
    {
        if (currentCharacterInfo is not { } fighter) return;

        var target = currentCharacterTargetInfo;
        if (currentTurnForPlayerTeam && target != null)
        {
            Log.If(showDebugPrint, $"target selected by the player for {(fighter.isPlayer ? "player" : "friend")} character is {target.mainGameObject.Name}");
            if (fighter.isPlayer)
                fighter.mainPlayerCamera?.setTemporalObjectToLookAtTarget(applyDamage.getPlaceToShoot(target.mainGameObject) ?? target.mainTransform);
            else fighter.mainFindObjectivesSystem?.setCurrentCharacterTurnTarget(target.mainGameObject);
        }
        // A friend without a target leaves his matching system as it was. The main player goes on
        // even then, so that characters listed for an earlier command are cleared.
        if (fighter.mainMatchPlayerToTargetSystem is not { } steps || target == null && !fighter.isPlayer) return;

        steps.clearAllCharactersAround();
        steps.addCharacterAround(target?.mainTransform);
        if (fighter.isPlayer && command.useMatchPositionSystem) steps.activateMatchPosition(command.matchPositionOffset);
    }

    IEnumerator<Wait> ActivateLater(float seconds)
    {
        delayToActivateCommandActive = true;
        yield return Wait.Seconds(seconds);
        delayToActivateCommandActive = false;
        activateCurrentCommand();
    }

    /// <summary>
    /// Fighter and command are read afresh, as this may run seconds after confirming. The order by
    /// name, the custom behavior and the remote events each have their own switch, and one command
    /// can use them all.
    /// </summary>
    void activateCurrentCommand()
    {
        if (currentCommandInfo is not { } command || currentCharacterInfo is not { } fighter) return;

        // The duration counts from activation, not from confirmation: a delay of 2 and a duration
        // of 3 end the turn about 5 seconds after confirming.
        StartRoutine(ref commandCoroutine, EndTurnAfter(command.commandDuration));
        if (command.checkCharacterToReceiveOrdersComponent && fighter.mainTurnBasedCombatActionsSystem is { } actions)
        {
            if (fighter.isPlayer) actions.activateOrder(command.commandName);
            else actions.activateOrderToAIBrain(command.commandName);
        }
        if (command.useCustomOrderBehavior && command.mainCustomOrderBehavior != null) command.mainCustomOrderBehavior.activateOrder(fighter.mainTransform);
        if (command.useRemoteEvent && fighter.mainGameObject.Get<remoteEventSystem>() is { } told)
            foreach (string name in command.remoteEventNameList) told.callRemoteEvent(name);
    }

    /// <summary>
    /// Doesn't lower playingCommandActive itself; stopCommandCoroutine does that.
    /// </summary>
    IEnumerator<Wait> EndTurnAfter(float seconds)
    {
        playingCommandActive = true;
        yield return Wait.Seconds(seconds);
        // the turn may have ended before its time
        if (playingCommandActive) setNextTurn();
    }

    /// <summary>
    /// Leaves currentCommandInfo in place and clears isChosen, which is enough to make a later
    /// confirmation do nothing.
    /// </summary>
    public void cancelCurrentCommand()
    {
        if (IsBusyWithCommand) return;

        isChosen = false;
        StopAwaitingTarget();
        if (currentCommandInfo?.confirmationPanel is { } asks) asks.Active = false;
    }

    /// <summary>
    /// Used items are announced through here too, with a whole message in place of a command's
    /// name.
    /// </summary>
    public void setCurrentCommandNameUsed(string commandName)
    {
        if (useEventOnCommandUsed) eventOnCommandUsed.Call(commandName);
    }

    /// <summary>
    /// Routine and flag have to go together: a stopped routine no longer ends the turn, and a flag
    /// left up would keep refusing presses.
    /// </summary>
    public void stopCommandCoroutine()
    {
        StopRoutine(ref commandCoroutine);
        playingCommandActive = false;
    }

    /// <summary>
    /// ActivateLater lowers its flag after the wait; stopped halfway it can't, so it is done here.
    /// </summary>
    public void stopDelaytToActivateCommandCoroutine()
    {
        StopRoutine(ref activateCommandCoroutine);
        delayToActivateCommandActive = false;
    }

    public void closeAllCommandConfirmationPanels()
    {
        foreach (var command in AllCommands)
        {
            if (command.confirmationPanel is not { } asks) continue;

            asks.Active = false;
            RememberHome(asks, ref command.originalConfirmationPanelPosition);
        }
    }

    public void showCurrentCommandDescription(SceneObject buttonObject)
    {
        if (CommandOf(buttonObject) is not { } command) return;

        ShowOnly(commandDescriptionGameObject, command.showCommandInfoOnHover);
        if (command.showCommandInfoOnHover && commandDescriptionText != null) commandDescriptionText.Text = command.commandInfoOnHover;
    }

    public void disableCurrentCommandDescription() => ShowOnly(commandDescriptionGameObject, false);

    /// <summary>
    /// If two commands share a button, the later one in category order wins. Without a match the
    /// result is null.
    /// </summary>
    commandInfo CommandOf(SceneObject button) => AllCommands.LastOrDefault(command => command.commandButton == button);

    public class commandCategoryInfo
    {
        public string Name = "";
        public List<commandInfo> commandInfoList = [];
    }

    public class commandInfo
    {
        public string Name = "";
        /// <summary>
        /// A disabled command still becomes the current one when pressed, but can't be confirmed.
        /// </summary>
        public bool isCommandEnabled = true;
        public bool selectTargetForCommand;
        /// <summary>Announced, and sent to the one who acts.</summary>
        public string commandName = "";
        public bool checkCharacterToReceiveOrdersComponent;
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
        public bool useCustomOrderBehavior;
        public customOrderBehavior mainCustomOrderBehavior;
        public bool checkResetCharacterPositionAfterCommand;
        /// <summary>Seconds until the turn ends.</summary>
        public float commandDuration;
        public bool useDelayToActivateCommand;
        public float delayToActivateCommand;
        /// <summary>The main player goes to his target first.</summary>
        public bool useMatchPositionSystem;
        public float matchPositionOffset = 1;
        public SceneObject commandButton;
        /// <summary>
        /// Has an effect together with confirmationPanel; without a panel the command waits for its
        /// target or confirms itself.
        /// </summary>
        public bool showConfirmationPanel;
        public SceneObject confirmationPanel;
        public bool checkRightOrLeftSideForConfirmationPanel;
        public Transform rightSideConfirmationPanel, leftSideConfirmationPanel;
        /// <summary>Paid when it is confirmed: whoever thinks better of it keeps what he has.</summary>
        public bool useStatToUseAction;
        public string statNameToUseAction = "";
        public float statAmountToUseAction;
        public string messageOnNotEnoughStat = "";
        public bool showCommandInfoOnHover;
        public string commandInfoOnHover = "";
        public bool useEventsOnSelectCommand;
        public EventList eventOnSelectCommand = new();

        [RunTime] public Vector3 originalConfirmationPanelPosition;
    }
}
