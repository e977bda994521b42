/*
 * Builds objects that raise what a character can carry or lift once he takes them. Rucksack, Frame
 * and Gloves only choose a thing, an effect, an amount and a message; Lies puts these together as
 * a loose object that is taken with a button. Touched puts the same parts around a trigger sphere
 * instead, so that contact is enough.
 */
namespace HollowHunt;

/// <summary>Things that help whoever takes them from then on, instead of filling his bag.</summary>
static class Helpful
{
    public static SceneObject Rucksack(Vector3 place, float turn) =>
        Lies(CarryingGear.Rucksack, new inventoryExtraSpacePickup(), 5, "Your bag has room for five more things.", place, turn);

    public static SceneObject Frame(Vector3 place, float turn) =>
        Lies(CarryingGear.Frame, new inventoryWeightBagPickup(), 10, "You can carry ten kilograms more.", place, turn);

    public static SceneObject Gloves(Vector3 place, float turn) =>
        Lies(CarryingGear.Gloves, new grabObjectsStrengthPickup(), 20, "You can lift heavier things.", place, turn);

    /// <param name="told">What he is told who takes it.</param>
    public static SceneObject Lies(Thing thing, pickupType helps, int amount, string told, Vector3 place, float turn)
    {
        var lying = thing.MakeLoose();
        pickUpObject pickup = new() { amount = amount, pickUpOption = pickUpObject.pickUpMode.button, pickUpSound = thing.Sounds.Keep };
        helps.objectTakenAsPickupMessage = told;
        lying.Add(pickup);
        lying.Add(helps);
        // Goods.Reach is handed the pickup itself, so that has to be made first.
        lying.Add(Goods.Reach(thing, pickup));
        lying.Transform.SetLocalPose(place, Quaternion.Euler(0, turn, 0));
        return lying;
    }

    /// <summary>Belongs to whoever touches it, also in water and in the air.</summary>
    public static SceneObject Touched(Thing thing, pickupType helps, int amount, string told, Vector3 place)
    {
        helps.objectTakenAsPickupMessage = told;
        // The sphere has its centre .3 above the place and a radius of .9, so it reaches from .6
        // below to 1.2 above.
        return new(thing.Name)
        {
            Position = place, Parts =
            [
                thing.Make(), helps, new SphereCollider { IsTrigger = true, Center = new(0, .3f, 0), Radius = .9f },
                new pickUpObject { amount = amount, pickUpOption = pickUpObject.pickUpMode.trigger, pickUpSound = thing.Sounds.Keep }
            ]
        };
    }
}
