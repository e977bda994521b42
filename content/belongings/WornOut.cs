/*
 * Switches on wear for a character's things and tells him when a weapon gives out. Give is called
 * once to set the flags on his bag, guns and blades and to tie their events to Tell, which plays a
 * snap and shows a message. Guns and blades are optional.
 */
namespace HollowHunt;

/// <summary>What is worn out breaks, and lies in the bag until somebody mends it.</summary>
public class WornOut : Behaviour
{
    static readonly Sound snaps = new("weapon broken", 2, i => Knocks.Board.Struck(2300, i + 3, 1.2f).With(Knocks.Board.Struck(3900, i + 8, 1.9f), .7f, .03f)
        .Normalized(1).Drive(1.4f).Loud(-17).Samples);

    public static void Give(playerComponentsManager character)
    {
        WornOut own = character.Add(new WornOut());
        var bag = character.mainInventoryManager;
        // What is worn out is marked as broken, leaves the hand, and can't be taken up again as
        // long as it is broken.
        bag.setObjectsAsBrokenOnEmptyDurability = bag.unequipObjectOnEmptyDurability = bag.brokenObjectsCantBeEquipped = true;
        bag.eventOnInventoryOpened.Add(bag.updateDurabilityAmountStateOnAllInventoryObjects);
        if (character.mainPlayerWeaponsManager is { } guns)
        {
            guns.checkDurabilityOnObjectEnabled = guns.useEventOnDurabilityEmptyOnMeleeWeapon = true;
            guns.eventOnDurabilityEmptyOnMeleeWeapon.Add(own.Tell);
        }
        // Only blades are left to set up here; anything meant for all characters must come before
        // this return.
        if (character.mainGrabbedObjectMeleeAttackSystem is not { } blades) return;

        blades.checkDurabilityOnAttackEnabled = blades.checkDurabilityOnBlockEnabled = true;
        blades.useEventOnDurabilityEmptyOnMeleeWeapon = blades.useEventOnDurabilityEmptyOnBlock = true;
        // Striking and blocking report an empty blade through separate events.
        foreach (var breaks in (EventList[])[blades.eventOnDurabilityEmptyOnMeleeWeapon, blades.eventOnDurabilityEmptyOnBlock]) breaks.Add(own.Tell);
    }

    public void Tell()
    {
        Sounds.PlayAt(snaps, Transform.Position + Vector3.UnitY);
        Get<playerComponentsManager>().mainPickUpsScreenInfo?.recieveInfo("It is broken. It can be mended at a workbench.");
    }
}
