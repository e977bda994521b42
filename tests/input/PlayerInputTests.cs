using static Qorvel.inputManager;

namespace HollowHunt.Tests;

public class PlayerInputTests : SceneTest
{
    readonly List<string> story = [];
    playerInputManager player;
    inputManager table;
    gameManager game;

    public PlayerInputTests() => Begin();

    /// <summary>A player with the game's own keys, after the moment in which nothing is read.</summary>
    void Begin()
    {
        playerController body = new();
        menuPause menus = new();
        player = Controls.Of(body, new(), menus, new Lamp().Switch);
        foreach (var action in player.multiAxesList.SelectMany(g => g.axes)) action.buttonEvent.AddListener(() => story.Add($"{action.Name} {action.buttonPressType}"));
        game = new();
        Add(new("Game") { game });
        Add(new("Player") { Tag = "Player", Parts = [body, player, new playerComponentsManager { mainPlayerController = body, mainPlayerInputManager = player, mainPauseManager = menus }] });
        Add(new("Menus") { menus });
        Add(new("Players") { new playerCharactersManager() });
        table = Add(Controls.Manager()).Get<inputManager>();
        Run(.5f);
    }

    sealed class Lamp : Behaviour
    {
        public void Switch() { }
    }

    void AssertStory(string expected)
    {
        Assert.Equal(expected, string.Join(", ", story));
        story.Clear();
    }

    static void Tap(KeyCode key)
    {
        Devices.Press(key);
        RunFrame();
        Devices.Release(key);
        RunFrame();
    }

    [Fact]
    public void Keys_and_mouse_steer()
    {
        Devices.Press(KeyCode.W);
        Devices.Press(KeyCode.D);
        Devices.MoveMouse(new(20, -10));
        RunFrame();
        Assert.Equal(Vector2.One, player.getPlayerRawMovementAxis());
        Assert.Equal(new(1, -.5f), player.getPlayerMouseAxis());
        Run(.5f);
        Assert.Equal(Vector2.One, player.getPlayerMovementAxis());
        Assert.Equal(default, player.getPlayerMouseAxis());
    }

    [Fact]
    public void Tapping_the_flashlight_key_calls_it_once()
    {
        Tap(KeyCode.F);
        AssertStory("Flashlight getKeyDown");
    }
}
