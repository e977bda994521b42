namespace Qorvel;

/// <summary>Puts objects into the world, to be picked up.</summary>
public partial class inventoryListManager
{
    const string Suffix = " (inventory)";

    /// <returns>Null for a template that is no inventory object.</returns>
    public static SceneObject spawnInventoryObject(SceneObject template, Transform positionToInstantiate, int amount, inventoryInfo record)
    {
        if (On(template) is null || positionToInstantiate == null || record is null) return null;

        var thing = template.Clone(positionToInstantiate.Position, positionToInstantiate.Rotation);
        Describe(thing, record, amount);
        return thing;
    }

    /// <summary>The thing is as its template says.</summary>
    public SceneObject spawnInventoryObjectByName(string objectName, int amount, Vector3 position, Quaternion rotation)
    {
        var template = getInventoryPrefabByName(objectName);
        if (On(template) is null) return null;

        var thing = template.Clone(position, rotation);
        thing.Get<pickUpObject>()?.setPickUpAmount(amount);
        Call(thing, objectName);
        return thing;
    }

    /// <summary>Makes a thing the bearer of some units of an object.</summary>
    internal static void Describe(SceneObject thing, inventoryInfo record, int amount)
    {
        var bearer = On(thing);
        bearer.inventoryObjectInfo = new(record) { isEquipped = false, quickAccessSlotIndex = -1, mainWeaponObjectInfo = null, button = null };
        // the amount counts what the units contained
        if (record.storeTotalAmountPerUnit) bearer.inventoryObjectInfo.amountPerUnit = 1;
        if (thing.Get<pickUpObject>() is { } pickup)
        {
            pickup.amountPerUnit = record.amountPerUnit;
            if (record.amountPerUnit > 0 && !record.storeTotalAmountPerUnit) pickup.useAmountPerUnit = true;
            pickup.setPickUpAmount(amount);
        }
        Call(thing, record.Name);
    }

    static void Call(SceneObject thing, string objectName)
    {
        thing.Name = objectName + Suffix;
        if (thing.GetBelow<deviceStringAction>(inactiveToo: true) is { } prompt) prompt.deviceName = objectName;
    }
}
