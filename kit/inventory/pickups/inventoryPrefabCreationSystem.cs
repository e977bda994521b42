/*
 * Copies the name in an object's inventory record into the pickup component beside it, so that
 * both speak of the same thing. Each derived class overrides createInventoryPrefabObject and hands
 * Fill the setter of its own pickup type; Fill finds the pickup and the record and calls that
 * setter.
 */
namespace Qorvel;

/// <summary>Fills in what a pickup has to know of its object. Whoever puts a template together calls it in the end.</summary>
public class inventoryPrefabCreationSystem : Behaviour
{
    public virtual void createInventoryPrefabObject() { }

    /// <param name="fill">Gets the pickup on this object, and its object's name.</param>
    protected void Fill<T>(Action<T, string> fill) where T : pickupType
    {
        // Both have to be there: without the pickup, or without an inventoryObject that has a
        // record, nothing is set and nothing is reported. Inactive children are searched too.
        if (Get<T>() is { } pickup && GetBelow<inventoryObject>(inactiveToo: true)?.inventoryObjectInfo is { } thing) fill(pickup, thing.Name);
    }
}

/// <summary>Ammunition is called after its weapon.</summary>
public class ammoInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    /// <summary>
    /// The pickup looks for a weapon by this name, so the suffix has to go: "Rifle Ammo" becomes
    /// "Rifle". A name without " Ammo" goes over unchanged.
    /// </summary>
    public override void createInventoryPrefabObject() => Fill<ammoPickup>((pickup, name) => pickup.setAmmoName(name.Replace(" Ammo", "")));
}

public class armorClothInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    public override void createInventoryPrefabObject() => Fill<armorClothPickup>((pickup, name) => pickup.setObjectName(name));
}

public class consumableInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    public override void createInventoryPrefabObject() => Fill<generalPickup>((pickup, name) =>
    {
        pickup.setConsumableName(name);
        // Only the name is filled in here; -AMOUNT- stays in the text as a mark. "Apple" gives
        // "Apple x -AMOUNT-".
        pickup.setObjectTakenAsPickupMessage($"{name} x -AMOUNT-");
        pickup.setObjectTakenAsInventoryMessage($"{name} x -AMOUNT- Stored");
    });
}

public class meleeShieldInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    public override void createInventoryPrefabObject() => Fill<meleeShieldPickup>((pickup, name) => pickup.setMeleeShieldName(name));
}

public class meleeWeaponConsumableInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    public override void createInventoryPrefabObject() => Fill<meleeWeaponConsumablePickup>((pickup, name) => pickup.setWeaponConsumableName(name));
}

public class meleeWeaponInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    public override void createInventoryPrefabObject() => Fill<meleeWeaponPickup>((pickup, name) => pickup.setMeleeWeaponName(name));
}

public class weaponAttachmentInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    /// <summary>
    /// Sets the attachment's name alone; the pickup's weaponName is left as it was.
    /// </summary>
    public override void createInventoryPrefabObject() => Fill<weaponAttachmentPickup>((pickup, name) => pickup.setAttachmentName(name));
}

public class weaponInventoryPrefabCreationSystem : inventoryPrefabCreationSystem
{
    public override void createInventoryPrefabObject() => Fill<weaponPickup>((pickup, name) => pickup.setWeaponName(name));
}
