/*
 * Walks a player to three pieces of carrying gear in turn, takes each with a key press, and
 * compares slots, weight limit and strength with what they were before the first one.
 */
namespace HollowHunt.Tests;

public class HelpfulThingsTests : SceneTest
{
    [Fact]
    public void A_rucksack_a_frame_and_gloves_let_one_carry_more()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(HollowHunt.Belongings.Recipe);
        Scenes.Load(0);
        Run(.6f);
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        (int, float, float) Strength() => (player.mainInventoryManager.inventoryList.Count, player.mainInventoryWeightManager.inventoryWeightLimit,
            player.mainGrabObjects.strengthAmount);
        var (slots, weight, strength) = Strength();
        foreach (var thing in (Thing[])[CarryingGear.Rucksack, CarryingGear.Frame, CarryingGear.Gloves])
        {
            var place = Scenes.FindObject(thing.Name).Transform.Position;
            // He is put .8 beside the thing and made to look at it, since the key takes what he
            // faces.
            Play(FormattableString.Invariant($"at {place.X + .8f} .02 {place.Z} 270\nlook {place.X} .1 {place.Z}\nwait .5\nkey E\nwait .5"));
            Assert.True(Scenes.FindObject(thing.Name) == null, $"{thing.Name} {place}");
        }
        // The sums cover the three together, so a wrong share shows up here without telling whose
        // it is.
        Assert.Equal((slots + 5, weight + 10, strength + 20), Strength());
    }
}
