/*
 * Builds a playable yard with the systems a test needs, puts supplies in the player's bag and uses
 * them through the inventory. An item counts as spent only if it had an effect, so the tests
 * compare the amount left with the stat it feeds. The ranges leave room for what changes while
 * time runs between a use and its check.
 */
namespace HollowHunt.Tests;

public class SuppliesTests : SceneTest
{
    [Fact]
    public void What_is_carried_along_fills_up_what_runs_low_and_isnt_used_for_nothing()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new HollowHunt.Stamina(), new HollowHunt.Swimming(), new HollowHunt.Jetpack(),
            new HollowHunt.FireWeapons(), new HollowHunt.Carrying(), new HollowHunt.MeleeWeapons())) Add(part);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        var (bag, jets) = (who.mainInventoryManager, who.mainJetpackSystem);
        var (air, ward) = (who.SceneObject.Get<oxygenSystem>(), who.SceneObject.Get<shieldSystem>());
        foreach (string thing in (string[])["Air Bottle", "Jet Fuel", "Caught Ward", "Pitch", "Soup"]) bag.addObjectAmountToInventoryByName(thing, 2);

        // Nothing lacks air yet, so both bottles stay.
        Use("Air Bottle", 2);
        air.oxygenAmount = air.auxOxygenAmount = 10;
        Use("Air Bottle", 1);
        Assert.InRange(air.oxygenAmount, 24, 27);

        jets.jetpackFuelAmount = 1;
        Use("Jet Fuel", 1);
        Assert.InRange(jets.jetpackFuelAmount, 6.5f, 7);

        who.mainHealth.setHealthAmountOnMaxValue();
        Use("Caught Ward", 1);
        // The last ward is spent, and a thing that is gone is reported as -1, not 0.
        Use("Caught Ward", -1);
        who.mainHealth.takeConstantDamage(30);
        // The ward takes all 30 and keeps 50, so health is untouched.
        Assert.Equal((50, 100), (ward.shieldAmount, who.mainHealth.healthAmount));

        who.mainHealth.takeConstantDamage(90);
        who.SceneObject.Get<staminaSystem>().useStaminaAmountExternally(95);
        Use("Soup", 1);
        // Of the 90 damage the ward's 50 go first and 40 reach health, 100 to 60; the soup brings
        // it to about 90.
        Assert.InRange(who.mainHealth.healthAmount, 89, 91);
        Assert.InRange(who.SceneObject.Get<staminaSystem>().staminaAmount, 34, 100);

        // nothing to spread it on
        Use("Pitch", 2);

        void Use(string what, int left)
        {
            // Asks for one unit and lets a tenth of a second pass, so the effect has happened
            // before the count is read.
            bag.useInventoryObjectByName(what, 1);
            Run(.1f);
            Assert.Equal(left, bag.getInventoryObjectAmountByName(what));
        }
    }

    [Fact]
    public void A_box_of_cartridges_goes_into_its_own_gun_alone()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new HollowHunt.FireWeapons())) Add(part);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        var bag = who.mainInventoryManager;
        foreach (string thing in (string[])["Pistol", "Revolver", "Pistol Ammo"]) bag.addObjectAmountToInventoryByName(thing, 1);
        Run(1);
        var pistol = who.mainPlayerWeaponsManager.getWeaponSystemByName("Pistol");
        int before = pistol.weaponSettings.remainAmmo;

        Combine("Pistol Ammo", "Revolver");
        // The wrong gun must cost nothing: the box is still there and the pistol's reserve is
        // unchanged.
        Assert.Equal((1, before), (bag.getInventoryObjectAmountByName("Pistol Ammo"), pistol.weaponSettings.remainAmmo));
        Combine("Pistol Ammo", "Pistol");
        // The box is used up, hence -1, and its 30 rounds join the reserve.
        Assert.Equal((-1, before + 30), (bag.getInventoryObjectAmountByName("Pistol Ammo"), pistol.weaponSettings.remainAmmo));

        void Combine(string one, string other)
        {
            bag.openOrCloseInventory(true);
            Run(.3f);
            foreach (string name in (string[])[one, other])
            {
                // Slots with amount 0 are skipped, as they may still bear the name.
                bag.getPressedButton(bag.inventoryList.Find(slot => slot.Name == name && slot.amount > 0).button);
                // Combining is switched on between the two presses, so the first press chooses the
                // box and the second its partner.
                if (name == one) bag.setCombiningObjectsState(true);
            }
            Run(.3f);
            bag.openOrCloseInventory(false);
            Run(.3f);
        }
    }
}
