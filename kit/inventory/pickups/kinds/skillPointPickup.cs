/*
 * Adds the amount taken to the player's skill points, through giftPickup.
 */
namespace Qorvel;

public class skillPointPickup : giftPickup
{
    protected override string Message => $"Skill point x {amountTaken}";
    protected override void Give() => applyDamage.setSkillPoints(amountTaken, player);
}
