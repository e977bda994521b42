/*
 * Pays the player through giftPickup, passing the random range settings on to applyDamage.
 */
namespace Qorvel;

/// <summary>Money speaks for itself.</summary>
public class moneyPickup : giftPickup
{
    public bool useMoneyRandomRange;
    public Vector2 moneyRandomRange;

    /// <summary>
    /// Null makes giftPickup skip its message.
    /// </summary>
    protected override string Message => null;
    protected override void Give() => applyDamage.setMoney(amountTaken, player, useMoneyRandomRange, moneyRandomRange);
}
