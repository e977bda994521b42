/*
 * Two weapons are picked up in a loaded scene, and scripted input then opens the bag and drags the
 * one not in hand on to the quick slot of the one in hand. Once the bag is closed, the dragged
 * weapon has to be in hand and the other out of the row.
 */
namespace HollowHunt.Tests;

/// <summary>A bag with weapons, whose row can be rearranged while it is open.</summary>
public class DraggedWeaponTests : SceneTest
{
    [Fact]
    public void A_weapon_that_takes_the_place_of_another_one_is_in_his_hand()
    {
        Scenes.BuildList.Add(HollowHunt.Belongings.Recipe);
        Scenes.Load("Belongings");
        Run(1);
        var bag = Scenes.Find<inventoryManager>();
        var row = bag.mainInventoryQuickAccessSlotsSystem;
        foreach (string name in (string[])["Pistol", "Revolver"])
        {
            bag.tryToPickUpObjectByName(name, 1);
            Run(2);
        }
        int Slot(string name) => row.quickAccessSlotInfoList.FindIndex(slot => slot.slotActive && slot.Name == name);
        string InHand() => bag.weaponsManager.isUsingWeapons() ? bag.weaponsManager.getCurrentWeaponName() : "";
        // The test doesn't presume which of the two is drawn; it asks, and takes the other for the
        // drag.
        string drawn = InHand(), other = drawn == "Pistol" ? "Revolver" : "Pistol";
        Assert.NotEqual("", drawn);

        Play("key I\n wait .5");
        var (from, to) = (row.quickAccessSlotInfoList[Slot(other)].slot.Transform.Position, row.quickAccessSlotInfoList[Slot(drawn)].slot.Transform.Position);
        float high = Screen.Height;
        // The script counts height from the opposite edge to the slot positions, hence the
        // subtraction from the screen height.
        Play(FormattableString.Invariant($"drag {from.X} {high - from.Y} {to.X} {high - to.Y}\n wait .5\n key Escape\n wait 2"));
        Assert.Equal(-1, Slot(drawn));
        Assert.Equal(other, InHand());
    }
}
