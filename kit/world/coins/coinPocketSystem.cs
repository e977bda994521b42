/*
 * Keeps the count of a character's coins and calls event lists when it grows or is dropped.
 */
namespace Qorvel;

/// <summary>The coins that a character has picked up.</summary>
public class coinPocketSystem : Behaviour
{
    public bool pickCoinsEnabled = true;
    public EventList eventOnDropAllCoins = new();
    /// <summary>Told how many are dropped.</summary>
    public EventList<int> eventToSetAmountOfCoins = new();
    public bool useEventsOnPickedCoin;
    public EventList eventOnPickedCoin = new();

    [RunTime] public int currentCointAmount;

    public int getCoinAmount() => currentCointAmount;
    public bool canPickCoins() => pickCoinsEnabled;
    public void setPickCoinsEnabledState(bool state) => pickCoinsEnabled = state;

    /// <summary>
    /// The count is raised first, so listeners read the new total.
    /// </summary>
    public void addCoinAmount(int amount)
    {
        currentCointAmount += amount;
        if (useEventsOnPickedCoin) eventOnPickedCoin.Call();
    }

    public void dropAllCoins()
    {
        // Listeners may change the count during the calls, so only this amount is taken off. With
        // 10 dropped and 3 picked up again meanwhile, 13 - 10 leaves 3.
        int dropped = currentCointAmount;
        if (dropped < 1) return;

        eventToSetAmountOfCoins.Call(dropped);
        eventOnDropAllCoins.Call();
        // some may be back already
        currentCointAmount -= dropped;
    }
}
