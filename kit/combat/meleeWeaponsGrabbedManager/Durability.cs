namespace Qorvel;

/// <remarks>How worn the weapons are.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    // the bag still asks about a weapon that has just left
    [RunTime] public bool lastDroppeWeaponDurabilityStored;
    [RunTime] public float lastDroppedWeaponDurabilityValue;
    [RunTime] public string lastDroppedWeaponName = "";

    bool ChecksWear => Attacks is { checkDurabilityOnAttackEnabled: true } or { checkDurabilityOnBlockEnabled: true };

    public void updateDurabilityAmountStateOnAllObjects()
    {
        if (!ChecksWear) return;

        foreach (var weapon in meleeWeaponGrabbedInfoList)
            if (weapon.carryingWeapon) Weapon(weapon)?.updateDurabilityAmountState();
        if (!Attacks.checkDurabilityOnBlockEnabled) return;

        foreach (var shield in shieldGrabbedInfoList)
            if (shield.carryingShield && shield.shieldStored != null) shield.mainMeleeShieldObjectSystem?.updateDurabilityAmountState();
    }

    public void updateDurabilityAmountStateOnObjectByName(string weaponName) => Wearing(weaponName)?.updateDurabilityAmountState();

    /// <returns>-1 for a weapon that isn't carried.</returns>
    public float getDurabilityAmountStateOnObjectByName(string weaponName)
    {
        if (!ChecksWear) return -1;
        if (!lastDroppeWeaponDurabilityStored || lastDroppedWeaponName != weaponName) return Wearing(weaponName)?.getDurabilityAmount() ?? -1;

        lastDroppeWeaponDurabilityStored = false;
        return lastDroppedWeaponDurabilityValue;
    }

    public void initializeDurabilityValue(float newAmount, string weaponName, int currentObjectIndex)
    {
        // this is another one
        lastDroppeWeaponDurabilityStored &= lastDroppedWeaponName != weaponName;
        Wearing(weaponName)?.initializeDurabilityValue(newAmount, currentObjectIndex);
    }

    public void setInventoryObjectIndex(string weaponName, int currentObjectIndex) => Wearing(weaponName)?.setInventoryObjectIndex(currentObjectIndex);
    public void repairObjectFully(string weaponName) => Wearing(weaponName)?.repairObjectFully();

    public void breakFullDurabilityOnCurrentWeapon()
    {
        if (ChecksWear && characterIsCarryingWeapon()) Attacks.currentMeleeWeapon?.breakFullDurabilityOnCurrentWeapon();
    }

    grabPhysicalObjectMeleeAttackSystem Wearing(string weaponName) => ChecksWear ? Weapon(Made(weaponName)) : null;
}
