namespace HollowHunt;

/// <summary>Remembers which gun was asked for last while the hands were busy, and asks again when they are free.</summary>
public class LastWish : Behaviour
{
    /// <summary>Seconds after which nobody remembers any more.</summary>
    const float Lasts = 2.5f;

    public playerWeaponsManager weapons;

    Action wish;
    float askedAt;

    /// <summary>Does it now, or as soon as the hands are free; a later wish takes the place of this one.</summary>
    public void Ask(Action what)
    {
        if (weapons.checkPlayerIsNotCarringWeapons())
        {
            wish = null;
            what();
        }
        else (wish, askedAt) = (what, Time.Now);
    }

    /// <summary>What a bag has at hand; then the numbers are those of this row.</summary>
    inventoryQuickAccessSlotsSystem Row => weapons.storePickedWeaponsOnInventory ? weapons.playerInventoryManager?.mainInventoryQuickAccessSlotsSystem : null;

    protected override void OnFrame()
    {
        if (Row is { quickAccessInputNumberKeysEnabled: true } row) ListenFor(row);
        int digit = weapons.changeWeaponsWithNumberKeysActive && weapons.playerInput.HasHandForWeapons
            ? weapons.playerInput.checkNumberInput(weapons.weaponsSlotsAmount) : -1;
        // the manager hears of it by itself when the hands are free
        if (digit >= 0)
        {
            // with free hands the manager only chooses, and he wants to have it
            wish = weapons.checkPlayerIsNotCarringWeapons() && weapons.isUsingWeapons() ? null : () => Choose(digit);
            askedAt = Time.Now;
        }
        // by now he may hold something else
        if (wish == null || Time.Now > askedAt + Lasts || !weapons.weaponsModeActive) wish = null;
        else if (weapons.checkPlayerIsNotCarringWeapons() && weapons.canUseWeaponsInput())
        {
            var what = wish;
            wish = null;
            what();
        }
    }

    int fromRow = -1;
    float askedRowAt;

    /// <summary>The row hears a number by itself if the hands are free.</summary>
    void ListenFor(inventoryQuickAccessSlotsSystem row)
    {
        int digit = weapons.playerInventoryManager.inventoryOpened ? -1 : weapons.playerInput.checkNumberInput(row.getCurrentQuickAccessList().Count + 1);
        if (digit >= 0) (fromRow, askedRowAt) = (row.CanSelectNow && !row.CallsBack(digit) ? -1 : digit, Time.Now);
        if (Time.Now > askedRowAt + Lasts) fromRow = -1;
        if (fromRow < 0 || !row.CanSelectNow) return;

        row.inputSetSlotByIndex(fromRow);
        // what is thrown has to come back first, from however far
        if (row.CallsBack(fromRow)) askedRowAt = Time.Now;
        else fromRow = -1;
    }

    void Choose(int digit)
    {
        var gun = weapons.weaponsList.Find(one => one != null && one.weaponEnabled && one.getWeaponSystemKeyNumber() % 10 == digit);
        // what is in the hands already was the last wish as well
        if (gun != null && !(gun.currentWeapon && weapons.isUsingWeapons())) weapons.checkWeaponToSelectOnQuickAccessSlots(gun.getWeaponSystemName(), true);
    }
}
