namespace HollowHunt.Tests;

public class OfferedTests : SceneTest
{
    /// <summary>The bench does so in all places, and with everything that is there.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whatever_the_village_offers_answers_from_every_side(bool ownEyes)
    {
        Scenes.BuildList.AddRange(SceneList.Played);
        Customer customer = new(VillageByDay.Name, ownEyes);
        customer.TryAll(ofAKind: 1, sides: 4, ownEyes ? 0 : .7f);
        Assert.Empty(customer.Faults);
        Assert.True(customer.Presses > 20, $"only {customer.Presses} presses");
    }
}
