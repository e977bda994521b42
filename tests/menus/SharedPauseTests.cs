namespace HollowHunt.Tests;

public class SharedPauseTests : SceneTest
{
    readonly menuPause ada, bob;

    public SharedPauseTests()
    {
        SceneObject one = KitCharacter.Make("Ada"), two = KitCharacter.Make("Bob");
        playerCharactersManager players = new();
        (ada, bob) = (one.GetBelow<menuPause>(), two.GetBelow<menuPause>());
        foreach (var pause in new[] { ada, bob })
        {
            pause.menuPauseEnabled = true;
            pause.submeneInfoList = [new() { Name = "Pause Menu", menuGameObject = new("Page") },
                new() { Name = "Options", menuGameObject = new("Options"), isSubMenu = true }];
        }
        Add(one);
        Add(two);
        Add(new("Game") { players, new gameManager() });
        (ada.mainGameManager, bob.mainGameManager) = (gameManager.Instance, gameManager.Instance);
        RunFrame();
    }

    [Fact]
    public void A_pause_holds_all_players_until_the_one_who_paused_goes_on()
    {
        ada.inputPauseGame();
        Assert.Equal((true, true, 0), (ada.gamePaused, bob.gamePaused, Time.Scale));
        bob.inputPauseGame();
        Assert.Equal((true, true), (ada.gamePaused, bob.gamePaused));

        ada.openPauseMenuByName("Options");
        ada.inputPauseGame();
        Assert.Equal((true, false), (ada.gamePaused, ada.subMenuActive));

        ada.inputPauseGame();
        Assert.Equal((false, false, 1), (ada.gamePaused, bob.gamePaused, Time.Scale));
        bob.inputPauseGame();
        Assert.Equal((true, true), (ada.gamePaused, bob.gamePaused));
    }

    [Fact]
    public void Who_was_dead_during_a_pause_can_pause_after_the_revival()
    {
        bob.death();
        bob.inputPauseGame();
        Assert.Equal(1, Time.Scale);
        ada.inputPauseGame();
        ada.inputPauseGame();
        bob.getUp();
        bob.inputPauseGame();
        Assert.Equal((true, true, 0), (ada.gamePaused, bob.gamePaused, Time.Scale));
        bob.inputPauseGame();
        Assert.Equal((false, false, 1), (ada.gamePaused, bob.gamePaused, Time.Scale));
    }
}
