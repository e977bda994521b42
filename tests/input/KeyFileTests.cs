namespace HollowHunt.Tests;

/// <summary>What a player has chosen at the title holds by day and by night, and what he has left alone stays where each scene has it.</summary>
public class KeyFileTests : SceneTest
{
    static void Open(SceneRecipe scene)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(scene));
        Scenes.Load(0);
        Run(.3f);
    }

    [Fact]
    public void A_key_chosen_at_the_title_is_used_in_the_village_and_buttons_that_were_left_alone_stay_there()
    {
        Open(VillageByDay.Recipe);
        string own = inputManager.Instance.getButtonKey("Lean Right", onGamepad: true);
        StartAgain();

        Open(MenuScene.Recipe);
        var title = inputManager.Instance;
        Assert.NotEqual(own, title.getButtonKey("Lean Right", onGamepad: true));
        title.multiAxesList.SelectMany(page => page.axes).Single(action => action.Name == "Jump").key = KeyCode.Pause;
        title.saveButtonsInput();

        for (int visit = 0; visit < 2; visit++)
        {
            Open(VillageByDay.Recipe);
            var table = inputManager.Instance;
            Assert.Equal(("Pause", own), (table.getButtonKey("Jump", onGamepad: false), table.getButtonKey("Lean Right", onGamepad: true)));
        }
    }
}
