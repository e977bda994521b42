/*
 * Sets up a playerCharactersManager and checks how it fills a scene with several players: copies
 * of a main character, players from an extra template that share the screen, and players spawned
 * later at given places. Registry holds the settings the first two tests share, and Places reads
 * back where the players in playerList stand. The tests add their objects, let time run, and then
 * compare playerList with what is in the scene. The manager works when it becomes active, so what
 * it needs has to be set before that.
 */
namespace HollowHunt.Tests;

/// <summary>Several players at one screen.</summary>
public class LocalPlayersTests : SceneTest
{
    /// <summary>
    /// The layout "Halves" is meant for two: the first camera gets Y from .5 to 1, the second Y
    /// from 0 to .5, both over the full width. The offset moves a new player 2 along X from the one
    /// before.
    /// </summary>
    static playerCharactersManager Registry(int players) => new()
    {
        configureLocalMultiplayerCharactersOnAwake = true, numberOfPlayersOnAwake = players, cameraStateNameOnAwake = "Halves",
        newPlayerPositionOffset = new(2, 0, 0),
        cameraStatesList =
        [
            new() { Name = "Halves", numberfOfPlayers = 2, cameraInfoList = [new() { newY = .5f, newW = 1, newH = .5f }, new() { newW = 1, newH = .5f }] }
        ],
    };

    /// <summary>
    /// Gives X in the order of playerList, so an expected list checks order and distance at once.
    /// </summary>
    static IEnumerable<float> Places(playerCharactersManager players) =>
        players.playerList.Select(player => player.playerControllerGameObject.Transform.Position.X);

    [Fact]
    public void The_first_player_is_copied_and_the_copies_go_again()
    {
        // One more than the layout has cameras for, which brings the warning below.
        var players = Registry(3);
        var ada = KitCharacter.Make("Ada");
        // it stands before her in the scene, and so do her copies
        players.mainCharacter = ada;
        // It stays inactive until Ada is in the scene and has moved. Otherwise it would copy her
        // before she stands at 5.
        var registry = Add(new("Players") { Active = false, Parts = [players] });
        Add(ada);
        // The child is moved, not the root. Places reads the controller's object, and the 5 it
        // gives shows that this move reaches it.
        ada.Transform.Children[0].Position = new(5, 0, 0);
        registry.Active = true;
        Run(.1f);
        Assert.Equal(ada.GetBelow<playerController>(), players.getMainPlayerController());
        // Ada keeps her place at 5, and the copies follow at 5 + 2 and 5 + 2 + 2.
        Assert.Equal([5, 7, 9], Places(players));
        // the layout has no place for a third one
        AssertLogged("WARNING: Camera state called Halves is not assigned");

        // The new number has no effect on its own here; setNumberOfPlayers is what applies it.
        players.currentNumberOfPlayers = 1;
        players.setNumberOfPlayers();
        AssertLogged("2");
        Assert.Equal("Ada", Assert.Single(players.playerList).playerControllerGameObject.Name);
        // The copies must be gone from the scene as well, not just from the list.
        Assert.Single(Scenes.FindAll<playerController>());
    }

    [Fact]
    public void Keyboard_and_gamepad_each_move_one_of_two_players_in_his_half_of_the_screen()
    {
        // The top of the box is at -.5 + 1 / 2 = 0, the height at which the players begin.
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] });
        Add(Controls.Manager());
        var players = Registry(2);
        // No main character is set here, so the players come from this template.
        players.extraPlayerPrefab = PlayerTemplate.Make(fromBehind: true);
        Add(new("Players") { players });
        players.toogleUseOnlyKeyboardGamepad("Player 1");
        Run(1.5f);

        Assert.Equal([0, 2], Places(players).Select(x => MathF.Round(x)));
        // These ids begin at 0, and the second player's id is also the number under which the pad
        // is connected below.
        Assert.Equal([0, 1], players.playerList.Select(player => player.playerControllerManager.playerID));
        var views = players.playerList.ConvertAll(player => player.playerCameraManager.getMainCamera());
        Assert.Equal([.5f, 0], views.Select(view => view.Viewport.Y));
        // Just one of the two views may listen.
        Assert.Equal([true, false], views.Select(view => view.Get<SoundListener>().Enabled));
        // Inactive canvases count too, since a menu that opens later must also stay in its
        // player's half. A canvas in screen space would not be bound to one player's view.
        foreach (var (player, view) in players.playerList.Zip(views))
            Assert.All(player.playerParentGameObject.GetAllBelow<Canvas>(inactiveToo: true),
                canvas => Assert.True(canvas.Space != CanvasSpace.Screen && canvas.Camera == view));

        Devices.Press(KeyCode.W);
        Run(1);
        Devices.Release(KeyCode.W);
        // Both start at Z 0, and W takes the first beyond .5 while the second stays behind.
        Assert.Equal([true, false], players.playerList.Select(player => player.playerControllerGameObject.Transform.Position.Z > .5f));
        Devices.Connect(1, "Pad");
        Run(1.5f);
        Devices.Move(1, GamepadAxis.LeftY, 1);
        Run(1.5f);
        Assert.True(players.playerList[1].playerControllerGameObject.Transform.Position.Z > .5f);
    }

    [Fact]
    public void Players_who_come_later_begin_where_there_is_a_place_for_them()
    {
        var template = KitCharacter.Make("Somebody");
        var hub = template.GetBelow<playerComponentsManager>();
        // The spawner is given the template's own parts through its hub. The template itself is
        // not added to the scene; the manager is handed it to make players from.
        template.Add(new Qorvel_PlayerPrefabSpawner
        {
            checkPlayerPrefabSpawnOnStartEnabled = true, mainPlayerController = hub.mainPlayerController, mainPlayerCamera = hub.mainPlayerCamera,
            mainPlayerInputManager = hub.mainPlayerInputManager, pauseManager = hub.mainPauseManager,
        });
        // Two places for three players, so the last one has none of his own.
        Transform[] places = [.. new[] { 1, 2 }.Select(x => Add(new("Place") { Position = new(x, 0, 0) }).Transform)];
        playerCharactersManager players = new()
        {
            ignoreCheckEmptyCharactersOnStartEnabled = true, onlinePlayerPrefab = template, spawnOnlinePlayersOnStart = true,
            numberOfOnlinePlayersToSpawnOnStart = 3, useTransformPositionListToSpawnOnlinePlayer = true, transformPositionListToSpawnOnlinePlayer = [.. places],
        };
        Add(new("Players") { players });
        Run(.1f);
        // The players don't come at once: after .1 seconds there is nobody, after .4 all three are
        // there.
        Assert.Empty(players.playerList);
        Run(.3f);
        // The third finds no third place and takes the last one, at 2.
        Assert.Equal([1, 2, 2], Places(players));
        Assert.Equal(players.playerList[0], players.currentPlayeraInfoActive);
    }
}
