/*
 * Enables a named ability on the taker and marks the skill of the same name as unlocked. The check
 * lets only a character with a playerAbilitiesSystem have it; confirmTakePickup then unlocks,
 * tells players and removes the object.
 */
namespace Qorvel;

/// <summary>Whoever takes it can do something from now on.</summary>
public class abilityPickup : pickupType
{
    public string abilityName = "";

    playerAbilitiesSystem Abilities => Character?.Get<playerComponentsManager>()?.mainPlayerAbilitiesSystem;

    public override bool checkIfCanBePicked() => canPickCurrentObject = Abilities != null;

    public override void confirmTakePickup()
    {
        Abilities?.enableAbilityByName(abilityName);
        if (Character != null) Qorvel_Utils.setUnlockStateOnSkill(Character.Transform, abilityName, true);
        if (finderIsPlayer) Tell($"{abilityName} Unlocked");
        Vanish();
    }
}
