/*
 * Checks what gameManager does when a scene starts: placing the player from a saved game, cleaning
 * up the preferences, counting played time and limiting the frame rate. HandOver writes a save
 * into Preferences and changes the scene; Start then builds the new scene with player and manager
 * and runs one frame, in which the loading happens. HandOver must therefore come before Start.
 * Where reads the position of the player's body, which is the first child of the character and not
 * its root.
 */
namespace HollowHunt.Tests;

public class GameManagerTests : SceneTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has its own player.
    /// </summary>
    readonly SceneObject player = KitCharacter.Make();

    gameManager Start(Action<gameManager> change = null, params SceneObject[] others)
    {
        var body = player.Transform.Children[0].SceneObject;
        gameManager game = new()
        {
            loadEnabled = true, layer = Layers.Everything, mainPlayerGameObject = body,
            currentPlayerCamera = body.Get<playerComponentsManager>().mainPlayerCamera,
            mainPlayerCameraGameObject = body.Get<playerController>().playerCameraGameObject,
        };
        // Changes are made before the manager enters the scene, so they already count in its first
        // frame.
        change?.Invoke(game);
        // A place no save mentions: whoever is still at 7, 0, 7 afterwards was not moved.
        body.Transform.Position = new(7, 0, 7);
        // The others go in before the manager, so it can find arrival points and prefabs when it
        // starts.
        foreach (var other in others) Add(other);
        Add(player);
        Add(new("Game") { game });
        RunFrame();
        return game;
    }

    Vector3 Where => player.Transform.Children[0].Position;

    /// <summary>What a save station writes before the scene changes.</summary>
    static void HandOver(saveGameSystem.saveStationInfo save)
    {
        Scenes.BuildList.Add(new("Cellar", () => []));
        // This manager is in no scene; what it knows reaches the next one only through
        // Preferences.
        new gameManager().getPlayerPrefsInfo(save);
        RunFrame();
        Assert.Equal("Cellar", Scenes.Current.Name);
    }

    [Fact]
    public void A_saved_game_goes_on_where_it_was_saved_and_forgets_the_way_there()
    {
        // Not part of the hand-over, so it must outlive the cleaning.
        Preferences.Set("rated", 1);
        HandOver(new()
        {
            saveNumber = 3, saveStationPositionX = 1, saveStationPositionY = 2, saveStationPositionZ = 3, saveStationRotationY = 90,
            usePlayerCameraOrientation = true, playerCameraRotationY = 45, playerCameraPivotRotationX = 350,
        });

        var game = Start();
        Assert.Equal(3, game.lastSaveNumber);
        Assert.True(Where.Same(new(1, 2, 3)), $"{Where}");
        Assert.Equal(90, player.Transform.Children[0].Angles.Y, .01f);
        // A saved pitch of 350 degrees comes back as 350 - 360 = -10. The camera's turn of 45 is
        // kept apart from the body's 90.
        Assert.Equal(new(0, -10), game.currentPlayerCamera.lookAngle);
        Assert.Equal(45, game.mainPlayerCameraGameObject.Transform.Angles.Y, .01f);
        // If these keys stayed, the next start would load the same place again.
        Assert.False(Preferences.Has("loadingGame") || Preferences.Has("saveNumber") || Preferences.Has("saveStationPositionX"));
        Assert.Equal(1, Preferences.GetInt("rated"));
    }

    [Fact]
    public void A_scene_without_saves_deletes_the_hand_over_but_not_what_the_game_remembers()
    {
        Preferences.Set("firstTimeUser", 1);
        Preferences.Set("loadingGame", 1);
        Start(game => game.loadEnabled = false);
        Assert.Equal((true, false), (Preferences.Has("firstTimeUser"), Preferences.Has("loadingGame")));
        Assert.Equal(new(7, 0, 7), Where);
    }

    /// <summary>
    /// The only arrival point has ID 4 and lies at x = 10. ID 5 finds none, so the player stays at
    /// x = 7 and a warning is logged.
    /// </summary>
    [Theory, InlineData(4, 10), InlineData(5, 7)]
    public void Whoever_comes_from_another_scene_arrives_at_its_point_or_stays_if_there_is_none(int wanted, float x)
    {
        HandOver(new() { savingGameToChangeScene = true, checkpointID = wanted });
        SceneObject there = new("There") { Position = new(10, 0, 0) };
        Start(null, there, new("Way in") { new levelManagerIngame { levelManagerID = 4, spawPlayerPositionTransform = there.Transform } });
        Assert.Equal(x, Where.X);
        if (wanted == 5) AssertLogged("WARNING: No place to arrive at has the ID 5");
    }

    [Fact]
    public void A_driver_comes_back_beside_the_vehicle_even_where_no_ground_is_found()
    {
        // The ray finds no ground in this empty scene, so the saved position has to serve.
        HandOver(new()
        {
            isPlayerDriving = true, currentVehicleName = "Cart", saveStationPositionX = 50, saveStationRotationX = 20, saveStationRotationY = 30,
            useRaycastToPlacePlayer = true
        });
        // The prefab itself isn't added to the scene, so the Cart found below is the copy that the
        // manager made.
        SceneObject cart = new("Cart") { new IKDrivingSystem() };
        Start(null, new SceneObject("Prefabs")
        {
            new prefabsManager
            {
                prefabTypeInfoList = { new() { prefabInfoList = { new() { Name = "Cart", prefabGameObject = cart, positionToSpawnOffset = 1 } } } }
            },
        });

        var vehicle = Scenes.FindObject("Cart").Transform;
        // Height 1 is the saved 0 plus the prefab's offset of 1. The driver stands 4 further along
        // x, at 54.
        Assert.True(vehicle.Position.Same(new(50, 1, 0)), $"{vehicle.Position}");
        Assert.Equal(30, vehicle.Angles.Y, .01f);
        Assert.Equal(54, Where.X, .01f);
    }

    [Fact]
    public void A_slot_that_is_stored_in_the_first_frames_is_forgotten_soon_after()
    {
        Start();
        // Written after the first frame, so the cleaning at the start can't be what removes it. It
        // is still there after .2 seconds and gone after .4.
        Preferences.Set("saveNumber", 2);
        Preferences.Set("Delete Player Prefs Active", 1);
        Run(.2f);
        Assert.True(Preferences.Has("saveNumber"));
        Run(.2f);
        Assert.False(Preferences.Has("saveNumber"));
    }

    [Fact]
    public void Played_time_goes_on_while_the_game_stands_still_and_the_frame_rate_is_held()
    {
        var game = Start(g => (g.limitFps, g.targetFps) = (true, 30));
        Assert.Equal(30, GameLoop.FrameRateLimit);

        // Pace 0 halts game time, yet playTime must grow by the full second.
        Time.SetPace(this, 0);
        // A limit set from elsewhere stays at 50 until the manager is told to watch for changes;
        // then one frame brings back 30.
        GameLoop.FrameRateLimit = 50;
        Run(1);
        Assert.Equal(1, game.playTime, .05f);
        Assert.Equal(50, GameLoop.FrameRateLimit);

        game.updateLimitFpsIfChangeDetected = true;
        RunFrame();
        Assert.Equal(30, GameLoop.FrameRateLimit);
    }
}
