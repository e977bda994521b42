/*
 * Plays one errand twice, with keys and with a gamepad: open a chest, take one medkit, then put it
 * into a quick slot from the bag. The theory's strings are pieces of a script that Play runs, so
 * both devices go through the same steps and have to reach the same state.
 */
namespace HollowHunt.Tests;

/// <summary>A newcomer with keys alone, and one with a gamepad alone, at the bench with things.</summary>
public class WithoutMouseTests : SceneTest
{
    [Theory]
    [InlineData("key E", "key I", "key RightArrow", "key Enter", "key Escape")]
    [InlineData("pad X", "pad Back", "axis LeftX 1 .1", "pad A", "pad B")]
    public void He_takes_one_of_two_medkits_out_of_a_chest_and_keeps_it_at_hand(
        string use, string bag, string right, string press, string back)
    {
        Scenes.BuildList.Add(HollowHunt.Belongings.Recipe);
        Scenes.Load("Belongings");
        RunFrame();
        // Pauses .3 s between steps so that each press is seen on its own, and ends with "tell",
        // whose answer is searched for an open menu.
        string Steps(params string[] steps) => string.Join("\nwait .3\n", steps) + "\nwait .5\ntell";
        Play(Steps("axis RightX 0 .1", "wait 1", "at -3.6 0 11.2 -90", "wait 1", use));
        var mine = Scenes.Find<inventoryManager>();
        var chest = Scenes.Find<inventoryBankUISystem>();

        Play(Steps(right, right, right, right, right, press));
        Assert.Equal(("Medkit", "1"), (chest.nameOfObjectsToUseText.Text, chest.numberOfObjectsToUseText.Text));
        Play(Steps(press));
        Assert.Equal(1, mine.inventoryList.Find(slot => slot.Name == "Medkit").amount);
        Assert.DoesNotContain("menu", Play(Steps(back))[0]);

        // a pistol lies before it
        Play(Steps(bag, right, press, right, press));
        Assert.Equal("Medkit", mine.mainInventoryQuickAccessSlotsSystem.quickAccessSlotInfoList[1].Name);
        Assert.Equal("Medkit", mine.currentInventoryObject.Name);
        Assert.True(mine.inventoryOptionsOnSlotPanelActive);
        // The first step back closes the options on the slot but leaves the bag open; it takes a
        // second to close that.
        Assert.Contains("menu", Play(Steps(back))[0]);
        Assert.DoesNotContain("menu", Play(Steps(back))[0]);
    }
}
