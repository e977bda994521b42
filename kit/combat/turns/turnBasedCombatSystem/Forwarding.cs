/*
 * Passes calls from the fighters on to the panel and drops those that come at the wrong time.
 * Running and PlayersTurn decide that: each gives null outside its moment, and ?. then skips the
 * call.
 */
namespace Qorvel;

/// <summary>The fighters reach the panel through here.</summary>
public partial class turnBasedCombatSystem
{
    public void updateAllCharacterStatsUIValue() => Running?.updateAllCharacterStatsUIValue();
    public void setNextTurn() => Running?.setNextTurn();
    public void setCurrentCommandNameUsed(string commandName) => Running?.setCurrentCommandNameUsed(commandName);
    /// <summary>
    /// Goes to Panel rather than Running, so a death is passed on even while turnBasedCombatActive
    /// is off.
    /// </summary>
    public void checkTeamsDeadStateAfterCharacterDeath(Transform character) => Panel?.checkTeamsDeadStateAfterCharacterDeath(character);
    public void checkCharacterStateAfterResurrect(Transform character) => Panel?.checkCharacterStateAfterResurrect(character);

    public void inputConfirmCommand() => PlayersTurn?.confirmCurrentCommand();
    public void inputCancelCommand() => PlayersTurn?.cancelCurrentCommand();
    public void inputSelectNextTarget() => PlayersTurn?.selectNextOrPreviousCharacterTarget(true);
    public void inputSelectPreviousTarget() => PlayersTurn?.selectNextOrPreviousCharacterTarget(false);

    public void inputToggleCombatMode()
    {
        if (turnBasedCombatActive || freeCombatActive) Panel?.inputToggleCombatMode();
    }

    turnBasedCombatUISystem Running => turnBasedCombatActive ? Panel : null;
    /// <summary>
    /// Confirming, cancelling and choosing targets need an open menu and the player's team in turn;
    /// at other times the input is dropped, not kept for later.
    /// </summary>
    turnBasedCombatUISystem PlayersTurn => Running is { menuOpened: true, currentTurnForPlayerTeam: true } panel ? panel : null;
}
