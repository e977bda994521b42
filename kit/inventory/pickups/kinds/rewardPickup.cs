/*
 * Sends the player the experience held by the linked objectExperienceSystem; amountTaken appears
 * only in the message.
 */
namespace Qorvel;

public class rewardPickup : giftPickup
{
    public objectExperienceSystem mainObjectExperienceSystem;

    protected override string Message => $"Rewards Obtained x {amountTaken}";
    protected override void Give() => mainObjectExperienceSystem?.sendExperienceToPlayer(player);
}
