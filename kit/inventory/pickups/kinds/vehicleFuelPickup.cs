/*
 * Stored by a player, poured straight into the tank by a vehicle, refused to other characters. For
 * a vehicle amountTaken counts fuel, while the pickup's amount counts units.
 */
namespace Qorvel;

/// <summary>Players keep it, vehicles burn it. Its units may be cans of so many litres.</summary>
public class vehicleFuelPickup : pickupType
{
    public override bool checkIfCanBePicked()
    {
        if (finderIsPlayer) return Store();
        if (!finderIsVehicle) return false;

        var pickup = mainPickupObject;
        int perUnit = pickup.useAmountPerUnit ? pickup.amountPerUnit : 1;
        // Three cans of 10 offer 30. If the tank takes 20, amountTaken is 20, units is 2 and one
        // can is left in amount.
        amountTaken = (int)applyDamage.getFuelAmountToPick(vehicle, pickup.amount * perUnit);
        // An amountPerUnit of 0 would otherwise divide by zero.
        int units = perUnit == 0 ? 0 : amountTaken / perUnit;
        Log.If(showDebugPrint, $"TOTAL {units}");
        pickup.amount -= units;
        return canPickCurrentObject = amountTaken > 0;
    }

    public override void confirmTakePickup()
    {
        if (finderIsVehicle)
        {
            applyDamage.setFuel(amountTaken, vehicle);
            Tell($"Fuel x {amountTaken}");
            Vanish();
        }
        else if (finderIsPlayer)
        {
            string name = mainPickupObject.getPickupObjectName();
            Tell(amountTaken > 1 ? $"{name} x {amountTaken}" : $"{name} Stored");
            VanishOrLeaveRest();
        }
    }
}
