/*
 * Ties a weapon to its inventory prefab, has ammo pickups made for it, and copies poses from one
 * transform to another. Names are kept by the firing component, so both creating methods rename
 * there first and then let assignWeaponPrefab or createInventoryWeaponAmmo read the name back.
 * Copied poses go through a buffer of weaponsManager, which is why a copy on one weapon can be
 * pasted on another.
 */
namespace Qorvel;

/// <remarks>What makes a new weapon known to the bags, and places it.</remarks>
public partial class IKWeaponSystem
{
    public SceneObject weaponAmmoMesh;
    public Texture weaponAmmoIconTexture;
    public string inventoryAmmoCategoryName = "Ammo";
    public int ammoAmountPerPickup = 10;
    public string customAmmoDescription = "";

    /// <summary>What is dropped as this weapon is what the master list has under its name.</summary>
    public void assignWeaponPrefab()
    {
        string name = getWeaponSystemName();
        if (Qorvel_Utils.getInventoryPrefabByName(name) is not { } template)
        {
            // The prefab assigned before, if any, stays in place when the name isn't found.
            Log.Warning($"WARNING: Weapon inventory prefab {name} not found, make sure that object is configured in the Inventory List Manager");
            return;
        }
        inventoryWeaponPrefabObject = template;
        Log.Info($"Weapon inventory prefab {name} assigned properly");
    }

    public void removeWeaponRegularPickup() => weaponPrefabModel = null;

    public void createInventoryWeaponExternally(string newWeaponName, bool useDurabilityValue, float durabilityAmountValue, float maxDurabilityAmountValue,
        float durabilityUsedOnAttackValue)
    {
        if (weaponSystemManager == null) return;

        // The name has to be set before assignWeaponPrefab runs at the end, as that looks the
        // prefab up by it.
        weaponSystemManager.setWeaponSystemName(newWeaponName);
        weaponSystemManager.useObjectDurability = useDurabilityValue;
        weaponSystemManager.setDurabilityUsedOnAttackValue(durabilityUsedOnAttackValue);
        // Without durability info the switch and the wear for each attack are still set; only the
        // amounts have nowhere to go.
        if (weaponSystemManager.mainDurabilityInfo is { } wear)
        {
            wear.objectName = newWeaponName;
            wear.maxDurabilityAmount = maxDurabilityAmountValue;
            wear.durabilityAmount = durabilityAmountValue;
        }
        assignWeaponPrefab();
    }

    /// <summary>
    /// Works from the fields as they are now, so changes to mesh, icon, amount or description must
    /// come before the call.
    /// </summary>
    public void createInventoryWeaponAmmo() => Qorvel_Utils.createInventoryWeaponAmmo(
        getWeaponSystemName(), getWeaponSystemAmmoName(), weaponAmmoMesh, weaponAmmoIconTexture, inventoryAmmoCategoryName, ammoAmountPerPickup,
        customAmmoDescription);

    /// <param name="ammoAmount">0 for as many as before.</param>
    public void createInventoryWeaponAmmoExternally(string newWeaponAmmoName, int ammoAmount, SceneObject newCustomAmmoMesh, Texture newCustomAmmoIcon,
        string newCustomAmmoDescription)
    {
        if (weaponSystemManager != null) weaponSystemManager.setWeaponSystemAmmoName(newWeaponAmmoName);
        if (weaponAmmoMesh == null)
        {
            Log.Warning("WARNING: the weapon ammo mesh prefab is not assigned in the ammo settings of IK Weapon System component for the weapon "
                + $"{getWeaponSystemName()}");
            return;
        }
        // No mesh or icon given means the weapon keeps its own; the description below is replaced
        // in any case, even by an empty one.
        if (newCustomAmmoMesh != null) weaponAmmoMesh = newCustomAmmoMesh;
        if (newCustomAmmoIcon != null) weaponAmmoIconTexture = newCustomAmmoIcon;
        customAmmoDescription = newCustomAmmoDescription;
        // The new amount stays for later pickups: 25 replaces the initial 10, while 0 or less
        // leaves it.
        if (ammoAmount > 0) ammoAmountPerPickup = ammoAmount;
        createInventoryWeaponAmmo();
    }

    /// <summary>For the next paste, on whichever weapon of this character.</summary>
    public void copyTransformValuesToBuffer(Transform transformToCopyValues)
    {
        if (transformToCopyValues == null || weaponsManager == null) return;

        var pose = objectTransformInfo.Of(transformToCopyValues);
        // A fresh list with one entry replaces whatever was copied before, so only the latest copy
        // can be pasted.
        weaponsManager.getMainObjectTransformData().objectTransformInfoList = [pose];
        Log.Info($"Copied transform values of {transformToCopyValues.SceneObject.Name}: {pose}");
    }

    public void pasteTransformValuesToBuffer(Transform transformToPasteValues)
    {
        if (transformToPasteValues == null || weaponsManager == null) return;

        // The pattern fails for a null list as well as for an empty one, and otherwise takes the
        // first entry.
        if (weaponsManager.getMainObjectTransformData().objectTransformInfoList is not [var pose, ..])
        {
            Log.Warning("WARNING: there is no previous transform info saved, make sure to press the copy button before the paste button");
            return;
        }
        // The buffer isn't emptied, so one copy serves any number of pastes.
        pose.Lay(transformToPasteValues);
        Log.Info($"Pasted transform values to {transformToPasteValues.SceneObject.Name}: {pose}");
    }
}
