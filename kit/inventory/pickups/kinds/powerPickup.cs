/*
 * Enables a general power by its name in the powersAndAbilitiesSystem found below the taker.
 * Without that system the check refuses it; only players are told.
 */
namespace Qorvel;

/// <summary>Switches on one of the taker's general powers.</summary>
public class powerPickup : pickupType
{
    public string powerName = "";

    powersAndAbilitiesSystem Powers => Character?.GetBelow<powersAndAbilitiesSystem>();

    public override bool checkIfCanBePicked() => canPickCurrentObject = Powers != null;

    public override void confirmTakePickup()
    {
        Powers?.enableGeneralPower(powerName);
        if (finderIsPlayer) Tell($"{powerName} Activated");
        Vanish();
    }
}
