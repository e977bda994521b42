/*
 * Checks how playerCharactersManager lists the player characters it finds in the scene and passes
 * control between them. The constructor adds a monster, Ada and Bob before the manager and runs a
 * frame, so the tests begin with a filled list. That order in the scene decides who is Player 1.
 */
namespace HollowHunt.Tests;

public class PlayersTests : SceneTest
{
    readonly playerCharactersManager players = new();
    readonly SceneObject ada = KitCharacter.Make("Ada"), bob = KitCharacter.Make("Bob");

    public PlayersTests()
    {
        // The monster comes first and must still not be taken for a player, since it is used by
        // the AI.
        Add(KitCharacter.Make("Monster", usedByAI: true));
        Add(ada);
        Add(bob);
        Add(new("Players") { players });
        RunFrame();
    }

    [Fact]
    public void The_first_player_character_of_the_scene_is_the_main_player()
    {
        Assert.Equal(["Player 1", "Player 2"], players.playerList.Select(p => p.Name));
        Assert.Equal("Ada", Qorvel_Utils.findMainPlayerOnScene().Name);
        // Ids begin at 1 here while the list begins at 0. Index 2 is therefore past the end and
        // gives null.
        Assert.Equal(2, players.playerList[1].playerControllerManager.playerID);
        Assert.Null(players.getPauseManagerFromPlayerByIndex(2));

        players.playerList[0].playerControllerGameObject.DestroyNow();
        // The manager has to look again after a character is gone; then Bob moves up.
        players.checkPlayerElementsOnScene();
        Assert.Equal("Bob", Qorvel_Utils.findMainPlayerOnScene().Name);
    }

    [Fact]
    public void Control_goes_round_with_a_rest_between_and_never_to_nobody()
    {
        // Longer than the rest between two changes, so the first request is not refused.
        Run(1.1f);
        players.inputSetNextCharacterToControl();
        Assert.Equal("Player 2", players.currentPlayeraInfoActive.Name);
        // The character that is left goes to the AI, and the one chosen is taken from it.
        Assert.Equal([true, false], players.playerList.Select(p => p.useByAI));

        // No time has passed since the last change, so this request is dropped.
        players.inputSetNextCharacterToControl();
        Assert.Equal("Player 2", players.currentPlayeraInfoActive.Name);

        // The rest is over, which leaves the device as the one reason to refuse.
        Run(1.1f);
        players.playerList[1].playerControllerManager.usingDevice = true;
        players.inputSetNextCharacterToControl();
        Assert.Equal("Player 2", players.currentPlayeraInfoActive.Name);

        players.playerList[1].playerControllerManager.usingDevice = false;
        // It works without another wait, so a refused request starts no new rest.
        players.inputSetNextCharacterToControl();
        Assert.Equal("Player 1", players.currentPlayeraInfoActive.Name);

        players.setAsCurrentCharacterToControlByName("Player 9");
        // Nobody has that name, and control stays with Player 1.
        Assert.Equal([false, true], players.playerList.Select(p => p.useByAI));
        AssertLogged("WARNING: There is no player character called Player 9");
    }
}
