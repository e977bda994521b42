/*
 * Checks in a built yard that a drink is used up only when it helps. Both drinks are first tried
 * by a player who lacks nothing, then again after strength and energy have been taken from him.
 */
namespace HollowHunt.Tests;

public class DrinksTests : SceneTest
{
    [Fact]
    public void Coffee_gives_strength_back_and_tonic_energy_and_neither_is_drunk_for_nothing()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new HollowHunt.Stamina(), new Powers())) Add(part);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        var bag = who.mainInventoryManager;
        var (strength, energy) = (who.SceneObject.Get<staminaSystem>(), who.mainOtherPowers);
        foreach (string drink in (string[])["Coffee", "Tonic"]) bag.addObjectAmountToInventoryByName(drink, 2);
        Drink("Coffee", 2);
        Drink("Tonic", 2);

        // Until here both amounts had to stay at 2; from now on each drink costs one.
        strength.useStaminaAmountExternally(95);
        Drink("Coffee", 1);
        Assert.InRange(strength.staminaAmount, 60, 100);
        // Takes all but 10, whatever the start was, so the range below asks for a gain of 38 to
        // 80.
        energy.removeEnergy(energy.shootsettings.powerAmount - 10);
        Drink("Tonic", 1);
        Assert.InRange(energy.shootsettings.powerAmount, 48, 90);

        void Drink(string what, int left)
        {
            bag.useInventoryObjectByName(what, 1);
            Run(.1f);
            Assert.Equal(left, bag.getInventoryObjectAmountByName(what));
        }
    }
}
