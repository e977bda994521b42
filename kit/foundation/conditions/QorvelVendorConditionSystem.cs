namespace Qorvel;

/// <summary>Sells: holds for whoever can pay, and then takes the money and one piece of the stock.</summary>
public class QorvelVendorConditionSystem : QorvelConditionInfo
{
    public int vendorObjectAmount;
    public bool useInfiniteVendorAmount;
    public float vendorObjectPrice;
    public float customMoneyChangeSpeed = 20;

    currencySystem Purse => currentPlayer.Get<playerComponentsManager>()?.mainCurrencySystem;

    protected override bool checkConditionResult() =>
        Purse is { } purse && purse != null && purse.getCurrentMoneyAmount() >= vendorObjectPrice && (useInfiniteVendorAmount || vendorObjectAmount > 0);

    public override bool checkIfConditionCompleteAndReturnResult()
    {
        if (!CanBeAsked) return false;

        bool sold = checkConditionResult();
        if (sold)
        {
            Purse.increaseTotalMoneyAmount(-vendorObjectPrice, customMoneyChangeSpeed);
            if (!useInfiniteVendorAmount) vendorObjectAmount--;
        }
        setConditionResult(sold);
        return sold;
    }

    /// <summary>Nothing: who asks how things stand doesn't want to buy again.</summary>
    public override void refreshConditionResult() { }
}
