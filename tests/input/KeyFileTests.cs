/*
 * Rebinds Jump in the title scene, saves, then loads the village twice and reads both bindings
 * back from that scene's own table, so the choice has to outlive the scene it was made in.
 */
namespace HollowHunt.Tests;

/// <summary>What a player has chosen at the title holds by day and by night.</summary>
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
    public void A_key_and_a_button_chosen_at_the_title_are_used_in_the_village()
    {
        Open(MenuScene.Recipe);
        var title = inputManager.Instance;
        var jump = title.multiAxesList.SelectMany(page => page.axes).Single(action => action.Name == "Jump");
        (jump.key, jump.joystickButton) = (KeyCode.Pause, inputManager.joystickButtons.Y);
        title.saveButtonsInput();

        // The second visit shows that loading the village once doesn't undo the saved choice.
        for (int visit = 0; visit < 2; visit++)
        {
            Open(VillageByDay.Recipe);
            var table = inputManager.Instance;
            Assert.Equal(("Pause", "Y"), (table.getButtonKey("Jump", onGamepad: false), table.getButtonKey("Jump", onGamepad: true)));
        }
    }
}
