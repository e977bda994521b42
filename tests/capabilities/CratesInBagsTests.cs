/*
 * Takes a crate out of the bag with the "hold" button and picks it up again, twice over, through
 * the same calls that the interface makes. After each half it compares the bag, the hands and the
 * number of crates in the scene, so that a crate can neither vanish nor double.
 */
namespace HollowHunt.Tests;

/// <summary>What is too big for a pocket is carried as soon as it is out of the bag.</summary>
public class CratesInBagsTests : SceneTest
{
    [Fact]
    public void A_crate_goes_from_the_bag_into_the_hands_and_back()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(HollowHunt.Belongings.Recipe);
        Scenes.Load(0);
        Run(.6f);
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        var (bag, hands) = (player.mainInventoryManager, player.mainGrabObjects);
        // Crates already in the scene; one more is expected while the crate is in the hands.
        int lying = Scenes.FindAll<carryPhysicallyObjectFromInventory>().Count;

        for (int i = 0; i < 2; i++)
        {
            // The second round uses the crate that the first one put back, which shows that it can
            // be taken out again.
            if (i == 0) bag.tryToPickUpObjectByName("Crate", 1);
            bag.openOrCloseInventory(true);
            bag.getPressedButton(bag.inventoryList.Find(slot => slot.Name == "Crate").button);
            Assert.True(bag.mainInventorySlotOptionsButtons.holdButton.Active);
            bag.mainInventorySlotOptionsButtons.holdButton.Get<Button>().Clicked.Call();
            Run(1.5f);
            // An amount of -1 means the bag has no such entry; the bag must also have closed by
            // itself.
            Assert.Equal((false, true, -1, lying + 1), (bag.inventoryOpened, hands.carryingPhysicalObject, bag.getInventoryObjectAmountByName("Crate"),
                Scenes.FindAll<carryPhysicallyObjectFromInventory>().Count));
            Assert.True(Vector3.Distance(bag.lastObjectDropped.Transform.Position, player.Transform.Position) < 1.6f);

            var crate = bag.lastObjectDropped.Get<pickUpObject>();
            // The user is set before the pick-up, and the pick-up must start exactly one sound.
            crate.setCurrentUser(player.SceneObject);
            int heard = Mixer.VoiceCount;
            crate.pickObjectByButton();
            Assert.Equal(1, Mixer.VoiceCount - heard);
            Run(.3f);
            Assert.Equal((1, false, lying),
                (bag.getInventoryObjectAmountByName("Crate"), hands.carryingPhysicalObject, Scenes.FindAll<carryPhysicallyObjectFromInventory>().Count));
        }
    }
}
