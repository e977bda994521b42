/*
 * Gives a player experience through giftPickup, passing its position and the random range settings
 * on to applyDamage.
 */
namespace Qorvel;

public class experiencePickup : giftPickup
{
    public bool useExperienceRandomRange;
    public Vector2 experienceRandomRange;

    protected override string Message => $"Experience increased in {amountTaken}";
    protected override void Give() => applyDamage.setExperience(amountTaken, player, Transform, useExperienceRandomRange, experienceRandomRange);
}
