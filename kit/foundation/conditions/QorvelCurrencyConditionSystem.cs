/*
 * Compares the money in the current player's mainCurrencySystem with amountToCheck; an equal
 * amount is enough, and without a purse it fails.
 */
namespace Qorvel;

/// <summary>Holds for whoever has enough money.</summary>
public class QorvelCurrencyConditionSystem : QorvelConditionInfo
{
    public int amountToCheck;

    protected override bool checkConditionResult() =>
        currentPlayer.Get<playerComponentsManager>()?.mainCurrencySystem is { } purse && purse != null && purse.getCurrentMoneyAmount() >= amountToCheck;
}
